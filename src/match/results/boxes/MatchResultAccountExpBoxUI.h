#pragma once
#include "facts/match/GameReward.h"
#include "match/results/boxes/ResultBoxUI.h"

class Text;

// Where the account's experience came from. So far only the result pays any.
class MatchResultAccountExpBoxUI : public ResultBoxUI {
public:
    static void Open(const Match::GameReward& reward);
    static void Close();

private:
    Ref<Text> label_AddValue;

    FIELDS(ResultBoxUI, label_AddValue)
};

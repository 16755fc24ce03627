#pragma once
#include "facts/match/DataManager.h"
#include "match/results/boxes/ResultBoxUI.h"

class Text;

// Tells who has won a championship match that ended level, and why.
class MatchResultChampUI : public ResultBoxUI {
public:
    static void Open(const Match::DataManager& match);
    static void Close();

private:
    Ref<Text> text_Result;

    FIELDS(ResultBoxUI, text_Result)
};

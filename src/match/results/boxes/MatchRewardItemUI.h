#pragma once
#include "facts/match/GameReward.h"
#include "ui/UIBase.h"

class Text;

// A line of a reward: what it is for, and how much.
class MatchRewardItemUI : public UIBase {
public:
    bool SetRewardItem(const Match::GameReward& reward, Match::GameReward::Type type);  // hides for nothing: false

private:
    Ref<Text> txtCount, txtDesc;

    FIELDS(UIBase, txtCount, txtDesc)
};

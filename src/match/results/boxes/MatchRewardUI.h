#pragma once
#include "facts/versus/VersusType.h"
#include "match/results/boxes/ScoreBoxUI.h"

class MatchRewardVersusActionUI;

// The score of a match on a ladder, and what it paid.
class MatchRewardUI : public ScoreBoxUI {
public:
    static Ref<MatchRewardUI> Open(Action<> onClickClose = {});

    void SetMatchReward(const Match::GameReward& reward, MyClub::VersusType type, int points, int rank);

private:
    Ref<MatchRewardVersusActionUI> vaReward;

    FIELDS(ScoreBoxUI, vaReward)
};

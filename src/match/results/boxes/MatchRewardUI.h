#pragma once
#include "facts/ladder/LadderType.h"
#include "match/results/boxes/ScoreBoxUI.h"

class MatchRewardVersusActionUI;

// The score of a match on a ladder, and what it paid.
class MatchRewardUI : public ScoreBoxUI {
public:
    static Ref<MatchRewardUI> Open(Action<> onClickClose = {});

    void SetMatchReward(const Match::GameReward& reward, MyClub::LadderType type, int points, int rank);

private:
    Ref<MatchRewardVersusActionUI> vaReward;

    FIELDS(ScoreBoxUI, vaReward)
};

#pragma once
#include "match/results/MatchOutcome.h"
#include "match/results/boxes/ResultBoxUI.h"

class Image;
class MatchRewardVersusActionUI;
class Text;
class UnitTeamUI;

// The score of a match on a ladder, and what it paid.
class MatchRewardUI : public ResultBoxUI {
public:
    static Ref<MatchRewardUI> Open(Action<> onClickClose = {});

    void SetTeam(int awayTeamTID, int homeTeamTID);
    void SetScore(Match::MatchResult state, int scoreA, int scoreH);  // lights the user's
    void SetMatchReward(const Match::GameReward& reward, MyClub::VersusType type, int points, int rank);

private:
    bool isBackKeyHeard() const override { return true; }

    Ref<Text> txtWin, txtLose, txtDraw, txtScore_A, txtScore_H;
    Ref<Image> imgLight_A, imgLight_H;
    Ref<UnitTeamUI> unitAway, unitHome;
    Ref<MatchRewardVersusActionUI> vaReward;

    FIELDS(ResultBoxUI, txtWin, txtLose, txtDraw, txtScore_A, txtScore_H, imgLight_A, imgLight_H, unitAway, unitHome,
           vaReward)
};

/*
 * Declares the base for boxes that show a match score, adding teams, score and result to the
 * closing behaviour of ResultBoxUI.
 */
#pragma once
#include "match/results/MatchOutcome.h"
#include "match/results/boxes/ResultBoxUI.h"

class Image;
class Text;
class UnitTeamUI;

// The score of a match, over what it paid.
class ScoreBoxUI : public ResultBoxUI {
public:
    void SetTeam(int awayTeamTID, int homeTeamTID);
    // The state is the user's result, from which the side to light is worked out.
    void SetScore(Match::MatchResult state, int scoreA, int scoreH);  // lights the user's

private:
    bool isBackKeyHeard() const override { return true; }

    Ref<Text> txtWin, txtLose, txtDraw, txtScore_A, txtScore_H;
    Ref<Image> imgLight_A, imgLight_H;
    Ref<UnitTeamUI> unitAway, unitHome;

    FIELDS(ResultBoxUI, txtWin, txtLose, txtDraw, txtScore_A, txtScore_H, imgLight_A, imgLight_H, unitAway, unitHome)
};

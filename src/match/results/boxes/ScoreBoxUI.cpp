/*
 * Shows both teams and the score, and lights the user's score in the colour of a win or a loss.
 */
#include "match/results/boxes/ScoreBoxUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(ScoreBoxUI)

void ScoreBoxUI::SetTeam(int awayTeamTID, int homeTeamTID) {
    unitAway->Apply(awayTeamTID);
    unitHome->Apply(homeTeamTID);
}

void ScoreBoxUI::SetScore(Match::MatchResult state, int scoreA, int scoreH) {
    constexpr int won = 11, lost = 21, faint = 4;
    using enum Match::MatchResult;
    UIUtil::SetActive(txtWin, state == Win);
    UIUtil::SetActive(txtLose, state == Lose);
    UIUtil::SetActive(txtDraw, state == Draw);

    auto show = [&](const Ref<Text>& text, const Ref<Image>& light, int score, bool isUser) {
        // In a draw neither score is lit and both are faint.
        bool isLit = isUser && state != Draw;
        int color = !isLit ? faint : state == Win ? won : lost;
        UIUtil::SetText(text, "{0}", score);
        UIUtil::SetColor(text, color);
        UIUtil::SetColor(light, color);
        UIUtil::SetActive(light, isLit);
    };
    // The user's side follows from the result: at 5 to 3 a win puts the user away and a loss at
    // home, at 3 to 5 the other way round. In a draw the value has no effect.
    bool isUserAway = (scoreA >= scoreH) == (state == Win);
    show(txtScore_A, imgLight_A, scoreA, isUserAway);
    show(txtScore_H, imgLight_H, scoreH, !isUserAway);
}

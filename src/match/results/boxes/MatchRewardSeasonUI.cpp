/*
 * Shows a season game: both teams with their scores, the result for the user and the first reward.
 * Apply works out the result once from each side, colours the scores by it and picks the user's
 * result by isUserAway.
 */
#include "match/results/boxes/MatchRewardSeasonUI.h"

#include "cards/items/ItemRules.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"
#include "ui/widgets/cards/UnitTeamUI.h"

RECORD(MatchRewardSeasonUI::TeamScore)
COMPONENT(MatchRewardSeasonUI)

MatchRewardSeasonUI::Result MatchRewardSeasonUI::SetInfo::GetResult(int userScore, int otherScore) {
    // Judged from the first score's side: 5 to 3 is a WIN, 3 to 5 a LOSE.
    if (userScore == otherScore) return Result::DRAW;
    return userScore > otherScore ? Result::WIN : Result::LOSE;
}

void MatchRewardSeasonUI::TeamScore::Apply(int teamTID, int score, Result result) const {
    unit_team->SetTeamMarkByTeamTID(teamTID);
    UIUtil::SetText(text_Score, "{0}", score);
    // Only the winner's score stands out; a draw gives both sides the loser's colour.
    ColorSetterUtil::SetColorSetter(text_Score,
                                    result == Result::WIN ? ColorSetter::State::Custom0 : ColorSetter::State::Custom1);
}

void MatchRewardSeasonUI::Apply(const SetInfo& settings) {
    Result away = SetInfo::GetResult(settings.awayScore, settings.homeScore);
    Result home = SetInfo::GetResult(settings.homeScore, settings.awayScore);
    awayScoreUI.Apply(settings.awayTeamTID, settings.awayScore, away);
    homeScoreUI.Apply(settings.homeTeamTID, settings.homeScore, home);

    Result user = settings.isUserAway ? away : home;
    UIUtil::SetText(text_Result, NameOf(user));
    // The result's number is added to Custom0, so the colour states must follow the order of
    // Result: WIN takes Custom0 itself and the others the states after it.
    ColorSetterUtil::SetColorSetter(text_Result, ColorSetter::State(+ColorSetter::State::Custom0 + +user));
    // Without a reward the text keeps what it had, so this has to stay the last step.
    if (settings.rewardItems.empty()) return;
    auto& item = settings.rewardItems.front();
    UIUtil::SetText(text_Reward, Items::Utility::GetItemNameWithCount(item.itemTID, item.itemCount));
}

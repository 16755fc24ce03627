#include "modes/today/games/TodayMatchPredictItemUI.h"

#include "facts/today/TodayModeUtility.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/widgets/UnitChoiceUI.h"
#include "ui/widgets/cards/UnitTeamUI.h"

COMPONENT(TodayMatchPredictItemUI)
COMPONENT(TodayMatchPredictItemUI::TeamInfo)

void TodayMatchPredictItemUI::TeamInfo::Apply(const Today::TeamInfo& team, float predictRate) {
    unit_Team->Apply(team.teamTID);
    TodayModeUtility::SetStartPitcherText(label_StartPitcher, team.startPitcherTID);
    UIUtil::SetText(label_PredictRate, "{0:0.00}%", predictRate * 100);
    UIUtil::SetSlider(slider_PredictRate, predictRate);
}

void TodayMatchPredictItemUI::TeamInfo::Choose(bool isPredicted, bool isEnabled, bool hintsAtIt) {
    choice->Set(isPredicted, isEnabled);
    UIUtil::SetActive(eff, hintsAtIt);
}

void TodayMatchPredictItemUI::Apply(const Today::MatchInfo& match, int predictTeamTID, bool isOpen) {
    gameKey = match.gameKey;
    awayTeamTID = match.away.teamTID;
    homeTeamTID = match.home.teamTID;
    predicted = predictTeamTID;
    isPredictable = isOpen && !match.IsMatchCancel();
    away->Apply(match.away, match.awayPredictRate());
    home->Apply(match.home, match.homePredictRate());
    away->choice->onChosen = Bind(this, [this] { Predict(awayTeamTID); });
    home->choice->onChosen = Bind(this, [this] { Predict(homeTeamTID); });
    TodayModeUtility::SetMatchTime(label_matchTime, match);
    UIUtil::SetActive(nonCancelGroup, !match.IsMatchCancel());
    UIUtil::SetActive(cancelGroup, match.IsMatchCancel());
    ShowPrediction();
}

void TodayMatchPredictItemUI::Predict(int teamTID) {
    predicted = predicted == teamTID ? 0 : teamTID;
    ShowPrediction();
    onPredict(gameKey, predicted);
}

void TodayMatchPredictItemUI::ShowPrediction() {
    const bool hintsAtIt = isPredictable && !predicted;
    away->Choose(predicted && predicted == awayTeamTID, isPredictable, hintsAtIt);
    home->Choose(predicted && predicted == homeTeamTID, isPredictable, hintsAtIt);
}

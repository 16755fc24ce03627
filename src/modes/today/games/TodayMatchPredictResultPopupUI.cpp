#include "modes/today/games/TodayMatchPredictResultPopupUI.h"

#include "cards/utility/TeamUtility.h"
#include "facts/today/TodayModeUtility.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/TodayGames.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"
#include "ui/widgets/UnitItemUI.h"
#include "ui/widgets/UnitPoolUI.h"

COMPONENT(TodayMatchPredictResultPopupUI)
COMPONENT(TodayMatchPredictResultItemUI)
COMPONENT(TodayMatchPredictResultItemUI::TeamInfo)
POPUP(TodayMatchPredictResultPopupUI, 60, Popup::Page, 950, UIResc(14024))

void TodayMatchPredictResultPopupUI::Open(Today::TodayMatchPredictResult result) {
    const bool isFirst = !MainUI::IsActiveUI(UI::TodayMatchPredictResultPopupUI);
    auto box = MainUI::Open<TodayMatchPredictResultPopupUI>(UI::TodayMatchPredictResultPopupUI);
    box->results.push_back(std::move(result));
    if (isFirst) box->Apply();
}

void TodayMatchPredictResultPopupUI::OnBackKey() {
    if (!results.empty()) results.pop_front();
    if (results.empty())
        SetActive(false);
    else
        Apply();
}

namespace {
int HeadlineOf(const Today::TodayMatchPredictResult& result) {
    if (!result.predictCount()) return Texts::callsRainedOff;
    return result.isSuccess() ? Texts::youCalledThemAll : Texts::notAllCalledRight;
}
}  // namespace

void TodayMatchPredictResultPopupUI::Apply() {
    const auto& result = results.front();
    const bool isSuccess = result.isSuccess(), isPaid = isSuccess && result.itemCount > 0;
    rows->ClearItem();
    for (auto& [matchNumber, game] : result.results) rows->AddItem<TodayMatchPredictResultItemUI>()->Apply(game);
    UIUtil::SetText(label_PredictHitResult, HeadlineOf(result));
    UIUtil::SetText(label_PredictCount, "{0}/{1}", result.hitCount(), result.predictCount());
    colorSetter->SetColor(isSuccess ? ColorSetter::State::Custom1 : ColorSetter::State::Custom0);
    UIUtil::SetActive(itemUnit_Reward, isPaid);
    UIUtil::SetActive(label_failedText, !isPaid);
    if (isPaid) itemUnit_Reward->Apply(result.itemTID, result.itemCount, UnitItemUI::NameType::NAMExCOUNT);
}

void TodayMatchPredictResultItemUI::TeamInfo::Apply(int teamTID, int score, int otherScore, bool isPlayed) {
    constexpr int won = 1, lost = 2, draw = 3;
    TodayModeUtility::SetTeamEmblem64(sprite_TeamEmblem, teamTID);
    TodayModeUtility::SetWDLImage(sprite_MatchResult, !isPlayed             ? 0
                                                      : score == otherScore ? draw
                                                      : score > otherScore  ? won
                                                                            : lost);
    UIUtil::SetActive(label_Score, isPlayed);
    UIUtil::SetText(label_Team, Manage::Utility::GetTeamNameFromTeamTID(teamTID, false, true));
    constexpr auto withUnlitZero = "<colorid=#19>0</colorid>{0}";  // the board has room for two digits
    UIUtil::SetText(label_Score, score < 10 ? withUnlitZero : "{0}", score);
}

void TodayMatchPredictResultItemUI::Apply(const Today::TodayMatchPredictResult::Data& game) {
    away->Apply(game.awayTeamTID, game.awayScore, game.homeScore, !game.isCancel);
    home->Apply(game.homeTeamTID, game.homeScore, game.awayScore, !game.isCancel);
    UIUtil::SetActive(goMatchCancelGroup, game.isCancel);
    UIUtil::SetActive(label_NonPredict, !game.predictTeamTID && !game.isCancel);
    UIUtil::SetActive(sprite_PredictResult_S, game.predictTeamTID && game.isPredictHit);
    UIUtil::SetActive(sprite_PredictResult_F, game.isMiss());
    UIUtil::SetActive(calledAway, game.predictTeamTID && game.predictTeamTID == game.awayTeamTID);
    UIUtil::SetActive(calledHome, game.predictTeamTID && game.predictTeamTID == game.homeTeamTID);
}

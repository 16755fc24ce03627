#include "match/screens/menu/MatchPausePopupUI.h"

#include "facts/season/SeasonManager.h"
#include "foundation/app/DataCenter.h"
#include "match/data/GameInfo.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/GameModule.h"
#include "match/flow/Instance.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Text.h"
#include "runtime/world/World.h"
#include "texts/MatchMenu.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/frames/PopupFrameUI.h"

COMPONENT(MatchPausePopupUI)

namespace {
// A league that wants him to play has none.
bool IsSeasonWithAutoPlay(const Match::GameManager& match) {
    const auto& season = DataCenter::Inst::myClubSeasonMgr;
    return match.gameSubMode() == Match::GameSubMode::MyClub_Season && season && season->scheduleMgr.isGameReward();
}
}  // namespace

void MatchPausePopupUI::OnEnter(State state) {
    if (Match::IsAnyOf(state, State::None, State::StartWait, State::Wait)) SetActive(false);
}

void MatchPausePopupUI::OnShown() {
    StatePanel::OnShown();
    if (!Match::Instance::isValid()) return;
    if (Match::Instance::gameMgr->isNetworkGame())
        ui_Frame->SetTitle(Texts::theMatchGoesOn), ui_Frame->SetIcon({});
    else
        World::StandStill(object());
    MakeRoom(OffersHighlights() || OffersToFinish());
    go_Highlights->SetActive(OffersHighlights());
    go_ToTheEnd->SetActive(OffersToFinish());
    ShowHighlights();
}

void MatchPausePopupUI::MakeRoom(bool isRowShown) {
    const float row = go_Highlights->rect()->Size().y;
    const bool wasShown = go_Highlights->Active() || go_ToTheEnd->Active();
    if (wasShown != isRowShown) rt_Popup->SetHeight(rt_Popup->Size().y + (isRowShown ? row : -row));
}

// Where the user plays both halves, and nobody follows each turn.
bool MatchPausePopupUI::OffersHighlights() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const bool playsBothHalves = match.gameInfo->playStyle == Match::PlayStyle::All;
    if (match.curModuleType() != Match::PlayModuleType::SinglePlay || !playsBothHalves) return false;
    return match.gameMode() == Match::GameMode::QuickMatch || IsSeasonWithAutoPlay(match);
}

// The menu's auto play ends with the half for who plays only one of the two.
bool MatchPausePopupUI::OffersToFinish() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    return match.gameInfo->playStyle != Match::PlayStyle::All && match.isLocalGame() && IsSeasonWithAutoPlay(match);
}

bool MatchPausePopupUI::AwaitsHighlights() {
    return Match::Instance::gameMgr->gameModule->nextInningModuleType == Match::PlayModuleType::SingleHighlight;
}

void MatchPausePopupUI::ShowHighlights() {
    UIUtil::SetActive(go_HighlightsOn, AwaitsHighlights());
    UIUtil::SetText(txt_Highlights, AwaitsHighlights() ? Texts::bigMomentsWillCome : Texts::bigMomentsFromNextInning);
}

void MatchPausePopupUI::OnClickHighlights() {
    AppSound::PlayUISound(UIEffectSound::Select);
    Match::GameInterface& orders = Match::Instance::gameInterface();
    AwaitsHighlights() ? orders.OnCancelModuleChange() : orders.OnHighlightMode();
    ShowHighlights();
}

void MatchPausePopupUI::OnClickToTheEnd() {
    AppSound::PlayUISound(UIEffectSound::Select);
    Close();
    Match::Instance::gameInterface().OnSimulateToEnd();
}

bool MatchPausePopupUI::Shuts() {
    Close();
    return true;
}

void MatchPausePopupUI::Close() {
    SetActive(false);
    Match::Instance::gameInterface().OnPause(false);
}

void MatchPausePopupUI::OnClickConfig() { AppMove::Open(UI::OptionBoxUI); }

void MatchPausePopupUI::OnClickExit() {
    AppSound::PlayUISound(UIEffectSound::Select);
    Match::Instance::gameInterface().OnGameExit();
}

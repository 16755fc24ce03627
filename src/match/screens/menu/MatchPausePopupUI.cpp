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

OTHER_POPUPS(OptionBoxUI)

COMPONENT(MatchPausePopupUI)

namespace {
// A league that wants him to play has none.
bool MayBeLeftToComputer(const Match::GameManager& match) {
    if (match.gameMode() == Match::GameMode::QuickMatch) return match.isLocalGame();
    const auto& season = DataCenter::Inst::myClubSeasonMgr;
    return match.gameSubMode() == Match::GameSubMode::MyClub_Season && season && season->scheduleMgr.isGameReward();
}

bool isOnTheField(const Match::GameManager& match) {
    return match.curModuleType() == Match::PlayModuleType::SinglePlay ||
           match.curModuleType() == Match::PlayModuleType::SingleView;
}

bool isOver(const Match::GameManager& match) {
    return match.gameModule->isDecided() || Match::IsDecided(match.GetGameState());
}
}  // namespace

void MatchPausePopupUI::OnEnter(State state) {
    if (Match::IsAnyOf(state, State::None, State::StartWait, State::Wait)) SetActive(false);
    if (isActive()) TellOfLeaving();
}

void MatchPausePopupUI::OnShown() {
    StatePanel::OnShown();
    if (!Match::Instance::isValid()) return;
    if (Match::Instance::gameMgr->isNetworkGame())
        ui_Frame->SetTitle(Texts::theMatchGoesOn), ui_Frame->SetIcon({});
    else
        World::StandStill(object());
    OfferHighlights();
    ShowHighlights();
    TellOfLeaving();
}

void MatchPausePopupUI::TellOfLeaving() {
    UIUtil::SetText(txt_Leave, isOver(*Match::Instance::gameMgr) ? Texts::leavingIsFree : Texts::leavingIsAsked);
}

void MatchPausePopupUI::OfferHighlights() {
    const bool isOffered = MayShowHighlights();
    if (isOffered != go_Highlights->Active())
        rt_Popup->SetHeight(rt_Popup->Size().y + (isOffered ? 1 : -1) * go_Highlights->rect()->Size().y);
    go_Highlights->SetActive(isOffered);
}

// Where both halves are his, and there is more to come.
bool MatchPausePopupUI::MayShowHighlights() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    return match.gameInfo->playStyle == Match::PlayStyle::All && !isOver(match) && isOnTheField(match) &&
           MayBeLeftToComputer(match);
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

void MatchPausePopupUI::Close() {
    SetActive(false);
    Match::Instance::gameInterface().OnPause(false);
}

void MatchPausePopupUI::OnClickConfig() { AppMove::Open(UI::OptionBoxUI); }

void MatchPausePopupUI::OnClickExit() {
    AppSound::PlayUISound(UIEffectSound::Select);
    Match::Instance::gameInterface().OnGameExit();
}

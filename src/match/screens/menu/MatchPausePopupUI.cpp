#include "match/screens/menu/MatchPausePopupUI.h"

#include "cards/utility/TextUtility.h"
#include "facts/match/DataManager.h"
#include "facts/match/GameEndRules.h"
#include "facts/season/SeasonManager.h"
#include "facts/season/tables/SeasonRewardTables.h"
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

using Manage::Utility::GetMoneyText;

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

// At most, in the halves that he still plays.
int BallsToCome(const Match::GameManager& match) {
    constexpr int inALongHalf = 5;
    const int innings = std::max(Match::GameEndRules::lastRegularInning + 1 - match.gameInfo->inning(), 1);
    return innings * inALongHalf * (match.gameInfo->playStyle == Match::PlayStyle::All ? 2 : 1);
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
    Offer(OffersHighlights(), OffersToFinish());
    if (go_ToTheEnd->Active()) ShowPay();
    ShowHighlights();
}

void MatchPausePopupUI::Offer(bool highlights, bool toTheEnd) {
    const int before = go_Highlights->Active() + go_ToTheEnd->Active(), now = highlights + toTheEnd;
    go_Highlights->SetActive(highlights);
    go_ToTheEnd->SetActive(toTheEnd);
    rt_Popup->SetHeight(rt_Popup->Size().y + float(now - before) * go_Highlights->rect()->Size().y);
}

// Where both halves are his.
bool MatchPausePopupUI::OffersHighlights() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    return match.gameInfo->playStyle == Match::PlayStyle::All && isOnTheField(match) && MayBeLeftToComputer(match);
}

// The menu's auto play ends with the half for who plays only one of the two. A quick match pays for being played.
bool MatchPausePopupUI::OffersToFinish() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const bool isHalfLeft = match.isSimulationGame() && match.gameInfo->playStyle != Match::PlayStyle::All;
    return match.gameMode() != Match::GameMode::QuickMatch && (isOnTheField(match) || isHalfLeft) &&
           MayBeLeftToComputer(match);
}

// He has earned by hand what he has played. A win shows the difference best, and beyond the day's paid games none is
// left.
void MatchPausePopupUI::ShowPay() {
    using Pay = SeasonResultGameData;
    const Match::DataManager& match = *Match::Instance::dataMgr;
    const SeasonManager& season = *DataCenter::Inst::myClubSeasonMgr;
    const int level = season.scheduleMgr.level();
    const bool isPaidByHand = match.playTypeBegin == Match::PlayType::Play && !match.setInfo.isAllStar &&
                              season.gameCount < season.maxGameCount();
    const Match::GameManager& game = *Match::Instance::gameMgr;
    const int balls = game.userPlayPattern->BallsInPlay();
    const int soFar = SeasonResultGameTBL::GoldByHand(level, Pay::win, balls);
    const int byHand = SeasonResultGameTBL::GoldByHand(level, Pay::win, balls + BallsToCome(game));
    if (isPaidByHand && soFar < byHand)
        UIUtil::SetText(txt_ToTheEnd, Texts::restPaysLess, GetMoneyText(soFar), GetMoneyText(byHand));
    else
        UIUtil::SetText(txt_ToTheEnd, Texts::restIsPlayedFast);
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

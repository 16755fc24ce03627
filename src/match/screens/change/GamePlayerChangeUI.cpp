/*
 * Runs the substitution screen during a pause. Taps on the lists change the choice in the cache,
 * Change applies that choice to the change manager, and Complete hands the collected changes to
 * the game interface once the user agrees. One View value decides between choosing, waiting for
 * the other side and showing nothing; in network games it is checked again on each update.
 * Rebuilding the choosing view drops the current choice but keeps the changes already arranged.
 */
#include "match/screens/change/GamePlayerChangeUI.h"

#include "facts/match/FlowTables.h"
#include "facts/match/TeamInfo.h"
#include "foundation/tables/StringTBL.h"
#include "match/data/GameInfo.h"
#include "match/data/Player.h"
#include "match/data/Team.h"
#include "match/flow/GameInterface.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/rules/change/ChangeManager.h"
#include "match/screens/change/GamePlayerChangeBodyUI.h"
#include "presentation/sound/AppSound.h"
#include "runtime/base/Format.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "runtime/world/World.h"
#include "texts/AppStringTBL.h"
#include "texts/MatchMenu.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/frames/PopupFrameUI.h"

COMPONENT(GamePlayerChangeUI)

namespace {
// For a message box: only its OK goes on.
template <class Fn>
Action<MsgID> OnAgreed(GamePlayerChangeUI* screen, Fn then) {
    return Bind(screen, [screen, then](MsgID answer) {
        // The box may be answered after this screen has closed, so the action also requires that
        // it is still active.
        if (answer == MsgID::Ok && screen->isActive()) then();
    });
}
}  // namespace

void GamePlayerChangeUI::Init() {
    using Data = const Match::PlayerChangeData&;
    // The cache settles what a tap means; its result only selects the sound before the redraw.
    bodyUI->onSelectMainPlayer = Bind(this, [this](Data data) { OnSelected(changeCache.SelectMainPlayer(data)); });
    bodyUI->onSelectSubPlayer = Bind(this, [this](Data data) { OnSelected(changeCache.SelectSubPlayer(data)); });
}

void GamePlayerChangeUI::Apply(State) {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const Match::Team& other = match.awayTeam->isMyTeam() ? *match.homeTeam : *match.awayTeam;
    // Set before the toggle, so that a report from SetOn finds the tab already matching and
    // OnClickTap returns.
    isFirstTab = true;
    toggle_Tabs[0]->SetOn(true);
    // The user chooses if the pause is his or nobody's, provided he controls his team. If only the
    // other side paused, he waits, and only for a human opponent.
    if (match.gameInfo->isMyPause || !match.gameInfo->isOtherPause)
        Show(match.myTeam().isControl() ? View::Change : View::None);
    else
        Show(other.controlType == Match::ControlType::Player ? View::Wait : View::None);
}

void GamePlayerChangeUI::OnUpdate(State) {
    if (!Match::Instance::gameMgr->isNetworkGame()) return;
    const Match::GameInfo& game = Match::Instance::gameInfo();
    const bool isChoosing = game.isMyPause && Match::Instance::gameMgr->myTeam().isControl();
    // ApplyChange sets isAlreadyChange, so this opens the view once. Without that test each update
    // would rebuild it and wipe the choice.
    if (isChoosing && !isAlreadyChange) Show(View::Change);
    // While the pause is not the user's, the view follows the other side's pause; comparing first
    // avoids showing the same view again on each update.
    if (const View due = game.isOtherPause ? View::Wait : View::None; !game.isMyPause && view != due) Show(due);
    ApplyTime();
}

void GamePlayerChangeUI::OnExit(State state) {
    // Cleared on leaving the pause, which limits the user to one automatic opening and one turn
    // per pause.
    if (state == State::Pause) isAlreadyChange = false;
}

void GamePlayerChangeUI::Show(View newView) {
    view = newView;
    UIUtil::SetActive(goWaitGroup, view == View::Wait && !Match::Instance::gameMgr->isSimulationGame());
    UIUtil::SetActive(goChangeGroup, view == View::Change);
    UIUtil::SetActive(Eff_CardAdd, false);
    if (view == View::Wait) ApplyWait();
    if (view == View::Change) ApplyChange();
    if (view == View::Change && !Match::Instance::gameMgr->isNetworkGame()) World::StandStill(*goChangeGroup);
    // Comes after ApplyChange, whose plain title is replaced by the one with the countdown in
    // network games.
    ApplyTime();
}

void GamePlayerChangeUI::ApplyWait() {
    const Match::GameManager& match = *Match::Instance::gameMgr;
    const int pausesLeft = match.myTeam().pauseCount;
    // Joining in needs a pause left, a turn not yet taken and a game played by hand.
    UIUtil::SetButtonEnabled(btnChange, pausesLeft >= 1 && !isAlreadyChange && match.isManualGame());
    if (match.isNetworkGame())
        UIUtil::SetButtonName(btnChange, "{0} ({1}/{2})", StringTBL::GetString(Texts::substituteToo), pausesLeft,
                              IngameCommonTBL::GetData(IngameCommonData::VsUser_SubstituteCount));
}

void GamePlayerChangeUI::ApplyTime() const {
    // One is added before rounding: 12.3 shows 13 and 12.6 shows 14, while 0.2 still shows 1.
    const int seconds = int(std::lround(Match::Instance::gameInfo().changePlayerTime + 1));
    if (view == View::Wait)
        UIUtil::SetText(txtTimer, "{0}", seconds);
    else if (view == View::Change && Match::Instance::gameMgr->isNetworkGame())
        frameUI->SetTitle(Format(StringTBL::GetString(Texts::substitutionsWithTime), seconds));
}

// With nobody chosen yet.
void GamePlayerChangeUI::ApplyChange() {
    isAlreadyChange = true;
    frameUI->SetTeamLogoByTeamTID(Match::Instance::gameMgr->myTeam().teamInfo->teamTID);
    frameUI->SetTitle(Texts::substitutions);
    UIUtil::SetButtonName(toggle_Tabs[0], changeCache.isOffense() ? Texts::tabBatter : Texts::tabPitcher);
    UIUtil::SetButtonName(toggle_Tabs[1], changeCache.isOffense() ? Texts::runners : Texts::fielders);
    changeCache.Reset();
    const auto& lines = changeCache.changeMgr().mainPlayers;
    // Must follow the reset, which clears the choice. On the first tab the batter or pitcher is
    // the one going out, so the user only has to pick his replacement.
    if (isFirstTab && !lines.empty()) changeCache.srcData = lines.front();
    Refresh();
}

void GamePlayerChangeUI::Refresh() {
    bodyUI->Apply(changeCache, isFirstTab);
    // The two buttons take turns: Change while a swap is ready, Complete otherwise.
    UIUtil::SetActive(button_Change, changeCache.isChangeable());
    UIUtil::SetActive(button_Complete, !changeCache.isChangeable());
    // A trade is mentioned only on the second tab while defending.
    const int next = isFirstTab || changeCache.isOffense() ? Texts::chooseFromBench : Texts::chooseFromBenchOrTrade;
    UIUtil::SetText(txtHint, changeCache.isChangeable()      ? Texts::whoLeavesCannotReturn
                             : changeCache.srcData.isValid() ? next
                                                             : Texts::chooseWhoGoesOut);
}

void GamePlayerChangeUI::OnSelected(bool isChosen) {
    AppSound::PlayUISound(isChosen ? UIEffectSound::Select : UIEffectSound::UnSelect);
    UIUtil::SetActive(Eff_CardAdd, false);
    Refresh();
}

void GamePlayerChangeUI::OnClickTap(bool isOn) {
    // The toggle being switched off reports too and is ignored, as is a report for the tab already
    // shown.
    if (!isOn || toggle_Tabs[0]->isOn() == isFirstTab) return;
    AppSound::PlayUISound(UIEffectSound::Select);
    const bool isAlone =
        std::ranges::count_if(changeCache.changeMgr().mainPlayers, &Match::PlayerChangeData::isValid) < 2;
    if (isFirstTab && isAlone) {
        // Puts the toggle back while isFirstTab is still true, so a report from it is ignored by
        // the test at the top.
        toggle_Tabs[0]->SetOn(true);
        MessageBoxUI::Open(MsgType::Ok, Texts::nobodyIsOnBase);
        return;
    }
    isFirstTab = !isFirstTab;
    // The choice made on the other tab is dropped.
    ApplyChange();
}

void GamePlayerChangeUI::OnClickChange() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (!changeCache.isChangeable()) return;
    // Read only after the check above, because it needs the incoming player.
    const int skill = changeCache.dstData.player->playerBase->GetPositionStat(changeCache.srcData.position());
    // Only a fielder with a rating below 1 at the position he takes over needs the question;
    // batters, runners and pitchers go straight in.
    if (changeCache.isOffense() || changeCache.isPitcherOut() || skill >= 1) return Change();
    MessageBoxUI::Open(MsgType::OkCancel, Texts::askToPlayOutOfPosition, OnAgreed(this, [this] { Change(); }));
}

void GamePlayerChangeUI::Change() {
    // The incoming player is passed first, the outgoing one second.
    changeCache.changeMgr().Change(changeCache.dstData.cardTID(), changeCache.srcData.cardTID());
    ApplyChange();
    // Switched off and on again so that the effect restarts when one change follows another.
    UIUtil::SetActive(Eff_CardAdd, false);
    UIUtil::SetActive(Eff_CardAdd, true);
    AppSound::PlayUISound(UIEffectSound::CardEffect);
}

void GamePlayerChangeUI::OnClickComplete() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    const auto changes = changeCache.changeMgr().ChangeComplete();
    // With nothing arranged, completing amounts to leaving.
    if (changes.empty()) return AskToLeave(Texts::askToGoBackUnchanged);
    MessageBoxUI::Open(
        {.msgType = MsgType::OkCancel,
         .msg = StringTBL::GetString(Texts::askToMakeChanges),
         .onMessage = OnAgreed(this, [changes] { Match::Instance::gameInterface().OnPlayerChange(changes); }),
         .title = StringTBL::GetString(Texts::notice),
         .ok = StringTBL::GetString(Texts::makeChanges)});
}

void GamePlayerChangeUI::OnClickReset() {
    AppSound::PlayUISound(UIEffectSound::Select);
    MessageBoxUI::Open(MsgType::OkCancel, Texts::askToTakeBackChanges, OnAgreed(this, [this] {
                           // This takes back the arranged changes; the reset inside ApplyChange
                           // clears only the current choice.
                           changeCache.changeMgr().Reset();
                           ApplyChange();
                       }));
}

void GamePlayerChangeUI::OnClickClose() { AskToLeave(Texts::askToLeaveTimeOut); }

void GamePlayerChangeUI::AskToLeave(int stringID) {
    std::string question = StringTBL::GetString(stringID);
    if (Match::Instance::gameMgr->isNetworkGame()) question += StringTBL::GetString(Texts::timeOutIsUsedUp);
    MessageBoxUI::Open(MsgType::OkCancel, question, OnAgreed(this, [this] { OnCancel(); }));
}

// Only sends the request. In a network game OnUpdate opens the choosing view once the pause counts
// as the user's.
void GamePlayerChangeUI::OnClickOpenChange() { Match::Instance::gameInterface().OnChangePlayer(); }

// The back key leads straight here, without the question.
void GamePlayerChangeUI::OnCancel() {
    const bool isVersus = Match::Instance::gameMgr->isNetworkGame();
    Show(Match::Instance::gameInfo().isOtherPause ? View::Wait : View::None);
    // In a network game the panel stays active, as the other side may still be in its pause;
    // otherwise it closes.
    SetActive(isVersus);
    changeCache.changeMgr().Clear();
    Match::Instance::gameInterface().OnChangePlayerCancel();
}

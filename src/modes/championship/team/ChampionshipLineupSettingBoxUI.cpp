/*
 * Lets the player put together and confirm the team he enters a championship with. Apply takes the
 * caller's SetInfo, fills lineupInfo from it and hands both to the panel for the roster type; the
 * two buttons then move panel and frame through the steps together. The last step leads to
 * Complete, which judges the limits, writes the team into the SetInfo and calls onClose. Trades
 * made in the panel come back through OnSwapPlayer and OnSwapPosition. The caller must have set
 * onClose and built the roster before Open.
 */
#include "modes/championship/team/ChampionshipLineupSettingBoxUI.h"

#include "cards/Roster.h"
#include "cardviews/lineup/LineupChangeUI.h"
#include "facts/championship/ChampionshipLimits.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Selectable.h"
#include "texts/ChampionshipTeams.h"
#include "texts/TeamManage.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(ChampionshipLineupSettingBoxUI)
POPUP(ChampionshipLineupSettingBoxUI, 133, Popup::Page, 920, UIResc(2022))

namespace {
// The text that refuses a trade, 0 when it is allowed: nobody comes into the lineup who is on the team already.
int RefusalOfTrade(const Roster& roster, const PlayerBase& src, RosterType srcRoster, const PlayerBase& dst,
                   RosterType dstRoster) {
    constexpr int isOnFarm = 20606, isInLineup = 20607;
    const bool isSrcInLineup = srcRoster == RosterType::Lineup, isDstInLineup = dstRoster == RosterType::Lineup;
    // Only a trade across the lineup's edge brings somebody in. Two cards of the same player have
    // to pass here, or the card that leaves would count as the duplicate of the one that comes.
    if (isSrcInLineup == isDstInLineup || src.playerTID() == dst.playerTID()) return 0;
    // If the lineup's card is player 10 and the other is player 20, the newcomer is 20, whichever
    // of them was src.
    const int newcomer = (isSrcInLineup ? dst : src).playerTID();
    if (roster.IsDuplicate(RosterType::Lineup, newcomer)) return isInLineup;
    const RosterType origin = isSrcInLineup ? dstRoster : srcRoster;
    // A newcomer from Storage is listed there himself, so Storage is searched only for one who
    // comes from Inven.
    return origin == RosterType::Inven && roster.IsDuplicate(RosterType::Storage, newcomer) ? isOnFarm : 0;
}

void CloseTrade(bool isDone) {
    // The change view is closed in both cases and told whether the trade happened.
    if (!isDone) MessageBoxUI::Open(MsgType::Ok, Texts::pickPlayerOfLineup);
    LineupChangeUI::Close(isDone);
}
}  // namespace

Shared<ChampionshipLineupSettingBoxUI::SetInfo> ChampionshipLineupSettingBoxUI::GetSetInfo() {
    auto box = MainUI::GetUI<ChampionshipLineupSettingBoxUI>(UI::ChampionshipLineupSettingBoxUI);
    // This is the box's own object, not a copy, so it still holds the last setting until the
    // caller resets it. A new one becomes the box's when it is given to Open.
    return box && box->mSetInfo ? box->mSetInfo : MakeShared<SetInfo>();
}

Ref<ChampionshipLineupSettingBoxUI> ChampionshipLineupSettingBoxUI::Open(const Shared<SetInfo>& info) {
    if (!info) return {};
    auto box = MainUI::Open<ChampionshipLineupSettingBoxUI>(UI::ChampionshipLineupSettingBoxUI);
    if (box) box->Apply(info);
    return box;
}

void ChampionshipLineupSettingBoxUI::Close() { MainUI::InactiveUI(UI::ChampionshipLineupSettingBoxUI); }

void ChampionshipLineupSettingBoxUI::Init() {
    // There is one place for each roster type, and a place may be empty.
    for (auto& each : panels)
        if (each) each->Init();
}

void ChampionshipLineupSettingBoxUI::Clear() {
    for (auto& each : panels)
        if (each) each->Clear();
}

void ChampionshipLineupSettingBoxUI::Apply(const Shared<SetInfo>& info) {
    using enum LineupUI::SubTab;
    mSetInfo = info;
    const auto kind = info->rosterType;
    const bool isClub = kind == Championship::RosterType::MyClubTeam;
    // lineupInfo lives as long as the box, so the last team and its flags are cleared before the
    // new ones are set.
    lineupInfo->Reset();
    lineupInfo->gameMode = Match::GameMode::Championship;
    // The other kinds start without a roster here, and Complete does nothing as long as there is
    // none.
    if (isClub) {
        lineupInfo->teamTID = info->teamInfo->teamTID;
        lineupInfo->teamRoster = info->teamInfo->teamRoster;
    }
    lineupInfo->isUserTeam = true;
    lineupInfo->isGraphTab = lineupInfo->isTeamDeckTab = lineupInfo->isStamina = false;
    lineupInfo->isStorageTab = isClub;
    lineupInfo->subTab = isClub ? Storage : Inventory;
    lineupInfo->changeInfo.onSwapPlayer = Bind(this, &ChampionshipLineupSettingBoxUI::OnSwapPlayer);
    lineupInfo->changeInfo.onSwapPosition = Bind(this, &ChampionshipLineupSettingBoxUI::OnSwapPosition);

    // The roster type is the index: for type 1, panels[1] is shown and the others are hidden.
    for (size_t i = 0; i < panels.size(); ++i) UIUtil::SetActive(panels[i], int(i) == +kind);
    // Throws if the roster type lies outside the array.
    panel = panels.at(size_t(kind));
    // Must come before ShowStep, which reads the number of steps from this panel.
    panel->Apply(lineupInfo, *info);
    ShowStep(0);
}

// The panel itself shows its first step when it is applied.
void ChampionshipLineupSettingBoxUI::ShowStep(int step) {
    curStep = step;
    UIUtil::SetActive(go_Steps, panel->stepCount() > 1);
    for (size_t i = 0; i < ui_Steps.size(); ++i) ui_Steps[i]->SetOn(int(i) == step);
    // With two steps, step 0 hides the left button and offers the next team on the right; step 1
    // shows the left button and offers to play with this team. A single step hides the row of
    // steps and can be confirmed at once.
    UIUtil::SetActive(button_Action_L, step > 0);
    UIUtil::SetButtonName(button_Action_R, step + 1 < panel->stepCount() ? Texts::nextTeam : Texts::playWithThisTeam);
}

void ChampionshipLineupSettingBoxUI::OnLButtonAction() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    // The left button is hidden at step 0, so the step doesn't fall below 0. The panel and the
    // frame count separately and have to be moved together.
    panel->ShowStep(curStep - 1);
    ShowStep(curStep - 1);
}

void ChampionshipLineupSettingBoxUI::OnRButtonAction() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    if (curStep + 1 == panel->stepCount()) return Complete();
    panel->ShowStep(curStep + 1);
    ShowStep(curStep + 1);
}

void ChampionshipLineupSettingBoxUI::Complete() {
    const auto& roster = lineupInfo->teamRoster;
    if (!roster) return;  // the room offers no team
    std::map<Championship::Limit::Type, bool> results;
    // Without a room there are no limits to judge. After a refusal the box stays open and the
    // setting isn't marked OK, so the player can go on changing the team.
    if (mSetInfo->roomInfo && !Championship::Utility::JudgeMyClubLimit(roster, mSetInfo->roomInfo->limits, results))
        return void(MessageBoxUI::Open(MsgType::Ok, Texts::teamBreaksLimits));
    mSetInfo->isRosterOK = true;
    mSetInfo->teamInfo->SetTeamTID(lineupInfo->teamTID);
    mSetInfo->teamInfo->teamRoster = roster;
    SetActive(false);
    // GetSetInfo hands out the same object, and a Reset inside onClose would clear the very
    // handler that is running.
    const SetInfo confirmed = *mSetInfo;  // whoever hears of it may set up the next one
    confirmed.onClose(confirmed.roomInfo, confirmed.teamInfo);
}

void ChampionshipLineupSettingBoxUI::OnSwapPlayer(const Shared<Roster>& roster, int srcUID, RosterType srcRoster,
                                                  int dstUID, RosterType dstRoster) {
    auto src = roster->FindCard(srcUID, srcRoster), dst = roster->FindCard(dstUID, dstRoster);
    // Both cards are looked up in the rosters they are said to be in; if either is missing,
    // nothing changes.
    if (!src || !dst) return;
    if (int refusal = RefusalOfTrade(*roster, *src, srcRoster, *dst, dstRoster))
        return void(MessageBoxUI::Open(MsgType::Ok, refusal));
    Championship::Team& team = *mSetInfo->teamInfo;
    // The buffs are taken off while the old players are still in place, then the decks get the new
    // main roster, then the buffs are put on again. A swap that fails goes the same way, so the
    // team gets its buffs back.
    team.ResetBuffs();  // they follow who plays
    const bool isDone = roster->SwapPlayer(srcUID, srcRoster, dstUID, dstRoster);
    if (team.teamDeckManager) team.teamDeckManager->SetTargetPlayers(roster->GetMainRosterPlayers());
    team.SetBuffs();
    CloseTrade(isDone);
    // Has the panel judge the new roster.
    panel->OnRosterChanged();
}

void ChampionshipLineupSettingBoxUI::OnSwapPosition(const Shared<Roster>& roster, int srcUID, RosterType, int dstUID,
                                                    RosterType) {
    // Nobody comes in or leaves, so there is no refusal to check and no buff or limit to work out
    // again.
    CloseTrade(roster->SwapPosition(srcUID, dstUID));
}

void ChampionshipLineupSettingBoxUI::OnClickClose() {
    AppSound::PlayUISound(UIEffectSound::Cancel);
    // Hides the box without calling onClose, so the caller hears nothing of it.
    SetActive(false);
}

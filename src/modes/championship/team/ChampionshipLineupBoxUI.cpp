/*
 * Shows the team that one member plays a championship with. OpenFor asks the server for it and
 * turns the answer into a SetInfo; Open stores that and has Apply draw it, which happens again
 * whenever ChampionshipManager reports a change. Apply fills mManageInfo, which the views inside
 * the box share, and then draws either the club or the preset team, depending on the roster type.
 * Only the player's own lineup can be edited, and his club can be taken anew through
 * ChampionshipLineupSettingBoxUI.
 */
#include "modes/championship/team/ChampionshipLineupBoxUI.h"

#include "club/lineup/UserLineupViewUI.h"
#include "facts/championship/ChampionshipManager.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "modes/championship/team/ChampionshipLineupSettingBoxUI.h"
#include "net/Request.h"
#include "presentation/sound/AppSound.h"
#include "protocol/championship/ChampionshipRecords.h"
#include "protocol/championship/Teams.h"
#include "runtime/object/Bind.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Signal.h"
#include "texts/Lineup.h"
#include "ui/MainUI.h"
#include "ui/frames/PopupFrameUI.h"

OTHER_POPUPS(ChampionshipLineupSettingBoxUI)

COMPONENT(ChampionshipLineupBoxUI)
POPUP(ChampionshipLineupBoxUI, 127, Popup::Page, 920, UIResc("Championship", "Custom", "ChampionshipLineupBoxUI"))

void ChampionshipLineupBoxUI::OpenFor(int accountID, const Shared<Championship::RoomInfo>& room) {
    // The box opens when the answer comes, not on the call. The room is captured by value so that
    // it lives until then, and the scene is looked up at that time.
    Net::Ask<Net::A_CHAMP_USER_LINEUP_INFO>(Net::R_CHAMP_USER_LINEUP_INFO{accountID}, [room](auto& told) {
        SetInfo lineup{.rosterType = Championship::RosterType::MyClubTeam,
                       .userInfo = MakeShared<Championship::User>(Net::GProtocol::ToUser(told.member)),
                       .teamInfo = Net::GProtocol::TakeTeam(told),
                       .roomInfo = room ? room : ChampionshipManager::Inst().RoomOfLineup()};
        // An answer without a team opens nothing.
        if (!lineup.teamInfo) return;
        // Without a championship scene the defaults stand: isUserRoster stays false, even for the
        // player himself, and no handlers are set.
        if (ChampionshipScene::Current()) {
            lineup.isUserRoster = lineup.userInfo->isUser();
            lineup.rosterType = lineup.roomInfo->useRoster;
            lineup.onSwapPlayer = ChampionshipScene::OnSwapPlayer;
            lineup.onSwapPosition = ChampionshipScene::OnSwapPosition;
            lineup.onReloadComplete = ChampionshipScene::OnReloadRoster;
        }
        Open(lineup);
    });
}

Ref<ChampionshipLineupBoxUI> ChampionshipLineupBoxUI::Open(SetInfo info) {
    auto box = MainUI::Open<ChampionshipLineupBoxUI>(UI::ChampionshipLineupBoxUI);
    if (!box) return {};
    box->mSetInfo = std::move(info);
    // Apply keeps the tab that is open, so the first one has to be chosen here, or a new opening
    // would start on the tab of the last one.
    box->mManageInfo->mainTab = LineupUI::MainTab::Pitcher;
    // What a copy of the club means is told each time, for a moment.
    box->go_Desc->SetActive(false);
    // Having been switched off just before, it becomes active afresh even if the box was open
    // already.
    box->go_Desc->SetActive(box->mSetInfo.isUserRoster &&
                            box->mSetInfo.rosterType == Championship::RosterType::MyClubTeam);
    box->Apply();
    return box;
}

void ChampionshipLineupBoxUI::Close() { MainUI::InactiveUI(UI::ChampionshipLineupBoxUI); }

void ChampionshipLineupBoxUI::Init() {
    // One base more than LineupViewBoxUI's slots: the last, at index slotCount, is manageSlot,
    // where ApplyPreset puts its view.
    NewBases(slotCount + 1);
    Follow(this, &ChampionshipLineupBoxUI::Apply, ChampionshipManager::changed);
}

// The setting that was opened from here lies over it.
bool ChampionshipLineupBoxUI::Shuts() {
    // While the setting is open this one refuses to shut, and the base class isn't even asked.
    return !MainUI::IsActiveUI(UI::ChampionshipLineupSettingBoxUI) && LineupViewBoxUI::Shuts();
}

void ChampionshipLineupBoxUI::Apply() {
    // A change can be reported while the box is closed or before Open has given it a team.
    if (!isActive() || !mSetInfo.teamInfo) return;
    const bool isClub = mSetInfo.rosterType == Championship::RosterType::MyClubTeam, isOwn = mSetInfo.isUserRoster;
    ApplyFrame();
    // The club's parts and go_Manage exclude each other; reloading needs both a club and the
    // player's own lineup.
    for (auto& part : {go_Club, go_ClubTabs}) part->SetActive(isClub);
    for (auto& part : {button_Reload, text_MyClubDesc}) part->SetActive(isClub && isOwn);
    go_Manage->SetActive(!isClub);

    LineupUI::SetInfo& info = *mManageInfo;
    const auto openTab = info.mainTab;  // a change leaves him where he was
    // Reset clears what an earlier team left, the tab and the handlers included, so all that the
    // views need is set again below.
    info.Reset();
    info.mainTab = openTab;
    info.gameMode = Match::GameMode::Championship;
    info.teamTID = mSetInfo.teamInfo->teamTID;
    info.teamRoster = mSetInfo.teamInfo->teamRoster;
    info.isUserTeam = isOwn;
    info.isViewMode = !isOwn;
    info.isTeamDeckTab = info.isStorageTab = info.isInventoryTab = info.isStamina = false;
    info.changeInfo.onSwapPlayer = mSetInfo.onSwapPlayer;
    info.changeInfo.onSwapPosition = mSetInfo.onSwapPosition;
    isClub ? ApplyClub() : ApplyPreset();
}

void ChampionshipLineupBoxUI::ApplyFrame() {
    const Championship::User& user = *mSetInfo.userInfo;
    LineupViewBoxUI::ApplyFrame(user.accountName, mSetInfo.teamInfo->teamTID, user.emblemTID);
    OfferProfile(user.accountID);
    // Comes after the base's frame, so that this title is the one that stays.
    if (mSetInfo.isUserRoster) frameUI->SetTitle(Texts::manageLineup);
}

void ChampionshipLineupBoxUI::ApplyClub() {
    const Championship::Team& team = *mSetInfo.teamInfo;
    mManageInfo->subTab = LineupUI::SubTab::None;
    ApplyTeam(mManageInfo, 0, 0, 0, 0);
    // Null tells the view that the team has no uniform or no patch. The pointers lead into the
    // team that mSetInfo holds.
    At<UserLineupViewMyClubEquipUI>(equipSlot)->Apply(team.uniform.isValid() ? &team.uniform : nullptr,
                                                      team.patch.isValid() ? &team.patch : nullptr);
    // A team without a deck manager is shown with an empty list of decks.
    const auto decks = team.teamDeckManager ? team.teamDeckManager->teamDeckDatas() : std::vector<TeamDeckData>();
    UserLineupViewMyClubVersusUI::Active(this, benchSlot, go_Bench)->Apply(false, team.headCoach.TID(), {}, {}, decks);
}

void ChampionshipLineupBoxUI::ApplyPreset() {
    mManageInfo->subTab = LineupUI::SubTab::Graph;
    LineupManageUI::Active(this, manageSlot, go_Manage)->Apply(mManageInfo);
}

void ChampionshipLineupBoxUI::OnClickReload() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    const auto& room = mSetInfo.roomInfo;
    if (!room) return;
    // This may be the very object that the setting box used last, so it is reset before this
    // room's values go in.
    auto setting = ChampionshipLineupSettingBoxUI::GetSetInfo();
    setting->Reset();
    setting->roomInfo = room;
    setting->rosterType = room->useRoster;
    setting->rosterGroupTID = room->rosterGroupTID;
    // Takes a copy of the handler, because mSetInfo may hold another member's lineup by the time
    // the player confirms.
    setting->onClose = [onComplete = mSetInfo.onReloadComplete](auto&&, const Shared<Championship::Team>& team) {
        onComplete(team->teamTID, team->teamRoster);
    };
    setting->BuildRoster(mSetInfo.teamInfo->teamDeckManager, true);
    ChampionshipLineupSettingBoxUI::Open(setting);
}

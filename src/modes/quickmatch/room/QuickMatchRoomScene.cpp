#include "modes/quickmatch/room/QuickMatchRoomScene.h"

#include "cards/Roster.h"
#include "cards/utility/TextUtility.h"
#include "facts/match/PlayTypeSettingTBL.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "foundation/diagnostics/Attribution.h"
#include "modes/quickmatch/room/QuickMatchRoomSceneUI.h"
#include "modes/quickmatch/scene/QuickMatchSceneX.h"
#include "modes/quickmatch/setup/QuickMatchLineupBoxUI.h"
#include "modes/quickmatch/setup/QuickMatchSettingUI.h"
#include "protocol/quickmatch/MatchRoom.h"
#include "runtime/object/Bind.h"
#include "texts/QuickMatch.h"
#include "texts/UIString.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

namespace {
DataCenter::QuickMatchManagerX& TheRoom() { return DataCenter::QuickMatchManagerX::Get(); }
QuickMatch::MatchInfo& RoomMatch() { return TheRoom().matchInfo; }

void SendMyTeam(int uniformTID) {
    const QuickMatch::Team& mine = RoomMatch().myTeam;
    Net::GProtocol::OnSend_R_MATCHROOM_USER_CHANGE(mine.quickTeamTID, uniformTID, mine.roster->GetMainRosterPlayers(),
                                                   mine.starter);
}
}  // namespace

void QuickMatchRoomScene::OnMade() {
    QuickMatchSetUpScene::OnMade();
    Follow(
        this,
        [this] {
            Redraw();
            QuickMatchLineupBoxUI::Refresh(RoomMatch().myTeam);
        },
        DataCenter::QuickMatchManagerX::changed);
}

void QuickMatchRoomScene::Enter() {
    QuickMatchSetUpScene::Enter();
    subSceneUI = scene.sceneUI->ActiveSubSceneUI<QuickMatchRoomSceneUI>(QuickMatchSceneUIX::UIType(+mode));
    Connect(*subSceneUI);
    subSceneUI->onChangePitcher = [this] { OnChanged(RoomMatch().myTeam); };
    subSceneUI->onClickSides = [] { Net::GProtocol::OnSend_R_MATCHROOM_HOME_AWAY_CHANGE(); };
    subSceneUI->onClickSendAway = [this] { OnClickSendAway(); };
    subSceneUI->onClickReady = [this] { OnClickReady(); };
    subSceneUI->onExpireReady = [] { Net::GProtocol::OnSend_R_MATCHROOM_DESTROY(); };
    subSceneUI->onExpireStart = [this] { StartMatch(); };
    subSceneUI->onChangeInning = [this](int) { SendSettings(); };
    subSceneUI->InitTabs(mode);
    hasSaidReady = false;
    if (!KeepsTeams()) OpenRoom();
    RoomMatch().isRematch = false;  // the match after that one begins anew
    Redraw();
}

void QuickMatchRoomScene::Exit() {
    QuickMatchSetUpScene::Exit();
    if (RoomMatch().isAblePlay() && !TheRoom().prepareInfo.isAllReady()) {
        if (TheRoom().isRoomOpen()) Net::GProtocol::OnSend_R_MATCHROOM_DESTROY();
        EmptyRoom();
    }
    TheRoom().prepareInfo = {};
    TheRoom().givenUpAt = {};
    if (subSceneUI) subSceneUI->Clear();
    subSceneUI = {};
}

// The match that was found for him keeps its number.
void QuickMatchRoomScene::EmptyRoom() {
    TheRoom().prepareInfo = {};
    RoomMatch().Reset();
    RoomMatch().myTeam.Clear();
    RoomMatch().opTeam.Clear();
}

void QuickMatchRoomScene::OpenRoom() {
    EmptyRoom();
    TheRoom().DefaultMatchOptions(mode, PlayerWithAnyTeam(), {});
}

void QuickMatchRoomScene::OnLostRoom() {
    RoomMatch().SetPlayRuleType(PlayRuleType::Inning4);
    MainTopUI::ShowBackButton();
    Redraw();
}

void QuickMatchRoomScene::SendMyLineup() {
    const QuickMatch::Team& mine = RoomMatch().myTeam;
    if (mine.roster)
        Net::GProtocol::OnSend_R_NETWORKMATCH_LOAD_USERLINEUP_DATA(mine.quickTeamTID, mine.starter, mine.uniformTID,
                                                                   mine.roster->GetMainRosterPlayers());
}

void QuickMatchRoomScene::LeaveRoom() {
    Net::GProtocol::LeaveMatchRoom();
    OnLostRoom();
}

void QuickMatchRoomScene::Redraw() {
    if (subSceneUI) subSceneUI->Refresh();
}

bool QuickMatchRoomScene::MayChange(const QuickMatch::Team& side) {
    if (!side.isMyTeam) return false;
    if (TheRoom().isMyTeamReady()) MessageBoxUI::Open(MsgType::Ok, Texts::readyTakeThatBack);
    return !TheRoom().isMyTeamReady();
}

// The same team again keeps the lineup that he has made.
void QuickMatchRoomScene::OnSelectedTeam(FieldType field, int quickTeamTID) {
    if (quickTeamTID != RoomMatch().GetTeam(field).quickTeamTID)
        QuickMatchSetUpScene::OnSelectedTeam(field, quickTeamTID);
}

bool QuickMatchRoomScene::MayLeave() {
    if (TheRoom().prepareInfo.isAllReady()) MessageBoxUI::Open(MsgType::Ok, Texts::roomMatchBegins);
    return !TheRoom().prepareInfo.isAllReady();
}

void QuickMatchRoomScene::OnChanged(const QuickMatch::Team& side) {
    TheRoom().isRoomOpen() ? SendMyTeam(side.uniformTID) : Redraw();
}

void QuickMatchRoomScene::OnDressed(int uniformTID) {
    TheRoom().isRoomOpen() ? SendMyTeam(uniformTID) : QuickMatchSetUpScene::OnDressed(uniformTID);
}

void QuickMatchRoomScene::OnClickGameSetting() {
    QuickMatchSettingUI::Open(Bind(&scene, [this] { SendSettings(); }));
}

void QuickMatchRoomScene::SendSettings() {
    const QuickMatch::MatchInfo& match = RoomMatch();
    if (!TheRoom().isRoomOpen()) return;
    Net::GProtocol::OnSend_R_MATCHROOM_GAME_CHANGE(PlayTypeSettingTBL::ConvertInning(match.playRuleType),
                                                   match.stadiumTID, match.weatherOptionTID, match.timeOptionTID);
}

// Who hasn't said so himself comes back to a match that has begun. He needn't wait, and his friend may not be here.
void QuickMatchRoomScene::OnReady() {
    if (TheRoom().isMyTeamReady() && !hasSaidReady) return TheRoom().prepareInfo.isAllReady() ? StartMatch() : void();
    Redraw();
    if (!TheRoom().prepareInfo.isAllReady()) return;
    MainTopUI::HideBackButton();
    subSceneUI->OnStartCount();
}

void QuickMatchRoomScene::OnClickReady() {
    if (!RoomMatch().myTeam.roster->IsAvailableLineup())
        return void(MessageBoxUI::Open(MsgType::Ok, Texts::lineupIsNotReady));
    if (!TheRoom().isRoomOpen() || TheRoom().prepareInfo.isAllReady()) return;
    hasSaidReady = true;
    GameGlobal::AttributionEvent(mode == QuickMatch::Mode::vsFriend ? "play_game_quick_match_friend"
                                                                    : "play_game_quick_match_user");
    Net::GProtocol::OnSend_R_MATCHROOM_READY(!TheRoom().isMyTeamReady());
}

void QuickMatchRoomScene::OnClickSendAway() {
    MessageBoxUI::Ask(Manage::Utility::GetStringFormat(Texts::askToSendAway, RoomMatch().opTeam.accountName),
                      [] { Net::GProtocol::OnSend_R_MATCHROOM_EXPEL(); });
}

void QuickMatchRoomScene::StartMatch() {
    using enum Match::GameSubMode;
    const auto subMode = mode == QuickMatch::Mode::vsFriend ? Quick_Friend : Quick_User;
    const bool isReady = QuickMatch::Utility::OnGameStart(subMode, Match::PlayModuleType::NetPlay);
    isReady ? scene.ChangeSubScene(Type::MatchStart) : LeaveRoom();
}

#include "foundation/AppString.h"
#include "lobby/friends/invite/FriendInviteBoxUI.h"
#include "lobby/topbar/MainTopUI.h"
#include "modes/championship/ChampionshipManager.h"
#include "modes/championship/custom/room/ChampionshipCustomCheatBoxUI.h"
#include "modes/championship/custom/room/ChampionshipCustomHelpBoxUI.h"
#include "modes/championship/custom/room/ChampionshipCustomRewardDetailBoxUI.h"
#include "modes/championship/custom/room/ChampionshipCustomRoomSceneUI.h"
#include "modes/championship/custom/room/ChampionshipCustomScheduleBoxUI.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "modes/championship/scene/OwnMatch.h"
#include "net/NetworkManager.h"
#include "protocol/championship/Matches.h"
#include "protocol/championship/Rooms.h"
#include "protocol/championship/Teams.h"
#include "protocol/championship/Tournament.h"
#include "ui/RefreshUI.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace Net::GProtocol;
using Championship::ChampState;

namespace {
bool IsInHall() { return NetworkManager::Inst().IsConnected(SERVER_TYPE::CHAMPSERVER); }

// A room from the first member to the trophy. It is seen once the championship server has told of it.
class ChampionshipCustomRoomScene : public ChampionshipSubScene {
public:
    using ChampionshipSubScene::ChampionshipSubScene;

    void Enter() override {
        constexpr int title = 950097;
        ChampionshipSubScene::Enter();
        subSceneUI =
            sceneUI().ActiveSubSceneUI<ChampionshipCustomRoomSceneUI>(ChampionshipSceneUI::UIType::CustomRoom, false);
        ListenToButtons();
        MainTopUI::Active(title);
        RefreshUI::Add(Bind(this, &ChampionshipCustomRoomScene::OnAccountChanged), RefreshKey::UserInfo, refreshID);
        OnSendRoomInfo();
    }

    void Execute() override {
        if (champMgr().isCustomJoin() && champMgr().roomInfo->UpdateRoomState()) Refresh();
    }

    void Exit() override {
        RefreshUI::Remove(RefreshKey::UserInfo, refreshID);
        if (IsInHall()) OnSend_N_CHAMP_SCENE_OUT();
        ChampionshipSubScene::Exit();
    }

    void Apply() override {
        subSceneUI->SetActive(true);
        subSceneUI->Apply(true);
    }
    void Refresh() override {
        if (subSceneUI->isActive()) subSceneUI->Apply(false);
    }

    bool Back() override {
        if (champMgr().isCustomJoin())
            AppScene::Load(SceneType::MainMenuScene, true);
        else
            scene.ChangeSubScene(Type::CustomLobby);
        return true;
    }

private:
    static constexpr int refreshID = +ChampionshipSubSceneType::CustompRoom;

    void ListenToButtons() {
        subSceneUI->onUserDetail = [](int accountID) { OnSend_R_CHAMP_USER_LINEUP_INFO(accountID); };
        subSceneUI->onLineupPopup = [] { ChampionshipScene::OnLineupPopup(); };
        subSceneUI->onSchedule = [] { ChampionshipCustomScheduleBoxUI::Open(); };
        subSceneUI->onDetailRewardPopup = [] { ChampionshipCustomRewardDetailBoxUI::OpenForRoom(); };
        subSceneUI->onRuleView = [] { ChampionshipCustomHelpBoxUI::Open(); };
        subSceneUI->onUserInvite = [] { FriendInviteBoxUI::Open(FriendInviteBoxUI::InviteType::Championship); };
        subSceneUI->onCheatTool = [] { ChampionshipCustomCheatBoxUI::Open(); };
        subSceneUI->onForceStart = Bind(this, &ChampionshipCustomRoomScene::OnForceStart);
        subSceneUI->onMatchStart = OnButtonAction;
        subSceneUI->onRoomExit = [] { AskToLeave(951051, OnSend_R_CHAMP_QUIT); };
        subSceneUI->onRoomReadyExit = [] { AskToLeave(951241, OnSend_R_CHAMP_JOIN_CANCEL); };
    }

    // The way there leads over the game's own server.
    static void OnSendRoomInfo() {
        if (IsInHall())
            OnSend_R_CHAMP_INFO();
        else
            OnSend_R_CHAMP_SERVER_CONFIG();
    }

    void OnAccountChanged() {
        if (champMgr().isCustomJoin())
            OnSendRoomInfo();
        else
            Refresh();
    }

    static void AskToLeave(int questionID, Net::Result (*leave)()) {
        constexpr int leaves = 951242;
        MessageBoxUI::Open({.msgType = MsgType::OkCancel,
                            .msg = AppString::GetString(questionID),
                            .onMessage =
                                [leave](MsgID answer) {
                                    if (answer == MsgID::Ok) leave();
                                },
                            .ok = AppString::GetString(leaves)});
    }

    void OnForceStart() {
        constexpr int tooFew = 950135;
        if (champMgr().roomInfo->memberCount < champMgr().roomInfo->minMemberCount)
            MessageBoxUI::Open(MsgType::Ok, tooFew);
        else
            OnSend_R_CHAMP_STARTTIME_REDUCTION();
    }

    static void OnButtonAction() {
        constexpr int lineupIsNotReady = 990136;
        if (champMgr().roomInfo->champState == ChampState::Tournament)
            Championship::OwnMatch::Play();
        else if (!champMgr().teamInfo->teamRoster->IsAvailableLineup())
            MessageBoxUI::Open(MsgType::Ok, lineupIsNotReady);
        else if (champMgr().roomInfo->champState == ChampState::Reward)
            OnSend_R_CHAMP_TOURNAMENT_REWARD();
    }

    Ref<ChampionshipCustomRoomSceneUI> subSceneUI;
};

CHAMPIONSHIP_SCENE(CustompRoom, ChampionshipCustomRoomScene)
}  // namespace

#include "facts/championship/ChampionshipManager.h"
#include "foundation/AppString.h"
#include "modes/championship/custom/room/ChampionshipCustomCheatBoxUI.h"
#include "modes/championship/custom/room/ChampionshipCustomHelpBoxUI.h"
#include "modes/championship/custom/room/ChampionshipCustomRewardDetailBoxUI.h"
#include "modes/championship/custom/room/ChampionshipCustomRoomSceneUI.h"
#include "modes/championship/custom/room/ChampionshipCustomScheduleBoxUI.h"
#include "modes/championship/scene/ChampionshipFlow.h"
#include "modes/championship/scene/ChampionshipRoomScene.h"
#include "modes/championship/scene/OwnMatch.h"
#include "modes/championship/team/ChampionshipLineupBoxUI.h"
#include "protocol/championship/Rooms.h"
#include "protocol/championship/Tournament.h"
#include "texts/ChampionshipRooms.h"
#include "texts/UIString.h"
#include "ui/app/AppMove.h"
#include "ui/boxes/MessageBoxUI.h"

OTHER_POPUPS(ChampionshipFriendInviteBoxUI)

using namespace Net::GProtocol;
using Championship::ChampState;

namespace {
// A room that players have opened, from the first member to the trophy.
class ChampionshipCustomRoomScene : public ChampionshipRoomScene<ChampionshipCustomRoomSceneUI> {
public:
    using ChampionshipRoomScene::ChampionshipRoomScene;

    void Enter() override {
        Open(ChampionshipSceneUI::UIType::CustomRoom, Texts::cup);
        ListenToButtons();
        OnSendRoomInfo();
    }

    void Execute() override {
        if (champMgr().isCustomJoin() && champMgr().roomInfo->UpdateRoomState()) Refresh();
    }

    bool Back() override {
        if (champMgr().isCustomJoin())
            AppScene::Load(SceneType::MainMenuScene, true);
        else
            scene.ChangeSubScene(Type::CustomLobby);
        return true;
    }

private:
    void ListenToButtons() {
        subSceneUI->onUserDetail = [](int accountID) { ChampionshipLineupBoxUI::OpenFor(accountID); };
        subSceneUI->onLineupPopup = [] { ChampionshipScene::OnLineupPopup(); };
        subSceneUI->onSchedule = [] { ChampionshipCustomScheduleBoxUI::Open(); };
        subSceneUI->onDetailRewardPopup = [] { ChampionshipCustomRewardDetailBoxUI::OpenForRoom(); };
        subSceneUI->onRuleView = [] { ChampionshipCustomHelpBoxUI::Open(); };
        subSceneUI->onUserInvite = [] { AppMove::Open(UI::ChampionshipFriendInviteBoxUI); };
        subSceneUI->onCheatTool = [] { ChampionshipCustomCheatBoxUI::Open(); };
        subSceneUI->onForceStart = Bind(this, &ChampionshipCustomRoomScene::OnForceStart);
        subSceneUI->onMatchStart = Bind(this, &ChampionshipCustomRoomScene::OnButtonAction);
        subSceneUI->onRoomExit = [] { AskToLeave(Texts::askToLeaveCup, OnSend_R_CHAMP_QUIT); };
        subSceneUI->onRoomReadyExit = [] { AskToLeave(Texts::askToLeaveCupWithRefund, OnSend_R_CHAMP_JOIN_CANCEL); };
    }

    // The way there leads over the game's own server.
    static void OnSendRoomInfo() {
        if (IsInHall())
            OnSend_R_CHAMP_INFO();
        else
            OnSend_R_CHAMP_SERVER_CONFIG();
    }

    void OnAccountChanged() override {
        if (champMgr().isCustomJoin())
            OnSendRoomInfo();
        else
            Refresh();
    }

    static void AskToLeave(int questionID, Net::Result (*leave)()) {
        auto question = MessageBoxData::Ask(AppString::GetString(questionID), leave);
        question.ok = AppString::GetString(Texts::leave);
        MessageBoxUI::Open(std::move(question));
    }

    void OnForceStart() {
        if (champMgr().roomInfo->memberCount < champMgr().roomInfo->minMemberCount)
            MessageBoxUI::Open(MsgType::Ok, Texts::notEnoughPlayersYet);
        else
            OnSend_R_CHAMP_STARTTIME_REDUCTION();
    }

    void OnButtonAction() {
        if (champMgr().roomInfo->champState == ChampState::Tournament)
            Championship::OwnMatch::Play();
        else if (!champMgr().teamInfo->teamRoster->IsAvailableLineup())
            MessageBoxUI::Open(MsgType::Ok, Texts::lineupIsNotReady);
        else if (champMgr().roomInfo->champState == ChampState::Reward)
            Championship::Flow::TakeReward();
    }
};

SUB_SCENE(CustomRoom, ChampionshipCustomRoomScene)
}  // namespace

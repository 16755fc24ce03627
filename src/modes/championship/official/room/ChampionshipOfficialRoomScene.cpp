#include "foundation/AppString.h"
#include "lobby/topbar/MainTopUI.h"
#include "modes/championship/ChampionshipManager.h"
#include "modes/championship/custom/room/ChampionshipCustomCheatBoxUI.h"
#include "modes/championship/official/room/ChampionshipOfficialRoomSceneUI.h"
#include "modes/championship/official/room/ChampionshipOfficialScheduleBoxUI.h"
#include "modes/championship/scene/ChampionshipScene.h"
#include "modes/championship/scene/OwnMatch.h"
#include "modes/championship/tables/ChampionshipDefineTBL.h"
#include "net/NetworkManager.h"
#include "protocol/championship/Matches.h"
#include "protocol/championship/Officials.h"
#include "protocol/championship/Teams.h"
#include "protocol/championship/Tournament.h"
#include "ui/RefreshUI.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace Net::GProtocol;
using Championship::ChampState;

namespace {
// An official championship from its tryouts to the trophy. It is seen once the service has told of it, and asks anew
// whenever its state runs out.
class ChampionshipOfficialRoomScene : public ChampionshipSubScene {
public:
    using ChampionshipSubScene::ChampionshipSubScene;

    void Enter() override {
        constexpr int title = 951023;
        ChampionshipSubScene::Enter();
        subSceneUI = sceneUI().ActiveSubSceneUI<ChampionshipOfficialRoomSceneUI>(
            ChampionshipSceneUI::UIType::OfficialRoom, false);
        ListenToButtons();
        MainTopUI::Active(title);
        RefreshUI::Add(Bind(this, &ChampionshipOfficialRoomScene::Refresh), RefreshKey::UserInfo, refreshID);
        AskForRoom();
    }

    void Execute() override {
        if (champMgr().roomInfo->UpdateRoomState()) Refresh();
        if (pause.isExpire() && champMgr().isOfficialJoin() && champMgr().roomInfo->remainTimer.isExpire())
            AskForRoom();
    }

    void Exit() override {
        RefreshUI::Remove(RefreshKey::UserInfo, refreshID);
        if (NetworkManager::Inst().IsConnected(SERVER_TYPE::CHAMPSERVER)) OnSend_N_CHAMP_SCENE_OUT();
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
        champMgr().joinInfo.isRoomEnter = false;
        scene.ChangeSubScene(Type::OfficialLobby);
        return true;
    }

private:
    static constexpr int refreshID = +ChampionshipSubSceneType::OfficialRoom;

    void ListenToButtons() {
        subSceneUI->onButtonAction = Bind(this, &ChampionshipOfficialRoomScene::OnButtonAction);
        subSceneUI->onLineupManage = [] { ChampionshipScene::OnLineupPopup(); };
        subSceneUI->onUserDetail = [](int accountID) { OnSend_R_CHAMP_USER_LINEUP_INFO(accountID); };
        subSceneUI->onReqMyRankList = [] { OnSend_R_CHAMP_PRELIMINARY_INFO_RANK_MY(OfficialID(), RankCount()); };
        subSceneUI->onReqTopRankList = [] { OnSend_R_CHAMP_PRELIMINARY_INFO_RANK_TOP(OfficialID(), RankCount()); };
        subSceneUI->onDetailReward = [] { OnSend_R_CHAMP_OFFICIAL_DETAILINFO_REWARD(OfficialID()); };
        subSceneUI->onDetailRule = [] { OnSend_R_CHAMP_OFFICIAL_DETAILINFO_RULE(OfficialID()); };
        subSceneUI->onSchedule = [] { ChampionshipOfficialScheduleBoxUI::Open(); };
        subSceneUI->onCheatTool = [] { ChampionshipCustomCheatBoxUI::Open(); };
        subSceneUI->onRoomExit = [] { Ask(951051, OnSend_R_CHAMP_QUIT); };
    }

    static int OfficialID() { return champMgr().roomInfo->tryout.UID; }
    static int RankCount() { return ChampionshipDefineTBL::GetData(ChampionshipDefineData::OfficialPreListMax); }

    // An answer that never came, or came too early, is asked for again after a pause.
    void AskForRoom() {
        constexpr int seconds = 5;
        pause.Active(seconds);
        OnSend_R_CHAMP_OFFICIAL_ENTER();
    }

    static void Ask(int questionID, Net::Result (*yes)(), int titleID = 0) {
        MessageBoxUI::Open({.msgType = MsgType::OkCancel,
                            .msg = AppString::GetString(questionID),
                            .onMessage =
                                [yes](MsgID answer) {
                                    if (answer == MsgID::Ok) yes();
                                },
                            .title = titleID ? AppString::GetString(titleID) : ""});
    }

    void OnButtonAction() {
        constexpr int goOnTitle = 950073, goOn = 950074;
        switch (champMgr().roomInfo->champState) {
            case ChampState::Tryout:
                if (champMgr().roomInfo->tryout.isMatchPlaying)
                    Ask(goOn, OnSend_R_CHAMP_PRELIMINARY_MATCH_CONTINUE, goOnTitle);
                else
                    OnSend_R_CHAMP_PRELIMINARY_Q_JOIN();
                break;
            case ChampState::TryoutReward: OnSend_R_CHAMP_PRELIMINARY_RESULT(); break;
            case ChampState::Tournament: Championship::OwnMatch::Play(); break;
            case ChampState::Reward: OnSend_R_CHAMP_TOURNAMENT_REWARD(); break;
            default: break;
        }
    }

    Ref<ChampionshipOfficialRoomSceneUI> subSceneUI;
    ExpireTimer pause;
};

CHAMPIONSHIP_SCENE(OfficialRoom, ChampionshipOfficialRoomScene)
}  // namespace

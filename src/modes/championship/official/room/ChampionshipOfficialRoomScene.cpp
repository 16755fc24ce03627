#include "facts/championship/ChampionshipManager.h"
#include "facts/championship/tables/ChampionshipDefineTBL.h"
#include "modes/championship/boxes/ChampionshipMatchMakingUI.h"
#include "modes/championship/custom/room/ChampionshipCustomCheatBoxUI.h"
#include "modes/championship/official/ChampionshipOfficialHelpBoxUI.h"
#include "modes/championship/official/room/ChampionshipOfficialRewardDetailBoxUI.h"
#include "modes/championship/official/room/ChampionshipOfficialRoomSceneUI.h"
#include "modes/championship/official/room/ChampionshipOfficialScheduleBoxUI.h"
#include "modes/championship/scene/ChampionshipFlow.h"
#include "modes/championship/scene/ChampionshipRoomScene.h"
#include "modes/championship/scene/OwnMatch.h"
#include "modes/championship/team/ChampionshipLineupBoxUI.h"
#include "net/Request.h"
#include "protocol/championship/Officials.h"
#include "protocol/championship/Tournament.h"
#include "protocol/packets/OfficialPackets.h"
#include "texts/ChampionshipOfficials.h"
#include "texts/ChampionshipRooms.h"
#include "ui/boxes/MessageBoxUI.h"

using namespace Net::GProtocol;
using Championship::ChampState;

namespace {
// An official championship from its tryouts to the trophy. It asks anew whenever its state runs out, and during the
// tryouts how the others have played meanwhile.
class ChampionshipOfficialRoomScene : public ChampionshipRoomScene<ChampionshipOfficialRoomSceneUI> {
public:
    using ChampionshipRoomScene::ChampionshipRoomScene;

    void Enter() override {
        Open(ChampionshipSceneUI::UIType::OfficialRoom, Texts::officialCup);
        ListenToButtons();
        ranking.Active(secondsOfRanking);
        AskForRoom();
    }

    void Execute() override {
        if (champMgr().roomInfo->UpdateRoomState()) Refresh();
        if (pause.isExpire() && champMgr().isOfficialJoin() && champMgr().roomInfo->remainTimer.isExpire())
            AskForRoom();
        if (ranking.isExpire() && isInTryouts() && subSceneUI->isOwnPlaceShown()) AskForRanking();
    }

    bool Back() override {
        champMgr().joinInfo.isRoomEnter = false;
        scene.ChangeSubScene(Type::OfficialLobby);
        return true;
    }

private:
    static constexpr int secondsOfRanking = 15;

    static bool isInTryouts() {
        const ChampState state = champMgr().roomInfo->champState;
        return state == ChampState::Tryout || state == ChampState::TryoutReward;
    }

    void ListenToButtons() {
        subSceneUI->onButtonAction = Bind(this, &ChampionshipOfficialRoomScene::OnButtonAction);
        subSceneUI->onLineupManage = [] { ChampionshipScene::OnLineupPopup(); };
        subSceneUI->onUserDetail = [](int accountID) { ChampionshipLineupBoxUI::OpenFor(accountID); };
        subSceneUI->onReqMyRankList = [] { OnSend_R_CHAMP_PRELIMINARY_INFO_RANK_MY(OfficialID(), RankCount()); };
        subSceneUI->onReqTopRankList = [] { OnSend_R_CHAMP_PRELIMINARY_INFO_RANK_TOP(OfficialID(), RankCount()); };
        subSceneUI->onDetailReward = [] { ChampionshipOfficialRewardDetailBoxUI::Open(OfficialID()); };
        subSceneUI->onDetailRule = [] { ChampionshipOfficialHelpBoxUI::Open(OfficialID()); };
        subSceneUI->onSchedule = [] { ChampionshipOfficialScheduleBoxUI::Open(); };
        subSceneUI->onCheatTool = [] { ChampionshipCustomCheatBoxUI::Open(); };
        subSceneUI->onRoomExit = [] { MessageBoxUI::Ask(Texts::askToLeaveCup, OnSend_R_CHAMP_QUIT); };
    }

    static int OfficialID() { return champMgr().roomInfo->tryout.UID; }
    static int RankCount() { return ChampionshipDefineTBL::GetData(ChampionshipDefineData::OfficialPreListMax); }

    // An answer that never came, or came too early, is asked for again after a pause.
    void AskForRoom() {
        constexpr int seconds = 5;
        pause.Active(seconds);
        OnSend_R_CHAMP_OFFICIAL_ENTER();
    }

    void AskForRanking() {
        ranking.Active(secondsOfRanking);
        OnSend_R_CHAMP_PRELIMINARY_INFO(RankCount());
    }

    static void LookForOpponent() {
        Net::Ask<Net::A_CHAMP_PRELIMINARY_Q_JOIN>(Net::R_CHAMP_PRELIMINARY_Q_JOIN(), [](auto&) {
            ChampionshipMatchMakingUI::Open(
                champMgr().roomInfo->roomName,
                ChampionshipDefineTBL::GetData(ChampionshipDefineData::OfficialPreMatchWaitTime),
                [] { OnSend_R_CHAMP_PRELIMINARY_Q_CANCEL(); });
        });
    }

    void OnButtonAction() {
        switch (champMgr().roomInfo->champState) {
            case ChampState::Tryout:
                if (champMgr().roomInfo->tryout.isMatchPlaying)
                    MessageBoxUI::Ask(Texts::askToGoBackToMatch, OnSend_R_CHAMP_PRELIMINARY_MATCH_CONTINUE,
                                      Texts::yourMatchWaits);
                else
                    LookForOpponent();
                break;
            case ChampState::TryoutReward: OnSend_R_CHAMP_PRELIMINARY_RESULT(); break;
            case ChampState::Tournament: Championship::OwnMatch::Play(); break;
            case ChampState::Reward: Championship::Flow::TakeReward(); break;
            default: break;
        }
    }

    ExpireTimer pause, ranking;
};

SUB_SCENE(OfficialRoom, ChampionshipOfficialRoomScene)
}  // namespace

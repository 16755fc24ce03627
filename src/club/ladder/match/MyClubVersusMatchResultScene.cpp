#include "club/ladder/match/LadderMatchFlow.h"
#include "club/scene/MyClubScene.h"
#include "facts/club/MyClubManager.h"
#include "facts/ladder/LadderUtility.h"
#include "facts/lobby/BehaviorFlagManager.h"
#include "match/missions/PlayMissionPresenter.h"
#include "match/results/MatchResultSceneUI.h"
#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/club/LadderMatches.h"
#include "protocol/club/Ladders.h"
#include "protocol/packets/MatchStepPackets.h"
#include "texts/TranslatedString.h"
#include "ui/WaitingUI.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

using enum BehaviorFlagManager::BehaviorFlag;
using MyClub::LadderType;
using namespace Net::GProtocol;

namespace {
// The pages after a match on a ladder. They wait for the service, which books it.
class MyClubVersusMatchResultScene : public MyClubSubScene {
public:
    using MyClubSubScene::MyClubSubScene;

    void Enter() override {
        MyClubSubScene::Enter();
        type = MyClub::LadderOfMatch().type;
        subSceneUI = sceneUI().ActiveSubSceneUI<MatchResultSceneUI>(MyClubSceneUI::UIType::VersusMatchResult, false);
        subSceneUI->Init();
        subSceneUI->onPageEnd = Bind(this, &MyClubVersusMatchResultScene::OnPageEnd);
        Refresh();
        MainTopUI::Active(MyClub::Utility::GetLadderTitle(type));
        MainTopUI::HideBackButton();
        MainTopUI::DisableUserInfo();
        ReportEnd();  // which may lead straight to the lobby
    }

    void Refresh() override {
        const auto& match = myClubMgr().ladders.matchDataMgr;
        if (!match->gameReward.isValid || !match->gameResult.isValid()) return WaitingUI::Active(true);
        WaitingUI::Break();
        subSceneUI->SetActive(true);
        subSceneUI->Apply(match);
    }

    void Execute() override {
        auto& flags = BehaviorFlagManager::Inst();
        if (!flags.AbleToFlagLower(ENTER_SCENE_VERSUS_LOBBY)) return;
        flags.LowerFlag(ENTER_SCENE_VERSUS_LOBBY);
        MyClub::LadderOfMatch().receivedPacket = true;
        MyClub::GoToLadder();
    }

    void Exit() override {
        WaitingUI::Break();
        subSceneUI = {};
        sceneUI().InactiveSubSceneUI(MyClubSceneUI::UIType::VersusMatchResult);
        myClubMgr().ladders.matchDataMgr->gameReward.Clear();
    }

    bool Back() override {
        MessageBoxUI::Open(MsgType::Ok, Texts::resultLeadsOnToLadder);
        return true;
    }

private:
    void ReportEnd() {
        const bool isPlacement = MyClub::LadderOfMatch().matchInfo.isPlacementMatch;
        const Net::Result sent = isPlacement                     ? myClubMgr().ladders.matchDataMgr->gameReward.answer
                                 : type == LadderType::Highlight ? OnSend_R_VERSUS_HIGHLIGHT_MATCH_END()
                                                                 : LeaveMatch();
        if (!DataGlobalProtocol::OrShowFailure(sent).isOK()) MyClub::GoToLadder();
    }

    // The match server has kept the score: it answers with the result, and the service pays.
    static Net::Result LeaveMatch() { return Net::Send(Net::N_MATCH_STATUS{+Net::MatchStatus::Exit}); }

    void OnPageEnd() {
        BehaviorFlagManager::Inst().PutupFlag(ENTER_SCENE_VERSUS_LOBBY);
        if (type == LadderType::Action)
            PlayMissionPresenter::ResetMissions(Mission::Play::ContentsType::MyClubVersusAction);
        OnSend_R_VERSUS_LOBBY_INFO(type);
    }

    LadderType type = LadderType::Highlight;
    Ref<MatchResultSceneUI> subSceneUI;
};

SUB_SCENE(VersusMatchResult, MyClubVersusMatchResultScene)
}  // namespace

#include "club/team/TeamManageLineupScene.h"

#include "cardviews/lineup/LineupChangeUI.h"
#include "club/scene/MyClubScene.h"
#include "club/team/TeamManageLineupSceneUI.h"
#include "facts/club/LineupOptimizer.h"
#include "facts/club/MyClubManager.h"
#include "foundation/AppString.h"
#include "protocol/club/Lineup.h"
#include "protocol/missions/Missions.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(TeamManageLineup, TeamManageLineupScene)

namespace {
void RefuseSwap(int why) {
    LineupChangeUI::Close(false);
    MessageBoxUI::Open(MsgType::Ok, why);
}
}  // namespace

void TeamManageLineupScene::Enter() {
    constexpr int teamManagement = 930001;
    MyClubSubScene::Enter();
    MainTopUI::Active(teamManagement);
    subSceneUI = sceneUI().ActiveSubSceneUI<TeamManageLineupSceneUI>(MyClubSceneUI::UIType::TeamManageLineup);
    subSceneUI->onSwapPlayer = [](auto, auto... cards) { OnSwapPlayer(cards...); };
    subSceneUI->onSwapPosition = [](auto, auto... cards) { OnSwapPosition(cards...); };
    subSceneUI->onLineupOptimize = OnLineupOptimize;
    subSceneUI->onClickTeamDeck = Bind(this, [this] { scene.ChangeSubScene(Type::TeamManageCollection); });
    subSceneUI->Apply();
    Net::GProtocol::OnSend_N_MISSION_CONTENTS_ENTER<Net::PROTOCOL_TYPE::N_MYCLUB_MANAGEMENT_ENTER>();
}

void TeamManageLineupScene::Exit() { MarkNewCardsSeen(); }

void TeamManageLineupScene::Refresh() {
    if (subSceneUI) subSceneUI->Refresh();
}

void TeamManageLineupScene::RefreshCards() {
    if (subSceneUI) subSceneUI->RefreshCards();
}

void TeamManageLineupScene::OnSwapPlayer(int srcUID, RosterType srcRoster, int dstUID, RosterType dstRoster) {
    using namespace Net::GProtocol;
    constexpr int beginInLineup = 990126;
    if (srcRoster != RosterType::Lineup) return RefuseSwap(beginInLineup);
    if (dstRoster == RosterType::Inven) OnSend_R_MYCLUB_LINEUP_REGIST_FROM_INVEN(srcUID, dstUID);
    if (dstRoster == RosterType::Lineup) OnSend_R_MYCLUB_LINEUP_SWAP(srcUID, dstUID);
    if (dstRoster == RosterType::Storage) OnSend_R_MYCLUB_LINEUP_REGIST_FROM_FARM(srcUID, dstUID);
}

void TeamManageLineupScene::OnSwapPosition(int srcUID, RosterType srcRoster, int dstUID, RosterType dstRoster) {
    constexpr int onlyInLineup = 990127;
    if (srcRoster != RosterType::Lineup || dstRoster != RosterType::Lineup) return RefuseSwap(onlyInLineup);
    Net::GProtocol::OnSend_R_MYCLUB_POSITION_SWAP(srcUID, dstUID);
}

void TeamManageLineupScene::OnLineupOptimize() {
    constexpr int question = 930086, autoLineup = 990106;
    MessageBoxUI::Ask(question, Optimize, autoLineup);
}

void TeamManageLineupScene::Optimize() {
    constexpr int bestAlready = 930099;
    auto& roster = *myClubMgr().roster;
    LineupOptimizer::Lineup lineup;
    std::vector<int> farm;
    if (LineupOptimizer::AllOptimize(lineup, farm, roster.GetPlayers(), roster.GetSubRosterPlayers(), true) &&
        LineupOptimizer::CheckingOptimize(lineup, roster.GetMainRosterPlayers()))
        Net::GProtocol::OnSend_R_MYCLUB_LINEUP_AUTOSETTING(lineup, farm);
    else
        MessageBoxUI::Open(MsgType::Ok, bestAlready);
}

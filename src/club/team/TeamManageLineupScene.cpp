#include "club/team/TeamManageLineupScene.h"

#include "cardviews/lineup/LineupChangeUI.h"
#include "club/scene/MyClubScene.h"
#include "club/team/TeamManageLineupSceneUI.h"
#include "facts/club/BuffManager.h"
#include "facts/club/LineupOptimizer.h"
#include "facts/club/LineupRules.h"
#include "facts/club/MyClubManager.h"
#include "facts/season/SeasonManager.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "protocol/club/Lineup.h"
#include "protocol/missions/Missions.h"
#include "texts/Club.h"
#include "texts/TeamManage.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/topbar/MainTopUI.h"

SUB_SCENE(TeamManageLineup, TeamManageLineupScene)

namespace {
void RefuseSwap(int why) {
    LineupChangeUI::Close(false);
    MessageBoxUI::Open(MsgType::Ok, why);
}

// Of the rotation, who starts the next game of the season.
int NextStarter() {
    if (auto team = DataCenter::Inst::myClubSeasonMgr->scheduleMgr.userTeam()) return team->starter;
    return std::max(DataCenter::Inst::myClubMgr->briefSeasonInfo.leagueRound - 1, 0) % LineupRules::rotation;
}

// What the best players cost in team decks he hears before.
void PutIn(const LineupOptimizer::Lineup& lineup, const std::vector<int>& farm) {
    PlayerList cards;
    for (auto& place : lineup) cards.push_back(place.playerBase);
    const std::string loss = BuffManager::Decks().TellLosses(Texts::bestPlayersCostDeck, cards);
    auto send = [lineup, farm] { Net::GProtocol::OnSend_R_MYCLUB_LINEUP_AUTOSETTING(lineup, farm); };
    if (loss.empty()) return send();
    MessageBoxUI::Ask(loss + "\n" + AppString::GetString(Texts::askForThemAllTheSame), send,
                      AppString::GetString(Texts::autoLineup));
}
}  // namespace

void TeamManageLineupScene::Enter() {
    MyClubSubScene::Enter();
    MainTopUI::Active(Texts::titleLineup);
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
    if (srcRoster != RosterType::Lineup) return RefuseSwap(Texts::pickPlayerOfLineup);
    if (dstRoster == RosterType::Inven) OnSend_R_MYCLUB_LINEUP_REGIST_FROM_INVEN(srcUID, dstUID);
    if (dstRoster == RosterType::Lineup) OnSend_R_MYCLUB_LINEUP_SWAP(srcUID, dstUID);
    if (dstRoster == RosterType::Storage) OnSend_R_MYCLUB_LINEUP_REGIST_FROM_FARM(srcUID, dstUID);
}

void TeamManageLineupScene::OnSwapPosition(int srcUID, RosterType srcRoster, int dstUID, RosterType dstRoster) {
    if (srcRoster != RosterType::Lineup || dstRoster != RosterType::Lineup) return RefuseSwap(Texts::onlyLineupSwaps);
    Net::GProtocol::OnSend_R_MYCLUB_POSITION_SWAP(srcUID, dstUID);
}

void TeamManageLineupScene::OnLineupOptimize() {
    MessageBoxUI::Ask(Texts::askForBestPlayers, Optimize, Texts::autoLineup);
}

void TeamManageLineupScene::Optimize() {
    auto& roster = *myClubMgr().roster;
    LineupOptimizer::Lineup lineup;
    std::vector<int> farm;
    const bool isWhole =
        LineupOptimizer::AllOptimize(lineup, farm, roster.GetPlayers(), roster.GetSubRosterPlayers(), true);
    LineupOptimizer::RestStarters(lineup, NextStarter());
    if (isWhole && LineupOptimizer::CheckingOptimize(lineup, roster.GetMainRosterPlayers()))
        PutIn(lineup, farm);
    else
        MessageBoxUI::Open(MsgType::Ok, Texts::lineupIsBestAlready);
}

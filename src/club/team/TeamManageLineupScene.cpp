#include "club/team/TeamManageLineupScene.h"

#include "cards/utility/TextUtility.h"
#include "cardviews/lineup/LineupChangeUI.h"
#include "club/scene/MyClubScene.h"
#include "club/team/TeamManageLineupSceneUI.h"
#include "facts/club/BuffManager.h"
#include "facts/club/LineupOptimizer.h"
#include "facts/club/MyClubManager.h"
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
bool isAutoLineup = false;  // that the service is asked for

void RefuseSwap(int why) {
    LineupChangeUI::Close(false);
    MessageBoxUI::Open(MsgType::Ok, why);
}

struct BestPlayers {
    bool areNews = false;  // not all of them play already
    LineupOptimizer::Lineup lineup;
    std::vector<int> farm;
};

BestPlayers FindBestPlayers() {
    BestPlayers best;
    auto& roster = *DataCenter::Inst::myClubMgr->roster;
    const bool isWhole =
        LineupOptimizer::AllOptimize(best.lineup, best.farm, roster.GetPlayers(), roster.GetSubRosterPlayers(), true);
    best.areNews = isWhole && LineupOptimizer::CheckingOptimize(best.lineup, roster.GetMainRosterPlayers());
    return best;
}

std::string DecksLostTo(const BestPlayers& best) {
    PlayerList cards;
    for (auto& place : best.lineup) cards.push_back(place.playerBase);
    return best.areNews ? BuffManager::Decks().NamesOfLost(cards) : "";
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
    Net::GProtocol::OnSend_N_MISSION_CONTENTS_ENTER<Net::N_MYCLUB_MANAGEMENT_ENTER>();
}

void TeamManageLineupScene::Exit() { MarkNewCardsSeen(); }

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

// The question says what it costs.
void TeamManageLineupScene::OnLineupOptimize() {
    const BestPlayers best = FindBestPlayers();
    std::string question = AppString::GetString(Texts::askForBestPlayers);
    if (const std::string lost = DecksLostTo(best); !lost.empty())
        question += "\n\n" + Manage::Utility::GetStringFormat(Texts::bestPlayersCostDeck, lost);
    auto putIn = [best] {
        if (best.areNews)
            isAutoLineup = Net::GProtocol::OnSend_R_MYCLUB_LINEUP_AUTOSETTING(best.lineup, best.farm).isOK();
        else
            MessageBoxUI::Open(MsgType::Ok, Texts::lineupIsBestAlready);
    };
    MessageBoxUI::Ask(question, putIn, AppString::GetString(Texts::autoLineup));
}

bool TeamManageLineupScene::TakeAutoLineup() { return std::exchange(isAutoLineup, false); }

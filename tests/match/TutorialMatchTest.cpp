#include "match/tutorial/TutorialMatch.h"

#include "cards/PlayerBase.h"
#include "facts/match/DataLoader.h"
#include "facts/match/GameData.h"
#include "facts/match/TutorialMatchTables.h"
#include "foundation/AppString.h"
#include "foundation/app/DataCenter.h"
#include "foundation/tables/TableRegister.h"
#include "match/tutorial/MatchTutorialManager.h"
#include "match/tutorial/SingleMatchSelectBoxUI.h"
#include "runtime/device/KeyValueStore.h"
#include "tests/runtime/ui/Shown.h"
#include "ui/MainUI.h"

OTHER_POPUPS(GameLoadingPage)

using namespace Match;

namespace {
struct TutorialMatchTest : ShownTest {
    TutorialMatchTest() {
        AppString::Initialize();
        for (ITable* table : TableRegister::Known()) table->Initialize();
        DataCenter::Inst::Allocate();
        GameData::OnMatchMode({}, {}, {});
    }
    ~TutorialMatchTest() override { MainUI::Destroy(); }
};
}  // namespace

TEST_F(TutorialMatchTest, ThePlayerBatsFirstAgainstAWholeTeam) {
    ASSERT_TRUE(TutorialMatch::Prepare(GameSubMode::Tutorial_Login));
    auto& match = *GameData::matchDataMgr;
    EXPECT_EQ(GameData::matchMode, GameMode::Tutorial);
    EXPECT_EQ(match.gameSubMode, GameSubMode::Tutorial_Login);
    EXPECT_EQ(match.setInfo.endInning, 9);
    EXPECT_TRUE(MainUI::IsActiveUI(UI::GameLoadingPage));
    for (auto [side, teamTID] : {std::pair(FieldType::Away, 201908), std::pair(FieldType::Home, 201903)}) {
        auto& team = *match.teamMgr.GetTeam(side);
        EXPECT_EQ(team.teamTID, teamTID);
        EXPECT_EQ(team.myTeam, side == FieldType::Away);
        for (auto& row : TutorialMatchTeamLineupTBL::GetDatas(teamTID)) {
            auto card = std::ranges::find(team.players, row.cardTID, [](auto& each) { return each->cardTID(); });
            ASSERT_NE(card, team.players.end());
            EXPECT_EQ(std::pair((*card)->position(), (*card)->slotIndex()), std::pair(row.position, row.lineupIndex));
        }
    }
}

TEST_F(TutorialMatchTest, ASideWithoutItsStarterDoesNotPlay) {
    ASSERT_TRUE(TutorialMatch::Prepare(GameSubMode::Tutorial_Main));
    DataLoader loader;
    loader.awayTeamData = DataLoader::MakeTeamLoadData(*GameData::matchDataMgr->teamMgr.GetTeam(FieldType::Away));
    loader.homeTeamData = DataLoader::MakeTeamLoadData(*GameData::matchDataMgr->teamMgr.GetTeam(FieldType::Home));
    std::erase_if(loader.awayTeamData.players, [](auto& player) { return player.pitcher_idx == 0; });
    DataManager match;
    EXPECT_FALSE(loader.ApplyMatchData(match));
    EXPECT_FALSE(match.teamMgr.GetTeam(FieldType::Away));
    EXPECT_TRUE(match.teamMgr.GetTeam(FieldType::Home));
}

TEST_F(TutorialMatchTest, WithoutItsLineupsNothingBegins) {
    TutorialMatchTeamLineupTBL::Inst().Destroy();
    EXPECT_FALSE(TutorialMatch::Prepare(GameSubMode::Tutorial_Main));
    EXPECT_FALSE(GameData::matchDataMgr);
    EXPECT_FALSE(MainUI::IsActiveUI(UI::GameLoadingPage));
}

TEST_F(TutorialMatchTest, TheLessonIsTheFirstThatIsNotCleared) {
    MatchTutorialTBL::Inst().LoadText("1,0,1,21,0,0,0\n2,1,1,30,1,1,0\n3,1,2,21,1,0,0\n");
    MatchTutorialManager tutorial;
    tutorial.Initialize();
    EXPECT_EQ(tutorial.current(), MatchTutorialTBL::GetData(0, 1));

    KeyValueStore::Settings().SetInt("TUTORIALSTATE_0", -1);
    tutorial.Initialize();
    KeyValueStore::Settings().Delete("TUTORIALSTATE_0");
    EXPECT_EQ(tutorial.current()->tID, 2);
    EXPECT_EQ(MatchTutorialTBL::GetDatas(GameStateType::Control).size(), 2u);
}

TEST_F(TutorialMatchTest, WithSeveralTicketsTheBoxAsksHowManyMatches) {
    MainUI::SettingUI();
    int started = 0;
    MatchSelectInfo offer{.playCount = 35, .quickTicketTID = 14};
    offer.onMatchStat = [&](const MatchSelectInfo& chosen) { started = chosen.playCount; };
    offer.SetAutoPlayType(PlayType::Quick, true);
    for (auto [tickets, presses] : {std::pair(1, 1), std::pair(3, 2)}) {
        offer.quickTicketCount = tickets;
        started = 0;
        auto box = SingleMatchSelectBoxUI::Open(offer);
        Seconds(1);
        Tap(*box->object().FindBelow("quick"));
        for (int press = 0; press < presses; press++) {
            EXPECT_EQ(started, 0);
            Tap(*box->object().FindBelow("start"));
        }
        EXPECT_EQ(started, 20);
    }
}

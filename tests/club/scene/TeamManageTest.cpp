#include <gmock/gmock.h>

#include "cards/tables/PlayerTBL.h"
#include "club/team/TeamManageLineupScene.h"
#include "club/team/TeamManageStorageManageScene.h"
#include "facts/club/MyClubInventoryTBL.h"
#include "facts/club/NewClubCard.h"
#include "facts/club/staff/TeamStaff.h"
#include "protocol/club/Lineup.h"
#include "tests/club/InClub.h"
#include "ui/boxes/SystemMessageBoxUI.h"

using testing::ElementsAre;
using testing::HasSubstr;

namespace {
struct TeamManageTest : InClub {
    using Farm = TeamManageStorageManageScene;

    // Designs of batters who have no card in the lineup, each of another person.
    static std::vector<int> Strangers(size_t count) {
        std::map<int, int> byPerson;
        for (auto& design : PlayerTBL::GetDatas())
            if (byPerson.size() < count && !roster().IsDuplicate(design.playerTID) &&
                !PlayerDefinePositionIdTBL::IsPitcher(design.mainposition))
                byPerson.emplace(design.playerTID, design.cardTID);
        std::vector<int> designs;
        for (auto& [person, design] : byPerson) designs.push_back(design);
        return designs;
    }
    static InvenLineupUI::SetInfo Selected(const std::vector<int>& cardUIDs) {
        InvenLineupUI::SetInfo list;
        for (int cardUID : cardUIDs) list.selectedList.push_back(roster().FindCard(cardUID));
        return list;
    }
};
}  // namespace

TEST_F(TeamManageTest, APersonGoesToTheFarmOnlyOnce) {
    ASSERT_TRUE(Found());
    auto designs = Strangers(3);
    int first = Give(designs[0]), second = Give(designs[1]), twin = Give(designs[2]), otherTwin = Give(designs[2]),
        starter = Give(batter(0)->cardTID());
    ASSERT_TRUE(Reload() && Visit(Place::TeamManageStorageManage));

    Farm::OnClickMoveSecond(Selected({twin, otherTwin}));
    EXPECT_THAT(Agree(), HasSubstr("Send the selected"));
    EXPECT_THAT(Told(), ElementsAre(HasSubstr("None of them")));

    Farm::OnClickMoveSecond(Selected({first, starter, second}));
    EXPECT_THAT(Agree(), HasSubstr("Send the others?"));
    ASSERT_TRUE(Answered(Net::A_MYCLUB_FARM_REGIST::id));
    EXPECT_THAT(Told(), ElementsAre(HasSubstr(roster().FindCard(first)->name() + " and 1 more")));
    EXPECT_EQ(roster().storageCount(), 2);

    roster().ResetStorageMaxCount(4);
    Farm::OnClickMoveSecond(Selected({twin, otherTwin, starter}));
    EXPECT_THAT(Told(), ElementsAre(HasSubstr("Free places: 2"))) << "counted before any is left out";

    Farm::OnClickMoveInven(Selected({second}));
    ASSERT_TRUE(Answered(Net::A_MYCLUB_FARM_REGIST_CANCEL::id));
    EXPECT_THAT(Told(), ElementsAre(HasSubstr("is in the inventory")));
}

TEST_F(TeamManageTest, TheFarmGrowsUntilItsLimit) {
    ASSERT_TRUE(Found());
    SetMoney(MoneyType::Gold, 1'000'000);
    ASSERT_TRUE(Reload() && Visit(Place::TeamManageStorageManage));
    auto rule = MyClubInventoryTBL::GetData(MyClubInventoryData::storage);
    for (int size = rule->initCount; size < rule->maxCount; size += rule->extensionCount) {
        Farm::OnClickExtend(RosterType::Storage);
        EXPECT_THAT(Agree(), HasSubstr(Format("from {0} to {1}", size, size + rule->extensionCount)));
        ASSERT_TRUE(Answered(Net::A_MYCLUB_FARM_EXTEND::id));
        Told();
    }
    Farm::OnClickExtend(RosterType::Storage);
    EXPECT_THAT(Told(), ElementsAre(HasSubstr("as large as it gets")));
}

TEST_F(TeamManageTest, ThePageBeginsAnewWhenCardsArrive) {
    ASSERT_TRUE(Found());
    const int newcomer = Give(Strangers(1)[0]);
    ASSERT_TRUE(Reload() && Visit(Place::TeamManageStorageManage));
    auto list = scene()->sceneUI->object().GetAllBelow<InvenLineupUI>().back();
    list->OnStatSort(2);
    list->OnSelectPlayer(roster().FindCard(newcomer));
    MyClubManager::cardsChanged.Raise();
    Frames(1);
    EXPECT_TRUE(list->setInfo()->currentStatSort == 2 && list->setInfo()->selectedList.size() == 1);
    MyClub::BuildMyClubCard(newcomer + 1, roster().FindCard(newcomer)->cardTID(), {});
    Frames(1);
    EXPECT_TRUE(list->setInfo()->currentStatSort == 0 && list->setInfo()->selectedList.empty());
}

TEST_F(TeamManageTest, TheFarmCoachLeavesBeforeThePlayersEyes) {
    ASSERT_TRUE(Found());
    auto coach =
        std::ranges::find(MyClubStaffConstTBL::GetDatas(), MyClub::StaffKind::Farm, &MyClubStaffConstData::type);
    club().ApplyStaff(MyClub::StaffKind::Farm, coach->TID, 5);
    ASSERT_TRUE(Visit(Place::TeamManageStorageManage));
    EXPECT_TRUE(Shows("experience +10%"));
    Frames(6 * 60);
    EXPECT_TRUE(Shows("No farm coach"));
    EXPECT_FALSE(club().isFarmBuff());
}

TEST_F(TeamManageTest, AChangeThatTheGameCannotFollowLoadsTheClubAgain) {
    ASSERT_TRUE(Found());
    int newcomer = Give(Strangers(1)[0]);  // of whom the game hasn't heard
    ASSERT_TRUE(Visit(Place::TeamManageLineup));
    TeamManageLineupScene::OnSwapPlayer(newcomer, RosterType::Inven, batter(0)->cardUID, RosterType::Lineup);
    EXPECT_THAT(Told(), ElementsAre(HasSubstr("of the lineup first")));

    TeamManageLineupScene::OnSwapPlayer(batter(0)->cardUID, RosterType::Lineup, newcomer, RosterType::Inven);
    ASSERT_TRUE(Answered(Net::A_MYCLUB_INFO::id));
    EXPECT_THAT(Told(), ElementsAre(HasSubstr("couldn't be changed")));
    EXPECT_EQ(batter(0)->cardUID, newcomer);
    EXPECT_EQ(where(), Place::TeamManageLineup);
}

TEST_F(TeamManageTest, ASwapThatEndsElsewhereStartsTheGameAgain) {
    ASSERT_TRUE(Found() && Visit(Place::TeamManageLineup));
    const int first = batter(0)->cardUID, second = batter(1)->cardUID;
    ASSERT_TRUE(roster().SwapPlayer(first, RosterType::Lineup, batter(2)->cardUID, RosterType::Lineup));  // untold
    TeamManageLineupScene::OnSwapPlayer(first, RosterType::Lineup, second, RosterType::Lineup);
    EXPECT_FALSE(Answered(Net::A_MYCLUB_LINEUP_SWAP::id));
    ASSERT_TRUE(MainUI::IsActiveUI(UI::SystemMessageBox));
    SystemMessageBoxUI::Close();
    Stage::Frame(0);
    EXPECT_EQ(AppScene::sceneType(), SceneType::LogoScene);
}

TEST_F(TeamManageTest, AFarmThatOverflowsSaysSoAndTakesNobody) {
    ASSERT_TRUE(Found());
    auto designs = Strangers(2);
    int first = Give(designs[0]), second = Give(designs[1]);
    ASSERT_TRUE(Reload() && Visit(Place::TeamManageStorageManage));
    store.Run("UPDATE club SET farmMax = 1");
    Farm::OnClickMoveSecond(Selected({first, second}));
    Agree();
    EXPECT_EQ(Code(Net::A_MYCLUB_FARM_REGIST::id), Net::ReturnCode::E_MYCLUB_OVERFLOW_FARM);
    EXPECT_THAT(Told(), ElementsAre(HasSubstr("too little room")));
    ASSERT_TRUE(Reload());
    EXPECT_EQ(roster().storageCount(), 0);
}

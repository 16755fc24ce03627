#include <gmock/gmock.h>

#include "cards/items/ItemUtility.h"
#include "runtime/base/Clock.h"

using testing::ElementsAre;

namespace {
class ItemTest : public testing::Test {
protected:
    void SetUp() override {
        Clock::DriveByFrames(DateTime::Of(2024, 5, 3));
        ItemTBL::Inst().LoadText(
            "1,801,Common,0,1,0,0,Gold,0,0,\n2,802,Common,0,1,0,0,Cash,0,0,\n9,809,Quick,3,1,0,1,CardPack,0,0,\n"
            "10,810,MyClub,2,1,0,1,Condition,0,0,\n11,811,Skin,2,1,0,1,Skin,0,0,\n12,812,Skin,2,1,0,1,Skin_Period,0,"
            "0,\n13,813,Common,0,1,0,0,MyClubTP,0,0,");
        items.Initialize();
    }
    void TearDown() override { items.Destroy(); }
    std::vector<int> Uids(const ItemManager::Filter& filter) {
        std::vector<int> uids;
        for (auto& item : items.GetItems(filter)) uids.push_back(item->itemUID);
        return uids;
    }

    ItemManager& items = ItemManager::Inst();
};
}  // namespace

TEST_F(ItemTest, NothingIsLostOrMadeUp) {
    auto pack = items.AddItem(7, 9, 3'000'000'000, 0, 0, 0);
    EXPECT_EQ(items.AddItem(7, 10, 2, 0, 0, 0), pack) << "more of what is there";
    EXPECT_EQ(pack->itemCount(), 3'000'000'002);
    for (auto [uid, tid, count] : {std::tuple(0, 9, 1), {8, 99, 1}, {8, 9, 0}, {7, 9, -5}})
        EXPECT_FALSE(items.AddItem(uid, tid, count, 0, 0, 0)) << uid << " " << tid << " " << count;
    EXPECT_EQ(items.count(), 1);

    EXPECT_FALSE(items.UseItem(7, -1));
    EXPECT_EQ(items.UseItem(7, 3'000'000'000), pack);
    EXPECT_EQ(items.UseItem(7, 2), pack) << "the last ones";
    EXPECT_EQ(items.count(), 0);
    EXPECT_FALSE(items.UseItem(7, 1));
}

TEST_F(ItemTest, SomeRunOut) {
    items.AddItem(1, 10, 1, ItemUnitEx::expires, 60, 0);
    items.AddItem(2, 10, 1, 0, 60, 0);
    Clock::DriveByFrames(Clock::Now() + TimeSpan::Of(0, 1, 0));
    EXPECT_EQ(items.count(), 2);
    EXPECT_EQ(items.GetItemByTID(10)->itemUID, 2);
    EXPECT_EQ(items.count(), 1);
}

TEST_F(ItemTest, ListsLeaveTheStoreAlone) {
    items.AddItem(1, 9, 1, 0, 0, 0);
    items.AddItem(3, 10, 1, 0, 0, 0);
    items.AddItem(2, 10, 1, 0, 0, 0);
    EXPECT_THAT(Uids({}), ElementsAre(3, 2, 1));
    EXPECT_THAT(Uids({.gameMode = ItemStorageCategory::MyClub}), ElementsAre(3, 2));
    EXPECT_THAT(Uids({.type = ItemEffectType::CardPack, .kind = 3}), ElementsAre(1));
    EXPECT_THAT(Uids({.gameMode = ItemStorageCategory::League}), ElementsAre());
    EXPECT_EQ(items.GetItemByTID(10)->itemUID, 3) << "in the order they came";
}

TEST_F(ItemTest, CountsOfUnits) {
    ItemUnit unit{9, 4};
    EXPECT_FALSE(unit.AddCount(0));
    EXPECT_FALSE(unit.AddCount({8, 5}));
    EXPECT_TRUE(unit.AddCount({9, 5}));
    EXPECT_EQ(unit.ToString(), "9/9");
    EXPECT_TRUE(unit.SubCount(10));
    EXPECT_EQ(unit.itemCount, 0);
    EXPECT_TRUE(unit.AddCount(INT64_MAX));
    EXPECT_TRUE(unit.AddCount(1));
    EXPECT_EQ(unit.itemCount, INT64_MAX);
}

TEST_F(ItemTest, Words) {
    using namespace Items::Utility;
    EXPECT_EQ(GetItemNameWithCount(1, 0), "900704");
    EXPECT_EQ(GetItemNameWithCount(13, 0), "813") << "by its own name";
    EXPECT_EQ(GetItemNameWithCount(9, 3), "900710");
    EXPECT_EQ(GetItemNameWithCount(99, 3), "");
    EXPECT_EQ(GetItemCountByEffectType(1, 1500), "1,500");
    EXPECT_EQ(GetItemCountByEffectType(11, 1), "900822");
    EXPECT_EQ(GetItemCountByEffectType(12, 48), "900806") << "days";
    EXPECT_EQ(GetReward(0, 5, 7, 9, 1), (ItemUnitEx{2, 5}));
    EXPECT_EQ(GetReward(0, 0, 0, 9, 1).itemTID, 9);
}

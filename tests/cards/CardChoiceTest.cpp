#include "cards/PlayerSearch.h"
#include "cards/UserRoster.h"
#include "cards/items/ItemTBL.h"
#include "cards/rules/FilterManager.h"
#include "cards/tables/MyClubAuctionKindSearchTBL.h"
#include "tests/cards/CardFixture.h"

using testing::ElementsAre;
using enum PlayerPosition;

namespace {
class CardChoice : public CardTest {
protected:
    static std::vector<int> Search(const PlayerSearch::Filter& filter) {
        std::vector<int> found;
        bool isFound = PlayerSearch::Action(filter, found);
        EXPECT_EQ(isFound, !found.empty());
        return found;
    }
};
}  // namespace

TEST_F(CardChoice, TheMarketFindsDesigns) {
    Load({{.cardTID = 1, .position = CF, .name = "José Kim"},
          {.cardTID = 2, .position = SS, .name = "Park", .year = 2018},
          {.cardTID = 3, .position = CF, .kind = 2}});
    MyClubAuctionKindSearchTBL::Inst().LoadText("1,1\n2,0");
    EXPECT_THAT(Search({.name = "SE k", .lstPosition = {CF, SS}}), ElementsAre(1)) << "a part of his name";
    EXPECT_THAT(Search({.lstPosition = {CF, SS}}), ElementsAre(1, 2)) << "the third kind isn't traded";
    EXPECT_THAT(Search({.year = 2018, .lstPosition = {CF, SS}}), ElementsAre(2));
    EXPECT_THAT(Search({.team = 201903, .kind = 1, .lstPosition = {CF}}), ElementsAre(1));
    EXPECT_THAT(Search({}), ElementsAre()) << "no position was asked for";
    std::vector<int> found{1};
    EXPECT_TRUE(PlayerSearch::Action({.lstPosition = {CF}}, found));
    EXPECT_THAT(found, ElementsAre(1, 1));
}

TEST_F(CardChoice, APackLetsChoose) {
    ItemTBL::Inst().LoadText("9,809,Quick,3,1,0,1,CardPack,5,0,\n10,810,Quick,3,1,0,1,CardPack,6,0,");
    RuleKindTBL::Inst().LoadText("5,Choice,Gacha,1,Filter,3,Gold,10,0,NoCost,0,4,Cash,5");
    RuleFilterTBL::Inst().LoadText("3,Year,2019,2019,300,1\n3,Year,2020,2020,2,1\n4,OVR,80,99,7,1");
    EXPECT_EQ(RuleKindTBL::GetData(5)->GetMoney(), 15);

    FilterManager choice;
    choice.Save(9);
    ASSERT_EQ(choice.lst.size(), 3);
    EXPECT_EQ(choice.filterType, FilterType::Filter);
    EXPECT_EQ(choice.GetData(FilterKind::None), choice.GetData(1)) << "the empty one";
    EXPECT_EQ(choice.Select(FilterKind::Year, 0)->gachaTID, 44) << "one byte of 300";
    choice.Select(FilterKind::OVR, 0);
    EXPECT_FALSE(choice.Select(FilterKind::Team, 0));
    auto chosen = choice.GetFilterList();
    ASSERT_EQ(chosen.size(), 2);
    EXPECT_EQ(chosen[1].minValue, 80);
    for (int none : {-1, 2}) EXPECT_EQ(choice.Select(FilterKind::Year, none)->index, -1);
    choice.Save(10);
    EXPECT_TRUE(choice.lst.empty()) << "it has no rule";
    EXPECT_EQ(choice.filterType, FilterType::None);
}

TEST_F(CardChoice, AnAccountAnswersWithCodes) {
    using enum Card::ReturnCode;
    Load({{.cardTID = 1}, {.cardTID = 2}});
    Card::UserRoster account;
    Shared<PlayerBase> card;
    EXPECT_EQ(account.SetRoster(11, CF, 0, false), NotFoundCard);
    EXPECT_EQ(account.BuildCard(11, 1, card), OK);
    EXPECT_EQ(account.BuildCard(11, 99, card), Failed);
    EXPECT_EQ(account.BuildCard(12, 2, card), OK);
    EXPECT_EQ(account.SetRoster(11, CF, 0, false), OK);
    EXPECT_EQ(account.SwapPosition(11, 12), Failed) << "one of them doesn't play";
    EXPECT_EQ(account.SetRoster(12, SS, 1, false), OK);
    EXPECT_EQ(account.SwapPosition(11, 12), OK);
    EXPECT_EQ(account.rosterUnit.FindData(11)->position, SS);
    EXPECT_EQ(account.SwapRoster(11, 13), NotFoundCard);
    EXPECT_EQ(account.rosterUnit.GetData(2), -1);

    Card::StorageUnit storage;
    EXPECT_TRUE(storage.SetData(5));
    EXPECT_FALSE(storage.SetData(5));
    EXPECT_TRUE(storage.ReleaseData(5));
    EXPECT_FALSE(storage.ReleaseData(5));
}

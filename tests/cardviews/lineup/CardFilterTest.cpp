#include "cardviews/lineup/CardFilter.h"

#include "tests/cards/CardFixture.h"

using namespace LineupUI;
using testing::ElementsAre;

namespace {
struct CardFilterTest : CardTest {
    static std::vector<int> UIDs(const PlayerList& cards) {
        std::vector<int> numbers;
        for (auto& card : cards) numbers.push_back(card->cardUID);
        return numbers;
    }
};
}  // namespace

TEST_F(CardFilterTest, TheBestComesFirstThenTheGreaterDesignThenTheNewerCard) {
    Load({{1, PlayerPosition::C, 70},
          {2, PlayerPosition::C, 60},
          {3, PlayerPosition::C, 60},
          {4, PlayerPosition::SP, 90}});
    PlayerList cards;
    for (auto [cardUID, cardTID] : {std::pair(10, 2), {11, 3}, {12, 2}, {13, 1}, {14, 4}})
        cards.push_back(PlayerFactory::BuildNewCard(cardUID, cardTID));

    EXPECT_THAT(UIDs(FilterAndSort(cards, InvenFilter::None, 0)), ElementsAre(14, 13, 11, 12, 10));
    EXPECT_THAT(UIDs(FilterAndSort(cards, InvenFilter::C, 0)), ElementsAre(13, 11, 12, 10));
    EXPECT_THAT(UIDs(FilterAndSort(cards, InvenFilter::C, 5)), ElementsAre(11, 12, 10, 13));  // not offered: all are 0
    EXPECT_THAT(FilterAndSort(cards, InvenFilter::CP, 0), testing::IsEmpty());
}

TEST_F(CardFilterTest, TheFilterSaysWhoseRatingASortIs) {
    auto card = Make({.cardTID = 1, .rating = 50});
    for (auto part : {PlayerDetailStat::B_ContactHit, PlayerDetailStat::B_BatControl})
        card->baseStatus()->Set(part, 70);
    for (auto part : {PlayerDetailStat::P_Command_Normal, PlayerDetailStat::P_Command_Crisis})
        card->baseStatus()->Set(part, 80);

    EXPECT_EQ(SortValue(*card, InvenFilter::None, 1), 70);
    EXPECT_EQ(SortValue(*card, InvenFilter::None, 5), 80);
    EXPECT_EQ(SortValue(*card, InvenFilter::DH, 1), 70);
    EXPECT_EQ(SortValue(*card, InvenFilter::CP, 1), 80);
    EXPECT_EQ(SortValue(*card, InvenFilter::None, 9), 0);
    EXPECT_EQ(GetGraphStat(GraphType::Stat_1, *card, false), 80);
    EXPECT_EQ(GetGraphStat(GraphType::Max, *card, true), 0);
}

/*
 * Exercises a list of cards that is searched by card number, by design number or by place in the
 * lineup, and that refuses a card it can't hold.
 */
#include "cards/PlayerBaseList.h"

#include "tests/cards/CardFixture.h"

using enum PlayerPosition;

namespace {
class PlayerBaseListTest : public CardTest {};
}  // namespace

TEST_F(PlayerBaseListTest, ACardIsThereOnce) {
    Load({{.cardTID = 7}, {.cardTID = 8, .position = SP, .playerTID = 7}});
    PlayerBaseList list;
    EXPECT_TRUE(list.BuildCard(70, 7, 0, -1, Max));
    // Refused in turn: number 70 is taken, design 9 isn't loaded, 70 again through AddCard, and an
    // empty pointer.
    EXPECT_FALSE(list.BuildCard(70, 8, 0, -1, Max));
    EXPECT_FALSE(list.BuildCard(71, 9, 0, -1, Max));
    EXPECT_FALSE(list.AddCard(PlayerFactory::BuildNewCard(70, 8)));
    EXPECT_FALSE(list.AddCard({}));
    EXPECT_EQ(list.cardCount(), 1);
    EXPECT_FALSE(list.RemoveCard(7));
    auto card = list.RemoveCard(70);
    EXPECT_EQ(card->cardTID(), 7);
    EXPECT_EQ(list.cardCount(), 0);
    EXPECT_TRUE(list.AddCard(card));
    EXPECT_TRUE(list.IsDuplicate(7));
}

TEST_F(PlayerBaseListTest, WhoStandsWhere) {
    Load({{.cardTID = 1, .position = CF}, {.cardTID = 2, .position = SP}});
    PlayerBaseList list;
    list.BuildCard(1, 1, 1, 3, CF);
    list.BuildCard(2, 2, 1, 4, SP);
    EXPECT_EQ(list.FindCardByLineupIndex(4, true)->cardUID, 2);
    EXPECT_FALSE(list.FindCardByLineupIndex(4, false));
    // Either the index or the position is enough for a match; -1 and Max leave that side open.
    EXPECT_TRUE(list.IsLineup(3, Max, false));
    EXPECT_TRUE(list.IsLineup(-1, CF, false));
    EXPECT_FALSE(list.IsLineup(5, SS, false));
    EXPECT_TRUE(list.IsLineup(4, Max, true));
    EXPECT_TRUE(list.IsLineup(1));
    // With rosterNO 0 the card no longer counts as a starter, whatever its index and position say.
    list.FindCard(1)->rosterNO = 0;
    EXPECT_FALSE(list.IsLineup(1));
    EXPECT_FALSE(list.IsLineup(3, CF, false));
}

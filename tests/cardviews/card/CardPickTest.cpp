/*
 * Checks the rules for choosing cards without opening a screen. SetInfo filters and orders the
 * cards in Listed() and answers each Tap with an outcome, and ConditionUpOrder gathers cards and a
 * target and counts the items needed. Both are tried on the same four cards, and lists are
 * compared as strings of design numbers in order.
 */
#include "cardviews/select/SmallCardListBoxUI.h"
#include "club/condition/ConditionUpOrder.h"
#include "runtime/base/Format.h"
#include "tests/cards/CardFixture.h"

struct CardPickTest : CardTest {
    using enum ConditionState;
    using SetInfo = SmallCardListBoxUI::SetInfo;
    PlayerList cards;

    void SetUp() override {
        CardTest::SetUp();
        Load({{1, PlayerPosition::CF, 70},
              {2, PlayerPosition::CF, 70},
              {3, PlayerPosition::SS, 75},
              {4, PlayerPosition::SS, 60}});
        // The size before adding is the index, so cards[0] is design 1, and so on. The designs
        // have one digit each, which keeps the joined strings readable.
        for (ConditionState state : {Bad, Bad, Normal, Best})
            cards.emplace_back(PlayerFactory::BuildNewCard(int(cards.size()) + 1))->SetCondition(state);
    }
    static std::string Designs(const PlayerList& list) {
        std::string all;
        for (auto& card : list) all += ToText(card->cardTID());
        return all;
    }
};

TEST_F(CardPickTest, TheListIsFilteredAndOrdered) {
    constexpr int shortstops = 8, byCondition = SmallCardListBoxUI::sortByCondition;
    EXPECT_EQ(Designs(SetInfo{.lstPlayerBase = cards}.Listed()), "4213");
    // The ratings turn round but the tie doesn't: 2 stays ahead of 1 both ways.
    EXPECT_EQ(Designs(SetInfo{.isSortDesc = true, .lstPlayerBase = cards}.Listed()), "3214");
    EXPECT_EQ(Designs(SetInfo{.currentFilter = shortstops, .lstPlayerBase = cards}.Listed()), "43");
    cards[2]->SetCondition(Bad);
    // Now 1, 2 and 3 are Bad and come before 4, which is Best.
    EXPECT_EQ(Designs(SetInfo{.currentSort = byCondition, .lstPlayerBase = cards}.Listed()), "3214");
    cards[0]->cardTradeable = false;
    // A card that can't be traded is left out, unless the list is of the player's own cards.
    EXPECT_EQ(Designs(SetInfo{.lstPlayerBase = cards}.Listed()), "423");
    EXPECT_EQ(Designs(SetInfo{.isMyPlayer = true, .lstPlayerBase = cards}.Listed()), "4213");
    // With isUseFilter off nothing is dropped, neither by position nor because card 1 can't be
    // traded.
    EXPECT_EQ(Designs(SetInfo{.currentFilter = shortstops, .isUseFilter = false, .lstPlayerBase = cards}.Listed()),
              "4213");
}

TEST_F(CardPickTest, AFullPickRefusesOrMovesOn) {
    using enum SetInfo::Pick;
    SetInfo pick{.selectCount = 2, .onIsSelectable = [](auto& card) { return card->cardTID() != 4; }};
    // Cards 1 and 2 fill the pick, so 3 is refused until a second tap on 1 puts that back. This
    // leaves 2 and 3.
    for (auto [index, outcome] : {std::pair{3, Vetoed}, {0, Taken}, {1, Taken}, {2, Full}, {0, PutBack}, {2, Taken}})
        EXPECT_EQ(pick.Tap(cards[size_t(index)]), outcome) << index;
    EXPECT_EQ(Designs(pick.selectList), "23");
    // Now a full pick gives up its last card for the new one: 3 goes and 2 stays.
    pick.isSelMove = true;
    EXPECT_EQ(pick.Tap(cards[3]), Taken);
    EXPECT_EQ(Designs(pick.selectList), "24");
}

TEST_F(CardPickTest, EachStepOfEachCardTakesAnItem) {
    ConditionUpOrder order{.haveItemCount = 5};
    for (auto& card : cards) order.Toggle(card);
    // Card 4 is already Best and can't be raised, so it isn't taken.
    EXPECT_EQ(Designs(order.lstSel), "123");
    EXPECT_FALSE(order.isAbleUp());
    order.ToggleTarget(Good);
    // Two cards go from Bad to Good in two steps each and one from Normal in one: 2 + 2 + 1 = 5.
    // Four items are too few for the whole order.
    EXPECT_EQ(order.GetUseCount(), 5);
    EXPECT_TRUE(order.isAbleUp());
    order.haveItemCount = 4;
    EXPECT_FALSE(order.isAbleUp());
}

TEST_F(CardPickTest, AllChosenCardsStayBelowTheTarget) {
    ConditionUpOrder order;
    order.Toggle(cards[2]);
    order.Toggle(cards[1]);
    // Adds the Bad cards that aren't chosen yet: 2 isn't entered twice, and 1 goes to the end.
    order.SetGroup(cards, Bad, true);
    EXPECT_EQ(Designs(order.lstSel), "321");
    order.ToggleTarget(Normal);
    // Card 3 is already Normal and would gain nothing, so choosing this target drops it.
    EXPECT_EQ(Designs(order.lstSel), "21");
    order.Toggle(cards[2]);
    // Taking card 3 back clears the target, as Normal isn't above it; Max stands for no target.
    EXPECT_EQ(order.selCondition, Max);
    order.SetGroup(cards, Bad, false);
    EXPECT_EQ(Designs(order.lstSel), "3");
}

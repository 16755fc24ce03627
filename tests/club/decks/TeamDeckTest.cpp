#include "cards/club/MyClubInfo.h"
#include "cards/teamdeck/TeamDeckCardKindTBL.h"
#include "cards/teamdeck/TeamDeckGradeTBL.h"
#include "cards/xPlayerData.h"
#include "facts/decks/TeamDeckManager.h"
#include "facts/decks/TeamDeckUtility.h"
#include "protocol/packets/ClubPackets.h"
#include "runtime/device/KeyValueStore.h"
#include "tests/cards/CardFixture.h"

using testing::ElementsAre;

namespace {
// Cards 1 to 3 are of club 3, card 4 of club 5; cards 3 and 4 are of kind 2. Every deck adds its id to contact.
struct TeamDeckTest : CardTest {
    enum Deck { twoOfClub = 1, threeOfClub, twoOfKind, fourOfClub, oneEnhanced };

    void SetUp() override {
        CardTest::SetUp();
        Load({{1}, {2}, {.cardTID = 3, .kind = 2}, {.cardTID = 4, .kind = 2, .teamGroup = 5}});
        LoadRows<TeamDeckSlotTBL>({{.slotNum = 1, .defaultOffer = 1},
                                   {.slotNum = 2, .defaultOffer = 1},
                                   {.slotNum = 3, .levelUnlock = true, .unlockLevel = 999}});
        TeamDeckGradeTBL::Inst().LoadText("1,D,\n2,C,\n3,B,");
        TeamDeckCardKindTBL::Inst().LoadText("2,0");
        LoadRows<TeamDeckListTBL>(
            {{.TID = 1, .group = 1, .uiGroup = 1, .grade = 1, .name = "Two", .conditions = {{{101, {3}, 2}}}},
             {.TID = 2, .group = 1, .uiGroup = 1, .grade = 3, .name = "Three", .conditions = {{{101, {3}, 3}}}},
             {.TID = 3, .group = 2, .uiGroup = 2, .grade = 2, .name = "Kind", .conditions = {{{501, {2}, 2}}}},
             {.TID = 4, .group = 1, .uiGroup = 3, .grade = 3, .name = "Four", .conditions = {{{101, {3}, 4}}}},
             {.TID = 5, .group = 3, .uiGroup = 4, .grade = 1, .name = "Shiny", .conditions = {{{801, {3}, 1}}}}});
        LoadDeckEffects({1, 2, 3, 4, 5});
        for (int cardTID = 1; cardTID <= 4; ++cardTID)
            cards.emplace_back(PlayerFactory::BuildNewCard(cardTID, cardTID))->MyClubInfoInit();
    }

    void Start(std::vector<int> deckTIDs) {
        team.Initialize(TeamDeckUtility::GetTeamDeckData(deckTIDs), cards, [this] { ++losses; });
    }
    std::vector<int> Bonuses() const {
        std::vector<int> bonuses;
        for (auto& card : cards) bonuses.push_back(card->GetStat(PlayerStat::B_Contact) - 60);
        return bonuses;
    }

    PlayerList cards;
    TeamDeckManager team;
    int losses = 0;
};
}  // namespace

TEST_F(TeamDeckTest, ACardMeetsAConditionByItsType) {
    cards[2]->myClubInfo->enhance.count = 3;
    const struct {
        TeamDeck::Condition condition;
        bool isMet;
    } cases[] = {{{101, {3}}, true},     {{101, {5}}, false},     {{102, {201903}}, true},     {{501, {2}}, true},
                 {{503, {3}}, true},     {{801, {3}}, true},      {{801, {4}}, false},         {{2001, {2, 9}}, true},
                 {{2001, {9, 3}}, true}, {{2001, {3, 2}}, false}, {{2002, {9, 201903}}, true}, {{502, {2019}}, false},
                 {{0, {0}}, false}};
    for (auto& [condition, isMet] : cases)
        EXPECT_EQ(TeamDeckUtility::CheckConditionUnit(condition, *cards[2]), isMet)
            << condition.conditionType << " " << condition.values[0];
    EXPECT_FALSE(TeamDeckUtility::CheckConditionUnit({801, {0}}, *PlayerFactory::BuildNewCard(1))) << "of no club";
}

TEST_F(TeamDeckTest, EveryActiveConditionIsCountedAndMustHold) {
    TeamDeckListTBLData deck;
    deck.conditions[1] = {101, {3}, 3};
    deck.conditions[3] = {501, {2}, 2};
    auto members = TeamDeck::MembersOf(cards);
    auto all = TeamDeck::Evaluate(deck, members);
    EXPECT_TRUE(all.isSatisfied);
    EXPECT_THAT(all.counts, ElementsAre(3, 2));
    EXPECT_THAT(all.applied, ElementsAre(0, 1, 2, 3)) << "who meets both is applied once";
    EXPECT_FALSE(TeamDeck::Evaluate(deck, std::span(members).first(3)).isSatisfied);
    EXPECT_FALSE(TeamDeck::Evaluate({}, {}).isSatisfied);

    TeamDeckCardKindTBL::Inst().LoadText("2,1");
    auto shared = TeamDeck::Evaluate(*TeamDeckListTBL::GetData(fourOfClub), members);
    EXPECT_EQ(shared.applied.size(), 4u);
    EXPECT_FALSE(shared.isSatisfied) << "a kind that always shares doesn't count";
}

TEST_F(TeamDeckTest, BonusesAddUpAndGoWithTheLineup) {
    Start({threeOfClub, twoOfKind});
    EXPECT_THAT(Bonuses(), ElementsAre(2, 2, 5, 3));

    team.SetTargetPlayers({cards[0], cards[1], cards[3]});
    EXPECT_THAT(Bonuses(), ElementsAre(0, 0, 0, 0)) << "also who has left";
    EXPECT_THAT(team.teamDeckTIDs(), ElementsAre(0, 0, 0));
    EXPECT_EQ(losses, 1) << "told once for both";
}

TEST_F(TeamDeckTest, ACardThatNoLongerMatchesLosesTheBonus) {
    cards[0]->myClubInfo->enhance.count = cards[1]->myClubInfo->enhance.count = 3;
    Start({oneEnhanced});
    EXPECT_THAT(Bonuses(), ElementsAre(5, 5, 0, 0));
    cards[1]->myClubInfo->enhance.count = 2;
    team.Update();
    EXPECT_THAT(Bonuses(), ElementsAre(5, 0, 0, 0));
    EXPECT_EQ(losses, 0);
}

TEST_F(TeamDeckTest, FreeSlotsAreOfferedTheBestOfDifferentGroups) {
    Start({});
    auto& slots = team.slotGroup;
    EXPECT_EQ(slots[1]->recommendItem->TID(), threeOfClub);
    EXPECT_EQ(slots[2]->recommendItem->TID(), twoOfKind);
    EXPECT_FALSE(slots[3]->recommendExists());

    team.PacketToData({{1, true, twoOfKind}, {2, true, twoOfClub}, {7, true, threeOfClub}});
    EXPECT_TRUE(slots.isFull());
    EXPECT_TRUE(slots[2]->AbleChange(*team.storage.Find(threeOfClub))) << "another grade of its own";
    EXPECT_FALSE(slots[1]->AbleChange(*team.storage.Find(threeOfClub))) << "its group is in force elsewhere";
    EXPECT_FALSE(slots[2]->AbleChange(*team.storage.Find(twoOfClub)));
    EXPECT_FALSE(slots[2]->AbleChange(*team.storage.Find(fourOfClub)));

    team.PacketToData({{1, true, twoOfClub}, {2, false, 0}});
    EXPECT_EQ(team.storage.Find(twoOfClub)->equippedSlot, slots[1]);
    EXPECT_THAT(Bonuses(), ElementsAre(1, 1, 1, 0));
    std::vector<int> order;
    for (auto* group : team.storage.groupItems) order.push_back(group->uiGroupTID);
    EXPECT_THAT(order, ElementsAre(1, 2, 3, 4));
}

TEST_F(TeamDeckTest, WhatAChangedCardWillGetIsForetold) {
    Start({twoOfClub, twoOfKind});
    auto contactAs = [this](int cardUID, int cardTID) {
        return team.BonusAfterChange(cardUID, {PlayerTBL::GetData(cardTID)}).Get(PlayerStat::B_Contact);
    };
    EXPECT_EQ(contactAs(1, 3), twoOfClub + twoOfKind);
    EXPECT_EQ(contactAs(4, 1), twoOfClub) << "too few of that kind are left";
    EXPECT_EQ(contactAs(9, 3), 0) << "he isn't in the lineup";
}

TEST_F(TeamDeckTest, ABetterGradeOfADeckIsKnownOnceTheLineupFulfilsIt) {
    Start({twoOfClub});
    EXPECT_EQ(team.storage.BetterGradeOf(*team.storage.Find(twoOfClub))->name(), "Three");
    EXPECT_FALSE(team.storage.BetterGradeOf(*team.storage.Find(threeOfClub)));
}

TEST_F(TeamDeckTest, OnlyThePlayersOwnTeamUsesUpWhatIsNew) {
    for (auto& deck : TeamDeckListTBL::GetDatas()) KeyValueStore::Settings().Delete("NEW_" + deck.name);
    Start({});
    EXPECT_FALSE(team.storage.newItemExists());
    for (bool isFirstRun : {true, false}) {
        TeamDeckManager own(TeamDeckManager::Owner::Account);
        own.Initialize({}, cards, {});
        own.Update();
        EXPECT_EQ(own.storage.Find(twoOfKind)->isNew, isFirstRun);
        EXPECT_FALSE(own.storage.Find(fourOfClub)->isNew);
        own.ClearNewItems();
        EXPECT_FALSE(own.storage.newItemExists());
    }
}

TEST_F(TeamDeckTest, AMatchTrustsTheSlots) {
    std::vector<Match::xPlayerData> players(3);
    players[0].cardTID = 99;
    players[1].cardTID = 3;
    players[2].cardTID = 4;
    TeamDeckUtility::AddDeckBonus(std::vector<int>{fourOfClub, 0, twoOfKind}, players);
    EXPECT_TRUE(players[0].addStats.empty());
    EXPECT_EQ(players[1].BuildPlayer()->GetStat(PlayerStat::B_Contact), 67);
    EXPECT_EQ(players[2].BuildPlayer()->GetStat(PlayerStat::B_Contact), 63);
}

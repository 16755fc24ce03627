/*
 * Moves six cards through a roster's three lists, inventory, lineup and storage, and checks who
 * ends up where. SetUp fills the lists the same way for each test, and TearDown checks that no
 * card was lost, doubled or left with the wrong rosterNO. A move or swap is refused when the place
 * is taken, the card isn't in the list named, or its number is already in the other list. The last
 * two tests build teams from table rows and a new card for the club.
 */
#include "facts/match/RosterFactory.h"

#include "cards/club/MyClubInfo.h"
#include "cards/growth/MyClubPlayerSkillListTBL.h"
#include "cards/teamdeck/TeamDeckListTBL.h"
#include "cards/teamdeck/TeamDeckSlotTBL.h"
#include "facts/club/MyClubCreateTeamLineupTBL.h"
#include "facts/club/MyClubManager.h"
#include "facts/club/NewClubCard.h"
#include "facts/quickmatch/QuickMatchTeamTables.h"
#include "foundation/app/DataCenter.h"
#include "tests/cards/CardFixture.h"

using testing::ElementsAre;
using enum PlayerPosition;
using RosterType::Inven, RosterType::Lineup, RosterType::Storage;

namespace {
std::vector<int> Ids(const PlayerList& cards) {
    std::vector<int> ids;
    for (auto& card : cards) ids.push_back(card->cardUID);
    return ids;
}

// Batters 1 to 4 and pitchers 5 and 6; 1, 2 and 5 play, 3 and 6 wait, 4 is in the storage.
class RosterTest : public CardTest {
protected:
    void SetUp() override {
        CardTest::SetUp();
        Load({{.cardTID = 1, .position = CF},
              {.cardTID = 2, .position = SS},
              {.cardTID = 3, .position = CF},
              {.cardTID = 4, .position = C},
              {.cardTID = 5, .position = SP},
              {.cardTID = 6, .position = RP}});
        // The arguments are card number, design number, index and position; here both numbers are
        // the same.
        roster.BuildToLineup(1, 1, 2, CF);
        roster.BuildToLineup(2, 2, 5, SS);
        roster.BuildToLineup(5, 5, 0, SP);
        roster.BuildToInven(3, 3);
        roster.BuildToInven(6, 6);
        roster.BuildToStorage(4, 4);
    }
    std::pair<int, PlayerPosition> Place(int UID) {
        auto card = roster.FindCard(UID);
        return {card->slotIndex(), card->position()};
    }
    // Every card is there, once, and knows its list.
    void TearDown() override {
        // A test that adds a card has to remove it before it ends, or this check fails.
        std::vector<int> ids = Ids(roster.GetPlayers());
        std::ranges::sort(ids);
        EXPECT_THAT(ids, ElementsAre(1, 2, 3, 4, 5, 6));
        for (int id : ids) EXPECT_EQ(roster.FindCard(id)->rosterNO, +roster.GetIncludeRosterType(id)) << id;
    }

    Roster roster;
};

using Spot = std::pair<int, PlayerPosition>;
}  // namespace

TEST_F(RosterTest, KnowsWhoIsWhere) {
    EXPECT_THAT(Ids(roster.GetMainRosterPlayers()), ElementsAre(1, 2, 5));
    EXPECT_THAT(Ids(roster.GetMainRosterBatters()), ElementsAre(1, 2));
    // Lists come in the order inventory, lineup, storage, with batters before pitchers in the
    // lineup.
    EXPECT_THAT(Ids(roster.GetNonRosterPlayers(Lineup)), ElementsAre(3, 6, 4));
    EXPECT_THAT(Ids(roster.GetPitchers()), ElementsAre(6, 5));
    EXPECT_THAT(Ids(roster.GetPlayers(RosterType::Max)), ElementsAre());
    EXPECT_EQ(roster.GetIncludeRosterType(9), RosterType::Max);
    EXPECT_EQ(roster.FindCardByLineupIndex(0, true)->cardUID, 5);
    EXPECT_FALSE(roster.isValidInventory()) << "it has no room yet";
    roster.ResetInvenMaxCount(3);
    EXPECT_TRUE(roster.isValidInventory());
    EXPECT_EQ(roster.remainInvenCount(), 1);
    // The maximum was never set, so one card against 0 leaves -1; the result isn't cut at 0.
    EXPECT_EQ(roster.remainStorageCount(), -1);
}

TEST_F(RosterTest, MovingNeedsAFreePlace) {
    EXPECT_FALSE(roster.MoveInvenToLineup(3, 2, LF)) << "that place in the order is taken";
    EXPECT_FALSE(roster.MoveInvenToLineup(3, 4, CF)) << "somebody plays there";
    // Index 0 among the pitchers belongs to card 5; index 1 below is free.
    EXPECT_FALSE(roster.MoveInvenToLineup(6, 0, RP));
    EXPECT_FALSE(roster.MoveInvenToLineup(4, 7, C)) << "it is in the storage";
    EXPECT_EQ(roster.MoveInvenToLineup(3, 4, LF)->rosterNO, +Lineup);
    EXPECT_EQ(Place(3), (Spot{4, LF}));
    EXPECT_TRUE(roster.MoveInvenToLineup(6, 1, SP)) << "pitchers share positions";
    EXPECT_TRUE(roster.MoveStorageToInven(4));
    EXPECT_FALSE(roster.MoveInvenToStorage(1));
}

TEST_F(RosterTest, ANumberIsThereOnce) {
    // A number may be in two different lists, but not twice in one. That blocks the move and the
    // swap below, which would bring a second 3 into the storage.
    auto other = PlayerFactory::BuildNewCard(3, 4);
    EXPECT_TRUE(roster.AddCard(other, Storage));
    EXPECT_FALSE(roster.MoveInvenToStorage(3)) << "the card stays in the inventory";
    EXPECT_FALSE(roster.SwapPlayer(3, Inven, 4, Storage));
    roster.MoveInvenAll();
    EXPECT_EQ(roster.FindCard(3, Storage), other);
    EXPECT_EQ(roster.lineupCount(), 0);
    EXPECT_EQ(roster.RemoveCard(3, Storage), other);
}

TEST_F(RosterTest, StartersTradePlacesInTheOrder) {
    // Between two starters the index changes hands and the position stays: card 1 goes from (2,
    // CF) to (5, CF).
    EXPECT_TRUE(roster.SwapPlayer(1, Lineup, 2, Lineup));
    EXPECT_EQ(Place(1), (Spot{5, CF}));
    EXPECT_EQ(Place(2), (Spot{2, SS}));
    roster.MoveInvenToLineup(3, 10, Max);
    // With a bench card the position goes along with the index. Otherwise card 3 would enter the
    // order with position Max.
    EXPECT_TRUE(roster.SwapPlayerByTID(1, Lineup, 3, Lineup));
    EXPECT_EQ(Place(1), (Spot{10, Max})) << "to the bench";
    EXPECT_EQ(Place(3), (Spot{5, CF}));
    // Here only the position is traded; card 3 keeps index 5.
    EXPECT_TRUE(roster.SwapPosition(2, 3));
    EXPECT_EQ(Place(3), (Spot{5, SS}));
    EXPECT_FALSE(roster.SwapPosition(2, 4));
}

TEST_F(RosterTest, SwapsBetweenLists) {
    EXPECT_TRUE(roster.SwapPlayer(1, Lineup, 3, Inven));
    // The card coming in takes over index 2 and CF, and the one going out is reset.
    EXPECT_EQ(Place(3), (Spot{2, CF}));
    EXPECT_EQ(Place(1), (Spot{-1, Max}));
    EXPECT_EQ(roster.GetIncludeRosterType(1), Inven);
    EXPECT_TRUE(roster.SwapPlayer(6, Inven, 6, Inven));
    EXPECT_FALSE(roster.SwapPlayer(6, Inven, 3, Lineup)) << "a pitcher doesn't bat";
    EXPECT_FALSE(roster.SwapPlayer(6, Inven, 9, Lineup));
    // A card is looked for only in the list named; 6 is in the inventory.
    EXPECT_FALSE(roster.SwapPlayer(6, Storage, 5, Lineup));
}

TEST_F(RosterTest, DecksStayWithTheLineup) {
    LoadRows<TeamDeckSlotTBL>({{.slotNum = 1, .defaultOffer = 1}});
    LoadRows<TeamDeckListTBL>({{.TID = 1}});
    auto card = roster.FindCard(1);
    card->InitTeamDeck();
    card->SetTeamDeck(1, 1);
    // The card is in the lineup already, and the refused call must not strip its deck. Leaving the
    // lineup does.
    EXPECT_FALSE(roster.AddCard(card, Lineup));
    EXPECT_TRUE(card->hasTeamColor());
    EXPECT_TRUE(roster.SwapPlayer(3, Inven, 1, Lineup));
    EXPECT_FALSE(card->hasTeamColor());
}

TEST_F(RosterTest, NobodyPlaysTwice) {
    EXPECT_TRUE(Roster().IsAvailableLineup());
    EXPECT_TRUE(roster.IsAvailableLineup());
    EXPECT_TRUE(roster.IsDuplicate(4));
    EXPECT_FALSE(roster.IsDuplicate(3)) << "the inventory doesn't count";
    // Card 77 has the design of card 1, so the numbers differ and the shared design is what
    // counts.
    auto twin = roster.BuildToLineup(77, 1, 9, Max);
    EXPECT_FALSE(roster.IsAvailableLineup());
    roster.RemoveCard(77);
}

TEST_F(RosterTest, ACopyHasItsOwnCards) {
    roster.FindCard(1)->MyClubInfoInit();
    roster.ResetStorageMaxCount(8);
    auto copy = roster.Clone();
    EXPECT_THAT(Ids(copy->GetPlayers()), ElementsAre(3, 6, 1, 2, 5, 4));
    EXPECT_EQ(copy->storageMaxCount(), 8);
    auto card = copy->FindCard(1);
    EXPECT_NE(card, roster.FindCard(1));
    // Club data isn't copied, unlike the position and the storage's maximum.
    EXPECT_FALSE(card->myClubInfo);
    EXPECT_EQ(card->position(), CF);
    copy->Cleanup();
    EXPECT_EQ(copy->invenCount(), 0);
}

TEST_F(RosterTest, TeamsOfTheComputer) {
    // Team 1 is whole; team 2 asks for card 99, which isn't loaded. An unknown team leaves quick
    // as it was, but a missing card empties it.
    QuickMatchTeamLineupTBL::Inst().LoadText("1,1,0,8\n1,5,0,10\n2,1,0,8\n2,99,1,7");
    Shared<Roster> quick;
    EXPECT_TRUE(RosterFactory::BuildRoster_QuickMatch(quick, 201903, 1));
    EXPECT_THAT(Ids(quick->GetMainRosterPlayers()), ElementsAre(1, 5));
    EXPECT_FALSE(RosterFactory::BuildRoster_QuickMatch(quick, 201903, 7));
    EXPECT_EQ(quick->lineupCount(), 2) << "there is no such team";
    EXPECT_FALSE(RosterFactory::BuildRoster_QuickMatch(quick, 201903, 2));
    EXPECT_EQ(quick->lineupCount(), 0) << "a card is missing";

    // Here the missing card 99 is passed over instead, and the card that is built gets club data.
    MyClubCreateTeamLineupTBL::Inst().LoadText("201903,1,1,0,8\n201903,1,99,1,7");
    auto start = RosterFactory::BuildRoster_MyClubSelectTeam(201903);
    EXPECT_EQ(start->lineupCount(), 1);
    EXPECT_TRUE(start->FindCard(1)->myClubInfo);
    EXPECT_FALSE(RosterFactory::BuildRoster_MyClubSelectTeam(0));
}

TEST_F(RosterTest, ANewCardOfTheClub) {
    LoadRows<MyClubPlayerSkillListTBL>(
        {{.tID = 4,
          .groupID = 1,
          .level = 1,
          .addStat = {{{1, {PlayerDetailStat::B_ContactHit, 6}}, {0, {PlayerDetailStat::B_BatControl, 6}}}}}});
    // The manager is shared state, so it is cleared at the end; otherwise later tests would find
    // this club.
    DataCenter::Inst::myClubMgr = MakeShared<MyClubManager>();
    StatUnit training;
    training.Set(2);
    MyClub::Attribute skills[] = {{1, 4}};
    auto card = MyClub::BuildMyClubCard(70, 1, 30, 2, training, skills);
    // 60 + 2 from training + 6 from the skill, which raises both halves of contact.
    EXPECT_EQ(card->GetStat(PlayerStat::B_Contact), 68);
    EXPECT_EQ(card->myClubInfo->training.count, 2);
    EXPECT_EQ(card->myClubInfo->attribute.lst[1].tID, 4);
    // This name hides the fixture's roster, which therefore stays as TearDown expects it.
    auto& roster = *DataCenter::Inst::myClubMgr->roster;
    roster.MoveInvenToStorage(70);
    EXPECT_FALSE(MyClub::BuildMyClubCard(70, 2, {})) << "the club has it already";
    EXPECT_EQ(roster.invenCount(), 0);
    DataCenter::Inst::myClubMgr = {};
}

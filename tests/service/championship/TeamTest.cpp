/*
 * Checks what a championship room puts into a player's team and what he may then do to its
 * line-up. A room is opened with a playerTypeTID, the team is read back with Info, and each later
 * request is judged both by its return code and by reading the team again. Refused requests must
 * leave a team of 25 cards behind.
 */
#include "protocol/packets/LineupPackets.h"
#include "tests/service/championship/Contest.h"

using enum Net::ReturnCode;

namespace {
struct CupTeams : WithContest {
    static constexpr int ownClub = 2, pickedCards = 3;
    Contestant kim = Come("kim");

    static Net::R_CHAMP_CREATE RoomOf(int playerTypeTID) {
        auto room = Room(1234);
        room.playerTypeTID = playerTypeTID;
        return room;
    }
    // The card has to be among info.cards, because the search result is dereferenced as it is.
    static auto PlaceOf(const Net::A_CHAMP_INFO& info, int cardTID) {
        auto card = std::ranges::find(info.cards, cardTID, &Net::CHAMP_CARD::cardTID);
        return std::pair(int(card->slotIndex), int(card->position));
    }
};
}  // namespace

TEST_F(CupTeams, AreMadeOfWhatTheRoomOffers) {
    for (int type : {leagueTeams, pickedCards}) {
        auto foreign = RoomOf(type);
        foreign.teamTID = 1;
        EXPECT_EQ(Ask<Net::A_CHAMP_CREATE>(kim.game, foreign), E_CHAMP_NOT_FOUND_USER_LINEUP);
    }
    // The unary plus turns the code into a number, so any error will do here, not one particular
    // code.
    EXPECT_GE(+Ask<Net::A_CHAMP_CREATE>(kim.game, RoomOf(ownClub)), Net::firstError) << "he has no club";
    ASSERT_EQ(Ask<Net::A_MYCLUB_CREATE>(kim.game, Net::R_MYCLUB_CREATE{1}), S_SUCCESS);
    Open(kim, RoomOf(ownClub));
    const auto info = Info(kim);
    ASSERT_EQ(info.cards.size(), 25u);
    std::set<int> own;
    for (auto& [tid] : store.Rows<int>("SELECT tid FROM card WHERE account = ?", kim.account)) own.insert(tid);
    for (auto& card : info.cards) EXPECT_TRUE(own.contains(card.cardTID));
}

TEST_F(CupTeams, CanBeRearrangedButNotBroken) {
    Open(kim, RoomOf(pickedCards));
    const auto before = Info(kim);
    const int first = before.cards[0].cardTID, second = before.cards[1].cardTID, pitcher = before.cards[20].cardTID;
    const auto [slot, position] = PlaceOf(before, first);
    const auto [otherSlot, otherPosition] = PlaceOf(before, second);

    const auto moved = Get<Net::A_CHAMP_LINEUP_POSITION_SWAP>(
        kim.game, Net::R_CHAMP_LINEUP_POSITION_SWAP{{.srcTID = first, .dstTID = second}});
    EXPECT_EQ(code, S_SUCCESS);
    EXPECT_EQ(moved.srcPosition, otherPosition);
    // Only the positions have changed places: the second card is still in its own slot, but now
    // has the first one's position.
    EXPECT_EQ(PlaceOf(Info(kim), second), std::pair(otherSlot, position));
    Get<Net::A_CHAMP_LINEUP_SWAP>(kim.game, Net::R_CHAMP_LINEUP_SWAP{{.srcTID = first, .dstTID = second}});
    EXPECT_EQ(code, S_SUCCESS);
    EXPECT_EQ(PlaceOf(Info(kim), first).first, otherSlot);
    // Card 20 is in the team, 7 is meant not to be; both get the same refusal.
    for (int wrong : {pitcher, 7}) {
        Get<Net::A_CHAMP_LINEUP_SWAP>(kim.game, Net::R_CHAMP_LINEUP_SWAP{{.srcTID = first, .dstTID = wrong}});
        EXPECT_EQ(code, E_CHAMP_NOT_FOUND_USER_LINEUP);
    }

    Net::R_CHAMP_LINEUP_UPDATE twice{teamTID, {}};
    // All 25 entries name the same card, while slots and positions stay as they were, so the
    // repetition is the only thing to refuse.
    for (auto& card : before.cards) twice.lineup.push_back({first, first, card.position, card.slotIndex});
    EXPECT_EQ(Ask<Net::A_CHAMP_LINEUP_UPDATE>(kim.game, twice), E_CHAMP_NOT_FOUND_USER_LINEUP);
    EXPECT_EQ(Info(kim).cards.size(), 25u);
}

#include "cards/PlayerBase.h"
#include "cards/Roster.h"
#include "facts/quickmatch/QuickMatchManagerX.h"
#include "facts/quickmatch/QuickMatchUtility.h"
#include "net/Packet.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/MatchRoomPackets.h"
#include "tests/protocol/Player.h"

namespace {
constexpr int me = 5, rival = 6;     // accounts
constexpr int mine = 3, theirs = 8;  // teams
constexpr int park = 200001, otherPark = 200002;

// Two players with a team of the league each; the rival has opened the room.
struct MatchRoom : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        UserInfo::Inst().account.accountID = me;
        room().DefaultMatchOptions(QuickMatch::Mode::vsUser, Side(me, mine), {});
        Net::E_NETWORKMATCH_MATCH_ENTER told{
            .innings = 4, .creator = rival, .stadiumTID = park, .weatherSetting = 1, .timeSetting = 2};
        told.teams[0] = {.accountID = me, .quickTeamTID = mine};
        told.teams[1] = {.accountID = rival, .accountName = "Oskar", .quickTeamTID = theirs};
        told.players = {Players(mine), Players(theirs)};
        match().foundFor = QuickMatch::Mode::vsUser;
        Hear(told, false);
    }
    static QuickMatch::TeamSetInfo Side(int accountID, int quickTeamTID) {
        QuickMatch::TeamSetInfo side{accountID};
        QuickMatch::Utility::ChooseTeam(side, quickTeamTID);
        return side;
    }
    static std::vector<Net::MATCH_PLAYER> Players(int quickTeamTID) {
        Shared<Roster> roster;
        QuickMatch::Utility::MakeRoster(quickTeamTID, roster);
        std::vector<Net::MATCH_PLAYER> players;
        for (auto& card : roster->GetMainRosterPlayers())
            players.push_back({.cardUID = card->cardUID,
                               .cardTID = card->cardTID(),
                               .places = {uint8_t(card->pitcherPosition), uint8_t(card->pitcherIndex),
                                          uint8_t(card->batterPosition), uint8_t(card->batterIndex)}});
        return players;
    }
    static DataCenter::QuickMatchManagerX& room() { return DataCenter::QuickMatchManagerX::Get(); }
    static QuickMatch::MatchInfo& match() { return room().matchInfo; }
    static Shared<PlayerBase> Ace(const QuickMatch::Team& side) { return side.roster->FindCardByLineupIndex(0, true); }
};
}  // namespace

TEST_F(MatchRoom, TheFirstTeamIsTheVisitors) {
    EXPECT_EQ(&room().awayTeam(), &match().myTeam);
    EXPECT_EQ(std::tuple(match().opTeam.accountName, match().opTeam.quickTeamTID), std::tuple("Oskar", theirs));
    EXPECT_TRUE(match().isAblePlay());
    EXPECT_FALSE(room().isOpponentFound()) << "he is here, and no other is on his way";
    EXPECT_FALSE(match().isCreator());
    EXPECT_EQ(std::tuple(match().playRuleType, match().weatherSettingTID, match().timeSettingTID),
              std::tuple(PlayRuleType::Inning4, 1, 2));
    EXPECT_EQ(match().opTeam.roster->lineupCount(), 25);
}

TEST_F(MatchRoom, ALengthThatIsntPlayedChangesOnlyThePitchers) {
    const int uid = Ace(match().opTeam)->cardUID;
    Net::E_MATCHROOM_GAME_CHANGE told{
        .innings = 7, .stadiumTID = otherPark, .weatherOptionTID = 3, .timeOptionTID = 3, .pitchCount = 55};
    told.players[1] = {{.cardUID = uid, .cardTID = 1, .usedStamina = 40}};
    Hear(told, false);
    EXPECT_EQ(std::tuple(match().playRuleType, match().stadiumTID), std::tuple(PlayRuleType::Inning4, park));
    EXPECT_EQ(std::tuple(match().myTeam.pitchCount, match().opTeam.pitchCount), std::tuple(55, 55));
    EXPECT_EQ(Ace(match().opTeam)->useStamina, 40);

    told.innings = 9;
    Hear(told, false);
    EXPECT_EQ(std::tuple(match().playRuleType, match().stadiumTID), std::tuple(PlayRuleType::Inning9, otherPark));
}

TEST_F(MatchRoom, AnotherTeamTakesThePlaceOfTheOldOne) {
    Net::E_MATCHROOM_USER_CHANGE told{.accountID = rival, .quickTeamTID = 4, .teamTID = 4, .starter = 3};
    told.players = Players(4);
    const auto before = match().myTeam.roster;
    Hear(told, false);
    EXPECT_EQ(std::tuple(match().opTeam.quickTeamTID, match().opTeam.starter, match().opTeam.uniformTID),
              std::tuple(4, 3, 0));
    EXPECT_EQ(match().opTeam.roster->lineupCount(), 25);
    EXPECT_EQ(match().myTeam.roster, before);

    told.accountID = 99;
    told.quickTeamTID = theirs;
    Hear(told, false);
    EXPECT_EQ(match().opTeam.quickTeamTID, 4) << "nobody of this room";
}

// A change that the server refused is taken back by what it tells next.
TEST_F(MatchRoom, TheServerKnowsBestWhoPlays) {
    match().ApplyTeam(FieldType::Away, Side(me, theirs));
    Net::E_MATCHROOM_USER_CHANGE told{.accountID = me, .quickTeamTID = mine, .teamTID = 3};
    told.players = Players(mine);
    std::swap(told.players.front().places, told.players[1].places);
    Hear(told, false);
    EXPECT_EQ(match().myTeam.quickTeamTID, mine);
    EXPECT_EQ(match().myTeam.roster->lineupCount(), 25);
    auto moved = match().myTeam.roster->FindCard(told.players.front().cardUID);
    EXPECT_EQ(moved->slotIndex(),
              moved->isPitcher() ? told.players.front().places.pitcherSlot : told.players.front().places.batterSlot);
}

TEST_F(MatchRoom, BothAreReadyOnceBothHaveSaidSo) {
    Hear(Net::E_MATCHROOM_READY{rival, 1}, false);
    Hear(Net::E_MATCHROOM_READY{99, 1}, false);
    EXPECT_FALSE(room().isMyTeamReady() || room().prepareInfo.isAllReady());
    Hear(Net::E_MATCHROOM_READY{me, 1}, false);
    EXPECT_TRUE(room().prepareInfo.isAllReady());
    Hear(Net::E_MATCHROOM_READY{me, 0}, false);
    EXPECT_FALSE(room().prepareInfo.isAllReady());
}

TEST_F(MatchRoom, ItsEndLeavesThePlayerAtHomeAlone) {
    Packet::Lock(Net::R_MATCHROOM_DESTROY::id);
    Hear(Net::E_MATCHROOM_DESTROY(), false);
    EXPECT_TRUE(match().myTeam.isHome() && match().myTeam.roster);
    EXPECT_FALSE(match().opTeam.roster);
    EXPECT_FALSE(Packet::IsLock(Net::R_MATCHROOM_DESTROY::id)) << "its answer won't come any more";
}

TEST_F(MatchRoom, WhoWaitsForAnOpponentHearsThatHeIsGone) {
    match().opTeam.Clear();
    match().foundFor = QuickMatch::Mode::vsUser;
    bool isTold = false;
    auto& news = DataGlobalProtocol::Received(Net::E_MATCHROOM_DESTROY::id);
    const int page = news.Add([&](const Net::Result& result) { isTold = result.isOK(); });
    Hear(Net::E_MATCHROOM_DESTROY(), false);
    news.Remove(page);
    EXPECT_TRUE(isTold);
    EXPECT_FALSE(room().isOpponentFound());
}

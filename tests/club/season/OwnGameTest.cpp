/*
 * Plays the club's own game of a round through the real requests and checks that the service keeps
 * what the game has done. The usual path is Begin, Open, PlayQuickly and FinishRound. Restart then
 * drops the running game and loads the season again, so a value that is the same before and after
 * it has been stored. Other tests send reports by hand or change the store directly, to see what
 * the service accepts and what it counts by itself.
 */
#include "tests/club/season/OwnGame.h"

#include "cards/club/MyClubInfo.h"
#include "match/data/Team.h"
#include "net/Request.h"
#include "protocol/packets/SeasonMatchPackets.h"

using namespace Net::GProtocol;

namespace {
struct OwnGame : WithOwnGame {
    // Counts the stack as the client knows it, not as the store has it. A stack that is gone
    // counts as 0.
    int64_t tickets() const {
        auto item = ItemManager::Inst().GetItemByUID(ticketUID);
        return item ? item->itemCount() : 0;
    }
};
}  // namespace

TEST_F(OwnGame, QuickOnesAreBookedAsTheyWerePlayed) {
    ASSERT_TRUE(Begin(6));
    for (int round = 0; round < 6; ++round) {
        ASSERT_TRUE(Open());
        // The ticket is taken when the game opens, not when it ends: the first of the six leaves
        // 5, the last leaves 0.
        EXPECT_EQ(tickets(), 5 - round);
        // Five starters take turns, so the sixth game (round 5) has pitcher 0 again.
        EXPECT_EQ(match().userTeamInfo()->startPitcherUID(), pitcher(round % 5)->cardUID);
        EXPECT_EQ(match().awayTeamRecentRecords.size(), size_t(round));
        PlayQuickly();
        // Noted before the round is finished, because FinishRound simulates the other games and
        // the result must still be the club's own afterwards.
        const int runs = match().gameResult.homeScore();
        ASSERT_TRUE(FinishRound());
        EXPECT_EQ(match().gameResult.homeScore(), runs) << "the result screen shows the club's game";
        EXPECT_GT(match().gameReward.addExpList.at(0).addExp, 0);
    }
    const auto seen = std::tuple(Counters(), league().userTeam()->ranking(), money(MoneyType::Gold),
                                 batter(0)->myClubInfo->training.exp, pitcher(0)->useStamina);

    ASSERT_TRUE(Restart());
    // Six rounds are booked, so the season stands at the seventh.
    EXPECT_EQ(league().roundNumber(), 7);
    EXPECT_EQ(std::tuple(Counters(), league().userTeam()->ranking(), money(MoneyType::Gold),
                         batter(0)->myClubInfo->training.exp, pitcher(0)->useStamina),
              seen);
    EXPECT_FALSE(Open()) << "no ticket is left";
    EXPECT_TRUE(Open(Match::PlayType::Simulation));
}

TEST_F(OwnGame, ItsPitchersAreAsTiredAsTheyLeftTheMound) {
    ASSERT_TRUE(Begin(1));
    ASSERT_TRUE(Open());
    std::map<int, std::pair<int, int>> seen, kept;
    // The pitchers are read in the callback because PlayQuickly destroys the match instance right
    // after it.
    PlayQuickly([&] {
        for (auto* each : Match::Instance::gameMgr->myTeam().pitchers)
            if (each) seen[each->playerBase->cardUID] = {int(each->useStamina), int(each->fatigue)};
    });
    ASSERT_TRUE(FinishRound());
    ASSERT_TRUE(Restart());
    for (auto& card : roster().GetMainRosterPlayers())
        if (seen.contains(card->cardUID)) kept[card->cardUID] = {int(card->useStamina), int(card->fatigue)};
    // The whole maps are compared, so a pitcher of the game who is missing from the main roster
    // fails the test too.
    EXPECT_EQ(kept, seen);
    // The starter must have spent something, or the comparison above could hold with nothing but
    // zeros.
    EXPECT_GT(pitcher(0)->useStamina, 0);
}

TEST_F(OwnGame, OneThatIsOverIsNeitherPlayedNorPaidForAgain) {
    ASSERT_TRUE(Begin(3));
    ASSERT_TRUE(Open());
    // The first restart comes while the game is open and not yet played. The service then refuses
    // a second opening and lets the first one be resumed.
    ASSERT_TRUE(Restart());
    EXPECT_FALSE(Open());
    EXPECT_TRUE(isMatchOpen(ResultOf(Net::A_SEASON_MATCH_START::id)));
    ASSERT_TRUE(Resume().isOK());
    EXPECT_TRUE(league().isQuickPlay());
    PlayQuickly();
    const auto score = std::pair(match().gameResult.awayScore(), match().gameResult.homeScore());

    // This time the game has ended but its round isn't booked. Resume reports it as over and still
    // brings the score, so FinishRound can book it without another game.
    ASSERT_TRUE(Restart());
    ASSERT_TRUE(isMatchOver(Resume()));
    EXPECT_EQ(std::pair(match().gameResult.awayScore(), match().gameResult.homeScore()), score);
    ASSERT_TRUE(FinishRound());
    const auto seen = Counters();
    ASSERT_TRUE(Restart());
    EXPECT_EQ(Counters(), seen);
    // Of three tickets one is gone, although the game was opened, refused, resumed and booked.
    EXPECT_EQ(tickets(), 2);
    EXPECT_FALSE(Resume().isServerOK());
}

TEST_F(OwnGame, AllThatTheClubAddsCountsInIt) {
    using enum MyClub::PlayerStatus;
    constexpr int coachOfClubOne = 11;
    ASSERT_TRUE(Begin(0));
    // What follows is written straight into the store, and the Restart after it is what brings it
    // to the client.
    store.Run("UPDATE season SET level = 6");
    store.Run("UPDATE card SET enhance = 3, trainings = 2, trained = '0102030102030102030102030102030102030102'");
    store.Run("INSERT INTO staff (account, post, tid, ends) VALUES (?, 0, ?, unixepoch() + 3600)", account(),
              coachOfClubOne);
    for (auto [type, itemTID] : {std::pair(1, 101), {2, 121}})
        store.Run("INSERT INTO teamWear (account, type, item) VALUES (?, ?, ?)", account(), type,
                  GiveItem(itemTID, 24));
    // This has to come after GiveItem, so that the things just given get their hour as well.
    store.Run("UPDATE item SET expires = unixepoch() + 3600");
    store.Run("INSERT INTO deckSlot (account, slot, deck) VALUES (?, 1, 1011)", account());
    ASSERT_TRUE(Restart());
    ASSERT_TRUE(Open(Match::PlayType::Play));

    auto expectSame = [](const PlayerBase& inMatch, const PlayerBase& card) {
        for (int stat = 0; stat < +PlayerDetailStat::Max; ++stat)
            EXPECT_EQ(inMatch.GetStat(PlayerDetailStat(stat)), card.GetStat(PlayerDetailStat(stat)))
                << NameOf(PlayerDetailStat(stat)) << " of " << card.cardTID();
    };
    for (auto& card : match().userTeamInfo()->players) expectSame(*card, *roster().FindCard(card->cardUID));
    // True if at least one player of the team has a bonus above 0 from that source. A player
    // without such a bonus has a null entry. The check is needed besides expectSame, which would
    // also hold if a source were missing on both sides.
    auto isFelt = [](const Match::TeamInfo& team, MyClub::PlayerStatus source) {
        return std::ranges::any_of(team.players, [=](auto& card) {
            auto* bonus = card->playerStatus[+source];
            return bonus && std::ranges::max(bonus->detailStats) > 0;
        });
    };
    for (auto source : {Training, Enhance, Attribute, HeadCoach, Uniform, Patch, TeamDeck})
        EXPECT_TRUE(isFelt(*match().userTeamInfo(), source)) << +source;
    // The opponent's cards are held against those that the season keeps for that team, as his own
    // were against the roster.
    auto opponent = match().teamMgr.GetAITeam();
    for (auto& card : opponent->players)
        expectSame(*card, *league().teamMgr.FindPlayer(opponent->teamTID, card->cardUID));
    for (auto source : {Training, TeamDeck}) EXPECT_TRUE(isFelt(*opponent, source)) << +source;
}

TEST_F(OwnGame, AReportThatCannotBeTrueChangesNothing) {
    using Report = Net::N_SEASON_INGAME_TURNEND;
    ASSERT_TRUE(Begin(0));
    ASSERT_TRUE(Open(Match::PlayType::Play));
    const int awayBatter = match().teamMgr.awayTeam()->GetLineupBatter(0)->cardTID();
    // The one good report: fifth inning, two runs. It is what must be left at the end.
    Report fifth;
    fifth.inning = 5;
    fifth.inningScore = 2;
    Net::Send(fifth);
    // Each of these spoils one thing in a copy of the good report: an inning that goes back or
    // lies past the twelfth, a value out of its range, or batter records that don't fit the game.
    for (auto spoil : std::initializer_list<std::function<void(Report&)>>{
             [](Report& told) { told.inning = 4; }, [](Report& told) { told.inning = 13; },
             [](Report& told) { told.inningType = 2; }, [](Report& told) { told.inningScore = -1; },
             [](Report& told) { told.count.outs = 4; }, [](Report& told) { told.batterIndex = 9; },
             [](Report& told) {
                 told.records.batters[0] = {{12345, 1, 1}};
             },
             [=](Report& told) {
                 told.records.batters[0] = {{awayBatter, 18, 1}};
             }}) {
        Report told = fifth;
        // Seven runs would show up in the final score if a spoiled report were taken. They are set
        // before spoil, so that the case with -1 runs isn't overwritten.
        told.inningScore = 7;
        spoil(told);
        Net::Send(told);
    }
    // The client claims the end while the game stands in the fifth inning, and the service goes by
    // its own state.
    Net::Send(Net::N_SEASON_MATCH_END{});
    Net::Request(Net::R_SEASON_MATCH_END{});
    EXPECT_EQ(Code(Net::A_SEASON_MATCH_END::id), Net::ReturnCode::E_SEASON_IS_EXISTS_MATCH) << "it isn't over";

    ASSERT_TRUE(Resume().isOK());
    EXPECT_EQ(match().gameLoader->playInning, 5);
    EXPECT_EQ(match().gameLoader->awayTeamInfo.score(), 2);
}

TEST_F(OwnGame, ADrawIsOverAfterTwelveInnings) {
    ASSERT_TRUE(Begin(0));
    ASSERT_TRUE(Open(Match::PlayType::Play));
    // No runs are set, so the game stands 0-0 after the third out of the twelfth inning's second
    // half.
    Net::N_SEASON_INGAME_TURNEND last;
    last.inning = 12;
    last.inningType = 1;
    last.count.outs = 3;
    Net::Send(last);
    ASSERT_TRUE(isMatchOver(Resume()));
    ASSERT_TRUE(FinishRound());
    ASSERT_TRUE(Restart());
    EXPECT_EQ(league().userTeam()->totalResult->drawCount, 1);
}

TEST_F(OwnGame, OnlyATicketPaysForAQuickOneAndTheServiceCountsThem) {
    ASSERT_TRUE(Begin(2));
    // Keeps the real ticket's number aside and puts an item of another kind in its place, so that
    // Open offers that as payment.
    const int tickets = std::exchange(ticketUID, GiveItem(30, 1));
    EXPECT_FALSE(Open());
    ticketUID = 0;
    EXPECT_FALSE(Open());

    ticketUID = tickets;
    // Only the store learns of the nine. The client still believes in two, so the 8 after opening
    // shows that the count comes from the service and not from 2 - 1.
    store.Run("UPDATE item SET count = 9 WHERE uid = ?", ticketUID);
    ASSERT_TRUE(Open());
    EXPECT_EQ(this->tickets(), 8);
}

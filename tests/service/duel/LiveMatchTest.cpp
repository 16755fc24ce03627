#include "service/duel/LiveMatch.h"

#include <gmock/gmock.h>

#include "protocol/packets/InvitationPackets.h"
#include "protocol/packets/LoginPackets.h"
#include "protocol/packets/Outcome.h"
#include "service/duel/QuickRoom.h"
#include "service/duel/Rooms.h"
#include "service/matches/KeptMatches.h"
#include "service/missions/Missions.h"
#include "tests/runtime/TemporaryFolder.h"
#include "tests/service/duel/Rivals.h"
#include "tests/service/duel/ScriptedGame.h"

using namespace Service::Duel;
using enum Net::ReturnCode;

namespace {
struct LiveMatchTest : WithRivals {
    using WithRivals::WithRivals;
    static constexpr double aWholeMatch = 600;
    Rival kim = Enter("kim"), lee = Enter("lee");

    void Begin(unsigned seed) {
        kim.Search(), lee.Search();
        ASSERT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
        const std::pair<Rival*, int> both[] = {{&kim, 11}, {&lee, 12}};
        for (auto [rival, team] : both) ASSERT_EQ(TakeSeat(*rival), S_SUCCESS);
        for (auto [rival, team] : both) ASSERT_EQ(BringTeam(*rival, team), S_SUCCESS);
        for (auto [rival, team] : both)
            ASSERT_EQ(Ask<Net::A_MATCHROOM_READY>(*rival->seat, Net::R_MATCHROOM_READY{1}), S_SUCCESS);
        games[home].emplace(*kim.seat, home, seed), games[away].emplace(*lee.seat, away, seed + 1);
        for (auto& game : games) game->Load();
        server.playedAhead = aWholeMatch;
    }

    enum Leaving { Stays, HangsUp, FallsSilent, TalksNonsense };
    // Until nothing more happens. Lee leaves once he has heard so many packets.
    void Play(Leaving leaving = Stays, int packetsUntilThen = 0) {
        for (int quiet = 0; quiet < 400; ++quiet) {
            server.Serve(0);
            if (quiet % 100 == 99) server.skippedSeconds += 61;
            if (quiet % 50 == 49 && leaving == TalksNonsense && !games[away])
                lee.seat->Send(Net::N_MATCH_STATUS{+Net::MatchStatus::Wait});  // nobody has asked him that
            if (auto packet = kim.seat->Take()) {
                games[home]->Hear(*packet);
                if (games[home]->lastHeard != Net::E_MATCH_LATENCY::id) quiet = 0;
            }
            if (!games[away]) continue;
            if (auto packet = lee.seat->Take()) {
                games[away]->Hear(*packet);
                quiet = 0;
                --packetsUntilThen;
            }
            if (leaving == Stays || packetsUntilThen > 0) continue;
            games[away].reset();
            if (leaving == HangsUp) lee.seat.reset();
        }
    }
    void PlayUntilLeeHasHeard(int packets) {
        PlayWhile([&] { return leeHeard < packets; });
    }
    void PlayUntilKimHasHeard(int packets) {
        PlayWhile([&] { return kimHeard < packets; });
    }
    void PlayWhile(const std::function<bool()>& isEarly) {
        kimHeard = leeHeard = 0;
        for (int quiet = 0; quiet < 400 && isEarly(); ++quiet) {
            quiet % 100 < 99 ? void(server.Serve(0)) : Pass(1);
            if (auto packet = kim.seat->Take()) {
                games[home]->Hear(*packet);
                ++kimHeard;
                quiet = 0;
            }
            if (!games[away]) continue;
            if (auto packet = lee.seat->Take()) {
                games[away]->Hear(*packet);
                ++leeHeard;
                quiet = 0;
            }
        }
    }
    int KimsLead() const {
        int lead = 0;
        for (auto& half : games[home]->result->scores) lead += half.inningType == home ? half.runs : -half.runs;
        return lead;
    }
    // What the lobby says to who comes there while his match goes on without him.
    using Told = Net::E_QUICKMATCH_EXERCISE_INVITE;
    std::optional<Told> ComeToLobby(Rival& rival) {
        std::optional<Told> offer;
        news.clear();
        rival.game.Send(Net::N_MAINSCENE_LOGIN_EVENT());
        rival.game.Send(Net::R_QUICKMATCH_RECORDS());  // whose answer is the last that he hears
        while (auto packet = rival.game.Next(&server)) {
            PacketRead body(packet->body);
            if (packet->id == Net::A_QUICKMATCH_RECORDS::id) break;
            if (packet->id != Told::id) continue;
            const Told told = ReadFields<Told>(body);
            const bool leadsBack = told.modeType == Told::BackToMatch || told.modeType == Told::Won;
            leadsBack ? void(offer = told) : news.push_back(told.modeType);
        }
        return offer;
    }
    void DropOut(Rival& rival, Side side) { games[side].reset(), rival.seat.reset(); }
    void TakeSeatAgain(Rival& rival) {
        ASSERT_TRUE(ComeToLobby(rival));
        ASSERT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_ANSWER>(rival.game, Net::R_QUICKMATCH_EXERCISE_ANSWER{1}), S_SUCCESS);
        ASSERT_TRUE(HearsOfMatch(rival));
        ASSERT_EQ(TakeSeat(rival), S_SUCCESS);
    }
    // The other one hears that he has won.
    void GiveUp(Side quitter) {
        Rival &leaves = quitter == home ? kim : lee, &stays = quitter == home ? lee : kim;
        leaves.game.Send(Net::N_ACCOUNT_INGAME_QUIT());
        for (int i = 0; i < 20; ++i) server.Serve(0);
        DropOut(leaves, quitter);
        Pass(2);
        for (int quiet = 0; quiet < 200; ++quiet) {
            server.Serve(0);
            if (auto packet = stays.seat->Take()) {
                games[Other(quitter)]->Hear(*packet);
                quiet = 0;
            }
        }
    }
    // From the lobby into his match, whose room stands as he has left it.
    void GoBack(Rival& rival, Side side) {
        ReturnToRoom(rival, side);
        games[side].emplace(*rival.seat, side, 77u);
        games[side]->Load();
    }
    void ReturnToRoom(Rival& rival, Side side) {
        TakeSeatAgain(rival);
        Pass(2);
        ASSERT_TRUE(Hears<Net::E_NETWORKMATCH_LOAD_USERLINEUP_DATA>(*rival.seat));
        ASSERT_EQ(BringTeam(rival, 11), S_SUCCESS) << "what his room begins with";
        auto told = Hears<Net::E_NETWORKMATCH_MATCH_ENTER>(*rival.seat);
        ASSERT_TRUE(told && told->teams[side].accountID == rival.account);
        EXPECT_EQ(told->teams[away].quickTeamTID, 12) << "the teams are those of the match";
        for (int ready = 0; ready < 2; ++ready) ASSERT_TRUE(Hears<Net::E_MATCHROOM_READY>(*rival.seat));
    }
    int GamesOf(const Rival& rival, const char* what) {
        return store
            .Value<int>(std::string("SELECT ") + what + " FROM quickMatchTally WHERE account = ? AND opponent = 1",
                        rival.account)
            .value_or(0);
    }
    int TimesDone(const Rival& rival, MissionType what) {
        int times = 0;
        server.As(rival.account, [&](Service::Session& player) { times = Service::Missions::Done(player, what); });
        return times;
    }

    static auto CountOf(Scorebook book) {
        if (book.isHalfOver()) book.ChangeHalf();
        return std::tuple(book.standing.inning, book.standing.isBottom, book.standing.outCount, book.score(away),
                          book.score(home), book.strikes, book.balls, book.teams[book.batting()].battingIndex,
                          Service::KeptMatches::Stored(book.Records()));
    }
    // What the store has of it, once a batter is up.
    std::optional<Scorebook> KeptBook() {
        const auto written = store.Value<std::string>("SELECT book FROM duel WHERE book IS NOT NULL");
        if (!written) return {};
        const Bytes bytes(written->begin(), written->end());
        PacketRead packet(bytes);
        FieldReader reader(packet);
        Scorebook kept = Book();
        kept.Fields(reader);
        return kept;
    }
    const Scorebook& Book() { return server.The<Rooms>().With(kim.account)->match->book; }
    int Games() { return store.Value<int>("SELECT count(*) FROM quickMatchGame").value_or(0); }

    BothSides<std::optional<ScriptedGame>> games;
    int kimHeard = 0, leeHeard = 0;
    std::vector<uint8_t> news;  // in the lobby
};

// The service begins anew with what it had written when it was killed.
class NextRun : TemporaryFolder {
    struct Match : LiveMatchTest {
        using LiveMatchTest::LiveMatchTest;
        void TestBody() override {}
    };

public:
    explicit NextRun(LiveMatchTest& killed) {
        killed.store.Run("VACUUM INTO ?", path + "/service.db");
        match.emplace(path + "/service.db");
    }
    Match* operator->() { return &*match; }

private:
    std::optional<Match> match;
};
}  // namespace

TEST_F(LiveMatchTest, IsPlayedToItsEndAndBookedOnce) {
    int64_t exp = 0;
    for (unsigned seed = 0; seed < 20; seed += 2) {
        SCOPED_TRACE(seed);
        Begin(seed);
        Play();
        ASSERT_TRUE(games[home]->result && games[away]->result)
            << +games[home]->lastHeard << ", " << +games[away]->lastHeard;
        EXPECT_EQ(GamesOf(kim, "win + draw + lose"), int(seed / 2 + 1));
        EXPECT_EQ(GamesOf(lee, "win"), GamesOf(kim, "lose"));
        EXPECT_GE(games[home]->result->inning, 9);
        kim.seat.reset(), lee.seat.reset();
        auto paid = Hears<Net::E_NETWORKMATCH_MATCH_END_QUICKMATCH>(kim.game);
        ASSERT_TRUE(paid && paid->rewards.size() == 1);
        EXPECT_EQ(paid->rewards[0].value, KimsLead() > 0 ? 60 : KimsLead() < 0 ? 30 : 45);
        EXPECT_EQ(paid->accountExp, exp += paid->rewards[0].value);
        Pass(2);
    }
}

TEST_F(LiveMatchTest, WhoeverStaysFinishesIt) {
    int matches = 0, timesBehind = 0;
    for (Leaving leaving : {HangsUp, FallsSilent, TalksNonsense})
        for (int packets : {0, 1, 3, 5, 6, 8, 9, 10, 11, 14, 23, 60, 200}) {
            SCOPED_TRACE(testing::Message() << (leaving == HangsUp       ? "gone"
                                                : leaving == FallsSilent ? "silent"
                                                                         : "nonsense")
                                            << " after " << packets);
            Begin(unsigned(packets));
            Play(leaving, packets);
            ASSERT_TRUE(games[home]->result) << +games[home]->lastHeard;
            ++matches;
            EXPECT_EQ(GamesOf(kim, "win + draw + lose"), matches);
            EXPECT_EQ(GamesOf(lee, "lose"), matches) << "he left";
            EXPECT_EQ(GamesOf(kim, "win"), matches) << "whatever the score";
            timesBehind += KimsLead() < 0;
            kim.seat.reset(), lee.seat.reset();
            Pass(2);
        }
    EXPECT_GT(timesBehind, 0);
}

TEST_F(LiveMatchTest, WhoGivesUpHasLostAndTheOtherHasWon) {
    constexpr int expForWin = 60;
    int matches = 0;
    for (Side quitter : {away, home})
        for (Side ahead : {away, home})
            for (int packets : {0, 2, 9, 60, 100}) {
                SCOPED_TRACE(testing::Message() << (quitter == home ? "kim" : "lee") << " after " << packets << ", "
                                                << (ahead == home ? "kim" : "lee") << " ahead");
                Rival &leaves = quitter == home ? kim : lee, &stays = quitter == home ? lee : kim;
                const int wins = GamesOf(stays, "win"), defeats = GamesOf(leaves, "lose");
                Begin(unsigned(packets));
                games[ahead]->winsHigh = true;
                PlayUntilLeeHasHeard(packets);
                GiveUp(quitter);
                ASSERT_TRUE(games[Other(quitter)]->result) << "at once: he needn't play on against the computer";
                EXPECT_EQ(GamesOf(stays, "win"), wins + 1);
                EXPECT_EQ(GamesOf(leaves, "lose"), defeats + 1);
                EXPECT_EQ(Games(), 2 * ++matches);
                stays.seat.reset();
                auto paid = Hears<Net::E_NETWORKMATCH_MATCH_END_QUICKMATCH>(stays.game);
                ASSERT_TRUE(paid && paid->rewards.size() == 1);
                EXPECT_GT(paid->rewards[0].value, 0);
                EXPECT_LT(paid->rewards[0].value, expForWin) << "of what was played";
                Pass(2);
            }
    EXPECT_EQ(GamesOf(kim, "win + draw + lose"), matches);
    EXPECT_EQ(GamesOf(kim, "win"), GamesOf(lee, "lose"));
}

// His line may end before the word reaches the service.
TEST_F(LiveMatchTest, WhoStaysHearsAtOnceThatTheOtherHasGivenUp) {
    Begin(5);
    PlayUntilLeeHasHeard(60);
    DropOut(lee, away);
    for (int i = 0; i < 20; ++i) server.Serve(0);
    lee.game.Send(Net::N_ACCOUNT_INGAME_QUIT());
    Pass(3);
    const auto told = Hears<Net::E_PLAYER_STATUS>(*kim.seat);
    ASSERT_TRUE(told);
    EXPECT_TRUE(told->hasAwayForfeited);
}

TEST_F(LiveMatchTest, MissionsAskForHalfOfAMatchThatWasGivenUp) {
    for (auto [inning, times] : {std::pair(6, 0), {8, 1}}) {  // of four that begin with the sixth
        SCOPED_TRACE(inning);
        Begin(5);
        PlayWhile([&] { return Book().standing.inning < inning; });
        GiveUp(away);
        ASSERT_TRUE(games[home]->result);
        EXPECT_EQ(TimesDone(kim, MissionType::WinMatch), times);
        for (auto* rival : {&kim, &lee}) EXPECT_EQ(TimesDone(*rival, MissionType::PlayMatch), times) << rival->login;
        kim.seat.reset();
        Pass(2);
    }
}

TEST_F(LiveMatchTest, WhoLoadsAsItEndsHearsWhatWasBooked) {
    Begin(5);
    PlayUntilLeeHasHeard(60);
    DropOut(lee, away);
    PlayUntilKimHasHeard(30);
    ReturnToRoom(lee, away);
    Play();
    ASSERT_TRUE(games[home]->result);
    DropOut(kim, home);  // on to his results
    Pass(1);
    lee.seat->Send(Net::N_PLAYER_STATUS{+Net::MatchPlayerStatus::Loading});
    const auto told = Hears<Net::E_PLAYER_STATUS>(*lee.seat);
    ASSERT_TRUE(told);
    EXPECT_FALSE(told->hasHomeForfeited);
}

TEST_F(LiveMatchTest, WhoComesBackToAMatchThatWasGivenUpHasWon) {
    Begin(5);
    games[away]->winsHigh = true;
    PlayUntilLeeHasHeard(60);
    DropOut(kim, home);
    lee.game.Send(Net::N_ACCOUNT_INGAME_QUIT());
    Pass(5);
    lee.seat.reset(), games[away].reset();
    EXPECT_EQ(Games(), 0);
    const auto offer = ComeToLobby(kim);
    ASSERT_TRUE(offer);
    EXPECT_EQ(offer->modeType, Told::Won) << "there is nothing left to give up";
    GoBack(kim, home);
    Play();
    ASSERT_TRUE(games[home]->result);
    EXPECT_EQ(GamesOf(kim, "win"), 1);
    EXPECT_EQ(GamesOf(lee, "lose"), 1);
}

TEST_F(LiveMatchTest, WhoHasLostHisLinePlaysOn) {
    for (int packets : {1, 9, 60, 200}) {
        SCOPED_TRACE(packets);
        Begin(unsigned(packets));
        PlayUntilLeeHasHeard(packets);
        games[away].reset(), lee.seat.reset();
        PlayUntilKimHasHeard(30);
        auto offer = ComeToLobby(lee);
        ASSERT_TRUE(offer);
        EXPECT_EQ(offer->accountName, *store.Value<std::string>("SELECT name FROM account WHERE id = ?", kim.account));
        GoBack(lee, away);
        Play();
        ASSERT_TRUE(games[home]->result && games[away]->result);
        EXPECT_EQ(store.Value<int>("SELECT sum(hasLeft) FROM quickMatchGame"), 0);
        EXPECT_EQ(GamesOf(lee, "win"), GamesOf(kim, "lose"));
        kim.seat.reset(), lee.seat.reset();
        for (Rival* rival : {&kim, &lee})
            ASSERT_TRUE(Hears<Net::E_NETWORKMATCH_MATCH_END_QUICKMATCH>(rival->game)) << rival->login;
        Pass(2);
        EXPECT_FALSE(ComeToLobby(lee));
    }
    EXPECT_EQ(GamesOf(kim, "win + draw + lose"), 4);
    EXPECT_EQ(GamesOf(lee, "win + draw + lose"), 4);
}

TEST_F(LiveMatchTest, WhoComesBackPlaysFromTheNextPitch) {
    for (int packets : {60, 75, 90, 105}) {
        SCOPED_TRACE(packets);
        Begin(unsigned(packets));
        PlayUntilLeeHasHeard(packets);
        DropOut(lee, away);
        PlayUntilKimHasHeard(30);
        GoBack(lee, away);
        bool isPlaying = false;
        int pitches = 0;
        for (int quiet = 0; quiet < 400 && !isPlaying; ++quiet) {
            server.Serve(0);
            if (auto packet = kim.seat->Take()) {
                games[home]->Hear(*packet);
                quiet = 0;
            }
            const auto packet = lee.seat->Take();
            if (!packet) continue;
            quiet = 0;
            PacketRead body(packet->body);
            pitches += packet->id == Net::E_MATCH_THROW::id;
            isPlaying = packet->id == Net::E_PLAYER_STATUS::id &&
                        ReadFields<Net::E_PLAYER_STATUS>(body).away == +Net::MatchPlayerStatus::Play;
            games[away]->Hear(*packet);
        }
        EXPECT_TRUE(isPlaying);
        EXPECT_LE(pitches, 1);
        Play();
        ASSERT_TRUE(games[home]->result && games[away]->result);
        kim.seat.reset(), lee.seat.reset();
        Pass(2);
    }
}

TEST_F(LiveMatchTest, TwoWhoHaveLostTheirLinesPlayOn) {
    int matches = 0;
    for (int packets : {0, 1, 9, 60, 200}) {
        SCOPED_TRACE(packets);
        Begin(unsigned(packets));
        PlayUntilLeeHasHeard(packets);
        DropOut(lee, away), DropOut(kim, home);
        Pass(300);
        TakeSeatAgain(kim);
        DropOut(kim, home);  // while his game loads
        GoBack(lee, away);
        for (int quiet = 0; quiet < 100; ++quiet) {  // he plays alone for a while
            server.Serve(0);
            if (auto packet = lee.seat->Take()) games[away]->Hear(*packet);
        }
        GoBack(kim, home);
        Play();
        ASSERT_TRUE(games[home]->result && games[away]->result);
        EXPECT_EQ(store.Value<int>("SELECT sum(hasLeft) FROM quickMatchGame"), 0);
        EXPECT_EQ(Games(), 2 * ++matches);
        DropOut(kim, home), DropOut(lee, away);
        Pass(2);
    }
}

TEST_F(LiveMatchTest, NobodyHasLostAMatchThatHasRestedTooLong) {
    constexpr int patience = 601;
    Begin(5);
    PlayUntilLeeHasHeard(60);
    DropOut(kim, home), DropOut(lee, away);
    Pass(patience);
    EXPECT_EQ(Games(), 0);
    for (Rival* rival : {&kim, &lee}) {
        EXPECT_FALSE(ComeToLobby(*rival));
        EXPECT_THAT(news, testing::ElementsAre(Told::BrokenOff));
    }

    Begin(5);
    PlayUntilLeeHasHeard(60);
    DropOut(kim, home);
    lee.game.Send(Net::N_ACCOUNT_INGAME_QUIT());
    Pass(5);
    EXPECT_TRUE(ComeToLobby(kim)) << "it waits for him, though lee has given up";
    Pass(patience);
    EXPECT_EQ(GamesOf(lee, "lose"), 1);
    EXPECT_EQ(Games(), 1) << "nothing of kim's";
}

TEST_F(LiveMatchTest, AnotherMatchThatIsLeftDoesNotGiveItUp) {
    Begin(5);
    PlayUntilLeeHasHeard(60);
    DropOut(lee, away);
    Pass(2);
    lee.game.Send(Net::N_QUICKMATCH_AI_MATCH_START{0, 11, 12});
    lee.game.Send(Net::N_ACCOUNT_INGAME_QUIT());
    EXPECT_TRUE(ComeToLobby(lee));
    lee.game.Send(Net::N_QUICKMATCH_AI_MATCH_START{0, 11, 12});  // from which his game breaks off
    EXPECT_TRUE(ComeToLobby(lee));
    lee.game.Send(Net::N_ACCOUNT_INGAME_QUIT());  // as the lobby has offered
    EXPECT_FALSE(ComeToLobby(lee));
}

TEST_F(LiveMatchTest, WhoHasGivenUpIsFreeAndHasLost) {
    Begin(5);
    PlayUntilLeeHasHeard(20);
    lee.game.Send(Net::N_ACCOUNT_INGAME_QUIT());
    EXPECT_FALSE(ComeToLobby(lee)) << "before anything else is known of it";
    games[away].reset(), lee.seat.reset();
    Pass(2);
    EXPECT_FALSE(ComeToLobby(lee));
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_RANDOM_Q_JOIN>(lee.game, Net::R_QUICKMATCH_RANDOM_Q_JOIN{11, 2}), S_SUCCESS);
    Play();
    ASSERT_TRUE(games[home]->result);
    EXPECT_EQ(GamesOf(lee, "lose"), 1);
}

// His first look may be too early: it is booked once the ball is dead.
TEST_F(LiveMatchTest, WhoGivesUpReadsItInHisRecordsUnasked) {
    auto readsDefeats = [this] {
        const auto told = Hears<Net::Outcome<Net::A_QUICKMATCH_RECORDS>>(lee.game);
        return told ? told->event.modes[QuickRoom::AgainstAnybody].tally.lose : -1;
    };
    Begin(5);
    PlayUntilLeeHasHeard(20);
    lee.game.Send(Net::R_QUICKMATCH_RECORDS());
    EXPECT_EQ(readsDefeats(), 0);
    GiveUp(away);
    EXPECT_EQ(readsDefeats(), 1);
}

TEST_F(LiveMatchTest, WhoDoesNotComeBackHearsWhatBecameOfIt) {
    Begin(5);
    Play(HangsUp, 20);
    ASSERT_TRUE(games[home]->result);
    EXPECT_EQ(GamesOf(lee, "lose"), 1);
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_ANSWER>(lee.game, Net::R_QUICKMATCH_EXERCISE_ANSWER{1}),
              E_QUICKMATCH_NOT_FOUND_MATCH);
    EXPECT_FALSE(ComeToLobby(lee));
    EXPECT_THAT(news, testing::ElementsAre(Told::EndedWithoutHim));
    ComeToLobby(lee);
    EXPECT_THAT(news, testing::IsEmpty()) << "once";
}

TEST_F(LiveMatchTest, WhoHasSeenTheLastPlayHasPlayedToTheEnd) {
    for (Leaving leaving : {HangsUp, FallsSilent})
        for (unsigned seed : {1, 5, 9}) {
            SCOPED_TRACE(testing::Message() << leaving << ", " << seed);
            Begin(seed);
            games[seed % 2 ? away : home]->winsHigh = true;
            PlayWhile([&] { return !Book().isGameOver(); });
            games[away].reset();
            if (leaving == HangsUp) lee.seat.reset();
            Play();
            ASSERT_TRUE(games[home]->result);
            lee.seat.reset(), kim.seat.reset();
            Pass(2);
            ComeToLobby(lee);
            EXPECT_THAT(news, testing::Not(testing::Contains(Told::EndedWithoutHim)));
        }
    EXPECT_EQ(Games(), 2 * 2 * 3);
    EXPECT_EQ(store.Value<int>("SELECT sum(hasLeft) FROM quickMatchGame"), 0);
    EXPECT_EQ(GamesOf(lee, "win"), GamesOf(kim, "lose"));
    EXPECT_GT(GamesOf(lee, "win"), 0);
}

TEST_F(LiveMatchTest, OutlivesItsService) {
    Begin(9);
    for (int packets : {0, 25, 80, 100}) {
        SCOPED_TRACE(packets);
        PlayUntilLeeHasHeard(packets);
        NextRun next(*this);
        ASSERT_TRUE(next->ComeToLobby(next->kim));
        EXPECT_EQ(CountOf(next->Book()), CountOf(server.The<Rooms>().With(kim.account)->match->BookSoFar()))
            << "nobody takes a pitch back";
        next->GoBack(next->kim, home);
        next->PlayUntilKimHasHeard(20);
        ASSERT_TRUE(next->ComeToLobby(next->lee));
        next->GoBack(next->lee, away);
        next->Play();
        ASSERT_TRUE(next->games[home]->result && next->games[away]->result);
        EXPECT_EQ(next->Games(), 2);
        EXPECT_EQ(next->GamesOf(next->lee, "win"), next->GamesOf(next->kim, "lose"));
        EXPECT_FALSE(NextRun(*next.operator->())->ComeToLobby(next->kim)) << "it is booked";
    }
}

TEST_F(LiveMatchTest, EndsNoSoonerThanItCanHaveBeenPlayed) {
    Begin(9);
    auto isGoingOn = [&] { return !games[home]->result; };
    server.playedAhead = -aWholeMatch;
    PlayWhile(isGoingOn);
    EXPECT_TRUE(isGoingOn());
    server.playedAhead = aWholeMatch;
    PlayWhile(isGoingOn);
    EXPECT_FALSE(isGoingOn());
}

TEST_F(LiveMatchTest, IsKeptAtEachMomentAsItStands) {
    Begin(9);
    PlayWhile([&] {
        const auto kept = KeptBook();
        if (!kept) return !games[home]->result;
        const Scorebook seen = server.The<Rooms>().With(kim.account)->match->BookSoFar();
        EXPECT_EQ(CountOf(*kept), CountOf(seen)) << "after " << leeHeard << " packets";
        return !HasFailure();
    });
    EXPECT_TRUE(games[home]->result);
}

TEST_F(LiveMatchTest, IsKeptWithWhatOnlyItsFieldHasSeen) {
    using namespace Net;
    Begin(9);
    PlayWhile([&] { return games[home]->lastHeard != E_MATCH_THROW::id; });
    const Side batting = Book().batting();
    Net::N_MATCH_SITUATION told;
    told.situations = {{.cardTID = Book().teams[batting].batter(), .situation = +Match::GameSituationType::SB}};
    auto tell = [&](const auto& news) {
        (batting == home ? lee : kim).seat->Send(news);
        for (int i = 0; i < 20; ++i) server.Serve(0);
    };
    tell(told);
    EXPECT_EQ(KeptBook()->CountOf(batting, BatterRecordType::StealSuccess), 1);
    tell(Net::N_MATCH_DEFENDER_ERROR{Book().teams[Book().fielding()].pitcher()});
    EXPECT_EQ(KeptBook()->CountOf(Book().fielding(), PitcherRecordType::PError), 1) << "while the ball is alive";
}

TEST_F(LiveMatchTest, IsKeptWithItsSubstitutes) {
    Begin(9);
    games[home]->missesPitches = 1;
    PlayWhile([&] { return games[home]->lastHeard != Net::E_MATCH_PREPARE2THROW::id; });
    const Scorebook::Team& team = Book().teams[home];
    const auto fresh = std::ranges::find_if(team.players, [](auto& entry) {
        constexpr int rotation = 5;
        const int slot = entry.second.places.pitcherSlot;
        return slot >= rotation && slot != Net::MATCH_PLACES::none;
    });
    ASSERT_NE(fresh, team.players.end());
    const int reliever = fresh->first;
    kim.seat->Send(Net::N_MATCH_PAUSE{.isPause = true});
    kim.seat->Send(Net::N_MATCH_PLAYER_CHANGE{.changes = {{team.pitcher(), reliever}}});
    ASSERT_TRUE(Hears<Net::E_MATCH_PAUSE>(*kim.seat));
    for (int i = 0; i < 20; ++i) server.Serve(0);
    EXPECT_EQ(team.pitcher(), reliever);
    EXPECT_EQ(KeptBook()->teams[home].pitcher(), reliever);
}

TEST_F(LiveMatchTest, WhoFindsBackFirstWaitsForTheOther) {
    constexpr int someSteps = 30, longestWait = 61;
    Begin(9);
    PlayUntilLeeHasHeard(100);
    for (bool isOtherComing : {true, false}) {
        SCOPED_TRACE(isOtherComing);
        NextRun next(*this);
        next->GoBack(next->kim, home);
        next->PlayUntilKimHasHeard(someSteps);
        EXPECT_LT(next->kimHeard, someSteps) << "the computer would take the other's turn at bat";
        isOtherComing ? next->GoBack(next->lee, away) : next->Pass(longestWait);
        next->PlayUntilKimHasHeard(someSteps);
        EXPECT_EQ(next->kimHeard, someSteps);
    }
}

TEST_F(LiveMatchTest, WhoNeverComesBackToAServiceThatWasKilledHasNotLost) {
    constexpr int patience = 601;
    Begin(9);
    PlayUntilLeeHasHeard(100);
    {
        NextRun next(*this);
        ASSERT_TRUE(next->ComeToLobby(next->kim));
        next->Pass(patience);
        EXPECT_EQ(next->Games(), 0);
        for (Rival* rival : {&next->kim, &next->lee}) {
            EXPECT_FALSE(next->ComeToLobby(*rival));
            EXPECT_THAT(next->news, testing::ElementsAre(Told::BrokenOff));
        }
    }
    {
        NextRun next(*this);
        ASSERT_TRUE(next->ComeToLobby(next->kim));
        next->GoBack(next->kim, home);
        next->TakeSeatAgain(next->lee);
        next->DropOut(next->lee, away);  // while his game loads
        next->Play();
        EXPECT_EQ(next->GamesOf(next->kim, "win + draw + lose"), 1);
        EXPECT_EQ(next->Games(), 1) << "nothing of lee's";
    }
    DropOut(kim, home);
    lee.game.Send(Net::N_ACCOUNT_INGAME_QUIT());
    for (int i = 0; i < 20; ++i) server.Serve(1);
    NextRun next(*this);
    EXPECT_FALSE(next->ComeToLobby(next->lee)) << "he has given it up";
    next->Pass(patience);
    EXPECT_EQ(next->GamesOf(next->lee, "lose"), 1);
    EXPECT_EQ(next->Games(), 1);
}

TEST_F(LiveMatchTest, WhoseServiceIsKilledAsItEndsHearsOfItLater) {
    Begin(2);
    Play();
    {
        NextRun next(*this);
        for (Rival* rival : {&next->kim, &next->lee}) {
            EXPECT_FALSE(next->ComeToLobby(*rival));
            EXPECT_THAT(next->news, testing::ElementsAre(Told::Ended));
            EXPECT_EQ(next->GamesOf(*rival, "win + draw + lose"), 1);
        }
    }
    DropOut(kim, home), DropOut(lee, away);
    Pass(2);
    for (Rival* rival : {&kim, &lee}) {
        ComeToLobby(*rival);
        EXPECT_THAT(news, testing::IsEmpty()) << "his match has told him";
    }
}

TEST_F(LiveMatchTest, WhoseHostClosesHisGameOverTheLastPlayFindsItBooked) {
    Begin(2);
    PlayWhile([&] { return !server.The<Rooms>().With(kim.account)->match->BookSoFar().isGameOver(); });
    ASSERT_EQ(Games(), 0);
    NextRun next(*this);
    for (Rival* rival : {&next->kim, &next->lee}) {
        EXPECT_FALSE(next->ComeToLobby(*rival));
        EXPECT_THAT(next->news, testing::ElementsAre(Told::Ended));
        EXPECT_EQ(next->GamesOf(*rival, "win + draw + lose"), 1);
    }
}

TEST_F(LiveMatchTest, OneThatCantBeReadAnyMoreIsBrokenOff) {
    for (const char* damage : {"UPDATE duel SET room = x'00'", "UPDATE duel SET book = x'00'"}) {
        SCOPED_TRACE(damage);
        Begin(9);
        PlayUntilLeeHasHeard(60);
        store.Run(damage);
        NextRun next(*this);
        for (Rival* rival : {&next->kim, &next->lee}) {
            EXPECT_FALSE(next->ComeToLobby(*rival));
            EXPECT_THAT(next->news, testing::ElementsAre(Told::BrokenOff));
        }
        EXPECT_EQ(next->store.Value<int>("SELECT count(*) FROM duel"), 0);
        next->Begin(3);
        DropOut(kim, home), DropOut(lee, away);
        for (Rival* rival : {&kim, &lee}) rival->game.Send(Net::N_ACCOUNT_INGAME_QUIT());
        Pass(5);
    }
}

TEST_F(LiveMatchTest, WhoWalksOneAfterTheOtherIsWarnedInTime) {
    constexpr int limit = 4, ballsOfAWalk = 4;
    Begin(1);
    Rival* const rivals[] = {&lee, &kim};  // kim pitches first
    BothSides<std::vector<std::pair<bool, int>>> told;
    for (auto& game : games) game->onlySeesBalls = true;
    auto isPunished = [](auto& words) { return !words.empty() && words.back().first; };
    auto playUntil = [&](auto isDone) {
        for (int quiet = 0, turns = 0; quiet < 400 && !isDone(); ++quiet) {
            server.Serve(0);
            for (Side side : {away, home}) {
                auto packet = rivals[side]->seat->Take();
                if (!packet) continue;
                quiet = 0;
                PacketRead body(packet->body);
                if (packet->id == Net::E_BM_USER_OUT::id) {
                    const auto news = ReadFields<Net::E_BM_USER_OUT>(body);
                    told[side].emplace_back(news.isPenalty, news.walksInARow);
                } else if (side == home && games[home]->onlySeesBalls && packet->id == Net::E_MATCH_STATUS::id &&
                           ReadFields<Net::E_MATCH_STATUS>(body).status == +Net::MatchStatus::TurnEnd) {
                    ASSERT_EQ(int(told[home].size()), ++turns / ballsOfAWalk) << "his game tells him as the turn ends";
                }
                games[side]->Hear(*packet);
            }
        }
    };
    playUntil([&] { return std::ranges::all_of(told, isPunished); });
    EXPECT_THAT(told[home], testing::ElementsAre(std::pair(false, 1), std::pair(false, 2), std::pair(false, 3),
                                                 std::pair(false, limit), std::pair(true, limit)));
    EXPECT_THAT(told[away], testing::ElementsAre(std::pair(true, limit)));

    for (auto& game : games) game->onlySeesBalls = false;
    playUntil([&] { return !told[home].back().first; });
    EXPECT_EQ(told[home].back(), std::pair(false, 0)) << "the half inning is over";
}

// His own game would let him do none of this for ever.
TEST_F(LiveMatchTest, NobodyHoldsUpAMatchForEver) {
    const std::pair<const char*, void (*)(ScriptedGame&)> ways[] = {
        {"only balls", [](ScriptedGame& game) { game.onlySeesBalls = true; }},
        {"only pick-offs", [](ScriptedGame& game) { game.onlyPicksOff = true; }},
        {"only home runs", [](ScriptedGame& game) { game.onlyHitsHomeRuns = true; }},
    };
    for (auto& [how, hold] : ways) {
        SCOPED_TRACE(how);
        Begin(7);
        hold(*games[away]);
        Play();
        EXPECT_TRUE(games[home]->result);
        kim.seat.reset(), lee.seat.reset();
        Pass(2);
    }
}

TEST_F(LiveMatchTest, TwoWhoHaveLostTheThreadBeginAgainWithTheBatter) {
    Begin(3);
    for (auto& game : games) game->missesPitches = 1;
    Play();
    ASSERT_TRUE(games[home]->result && games[away]->result);
    EXPECT_EQ(store.Value<int>("SELECT sum(hasLeft) FROM quickMatchGame"), 0);
}

TEST_F(LiveMatchTest, AFloodDoesNotReachTheOther) {
    constexpr int words = 5000, mostPassedOn = 400;
    Begin(1);
    for (int i = 0; i < 100; ++i) server.Serve(0);  // both have loaded, and neither says anything
    int heard = 0;
    for (int i = 0; i < words; ++i) kim.seat->Send(Net::N_MATCH_SWITCH_DEFFORM{{1}});
    for (int quiet = 0; quiet < 100; ++quiet) {
        server.Serve(0);
        while (lee.seat->Take()) {
            ++heard;
            quiet = 0;
        }
    }
    EXPECT_GT(heard, 100) << "he may shift his fielders";
    EXPECT_LT(heard, mostPassedOn);
}

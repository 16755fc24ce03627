#include "service/duel/LiveMatch.h"

#include <gmock/gmock.h>

#include "protocol/packets/Outcome.h"
#include "service/duel/QuickRoom.h"
#include "tests/service/duel/ScriptedDuel.h"

using namespace Service::Duel;
using enum Net::ReturnCode;

namespace {
struct LiveMatchTest : ScriptedDuel {};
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

TEST_F(LiveMatchTest, WhoComesBackAsATurnEndsCountsItsErrorsOnce) {
    Begin(5);
    PlayUntilLeeHasHeard(60);
    DropOut(lee, away);
    PlayUntilKimHasHeard(30);
    ReturnToRoom(lee, away);
    PlayWhile([&] { return games[home]->lastHeard != Net::E_MATCH_THROW::id; });
    const int pitcher = Book().teams[Book().fielding()].pitcher();
    kim.seat->Send(
        Net::N_MATCH_SITUATION{{{.cardTID = pitcher, .situation = +Match::GameSituationType::E, .extraValue = 1}}});
    for (int i = 0; i < 20; ++i) server.Serve(0);
    lee.seat->Send(Net::N_PLAYER_STATUS{+Net::MatchPlayerStatus::Loading});
    const auto told = Hears<Net::E_MATCH_INFO>(*lee.seat);
    ASSERT_TRUE(told);
    EXPECT_THAT(told->records.pitchers[Book().fielding()],
                testing::Contains(testing::FieldsAre(pitcher, +PitcherRecordType::PError, 1)));
    PlayUntilKimHasHeard(3);
    while (auto packet = lee.seat->Next(&server)) {
        if (packet->id == Net::E_MATCH_BALL_COUNT::id) return;
        if (packet->id != Net::E_MATCH_SITUATION::id) continue;
        PacketRead body(packet->body);
        for (auto& [number, what] : ReadFields<Net::E_MATCH_SITUATION>(body).situations)
            EXPECT_NE(what.situation, +Match::GameSituationType::E);
    }
    FAIL() << "the turn doesn't end";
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
    EXPECT_EQ(GamesOf(kim, "win"), 1) << "as he was told";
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
    EXPECT_EQ(Hears<Told>(lee.game)->modeType, Told::NoWayBack) << "he may be thinking about it";
    const Net::R_QUICKMATCH_EXERCISE_ANSWER goesBack{1};
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_ANSWER>(lee.game, goesBack), S_SUCCESS);
    EXPECT_EQ(Hears<Told>(lee.game)->modeType, Told::EndedWithoutHim);
    EXPECT_EQ(Ask<Net::A_QUICKMATCH_EXERCISE_ANSWER>(lee.game, goesBack), E_QUICKMATCH_NOT_FOUND_MATCH);
    EXPECT_FALSE(ComeToLobby(lee));
    EXPECT_THAT(news, testing::IsEmpty()) << "once";
}

TEST_F(LiveMatchTest, WhoHasSeenTheLastPlayHasPlayedToTheEnd) {
    for (Leaving leaving : {HangsUp, FallsSilent, GivesUp})
        for (unsigned seed : {1, 5, 9}) {
            SCOPED_TRACE(testing::Message() << leaving << ", " << seed);
            Begin(seed);
            games[seed % 2 ? away : home]->winsHigh = true;
            PlayWhile([&] { return !Book().isGameOver(); });
            games[away].reset();
            if (leaving == GivesUp) lee.game.Send(Net::N_ACCOUNT_INGAME_QUIT());
            if (leaving != FallsSilent) lee.seat.reset();
            Play();
            ASSERT_TRUE(games[home]->result);
            lee.seat.reset(), kim.seat.reset();
            Pass(2);
            ComeToLobby(lee);
            EXPECT_THAT(news, testing::Not(testing::Contains(Told::EndedWithoutHim)));
        }
    EXPECT_EQ(Games(), 2 * 3 * 3);
    EXPECT_EQ(store.Value<int>("SELECT sum(hasLeft) FROM quickMatchGame"), 0);
    EXPECT_EQ(GamesOf(lee, "win"), GamesOf(kim, "lose"));
    EXPECT_GT(GamesOf(lee, "win"), 0);
}

TEST_F(LiveMatchTest, IsBookedWhenItsServiceEndsAfterTheLastPlay) {
    Begin(2);
    server.The<Rooms>().OnServiceEnds();
    EXPECT_EQ(Games(), 0);
    PlayWhile([&] { return !Book().isGameOver(); });
    server.The<Rooms>().OnServiceEnds();
    EXPECT_EQ(Games(), 2);
    EXPECT_EQ(store.Value<int>("SELECT sum(hasLeft) FROM quickMatchGame"), 0);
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

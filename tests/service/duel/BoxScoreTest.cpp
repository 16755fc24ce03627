/*
 * Plays whole games from a seed against the match server in this process and compares the two
 * accounts of them, turn by turn and at the end. Begin seats both players, lets lee go and hooks
 * Exchange into the game's step; Exchange carries packets to the server and hands each answer to
 * Hear, which compares first and then feeds the game. Snapshots of the server's book, gathered on
 * the way, are checked against the finished turn. Differences are counted and reported without
 * stopping the game.
 */
#include <cstdlib>

#include "match/records/GameRecorder.h"
#include "service/duel/Rooms.h"
#include "service/matches/KeptMatches.h"
#include "tests/match/flow/duel/Referee.h"
#include "tests/service/duel/Rivals.h"
#include "tools/matches/HeadlessGame.h"

using namespace Service::Duel;

namespace {
using Match::Instance::gameMgr;

// Two who agreed on everything before they came.
struct Arranged : Mode {
    explicit Arranged(BothSides<Squad> squads) : squads(std::move(squads)) {}
    void OnJoin(Room& room, Side) override {
        // The first to join only waits. The match starts with the second, when both seats are
        // taken.
        if (room.isFull()) room.Play({}, squads, [](auto&) {});
    }

    BothSides<Squad> squads;
};

Squad AsSquad(const Match::TeamInfo& team) {
    // A negative index means that the card has no such place, for instance a batter without a
    // place among the pitchers; it becomes none instead of wrapping round to a large uint8_t.
    auto slot = [](int index) { return index < 0 ? Net::MATCH_PLACES::none : uint8_t(index); };
    Squad squad{.starter = team.starter};
    // The same number goes into cardUID and cardTID, so whichever of them comes back in a record
    // can be compared with the game's cardTID().
    for (auto& card : team.players)
        squad.players.push_back({.cardUID = card->cardTID(),
                                 .cardTID = card->cardTID(),
                                 .places = {uint8_t(card->pitcherPosition), slot(card->pitcherIndex),
                                            uint8_t(card->batterPosition), slot(card->batterIndex)}});
    return squad;
}

// One real game plays for both sides, because the other player has left. What the match server writes must be what the
// game's own recorder has.
struct BoxScoreTest : WithRivals {
    Rival kim = Enter("kim"), lee = Enter("lee");
    std::optional<Match::PlayedGame> game;
    std::optional<Net::E_MATCH_GAME_RESULT> result;
    // The numbers of turns, changes, faults and errors run on over all seeds; errorsInPlay belongs
    // to the current game and is added to errors when that game is over.
    int turns = 0, changes = 0, faults = 0, errors = 0, errorsInPlay = 0;
    std::vector<Scorebook> seen;  // in this turn: from there the match could be taken up

    // The exhibition is described here once for the server's squads, and the game is then made
    // from the same exhibition, so both sides start with the same teams. Both must be seated
    // before lee's seat is dropped, because Arranged begins the match only in a full room.
    void Begin(uint64_t seed) {
        Match::Exhibition exhibition = Match::Exhibition::OfSeed(seed);
        exhibition.module = Match::PlayModuleType::NetView;
        exhibition.isHomeUser = true;
        auto match = exhibition.Describe();
        BothSides<Squad> squads{AsSquad(*match->teamMgr.awayTeam()), AsSquad(*match->teamMgr.homeTeam())};
        server.The<Rooms>().Open(1, kim.account, lee.account, std::make_unique<Arranged>(squads));
        ASSERT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
        ASSERT_EQ(TakeSeat(kim), Net::ReturnCode::S_SUCCESS);
        ASSERT_EQ(TakeSeat(lee), Net::ReturnCode::S_SUCCESS);
        lee.seat.reset();
        server.Serve(1);
        server.playedAhead += 3600;  // it is played faster than the clock runs
        game.emplace(exhibition);
        // Each step of the game is followed by a full exchange, so the game never moves on with
        // answers still under way.
        game->step = [this] { Match::Instance::FixedUpdate(), Exchange(); };
    }

    // All that the game has said gets its answer before the next step.
    void Exchange() {
        auto& net = NetworkManager::Inst();
        // An answer can make the game speak again, so this goes on until a round leaves the queue
        // empty.
        while (!net.SendQueue().empty()) {
            for (auto& packet : net.SendQueue()) {
                changes += packet.packetType == Net::N_MATCH_PLAYER_CHANGE::id;
                kim.seat->SendPacket(packet.packetType, packet._buff);
            }
            // Emptied before the answers are heard: what Hear makes the game send belongs to the
            // next round and would be lost if the queue were cleared afterwards.
            net.ResetSendQ();
            // A marker sent behind the packets. When its answer arrives, the answers to those
            // before it have been read, and the inner loop can stop without guessing how many
            // there would be.
            kim.seat->Send(NetResumeCheckConnection{+SERVER_TYPE::ASERVER});
            for (;;) {
                auto packet = kim.seat->Next(&server);
                if (!packet) throw Error("the match server is silent");
                if (packet->id == NetResumeCheckConnectionResult::id) break;
                Hear(packet->id, packet->body);
            }
            // Once the result is known there is no more need to look into the live match, but the
            // queue still has to be emptied.
            if (result) continue;
            seen.push_back(Live().BookSoFar());
            // The last count taken while the ball was alive. It covers the whole match so far, not
            // one turn, and so can be held against the finished book in CompareWithSeen.
            if (Live().isBallAlive()) errorsInPlay = ErrorsIn(seen.back());
        }
    }

    const LiveMatch& Live() { return *server.The<Rooms>().With(kim.account)->match; }

    static int ErrorsIn(const Scorebook& book) {
        int errors = 0;
        for (Side side : {away, home})
            errors += book.CountOf(side, Batting::BError) + book.CountOf(side, Pitching::PError);
        return errors;
    }

    // A turn that was over for whoever takes the match up is in the records, too. Errors are known as they happen,
    // steals only from the game in the field.
    void CompareWithSeen() {
        // Takes the book by value, because a half that is over is turned in the copy: a book at
        // the end of the top of an inning then equals one that already stands at the beginning of
        // the bottom.
        auto standing = [](Scorebook book) {
            if (book.isHalfOver()) book.ChangeHalf();
            // Steals are part of the standing so that a book from before an attempt isn't taken
            // for one from after it, even if count and runners look alike.
            const int steals = book.CountOf(away, Batting::StealTry) + book.CountOf(home, Batting::StealTry);
            return std::tuple(book.standing.inning, book.standing.isBottom, book.standing.outCount, book.score(away),
                              book.score(home), book.strikes, book.balls, book.teams[away].battingIndex,
                              book.teams[home].battingIndex, book.runnerCards(), ErrorsIn(book), steals,
                              book.teams[away].changes.size(), book.teams[home].changes.size());
        };
        auto records = [](const Scorebook& book) { return Service::KeptMatches::Stored(book.Records()); };
        const Scorebook& ended = Live().book;
        Expect("errors while the ball was alive", errorsInPlay, ErrorsIn(ended));
        // The exchange empties seen for the next turn. Only snapshots with the same standing as
        // the finished turn must have the same records; earlier ones may rightly lack something.
        // After the last turn nothing is compared this way.
        for (auto& book : std::exchange(seen, {}))
            if (!ended.isGameOver() && standing(book) == standing(ended))
                Expect("the turn was in the records", records(book) == records(ended), true);
    }

    void Hear(uint16_t id, const Bytes& body) {
        // The comparisons read from copy, so that packet goes to the protocol with nothing taken
        // out of it.
        PacketRead packet(body, +id, +SERVER_TYPE::ASERVER), copy = packet;
        // The result is kept for CompareBoxScores and not passed on to the game.
        if (id == Net::E_MATCH_GAME_RESULT::id) return void(result = ReadFields<Net::E_MATCH_GAME_RESULT>(packet));
        if (id == Net::E_MATCH_LATENCY::id) return;
        // The order matters: the protocol gets the ball count only further down, so the game's own
        // numbers are compared before the server's can replace them.
        if (id == Net::E_MATCH_BALL_COUNT::id) Compare(ReadFields<Net::E_MATCH_BALL_COUNT>(copy)), CompareWithSeen();
        if (id == Net::E_MATCH_RUNNER_INFO::id) Compare(ReadFields<Net::E_MATCH_RUNNER_INFO>(copy));
        if (!Match::Instance::matchProtocol->OnRecvMessageAx(id, packet)) ADD_FAILURE() << Net::NameOfId(id);
        // He watches, or nobody would bat for him.
        if (id == Net::E_MATCH_INFO::id)
            Match::Instance::matchProtocol->OnSend_N_PLAYER_STATUS(Net::MatchPlayerStatus::View);
    }

    template <class T>
    void Expect(const char* what, const T& server, const T& own) {
        // A difference is counted and reported, but it isn't fatal, so one run shows all the
        // places where the two disagree.
        if (server == own) return;
        ++faults;
        ADD_FAILURE() << "turn " << turns << ", " << NameOf(Match::Instance::gameInfo().hitResult()) << ": " << what
                      << " " << testing::PrintToString(server) << " on the server, " << testing::PrintToString(own)
                      << " in the game";
    }

    // Before the game takes them over.
    void Compare(const Net::E_MATCH_BALL_COUNT& told) {
        using Count = PitcherRecordType;
        // A ball count stands for one turn, so this number tells in a failure how far the game had
        // come.
        ++turns;
        const Match::GameInfo& info = Match::Instance::gameInfo();
        const auto& pitcher = *Match::Instance::defenseTeam().pitcher();
        auto count = [&](Count type) { return pitcher.recorder->GetRecord(type); };
        Expect("count", std::array<int, 3>{told.count.outs, told.count.strikes, told.count.balls},
               std::array{info.outCount(), info.strikeCount(), info.ballCount()});
        Expect("pitches", int(told.pitchCount), pitcher.pitchCount);
        // The pairs go by place in the arrays, not by name: walks are held against Count::Balls
        // and hitBatters against Count::BallD. Adding a value means adding it at the same place in
        // both.
        Expect("pitcher's outs, runs, hits, home runs, walks and hit batters",
               std::array<int, 6>{told.outs, told.earnedRuns, told.hits, told.homeRuns, told.walks, told.hitBatters},
               std::array{count(Count::Outs), count(Count::ER), count(Count::PHit), count(Count::PHomerun),
                          count(Count::Balls), count(Count::BallD)});
    }
    void Compare(const Net::E_MATCH_RUNNER_INFO& told) {
        const Match::GameInfo& info = Match::Instance::gameInfo();
        // After the third out or the end of the game there are no runners left to compare.
        if (info.outCount() >= 3 || info.IsGameEnd()) return;
        Net::RUNNER_CARDS bases{};
        // Role 0 comes before the three runners and counts only when the next batter is due, for
        // then he may have become a runner himself.
        for (int from = info.IsNextBatter() ? 0 : 1; from < 4; ++from) {
            const auto* runner = Engine::Instance::GetRunner(Match::offenseRoles[from]);
            const auto* player = Match::Instance::GetPlayer(Match::offenseRoles[from]);
            if (!runner || !player || runner->isOut || runner->isScore) continue;
            // Bases count from 1 and the array from 0: a runner bound for second lands in
            // bases[1]. The clamp keeps the index between 0 and 2 for other values of targetBase.
            bases.at(size_t(std::clamp(+runner->targetBase, 1, 3) - 1)) = player->cardTID();
        }
        Expect("runners", told.runners, bases);
    }

    // Everybody's whole record.
    void CompareBoxScores() {
        for (const Match::Team* team : {gameMgr->awayTeam.get(), gameMgr->homeTeam.get()}) {
            const auto side = size_t(team->fieldType());
            // Looked up with [], a record that the server hasn't sent counts as 0, so leaving it
            // out is right only if the game has 0 there too.
            std::map<std::pair<int, int>, int> batting, pitching;
            for (auto& [card, type, value] : result->records.batters[side]) batting[{card, type}] = value;
            for (auto& [card, type, value] : result->records.pitchers[side]) pitching[{card, type}] = value;
            for (auto& player : team->players) {
                if (!player->recorder) continue;
                for (int type = 0; type < +BatterRecordType::RecordMax; ++type)
                    Expect((player->name() + " " + NameOf(BatterRecordType(type))).c_str(),
                           batting[{player->cardTID(), type}], player->recorder->GetRecord(BatterRecordType(type)));
                for (int type = 0; type < +PitcherRecordType::RecordMax; ++type)
                    Expect((player->name() + " " + NameOf(PitcherRecordType(type))).c_str(),
                           pitching[{player->cardTID(), type}], player->recorder->GetRecord(PitcherRecordType(type)));
            }
        }
    }
};

// Text that isn't a number becomes 0 through atoi; only a variable that isn't set gives the usual
// value.
int FromEnvironment(const char* name, int usual) {
    const char* text = std::getenv(name);
    return text ? std::atoi(text) : usual;
}
}  // namespace

TEST_F(BoxScoreTest, TheServerWritesWhatTheGameHasSeen) {
    // Without the variables the seeds are 3 and 4; FIRST=10 and GAMES=5 would play 10 to 14.
    const int first = FromEnvironment("FIRST", 3), count = FromEnvironment("GAMES", 2);
    for (int seed = first; seed < first + count; ++seed) {
        SCOPED_TRACE(seed);
        Begin(uint64_t(seed));
        while (gameMgr->GetGameState() != Match::GameStateType::GameExit) game->step();
        // The loop ends with the game's own exit. The server still has to be told, and this last
        // exchange brings whatever it answers, the result included.
        Match::Instance::matchProtocol->OnSend_N_MATCH_STATUS(Net::MatchStatus::Exit);
        Exchange();
        ASSERT_TRUE(result);
        CompareBoxScores();
        errors += std::exchange(errorsInPlay, 0);
        // All three must go before the next Begin: a result left over would keep Exchange from
        // taking snapshots of the next match. The two seconds let the server notice the empty
        // seat.
        game.reset(), result.reset(), kim.seat.reset();
        Pass(2);
    }
    // Comparing errors proves nothing if none was made, so seeds without any count as a failure.
    EXPECT_GT(errors, 0) << "these games show nothing of errors: choose others";
    std::cout << turns << " turns, " << changes << " substitutions, " << errors << " errors, " << faults << " differ\n";
}

#include "tests/service/duel/Duel.h"

#include <numeric>

#include "protocol/packets/MatchStepRules.h"

namespace {
using Turn = SeatedGame::Turn;

struct DuelTest : Duel {
    struct Outcome {
        int turns = 0;
        int differences = 0;  // turns that the two games saw in two ways
        int repairs = 0;      // and those that the server saw in a third
        int records = 0;      // of players that a game has otherwise than the server, which has them from the field
        int refused = 0;      // packets that a game couldn't read
        int misplaced = 0;    // pitches before which somebody wasn't in his place
        int unplayable = 0;   // plans that the server doesn't pass on
    };

    template <class... Notice>
    static bool ArePlayable(const Client::Packet& packet) {
        using namespace MatchPlanRules;
        using namespace MatchStepRules;
        PacketRead body(packet.body);
        return ((packet.id != Notice::id || IsPlayable(ReadFields<Notice>(body))) && ...);
    }
    void OnSaid(Seat&, Client::Packet& packet) override {
        using namespace Net;
        outcome.unplayable += !ArePlayable<N_MATCH_SWING, N_MATCH_ATTACKER_CHANGE_TOBASE, N_MATCH_DEFENDER_THROW,
                                           N_MATCH_DEFENDER_RUN_TO_BASE, N_MATCH_TAG, N_MATCH_FORMATION_BEHAV>(packet);
    }

    // How the turn ended in its book, which it tells before the next one.
    void OnHeard(Seat& seat, const Client::Packet& packet) override {
        PacketRead body(packet.body);
        if (&seat != &seats[home]) return;
        if (packet.id == Net::E_MATCH_GAME_SCORE::id) {
            const auto score = ReadFields<Net::E_MATCH_GAME_SCORE>(body);
            book.runs = score.away + score.home - std::exchange(runs, score.away + score.home);
        }
        if (packet.id == Net::E_MATCH_BALL_COUNT::id) book.outs = ReadFields<Net::E_MATCH_BALL_COUNT>(body).count.outs;
        if (packet.id != Net::E_MATCH_RUNNER_INFO::id) return;
        book.runners = ReadFields<Net::E_MATCH_RUNNER_INFO>(body).runners;
        if (book.outs >= 3) book.runners = {};
        const int turn = std::max(seats[away].said.turn.number, seats[home].said.turn.number);
        for (Seat& each : seats) {
            book.number = each.said.turn.number;
            if (book.number < turn) continue;  // the winning run ends the match before his game has seen it
            if (book == each.said.turn || each.said.turn.isLast) continue;
            ++outcome.repairs;
            std::cout << Format("turn {0}: the server sees {1}; {2} sees {3}\n", book.number, Show(book),
                                &each == &seats[home] ? "home" : "away", Show(each.said.turn));
            break;
        }
        book = {};
    }

    static std::string Show(const Turn& turn) {
        return Format("{0} out, {1} in, on base {2} {3} {4}", turn.outs, turn.runs, turn.runners[0], turn.runners[1],
                      turn.runners[2]);
    }

    void Play() {
        constexpr int mostSteps = 1'000'000;
        outcome = {};
        book = {};
        runs = 0;
        for (int now = 0; !(seats[home].result && seats[away].result); ++now) {
            if (now > mostSteps) throw Error("the match hangs in " + NameOf(seats[home].said.state));
            Step(now);
            Compare();
        }
        for (Seat& seat : seats) {
            seat.game->Begin({*seat.result});
            seat.said = seat.game->End();
            outcome.records += seat.said.otherRecords;
            outcome.refused += seat.said.refused;
            outcome.misplaced += seat.said.misplaced;
        }
    }

    void Compare() {
        const Turn &ofAway = seats[away].said.turn, &ofHome = seats[home].said.turn;
        if (ofAway.number != ofHome.number || ofAway.number == outcome.turns) return;
        outcome.turns = ofAway.number;
        if (ofAway == ofHome) return;
        ++outcome.differences;
        std::cout << Format("turn {0}: away sees {1}; home sees {2}\n", outcome.turns, Show(ofAway), Show(ofHome));
    }

    void PlayAll(const std::vector<int>& seeds) {
        constexpr int oneInning = 1;
        for (int seed : seeds) {
            Meet(uint64_t(seed), Setting("LENGTH", oneInning));
            Play();
            std::cout << Format("match {0}: {1} turns, {2} seen in two ways, {3} repaired, {4} records differ\n", seed,
                                outcome.turns, outcome.differences, outcome.repairs, outcome.records)
                      << std::flush;
            EXPECT_GT(outcome.turns, 6);
            EXPECT_TRUE(delay.steps || !outcome.differences);
            EXPECT_EQ(outcome.records, 0);
            EXPECT_EQ(outcome.refused, 0);
            EXPECT_EQ(outcome.misplaced, 0);
            EXPECT_EQ(outcome.unplayable, 0);
            Part();
        }
    }

    Outcome outcome;
    Turn book;  // the server's
    int runs = 0;
};
}  // namespace

// DUELS=100 LENGTH=2 plays a hundred matches of four innings, from DUEL on; DELAY=8 JITTER=4 on slow lines.
TEST_F(DuelTest, BothSeeTheSameGame) {
    if (const int duels = Setting("DUELS", 0)) {
        delay = {Setting("DELAY", 0), Setting("JITTER", 0)};
        manner = ScriptedHands::Manner(Setting("MANNER", 0));
        std::vector<int> seeds(size_t(duels), 0);
        std::iota(seeds.begin(), seeds.end(), Setting("DUEL", 1));
        return PlayAll(seeds);
    }
    // A runner turns back just as the ball is hit; an error, and a second man home after the winning run. Both players
    // doze off in the first minute.
    manner = ScriptedHands::Manner::Dozing;
    PlayAll({1037, 1048});
}

// Somebody is put on with the bases full; and one who comes back from watching has to wait for the next batter, because
// the computer had asked for a substitution in his name.
TEST_F(DuelTest, WhoDecidesIsClearWhateverTheyDo) {
    manner = ScriptedHands::Manner::Restless;
    PlayAll({3, 2012});
}

// A batter is tagged on his way back to first, and has long been there where he runs.
TEST_F(DuelTest, ACallThatComesLateCountsAsItWasMade) {
    delay = {7, 2};
    PlayAll({7002});
}

#include <numeric>
#include <set>

#include "protocol/packets/MatchPlanPackets.h"
#include "protocol/packets/QuickMatchPackets.h"
#include "tests/service/duel/Duel.h"

namespace {
// What a game decides for its side reaches the other one as it was told.
bool IsPassedOn(uint16_t id) {
    using namespace Net;
    static const std::set passed{E_MATCH_SWITCH_DEFFORM::id,
                                 E_MATCH_BUNT::id,
                                 E_MATCH_SWING::id,
                                 E_MATCH_HIT::id,
                                 E_MATCH_THROWEND::id,
                                 E_MATCH_ATTACKER_CHANGE_TOBASE::id,
                                 E_MATCH_ATTACKER_BASE_REACH::id,
                                 E_MATCH_DEFENDER_BASE_REACH::id,
                                 E_MATCH_DEFENDER_BASE_TAG::id,
                                 E_MATCH_DEFENDER_THROW::id,
                                 E_MATCH_DEFENDER_RUN_TO_BASE::id,
                                 E_MATCH_TAG::id,
                                 E_MATCH_FORMATION_BEHAV::id};
    return passed.contains(id);
}

struct NoisyDuelTest : Duel {
    enum Where { InHisWords, PastTheServer, InAllThatIsHeard };

    // The away side's game is the stranger's, or that of home.
    void Play(uint64_t seed, Where where, float share) {
        constexpr int mostSteps = 500'000, longestQuiet = 15'000;
        const Side stranger = seed % 2 ? home : away;
        Seat& other = seats[Other(stranger)];
        Line& line = where == InHisWords ? seats[stranger].toServer : other.toGame;
        line.noise.emplace(seed, "noise", share);
        if (where == PastTheServer) line.isSpoilt = IsPassedOn;
        const size_t before = GamesOf(*other.rival).size();
        int now = 0, lastNews = 0;
        for (auto state = other.said.state; !other.result; ++now) {
            if (state != other.said.state) {
                state = other.said.state;
                lastNews = now;
            }
            const bool isStanding = now > mostSteps || now > lastNews + longestQuiet;
            // Who doesn't hear the server can't come to an end, but his game lives.
            if (isStanding && where == InAllThatIsHeard) return;
            if (isStanding)
                throw Error(Format("the match stands still: {0}, {1}, stranger {2}", int(where), NameOf(state),
                                   NameOf(seats[stranger].said.state)));
            Step(now);
        }
        std::cout << Format("match {0}, {1}: {2} packets spoilt in {3} s, {4} unreadable\n", seed, int(where),
                            line.noise->spoilt, now / 50, other.said.refused)
                  << std::flush;
        if (where == InAllThatIsHeard) return;
        other.rival->seat.reset();
        EXPECT_TRUE(Hears<Net::E_NETWORKMATCH_MATCH_END_QUICKMATCH>(other.rival->game));
        // It is booked once, and he hasn't lost as one who ran away.
        const auto games = GamesOf(*other.rival);
        ASSERT_EQ(games.size(), before + 1);
        EXPECT_FALSE(std::get<0>(games.back()));
    }

    std::vector<std::tuple<bool>> GamesOf(const Rival& rival) {
        return store.Rows<bool>("SELECT hasLeft FROM quickMatchGame WHERE account = ? ORDER BY id", rival.account);
    }
};

// One packet is forged: no number in it can be played, or only the first can't.
struct ForgedDuelTest : Duel {
    // The other game waits for a hit; a miss is told once more as the pitch ends.
    static bool IsAwaited(const Client::Packet& packet) {
        PacketRead body(packet.body);
        return packet.id != Net::N_MATCH_SWING::id || ReadFields<Net::N_MATCH_SWING>(body).hasCatch == 1;
    }
    void OnSaid(Seat& seat, Client::Packet& packet) override {
        if (packet.id != forgedId || !IsAwaited(packet)) return;
        std::fill_n(packet.body.begin(), isFirstOnly ? sizeof(int32_t) : packet.body.size(), uint8_t(0xff));
        forgedId = 0;
        forger = &seat;
    }
    void OnHeard(Seat& seat, const Client::Packet& packet) override {
        isTurnOver |= forger && packet.id == Net::E_MATCH_BALL_COUNT::id;
    }

    // How long the other's game stands still in that turn, in seconds.
    float Forge(uint16_t id) {
        constexpr int stepsInSecond = 50, mostSteps = 200'000;
        forgedId = id;
        forger = nullptr;
        isTurnOver = false;
        int longest = 0, since = 0;
        for (auto state = Match::GameStateType::None; !isTurnOver; Step(++now)) {
            if (now > mostSteps) throw Error("the match stands still");
            if (!forger) continue;
            const Seat& other = seats[forger == &seats[home] ? away : home];
            const auto before = std::exchange(state, other.said.state);
            const bool isBallInPlay = state == Match::GameStateType::Control || state == Match::GameStateType::Hold;
            if (state != before || isBallInPlay) since = now;
            longest = std::max(longest, now - since);
        }
        return float(longest) / stepsInSecond;
    }

    Seat* forger = nullptr;
    uint16_t forgedId = 0;
    bool isTurnOver = false, isFirstOnly = false;
    int now = 0;
};
// One changes his players, and his game falls silent meanwhile: it was killed, and its connection hangs on.
struct SilentDuelTest : Duel {
    SilentDuelTest() { manner = ScriptedHands::Manner::Restless; }

    void OnHeard(Seat& seat, const Client::Packet& packet) override {
        if (packet.id != Net::E_MATCH_PAUSE::id || silent || now < earliest) return;
        PacketRead body(packet.body);
        const auto told = ReadFields<Net::E_MATCH_PAUSE>(body);
        if (told.isHome != told.isAway) silent = &seats[told.isHome ? home : away];
    }
    void OnSaid(Seat& seat, Client::Packet& packet) override {
        if (&seat == silent) packet = {HeartBeat::id, {}};
    }

    // How long the other's game stands still then, in seconds.
    float FallSilent() {
        int longest = 0, since = 0;
        auto state = Match::GameStateType::None;
        for (int end = mostSteps; now < end; Step(++now)) {
            if (!silent) continue;
            if (end == mostSteps) end = now + aWhile;
            const Seat& other = seats[silent == &seats[home] ? away : home];
            if (other.result) break;
            if (state != other.said.state) {
                state = other.said.state;
                since = now;
            }
            longest = std::max(longest, now - since);
        }
        if (!silent) throw Error("nobody has paused");
        return float(longest) / stepsInSecond;
    }

    static constexpr int stepsInSecond = 50, earliest = 50 * stepsInSecond, aWhile = 150 * stepsInSecond,
                         mostSteps = 600 * stepsInSecond;
    Seat* silent = nullptr;
    int now = 0;
};
}  // namespace

// The other only watches, and answers for him when the time for changes is over.
TEST_F(SilentDuelTest, APauseEndsForWhoOnlyWatches) {
    constexpr int oneInning = 1;
    constexpr float timeForChanges = 30, aWhile = 15;
    Meet(5, oneInning);
    EXPECT_LT(FallSilent(), timeForChanges + aWhile);
    Part();
}

TEST_F(ForgedDuelTest, NobodyWaitsForWhatCannotBePlayed) {
    using namespace Net;
    constexpr int enoughInnings = 3;
    constexpr float aMoment = 2;
    Meet(1, enoughInnings);
    for (auto id : {N_MATCH_PREPARE2THROW_PITCHER_COMPLETE::id, N_MATCH_PREPARE2THROW_BATTER_COMPLETE::id,
                    N_MATCH_SWING::id, N_MATCH_THROWEND::id})
        EXPECT_LT(Forge(id), aMoment) << Net::PacketName(SERVER_TYPE::ASERVER, id);
    isFirstOnly = true;
    EXPECT_LT(Forge(N_MATCH_PREPARE2THROW_PITCHER_COMPLETE::id), aMoment) << "a pitch that he doesn't have";
    Part();
}

// DUELS=100 plays a hundred matches, from DUEL on; NOISE=5 spoils 5 of a hundred packets.
TEST_F(NoisyDuelTest, AStrangerHurtsNobody) {
    constexpr int oneInning = 1, shares[]{1, 5, 20};
    std::vector<int> seeds{213, 214};  // short matches with much noise, of both kinds
    if (const int duels = Setting("DUELS", 0)) {
        seeds.resize(size_t(duels));
        std::iota(seeds.begin(), seeds.end(), Setting("DUEL", 1));
    }
    for (int seed : seeds) {
        SCOPED_TRACE(seed);
        Meet(uint64_t(seed), Setting("LENGTH", oneInning));
        try {
            Play(uint64_t(seed), Where(Setting("WHERE", seed / 2 % 2)),
                 float(Setting("NOISE", shares[seed / 4 % 3])) / 100);
        } catch (const std::exception& error) {
            ADD_FAILURE() << "match " << seed << ": " << error.what();
        }
        Part();
    }
}

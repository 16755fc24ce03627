#include <cstdlib>
#include <numeric>

#include "service/versus/Rooms.h"
#include "tests/service/versus/Rivals.h"
#include "tests/service/versus/SeatedGame.h"

using namespace Service::Versus;
using enum Net::ReturnCode;

namespace {
using Turn = SeatedGame::Turn;

// A packet is on its way for some steps, and none overtakes another.
class SlowLine {
public:
    void Put(Client::Packet packet, int now, int steps) {
        latest = std::max(latest, now + steps);
        packets.push_back({latest, std::move(packet)});
    }
    std::vector<Client::Packet> Take(int now, size_t most = SIZE_MAX) {
        std::vector<Client::Packet> taken;
        for (; !packets.empty() && packets.front().first <= now && taken.size() < most; packets.pop_front())
            taken.push_back(std::move(packets.front().second));
        return taken;
    }

private:
    std::deque<std::pair<int, Client::Packet>> packets;
    int latest = 0;
};

// Two games, each with its field and its hands, and the real match server between them.
struct DuelTest : WithRivals {
    struct Delay {
        int steps = 0, jitter = 0;  // each way; there are fifty steps in a second
    };
    struct Seat {
        Client* server = nullptr;
        std::unique_ptr<SeatedGame> game;
        SlowLine toGame, toServer;
        SeatedGame::Said said;
        bool hasLeft = false;
        std::optional<Client::Packet> result;
    };
    struct Outcome {
        int turns = 0;
        int differences = 0;  // turns that the two games saw in two ways
        int repairs = 0;      // and those that the server saw in a third
        int records = 0;      // of players that a game has otherwise than the server, which has them from the field
    };

    static int ClubOf(int team) {
        for (int club : Match::Exhibition::Clubs())
            if (club % 100 == team) return club;
        throw Error("the league has no such club");
    }

    void Meet(uint64_t seed, int playTypeTID) {
        kim.Search(playTypeTID), lee.Search(playTypeTID);
        ASSERT_TRUE(HearsOfMatch(kim) && HearsOfMatch(lee));
        const std::array<Rival*, 2> rivals{&lee, &kim};
        const std::array<int, 2> teams{int(seed % 10) + 1, int((seed + seed / 10) % 10) + 1};
        for (Rival* rival : rivals) ASSERT_EQ(TakeSeat(*rival), S_SUCCESS);
        for (Side side : {away, home}) ASSERT_EQ(BringTeam(*rivals[side], teams[side]), S_SUCCESS);
        for (Rival* rival : rivals)
            ASSERT_EQ(Ask<Net::A_MATCHROOM_READY>(*rival->seat, Net::R_MATCHROOM_READY{1}), S_SUCCESS);
        for (Side side : {away, home}) {
            const Match::Exhibition match{.awayClub = ClubOf(teams[away]),
                                          .homeClub = ClubOf(teams[home]),
                                          .awayStarter = 1,
                                          .homeStarter = 1,
                                          .module = Match::PlayModuleType::NetPlay,
                                          .isHomeUser = side == home,
                                          .seed = 2 * seed + side};
            seats[side] = {&*rivals[side]->seat, std::make_unique<SeatedGame>(match, side == home)};
        }
    }

    // All that the server has to say by now.
    void HearServer(Seat& seat, int now, int steps) {
        seat.server->Send(NetResumeCheckConnection{+SERVER_TYPE::ASERVER});
        while (auto packet = seat.server->Next(&server)) {
            if (packet->id == +NetResumeCheckConnectionResult::id) return;
            ReadServer(seat, *packet);
            seat.toGame.Put(*std::move(packet), now, steps);
        }
        throw Error("the match server is silent");
    }

    // How the turn ended in its book, which it tells before the next one.
    void ReadServer(Seat& seat, const Client::Packet& packet) {
        PacketRead body(packet.body);
        if (packet.id == +Net::E_MATCH_GAME_RESULT::id) seat.result = packet;
        if (&seat != &seats[home]) return;
        if (packet.id == +Net::E_MATCH_GAME_SCORE::id) {
            const auto score = ReadFields<Net::E_MATCH_GAME_SCORE>(body);
            book.runs = score.away + score.home - std::exchange(runs, score.away + score.home);
        }
        if (packet.id == +Net::E_MATCH_BALL_COUNT::id) book.outs = ReadFields<Net::E_MATCH_BALL_COUNT>(body).count.outs;
        if (packet.id != +Net::E_MATCH_RUNNER_INFO::id) return;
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

    void Play(uint64_t seed, Delay delay) {
        constexpr int mostSteps = 1'000'000, probe = 50;
        outcome = {}, book = {}, runs = 0;
        Random chance(seed, "lines");
        auto lag = [&] { return delay.steps + chance.Int(0, delay.jitter + 1); };
        for (int now = 0; !(seats[home].result && seats[away].result); ++now) {
            if (now > mostSteps) throw Error("the match hangs in " + NameOf(seats[home].said.state));
            for (Seat& seat : seats) seat.game->Begin(seat.toGame.Take(now, 1));
            bool isNews = now % probe == 0;
            for (Seat& seat : seats) {
                seat.said = seat.game->End();
                // Its next screen asks for the result.
                if (seat.said.state == Match::GameStateType::GameExit && !std::exchange(seat.hasLeft, true))
                    seat.server->Send(Net::N_MATCH_STATUS{+Net::MatchStatus::Exit}), isNews = true;
                for (auto& packet : seat.said.packets) seat.toServer.Put(std::move(packet), now, lag());
                for (auto& packet : seat.toServer.Take(now))
                    seat.server->SendPacket(packet.id, packet.body), isNews = true;
            }
            // Twice: what one has said is passed on to the other.
            for (int i = 0; i < 2 && isNews; ++i)
                for (Seat& seat : seats) HearServer(seat, now, lag());
            Compare();
        }
        for (Seat& seat : seats) {
            seat.game->Begin({*seat.result});
            outcome.records += seat.game->End().otherRecords;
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

    Rival kim = Enter("kim"), lee = Enter("lee");
    BothSides<Seat> seats;
    Outcome outcome;
    Turn book;  // the server's
    int runs = 0;
};

// DUELS=100 LENGTH=2 plays a hundred matches of four innings, from DUEL on; DELAY=8 JITTER=4 on slow lines.
int Setting(const char* name, int usual) {
    const char* text = std::getenv(name);
    return text ? std::atoi(text) : usual;
}
}  // namespace

TEST_F(DuelTest, BothSeeTheSameGame) {
    constexpr int oneInning = 1;
    const Delay delay{Setting("DELAY", 0), Setting("JITTER", 0)};
    // A runner turns back just as the ball is hit; an error, and a second man home after the winning run.
    std::vector<int> seeds{1037, 1048};
    if (const int duels = Setting("DUELS", 0)) {
        seeds.resize(size_t(duels));
        std::iota(seeds.begin(), seeds.end(), Setting("DUEL", 1));
    }
    for (int seed : seeds) {
        Meet(uint64_t(seed), Setting("LENGTH", oneInning));
        Play(uint64_t(seed), delay);
        std::cout << Format("match {0}: {1} turns, {2} seen in two ways, {3} repaired, {4} records differ\n", seed,
                            outcome.turns, outcome.differences, outcome.repairs, outcome.records)
                  << std::flush;
        EXPECT_GT(outcome.turns, 6);
        EXPECT_TRUE(delay.steps || !outcome.differences);
        EXPECT_EQ(outcome.records, 0);
        seats = {};
        kim.seat.reset(), lee.seat.reset();
        Pass(2);
    }
}

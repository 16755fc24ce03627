#include <benchmark/benchmark.h>

#include "facts/quickmatch/QuickMatchTeamTables.h"
#include "foundation/tables/TableRegister.h"
#include "protocol/packets/MatchPackets.h"
#include "protocol/packets/MatchRoomPackets.h"
#include "protocol/packets/QuickMatchPackets.h"
#include "service/duel/Rooms.h"
#include "service/matches/KeptMatches.h"
#include "tests/runtime/asset/TempFolder.h"
#include "tests/service/duel/ScriptedGame.h"

namespace {
using Service::Duel::away, Service::Duel::home;

// Two players and their match, on a server that has others.
struct BusyMatch {
    struct Rival {
        Rival(Service::Server& server, uint16_t port, std::string name)
            : login(std::move(name)), game(port, server.client) {
            game.Send(Net::R_ACCOUNT_LOGIN{{.deviceID = login}, "a secret of " + login});
            game.Send(Net::R_ACCOUNT_CREATE());
            WaitFor(server, game, Net::A_ACCOUNT_CREATE::id);
            game.Send(Net::R_QUICKMATCH_RANDOM_Q_JOIN{11, 2});
        }

        std::string login;
        Client game;
        std::optional<Client> seat{};
    };

    BusyMatch(Service::Server& server, uint16_t games, uint16_t matches, int number)
        : rivals{Rival(server, games, "host" + std::to_string(number)),
                 Rival(server, games, "guest" + std::to_string(number))} {
        for (Rival& rival : rivals) {
            const Bytes body = WaitFor(server, rival.game, Net::E_MATCH_MATCHING::id);
            PacketRead called(body);
            rival.seat.emplace(matches, server.client);
            rival.seat->Send(
                Net::R_USER_JOIN{{.deviceID = rival.login}, ReadFields<Net::E_MATCH_MATCHING>(called).matchID});
            WaitFor(server, *rival.seat, Net::A_USER_JOIN::id);
        }
        Net::R_NETWORKMATCH_LOAD_USERLINEUP_DATA team{.quickTeamTID = 11};
        for (auto& row : QuickMatchTeamLineupTBL::GetDatas(team.quickTeamTID))
            team.lineup.cards.push_back({row.cardTID, uint8_t(row.position), uint8_t(row.lineupIndex)});
        for (Rival& rival : rivals) rival.seat->Send(team);
        for (Rival& rival : rivals) WaitFor(server, *rival.seat, Net::E_NETWORKMATCH_MATCH_ENTER::id);
        for (Rival& rival : rivals) rival.seat->Send(Net::R_MATCHROOM_READY{1});
        for (Rival& rival : rivals) WaitFor(server, *rival.seat, Net::A_MATCHROOM_READY::id);
        players.emplace_back(*rivals[0].seat, home, unsigned(number));
        players.emplace_back(*rivals[1].seat, away, unsigned(number));
        for (auto& player : players) player.Load();
    }

    static Bytes WaitFor(Service::Server& server, Client& client, int id) {
        while (auto packet = client.Next(&server))
            if (packet->id == id) return packet->body;
        throw Error("the server doesn't answer");
    }
    void Play() {
        for (size_t side : {0, 1})
            if (auto packet = rivals[side].seat->Take()) players[side].Hear(*packet);
    }
    void PlayToFirstPitch(Service::Server& server) {
        for (auto& player : players) player.missesPitches = 1;
        auto waits = [](const ScriptedGame& player) { return player.lastHeard == Net::E_MATCH_PREPARE2THROW::id; };
        while (!std::ranges::all_of(players, waits)) server.Serve(0), Play();
    }

    std::array<Rival, 2> rivals;
    std::deque<ScriptedGame> players;
};

// From one game through the server to the other, while so many matches go on.
void RelayedPacket(benchmark::State& state) {
    for (ITable* table : TableRegister::Known()) table->Initialize();
    TempFolder folder;
    Service::Store store(folder.path + "/service.db");
    Service::Server server(store, Guid::Random());
    const uint16_t games = server.Listen(SERVER_TYPE::GSERVER), seats = server.Listen(SERVER_TYPE::ASERVER);
    std::deque<BusyMatch> matches;
    for (int i = 0; i < state.range(0); ++i) matches.emplace_back(server, games, seats, i);
    // It waits for its first pitch. The server hears only so many words in one step of a match: then another begins.
    constexpr size_t wordsInMatch = 200;
    std::optional<BusyMatch> measured;
    std::vector<double> times;
    for (auto _ : state) {
        state.PauseTiming();
        if (times.size() % wordsInMatch == 0) {
            measured.reset();
            measured.emplace(server, games, seats, int(matches.size() + times.size()));
            measured->PlayToFirstPitch(server);
        }
        // Thousands of packets a second, more than so many matches send.
        if (!matches.empty()) matches[times.size() % matches.size()].Play();
        state.ResumeTiming();
        const auto began = std::chrono::steady_clock::now();
        for (auto& rival : measured->rivals) rival.seat->Send(Net::N_MATCH_BUNT{{true}});  // one of them bats
        for (bool isHeard = false; !isHeard;) {
            server.Serve(0);
            for (auto& rival : measured->rivals)
                while (auto packet = rival.seat->Take()) isHeard |= packet->id == Net::E_MATCH_BUNT::id;
        }
        times.push_back(std::chrono::duration<double, std::micro>(std::chrono::steady_clock::now() - began).count());
    }
    std::ranges::sort(times);
    state.counters["p99_us"] = times[times.size() * 99 / 100];
    state.counters["worst_us"] = times.back();
}
BENCHMARK(RelayedPacket)->ArgName("matches")->Arg(0)->Arg(50)->Unit(benchmark::kMicrosecond)->Iterations(10'000);

// What a whole match of two people costs in the store, which it needs to outlive the service.
void KeptMatch(benchmark::State& state) {
    for (ITable* table : TableRegister::Known()) table->Initialize();
    TempFolder folder;
    Service::Store store(folder.path + "/service.db");
    Service::Server server(store, Guid::Random());
    const uint16_t games = server.Listen(SERVER_TYPE::GSERVER), seats = server.Listen(SERVER_TYPE::ASERVER);
    std::vector<double> times;  // while both games wait for it
    double bytes = 0, kept = 0;
    for (int number = 0; auto _ : state) {
        BusyMatch played(server, games, seats, number++);
        const auto host = store.Value<int>("SELECT id FROM account WHERE login = ?", played.rivals[0].login);
        auto& match = *server.The<Service::Duel::Rooms>().With(host.value())->match;
        double total = 0;
        match.keepBook = [&, keep = match.keepBook] {
            const auto began = std::chrono::steady_clock::now();
            keep();
            const double time = std::chrono::duration<double>(std::chrono::steady_clock::now() - began).count();
            total += time;
            if (match.isBallAlive()) times.push_back(time);
            bytes += double(Service::KeptMatches::Stored(match.BookSoFar()).size());
            ++kept;
        };
        while (!played.players[0].result || !played.players[1].result) server.Serve(0), played.Play();
        state.SetIterationTime(total);
    }
    std::ranges::sort(times);
    state.counters["times"] = kept / double(state.iterations());
    state.counters["bytes"] = bytes / kept;
    state.counters["median_us"] = 1e6 * times[times.size() / 2];
    state.counters["p99_us"] = 1e6 * times[times.size() * 99 / 100];
}
BENCHMARK(KeptMatch)->Unit(benchmark::kMillisecond)->UseManualTime()->Iterations(20);
}  // namespace

/*
 * Runs a server within the test and leads players through it, from the account over the search to
 * a seat in a match. Each step uses what the one before left in Rival: the call to a match gives
 * the number that opens the second connection, and the lineup goes over that connection. All
 * players of a test share one store and one server, which is handed to the clients while they wait
 * for packets.
 */
#pragma once
#include <gtest/gtest.h>

#include "facts/quickmatch/QuickMatchTeamTables.h"
#include "foundation/tables/TableRegister.h"
#include "protocol/packets/MatchPackets.h"
#include "protocol/packets/MatchRoomPackets.h"
#include "protocol/packets/QuickMatchPackets.h"
#include "runtime/base/Clock.h"
#include "service/duel/QuickMatching.h"
#include "tests/service/Client.h"

// Players of a service whose time the test sets. Each has his game's connection, and takes a seat on the match server.
struct WithRivals : testing::Test {
    struct Rival {
        std::string login;
        Client game;
        int account = 0;
        Net::E_MATCH_MATCHING called{};  // where his last match is
        std::optional<Client> seat{};

        void Search(int playTypeTID = 2) { game.Send(Net::R_QUICKMATCH_RANDOM_Q_JOIN{11, playTypeTID}); }
    };

    // In the evening, when many neighbours are online.
    explicit WithRivals(const std::string& storePath = ":memory:") : store(storePath) {
        Clock::SetUtcNow(DateTime::Of(2026, 5, 12, 19).toUtc());
        Service::Duel::QuickMatching::TakeUp(server);
    }

    static void SetUpTestSuite() {
        for (ITable* table : TableRegister::Known()) table->Initialize();
    }

    Rival Enter(const std::string& login) {
        Rival rival{login, Client(games, server.client)};
        rival.game.Send(Net::R_ACCOUNT_LOGIN{{.deviceID = login}, "a long secret of " + login});
        rival.game.Send(Net::R_ACCOUNT_CREATE());
        EXPECT_TRUE(Hears<Net::A_ACCOUNT_CREATE>(rival.game));
        // Asked only after the answer has been waited for; 0 means that no such account was found.
        rival.account = store.Value<int>("SELECT id FROM account WHERE login = ?", login).value_or(0);
        return rival;
    }

    // Waits for that packet, whatever comes before it.
    template <class Body>
    std::optional<Body> Hears(Client& client) {
        // Packets of other kinds are taken and dropped on the way, so waiting for a later one
        // loses those before it.
        while (auto packet = client.Next(&server)) {
            if (packet->id != Body::id) continue;
            PacketRead reader(packet->body);
            return ReadFields<Body>(reader);
        }
        return {};
    }
    template <class Answer>
    Net::ReturnCode Ask(Client& client, const auto& request) {
        client.Send(request);
        // Only the first two bytes of the answer are read, as its code; E_UNKNOWN is what remains
        // when no answer came.
        while (auto packet = client.Next(&server))
            if (packet->id == Answer::id) return Net::ReturnCode(PacketRead(packet->body).ReadUInt16());
        return Net::ReturnCode::E_UNKNOWN;
    }
    void Pass(double seconds) {
        // The server is served after each second, so that it doesn't see the whole time pass at
        // once. A fraction counts as a full second: 2.5 gives three rounds.
        for (; seconds > 0; --seconds) {
            server.skippedSeconds += 1;
            server.Serve(0);
        }
    }

    bool HearsOfMatch(Rival& rival) {
        auto called = Hears<Net::E_MATCH_MATCHING>(rival.game);
        // If no call comes, the one from an earlier match stays.
        if (called) rival.called = *called;
        return called.has_value();
    }
    Net::ReturnCode TakeSeat(Rival& rival, const std::string& login, int32_t secret) {
        // An earlier seat is destroyed here, before the new one connects.
        rival.seat.emplace(matches, server.client);
        return Ask<Net::A_USER_JOIN>(*rival.seat, Net::R_USER_JOIN{{.deviceID = login}, secret});
    }
    Net::ReturnCode TakeSeat(Rival& rival) { return TakeSeat(rival, rival.login, rival.called.matchID); }

    // A team as it stands in the tables
    static Net::ROOM_LINEUP LineupOf(int quickTeamTID) {
        Net::ROOM_LINEUP lineup;
        for (auto& row : QuickMatchTeamLineupTBL::GetDatas(quickTeamTID))
            lineup.cards.push_back({row.cardTID, uint8_t(row.position), uint8_t(row.lineupIndex)});
        return lineup;
    }
    Net::ReturnCode BringTeam(Rival& rival, int quickTeamTID) {
        // A seat must have been taken before, as an empty optional can't be dereferenced.
        return Ask<Net::A_NETWORKMATCH_LOAD_USERLINEUP_DATA>(
            *rival.seat, Net::R_NETWORKMATCH_LOAD_USERLINEUP_DATA{quickTeamTID, 0, 1, 0, LineupOf(quickTeamTID)});
    }

    // The order matters: server is built on store, and the ports are opened on server.
    Service::Store store;
    Service::Server server{store, Guid::Random()};
    const uint16_t games = server.Listen(SERVER_TYPE::GSERVER), matches = server.Listen(SERVER_TYPE::ASERVER);
};

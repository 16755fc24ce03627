/*
 * Times two parts of the protocol: one packet's way into bytes and back, with and without a
 * cipher, and a small request to a service that writes to disk. The first needs no connection,
 * only two PacketFrames that share a key. The second sends a Note, which the handler below stores
 * and answers with a Noted.
 */
#include <benchmark/benchmark.h>

#include "net/wire/Fields.h"
#include "net/wire/PacketFrames.h"
#include "protocol/packets/ShopPackets.h"
#include "service/server/Handler.h"
#include "service/server/Server.h"
#include "tests/runtime/asset/TempFolder.h"
#include "tests/service/Client.h"

namespace {
struct Card {
    int32_t uid = 7, tid = 1200345, exp = 90;
    uint8_t lock = 0;

    WIRE(uid, tid, exp, lock)
};
struct Answer {
    int32_t shop = 1;
    std::string name = "Harbor Gulls";
    // Three cards with the values above. A 3 does not convert to a Card, so the braces choose the
    // constructor that takes a size.
    std::vector<Card> cards{3};

    PACKET(Net::A_SHOP_BUY::id, shop, name, cards)
};

// One packet's whole road: written, framed, ciphered, cut, checked, deciphered and read.
void PacketRoad(benchmark::State& state) {
    PacketFrames game(PacketFrames::Peer::Server), service(PacketFrames::Peer::Client);
    // Both ends need the same key, or one could not read what the other ciphered.
    service.SetKey(game.Cipher().GetKey());
    Bytes body, sent;
    PacketFrames::Frame frame;
    for (auto _ : state) {
        // The buffers are used again on each pass, so the last packet has to go first.
        body.clear(), sent.clear();
        PacketWriter writer(body);
        WriteFields(writer, Answer{});
        service.PacketEncrypt(Answer::id, PACKET_ENCRYPT_TYPE(state.range(0)), body, sent);
        // A rejected packet ends the run with an error, as a pass cut short here would only look
        // fast.
        if (game.PacketDecrypt(sent, frame) != PacketFrames::Outcome::Accepted) return state.SkipWithError("rejected");
        PacketRead packet(frame.body);
        benchmark::DoNotOptimize(ReadFields<Answer>(packet));
    }
    state.SetItemsProcessed(state.iterations());
    // After the loop sent still holds the last packet, so the bytes counted are those of the frame
    // and not of the bare body.
    state.SetBytesProcessed(state.iterations() * int64_t(sent.size()));
}
BENCHMARK(PacketRoad)->ArgName("cipher")->Arg(+PACKET_ENCRYPT_TYPE::pET_AES)->Arg(+PACKET_ENCRYPT_TYPE::pET_NONE);

struct Note {
    int32_t number = 0;

    PACKET(41001, number)
};
struct Noted {
    int32_t changed = 0;

    PACKET(41002, changed)
};
// Nothing below names this object: constructing it at start-up is what makes the handler known.
const Service::Handler note(
    [](Service::Session& player, const Note& asked, Noted& answer) {
        player.store().Run("INSERT INTO bench_note VALUES (?)", asked.number);
        answer.changed = player.store().changed();
        return Service::S_SUCCESS;
    },
    Service::Handler::For::Anybody);

// A small request with 20 clients connected, from the question to its answer, the change on disk.
void ServiceAnswer(benchmark::State& state) {
    // Declared first and so destroyed last, after the store has let go of its file in the folder.
    TempFolder folder;
    Service::Store store(folder.path + "/service.db");
    // No Schema: that would enter every store this program opens, and the real service would refuse those.
    store.Run("CREATE TABLE bench_note (number INTEGER)");
    Service::Server server(store, Guid::Random());
    uint16_t port = server.Listen(SERVER_TYPE::GSERVER);
    std::vector<Client> clients;
    for (int i = 0; i < 20; ++i) clients.emplace_back(port, server.client);
    std::vector<double> seconds;
    for (auto _ : state) {
        auto start = std::chrono::steady_clock::now();
        Noted answer;
        // Clients take turns: pass 0 uses client 0 and pass 21 client 1. seconds grows only at the
        // end of a pass, so both lines pick the same client.
        clients[seconds.size() % clients.size()].Send(Note{1});
        clients[seconds.size() % clients.size()].Take(server, answer);
        seconds.push_back(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
    }
    // Puts the middle time in its place without sorting the rest. A few slow writes pull the mean
    // up but hardly move the median.
    std::ranges::nth_element(seconds, seconds.begin() + seconds.size() / 2);
    state.counters["median_ms"] = seconds[seconds.size() / 2] * 1000;
}
// Waiting for the disk takes no CPU time, so the result goes by the wall clock.
BENCHMARK(ServiceAnswer)->UseRealTime();
}  // namespace

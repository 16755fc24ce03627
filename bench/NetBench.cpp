#include <benchmark/benchmark.h>

#include "net/wire/Fields.h"
#include "net/wire/PacketFrames.h"

namespace {
struct Card {
    int32_t uid = 7, tid = 1200345, exp = 90;
    uint8_t lock = 0;

    WIRE(uid, tid, exp, lock)
};
struct Answer {
    int32_t shop = 1;
    std::string name = "Harbor Gulls";
    std::vector<Card> cards{3};

    PACKET(Net::PROTOCOL_TYPE::A_SHOP_BUY, shop, name, cards)
};

// One packet's whole road: written, framed, ciphered, cut, checked, deciphered and read.
void PacketRoad(benchmark::State& state) {
    PacketFrames game(PacketFrames::Peer::Server), service(PacketFrames::Peer::Client);
    service.SetKey(game.Cipher().GetKey());
    Bytes body, sent;
    PacketFrames::Frame frame;
    for (auto _ : state) {
        body.clear(), sent.clear();
        PacketWriter writer(body);
        WriteFields(writer, Answer{});
        service.PacketEncrpt(+Answer::id, PACKET_ENCRYPT_TYPE(state.range(0)), body, sent);
        if (game.PacketDecrpt(sent, frame) != PacketFrames::Outcome::Accepted) return state.SkipWithError("rejected");
        PacketRead packet(frame.body);
        benchmark::DoNotOptimize(ReadFields<Answer>(packet));
    }
    state.SetItemsProcessed(state.iterations());
    state.SetBytesProcessed(state.iterations() * int64_t(sent.size()));
}
BENCHMARK(PacketRoad)->ArgName("cipher")->Arg(+PACKET_ENCRYPT_TYPE::pET_AES)->Arg(+PACKET_ENCRYPT_TYPE::pET_NONE);
}  // namespace

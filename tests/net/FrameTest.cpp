/*
 * Checks the wire format from both sides: whole frames between a game and a service that share a
 * key, and the fields inside their bodies. PacketEncrypt adds an eight-byte header with a running
 * sequence number, and PacketDecrypt answers Incomplete, Rejected or Accepted and fills a Frame.
 * ReadFields takes a body apart again that BytesOf has written from the same list of fields. The
 * noise test at the end joins the two layers and damages both.
 */
#include <gtest/gtest.h>

#include <random>

#include "net/wire/PacketFrames.h"
#include "net/wire/SystemPackets.h"
#include "protocol/packets/ShopPackets.h"
#include "tests/net/BytesOf.h"

using enum PACKET_ENCRYPT_TYPE;
using enum PacketFrames::Outcome;

namespace {
struct Ends {
    PacketFrames game{PacketFrames::Peer::Server}, service{PacketFrames::Peer::Client};
    PacketFrames::Frame frame;

    // The two ends must hold the same key before the first AES frame, or the game could not open
    // what the service sends.
    Ends() { service.SetKey(game.Cipher().GetKey()); }
    Bytes FromService(uint16_t id, PACKET_ENCRYPT_TYPE cipher, const Bytes& body) {
        Bytes sent;
        EXPECT_TRUE(service.PacketEncrypt(id, cipher, body, sent));
        return sent;
    }
};
}  // namespace

TEST(Frame, TravelsInEveryCipherFor201Frames) {
    Ends ends;
    for (int i = 1; i <= 201; ++i) {
        auto cipher = std::array{pET_NONE, pET_AES, pET_XOR}[i % 3];
        Bytes body{uint8_t(i), 2, 3};
        Bytes sent = ends.FromService(20001, cipher, body);
        // Eight bytes of header and three of body make 11; AES pads the body to a block of 16,
        // which makes 24.
        EXPECT_EQ(sent.size(), cipher == pET_AES ? 24u : 11u);
        // The fourth byte counts from 1 to 200 and then starts again at 1, so the loop goes one
        // frame further.
        EXPECT_EQ(sent[3], i <= 200 ? i : 1);
        ASSERT_EQ(ends.game.PacketDecrypt(sent, ends.frame), Accepted);
        EXPECT_EQ(ends.frame.body, body);
        EXPECT_EQ(ends.frame.packetId, 20001);
        EXPECT_EQ(ends.frame.size, sent.size());
    }
}

TEST(Frame, HeartbeatIsEightBytesThatOnlyAServerTakes) {
    Ends ends;
    Bytes sent;
    ASSERT_TRUE(ends.game.PacketEncrypt(5, pET_NONE, {}, sent));
    EXPECT_EQ(sent, (Bytes{8, 0, 14, 1, 0, 0, 5, 0}));
    EXPECT_EQ(ends.service.PacketDecrypt(sent, ends.frame), Accepted);
    // The game has received nothing yet, so sequence 1 would suit it; what it refuses is this kind
    // of frame, not its number.
    EXPECT_EQ(ends.game.PacketDecrypt(sent, ends.frame), Rejected);
}

TEST(Frame, WaitsForItsLastByteAndCountsOnce) {
    Ends ends;
    Bytes sent = ends.FromService(7, pET_AES, {1, 2, 3});
    // All 24 shorter pieces, the empty one included, must leave the count alone, or the whole
    // frame would come out of step.
    for (size_t some = 0; some < sent.size(); ++some)
        ASSERT_EQ(ends.game.PacketDecrypt(ByteView(sent).first(some), ends.frame), Incomplete);
    EXPECT_EQ(ends.game.recvCount(), 0);
    EXPECT_EQ(ends.game.PacketDecrypt(sent, ends.frame), Accepted);
    EXPECT_EQ(ends.game.PacketDecrypt(sent, ends.frame), Rejected) << "the same sequence twice";
}

TEST(Frame, RefusesWhatNoFrameCanHold) {
    Ends ends;
    Bytes sent;
    EXPECT_TRUE(ends.game.PacketEncrypt(1, pET_NONE, Bytes(65527), sent));
    EXPECT_EQ(ends.service.PacketDecrypt(sent, ends.frame), Accepted);
    // The size has 16 bits: 65527 + 8 is 65535 and just fits, one byte more does not. AES adds a
    // whole block even to 65520, a multiple of 16, and so reaches 65536 without the header.
    EXPECT_FALSE(ends.game.PacketEncrypt(1, pET_NONE, Bytes(65528), sent));
    EXPECT_FALSE(ends.game.PacketEncrypt(1, pET_AES, Bytes(65520), sent)) << "the padding counts";
    // A refused frame leaves both the output and the send count as they were.
    EXPECT_EQ(sent.size(), 65535u);
    EXPECT_EQ(ends.game.sendCount(), 1);
}

TEST(Frame, AnyChangedByteIsRejectedOrHarmless) {
    // Starts at byte 2, behind the size: 24 ^ 0x41 is 89, and a receiver would wait for the rest
    // instead of rejecting.
    for (auto cipher : {pET_NONE, pET_AES})
        for (size_t at = 2; at < 24; ++at) {
            Ends ends;
            Bytes sent = ends.FromService(7, cipher, Bytes(16, 5));
            if (at >= sent.size()) continue;
            sent[at] ^= 0x41;
            bool mayPass = at == 2 || at == 6 || at == 7;  // the cipher byte and the id have no checksum
            auto outcome = ends.game.PacketDecrypt(sent, ends.frame);
            EXPECT_TRUE(outcome == Rejected || mayPass) << at;
        }
}

namespace {
struct Part {
    int16_t number = 0;
    Ascii code;

    bool operator==(const Part&) const = default;
    WIRE(number, code)
};
// Has a field of each kind that is tested, under an id borrowed from the shop list. The order in
// PACKET is the order on the wire, for writing and reading alike.
struct Everything {
    bool flag = false;
    uint8_t byte = 0;
    int32_t number = 0;
    int64_t large = 0;
    float real = 0;
    double date = 0;
    std::string text;
    std::vector<Part> parts;
    LongList<int32_t> many;
    std::array<uint16_t, 2> pair{};
    std::optional<Part> maybe, never;

    bool operator==(const Everything&) const = default;
    PACKET(Net::A_SHOP_LIST::id, flag, byte, number, large, real, date, text, parts, many, pair, maybe, never)
};
}  // namespace

TEST(Fields, OneListWritesAndReads) {
    Everything sent{true,
                    200,
                    -2,
                    int64_t(1) << 40,
                    0.1f,
                    45000.25,
                    "한글 😀",
                    {{-7, "abc"}},
                    LongList<int32_t>(300, 9),
                    {1, 65535},
                    Part{1, ""},
                    {}};
    Bytes bytes = BytesOf(sent);
    PacketRead packet(bytes);
    EXPECT_EQ(ReadFields<Everything>(packet), sent);
    EXPECT_TRUE(packet.isRecvEnd());
    for (size_t some = 0; some < bytes.size(); ++some) {
        PacketRead cut(ByteView(bytes).first(some));
        EXPECT_THROW(ReadFields<Everything>(cut), Error) << some;
    }
}

TEST(Fields, TravelAsAgreed) {
    Bytes bytes;
    PacketWriter to(bytes);
    to.WriteText("abc"), to.WriteTextA("aéc"), to.WriteText(""), to.WriteI16(-2);
    // WriteText counts the bytes of its UTF-16, 6 for abc. WriteTextA takes one byte a character
    // and puts ? for é. An empty text is just its length 0, and -2 goes out low byte first.
    EXPECT_EQ(bytes, (Bytes{6, 0, 'a', 0, 'b', 0, 'c', 0, 3, 0, 'a', '?', 'c', 0, 0, 0xFE, 0xFF}));
    auto client = Guid::Parse("01234567-89aB-cdef-0123-456789abcdef");
    ASSERT_TRUE(client);
    bytes = BytesOf(NetConnect{*client});
    EXPECT_EQ(bytes.size(), 33u);
    EXPECT_EQ(Bytes(bytes.begin(), bytes.begin() + 9), (Bytes{0x67, 0x45, 0x23, 0x01, 0xab, 0x89, 0xef, 0xcd, 0x01}));
    EXPECT_EQ(client->ToString(), "01234567-89ab-cdef-0123-456789abcdef");
    EXPECT_FALSE(Guid::Parse("01234567-89aB-cdef-0123-456789abcdeg"));
}

TEST(Fields, ReadsForeignForms) {
    Bytes bytes{2, 0xFE, 0xFF, 'a', 0, 'b', 0, 0, 0, 'x', 0, 0xED, 0x95, 0x9C, 1, 0, 200};
    PacketRead packet(bytes);
    EXPECT_TRUE(packet.ReadBoolean());
    EXPECT_EQ(packet.ReadUInt16(), 65534);
    // All eight bytes are consumed, but the text ends at the first zero character, so the x is
    // dropped.
    EXPECT_EQ(packet.ReadFixedString(8), "ab");
    EXPECT_EQ(packet.ReadChar(), U'한');
    EXPECT_EQ(packet.ReadStringA(), "?");
    EXPECT_TRUE(packet.isRecvEnd());
    EXPECT_THROW(packet.ReadChar(), Error);
}

TEST(Fields, TooLongIsRefusedNotWrapped) {
    // 32768 letters in UTF-16 are 65536 bytes, one more than a 16-bit length holds, and so are
    // 65536 plain ones. The count of a vector has one byte and ends at 255, which is why the 300
    // numbers above are a LongList. The plus makes each lambda a function pointer, so that the
    // list has one type.
    for (auto write : {+[](PacketWriter& to) { to.WriteText(std::string(32768, 'a')); },
                       +[](PacketWriter& to) { to.WriteTextA(std::string(65536, 'a')); },
                       +[](PacketWriter& to) { FieldWriter{to}(std::vector<int32_t>(256)); }}) {
        Bytes bytes;
        PacketWriter to(bytes);
        write(to);
        EXPECT_FALSE(to.ok());
    }
}

// 100,000 frames, most of them damaged or made of noise, against both ends and every field type.
TEST(Frame, NoiseNeverReadsPastItsEnd) {
    std::mt19937 chance(3);
    auto below = [&](int n) { return int(chance() % n); };
    Everything body{true, 1, 2, 3, 4, 5, "text", {{1, "a"}, {2, "b"}}, {1, 2, 3}, {4, 5}, Part{}, {}};
    int accepted = 0, read = 0;
    Ends ends;
    for (int i = 0; i < 100'000; ++i) {
        // A damaged frame is sent but not received, and the two counts would disagree from then
        // on; starting afresh keeps one loss from spoiling the frames after it.
        ends.game.ResetCounts(), ends.service.ResetCounts();
        auto cipher = std::array{pET_NONE, pET_AES, pET_XOR}[below(3)];
        auto& sender = below(2) ? ends.game : ends.service;
        auto& receiver = &sender == &ends.game ? ends.service : ends.game;
        Bytes plain = BytesOf(body), sent;
        // Harm done before the encryption gets past the checksum and reaches ReadFields; harm done
        // to sent is for PacketDecrypt to find.
        for (int damage = below(4); damage; --damage) plain[below(int(plain.size()))] = uint8_t(chance());
        ASSERT_TRUE(sender.PacketEncrypt(uint16_t(chance()), cipher, plain, sent));
        if (below(4) == 0) sent[below(int(sent.size()))] = uint8_t(chance());
        if (below(8) == 0) std::ranges::generate(sent, chance);
        if (below(4) == 0) sent.resize(below(int(sent.size())));
        sent.shrink_to_fit();  // the sanitizer sees the first byte too many
        if (receiver.PacketDecrypt(sent, ends.frame) != Accepted) continue;
        ++accepted;
        ends.frame.body.shrink_to_fit();
        PacketRead packet(ends.frame.body);
        try {
            ReadFields<Everything>(packet);
            ++read;
        } catch (const Error&) {
        }
    }
    // Untouched frames alone make up 3/4 × 7/8 × 3/4 of all, about 49,000, and a quarter of those
    // carry an undamaged body, about 12,300.
    EXPECT_GT(accepted, 30'000);
    EXPECT_GT(read, 10'000);
    EXPECT_LT(read, accepted);
}

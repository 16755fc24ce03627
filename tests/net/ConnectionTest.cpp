#include <sys/socket.h>

#include "net/NetScreens.h"
#include "net/Request.h"
#include "protocol/packets/NoticePackets.h"
#include "protocol/packets/ShopPackets.h"
#include "runtime/base/Clock.h"
#include "tests/net/BytesOf.h"
#include "tests/net/Service.h"
#include "tests/service/Notes.h"

using enum SERVER_TYPE;

namespace {
// A server made by hand, to do what ours never would.
struct RoughServer {
    Socket door = Socket::Listen(0), peer;
    PacketFrames frames{PacketFrames::Peer::Client};

    bool Accept() { return bool(peer = door.Accept()); }
    void Send(ByteView bytes) { ASSERT_EQ(send(peer.get(), bytes.data(), bytes.size(), 0), ssize_t(bytes.size())); }
    Bytes Frame(const auto& body) {
        Bytes sent;
        frames.PacketEncrypt(body.id, PACKET_ENCRYPT_TYPE::pET_NONE, BytesOf(body), sent);
        return sent;
    }
};

struct Numbered {
    int32_t number = 0;
    PACKET(Net::E_BROADCAST_NOTICE::id, number)
};

struct Connection : WithService {
    std::vector<int> numbers;
    std::vector<std::string> messages;

    void SetUp() override {
        WithService::SetUp();
        net.RegistRecvCallback(SERVER_TYPE::GSERVER, [this](uint16_t, PacketRead& packet) {
            numbers.push_back(ReadFields<Numbered>(packet).number);
        });
        NetScreens::lost = [this](auto& text) { messages.push_back(text); };
    }
    void TearDown() override {
        NetScreens::lost = [](auto&) {};
        net.callbacks = {};
        WithService::TearDown();
    }
    bool ConnectTo(RoughServer& rough) {
        UsePort(rough.door.port());
        Connect();
        if (!Until([&] { return rough.Accept(); })) return false;
        rough.Send(rough.Frame(NetConnectResult{0, true}));
        return Until([&] { return !connects.empty(); }) && connects[0].bResult;
    }
    bool Receives(RoughServer& from, const std::vector<int>& expected) {
        std::vector<int> got;
        Bytes bytes(4096), received;
        return Until([&] {
            ssize_t count = recv(from.peer.get(), bytes.data(), bytes.size(), 0);
            if (count > 0) received.insert(received.end(), bytes.begin(), bytes.begin() + count);
            EXPECT_TRUE(from.frames.CutFrames(received, [&](auto& frame) {
                PacketRead packet(frame.body);
                if (frame.packetId == Numbered::id) got.push_back(ReadFields<Numbered>(packet).number);
                return true;
            }));
            return got == expected;
        });
    }
};
}  // namespace

TEST_F(Connection, ShakesHandsWithTheService) {
    UsePort(server->Listen(GSERVER));
    Connect();
    ASSERT_TRUE(Until([&] { return !connects.empty(); }));
    EXPECT_TRUE(connects[0].bResult);
    EXPECT_EQ(connects[0].ServerType, GSERVER);
    EXPECT_TRUE(net.SocketNetwork(GSERVER)->isAuth());
}

TEST_F(Connection, StrangersAreTurnedAway) {
    UsePort(server->Listen(GSERVER));
    client = Guid::Random();
    UsePort(net.FindAddress(GSERVER)->Port);
    Connect();
    ASSERT_TRUE(Until([&] { return !messages.empty(); }));
    EXPECT_EQ(messages.size(), 1u);
    EXPECT_TRUE(connects.empty());
}

TEST_F(Connection, FailureAlwaysReachesTheCaller) {
    uint16_t closedPort = Socket::Listen(0).port();
    RoughServer silent;
    net.connectLimit = 0.2;
    auto connectTo = [&](const char* host, uint16_t port) {
        net.UpdateAddress(GSERVER, host, port);
        Connect();
        return Until([&] { return !connects.empty(); }) && !connects[0].bResult;
    };
    EXPECT_TRUE(connectTo("127.0.0.1", closedPort));
    EXPECT_TRUE(connectTo("", 1));
    EXPECT_TRUE(connectTo("no such host.invalid", 1));
    EXPECT_TRUE(connectTo("127.0.0.1", silent.door.port())) << "a server that never answers";
    Connect(ASERVER);
    EXPECT_TRUE(Until([&] { return !connects.empty(); })) << "no address at all";
    EXPECT_EQ(Pending::Count(), 0);
}

TEST_F(Connection, AReplacedConnectionStaysSilent) {
    net.UpdateAddress(GSERVER, "127.0.0.1", Socket::Listen(0).port());
    Connect();
    UsePort(server->Listen(GSERVER));
    Connect();
    ASSERT_TRUE(Until([&] { return !connects.empty(); }));
    Frames(20);
    ASSERT_EQ(connects.size(), 1u);
    EXPECT_TRUE(connects[0].bResult);
}

TEST_F(Connection, SplitAndMergedFramesArriveOneInAStep) {
    RoughServer rough;
    ASSERT_TRUE(ConnectTo(rough));
    Bytes stream;
    for (int i = 1; i <= 5; ++i) {
        Bytes frame = rough.Frame(Numbered{i});
        stream.insert(stream.end(), frame.begin(), frame.end());
    }
    rough.Send(ByteView(stream).first(27));  // two and a quarter
    Stage::Frame(0.0201);
    EXPECT_EQ(numbers, (std::vector{1}));
    Frames(5);
    EXPECT_EQ(numbers, (std::vector{1, 2}));
    for (size_t at = 27; at < stream.size(); ++at) {
        rough.Send(ByteView(stream).subspan(at, 1));
        Stage::Frame(0.02);
    }
    EXPECT_TRUE(Until([&] { return numbers == std::vector{1, 2, 3, 4, 5}; }));
}

TEST_F(Connection, ACrowdOfPacketsHoldsUpNobody) {
    constexpr int count = 2000;
    RoughServer rough;
    ASSERT_TRUE(ConnectTo(rough));
    Bytes stream;
    for (int i = 0; i < count; ++i) {
        const Bytes frame = rough.Frame(Numbered{i});
        stream.insert(stream.end(), frame.begin(), frame.end());
    }
    rough.Send(stream);
    int steps = 0;
    ASSERT_TRUE(Until([&] {
        ++steps;
        return numbers.size() == count;
    }));
    EXPECT_LT(steps, count / 10);
    EXPECT_TRUE(std::ranges::is_sorted(numbers));
}

TEST_F(Connection, RubbishAndADeathInMidFrameAreALostConnection) {
    for (bool rubbish : {true, false}) {
        RoughServer rough;
        messages.clear(), numbers.clear();
        net.Initialize();
        ASSERT_TRUE(ConnectTo(rough));
        Bytes good = rough.Frame(Numbered{1}), bad = rough.Frame(Numbered{2});
        rough.Send(good);
        if (rubbish) bad[4] ^= 1;
        rough.Send(ByteView(bad).first(rubbish ? bad.size() : 9));
        if (!rubbish) rough.peer = Socket();
        ASSERT_TRUE(Until([&] { return !messages.empty(); }));
        EXPECT_EQ(numbers, (std::vector{1})) << "what came before it counts, nothing after";
        EXPECT_TRUE(net.IsReconnect(GSERVER));
        // The new connection starts with its own first byte.
        rough.frames.ResetCounts();
        ASSERT_TRUE(Until([&] { return rough.Accept(); }));
        rough.Send(rough.Frame(NetConnectResult{0, true}));
        EXPECT_TRUE(Until([&] { return net.SocketNetwork(GSERVER)->isAuth(); }));
    }
}

TEST_F(Connection, ADroppedPlayerReturnsWithHisTicket) {
    UsePort(server->Listen(GSERVER));
    Connect();
    ASSERT_TRUE(Until([&] { return !connects.empty(); }));
    Net::Send(Enter{7});
    ASSERT_TRUE(Until([&] { return net.FindTicket(GSERVER); }));
    auto first = *net.FindTicket(GSERVER);
    Packet::Lock(Net::R_SHOP_BUY::id);

    shutdown(net.SocketNetwork(GSERVER)->descriptor(), SHUT_RDWR);
    ASSERT_TRUE(Until([&] { return net.IsReconnect(GSERVER); }));
    EXPECT_FALSE(Packet::IsLock(Net::R_SHOP_BUY::id));
    EXPECT_EQ(messages.size(), 1u);
    ASSERT_TRUE(Until([&] { return !net.IsReconnect(GSERVER); }));
    EXPECT_NE(*net.FindTicket(GSERVER), first);
    EXPECT_TRUE(server->Find(7));
    EXPECT_FALSE(server->tickets.Redeem(first)) << "a ticket works once";
    EXPECT_EQ(server->sessionCount(), 1u);
    EXPECT_EQ(connects.size(), 1u) << "the login isn't told";
}

TEST_F(Connection, TheRedirectServerTellsWhereTheGameIs) {
    RoughServer redirect;
    net.ConnectedToServer("127.0.0.1", redirect.door.port(), {}, BSERVER);
    ASSERT_TRUE(Until([&] { return redirect.Accept(); }));
    redirect.Send(redirect.Frame(NetConnectResult{0, true}));
    redirect.Send(redirect.Frame(AUserConnect{0, 0x0200007F, 7000}));  // 127.0.0.2 as it travels
    ASSERT_TRUE(Until([&] { return net.FindAddress(GSERVER); }));
    EXPECT_EQ(net.FindAddress(GSERVER)->IPAddress, "127.0.0.2");
    EXPECT_EQ(net.FindAddress(GSERVER)->Port, 7000);
    EXPECT_FALSE(net.IsConnected(BSERVER));
}

TEST_F(Connection, AfterAPauseASilentServerIsLost) {
    RoughServer rough;
    ASSERT_TRUE(ConnectTo(rough));
    net.ResumeCheck();
    Clock::DriveByFrames(Clock::UtcNow());
    EXPECT_TRUE(Until([&] { return !messages.empty(); }));
}

TEST_F(Connection, EachServerGetsItsBatchInOrder) {
    RoughServer game, match;
    ASSERT_TRUE(ConnectTo(game));
    auto send = [&](SERVER_TYPE type, int number) { net.Send(type, Numbered{number}); };
    net.UpdateAddress(ASERVER, "127.0.0.1", match.door.port());
    net.ConnectToServerEx(ASERVER);
    send(ASERVER, 1), send(GSERVER, 2), send(GSERVER, 3), send(ASERVER, 4), send(ASERVER, 5);
    ASSERT_TRUE(Until([&] { return match.Accept(); }));
    match.Send(match.Frame(NetConnectResult{0, true}));

    EXPECT_TRUE(Receives(game, {2, 3}));
    EXPECT_TRUE(Receives(match, {1, 4, 5}));
}

TEST_F(Connection, WhatWasSaidBeforeTheGameClosesIsHeard) {
    RoughServer game;
    ASSERT_TRUE(ConnectTo(game));
    net.Send(ASERVER, Numbered{1});  // whose line is closed already
    net.Send(GSERVER, Numbered{2});
    Stage::onQuit()();
    EXPECT_FALSE(net.IsConnected(GSERVER));
    EXPECT_TRUE(Receives(game, {2}));
}

#include "net/NetScreens.h"
#include "net/Request.h"
#include "protocol/GlobalProtocol.h"
#include "tests/net/BytesOf.h"
#include "tests/net/Service.h"
#include "tests/service/Notes.h"

using enum SERVER_TYPE;
using Net::Result;

namespace {
struct AskingScreen : Lives {
    bool isActive() const { return isOpen; }
    Result Ask(const std::string& note) {
        return Net::Ask<NoteAnswer>(this, NoteRequest{note},
                                    [this](auto& answer) { heard.push_back(answer.texts.back()); });
    }

    bool isOpen = true;
    std::vector<std::string> heard;
};
using Heard = std::vector<std::string>;

struct Asked : WithService {
    AskingScreen box, other;
    int refusals = 0;

    void SetUp() override {
        WithService::SetUp();
        store.Run(notesTable);
        UsePort(0);
        net.UpdateAddress(GSERVER, "127.0.0.1", server->Listen(GSERVER));
        net.RegistRecvCallback(GSERVER, GlobalProtocol::OnRecvMessage);
        NetScreens::refused = [this](auto&) { ++refusals; };
        Connect(GSERVER);
        ASSERT_TRUE(Until([&] { return !connects.empty(); }));
        Net::Send(Enter{5});
        ASSERT_TRUE(Until([&] { return net.FindTicket(GSERVER); }));
    }
    void TearDown() override {
        NetScreens::refused = [](auto&) {};
        WithService::TearDown();
    }
    bool Answered() {
        return Until([] { return !Packet::IsLock(NoteRequest::id); });
    }
};
}  // namespace

TEST_F(Asked, TwoWhoAskTheSameEachGetTheAnswer) {
    EXPECT_EQ(box.Ask("one"), Result::OK());
    EXPECT_EQ(other.Ask("one"), Result::OK());
    EXPECT_EQ(other.Ask("another"), Result::Locked());
    ASSERT_TRUE(Answered());
    EXPECT_EQ(box.heard, Heard{"one"});
    EXPECT_EQ(other.heard, Heard{"one"});
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM test_note"), 1) << "it was sent once";
}

TEST_F(Asked, WhatIsRefusedIsToldByTheUsualBox) {
    box.Ask("refuse");
    ASSERT_TRUE(Answered());
    EXPECT_EQ(refusals, 1);
    EXPECT_EQ(box.heard, Heard{});
}

TEST_F(Asked, WhoHasClosedMeanwhileHearsNothing) {
    auto gone = std::make_optional<AskingScreen>();
    for (auto* screen : {&*gone, &box, &other}) screen->Ask("one");
    gone.reset();
    box.isOpen = false;
    ASSERT_TRUE(Answered());
    EXPECT_EQ(box.heard, Heard{});
    EXPECT_EQ(other.heard, Heard{"one"});
}

TEST_F(Asked, NobodyWaitsForAnOldAnswerAfterALostConnection) {
    box.Ask("one");
    net.LoseConnection(GSERVER);
    ASSERT_TRUE(Answered());
    const Bytes old = BytesOf(NoteAnswer{{"one"}}, 0);
    PacketRead packet(old, NoteAnswer::id, +GSERVER);
    GlobalProtocol::OnRecvMessage(NoteAnswer::id, packet);
    EXPECT_EQ(box.heard, Heard{});
}

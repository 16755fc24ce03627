#include "service/server/Server.h"

#include <gtest/gtest.h>

#include <random>

#include "service/server/Handler.h"
#include "tests/service/Client.h"
#include "tests/service/Notes.h"

using namespace Service;
using enum SERVER_TYPE;

namespace {
const Handler enter([](Session& player, const Enter& who) { player.LogIn(who.account); }, Handler::For::Anybody);
const Handler note([](Session& player, const NoteRequest& asked, NoteAnswer& answer) {
    player.store().Run("INSERT INTO test_note (account, text) VALUES (?, ?)", player.account, asked.text);
    if (auto* other = player.server.Find(asked.tell)) other->Send(NoteEvent{asked.text});
    if (asked.text == "refuse") return E_STRING_EXISTS_SLANG;
    if (asked.text == "fail") player.store().Run("INSERT INTO no_such_table VALUES (1)");
    for (auto& [text] :
         player.store().Rows<std::string>("SELECT text FROM test_note WHERE account = ?", player.account))
        answer.texts.push_back(text);
    return S_SUCCESS;
});

struct ServerTest : testing::Test {
    Store store{":memory:"};
    Server server{store, Guid::Random()};
    uint16_t port = server.Listen(GSERVER);

    ServerTest() { store.Run(notesTable); }

    Client Join(int32_t account) {
        Client client(port, server.client);
        client.Send(Enter{account});
        EXPECT_EQ(client.Next(&server)->id, NetUserReconnectResult::id);
        return client;
    }
};
}  // namespace

TEST_F(ServerTest, ARequestIsDoneWholeOrNotAtAll) {
    Client kim = Join(1), lee = Join(2);
    NoteAnswer answer;
    const std::string awkward = "Robert'); DROP TABLE test_note;-- 한글";
    for (auto [text, code] :
         {std::pair("one", S_SUCCESS), {"refuse", E_STRING_EXISTS_SLANG}, {"fail", E_SYSTEM_ERROR_DB}}) {
        kim.Send(NoteRequest{text, 2});
        EXPECT_EQ(kim.Take(server, answer), code) << text;
    }
    kim.Send(NoteRequest{awkward, 2});
    ASSERT_EQ(kim.Take(server, answer), S_SUCCESS);
    EXPECT_EQ(answer.texts, (std::vector<std::string>{"one", awkward}));
    for (auto& expected : answer.texts) {
        auto heard = lee.Next(&server);
        ASSERT_TRUE(heard);
        PacketRead reader(heard->body);
        EXPECT_EQ(ReadFields<NoteEvent>(reader).text, expected) << "others hear only of what was done";
    }
}

TEST_F(ServerTest, NobodyPlaysWithoutALogin) {
    Client stranger(port, server.client);
    stranger.Send(NoteRequest{"hello"});
    EXPECT_FALSE(stranger.Next(&server));
    EXPECT_FALSE(stranger.isOpen());
    EXPECT_EQ(store.Value<int>("SELECT count(*) FROM test_note"), 0);
}

TEST_F(ServerTest, TicketsAreRandomSingleAndExpire) {
    auto ticket = server.tickets.Issue(7);
    EXPECT_NE(ticket, server.tickets.Issue(7));
    EXPECT_FALSE(server.tickets.Redeem(ticket)) << "replaced";
    ticket = server.tickets.Issue(7);
    EXPECT_FALSE(server.tickets.Redeem({ticket.GameToken, ticket.TokenKey + 1}));
    EXPECT_EQ(server.tickets.Redeem(ticket), 7);
    EXPECT_FALSE(server.tickets.Redeem(ticket)) << "used";
    ticket = server.tickets.Issue(7);
    server.tickets.lifetime = std::chrono::seconds(-1);
    server.tickets.Dropped(7);
    EXPECT_FALSE(server.tickets.Redeem(ticket)) << "too old";
}

TEST_F(ServerTest, RubbishEndsOnlyItsOwnConnection) {
    Client kim = Join(1);
    std::mt19937 chance(7);
    for (int i = 0; i < 200; ++i) {
        Client noisy = i % 2 ? Join(100 + i) : Client(port, server.client);
        Bytes noise(8 + chance() % 300);
        std::ranges::generate(noise, chance);
        if (i % 3) noise[1] = 0;  // a short frame, so that it is judged at once
        noisy.SendRaw(noise);
        server.Serve(0);
    }
    NoteAnswer answer;
    kim.Send(NoteRequest{"still here"});
    EXPECT_EQ(kim.Take(server, answer), S_SUCCESS);
}

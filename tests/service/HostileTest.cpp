#include "net/wire/PacketIds.h"
#include "runtime/base/Random.h"
#include "tests/club/season/Season.h"
#include "tests/service/Client.h"
#include "tests/service/Notes.h"

namespace {
// Somebody with a club, a season, a full purse and a client of his own making.
struct Hostile : WithSeason {
    void SetUp() override {
        WithSeason::SetUp();
        ASSERT_TRUE(Found());
        ASSERT_TRUE(Start());
        for (auto type : {MoneyType::Gold, MoneyType::Cash, MoneyType::MyClubTP, MoneyType::MyClubSP})
            SetMoney(type, 1'000'000);
        for (int itemTID : {11, 12, 13, 16, 17}) numbers.push_back(GiveItem(itemTID, 300));
        for (auto& card : roster().GetPlayers()) numbers.push_back(card->cardUID), numbers.push_back(card->cardTID());
        store.Run(notesTable);  // other tests' requests are known here too
        me = account();
        net.Release();
    }

    // Mostly numbers that mean something somewhere: as bytes, or as whole words.
    Bytes Body() {
        Bytes body;
        while (body.size() < 600) {
            const int number = chance.Chance(0.5f)   ? chance.Int(0, 4)
                               : chance.Chance(0.8f) ? numbers[size_t(chance.Int(0, int(numbers.size())))]
                                                     : int(chance.Next());
            const int width = chance.Chance(0.3f) ? 1 : 4;
            for (int byte = 0; byte < width; ++byte) body.push_back(uint8_t(uint32_t(number) >> (8 * byte)));
        }
        return body;
    }

    // The code of the answer to it; success when it has none, or when the service hangs up.
    Net::ReturnCode Ask(uint16_t request) {
        if (!client || !client->isOpen()) {
            client.emplace(port, server->client);
            client->Send(::Enter{me});
            client->Next(&*server);
        }
        client->SendPacket(request, Body());
        const auto answer = Net::AnswerOf(SERVER_TYPE::GSERVER, request);
        for (int steps = 0; steps < 20 && client->isOpen(); ++steps) {
            server->Serve(0);
            while (auto packet = client->Take())
                if (packet->id == answer) return Net::ReturnCode(PacketRead(packet->body).ReadUInt16());
        }
        return Net::ReturnCode::S_SUCCESS;
    }

    Random chance{7, "hostile"};
    std::vector<int> numbers{0, 1, 2, 255, -1, INT_MAX, INT_MIN, 1'000'001, 4711};
    int me = 0;
    std::optional<Client> client;
};
}  // namespace

// Whatever he asks for, he is refused with a reason or gets what he may have.
TEST_F(Hostile, NoRequestBreaksTheService) {
    for (int id = 1; id <= UINT16_MAX; ++id) {
        if (!Service::Handler::Find(SERVER_TYPE::GSERVER, uint16_t(id))) continue;
        for (int tries = 0; tries < 15; ++tries)
            ASSERT_LT(Ask(uint16_t(id)), Net::ReturnCode::E_SYSTEM_ERROR)
                << Net::PacketName(SERVER_TYPE::GSERVER, uint16_t(id));
    }
    net.Initialize();
    EXPECT_TRUE(Reload()) << "his club is whole";
}

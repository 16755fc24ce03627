#include "tests/protocol/Player.h"

namespace {
// These have an id, and the game never sends them: there are no other challenges, the rest nobody needs to know, and
// nobody obeys a cheat.
constexpr std::string_view unsent[] = {"R_CHALLENGE_",
                                       "N_CHALLENGE_",
                                       "N_COMMAND_CHEAT",
                                       "R_USER_CONNECT",
                                       "R_CHAMP_USER_MYCLUB_INFO",
                                       "R_TODAY_LIVE_ONE_PICK_VIEW_DETAIL",
                                       "N_ADVERTISEMENT_EXCEPTION",
                                       "N_MYCLUB_OVERALL_SYNC",
                                       "N_MYCLUB_RECRUIT_ENTER",
                                       "N_RANKBREAKER_MATCH_TYPE",
                                       "N_MATCH_BUFFITEM",
                                       "N_MATCH_EMOTICON",
                                       "N_MATCH_LEAD"};

bool isSent(std::string_view name) {
    return (name.starts_with("R_") || name.starts_with("N_")) &&
           std::ranges::none_of(unsent, [name](auto prefix) { return name.starts_with(prefix); });
}

std::vector<uint16_t> Requests() {
    std::vector<uint16_t> requests;
    for (uint16_t id = 0; id < UINT16_MAX; ++id)
        if (isSent(Net::NameOfId(id))) requests.push_back(id);
    return requests;
}

struct Zeros {
    std::array<uint8_t, 128> bytes{};  // more than a request has fields
    WIRE(bytes)
};

struct Served : WithPlayer {
    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
        net.RegistRecvCallback(SERVER_TYPE::GSERVER, [this](uint16_t id, PacketRead& packet) {
            if (Net::NameOfId(id).starts_with("A_")) codes[id] = packet.ReadUInt16();
        });
    }
    void Ask(uint16_t request) {
        auto packet = net.PacketEx(request);
        WriteFields(packet, Zeros());
        packet.Send(SERVER_TYPE::GSERVER, false);
        const auto answer = Net::AnswerOf(SERVER_TYPE::GSERVER, request);
        if (!answer) return;
        ASSERT_TRUE(Until([&] { return codes.contains(*answer); })) << Net::NameOfId(request);
        EXPECT_LT(codes[*answer], +Net::ReturnCode::E_SYSTEM_ERROR) << Net::NameOfId(request);
    }

    std::map<int, int> codes;
};
}  // namespace

TEST_F(Served, HasAHandlerForEveryRequestOfTheGame) {
    for (uint16_t request : Requests())
        EXPECT_TRUE(Service::Handler::Find(Net::ServerOf(request), request)) << Net::NameOfId(request);
}

TEST_F(Served, IsEveryRequestOfTheLobby) {
    const std::set<uint16_t> broughtHimHere{Net::R_ACCOUNT_LOGIN::id, Net::R_ACCOUNT_CREATE::id};
    for (uint16_t request : Requests())
        if (Net::ServerOf(request) == SERVER_TYPE::GSERVER && !broughtHimHere.contains(request)) Ask(request);
}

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

template <class Id>
std::vector<Id> Requests() {
    std::vector<Id> requests;
    for (auto& [name, id] : InfoOf<Id>().members)
        if (isSent(name)) requests.push_back(Id(id));
    return requests;
}

template <class Id>
void ExpectHandlers() {
    for (Id request : Requests<Id>())
        EXPECT_TRUE(Service::Handler::Find(Net::serverOf<Id>, uint16_t(+request))) << NameOf(request);
}

struct Zeros {
    std::array<uint8_t, 128> bytes{};  // more than a request has fields
    WIRE(bytes)
};

struct Served : WithPlayer {
    using Id = Net::PROTOCOL_TYPE;

    void SetUp() override {
        WithPlayer::SetUp();
        ASSERT_TRUE(Enter());
        net.RegistRecvCallback<Id>([this](auto id, PacketRead& packet) {
            if (NameOf(id).starts_with("A_")) codes[+id] = packet.ReadUInt16();
        });
    }
    void Ask(Id request) {
        auto packet = net.PacketEx(request);
        WriteFields(packet, Zeros());
        packet.Send(SERVER_TYPE::GSERVER, false);
        const auto answer = Net::AnswerOf(SERVER_TYPE::GSERVER, uint16_t(+request));
        if (!answer) return;
        ASSERT_TRUE(Until([&] { return codes.contains(*answer); })) << NameOf(request);
        EXPECT_LT(codes[*answer], +Net::ReturnCode::E_SYSTEM_ERROR) << NameOf(request);
    }

    std::map<int, int> codes;
};
}  // namespace

TEST(Handlers, ThereIsOneForEveryRequestOfTheGame) {
    ExpectHandlers<Net::PROTOCOL_TYPE>();
    ExpectHandlers<Net::PROTOCOL_TYPE_AX>();
    ExpectHandlers<Net::PROTOCOL_TYPE_CHX>();
}

TEST_F(Served, IsEveryRequestOfTheLobby) {
    for (Id request : Requests<Id>())
        if (request != Id::R_ACCOUNT_LOGIN && request != Id::R_ACCOUNT_CREATE) Ask(request);  // they brought him here
}

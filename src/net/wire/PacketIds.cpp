#include "net/wire/PacketIds.h"

namespace {
constexpr auto lateRequest = Net::PROTOCOL_TYPE::R_TODAY_LIVE_ONE_PICK_PLAYER_LIST;
constexpr auto lateAnswer = Net::PROTOCOL_TYPE::A_TODAY_LIVE_ONE_PICK_PLAYER_LIST;

const EnumInfo* Family(SERVER_TYPE server) {
    switch (server) {
        case SERVER_TYPE::GSERVER: return &InfoOf<Net::PROTOCOL_TYPE>();
        case SERVER_TYPE::ASERVER: return &InfoOf<Net::PROTOCOL_TYPE_AX>();
        case SERVER_TYPE::CSERVER: return &InfoOf<Net::PROTOCOL_TYPE_CX>();
        case SERVER_TYPE::CHAMPSERVER: return &InfoOf<Net::PROTOCOL_TYPE_CHX>();
        default: return nullptr;
    }
}
}  // namespace

std::string Net::PacketName(SERVER_TYPE server, uint16_t id) {
    const EnumInfo* family = Family(server);
    if (!family) return {};
    const std::string& name = family->NameOf(id);
    return family->name + "." + (name.empty() ? std::to_string(id) : name);
}

// An answer's id follows its request's, but for one: three lists come as events between the two.
std::optional<uint16_t> Net::AnswerOf(SERVER_TYPE server, uint16_t id) {
    const EnumInfo* family = Family(server);
    if (!family || !family->NameOf(id).starts_with("R_")) return {};
    return server == SERVER_TYPE::GSERVER && id == +lateRequest ? +lateAnswer : id + 1;
}

std::optional<uint16_t> Net::RequestOf(SERVER_TYPE server, uint16_t answer) {
    const EnumInfo* family = Family(server);
    if (!family || !family->NameOf(answer).starts_with("A_")) return {};
    return server == SERVER_TYPE::GSERVER && answer == +lateAnswer ? +lateRequest : answer - 1;
}

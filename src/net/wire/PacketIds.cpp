#include "net/wire/PacketIds.h"

namespace {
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

std::optional<uint16_t> Net::AnswerOf(SERVER_TYPE server, uint16_t id) {
    using enum PROTOCOL_TYPE;
    const EnumInfo* family = Family(server);
    if (!family || !family->NameOf(id).starts_with("R_")) return {};
    // Three lists come as events between this one and its answer.
    if (server == SERVER_TYPE::GSERVER && id == +R_TODAY_LIVE_ONE_PICK_PLAYER_LIST)
        return +A_TODAY_LIVE_ONE_PICK_PLAYER_LIST;
    return id + 1;
}

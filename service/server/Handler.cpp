#include "service/server/Handler.h"

namespace Service {
namespace {
std::map<std::pair<SERVER_TYPE, uint16_t>, const Handler*>& All() {
    static std::map<std::pair<SERVER_TYPE, uint16_t>, const Handler*> all;
    return all;
}
}  // namespace

void Handler::Keep(SERVER_TYPE server, uint16_t id) {
    if (!All().emplace(std::pair(server, id), this).second)
        throw Error(Net::PacketName(server, id) + " has two handlers");
}

const Handler* Handler::Find(SERVER_TYPE server, uint16_t id) {
    auto found = All().find({server, id});
    return found == All().end() ? nullptr : found->second;
}
}  // namespace Service

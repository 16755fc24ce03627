#include "service/server/Handler.h"

namespace Service {
namespace {
std::map<uint16_t, const Handler*>& All() {
    static std::map<uint16_t, const Handler*> all;
    return all;
}
}  // namespace

void Handler::Keep(uint16_t id) {
    if (!All().emplace(id, this).second) throw Error(Net::NameOfId(id) + " has two handlers");
}

const Handler* Handler::Find(SERVER_TYPE server, uint16_t id) {
    auto found = All().find(id);
    return found == All().end() || Net::ServerOf(id) != server ? nullptr : found->second;
}
}  // namespace Service

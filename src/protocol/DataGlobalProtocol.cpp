#include "protocol/DataGlobalProtocol.h"

#include <map>

#include "net/NetScreens.h"

namespace DataGlobalProtocol {
namespace {
using Key = std::pair<SERVER_TYPE, int>;
using OnReceive = Net::Result (*)(PacketRead&);

auto& Receivers() {
    static std::map<Key, OnReceive> receivers;
    return receivers;
}
auto& Events() {
    static auto* events = new std::map<Key, ReceivedEvent>;
    return *events;
}

void Receive(Key key, PacketRead& packet) {
    auto receiver = Receivers().find(key);
    if (receiver == Receivers().end()) return;
    auto result = receiver->second(packet);
    if (auto event = Events().find(key); event != Events().end()) event->second(result);
}
}  // namespace

Receiver::Receiver(SERVER_TYPE server, int id, OnReceive on) {
    if (!Receivers().emplace(Key(server, id), on).second)
        throw Error(Net::PacketName(server, uint16_t(id)) + " is received twice");
}

void OnRecvMessage(Net::PROTOCOL_TYPE id, PacketRead& packet) { Receive({SERVER_TYPE::GSERVER, +id}, packet); }
void OnRecvMessage(Net::PROTOCOL_TYPE_AX id, PacketRead& packet) { Receive({SERVER_TYPE::ASERVER, +id}, packet); }
void OnRecvMessage(Net::PROTOCOL_TYPE_CHX id, PacketRead& packet) { Receive({SERVER_TYPE::CHAMPSERVER, +id}, packet); }

const ReceivedEvent& Received(Net::PROTOCOL_TYPE id) { return Events()[{SERVER_TYPE::GSERVER, +id}]; }
const ReceivedEvent& Received(Net::PROTOCOL_TYPE_AX id) { return Events()[{SERVER_TYPE::ASERVER, +id}]; }
const ReceivedEvent& Received(Net::PROTOCOL_TYPE_CHX id) { return Events()[{SERVER_TYPE::CHAMPSERVER, +id}]; }

Net::Result OrShowFailure(const Net::Result& result) {
    if (!result.isOK()) NetScreens::refused(result.GetMessage());
    return result;
}
}  // namespace DataGlobalProtocol

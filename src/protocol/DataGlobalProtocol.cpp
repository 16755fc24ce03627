#include "protocol/DataGlobalProtocol.h"

#include <map>

#include "net/NetScreens.h"
#include "net/Request.h"

namespace DataGlobalProtocol {
namespace {
using OnReceive = Net::Result (*)(PacketRead&);

auto& Receivers() {
    static std::map<uint16_t, OnReceive> receivers;
    return receivers;
}
auto& Events() {
    static auto* events = new std::map<uint16_t, ReceivedEvent>;
    return *events;
}

}  // namespace

Receiver::Receiver(uint16_t id, OnReceive on) {
    if (!Receivers().emplace(id, on).second) throw Error(Net::NameOfId(id) + " is received twice");
}

void OnRecvMessage(uint16_t id, PacketRead& packet) {
    const auto askers = Packet::AskersOf(packet);
    const PacketRead again = packet;
    auto receiver = Receivers().find(id);
    if (receiver == Receivers().end() && askers.empty()) return;
    const auto result = receiver != Receivers().end() ? receiver->second(packet) : OrShowFailure(Net::Answer(packet));
    if (result.isOK())
        for (auto& hear : askers) hear(again);
    if (auto event = Events().find(id); event != Events().end()) event->second(result);
}

const ReceivedEvent& Received(uint16_t id) { return Events()[id]; }

Net::Result OrShowFailure(const Net::Result& result) {
    if (!result.isOK()) NetScreens::refused(result.GetMessage());
    return result;
}
}  // namespace DataGlobalProtocol

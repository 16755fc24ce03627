#include "net/Request.h"

#include "net/NetScreens.h"

void Net::ShowWaiting(bool shown) { NetScreens::waiting(shown); }

Net::Result Net::Answer(PacketRead& packet, Waiting waiting) {
    auto server = SERVER_TYPE(packet.GetServerType());
    if (auto request = RequestOf(server, packet.GetPacketType())) Packet::Unlock(*request);
    if (waiting == Waiting::Shown) ShowWaiting(false);
    return Result(packet);
}

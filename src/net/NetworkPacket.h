#pragma once
#include "net/wire/PacketWriter.h"

class NetworkManager;

// A packet that the game writes and sends: NetworkManager::PacketEx opens one.
class NetworkPacket : public PacketWriter {
public:
    NetworkPacket(NetworkManager& net, Bytes& body, uint16_t id, PACKET_ENCRYPT_TYPE cipher)
        : PacketWriter(body), net(net) {
        packetType = id;
        eNC = cipher;
    }

    // Each queues the packet for its server. False, with nothing queued, for one that can't be sent.
    bool SendPacketBx(bool system = false) { return Send(SERVER_TYPE::BSERVER, system); }
    bool SendPacketEx(bool system = false) { return Send(SERVER_TYPE::GSERVER, system); }
    bool SendPacketAx(bool system = false) { return Send(SERVER_TYPE::ASERVER, system); }
    bool SendPacketCx(bool system = false) { return Send(SERVER_TYPE::CSERVER, system); }
    bool SendPacketChx(bool system = false) { return Send(SERVER_TYPE::CHAMPSERVER, system); }
    bool Send(SERVER_TYPE server, bool system = false);

private:
    NetworkManager& net;
};

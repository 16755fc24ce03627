#pragma once
#include "net/NetworkManager.h"

// The pump: once in each fixed step it moves the connections and passes on one thing that happened to them.
class g_NetManager {
public:
    explicit g_NetManager(NetworkManager& network) : network(network) {}

    void OnStep();

private:
    void OnConnect(bool connected, SERVER_TYPE type);
    void OnDisconnect(SERVER_TYPE type);
    void OnPacket(const NetworkAction& action);
    void OnRedirect(PacketRead& packet);
    void OnTicket(SERVER_TYPE type, PacketRead& packet);

    NetworkManager& network;
    SERVER_TYPE ConnectingServerType = SERVER_TYPE::BSERVER;
};

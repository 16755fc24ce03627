#pragma once
#include "net/NetworkManager.h"
#include "runtime/object/Component.h"

// The pump: once in each fixed step it moves the connections and passes on one thing that happened to them.
class g_NetManager : public Component {
protected:
    void OnCreated() override;
    void OnStep() override;

private:
    void OnPaused(bool paused);
    void OnAction(std::optional<NetworkAction> action);
    void OnConnect(bool connected, SERVER_TYPE type);
    void OnDisconnect(SERVER_TYPE type);
    void OnPacketDisorder();
    void OnPacket(SERVER_TYPE type, PacketRead& packet);
    void OnTicket(SERVER_TYPE type, const NetUserReconnectResult& answer);
    void OnRedirect(const AUserConnect& answer);

    SERVER_TYPE ConnectingServerType = SERVER_TYPE::BSERVER;

    FIELDS(Component)
};

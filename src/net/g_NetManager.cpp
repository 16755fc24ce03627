#include "net/g_NetManager.h"

#include "net/NetScreens.h"
#include "net/PacketChecker.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/base/Log.h"

using enum SERVER_TYPE;

namespace {
constexpr int connectionLostText = 999999;
}  // namespace

void g_NetManager::OnStep() {
    auto action = network.frameUpdate();
    if (!action) return;
    switch (action->eAction) {
        case NETWORK_ACTION::eNET_ONCONNECT: return OnConnect(action->bResult, action->ServerType);
        case NETWORK_ACTION::eNET_ONDISCONNECT: return OnDisconnect(action->ServerType);
        case NETWORK_ACTION::eNET_RECV_TCP: return OnPacket(*action);
        default: return;
    }
}

void g_NetManager::OnConnect(bool connected, SERVER_TYPE type) {
    if (connected && type == BSERVER) {
        network.Send(type, RUserConnect());
    } else if (connected && network.IsReconnect(type)) {
        if (auto* ticket = network.FindTicket(type))
            network.SendSystem(type, NetUserReconnect{*ticket, Clock::Now().toOle()});
    } else {
        if (auto callback = network.callbacks.connect) callback({connected, type});
    }
}

void g_NetManager::OnDisconnect(SERVER_TYPE type) {
    PacketChecker::UnlockAll();
    if (type == BSERVER || network.IsReconnect(type)) return;
    if (type == GSERVER) {
        network.Reconnect(type, true);
        network.ConnectToServerEx(type);
    }
    auto& screens = NetScreens::Inst();
    screens.message(Format(screens.text(connectionLostText), NameOf(type)), screens.restartGame);
}

void g_NetManager::OnPacket(const NetworkAction& action) {
    PacketRead packet(action._buff, action.packetType, +action.ServerType);
    try {
        switch (action.packetType) {
            case +NetResumeCheckConnectionResult::id: return network.EndResumeCheck(action.ServerType);
            case +NetUserReconnectResult::id: return OnTicket(action.ServerType, packet);
            case +AUserConnect::id: return OnRedirect(packet);
            default:
                if (auto callback = network.callbacks.receive[+action.ServerType]) callback(packet);
        }
    } catch (const std::exception& error) {
        Log::Error(Net::PacketName(action.ServerType, action.packetType) + ": " + error.what());
    }
}

// Servers issue tickets after a login, and answer with one when a lost connection is taken up again.
void g_NetManager::OnTicket(SERVER_TYPE type, PacketRead& packet) {
    auto answer = ReadFields<NetUserReconnectResult>(packet);
    if (answer.result) return network.Disconnect(type);
    network.UpdateTicket(type, answer.ticket);
    network.Reconnect(type, false);
}

void g_NetManager::OnRedirect(PacketRead& packet) {
    auto answer = ReadFields<AUserConnect>(packet);
    network.Disconnect(ConnectingServerType);
    if (answer.result) return;
    ConnectingServerType = GSERVER;
    network.UpdateServerInfo(GSERVER, answer.address, answer.port);
}

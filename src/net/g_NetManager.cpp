#include "net/g_NetManager.h"

#include "foundation/AppString.h"
#include "net/NetScreens.h"
#include "net/PacketChecker.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Format.h"
#include "runtime/object/Guard.h"
#include "runtime/object/Reflect.h"
#include "runtime/object/Stage.h"
#include "texts/UIString.h"

using enum SERVER_TYPE;

namespace {
constexpr float answerLimit = 30;

NetworkManager& Network() { return NetworkManager::Inst(); }

// What was said last still goes out: who closes the game may have given up a match. Each step sends to one server.
void SayGoodbye() {
    for (size_t steps = Network().SendQueue().size(); steps > 0; --steps) Network().frameUpdate();
    Network().Release();
}
}  // namespace

COMPONENT(g_NetManager)

void g_NetManager::OnCreated() {
    PacketChecker::UnlockAll();
    PacketChecker::Active(object(), answerLimit, Bind(this, &g_NetManager::OnPacketDisorder));
    Stage::onPaused().Add(Bind(this, &g_NetManager::OnPaused));
    Stage::onQuit().Add(Bind(this, SayGoodbye));
}

void g_NetManager::OnPaused(bool paused) {
    if (!paused) Network().ResumeCheck();
}

// One thing in each step, as long as that keeps up with what arrives. Of a crowd as many as there is time for.
void g_NetManager::OnStep() {
    constexpr size_t crowd = 10;
    constexpr double longest = 0.005;
    const double begins = Clock::RealTime();
    OnAction(Network().frameUpdate());
    while (Network().waitingActions() > crowd && Clock::RealTime() < begins + longest) OnAction(Network().NextAction());
}

void g_NetManager::OnAction(std::optional<NetworkAction> action) {
    if (!action) return;
    auto type = action->ServerType;
    switch (action->eAction) {
        case NETWORK_ACTION::eNET_ONCONNECT: return OnConnect(action->bResult, type);
        case NETWORK_ACTION::eNET_ONDISCONNECT: return OnDisconnect(type);
        case NETWORK_ACTION::eNET_RECV_TCP: break;
        default: return;
    }
    PacketRead packet(action->_buff, action->packetType, +type);
    Guarded(Net::PacketName(type, action->packetType), "OnPacket", [&] { OnPacket(type, packet); });
}

void g_NetManager::OnConnect(bool connected, SERVER_TYPE type) {
    if (connected && type == BSERVER) {
        Network().Send(type, RUserConnect());
    } else if (connected && Network().IsReconnect(type)) {
        if (auto* ticket = Network().FindTicket(type))
            Network().SendSystem(type, NetUserReconnect{*ticket, Clock::Now().toOle()});
    } else {
        Network().callbacks.connect({connected, type});
    }
}

void g_NetManager::OnDisconnect(SERVER_TYPE type) {
    PacketChecker::UnlockAll();
    if (type == BSERVER || Network().IsReconnect(type)) return;
    if (type == GSERVER) {
        Network().Reconnect(type, true);
        Network().ConnectToServerEx(type);
    }
    NetScreens::lost(Format(AppString::GetString(Texts::lostTheConnection), NameOf(type)));
}

// Nobody knows whether a silent server has done what it was asked for: a purchase that is asked for again may count
// twice. So the line is given up, and the next login tells what became of it.
void g_NetManager::OnPacketDisorder() {
    for (auto type : {GSERVER, ASERVER, CHAMPSERVER})
        if (Packet::isAnyLocked(type)) Network().LoseConnection(type);
}

void g_NetManager::OnPacket(SERVER_TYPE type, PacketRead& packet) {
    switch (packet.GetPacketType()) {
        case NetResumeCheckConnectionResult::id: return Network().EndResumeCheck(type);
        case NetUserReconnectResult::id: return OnTicket(type, ReadFields<NetUserReconnectResult>(packet));
        case AUserConnect::id: return OnRedirect(ReadFields<AUserConnect>(packet));
        default: Network().callbacks.receive[+type](packet.GetPacketType(), packet);
    }
}

// Servers issue tickets after a login, and answer with one when a lost connection is taken up again.
void g_NetManager::OnTicket(SERVER_TYPE type, const NetUserReconnectResult& answer) {
    if (answer.result) return Network().Disconnect(type);
    Network().UpdateTicket(type, answer.ticket);
    Network().Reconnect(type, false);
}

void g_NetManager::OnRedirect(const AUserConnect& answer) {
    Network().Disconnect(ConnectingServerType);
    if (answer.result) return;
    ConnectingServerType = GSERVER;
    Network().UpdateServerInfo(GSERVER, answer.address, answer.port);
}

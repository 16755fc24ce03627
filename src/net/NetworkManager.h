#pragma once
#include <array>
#include <deque>
#include <map>
#include <memory>
#include <optional>

#include "foundation/Singleton.h"
#include "foundation/config/ServerConfig.h"
#include "net/ConnectAddress.h"
#include "net/NetworkPacket.h"
#include "net/wire/SystemPackets.h"
#include "runtime/base/Pending.h"
#include "runtime/object/Action.h"
#include "runtime/object/Ref.h"

class g_NetManager;
class NetworkSocket;

enum class NETWORK_ACTION { eNET_ONCONNECT, eNET_RECV_TCP, eNET_RECV_UDP, eNET_ONDISCONNECT };

// One event of a connection, for the pump.
struct NetworkAction {
    NETWORK_ACTION eAction{};
    SERVER_TYPE ServerType = SERVER_TYPE::SERVER_MAX;
    bool bResult = true;
    uint16_t packetType = 0;
    Bytes _buff;
};

// One packet on its way out.
struct NetworkSend {
    SERVER_TYPE serverType = SERVER_TYPE::SERVER_MAX;
    uint16_t packetType = 0;
    PACKET_ENCRYPT_TYPE eENC = PACKET_ENCRYPT_TYPE::pET_NONE;
    Bytes _buff;
};

struct NetworkResult {
    bool bResult = false;  // connected, and accepted by the server
    SERVER_TYPE ServerType = SERVER_TYPE::SERVER_MAX;
};

// Who hears of connections and packets. Without a callback, a server's packets are dropped.
struct NetworkCallBack {
    using OnConnectResult = Action<const NetworkResult&>;
    using OnRecvMessage = Action<uint16_t, PacketRead&>;

    OnConnectResult connect;
    std::array<OnRecvMessage, +SERVER_TYPE::SERVER_MAX> receive;
};

// The game's connections, one for each type of server: makes them, cuts what arrives into packets and sends what is
// queued. The pump (g_NetManager) drives it and dispatches what happened.
class NetworkManager : public Singleton<NetworkManager> {
public:
    // Closes every connection and makes the pump if there is none. Addresses and the normal queue stay.
    void Initialize();
    void Release();

    // Where the game server is, and how to speak to it and to the servers it names.
    void UseConfig(const ServerConfig& config);
    void UpdateAddress(SERVER_TYPE type, std::string host, uint16_t port);
    void UpdateServerInfo(SERVER_TYPE type, uint32_t address, uint16_t port);  // IPv4, as its bytes arrive
    const ConnectAddress* FindAddress(SERVER_TYPE type) const;

    // Connects to the stored address. The callback stays for later connects that bring none, such as reconnects.
    void ConnectToServerEx(NetworkCallBack::OnConnectResult callback, SERVER_TYPE type);
    void ConnectToServerEx(SERVER_TYPE type);
    void ConnectedToServer(std::string host, uint16_t port, NetworkCallBack::OnConnectResult callback,
                           SERVER_TYPE type);
    void Disconnect(SERVER_TYPE type);      // without an action
    void LoseConnection(SERVER_TYPE type);  // as if the server had closed it
    bool IsConnected(SERVER_TYPE type) const;
    NetworkSocket* SocketNetwork(SERVER_TYPE type) const { return m_NetworkSocket.at(+type).get(); }

    // In reconnect mode a server's normal packets and heartbeats wait.
    bool IsReconnect(SERVER_TYPE type) const { return bReconnecting.at(+type); }
    void Reconnect(SERVER_TYPE type, bool on) { bReconnecting.at(+type) = on; }
    void UpdateTicket(SERVER_TYPE type, const ReconnectTicket& ticket) { dicTicket[type] = ticket; }
    const ReconnectTicket* FindTicket(SERVER_TYPE type) const;

    // Opens a packet on the one send buffer: fill and send it before the next one is opened.
    NetworkPacket PacketEx(uint16_t id, PACKET_ENCRYPT_TYPE cipher = PACKET_ENCRYPT_TYPE::pET_NONE) {
        return NetworkPacket(*this, OpenSendStream(), id, cipher);
    }
    // False for a packet that no frame can hold.
    bool AppendNetworkSendQ(SERVER_TYPE type, const PacketWriter& packet, bool system);
    template <class Body>
    bool SendSystem(SERVER_TYPE type, const Body& body) {
        return Send(type, body, true);
    }
    template <class Body>
    bool Send(SERVER_TYPE type, const Body& body, bool system = false) {
        auto packet = PacketEx(Body::id, Net::cipherOf<Body>());
        WriteFields(packet, body);
        return packet.Send(type, system);
    }
    const std::deque<NetworkSend>& SendQueue() const { return NetworkSendQ; }  // what waits for its line
    void ResetSendQ() { NetworkSendQ.clear(); }
    void ResetSendQ(SERVER_TYPE type);

    // Who gets that server's packets; an empty callback ends that.
    void RegistRecvCallback(SERVER_TYPE server, NetworkCallBack::OnRecvMessage callback) {
        callbacks.receive[+server] = std::move(callback);
    }

    // Asks every server whether it's still there, after the game was away. Whoever doesn't answer is lost.
    void ResumeCheck();
    void EndResumeCheck(SERVER_TYPE type);

    // One step of every connection; gives at most one thing that happened.
    std::optional<NetworkAction> frameUpdate();
    // The next one, without a step.
    std::optional<NetworkAction> NextAction();
    size_t waitingActions() const { return NetworkActionQ.size(); }
    // Reads what has arrived, and nothing else.
    void Receive();

    // Seconds after which a connection that wasn't accepted counts as failed.
    double connectLimit = 15;
    NetworkCallBack callbacks;

private:
    friend class Singleton<NetworkManager>;
    NetworkManager();
    ~NetworkManager();

    Bytes& OpenSendStream() {
        SendStream.clear();
        return SendStream;
    }
    void _CheckConnect(SERVER_TYPE type);
    void _ReadPacket(SERVER_TYPE type);
    bool ReadFrames(NetworkSocket& socket);
    void Arrived(SERVER_TYPE type, uint16_t id);
    bool OnConnectResult(NetworkSocket& socket, const Bytes& body);
    void _SendPacket(std::deque<NetworkSend>& queue, bool system);
    bool isReady(SERVER_TYPE type, bool system) const;
    void _HeartBeat();
    void AppendNetworkQ(NETWORK_ACTION action, bool result, SERVER_TYPE type);

    std::array<std::unique_ptr<NetworkSocket>, +SERVER_TYPE::SERVER_MAX> m_NetworkSocket;
    std::array<bool, +SERVER_TYPE::SERVER_MAX> bReconnecting{};
    std::map<SERVER_TYPE, ReconnectTicket> dicTicket;
    std::map<SERVER_TYPE, ConnectAddress> dicAddress;
    Guid ConnectUUID;
    bool plainTCP = false;
    std::string certificate;  // the only one to trust; empty: those of the system

    Ref<g_NetManager> g_Network;
    Bytes SendStream;
    std::deque<NetworkSend> NetworkSystemQ, NetworkSendQ;
    std::deque<NetworkAction> NetworkActionQ;

    struct Awaited {
        SERVER_TYPE server;
        uint16_t id;
        Pending::Token token;
    };
    std::vector<Awaited> awaited;  // answers on their way
};

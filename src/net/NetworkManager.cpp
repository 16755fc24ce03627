#include "net/NetworkManager.h"

#include <arpa/inet.h>

#include "net/NetworkSocket.h"
#include "net/g_NetManager.h"
#include "net/wire/PacketIds.h"
#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"
#include "runtime/object/Stage.h"

using enum SERVER_TYPE;
using enum CONNECTION_STATUS;
using enum NETWORK_ACTION;

namespace {
constexpr double heartBeatSeconds = 180;
constexpr double resumeLimit = 5;
constexpr size_t mostWaiting = 4 * 1024 * 1024;  // bytes; a server that says more than the game can take in has to wait
constexpr SERVER_TYPE everyServer[] = {BSERVER, GSERVER, ASERVER, CSERVER, CHAMPSERVER};

// The system packets that are answered come first; the rest is in the catalogue.
std::optional<uint16_t> AnswerOf(SERVER_TYPE server, uint16_t id) {
    if (id == NetConnect::id) return NetConnectResult::id;
    if (id == NetUserReconnect::id) return NetUserReconnectResult::id;
    if (id == NetResumeCheckConnection::id) return NetResumeCheckConnectionResult::id;
    return Net::AnswerOf(server, id);
}

size_t BytesOf(const std::deque<NetworkAction>& waiting) {
    size_t bytes = 0;
    for (auto& action : waiting) bytes += sizeof action + action._buff.size();
    return bytes;
}
}  // namespace

bool NetworkPacket::Send(SERVER_TYPE server, bool system) { return net.AppendNetworkSendQ(server, *this, system); }

NetworkManager::NetworkManager() {
    SendStream.reserve(NetworkConstants::DEFAULT_BUFFER_SIZE);
    Pending::Watch([] { Inst().Receive(); });
}

NetworkManager::~NetworkManager() = default;

void NetworkManager::Initialize() {
    Release();
    bReconnecting = {};
    dicTicket.clear();
    NetworkSystemQ.clear();
    NetworkActionQ.clear();
    if (g_Network) return;
    auto& object = Stage::Create("[Network]");
    Stage::Keep(object);
    g_Network = object.Add<g_NetManager>();
}

void NetworkManager::Release() {
    for (auto type : everyServer) Disconnect(type);
}

void NetworkManager::UseConfig(const ServerConfig& config) {
    auto server = config.GetServer() ? *config.GetServer() : ServerConfig::ServerData();
    ConnectUUID = Guid::Parse(server.connectUUID).value_or(Guid());
    plainTCP = server.plainTCP;
    certificate = config.certificate;
    UpdateAddress(GSERVER, server.serverAddress, config.GetServerPort());
}

void NetworkManager::UpdateAddress(SERVER_TYPE type, std::string host, uint16_t port) {
    dicAddress[type] = {std::move(host), port};
}

void NetworkManager::UpdateServerInfo(SERVER_TYPE type, uint32_t address, uint16_t port) {
    char text[INET_ADDRSTRLEN];
    UpdateAddress(type, inet_ntop(AF_INET, &address, text, sizeof text), port);
}

const ConnectAddress* NetworkManager::FindAddress(SERVER_TYPE type) const {
    auto found = dicAddress.find(type);
    return found == dicAddress.end() ? nullptr : &found->second;
}

const ReconnectTicket* NetworkManager::FindTicket(SERVER_TYPE type) const {
    auto found = dicTicket.find(type);
    return found == dicTicket.end() ? nullptr : &found->second;
}

void NetworkManager::ConnectedToServer(std::string host, uint16_t port, NetworkCallBack::OnConnectResult callback,
                                       SERVER_TYPE type) {
    UpdateAddress(type, std::move(host), port);
    ConnectToServerEx(std::move(callback), type);
}

void NetworkManager::ConnectToServerEx(NetworkCallBack::OnConnectResult callback, SERVER_TYPE type) {
    callbacks.connect = std::move(callback);
    ConnectToServerEx(type);
}

void NetworkManager::ConnectToServerEx(SERVER_TYPE type) {
    ResetSendQ(type);
    Disconnect(type);
    std::erase_if(NetworkSystemQ, [&](auto& packet) { return packet.serverType == type; });
    // What became of the connection before this one is no news any more.
    std::erase_if(NetworkActionQ,
                  [&](auto& action) { return action.ServerType == type && action.eAction != eNET_RECV_TCP; });
    if (auto* address = FindAddress(type))
        m_NetworkSocket[+type] = std::make_unique<NetworkSocket>(type, *address, plainTCP, certificate);
    else
        AppendNetworkQ(eNET_ONCONNECT, false, type);
}

void NetworkManager::Disconnect(SERVER_TYPE type) {
    m_NetworkSocket[+type].reset();
    std::erase_if(awaited, [&](auto& answer) { return answer.server == type; });
}

bool NetworkManager::IsConnected(SERVER_TYPE type) const {
    auto* socket = SocketNetwork(type);
    return socket && socket->isConnected();
}

bool NetworkManager::AppendNetworkSendQ(SERVER_TYPE type, const PacketWriter& packet, bool system) {
    if (!packet.ok() || !PacketFrames::Fits(packet.Body().size(), packet.eNC)) {
        Log::Error(Net::PacketName(type, packet.packetType) + " is too long to be sent");
        return false;
    }
    (system ? NetworkSystemQ : NetworkSendQ).push_back({type, packet.packetType, packet.eNC, packet.Body()});
    return true;
}

void NetworkManager::ResetSendQ(SERVER_TYPE type) {
    std::erase_if(NetworkSendQ, [&](auto& packet) { return packet.serverType == type; });
}

std::optional<NetworkAction> NetworkManager::frameUpdate() {
    Receive();
    _SendPacket(NetworkSystemQ, true);
    _SendPacket(NetworkSendQ, false);
    _HeartBeat();
    return NextAction();
}

std::optional<NetworkAction> NetworkManager::NextAction() {
    if (NetworkActionQ.empty()) return {};
    auto action = std::move(NetworkActionQ.front());
    NetworkActionQ.pop_front();
    return action;
}

void NetworkManager::Receive() {
    for (auto type : everyServer) {
        _CheckConnect(type);
        _ReadPacket(type);
    }
}

// Moves a connection that is being made forward, until the server has accepted it.
void NetworkManager::_CheckConnect(SERVER_TYPE type) {
    auto* socket = SocketNetwork(type);
    if (!socket || socket->isAuth()) return;
    try {
        if (socket->age() > connectLimit) throw Error("the server doesn't answer");
        if (socket->isConnected()) return;
        socket->Connect();
        if (socket->isConnected()) SendSystem(type, NetConnect{ConnectUUID, 0, socket->frames.Cipher().GetKey()});
    } catch (const std::exception& error) {
        Log::Warning(NameOf(type) + ": " + error.what());
        Disconnect(type);
        AppendNetworkQ(eNET_ONCONNECT, false, type);
    }
}

void NetworkManager::_ReadPacket(SERVER_TYPE type) {
    if (!IsConnected(type)) return;
    auto& socket = *SocketNetwork(type);
    const bool isInTime = !socket.fCheckTime || Clock::RealTime() < socket.fCheckTime + resumeLimit;
    const bool alive = socket.Exchange(BytesOf(NetworkActionQ) < mostWaiting) && isInTime;
    if (!ReadFrames(socket) || !alive) LoseConnection(type);
}

// False when the stream can't be trusted or the server doesn't want us.
bool NetworkManager::ReadFrames(NetworkSocket& socket) {
    return socket.frames.CutFrames(socket.received, [&](PacketFrames::Frame& frame) {
        Arrived(socket.ServerType, frame.packetId);
        if (frame.packetId == NetConnectResult::id) return OnConnectResult(socket, frame.body);
        NetworkActionQ.push_back({eNET_RECV_TCP, socket.ServerType, true, frame.packetId, std::move(frame.body)});
        return true;
    });
}

void NetworkManager::Arrived(SERVER_TYPE type, uint16_t id) {
    auto answer = std::ranges::find_if(awaited, [&](auto& a) { return a.server == type && a.id == id; });
    if (answer != awaited.end()) awaited.erase(answer);
}

// False when the server doesn't want us.
bool NetworkManager::OnConnectResult(NetworkSocket& socket, const Bytes& body) {
    PacketRead packet(body);
    if (packet.RecvSize() < 5 || !ReadFields<NetConnectResult>(packet).accepted) return false;
    socket.m_eConnectStatus = eCS_AUTH;
    AppendNetworkQ(eNET_ONCONNECT, true, socket.ServerType);
    return true;
}

void NetworkManager::AppendNetworkQ(NETWORK_ACTION action, bool result, SERVER_TYPE type) {
    NetworkActionQ.push_back({action, type, result});
}

void NetworkManager::LoseConnection(SERVER_TYPE type) {
    if (!IsConnected(type)) return;
    Disconnect(type);
    AppendNetworkQ(eNET_ONDISCONNECT, false, type);
}

bool NetworkManager::isReady(SERVER_TYPE type, bool system) const {
    return IsConnected(type) && (system || !IsReconnect(type));
}

// Sends one batch at most: the packets at the head of the queue, as far as they go to the same server. A server that
// has to wait moves to the back with all its packets, so that they stay in their order.
void NetworkManager::_SendPacket(std::deque<NetworkSend>& queue, bool system) {
    NetworkSocket* socket = nullptr;
    Bytes& batch = OpenSendStream();
    while (!queue.empty()) {
        auto& packet = queue.front();
        auto type = packet.serverType;
        if (!isReady(type, system) || (socket && socket->ServerType != type)) {
            std::ranges::stable_partition(queue, [&](auto& other) { return other.serverType != type; });
            break;
        }
        socket = SocketNetwork(type);
        socket->frames.PacketEncrypt(packet.packetType, packet.eENC, packet._buff, batch);
        if (auto answer = AnswerOf(type, packet.packetType)) awaited.push_back({type, *answer, {}});
        queue.pop_front();
    }
    if (socket) socket->Send(batch);
}

void NetworkManager::_HeartBeat() {
    double now = Clock::RealTime();
    for (auto& socket : m_NetworkSocket) {
        if (!socket || !isReady(socket->ServerType, false)) continue;
        if (socket->fHeartBeat > 0 && now <= socket->fHeartBeat) continue;
        if (socket->fHeartBeat > 0) SendSystem(socket->ServerType, HeartBeat());
        socket->fHeartBeat = now + heartBeatSeconds;
    }
}

void NetworkManager::ResumeCheck() {
    for (auto& socket : m_NetworkSocket) {
        if (!socket || !socket->isAuth() || socket->fCheckTime) continue;
        socket->fCheckTime = Clock::RealTime();
        SendSystem(socket->ServerType, NetResumeCheckConnection{uint8_t(+socket->ServerType)});
    }
}

void NetworkManager::EndResumeCheck(SERVER_TYPE type) {
    if (auto* socket = SocketNetwork(type)) socket->fCheckTime = 0;
}

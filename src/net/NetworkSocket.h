#pragma once
#include <chrono>

#include "net/ConnectAddress.h"
#include "net/wire/PacketFrames.h"
#include "runtime/base/Pending.h"
#include "runtime/socket/TcpStream.h"

enum class CONNECTION_STATUS { eCS_WAIT, eCS_CONNECTING, eCS_CONNECTED, eCS_AUTH, eCS_DISCONNECTED, eCS_INVALID };

// One connection to one server, from the first try on. Another connection is another object.
class NetworkSocket {
public:
    // Trusts only that certificate, or without one whomever the system trusts.
    NetworkSocket(SERVER_TYPE type, const ConnectAddress& address, bool plainTCP, const std::string& certificate = {});

    // Moves the connection forward while it is being made; throws when there will be none.
    void Connect();
    bool isConnected() const { return m_eConnectStatus == CONNECTION_STATUS::eCS_CONNECTED || isAuth(); }
    bool isAuth() const { return m_eConnectStatus == CONNECTION_STATUS::eCS_AUTH; }
    int descriptor() const { return mStream.descriptor(); }
    double age() const;  // seconds since the first try

    void Send(ByteView batch) { mStream.Send(batch); }
    // Reads what there is, unless it is to wait, and sends what was left over. False once the connection is lost, or
    // when the peer has taken nothing for a second; what came before that is still in `received`.
    bool Exchange(bool reads);

    const SERVER_TYPE ServerType;
    CONNECTION_STATUS m_eConnectStatus = CONNECTION_STATUS::eCS_WAIT;
    PacketFrames frames{PacketFrames::Peer::Server};
    Bytes received;
    double fHeartBeat = 0;  // when the next one is due
    double fCheckTime = 0;  // since when it must show that it is still there

private:
    using Time = std::chrono::steady_clock;

    ConnectAddress address;
    bool plainTCP;
    std::string certificate;
    std::future<Socket> connecting;
    std::optional<Pending::Token> pending{std::in_place};
    TcpStream mStream;
    Time::time_point born = Time::now(), allSent;
};

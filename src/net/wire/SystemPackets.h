#pragma once
#include "net/wire/AESCipher.h"
#include "net/wire/Fields.h"

// What every connection says beside its game: who calls, whether it lives, and how it is taken up again.
struct NetConnect {
    Guid client;  // ConnectUUID
    uint8_t unused = 0;
    AESCipher::Key key{};

    PACKET(PROTOCOL_SYSTEM::NET_CONNECT, client, unused, key)
};

struct NetConnectResult {
    int32_t gameToken = 0;
    bool accepted = false;

    PACKET(PROTOCOL_SYSTEM::NETCONNECT_RESULT, gameToken, accepted)
};

struct ReconnectTicket {
    int32_t GameToken = 0, TokenKey = 0;

    bool operator==(const ReconnectTicket&) const = default;
    WIRE(GameToken, TokenKey)
};

struct NetUserReconnect {
    ReconnectTicket ticket;
    double localTime = 0;  // days since the end of 1899

    static constexpr auto cipher = PACKET_ENCRYPT_TYPE::pET_AES;
    PACKET(PROTOCOL_SYSTEM::NET_USER_RECONNECT, ticket, localTime)
};

struct HeartBeat {
    PACKET(PROTOCOL_SYSTEM::HEART_BEAT)
};

struct NetResumeCheckConnection {
    uint8_t serverType = 0;

    PACKET(PROTOCOL_SYSTEM::NET_RESUME_CHECK_CONNECTION, serverType)
};

struct NetResumeCheckConnectionResult {
    uint8_t unused = 0;  // no server sends an empty frame

    PACKET(PROTOCOL_SYSTEM::NET_RESUME_CHECK_CONNECTION_RESULT, unused)
};

// Sent after a login, and as the answer to a reconnect.
struct NetUserReconnectResult {
    uint8_t result = 0;  // not 0: refused, log in again
    ReconnectTicket ticket;

    static constexpr auto id = PROTOCOL_SYSTEM::NET_USER_RECONNECT_RESULT;
    template <class Archive>
    void Fields(Archive& archive) {
        archive(result);
        if (result == 0) archive(ticket);
    }
};

// The redirect server tells where the game server is.
struct RUserConnect {
    uint8_t kind = 0;
    int32_t unused = 0;

    PACKET(Net::PROTOCOL_TYPE::R_USER_CONNECT, kind, unused)
};

struct AUserConnect {
    uint8_t result = 0;
    uint32_t address = 0;
    uint16_t port = 0;

    static constexpr auto id = Net::PROTOCOL_TYPE::A_USER_CONNECT;
    template <class Archive>
    void Fields(Archive& archive) {
        archive(result);
        if (result == 0) archive(address, port);
    }
};

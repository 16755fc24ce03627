#pragma once
#include "net/wire/AESCipher.h"
#include "net/wire/Fields.h"

// What every connection says beside its game: who calls, whether it lives, and how it is taken up again.
struct NetConnect {
    Guid client;  // ConnectUUID
    uint8_t unused = 0;
    AESCipher::Key key{};

    PACKET(1, client, unused, key)
};

struct NetConnectResult {
    int32_t gameToken = 0;
    bool accepted = false;

    PACKET(2, gameToken, accepted)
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
    PACKET(3, ticket, localTime)
};

struct HeartBeat {
    PACKET(5)
};

struct NetResumeCheckConnection {
    uint8_t serverType = 0;

    PACKET(8, serverType)
};

struct NetResumeCheckConnectionResult {
    uint8_t unused = 0;  // no server sends an empty frame

    PACKET(9, unused)
};

// Sent after a login, and as the answer to a reconnect.
struct NetUserReconnectResult {
    uint8_t result = 0;  // not 0: refused, log in again
    ReconnectTicket ticket;

    static constexpr uint16_t id = 4;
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

    PACKET(1001, kind, unused)
};

struct AUserConnect {
    uint8_t result = 0;
    uint32_t address = 0;
    uint16_t port = 0;

    static constexpr uint16_t id = 1002;
    template <class Archive>
    void Fields(Archive& archive) {
        archive(result);
        if (result == 0) archive(address, port);
    }
};

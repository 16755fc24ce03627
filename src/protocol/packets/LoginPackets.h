#pragma once
#include "protocol/packets/As.h"

namespace Net {
// How a player introduces himself to each server.
struct LoginAuth {
    Ascii deviceID, gameVersion;
    Ascii address = "127.0.0.1";
    uint8_t marketType = 0;
    int32_t provider = 0;

    WIRE(deviceID, gameVersion, address, marketType, provider)
};

struct R_ACCOUNT_LOGIN {
    LoginAuth auth;
    Ascii accessToken, appCookie;

    static constexpr auto cipher = PACKET_ENCRYPT_TYPE::pET_AES;
    PACKET(20000, auth, accessToken, appCookie)
};
struct LoginResult {
    uint8_t isNewAccount = 0;  // it is made by R_ACCOUNT_CREATE
    int32_t deviceStatus = 0;  // 1 is fine, 2 recommends a newer game, 0 and 3 refuse this one
    bool isWhiteList = false, isMaintenance = false;
    std::string maintenanceDesc;

    WIRE(isNewAccount, deviceStatus, isWhiteList, isMaintenance, maintenanceDesc)
};
using A_ACCOUNT_LOGIN = As<20001, LoginResult>;

struct R_ACCOUNT_CREATE {
    PACKET(20005)
};
struct A_ACCOUNT_CREATE {
    PACKET(20006)
};

// The platform account that a player may keep his guest account with.
struct R_ACCOUNT_LINK_LOGIN {
    int32_t providerType = 0;
    PACKET(20112, providerType)
};
struct A_ACCOUNT_LINK_LOGIN {
    int32_t unused = 0;
    PACKET(20113, unused)
};
struct R_ACCOUNT_LINK_LOGOUT {
    PACKET(20114)
};
struct A_ACCOUNT_LINK_LOGOUT {
    PACKET(20115)
};

struct E_ACCOUNT_LOGOUT {
    enum Type : uint8_t { LoggedInElsewhere, LoggedOut, Maintenance, ClosedByService };
    uint8_t type = LoggedInElsewhere;

    PACKET(20002, type)
};

// The player stands in the lobby.
struct N_MAINSCENE_LOGIN_EVENT {
    PACKET(44007)
};

// A developer's command for the service.
struct N_COMMAND_CHEAT {
    std::string msg;
    PACKET(60000, msg)
};
}  // namespace Net

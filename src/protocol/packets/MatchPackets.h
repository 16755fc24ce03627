#pragma once
#include "protocol/packets/LoginPackets.h"

namespace Net {
// A match was found, and the server it is played on.
struct E_MATCH_MATCHING {
    int32_t matchID = 0;
    uint8_t gameType = 0;
    Ascii host;
    uint16_t port = 0;
    PACKET(21206, matchID, gameType, host, port)
};
struct R_USER_JOIN {
    LoginAuth auth;
    int32_t matchID = 0;
    PACKET(10001, auth, matchID)
};

// The player has left a match before its end.
struct N_ACCOUNT_INGAME_QUIT {
    PACKET(20109)
};

struct E_MATCH_LATENCY {
    uint32_t stamp = 0, latency = 0;
    PACKET(10032, stamp, latency)
};
struct N_MATCH_LATENCY {
    uint32_t stamp = 0;  // as it came
    PACKET(10031, stamp)
};
}  // namespace Net

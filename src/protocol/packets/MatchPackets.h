#pragma once
#include "protocol/packets/LoginPackets.h"

namespace Net {
// A match was found, and the server it is played on.
struct E_MATCH_MATCHING {
    int32_t matchID = 0;
    uint8_t gameType = 0;
    Ascii host;
    uint16_t port = 0;
    PACKET(PROTOCOL_TYPE::E_MATCH_MATCHING, matchID, gameType, host, port)
};
struct R_USER_JOIN {
    LoginAuth auth;
    int32_t matchID = 0;
    PACKET(PROTOCOL_TYPE_AX::R_USER_JOIN, auth, matchID)
};

// The player has left a match before its end.
struct N_ACCOUNT_INGAME_QUIT {
    PACKET(PROTOCOL_TYPE::N_ACCOUNT_INGAME_QUIT)
};

struct E_MATCH_LATENCY {
    uint32_t stamp = 0, latency = 0;
    PACKET(PROTOCOL_TYPE_AX::E_MATCH_LATENCY, stamp, latency)
};
struct N_MATCH_LATENCY {
    uint32_t stamp = 0;  // as it came
    PACKET(PROTOCOL_TYPE_AX::N_MATCH_LATENCY, stamp)
};
}  // namespace Net

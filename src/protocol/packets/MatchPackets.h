#pragma once
#include "net/wire/Fields.h"

namespace Net {
struct E_MATCH_LATENCY {
    uint32_t stamp = 0, latency = 0;
    PACKET(PROTOCOL_TYPE_AX::E_MATCH_LATENCY, stamp, latency)
};
struct N_MATCH_LATENCY {
    uint32_t stamp = 0;  // as it came
    PACKET(PROTOCOL_TYPE_AX::N_MATCH_LATENCY, stamp)
};
}  // namespace Net

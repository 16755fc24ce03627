#pragma once
#include "net/wire/Fields.h"

// The same fields travel under several ids: using A_SEASON_BRIEF_INFO = As<25501, …>.
namespace Net {
struct NoFields {
    WIRE()
};
template <uint16_t packetId, class Body = NoFields>
struct As : Body {
    static constexpr uint16_t id = packetId;
};
}  // namespace Net

#pragma once
#include "net/wire/Fields.h"

// The same fields travel under several ids: using A_SEASON_BRIEF_INFO = As<PROTOCOL_TYPE::A_SEASON_BRIEF_INFO, …>.
namespace Net {
struct NoFields {
    WIRE()
};
template <auto packetId, class Body = NoFields>
struct As : Body {
    static constexpr auto id = packetId;
};
}  // namespace Net

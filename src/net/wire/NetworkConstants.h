#pragma once
#include <cstdint>

#include "runtime/base/Enum.h"

// What the game and every server agree on before the first packet.
namespace NetworkConstants {
inline constexpr int16_t HEADER_SIZE = 8;
inline constexpr int32_t DEFAULT_BUFFER_SIZE = 16384;
inline constexpr int32_t MAX_PACKET_SEQUENCE = 200;
inline constexpr uint16_t MAX_SYSTEM_PROTOCOL = 100;
inline constexpr int32_t MAX_FRAME_SIZE = 65535;
}  // namespace NetworkConstants

// How a frame's body is ciphered. Any other value on the wire means pET_NONE.
enum class PACKET_ENCRYPT_TYPE : uint8_t { pET_AES = 13, pET_NONE = 14, pET_XOR = 25 };

// The redirect server tells where the game server is; CSERVER has no packets of its own.
ENUM(SERVER_TYPE, BSERVER, GSERVER, ASERVER, CSERVER, CHAMPSERVER, SERVER_MAX)

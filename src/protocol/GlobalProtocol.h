#pragma once
#include "protocol/DataGlobalProtocol.h"

// Receives what comes while no scene does, and what a scene passes on.
namespace GlobalProtocol {
inline void OnRecvMessage(uint16_t id, PacketRead& packet) { DataGlobalProtocol::OnRecvMessage(id, packet); }
}  // namespace GlobalProtocol

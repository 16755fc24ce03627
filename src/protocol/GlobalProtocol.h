#pragma once
#include "protocol/DataGlobalProtocol.h"

// Receives what comes while no scene does, and what a scene passes on.
namespace GlobalProtocol {
inline void OnRecvMessage(Net::PROTOCOL_TYPE id, PacketRead& packet) { DataGlobalProtocol::OnRecvMessage(id, packet); }
inline void OnRecvMessageAx(Net::PROTOCOL_TYPE_AX id, PacketRead& packet) {
    DataGlobalProtocol::OnRecvMessage(id, packet);
}
inline void OnRecvMessageChx(Net::PROTOCOL_TYPE_CHX id, PacketRead& packet) {
    DataGlobalProtocol::OnRecvMessage(id, packet);
}
}  // namespace GlobalProtocol

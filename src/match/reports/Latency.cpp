#include "net/Request.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/packets/MatchPackets.h"
#include "ui/app/FPSDisplay.h"

// The match server measures how far away the game is.
static Net::Result OnRecv_N_MATCH_LATENCY(PacketRead& packet) {
    auto event = ReadFields<Net::E_MATCH_LATENCY>(packet);
    FPSDisplay::latencyGap = event.latency;
    return Net::Send(Net::N_MATCH_LATENCY{event.stamp});
}
static const DataGlobalProtocol::Receiver latency(Net::E_MATCH_LATENCY::id, OnRecv_N_MATCH_LATENCY);

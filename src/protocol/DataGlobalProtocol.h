#pragma once
#include "net/Result.h"
#include "net/wire/PacketIds.h"
#include "runtime/object/Event.h"

// Takes over what the service says and no scene claims. In this folder answers become facts, with a RECEIVE for each:
//
//     RECEIVE(A_FRIEND_LIST) { return OrShowFailure(Net::GProtocol::OnRecv_A_FRIEND_LIST(packet)); }
//
// What an answer only tells whoever asked goes back to him, without one: Net::Ask (docs/packets.md).
namespace DataGlobalProtocol {
// Other ids are ignored.
void OnRecvMessage(uint16_t id, PacketRead& packet);

// Raised once a packet was taken over, for whoever goes on then: with the next page, or the show of a reward. What it
// has changed is a fact, and screens follow that fact's signal.
using ReceivedEvent = Event<const Net::Result&>;
const ReceivedEvent& Received(uint16_t id);

// The usual box for an answer that says no.
Net::Result OrShowFailure(const Net::Result& result);

struct Receiver {
    Receiver(uint16_t id, Net::Result (*on)(PacketRead&));
};
}  // namespace DataGlobalProtocol

#define RECEIVE(Id)                                                                     \
    static Net::Result Receive_##Id(PacketRead& packet);                                \
    static const DataGlobalProtocol::Receiver received_##Id(Net::Id::id, Receive_##Id); \
    static Net::Result Receive_##Id(PacketRead& packet)

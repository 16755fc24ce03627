#pragma once
#include "net/Request.h"

// What the lobby asks for as it opens it waits for. The same may change while the player is there: then it is sent
// without a lock, and he goes on with what he does.
namespace Net {
template <class Body>
Result AskForLobby(const Body& request, bool isAwaited) {
    return isAwaited ? Request(request) : Send(request);
}

inline Waiting WaitingFor(uint16_t request) { return Packet::IsLock(request) ? Waiting::Shown : Waiting::Hidden; }
}  // namespace Net

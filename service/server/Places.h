#pragma once
#include <algorithm>
#include <list>

namespace Service {
// Whether there is a place for one more of those that are counted. Who hasn't even introduced himself keeps nobody out:
// the first of them makes way.
template <class Peer, class Counts>
bool MakePlace(std::list<Peer>& peers, size_t most, Counts counts) {
    if (size_t(std::ranges::count_if(peers, counts)) < most) return true;
    auto stranger = std::ranges::find_if(peers, [&](auto& peer) { return counts(peer) && !peer.isKnown(); });
    if (stranger == peers.end()) return false;
    peers.erase(stranger);
    return true;
}
}  // namespace Service

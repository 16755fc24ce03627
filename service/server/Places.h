#pragma once
#include <algorithm>
#include <list>

namespace Service {
// Whether there is a place for one more of those that are counted. Who isn't known keeps nobody out: `drop` has the
// first of them make way.
template <class Peer, class Counts, class Drop>
bool MakePlace(std::list<Peer>& peers, size_t most, Counts counts, Drop drop) {
    if (size_t(std::ranges::count_if(peers, counts)) < most) return true;
    auto stranger = std::ranges::find_if(peers, [&](auto& peer) { return counts(peer) && !peer.isKnown(); });
    if (stranger == peers.end()) return false;
    drop(stranger);
    return true;
}
}  // namespace Service

#pragma once
#include <algorithm>
#include <list>

namespace Service {
// Whether there is a place for one more of those that are counted. Who isn't known yet keeps nobody out: the first of
// them makes way, and `tell` hears of it.
template <class Peer, class Counts, class Tell = decltype([](Peer&) {})>
bool MakePlace(std::list<Peer>& peers, size_t most, Counts counts, Tell tell = {}) {
    if (size_t(std::ranges::count_if(peers, counts)) < most) return true;
    auto stranger = std::ranges::find_if(peers, [&](auto& peer) { return counts(peer) && !peer.isKnown(); });
    if (stranger == peers.end()) return false;
    tell(*stranger);
    peers.erase(stranger);
    return true;
}
}  // namespace Service

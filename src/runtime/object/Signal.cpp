#include "runtime/object/Signal.h"

#include <deque>

#include "runtime/object/Guard.h"

static std::deque<Follower>& Followers() {  // drawing may add some, and the others stay where they are
    static auto* followers = new std::deque<Follower>;
    return *followers;
}

void Follower::Add(Follower follower) {
    follower.seen = follower.Count();
    Followers().push_back(std::move(follower));
}

uint32_t Follower::Count() const {
    uint32_t count = 0;
    for (const Signal* fact : facts) count += fact->raised;
    return count;
}

int Signal::TellAll() {
    static bool isTelling = false;
    if (isTelling) return 0;
    isTelling = true;
    auto& all = Followers();
    int told = 0;
    bool isAnyGone = false;
    for (size_t i = 0; i < all.size(); ++i) {
        Follower& one = all[i];
        const uint32_t count = one.Count();
        if (!one.owner.alive()) isAnyGone = true;
        if (!one.owner.alive() || one.seen == count) continue;
        one.seen = count;
        ++told;
        Guarded("a screen", "showing what has changed", one.draw);
    }
    if (isAnyGone) std::erase_if(all, [](const Follower& one) { return !one.owner.alive(); });
    isTelling = false;
    return told;
}

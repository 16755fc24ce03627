#pragma once
#include <cstdint>
#include <functional>
#include <vector>

#include "runtime/object/Bind.h"

// A fact has changed. Each class that holds facts has one, and whoever writes into it raises it, as often as he likes:
//
//     static inline Signal changed;
//
// Screens follow the facts that they show. Each is drawn anew once, before the next picture, whatever has changed until
// then: so it finds an answer complete, and one that changes three facts draws it once.
class Signal {
public:
    constexpr Signal() = default;
    Signal(const Signal&) = delete;
    Signal& operator=(const Signal&) = delete;

    void Raise() { ++raised; }

    // In each frame, once its steps are through; before, by who plays an effect on what has changed. Gives how many
    // have heard of something.
    static int TellAll();

private:
    friend struct Follower;
    uint32_t raised = 0;
};

struct Follower {
    static void Add(Follower follower);
    uint32_t Count() const;

    Life owner;
    std::function<void()> draw;
    std::vector<const Signal*> facts;
    uint32_t seen = 0;
};

// Ends with its owner. While he isn't active he hears nothing: who opens a screen draws it anyway. Once, in Init or, in
// a place of a mode, in OnMade:
//     Follow(this, &FriendBoxUI::Refresh, FriendsManager::changed);
template <class Owner, class F, class... Facts>
void Follow(Owner* owner, F draw, const Facts&... facts) {
    auto drawIfActive = [owner, act = Bind(owner, std::move(draw))] {
        if (owner->isActive()) act();
    };
    Follower::Add({owner->life(), drawIfActive, {&facts...}});
}

// For the whole run, in a file of its own: what has no screen, or many.
//     static const bool follows = FollowAlways(GameNotiIconUIManager::Refresh, Notification::Instance::changed);
template <class... Facts>
bool FollowAlways(void (*draw)(), const Facts&... facts) {
    constexpr Life forever{0, 0};  // the slot that no object ever has
    Follower::Add({forever, draw, {&facts...}});
    return true;
}

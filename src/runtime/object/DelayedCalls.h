#pragma once
#include "runtime/object/Component.h"

// Methods that components asked to have called later, in game time. Equal times run in the order they were asked.
class DelayedCalls {
public:
    using Key = Component::MethodKey;

    static void Add(Component& owner, const Key& key, float seconds, std::function<void()> call);
    static void Cancel(const Component& owner, const Key* key);  // none: all of them
    static bool Has(const Component& owner, const Key& key);
    static void RunDue();
};

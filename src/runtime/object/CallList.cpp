/*
 * Each repeated call has a list of its own. A component remembers its place in it plus one, with 0
 * for absent, so it is removed without a search and leaves a null. The gaps are closed after a
 * round, not during one, since that would shift components under the running index.
 */
#include "runtime/object/CallList.h"

#include "runtime/object/Component.h"
#include "runtime/object/Guard.h"

namespace {
// The order here is that of the names, the lists and callPlace_, and Run has to choose its index
// to match.
constexpr Call calls[] = {Call::Step, Call::Frame, Call::LateFrame};
constexpr const char* names[] = {"OnStep", "OnFrame", "OnLateFrame"};
}  // namespace

CallList& CallList::For(int index) {
    static CallList lists[3];
    return lists[index];
}

void CallList::Add(Component& component) {
    for (int i = 0; i < 3; ++i) {
        if (!component.type().overrides(calls[i]) || component.callPlace_[i]) continue;
        For(i).components.push_back(&component);
        component.callPlace_[i] = uint32_t(For(i).components.size());
    }
}

void CallList::Remove(Component& component) {
    for (int i = 0; i < 3; ++i) {
        uint32_t& place = component.callPlace_[i];
        if (!place) continue;
        For(i).components[place - 1] = nullptr;
        ++For(i).gaps;
        place = 0;
    }
}

void CallList::Close(int index) {
    // 16 gaps among 64 places are closed, among 65 they wait: moving everything has to be worth
    // it.
    if (gaps < 16 || gaps * 4 < components.size()) return;
    std::erase(components, nullptr);
    gaps = 0;
    for (size_t i = 0; i < components.size(); ++i) components[i]->callPlace_[index] = uint32_t(i + 1);
}

void CallList::Run(Call call) {
    int index = call == Call::Step ? 0 : call == Call::Frame ? 1 : 2;
    CallList& list = For(index);
    // Who is shown during the calls waits for the next round.
    for (size_t i = 0, count = list.components.size(); i < count; ++i) {
        // Read by index each time, as a call may add components and move the vector. Null is one
        // that was removed, perhaps earlier in this round.
        Component* component = list.components[i];
        if (!component || !component->started_) continue;
        try {
            if (call == Call::Step)
                component->OnStep();
            else if (call == Call::Frame)
                component->OnFrame();
            else
                component->OnLateFrame();
        } catch (...) {
            LogCaught(component->type().name, names[index]);
        }
    }
    list.Close(index);
}

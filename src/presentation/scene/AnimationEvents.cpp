#include "runtime/object/Reflect.h"
#include "runtime/ui/ClipAnimation.h"

// What objects do at a moment of their clip. Clips are shared, so each moment is marked once, by its number.
class AnimationMark : public Component {
public:
    float eventTime = 0;  // of the clip: 0 its start, 1 its end
    int groupNo = 0;

protected:
    void OnCreated() override {
        auto animation = object().Get<ClipAnimation>();
        if (!animation || !animation->Clip()) return;
        auto& events = animation->Clip()->events;
        if (std::any_of(events.begin(), events.end(), [this](auto& event) { return event.value == groupNo; })) return;
        events.push_back({eventTime * animation->Length(), "OnEvent", groupNo});
    }

    FIELDS(Component, eventTime, groupNo)
};

class AnimationEventHandler : public AnimationMark {
public:
    Event<> aniEvent;

    void OnEvent() { aniEvent(); }

    FIELDS(AnimationMark, aniEvent)
    METHODS(OnEvent)
};

// Several events by their number.
class AnimationEventsHandler : public AnimationMark {
public:
    std::vector<Event<>> aniEvent;

    void OnEvent(int group) {
        if (size_t(group) < aniEvent.size()) aniEvent[size_t(group)]();
    }

    FIELDS(AnimationMark, aniEvent)
    METHODS(OnEvent)
};

// The same for clips that have their events already.
class AnimationEventHelper : public Component {
public:
    std::vector<Event<>> eventLists;

    void OnEvent(int index) {
        if (size_t(index) < eventLists.size()) eventLists[size_t(index)]();
    }

    FIELDS(Component, eventLists)
    METHODS(OnEvent)
};

COMPONENT(AnimationMark)
COMPONENT(AnimationEventHandler)
COMPONENT(AnimationEventsHandler)
COMPONENT(AnimationEventHelper)

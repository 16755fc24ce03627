#pragma once
#include <memory>
#include <vector>

#include "foundation/Singleton.h"
#include "foundation/timers/ActionTimer.h"

// What the whole game waits for on the wall clock: each event by its id.
class EventTimer : public Singleton<EventTimer> {
public:
    static constexpr int EVENTID_EMBLEM = 0;            // looks for run-out emblems, each second
    static constexpr int EVENTID_SKIN = 1;              // the same for skins
    static constexpr int EVENTID_TODAYMODE = 2;         // asks for today's live games again
    static constexpr int EVENTID_MYCLUB_PATCH = 3;      // the club's patch runs out
    static constexpr int EVENTID_MYCLUB_UNIFORM = 4;    // its uniform does
    static constexpr int EVENTID_SHOP_CONDITION = 5;    // a conditional offer ends; the extra value is its product
    static constexpr int EVENTID_SHOP_TIMELIMIT = 6;    // the limited offer ends
    static constexpr int EVENTID_MYCLUB_HEADCOACH = 7;  // his contract does

    class Action {
    public:
        Action(int eventID, int expireSec, ::Action<> onAction, bool isRepeat);
        Action(int eventID, int expireSec, int extraValue, ::Action<int> onActionExtra, bool isRepeat);

        bool IsSame(int id) const { return eventID == id; }
        bool isRepeat() const { return timer.isRepeat; }
        bool isExpire() const { return timer.isExpire(); }
        void Update() { timer.Action(); }

        int eventID;
        int extraValue = 0;
        ActionTimer timer;
    };

    void Initialize() { Destroy(); }
    void Destroy();
    void OnUpdate();  // each frame

    // Nothing where this id is waited for already.
    void AddAction(int eventID, int expireSec, ::Action<> action, bool isRepeat);
    // Several may share an id and differ in their extra value.
    void AddAction(int eventID, int expireSec, int extraValue, ::Action<int> actionExtra, bool isRepeat);
    bool IsSame(int eventID) const;
    void RemoveAction(int eventID);
    void RemoveAction(int eventID, int extraValue);

    const std::vector<std::shared_ptr<Action>>& actions() const { return actions_; }

private:
    template <class Test>
    void RemoveWhere(Test test);

    std::vector<std::shared_ptr<Action>> actions_;  // in the order of adding
    size_t next = 0;                                // in the running update; removing moves it along
};

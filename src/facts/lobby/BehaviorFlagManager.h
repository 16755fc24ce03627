#pragma once
#include <map>

#include "foundation/Singleton.h"
#include "runtime/base/Enum.h"
#include "runtime/object/Signal.h"

// A screen that asks for many things at once raises its flag, and draws itself once so many answers have come. Only the
// flag that was raised last counts.
class BehaviorFlagManager : public Singleton<BehaviorFlagManager> {
public:
    static inline Signal changed;  // an answer has come

    NESTED_ENUM(BehaviorFlag, NONE = -1, ENTER_SCENE_MAINMENU, ENTER_SCENE_VERSUS_LOBBY, ENTER_POPUP_VERSUS_RANK,
                ENTER_SCENE_MYCLUB_MAINMENU, ENTER_TODAY_1_PICK)

    void PutupFlag(BehaviorFlag flag);
    void AddConditionCount(BehaviorFlag flag);  // an answer came, or won't be asked for
    bool AbleToFlagLower(BehaviorFlag flag) const;
    void LowerFlag(BehaviorFlag flag);
    bool isUp(BehaviorFlag flag) const { return currentBehaviorFlag == flag; }  // its answers are on their way

    BehaviorFlag currentBehaviorFlag = BehaviorFlag::NONE;

private:
    friend Singleton;
    BehaviorFlagManager() = default;

    struct Behavior {
        int completeCallCount;
        bool isOn = false;
        int currCallCount = 0;
    };
    std::map<BehaviorFlag, Behavior> dicFlags{{BehaviorFlag::ENTER_SCENE_MAINMENU, {11}},
                                              {BehaviorFlag::ENTER_SCENE_MYCLUB_MAINMENU, {6}},
                                              {BehaviorFlag::ENTER_POPUP_VERSUS_RANK, {2}},
                                              {BehaviorFlag::ENTER_SCENE_VERSUS_LOBBY, {3}},
                                              {BehaviorFlag::ENTER_TODAY_1_PICK, {2}}};
};

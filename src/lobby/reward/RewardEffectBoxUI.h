#pragma once
#include "cards/items/ItemUnit.h"
#include "lobby/contentslock/ContentsLock.h"

// Shows step by step what the player has earned: experience, a level, a mission's reward, what the level opens. Each
// step that has something to tell is a message box.
struct RewardEffectBoxUI {
    struct ExpInfo {
        int titleID = 0, descID = 0;
        int64_t endExp = 0;   // that he gained
        int64_t prevExp = 0;  // that he had before
        int startLevel = 0, endLevel = 0;
    };
    struct ItemInfo {
        int titleID = 0;
        std::string desc;
        ItemUnits lst;
    };
    struct SetInfo {
        void SetLevelUp();  // of the experience

        ExpInfo expSetInfo;
        ItemInfo levelUpSetInfo, missionSetInfo;
        std::vector<ContentsLock::LockData> unlockSetInfo;
    };

    static void Open(const SetInfo& setInfo);
};

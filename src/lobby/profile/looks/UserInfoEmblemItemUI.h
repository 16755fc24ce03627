#pragma once
#include "lobby/profile/looks/LookItemUI.h"

// An emblem in its box: still to be earned, to be had, owned or worn.
class UserInfoEmblemItemUI : public LookItemUI {
public:
    void Apply(int userEmblemTID);
    void SetUnLockState(bool isUnLock);
    void SetEquipState(bool isEquip);  // after that, for one that the player owns

private:
    Ref<Image> imgEmblem, imgLockMask, imgPrice, imgReward;
    Ref<SceneObject> lockGroup, unLockGroup, noneEquipGroup, equipGroup;

    FIELDS(LookItemUI, imgEmblem, imgLockMask, imgPrice, imgReward, lockGroup, unLockGroup, noneEquipGroup, equipGroup)
};

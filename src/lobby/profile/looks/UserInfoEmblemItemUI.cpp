#include "lobby/profile/looks/UserInfoEmblemItemUI.h"

#include "account/UserEmblemListTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"

COMPONENT(UserInfoEmblemItemUI)

void UserInfoEmblemItemUI::Apply(int userEmblemTID) {
    SetTID(userEmblemTID);
    auto emblem = Manage::Emblem::Utility::GetUserEmblem(userEmblemTID);
    UIUtil::SetImage(imgEmblem, emblem);
    UIUtil::SetImage(imgLockMask, emblem);
    const auto row = UserEmblemListTBL::GetData(userEmblemTID);
    const bool isReward = row && row->isReward();
    UIUtil::SetActive(imgPrice, !isReward);
    UIUtil::SetActive(imgReward, isReward);
}

void UserInfoEmblemItemUI::SetUnLockState(bool isUnLock) {
    UIUtil::SetActive(lockGroup, !isUnLock);
    UIUtil::SetActive(imgLockMask, !isUnLock);
    UIUtil::SetActive(unLockGroup, isUnLock);
    UIUtil::SetActive(noneEquipGroup, false);
    UIUtil::SetActive(equipGroup, false);
    UIUtil::SetActive(imgEquip, false);
}

void UserInfoEmblemItemUI::SetEquipState(bool isEquip) {
    UIUtil::SetActive(lockGroup, false);
    UIUtil::SetActive(unLockGroup, false);
    UIUtil::SetActive(noneEquipGroup, !isEquip);
    UIUtil::SetActive(equipGroup, isEquip);
    UIUtil::SetActive(imgEquip, isEquip);
}

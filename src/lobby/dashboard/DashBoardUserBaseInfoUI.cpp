#include "lobby/dashboard/DashBoardUserBaseInfoUI.h"

#include "account/LevelUtility.h"
#include "account/UserEmblemListTBL.h"
#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "foundation/tables/UserSkinListTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Account.h"
#include "texts/String.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/pictures/SkinUtility.h"

RECORD(DashBoardUserBaseInfoUI::UserBaseUI)
RECORD(DashBoardUserBaseInfoUI::EquipUI)
COMPONENT(DashBoardUserBaseInfoUI)

void DashBoardUserBaseInfoUI::UserBaseUI::Apply(int64_t accountExp) const {
    Row<UserLevelData> level;
    int64_t gained = Manage::Utility::GetCurrLevelExp(accountExp, level);
    if (!level) return;
    float rate = Manage::Utility::GetCurrLevelExpRate(accountExp);
    UIUtil::SetText(label_Level, std::to_string(level->level));
    UIUtil::SetSlider(slider_EXP, rate);
    if (level->level == UserLevelTBL::maxLevel())
        UIUtil::SetText(label_EXP, Texts::highestLevel);
    else
        UIUtil::SetText(label_EXP, Texts::gainedAndPercent, gained, rate * 100);
}

void DashBoardUserBaseInfoUI::EquipUI::Apply(const Shared<Sprite>& icon, std::string_view name, bool isMy) const {
    UIUtil::SetImage(sprite_Icon, icon);
    UIUtil::SetText(label_Name, name);
    UIUtil::SetActive(label_RemainTime, isMy);
    UIUtil::SetActive(button_Change, isMy);
}

template <class T>
void DashBoardUserBaseInfoUI::EquipUI::ShowRemainTime(const T* equip) const {
    bool isTimed = equip && equip->isPeriod;
    UIUtil::SetText(
        label_RemainTime, "[{0}]",
        isTimed ? Manage::Utility::ToExpireTimerString(equip->expireTimer) : AppString::GetString(Texts::forGood));
}

void DashBoardUserBaseInfoUI::Apply(const DashBoardManager::Account& account, bool isMy) {
    auto emblem = UserEmblemListTBL::GetData(account.emblemTID);
    auto skin = UserSkinListTBL::GetData(account.skinTID);
    baseUI.Apply(account.accountExp);
    emblemUI.Apply(Manage::Emblem::Utility::GetUserEmblem(account.emblemTID), emblem ? emblem->name() : "", isMy);
    skinUI.Apply(Manage::Skin::Utility::GetImage_UserSkinIcon(account.skinTID), skin ? skin->name() : "", isMy);
    CancelCall(&DashBoardUserBaseInfoUI::ShowRemainTimes);
    if (isMy) ShowRemainTimes();
}

void DashBoardUserBaseInfoUI::ShowRemainTimes() {
    emblemUI.ShowRemainTime(UserInfo::Inst().emblemMgr.GetCurrent());
    skinUI.ShowRemainTime(UserInfo::Inst().skinMgr.GetCurrent());
    CallLater(&DashBoardUserBaseInfoUI::ShowRemainTimes, 1);
}

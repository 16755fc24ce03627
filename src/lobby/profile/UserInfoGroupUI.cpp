#include "lobby/profile/UserInfoGroupUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"

COMPONENT(UserInfoGroupUI)

void UserInfoGroupUI::Apply(const SetInfo& info) {
    Apply(info.index);
    UIUtil::SetText(text_Level, ToText(info.accountLevel));
    UIUtil::SetText(text_Name, info.accountName);
    UIUtil::SetText(text_Exp, Texts::experienceToNextLevel, info.currExp, info.maxExp);
}

#include "lobby/account/UserExpInfoUI.h"

#include "account/LevelUtility.h"
#include "account/UserEmblemListTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Account.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/style/ColorSetter.h"

COMPONENT(UserExpInfoUI)

void UserExpInfoUI::Apply(int emblemTID, const std::string& userName, int64_t userExp) {
    ApplyEmblem(emblemTID);
    ApplyUserName(userName);
    ApplyLevel(userExp);
}

void UserExpInfoUI::ApplyEmblem(int emblemTID) {
    if (UserEmblemListTBL::GetData(emblemTID))
        UIUtil::SetImage(image_Emblem, Manage::Emblem::Utility::GetUserEmblem(emblemTID));
}

void UserExpInfoUI::ApplyUserName(const std::string& userName) {
    constexpr float widestName = 296;
    UIUtil::SetText(text_UserName, userName);
    if (!colorSetter_UserName) return;
    colorSetter_UserName->SetColor(ColorSetter::State::Custom0);  // in which it is measured
    if (text_UserName->Preferred(0) >= widestName) colorSetter_UserName->SetColor(ColorSetter::State::Custom1);
}

void UserExpInfoUI::ApplyLevel(int64_t userExp) {
    Row<UserLevelData> level;
    int64_t gained = Manage::Utility::GetCurrLevelExp(userExp, level);
    if (!level) return;
    float percent = Manage::Utility::GetCurrLevelExpRate(userExp) * 100;
    UIUtil::SetSlider(slider_Gauge, percent / 100);
    if (level->level == UserLevelTBL::maxLevel())
        UIUtil::SetText(text_ExpValue, Texts::highestLevel);
    else
        UIUtil::SetText(text_ExpValue, Texts::gainedAndPercent, gained, percent);
    for (size_t i = 0; i < image_Base.size(); ++i) UIUtil::SetActive(image_Base[i], percent >= 25 * float(i + 1));
    UIUtil::SetText(text_Level, "{0}", level->level);
}

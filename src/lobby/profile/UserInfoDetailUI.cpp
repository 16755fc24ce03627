#include "lobby/profile/UserInfoDetailUI.h"

#include "account/LevelUtility.h"
#include "account/UserEmblemListTBL.h"
#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "foundation/settings/GameSetting.h"
#include "foundation/tables/UserSkinListTBL.h"
#include "lobby/profile/records/UserSimpleRecordUI.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Account.h"
#include "texts/Profile.h"
#include "ui/UIUtil.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/pictures/SkinUtility.h"

COMPONENT(UserInfoDetailUI)

void UserInfoDetailUI::Init() { simpleRecordUI->Init(); }

void UserInfoDetailUI::Apply() {
    auto info = UserInfoBoxUI::GetSetInfo();
    ApplySkin(*info);
    ApplyExpUI(*info);
    ApplyUnion(*info);
    ApplyEmblem(*info);
    simpleRecordUI->Apply(*info);
    UIUtil::SetText(txtUserName, info->account.accountName);
    UIUtil::SetText(txtLevel, ToText(info->account.accountLevel()));
    UIUtil::SetActive(goNotiIcon, GameSetting::isUserInfoBoxNoti);
}

void UserInfoDetailUI::ApplySkin(const SetInfo& info) {
    int skinTID = info.account.skinTID;
    UIUtil::SetImage(imgUserInfoSkin, Manage::Skin::Utility::GetImage_UserInfoSkin(skinTID));
    UIUtil::SetImage(imgSkin, Manage::Skin::Utility::GetImage_UserSkinIcon(skinTID));
    if (auto skin = UserSkinListTBL::GetData(skinTID)) UIUtil::SetText(txtSkin, skin->name());
}

void UserInfoDetailUI::ApplyExpUI(const SetInfo& info) {
    using namespace Manage::Utility;
    Row<UserLevelData> level;
    int64_t gained = GetCurrLevelExp(info.account.accountExp, level);
    if (!level) return;
    float rate = GetCurrLevelExpRate(info.account.accountExp);
    UIUtil::SetSlider(expGaugeUI, rate);
    UIUtil::SetText(text_EXPUI, Texts::gainedAndPercent,
                    level->level == UserLevelTBL::maxLevel() ? GetString(Texts::highestLevel) : GetMoneyText(gained),
                    rate * 100);
}

void UserInfoDetailUI::ApplyUnion(const SetInfo& info) {
    UIUtil::SetActive(btnGoUnion, info.isMine());
    UIUtil::SetText(txtUnionName, info.union_.UID ? info.union_.name : Manage::Utility::GetString(Texts::inNoUnion));
}

void UserInfoDetailUI::ApplyEmblem(const SetInfo& info) {
    UIUtil::SetActive(btnChangeEmblem, info.isMine());
    auto emblem = UserEmblemListTBL::GetData(info.account.emblemTID);
    if (!emblem) return;
    auto picture = Manage::Emblem::Utility::GetUserEmblem(emblem->TID);
    UIUtil::SetImage(imgUserEmblem, picture);
    UIUtil::SetImage(imgEmblem, picture);
    UIUtil::SetText(txtEmblem, emblem->name());
}

void UserInfoDetailUI::RefreshNoti(bool isActive) {
    GameSetting::UpdateSetting(SettingType::UserInfoBoxNoti, isActive);
    UIUtil::SetActive(goNotiIcon, isActive);
}

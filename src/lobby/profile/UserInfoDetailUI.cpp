#include "lobby/profile/UserInfoDetailUI.h"

#include "account/LevelUtility.h"
#include "account/UserEmblemListTBL.h"
#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "foundation/app/DataCenter.h"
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
    auto& account = DataCenter::Inst::dashboardMgr->account;
    ApplySkin(account);
    ApplyExpUI(account);
    ApplyEmblem(account);
    simpleRecordUI->Apply();
    UIUtil::SetText(txtUserName, account.accountName);
    UIUtil::SetText(txtLevel, ToText(account.accountLevel()));
    ApplyUnion(account.isMine());
    UIUtil::SetActive(goNotiIcon, GameSetting::isUserInfoBoxNoti);
}

void UserInfoDetailUI::ApplySkin(const Account& account) {
    int skinTID = account.skinTID;
    UIUtil::SetImage(imgUserInfoSkin, Manage::Skin::Utility::GetImage_UserInfoSkin(skinTID));
    UIUtil::SetImage(imgSkin, Manage::Skin::Utility::GetImage_UserSkinIcon(skinTID));
    if (auto skin = UserSkinListTBL::GetData(skinTID)) UIUtil::SetText(txtSkin, skin->name());
}

void UserInfoDetailUI::ApplyExpUI(const Account& account) {
    using namespace Manage::Utility;
    Row<UserLevelData> level;
    int64_t gained = GetCurrLevelExp(account.accountExp, level);
    if (!level) return;
    float rate = GetCurrLevelExpRate(account.accountExp);
    UIUtil::SetSlider(expGaugeUI, rate);
    UIUtil::SetText(text_EXPUI, Texts::gainedAndPercent,
                    level->level == UserLevelTBL::maxLevel() ? GetString(Texts::highestLevel) : GetMoneyText(gained),
                    rate * 100);
}

void UserInfoDetailUI::ApplyUnion(bool isMine) {
    auto& own = UserInfo::Inst().union_;
    UIUtil::SetActive(btnGoUnion, isMine);
    UIUtil::SetText(txtUnionName, isMine && own.UID ? own.name : Manage::Utility::GetString(Texts::inNoUnion));
}

void UserInfoDetailUI::ApplyEmblem(const Account& account) {
    UIUtil::SetActive(btnChangeEmblem, account.isMine());
    auto emblem = UserEmblemListTBL::GetData(account.emblemTID);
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

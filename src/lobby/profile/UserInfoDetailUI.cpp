#include "lobby/profile/UserInfoDetailUI.h"

#include "cards/utility/LevelUtility.h"
#include "cards/utility/TextUtility.h"
#include "foundation/app/DataCenter.h"
#include "foundation/settings/GameSetting.h"
#include "lobby/account/EmblemUtility.h"
#include "lobby/account/SkinUtility.h"
#include "lobby/account/UserInfo.h"
#include "lobby/dashboard/DashBoardManager.h"
#include "lobby/profile/UserInfoEmblemBoxUI.h"
#include "lobby/profile/UserInfoSkinBoxUI.h"
#include "lobby/profile/UserNameChangeBoxUI.h"
#include "protocol/account/Looks.h"
#include "protocol/shop/Shop.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "ui/UIUtil.h"
#include "ui/boxes/MessageBoxUI.h"

COMPONENT(UserInfoDetailUI)

void UserInfoDetailUI::Init() { simpleRecordUI->Init(); }

void UserInfoDetailUI::Apply() {
    constexpr int noUnion = 929103;
    auto& account = DataCenter::Inst::dashboardMgr->account;
    bool isMine = account.isMine();
    auto& mine = UserInfo::Inst().union_;
    UIUtil::SetText(txtUserName, account.accountName);
    UIUtil::SetText(txtLevel, ToText(account.accountLevel()));
    UIUtil::SetText(txtUnionName, isMine && mine.UID ? mine.name : AppString::GetString(noUnion));
    UIUtil::SetActive(goNotiIcon, GameSetting::isUserInfoBoxNoti);
    for (auto& object : onlyMine) UIUtil::SetActive(object, isMine);
    ApplyExpUI(account.accountExp);
    ApplyLooks(account.emblemTID, account.skinTID);
    simpleRecordUI->SelectTab(simpleRecordUI->currPage);
}

void UserInfoDetailUI::ApplyExpUI(int64_t accountExp) {
    constexpr int expText = 929206, highestLevel = 929156;
    Row<UserLevelData> level;
    int64_t gained = Manage::Utility::GetCurrLevelExp(accountExp, level);
    if (!level) return;
    float rate = Manage::Utility::GetCurrLevelExpRate(accountExp);
    UIUtil::SetSlider(expGaugeUI, rate);
    if (level->level == UserLevelTBL::maxLevel())
        UIUtil::SetText(text_EXPUI, highestLevel);
    else
        UIUtil::SetText(text_EXPUI, expText, gained, rate * 100);
}

void UserInfoDetailUI::ApplyLooks(int emblemTID, int skinTID) {
    if (auto emblem = UserEmblemListTBL::GetData(emblemTID)) {
        auto picture = Manage::Emblem::Utility::GetUserEmblem(emblemTID);
        UIUtil::SetImage(imgUserEmblem, picture);
        UIUtil::SetImage(imgEmblem, picture);
        UIUtil::SetText(txtEmblem, emblem->name());
    }
    if (auto skin = UserSkinListTBL::GetData(skinTID)) {
        UIUtil::SetImage(imgUserInfoSkin, Manage::Skin::Utility::GetImage_UserInfoSkin(skinTID));
        UIUtil::SetImage(imgSkin, Manage::Skin::Utility::GetImage_UserSkinIcon(skinTID));
        UIUtil::SetText(txtSkin, skin->name());
    }
}

void UserInfoDetailUI::OnClickNameChange() {
    UserNameChangeBoxUI::Open();
    GameSetting::UpdateSetting(SettingType::UserInfoBoxNoti, false);
    UIUtil::SetActive(goNotiIcon, false);
}
void UserInfoDetailUI::OnClickOpenEmblemBoxUI() {
    Net::GProtocol::OnSend_R_SHOP_EMBLEM_CONDITION_CLEAR_LIST();
    UserInfoEmblemBoxUI::Open(Net::GProtocol::OnSend_R_SHOP_ELEMENT, Net::GProtocol::OnSend_R_ACCOUNT_EQUIP_EMBLEM);
}
void UserInfoDetailUI::OnClickOpenSkinBoxUI() {
    UserInfoSkinBoxUI::Open(Net::GProtocol::OnSend_R_SHOP_ELEMENT, Net::GProtocol::OnSend_R_ACCOUNT_EQUIP_SKIN);
}
void UserInfoDetailUI::OnClickGoUnion() {
    constexpr int notYet = 992003;
    MessageBoxUI::Open(MsgType::Ok, notYet);
}

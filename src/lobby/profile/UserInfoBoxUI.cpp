#include "lobby/profile/UserInfoBoxUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "foundation/app/DataCenter.h"
#include "foundation/app/RefreshUI.h"
#include "foundation/settings/GameSetting.h"
#include "lobby/mastery/MasteryEffectBoxUI.h"
#include "lobby/mastery/UserInfoMasteryUI.h"
#include "lobby/profile/UserInfoDetailUI.h"
#include "lobby/profile/looks/UserInfoEmblemBoxUI.h"
#include "lobby/profile/looks/UserInfoSkinBoxUI.h"
#include "lobby/profile/looks/UserInfoSkinPreviewUI.h"
#include "lobby/profile/names/UserNameChangeBoxUI.h"
#include "lobby/profile/records/UserInfoBoxRecordUI.h"
#include "protocol/account/Looks.h"
#include "protocol/account/Profile.h"
#include "protocol/missions/Missions.h"
#include "protocol/packets/NoticePackets.h"
#include "protocol/shop/Shop.h"
#include "runtime/object/Reflect.h"
#include "texts/Profile.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/topbar/MainTopUI.h"

OTHER_POPUPS(MasteryEffectBoxUI)

COMPONENT(UserInfoBoxUI)
POPUP(UserInfoBoxUI, 30, Popup::Page, 950, UIResc(8002))

using namespace Net::GProtocol;

namespace {
const bool userInfoMoves = AppMove::AddPopup(UI::UserInfoBoxUI, [](int tab, int) {
    DataCenter::Inst::dashboardMgr->subTab = tab;
    OnSend_R_ACCOUNT_GAMEINFO(UserInfo::Inst().accountID());
});
}  // namespace

Ref<UserInfoBoxUI> UserInfoBoxUI::inst() { return MainUI::GetUI<UserInfoBoxUI>(UI::UserInfoBoxUI); }

Shared<UserInfoBoxUI::SetInfo> UserInfoBoxUI::GetSetInfo() { return DataCenter::Inst::dashboardMgr->profile; }

Ref<UserInfoBoxUI> UserInfoBoxUI::Make() {
    if (auto box = inst()) return box;
    return MainUI::Open<UserInfoBoxUI>(UI::UserInfoBoxUI, false);
}

void UserInfoBoxUI::Open(int accountID) {
    DataCenter::Inst::dashboardMgr->subTab = 0;
    Open(MakeShared<SetInfo>(), accountID);
}

void UserInfoBoxUI::Open(const Shared<SetInfo>& setInfo, int accountID) {
    auto box = Make();
    if (!box) return;
    box->SetActive(false);
    DataCenter::Inst::dashboardMgr->profile = setInfo;
    OnSend_R_ACCOUNT_GAMEINFO(accountID);
}

Ref<UserInfoBoxUI> UserInfoBoxUI::Active(const Shared<SetInfo>& setInfo) {
    auto box = setInfo ? Make() : Ref<UserInfoBoxUI>();
    if (!box) return {};
    if (box->isActive()) {
        box->RefreshUIs();
        return box;
    }
    DataCenter::Inst::dashboardMgr->profile = setInfo;
    box->SetActive(true);
    box->object().SetLast();
    box->Clear();
    box->Apply();
    return box;
}

void UserInfoBoxUI::ActiveForDashBoard() {
    auto& board = *DataCenter::Inst::dashboardMgr;
    Active(MakeShared<SetInfo>(SetInfo{.account = board.account, .ladders = board.ladders}));
}

void UserInfoBoxUI::Close() {
    if (auto box = inst()) box->OnClickClose();
}

void UserInfoBoxUI::Init() {
    Follow(this, &UserInfoBoxUI::RefreshUIs, DashBoardManager::changed, UserInfo::changed, User::SkinManager::changed);
    tgMainTab->Init();
    skinPreviewUI = MakeUI<UserInfoSkinPreviewUI>(&object(), UIResc(UserInfoSkinPreviewUI::RESC_ID), false);
}

void UserInfoBoxUI::Clear() {
    for (auto& page : tgMainTab->pages)
        if (page) page->Clear();
}

void UserInfoBoxUI::Apply() {
    FollowOwnAccount();
    ApplyHead();
    auto setInfo = GetSetInfo();
    UIUtil::SetActive(skinPreviewUI, false);
    for (auto& object : goHideBtnGroup) UIUtil::SetActive(object, setInfo->isMine());
    auto tab = size_t(setInfo->tab);
    tgMainTab->ChangePageBase(-1);
    if (tab < tgMainTab->tabs.size())
        tgMainTab->SelectTab(tgMainTab->tabs[tab]->object().Active() ? setInfo->tab : +Tab::Detail);
}

void UserInfoBoxUI::ApplyHead() {
    auto setInfo = GetSetInfo();
    uiFrame->SetTeamLogoByTeamTID(setInfo->myClubTeamTID);
    uiFrame->SetTitle(Manage::Utility::GetStringFormat(setInfo->isMine() ? Texts::yourProfile : Texts::profileOf,
                                                       setInfo->account.accountName));
    actionUI->Apply(setInfo->ladders.action);
    highlightUI->Apply(setInfo->ladders.highlight);
}

// A hidden page is applied when its tab is chosen. The mastery keeps the steps that it shows.
void UserInfoBoxUI::RefreshUIs() {
    FollowOwnAccount();
    ApplyHead();
    if (attributeUI->isActive())
        attributeUI->Refresh();
    else if (auto page = tgMainTab->currPageUnit())
        page->Apply();
}

// What the player changes from here is told to his account only.
void UserInfoBoxUI::FollowOwnAccount() {
    auto setInfo = GetSetInfo();
    if (!setInfo->isMine()) return;
    auto& user = UserInfo::Inst();
    setInfo->account.accountName = user.accountName();
    setInfo->account.emblemTID = user.emblemMgr.GetCurrentTID();
    setInfo->account.skinTID = user.skinMgr.GetCurrentTID();
    setInfo->union_ = user.union_;
}

// The boxes of emblems, skins and the shop have earlier slots: the key has been to them.
bool UserInfoBoxUI::Shuts() {
    if (MainUI::IsActiveUI(UI::MasteryEffectBoxUI))
        MasteryEffectBoxUI::Close();
    else if (!skinPreviewUI->Shuts())
        OnClickClose();
    return true;
}

void UserInfoBoxUI::OnClickClose() {
    RefreshUI::Refresh(RefreshKey::UserInfo);
    GameSetting::UpdateSetting(SettingType::UserInfoBoxNoti, false);
    MainTopUI::Refresh();
    SetActive(false);
}

void UserInfoBoxUI::OnClickOpenEmblemBoxUI() {
    OnSend_N_MISSION_CONTENTS_ENTER<Net::N_ACCOUNT_ENTER_EMBLEM>();
    UserInfoEmblemBoxUI::Open(Bind(this, &UserInfoBoxUI::OnClickShop), Bind(this, &UserInfoBoxUI::OnEmblemChange));
    OnSend_R_SHOP_EMBLEM_CONDITION_CLEAR_LIST();  // which ones he has earned meanwhile
}

void UserInfoBoxUI::OnClickOpenSkinBoxUI() {
    OnSend_N_MISSION_CONTENTS_ENTER<Net::N_ACCOUNT_ENTER_SKIN>();
    UserInfoSkinBoxUI::Open(Bind(this, &UserInfoBoxUI::OnClickShop), Bind(this, &UserInfoBoxUI::OnSkinChange));
}

void UserInfoBoxUI::OnClickOpenSkinPreviewUI(int skinTID) {
    skinPreviewUI->SetActive(true);
    skinPreviewUI->Apply(skinTID);
}

void UserInfoBoxUI::OnClickShop(int linkID) { OnSend_R_SHOP_ELEMENT(linkID); }
void UserInfoBoxUI::OnClickAppMove(int moveID) { AppMove::Action(moveID); }

void UserInfoBoxUI::OnEmblemChange(int emblemTID) {
    if (emblemTID != GetSetInfo()->account.emblemTID) OnSend_R_ACCOUNT_EQUIP_EMBLEM(emblemTID);
}

void UserInfoBoxUI::OnSkinChange(int skinTID) {
    if (skinTID != GetSetInfo()->account.skinTID) OnSend_R_ACCOUNT_EQUIP_SKIN(skinTID);
}

void UserInfoBoxUI::OnClickNameChange() {
    UserNameChangeBoxUI::Open();
    detailUI->RefreshNoti(false);
}

void UserInfoBoxUI::OnClickGoUnion() { MessageBoxUI::Open(MsgType::Ok, Texts::noUnionsToJoin); }

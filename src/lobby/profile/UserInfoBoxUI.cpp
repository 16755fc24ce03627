#include "lobby/profile/UserInfoBoxUI.h"

#include "account/UserInfo.h"
#include "cards/utility/TextUtility.h"
#include "facts/club/MyClubManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/app/RefreshUI.h"
#include "foundation/settings/GameSetting.h"
#include "lobby/dashboard/DashBoardUI.h"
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
const bool userInfoMoves =
    AppMove::AddPopup(UI::UserInfoBoxUI, [](int tab, int) { DashBoardUI::OpenOwn(DashBoardUI::Content(tab)); });
}  // namespace

static DashBoardManager& TheBoard() { return *DataCenter::Inst::dashboardMgr; }

void UserInfoBoxUI::Open() {
    auto box = MainUI::Open<UserInfoBoxUI>(UI::UserInfoBoxUI);
    if (!box) return;
    box->Clear();
    box->Apply();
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
    ApplyHead();
    UIUtil::SetActive(skinPreviewUI, false);
    for (auto& object : goHideBtnGroup) UIUtil::SetActive(object, TheBoard().account.isMine());
    tgMainTab->SelectTab(0);
}

void UserInfoBoxUI::ApplyHead() {
    auto& board = TheBoard();
    const bool isMine = board.account.isMine();
    uiFrame->SetTeamLogoByTeamTID(isMine ? DataCenter::Inst::myClubMgr->teamTID : board.myClubTeamTID);
    uiFrame->SetTitle(Manage::Utility::GetStringFormat(isMine ? Texts::yourProfile : Texts::profileOf,
                                                       board.account.accountName));
    actionUI->Apply(board.ladders.action);
    highlightUI->Apply(board.ladders.highlight);
}

// A hidden page is applied when its tab is chosen. The mastery keeps the steps that it shows.
void UserInfoBoxUI::RefreshUIs() {
    TheBoard().FollowOwnAccount();
    ApplyHead();
    if (attributeUI->isActive())
        attributeUI->Refresh();
    else if (auto page = tgMainTab->currPageUnit())
        page->Apply();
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

void UserInfoBoxUI::OnClickShownSkin() { OnClickOpenSkinPreviewUI(TheBoard().account.skinTID); }

void UserInfoBoxUI::OnClickShop(int linkID) { OnSend_R_SHOP_ELEMENT(linkID); }
void UserInfoBoxUI::OnClickAppMove(int moveID) { AppMove::Action(moveID); }

void UserInfoBoxUI::OnEmblemChange(int emblemTID) {
    if (emblemTID != TheBoard().account.emblemTID) OnSend_R_ACCOUNT_EQUIP_EMBLEM(emblemTID);
}

void UserInfoBoxUI::OnSkinChange(int skinTID) {
    if (skinTID != TheBoard().account.skinTID) OnSend_R_ACCOUNT_EQUIP_SKIN(skinTID);
}

void UserInfoBoxUI::OnClickNameChange() {
    UserNameChangeBoxUI::Open();
    detailUI->RefreshNoti(false);
}

void UserInfoBoxUI::OnClickGoUnion() { MessageBoxUI::Open(MsgType::Ok, Texts::noUnionsToJoin); }

#include "lobby/profile/UserInfoBoxUI.h"

#include "foundation/app/DataCenter.h"
#include "foundation/settings/GameSetting.h"
#include "lobby/account/UserInfo.h"
#include "lobby/dashboard/DashBoardManager.h"
#include "lobby/dashboard/DashBoardUI.h"
#include "lobby/profile/UserInfoSkinPreviewUI.h"
#include "lobby/topbar/MainTopUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Profile.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/RefreshUI.h"
#include "ui/UIUtil.h"
#include "ui/controls/PageTrigger.h"
#include "ui/frames/PopupFrameUI.h"

COMPONENT(UserInfoBoxUI)

namespace {
using enum Net::PROTOCOL_TYPE;

constexpr int depth = 950;
UserInfoBoxUI::Tab nextTab = UserInfoBoxUI::Tab::Detail;
bool isAwaited = false;  // the account that is asked for is to be shown here, and not on the dashboard

const bool moves = AppMove::AddPopup(UI::UserInfoBoxUI, [](int tab, int) {
    UserInfoBoxUI::Open(UserInfo::Inst().accountID(), UserInfoBoxUI::Tab(tab));
});

bool Listen() {
    auto when = [](Net::PROTOCOL_TYPE id, void (*act)()) {
        DataGlobalProtocol::Received(id).Add([act](const Net::Result& result) {
            if (result.isOK()) act();
        });
    };
    when(A_ACCOUNT_GAMEINFO, [] { std::exchange(isAwaited, false) ? UserInfoBoxUI::Active() : DashBoardUI::Open(); });
    for (auto id :
         {A_ACCOUNT_PLAYBOARD_MYCLUB, A_ACCOUNT_PLAYBOARD_QUICKMATCH, A_ACCOUNT_PLAYPATTERN_MYCLUB,
          A_ACCOUNT_PLAYPATTERN_QUICKMATCH, A_ACCOUNT_PLAYBOARD_MASTERY, A_ACCOUNT_MASTERY_LEVELUP,
          A_ACCOUNT_EQUIP_EMBLEM, A_ACCOUNT_EQUIP_SKIN, A_ACCOUNT_CHANGE_NAME, A_ACCOUNT_RESERVED_CHANGE_NAME})
        when(id, UserInfoBoxUI::Refresh);
    return true;
}
const bool listens = Listen();
}  // namespace

void UserInfoBoxUI::Open(int accountID, Tab tab) {
    nextTab = tab;
    isAwaited = true;
    Net::GProtocol::OnSend_R_ACCOUNT_GAMEINFO(accountID);
}

void UserInfoBoxUI::Active() {
    auto box = MainUI::ActiveUI<UserInfoBoxUI>(UI::UserInfoBoxUI, UIResc("MainMenu", "UserInfoBoxUI"), depth);
    if (box) box->Apply();
}

void UserInfoBoxUI::Refresh() {
    if (MainUI::IsActiveUI(UI::UserInfoBoxUI))
        if (auto page = MainUI::GetUI<UserInfoBoxUI>(UI::UserInfoBoxUI)->pages->currPageUnit()) page->Apply();
}

void UserInfoBoxUI::Close() {
    if (auto box = MainUI::GetUI<UserInfoBoxUI>(UI::UserInfoBoxUI)) box->OnClickClose();
}

void UserInfoBoxUI::Init() {
    pages->Init();
    skinPreviewUI = MakeUI<UserInfoSkinPreviewUI>(&object(), UIResc(UserInfoSkinPreviewUI::RESC_ID), false);
}

void UserInfoBoxUI::Apply() {
    constexpr int myProfile = 929101, profileOf = 929155;
    auto& board = *DataCenter::Inst::dashboardMgr;
    bool isMine = board.account.isMine();
    uiFrame->SetTeamLogoByTeamTID(board.myClubTeamTID);
    uiFrame->SetTitle(isMine ? AppString::GetString(myProfile)
                             : Format(AppString::GetString(profileOf), board.account.accountName));
    for (auto& page : pages->pages) page->Clear();
    for (auto& object : goHideBtnGroup) UIUtil::SetActive(object, isMine);
    auto tab = std::exchange(nextTab, Tab::Detail);
    pages->SelectTab(+(isMine || tab != Tab::Mastery ? tab : Tab::Detail));
}

bool UserInfoBoxUI::Shuts() {
    if (MainUI::IsActiveUI(UI::MasteryEffectBoxUI))
        MainUI::InactiveUI(UI::MasteryEffectBoxUI);
    else if (!skinPreviewUI->Shuts())
        OnClickClose();
    return true;
}

void UserInfoBoxUI::OnClickOpenSkinPreviewUI() {
    skinPreviewUI->SetActive(true);
    skinPreviewUI->Apply(DataCenter::Inst::dashboardMgr->account.skinTID);
}

void UserInfoBoxUI::OnClickClose() {
    GameSetting::UpdateSetting(SettingType::UserInfoBoxNoti, false);
    RefreshUI::Refresh(RefreshKey::UserInfo);
    MainTopUI::Refresh();
    SetActive(false);
}

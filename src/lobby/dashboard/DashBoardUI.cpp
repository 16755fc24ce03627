#include "lobby/dashboard/DashBoardUI.h"

#include "foundation/app/DataCenter.h"
#include "foundation/scenes/AppMove.h"
#include "foundation/settings/GameSetting.h"
#include "lobby/account/UserInfo.h"
#include "lobby/contentslock/ContentsLock.h"
#include "lobby/dashboard/DashBoardBookMarkGroupUI.h"
#include "lobby/dashboard/DashBoardContentUI.h"
#include "lobby/dashboard/DashBoardManager.h"
#include "lobby/dashboard/DashBoardUserNameUI.h"
#include "lobby/profile/UserInfoBoxUI.h"
#include "lobby/profile/UserInfoEmblemBoxUI.h"
#include "lobby/profile/UserInfoSkinBoxUI.h"
#include "lobby/profile/UserNameChangeBoxUI.h"
#include "lobby/topbar/MainTopUI.h"
#include "presentation/sound/AppSound.h"
#include "protocol/DataGlobalProtocol.h"
#include "protocol/account/Looks.h"
#include "protocol/account/Mastery.h"
#include "protocol/account/Profile.h"
#include "protocol/lobby/Attendance.h"
#include "protocol/shop/Shop.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/RefreshUI.h"
#include "ui/UIUtil.h"
#include "ui/style/ColorSetter.h"

COMPONENT(DashBoardUI)

namespace {
constexpr int club = 10000000, quickMatch = 20000000;

DashBoardManager& Board() { return *DataCenter::Inst::dashboardMgr; }

// What the player owns and has learned may change while his dashboard is open. An answer that another one follows
// shows nothing yet.
bool Listen() {
    using enum Net::PROTOCOL_TYPE;
    using enum DashBoardUI::Content;
    auto when = [](Net::PROTOCOL_TYPE id, void (*act)()) {
        DataGlobalProtocol::Received(id).Add([act](const Net::Result& result) {
            if (result.isOK()) act();
        });
    };
    when(A_ACCOUNT_GAMEINFO, DashBoardUI::Open);
    when(A_ACCOUNT_PLAYBOARD_MYCLUB, [] {
        if (ContentsLock::IsLock(quickMatch)) DashBoardUI::Refresh(PlayBoard);
    });
    when(A_ACCOUNT_PLAYBOARD_QUICKMATCH, [] { DashBoardUI::Refresh(PlayBoard); });
    when(A_ACCOUNT_PLAYPATTERN_QUICKMATCH, [] {
        if (ContentsLock::IsLock(club)) DashBoardUI::Refresh(PlayPattern);
    });
    when(A_ACCOUNT_PLAYPATTERN_MYCLUB, [] { DashBoardUI::Refresh(PlayPattern); });
    when(A_ACCOUNT_PLAYBOARD_MASTERY, [] { DashBoardUI::Refresh(Mastery); });
    for (auto id : {A_ACCOUNT_MASTERY_LEVELUP, A_ACCOUNT_CHANGE_NAME, A_ACCOUNT_RESERVED_CHANGE_NAME,
                    A_ACCOUNT_EQUIP_EMBLEM, A_ACCOUNT_EQUIP_SKIN, A_SHOP_BUY})
        when(id, DashBoardUI::Refresh);
    return true;
}
const bool listens = Listen();
}  // namespace

Ref<DashBoardUI> DashBoardUI::Shown() {
    return MainUI::IsActiveUI(UI::DashBoardUI) ? MainUI::GetUI<DashBoardUI>(UI::DashBoardUI) : Ref<DashBoardUI>();
}

void DashBoardUI::Open() {
    constexpr int depth = 950;
    auto box = MainUI::ActiveUI<DashBoardUI>(UI::DashBoardUI, UIResc("MainMenu", "DashBoardUI"), depth);
    if (!box) return;
    Board().isEnterOpen = true;
    box->ShowAccount();
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void DashBoardUI::AutoOpen() {
    std::string day;
    GameSetting::FindSettingStrong(SettingType::IgnoreAutoOpenDashBoardDate, "", day);
    if (day != GetAutoOpenKey()) GameSetting::UpdateSetting(SettingType::IgnoreAutoOpenDashBoard, false);
    if (GameSetting::isIgnoreAutoOpenDashBoard || Board().isEnterOpen) return;
    Board().subTab = 0;
    Net::GProtocol::OnSend_R_ACCOUNT_GAMEINFO(UserInfo::Inst().accountID());
}

std::string DashBoardUI::GetAutoOpenKey() {
    auto today = Clock::Now();
    return Format("{0}{1:00}{2:00}", today.year(), today.month(), today.day());
}

// What the profile in front of it has asked for turns no page here.
void DashBoardUI::Refresh(Content content) {
    if (MainUI::IsActiveUI(UI::UserInfoBoxUI)) return Refresh();
    if (auto box = Shown()) box->Apply(+content);
}

void DashBoardUI::Refresh() {
    if (auto box = Shown()) box->Adjust();
}

void DashBoardUI::Close() {
    MainUI::InactiveUI(UI::DashBoardUI);
    MainTopUI::Refresh();
    RefreshUI::Refresh(RefreshKey::UserInfo);
    AppSound::PlayUISound(UIEffectSound::Cancel);
}

bool DashBoardUI::Shuts() {
    Close();
    return true;
}

void DashBoardUI::Init() {
    bookMarkGroupUI->onContent = Bind(this, &DashBoardUI::OnContent);
    bookMarkGroupUI->onBookMark = Bind(this, &DashBoardUI::OnBookMarkOf);
    bookMarkGroupUI->Init();
    for (auto& content : contents) {
        content->onCenterOn = Bind(this, &DashBoardUI::OnCenterOn);
        content->Init();
    }
}

void DashBoardUI::ShowAccount() {
    currentContent = -1;
    bookMarkGroupUI->Apply();
    Adjust();
    bookMarkGroupUI->OnContent(Board().subTab);
}

Ref<DashBoardContentUI> DashBoardUI::Current() const {
    return currentContent < 0 ? Ref<DashBoardContentUI>() : contents[size_t(currentContent)];
}

void DashBoardUI::Apply(int content) {
    bool isOther = std::exchange(currentContent, content) != content;
    Adjust();
    if (isOther) Current()->ResetPage();
}

void DashBoardUI::Adjust() {
    auto& account = Board().account;
    for (auto& object : myDataGroup) UIUtil::SetActive(object, account.isMine());
    UIUtil::SetActive(goNotiIcon, GameSetting::isUserInfoBoxNoti);
    autoOpenColorSetter->SetColor(GameSetting::isIgnoreAutoOpenDashBoard ? ColorSetter::State::Custom1
                                                                         : ColorSetter::State::Custom0);
    nameGroupUI->Apply(account);
    for (auto& content : contents) content->SetActive(content == Current());
    if (auto content = Current()) content->Apply();
}

void DashBoardUI::OnContent(int content) {
    using namespace Net::GProtocol;
    if (content == currentContent) return;
    int accountID = Board().account.accountID;
    bool hasClub = !ContentsLock::IsLock(club), hasQuickMatch = !ContentsLock::IsLock(quickMatch);
    switch (Content(content)) {
        case Content::UserInfo: return Apply(content);
        case Content::PlayBoard:
            if (hasClub)
                OnSend_R_ACCOUNT_PLAYBOARD_MYCLUB(accountID);
            else if (hasQuickMatch)
                OnSend_R_ACCOUNT_PLAYBOARD_QUICKMATCH(accountID);
            return;
        case Content::PlayPattern:
            if (hasQuickMatch)
                OnSend_R_ACCOUNT_PLAYPATTERN_QUICKMATCH(accountID);
            else if (hasClub)
                OnSend_R_ACCOUNT_PLAYPATTERN_MYCLUB(accountID);
            return;
        case Content::Mastery: OnSend_R_ACCOUNT_PLAYBOARD_MASTERY(0); return;
    }
}

void DashBoardUI::OnBookMarkOf(int content, int page) {
    if (content == currentContent)
        OnBookMark(page);
    else
        OnContent(content);
}

void DashBoardUI::OnBookMark(int page) {
    if (auto content = Current()) currentPage = content->ChangePage(currentPage, page);
}

void DashBoardUI::OnCenterOn(int page) {
    currentPage = page;
    bookMarkGroupUI->Highlight(currentContent, page);
    UIUtil::SetActive(button_MoveTop, Current()->isOpenBefore(page));
    UIUtil::SetActive(button_MoveBot, Current()->isOpenAfter(page));
}

void DashBoardUI::OnMoveTop() {
    OnBookMark(currentPage - 1);
    AppSound::PlayUISound(UIEffectSound::BottomTab);
}
void DashBoardUI::OnMoveBot() {
    OnBookMark(currentPage + 1);
    AppSound::PlayUISound(UIEffectSound::BottomTab);
}

void DashBoardUI::OnClickProfile() {
    UserInfoBoxUI::ActiveForDashBoard();
    AppSound::PlayUISound(UIEffectSound::Ok);
}
void DashBoardUI::OnClickEmblem() {
    Net::GProtocol::OnSend_R_SHOP_EMBLEM_CONDITION_CLEAR_LIST();
    UserInfoEmblemBoxUI::Open(Net::GProtocol::OnSend_R_SHOP_ELEMENT, Net::GProtocol::OnSend_R_ACCOUNT_EQUIP_EMBLEM);
    AppSound::PlayUISound(UIEffectSound::Ok);
}
void DashBoardUI::OnClickSkin() {
    UserInfoSkinBoxUI::Open(Net::GProtocol::OnSend_R_SHOP_ELEMENT, Net::GProtocol::OnSend_R_ACCOUNT_EQUIP_SKIN);
    AppSound::PlayUISound(UIEffectSound::Ok);
}
void DashBoardUI::OnClickNameChange() {
    UserNameChangeBoxUI::Open();
    GameSetting::UpdateSetting(SettingType::UserInfoBoxNoti, false);
    UIUtil::SetActive(goNotiIcon, false);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void DashBoardUI::OnClickAttendanceBox() {
    Net::GProtocol::OnSend_R_ATTENDANCE_INFO_NEW_USER(0);
    Net::GProtocol::OnSend_R_ATTENDANCE_INFO_COMEBACK_USER(0);
    Net::GProtocol::OnSend_R_ATTENDANCE_INFO(0);
}

void DashBoardUI::OnClickAutoOpen() {
    bool ignored = !GameSetting::isIgnoreAutoOpenDashBoard;
    GameSetting::UpdateSetting(SettingType::IgnoreAutoOpenDashBoard, ignored);
    if (ignored) GameSetting::UpdateSetting(SettingType::IgnoreAutoOpenDashBoardDate, GetAutoOpenKey());
    autoOpenColorSetter->SetColor(ignored ? ColorSetter::State::Custom1 : ColorSetter::State::Custom0);
    AppSound::PlayUISound(ignored ? UIEffectSound::UnSelect : UIEffectSound::Select);
}

void DashBoardUI::OnClickAppMove(int moveID) {
    AppMove::Action(moveID);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

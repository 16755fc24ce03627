#include "lobby/dashboard/DashBoardUI.h"

#include "account/UserInfo.h"
#include "facts/friends/FriendsManager.h"
#include "facts/lobby/DashBoardManager.h"
#include "facts/locks/ContentsID.h"
#include "facts/locks/ContentsLock.h"
#include "facts/missions/MissionManager.h"
#include "foundation/app/DataCenter.h"
#include "foundation/app/RefreshUI.h"
#include "foundation/settings/GameSetting.h"
#include "lobby/dashboard/DashBoardBookMarkGroupUI.h"
#include "lobby/dashboard/DashBoardContentGroupUI.h"
#include "lobby/dashboard/DashBoardFriendUI.h"
#include "lobby/dashboard/DashBoardUserNameUI.h"
#include "lobby/profile/UserInfoBoxUI.h"
#include "lobby/profile/looks/UserInfoEmblemBoxUI.h"
#include "lobby/profile/looks/UserInfoSkinBoxUI.h"
#include "lobby/profile/names/UserNameChangeBoxUI.h"
#include "net/Request.h"
#include "presentation/sound/AppSound.h"
#include "protocol/account/Looks.h"
#include "protocol/account/Mastery.h"
#include "protocol/account/Profile.h"
#include "protocol/lobby/Attendance.h"
#include "protocol/missions/Achievements.h"
#include "protocol/missions/Missions.h"
#include "protocol/packets/LookPackets.h"
#include "protocol/packets/ProfilePackets.h"
#include "protocol/packets/ShopPackets.h"
#include "protocol/shop/Shop.h"
#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "texts/DashBoard.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMove.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/notification/GameNotyBoxUI.h"
#include "ui/style/ColorSetter.h"
#include "ui/topbar/MainTopUI.h"

OTHER_POPUPS(UserInfoBoxUI)

COMPONENT(DashBoardUI)
POPUP(DashBoardUI, 66, Popup::Show, 950, UIResc(15000))

static DashBoardManager& Board() { return *DataCenter::Inst::dashboardMgr; }

Ref<DashBoardUI> DashBoardUI::Shown() {
    return MainUI::IsActiveUI(UI::DashBoardUI) ? MainUI::GetUI<DashBoardUI>(UI::DashBoardUI) : Ref<DashBoardUI>();
}

void DashBoardUI::Open() {
    auto box = MainUI::Open<DashBoardUI>(UI::DashBoardUI);
    if (!box) return;
    Board().wasOpen = true;
    box->ShowAccount();
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void DashBoardUI::OpenOwn(Content content) {
    Net::Ask<Net::A_ACCOUNT_GAMEINFO>(Net::R_ACCOUNT_GAMEINFO{UserInfo::Inst().accountID()}, [content](auto&) {
        if (auto box = Shown(); box && content != Content::UserInfo) box->bookMarkGroupUI->OnContent(+content);
    });
}

void DashBoardUI::AutoOpen() {
    std::string day;
    GameSetting::FindSettingStrong(SettingType::IgnoreAutoOpenDashBoardDate, "", day);
    if (day != GetAutoOpenKey()) GameSetting::UpdateSetting(SettingType::IgnoreAutoOpenDashBoard, false);
    if (GameSetting::isIgnoreAutoOpenDashBoard || Board().wasOpen) return;
    Net::GProtocol::VisitProfile(UserInfo::Inst().accountID());
}

std::string DashBoardUI::GetAutoOpenKey() {
    auto today = Clock::Now();
    return Format("{0}{1:00}{2:00}", today.year(), today.month(), today.day());
}

// What the profile in front of it has asked for turns no page here.
void DashBoardUI::Refresh(Content content) {
    auto box = Shown();
    if (!box) return;
    MainUI::IsActiveUI(UI::UserInfoBoxUI) ? box->Redraw() : box->Apply(+content);
}

void DashBoardUI::Redraw() {
    Board().FollowOwnAccount();
    Adjust(currentContent);
}

// A reward was taken, perhaps here.
void DashBoardUI::CountAchievements() {
    if (Board().account.isMine())
        Board().account.achievementCompleteCount = MissionManager::Inst().achievement.GetItemCount().complete;
    Redraw();
}

void DashBoardUI::Close() {
    MainUI::InactiveUI(UI::DashBoardUI);
    MainTopUI::Refresh();
    RefreshUI::Refresh(RefreshKey::UserInfo);
    AppSound::PlayUISound(UIEffectSound::Cancel);
}

void DashBoardUI::Init() {
    Follow(this, &DashBoardUI::Redraw, DashBoardManager::changed, UserInfo::changed, User::SkinManager::changed);
    Follow(this, &DashBoardUI::CountAchievements, Achievement::changed);
    Follow(
        this, [this] { friendUI->Apply(); }, FriendsManager::changed);
    bookMarkGroupUI->onContent = Bind(this, &DashBoardUI::OnContent);
    bookMarkGroupUI->onBookMark = Bind(this, &DashBoardUI::OnBookMarkOf);
    bookMarkGroupUI->Init();
    contentGroupUI->onCenterOn = Bind(this, &DashBoardUI::OnCenterOn);
    contentGroupUI->Init();
}

// The first content needs no answer: it stands there until another one's comes, or when that one is closed.
void DashBoardUI::ShowAccount() {
    bookMarkGroupUI->Apply();
    currentContent = none;
    bookMarkGroupUI->OnContent(+Content::UserInfo);
    ApplyAutoOpen();
    if (!Board().account.isMine())
        DashBoardFriendUI::AskForFriends();
    else if (!ContentsLock::IsLock(ContentsID::achievements))
        Net::GProtocol::OnSend_R_MISSION_ACHIEVEMENT_INFO();
}

// The content that is shown already stays on its page: a mastery was learned there, or reset.
void DashBoardUI::Apply(int content) {
    bool isOther = currentContent != content;
    Adjust(content);
    if (isOther) contentGroupUI->currentContents->ResetPage();
}

void DashBoardUI::Adjust(int content) {
    auto& account = Board().account;
    for (auto& object : myDataGroup) UIUtil::SetActive(object, account.isMine());
    UIUtil::SetActive(button_Attendance, account.isMine());
    UIUtil::SetActive(goNotiIcon, GameSetting::isUserInfoBoxNoti);
    nameGroupUI->Apply(account);
    friendUI->Apply();
    currentContent = content;
    contentGroupUI->ChangeContent(content);
}

void DashBoardUI::ApplyAutoOpen() {
    using enum ColorSetter::State;
    autoOpenColorSetter->SetColor(GameSetting::isIgnoreAutoOpenDashBoard ? Custom1 : Custom0);
}

void DashBoardUI::RefreshNoti(bool isOn) {
    GameSetting::UpdateSetting(SettingType::UserInfoBoxNoti, isOn);
    UIUtil::SetActive(goNotiIcon, isOn);
}

void DashBoardUI::OnContent(int content) {
    using namespace Net::GProtocol;
    if (content == currentContent) return;
    int accountID = Board().account.accountID;
    bool hasClub = !ContentsLock::IsLock(ContentsID::club),
         hasQuickMatch = !ContentsLock::IsLock(ContentsID::quickMatch);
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

// The menu may have unfolded a content that never came.
void DashBoardUI::OnBookMarkOf(int content, int page) {
    if (content == currentContent)
        OnBookMark(page);
    else
        OnContent(content);
}

void DashBoardUI::OnBookMark(int page) {
    int before = std::exchange(currentPage, contentGroupUI->currentContents->ChangePage(currentPage, page));
    if (currentPage != before) AppSound::PlayUISound(UIEffectSound::DashBoardMenuChange);
}

void DashBoardUI::OnCenterOn(int page) {
    auto& content = *contentGroupUI->currentContents;
    currentPage = page;
    bookMarkGroupUI->Highlight(currentContent, page);
    UIUtil::SetActive(button_MoveTop, content.isOpenBefore(page));
    UIUtil::SetActive(button_MoveBot, content.isOpenAfter(page));
}

void DashBoardUI::MoveBy(int step) {
    OnBookMark(currentPage + step);
    AppSound::PlayUISound(UIEffectSound::BottomTab);
}

void DashBoardUI::OnClickProfile() {
    UserInfoBoxUI::Open();
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void DashBoardUI::OnClickEmblem() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    // The box shows which ones he has earned meanwhile.
    Net::Ask<Net::A_SHOP_EMBLEM_CONDITION_CLEAR_LIST>(Net::R_SHOP_EMBLEM_CONDITION_CLEAR_LIST(), [](auto&) {
        if (!Shown()) return;
        Net::GProtocol::OnSend_N_MISSION_CONTENTS_ENTER<Net::N_ACCOUNT_ENTER_EMBLEM>();
        UserInfoEmblemBoxUI::Open(OnClickShop, OnEmblemChange);
    });
}

void DashBoardUI::OnClickSkin() {
    MessageBoxUI::Open(MsgType::Ok, Texts::aboutSkins, [](MsgID answer) {
        if (answer != MsgID::Ok) return;
        Net::GProtocol::OnSend_N_MISSION_CONTENTS_ENTER<Net::N_ACCOUNT_ENTER_SKIN>();
        UserInfoSkinBoxUI::Open(OnClickShop, OnSkinChange);
    });
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void DashBoardUI::OnClickShop(int shopLinkID) { Net::GProtocol::OnSend_R_SHOP_ELEMENT(shopLinkID); }

void DashBoardUI::OnEmblemChange(int emblemTID) {
    if (emblemTID != Board().account.emblemTID) Net::GProtocol::OnSend_R_ACCOUNT_EQUIP_EMBLEM(emblemTID);
}

void DashBoardUI::OnSkinChange(int skinTID) {
    if (skinTID != Board().account.skinTID) Net::GProtocol::OnSend_R_ACCOUNT_EQUIP_SKIN(skinTID);
}

void DashBoardUI::OnClickNameChange() {
    UserNameChangeBoxUI::Open();
    RefreshNoti(false);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void DashBoardUI::OnClickAttendanceBox() {
    Net::GProtocol::OnSend_R_ATTENDANCE_INFO_NEW_USER(0);
    Net::GProtocol::OnSend_R_ATTENDANCE_INFO_COMEBACK_USER(0);
    Net::GProtocol::OnSend_R_ATTENDANCE_INFO(0);
}

void DashBoardUI::OnClickNews() {
    DataCenter::Inst::notificationMgr->ForceExpire(Notification::Type::C_Alarm);
    GameNotyBoxUI::Open();
    AppSound::PlayUISound(UIEffectSound::Ok);
}

void DashBoardUI::OnClickAutoOpen() {
    bool ignored = !GameSetting::isIgnoreAutoOpenDashBoard;
    GameSetting::UpdateSetting(SettingType::IgnoreAutoOpenDashBoard, ignored);
    if (ignored) GameSetting::UpdateSetting(SettingType::IgnoreAutoOpenDashBoardDate, GetAutoOpenKey());
    ApplyAutoOpen();
    AppSound::PlayUISound(ignored ? UIEffectSound::UnSelect : UIEffectSound::Select);
}

void DashBoardUI::Go(int moveID) {
    AppMove::Action(moveID);
    AppSound::PlayUISound(UIEffectSound::Ok);
}

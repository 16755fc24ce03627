#include "ui/topbar/MainTopUI.h"

#include "account/UserInfo.h"
#include "cards/rules/NameRules.h"
#include "facts/challenge/ChallengeUtility.h"
#include "facts/missions/MissionManager.h"
#include "facts/shop/ShopEntryTables.h"
#include "foundation/app/DataCenter.h"
#include "foundation/settings/GameSetting.h"
#include "presentation/sound/AppSound.h"
#include "protocol/account/Profile.h"
#include "runtime/device/KeyValueStore.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/Lobby.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/app/AppMaster.h"
#include "ui/app/AppMove.h"
#include "ui/app/AppScene.h"
#include "ui/app/ShopEntry.h"
#include "ui/notification/GameNotiIconUI.h"
#include "ui/notification/GameNotiMessageUI.h"
#include "ui/pictures/EmblemUtility.h"
#include "ui/widgets/InfinityScrollTrigger.h"
#include "ui/widgets/UnitStringUI.h"
#include "ui/widgets/motion/TweenValue.h"

OTHER_POPUPS(HomeMenuBoxUI)

COMPONENT(MainTopUI)
POPUP(MainTopUI, 147, Popup::Page, 910, UIResc(1035), true)

namespace {
const bool followsAccount =
    FollowAlways(MainTopUI::Refresh, UserInfo::changed, UserInfo::moneyChanged, User::SkinManager::changed);

// Kept once the player knows where the dashboard is.
constexpr auto guideKey = "MainMenuTopBarDashBoardGuide";
}  // namespace

void MainTopUI::MainTopInfo::Reset() {
    bool wasBlocked = isBlockSceneChange;
    *this = {.isBackBtn = true, .isBlockSceneChange = wasBlocked};
}

MainTopUI::MainTopInfo MainTopUI::MainTopInfo::Clone() const {
    auto copy = *this;
    copy.isBlockSceneChange = false;
    return copy;
}

Ref<MainTopUI> MainTopUI::instance() { return MainUI::GetUI<MainTopUI>(UI::MainTopUI); }

void MainTopUI::Active(int titleTID, Action<> onBack, Action<> onClose) {
    Active(AppString::GetString(titleTID), onBack, onClose);
}
void MainTopUI::Active(const std::string& title, Action<> onBack, Action<> onClose) {
    auto bar = instance();
    if (!bar) return;
    bar->Show({.title = title, .isBackBtn = true, .onBack = onBack, .onClose = onClose});
    bar->SetGuide();
    if (bar->ui_NotiIcon) bar->ui_NotiIcon->Initialize();
}
void MainTopUI::Hide() {
    auto bar = instance();
    if (!bar) return;
    bar->currTopInfo.Reset();
    bar->SetActive(false);
}
void MainTopUI::Refresh() {
    if (auto bar = instance()) bar->UpdateInfo();
}
LayoutRect* MainTopUI::GuideDock() {
    auto bar = instance();
    return bar && bar->isActive() ? bar->go_GuideDock->rect() : nullptr;
}
void MainTopUI::HideBackButton() {
    if (auto bar = instance()) bar->SetBackButtonState(false);
}
void MainTopUI::ShowBackButton() {
    if (auto bar = instance()) bar->SetBackButtonState(true);
}
void MainTopUI::DisableShop() {
    if (auto bar = instance()) bar->SetShopButtonState(false);
}
void MainTopUI::DisableHome() {
    if (auto bar = instance()) bar->SetHomeButtonState(false);
}
void MainTopUI::DisableUserInfo() {
    if (auto bar = instance()) bar->SetInfoButtonState(false);
}
void MainTopUI::SavePrevInfo() {
    if (auto bar = instance()) bar->prevTopInfo = bar->currTopInfo.Clone();
}
void MainTopUI::LoadPrevInfo() {
    if (auto bar = instance()) bar->Restore();
}

void MainTopUI::Restore() {
    if (!prevTopInfo.isActive) return Hide();
    Show(prevTopInfo);
    prevTopInfo.Reset();
}

void MainTopUI::Show(const MainTopInfo& info) {
    SetActive(true);
    currTopInfo.isActive = true;
    currTopInfo.onBack = info.onBack;
    currTopInfo.onClose = info.onClose;
    ApplyString();
    SetTitle(info.title);
    UpdateInfo();
    SetBackButtonState(info.isBackBtn);
    SetShopButtonState(info.isShopEnable);
    SetInfoButtonState(info.isInfoEnable);
    SetHomeButtonState(info.isHomeEnable);
}

void MainTopUI::ApplyString() { UnitStringUI::Set(unit_String, 0, Texts::yourProfileIsHere); }

void MainTopUI::SetTitle(const std::string& title) {
    currTopInfo.title = title;
    UIUtil::SetText(text_SceneTitle, title);
}

void MainTopUI::SetBackButtonState(bool show) {
    currTopInfo.isBackBtn = show;
    UIUtil::SetButtonEnabled(button_Back, show && !IsBlockSceneChange());
    UIUtil::SetActive(image_Back, show);
}

void MainTopUI::SetShopButtonState(bool enable) {
    currTopInfo.isShopEnable = enable;
    UIUtil::SetButtonEnabled(button_Shop, enable);
}

void MainTopUI::SetInfoButtonState(bool enable) {
    currTopInfo.isInfoEnable = enable;
    UIUtil::SetButtonEnabled(button_UserInfo, enable);
}

void MainTopUI::SetHomeButtonState(bool enable) {
    currTopInfo.isHomeEnable = enable;
    UIUtil::SetButtonEnabled(button_Home, enable);
    UIUtil::SetActive(button_HomeIcon, enable);
    UIUtil::SetActive(ui_NotiIcon, enable);  // at home the quick menu has the news
}

void MainTopUI::BlockSceneChange(bool enabled) {
    currTopInfo.isBlockSceneChange = enabled;
    SetBackButtonState(currTopInfo.isBackBtn);
}

void MainTopUI::UpdateInfo() {
    auto& user = UserInfo::Inst();
    ShowMoney(text_Gold, shownGold, user.accountMoney.GetValue(MoneyType::Gold));
    ShowMoney(text_Cash, shownCash, user.accountMoney.GetValue(MoneyType::Cash));
    UIUtil::SetImage(image_Emblem, Manage::Emblem::Utility::GetUserEmblem(user.emblemTID()));
    UIUtil::SetActive(go_EmblemNoti, GameSetting::isUserInfoBoxNoti);
    UIUtil::SetActive(go_MarkRoot, Challenge::IsRanker(UserInfo::Inst().accountID()));
    ShowName(user.account);
    TurnSign();
}

// The level stands before the name, in the colour of the lamp.
void MainTopUI::ShowName(const User::Account& account) {
    constexpr int longName = 20;
    constexpr float size = 24, smallSize = 22, fullHD = 1.5f;  // pixels at 1920×1080
    if (!text_LvUserName) return;
    auto text = account.lvAccountName();
    text_LvUserName->SetFontSize((Manage::Utility::GetTextLength(text) < longName ? size : smallSize) / fullHD);
    auto level = text.substr(0, text.size() - account.accountName.size());
    UIUtil::SetText(text_LvUserName, "<colorid=#5>{0}</colorid>{1}", level, account.accountName);
}

// It counts up, or down, to what there is now.
void MainTopUI::ShowMoney(const Ref<Text>& text, int64_t& shown, int64_t value) {
    constexpr float seconds = 0.5f;
    auto counter = text ? text->object().Get<TweenValue>() : nullptr;
    if (!counter || !isShown() || shown == unknown) {
        if (counter) counter->Stop();
        return UIUtil::SetText(text, "{0:n0}", shown = value);
    }
    if (shown == value) return;
    counter->onPlaying = Bind(this, [text](float now) { UIUtil::SetText(text, "{0:n0}", int64_t(now)); });
    counter->onFinish = Bind(this, [text, value](float) { UIUtil::SetText(text, "{0:n0}", value); });
    counter->Play(float(std::exchange(shown, value)), float(value), seconds);
}

// Only at home the shop's sign stands still.
void MainTopUI::TurnSign() {
    if (!infinityScrollTrigger) return;
    bool isHome = AppScene::sceneType() == SceneType::MainMenuScene;
    infinityScrollTrigger->Init();
    infinityScrollTrigger->ResetPage(true);
    if (isHome) infinityScrollTrigger->ChangePage(1, true);
    infinityScrollTrigger->SetAnimation(!isHome);
}

void MainTopUI::SetGuide() {
    constexpr float seconds = 5;
    bool isNew = !KeyValueStore::Settings().Has(guideKey);
    UIUtil::SetActive(case_DashboardGuide, isNew);
    CancelCall(&MainTopUI::OffGuide);
    if (isNew) CallLater(&MainTopUI::OffGuide, seconds);
}

void MainTopUI::OffGuide() {
    KeyValueStore::Settings().SetInt(guideKey, 1);
    UIUtil::SetActive(case_DashboardGuide, false);
}

void MainTopUI::OnBack() {
    if (currTopInfo.isBlockSceneChange) return;
    MissionManager::Inst().growthMission.isFollowed = false;
    AppSound::PlayUISound(UIEffectSound::Cancel);
    if (currTopInfo.onBack)
        currTopInfo.onBack();
    else
        AppMaster::OnBack();
}

void MainTopUI::OnQuickMenu() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    AppMove::Open(UI::HomeMenuBoxUI);
}

void MainTopUI::OnOpenShop() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    Shop::Utility::Enter(+ShopIntro::MainTop);
}

void MainTopUI::OnOpenNews() {
    AppSound::PlayUISound(UIEffectSound::Ok);
    DataCenter::Inst::notificationMgr->ForceExpire(Notification::Type::C_Alarm);
    GameNotiMessageUI::Open();
}

void MainTopUI::OnOpenDashBoard() {
    Net::GProtocol::VisitProfile(UserInfo::Inst().accountID());
    OffGuide();
}

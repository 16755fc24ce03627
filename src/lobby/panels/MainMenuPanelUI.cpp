#include "lobby/panels/MainMenuPanelUI.h"

#include "account/UserInfo.h"
#include "facts/championship/ChampionshipManager.h"
#include "facts/club/MyClubManager.h"
#include "facts/lobby/AdvertisingManager.h"
#include "facts/locks/ContentsLock.h"
#include "facts/shop/ShopEntryTables.h"
#include "facts/shop/ShopManager.h"
#include "facts/today/TodayModeManager.h"
#include "lobby/banners/MainMenuBannerUI.h"
#include "lobby/panels/ChallengePanel.h"
#include "lobby/panels/MainMenuPanelBase.h"
#include "lobby/panels/MyClubPanel.h"
#include "lobby/panels/TodayPanel.h"
#include "lobby/ranks/MainMenuModeInfoUI.h"
#include "lobby/scene/MainMenuFunction.h"
#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Selectable.h"
#include "runtime/ui/Text.h"
#include "texts/Ladders.h"
#include "texts/Lobby.h"
#include "texts/LobbyPanels.h"
#include "ui/UIUtil.h"
#include "ui/app/ShopEntry.h"
#include "ui/boxes/MessageBoxUI.h"
#include "ui/offers/MainBannerUI.h"
#include "ui/widgets/UnitStringUI.h"

COMPONENT(MainMenuPanelUI)
COMPONENT(MainMenuPanelUI::Panel)

void MainMenuPanelUI::Panel::Set(Action<> onClick) {
    if (!panelBase) return;
    panelBase->Apply();
    panelBase->onAction = onClick;
}

void MainMenuPanelUI::OnShown() {
    RefreshAd();
    StartRoutine(UpdateAd());
}

void MainMenuPanelUI::Init() {
    if (stringUI) stringUI->Init();
    if (myClubPanel) myClubPanel->onLadder = Bind(this, [this](int tab) { OpenModeInfo(Contents::MyClub, tab); });
    uiShopCondition.Init();
    InitBanner();
    InitPanels();
    FollowFacts();
}

// Each part is drawn anew by itself, so the others' pages don't begin again.
void MainMenuPanelUI::FollowFacts() {
    auto drawClub = [this] { myClubPanel->Refresh(); };
    auto drawToday = [this] { todayPanel->Refresh(); };
    auto drawRanker = [this] { challengePanel->Apply(); };
    auto drawOffers = [this] { uiShopCondition.Apply(); };
    Follow(this, drawClub, MyClubManager::changed, MyClubManager::cardsChanged, ContentsLock::Instance::changed);
    Follow(this, drawToday, DataCenter::TodayModeManager::changed);
    Follow(this, drawRanker, UserInfo::changed);
    Follow(this, &MainMenuPanelUI::ShowCup, ChampionshipManager::changed);
    Follow(this, drawOffers, ShopConditionManager::changed);
    Follow(this, &MainMenuPanelUI::ShowBanners, ShopTimeLimitManager::changed);
    Follow(this, &MainMenuPanelUI::RefreshAd, AdvertisingManager::changed);
}

bool MainMenuPanelUI::Shuts() { return modeInfoUI && modeInfoUI->isActive() && modeInfoUI->Shuts(); }

void MainMenuPanelUI::InitBanner() {
    constexpr int banners = 1042;
    if (platformBannerUI) platformBannerUI->Init();
    if (!mainBannerPivot || mainBannerUI) return;
    mainBannerUI = MakeUI<MainBannerUI>(mainBannerPivot, UIResc(banners));
    if (mainBannerUI) mainBannerUI->onClick = Bind(this, &MainMenuPanelUI::OnClickShop);
}

void MainMenuPanelUI::InitPanels() {
    auto set = [this](const auto& panel, void (MainMenuPanelUI::*enter)()) {
        if (panel) panel->Set(Bind(this, enter));
    };
    set(myClubPanel, &MainMenuPanelUI::OnMyClub);
    set(champPanel, &MainMenuPanelUI::OnEventMode);
    set(quickMatchPanel, &MainMenuPanelUI::OnQuickMatch);
    set(todayPanel, &MainMenuPanelUI::OnToday);
    set(challengePanel, &MainMenuPanelUI::OnChallenge);
    uiShopCondition.Apply();
    uiPlatformAchievement.Apply();
    ShowBanners();
    if (challengePanel) challengePanel->Apply();
    ShowCup();
}

void MainMenuPanelUI::Refresh() {
    InitPanels();
    RefreshAd();
}

void MainMenuPanelUI::ShowCup() {
    const auto& cups = ChampionshipManager::Inst();
    UIUtil::SetActive(go_CupOffer, !cups.isJoinRoom());
    UIUtil::SetActive(text_CupGoesOn, cups.isJoinRoom());
    UIUtil::SetText(text_CupGoesOn, cups.isCustomJoin() ? Texts::customCupGoesOn : Texts::cupGoesOn);
}

void MainMenuPanelUI::ShowBanners() {
    if (mainBannerUI) mainBannerUI->Apply();
    if (!platformBannerUI) return;
    platformBannerUI->SetActive(false);
    if (!mainBannerUI || !mainBannerUI->isActive()) platformBannerUI->Apply();
}

// It lies over all that the lobby or the home menu shows.
void MainMenuPanelUI::OpenModeInfo(Contents content, int tab) {
    if (!modeInfoUI)
        modeInfoUI = MakeUI<MainMenuModeInfoUI>(object().parent(), UIResc("MainMenu", "MainMenuModeInfoUI"));
    if (!modeInfoUI) return;
    modeInfoUI->SetActive(true);
    modeInfoUI->onEnter = MainMenuFunction::EnterContents;
    modeInfoUI->SetContentsNo(content);
    modeInfoUI->ApplyMainInfo();
    if (tab) modeInfoUI->OnRankTabChange(tab);
}

void MainMenuPanelUI::OnQuickMatch() { MainMenuFunction::EnterContents(Contents::QuickMatch, 0); }
void MainMenuPanelUI::OnMyClub() { MainMenuFunction::EnterContents(Contents::MyClub, 0); }
void MainMenuPanelUI::OnEventMode() { MainMenuFunction::EnterContents(Contents::EventMatch, 0); }
void MainMenuPanelUI::OnChallenge() { MainMenuFunction::EnterContents(Contents::Challenge, 0); }
void MainMenuPanelUI::OnToday() { MainMenuFunction::EnterContents(Contents::Today, 0); }

void MainMenuPanelUI::OnLeagueMode() { MessageBoxUI::Open(MsgType::Ok, Texts::leagueIsClosed); }

void MainMenuPanelUI::OnClickShop(int TID) {
    auto banner = ShopBannerTBL::GetData(TID);
    Shop::Utility::Enter(banner ? banner->shopIntroType : +ShopIntro::None);
}

void MainMenuPanelUI::OnOKSound() { AppSound::PlayUISound(UIEffectSound::Ok); }
void MainMenuPanelUI::OnSceneOpenSound() { AppSound::PlayUISound(UIEffectSound::SceneOpen); }

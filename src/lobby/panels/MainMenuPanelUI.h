#pragma once
#include "platform/ads/AdvertisingPanel.h"
#include "runtime/base/Enum.h"
#include "ui/UIBase.h"

class Button;
class Image;
class MainBannerUI;
class MainMenuBannerUI;
class MainMenuModeInfoUI;
class MainMenuPanelBase;
class UnitStringUI;

// The lobby's panels: one for each mode, the shop's banners and offers.
class MainMenuPanelUI : public UIBase {
public:
    NESTED_ENUM(Contents, QuickMatch, MyClub, League, ClubUnion, EventMatch, Challenge, Today, Max)

    // A panel that leads into a mode.
    class Panel : public Component {
    public:
        virtual void Set(Action<> onClick);

    private:
        Ref<MainMenuPanelBase> panelBase;

        FIELDS(Component, panelBase)
    };
    class MyClubPanel;
    class TodayPanel;
    class ChallengePanel;

    // Offers that the player has unlocked.
    class ShopConditionUI : public Record {
    public:
        void Init();
        void Apply();

    private:
        Ref<Button> btn_EventShop;

        FIELDS(Record, btn_EventShop)
    };

    // Where the platform has such boards.
    class PlatformAchievement : public Record {
    public:
        void Apply();

    private:
        Ref<Button> button_Achievement, button_LeaderBoard;
        Ref<SceneObject> go_This;

        FIELDS(Record, button_Achievement, button_LeaderBoard, go_This)
    };

    void Init() override;
    bool Shuts() override;  // the facts of a mode, if they are open
    void Refresh();
    void RefreshAd();

protected:
    void OnShown() override;

private:
    void FollowFacts();
    void InitBanner();
    void ShowBanners();
    void InitPanels();
    void ShowCup();
    Routine UpdateAd();
    void OpenModeInfo(Contents content, int tab);

    void OnQuickMatch();
    void OnMyClub();
    void OnEventMode();
    void OnChallenge();
    void OnToday();
    void OnLeagueMode();
    void OnClickModeInfo(Contents content) { OpenModeInfo(content, 0); }
    void OnClickShop(int TID);
    void OnClickAd();
    void OnOKSound();
    void OnSceneOpenSound();

    Ref<UnitStringUI> stringUI;
    Ref<MyClubPanel> myClubPanel;
    Ref<Panel> champPanel, quickMatchPanel;
    Ref<TodayPanel> todayPanel;
    Ref<ChallengePanel> challengePanel;
    ShopConditionUI uiShopCondition;
    PlatformAchievement uiPlatformAchievement;
    AdvertisingPanel uiAdvertising;
    int shownAdEffect = 0;  // what the next video brings, as it is shown
    Ref<Image> image_AdReward;
    Ref<Text> text_AdReward;
    Ref<SceneObject> go_CupOffer;  // until he is in one
    Ref<Text> text_CupGoesOn;
    Ref<MainMenuModeInfoUI> modeInfoUI;
    Ref<SceneObject> mainBannerPivot;
    Ref<MainBannerUI> mainBannerUI;
    Ref<MainMenuBannerUI> platformBannerUI;  // in its place when the shop has none

    FIELDS(UIBase, stringUI, myClubPanel, champPanel, quickMatchPanel, todayPanel, challengePanel, uiShopCondition,
           uiPlatformAchievement, uiAdvertising, image_AdReward, text_AdReward, go_CupOffer, text_CupGoesOn,
           mainBannerPivot, platformBannerUI)
    METHODS(OnLeagueMode, OnClickModeInfo, OnClickAd, OnOKSound, OnSceneOpenSound)
};

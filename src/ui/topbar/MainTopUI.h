#pragma once
#include "ui/UIBase.h"

class Button;
class GameNotiIconUI;
class Image;
class InfinityScrollTrigger;
class Text;
class UnitStringUI;
namespace User {
struct Account;
}

// The bar across the top of nearly every screen. Each screen says on entry what it shows:
//
//     MainTopUI::Active(Texts::lobby);
//     MainTopUI::HideBackButton();
//
// While there is no bar, nothing happens.
class MainTopUI : public UIBase {
public:
    static void Active(int titleTID, Action<> onBack = {}, Action<> onClose = {});
    static void Active(const std::string& title, Action<> onBack = {}, Action<> onClose = {});
    static void Hide();
    static void Refresh();           // name, emblem or money changed
    static LayoutRect* GuideDock();  // where the mission guide has its button; none while the bar is hidden
    static void HideBackButton();
    static void ShowBackButton();
    static void DisableShop();
    static void DisableHome();
    static void DisableUserInfo();
    // For a box that takes the bar over for a while: one step back.
    static void SavePrevInfo();
    static void LoadPrevInfo();

    static Ref<MainTopUI> instance();

    void BlockSceneChange(bool enabled);  // nobody leaves; it outlives the screen
    bool IsBlockSceneChange() const { return currTopInfo.isBlockSceneChange; }

private:
    struct MainTopInfo {
        bool isActive = false;
        std::string title;
        bool isBackBtn = false;
        bool isShopEnable = true, isInfoEnable = true, isHomeEnable = true;
        bool isBlockSceneChange = false;
        Action<> onBack, onClose;

        void Reset();
        MainTopInfo Clone() const;
    };

    static constexpr int64_t unknown = -1;

    void Show(const MainTopInfo& info);
    void Restore();
    void ApplyString();
    void SetTitle(const std::string& title);
    void SetBackButtonState(bool show);
    void SetShopButtonState(bool enable);
    void SetHomeButtonState(bool enable);
    void SetInfoButtonState(bool enable);
    void UpdateInfo();
    void ShowName(const User::Account& account);
    void ShowMoney(const Ref<Text>& text, int64_t& shown, int64_t value);
    void TurnSign();
    void SetGuide();
    void OffGuide();

    void OnBack();
    void OnQuickMenu();
    void OnOpenShop();
    void OnOpenNews();
    void OnOpenDashBoard();

    Ref<UnitStringUI> unit_String;
    Ref<Button> button_Back, button_Shop, button_UserInfo, button_Home;
    Ref<Image> image_Back, image_Emblem, button_HomeIcon;
    Ref<Text> text_Gold, text_Cash, text_SceneTitle, text_LvUserName;
    Ref<SceneObject> go_EmblemNoti, go_MarkRoot, go_GuideDock, case_DashboardGuide;
    Ref<GameNotiIconUI> ui_NotiIcon;
    Ref<InfinityScrollTrigger> infinityScrollTrigger;  // the sign of the shop
    int64_t shownGold = unknown, shownCash = unknown;
    MainTopInfo currTopInfo, prevTopInfo;

    FIELDS(UIBase, unit_String, button_Back, button_Shop, button_UserInfo, button_Home, image_Back, image_Emblem,
           button_HomeIcon, text_Gold, text_Cash, text_SceneTitle, text_LvUserName, go_EmblemNoti, go_MarkRoot,
           case_DashboardGuide, go_GuideDock, ui_NotiIcon, infinityScrollTrigger)
    METHODS(OnBack, OnQuickMenu, OnOpenShop, OnOpenNews, OnOpenDashBoard)
};

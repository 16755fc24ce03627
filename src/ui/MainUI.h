#pragma once
#include "ui/Popup.h"
#include "ui/UIManager.h"

class Canvas;

// Always at hand, and what lies over all of them
OTHER_POPUPS(MainTopUI, BroadcastUI, AlarmBoxUI, TimerBox, MessageBox, SystemMessageBox, Waiting, LongTouch,
             GrowthMissionGuideUI, GameSleepUI, NoticeUI, PlatformWindowUI)

// Opens, finds and closes whatever lies over the whole game. docs/screens.md tells which depth is for what.
class MainUI {
public:
    // Shows it, or makes it first, in the layer of its depth. It comes to lie above its neighbours there. None when
    // there is no such template.
    template <class T = UIBase>
    static Ref<T> Open(const Popup& popup, bool active = true) {
        return Open<T>(popup, popup.resc, active);
    }
    template <class T = UIBase>
    static Ref<T> Open(const Popup& popup, const UIResc& resc, bool active = true) {
        auto ui = Root().Active<T>(popup.slot, resc, &Layer(popup.depth), false);
        if (ui) Place(*ui, active, popup.isStatic);
        return ui;
    }
    // Shows it again; none when it was never made.
    template <class T = UIBase>
    static Ref<T> ActiveUI(const Popup& popup) {
        auto ui = GetUI<T>(popup);
        if (ui) ui->SetActive(true);
        return ui;
    }
    template <class T = UIBase>
    static Ref<T> GetUI(const Popup& popup) {
        return uiMainMgr ? uiMainMgr->At<T>(popup.slot) : Ref<T>();
    }
    template <class T = UIBase>
    static Ref<T> InactiveUI(const Popup& popup) {
        return uiMainMgr ? uiMainMgr->Inactive<T>(popup.slot) : Ref<T>();
    }
    static bool IsActiveUI(const Popup& popup);
    static void RemoveUI(const Popup& popup);  // destroys it

    // What is always at hand: the top bar, the boxes, the waiting indicator … Those that exist already stay.
    static void SettingUI();
    static void SettingMessageBoxUI();  // only the two message boxes

    static void CleanUIs(std::string_view exceptName = {});  // a scene ends: all but the static ones go
    static void DestroyUIs();                                // those too
    static void Destroy();

    static bool Shuts();                  // the back key: true when one of them took it
    static void ShutsUIs();               // asks each to close
    static void SetActive(bool bActive);  // all of it
    static void UpdateTouchSens();        // after the setting changed

    static SceneObject& Layer(int depth);
    static Ref<Canvas> GetCanvas();

private:
    static UIManager& Root();
    static void Initialize();
    static void Settle(const Popup& popup);
    static void Place(UIBase& ui, bool active, bool isStatic);

    static inline Ref<UIManager> uiMainMgr;
};

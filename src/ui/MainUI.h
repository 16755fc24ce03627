#pragma once
#include "ui/UI.h"
#include "ui/UIManager.h"

class Canvas;

// Opens, finds and closes whatever lies over the whole game, by its id. docs/screens.md tells which depth is for what.
class MainUI {
public:
    // Shows what is in the slot, else makes it from its template, in the layer of that depth or below a parent. It
    // comes to lie above its neighbours there. None when there is no such template.
    template <class T = UIBase>
    static Ref<T> ActiveUI(UI type, const UIResc& resc, int depth, bool active = true, bool isStatic = false) {
        return ActiveUI<T>(type, resc, &Layer(depth), active, isStatic);
    }
    template <class T = UIBase>
    static Ref<T> ActiveUI(UI type, const UIResc& resc, const Ref<SceneObject>& uiParent, bool active = true,
                           bool isStatic = false) {
        auto ui = Root().Active<T>(+type, resc, uiParent, false);
        if (ui) Place(*ui, active, isStatic);
        return ui;
    }
    // Shows it again; none when it was never made.
    template <class T = UIBase>
    static Ref<T> ActiveUI(UI type) {
        auto ui = GetUI<T>(type);
        if (ui) ui->SetActive(true);
        return ui;
    }
    template <class T = UIBase>
    static Ref<T> GetUI(UI type) {
        return uiMainMgr ? uiMainMgr->At<T>(+type) : Ref<T>();
    }
    template <class T = UIBase>
    static Ref<T> InactiveUI(UI type) {
        return uiMainMgr ? uiMainMgr->Inactive<T>(+type) : Ref<T>();
    }
    static bool IsActiveUI(UI type);
    static void RemoveUI(UI type);  // destroys it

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
    static void Place(UIBase& ui, bool active, bool isStatic);

    static inline Ref<UIManager> uiMainMgr;
};

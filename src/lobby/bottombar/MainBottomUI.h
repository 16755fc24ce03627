#pragma once
#include "foundation/AppString.h"
#include "ui/UIBase.h"

class Button;

// The bar below a screen that asks for one step after another: back on the left, on on the right. The screen that has
// one makes it known when it is created; without one nothing happens.
class MainBottomUI : public UIBase {
public:
    static void Active(Action<> leftBtnAction, Action<> rightBtnAction);  // without an action, left is the back key
    static void InActive();
    static void SetLeftBtnText(std::string_view text);
    static void SetRightBtnText(std::string_view text);
    static void SetLeftBtnText(int stringID) { SetLeftBtnText(AppString::GetString(stringID)); }
    static void SetRightBtnText(int stringID) { SetRightBtnText(AppString::GetString(stringID)); }
    static void SetActiveLeftBtn(bool isActive);
    static void SetActiveRightBtn(bool isActive);

    static inline Ref<MainBottomUI> main;

private:
    void OnLeftClick();
    void OnRightClick();

    Ref<Button> leftBtn, rightBtn;
    Action<> LeftBtnAction, RightBtnAction;

    FIELDS(UIBase, leftBtn, rightBtn)
    METHODS(OnLeftClick, OnRightClick)
};

#include "ui/ScreenToolTipUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/LayoutRect.h"
#include "runtime/ui/Screen.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(ScreenToolTipUI)
POPUP(ScreenToolTipUI, 20, Popup::Page, 980, UIResc(1053))

void ScreenToolTipUI::Open(Vec2 position, std::string_view text, std::string_view title, bool blackout) {
    if (auto ui = MainUI::Open<ScreenToolTipUI>(UI::ScreenToolTipUI)) ui->Active(position, title, text, blackout);
}

void ScreenToolTipUI::Close() { MainUI::InactiveUI(UI::ScreenToolTipUI); }

void ScreenToolTipUI::Active(Vec2 position, std::string_view title, std::string_view desc, bool blackout) {
    if (!rc_tooltip) return;
    UIUtil::SetActive(image_Blackout, blackout);
    UIUtil::SetActive(text_TooltipTitle, !title.empty());
    UIUtil::SetText(text_TooltipTitle, title);
    UIUtil::SetText(text_TooltipDesc, desc);
    rc_tooltip->SetWorldPosition(Vec3(position, 0));
    // All of it stays on the screen.
    Box box = rc_tooltip->WorldBox();
    Vec2 beyond = glm::max(box.max - Vec2(Screen::size()), Vec2(0));
    Vec2 before = glm::max(-box.min, Vec2(0));
    rc_tooltip->SetWorldPosition(Vec3(position - beyond + before, 0));
}

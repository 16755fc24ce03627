#include "ui/LoadingPageUI.h"

#include "foundation/tables/StringTipTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(LoadingPageUI)
POPUP(LoadingPage, 105, Popup::Page, 920, UIResc("In_Common", "LoadingPageUI"), true)

void LoadingPageUI::Open() {
    auto page = MainUI::Open<LoadingPageUI>(UI::LoadingPage);
    if (page) UIUtil::SetText(page->txtTip, StringTipTBL::GetRandomTip());
    Doing(0);
}

void LoadingPageUI::Doing(float progress) {
    if (auto page = MainUI::GetUI<LoadingPageUI>(UI::LoadingPage)) UIUtil::SetSlider(page->sldLoadingBar, progress);
}

void LoadingPageUI::Close() { MainUI::RemoveUI(UI::LoadingPage); }

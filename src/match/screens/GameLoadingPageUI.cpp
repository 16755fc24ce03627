#include "match/screens/GameLoadingPageUI.h"

#include "foundation/tables/StringTipTBL.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(GameLoadingPageUI)

void GameLoadingPageUI::Open() {
    constexpr int resc = 1049, depth = 920;
    auto page = MainUI::ActiveUI<GameLoadingPageUI>(UI::GameLoadingPage, UIResc(resc), depth, true, true);
    if (!page) return;
    UIUtil::SetSlider(page->img_gauge, 0);
    UIUtil::SetText(page->txtTip, StringTipTBL::GetRandomTip());
}

#include "match/screens/GameLoadingPageUI.h"

#include "foundation/tables/StringTBL.h"
#include "foundation/tables/StringTipTBL.h"
#include "runtime/base/Format.h"
#include "runtime/base/Random.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/Text.h"
#include "texts/MatchScene.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(GameLoadingPageUI)
POPUP(GameLoadingPage, 106, Popup::Page, 920, UIResc(1049), true)

void GameLoadingPageUI::Open() {
    auto page = MainUI::Open<GameLoadingPageUI>(UI::GameLoadingPage);
    if (!page) return;
    page->ApplyTip();
    Doing(0);
}

void GameLoadingPageUI::Doing(float progress) {
    auto page = MainUI::GetUI<GameLoadingPageUI>(UI::GameLoadingPage);
    if (!page) return;
    UIUtil::SetSlider(page->img_gauge, progress);
    UIUtil::SetText(page->txt_Loading,
                    Format(StringTBL::GetString(Texts::loadingPercent), std::lround(progress * 100)));
}

void GameLoadingPageUI::Close() { MainUI::RemoveUI(UI::GameLoadingPage); }

void GameLoadingPageUI::ApplyTip() {
    UIUtil::SetText(txtTip, StringTipTBL::GetRandomTip());
    const int shown = Random::Stream("loading").Int(0, int(img_bg.size()));
    for (int index = 0; index < std::ssize(img_bg); ++index) img_bg[size_t(index)]->object().SetActive(index == shown);
}

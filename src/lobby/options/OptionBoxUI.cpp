#include "lobby/options/OptionBoxUI.h"

#include "presentation/sound/AppSound.h"
#include "runtime/object/Reflect.h"
#include "texts/UIString.h"
#include "ui/app/AppMove.h"
#include "ui/controls/PageTrigger.h"
#include "ui/frames/TabFrameUI.h"

COMPONENT(OptionBoxUI)
POPUP(OptionBoxUI, 64, Popup::Page, 950, UIResc(1014))

namespace {
constexpr int tabNames[] = {Texts::sound, Texts::graphics, Texts::optionsGame, Texts::account, Texts::alarms};

const bool optionMoves =
    AppMove::AddPopup(UI::OptionBoxUI, [](int tab, int) { OptionBoxUI::Open(OptionBoxUI::Tab(tab)); });
}  // namespace

Ref<OptionBoxUI> OptionBoxUI::Open(Tab tab) {
    auto ui = MainUI::Open<OptionBoxUI>(UI::OptionBoxUI);
    if (ui) ui->tabFrame->SelectTab(+tab);
    return ui;
}

void OptionBoxUI::Init() {
    pages->Init();
    tabFrame->Init();
    for (int i = 0; int name : tabNames) {
        tabFrame->SetTab(i, {.titleStringTID = name,
                             .index = i,
                             .isSilent = true,
                             .onClickIndex = Bind(this, &OptionBoxUI::OnClickTab)});
        ++i;
    }
    tabFrame->Apply();
}

void OptionBoxUI::OnClickClose() { SetActive(false); }

void OptionBoxUI::OnClickTab(int tab) {
    tabFrame->Refresh();
    pages->ChangePage(tab);
    AppSound::PlayUISound(UIEffectSound::Select);
}

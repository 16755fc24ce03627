#include "ui/WaitingUI.h"

#include "runtime/base/Clock.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"

COMPONENT(WaitingUI)
POPUP(Waiting, 13, Popup::Page, 1000, UIResc("In_Common", "WaitingUI"), true)

Ref<WaitingUI> WaitingUI::main() { return MainUI::GetUI<WaitingUI>(UI::Waiting); }

void WaitingUI::Active(bool value, std::string_view text) {
    auto ui = main();
    if (!ui) return;
    if (!text.empty()) UIUtil::SetText(ui->text_Waiting, text);
    ui->SetActive(value, false);
}

void WaitingUI::Break() {
    if (auto ui = main()) ui->SetActive(false, true);
}

void WaitingUI::Init() {
    activeCount = 0;
    activeTimer = timer = 0;
    UIUtil::SetActive(go_Waiting, false);
}

void WaitingUI::SetActive(bool value, bool force) {
    activeCount = force ? 0 : activeCount + (value ? 1 : -1);
    if (activeCount > 0)
        activeTimer = 0;
    else
        UIUtil::SetActive(go_Waiting, false);
    SetActive(value);
}

void WaitingUI::OnFrame() {
    if (activeCount < 1) return;
    timer += Clock::Delta();
    activeTimer += Clock::Delta();
    ShowDots();
    if (activeTimer <= 1) return;
    activeTimer = 0;
    UIUtil::SetActive(go_Waiting, true);
}

void WaitingUI::ShowDots() {
    if (timer > 3) {
        timer = 0;
        UIUtil::SetText(text_Waiting, "Waiting...");
    } else if (timer > 2) {
        UIUtil::SetText(text_Waiting, "Waiting..");
    } else if (timer > 1) {
        UIUtil::SetText(text_Waiting, "Waiting.");
    }
}

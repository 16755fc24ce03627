/*
 * Shows one platform window at a time and hands the player's answer to the callbacks in its
 * Content. Open replaces the window before it, and a button leads to OnAccept or OnRefuse.
 */
#include "platform/PlatformWindowUI.h"

#include "runtime/object/Reflect.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/frames/PopupFrameUI.h"

COMPONENT(PlatformWindowUI)

Ref<PlatformWindowUI> PlatformWindowUI::Open(const std::string& kind, Content content) {
    Close();
    auto window = MainUI::ActiveUI<PlatformWindowUI>(UI::PlatformWindowUI, UIResc("Platform", kind), 1001);
    if (!window) return {};
    window->content = std::move(content);
    window->Apply();
    return window;
}

void PlatformWindowUI::Close() { MainUI::RemoveUI(UI::PlatformWindowUI); }
bool PlatformWindowUI::isOpen() { return MainUI::IsActiveUI(UI::PlatformWindowUI); }

void PlatformWindowUI::Init() {
    if (frameUI) frameUI->Init();
}

void PlatformWindowUI::Apply() {
    if (frameUI) frameUI->SetTitle(content.title);
    UIUtil::SetText(text_Body, content.text);
    if (!content.accept.empty()) UIUtil::SetButtonName(button_Accept, content.accept);
    if (!content.refuse.empty()) UIUtil::SetButtonName(button_Refuse, content.refuse);
    if (input_Entry) input_Entry->Focus();
}

// For spaces alone the first erase removes everything, and npos + 1 makes the second start at 0. "
// mia " becomes "mia ", then "mia".
std::string PlatformWindowUI::Entry() const {
    std::string entry = input_Entry ? input_Entry->GetText() : "";
    entry.erase(0, entry.find_first_not_of(' '));
    entry.erase(entry.find_last_not_of(' ') + 1);
    return entry;
}

void PlatformWindowUI::SetError(const std::string& sentence) {
    hasError = true;
    if (input_Entry) input_Entry->SetError(sentence);
}

bool PlatformWindowUI::wantsPush() const { return toggle_Push && toggle_Push->isOn(); }
bool PlatformWindowUI::wantsNightPush() const { return wantsPush() && toggle_NightPush && toggle_NightPush->isOn(); }

// Closing from outside counts as a refusal, or as accepting where the template has no refuse
// button.
bool PlatformWindowUI::Shuts() {
    if (!isActive()) return false;
    if (button_Refuse)
        OnRefuse();
    else
        OnAccept();
    return true;
}

void PlatformWindowUI::OnAccept() {
    hasError = false;
    // onAccept may open another window in place of this one. The Ref shows that, so Close()
    // doesn't hit the new window.
    Ref<PlatformWindowUI> window = this;
    content.onAccept(*this);
    if (window && !hasError) Close();
}

void PlatformWindowUI::OnRefuse() {
    // Taken out before Close(), and run after it so that a window the answer opens stays.
    auto answer = content.onRefuse.Take();
    Close();
    answer();
}

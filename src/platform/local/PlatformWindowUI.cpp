#include "platform/local/PlatformWindowUI.h"

#include "runtime/asset/Assets.h"
#include "runtime/object/Reflect.h"
#include "runtime/ui/Image.h"
#include "runtime/ui/InputField.h"
#include "runtime/ui/Text.h"
#include "ui/MainUI.h"
#include "ui/UIUtil.h"
#include "ui/frames/PopupFrameUI.h"
#include "ui/widgets/UnitScrollRectUI.h"

COMPONENT(PlatformWindowUI)
POPUP(PlatformWindowUI, 173, Popup::Show, 1001)

Ref<PlatformWindowUI> PlatformWindowUI::Open(const std::string& kind, Content content) {
    Close();
    auto window = MainUI::Open<PlatformWindowUI>(UI::PlatformWindowUI, UIResc("Platform", kind));
    if (!window) return {};
    window->content = std::move(content);
    window->Apply();
    return window;
}

void PlatformWindowUI::Close() { MainUI::RemoveUI(UI::PlatformWindowUI); }

void PlatformWindowUI::Init() {
    if (frameUI) frameUI->Init();
    if (unit_Choices) unit_Choices->Init();
    if (unit_Rows) unit_Rows->Init();
}

void PlatformWindowUI::Apply() {
    if (frameUI) frameUI->SetTitle(content.title);
    SetText(content.text);
    if (!content.picture.empty()) UIUtil::SetImage(image_Picture, Assets::Load<Sprite>(content.picture));
    for (auto& row : content.rows) unit_Rows->AddItem<PlatformRowUI>()->Apply(row);
    for (size_t i = 0; i < content.choices.size(); ++i) {
        auto button = unit_Choices->AddItem()->GetBelow<Button>();
        button->object().name = content.choices[i].name;
        UIUtil::SetButtonName(button, content.choices[i].name);
        UIUtil::SetButtonAction(button, {Bind(this, [this, i] { OnChoose(i); })});
    }
    if (input_Entry) input_Entry->Focus();
}

void PlatformWindowUI::SetText(const std::string& text) { UIUtil::SetText(text_Body, text); }

std::string PlatformWindowUI::Entry() const {
    std::string entry = input_Entry ? input_Entry->GetText() : "";
    entry.erase(0, entry.find_first_not_of(' '));
    entry.erase(entry.find_last_not_of(' ') + 1);
    return entry;
}

void PlatformWindowUI::SetError(const std::string& sentence) {
    StayOpen();
    if (input_Entry) input_Entry->SetError(sentence);
}

bool PlatformWindowUI::wantsPush() const { return toggle_Push && toggle_Push->isOn(); }
bool PlatformWindowUI::wantsNightPush() const { return wantsPush() && toggle_NightPush && toggle_NightPush->isOn(); }

bool PlatformWindowUI::Shuts() {
    if (!isActive()) return false;
    if (button_Refuse)
        OnRefuse();
    else
        OnAccept();
    return true;
}

void PlatformWindowUI::OnChoose(size_t index) {
    auto answer = content.choices[index].onChosen.Take();
    Close();
    answer();
}

// Only who wants news is asked about the night.
void PlatformWindowUI::OnPush(bool isOn) { UIUtil::SetActive(toggle_NightPush, isOn); }

void PlatformWindowUI::OnAccept() {
    staysOpen = false;
    Ref<PlatformWindowUI> window = this;
    content.onAccept(*this);
    if (window && !staysOpen) Close();
}

void PlatformWindowUI::OnRefuse() {
    auto answer = content.onRefuse.Take();
    Close();
    answer();
}

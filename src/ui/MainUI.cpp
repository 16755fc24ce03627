#include "ui/MainUI.h"

#include "foundation/settings/GameSetting.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Touches.h"
#include "ui/DepthManager.h"
#include "ui/app/LogManagerUI.h"

// What is made once and stays
static const Popup* const residents[] = {&UI::MainTopUI,   &UI::BroadcastUI, &UI::AlarmBoxUI,
                                         &UI::TimerBox,    &UI::MessageBox,  &UI::SystemMessageBox,
                                         &UI::Waiting,     &UI::LongTouch,   &UI::GrowthMissionGuideUI,
                                         &UI::GameSleepUI, &UI::NoticeUI};

UIManager& MainUI::Root() {
    if (!uiMainMgr) Initialize();
    return *uiMainMgr;
}

void MainUI::Initialize() {
    uiMainMgr = UIBase::MakeUI<UIManager>(&Stage::Kept(), UIResc("In_Common", "MainUI"));
    if (!uiMainMgr) return;
    uiMainMgr->NewBases(Popup::All().back()->slot + 1);
}

void MainUI::Place(UIBase& ui, bool active, bool isStatic) {
    ui.SetActive(active);
    ui.isStatic = isStatic;
    ui.object().SetLast();
}

bool MainUI::IsActiveUI(const Popup& popup) {
    auto ui = GetUI(popup);
    return ui && ui->isActive();
}

void MainUI::RemoveUI(const Popup& popup) {
    if (uiMainMgr) uiMainMgr->Remove(popup.slot);
}

void MainUI::Settle(const Popup& popup) {
    if (!GetUI(popup)) Open(popup, &popup == &UI::LongTouch);
}

void MainUI::SettingUI() {
    UpdateTouchSens();
    for (auto* resident : residents) Settle(*resident);
}

void MainUI::SettingMessageBoxUI() {
    Settle(UI::MessageBox);
    Settle(UI::SystemMessageBox);
}

void MainUI::CleanUIs(std::string_view exceptName) {
    auto isExcepted = [exceptName](std::string name) {
        if (auto clone = name.find("(Clone)"); clone != name.npos) name.erase(clone);
        return !exceptName.empty() && name == exceptName;
    };
    for (auto* popup : Popup::All())
        if (auto ui = GetUI(*popup); ui && !ui->isStatic && !isExcepted(ui->object().name)) RemoveUI(*popup);
}

void MainUI::DestroyUIs() {
    if (uiMainMgr) uiMainMgr->RemoveAll();
}

void MainUI::Destroy() { DestroyObject(uiMainMgr); }

bool MainUI::Shuts() {
    // The log lies over everything, and the platform's windows over all else.
    if (LogManagerUI::isOpen()) {
        LogManagerUI::Close();
        return true;
    }
    auto window = GetUI(UI::PlatformWindowUI);
    return (window && window->isActive() && window->Shuts()) || (uiMainMgr && uiMainMgr->Shuts());
}

void MainUI::ShutsUIs() {
    if (uiMainMgr) uiMainMgr->ShutsAll();
}

void MainUI::SetActive(bool bActive) {
    if (uiMainMgr) uiMainMgr->SetActive(bActive);
}

void MainUI::UpdateTouchSens() {
    if (GameSetting::touchSens < 1) GameSetting::UpdateSetting(SettingType::TouchSens, 30);
    Touches::dragThreshold = GameSetting::touchSens;
}

SceneObject& MainUI::Layer(int depth) { return Root().object().GetBelow<DepthManager>()->GetDepthObject(depth); }

Ref<Canvas> MainUI::GetCanvas() { return uiMainMgr ? uiMainMgr->object().Get<Canvas>() : Ref<Canvas>(); }

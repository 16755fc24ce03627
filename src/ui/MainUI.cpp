#include "ui/MainUI.h"

#include "foundation/settings/GameSetting.h"
#include "runtime/ui/Canvas.h"
#include "runtime/ui/Touches.h"
#include "ui/DepthManager.h"

namespace {
// What is made once and stays.
struct Resident {
    UIResc resc;
    UI slot;
    int depth;
    bool active = false;
};
const Resident residents[] = {{UIResc(1035), UI::MainTopUI, 910},
                              {UIResc(1027), UI::BroadcastUI, 900},
                              {UIResc(1026), UI::AlarmBoxUI, 1000},
                              {UIResc(1041), UI::TimerBox, 1000},
                              {UIResc("In_Common", "BoxUI", "MessageBoxUI"), UI::MessageBox, 1000},
                              {UIResc("In_Common", "BoxUI", "SystemMessageBoxUI"), UI::SystemMessageBox, 10001},
                              {UIResc("In_Common", "WaitingUI"), UI::Waiting, 1000},
                              {UIResc(1034), UI::LongTouch, 1100, true},
                              {UIResc(1031), UI::GrowthMissionGuideUI, 1000},
                              {UIResc(1030), UI::GameSleepUI, 10000},
                              {UIResc(1038), UI::NoticeUI, 10001}};
}  // namespace

UIManager& MainUI::Root() {
    if (!uiMainMgr) Initialize();
    return *uiMainMgr;
}

void MainUI::Initialize() {
    uiMainMgr = UIBase::MakeUI<UIManager>(&Stage::Kept(), UIResc("In_Common", "MainUI"));
    if (!uiMainMgr) return;
    uiMainMgr->NewBases(+UI::Max);
}

void MainUI::Place(UIBase& ui, bool active, bool isStatic) {
    ui.SetActive(active);
    ui.isStatic = isStatic;
    ui.object().SetLast();
}

bool MainUI::IsActiveUI(UI type) {
    auto ui = GetUI(type);
    return ui && ui->isActive();
}

void MainUI::RemoveUI(UI type) {
    if (uiMainMgr) uiMainMgr->Remove(+type);
}

void MainUI::SettingUI() {
    UpdateTouchSens();
    for (auto& [resc, slot, depth, active] : residents)
        if (!Root().At(+slot)) Root().AddByMake(+slot, resc, &Layer(depth), active, true);
}

void MainUI::SettingMessageBoxUI() {
    for (auto& [resc, slot, depth, active] : residents)
        if ((slot == UI::MessageBox || slot == UI::SystemMessageBox) && !Root().At(+slot))
            Root().AddByMake(+slot, resc, &Layer(depth), active, true);
}

void MainUI::CleanUIs(std::string_view exceptName) {
    auto isExcepted = [exceptName](std::string name) {
        if (auto clone = name.find("(Clone)"); clone != name.npos) name.erase(clone);
        return !exceptName.empty() && name == exceptName;
    };
    for (int slot = 0; slot < +UI::Max; ++slot)
        if (auto ui = GetUI(UI(slot)); ui && !ui->isStatic && !isExcepted(ui->object().name)) RemoveUI(UI(slot));
}

void MainUI::DestroyUIs() {
    if (uiMainMgr) uiMainMgr->RemoveAll();
}

void MainUI::Destroy() { DestroyObject(uiMainMgr); }

bool MainUI::Shuts() {
    // The platform's windows lie over everything of the game.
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

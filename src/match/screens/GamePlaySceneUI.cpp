#include "match/screens/GamePlaySceneUI.h"

#include "foundation/settings/GameSetting.h"
#include "match/flow/GameManager.h"
#include "match/flow/Instance.h"
#include "match/screens/SceneModuleUI.h"
#include "match/stadium/StadiumManager.h"
#include "runtime/object/Reflect.h"
#include "ui/MainUI.h"
#include "ui/notification/BroadcastUI.h"
#include "ui/topbar/MainTopUI.h"

OTHER_POPUPS(GamePlayScene)

COMPONENT(GamePlaySceneUI)

namespace {
using SceneSlot = GamePlaySceneUI::Slot;

const char* TemplateOf(SceneSlot slot) {
    switch (slot) {
        case SceneSlot::GamePlay: return "GamePlayUI";
        case SceneSlot::ActionPlay: return "ActionPlayUI";
        case SceneSlot::BatterControl: return "BatterUI";
        case SceneSlot::BatterControl_v2: return "BatterUI_v2";
        case SceneSlot::RunnerControl: return "RunnerUI";
        case SceneSlot::PitcherControl: return "PitcherUI";
        case SceneSlot::PitcherControl_v2: return "PitcherUI_v2";
        case SceneSlot::DefenderControl: return "DefenderUI";
        case SceneSlot::TutorialPlay: return "TutorialPlayUI";
        case SceneSlot::HighlightPlay: return "HighlightSimulationPlayUI";
        case SceneSlot::HighlightReplay: return "HighlightReplayUI";
        case SceneSlot::SimulationPlay: return "SimulationPlayUI";
        case SceneSlot::InGameDev: return "InGameDevUI";
        case SceneSlot::Derby: return "DerbyBoardUI";
        default: return "";
    }
}

SceneSlot InUsersScheme(SceneSlot slot) {
    if (GameSetting::pitcherBatterControlType != GameSetting::PITCHER_BATTER_CONTROL_TYPE::New) return slot;
    if (slot == SceneSlot::BatterControl) return SceneSlot::BatterControl_v2;
    return slot == SceneSlot::PitcherControl ? SceneSlot::PitcherControl_v2 : slot;
}
}  // namespace

Ref<GamePlaySceneUI> GamePlaySceneUI::instance() { return MainUI::GetUI<GamePlaySceneUI>(UI::GamePlayScene); }

void GamePlaySceneUI::Init() {
    NewBases(+Slot::Max);
    MainTopUI::Hide();
    BroadcastUI::Active(false);
}

void GamePlaySceneUI::Clear() {
    StateScreen::Clear();
    BroadcastUI::Active(true);
}

// The pitcher's list and the boxes of the practice lie over the menu, which takes every back key.
bool GamePlaySceneUI::Shuts() {
    for (SceneSlot slot : {SceneSlot::PitcherControl, SceneSlot::PitcherControl_v2, SceneSlot::TutorialPlay})
        if (auto screen = At<UIBase>(+slot); screen && screen->isActive() && screen->Shuts()) return true;
    return StateScreen::Shuts();
}

std::unique_ptr<Match::ModuleUI> GamePlaySceneUI::CreateModuleUI(Match::PlayModuleType type) {
    if (type <= Match::PlayModuleType::None || type >= Match::PlayModuleType::Max) return {};
    return std::make_unique<Match::SceneModuleUI>(type, this);
}

void GamePlaySceneUI::Open(Slot slot) {
    if (slot == Slot::StadiumDisplay) return ActiveDisplayUI();
    slot = InUsersScheme(slot);
    const char* name = TemplateOf(slot);
    stateUIs.Add(Active(+slot, UIResc("GamePlay", name), {}, false, HasTemplate(name)));
}

void GamePlaySceneUI::ActiveDisplayUI() {
    const Match::StadiumManager& stadium = *Match::Instance::gameMgr->stadiumMgr;
    if (!stadium.stadiumData || !stadium.stadiumObject) return;
    const UIResc bigScreen("Stadium", stadium.stadiumData->display.displayPath);
    stateUIs.Add(Active(+Slot::StadiumDisplay, bigScreen, stadium.stadiumObject, false));
}

void GamePlaySceneUI::CloseAll() {
    stateUIs.Clear();
    SetActiveAll(false);
}

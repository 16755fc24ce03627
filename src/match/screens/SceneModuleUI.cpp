#include "match/screens/SceneModuleUI.h"

#include "facts/match/DataManager.h"
#include "match/data/GameInfo.h"
#include "match/flow/Instance.h"
#include "match/screens/GamePlaySceneUI.h"

namespace Match {
namespace {
// A club's game that was left to play itself is recorded, and can be followed by its log.
bool HasLog() {
    const DataManager& data = *Instance::dataMgr;
    return data.gameMode == GameMode::MyClub && data.playType == PlayType::Simulation;
}

// In the order in which they hear of a state.
std::vector<GamePlaySceneUI::Slot> ScreensOf(PlayModuleType type) {
    using enum GamePlaySceneUI::Slot;
    switch (type) {
        case PlayModuleType::SinglePlay:
        case PlayModuleType::NetPlay:
            return {GamePlay,        BatterControl,  RunnerControl, PitcherControl,
                    DefenderControl, StadiumDisplay, ActionPlay};
        case PlayModuleType::SingleTutorial:
            return {GamePlay,        BatterControl,  RunnerControl, PitcherControl,
                    DefenderControl, StadiumDisplay, ActionPlay,    TutorialPlay};
        case PlayModuleType::HomerunDerby: return {BatterControl, Derby, StadiumDisplay, ActionPlay};
        case PlayModuleType::SingleView:
        case PlayModuleType::NetView: return {GamePlay, DefenderControl, RunnerControl, StadiumDisplay, ActionPlay};
        case PlayModuleType::SingleHighlight:
        case PlayModuleType::NetHighlight: return {GamePlay, DefenderControl, ActionPlay, StadiumDisplay};
        case PlayModuleType::SingleSimulation:
            if (HasLog()) return {StadiumDisplay, HighlightPlay, SimulationPlay, ActionPlay};
            if (Instance::gameInfo().playStyle != PlayStyle::All)  // it may end in the half that he leaves out
                return {GamePlay, StadiumDisplay, SimulationPlay, ActionPlay};
            return {StadiumDisplay, SimulationPlay, ActionPlay};
        case PlayModuleType::SingleHighlightReplay:
            return {GamePlay, DefenderControl, RunnerControl, StadiumDisplay, ActionPlay, HighlightReplay};
        default: return {};
    }
}
}  // namespace

void SceneModuleUI::Initialize() {
    for (auto slot : ScreensOf(type)) sceneUI->Open(slot);
}

void SceneModuleUI::Destroy() {
    if (sceneUI) sceneUI->CloseAll();
}

void SceneModuleUI::OnEnter(GameStateType state) {
    if (sceneUI) sceneUI->OnEnter(state);
}

void SceneModuleUI::OnUpdate(GameStateType state) {
    if (sceneUI) sceneUI->OnUpdate(state);
}

void SceneModuleUI::OnExit(GameStateType state) {
    if (sceneUI) sceneUI->OnExit(state);
}
}  // namespace Match

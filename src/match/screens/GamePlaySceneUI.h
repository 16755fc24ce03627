#pragma once
#include "match/screens/GameModuleUI.h"
#include "match/screens/GameStateUI.h"

// The root of a match's screens. Which of them are open follows the play module.
class GamePlaySceneUI : public StateScreen {
public:
    NESTED_ENUM(Slot, GamePlay, ActionPlay, BatterControl, BatterControl_v2, RunnerControl, PitcherControl,
                PitcherControl_v2, DefenderControl, StadiumDisplay, StadiumTime, StadiumHR, TutorialPlay, HighlightPlay,
                HighlightReplay, SimulationPlay, InGameDev, Derby, Max)

    static Ref<GamePlaySceneUI> instance();  // none outside of a match
    // None while it hasn't been opened.
    template <class T>
    static Ref<T> Screen(Slot slot) {
        return instance() ? instance()->At<T>(+slot) : Ref<T>();
    }

    void Init() override;
    void Clear() override;
    void OnEnter(State state) override { stateUIs.OnEnter(state); }
    bool Shuts() override;

    std::unique_ptr<Match::ModuleUI> CreateModuleUI(Match::PlayModuleType type);
    // Shows a screen, made the first time, and has it follow the states. The controls are those of the user's scheme.
    void Open(Slot slot);
    void CloseAll();  // they keep what they hold

private:
    void ActiveDisplayUI();

    FIELDS(StateScreen)
};

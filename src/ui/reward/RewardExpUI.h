#pragma once
#include "foundation/timers/ExpireTimer.h"
#include "ui/reward/RewardStepUI.h"

class Slider;
class Text;
class TweenValue;

// Counts the experience that was gained, then fills the gauge with it, then counts the levels.
class RewardExpUI : public RewardStepUI {
public:
    struct SetInfo : Words {
        bool isSameLevel() const { return startLevel >= 1 && startLevel == endLevel; }
        void Apply();  // the gauge, once the account has its new experience

        int startExp = 0;
        int64_t endExp = 0;   // that he gained
        int64_t prevExp = 0;  // that he had before
        int startLevel = -1, endLevel = -1;
        float startSliderValue = -1, endSliderValue = -1;
        float remainSliderValue = -1;  // of the new level, when there is one
    };

    void Apply(const SetInfo& value);
    bool isPlayEnd() const override { return state == State::Finish; }

protected:
    void OnFrame() override;
    void OnHidden() override;

private:
    enum class State { None, Exp, Slider, Remainder, Level, Finish };

    void OnStartState() { OnNext(State::Exp); }
    void OnNext(State next);
    void Count(float from, float to, State then);
    void OnPlaying(float value);

    SetInfo setInfo;
    State state = State::None;
    ExpireTimer skipTimer;
    bool waitsToSkip = false;
    Ref<TweenValue> tween_Value;
    Ref<Text> label_Exp, label_Level;
    Ref<Slider> slider;
    Ref<SceneObject> eff_LevelUp;

    FIELDS(RewardStepUI, tween_Value, label_Exp, label_Level, slider, eff_LevelUp)
    METHODS(OnStartState)
};

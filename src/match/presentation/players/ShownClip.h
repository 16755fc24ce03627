#pragma once
#include "match/presentation/players/AnimatorMotionTBL.h"
#include "runtime/body/MotionClip.h"

// The clip that shows a state of the animator, and how far it is.
class ShownClip {
public:
    // As the row says, which may leave it as it is.
    void Show(Row<AnimatorMotionData> motion, const Tavo::Mechanism::Animator& animator, std::string_view style);
    void GoOn();  // from where it is, although the game begins its state anew
    void Clap();

    bool isThere() const { return row && clip; }
    bool isOver() const { return isThere() && !clip->loops && time >= clip->length; }
    bool isSlide() const { return clip && clip->TimeOf("touch"); }
    bool HasBegun(std::string_view event) const;
    MotionLegs legs() const { return row ? row->legs : MotionLegs::Gait; }
    bool hasSetOff() const { return onward.has_value(); }
    float TimeIn(float stateTime) const;  // the moment of it that belongs to one of the state

    Row<AnimatorMotionData> row;
    Shared<MotionClip> clip;
    float time = 0;                       // of what is shown
    float keyInState = 0, keyInClip = 0;  // the moment that must be met; 0 for none
    float loopOffset = 0;                 // so that no two breathe in step
    Pose first;                           // if it has a gesture

private:
    struct Onward {
        float from, pace;
    };
    std::optional<Onward> onward;
};

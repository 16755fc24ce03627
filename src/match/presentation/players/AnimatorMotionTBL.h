#pragma once
#include "engine/actors/AnimatorTables.h"

namespace Tavo::Mechanism {
class Animator;
}

// What a body's legs do when the game moves him.
ENUM(MotionLegs,
     Gait,      // all of him walks or runs; the clip is what he does while he stands
     Legs,      // they run, and the clip goes on above them
     Gesture,   // all of him runs, but for an arm that the clip has moved from where it began
     Own,       // the clip's: he dives or slides
     Anchored)  // the clip's, and he is drawn where it began: it has the stride in it

// Which table says when the ball comes or goes. The clip's event is moved to that moment.
ENUM(MotionTiming, None, HitCatch, ThrowCatch, Throw)

struct AnimatorMotionData {
    static constexpr std::string_view sameClip = "=";  // as in the state before
    static constexpr std::string_view cutsClip = "*";  // the one that the cut names

    std::string state;  // all whose path begins so
    std::string conditions;
    std::string style;  // only for who has one of these motions of his own, or is told to show it in a cut
    std::string clip;
    float from = 0, to = 0;  // seconds of the clip. With a `to`, they are fitted to the state's length
    MotionLegs legs = {};
    MotionTiming timing = {};
    float yaw = 0;  // by which he is turned from where the game has him face
    // In a cut the game leaves him on his mark, and only what is drawn runs: metres, and degrees to the right, a
    // second.
    float pace = 0, curve = 0;
    float runTime = 0;  // until he stands

    mutable AnimatorConditions ranges;  // what `conditions` says, read once

    bool namesClip() const { return clip != sameClip && clip != cutsClip; }

    COLUMNS(state, conditions, style, clip, from, to, legs, timing, yaw, pace, curve, runTime)
};

// The clip that shows a state of the animator. The first row that fits counts.
class AnimatorMotionTBL : public ListTable<AnimatorMotionTBL, AnimatorMotionData> {
public:
    static Row<AnimatorMotionData> Find(const Tavo::Mechanism::Animator& animator, std::string_view style);
    // The same for a state that he will be in.
    static Row<AnimatorMotionData> Find(const Tavo::Mechanism::Animator& animator, const AnimatorStateData& state,
                                        std::string_view style);

protected:
    void AddData(const AnimatorMotionData& row) override;
};

#pragma once
#include "match/presentation/players/Gait.h"
#include "match/presentation/players/PoseBones.h"
#include "match/presentation/players/PoseFade.h"
#include "match/presentation/players/ShownClip.h"

// The pose that shows what an animator is doing: the state's clip, the gait below it, and a soft way there from
// whatever was shown before.
class BodyPoser {
public:
    // No two breathe in step: each has an offset of his own, in seconds.
    explicit BodyPoser(const Skeleton& skeleton, float loopOffset = 0);

    // The animator's next state, where that can be told, and the seconds until then.
    struct Coming {
        const AnimatorStateData* state = nullptr;
        float due = 0;
    };
    struct Moment {
        const Tavo::Mechanism::Animator& animator;
        std::string_view style;
        bool isLeftHand = false;
        float lag = 0;            // what is drawn is that many seconds behind the animator
        float seconds = 0;        // since the last one
        Vec3 velocity{0};         // in his own frame
        bool walksBack = false;   // to his place: no motion but the walk moves his legs, unless he slides
        bool waitsToTag = false;  // with his glove down, for the man who comes
        Coming next;
    };
    void Enter(const Moment& moment);  // when the animator is in another state
    // Who has slid to a base stands up before he cheers or waits, and who has pitched ends on both feet, unless he has
    // to run or to take the ball.
    bool FinishesFirst(const Moment& moment);
    // The clip of a slide begins with his last stride, while the game still has him run, and a batter loads before the
    // ball is thrown: what the next state leaves off the start of its clip is shown ahead of it.
    void LeadUp(const Moment& moment);
    const Pose& Advance(const Moment& moment);
    void Forget();         // he was somewhere else: nothing leads from the last pose to the next
    void Shift(Vec3 way);  // his origin has moved the other way, and he hasn't
    MotionLegs legs() const { return clip.legs(); }
    Row<AnimatorMotionData> motion() const { return clip.row; }
    float mood() const;        // from -1, grim, to 1, glad: the clip's "grim" and "glad" begin it
    bool offersHand() const;   // since the clip's "five"
    bool holdsMan() const;     // since its "holds": he is as close to him as the cut has put him
    bool watchesBall() const;  // with a motion of his own only once he has hit it
    bool meetsBall() const;    // from the moment for which his motion is timed
    bool hasTagged() const { return clip.HasBegun("lift"); }

private:
    void Show(const Moment& moment, Row<AnimatorMotionData> motion);
    bool FollowsThrough(const Moment& moment) const;
    void Sample(const Moment& moment, float stateTime);
    void ClapOn();
    void Soften();
    void AddGait(float stateTime);

    PoseBones bones;
    ShownClip clip;
    Gait gait;
    float walkBack = 0;  // how much of it is seen when a motion has legs of its own
    Pose shown;
    PoseFade fade;
    float waited = 0;              // for a runner, since the state began
    std::optional<float> ownTime;  // of the clip, while it isn't the state's
    bool isMirrored = false, isFinishing = false, isLeadingUp = false;
};

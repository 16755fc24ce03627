#pragma once
#include "match/presentation/players/AnimatorMotionTBL.h"
#include "match/presentation/players/Gait.h"

// The pose that shows what an animator is doing: the state's clip, the gait below it, and a soft way there from
// whatever was shown before.
class BodyPoser {
public:
    explicit BodyPoser(const Skeleton& skeleton);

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
    MotionLegs legs() const { return row ? row->legs : MotionLegs::Gait; }
    Row<AnimatorMotionData> motion() const { return row; }
    float mood() const;        // from -1, grim, to 1, glad: the clip's "grim" and "glad" begin it
    bool offersHand() const;   // since the clip's "five"
    bool watchesBall() const;  // with a motion of his own only once he has hit it
    bool meetsBall() const;    // from the moment for which his motion is timed
    bool hasTagged() const { return HasBegun("lift"); }

    float loopOffset = 0;  // so that no two breathe in step

private:
    void Show(const Moment& moment, Row<AnimatorMotionData> motion);
    bool FollowsThrough(const Moment& moment) const;
    bool isSlide() const;
    void Sample(const Moment& moment, float stateTime, Pose& pose);
    void ClapOn();
    void GoOn();
    float ClipTime(float stateTime) const;
    bool HasBegun(std::string_view event) const;
    void AddGait(float stateTime, Pose& pose) const;
    void KeepGestures(const Pose& gesture, float weight, Pose& pose) const;
    void Turn(Pose& pose, float degrees) const;

    const Skeleton& skeleton;
    size_t pelvis, spine, bat;
    std::vector<size_t> legBones;
    std::array<std::vector<size_t>, 3> upperLimbs;  // either arm, and what is above his belt between them

    Row<AnimatorMotionData> row;
    Shared<MotionClip> clip;
    float clipTime = 0;                   // of what is shown
    float keyInState = 0, keyInClip = 0;  // the moment that must be met; 0 for none
    struct Onward {
        float from, pace;
    };
    std::optional<Onward> onward;  // where the clip goes on although the game begins its state anew
    float waited = 0;              // for a runner, since the state began
    std::optional<float> ownTime;  // of the clip, while it isn't the state's
    bool isMirrored = false, isFinishing = false, isLeadingUp = false;
    Gait gait;
    float walkBack = 0;  // how much of it is seen when a motion has legs of its own

    Pose first;  // of a clip with a gesture
    Pose shown;
    Pose rest;  // of the way from what was shown before: it fades, while what follows already moves
    bool isNew = false;
    float fadeTime = 0, fadeLeft = 0;
};

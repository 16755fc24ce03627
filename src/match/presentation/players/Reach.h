#pragma once
#include <optional>

#include "match/presentation/players/Bones.h"
#include "match/presentation/players/Doing.h"
#include "match/presentation/players/stand/ShownStance.h"

struct BallSight;

// How far his glove or his bat goes beside where a motion has it: to the ball, or to the man whom he tags.
class Reach {
public:
    struct Slider {
        Vec3 hips{0}, limb{0};  // where the glove gets to him soonest
        bool isComing = false;
    };
    struct Moment {
        const Bones& bones;
        const Doing& doing;
        const ShownStance& standing;
        const BallSight& ball;
        float seconds = 0;
    };

    void Advance(const Moment& moment);
    bool hasTouched() const { return hasTouched_; }  // whom he tags

    std::optional<Slider> slider;  // whom he tags

private:
    void AimGlove(const Moment& moment);
    void HoldGlove(const Moment& moment, Vec3 reached);
    void AimBat(const Moment& moment);
    void AimTag(const Moment& moment);
    void MoveArms(const Bones& bones) const;
    void NoteTouch(const Moment& moment);

    Vec3 way{0};
    std::optional<Vec3> caughtAt;  // how far he had reached as a pitch came into his glove
    bool isWithBat = false, hasTouched_ = false;
};

#pragma once
#include "runtime/object/Ref.h"

class SceneObject;

// The ball of the game as it is shown, from one step to the next.
struct BallOnField {
    Ref<SceneObject> holder;
    bool isThere = false, isPitch = false;
    bool isLobbed = false;  // from one to another, between two plays
    Vec2 aim{0};            // where a pitch crosses the plate
    float scale = 1;
    Vec3 before{0}, now{0};
    float rising = 0, bounced = 0;  // metres a second: the latter is how fast it has come down in this step, if it did
    float battedSpeed = 0;          // when it was last free; 0 unless it came off the bat

    void Find();                                  // whether it is there, and who has it
    void Look();                                  // what it is
    bool GoOn(Vec3 from, Vec3 to, bool wasFree);  // false when it has jumped: then it is seen anew

    bool isFree() const { return isThere && !holder; }
    bool isPitched() const { return isPitch && !holder; }
    Vec3 At(float share) const { return glm::mix(before, now, share); }
};

#pragma once
#include "runtime/object/SceneObject.h"

// His feet hold the ground: one that is down stays where it is, whatever his hips do, and takes a step once they have
// left it behind.
class Footing {
public:
    explicit Footing(const SceneObject& rig);

    void Forget() { soles = {}; }           // he was somewhere else
    void Hold(float speed, float seconds);  // after he is posed and placed
    void Free(float seconds);               // he slides, dives or lies: nothing holds
    // Between a stance and a walk both feet may be in the air: who goes back to his place sinks by as much.
    void StayOnGround(SceneObject& rig, bool isWalkingBack, float seconds);

private:
    struct Leg {
        Ref<SceneObject> thigh, calf, foot, toe, hipHalf, kneeHalf;

        void Reach(Vec3 way) const;
    };
    struct Sole {
        bool isDown = false;
        Vec3 spot{0};      // where it is held
        Vec3 off{0};       // from where his pose has it
        float step = 0;    // how far through a step to there: 0 to 1
        Vec3 stepFrom{0};  // `off` as that step began
    };

    float Clearance() const;  // of the lower foot, over where it would stand
    void Follow(Sole& sole, Vec3 toe, bool otherSteps, float speed, float seconds) const;

    std::array<Leg, 2> legs;
    std::array<Sole, 2> soles;
    float sunk = 0;  // metres
};

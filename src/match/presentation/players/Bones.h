#pragma once
#include <array>

#include "runtime/object/SceneObject.h"

class PlayerBiped;

// What of a drawn body is asked where it is, and moved by hand.
class Bones {
public:
    struct Arm {
        Ref<SceneObject> hand, palm, pocket, sleeve, shoulderCap;

        void Reach(Vec3 way) const;
    };

    static constexpr float sweetSpot = 0.63f;  // up the bat from his lower fist

    void Find(const PlayerBiped& biped);
    const Arm& gloveArm() const { return arms[isLeftHand]; }
    const Arm& throwingArm() const { return arms[!isLeftHand]; }
    bool isUpright() const;
    float nameHeight() const;  // above the ground: as high over everybody, however he nods, and lower over who lies
    float legsApart() const;
    Vec3 LimbNearest(Vec3 glove) const;  // where a glove meets him first
    // Where his hips drag over the ground, and how fast, since he was last asked; 0 for who is on his feet.
    std::pair<Vec3, Vec3> Scrape(float seconds);

    Ref<SceneObject> pelvis, head, bat;
    std::array<Ref<SceneObject>, 2> feet;
    std::array<Arm, 2> arms;  // that with the glove of a right-hander, and of a left-hander
    bool isLeftHand = false;

private:
    Vec3 hips{0};  // when he was last asked
};

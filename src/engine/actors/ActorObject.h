#pragma once
#include "engine/core/Geometry.h"
#include "runtime/object/SceneObject.h"

namespace Tavo::Mechanism {
// A body without a mesh: "Root_Dummy" with the markers below it, and an animator. Its parent must stay at the origin.
SceneObject& CreateBody(std::string name, SceneObject* parent = nullptr);

// While it is enabled, his head turns to a point, in part or wholly. Only the drawn body cares.
class HeadLook : public Component {
public:
    Vec3 target{0};
    float weight = 1;

    FIELDS(Component)
};

// An actor's body in the scene. All travel is the body's own: his pelvis never leaves its origin.
class ActorObject {
public:
    Ref<SceneObject> gameObject;
    Ref<SceneObject> rootDummy, body, neck, throwHand_L, throwHand_R, glove_L, glove_R;
    Ref<HeadLook> NewHeadLookComponent;
    bool isLeftHand = false;

    void Setting(Ref<SceneObject> object, bool isLeft);  // he keeps the first body that he is given
    bool isValid() const { return bool(gameObject); }
    Ref<SceneObject> throwHand() const { return isLeftHand ? throwHand_L : throwHand_R; }
    Ref<SceneObject> glove() const { return isLeftHand ? glove_R : glove_L; }

    Vec3 GetPosition() const { return gameObject ? gameObject->Position() : Vec3(0); }
    Vec3 GetPlayerPos_YZero() const { return Flat(GetPosition()); }
    Vec3 GetFootStepPos() const { return GetPosition(); }
    Vec3 GetFootStepPos_YZero() const { return GetPlayerPos_YZero(); }
    Quat GetRotation() const { return gameObject ? gameObject->Rotation() : Quat(1, 0, 0, 0); }
    Vec3 forward() const { return Forward(GetRotation()); }

    void SetPosition(Vec3 position);  // never below the ground, never to what is no number
    void SetRotation(Quat rotation);
    void SetRotation(Vec3 eulerDegrees) { SetRotation(Euler(eulerDegrees)); }
    void LookAt(Vec3 point);
    void RepositionFootStep() { SetPosition(GetFootStepPos_YZero()); }
};
}  // namespace Tavo::Mechanism

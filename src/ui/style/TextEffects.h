#pragma once
#include "runtime/base/Color.h"
#include "runtime/base/Math.h"
#include "runtime/object/Ref.h"

class Gradient;
class Outline;
class SceneObject;
class Shadow;

namespace Manage::Utility {
Ref<Shadow> GetShadow(const Ref<SceneObject>& object);  // the first that is no outline
Ref<Outline> GetOutline(const Ref<SceneObject>& object);
}  // namespace Manage::Utility

// Shadows and outlines that come and go with the state of what they belong to.
namespace TextEffects {
struct Look {
    Color color;
    Vec2 distance{0};
    bool usesGraphicAlpha = false;
};

// Both add the effect where there is none.
void ShowShadow(SceneObject& object, const Look& look);
void ShowOutline(SceneObject& object, const Look& look);
// What the object has of each; what it lacks stays away.
void SwitchShadow(const Ref<SceneObject>& object, bool on);
void SwitchOutline(const Ref<SceneObject>& object, bool on);
void SwitchGradient(const Ref<SceneObject>& object, bool on);
}  // namespace TextEffects

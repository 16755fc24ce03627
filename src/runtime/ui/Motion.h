#pragma once
#include "runtime/base/Enum.h"
#include "runtime/base/Math.h"

class SceneObject;

// What tweens and clips move: properties of an object on the interface, each as four numbers.
namespace Motion {
ENUM(Property, Scale, Position, Turn, Color, Size, Alpha)  // Alpha: of its CanvasGroup. Turn: a quaternion
ENUM(Ease, Linear, In, Out, InOut, OutQuint)

bool Has(const SceneObject& object, Property property);
Vec4 Get(const SceneObject& object, Property property);
void Set(SceneObject& object, Property property, const Vec4& value);
Vec4 Between(Property property, const Vec4& from, const Vec4& to, float part);  // turns go the short way
Vec4 FromDegrees(Vec3 angles);
float Eased(Ease ease, float part);
// The share of what is left of a way, from one part of it to a later one: for ways whose end moves meanwhile.
float ShareOfRest(Ease ease, float before, float after);
}  // namespace Motion

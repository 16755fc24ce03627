#pragma once
#include "runtime/object/SceneObject.h"

// Bends a posed body a little further.
namespace Limb {
void Turn(SceneObject& bone, Quat inWorld);
// Moves `end` by `way`, as far as its parent and grandparent reach, and leaves it turned as it was. The joint between
// them keeps its side. Gives the turn of the upper bone, for those that should go with it.
Quat Reach(SceneObject& end, Vec3 way);
}  // namespace Limb

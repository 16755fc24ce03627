#pragma once
#include "runtime/object/Ref.h"
#include "runtime/object/Shared.h"

class Material;
class Rig;
class SceneObject;
struct PartsMaterialData;
struct PartsSource;

// Turns the rows of an item into something that a body wears.
namespace ResourceBuilder {
// Hidden at first; none when the item or its mesh is missing. A body is drawn with one material: the item adds its
// textures to that, and its own colour becomes its dye.
Ref<SceneObject> BuildPartsItem(Rig& target, int tid, const PartsSource& wearer);
Shared<Material> BuildMaterial(const PartsMaterialData& row, const PartsSource& wearer);
}  // namespace ResourceBuilder

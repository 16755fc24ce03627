#pragma once
#include <string>

#include "runtime/object/Ref.h"
#include "runtime/object/Shared.h"

class MotionClip;
class SceneObject;

// Brings what players are made of into the cache tables, where it stays until the match clears them.
namespace ResourceCaching {
// A skeleton with a Rig, wearing nothing.
SceneObject& CreateDefaultModel(SceneObject* parent);
Shared<MotionClip> FindMotion(std::string_view name);

void LoadStadiumTexture(int teamTID, int teamPartsTID, bool isHome);  // a side's flag and its bench

// Its mesh and its textures. False when the tables don't know the item. One that wasn't loaded beforehand is when
// somebody is dressed in it.
bool LoadPartsItemResc(int partsItemTID, int teamPartsTID);

// Writes for the back of a shirt. They give the name that the texture has in the cache.
std::string BuildNameTexture(const std::string& backName, const std::string& font);
std::string BuildNumberTexture(const std::string& backNo, const std::string& font);
}  // namespace ResourceCaching

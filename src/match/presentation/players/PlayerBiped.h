#pragma once
#include <string>
#include <unordered_map>

#include "runtime/object/Ref.h"

class SceneObject;

// A model's bones by name, and his proportions.
class PlayerBiped {
public:
    void LoadBiped(const SceneObject& model);
    Ref<SceneObject> FindBone(const std::string& name) const;
    void ApplyPlayerScale(int playerTID, int scaleTID) const;

private:
    void Index(SceneObject& bone);

    std::unordered_map<std::string, Ref<SceneObject>> hashBone;
};

#include "match/presentation/players/PlayerBiped.h"

#include "match/presentation/players/PlayerScaleTBL.h"
#include "runtime/object/SceneObject.h"

void PlayerBiped::LoadBiped(const SceneObject& model) {
    auto root = model.Find("Root_Dummy");
    if (!root) return;
    hashBone.clear();
    Index(*root);
}

void PlayerBiped::Index(SceneObject& bone) {
    hashBone.try_emplace(bone.name, &bone);
    for (auto& child : bone.children()) Index(*child);
}

Ref<SceneObject> PlayerBiped::FindBone(const std::string& name) const {
    auto found = hashBone.find(name);
    return found == hashBone.end() ? Ref<SceneObject>() : found->second;
}

void PlayerBiped::ApplyPlayerScale(int playerTID, int scaleTID) const {
    auto row = PlayerScaleTBL::Find(playerTID, scaleTID);
    if (!row) return;
    for (const PlayerScaleDataItem& item : row->boneData) {
        auto bone = FindBone(item.name);
        if (!bone) continue;
        Vec3 turn = glm::radians(item.rotation);
        bone->SetPosition(item.position);
        bone->SetRotation(Quat(Vec3(0, turn.y, 0)) * Quat(Vec3(turn.x, 0, 0)) * Quat(Vec3(0, 0, turn.z)));
        bone->SetScale(item.scale);
    }
}

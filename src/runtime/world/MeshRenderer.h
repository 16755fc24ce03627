#pragma once
#include "runtime/object/Shared.h"
#include "runtime/world/WorldPart.h"

class Material;
class Mesh;

// Shows meshes where its object stands, each with the material of its place in the list. The last material serves all
// meshes that are left.
class MeshRenderer : public WorldPart {
public:
    std::vector<Shared<Mesh>> meshes;
    bool castsShadow = true, receivesShadows = true;
    int lightmap = -1;        // its place among World::lightmaps
    std::vector<Mat4> bones;  // of skinned meshes: from the resting pose to this object's space

    // What others show too: a change is seen everywhere.
    const std::vector<Shared<Material>>& SharedMaterials() const { return materials; }
    void SetSharedMaterials(std::vector<Shared<Material>> value);
    // Its own copies, made when they are first asked for.
    const std::vector<Shared<Material>>& Materials();

    bool isVisible() const;  // some camera looks its way

    void AddTo(RenderScene& scene) override;

private:
    std::vector<Shared<Material>> materials;
    bool ownsMaterials = false;

    FIELDS(WorldPart, castsShadow, receivesShadows, lightmap)
};

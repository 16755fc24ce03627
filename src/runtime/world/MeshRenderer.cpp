#include "runtime/world/MeshRenderer.h"

#include "runtime/draw/Material.h"
#include "runtime/draw/Mesh.h"
#include "runtime/draw/RenderScene.h"
#include "runtime/object/Reflect.h"
#include "runtime/world/World.h"

COMPONENT(MeshRenderer)

void MeshRenderer::SetSharedMaterials(std::vector<Shared<Material>> value) {
    materials = std::move(value);
    ownsMaterials = false;
}

const std::vector<Shared<Material>>& MeshRenderer::Materials() {
    if (ownsMaterials) return materials;
    ownsMaterials = true;
    for (auto& material : materials)
        if (material) material = material->Copy();
    return materials;
}

bool MeshRenderer::isVisible() const {
    if (!isShown()) return false;
    const Mat4& place = object().ToWorld();
    float scale = std::max({glm::length(place[0]), glm::length(place[1]), glm::length(place[2])});
    for (const Shared<Mesh>& mesh : meshes)
        if (mesh && World::Sees(place * Vec4(mesh->center, 1), mesh->radius * scale, layers())) return true;
    return false;
}

void MeshRenderer::AddTo(RenderScene& scene) {
    const Lightmap* baked = size_t(lightmap) < World::lightmaps.size() ? &World::lightmaps[size_t(lightmap)] : nullptr;
    for (size_t i = 0; i < meshes.size(); ++i)
        scene.things.push_back(
            {.mesh = meshes[i].get(),
             .material = materials.empty() ? nullptr : materials[std::min(i, materials.size() - 1)].get(),
             .place = object().ToWorld(),
             .layers = layers(),
             .castsShadow = castsShadow,
             .receivesShadows = receivesShadows,
             .baked = baked,
             .bones = bones});
}

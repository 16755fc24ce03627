#include "runtime/world/MeshRenderer.h"

#include "runtime/draw/Material.h"
#include "runtime/draw/Mesh.h"
#include "runtime/draw/RenderScene.h"
#include "runtime/object/Reflect.h"

COMPONENT(MeshRenderer)

void MeshRenderer::SetSharedMaterials(std::vector<Shared<Material>> value) {
    materials = std::move(value);
    ownsMaterials = false;
}

const std::vector<Shared<Material>>& MeshRenderer::Materials() {
    if (!std::exchange(ownsMaterials, true))
        for (auto& material : materials)
            if (material) material = material->Copy();
    return materials;
}

void MeshRenderer::AddTo(RenderScene& scene) {
    for (size_t i = 0; i < meshes.size(); ++i)
        scene.things.push_back({.mesh = meshes[i].get(),
                                .material = i < materials.size() ? materials[i].get() : nullptr,
                                .place = object().ToWorld(),
                                .layers = layers(),
                                .castsShadow = castsShadow,
                                .receivesShadows = receivesShadows,
                                .bones = bones});
}

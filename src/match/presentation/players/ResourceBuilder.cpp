#include "match/presentation/players/ResourceBuilder.h"

#include "foundation/resources/Resource.h"
#include "match/presentation/players/PartsItemTables.h"
#include "match/presentation/players/PartsSource.h"
#include "match/presentation/players/ResourceCaching.h"
#include "presentation/graphics/shaders/ShaderPropertyTBL.h"
#include "runtime/body/Rig.h"
#include "runtime/draw/Material.h"

namespace {
constexpr size_t numberSlot = 2, nameSlot = 3, dyeSlot = 0;

bool IsNameTexture(size_t slot, std::string_view material) {
    return slot == nameSlot && material.find("Uniform") != material.npos;
}

bool IsNumberTexture(size_t slot, std::string_view material) {
    return slot == numberSlot && (material.find("Uniform") != material.npos || material.find("Pants") != material.npos);
}

// Who has no name or number gets an empty one: without a texture the shader would fill the whole place.
std::string TextureFor(const PartsMaterialData& row, size_t slot, const PartsSource& wearer) {
    if (IsNameTexture(slot, row.material))
        return ResourceCaching::BuildNameTexture(wearer.backName, wearer.team->nameFont);
    if (IsNumberTexture(slot, row.material))
        return ResourceCaching::BuildNumberTexture(wearer.backNo, wearer.team->numberFont);
    return row.textures[slot];
}

void AddToMaterial(Material& whole, const Material& part) {
    for (const char* slot : Graphics::shaderTexture)
        if (auto texture = part.GetTexture(slot)) whole.SetTexture(slot, texture);
    for (const char* slot : Graphics::shaderColor)
        if (part.GetVector(slot) != Vec4(1)) whole.SetVector(slot, part.GetVector(slot));
}
}  // namespace

Shared<Material> ResourceBuilder::BuildMaterial(const PartsMaterialData& row, const PartsSource& wearer) {
    auto property = ShaderPropertyTBL::GetData(std::string_view(row.shader).substr(row.shader.rfind('/') + 1));
    auto material = property ? Material::Create(row.shader) : Shared<Material>();
    if (!material) return {};
    material->name = row.material;
    Graphics::ShaderMaterial slots{.values = row.values};
    for (size_t slot = 0; slot < slots.textures.size(); ++slot)
        if (property->textures[slot]) slots.textures[slot] = TextureFor(row, slot, wearer);
    std::ranges::transform(row.colors, slots.colors.begin(), PartsColorTBL::GetColor);
    Graphics::SetMaterial(material, property.get(), &slots);
    return material;
}

Ref<SceneObject> ResourceBuilder::BuildPartsItem(Rig& target, int tid, const PartsSource& wearer) {
    if (!ResourceCaching::LoadPartsItemResc(tid, wearer.team->TID)) return {};
    auto rows = PartsMaterialTBL::GetDatas(tid);
    const std::string& name = (*rows.begin()).mesh;
    auto mesh = Resource::MeshTable().Find(name);
    if (!mesh) return {};

    Color dye;
    for (const PartsMaterialData& row : rows) {
        auto material = row.materialIndex == 1 ? BuildMaterial(row, wearer) : Shared<Material>();  // a mesh has one
        if (!material) continue;
        dye = PartsColorTBL::GetColor(row.colors[dyeSlot]);
        if (target.material)
            AddToMaterial(*target.material, *material);
        else
            target.material = material;
    }
    bool isBareSkin = PartsItemTBL::GetData(tid)->race != raceType::none;
    if (isBareSkin && wearer.skin >= 0) dye = PartsColorTBL::GetColor(PartsColorTBL::firstSkin + wearer.skin);
    return &target.AddPart(name, mesh, dye);
}

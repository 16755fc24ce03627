#include "runtime/draw/Material.h"

#include "runtime/draw/Texture.h"

Material::Material(Shared<Shader> shader) : name(shader->name), shader_(std::move(shader)) {
    for (auto& property : shader_->properties) values_.push_back({property.initial, {}});
}

Shared<Material> Material::Create(std::string_view name) {
    auto shader = Shader::Find(name);
    return shader ? MakeShared<Material>(shader) : Shared<Material>();
}

int Material::PlaceOf(std::string_view property) const {
    auto& properties = shader_->properties;
    for (size_t i = 0; i < properties.size(); ++i)
        if (properties[i].name == property) return int(i);
    return -1;
}

Vec4 Material::GetVector(std::string_view property) const {
    int place = PlaceOf(property);
    return place < 0 ? Vec4(0) : values_[size_t(place)].vector;
}

void Material::SetVector(std::string_view property, Vec4 value) {
    if (int place = PlaceOf(property); place >= 0) values_[size_t(place)].vector = value;
}

Color Material::GetColor(std::string_view property) const {
    Vec4 value = GetVector(property);
    return {value.x, value.y, value.z, value.w};
}

Shared<Texture> Material::GetTexture(std::string_view property) const {
    int place = PlaceOf(property);
    return place < 0 ? Shared<Texture>() : values_[size_t(place)].texture;
}

void Material::SetTexture(std::string_view property, Shared<Texture> texture) {
    if (int place = PlaceOf(property); place >= 0) values_[size_t(place)].texture = std::move(texture);
}

void Material::SetTextureScale(std::string_view property, Vec2 scale) {
    std::string area = std::string(property) + "Area";
    Vec4 old = GetVector(area);
    SetVector(area, {scale, old.z, old.w});
}

void Material::SetTextureOffset(std::string_view property, Vec2 offset) {
    std::string area = std::string(property) + "Area";
    Vec4 old = GetVector(area);
    SetVector(area, {old.x, old.y, offset});
}

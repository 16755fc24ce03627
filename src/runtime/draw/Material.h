#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "runtime/base/Color.h"
#include "runtime/draw/Shader.h"

class Texture;

// A shader with its properties set. Whoever holds the same material sees the same change; a copy is one's own.
// Setting what the shader doesn't have does nothing, and reading it gives zeros.
class Material {
public:
    explicit Material(Shared<Shader> shader);
    static Shared<Material> Create(std::string_view shader);  // none when there is no such shader
    Shared<Material> Copy() const { return MakeShared<Material>(*this); }

    std::string name;  // at first its shader's
    const Shared<Shader>& shader() const { return shader_; }
    bool Has(std::string_view property) const { return PlaceOf(property) >= 0; }

    float GetFloat(std::string_view property) const { return GetVector(property).x; }
    void SetFloat(std::string_view property, float value) { SetVector(property, Vec4(value)); }
    Vec4 GetVector(std::string_view property) const;
    void SetVector(std::string_view property, Vec4 value);
    Color GetColor(std::string_view property) const;
    void SetColor(std::string_view property, Color color) { SetVector(property, {color.r, color.g, color.b, color.a}); }
    Shared<Texture> GetTexture(std::string_view property) const;
    void SetTexture(std::string_view property, Shared<Texture> texture);
    // Which part of a texture is seen: the shader's "…Area", scale in x and y, offset in z and w.
    void SetTextureScale(std::string_view property, Vec2 scale);
    void SetTextureOffset(std::string_view property, Vec2 offset);
    Vec2 GetTextureScale(std::string_view property) const { return Vec2(AreaOf(property)); }
    Vec2 GetTextureOffset(std::string_view property) const { return {AreaOf(property).z, AreaOf(property).w}; }

    struct Value {
        Vec4 vector{0};
        Shared<Texture> texture;
    };
    const std::vector<Value>& values() const { return values_; }  // in the order of the shader's properties

private:
    int PlaceOf(std::string_view property) const;
    Vec4 AreaOf(std::string_view texture) const { return GetVector(std::string(texture) + "Area"); }

    Shared<Shader> shader_;
    std::vector<Value> values_;
};

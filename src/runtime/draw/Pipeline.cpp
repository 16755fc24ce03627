#include "runtime/draw/Pipeline.h"

#include <epoxy/gl.h>

#include "runtime/base/Clock.h"
#include "runtime/base/Log.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/TextureUnits.h"

namespace {
const char* surfaceText = R"(
struct Surface {
    vec4 color;   // alpha premultiplied; on a mesh the colour it was given, on the interface picture times colour
    vec2 uv;      // from the upper left corner
    vec3 place;   // in the world; in the sky the way there; on the interface the pixel
    vec3 normal;
    vec3 glow;    // light of its own, may pass 1
    float shine;  // of a shiny one: how much of the sky it mirrors
};
uniform float time;   // game time in seconds
vec4 Premultiplied(vec4 color) { return vec4(color.rgb * color.a, color.a); }
// Where a panorama of the sky shows a way up there: a half turn from the horizon to 32 degrees above it, shown twice.
vec2 InSky(vec3 way, float turned) {
    float height = asin(clamp(way.y, 0.0, 1.0)) / 0.56;
    return vec2(fract(atan(way.x, way.z) / 3.14159 + turned / 180 + 0.5), 1 - clamp(height, 0.002, 0.998));
}
)";

constexpr const char* extraNames[] = {"SHADOWS", "SOFT_SHADOWS", "LAMPS",       "FOG",
                                      "GLOW",    "MIRROR",       "BAKED_LIGHT", "BAKED_WAY"};
}  // namespace

Pipeline::Pipeline(std::string name, std::string vertex, std::string fragment, std::vector<std::string> samplers)
    : name(std::move(name)), vertex(std::move(vertex)), fragment(std::move(fragment)), samplers(std::move(samplers)) {}

std::unique_ptr<Program> Pipeline::Compile(const Shader* shader, uint32_t extras) const {
    std::string head = "#version 330 core\n";
    std::string paint = shader ? shader->source : "void Paint(inout Surface surface) {}\n";
    if (shader && shader->isUnlit) head += "#define UNLIT\n";
    if (shader && shader->isRounded) head += "#define ROUNDED\n";
    if (shader && shader->isLively) head += "#define LIVELY\n";
    head += "#define DETAIL " + std::to_string(shader ? shader->maxDetail : 0) + "\n";
    for (size_t i = 0; i < std::size(extraNames); ++i)
        if (extras & 1u << i) head += std::string("#define ") + extraNames[i] + "\n";
    const std::string moves = shader && shader->isLively ? "\n#define VERTEX_STAGE\n#line 1\n" + paint : "";
    auto program = std::make_unique<Program>(shader ? shader->name : name, head + vertex + moves,
                                             head + surfaceText + "#line 1\n" + paint + fragment);
    program->Use();
    for (int i = 0; i < int(samplers.size()); ++i) glUniform1i(program->Place(samplers[size_t(i)]), i);
    if (!shader) return program;
    int unit = materialUnits;
    for (auto& property : shader->properties)
        if (property.kind == Shader::Property::Kind::Texture) glUniform1i(program->Place(property.name), unit++);
    return program;
}

Pipeline::Made Pipeline::Make(const Material* material, uint32_t extras) const {
    if (!material) return {{}, Compile(nullptr, extras)};
    try {
        return {material->shader(), Compile(material->shader().get(), extras)};
    } catch (const Error& error) {
        Log::Error(error.what());
        return {material->shader(), Compile(nullptr, extras)};
    }
}

const Program& Pipeline::Use(const Material* material, TextureUnits& textures, uint32_t extras) {
    const Shader* shader = material ? material->shader().get() : nullptr;
    auto [made, fresh] = programs.try_emplace({shader, extras, shader ? shader->maxDetail : 0});
    if (fresh) made->second = Make(material, extras);
    const Program& program = *made->second.program;
    program.Use();
    if (!shader) return program;
    static const std::string time = "time";
    glUniform1f(program.Place(time), float(std::fmod(Clock::GameTime(), 3600)));
    uint32_t unit = materialUnits;
    for (size_t i = 0; i < shader->properties.size(); ++i) {
        auto& property = shader->properties[i];
        auto& value = material->values()[i];
        switch (property.kind) {
            case Shader::Property::Kind::Float: glUniform1f(program.Place(property.name), value.vector.x); break;
            case Shader::Property::Kind::Vector: glUniform4fv(program.Place(property.name), 1, &value.vector.x); break;
            case Shader::Property::Kind::Texture: textures.Set(unit++, value.texture.get()); break;
        }
    }
    return program;
}

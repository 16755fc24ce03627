#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "runtime/base/Math.h"
#include "runtime/object/Shared.h"

// How a surface is painted, on meshes and on the interface alike: content/shaders/NAME.glsl with
//     uniform vec4 _MainCol = vec4(1);             what a material can set: float, vec4 and sampler2D
//     void Paint(inout Surface surface) { … }      see Pipeline for what a Surface has
// and, if it is lively, below #ifdef VERTEX_STAGE
//     void Stir(inout Figure figure) { … }         see MeshDrawer for what a Figure has
// and lines like "#pragma transparent" for what the card must know beforehand.
class Shader {
public:
    struct Property {
        enum class Kind { Float, Vector, Texture };
        std::string name;
        Kind kind = Kind::Float;
        Vec4 initial{0};
    };

    Shader(std::string name, std::string_view source);  // throws an Error when a property can't be read
    Shader(const Shader&) = delete;
    Shader& operator=(const Shader&) = delete;
    ~Shader();

    static Shared<Shader> Find(std::string_view name);  // none, and logged once, when there is none
    static const std::vector<Shader*>& Loaded();

    const std::string name, source;
    std::vector<Property> properties;
    bool isTransparent = false;      // #pragma transparent: mixes with what is behind it
    bool isTwoSided = false;         // #pragma twosided
    bool isUnlit = false;            // #pragma unlit
    bool isShiny = false;            // #pragma shiny: sets surface.shine, to mirror the sky
    bool isRounded = false;          // #pragma rounded: lit softly, with a bright edge; surface.shine is its gloss
    bool isLively = false;           // #pragma lively: moves a crowd, each in his own way
    bool showsTime = false;          // looks different from moment to moment by itself
    bool takesBakedLight = false;    // it has a property _LTBlend, which says how much
    static inline int detail = 250;  // of those that are loaded from now on
    int maxDetail = detail;          // 100, 200 or 250: what costs more stands in #if DETAIL >= 200

private:
    void ReadProperty(std::string_view line);
};

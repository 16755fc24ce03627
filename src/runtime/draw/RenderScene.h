#pragma once
#include <span>
#include <vector>

#include "runtime/base/Color.h"
#include "runtime/object/Shared.h"

class Material;
class Mesh;
class Texture;

// Light that was baked into pictures of the world from above: its colour, and where it comes from (none: from above).
struct Lightmap {
    Shared<Texture> color, way;
};

// Copies of one small mesh that stand still, such as a crowd: they go to the graphics card once.
class Crowd {
public:
    static constexpr uint32_t layers = 1u << 1;  // its place among those of a Thing: a small picture does without

    struct Copy {
        Vec4 rows[3];  // the upper three rows of its place
        uint32_t color = ~0u;

        Vec3 place() const { return {rows[0].w, rows[1].w, rows[2].w}; }
    };

    Crowd(Shared<Mesh> mesh, Shared<Material> material) : mesh(std::move(mesh)), material(std::move(material)) {}
    Crowd(const Crowd&) = delete;
    Crowd& operator=(const Crowd&) = delete;
    ~Crowd();

    void Add(const Mat4& place, Color color);
    void Add(const Copy& copy);
    void Clear();

    const Shared<Mesh> mesh;
    const Shared<Material> material;
    const std::vector<Copy>& copies() const { return copies_; }

    // The renderer's own notes.
    mutable uint32_t buffer = 0;
    mutable bool changed = true;

private:
    std::vector<Copy> copies_;
};

// Everything a 3D picture is made of, as plain data. It owns nothing: who fills it keeps things alive.
struct RenderScene {
    struct Thing {
        const Mesh* mesh = nullptr;
        const Material* material = nullptr;  // none: the mesh's own colours
        Mat4 place{1};
        Color color;
        uint32_t layers = 1;
        bool castsShadow = true, receivesShadows = true;
        const Lightmap* baked = nullptr;  // for materials that take it
        std::span<const Mat4> bones;      // of a skinned mesh: from its resting pose to the world of the mesh
    };
    struct Sun {
        Vec3 way{0.3f, -1, 0.4f};  // of its light
        Color light = Color::Hex(0x80705A);
        float shadow = 1;  // how dark shadows are
    };
    struct Lamp {
        Vec3 at{0}, way{0, -1, 0};
        Color light;
        float reach = 10;
        float angle = 180;  // of its cone, in degrees to each side; 180 shines everywhere
    };
    struct Fog {
        Color color = Color::Clear();
        float density = 0;  // share lost in a metre
        float from = 0;     // metres from the eye that are clear
    };
    static constexpr size_t mostLamps = 8;

    std::vector<Thing> things;
    std::vector<const Crowd*> crowds;
    Sun sun;
    Color ambient = Color::Hex(0x7F8FA5);  // together with the sun it shows colours as they are
    struct LightProbes {
        Color above, below;  // how much of the light from all around is left there
    } probes;
    Box bakedArea{Vec2(-150), Vec2(150)};  // what lightmaps show, in x and z
    struct Mirror {
        const Texture* sky = nullptr;  // a panorama
        float intensity = 0;
    } mirror;
    std::vector<Lamp> lamps;
    Fog fog;
    const Material* sky = nullptr;

    void Clear() {
        things.clear();
        crowds.clear();
        lamps.clear();
        mirror = {};
    }
};

// Where a scene is seen from, and how.
struct View {
    Vec3 at{0};
    Quat turn{1, 0, 0, 0};   // no turn looks ahead, along z
    float fieldOfView = 60;  // in degrees, from bottom to top
    float near = 0.1f, far = 1000;
    uint32_t layers = ~0u;     // only things of these
    Box area{{0, 0}, {1, 1}};  // the part of the target it fills, from the lower left
    bool showsSky = true;
    Color background = Color::Clear();  // without a sky
    float shadowDistance = 60;

    struct Bloom {
        float intensity = 0;
    } bloom;
    struct DepthOfField {
        float distance = 10, aperture = 5.6f, focalLength = 0;  // metres, f-number, millimetres; 0: all is sharp
    } depthOfField;
    struct ColorGrading {
        float saturation = 1, contrast = 1;  // 1: as it was drawn

        bool operator==(const ColorGrading&) const = default;
    } colorGrading;

    static Quat Towards(Vec3 way);
    bool hasGround() const { return showsSky || background.a == 1; }  // nothing behind it shines through
    Mat4 ToView() const;
    Mat4 ToScreen(float aspect) const;  // to -1 … 1
};

// Whether a ball reaches into the box that `toBox` makes -1 … 1 of. What stands before it may count too.
bool ReachesBox(const Mat4& toBox, Vec3 center, float radius, bool alsoBefore = false);

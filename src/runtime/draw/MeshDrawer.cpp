#include "runtime/draw/MeshDrawer.h"

#include <epoxy/gl.h>

#include "runtime/device/Device.h"
#include "runtime/draw/Material.h"
#include "runtime/draw/Mesh.h"
#include "runtime/draw/SceneFrame.h"
#include "runtime/draw/TextureUnits.h"

namespace {
const std::string meshVertexStage = std::string(SceneFrame::text) + R"(
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec2 uv;
layout(location = 3) in vec4 color;
layout(location = 4) in uvec4 bones;
layout(location = 5) in vec4 weights;
layout(location = 6) in vec4 row0;
layout(location = 7) in vec4 row1;
layout(location = 8) in vec4 row2;
layout(location = 9) in vec4 copyColor;
#ifdef SKINNED
uniform mat4 pose[64];
#endif
#ifdef LIVELY
// One of a crowd, before he takes his place. The material's shader moves and dyes him.
struct Figure {
    vec3 position;
    vec2 uv;
    uvec4 joint;  // the bones of his vertex
    vec4 color;   // of his vertex
    vec4 dye;     // his own: in the end both are multiplied
    vec3 home;    // where he stands in the world
    mat3 toOwn;   // turns a way in the world into one of his
};
uniform float time;
void Stir(inout Figure figure);
#endif
out vec3 place;
out vec3 facing;
out vec2 at;
out vec4 tint;
void main() {
    vec4 body = vec4(position, 1);
    vec3 way = normal;
    vec4 both = color * copyColor;
#ifdef LIVELY
    Figure figure = Figure(position, uv, bones, color, copyColor, vec3(row0.w, row1.w, row2.w),
                           mat3(row0.xyz, row1.xyz, row2.xyz));
    Stir(figure);
    body.xyz = figure.position;
    both = figure.color * figure.dye;
#endif
#ifdef SKINNED
    // The heaviest comes first. Most have one or two, and without a card each bone costs as much as all that follows.
    mat4x3 moved = mat4x3(0);
    uvec4 bone = bones;
    for (vec4 weight = weights; weight.x > 0; weight = vec4(weight.yzw, 0), bone = bone.yzwx)
        moved += mat4x3(pose[bone.x]) * weight.x;
    body.xyz = moved * body;
    way = mat3(moved) * way;
#endif
    place = vec3(dot(row0, body), dot(row1, body), dot(row2, body));
    facing = vec3(dot(cross(row1.xyz, row2.xyz), way), dot(cross(row2.xyz, row0.xyz), way),
                  dot(cross(row0.xyz, row1.xyz), way));  // stays upright on stretched bodies
    at = uv;
    tint = vec4(both.rgb * both.a, both.a);
    gl_Position = toScreen * vec4(place, 1);
})";

void Attribute(uint32_t place, int count, uint32_t type, size_t size, size_t offset, uint32_t divisor = 0) {
    auto at = reinterpret_cast<void*>(offset);
    glEnableVertexAttribArray(place);
    if (type == GL_UNSIGNED_INT)
        glVertexAttribIPointer(place, count, GL_UNSIGNED_BYTE, GLsizei(size), at);
    else
        glVertexAttribPointer(place, count, type, type == GL_UNSIGNED_BYTE, GLsizei(size), at);
    glVertexAttribDivisor(place, divisor);
}

void PointAtCopies(uint32_t buffer, size_t first) {
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    size_t size = sizeof(Crowd::Copy), from = first * size;
    for (uint32_t row = 0; row < 3; ++row) Attribute(6 + row, 4, GL_FLOAT, size, from + row * sizeof(Vec4), 1);
    Attribute(9, 4, GL_UNSIGNED_BYTE, size, from + offsetof(Crowd::Copy, color), 1);
}

// From the first of them who is in the picture to the last: rows of them reach far out of it.
std::span<const Crowd::Copy> SeenOf(const Crowd& crowd, const Mat4& toBox) {
    auto isSeen = [&](const Crowd::Copy& copy) {
        return ReachesBox(toBox, copy.place() + crowd.mesh->center, crowd.mesh->radius);
    };
    const std::span<const Crowd::Copy> all(crowd.copies());
    const auto first = std::find_if(all.begin(), all.end(), isSeen);
    const auto end = std::find_if(all.rbegin(), std::make_reverse_iterator(first), isSeen).base();
    return {first, end};
}

// Whether the shadow of that ball can be seen. A long lens over the heads of those below it sees none of theirs.
bool ShadesPicture(const Mat4& toScreen, Vec3 center, float radius, Vec3 sunWay) {
    const Mat4 rows = glm::transpose(toScreen);
    const auto staysOutside = [&](Vec4 plane) {
        return glm::dot(plane, Vec4(center, 1)) < -radius * glm::length(Vec3(plane)) &&
               glm::dot(Vec3(plane), sunWay) <= 0;
    };
    for (int axis = 0; axis < 3; ++axis)
        if (staysOutside(rows[3] - rows[axis]) || staysOutside(rows[3] + rows[axis])) return false;
    return true;
}

bool IsTransparent(const Material* material) { return material && material->shader()->isTransparent; }
}  // namespace

MeshDrawer::Pipelines::Pipelines(const std::string& name, const std::string& defines, const std::string& fragment,
                                 const std::vector<std::string>& samplers)
    : rigid(name, defines + meshVertexStage, fragment, samplers),
      skinned(name, "#define SKINNED\n" + defines + meshVertexStage, fragment, samplers) {}

MeshDrawer::MeshDrawer(TextureUnits& textures) : textures(textures) { glGenBuffers(1, &buffer); }

MeshDrawer::~MeshDrawer() { glDeleteBuffers(1, &buffer); }

void MeshDrawer::Gather(const RenderScene& scene, const Mat4& toBox, uint32_t layers, int rows) {
    // Without a card a body's fine triangles are dear: only who stands right before the eye has them then.
    const float usualShare = Device::QualityLevel() == 0 ? 0.5f : 0.16f;
    constexpr float fewestRows = 100;
    drawsShadows = false;
    Look(scene, toBox, layers, std::max(usualShare, fewestRows / float(rows)));
    if (layers & Crowd::layers) AddCrowds(scene, toBox);
    AddBatches();
    SortByDepth();
}

bool MeshDrawer::GatherShadows(const RenderScene& scene, const Mat4& toBox, const Mat4& toScreen) {
    drawsShadows = true;
    toPicture = toScreen;
    toShadowBox = toBox;
    shade = {Vec2(1), Vec2(-1)};
    Look(scene, toBox, ~0u, std::numeric_limits<float>::max());
    AddBatches();
    return !batches.empty();
}

// Whether a shadow can fall on what is in that ball, or, among shadows, adds its own.
bool MeshDrawer::MeetsShade(Vec3 center, float radius) {
    constexpr float beside = 0.2f;  // their edges are soft
    const Vec2 middle(toShadowBox * Vec4(center, 1));
    const float reach = (radius + beside) * glm::length(Vec3(toShadowBox[0].x, toShadowBox[1].x, toShadowBox[2].x));
    const Box under = Box{middle, middle}.grown(reach).inside({Vec2(-1), Vec2(1)});
    if (drawsShadows) shade = {glm::min(shade.min, under.min), glm::max(shade.max, under.max)};
    return !under.inside(shade).empty();
}

// Below that share of the picture's height a thing is drawn coarsely.
void MeshDrawer::Look(const RenderScene& scene, const Mat4& toBox, uint32_t layers, float coarseBelow) {
    // Without a card the park itself throws none: where nobody's shadow falls, no dot needs to look for it.
    const float largestCaster = Device::QualityLevel() == 0 ? 10 : std::numeric_limits<float>::max();
    seen.clear(), copies.clear(), batches.clear();
    float zoom = glm::length(Vec3(toBox[0].y, toBox[1].y, toBox[2].y));
    for (const RenderScene::Thing& thing : scene.things) {
        bool isTransparent = IsTransparent(thing.material) || thing.color.a < 1;
        if (!thing.mesh || !(thing.layers & layers)) continue;
        if (drawsShadows && (!thing.castsShadow || isTransparent)) continue;
        Vec3 center = thing.place * Vec4(thing.mesh->center, 1);
        float scale = std::max({glm::length(thing.place[0]), glm::length(thing.place[1]), glm::length(thing.place[2])});
        float reach = thing.mesh->radius * (thing.bones.empty() ? 1 : 2);  // a pose may leave the resting one's ball
        if (drawsShadows && reach * scale > largestCaster) continue;
        if (!ReachesBox(toBox, center, reach * scale, drawsShadows)) continue;
        if (drawsShadows && !ShadesPicture(toPicture, center, reach * scale, scene.sun.way)) continue;
        const bool isShaded = MeetsShade(center, reach * scale) && thing.receivesShadows && !drawsShadows;
        float depth = (toBox * Vec4(center, 1)).w;
        bool isCoarse = thing.mesh->coarse && thing.mesh->radius * scale * zoom < coarseBelow * depth;
        // The stands are behind those who sit in them: what is large counts by its far end.
        const float end = isTransparent ? depth : depth + reach * scale;
        seen.push_back({&thing, isCoarse ? thing.mesh->coarse.get() : thing.mesh, isTransparent, isShaded, end});
    }
    std::sort(seen.begin(), seen.end(), [](const Seen& a, const Seen& b) {
        if (a.isTransparent != b.isTransparent) return b.isTransparent;
        if (a.isTransparent) return a.depth > b.depth;
        return std::tuple(a.thing->material, a.mesh, a.isShaded) < std::tuple(b.thing->material, b.mesh, b.isShaded);
    });
}

void MeshDrawer::AddCrowds(const RenderScene& scene, const Mat4& toBox) {
    // Of the picture's height, a metre of them. At the lowest quality only those have a shape whom one sees well.
    const float coarseBelow = Device::QualityLevel() == 0 ? 0.045f : 0.025f;
    float zoom = glm::length(Vec3(toBox[0].y, toBox[1].y, toBox[2].y)) / 2;
    for (const Crowd* crowd : scene.crowds) {
        const std::span<const Crowd::Copy> those = SeenOf(*crowd, toBox);
        if (those.empty()) continue;
        float nearest = std::numeric_limits<float>::max();
        for (size_t i = 0; i < those.size(); i += 32) {
            nearest = std::min(nearest, std::abs((toBox * Vec4(those[i].place(), 1)).w));
        }
        const Mesh* mesh = crowd->mesh.get();
        if (mesh->coarse && zoom < coarseBelow * nearest) mesh = mesh->coarse.get();
        Take(*crowd);
        Take(*mesh);
        const auto first = size_t(those.data() - crowd->copies().data());
        batches.push_back(
            {mesh, crowd->material.get(), nullptr, false, false, {}, crowd->buffer, first, those.size(), nearest});
    }
}

void MeshDrawer::AddBatches() {
    for (const Seen& one : seen) {
        const RenderScene::Thing& thing = *one.thing;
        Mat4 rows = glm::transpose(thing.place);
        copies.push_back({{rows[0], rows[1], rows[2]}, thing.color.Packed()});
        Batch* last = batches.empty() ? nullptr : &batches.back();
        if (last && last->buffer == buffer && last->mesh == one.mesh && last->material == thing.material &&
            last->baked == thing.baked && last->isTransparent == one.isTransparent && last->isShaded == one.isShaded &&
            last->bones.empty() && thing.bones.empty()) {
            ++last->count;
            last->depth = std::min(last->depth, one.depth);
            continue;
        }
        Take(*one.mesh);
        batches.push_back({one.mesh, thing.material, thing.baked, one.isTransparent, one.isShaded, thing.bones, buffer,
                           copies.size() - 1, 1, one.depth});
    }
    glBindBuffer(GL_ARRAY_BUFFER, buffer);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(copies.size() * sizeof copies[0]), copies.data(), GL_STREAM_DRAW);
}

// The nearest first, so that nobody paints what it hides. Transparent things follow in their own order.
void MeshDrawer::SortByDepth() {
    std::sort(batches.begin(), std::ranges::find(batches, true, &Batch::isTransparent),
              [](const Batch& a, const Batch& b) { return a.depth < b.depth; });
}

// What this material can do with them.
uint32_t MeshDrawer::OwnExtras(const Batch& batch, uint32_t extras) {
    const Shader* shader = batch.material ? batch.material->shader().get() : nullptr;
    if (!shader || !shader->isShiny) extras &= ~Pipeline::Mirror;
    if (!batch.isShaded) extras &= ~(Pipeline::Shadows | Pipeline::SoftShadows);
    if (drawsShadows || !shader || !shader->takesBakedLight || !batch.baked || !batch.baked->color) return extras;
    textures.Set(bakedUnit, batch.baked->color.get());
    if (!batch.baked->way) return extras | Pipeline::BakedLight;
    textures.Set(bakedUnit + 1, batch.baked->way.get());
    return extras | Pipeline::BakedLight | Pipeline::BakedWay;
}

void MeshDrawer::Draw(Pipelines& pipelines, bool transparentOnes, uint32_t extras) {
    static const std::string pose = "pose";
    for (const Batch& batch : batches) {
        if (batch.isTransparent != transparentOnes) continue;
        bool isSkinned = !batch.bones.empty();
        const Program& program =
            (isSkinned ? pipelines.skinned : pipelines.rigid).Use(batch.material, textures, OwnExtras(batch, extras));
        if (isSkinned)
            glUniformMatrix4fv(program.Place(pose), GLsizei(std::min(batch.bones.size(), Mesh::mostBones)), false,
                               &batch.bones[0][0][0]);
        // Without a card the inside of a sleeve costs as much as the whole arm, and hardly anybody sees it.
        const bool showsInside = !isSkinned || Device::QualityLevel() > 0;
        bool isTwoSided = drawsShadows || (showsInside && batch.material && batch.material->shader()->isTwoSided);
        isTwoSided ? glDisable(GL_CULL_FACE) : glEnable(GL_CULL_FACE);
        glBindVertexArray(batch.mesh->array);
        PointAtCopies(batch.buffer, batch.first);
        ++drawCalls;
        glDrawElementsInstanced(GL_TRIANGLES, GLsizei(batch.mesh->indices.size()), GL_UNSIGNED_INT, nullptr,
                                GLsizei(batch.count));
    }
}

void MeshDrawer::Take(const Mesh& mesh) {
    if (!mesh.changed) return;
    mesh.changed = false;
    if (!mesh.array) {
        glGenVertexArrays(1, &mesh.array);
        glGenBuffers(2, mesh.buffers);
    }
    glBindVertexArray(mesh.array);
    glBindBuffer(GL_ARRAY_BUFFER, mesh.buffers[0]);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, mesh.buffers[1]);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(mesh.vertices.size() * sizeof(MeshVertex)), mesh.vertices.data(),
                 GL_STATIC_DRAW);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(mesh.indices.size() * 4), mesh.indices.data(), GL_STATIC_DRAW);
    constexpr size_t size = sizeof(MeshVertex);
    Attribute(0, 3, GL_FLOAT, size, offsetof(MeshVertex, position));
    Attribute(1, 3, GL_FLOAT, size, offsetof(MeshVertex, normal));
    Attribute(2, 2, GL_FLOAT, size, offsetof(MeshVertex, uv));
    Attribute(3, 4, GL_UNSIGNED_BYTE, size, offsetof(MeshVertex, color));
    Attribute(4, 4, GL_UNSIGNED_INT, size, offsetof(MeshVertex, bones));
    Attribute(5, 4, GL_UNSIGNED_BYTE, size, offsetof(MeshVertex, weights));
}

void MeshDrawer::Take(const Crowd& crowd) {
    if (!crowd.changed) return;
    crowd.changed = false;
    if (!crowd.buffer) glGenBuffers(1, &crowd.buffer);
    glBindBuffer(GL_ARRAY_BUFFER, crowd.buffer);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(crowd.copies().size() * sizeof(Crowd::Copy)), crowd.copies().data(),
                 GL_STATIC_DRAW);
}

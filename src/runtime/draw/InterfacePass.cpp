/*
 * Draws a DrawList with OpenGL, from one vertex buffer and one index buffer. Draw uploads the list
 * if its revision is new, cuts each batch into runs with Split, and gives each run the program
 * that PipelineFor picks. Colours are multiplied by their alpha from the vertex shader on, and the
 * blending counts on that. DrawAnew clears and repaints one box of a picture, and Lay puts boxes
 * of a finished picture over the current target.
 */
#include "runtime/draw/InterfacePass.h"

#include <epoxy/gl.h>

#include "runtime/draw/DrawList.h"
#include "runtime/draw/RenderTexture.h"
#include "runtime/draw/TextureUnits.h"

namespace {
// toScreen is 2 / size, with a negative y when flipped. At 800 wide, x 0 goes to -1 and 800 to 1.
// Flipped at 600 high, y 0 goes to 1 and 600 to -1; subtracting the sign fits both.
const char* interfaceVertexStage = R"(
layout(location = 0) in vec2 position;
layout(location = 1) in vec2 uv;
layout(location = 2) in vec4 color;
layout(location = 3) in vec4 edgeColor;
layout(location = 4) in vec4 shape;
layout(location = 5) in float soft;
layout(location = 6) in uint slot;
uniform vec2 toScreen;
out vec2 at;
out vec4 fill;
flat out vec4 edge;
flat out vec4 box;
flat out float rim;
flat out uint source;
void main() {
    gl_Position = vec4(position * toScreen - sign(toScreen), 0, 1);
    at = uv;
    fill = vec4(color.rgb * color.a, color.a);
    edge = vec4(edgeColor.rgb * edgeColor.a, edgeColor.a);
    box = shape;
    rim = soft;
    source = slot;
})";

// RoundBox gets the distance to the outline, negative inside. With half size (50, 20) and radius
// 8, the dot (55, 0) gives corner (13, -12) and 13 - 8 = 5 outside; the centre gives -20. A soft
// box shows only its fill, without an edge line. For a box, surface.uv runs from 0 to 1, upper
// left first.
const char* fragmentStage = R"(
in vec2 at;
in vec4 fill;
flat in vec4 edge;
flat in vec4 box;
flat in float rim;
flat in uint source;
out vec4 result;
vec4 Picture();

vec4 RoundBox() {
    vec2 corner = abs(at) - box.xy + box.z;
    float outside = length(max(corner, 0)) + min(max(corner.x, corner.y), 0) - box.z;
    if (rim > 0) return fill * smoothstep(rim, -rim, outside);
    float line = box.w > 0 ? clamp(outside + box.w + 0.5, 0, 1) : 0;
    return (edge * line + fill * (1 - edge.a * line)) * clamp(0.5 - outside, 0, 1);
}

void main() {
    Surface surface;
    bool isBox = isOnlyBoxes || (!isOnlyPictures && source == 255u);
    surface.color = isBox ? RoundBox() : Picture() * fill;
    surface.uv = isBox ? vec2(0.5 + at.x / (2 * box.x), 0.5 - at.y / (2 * box.y)) : at;
    surface.place = gl_FragCoord.xyz;
    surface.normal = vec3(0, 0, -1);
    surface.glow = vec3(0);
    Paint(surface);
    result = surface.color + vec4(surface.glow, 0);
})";

// One triangle, (-1, -1), (3, -1), (-1, 3), covers the whole view without vertex data; the scissor
// in Lay cuts it down to a box.
const char* layVertexStage = R"(#version 330 core
void main() { gl_Position = vec4(gl_VertexID == 1 ? 3 : -1, gl_VertexID == 2 ? 3 : -1, 0, 1); })";

// Copies dot for dot without filtering, so each dot lands at the same pixel that it has in the
// picture.
const char* layStage = R"(#version 330 core
uniform sampler2D picture;
out vec4 result;
void main() { result = texelFetch(picture, ivec2(gl_FragCoord.xy), 0); })";

// Drawing without a card pays for all that a pixel might be, so there are programs for few textures and for many, and
// two that draw large boxes and large pictures alone.
constexpr const char* onlyBoxes = "const bool isOnlyBoxes = true, isOnlyPictures = false;\n";
constexpr const char* onlyPictures = "const bool isOnlyBoxes = false, isOnlyPictures = true;\n";
constexpr const char* anything = "const bool isOnlyBoxes = false, isOnlyPictures = false;\n";

// GLSL 3.30 lets a sampler array be indexed only by constants, so Picture is written out as a
// chain. For two textures: if source is 0 return the first, otherwise the second. The last has no
// test, so with a count of 1 the slot doesn't matter.
Pipeline WithTextures(size_t count, const char* kind = anything) {
    std::vector<std::string> names;
    std::string choice = "uniform sampler2D textures[" + std::to_string(count) + "];\nvec4 Picture() {\n";
    for (size_t i = 0; i < count; ++i) {
        names.push_back("textures[" + std::to_string(i) + "]");
        if (i + 1 < count) choice += "if (source == " + std::to_string(i) + "u) ";
        choice += "return texture(" + names.back() + ", at);\n";
    }
    return {"of the interface", interfaceVertexStage, kind + std::string(fragmentStage) + choice + "}\n", names};
}

// How the card reads a DrawVertex.
void DescribeVertex() {
    auto floats = [](uint32_t place, int count, size_t offset) {
        glEnableVertexAttribArray(place);
        glVertexAttribPointer(place, count, GL_FLOAT, false, sizeof(DrawVertex), reinterpret_cast<void*>(offset));
    };
    auto bytes = [](uint32_t place, size_t offset) {
        glEnableVertexAttribArray(place);
        glVertexAttribPointer(place, 4, GL_UNSIGNED_BYTE, true, sizeof(DrawVertex), reinterpret_cast<void*>(offset));
    };
    floats(0, 2, offsetof(DrawVertex, position));
    floats(1, 2, offsetof(DrawVertex, uv));
    bytes(2, offsetof(DrawVertex, color));
    bytes(3, offsetof(DrawVertex, edgeColor));
    floats(4, 4, offsetof(DrawVertex, shape));
    floats(5, 1, offsetof(DrawVertex, soft));
    glEnableVertexAttribArray(6);
    glVertexAttribIPointer(6, 1, GL_UNSIGNED_INT, sizeof(DrawVertex),
                           reinterpret_cast<void*>(offsetof(DrawVertex, slot)));
}
}  // namespace

InterfacePass::InterfacePass(TextureUnits& textures)
    : textures(textures),
      mixed{WithTextures(2), WithTextures(4), WithTextures(DrawList::texturesPerBatch)},
      boxes(WithTextures(1, onlyBoxes)),
      pictures(WithTextures(1, onlyPictures)),
      lay("of the laid interface", layVertexStage, layStage) {
    glGenVertexArrays(1, &array);
    glGenBuffers(1, &vertices);
    glGenBuffers(1, &indices);
    // The vertex array remembers the index buffer and, for each attribute, the vertex buffer bound
    // when it is described, so the vertices are bound before DescribeVertex.
    glBindVertexArray(array);
    glBindBuffer(GL_ARRAY_BUFFER, vertices);
    glBindBuffer(GL_ELEMENT_ARRAY_BUFFER, indices);
    DescribeVertex();
}

InterfacePass::~InterfacePass() {
    glDeleteVertexArrays(1, &array);
    glDeleteBuffers(1, &vertices);
    glDeleteBuffers(1, &indices);
}

// The pattern is the same for every list, so the buffer only grows, at least doubling. Quad 1 gets
// 4, 5, 6, 4, 6, 7. `array` must be bound, because the element buffer belongs to it.
void InterfacePass::NeedQuads(size_t quads) {
    if (quads <= indexedQuads) return;
    indexedQuads = std::max(quads, indexedQuads * 2);
    std::vector<uint32_t> corners;
    corners.reserve(indexedQuads * 6);
    for (uint32_t i = 0; i < indexedQuads * 4; i += 4)
        for (uint32_t corner : {0, 1, 2, 0, 2, 3}) corners.push_back(i + corner);
    glBufferData(GL_ELEMENT_ARRAY_BUFFER, GLsizeiptr(corners.size() * 4), corners.data(), GL_STATIC_DRAW);
}

void InterfacePass::Take(const DrawList& list) {
    // Drawing one list for several boxes in a row uploads it once. Vertices changed by hand, past
    // Clear and Add, would go unnoticed.
    if (taken == list.revision) return;
    taken = list.revision;
    glBindBuffer(GL_ARRAY_BUFFER, vertices);
    glBufferData(GL_ARRAY_BUFFER, GLsizeiptr(list.vertices.size() * sizeof(DrawVertex)), list.vertices.data(),
                 GL_STREAM_DRAW);
    NeedQuads(list.vertices.size() / 4);
}

void InterfacePass::SetClip(const Box& clip, IntPair size, bool flipped) {
    glm::ivec2 min = glm::clamp(glm::ivec2(glm::round(clip.min)), glm::ivec2(0), size);
    // Clamped from min upward, so a clip outside the screen gets size zero; glScissor refuses
    // negative sizes.
    glm::ivec2 max = glm::clamp(glm::ivec2(glm::round(clip.max)), min, size);
    // Flipped at 600 high, a clip from y 100 to 150 starts at 450.
    glScissor(min.x, flipped ? size.y - max.y : min.y, max.x - min.x, max.y - min.y);
}

void InterfacePass::Draw(const DrawList& list, IntPair size, bool flipped) {
    Draw(list, size, flipped, {Vec2(0), Vec2(size)});
}

void InterfacePass::DrawAnew(const DrawList& list, IntPair size, const Box& box) {
    glEnable(GL_SCISSOR_TEST);
    SetClip(box, size, false);
    // glClear heeds the scissor, so the rest of the picture stays.
    glClear(GL_COLOR_BUFFER_BIT);
    glDisable(GL_SCISSOR_TEST);
    Draw(list, size, false, box);
}

void InterfacePass::Lay(const RenderTexture& picture, const std::vector<Box>& boxes) {
    textures.Set(0, &picture);
    lay.Use();
    // The core profile wants a vertex array bound, even though this shader reads nothing from it.
    glBindVertexArray(array);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glEnable(GL_SCISSOR_TEST);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    // Boxes must not overlap, or see-through dots would be blended twice.
    for (const Box& box : boxes) {
        SetClip(box, picture.size(), false);
        glDrawArrays(GL_TRIANGLES, 0, 3);
    }
    glDisable(GL_SCISSOR_TEST);
}

void InterfacePass::Draw(const DrawList& list, IntPair size, bool flipped, const Box& within) {
    if (list.vertices.empty()) return;
    glBindVertexArray(array);
    Take(list);
    glDisable(GL_DEPTH_TEST);
    glDisable(GL_CULL_FACE);
    glEnable(GL_SCISSOR_TEST);
    glEnable(GL_BLEND);
    glBlendFunc(GL_ONE, GL_ONE_MINUS_SRC_ALPHA);
    static const std::string toScreen = "toScreen";
    const Pipeline* used = nullptr;
    const Material* material = nullptr;
    for (const DrawList::Batch& batch : list.batches) {
        const Box clip = batch.clip.inside(within);
        if (clip.empty()) continue;
        SetClip(clip, size, flipped);
        Split(list, batch);
        for (const Run& run : runs) {
            Pipeline& pipeline = PipelineFor(run, batch.textureCount);
            if (&pipeline != used || batch.material != material) {
                const Program& program = pipeline.Use(batch.material, textures);
                glUniform2f(program.Place(toScreen), 2.0f / float(size.x), (flipped ? -2.0f : 2.0f) / float(size.y));
                used = &pipeline;
                material = batch.material;
            }
            // The program for pictures has one sampler, so whatever the slot, the texture goes to
            // unit 0. A mixed run binds all its textures again, because a picture before it may
            // have taken that unit.
            if (run.kind == Run::Kind::Picture) textures.Set(0, batch.textures[run.slot]);
            if (run.kind == Run::Kind::Mixed)
                for (uint32_t i = 0; i < batch.textureCount; ++i) textures.Set(i, batch.textures[i]);
            // The offset is in bytes: quad 10 starts at 10 * 6 * 4 = 240.
            glDrawElements(GL_TRIANGLES, GLsizei(run.quads * 6), GL_UNSIGNED_INT,
                           reinterpret_cast<void*>(size_t(run.first) * 6 * 4));
        }
    }
    glDisable(GL_SCISSOR_TEST);
}

// What covers much of the screen is drawn by itself: another program costs less than so many dots.
void InterfacePass::Split(const DrawList& list, const DrawList::Batch& batch) {
    constexpr float muchToDraw = 100 * 100;  // dots
    runs.clear();
    for (uint32_t quad = batch.firstQuad; quad < batch.firstQuad + batch.quads; ++quad) {
        const DrawVertex* corners = &list.vertices[size_t(quad) * 4];
        // Corners 0 and 2 are opposite. For a turned quad this is only the spread of one diagonal,
        // but the choice affects just the speed, as the mixed programs draw boxes and pictures
        // too.
        const Vec2 reach = glm::abs(corners[2].position - corners[0].position);
        const bool isLarge = reach.x * reach.y > muchToDraw, isBox = corners->slot == DrawVertex::box;
        const Run::Kind kind = !isLarge ? Run::Kind::Mixed : isBox ? Run::Kind::Box : Run::Kind::Picture;
        const uint32_t slot = kind == Run::Kind::Picture ? corners->slot : 0;
        // Only neighbours are joined, to keep the drawing order. The slot is 0 for all but
        // pictures, so that mixed quads with different textures share a run.
        if (runs.empty() || runs.back().kind != kind || runs.back().slot != slot) runs.push_back({kind, slot, quad, 0});
        ++runs.back().quads;
    }
}

Pipeline& InterfacePass::PipelineFor(const Run& run, uint32_t textureCount) {
    if (run.kind == Run::Kind::Box) return boxes;
    if (run.kind == Run::Kind::Picture) return pictures;
    // A batch with 3 textures takes the program for 4, and one with 5 to 8 the last; boxes alone
    // count no texture and take the first.
    return mixed[textureCount <= 2 ? 0 : textureCount <= 4 ? 1 : 2];
}

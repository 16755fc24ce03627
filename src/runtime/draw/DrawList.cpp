/*
 * Collects the interface's quads and groups them into batches without changing their order. A
 * DrawPiece holds one graphic in its own units, as runs of quads that share a texture.
 * DrawList::Add copies it, turned and scaled into place, and BatchFor picks the batch and texture
 * slot for each run. Each Clear, and each Add that draws, takes a new number from one counter
 * shared by all lists, so equal revisions mean equal content.
 */
#include "runtime/draw/DrawList.h"

void DrawPiece::Clear() {
    runs.clear();
    vertices.clear();
}

Box DrawPiece::Reach() const {
    if (empty()) return {};
    Box reach{vertices[0].position, vertices[0].position};
    for (const DrawVertex& vertex : vertices) {
        reach.min = glm::min(reach.min, vertex.position);
        reach.max = glm::max(reach.max, vertex.position);
    }
    return reach;
}

void DrawPiece::Quad(const Texture* texture, const DrawVertex (&corners)[4]) {
    // Only the last run is extended: going back to an earlier one would change what lies on top.
    if (runs.empty() || runs.back().texture != texture) runs.push_back({texture, 0});
    ++runs.back().quads;
    vertices.insert(vertices.end(), corners, corners + 4);
}

void DrawPiece::Quad(const Texture* texture, const Box& place, const Box& uv, Color color) {
    uint32_t packed = color.Packed();
    DrawVertex corners[4];
    corners[0] = {place.min, {uv.min.x, uv.max.y}, packed};
    corners[1] = {{place.min.x, place.max.y}, uv.min, packed};
    corners[2] = {place.max, {uv.max.x, uv.min.y}, packed};
    corners[3] = {{place.max.x, place.min.y}, uv.max, packed};
    Quad(texture, corners);
}

void DrawPiece::RoundBox(const Box& place, const BoxLook& look) {
    Vec2 center = place.center(), half = place.size() * 0.5f;
    float rim = look.soft + 1;  // room for the fading rim and for smooth edges
    DrawVertex vertex;
    vertex.edgeColor = look.edge.Packed();
    vertex.shape = {half, std::min({look.radius, half.x, half.y}), look.edgeWidth};
    vertex.soft = look.soft;
    vertex.slot = DrawVertex::box;
    DrawVertex corners[4];
    const Vec2 signs[4] = {{-1, -1}, {-1, 1}, {1, 1}, {1, -1}};
    for (int i = 0; i < 4; ++i) {
        corners[i] = vertex;
        // A box of 100 by 40 with soft 4 has half (50, 20) and rim 5, so its corners lie at (±55,
        // ±25) from the centre.
        corners[i].uv = signs[i] * (half + rim);
        corners[i].position = center + corners[i].uv;
        corners[i].color = (signs[i].y > 0 ? look.top : look.bottom).Packed();
    }
    Quad(nullptr, corners);
}

namespace {
uint64_t lastRevision = 0;
}

void DrawList::Clear() {
    revision = ++lastRevision;
    batches.clear();
    vertices.clear();
}

// Looks only at the last batch, to keep the drawing order. A new one starts when clip or material
// differ or when all eight texture places are taken; boxes take none. Call it before adding the
// run's vertices, since firstQuad comes from their number.
DrawList::Batch& DrawList::BatchFor(const Texture* texture, const Box& clip, const Material* material, uint32_t& slot) {
    auto starts = [&]() -> Batch& {
        Batch& batch = batches.emplace_back();
        batch.firstQuad = uint32_t(vertices.size() / 4);
        batch.clip = clip;
        batch.material = material;
        return batch;
    };
    bool fits = !batches.empty() && batches.back().clip == clip && batches.back().material == material;
    Batch* batch = fits ? &batches.back() : &starts();
    if (!texture) {
        slot = DrawVertex::box;
        return *batch;
    }
    for (slot = 0; slot < batch->textureCount; ++slot)
        if (batch->textures[slot] == texture) return *batch;
    if (batch->textureCount == texturesPerBatch) batch = &starts();
    slot = batch->textureCount++;
    batch->textures[slot] = texture;
    return *batch;
}

void DrawList::Add(const DrawPiece& piece, const Affine& place, const Box& clip, float alpha,
                   const Material* material) {
    if (piece.empty() || clip.empty() || alpha <= 0) return;
    revision = ++lastRevision;
    // Box measures are in pixels and grow with the place. The length of x stands for both
    // directions, so place is taken to scale them alike.
    float scale = glm::length(place.x);
    const DrawVertex* from = piece.vertices.data();
    for (const DrawPiece::Run& run : piece.runs) {
        uint32_t slot = 0;
        BatchFor(run.texture, clip, material, slot).quads += run.quads;
        size_t first = vertices.size();
        vertices.insert(vertices.end(), from, from + run.quads * 4);
        from += run.quads * 4;
        for (size_t i = first; i < vertices.size(); ++i) {
            DrawVertex& vertex = vertices[i];
            vertex.position = place(vertex.position);
            vertex.slot = slot;
            if (slot == DrawVertex::box) {
                // Scaled but not turned: the shader measures a turned box along the box's own
                // axes.
                vertex.uv *= scale;
                vertex.shape *= scale;
                vertex.soft *= scale;
            }
            if (alpha < 1) {
                // Alpha is the top byte: 200 at alpha 0.5 becomes 100, and the other three bytes
                // stay.
                auto fade = [alpha](uint32_t c) {
                    return (c & 0xFFFFFF) | uint32_t(float(c >> 24) * alpha + 0.5f) << 24;
                };
                vertex.color = fade(vertex.color);
                vertex.edgeColor = fade(vertex.edgeColor);
            }
        }
    }
}

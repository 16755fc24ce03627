#pragma once
#include <vector>

#include "runtime/base/Color.h"
#include "runtime/object/Shared.h"

class Texture;
class Material;

// One corner of a quad. A quad is either a piece of a texture or a rounded box that the shader draws.
struct DrawVertex {
    static constexpr uint32_t box = 255;  // in `slot`: no texture, a box

    Vec2 position;           // pixels, y up
    Vec2 uv;                 // of a box: pixels from its centre
    uint32_t color = ~0u;    // straight alpha, bytes r, g, b, a
    uint32_t edgeColor = 0;  // of a box
    Vec4 shape{0};           // of a box: half width, half height, corner radius, edge width
    float soft = 0;          // of a box: how far its rim fades, for shadows and glows
    uint32_t slot = 0;       // which of the batch's textures
};

// What one graphic draws, in its own units: kept until the graphic changes.
class DrawPiece {
public:
    struct Run {
        const Texture* texture;  // none for boxes
        uint32_t quads;
    };

    void Clear();
    bool empty() const { return vertices.empty(); }
    Box Reach() const;  // around all of it
    // Corners: lower left, upper left, upper right, lower right. `uv` holds a texture area, upper left first.
    void Quad(const Texture* texture, const Box& place, const Box& uv, Color color);
    void Quad(const Texture* texture, const DrawVertex (&corners)[4]);
    struct BoxLook {
        Color top, bottom;  // the fill runs from top to bottom
        Color edge = Color::Clear();
        float radius = 0, edgeWidth = 0, soft = 0;
    };
    void RoundBox(const Box& place, const BoxLook& look);

    std::vector<Run> runs;
    std::vector<DrawVertex> vertices;
};

// A plane's turn, size and place.
struct Affine {
    Vec2 x{1, 0}, y{0, 1}, at{0};

    Vec2 operator()(Vec2 p) const { return x * p.x + y * p.y + at; }
    Affine operator*(const Affine& inner) const {
        return {x * inner.x.x + y * inner.x.y, x * inner.y.x + y * inner.y.y, (*this)(inner.at)};
    }
    bool operator==(const Affine&) const = default;
};

// A whole frame of the interface, ready for the graphics card: quads in drawing order, in as few batches as
// their textures, clips and materials allow.
class DrawList {
public:
    static constexpr size_t texturesPerBatch = 8;

    struct Batch {
        uint32_t firstQuad = 0, quads = 0;
        Box clip;
        const Material* material = nullptr;  // none: the interface's own shader
        std::array<const Texture*, texturesPerBatch> textures{};
        uint32_t textureCount = 0;
    };

    void Clear();
    void Add(const DrawPiece& piece, const Affine& place, const Box& clip, float alpha = 1,
             const Material* material = nullptr);

    std::vector<Batch> batches;
    std::vector<DrawVertex> vertices;
    uint64_t revision = 0;  // no other list, and no other state of this one, has the same

private:
    Batch& BatchFor(const Texture* texture, const Box& clip, const Material* material, uint32_t& slot);
};

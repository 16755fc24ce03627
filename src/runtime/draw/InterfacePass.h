#pragma once
#include <array>

#include "runtime/draw/Pipeline.h"

class DrawList;
class TextureUnits;

// Draws lists of interface quads onto the current target.
class InterfacePass {
public:
    explicit InterfacePass(TextureUnits& textures);
    ~InterfacePass();

    // `flipped`: the target is a texture, whose rows start at the top.
    void Draw(const DrawList& list, IntPair size, bool flipped);
    // Only what lies in that box, which is cleared before.
    void DrawAnew(const DrawList& list, IntPair size, const Box& box);

private:
    void Draw(const DrawList& list, IntPair size, bool flipped, const Box& within);
    void Take(const DrawList& list);
    void NeedQuads(size_t quads);
    void SetClip(const Box& clip, IntPair size, bool flipped);

    TextureUnits& textures;
    std::array<Pipeline, 3> pipelines;  // for 2, 4 and 8 textures a batch
    uint32_t array = 0, vertices = 0, indices = 0;
    uint64_t taken = 0;  // the revision of the list that the card holds
    size_t indexedQuads = 0;
};

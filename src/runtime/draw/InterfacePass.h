#pragma once
#include <array>

#include "runtime/draw/DrawList.h"
#include "runtime/draw/Pipeline.h"

class RenderTexture;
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
    // Those boxes of a picture of the whole interface, onto a window of its size.
    void Lay(const RenderTexture& picture, const std::vector<Box>& boxes);

private:
    // Quads that one program draws.
    struct Run {
        enum class Kind { Mixed, Box, Picture } kind;
        uint32_t slot;  // of a picture: which of the batch's textures
        uint32_t first, quads;
    };
    void Draw(const DrawList& list, IntPair size, bool flipped, const Box& within);
    void Split(const DrawList& list, const DrawList::Batch& batch);
    Pipeline& PipelineFor(const Run& run, uint32_t textureCount);
    void Take(const DrawList& list);
    void NeedQuads(size_t quads);
    void SetClip(const Box& clip, IntPair size, bool flipped);

    TextureUnits& textures;
    std::array<Pipeline, 3> mixed;  // for 2, 4 and 8 textures a batch
    Pipeline boxes, pictures;
    Program lay;
    std::vector<Run> runs;  // of the present batch
    uint32_t array = 0, vertices = 0, indices = 0;
    uint64_t taken = 0;  // the revision of the list that the card holds
    size_t indexedQuads = 0;
};

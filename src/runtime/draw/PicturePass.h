#pragma once
#include <list>
#include <string>

#include "runtime/draw/Program.h"
#include "runtime/draw/RenderScene.h"

class TextureUnits;

// Holds a 3D picture while it is drawn, with smooth edges, and puts it onto its target with the effects of the
// camera: what is brighter than white shines over its edges (bloom), and what is out of focus blurs.
class PicturePass {
public:
    explicit PicturePass(TextureUnits& textures);
    ~PicturePass();

    void Begin(IntPair size, Color background);
    // `flipped`: the target is a texture, whose rows start at the top.
    void Finish(const View& view, uint32_t target, IntPair corner, bool flipped);

private:
    // What one size of picture needs; a few sizes are kept.
    struct Frame {
        IntPair size;
        uint32_t drawn = 0, color = 0, depth = 0;  // with several samples a pixel
        uint32_t resolved = 0, resolvedColor = 0, resolvedDepth = 0;
        uint32_t small[4] = {}, smallColor[4] = {};  // a quarter as wide: see Small

        explicit Frame(IntPair size);
        ~Frame();
        IntPair smallSize() const { return glm::max(size / 4, IntPair(1)); }
    };

    enum Small { First, Second, Glow, Soft };
    // Leaves a blurred small picture, of what is brighter than `above`.
    void Blur(const Frame& frame, float above, Small into);
    void Fill(uint32_t target);

    TextureUnits& textures;
    std::list<Frame> frames;  // the present one first
    Program shrink, blur, compose;
    uint32_t nothing = 0;
};

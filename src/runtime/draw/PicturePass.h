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
    // Where a finished picture goes.
    struct Goal {
        uint32_t frame;
        IntPair corner;
        bool isFlipped;  // a texture, whose rows start at the top
    };

    explicit PicturePass(TextureUnits& textures);
    ~PicturePass();

    // With so many of the area's dots, each way.
    void Begin(IntPair area, float sharpness, Color background);
    void Finish(const View& view, const Goal& goal);

private:
    // What one size of picture needs; a few sizes are kept.
    struct Frame {
        IntPair size;
        int samples;       // a pixel
        IntPair shown{0};  // how large it is on its target
        uint32_t drawn = 0, color = 0, depth = 0;
        uint32_t resolved = 0, resolvedColor = 0, resolvedDepth = 0;
        uint32_t small[2] = {}, smallColor[2] = {};  // a quarter as wide, or less

        Frame(IntPair size, int samples);
        ~Frame();
        IntPair smallSize() const { return glm::max(size / (samples ? 4 : 8), IntPair(1)); }
    };

    void Blur(const Frame& frame, const Program& first);
    void SetFocus(const Program& program, const Frame& frame, const View& view);
    void Lay(const Program& program, IntPair size, const Goal& goal, View::ColorGrading grading);
    void Shine(const Frame& frame, float strength, const Goal& goal);
    void Fill(uint32_t target);

    TextureUnits& textures;
    std::list<Frame> frames;  // the present one first
    Program shrink, blur, copy, glow, soften, focus;
    uint32_t nothing = 0;
};

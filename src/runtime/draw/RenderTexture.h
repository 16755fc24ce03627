#pragma once
#include "runtime/draw/Texture.h"

// A texture that the renderer paints: the stadium's big screen, a name on a shirt, a picture to save.
class RenderTexture : public Texture {
public:
    RenderTexture(std::string name, IntPair size) {
        this->name = std::move(name);
        width = size.x;
        height = size.y;
    }
    ~RenderTexture();

    IntPair size() const { return {width, height}; }

    mutable uint32_t frame = 0;  // the renderer's own note
};

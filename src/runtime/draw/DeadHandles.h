#pragma once
#include <cstdint>
#include <vector>

// What the graphics card still holds of things that are gone: the renderer frees it at its next frame, since
// a texture may end while no window is there.
struct DeadHandles {
    std::vector<uint32_t> textures, frames, buffers, arrays;

    static DeadHandles& Inst();
};

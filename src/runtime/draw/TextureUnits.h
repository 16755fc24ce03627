#pragma once
#include <array>
#include <cstdint>

#include "runtime/draw/Texture.h"

class RenderTexture;

// Puts textures where shaders find them, and brings their changed rows to the graphics card on the way.
class TextureUnits {
public:
    TextureUnits() { white.pixels.assign(4, 255); }

    void Set(uint32_t unit, const Texture* texture);  // none is white
    void Forget() { bound = {}; }                     // somebody else bound textures meanwhile

    void Bind(uint32_t unit, uint32_t handle);

    // Makes a render texture the target of what is drawn next.
    void Target(const RenderTexture& texture);
    void Shrink(const RenderTexture& texture);  // makes its mipmaps of what was drawn onto it

private:
    void Make(const Texture& texture);
    void Take(const Texture& texture);
    void Unpack(const Texture& texture);

    std::array<uint32_t, 24> bound{};
    Texture white{"white", 1, 1};
};

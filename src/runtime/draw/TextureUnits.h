#pragma once
#include <array>
#include <cstdint>

class Texture;
class RenderTexture;

// Puts textures where shaders find them, and brings their changed rows to the graphics card on the way.
class TextureUnits {
public:
    void Set(uint32_t unit, const Texture& texture);
    void Forget() { bound = {}; }  // somebody else bound textures meanwhile

    // Makes a render texture the target of what is drawn next.
    void Target(const RenderTexture& texture);

private:
    void Bind(uint32_t unit, uint32_t handle);
    void Make(const Texture& texture);
    void Take(const Texture& texture);
    void Unpack(const Texture& texture);

    std::array<uint32_t, 16> bound{};
};

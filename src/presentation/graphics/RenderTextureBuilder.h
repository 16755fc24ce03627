#pragma once
#include <string>

#include "runtime/draw/Texture.h"
#include "runtime/text/Font.h"

// Written words as textures, for what stands on uniforms and walls: in the middle, white on nothing.
class RenderTextureBuilder {
public:
    static constexpr int width = 512, height = 128;

    // A text that is too long for its scale is made to fit. Without a font it takes the default one.
    Shared<Texture> Build(const std::string& text, const Shared<Font>& font = {}) const { return Build(text, 1, font); }
    Shared<Texture> Build(const std::string& text, float scale, Shared<Font> font) const;

    Shared<Font> defaultFont = Font::Find("Bebas");
};

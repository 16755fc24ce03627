#pragma once
#include <string>
#include <string_view>
#include <vector>

#include "runtime/base/Math.h"
#include "runtime/object/Shared.h"

// A picture as the graphics card will hold it. Its pixels wait here until the renderer takes them, so
// that nothing of the interface needs a window.
class Texture {
public:
    enum class Format { Rgba, Alpha };

    Texture() = default;
    Texture(std::string name, int width, int height, Format format = Format::Rgba);
    Texture(const Texture&) = delete;
    Texture& operator=(const Texture&) = delete;
    ~Texture();

    // Takes another size; its pixels are lost. Nothing happens when it has that size already.
    void Resize(int width, int height);
    // Rows from `top` to `bottom` changed and must be taken again.
    void Changed(int top, int bottom);
    static inline uint32_t changes = 0;  // of all textures
    void Changed() { Changed(0, height); }

    std::string name;
    int width = 0, height = 0;
    Format format = Format::Rgba;
    bool smooth = true, repeats = false;
    bool mipmaps = false;         // for pictures that are shown much smaller than they are
    std::vector<uint8_t> pixels;  // rows from the top; RGBA is premultiplied
    // Instead of them a picture of the content has this: it is unpacked into the graphics card when it is first drawn.
    std::string_view packed;

    // The renderer's own notes.
    mutable uint32_t handle = 0;
    mutable int changedTop = 0, changedBottom = 0;
};

// A part of a texture with a name. Its border tells which margins keep their size when it is stretched.
struct Sprite {
    std::string name;
    Shared<Texture> texture;
    Box area;      // in the texture, 0 to 1, min is the upper left corner
    Vec2 size{0};  // in units of the 1280×720 screen
    Vec2 pivot{0.5f};
    Vec4 border{0};  // left, bottom, right, top, in the same units
};

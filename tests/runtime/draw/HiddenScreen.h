#pragma once
#include "runtime/draw/DrawList.h"
#include "runtime/draw/RenderTexture.h"
#include "runtime/draw/Renderer.h"
#include "runtime/draw/Window.h"

// A small hidden window to draw on, and its pixels.
struct HiddenScreen {
    static constexpr int width = 64, height = 48;
    Window window{{.place = {.size = {width, height}}, .hidden = true}};
    Renderer renderer;
    std::vector<uint8_t> pixels;

    void Show(const DrawList& list, Color background = Color::Hex(0)) {
        renderer.Begin(window.size(), background);
        renderer.Draw(list);
        pixels = renderer.Pixels();
    }
    // Counted as the interface does: y up.
    uint32_t At(int x, int y) const {
        const uint8_t* p = &pixels[(size_t(height - 1 - y) * width + x) * 4];
        return uint32_t(p[0] << 16 | p[1] << 8 | p[2]);
    }
};

inline constexpr Box everywhere{{0, 0}, {10000, 10000}};

/*
 * Paints the quads of a DrawPiece into an array of colours in memory, so that tests can measure
 * text without a screen. Paint walks the runs and blends each quad over what is already there; Ink
 * and At then read the result, and Save writes it as a PNG. Callers count y upwards from the
 * bottom, while the rows are stored from the top down.
 */
#pragma once
#include <png.h>

#include "runtime/draw/DrawList.h"
#include "runtime/draw/Texture.h"

// A piece of text painted on a ground as the screen would show it, pixel for pixel.
class PaintedText {
public:
    PaintedText(int width, int height, Color ground) : width(width), height(height), pixels(width * height, ground) {}

    void Paint(const DrawPiece& piece, float pixelsPerUnit, Vec2 at = Vec2(0)) {
        // Counts on across the runs, because the piece keeps the vertices of all runs in one
        // array: after a run of 3 quads the next one starts at vertex 12.
        size_t quad = 0;
        for (const DrawPiece::Run& run : piece.runs)
            for (uint32_t i = 0; i < run.quads; ++i, ++quad)
                PaintQuad(*run.texture, &piece.vertices[quad * 4], at, pixelsPerUnit);
    }
    // How much of a box differs from the ground's colour, 0 to 1 for each pixel, summed.
    float Ink(int left, int bottom, int right, int top) const {
        // The ground's colour is read from the top left pixel, so nothing may be painted there.
        // Only green is compared.
        float sum = 0;
        for (int y = bottom; y < top; ++y)
            for (int x = left; x < right; ++x) sum += std::abs(At(x, y).g - pixels.front().g);
        return sum;
    }
    const Color& At(int x, int y) const { return pixels[size_t(height - 1 - y) * width + x]; }
    void Save(const char* file) const {
        std::vector<uint8_t> bytes;
        for (const Color& color : pixels)
            for (float part : {color.r, color.g, color.b}) bytes.push_back(uint8_t(part * 255 + 0.5f));
        png_image image{};
        image.version = PNG_IMAGE_VERSION;
        image.width = width;
        image.height = height;
        image.format = PNG_FORMAT_RGB;
        png_image_write_to_file(&image, file, 0, bytes.data(), 0, nullptr);
    }

private:
    void PaintQuad(const Texture& page, const DrawVertex* corners, Vec2 at, float pixelsPerUnit) {
        // Corner 0 is the bottom left and corner 2 the top right. The texture's rows run
        // downwards, so its smallest uv belongs to corner 1, the top left, and its largest to
        // corner 3.
        Vec2 min = corners[0].position * pixelsPerUnit + at, max = corners[2].position * pixelsPerUnit + at;
        Vec2 uvMin = corners[1].uv, uvMax = corners[3].uv;
        for (int y = std::max(0, int(std::lround(min.y))); y < std::min<int>(height, std::lround(max.y)); ++y)
            for (int x = std::max(0, int(std::lround(min.x))); x < std::min<int>(width, std::lround(max.x)); ++x) {
                // Samples at the middle of the pixel, which keeps the spot inside the quad's part
                // of the page.
                Vec2 part = (Vec2(x, y) + 0.5f - min) / (max - min);
                Vec2 spot{uvMin.x + (uvMax.x - uvMin.x) * part.x, uvMax.y + (uvMin.y - uvMax.y) * part.y};
                spot *= Vec2(page.width, page.height);
                float coverage = page.pixels[size_t(spot.y) * page.width + size_t(spot.x)] / 255.0f;
                Color color = Mix(Unpacked(corners[0].color), Unpacked(corners[1].color), part.y);
                Color& below = pixels[size_t(height - 1 - y) * width + x];
                below = Mix(below, color.WithAlpha(1), coverage * color.a);
            }
    }
    // Red is the lowest byte and alpha the highest: 0x80FF0000 is blue at about half strength.
    static Color Unpacked(uint32_t c) {
        return {(c & 255) / 255.0f, (c >> 8 & 255) / 255.0f, (c >> 16 & 255) / 255.0f, (c >> 24) / 255.0f};
    }

    int width, height;
    std::vector<Color> pixels;
};

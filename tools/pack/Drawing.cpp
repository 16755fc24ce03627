/*
 * Turns the bytes of an SVG or a PNG into packed pixels and a size in units. Both kinds end up on
 * an ARGB32 cairo surface, which Taken copies into RGBA order before it is packed. What cairo or
 * librsvg reports as a failure becomes an Error. ToBytes and FromBytes are a pair: one appends the
 * size to the packed picture, the other cuts it off again.
 */
#include "tools/pack/Drawing.h"

#include <librsvg/rsvg.h>

#include <cmath>
#include <cstring>
#include <memory>

#include "runtime/base/Error.h"

namespace {
template <auto end>
struct Ends {
    template <class T>
    void operator()(T* thing) const {
        end(thing);
    }
};
using Surface = std::unique_ptr<cairo_surface_t, Ends<cairo_surface_destroy>>;
using Pen = std::unique_ptr<cairo_t, Ends<cairo_destroy>>;
using Svg = std::unique_ptr<RsvgHandle, Ends<g_object_unref>>;

// Cairo hands out a failed surface instead of null, so its status is looked at first. A pixel is
// one number in the machine's byte order, which is why shifts pick the channels: 0x80402010 gives
// red 0x40, green 0x20, blue 0x10 and alpha 0x80. Colours stay multiplied by alpha, as cairo keeps
// them.
Picture Taken(cairo_surface_t* surface) {
    if (auto status = cairo_surface_status(surface)) throw Error(cairo_status_to_string(status));
    cairo_surface_flush(surface);
    Picture picture(cairo_image_surface_get_width(surface), cairo_image_surface_get_height(surface));
    const unsigned char* row = cairo_image_surface_get_data(surface);
    uint8_t* to = picture.pixels.data();
    // Cairo may pad its rows, so the source moves on by the stride and not by width * 4.
    for (int y = 0; y < picture.height; ++y, row += cairo_image_surface_get_stride(surface))
        for (int x = 0; x < picture.width; ++x, to += 4) {
            uint32_t argb;
            std::memcpy(&argb, row + x * 4, 4);
            to[0] = uint8_t(argb >> 16);
            to[1] = uint8_t(argb >> 8);
            to[2] = uint8_t(argb);
            to[3] = uint8_t(argb >> 24);
        }
    return picture;
}

void CheckSize(double width, double height) {
    // Written as a negation so that NaN fails too.
    if (!(width >= 1 && height >= 1)) throw Error("has no size. Give its <svg> a width and a height.");
    if (std::max(width, height) > Picture::longestSide)
        throw Error("is over " + std::to_string(Picture::longestSide) + " pixels long. Make it smaller.");
}

Drawing DrawSvg(const std::string& bytes, float scale) {
    GError* error = nullptr;
    Svg svg(rsvg_handle_new_from_data(reinterpret_cast<const guint8*>(bytes.data()), bytes.size(), &error));
    auto check = [&] {
        if (!error) return;
        std::string text = error->message;
        g_error_free(error);
        throw Error("is no good SVG: " + text);
    };
    // Past this point the handle is usable and `error` is null, as the rendering call needs it.
    check();
    double width = 0, height = 0;
    rsvg_handle_get_intrinsic_size_in_pixels(svg.get(), &width, &height);
    CheckSize(width * scale, height * scale);

    // Whole pixels, so that no side is half there.
    int across = int(std::lround(width * scale)), down = int(std::lround(height * scale));
    Surface surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, across, down));
    Pen pen(cairo_create(surface.get()));
    // 10.4 units at scale 2 are 20.8, so 21 pixels: the drawing is stretched by 21 / 10.4 to fill
    // them, while its size stays 10.4.
    cairo_scale(pen.get(), across / width, down / height);
    RsvgRectangle whole{0, 0, width, height};
    rsvg_handle_render_document(svg.get(), pen.get(), &whole, &error);
    check();
    return {Taken(surface.get()).Pack(), {width, height}};
}

Drawing TakePng(const std::string& bytes, float scale) {
    std::string_view left = bytes;
    // Cairo takes a plain function, which can't capture: `left` comes in through the pointer and
    // shrinks by what was read. Asking for more than is left is an error.
    auto read = [](void* from, unsigned char* to, unsigned int size) {
        auto& left = *static_cast<std::string_view*>(from);
        if (left.size() < size) return CAIRO_STATUS_READ_ERROR;
        std::memcpy(to, left.data(), size);
        left.remove_prefix(size);
        return CAIRO_STATUS_SUCCESS;
    };
    Surface png(cairo_image_surface_create_from_png_stream(read, &left));
    if (auto status = cairo_surface_status(png.get()))
        throw Error(std::string("is no good PNG: ") + cairo_status_to_string(status));
    int width = cairo_image_surface_get_width(png.get()), height = cairo_image_surface_get_height(png.get());
    CheckSize(width, height);
    // A picture without transparency comes without alpha: painting it brings all kinds into one form.
    Surface surface(cairo_image_surface_create(CAIRO_FORMAT_ARGB32, width, height));
    Pen pen(cairo_create(surface.get()));
    cairo_set_source_surface(pen.get(), png.get(), 0, 0);
    cairo_paint(pen.get());
    // 200×100 pixels at scale 2 stand as 100×50 units.
    return {Taken(surface.get()).Pack(), Vec2(width, height) / scale};
}
}  // namespace

Drawing Drawing::Make(const std::string& file, const std::string& bytes, float scale) {
    return file.ends_with(".png") ? TakePng(bytes, scale) : DrawSvg(bytes, scale);
}

std::string Drawing::ToBytes() const { return packed + std::string(reinterpret_cast<const char*>(&size), sizeof size); }

Drawing Drawing::FromBytes(std::string bytes) {
    Drawing drawing;
    if (bytes.size() < sizeof size) throw Error("a drawn picture is damaged: remove the folder build/drawn");
    // The size check above keeps this unsigned difference from wrapping around.
    size_t end = bytes.size() - sizeof size;
    std::memcpy(&drawing.size.x, &bytes[end], sizeof size);
    bytes.resize(end);
    drawing.packed = std::move(bytes);
    return drawing;
}

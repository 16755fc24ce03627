"""Turns drawings into moving pictures: SVG frames become JPEG, and a clip is written that the game plays.

A clip is one little-endian file: "REXFILM1", width, height, pictures a second, number of pictures (4 bytes each), then
for each picture and last for the sound its place and size (8 and 8 bytes); then all of them. The sound is OGG."""
import ctypes as c
import struct
from functools import lru_cache

RSVG, CAIRO, JPEG, OBJECT = (
    c.CDLL(name) for name in ('librsvg-2.so.2', 'libcairo.so.2', 'libturbojpeg.so.0', 'libgobject-2.0.so.0')
)
RATE = 30
BGRX, HALF_COLOUR = 3, 2  # how cairo lays out a pixel; how finely JPEG keeps colours


class Box(c.Structure):
    _fields_ = [(name, c.c_double) for name in ('x', 'y', 'width', 'height')]


for function in (
    RSVG.rsvg_handle_new_from_data,
    CAIRO.cairo_image_surface_create,
    CAIRO.cairo_create,
    CAIRO.cairo_image_surface_get_data,
    JPEG.tjInitCompress,
):
    function.restype = c.c_void_p


@lru_cache(1)
def picture(svg, width, height, quality=80):
    """The JPEG of a drawing. While a scene stands still, it is drawn once."""
    svg = svg.encode()
    error = c.c_void_p()
    drawing = c.c_void_p(RSVG.rsvg_handle_new_from_data(svg, c.c_size_t(len(svg)), c.byref(error)))
    surface = c.c_void_p(CAIRO.cairo_image_surface_create(1, width, height))
    pen = c.c_void_p(CAIRO.cairo_create(surface))
    page = Box(0, 0, width, height)
    if not drawing or not RSVG.rsvg_handle_render_document(drawing, pen, c.byref(page), c.byref(error)):
        raise ValueError('a frame can\'t be drawn')
    CAIRO.cairo_surface_flush(surface)
    pixels = c.c_void_p(CAIRO.cairo_image_surface_get_data(surface))
    packer, out, size = c.c_void_p(JPEG.tjInitCompress()), c.POINTER(c.c_ubyte)(), c.c_ulong()
    JPEG.tjCompress2(packer, pixels, width, 0, height, BGRX, c.byref(out), c.byref(size), HALF_COLOUR, quality, 0)
    jpeg = c.string_at(out, size.value)
    JPEG.tjFree(out)
    JPEG.tjDestroy(packer)
    CAIRO.cairo_destroy(pen)
    CAIRO.cairo_surface_destroy(surface)
    OBJECT.g_object_unref(drawing)
    return jpeg


def clip(pictures, width, height, sound):
    parts = pictures + [sound]
    head = struct.pack('<8s4I', b'REXFILM1', width, height, RATE, len(pictures))
    at, index = len(head) + 16 * len(parts), []
    for part in parts:
        index.append(struct.pack('<2Q', at, len(part)))
        at += len(part)
    return b''.join([head] + index + parts)

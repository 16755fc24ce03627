"""The texture of a kit; the head's panel is a texture of its own. Player.glsl knows where head and jersey lie.

Each panel is a flat view of a part in centimetres, so it is drawn like a pattern.

A mapping takes the corners and the normals of triangles and gives the uv of the corners.
"""
from dataclasses import dataclass
from typing import Callable

import numpy as np

SIZE = 1024
HEAD_RADIUS = 0.09  # the head is unrolled like a label from a tin of this radius


@dataclass
class Panel:
    pixels: tuple  # left, top, width, height
    window: tuple  # left, bottom, right, top
    view: Callable  # x, y, z to across, up

    def __call__(self, corners, normals):
        seen = np.stack(self.view(*np.moveaxis(corners, -1, 0)), -1) * 100
        (left, bottom, right, top), size = self.window, np.array(self.pixels[2:])
        pixel = (seen - (left, top)) / (right - left, bottom - top) * size
        return (np.clip(pixel, 2, size - 2) + self.pixels[:2]) / SIZE


def _front(x, y, z):
    return -x, y


def _back(x, y, z):
    return x, y


def _side(x, y, z):
    return z, y


def _half(x, y, z):
    return abs(x), y


def _around(x, y, z):
    return -np.sign(x.sum(-1, keepdims=True)) * np.arctan2(abs(x), z) * HEAD_RADIUS, y


PANELS = {
    'head': Panel((0, 0, 640, 320), (-28.5, -17, 28.5, 11.5), _around),
    'cap': Panel((640, 0, 128, 96), (-10, 0, 10, 15), _front),
    'helmet': Panel((640, 96, 128, 96), (-10, 0, 10, 15), _front),
    'glove': Panel((768, 0, 128, 192), (-12, -3, 16, 30), _side),
    'pocket': Panel((896, 0, 128, 192), (-12, -3, 16, 30), _side),
    'jersey front': Panel((0, 320, 512, 352), (-45, 99, 45, 161), _front),
    'jersey back': Panel((512, 320, 512, 352), (-45, 99, 45, 161), _back),
    'trousers front': Panel((0, 672, 128, 352), (0, 8, 28, 110), _half),
    'trousers back': Panel((128, 672, 128, 352), (0, 8, 28, 110), _half),
    'trousers side': Panel((256, 672, 128, 352), (-15, 8, 15, 110), _side),
    'sock': Panel((384, 672, 32, 352), (-8, 50, 8, 92), _side),
    'bat': Panel((448, 672, 32, 352), (-4, -8, 4, 82), _side),
    'protector': Panel((480, 672, 288, 352), (-24, 96, 24, 156), _front),
    'cleat': Panel((768, 672, 256, 128), (-9, -1, 23, 15), _side),
    'belt': Panel((768, 800, 256, 48), (-18, 102, 18, 108), _front),
    'shin guard': Panel((768, 848, 96, 176), (-9, 30, 9, 90), _back),
}
SWATCHES = 'under dyed hat brim helmet belt gear steel pad'.split()  # dyed is white, and takes the colour of its item


def swatch_pixels(name):
    row, place = divmod(SWATCHES.index(name), 8)
    return 640 + 48 * place, 192 + 64 * row, 48, 64


def swatch(name):
    left, top, width, height = swatch_pixels(name)
    return lambda corners, normals: np.full((len(corners), 3, 2), (left + width / 2, top + height / 2)) / SIZE


def facing(*choices):
    """Of (direction, mapping), each triangle takes the one that it faces most."""

    def mapping(corners, normals):
        best = np.argmax([normals @ direction for direction, _ in choices], axis=0)
        return np.array([each(corners, normals) for _, each in choices])[best, np.arange(len(best))]

    return mapping

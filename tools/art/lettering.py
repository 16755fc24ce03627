"""Words as outlines in the display face of the game, so that a picture looks the same on every machine."""
from functools import lru_cache

import freetype

from pen import path, written

FONT = '/usr/share/fonts/opentype/bebas-neue/BebasNeue-Bold.otf'
READING = '/usr/share/fonts/truetype/lato/Lato-Regular.ttf'  # for a line below them
CAPITALS = 0.7  # height of a capital, of the size

_face = lru_cache(None)(freetype.Face)


@lru_cache(None)
def _letter(c, font=FONT):
    """The lines around a letter, each closed, and how far it is to the next one, in units of the font."""
    face = _face(font)
    face.load_char(c, freetype.FT_LOAD_NO_SCALE)
    lines = []

    def begin(*points):
        lines.append([])
        step('M')(*points)

    def step(command):
        return lambda *points: lines[-1].append((command, [(p.x, p.y) for p in points[:-1]]))

    face.glyph.outline.decompose(None, begin, step('L'), step('Q'), step('C'))
    for line in lines:
        if line[-1] == ('L', line[0][1]):
            line.pop()  # Z leads there
    return lines, face.glyph.advance.x


def width(text, size, spacing=0):
    return sum(_letter(c)[1] * size / _face(FONT).units_per_EM + spacing for c in text.upper()) - spacing


def outline(text, x, y, size, spacing=0, font=FONT):
    """The path of a line of text that begins at x on the baseline y."""
    scale = size / _face(font).units_per_EM
    drawn = ''
    for c in text.upper() if font == FONT else text:
        lines, far = _letter(c, font)
        for line in lines:
            for command, points in line:
                drawn += command + ' '.join(f'{written(x + a * scale)} {written(y - b * scale)}' for a, b in points)
            drawn += 'Z'
        x += far * scale + spacing
    return drawn


def words(text, x, y, size, fill, spacing=0, **more):
    """Text whose middle is x, y."""
    return path(outline(text, x - width(text, size, spacing) / 2, y + size * CAPITALS / 2, size, spacing), fill, **more)

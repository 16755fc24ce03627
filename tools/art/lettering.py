"""Words as outlines in the display face of the game, so that a picture looks the same on every machine."""
import logging
from functools import lru_cache

from fontTools.pens.svgPathPen import SVGPathPen
from fontTools.pens.transformPen import TransformPen
from fontTools.ttLib import TTFont

from pen import path, written

FONT = '/usr/share/fonts/opentype/bebas-neue/BebasNeue-Bold.otf'
READING = '/usr/share/fonts/truetype/lato/Lato-Regular.ttf'  # for a line below them
CAPITALS = 0.7  # height of a capital, of the size

logging.getLogger('fontTools').setLevel(logging.ERROR)  # it warns of the odd date in one font's head


@lru_cache(None)
def _font(file=FONT):
    font = TTFont(file)
    return font.getGlyphSet(), font.getBestCmap(), font['head'].unitsPerEm


def width(text, size, spacing=0):
    glyphs, names, em = _font()
    return sum(glyphs[names[ord(c)]].width * size / em + spacing for c in text.upper()) - spacing


def outline(text, x, y, size, spacing=0, font=FONT):
    """The path of a line of text that begins at x on the baseline y."""
    glyphs, names, em = _font(font)
    pen = SVGPathPen(glyphs, ntos=written)
    scale = size / em
    for c in text.upper() if font == FONT else text:
        glyph = glyphs[names[ord(c)]]
        glyph.draw(TransformPen(pen, (scale, 0, 0, -scale, x, y)))
        x += glyph.width * scale + spacing
    return pen.getCommands()


def words(text, x, y, size, fill, spacing=0, **more):
    """Text whose middle is x, y."""
    return path(outline(text, x - width(text, size, spacing) / 2, y + size * CAPITALS / 2, size, spacing), fill, **more)

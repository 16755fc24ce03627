"""Draws the textures of kits and faces as SVG, panel by panel (see layout.py). Lengths are centimetres, y runs up."""
import clubs
import lettering
from body import SLEEVE
from faces import IRISES, SKINS
from layout import PANELS, SIZE, swatch_pixels
from palette import CHALK, COOL_SHADE, LAMP, mix
from pen import circle, ellipse, group, path, rect, stroke, tag
from skeleton import ARM, SHOULDER
from wardrobe import UMPIRES

HOME, AWAY, DARK, LEATHER, WOOD = '#F3EBDB', '#B4BDC6', '#1B2430', '#A9642F', '#E2B476'
BRISTLES = '#2E2420'


def _fill(colour):
    return rect(-200, -200, 400, 400, colour)


def _both(*drawing):
    return group(*drawing) + group(*drawing, transform='scale(-1 1)')


def _soft(*drawing, opacity=1):
    return group(*drawing, filter='url(#soft)', opacity=opacity)


def _upright(drawing, x, y, scale=1):
    """For what was drawn with y running down."""
    return group(drawing, transform=f'translate({x} {y}) scale({scale} {-scale})')


def _folds(*folds):
    """Each a thin sickle of shade: from, bent towards, to, thickness."""
    sickles = (f'M{a} {b}Q{c} {d} {e} {f}Q{c + w} {d - w} {a} {b}Z' for a, b, c, d, e, f, w in folds)
    return path(''.join(sickles), COOL_SHADE, opacity=0.13)


def _lettered(text, y, size, fill, edge):
    outline = lettering.words(text, 0, 0, size, edge, size * 0.05, stroke=edge, stroke_width=0.5 + size * 0.03)
    return _upright(outline + lettering.words(text, 0, 0, size, fill, size * 0.05), 0, y)


class Kit:
    """The colours of a kit, by its number."""

    def __init__(self, number):
        self.side = 'umpire' if number == UMPIRES else ('away', 'home')[number % 10]
        umpires = {'id': 0, 'name': 'Umpires', 'color': '#1F2A3A', 'color2': '#AFC0CB'}
        self.club = next((club for club in clubs.SIDES if club['id'] == number // 10), umpires)
        self.main, self.second = self.club['color'], self.club['color2']
        self.under = mix(self.main, COOL_SHADE, 0.42)
        self.trousers = {'home': HOME, 'umpire': '#6C7682'}.get(self.side, AWAY)
        self.jersey = {'home': HOME, 'away': self.main, 'umpire': '#2B3B52'}[self.side]
        self.sleeve = {'home': self.main, 'away': mix(self.main, COOL_SHADE, 0.28)}.get(self.side, self.jersey)
        self.piped = self.side != 'umpire'
        self.letters, self.edge = (self.main, self.second) if self.side == 'home' else (self.second, self.under)


def _jersey(c, front):
    def round_the_sleeve(back_from_hem, colour, width):
        middle, way = (SHOULDER + ARM[:, 1] * (SLEEVE - back_from_hem))[:2] * 100, ARM[:2, 0] * 8.5
        return stroke('M{:.2f} {:.2f}L{:.2f} {:.2f}'.format(*(middle - way), *(middle + way)), colour, width)

    drawing = _fill(c.jersey) + _both(
        path('M6 161L7.5 154C13 150 18.5 144 20.6 135.5L23 128L46 118V161Z', c.sleeve),
        round_the_sleeve(0.018, c.second, 1.3),
        _folds((4, 106, 5, 111, 8, 117, 1.6), (10, 106, 11.5, 112, 15.5, 120, 1.8), (19, 134, 15, 128, 10, 125, 1.4)),
        _soft(rect(-2, 100, 22, 7.6, COOL_SHADE), ellipse(20.5, 133, 2, 5, COOL_SHADE), opacity=0.22),
    )
    if not front:
        return drawing + rect(-9, 155.5, 18, 9, c.under)  # the game writes name and number
    drawing += path('M-8 161V154Q-5 148 0 145Q5 148 8 154V161Z', c.under)
    placket = stroke('M1.5 145V100', c.letters, 0.45) if c.piped else ''
    drawing += _both(stroke('M7.6 155Q5 148.5 0 145', c.letters, 1.2), placket)
    drawing += ''.join(circle(0, y, 0.55, c.letters) for y in (142, 127, 120, 113))
    if c.side != 'umpire':
        word = c.club['name' if c.side == 'home' else 'town']
        drawing += _lettered(word, 135, min(12, 23 / lettering.width(word, 1)), c.letters, c.edge)
    return drawing


def _trousers(c):
    cloth = _fill(c.trousers) + _soft(rect(-30, 102, 60, 9, COOL_SHADE), opacity=0.2)
    seam = mix(c.trousers, COOL_SHADE, 0.25)
    front = _folds((2, 86, 8, 88, 14, 95, 1.6), (3, 82, 9, 82, 15, 87, 1.3), (10, 47, 15, 43, 21, 46, 1.4))
    back = _folds((2, 86, 8, 82, 16, 85, 2), (9, 55, 15, 52, 21, 56, 1.6), (10, 50, 15, 48, 21, 49, 1.4))
    return {
        'trousers front': cloth + front + stroke('M1.6 103V92Q1.5 89.5 0 89', seam, 0.35),
        'trousers back': cloth + back + stroke('M4.5 98.5H12', seam, 0.8) + stroke('M0 103V85', seam, 0.5),
        'trousers side': cloth + (rect(-1.1, 0, 2.2, 110, c.second) + rect(-0.7, 0, 1.4, 110, c.main)) * c.piped,
    }


def _eye(iris, line):
    shape = 'M1.9-0.35C2.4 1.15 4.5 1.25 5.35-0.05C4.6-1.05 2.8-1.1 1.9-0.35Z'
    return (
        path(shape, '#FBF5EC')
        + ellipse(3.5, 0, 0.86, 0.9, iris)
        + circle(3.5, 0.02, 0.47, '#17120F')
        + path('M1.75-0.45C2.2 1.45 4.7 1.55 5.7-0.1C4.5 0.7 2.6 0.75 1.75-0.45Z', line)
    )


def _head(skin, stubble, eye_black, iris):
    shade, line = mix(skin, '#5A2418', 0.42), mix(BRISTLES, '#17120F', 0.4)
    drawing = _fill(skin) + _soft(
        _both(ellipse(3.4, 0.7, 2.4, 1.3, shade), ellipse(5.6, -3.6, 2.2, 1.5, mix(skin, '#D8402A', 0.25))),
        path('M-1.9-4.7Q0-6.2 1.9-4.7Q0-4-1.9-4.7Z', shade),
        path('M-14-7Q-9-12 0-13.2Q9-12 14-7Q12-15 0-16Q-12-15-14-7Z', shade),
        opacity=0.42,
    )
    # What a razor has left: it shows on a bald head, and softens the edge of all other hair.
    scalp = 'M-.1 6.6Q4 6.7 6.4 6Q8.8 5.2 10 2L11-1H12.6L13.4 1.4H16L18-1Q20-5.4 24.6-6.5H33V16H-.1Z'
    drawing += _soft(_both(path(scalp, BRISTLES)), opacity=0.42)
    jaw = 'M-.1-13.4H6Q12-11.5 12.6-6V-1H11.2Q10-5.6 5-5.9Q2.5-4.9-.1-5.2Z'
    if stubble:
        drawing += _soft(_both(path(jaw, BRISTLES)), opacity=0.25)
    if eye_black:
        drawing += _both(stroke('M2.7-2.2L5.4-2', DARK, 0.85))
    drawing += _both(
        _eye(iris, line),
        path('M1.4 1.65L1.5 2.65Q4.2 3.45 6.1 2.1Q4 2.4 1.4 1.65Z', line),
        stroke('M1.3-1.2Q1.5-2.6 2-3.7', shade, 0.3, opacity=0.3),
        ellipse(0.85, -4.55, 0.5, 0.22, shade),
        ellipse(15, -1.6, 0.6, 1.3, shade, opacity=0.5),
    )
    drawing += circle(-3.2, 0.3, 0.2, '#FFFFFF') + circle(3.8, 0.3, 0.2, '#FFFFFF')
    drawing += path('M-2-7.3Q0-8.9 2-7.3Z', mix(skin, '#B0483A', 0.35))
    return drawing + path('M-2.7-6.8Q0-7.5 2.7-6.8Q0-8.05-2.7-6.8Z', mix(shade, '#2A100C', 0.5))


def _gear(c):
    lace, seam = mix(LEATHER, CHALK, 0.5), mix(LEATHER, DARK, 0.55)
    laces = stroke('M-8.5 21Q-3 26.5 4 25L12.5 19.5', lace, 0.6, stroke_dasharray='0.9 1.4')
    web = path('M6.3 12L6.3 25L11 21L8.6 11Z', mix(LEATHER, DARK, 0.3))
    fingers = stroke('M1.4 9L2 27M-1.2 9L-2 27M-3.6 9L-5.6 24', seam, 0.45)
    mark = _upright(clubs.glyph(c.club), 0, 8.4, 0.13) if c.side != 'umpire' else ''
    ribs = ''.join(f'M0 {y}H7L20 {y + 3}' for y in (108, 116, 124, 132))
    return {
        'cap': _fill(c.main) + _both(stroke('M6.3 3Q6 11 0 13.8', c.under, 0.2)) + mark,
        'helmet': _fill(c.main) + group(mark, transform='translate(0 0.6)'),
        'glove': _fill(LEATHER) + web + fingers + laces + rect(-12, -3, 30, 5, seam),
        'pocket': _fill(LEATHER) + _soft(ellipse(2.5, 14, 5.5, 6.5, seam), opacity=0.7) + laces,
        'bat': _fill(WOOD) + rect(-5, -4, 10, 25, DARK) + rect(-5, 33, 10, 1.4, c.main),
        'protector': _fill(c.under)
        + _both(stroke(ribs + 'M7 100V132', DARK, 0.7), stroke('M0 140H8L18 146', c.second, 1.5)),
        'shin guard': _fill(c.under) + stroke('M-9 38.5H9M-9 51H9', DARK, 1.2) + stroke('M0 57V80', c.second, 1.4),
        'cleat': _fill(DARK)
        + path('M-9-1H23V2.4Q12 1 4 1.7L-9 2.6Z', CHALK if c.side != 'umpire' else DARK)
        + stroke('M-5 5H8.5', c.second, 1.3)
        + stroke('M5.5 10.6l-1-1M8 8.6l-.8-1M10.6 7.4l-.6-.9', CHALK, 0.5),
    }


def _sheet(width, height, panels, *pieces):
    for name, drawing in panels.items():
        (x, y, across, down), (left, bottom, right, top) = PANELS[name].pixels, PANELS[name].window
        box = f'{left} {-top} {right - left} {top - bottom}'
        view = dict(x=x, y=y, width=across, height=down, viewBox=box, preserveAspectRatio='none')
        pieces += (tag('svg', group(drawing, transform='scale(1 -1)'), **view),)
    blur = tag('filter', tag('feGaussianBlur', stdDeviation=0.7), id='soft', x=-0.3, y=-0.3, width=1.6, height=1.6)
    return tag('svg', blur, *pieces, xmlns='http://www.w3.org/2000/svg', width=width, height=height)


def face(skin, stubble, eye_black, light_eyes):
    drawing = _head(SKINS[skin], stubble, eye_black, IRISES[3 if light_eyes else 0])
    return _sheet(*PANELS['head'].pixels[2:], {'head': drawing})


def kit(number):
    c = Kit(number)
    stripes = rect(-9, 63, 18, 1.5, c.second) + rect(-9, 66, 18, 1.5, c.second)
    panels = {
        'jersey front': _jersey(c, True),
        'jersey back': _jersey(c, False),
        'sock': _fill(c.main) + stripes,
        'belt': _fill(c.under)
        + _both(rect(8, 100, 1.3, 10, c.trousers))
        + rect(-2, 103.3, 4, 3, 'none', 0.4, stroke=mix(LAMP, CHALK, 0.5), stroke_width=0.6),
        **_trousers(c),
        **_gear(c),
    }
    swatches = {
        **dict.fromkeys(('hat', 'helmet'), c.main),
        **dict.fromkeys(('under', 'belt', 'gear'), c.under),
        'brim': c.second if c.side == 'home' else c.under,
        'dyed': '#FFFFFF',
        'steel': '#C9D2D8',
        'pad': DARK,
    }
    ground = rect(0, 0, SIZE, SIZE, c.under)  # from afar, panels run into what lies around them
    return _sheet(SIZE, SIZE, panels, ground, *(rect(*swatch_pixels(name), dye) for name, dye in swatches.items()))

"""Player cards in layers: ground, portrait, footer, frame; then the plate, stitches, condition and tags.

Six grades, each a material of the ballpark, told by its stitches as well as by its colours.
"""
import math
from dataclasses import dataclass

from icons import icon
from lettering import width, words
from palette import CHALK, IDLE, INK, LAMP, MIST, NIGHT, OUTLINE, RED, SKY, mix
from pen import circle, clip, document, ellipse, glow, gradient, path, place, rect, stroke
from shapes import home_plate

DARK = '#0C1722'
THREAD = '#3A5264'  # a stitch that is not yet earned


@dataclass(frozen=True)
class Grade:
    name: str
    line: str
    art: str
    edge: str

    @property
    def ground(self):
        if self.name == 'lights':
            return gradient((0, '#3C3096'), (0.5, '#5A46C4'), (1, '#1B1547'), x2=0.1)
        return gradient((0, mix(self.art, self.line, 0.25)), (0.55, self.art), (1, self.edge), x2=0.2)

    @property
    def metal(self):
        return gradient((0, self.line), (0.35, self.art), (0.7, self.edge), (1, self.art), x2=0.35)


GRADES = (
    Grade('clay', '#F0AC80', '#B5613D', '#6E3524'),
    Grade('turf', '#8BDDAA', '#2E8559', '#17483A'),
    Grade('slate', '#A6D0F2', '#4173A6', '#24405F'),
    Grade('chalk', '#FFFFFF', '#C9D2D8', '#7C8B98'),
    Grade('brass', '#FFDF92', '#D39528', '#7A4C10'),
    Grade('lights', '#E6DCFF', '#6551CF', '#241C5C'),
)


@dataclass(frozen=True)
class Size:
    name: str
    width: int
    height: int
    border: int
    radius: int
    footer: int  # height of the footer on its left side, where it is lowest
    plate: int
    stitch: float
    tag: int

    @property
    def inside(self):
        """The card within its frame."""
        b = self.border
        return rect(b, b, self.width - 2 * b, self.height - 2 * b, '#FFF', round(self.radius - b * 0.7, 1))


LARGE = Size('large', 196, 274, 4, 14, 64, 54, 7.5, 34)
SMALL = Size('small', 120, 168, 3, 10, 36, 37, 5.6, 26)


# The materials, on a grid 188 wide and 266 high.


def clay(grade):
    return ''.join(
        circle(160, 271, 40 + i * 30, 'none', stroke=grade.edge, stroke_opacity=0.35, stroke_width=3) for i in range(9)
    )


def turf(grade):
    return ''.join(
        path(f'M{i * 38 - 60} 266L{i * 38 + 20} 0h38L{i * 38 - 22} 266Z', grade.line, fill_opacity=0.13)
        for i in range(0, 7, 2)
    )


def slate(grade):
    return ''.join(
        rect(column * 40 - 5, row * 40 - 8, 36, 36, grade.edge, 4, fill_opacity=0.28 if (row + column) % 3 else 0.1)
        for row in range(7)
        for column in range(5)
    )


def chalk(grade):
    return stroke(
        ''.join(f'M{20 + i * 46} 266L{120 + i * 46} 0' for i in range(4)), '#FFFFFF', 5, opacity=0.75
    ) + stroke('M-20 60L210 170', '#FFFFFF', 5, opacity=0.5)


def brass(grade):
    def tip(angle):
        return f'{98 + 330 * math.cos(math.radians(angle))} {138 + 330 * math.sin(math.radians(angle))}'

    return ''.join(
        path(f'M98 138L{tip(angle)}L{tip(angle + 7)}Z', grade.line, fill_opacity=0.34) for angle in range(-170, 10, 15)
    )


def lights(grade):
    beams = ''.join(
        path(f'M{x - 6} 12L{x + side * 150} 266H{x + side * 20}L{x + 6} 12Z', '#FFF3D0', fill_opacity=0.16)
        for x, side in ((30, 1), (169, -1))
    )
    bulbs = ''.join(circle(110 + x * 10, 11 + y * 9, 3.3, '#FFF6DE') for x in range(-3, 3) for y in (0, 1))
    return (
        beams + bulbs + ellipse(107, 14, 78, 42, glow((0, '#FFE7B0', 0.75), (0.35, '#FFD58A', 0.25), (1, '#FFD58A', 0)))
    )


MATERIALS = {draw.__name__: draw for draw in (clay, turf, slate, chalk, brass, lights)}


# Layers


def ground(size, grade):
    scale = (size.width - 2 * size.border) / 188
    art = rect(0, 0, size.width, size.height, grade.ground) + place(
        MATERIALS[grade.name](grade), size.border, size.border, scale
    )
    return rect(0, 0, size.width, size.height, grade.metal, size.radius) + clip(art, size.inside)


def sheen(size, grade):
    """Light that falls across the two rarest cards."""
    w, h = size.width, size.height
    bands = ((0.02, 0.18, 0.11), (0.25, 0.04, 0.08))
    return clip(
        ''.join(
            path(f'M{w * x} {h}L{w * (x + .6)} 0h{w * wide}L{w * (x + wide)} {h}Z', grade.line, fill_opacity=opacity)
            for x, wide, opacity in bands
        ),
        size.inside,
    )


def frame(size, grade):
    """The edge of the card, to lie over a portrait."""
    b = size.border
    return rect(
        b / 2, b / 2, size.width - b, size.height - b, 'none', size.radius - b / 2, stroke=grade.metal, stroke_width=b
    )


def footer(size, grade, height):
    """The dark ground of the name, with its line rising to the right."""
    rise, b, w = round(size.footer * 0.17), size.border, size.width
    slant = f'M0 {rise + 2}L{w} 2'
    return clip(
        path(f'{slant}V{height}H0Z', DARK) + stroke(slant, grade.line, 2.5 if size is LARGE else 2),
        rect(b, -20, w - 2 * b, height + 20 - b, '#FFF', round(size.radius - b * 0.7, 1)),
    )


def footer_height(size):
    return size.footer + round(size.footer * 0.17) + 2


def plate(size, grade):
    """The ground of overall and position."""
    return home_plate(size.plate / 2, 1, size.plate - 2, fill=DARK, stroke=grade.line, stroke_width=1.8)


def stitches(size, count):
    """As many stitches as the card's grade, in its colour, on a thread for six."""
    height, gap = size.stitch, size.stitch * 1.25
    half, y = height * 0.3, height * 0.5 + 1
    thread = stroke(f'M1 {y}H{gap * 6.4}', THREAD, max(1, height * 0.14))
    marks = ''.join(
        stroke(
            f'M{gap * (i + .6) - half} 1.5L{gap * (i + .6) + half} {y}L{gap * (i + .6) - half} {height + .5}',
            GRADES[count - 1].line if i < count else THREAD,
            height * 0.28,
        )
        for i in range(6)
    )
    return thread + marks


def stitches_size(size):
    return round(size.stitch * 8 + 2), round(size.stitch + 3)


CONDITIONS = ((RED, 180), ('#A9683C', 135), ('#4B6A80', 90), ('#3E8E63', 45), ('#2E9E62', 0))


def condition(colour, turn):
    return document(
        24, 24, circle(12, 12, 11, colour, stroke=CHALK, stroke_width=1.5), icon('arrow', 12, 12, 15, turn=turn)
    )


def tag_icon(name, colour, sign='#FFFFFF'):
    return document(28, 28, rect(1, 1, 26, 26, colour, 7, stroke=CHALK, stroke_width=1.5), icon(name, 14, 14, 18, sign))


def label(text, size=19, colour=LAMP, ink=INK):
    wide = round(width(text, size, 1) + 14)
    return document(wide, 24, rect(0, 0, wide, 24, colour, 6) + words(text, wide / 2, 12, size, ink, 1))


def tags():
    return {
        'tag-new': label('New'),
        'tag-live': label('Live', colour=RED, ink='#FFFFFF'),
        'tag-lock': tag_icon('lock', '#31506A'),
        'tag-train': tag_icon('train', '#2A7F55'),
        'tag-upgrade': tag_icon('upgrade', LAMP, INK),
        'tag-no-trade': tag_icon('no-trade', '#5B4A70'),
        'tag-motion': tag_icon('run', '#3B3488'),
        'tag-trait': tag_icon('skill', '#1F6F8C'),
    }


# States


def halo(size, colour):
    """The frame of a chosen card, 10 units larger on every side."""
    w, h, r = size.width, size.height, size.radius
    ring = rect(6.5, 6.5, w + 7, h + 7, 'none', r + 3.5, stroke=colour, stroke_width=3)
    return document(
        w + 20,
        h + 20,
        rect(2.5, 2.5, w + 15, h + 15, 'none', r + 9, stroke=colour, stroke_width=5, stroke_opacity=0.2) + ring,
    )


def badge(name, colour):
    return document(30, 30, circle(15, 15, 13, colour, stroke=DARK, stroke_width=2), icon(name, 15, 15, 18, INK))


def back(size):
    w, h, b = size.width, size.height, size.border + 1
    grass = rect(b, b, w - 2 * b, h - 2 * b, gradient((0, '#1F5F4B'), (1, '#0F3A2E')), size.radius - 3)
    diamond = path('M60 26L104 84 60 142 16 84Z', 'none', stroke=CHALK, stroke_opacity=0.35, stroke_width=3)
    sign = home_plate(60, 62, 40, fill=CHALK) + words('3', 60, 84, 34, '#14503F')
    return rect(0, 0, w, h, GRADES[4].metal, size.radius) + grass + place(diamond + sign, 0, 0, w / 120)


def empty(size):
    w, h = size.width, size.height
    return document(
        w,
        h,
        rect(
            1.5,
            1.5,
            w - 3,
            h - 3,
            NIGHT,
            size.radius,
            fill_opacity=0.6,
            stroke=OUTLINE,
            stroke_width=2,
            stroke_dasharray='7 7',
        ),
        icon('plus', w / 2, h * 0.44, 30, MIST),
    )


def skill_mark(count):
    return document(
        14 * count + 10,
        22,
        rect(0, 0, 14 * count + 10, 22, '#3B3488', 6),
        *(icon('skill', 12 + 14 * i, 11, 15, '#E6DCFF') for i in range(count)),
    )


def enhancement(value):
    """The ground of "+3": warmer with every step."""
    colour = mix('#C9D2D8', LAMP, min(1, value / 5)) if value <= 5 else mix(LAMP, '#F07F62', (value - 5) / 5)
    return document(38, 24, rect(0.75, 0.75, 36.5, 22.5, colour, 6, stroke=DARK, stroke_width=1.5))


ENHANCED = (CHALK, LAMP, '#FF9468')  # the light of an enhanced card, from its first levels to its last


def enhanced_line(size, tier):
    """A line of light along the inside of the frame."""
    inset, colour = size.border + 0.5, ENHANCED[tier - 1]
    box = inset, inset, size.width - 2 * inset, size.height - 2 * inset, 'none', size.radius - size.border
    soft = rect(*box, stroke=colour, stroke_width=2 + 2 * tier, stroke_opacity=0.2)
    return clip(soft, size.inside) + rect(*box, stroke=colour, stroke_width=0.6 + 0.4 * tier)


def sparks(size, tier):
    """More of them with every tier, all beside the face."""
    places = ((0.13, 0.55, 4), (0.86, 0.6, 3), (0.52, 0.09, 3.5), (0.2, 0.4, 2.5), (0.68, 0.14, 2.5), (0.78, 0.5, 4.5))

    def spark(x, y, r):
        x, y, r = x * size.width, y * size.height, r * 1.5 * size.width / 120
        points = f'M{x} {y - r}Q{x} {y} {x + r} {y}Q{x} {y} {x} {y + r}Q{x} {y} {x - r} {y}Q{x} {y} {x} {y - r}Z'
        return circle(x, y, r * 1.3, glow((0, ENHANCED[tier - 1], 0.7), (1, ENHANCED[tier - 1], 0))) + path(points, '#FFF')

    return ''.join(spark(*each) for each in places[: 2 * tier])


def by_size(size):
    """What the large and the small card have each for themselves."""
    box = size.width, size.height
    drawn = {
        'back': document(*box, back(size)),
        'empty': empty(size),
        'selected': halo(size, LAMP),
        'compared': halo(size, SKY),
        'shade': document(*box, rect(0, 0, *box, NIGHT, size.radius, fill_opacity=0.62)),
    }
    drawn.update({f'stitches-{count}': document(*stitches_size(size), stitches(size, count)) for count in range(7)})
    drawn.update({f'sheen-{number}': document(*box, sheen(size, GRADES[number - 1])) for number in (5, 6)})
    for tier in (1, 2, 3):
        drawn[f'line-{tier}'] = document(*box, enhanced_line(size, tier))
        drawn[f'sparks-{tier}'] = document(*box, sparks(size, tier))
    for number, grade in enumerate(GRADES, 1):
        high = footer_height(size)
        drawn.update(
            {
                f'ground-{number}': document(*box, ground(size, grade)),
                f'frame-{number}': document(*box, frame(size, grade)),
                f'footer-{number}': document(size.width, high, footer(size, grade, high)),
                f'plate-{number}': document(size.plate, round(size.plate * 1.28), plate(size, grade)),
            }
        )
    return {f'{size.name}-{name}': drawing for name, drawing in drawn.items()}


def sprites():
    """The names in capitals are those that cards ask for by themselves."""
    return {
        **tags(),
        **by_size(LARGE),
        **by_size(SMALL),
        'selected': badge('check', LAMP),
        'compared': badge('swap', SKY),
        'hold': document(
            52, 52, circle(26, 26, 26, DARK, opacity=0.75), circle(26, 26, 21, 'none', stroke=IDLE, stroke_width=5)
        ),
        **{f'condition-{state}': condition(*look) for state, look in enumerate(CONDITIONS)},
        **{f'C_L_ICON_SKILL_00{count}': skill_mark(count) for count in (1, 2, 3)},
        **{f'C_L_R_TAG_00{value}': enhancement(value) for value in range(1, 11)},
    }


def borders():
    """Footers grow upwards for a title line."""
    return {
        f'{size.name}-footer-{number}': [0, size.radius, 0, round(size.footer * 0.17) + 5]
        for size in (LARGE, SMALL)
        for number in range(1, 7)
    }

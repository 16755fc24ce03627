"""The pack that is opened on the whole screen, in two pieces: the strip that is torn off, and the rest."""
from cards import DARK, GRADES, LARGE, back
from goods import PACKS, beams
from icons import icon
from lettering import words
from palette import CHALK, LAMP, LAMP_LIGHT, NIGHT, NIGHT_DEEP, mix
from pen import circle, clip, document, glow, gradient, group, path, polygon, rect, stroke
from shapes import home_plate

WIDE, HIGH, TEAR = 320, 450, 62
FOIL = 'M6 0H314L308 26Q314 225 308 424L314 450H6L12 424Q6 225 12 26Z'


def seam(x, bend):
    """A ball's stitches down one side."""
    at = [(x + bend * (1 - (2 * i / 22 - 1) ** 2), 70 + 340 * i / 22) for i in range(23)]
    return stroke(''.join(f'M{a - 7:.1f} {b - 4:.1f}L{a:.1f} {b:.1f}L{a + 7:.1f} {b - 4:.1f}' for a, b in at), LAMP, 2, opacity=0.5)


def crimped(metal, ink):
    """The sealed ends, the dotted line to tear along, and the light on the foil."""
    crimp = ''.join(f'M{x} {y}v16' for x in range(16, 310, 8) for y in (4, 430))
    bands = ''.join(rect(0, y, WIDE, 26, metal) for y in (0, 424))
    perforation = path(f'M10 {TEAR}H310', stroke=CHALK, stroke_opacity=0.5, stroke_width=1.5, stroke_dasharray='6 6')
    shine = path('M196 0H258L92 450H30ZM272 0H286L120 450H106Z', '#FFFFFF', fill_opacity=0.08)
    folds = gradient((0, '#000', 0.4), (0.09, '#FFF', 0.12), (0.2, '#000', 0), (0.85, '#000', 0), (1, '#000', 0.45), x2=1, y2=0)
    return bands + stroke(crimp, ink, 2, opacity=0.35) + perforation + shine + rect(0, 0, WIDE, HIGH, folds)


def plain():
    """A gift, or whatever else no shelf holds."""
    field = gradient((0, '#2A7A5C'), (0.4, '#1B5A47'), (1, '#0C2F28'), x2=0.4)
    return (
        rect(0, 0, WIDE, HIGH, field)
        + circle(160, 205, 170, glow((0, LAMP_LIGHT, 0.4), (1, LAMP_LIGHT, 0)))
        + path('M160 92L272 204 160 316 48 204Z', stroke=CHALK, stroke_opacity=0.3, stroke_width=3)
        + seam(52, -22)
        + seam(268, 22)
        + home_plate(160, 146, 118, fill=DARK, stroke=LAMP, stroke_width=6)
        + words('3', 160, 198, 92, CHALK)
        + words('Rexball', 160, 350, 62, CHALK, 3)
        + words('Player cards', 160, 394, 21, LAMP, 5)
        + crimped(GRADES[4].metal, NIGHT_DEEP)
    )


def sold(grade_number, sign, name):
    """As its tile in the shop shows it."""
    grade = GRADES[grade_number - 1]
    field = gradient((0, mix(grade.art, grade.line, 0.25)), (0.5, grade.art), (1, grade.edge))
    return (
        rect(0, 0, WIDE, HIGH, field)
        + beams(160, 190, 12, 420, grade.line, 0.2)
        + circle(160, 190, 170, glow((0, grade.line, 0.35), (1, grade.line, 0)))
        + home_plate(160, 98, 172, fill=NIGHT, stroke=grade.line, stroke_width=7)
        + icon(sign, 160, 186, 110, grade.line)
        + path('M0 318L320 300V374L0 392Z', NIGHT, fill_opacity=0.9)
        + group(words(name, 160, 346, 62, CHALK, 3), transform='rotate(-3 160 346)')
        + words('Rexball 3', 160, 407, 21, CHALK, 5)
        + crimped(gradient((0, grade.line), (1, grade.art), x2=1, y2=0), grade.edge)
    )


def _piece(print_, edge, overlap):
    teeth = [(x, TEAR + overlap + (3 if x % 16 else -3)) for x in range(0, WIDE + 1, 8)]
    foil = clip(print_, path(FOIL, '#FFF'))
    return clip(foil, path(polygon([(0, edge), *teeth, (WIDE, edge)]), '#FFF'))


def strip(print_):
    return _piece(print_, 0, 1)


def body(print_):
    return _piece(print_, HIGH, 0)


def pieces(name, print_):
    return {
        f'{name}-strip': document(WIDE, TEAR + 6, strip(print_)),
        f'{name}-body': document(WIDE, HIGH, body(print_)),
    }


def sealed():
    """Each is named as its tile in `Goods`."""
    drawn = pieces('plain', plain())
    for name, looks in PACKS.items():
        drawn |= pieces(f'pack-{name}', sold(*looks))
    return drawn


def sprites():
    return {'card-back': document(LARGE.width, LARGE.height, back(LARGE))}

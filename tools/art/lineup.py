"""The lineup screens: the field that a formation stands on."""
from palette import CHALK
from pen import clip, document, ellipse, gradient, path, polygon, rect, stroke
from shapes import home_plate

WIDE, HIGH = 828, 560


def diamond():
    """Seen from high behind home plate, and dark enough for cards and words to stand on it."""
    middle, home, reach, rise = WIDE / 2, 505, 250, 150
    bases = [(middle - reach, home - rise), (middle, home - 2 * rise), (middle + reach, home - rise)]
    foul = home - middle * rise / reach
    fair = f'M{middle} {home}L0 {foul}V96Q{middle} -70 {WIDE} 96V{foul}Z'
    stripes = ''.join(rect(x, 0, 46, HIGH, '#FFFFFF', opacity=0.035) for x in range(23, WIDE, 92))
    dirt = ellipse(middle, home - 165, 318, 190, '#6E4630')
    infield = [(middle, home - 30), (middle - 196, home - rise), (middle, home - 268), (middle + 196, home - rise)]
    field = (
        rect(0, 0, WIDE, HIGH, '#102D29')
        + path(fair, gradient((0, '#17493A'), (1, '#21634A')), stroke='#5A3C2B', stroke_width=14)
        + clip(stripes + dirt, path(fair, '#FFFFFF'))
        + path(polygon(infield), '#21634A', stroke='#21634A', stroke_width=14, stroke_linejoin='round')
        + ellipse(middle, home - 4, 84, 48, '#6E4630')
        + ellipse(middle, home - 178, 38, 22, '#6E4630')
        + rect(middle - 9, home - 183, 18, 4, CHALK, 1)
        + stroke(f'M0 {foul}L{middle} {home}L{WIDE} {foul}', CHALK, 2.5, opacity=0.7)
        + ''.join(path(polygon([(x - 13, y), (x, y - 8), (x + 13, y), (x, y + 8)]), CHALK) for x, y in bases)
        + home_plate(middle, home - 6, 18, fill=CHALK)
        + rect(0, 0, WIDE, HIGH, '#08121B', opacity=0.2)
    )
    return document(WIDE, HIGH, clip(field, rect(0, 0, WIDE, HIGH, '#FFFFFF', 14)))


def sprites():
    return {'diamond': diamond()}

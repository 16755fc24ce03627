"""What the box about one card shows besides the card."""
from palette import CHALK
from pen import circle, document, gradient, path, stroke


def ring():
    return document(84, 84, circle(42, 42, 37.5, 'none', stroke='#FFFFFF', stroke_width=8))


def field():
    """A ballpark from above, with home plate at the bottom."""
    grass = path('M270 424L14 168Q110 14 270 14T526 168Z', gradient((0, '#1B5440'), (1, '#24704F')))
    dirt = path('M270 424L128 282Q170 170 270 170T412 282Z', '#8A5438', fill_opacity=0.85)
    lawn = path('M270 398L184 312 270 226 356 312Z', '#24704F')
    lines = stroke('M14 168L270 424 526 168', CHALK, 2, opacity=0.55)
    bases = ''.join(path(f'M{x} {y - 7}l7 7-7 7-7-7Z', CHALK) for x, y in ((170, 312), (270, 212), (370, 312)))
    return document(540, 440, grass, dirt, lawn, lines, bases, circle(270, 312, 14, '#8A5438'))


def sprites():
    return {'ring': ring(), 'field': field()}

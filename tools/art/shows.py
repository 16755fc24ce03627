"""Light for the moments when something is won: rays, a halo, a ring, sparks. All white, for the screens to dye."""
from math import cos, radians, sin
from random import Random

from palette import CHALK, CLAY, LAMP, LAMP_DARK, LAMP_LIGHT, NIGHT, RAISED, RED, SKY
from pen import circle, document, glow, gradient, path, place, polygon, rect, stroke

WHITE = '#FFFFFF'
RAYS = 12  # animations/RaysTurn.xml turns them by one


def _at(degrees, distance, middle=200):
    return middle + distance * cos(radians(degrees)), middle + distance * sin(radians(degrees))


def rays():
    fading = glow((0, WHITE, 1), (0.45, WHITE, 0.4), (1, WHITE, 0), cx=200, cy=200, r=200, gradientUnits='userSpaceOnUse')
    angles = [ray * 360 / RAYS for ray in range(RAYS)]
    return document(400, 400, path(''.join(polygon([(200, 200), _at(a - 7, 205), _at(a + 7, 205)]) for a in angles), fading))


def halo():
    return document(128, 128, circle(64, 64, 64, glow((0, WHITE, 1), (0.35, WHITE, 0.5), (0.7, WHITE, 0.12), (1, WHITE, 0))))


def ring():
    return document(256, 256, circle(128, 128, 128, glow((0.7, WHITE, 0), (0.93, WHITE, 0.35), (0.965, WHITE, 1), (1, WHITE, 0))))


def sparks():
    chance = Random(3)
    spark = path('M0 -10Q1.2 -1.2 10 0Q1.2 1.2 0 10Q-1.2 1.2 -10 0Q-1.2 -1.2 0 -10Z', WHITE)
    places = [_at(i * 360 / 26 + chance.uniform(-5, 5), chance.uniform(115, 188)) for i in range(26)]
    return document(400, 400, *(place(spark, x, y, chance.uniform(0.3, 0.95)) for x, y in places))


def plate():
    """Home plate, for a number that matters."""
    outline = 'M22 8H158Q172 8 172 22V112Q172 119 167 124L98 190Q90 197 82 190L13 124Q8 119 8 112V22Q8 8 22 8Z'
    edge = gradient((0, LAMP_LIGHT), (0.5, LAMP), (1, LAMP_DARK))
    return document(180, 204, path(outline, gradient((0, RAISED), (1, NIGHT)), stroke=edge, stroke_width=7))


def stamp():
    """The mark of a rubber stamp: a check in a ring of stitches."""
    stitches = circle(48, 48, 36.5, 'none', stroke=WHITE, stroke_width=3, stroke_dasharray='2.5 5.14')
    return document(96, 96, circle(48, 48, 44, 'none', stroke=WHITE, stroke_width=5), stitches, stroke('M31 49l12 12 23 -25', WHITE, 9))


def trophy():
    """The champion's cup, in brass, lit from the upper right."""
    brass = gradient((0, '#9A5F12'), (0.3, LAMP_DARK), (0.62, LAMP_LIGHT), (0.74, '#FFF0C8'), (1, LAMP_DARK), x2=1, y2=0)
    handles = stroke('M84 58H44Q26 58 28 84Q33 142 106 156M276 58H316Q334 58 332 84Q327 142 254 156', LAMP_DARK, 15)
    stem = path('M158 214H202Q196 262 232 288H128Q164 262 158 214Z', brass)
    bowl = path('M76 34H284Q290 196 180 226Q70 196 76 34Z', brass)
    seams = stroke('M157 86Q178 116 157 146M203 86Q182 116 203 146', RED, 5, stroke_dasharray='1 8')
    ball = circle(180, 116, 42, CHALK, stroke='#9A5F12', stroke_width=4)
    foot = rect(112, 284, 136, 18, brass, 6), rect(88, 300, 184, 62, gradient((0, RAISED), (1, NIGHT)), 8)
    return document(360, 400, handles, stem, bowl, rect(66, 20, 228, 22, brass, 11), ball, seams, *foot,
                    rect(134, 317, 92, 28, brass, 4), rect(74, 358, 212, 18, brass, 7))


def confetti():
    """None touches an edge, so that sheets of it can fall one after the other."""
    chance = Random(7)
    colours = LAMP, LAMP_LIGHT, LAMP, CHALK, SKY, CLAY
    return document(640, 720, *(
        place(rect(-6, -3, 12, chance.uniform(3, 7), chance.choice(colours)), chance.uniform(10, 630),
              chance.uniform(10, 710), chance.uniform(0.6, 1.15), chance.uniform(0, 180)) for _ in range(70)))


def sprites():
    return {draw.__name__: draw() for draw in (rays, halo, ring, sparks, plate, stamp, trophy, confetti)}

"""The icons of skills, in the order of tools/league/growth_tables.py: a sign on a gem in the colour of who can have it."""
from math import cos, radians, sin

from icons import icon
from palette import CHALK, NIGHT_DEEP, mix
from pen import document, gradient, path, polygon

BATTER, PITCHER, COMMON = '#2A9F68', '#2F84C0', '#7058DC'
SIGNS = (
    (BATTER, 'bat home-run eye steal swing base run'),
    (PITCHER, 'zone fire dumbbell snow shield pitch mound'),
    (COMMON, 'glove target bolt diamond'),
)


def hexagon(radius, fill, **look):
    corners = ((40 + radius * sin(radians(turn)), 40 - radius * cos(radians(turn))) for turn in range(0, 360, 60))
    return path(polygon(corners), fill, stroke_linejoin='round', **look)


def gem(colour, sign):
    light, dark = mix(colour, '#FFFFFF', 0.6), mix(colour, NIGHT_DEEP, 0.6)
    rim = gradient((0, light), (1, colour))
    return document(
        80,
        80,
        hexagon(36, rim, stroke=rim, stroke_width=6),
        hexagon(32, gradient((0, colour), (1, dark)), stroke=dark, stroke_width=2.5),
        icon(sign, 40, 42, 38, dark),
        icon(sign, 40, 40, 38, CHALK),
    )


def sprites():
    gems = (gem(colour, sign) for colour, signs in SIGNS for sign in signs.split())
    return {f'skill-{number}': drawing for number, drawing in enumerate(gems, 1)}

"""Where the fielders stand, at every ground."""
import math
import sys
from pathlib import Path

from club_tables import GROUNDS
from table import cell, table

sys.path.append(str(Path(__file__).resolve().parents[1] / 'art'))
from palette import CHALK, LAMP  # noqa: E402
from pen import circle, document, path  # noqa: E402

TEXTS, ADVICE = 831000, 831100  # a formation adds its group
PITCHER, CATCHER = (0, 18.44), (0, -1.3)
HOLDING_FIRST, HOLDING_THIRD = (18.4, 19.5), (-18.6, 24)

# Degrees from centre field toward first base, and metres from home plate: 1B, 2B, 3B and SS, then LF, CF and RF.
# Outfielders play half a metre deeper for each metre that their wall is deeper than USUAL_WALL.
INFIELD = (35, 32), (12, 38.5), (-33, 32.5), (-12, 38.5)
OUTFIELD = (-27, 88), (0, 95), (27, 88)
USUAL_WALL = 106, 122, 106


def moved(spots, degrees=0, metres=0):
    return [(angle + degrees, depth + metres) for angle, depth in spots]


WATCHING = 99  # a home run; nobody calls for it
# group: name, icon, infield, outfield, and whether the basemen hold runners on first and on third
FORMATIONS = {
    1: ('Straight away', 'Default', INFIELD, OUTFIELD, 1, 1),
    2: ('Double-play depth', 'DoublePlay', [(35, 30.5), (11, 37), (-33, 30.5), (-11, 37)], OUTFIELD, 1, 1),
    3: ('Infield in', 'InfieldIn', [(36, 27), (14, 33), (-36, 27), (-14, 33)], moved(OUTFIELD, 0, -5), 1, 0),
    4: ('Bunt defense', 'Bunt', [(35, 22), (20, 35), (-35, 21), (-10, 38)], OUTFIELD, 0, 0),
    5: ('Shift right', 'ShiftRight', [(38, 32.5), (18, 39.5), (-29, 32.5), (-7, 39.5)], moved(OUTFIELD, 4), 1, 1),
    6: ('Shift left', 'ShiftLeft', [(31, 30.5), (7, 39.5), (-37, 32.5), (-18, 39.5)], moved(OUTFIELD, -4), 1, 1),
    7: ('No doubles', 'Deep', [(37, 32.5), (13, 39.5), (-36, 33.5), (-13, 39.5)], moved(OUTFIELD, 0, 4), 1, 1),
    8: ('Outfield in', 'Shallow', INFIELD, moved(OUTFIELD, 0, -5), 1, 1),
    WATCHING: ('Watching it go', 'Default', [(33, 37), (14, 45), (-32, 37), (-14, 45)], moved(OUTFIELD, 0, 8), 0, 0),
}

GOOD_FOR = {
    1: 'Everybody in his usual place.',
    2: 'A step closer, to turn a ground ball into two outs.',
    3: 'Keeps the runner on third. More ground balls get through.',
    4: 'The corners charge: a bunt finds them there.',
    5: 'Against a left-handed batter who pulls the ball.',
    6: 'Against a right-handed batter who pulls the ball.',
    7: 'Deep, and close to the lines. Short hits fall in.',
    8: 'Catches short flies, and throws home sooner. Long ones go over.',
}


def place(angle, depth):
    return round(depth * math.sin(math.radians(angle)), 1), round(depth * math.cos(math.radians(angle)), 1)


def walls(ground):
    """Behind each outfielder."""
    return 0.6 * ground['left'] + 0.4 * ground['center'], ground['center'], 0.6 * ground['right'] + 0.4 * ground['center']


def formations(league):
    def row(club, order, group):
        _, icon, infield, outfield, holds_first, holds_third = FORMATIONS[group]
        behind = zip(outfield, walls(club['ground']), USUAL_WALL)
        outfield = [(angle, depth + (wall - usual) / 2) for (angle, depth), wall, usual in behind]
        spots = PITCHER, CATCHER, *(place(*spot) for spot in [*infield, *outfield])
        names = 100 * club['id'] + group, GROUNDS + club['id'], group, TEXTS + group, icon
        numbers = (number for spot in spots for number in spot)
        return *names, *numbers, order, holds_first, *HOLDING_FIRST, holds_third, *HOLDING_THIRD

    return table(
        'TID:id stadiumTID:ref:Stadium groupTID:int formNameTID:ref:String mapIcon:sprite:Formation '
        + ''.join(f'x{role}:float z{role}:float ' for role in 'P C 1B 2B 3B SS LF CF RF'.split())
        + 'orderNo:int runner1B:int xFB:float zFB:float runner3B:int xTB:float zTB:float',
        (row(club, order, group) for club in league.clubs for order, group in enumerate(FORMATIONS, 1)),
    )


def names():
    called = [(TEXTS + group, each[0]) for group, each in FORMATIONS.items()]
    return table('stringID:id szString:text', called + [(ADVICE + group, cell(words)) for group, words in GOOD_FOR.items()])


def picture(group):
    """The fielders from above. Whoever has left his usual place is marked, and drawn farther from it than he is."""
    scale, farther = 0.56, 1.6

    def drawn(spots):
        return [(44 + scale * x, 66 - scale * z) for x, z in (place(*spot) for spot in spots)]

    field = path('M44 66L1.6 23.6A60 60 0 0 1 86.4 23.6Z', '#2F7D4F') + path('M44 66L25 47A27 27 0 0 1 63 47Z', '#C07F52')
    field += path('M44 64L34.5 54.5 44 45 53.5 54.5Z', '#3A9160')
    _, _, infield, outfield, *_ = FORMATIONS[group]
    for (x, y), (usual_x, usual_y) in zip(drawn([*infield, *outfield]), drawn([*INFIELD, *OUTFIELD])):
        has_moved = (x, y) != (usual_x, usual_y)
        x, y = usual_x + farther * (x - usual_x), usual_y + farther * (y - usual_y)
        field += circle(x, y, 3.4, LAMP if has_moved else CHALK, stroke='#0C1924', stroke_width=1.2)
    return document(88, 68, field)


def pictures():
    icons = {each[1]: group for group, each in FORMATIONS.items() if group != WATCHING}
    return {f'art/Formation/{icon}.svg': picture(group) for icon, group in icons.items()}

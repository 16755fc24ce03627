"""Where the fielders stand, at every ground."""
import math

from club_tables import GROUNDS
from table import table

TEXTS = 831000  # a formation adds its group
PITCHER, CATCHER = (0, 18.44), (0, -1.3)
HOLDING_FIRST, HOLDING_THIRD = (18.4, 19.5), (-18.6, 24)

# Degrees from centre field toward first base, and metres from home plate: 1B, 2B, 3B and SS, then LF, CF and RF.
# Outfielders play half a metre deeper for each metre that their wall is deeper than USUAL_WALL.
INFIELD = (35, 34.5), (12, 41), (-33, 35), (-12, 41)
OUTFIELD = (-27, 89.5), (0, 96.5), (27, 89.5)
USUAL_WALL = 106, 122, 106


def moved(spots, degrees=0, metres=0):
    return [(angle + degrees, depth + metres) for angle, depth in spots]


# group: name, icon, infield, outfield, and whether the basemen hold runners on first and on third
FORMATIONS = {
    1: ('Straight away', 'Default', INFIELD, OUTFIELD, 1, 1),
    2: ('Double-play depth', 'DoublePlay', [(35, 33), (11, 39.5), (-33, 33), (-11, 39.5)], OUTFIELD, 1, 1),
    3: ('Infield in', 'InfieldIn', [(36, 27), (14, 33), (-36, 27), (-14, 33)], moved(OUTFIELD, 0, -5), 1, 0),
    4: ('Bunt defense', 'Bunt', [(35, 22), (20, 37), (-35, 21), (-10, 40)], OUTFIELD, 0, 0),
    5: ('Shift right', 'ShiftRight', [(38, 35), (18, 42), (-29, 35), (-7, 42)], moved(OUTFIELD, 4), 1, 1),
    6: ('Shift left', 'ShiftLeft', [(31, 33), (7, 42), (-37, 35), (-18, 42)], moved(OUTFIELD, -4), 1, 1),
    7: ('No doubles', 'Deep', [(37, 35), (13, 42), (-36, 36), (-13, 42)], moved(OUTFIELD, 0, 4), 1, 1),
    8: ('Outfield in', 'Shallow', INFIELD, moved(OUTFIELD, 0, -5), 1, 1),
    99: ('Watching it go', 'Default', [(33, 37), (14, 45), (-32, 37), (-14, 45)], moved(OUTFIELD, 0, 8), 0, 0),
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
        'TID:id stadiumTID:ref:Stadium groupTID:int formNameTID:ref:String mapIcon:text '
        + ''.join(f'x{role}:float z{role}:float ' for role in 'P C 1B 2B 3B SS LF CF RF'.split())
        + 'orderNo:int runner1B:int xFB:float zFB:float runner3B:int xTB:float zTB:float',
        (row(club, order, group) for club in league.clubs for order, group in enumerate(FORMATIONS, 1)),
    )


def names():
    return table('stringID:id szString:text', ((TEXTS + group, each[0]) for group, each in FORMATIONS.items()))

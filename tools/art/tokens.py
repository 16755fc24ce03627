"""Money, emblems of users, and what lies in the inventory."""
from icons import icon
from palette import CHALK, CLAY, GRASS, LAMP, NIGHT_DEEP, SKY, mix
from pen import circle, document, gradient, group, path, place, shadow, stroke
from shapes import home_plate

VIOLET = '#A593F2'


# Money, 48 units


def coin(colour, sign, ink=None):
    """A round piece with a raised rim, lit from above."""
    dark = mix(colour, '#3A1A08', 0.45)
    return (
        circle(24, 25.5, 21.5, dark)
        + circle(24, 22.5, 21.5, mix(colour, '#FFFFFF', 0.35))
        + circle(24, 23.5, 20.5, colour)
        + circle(24, 23.5, 16.5, mix(colour, dark, 0.22))
        + circle(24, 24.5, 15.8, mix(colour, '#FFFFFF', 0.10))
        + sign(ink or mix(dark, '#2A1004', 0.35))
    )


def plate_sign(ink):
    return home_plate(24, 14.5, 16, fill=ink)


def icon_sign(name):
    return lambda ink: icon(name, 24, 24, 22, ink)


def gem(colour):
    dark, light = mix(colour, '#0E3A66', 0.5), mix(colour, '#FFFFFF', 0.62)
    return (
        path('M13 7H35L45 19 24 43 3 19Z', colour)
        + path('M13 7H35L45 19H3Z', light)
        + path('M3 19L24 43 16 19Z', mix(colour, dark, 0.3))
        + path('M45 19L24 43 32 19Z', dark)
        + path('M13 7L16 19 3 19ZM35 7L32 19 45 19Z', mix(light, colour, 0.45))
        + path('M24 7L16 19H32Z', mix(light, '#FFFFFF', 0.6))
    )


def ticket(colour):
    dark = mix(colour, '#3A1408', 0.45)
    body = 'M4 12H44V20A4.5 4.5 0 0 0 44 29V37H4V29A4.5 4.5 0 0 0 4 20Z'
    return group(
        place(path(body, dark), 0, 2),
        place(path(body, colour), 0, 0),
        path('M4 12H44V15H4Z', mix(colour, '#FFFFFF', 0.45)),
        stroke('M32 17V17.1M32 22V22.1M32 27V27.1M32 32V32.1', dark, 2.2),
        icon('star', 18, 24.5, 17, mix(dark, '#2A1004', 0.3)),
        transform='rotate(-12 24 24)',
    )


MONEY = {
    'gold': coin(LAMP, plate_sign),
    'gem': gem('#4FB4E0'),
    'mileage': coin('#8FC6A4', icon_sign('ball')),
    'friendship': coin('#F0907A', icon_sign('heart')),
    'ticket': ticket('#F5C979'),
    'mastery': coin(VIOLET, icon_sign('star')),
    'training': coin('#74C4EA', icon_sign('dumbbell')),
    'scouting': coin('#C9D2D8', icon_sign('scout')),
    'experience': coin('#5CC98A', icon_sign('upgrade')),
}


def pile(piece, spots):
    """Several pieces of money, as the shop sells them."""
    return document(96, 96, *(place(piece, x, y, scale, turn) for x, y, scale, turn in spots))


HANDFUL = ((8, 34, 0.95, 0), (44, 38, 0.95, 0), (25, 12, 0.95, 0))
HEAP = ((2, 16, 0.8, 0), (54, 16, 0.8, 0), (28, 4, 0.85, 0), (6, 44, 0.9, 0), (48, 44, 0.9, 0), (26, 34, 1, 0))
HOARD = (
    (28, -1, 0.72, 0),
    (6, 14, 0.74, 0),
    (52, 14, 0.74, 0),
    (29, 20, 0.78, 0),
    (-1, 38, 0.78, 0),
    (58, 38, 0.78, 0),
    (14, 42, 0.84, 0),
    (42, 42, 0.84, 0),
    (28, 52, 0.92, 0),
)


# Emblems, 96 units: a ring of the lamps' gold, a chalk outline, one sign

OUTLINES = {
    'diamond': 'M48 17L79 48 48 79 17 48Z',
    'plate': 'M25 24H71V53L48 76 25 53Z',
    'circle': 'M48 21A27 27 0 1 1 48 75 27 27 0 1 1 48 21Z',
    'shield': 'M48 18L73 27V48C73 63 63 73 48 79 33 73 23 63 23 48V27Z',
}
EVERYDAY, EARNED = ('#1D4258', '#10283A'), ('#6551CF', '#241C5C')  # grounds
EMBLEMS = (
    ('diamond', 'star', LAMP),
    ('circle', 'auto', CHALK),
    ('circle', 'ball', CHALK),
    ('plate', 'eye', SKY),
    ('plate', 'home', LAMP),
    ('circle', 'moon', SKY),
    ('shield', 'pitch', GRASS),
    ('diamond', 'wind', SKY),
    ('shield', 'home-run', CLAY),
    ('diamond', 'glove', LAMP),
    ('circle', 'bases', GRASS),
    ('shield', 'bolt', SKY),
    ('plate', 'cap', CLAY),
    ('diamond', 'zone', VIOLET),
    ('circle', 'target', CLAY),
    ('plate', 'helmet', GRASS),
    ('circle', 'run', LAMP),
    ('shield', 'fire', CLAY),
    ('plate', 'bats', LAMP, EARNED),
    ('circle', 'mound', SKY, EARNED),
    ('diamond', 'skill', CHALK, EARNED),
    ('plate', 'trophy', LAMP, EARNED),
    ('shield', 'ribbon', CHALK, EARNED),
    ('diamond', 'crown', LAMP, EARNED),
    ('shield', 'jersey', GRASS),
    ('diamond', 'bat', LAMP, EARNED),
    ('circle', 'glove', SKY, EARNED),
)


def emblem(outline, sign, colour, ground=EVERYDAY):
    size, lift = {'diamond': (30, 0), 'plate': (31, -3), 'circle': (34, 0), 'shield': (34, -1)}[outline]
    return document(
        96,
        96,
        circle(48, 48, 48, LAMP),
        circle(48, 48, 43, gradient((0, mix(ground[0], colour, 0.14)), (1, ground[1]))),
        path(OUTLINES[outline], 'none', stroke=CHALK, stroke_width=3.6, stroke_linejoin='round'),
        icon(sign, 48, 48 + lift, size, colour),
    )


# Items, 96 units: the sign of a thing as a solid piece

ITEMS = {
    'contract': ('contract', '#F3E4C4'),
    'energy': ('bolt', LAMP),
    'recovery': ('injury', GRASS),
    'training-kit': ('dumbbell', SKY),
    'scout-report': ('scout', '#C9D2D8'),
    'coach-plan': ('coach', '#E4B084'),
    'skill-book': ('book', VIOLET),
    'uniform': ('jersey', '#F3EBDB'),
    'helmet': ('helmet', CLAY),
    'bat': ('bat', '#D59C54'),
    'glove': ('glove', '#B9713C'),
    'patch': ('shield', GRASS),
    'emblem': ('ribbon', LAMP),
    'skin': ('picture', SKY),
    'gift': ('gift', CLAY),
    'box': ('box', '#D59C54'),
    'key': ('key', LAMP),
    'trophy': ('trophy', LAMP),
    'fuse': ('fuse', GRASS),
    'protection': ('lock', SKY),
    'condition': ('heart', CLAY),
    'replay': ('film', SKY),
}


def item(sign, colour):
    dark = mix(colour, NIGHT_DEEP, 0.5)
    return document(
        96,
        96,
        shadow(
            icon(sign, 48, 51, 76, dark)
            + icon(sign, 48, 46, 76, mix(colour, '#FFFFFF', 0.45))
            + icon(sign, 48, 47.5, 76, colour),
            3,
            2.5,
            0.4,
        ),
    )


def money():
    return {name: document(48, 48, drawing) for name, drawing in MONEY.items()}


def emblems():
    return {str(number): emblem(*look) for number, look in enumerate(EMBLEMS, 1)}


def items():
    drawn = {name: item(*look) for name, look in ITEMS.items()}
    for name in ('gold', 'gem'):
        drawn.update(
            {f'{name}-{amount}': pile(MONEY[name], spots) for amount, spots in enumerate((HANDFUL, HEAP, HOARD), 1)}
        )
    drawn['stamps'] = pile(MONEY['mileage'], HANDFUL)
    return drawn

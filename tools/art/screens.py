"""Loose pictures of the screens: what no panel, text or icon gives them.

Names in capitals are those that the screens ask for by themselves.
"""
from math import cos, radians, sin

import skills
from ballpark import NIGHT, lobby
from icons import icon
from lettering import width, words
from palette import (
    CHALK,
    CLAY,
    FAINT,
    GRASS,
    IDLE,
    INK,
    LAMP,
    NIGHT as GROUND,
    NIGHT_DEEP,
    OUTLINE,
    PANEL,
    RAISED,
    RED,
    ROW,
    SKY,
    mix,
)
from pen import circle, document, glow, gradient, path, place, rect, stroke
from shapes import home_plate
from tokens import MONEY, coin, icon_sign

METALS = ('#B5613D', '#2E8559', '#4173A6', '#C9D2D8', '#E0A032', '#7B68E0')
LAST_INNING = 12
MEDALS = (('#FFC24D', '#8A5208'), ('#D3DCE2', '#4E5E6A'), ('#DB9060', '#6E3418'))


def face(width_, height, light, low, edge, radius=10):
    """The face of a button on its darker lower edge; it stretches."""
    return document(
        width_,
        height,
        rect(0, 3, width_, height - 3, edge, radius),
        rect(0, 0, width_, height - 3, gradient((0, light), (1, low)), radius),
    )


def chip(text, colour):
    """A word in an outline of its colour."""
    wide = round(width(text, 20, 1) + 24)
    return document(
        wide,
        30,
        rect(1, 1, wide - 2, 28, colour, 8, fill_opacity=0.12, stroke=colour, stroke_width=1.6),
        words(text, wide / 2, 15, 20, colour, 1),
    )


def label(text):
    wide = round(width(text, 22, 1) + 4)
    return document(wide, 28, words(text, wide / 2, 14, 22, CHALK, 1))


def medal(rank):
    colour, ink = MEDALS[rank - 1]
    ribbon = path('M12 2H22L26 16H17ZM36 2H26L22 16H31Z', mix(colour, RED, 0.8))
    return document(
        48,
        52,
        ribbon,
        circle(24, 33, 17.5, mix(colour, ink, 0.55)),
        circle(24, 31.5, 17.5, colour),
        circle(24, 31.5, 13.5, mix(colour, ink, 0.16)),
        words(str(rank), 24, 32, 23, ink),
    )


def ladder_grade(grade):
    """A shield in better and better metal: stripes first, then a star and a crown."""
    colour = METALS[grade - 1]
    ink = mix(colour, NIGHT_DEEP, 0.75)
    shield = 'M58 5L108 20V66C108 96 86 116 58 127 30 116 8 96 8 66V20Z'
    if grade <= 3:
        sign = [stroke(f'M36 {56 + (i - (grade - 1) / 2) * 20}l22 15 22 -15', ink, 10) for i in range(grade)]
    else:
        sign = [icon(('ball', 'star', 'crown')[grade - 4], 58, 63, 62, ink)]
    metal = gradient((0, mix(colour, '#FFFFFF', 0.3)), (1, colour))
    return document(116, 132, path(shield, metal, stroke=mix(colour, '#FFFFFF', 0.55), stroke_width=5), *sign)


def profile():
    """The field from above, and its three thirds in white, for where a player's balls go."""

    def at(degrees, radius=352):
        return f'{260 + radius * sin(radians(degrees)):.1f} {360 - radius * cos(radians(degrees)):.1f}'

    def fan(start, end, radius=352):
        return f'M260 360L{at(start, radius)}A{radius} {radius} 0 0 1 {at(end, radius)}Z'

    bases = f'M260 360L{at(-45, 100)}L{at(0, 141)}L{at(45, 100)}Z'
    thirds = {'left': (-45, -15), 'center': (-15, 15), 'right': (15, 45)}
    return {
        'field': document(
            520, 368, path(fan(-45, 45), '#1B4A38'), path(fan(-45, 45, 164), '#6E4530'), path(bases, '#1B4A38')
        ),
        **{f'field-{name}': document(520, 368, path(fan(*angles), '#FFFFFF')) for name, angles in thirds.items()},
        'field-lines': document(
            520,
            368,
            stroke(f'M{at(-15)}L260 360L{at(15)}', CHALK, 1.5, stroke_opacity=0.4),
            stroke(bases, CHALK, 2, stroke_opacity=0.7),
            stroke(fan(-45, 45), CHALK, 3),
        ),
    }


def common():
    veil = gradient((0, NIGHT_DEEP, 0.2), (0.45, GROUND, 0.55), (1, NIGHT_DEEP, 0.86))
    return {
        'C_CASH_001': document(48, 48, MONEY['gem']),
        'C_CASH_002': document(48, 48, MONEY['gold']),
        'C_CASH_005': document(48, 48, MONEY['mileage']),
        'C_CASH_004': document(48, 48, coin('#C9D2D8', icon_sign('wallet'))),
        'checker': document(64, 64, path('M0 0H32V32H0ZM32 32H64V64H32Z', '#FFFFFF', opacity=0.05)),
        'veil': document(16, 180, rect(0, 0, 16, 180, veil)),
        'fade': document(16, 128, rect(0, 0, 16, 128, gradient((0, '#FFFFFF', 0), (1, '#FFFFFF')))),
        'glow': document(
            128, 128, circle(64, 64, 64, glow((0, '#FFFFFF'), (0.35, '#FFFFFF', 0.38), (1, '#FFFFFF', 0)))
        ),
        'shadow': document(64, 64, circle(32, 32, 32, glow((0, '#000000', 0.55), (1, '#000000', 0)))),
        'slant': document(64, 128, path('M64 0V128H0Z', '#FFFFFF')),
        'slant-line': document(68, 128, stroke('M66 2L2 126', '#FFFFFF', 3)),
        'stripes': document(
            300,
            240,
            *(
                path(f'M{180 + x} 0h{wide}L{wide + x} 240h{-wide}Z', '#FFFFFF', fill_opacity=0.16)
                for x, wide in ((0, 34), (52, 12), (78, 6))
            ),
        ),
        'rays': document(
            256,
            256,
            *(
                path(
                    'M128 128L106 -80H150Z',
                    glow((0, '#FFFFFF', 0.7), (1, '#FFFFFF', 0), cx=128, cy=128, r=128, gradientUnits='userSpaceOnUse'),
                    transform=f'rotate({angle} 128 128)',
                )
                for angle in range(0, 360, 30)
            ),
        ),
        'confetti': document(12, 18, path('M2 0L12 4 10 18 0 14Z', '#FFFFFF')),
        'ring': document(64, 64, circle(32, 32, 28, 'none', stroke='#FFFFFF', stroke_width=7)),
        'disc': document(64, 64, circle(32, 32, 32, '#FFFFFF')),
        'diamond': document(32, 32, path('M16 1L31 16 16 31 1 16Z', '#FFFFFF')),
        'plate': document(96, 120, home_plate(48, 2, 90, fill='#FFFFFF')),
        'plate-line': document(96, 120, home_plate(48, 3, 88, fill='none', stroke='#FFFFFF', stroke_width=4)),
        'news': document(16, 16, circle(8, 8, 7, CLAY, stroke=PANEL, stroke_width=2)),
        'badge': document(24, 24, rect(1, 1, 22, 22, RED, 11, stroke=CHALK, stroke_width=1.5)),
        'dashes': document(
            48,
            48,
            rect(
                1.5, 1.5, 45, 45, GROUND, 10, fill_opacity=0.6, stroke=OUTLINE, stroke_width=2, stroke_dasharray='7 7'
            ),
        ),
        'waiting': document(
            64, 64, circle(32, 32, 26, 'none', stroke=IDLE, stroke_width=6), stroke('M32 6A26 26 0 0 1 58 32', LAMP, 6)
        ),
        **{f'rank-{rank}': medal(rank) for rank in (1, 2, 3)},
    }


def club():
    """The screens of the own club."""
    return {
        'MC_BTN_001': document(64, 54, rect(0, 0, 64, 54, RAISED, 10), icon('lineup', 32, 27, 32)),
        'MC_BTN_002': document(64, 54, rect(0, 0, 64, 54, RAISED, 10), icon('card', 32, 27, 32)),
        **skills.sprites(),
        **{f'MC_BADGE_00{rank}': medal(rank) for rank in (1, 2, 3)},
        **{f'grade-{grade}': ladder_grade(grade) for grade in range(1, 7)},
        'MC_L_LOCK_ON': document(32, 32, icon('lock', 16, 16, 32)),
        'MC_L_LOCK_OFF': document(32, 32, icon('unlock', 16, 16, 32)),
    }


def my_team():
    """Marks the user's own side."""
    return document(28, 28, home_plate(14, 1.5, 21, fill=LAMP), icon('star', 14, 12.5, 15, INK))


def quick_match():
    return {
        'S_IMG_010': chip('Win', GRASS),
        'S_IMG_011': chip('Loss', CLAY),
        'S_IMG_025': chip('Draw', SKY),
        'S_TAG_002': my_team(),
        'TRADE_PITCHER': label('Pitchers only'),
        'TRADE_BATTER': label('Batters only'),
    }


def highlight():
    def outs(count):
        return document(
            44,
            20,
            *(
                circle(
                    12 + i * 20,
                    10,
                    7,
                    CLAY if i < count else ROW,
                    stroke=CLAY if i < count else OUTLINE,
                    stroke_width=1.5,
                )
                for i in range(2)
            ),
        )

    def half(up):
        return document(
            40,
            32,
            path(
                'M20 4L36 28H4Z' if up else 'M4 4H36L20 28Z', LAMP, stroke=LAMP, stroke_width=3, stroke_linejoin='round'
            ),
        )

    return {
        **{f'HL_{inning}': document(60, 64, words(str(inning), 30, 32, 72, CHALK)) for inning in range(1, LAST_INNING + 1)},
        'H_IMG_004': half(True),
        'H_IMG_005': half(False),
        'H_IMG_008': outs(0),
        'H_IMG_006': outs(1),
        'H_IMG_007': outs(2),
    }


def match_preview(simple):
    """How the match screen looks with much or with little on it."""
    park = ''.join(lobby(NIGHT).layers().values())
    panels = ((10, 10, 90, 26), (10, 44, 62, 40), (208, 10, 62, 40)) if not simple else ((100, 8, 80, 18),)
    return document(
        280,
        158,
        place(park, 0, 0, 280 / 1280),
        *(rect(*panel, '#0C1924', 5, fill_opacity=0.92, stroke='#34526A') for panel in panels),
        circle(246, 128, 18, LAMP),
        circle(34, 128, 18, 'none', stroke=CHALK, stroke_width=2),
    )


def option():
    return {
        'OPTION_DUMMY_IMG_001': match_preview(simple=False),
        'OPTION_DUMMY_IMG_002': match_preview(simple=True),
    }


def event():
    return {
        f'BM_TAG_TXT_00{rate}': document(44, 30, rect(0, 0, 44, 30, RED, 8), words(f'x{rate}', 22, 15.3, 24, '#FFFFFF'))
        for rate in range(1, 5)
    }


def mission():
    return {
        'MQ_IMG_003': face(64, 64, '#8A5A1C', '#6E4614', '#3E2608'),
        'MQ_IMG_004': face(64, 64, RAISED, ROW, GROUND),
        'MQ_LIGHT_001': document(32, 32, circle(16, 16, 7, IDLE)),
        'MQ_LIGHT_002': document(
            32, 32, circle(16, 16, 16, glow((0.3, LAMP, 0.6), (1, LAMP, 0))), circle(16, 16, 7, '#FFF3D2')
        ),
    }


def challenge():
    """The three who invited most."""

    def flag(colour, ink, rank):
        return document(48, 64, path('M4 0H44V60L24 48 4 60Z', colour), words(str(rank), 24, 24, 32, ink))

    drawn = {}
    for rank, (colour, ink) in enumerate(MEDALS, 1):
        drawn[f'CM_IMG_{3 + rank:03}'] = document(
            64,
            64,
            rect(0, 0, 64, 64, gradient((0, mix(colour, PANEL, 0.55)), (1, mix(colour, PANEL, 0.8))), 10, stroke=None),
        )
        drawn[f'CM_IMG_{6 + rank:03}'] = flag(colour, ink, rank)
    return drawn


def card_tree():
    def ground(colour):
        return document(164, 256, rect(0, 0, 164, 256, gradient((0, colour, 0.04), (1, colour, 0.3)), 12))

    classes = {101: '#2E8559', 201: '#4173A6', 202: '#D39528', 203: '#6551CF'}
    return {
        **{f'class-{tid}': ground(colour) for tid, colour in classes.items()},
        'MC_CIRCLE_EMPTY': document(
            96, 96, circle(48, 48, 45, GROUND, stroke=OUTLINE, stroke_width=3, stroke_dasharray='9 7')
        )
    }


def level_icons():
    """Season and league levels: a plate with more and more stars, in better and better metal."""
    drawn = {}
    for level in range(1, 13):
        colour, stars = METALS[(level - 1) // 2], 1 + (level - 1) % 2
        ink = mix(colour, NIGHT_DEEP, 0.75)
        drawn[str(level)] = document(
            72,
            92,
            home_plate(
                36,
                3,
                66,
                fill=gradient((0, mix(colour, '#FFFFFF', 0.3)), (1, colour)),
                stroke=mix(colour, '#FFFFFF', 0.55),
                stroke_width=3,
            ),
            words(str(level), 36, 31, 42, ink),
            *(icon('star', 36 + (i - (stars - 1) / 2) * 16, 64, 15, ink) for i in range(stars)),
        )
    return drawn


ATLASES = {
    'Common': common,
    'MyClub': club,
    'MyClubSeason': lambda: {'MC_SS_MARK_CLUB': my_team()},
    'Profile': profile,
    'QuickMatch': quick_match,
    'Highlight': highlight,
    'Option': option,
    'Event': event,
    'Mission': mission,
    'Challenge': challenge,
    'MyClubCardTreeIcon': card_tree,
    'SeasonLevelIcon': level_icons,
    'LeagueLevelIcon': level_icons,
}

SETTINGS = {'SeasonLevelIcon': {'scale': 4}}  # a season begins with a large one

BUTTON = [12, 14, 12, 12]
BORDERS = {
    'Common': {'badge': [11, 11, 11, 11], 'dashes': [12, 12, 12, 12]},
    'Mission': {'MQ_IMG_003': BUTTON, 'MQ_IMG_004': BUTTON},
    'Challenge': {f'CM_IMG_{number:03}': [12, 12, 12, 12] for number in (4, 5, 6)},
}

"""The studio's sign, the game's name over the park at dusk, the way to the plate, what the game is about, and
the pack that holds a star. Each draws one moment."""
from dataclasses import replace
from math import sin

import packs
from ballpark import NIGHT, Ballpark
from camera import Camera
from clubs import CLUBS
from figures import BATTER, batter, pitcher
from goods import PACKS
from lettering import CAPITALS, width, words
from palette import CHALK, LAMP, LAMP_LIGHT, NIGHT_DEEP, mix
from pen import circle, document, ellipse, glow, gradient, group, path, place, polygon, rect
from pictures import duel, hand, league_mark, medallion
from title import dark_above, dark_below, logo


def ease(t, start, end):
    """From 0 to 1 between two moments, without a jerk."""
    t = min(1, max(0, (t - start) / (end - start)))
    return t * t * t * (t * (6 * t - 15) + 10)


def shade(opacity):
    return rect(0, 0, 1280, 720, NIGHT_DEEP, opacity=round(opacity, 3)) if opacity > 0.004 else ''


# The studio's sign: a bank of lamps goes on, row by row, and shows who made this.
LAMPS_ON = (0.35, 0.55, 0.75)


def studio(t):
    drawn = [rect(0, 0, 1280, 720, NIGHT_DEEP)]
    lit = [ease(t, on, on + 0.12) for on in LAMPS_ON]
    power = sum(lit) / 3
    drawn.append(
        ellipse(
            640, 300, 620, 330, glow((0, '#FFE7B0', 0.30), (0.45, '#FFD58A', 0.09), (1, '#FFD58A', 0)), opacity=power
        )
    )
    drawn.append(rect(535, 206, 210, 126, '#1C2B38', 12))
    for row, light in enumerate(lit):
        for column in range(5):
            x, y = 535 + 42 * column + 21, 206 + 42 * row + 21
            drawn.append(circle(x, y, 15, mix('#2C3E4C', '#FFF3D2', light)))
            if light > 0.01:
                drawn.append(circle(x, y, 34, glow((0, '#FFF3D2', 0.55), (1, '#FFD58A', 0)), opacity=light))
    name = ease(t, 0.8, 1.3)
    drawn.append(words('Long Evening', 640, 430, 92, CHALK, 3, opacity=name))
    drawn.append(words('Games', 640, 496, 34, LAMP, 14, opacity=ease(t, 1.0, 1.5)))
    return document(1280, 720, *drawn, shade(ease(t, 2.1, 2.5)))


# Dusk: the sun is down, the lamps are still dark.
DUSK = replace(
    NIGHT,
    sky=((0, '#27466A'), (0.45, '#5F7399'), (0.76, '#D08C78'), (1, '#FFC27C')),
    cloud='#7C6E88',
    cloud_light='#F0A98C',
    hills='#3C4C63',
    tint='#3A3350',
    share=0.20,
    stand='#3A5366',
    lamps=False,
)


def light_between(a, b, share, lamps):
    sky = tuple((at, mix(colour, other, share)) for (at, colour), (_, other) in zip(a.sky, b.sky))
    colours = {
        name: mix(getattr(a, name), getattr(b, name), share)
        for name in ('cloud', 'cloud_light', 'hills', 'tint', 'stand')
    }
    return replace(a, sky=sky, share=a.share + (b.share - a.share) * share, lamps=lamps, **colours)


def drawn_park(park):
    return park.sky() + park.lamps() + park.stands() + park.field()


HIT = 0.55  # when the name strikes


def name(t):
    """The name of the game over the park, with the crack of a bat."""
    park = Ballpark(
        Camera((0, 9 + 0.5 * t, -30 + 1.2 * t), 900, 400), DUSK, 80, [-58, -36, -12, 14, 38, 60], board=False
    )
    struck = ease(t, HIT - 0.02, HIT + 0.13)
    size = 190 * (1.14 - 0.14 * struck + 0.006 * (t - HIT))
    wide = width('Rexball', size) + size * 0.72
    flash = max(0, 1 - (t - HIT) / 0.3) if t >= HIT else 0
    title = group(logo(640 - wide / 2, 330 + size * CAPITALS / 2, size), opacity=struck)
    light = ellipse(640, 330, 760, 360, glow((0, LAMP_LIGHT, 0.6), (1, LAMP_LIGHT, 0)), opacity=round(flash, 3))
    return document(
        1280, 720, drawn_park(park), shade(0.28), light, title, shade(1 - ease(t, 0, 0.4)), shade(ease(t, 2.5, 2.9))
    )


# The way to the plate ends in the picture behind the log-in.
LAMPS_AT = 1.6
ARRIVAL = 3.8


def crane(way):
    """From above the seats to behind the batter, who stays in the picture and comes nearer evenly."""
    lens, horizon, plate = 860 + 290 * way, 170 + 285 * way, 586 + 179 * way
    away = 0.4 * (62 - 58.1 * way) + 0.6 * 62 * (3.9 / 62) ** way
    return Camera((0.25 * way, (plate - horizon) * away / lens, -away), lens, horizon)


def intro(t):
    """Evening over the seats, the lamps go on, and down to the batter who waits for the pitch."""
    way = ease(t, 0.1, ARRIVAL)
    camera = crane(way)
    light = light_between(DUSK, NIGHT, ease(t, 0, 2.8), t >= LAMPS_AT)
    park = Ballpark(camera, light, 70, (-62, -42, -16.5, 23, 46, 66), tower_height=41, seat=2 + way, board=False)
    x, y = camera.spot(BATTER)
    metre = camera.size(BATTER)
    shadow = ellipse(x + 0.1 * metre, y, 0.55 * metre, 0.06 * metre, '#3A1E10', opacity=0.35)
    seen = drawn_park(park) + pitcher(camera) + dark_above() + shadow + batter(camera) + dark_below()
    shown = ease(t, 3.5, 4.2)
    title = group(place(logo(420, 206, 150), 0, 14 * (1 - shown)), opacity=round(shown, 3)) if shown else ''
    return document(1280, 720, seen, title, shade(1 - ease(t, 0, 0.5)))


# What the game is about, in four silent chapters that go round while it downloads.
CHAPTER = 3
CHAPTERS = (
    ('Pick your club', '#123A2E', lambda t: ''.join(
        group(league_mark(i, 1.5 + 0.6 * up), opacity=round(up, 3))
        for i in range(len(CLUBS)) if (up := ease(t, 0.1 * i, 0.1 * i + 0.5)) > 0.01
    )),
    ('Collect your stars', '#3B3488', lambda t: hand(4, ease(t, 0.2, 1.4))),
    ('Win every duel', '#24405F', lambda t: duel(CLUBS[0], CLUBS[1], 420 * (1 - ease(t, 0, 1)) - 4 * t)),
    ('Take the pennant', '#7A4C10', lambda t: place(
        place(medallion('trophy', LAMP), -480, -250), 480, 280, 0.7 + 0.7 * ease(t, 0, 1) + 0.03 * t
    )),
)


def introduction(t):
    (line, tint, draw), t = CHAPTERS[int(t // CHAPTER)], t % CHAPTER
    shown = ease(t, 0, 0.35) - ease(t, CHAPTER - 0.35, CHAPTER)
    return document(
        960,
        540,
        rect(0, 0, 960, 540, NIGHT_DEEP),
        group(
            rect(0, 0, 960, 540, gradient((0, NIGHT_DEEP), (1, tint))),
            place(draw(t), 48, 72, 0.9),
            words(line, 480, 72, 72, CHALK, 2),
            opacity=round(shown, 3),
        ),
    )


# A pack with a star in it: it trembles, tears, and the light inside grows until there is nothing else.
TORN = 0.75


def pull(t, pack_name=None):
    """A pack bursts: one that the shop sells, or a plain one."""
    foil = packs.sold(*PACKS[pack_name]) if pack_name else packs.plain()
    torn, flood = ease(t, TORN - 0.05, TORN + 0.3), ease(t, 1.2, 2) ** 2
    strain = min(1, t / TORN) ** 2 * (1 - torn)
    power = 0.3 * strain + torn
    beams = ''.join(
        path(
            polygon([(-9, 0), (-60 - 30 * sin(7 * i), -1100), (60 + 30 * sin(7 * i), -1100), (9, 0)]),
            gradient((0, LAMP, 0), (0.55, LAMP, 0.3), (1, '#FFF6DE', 0.9)),
            transform=f'translate({160 + 24 * i} {packs.TEAR + 14}) rotate({i * (4 + 9 * torn + 5 * flood) + 2 * sin(3 * t + i):.1f})',
        )
        for i in range(-5, 6)
    )
    sparks = ''.join(
        circle(160 + (130 + 420 * rise) * sin(i * 2.4), packs.TEAR - 520 * rise, 1.5 + i % 3, '#FFF3D2', opacity=round(1 - rise, 2))
        for i in range(40)
        if 0 < (rise := (t - TORN) * (0.5 + i % 7 / 6) - i % 5 / 12) < 1
    )
    pack = (
        (group(beams, opacity=round(torn, 3)) if torn else '')
        + packs.body(foil)
        + ellipse(160, packs.TEAR, 220, 14 + 50 * power, glow((0, '#FFFFFF', 1), (0.3, LAMP_LIGHT, 0.7), (1, LAMP, 0)), opacity=round(min(1, 3 * power), 3))
        + place(packs.strip(foil), 520 * torn, -330 * torn, 1, 38 * torn)
        + sparks
    )
    size = 1 + 0.1 * ease(t, 0, TORN) + 0.9 * flood
    shaken = place(place(pack, -160, -225), 640 + 7 * strain * sin(70 * t), 345 + 170 * torn + 260 * flood, size, 1.5 * strain * sin(53 * t))
    return document(
        1280,
        720,
        rect(0, 0, 1280, 720, NIGHT_DEEP),
        ellipse(640, 340, 560 + 300 * power, 430 + 200 * power, glow((0, LAMP, 0.2 + 0.35 * power), (1, LAMP, 0))),
        shaken,
        circle(640, 360, 1 + 1900 * flood, glow((0.4, '#FFF6DE', 1), (0.65, LAMP, 0.6), (1, LAMP, 0))),
    )

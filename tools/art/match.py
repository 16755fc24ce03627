"""What lies over the field in a match: the zone, pitch marks, the stick, the scoreboard's signs."""
from icons import icon
from lettering import outline, width, words
from palette import CHALK, CLAY, GRASS, IDLE, INK, LAMP, LAMP_DARK, LAMP_LIGHT, NIGHT_DEEP, OUTLINE, RED, ROW, SKY, mix
from faces import hair_behind, head, neck
from pen import circle, clip, document, glow, gradient, group, path, place, rect, shadow, stroke
from portraits import face_of
from shapes import home_plate
from uniforms import cap, jersey, peak_shadow

GROUND = '#0C1924'
GRADES = {'S': LAMP, 'A': GRASS, 'B': SKY, 'C': '#C9D2D8', 'D': '#E0A070', 'F': CLAY}


# Pitches: a full disc is a strike, a ring a ball, a diamond a hit, a cross a mistake.


def strike():
    return circle(16, 16, 12, LAMP, stroke=GROUND, stroke_width=2)


def ball():
    return circle(16, 16, 13, GROUND) + circle(16, 16, 10.5, GROUND, stroke=GRASS, stroke_width=2.8)


def hit():
    return path('M16 2L30 16 16 30 2 16Z', CHALK, stroke=GROUND, stroke_width=2, stroke_linejoin='round')


def mistake():
    return circle(16, 16, 12.5, CLAY, stroke=GROUND, stroke_width=2) + icon('close', 16, 16, 18, GROUND)


def coming(colour):
    """Where a pitch will arrive."""
    return (
        circle(24, 24, 20, colour, fill_opacity=0.14)
        + circle(24, 24, 20, 'none', stroke=colour, stroke_width=3)
        + stroke('M24 1V9M24 39V47M1 24H9M39 24H47', colour, 3)
        + circle(24, 24, 4, colour)
    )


def seams():
    """A spot at the plate: seen through, since the ball itself flies behind it."""
    return (
        circle(24, 24, 20, CHALK, fill_opacity=0.16)
        + circle(24, 24, 20, 'none', stroke=GROUND, stroke_width=6, opacity=0.5)
        + circle(24, 24, 20, 'none', stroke=CHALK, stroke_width=3)
        + stroke('M12 9.5C19 17 19 31 12 38.500M36 9.500C29 17 29 31 36 38.500', RED, 3)
    )


# The zone and the bat


def zone():
    """Three by three, as wide as the plate."""
    thirds = stroke('M40 3V151M79 3V151M3 52H116M3 102H116', CHALK, 1.2, opacity=0.45)
    return document(
        119,
        154,
        rect(2, 2, 115, 150, GROUND, 4, fill_opacity=0.14),
        thirds,
        rect(2, 2, 115, 150, 'none', 4, stroke='#FFFFFF', stroke_width=2.5),
    )


def small_zone():
    """On the small field, where the lines of the large one would get lost."""
    thirds = stroke('M13 2V44M25 2V44M2 16H36M2 30H36', CHALK, 1, opacity=0.45)
    return document(38, 46, thirds, rect(1.5, 1.5, 35, 43, 'none', 2, stroke='#FFFFFF', stroke_width=1.5))


def aim():
    return document(48, 48, rect(2, 2, 44, 44, LAMP, 8, fill_opacity=0.2, stroke=LAMP, stroke_width=3))


def guess():
    """Where the batter expects the pitch: as round as it counts."""
    return document(128, 128, circle(64, 64, 61, LAMP, fill_opacity=0.2, stroke=LAMP, stroke_width=5))


def dial():
    """Of the needle that times a release; the match cuts its sectors out of it and dyes them."""
    return document(320, 320, circle(160, 160, 138, 'none', stroke='#FFFFFF', stroke_width=40))


def bat():
    """The batter's marker; the red spot is where he meets the ball best."""
    wood = path('M-58-3C-40-4-10-9 14-9A9 9 0 0 1 14 9C-10 9-40 4-58 3Z', '#FFF8EA', stroke=GROUND, stroke_width=2)
    return document(88, 32, place(wood + circle(6, 0, 4, RED), 62, 16, turn=-5))


# Controls


def stick():
    arrows = ''.join(
        path('M92 14l8 10h-16Z', CHALK, opacity=0.7, transform=f'rotate({angle} 92 92)') for angle in range(0, 360, 90)
    )
    return document(
        184,
        184,
        circle(92, 92, 88, GROUND, opacity=0.78),
        circle(92, 92, 88, 'none', stroke=CHALK, stroke_width=2, opacity=0.5),
        arrows,
    )


def knob():
    return document(80, 84, circle(40, 43, 38, '#9FB0BC'), circle(40, 39, 38, gradient((0, '#FFFFFF'), (1, '#DCD5C6'))))


def round_button(size, light, face, edge, down=0):
    """A round control that stands on its darker edge; pressed, it has gone down onto it."""
    r = size / 2 - 1
    return document(
        size,
        size + 5,
        circle(size / 2, size / 2 + 5, r, edge),
        circle(
            size / 2,
            size / 2 + down,
            r,
            gradient((0, light), (1, face)),
            stroke=mix(light, '#FFFFFF', 0.25),
            stroke_width=1.5,
        ),
    )


def round_buttons():
    drawn = {}
    for name, size in (('large', 150), ('small', 90)):
        drawn[f'round-{name}-main'] = round_button(size, LAMP_LIGHT, LAMP, LAMP_DARK)
        drawn[f'round-{name}-main-pressed'] = round_button(size, LAMP, mix(LAMP, LAMP_DARK, 0.45), LAMP_DARK, 4)
        drawn[f'round-{name}-second'] = round_button(size, '#3C5E75', '#2F4E63', '#152A3A')
        drawn[f'round-{name}-second-pressed'] = round_button(size, '#2F4E63', '#29465A', '#152A3A', 4)
        drawn[f'round-{name}-off'] = round_button(size, ROW, ROW, ROW)
    return drawn


# The scoreboard


def base(taken):
    return document(
        32,
        32,
        path(
            'M16 2L30 16 16 30 2 16Z',
            LAMP if taken else ROW,
            stroke=LAMP_LIGHT if taken else OUTLINE,
            stroke_width=1.5,
            stroke_linejoin='round',
        ),
    )


def inning(up, active):
    d = 'M10 2l9 12H1Z' if up else 'M1 2h18l-9 12Z'
    return document(
        20,
        16,
        path(d, LAMP if active else IDLE, stroke=LAMP if active else IDLE, stroke_width=1.4, stroke_linejoin='round'),
    )


def light(colour):
    return document(14, 14, circle(7, 7, 5.6, colour or ROW, stroke=colour or OUTLINE, stroke_width=1.2))


def small_field():
    """The mini map: the runners are put on its bases."""
    grass = (
        path('M78 118L16 56A88 88 0 0 1 140 56Z', '#2F7D4F')
        + path('M78 118L30 70A62 62 0 0 1 126 70Z', '#C07F52')
        + path('M78 110L40 76 78 42 116 76Z', '#3A9160')
    )
    bases = ''.join(
        path(f'M{x} {y - 5}l5 5-5 5-5-5Z', '#FFFFFF') for x, y in ((120, 76), (78, 34), (36, 76), (78, 118))
    )
    return document(156, 128, grass, bases)


# Words that show for a moment


def shout(text, colour, size=44):
    wide = round(width(text, size, 1) + 24)
    y = size * 0.7 + 8
    letters = outline(text, 12, y, size, 1)
    return document(
        wide,
        round(size + 10),
        shadow(
            path(letters, 'none', stroke=GROUND, stroke_width=9, stroke_linejoin='round')
            + path(letters, gradient((0, mix(colour, '#FFFFFF', 0.45)), (0.55, colour))),
            3,
            3,
            0.7,
        ),
    )


def homer(text, runs):
    """The greatest word of a match, on a baseball's seam, with a plate for each man who comes home."""
    size, space, plate = 150, 2, 38
    wide, y = round(width(text, size, space) + 40), 122
    letters = outline(text, 20, y, size, space)
    face = gradient((0, '#FFFFFF'), (0.3, LAMP_LIGHT), (0.62, LAMP), (1, LAMP_DARK))
    half, gap = wide / 2, plate * 1.25
    thread = runs * gap / 2 + 10  # from the middle to where the seam begins
    seam = ''.join(
        f'M{half + side * thread} {y + 31}H{half + side * (half - 26)}'
        + ''.join(
            f'M{half + side * (x + 7)} {y + 22}l{-side * 9} 9l{side * 9} 9' for x in range(round(thread) + 14, round(half) - 32, 20)
        )
        for side in (-1, 1)
    )
    plates = ''.join(
        home_plate(half + (i - (runs - 1) / 2) * gap, y + 13, plate, fill=CHALK, stroke=GROUND, stroke_width=5)
        for i in range(runs)
    )
    return document(
        wide,
        y + 62,
        shadow(
            path(letters, 'none', stroke=GROUND, stroke_width=16, stroke_linejoin='round')
            + path(letters, face)
            + stroke(seam, GROUND, 11)
            + stroke(seam, RED, 5)
            + plates,
            5,
            5,
            0.75,
        ),
    )


def pitch_grade(letter, colour):
    return document(26, 26, rect(1, 1, 24, 24, colour, 6) + words(letter, 13, 13.3, 21, INK))


def speed(text):
    return document(40, 32, words(text, 20, 16, 28, '#FFFFFF'))


def countdown(number):
    return document(
        90,
        90,
        circle(45, 45, 43, GROUND, opacity=0.72)
        + circle(45, 45, 42, 'none', stroke=LAMP, stroke_width=4)
        + words(str(number), 45, 46, 62, CHALK),
    )


# Who comments the match: a man and a woman each time, with a colour of their own.
VOICES = ('#3E5E86', '#8A4B3A', '#2E6E55', '#6A5592', '#9A6A22', '#35707C')


def voice(number, colour):
    """A face with a headset, in a round picture."""
    person = {'person': 4100 + number, 'age': 40}
    face = face_of(person if number % 2 else {**person, 'cut': 'long', 'beard': 'none'})
    headset = (
        stroke('M72 92C66 50 84 22 104 20', NIGHT_DEEP, 6)
        + circle(73, 103, 13, NIGHT_DEEP)
        + circle(73, 103, 7.5, OUTLINE)
        + stroke('M76 115C84 134 98 138 114 134', NIGHT_DEEP, 4)
        + circle(117, 133, 5.5, NIGHT_DEEP)
    )
    shirt = jersey(colour, CHALK, mix(colour, NIGHT_DEEP, 0.35))
    sign = icon('microphone', 0, 0, 44, CHALK)
    drawing = hair_behind(face) + neck(face) + shirt + head(face) + peak_shadow(face.deep) + cap(colour, CHALK, sign)
    round_box = circle(103, 96, 88, mix(colour, CHALK, 0.55))
    return document(96, 96, round_box, clip(drawing + headset, circle(103, 96, 88, '#FFF')), box='15 8 176 176')


def sprites():
    """The names in capitals are those that the match asks for by itself."""
    drawn = {
        'ID_ICON_STRIKE': document(32, 32, strike()),
        'ID_ICON_BALL': document(32, 32, ball()),
        'ID_ICON_HIT': document(32, 32, hit()),
        'ID_ICON_ERROR': document(32, 32, mistake()),
        'ID_ICON_BALLPOSITION': document(36, 36, place(seams(), 0, 0, 0.75)),
        'ID_IMG_014': document(48, 48, coming(CHALK)),
        'ID_IMG_014_ON': document(48, 48, coming(LAMP)),
        'ID_IMG_040': shout('Normal', '#C9D2D8'),
        'ID_IMG_041': shout('Good', GRASS),
        'ID_IMG_042': shout('Missed', CLAY),
        'ID_IMG_043': shout('Bad', CLAY),
        'ID_IMG_044': shout('Best', LAMP),
        'ID_ICON_012': speed('x1'),
        'ID_ICON_013': speed('x2'),
        'ID_ICON_014': speed('x4'),
        'ID_BASE': base(False),
        'ID_BASE_ON': base(True),
        'zone': zone(),
        'small-zone': small_zone(),
        'aim': aim(),
        'guess': guess(),
        'dial': dial(),
        'break': document(36, 24, stroke('M6 18L18 6 30 18', GROUND, 10) + stroke('M6 18L18 6 30 18', CHALK, 5)),
        'bat': bat(),
        'stick': stick(),
        'knob': knob(),
        'field': small_field(),
        'plate': document(96, 96, home_plate(48, 4, 68, fill='#FFFFFF')),
        'runner': document(28, 28, circle(14, 14, 12, LAMP, stroke=GROUND, stroke_width=2)),
        'fielder': document(16, 16, circle(8, 8, 6, SKY, stroke=GROUND, stroke_width=1.5)),
        'shadow': document(
            96,
            32,
            group(
                circle(0, 0, 16, glow((0, '#000000', 0.5), (1, '#000000', 0))), transform='translate(48 16) scale(3 1)'
            ),
        ),
        'landing': document(
            96,
            48,
            group(
                circle(0, 0, 20, 'none', stroke=LAMP, stroke_width=3) + circle(0, 0, 9, LAMP, opacity=0.5),
                transform='translate(48 24) scale(2 1)',
            ),
        ),
        'light-off': light(None),
        'light-ball': light(GRASS),
        'light-strike': light(LAMP),
        'light-out': light(CLAY),
        'inning-top': inning(True, True),
        'inning-top-off': inning(True, False),
        'inning-bottom': inning(False, True),
        'inning-bottom-off': inning(False, False),
        'strike-out': shout('Strike out', LAMP, 72),
        'home-run': homer('Home run', 1),
        'safe': shout('Safe', GRASS, 72),
        'out': shout('Out', CLAY, 72),
        'foul': shout('Foul', SKY, 72),
        'strike': shout('Strike', LAMP, 56),
        'ball': shout('Ball', GRASS, 56),
        'walk': shout('Walk', GRASS, 72),
        'single': shout('Single', GRASS, 72),
        'double': shout('Double', LAMP, 84),
        'triple': shout('Triple', LAMP, 96),
        'hit-by-pitch': shout('Hit by pitch', GRASS, 72),
        'ground-rule-double': shout('Ground-rule double', GRASS, 72),
        'nice-play': shout('Nice play', SKY, 72),
        'two-run-homer': homer('Two-run homer', 2),
        'three-run-homer': homer('Three-run homer', 3),
        'grand-slam': homer('Grand slam', 4),
        'runner-going': shout('Runner going', CLAY, 52),
        'ring': document(52, 52, circle(26, 26, 22.5, 'none', stroke='#FFFFFF', stroke_width=5)),
        'gauge': document(140, 6, rect(0, 0, 140, 6, '#FFFFFF', 3)),
    }
    drawn.update(round_buttons())
    drawn.update({f'ID_B_{letter}': pitch_grade(letter, colour) for letter, colour in GRADES.items()})
    drawn.update({f'IN_C_NO_{number}': countdown(number) for number in range(1, 11)})
    drawn.update({f'voice-{number}': voice(number, colour) for number, colour in enumerate(VOICES, 1)})
    drawn.update({f'weather-{name}': document(32, 32, icon(name, 16, 16, 32)) for name in ('sun', 'moon', 'cloud', 'rain')})
    return drawn


BORDERS = {'aim': [12, 12, 12, 12]}

"""The pictures of "How to play": the real controls in small, each with the number of the step that speaks of it."""
from icons import icon
from lettering import words
from match import GRADES, GROUND, knob, pitch_grade, seams, small_field, stick, zone
from palette import CHALK, GRASS, IDLE, INK, LAMP, LAMP_DARK, LAMP_LIGHT, ROW, SKY
from pen import circle, document, gradient, path, place, rect, stroke

WIDE, HIGH = 280, 336
MIST, EDGE = '#AFC0CB', '#34526A'


def number(n, x, y):
    return circle(x, y, 10, CHALK, stroke=GROUND, stroke_width=2) + words(str(n), x, y + 0.5, 15, INK)


def button(x, y, radius, sign, word, is_main=True):
    """A round button of the match."""
    light, face, lip, ink = (LAMP_LIGHT, LAMP, LAMP_DARK, INK) if is_main else ('#3C5E75', '#2F4E63', '#1A2F3F', CHALK)
    return (
        circle(x, y + 3, radius, lip)
        + circle(x, y, radius, gradient((0, light), (1, face)))
        + icon(sign, x, y - radius * 0.24, radius * 0.78, ink)
        + words(word, x, y + radius * 0.46, radius * 0.44, ink)
    )


def pill(x, y, choices, chosen):
    """Choices side by side."""
    wide = 66
    drawn = rect(x, y, wide * len(choices) + 8, 32, GROUND, 16, stroke=EDGE, stroke_width=1)
    for i, choice in enumerate(choices):
        middle = x + 4 + wide * (i + 0.5)
        if i == chosen:
            drawn += rect(middle - wide / 2, y + 4, wide, 24, LAMP, 12)
        drawn += words(choice, middle, y + 16.5, 15, INK if i == chosen else CHALK)
    return drawn


def drawn(document_, x, y, scale=1):
    """A sprite of the match within this picture."""
    return place(document_, x, y, scale)


def ball(x, y, size):
    return drawn(seams(), x - 24 * size, y - 24 * size, size)


def spot(x, y, ring):
    """Where the pitch will arrive, and the ring that closes on it."""
    return circle(x, y, ring, 'none', stroke=CHALK, stroke_width=2.4) + circle(x, y, 9, 'none', stroke=LAMP, stroke_width=3)


def coming(x, y):
    """A ball that grows on its way."""
    return ''.join(ball(x + dx, y + dy, size) for dx, dy, size in ((-20, -58, 0.1), (-14, -36, 0.22), (0, 0, 0.46)))


def batting():
    return (
        drawn(zone(), 26, 12, 0.94)
        + spot(96, 66, 26)
        + number(2, 124, 44)
        + coming(212, 96)
        + number(3, 240, 70)
        + pill(26, 176, ('Predict', 'Auto'), 1)
        + number(4, 188, 192)
        + button(56, 270, 38, 'helmet', 'Ready')
        + number(1, 24, 238)
        + icon('next', 108, 270, 22, MIST)
        + button(160, 270, 38, 'swing', 'Swing')
        + number(2, 192, 238)
        + button(234, 284, 24, 'bunt', 'Bunt', False)
        + number(5, 256, 262)
    )


def batting_new():
    box = rect(62, 46, 44, 44, LAMP, 6, fill_opacity=0.2, stroke=LAMP, stroke_width=3)
    return (
        drawn(zone(), 26, 12, 0.94)
        + box
        + number(1, 112, 40)
        + coming(212, 96)
        + number(3, 240, 70)
        + drawn(stick(), 22, 178, 0.44)
        + drawn(knob(), 46, 200, 0.44)
        + number(2, 100, 186)
        + button(160, 222, 38, 'helmet', 'Lock in')
        + number(1, 128, 190)
        + button(234, 284, 38, 'swing', 'Swing')
        + number(3, 202, 252)
        + button(146, 302, 22, 'bunt', 'Bunt', False)
        + number(5, 168, 282)
    )


def runner(x, y, speed):
    return circle(x, y, 12, LAMP, stroke=GROUND, stroke_width=2) + words(speed, x, y + 0.5, 13, INK)


def map_of(x, y, *runners):
    """The small field, with the speed of each runner."""
    board = rect(x, y, 164, 132, GROUND, 10, stroke=EDGE, stroke_width=1)
    return board + drawn(small_field(), x + 4, y + 2) + ''.join(runner(x + 4 + rx, y + 2 + ry, s) for rx, ry, s in runners)


def running():
    diamond = path('M92 212L140 260 92 308 44 260Z', GROUND, stroke=EDGE, stroke_width=1)
    return (
        map_of(58, 12, (120, 76, '71'), (57, 55, '53'))
        + number(3, 222, 24)
        + diamond
        + button(92, 208, 22, 'run', '2nd')
        + button(42, 260, 22, 'run', '3rd')
        + button(92, 310, 22, 'run', 'Home')
        + button(142, 260, 20, 'undo', '1st', False)
        + number(2, 24, 226)
        + button(222, 236, 38, 'run', 'All go')
        + number(2, 190, 204)
        + button(222, 304, 24, 'undo', 'All back', False)
    )


def steals():
    """The small diamond from which runners are sent before a pitch."""
    on = path('M176 256L204 284 176 312 148 284Z', ROW, stroke=LAMP, stroke_width=3) + words('71', 176, 284.5, 20, CHALK)
    off = ''.join(
        path(f'M{x} {y - 24}L{x + 24} {y} {x} {y + 24} {x - 24} {y}Z', ROW, stroke=IDLE, stroke_width=2)
        for x, y in ((140, 248), (104, 284))
    )
    return rect(58, 212, 164, 112, GROUND, 10, stroke=EDGE, stroke_width=1) + off + on


def running_alone():
    return map_of(58, 40, (120, 76, '71'), (57, 55, '53')) + number(3, 222, 52) + steals() + number(2, 222, 224)


def pitches():
    rows = ''
    for i, (grade, name) in enumerate((('B', 'Fastball'), ('C', 'Sinker'), ('C', 'Curveball'))):
        y = 14 + 34 * i
        edge, ink = (LAMP, LAMP) if i == 0 else (EDGE, CHALK)
        rows += rect(140, y, 124, 30, GROUND, 8, stroke=edge, stroke_width=1.5)
        rows += drawn(pitch_grade(grade, GRADES[grade]), 145, y + 4, 0.84) + words(name, 218, y + 15.5, 15, ink)
    return rows


def aim_and_stick():
    aim = circle(92, 104, 17, LAMP, fill_opacity=0.2, stroke=LAMP, stroke_width=3) + ball(92, 104, 0.3)
    return (
        drawn(zone(), 18, 12, 0.8)
        + aim
        + drawn(stick(), 18, 160, 0.5)
        + drawn(knob(), 50, 192, 0.5)
        + number(2, 112, 170)
    )


def pick_off(x, y):
    return rect(x, y, 116, 32, GROUND, 8, stroke=EDGE, stroke_width=1) + icon('base', x + 18, y + 16, 18, LAMP) + words(
        'Throw to 1st', x + 70, y + 16.5, 14, CHALK
    )


def stamina(x, y):
    return (
        words('Stamina', x + 24, y + 5, 14, MIST)
        + rect(x + 54, y, 60, 9, ROW, 4)
        + rect(x + 54, y, 38, 9, GRASS, 4)
    )


def pitching():
    return (
        aim_and_stick()
        + pitches()
        + number(1, 262, 16)
        + button(212, 188, 42, 'pitch', 'Pitch')
        + number(3, 176, 154)
        + pick_off(18, 280)
        + number(4, 134, 282)
        + stamina(152, 292)
        + number(5, 262, 280)
    )


def needle():
    """The dial of a timed release."""
    arc = 'M164 214A52 52 0 0 1 260 214'
    return (
        stroke(arc, IDLE, 12)
        + stroke('M186 186A52 52 0 0 1 238 186', GRASS, 12)
        + stroke('M204 180A52 52 0 0 1 220 180', LAMP, 12)
        + stroke('M212 232L232 184', CHALK, 4)
    )


def pitching_new():
    return (
        aim_and_stick()
        + pitches()
        + number(1, 262, 16)
        + needle()
        + number(3, 262, 176)
        + button(212, 262, 36, 'pitch', 'Release')
        + number(2, 180, 234)
        + pick_off(18, 280)
        + number(4, 134, 282)
    )


def throws():
    """The batter is still on his way: only the throw to first brings an out."""
    diamond = path('M92 202L144 254 92 306 40 254Z', GROUND, stroke=EDGE, stroke_width=1)
    return (
        diamond
        + button(92, 200, 24, 'base', '2nd', False)
        + button(38, 254, 24, 'base', '3rd', False)
        + button(92, 308, 24, 'home', 'Home', False)
        + button(146, 254, 24, 'base', '1st')
        + button(92, 254, 19, 'glove', 'Relay', False)
    )


def fielders(x, y):
    spots = ((16, 40), (78, 16), (140, 40), (50, 58), (106, 58), (78, 78))
    men = ''.join(circle(x + 4 + sx, y + 2 + sy, 6, SKY, stroke=GROUND, stroke_width=1.5) for sx, sy in spots)
    throw = stroke(f'M{x + 54} {y + 60}L{x + 118} {y + 76}', CHALK, 2, stroke_dasharray='4 5')
    return map_of(x, y, (100, 96, '71')) + men + throw + ball(x + 84, y + 67, 0.22)


def fielding():
    return (
        fielders(58, 12)
        + number(1, 222, 24)
        + throws()
        + number(2, 168, 226)
        + number(3, 116, 236)
        + button(226, 296, 30, 'ball', 'Throw')
        + number(4, 250, 268)
    )


def fielding_alone():
    return fielders(58, 40) + number(1, 222, 52) + button(140, 260, 42, 'pitch', 'Pitch') + number(2, 176, 226)


def pages():
    drawings = {
        'Batting': batting,
        'BattingNew': batting_new,
        'Running': running,
        'RunningAlone': running_alone,
        'Pitching': pitching,
        'PitchingNew': pitching_new,
        'Fielding': fielding,
        'FieldingAlone': fielding_alone,
    }
    return {name: document(WIDE, HIGH, draw()) for name, draw in drawings.items()}

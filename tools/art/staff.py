"""Who works for a club and what it wears: the cards of head coaches, the staff, uniforms and patches."""
from cards import GRADES, LARGE, MATERIALS, footer, frame
from clubs import CLUBS, glyph
from icons import icon
from palette import CHALK, COOL_SHADE, NIGHT, NIGHT_DEEP, RAISED, mix
from pen import circle, clip, document, gradient, path, place, rect, shadow, stroke
from portraits import GRID, portrait

COACH_GRADES = [GRADES[i] for i in (0, 1, 2, 4, 5)]
STAFF_GRADES = [GRADES[i] for i in (0, 2, 4)]
STAFF = {'farm': (9101, 9114, 9123), 'scouter': (9202, 9217, 9225), 'trainer': (9303, 9311, 9328)}  # their faces
PATCHES = {
    'contact': ('target', '#2E8559'),
    'power': ('fire', '#B8432F'),
    'speed': ('bolt', '#C98A1E'),
    'glove': ('glove', '#96582F'),
    'ace': ('ball', '#2F6FB0'),
    'bullpen': ('lock', '#5B4A9C'),
}


def club_ground(club):
    w, h, main = LARGE.width, LARGE.height, club['color']
    sky = gradient((0, mix(main, '#FFFFFF', 0.16)), (1, mix(main, NIGHT, 0.62)), x2=0.2)
    stripes = ''.join(path(f'M{x} {h}L{x + 110} 0h16L{x + 16} {h}Z', '#FFFFFF', fill_opacity=0.05) for x in range(-100, w, 44))
    mark = f'<g opacity=".2">{place(glyph(club), 132, 84, 2.8)}</g>'
    return document(w, h, clip(rect(0, 0, w, h, sky) + stripes + mark, LARGE.inside))


def name_plate(grade):
    """All that lies over the portrait."""
    high = 84
    return document(LARGE.width, LARGE.height, place(footer(LARGE, grade, high), 0, LARGE.height - high), frame(LARGE, grade))


def stars(count, grade):
    return document(
        90, 18, *(icon('star', 9 + 18 * i, 9, 18, grade.line if i < count else '#3A5264') for i in range(5))
    )


def coach_cards():
    drawn = {f'club-{club["id"]}': club_ground(club) for club in CLUBS}
    for number, grade in enumerate(COACH_GRADES, 1):
        drawn |= {f'name-{number}': name_plate(grade), f'grade-{number}': stars(number, grade)}
    return drawn


def office(grade):
    w, h = 340, 210
    art = rect(0, 0, w, h, grade.ground) + place(MATERIALS[grade.name](grade), 0, -40, w / 188)
    veil = rect(0, 0, w, h, gradient((0, NIGHT, 0), (0.6, NIGHT, 0.1), (1, NIGHT, 0.6)))
    return document(w, h, clip(art + veil, rect(0, 0, w, h, '#FFF', 10)))


def staff():
    drawn = {f'ground-{number}': office(grade) for number, grade in enumerate(STAFF_GRADES, 1)}
    for club, (kind, faces) in zip((1, 3, 7), STAFF.items()):
        for number, face in enumerate(faces, 1):
            looks = {'person': face, 'club': club, 'age': 22 + 11 * number, 'coach': True, 'eyeBlack': False}
            drawn[f'{kind}-{number}'] = document(240, 260, portrait(looks | {'glasses': kind == 'scouter'}), box=GRID)
    return drawn


def uniform(club):
    main, second, cloth = club['color'], club['color2'], '#F3EBDB'
    outline = 'M54 20C62 34 98 34 106 20L134 30 154 68 128 80 120 64V142C96 149 64 149 40 142V64L32 80 6 68 26 30Z'
    sleeves = path('M54 20L26 30 6 68 32 80 40 64C42 46 46 32 54 20ZM106 20L134 30 154 68 128 80 120 64C118 46 114 32 106 20Z', main)
    cuffs = stroke('M9 63L34.5 75M151 63L125.5 75', second, 3)
    collar = path('M54 20C62 12 98 12 106 20 98 34 62 34 54 20Z', mix(main, COOL_SHADE, 0.55))
    placket = stroke('M54 20C60 34 72 40 80 46 88 40 100 34 106 20M80 46V147', main, 4)
    buttons = ''.join(circle(86, y, 1.8, mix(cloth, COOL_SHADE, 0.5)) for y in range(94, 140, 18))
    shade = path('M0 0H70L56 160H0Z', COOL_SHADE, fill_opacity=0.16)
    sign = circle(101, 66, 15, main) + place(glyph(club), 101, 66, 0.38)
    shirt = path(outline, cloth) + sleeves + cuffs + placket + buttons + sign + clip(shade, path(outline, '#FFF'))
    return document(160, 160, shadow(collar + shirt, 4, 3, 0.4))


def patch(sign, colour):
    outline = 'M80 10L138 28V78C138 114 112 136 80 148 48 136 22 114 22 78V28Z'
    cloth = path(outline, gradient((0, mix(colour, '#FFFFFF', 0.12)), (1, mix(colour, NIGHT_DEEP, 0.4))), stroke=CHALK, stroke_width=6, stroke_linejoin='round')
    seam = place(path(outline, stroke=CHALK, stroke_width=2.2, stroke_dasharray='5 5', stroke_opacity=0.7), 12, 11.5, 0.85)
    figure = icon(sign, 80, 79, 64, mix(colour, NIGHT_DEEP, 0.6)) + icon(sign, 80, 76, 64, CHALK)
    return document(160, 160, shadow(cloth + seam + figure, 4, 3, 0.4))


def equipment():
    empty = {'no-uniform': 'jersey', 'no-patch': 'shield', 'no-coach': 'user'}
    return {
        **{f'uniform-{club["id"]}': uniform(club) for club in CLUBS},
        **{f'patch-{name}': patch(*look) for name, look in PATCHES.items()},
        **{name: document(160, 160, icon(sign, 80, 80, 150, RAISED)) for name, sign in empty.items()},
    }

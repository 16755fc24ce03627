#!/usr/bin/python3
"""Draws players: portraits.py PLAYERS.json OUT_DIR writes OUT_DIR/<name>.svg, 240x260 units without a ground.

PLAYERS.json is a list of persons. Only `name` (the file's) and `person` (a number: the same number is the same face)
are needed; what else is not told follows from the person:

    {"name": "10023", "person": 23, "club": 4, "age": 27, "wear": "cap",
     "skin": 3, "hair": "black", "cut": "short", "beard": "stubble", "glasses": false, "eyeBlack": false, "coach": false}
"""
import json
import random
import sys
from pathlib import Path

from clubs import CLUBS, glyph
from faces import BEARDS, CUTS, HAIRS, IRISES, SKINS, Face, hair_behind, head, neck
from pen import document, place
from uniforms import HEADWEAR, eye_black, glasses, jacket, jersey, peak_shadow

GRID = '2 8 200 216.67'
CLUB_BY_ID = {club['id']: club for club in CLUBS}


def hair_colour(chance, skin, age):
    """Fair and red hair goes with fair skin; grey comes with the years."""
    if chance.random() < (age - 33) * 0.09:
        return 'grey'
    if skin > 3:
        return chance.choices(('black', 'brown'), (9, 1))[0]
    return chance.choices(
        ('black', 'brown', 'chestnut', 'blond', 'red'),
        (5 if skin == 3 else 3, 4, 3, 2 if skin < 3 else 0, 1 if skin < 2 else 0),
    )[0]


def face_of(person):
    """The face of a person. All is drawn from one stream, told or not: telling one thing changes no other."""
    chance = random.Random(person['person'])

    def spread(low, high):
        return chance.triangular(low, high)

    age = person.get('age', 27)
    skin = person.get('skin', chance.choices(range(len(SKINS)), (3, 5, 6, 5, 4, 3, 3, 2))[0])
    hair = person.get('hair', hair_colour(random.Random(person['person'] + 1), skin, age))
    cut = person.get('cut', chance.choices(list(CUTS), (9, 4, 5, 2, 2, 1))[0])
    beard = person.get('beard', chance.choices(list(BEARDS), (9, 5, 4, 2, 2))[0])
    return Face(
        skin=SKINS[skin],
        hair=HAIRS[hair],
        cut=cut,
        beard=beard,
        iris=chance.choice(IRISES[:2] if skin > 3 else IRISES),
        jaw=spread(-3, 3.5),
        chin=spread(-3, 4),
        cheek=spread(-1, 1.5),
        eyes=spread(-1.5, 1.5),
        lids=spread(-1.2, 1.6),
        brows=spread(-1, 1.4),
        brow_tilt=spread(-1.2, 1.5),
        nose=spread(-2, 2.5),
        nose_width=spread(-1, 2) + (0.8 if skin > 4 else 0),
        lips=spread(-0.8, 1) + (0.9 if skin > 4 else 0),
        smile=spread(-0.6, 1.8),
        ear=spread(-2, 2),
        age=age,
        freckles=skin < 2 and hair == 'red',
    )


def extras_of(person):
    """Whether he wears glasses, and eye black."""
    chance = random.Random(person['person'] + 2)
    return person.get('glasses', chance.random() < 0.06), person.get('eyeBlack', chance.random() < 0.12)


def portrait(person):
    """The drawing of a person, on GRID."""
    face = face_of(person)
    club = CLUB_BY_ID[person.get('club', 1)]
    main, second = club['color'], club['color2']
    has_glasses, has_eye_black = extras_of(person)
    extras = glasses(second) if has_glasses else '', eye_black() if has_eye_black else ''
    wear = HEADWEAR[person.get('wear', 'cap')]
    return ''.join(
        (
            hair_behind(face),
            neck(face),
            place(jacket(main, second) if person.get('coach') else jersey(main, second), -4, -12, 1.04),
            head(face),
            peak_shadow(face.deep),
            *extras,
            wear(main, second, glyph(club)),
        )
    )


def main():
    if len(sys.argv) != 3:
        sys.exit(__doc__)
    out = Path(sys.argv[2])
    out.mkdir(parents=True, exist_ok=True)
    for person in json.loads(Path(sys.argv[1]).read_text()):
        file, drawing = out / f'{person["name"]}.svg', document(240, 260, portrait(person), box=GRID)
        if not file.exists() or file.read_text() != drawing:
            file.write_text(drawing)


if __name__ == '__main__':
    main()

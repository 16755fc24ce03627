#!/usr/bin/python3
"""Draws what dresses the ballparks: flags, the walls of the dugouts, and the big screen's pictures and clips.

usage: make.py OUT_DIR"""
import json
import sys
from pathlib import Path

TOOLS = Path(__file__).resolve().parent.parent
sys.path += [str(TOOLS / 'art'), str(TOOLS / 'video')]
import film  # noqa: E402
from clubs import SIDES, mark, no_mark  # noqa: E402
from lettering import words  # noqa: E402
from palette import CHALK, LAMP, NIGHT_DEEP, mix  # noqa: E402
from pen import document, gradient, group, path, place, rect  # noqa: E402

LEAGUE = {'id': 0, 'town': 'Welcome to', 'name': 'the ball game', 'color': '#274356', 'color2': LAMP}
SCREEN = 640, 300
INTRO_SECONDS = 3
ROOM = '#A39DA2'


def sign(club):
    return no_mark() if club is LEAGUE else mark(club)


def flag(club):
    stripes = rect(0, 10, 192, 8, club['color2']) + rect(0, 110, 192, 8, club['color2'])
    return document(192, 128, rect(0, 0, 192, 128, club['color']), stripes, place(sign(club), 96, 64, 1.3))


def dugout(club):
    """A piece of the wall behind the bench, 1.7 metres wide."""
    band = rect(0, 18, 168, 64, club['color']) + rect(0, 82, 168, 4, club['color2'])
    return document(168, 192, rect(0, 0, 168, 192, ROOM), band, place(sign(club), 84, 50, 0.6))


def ease(t, start, end):
    return 1 - (1 - min(1, max(0, (t - start) / (end - start)))) ** 3


def welcome(club, t):
    """Bands run through, the mark rolls in, the name follows."""
    ground = rect(0, 0, *SCREEN, gradient((0, club['color']), (1, mix(club['color'], NIGHT_DEEP, 0.6))))
    bands = (path(f'M{x + 50 * t:.1f} 300l150-300h50l-150 300Z', CHALK, opacity=0.06) for x in range(-450, 640, 150))
    arrived, named = ease(t, 0, 0.7), ease(t, 0.5, 1.1)
    name = words(club['town'], 435, 105, 48, CHALK, 3) + words(club['name'], 435, 178, min(100, 850 / len(club['name'])), club['color2'], 2)
    return document(
        *SCREEN,
        ground,
        *bands,
        place(sign(club), round(-100 + 235 * arrived, 1), 150, 3, round(-200 * (1 - arrived), 1)),
        group(place(name, round(60 * (1 - named), 1), 0), opacity=round(named, 3)),
    )


def intro(club):
    frames = [film.picture(welcome(club, i / film.RATE), *SCREEN, 70) for i in range(INTRO_SECONDS * film.RATE)]
    return film.clip(frames, *SCREEN, b'')


def files():
    everybody = [LEAGUE, *SIDES]
    folders = {
        'Flag': {club['id'] or 'FLG99001': flag(club) for club in everybody},
        'Dugout': {10 * club['id'] + home: dugout(club) for club in everybody for home in (0, 1)},
        'Screen': {club['id']: welcome(club, INTRO_SECONDS) for club in everybody},
    }
    for folder, pictures in folders.items():
        yield f'art/Texture/Stadium/{folder}/atlas.json', json.dumps({'scale': 1, 'separate': True}).encode()
        for name, drawing in pictures.items():
            yield f'art/Texture/Stadium/{folder}/{name}.svg', drawing.encode()
    for club in everybody:
        yield f'Video/Stadium_Display/Intro{club["id"]}.film', intro(club)
    rows = ''.join(f'{club["id"]},1,Intro{club["id"]}\n' for club in SIDES)
    head = 'TID,typeID,videoName\nref:TeamGroup,int,file:Video/Stadium_Display/{}.film\n'
    yield 'tables/StadiumDisplayVideo.csv', (head + rows).encode()


def main():
    if len(sys.argv) != 2 or sys.argv[1].startswith('-'):
        sys.exit(__doc__)
    for name, content in files():
        file = Path(sys.argv[1]) / name
        file.parent.mkdir(parents=True, exist_ok=True)
        if not file.exists() or file.read_bytes() != content:
            file.write_bytes(content)


if __name__ == '__main__':
    main()

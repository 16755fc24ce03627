"""The clubs of the league, the sides of its all-star game, and their marks, drawn on a grid of 64 around the middle."""
import json
from pathlib import Path

from palette import LAMP, NIGHT_DEEP, mix
from pen import circle, document, group, path, stroke
from shapes import home_plate

CLUBS = json.loads((Path(__file__).parents[2] / 'content/league/clubs.json').read_text())
# Each division sends one. Their numbers go on where those of the clubs end.
ALL_STARS = [
    {'id': 11, 'division': 1, 'town': 'All-Stars', 'name': 'Coast', 'mark': 'coast', 'color': '#16406F', 'color2': '#FFD27A'},
    {'id': 12, 'division': 2, 'town': 'All-Stars', 'name': 'Highland', 'mark': 'highland', 'color': '#8A2338', 'color2': '#FFE6C2'},
]
SIDES = CLUBS + ALL_STARS
GRID = '-32 -32 64 64'


def lantern(main, second):
    return (
        stroke('M-6-20a6 6 0 0 1 12 0', second, 3)
        + path('M-10-17H10L13-11H-13ZM-11-8H11L8 13H-8ZM-12 16H12V21H-12Z', second)
        + path('M0-5C5 0 5 5 0 10-5 5-5 0 0-5Z', LAMP)
    )


def gale(main, second):
    return stroke('M-19-8H6A6 6 0 1 0 0-14M-19 1H13A6.5 6.5 0 1 1 7 8M-14 10H-2A5 5 0 1 1-7 15', second, 4.6)


def anvil(main, second):
    return path('M-7-13H20V-7C20-2 12-1 8 3V8L14 13V18H-14V13L-8 8V3C-9 0-17-2-22-10H-7Z', second)


def kite(main, second):
    return (
        path('M2-21L17-3 0 13-13-6Z', second)
        + stroke('M2-21L0 13M-13-6L17-3', main, 2.2)
        + stroke('M0 13C-7 16 2 19-5 22', second, 2.6)
    )


def moon(main, second):
    return path(
        (
            'M7-19A20 20 0 1 0 18 10 16 16 0 0 1 7-19ZM11-12L13.6-6.6 19.5-5.8 15.2-1.7 16.3 4.2 '
            '11 1.4 5.7 4.2 6.8-1.7 2.5-5.8 8.4-6.6Z'
        ),
        second,
    )


def bell(main, second):
    return (
        path('M0-20C10-20 12-10 13 1 14 7 17 9 18 13H-18C-17 9-14 7-13 1-12-10-10-20 0-20Z', second)
        + circle(0, 17, 4, second)
        + stroke('M-14 6H14', main, 2.4)
    )


def tide(main, second):
    return path('M-21 3C-17-14 4-20 11-6 7-8 2-6 2-1 2 6 12 8 21 3V6C14 16-14 16-21 6Z', second) + stroke(
        'M-16 16C-6 21 6 21 16 16', second, 3
    )


def arch(main, second):
    return path('M-21-8C-8-16 8-16 21-8V14H14C14 4 8-1 0-1S-14 4-14 14H-21Z', second) + stroke('M-20 18H20', second, 3)


def bee(main, second):
    wing = 'M1-6C-1-17 6-22 12-20 18-17 14-8 4-4Z'
    return (
        group(
            path(wing, mix(second, '#FFFFFF', 0.75)),
            group(path(wing, mix(second, '#FFFFFF', 0.75)), transform='scale(-1 1)'),
        )
        + path('M0-8C9-8 12-2 11 4 10 12 5 17 0 22-5 17-10 12-11 4-12-2-9-8 0-8Z', second)
        + stroke('M-9.5 2.5C-4 5 4 5 9.5 2.5M-8.5 9.5C-4 12 4 12 8.5 9.5', main, 3.4)
        + circle(0, -10, 5, second)
        + stroke('M-2-14C-3-18-5-19-7-19M2-14C3-18 5-19 7-19', second, 2)
    )


def comet(main, second):
    return path(
        'M9-3L12.3 3.3 19.2 4.3 14.2 9.2 15.4 16.1 9 12.8 2.6 16.1 3.8 9.2-1.2 4.3 5.7 3.3Z',
        second,
        stroke=second,
        stroke_width=2,
        stroke_linejoin='round',
    ) + stroke('M-3 0L-16-15M4-5L-3-19M-6 8L-20-2', second, 3.4)


def star(y, size, colour):
    return path(
        'M0-16L4-5 16-5 6.5 2.5 10 14 0 7-10 14-6.5 2.5-16-5-4-5Z',
        colour,
        transform=f'translate(0 {y}) scale({size})',
        stroke=colour,
        stroke_width=2,
        stroke_linejoin='round',
    )


def coast(main, second):
    return star(-7, 0.95, second) + stroke('M-18 12Q-13.5 7-9 12T0 12 9 12 18 12M-9 19.5Q-4.5 24.5 0 19.5T9 19.5', second, 3.2)


def highland(main, second):
    return star(-9, 0.85, second) + path('M-22 19L-12 6-6 12 2 3 9 12 13 8 22 19Z', second, stroke=main, stroke_width=1.6)


MARKS = {
    draw.__name__: draw
    for draw in (lantern, gale, anvil, kite, moon, bell, tide, arch, bee, comet, coast, highland)
}


def glyph(club):
    """The mark alone, as on a cap."""
    return MARKS[club['mark']](club['color'], club['color2'])


def mark(club):
    """The mark in its ring, with the light from the upper right."""
    main, second = club['color'], club['color2']
    return (
        circle(0, 0, 31, second)
        + circle(0, 0, 28.5, mix(main, NIGHT_DEEP, 0.35))
        + circle(0, 0, 26.5, main)
        + path('M-18.7-18.7A26.5 26.5 0 0 1 18.7 18.7Z', '#FFFFFF', fill_opacity=0.06)
        + glyph(club)
    )


def no_mark():
    """Stands for a club that isn't known."""
    return (
        circle(0, 0, 31, '#5E7E93')
        + circle(0, 0, 28.5, '#142635')
        + circle(0, 0, 26.5, '#274356')
        + home_plate(0, -17, 28, fill='#AFC0CB')
    )


def marks(size):
    """By the club's id. `S_T_001` is the name the game uses for no club."""
    drawn = {str(club['id']): mark(club) for club in SIDES}
    return {name: document(size, size, drawing, box=GRID) for name, drawing in {**drawn, 'S_T_001': no_mark()}.items()}


def glyphs(size, opacity=None):
    return {str(club['id']): document(size, size, group(glyph(club), opacity=opacity), box=GRID) for club in SIDES}

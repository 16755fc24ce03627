"""Team decks: a hand of cards for each grade, and the layers of the three slots, each in a colour of its own."""
from lettering import words
from palette import CHALK, GRASS, IDLE, LAMP, NIGHT, ROW, SKY, mix
from pen import circle, clip, document, gradient, path, place, polygon, rect, stroke

# Line, face and edge: the materials of the cards.
GRADES = {
    'D': ('#F0AC80', '#B5613D', '#6E3524'),
    'C': ('#8BDDAA', '#2E8559', '#17483A'),
    'B': ('#A6D0F2', '#4173A6', '#24405F'),
    'A': ('#FFDF92', '#D39528', '#7A4C10'),
    'S': ('#E6DCFF', '#6551CF', '#241C5C'),
}
SLOTS = (LAMP, SKY, GRASS)


def grade(letter, stitches):
    line, face, edge = GRADES[letter]

    def card(fill):
        return rect(-25, -76, 50, 70, fill, 7, stroke=line, stroke_width=2.5)

    sheen = clip(path(polygon([(-25, -76), (25, -76), (25, -58), (-25, -40)]), '#FFFFFF', opacity=0.16), card(face))
    marks = ''.join(
        stroke(f'M{7.5 * (i - (stitches - 1) / 2) - 1.5} -19l3 3-3 3', line, 1.8) for i in range(stitches)
    )
    front = card(gradient((0, face), (1, mix(face, edge, 0.7)))) + sheen + words(letter, 0, -47, 48, CHALK) + marks
    behind = (place(card(edge), 48, 94, 0.9, turn) for turn in (-19, 19))
    return document(96, 96, *behind, place(front, 48, 92, 1.08), box='-2 0 100 100')


def banner(colour):
    """Lies behind the head of a slot, and fades into its panel."""
    light = gradient((0, colour, 0.34), (1, colour, 0))
    streaks = (path(polygon([(x, 0), (x + wide, 0), (x + wide - 70, 170), (x - 70, 170)]), light, opacity=0.4)
               for x, wide in ((250, 44), (310, 16), (344, 70)))
    return document(400, 170, clip(rect(0, 0, 400, 170, light) + ''.join(streaks), rect(0, 0, 400, 200, '#000', 13)))


def outer(colour):
    return document(96, 96, circle(48, 48, 45, 'none', stroke=colour, stroke_width=5))


def inner(colour):
    return document(96, 96, circle(48, 48, 44, colour))


def bottom(colour):
    return document(96, 24, rect(0, 0, 96, 24, colour, 8))


def sprites():
    made = {f'grade-{i}': grade(letter, i) for i, letter in enumerate(GRADES, 1)}
    for number, colour in enumerate(SLOTS, 1):
        made[f'slot-{number}-outer'] = outer(colour)
        made[f'slot-{number}-inner'] = inner(mix(colour, NIGHT, 0.72))
        made[f'slot-{number}-banner'] = banner(colour)
        made[f'slot-{number}-bottom'] = bottom(mix(colour, NIGHT, 0.6))
    empty = {'MC_IMG_049': outer(IDLE), 'MC_IMG_053': inner(NIGHT), 'MC_IMG_057': bottom(ROW), 'null': document(4, 4)}
    return made | empty


BORDERS = {name: [8, 8, 8, 8] for name in ('MC_IMG_057', 'slot-1-bottom', 'slot-2-bottom', 'slot-3-bottom')}

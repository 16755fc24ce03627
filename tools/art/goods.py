"""What the shop sells, on a grid of 160 (`Goods`), and the shop's own furniture (`Shop`)."""
from math import cos, pi, sin

from cards import GRADES
from icons import icon
from lettering import words
from palette import CHALK, CLAY, GRASS, LAMP, LAMP_DARK, LAMP_LIGHT, NIGHT, NIGHT_DEEP, RED, SKY, mix
from pen import circle, clip, document, ellipse, glow, gradient, group, path, place, polygon, rect, shadow, stroke
from shapes import home_plate
from tokens import MONEY

WHITE = '#FFFFFF'


def lit(colour, across=0.5):
    """A surface with the light on its upper left."""
    return gradient((0, mix(colour, WHITE, 0.25)), (0.5, colour), (1, mix(colour, NIGHT_DEEP, 0.3)), x2=across)


def dark(colour, share=0.4):
    return mix(colour, NIGHT_DEEP, share)


def turned(drawing, turn):
    return group(drawing, transform=f'rotate({turn} 80 80)')


def beams(x, y, count, reach, colour, opacity):
    def at(step):
        return x + reach * cos(pi * step / count), y + reach * sin(pi * step / count)

    return path(''.join(polygon([(x, y), at(2 * i), at(2 * i + 1)]) for i in range(count)), colour, fill_opacity=opacity)


def sparkle(x, y, size):
    return place(path('M0-10Q1-1 10 0Q1 1 0 10Q-1 1-10 0Q-1-1 0-10Z', WHITE), x, y, size / 10)


def coins(*spots):
    return ''.join(place(MONEY['gold'], x, y, scale) for x, y, scale in spots)


# Those that the shop sells: the colours of a grade, an emblem, a name.
PACKS = {
    'scout': (2, 'scout', 'Scout'),
    'club': (1, 'cap', 'Club'),
    'season': (3, 'calendar', 'Season'),
    'collector': (5, 'cards', 'Collector'),
    'star': (6, 'star', 'Star'),
}


def pack(grade_number, sign, name):
    grade = GRADES[grade_number - 1]
    foil = path('M28 5H132L129 16Q131 80 129 142L132 153H28L31 142Q29 80 31 16Z', WHITE)
    ends = ''.join(rect(0, y, 160, 13, gradient((0, grade.line), (1, grade.art), x2=1, y2=0)) for y in (4, 141))
    crimp = stroke(''.join(f'M{x} {y}v7' for x in range(33, 130, 4) for y in (7, 144)), grade.edge, 1, opacity=0.6)
    folds = gradient((0, '#000', 0.35), (0.1, WHITE, 0.18), (0.22, '#000', 0), (0.85, '#000', 0), (1, '#000', 0.4), x2=1, y2=0)
    face = (
        rect(0, 0, 160, 160, gradient((0, mix(grade.art, grade.line, 0.25)), (0.5, grade.art), (1, grade.edge)))
        + beams(80, 62, 12, 120, grade.line, 0.2)
        + home_plate(80, 29, 56, fill=NIGHT, stroke=grade.line, stroke_width=3)
        + icon(sign, 80, 58, 36, grade.line)
        + path('M20 111L140 105V131L20 137Z', NIGHT, fill_opacity=0.9)
        + group(words(name, 80, 121, 22, CHALK, 1), transform='rotate(-3 80 121)')
        + ends
        + crimp
        + path('M104 0H122L56 160H38Z', WHITE, fill_opacity=0.12)
        + rect(28, 0, 104, 160, folds)
    )
    return clip(face, foil)


def bundle(left, right):
    inside = place(left, 8, 26, 0.56, -16) + place(right, 66, -2, 0.56, 14)
    bow = stroke('M80 84C58 52 40 80 80 84C120 80 102 52 80 84', LAMP_LIGHT, 6)
    return (
        inside
        + rect(28, 92, 104, 58, lit(RED), 6)
        + rect(28, 100, 104, 8, NIGHT_DEEP, fill_opacity=0.25)
        + rect(20, 80, 120, 22, lit(mix(RED, CLAY, 0.5)), 5)
        + rect(71, 80, 18, 70, lit(LAMP))
        + bow
        + circle(80, 83, 6, LAMP)
        + coins((4, 120, 0.66), (120, 122, 0.62))
    )


def bag():
    return (
        place(drink(), 74, 2, 0.55, 12)
        + stroke('M48 66V52Q48 42 58 42H88Q98 42 98 52V66', dark(CHALK, 0.2), 7)
        + rect(10, 62, 140, 82, lit('#3F7FB5', 0.2), 22)
        + rect(34, 62, 11, 82, CHALK)
        + rect(115, 62, 11, 82, CHALK)
        + stroke('M18 78H142', dark(SKY, 0.7), 2, stroke_dasharray='2 4')
        + circle(80, 109, 23, CHALK)
        + stroke('M80 97V121M68 109H92', RED, 9)
    )


def locker():
    steel = '#4E93A8'
    return (
        rect(34, 6, 84, 146, dark(steel, 0.45), 6)
        + rect(41, 13, 70, 132, gradient((0, '#FFF3C8'), (1, LAMP)), 2)
        + path('M41 13L96 20V152L41 145Z', lit(steel))
        + stroke('M52 30L85 33M52 39L85 42M52 48L85 51M52 125L85 129M52 133L85 137', dark(steel, 0.55), 3.5)
        + words('?', 66, 88, 58, CHALK)
        + rect(86, 78, 5, 22, LAMP_LIGHT, 2)
        + sparkle(128, 40, 13)
        + sparkle(140, 78, 8)
        + sparkle(127, 110, 10)
    )


def takings():
    cloth = '#D9B98A'
    return (
        path('M62 44L48 14Q64 22 72 12Q84 22 92 12Q100 20 112 14L98 44Z', dark(cloth, 0.12))
        + path('M62 42C36 60 20 90 22 116Q24 146 80 146Q136 146 138 116C140 90 124 60 98 42Z', lit(cloth))
        + stroke('M60 44H100M94 46Q106 54 104 66', RED, 6)
        + circle(80, 98, 28, 'none', stroke=dark(cloth, 0.5), stroke_width=4)
        + home_plate(80, 82, 27, fill=dark(cloth, 0.5))
        + coins((2, 116, 0.74), (104, 122, 0.66), (122, 108, 0.7))
    )


def letter():
    paper = '#F3E4C4'
    return turned(
        rect(16, 36, 128, 90, dark(paper, 0.1), 7)
        + path('M18 124L80 70 142 124Z', paper)
        + stroke('M20 122L64 84M140 122L96 84', dark(paper, 0.25), 1.5)
        + path('M17 39Q18 36 23 36H137Q142 36 143 39L80 94Z', lit(CHALK), stroke=dark(paper, 0.25), stroke_width=1.5)
        + circle(80, 88, 19, lit(RED))
        + icon('heart', 80, 89, 22, CHALK),
        -8,
    )


def drink():
    tin = gradient((0, dark(GRASS)), (0.25, mix(GRASS, WHITE, 0.3)), (0.6, dark(GRASS, 0.15)), (1, dark(GRASS, 0.55)), x2=1, y2=0)
    steel = gradient((0, '#7C8B98'), (0.3, WHITE), (1, '#7C8B98'), x2=1, y2=0)
    return turned(
        path('M54 14H106L114 30V134L107 147H53L46 134V30Z', steel)
        + rect(46, 30, 68, 104, tin)
        + ellipse(80, 14, 27, 5, '#C9D2D8', stroke='#7C8B98', stroke_width=1.5)
        + circle(80, 72, 26, NIGHT)
        + icon('bolt', 80, 72, 38, LAMP)
        + words('Energy', 80, 116, 21, NIGHT, 1),
        7,
    )


def ticket(colour, sign, name):
    body = 'M10 44H150V70A10 10 0 0 0 150 90V116H10V90A10 10 0 0 0 10 70Z'
    ink = dark(colour, 0.75)
    return turned(path(body, dark(colour, 0.3)), 6) + turned(
        path(body, lit(colour))
        + stroke('M118 48V112', ink, 2, stroke_dasharray='2 6')
        + icon(sign, 68, 71, 38, ink)
        + words(name, 68, 101, 18, ink, 1)
        + icon('star', 130, 80, 14, ink),
        -14,
    )


def sheet(colour, sign, name):
    return turned(
        rect(30, 14, 100, 136, lit('#B9713C'), 8)
        + rect(38, 26, 84, 116, lit(CHALK, 0.2), 3)
        + rect(60, 8, 40, 20, lit('#C9D2D8'), 5)
        + words(name, 80, 44, 18, NIGHT, 0.5)
        + circle(80, 82, 25, lit(colour))
        + icon(sign, 80, 82, 32, CHALK)
        + stroke('M50 118H110M50 128H92', dark(CHALK, 0.3), 3),
        -6,
    )


def net():
    shield = 'M80 10L138 30V76C138 112 114 138 80 152 46 138 22 112 22 76V30Z'
    mesh = stroke(''.join(f'M{x} 0l160 160M{x + 160} 0l-160 160' for x in range(-144, 160, 18)), CHALK, 1.6, opacity=0.5)
    return (
        path(shield, lit('#3F7FB5'))
        + clip(mesh, path(shield, WHITE))
        + stroke(shield, lit('#C9D2D8'), 7)
        + circle(80, 78, 27, lit(CHALK))
        + stroke('M63 60Q76 78 63 96M97 60Q84 78 97 96', RED, 3, stroke_dasharray='1 5')
    )


def goods():
    drawn = {
        **{f'pack-{name}': pack(*looks) for name, looks in PACKS.items()},
        'pack-star': pack(*PACKS['star']) + sparkle(132, 30, 13) + sparkle(26, 92, 10) + sparkle(140, 58, 6),
        'bundle': bundle(pack(*PACKS['scout']), pack(*PACKS['scout'])),
        'bundle-weekend': bundle(ticket(SKY, 'fast', 'Skip ahead'), pack(*PACKS['collector'])),
        'bag': bag(),
        'locker': locker(),
        'takings': takings(),
        'letter': letter(),
        'drink': drink(),
        'net': net(),
        'fresh-start': sheet('#3F7FB5', 'undo', 'Day one'),
        'contract': sheet(LAMP_DARK, 'pen', 'Contract'),
        'fast-forward': ticket(SKY, 'fast', 'Skip ahead'),
        'challenge': ticket(CLAY, 'trophy', 'Challenge'),
        'invitation': ticket(LAMP_LIGHT, 'scout', 'Invitation'),
    }
    return {name: document(160, 160, shadow(drawing, 3, 2.5, 0.45)) for name, drawing in drawn.items()}


def stage(wide, high):
    """Grey, to be dyed in the colour of a shelf."""
    wall = rect(0, 0, wide, high, glow((0, WHITE), (1, '#55555F'), r=0.75), 10)
    return document(wide, high, wall, clip(beams(wide / 2, high * 0.55, 14, high, WHITE, 0.13), wall))


def awning(stripes=13, wide=40):
    def stripe(i):
        colour = CHALK if i % 2 else RED
        return path(f'M{i * wide} 0h{wide}v20a20 16 0 0 1 -{wide} 0Z', gradient((0, dark(colour, 0.55)), (0.6, colour)))

    return document(stripes * wide, 40, *map(stripe, range(stripes)))


TABS = {
    'today': 'fire',
    'supplies': 'box',
    'club': 'cards',
    'style': 'cap',
    'bundles': 'gift',
    'tickets': 'ticket',
    'packs': 'pack',
    'care': 'heart',
    'emblems': 'ribbon',
    'themes': 'picture',
    'uniforms': 'jersey',
}


def shop():
    return {
        **{name: document(32, 32, icon(sign), box='0 0 24 24') for name, sign in TABS.items()},
        'stage-small': stage(186, 224),
        'stage-large': stage(364, 330),
        'awning': awning(),
    }

"""Larger pictures: heroes of the clubs, signs of the modes, card packs, banners, pages to look at while loading."""
from dataclasses import replace
from functools import lru_cache

import guide
import themes
import title
import tokens
from ballpark import AFTERNOON, MORNING, NIGHT, Ballpark, lobby
from camera import Camera
from cards import GRADES, LARGE, footer, footer_height, frame, ground, plate, stitches
from clubs import CLUBS, glyph, mark
from figures import batter
from icons import icon
from lettering import READING, outline, words
from palette import CHALK, LAMP, NIGHT as DARK, NIGHT_DEEP, SKY, mix
from pen import circle, clip, document, glow, gradient, group, path, place, rect, shadow, stroke
from portraits import GRID, portrait
from seasons import SEASONS, in_season
from shapes import home_plate


def person(club, number, wear):
    """Somebody of a club who is on no card."""
    return portrait(
        {
            'person': 90_000 + club['id'] * 10 + number,
            'club': club['id'],
            'wear': wear,
            'age': 27,
            'glasses': False,
            'eyeBlack': False,
        }
    )


def heroes(club):
    """The two players of the club's panel."""
    return document(
        380, 364, place(person(club, 1, 'cap'), 146, 36, 1.42), place(person(club, 2, 'helmet'), 0, -12, 1.78)
    )


def bust(club, number, wear):
    return document(400, 430, place(person(club, number, wear), -4, -16, 2))


def club_ground(club):
    """Main colour, with slants in the second and the mark behind."""
    main, second = club['color'], club['color2']
    slants = ''.join(
        path(f'M{x} 0h{wide}L{x + wide - 270} 540h{-wide}Z', second, fill_opacity=0.14)
        for x, wide in ((650, 70), (756, 24), (806, 12))
    )
    return ''.join(
        (
            rect(
                0,
                0,
                960,
                540,
                gradient((0, mix(main, '#FFFFFF', 0.1)), (0.6, main), (1, mix(main, DARK, 0.45)), x2=0.45),
            ),
            slants,
            group(place(glyph(club), 230, 290, 8.5), opacity=0.1),
        )
    )


LEAGUE = {'id': 'league', 'color': '#2A5068', 'color2': '#F4D49A'}  # in place of a club that isn't founded yet


def panel_lines(club):
    """The layers of a club's panel in the lobby: its ground, a stripe of light between its two players, and the dark
    foot that hides where they end."""
    main, second = club['color'], club['color2']
    light = gradient((0, mix(main, '#FFFFFF', 0.1)), (0.6, main), (1, mix(main, DARK, 0.45)), x2=0.45)
    ground = path('M1 14A13 13 0 0 1 14 1H522A13 13 0 0 1 535 14V330H1Z', light)

    def stripes(*places):
        slants = (path(f'M{x} 0h{wide}L{x + wide - 140} 330h{-wide}Z', second) for x, wide in places)
        return group(clip(''.join(slants), ground), opacity=0.16)

    foot = path('M1 19L535 3V163A13 13 0 0 1 522 176H14A13 13 0 0 1 1 163Z', '#0F2230')
    return {
        'back': document(536, 330, ground, stripes((330, 34), (382, 12), (406, 6))),
        'middle': document(536, 330, stripes((500, 22))),
        'front': document(536, 177, foot, stroke('M1 19L535 3', second, 3)),
    }


def club_strip(club):
    """The same behind a user's name."""
    return document(360, 90, place(club_ground(club), 0, -55, 0.375))


def club_light(club):
    return document(480, 270, rect(0, 0, 480, 270, glow((0, club['color2'], 0.55), (1, club['color2'], 0))))


def club_digits(club):
    """0 to 9, each in a cell a tenth wide."""
    return document(400, 64, *(words(str(digit), 20 + 40 * digit, 32, 68, club['color2']) for digit in range(10)))


@lru_cache(None)
def park(light):
    return ''.join(lobby(light).layers().values())


def stadium(club):
    """A club's own ground: its colour on the stands, its time of day."""
    light = (MORNING, AFTERNOON, NIGHT)[club['id'] % 3]
    home = replace(light, stand=mix(light.stand, club['color'], 0.55))
    return document(240, 135, place(''.join(lobby(home).layers().values()), 0, 0, 240 / 1280))


def sign(name):
    """An icon for a whole panel; the game tints it."""
    return document(160, 160, icon(name, 80, 80, 156))


def quick_match():
    """The diamond from high above, dark where the words are."""
    veil = gradient((0, '#0E2A22', 0.1), (0.4, '#0E2A22', 0.18), (0.72, '#0E2A22', 0.94))
    above = Ballpark(Camera((0, 48, -62), 960, -262), AFTERNOON, 70, (), board=False)
    drawing = place(above.stands() + above.field(), -52, 0, 0.34) + rect(0, 0, 332, 204, veil)
    return document(332, 204, clip(drawing, rect(1, 1, 330, 202, '#FFF', 13)))


# Cards

POSITIONS = ('SS', 'CF', 'SP', '1B', 'RF', '2B', '3B', 'RP', 'LF', 'C')


def card(grade_number, club, number, wear='cap'):
    """A whole card, as the game puts it together."""
    grade, high = GRADES[grade_number - 1], footer_height(LARGE)
    who = clip(place(person(club, number, wear), 4, 10, 0.94), rect(4, 0, 188, 262, '#FFF'))
    return ''.join(
        (
            ground(LARGE, grade),
            who,
            place(footer(LARGE, grade, high), 0, 274 - high),
            frame(LARGE, grade),
            place(plate(LARGE, grade), 10, 0),
            words(str(70 + grade_number * 3), 37, 21, 34, CHALK),
            words(POSITIONS[club['id'] - 1], 37, 45, 17, grade.line),
            place(stitches(LARGE, grade_number), 68, 246),
        )
    )


def fan(cards, x, y, scale, spread=13, step=64):
    """Cards in a hand."""
    middle = (len(cards) - 1) / 2
    return ''.join(
        shadow(
            place(
                place(drawing, -98, -137),
                x + (i - middle) * step * scale,
                y + abs(i - middle) * 10 * scale,
                scale,
                (i - middle) * spread,
            ),
            4,
            5,
            0.45,
        )
        for i, drawing in enumerate(cards)
    )


def pack(number):
    """A sealed pack in the colours of the best card it can hold."""
    grade = GRADES[number - 1]
    ink = mix(grade.edge, NIGHT_DEEP, 0.35)
    foil = gradient(
        (0, grade.art), (0.3, mix(grade.art, grade.line, 0.45)), (0.5, grade.art), (1, grade.edge), x2=1, y2=0.6
    )
    crimp = ''.join(f'M{x} {y}v9' for x in range(16, 148, 6) for y in (9, 190))
    body = (
        path('M10 6H150L147 18V192L150 206H10L13 192V18Z', foil)
        + path('M13 24H147V30H13ZM13 180H147V186H13Z', ink, opacity=0.28)
        + stroke(crimp, ink, 1.6, opacity=0.45)
        + path('M96 30H124L58 180H30Z', '#FFFFFF', fill_opacity=0.16)
    )
    seal = home_plate(80, 66, 64, fill='#0C1722', stroke=grade.line, stroke_width=3.5) + icon(
        'star', 80, 98, 38, grade.line
    )
    return document(160, 212, shadow(body + seal, 3, 2.5, 0.4))


BANNERS = {
    'lights': ('#3C3096', '#1B1547', (6, 5, 4)),
    'brass': ('#A8701C', '#4A2C08', (5, 5, 5)),
    'turf': ('#2E8559', '#10352A', (2, 3, 4)),
    'slate': ('#3F6FA2', '#182C44', (3, 4, 6)),
}


def banner(colour, low, grades):
    cards = [card(grade, CLUBS[(grade + i * 3) % 10], 3 + i) for i, grade in enumerate(grades)]
    return document(500, 136, banner_ground(colour, low), fan(cards, 388, 96, 0.56))


def banner_ground(colour, low):
    box = rect(0, 0, 500, 136, gradient((0, colour), (1, low), x2=0.8), 14)
    beams = ''.join(
        path(f'M{top} 0L{foot} 136H{foot + 70}L{top + 14} 0Z', '#FFF3D0', fill_opacity=0.1)
        for top, foot in ((300, 90), (380, 200), (470, 300))
    )
    return box + clip(beams, box)


def shop_banners():
    """What the shop tells in the lobby."""

    def tell(look, title, line, *things):
        colour, low, _ = BANNERS[look]
        told = path(outline(title, 20, 46, 36, 0.6), CHALK) + path(outline(line, 21, 72, 16, font=READING), CHALK)
        window = rect(0, 0, 500, 136, '#FFF', 14)
        return document(500, 136, banner_ground(colour, low), clip(''.join(things), window), told)

    cards = fan([card(grade, CLUBS[(grade + i * 3) % 10], 3 + i) for i, grade in enumerate((6, 5, 4))], 388, 96, 0.56)
    worn = list(tokens.emblems().values())
    badges = [place(worn[i], 288 + x, y, 0.9) for i, x, y in ((3, 0, 58), (7, 56, 14), (12, 100, 66), (18, 146, 20))]
    packs = [
        place(pack(number), *spot)
        for number, *spot in ((2, 272, 34, 0.62, -8), (3, 408, 18, 0.62, 9), (5, 330, 14, 0.7))
    ]
    return {
        'packs': tell('lights', 'Who is in the pack?', 'The odds stand on each of them.', cards),
        'emblems': tell('slate', 'Wear your colours', 'New emblems and themes.', *badges),
        'events': tell('turf', 'This week', 'Something on, all week long.', *badges),
        'bundles': tell('brass', 'All in one bag', 'Bundles for every club.', *packs),
        'weekend': tell('turf', 'Weekend bundle', 'Gone on Monday.', *packs),
        'regulars': tell('slate', 'Thank you, regulars', 'For those who have come a long way.', *packs),
    }


def offers():
    """An offer of the shop, large: its words on the left, its goods in the light."""

    def poster(look, title, line, *goods):
        colour, low, _ = BANNERS[look]
        window = rect(0, 0, 880, 360, gradient((0, colour), (1, low), x2=0.8), 14)
        rays = ''.join(
            path('M650 200L586 -540H714Z', '#FFF3D0', fill_opacity=0.08, transform=f'rotate({angle} 650 200)')
            for angle in range(0, 360, 24)
        )
        halo = circle(650, 200, 260, glow((0, '#FFE3A0', 0.55), (1, '#FFE3A0', 0)))
        first, second = title
        told = (
            path(outline(first, 44, 140, 96, 1), CHALK)
            + path(outline(second, 44, 226, 96, 1), LAMP)
            + path(outline(line, 46, 276, 20, font=READING), CHALK)
        )
        return document(880, 360, window, clip(rays + halo + ''.join(goods), window), told)

    items = tokens.items()
    packs = (place(pack(2), *spot) for spot in ((462, 104, 0.95, -12), (690, 72, 0.95, 12), (554, 44, 1.22)))
    extras = (place(items['gold-2'], 470, 216, 1.3), place(items['energy'], 716, 216, 1.3))
    spots = {'coach-plan': (440, 120, 1.7, -8), 'protection': (704, 98, 1.7, 8), 'energy': (530, 66, 2.5)}
    tools = (place(items[name], *spot) for name, spot in spots.items())
    return {
        'weekend': poster('turf', ('Weekend', 'bundle'), 'One a day, and gone on Monday.', *packs, *extras),
        'regulars': poster('slate', ('Thank you,', 'regulars'), 'For those who have come a long way.', *tools),
    }


# Pages


def page(light, *over, dark=0.45):
    """The ballpark, quiet, with something in front of it. 960x540."""
    return document(960, 540, place(park(light), 0, 0, 0.75), rect(0, 0, 960, 540, DARK, fill_opacity=dark), *over)


def medallion(name, colour):
    return shadow(
        circle(480, 250, 120, colour)
        + circle(480, 250, 108, mix(colour, NIGHT_DEEP, 0.72))
        + icon(name, 480, 250, 140, colour),
        8,
        8,
        0.5,
    )


def league_mark(i, size=2.1):
    """The mark of a club at its place among all ten."""
    return shadow(place(mark(CLUBS[i]), 160 + i % 5 * 160, 190 + i // 5 * 170, size), 2, 1.5, 0.4)


def league_marks():
    return ''.join(league_mark(i) for i in range(len(CLUBS)))


def duel(batting, pitching, apart=0):
    return place(person(batting, 2, 'helmet'), 90 - apart, 90, 2.1) + place(
        group(person(pitching, 1, 'cap'), transform='translate(204 0) scale(-1 1)'), 450 + apart, 90, 2.1
    )


def hand(number, spread=1):
    return fan([card(grade, CLUBS[grade], number) for grade in (2, 3, 6, 5, 4)], 480, 270, 1.2, 9 * spread, 120 * spread)


def pages():
    """What there is to see while the game loads, and on two letters."""
    return {
        'LOADING_IMG_003': document(960, 540, place(title.login() + batter() + title.dark_below(), 0, 0, 0.75)),
        'LOADING_IMG_004': page(NIGHT, hand(4)),
        'LOADING_IMG_005': page(AFTERNOON, league_marks(), dark=0.55),
        'LOADING_IMG_006': page(NIGHT, duel(CLUBS[0], CLUBS[1])),
        'LOADING_IMG_007': page(MORNING, medallion('trophy', LAMP)),
        'LOADING_IMG_008': page(AFTERNOON, dark=0.1),
        'IMG_StarPoint': page(NIGHT, medallion('star', LAMP)),
        'IMG_Invitation': page(MORNING, medallion('mail-open', SKY)),
    }


def silhouette():
    """For somebody without a picture."""
    return document(
        240,
        260,
        path('M62 92C62 46 178 46 178 92V126C178 160 156 190 120 190S62 160 62 126Z', '#2F4E63')
        + path('M10 260C14 214 50 202 84 196L92 170H148L156 196C190 202 226 214 230 260Z', '#274356')
        + path('M60 96C58 40 180 40 182 94 206 100 216 108 216 116 176 106 110 104 60 112Z', '#3A5A70'),
    )


def by_club(draw):
    return {str(club['id']): draw(club) for club in CLUBS}


def loose():
    return {
        **title.pictures(),
        'quick-match': quick_match(),
        **{f'pack-{number}': pack(number) for number in range(1, 7)},
    }


SIGNS = (
    'trophy',
    'rank',
    'diamond',
    'calendar',
    'cards',
    'friends',
    'crown',
    'film',
    'bat',
    'glove',
    'stadium',
    'target',
    'pitch',
    'bats',
    'medal',
    'podium',
    'scoreboard',
)


def photos():
    """For cards whose player has no picture of his own: batters left and right, pitchers left and right."""
    batter, pitcher = person(CLUBS[0], 6, 'helmet'), person(CLUBS[0], 7, 'cap')
    looks = {'001': batter, '002': pitcher, '003': person(CLUBS[0], 8, 'helmet'), '004': person(CLUBS[0], 9, 'cap')}
    return {
        'C_M_SILHOUETTE': silhouette(),
        **{f'170124_PLAYER_{name}': document(240, 260, look, box=GRID) for name, look in looks.items()},
    }


FOLDERS = {  # name: (pictures, pixels a unit)
    **{f'Skin/Base/{name}': (lambda name=name: themes.pictures(name), 2) for name in themes.THEMES},
    **{f'Skin/Additional/{name}': (lambda name=name: in_season(name), 1) for name in SEASONS},
    'Pictures': (loose, 1.5),
    'Signs': (lambda: {name: sign(name) for name in SIGNS}, 2),
    'Banner': (lambda: {name: banner(*look) for name, look in BANNERS.items()} | shop_banners(), 2),
    'ShopDirect': (offers, 1.5),
    'BG': (pages, 1),
    'MiniGame': (guide.pages, 2),
    'PlayerPhoto': (photos, 2),
    'StadiumIcon': (lambda: by_club(stadium), 2),
    'TeamLobby': (lambda: by_club(heroes), 1.5),
    'TeamMainMenu/Line': (
        lambda: {
            f'{club["id"]}-{layer}': drawing
            for club in (*CLUBS, LEAGUE)
            for layer, drawing in panel_lines(club).items()
        },
        1.5,
    ),
    'TeamSelectBG': (lambda: by_club(lambda club: document(960, 540, club_ground(club))), 1),
    'TeamSelectLight': (lambda: by_club(club_light), 0.5),
    'TeamSelectPlayer': (
        lambda: {
            f'{club["id"]}-{role}': bust(club, number, wear)
            for club in CLUBS
            for role, number, wear in (('batter', 4, 'helmet'), ('pitcher', 5, 'cap'))
        },
        1.5,
    ),
    'TeamNumber': (lambda: by_club(club_digits), 1.5),
}

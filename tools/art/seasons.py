"""The lobby skins: the home ground on its first day, the lot where everybody began, and the park in the snow.

Each shows its park from where the ways to play are at home, and has a trimming for the edges of panels and buttons.
"""
import math
import random
from dataclasses import replace

from ballpark import AFTERNOON, LOBBY_VIEW, MORNING, NIGHT, SKIES, TIERS, Ballpark, around, fence
from camera import Camera, arc
from palette import CHALK, LAMP, NIGHT as DARK, mix
from pen import circle, clip, document, ellipse, glow, gradient, group, path, place, polygon, rect, stroke

FESTIVE = ('#E0694F', CHALK, '#3F73B8', LAMP)


def under(light, colour, share):
    """The same hour in another season: everything leans to a colour, less so at night."""
    share *= 0.4 if light.lamps else 1
    return replace(
        light,
        sky=tuple((stop, mix(sky, colour, share)) for stop, sky in light.sky),
        cloud=mix(light.cloud, colour, share),
        cloud_light=mix(light.cloud_light, colour, share / 2),
        hills=mix(light.hills, colour, share),
        tint=mix(light.tint, colour, 0.7) if not light.lamps else light.tint,
        share=light.share + share / 3,
        stand=mix(light.stand, colour, share * 0.7),
    )


def beyond(angle, behind, height=0):
    """A point that far behind the fence."""
    radius, turn = fence(angle) + behind, math.radians(angle)
    return radius * math.sin(turn), height, radius * math.cos(turn)


class Season(Ballpark):
    """A park that leans to a colour, with its own colours for the ground."""

    leaning = (CHALK, 0)
    grounds = {}
    hangs = False  # the trimming, from an upper edge; another stands on it

    def __init__(self, light, view=None):
        camera, wide, towers = LOBBY_VIEW
        super().__init__(view or camera, under(light, *self.leaning), wide, towers)

    def ground(self, points, colour):
        return super().ground(points, self.grounds.get(colour, colour))

    def standing(self, drawing, foot):
        """A drawing in metres, with its foot at 0 0, put on that point."""
        if self.camera.seen(foot)[2] < 20:
            return ''
        return place(drawing, *self.camera.spot(foot), self.camera.size(foot))


class OpeningDay(Season):
    leaning = ('#F6D98A', 0.16)
    hangs = True

    @staticmethod
    def trimming(width):
        """Little flags on a string."""
        flags = (
            path(f'M{x} 0H{x + 11}L{x + 5.5} 10Z', FESTIVE[i % 4]) for i, x in enumerate(range(14, int(width) - 24, 15))
        )
        return stroke(f'M10 0H{width - 10}', CHALK, 1.5) + ''.join(flags)

    @staticmethod
    def rim():
        part = math.pi * 41 / 12  # of twelve around a button
        dashes = {'stroke_dasharray': f'{part} {3 * part}'}
        return ''.join(
            circle(22, 22, 20.5, 'none', stroke=colour, stroke_width=3, **dashes, stroke_dashoffset=-i * part)
            for i, colour in enumerate(FESTIVE)
        )

    def sky(self):
        return super().sky() + (self.fireworks() if self.light.lamps else self.balloons())

    def balloons(self):
        chance = random.Random(5)
        drawn = []
        for i in range(46):
            size = 5 + chance.random() * 6
            balloon = (
                stroke('M0 1.2q.4 1 0 2t0 1.6', CHALK, 0.1, opacity=0.7)
                + ellipse(0, 0, 1, 1.2, self.light.on(FESTIVE[i % 4]))
                + ellipse(0.35, -0.45, 0.22, 0.32, '#FFFFFF', opacity=0.55)
            )
            drawn.append(place(balloon, chance.randrange(1280), 60 + chance.randrange(100), size))
        return ''.join(drawn)

    @staticmethod
    def fireworks():
        drawn = []
        bursts = ((130, 104, 52), (370, 92, 64), (540, 122, 36), (790, 84, 58), (1130, 100, 62))
        for i, (x, y, size) in enumerate(bursts):
            colour = (LAMP, '#F07F62', '#A6D0F2')[i % 3]
            drawn.append(circle(x, y, size * 1.3, glow((0, colour, 0.3), (1, colour, 0))))
            for rays, near, far in ((22, 0.62, 1), (14, 0.2, 0.48)):
                turns = (2 * math.pi * ray / rays for ray in range(rays))
                ends = ((math.cos(turn) * size, math.sin(turn) * size) for turn in turns)
                lines = ''.join(f'M{x + u * near} {y + v * near}L{x + u * far} {y + v * far}' for u, v in ends)
                drawn.append(stroke(lines, colour if far == 1 else CHALK, 2))
        return ''.join(drawn)

    def stands(self):
        fan = ''.join(
            path(f'M{-radius} 0A{radius} {radius} 0 0 0 {radius} 0Z', self.light.on(colour))
            for radius, colour in zip((2.6, 1.8, 1), FESTIVE)
        )
        tier = TIERS[-1]
        fans = (self.standing(fan, beyond(angle, tier.behind, tier.front)) for angle in range(-80, 81, 4))
        return super().stands() + ''.join(fans)

    def field(self):
        return super().field() + self.pennants(-40, 660, 58, 62) + self.pennants(620, 1320, 58, 62)

    def pennants(self, left, right, top, sag):
        """A line of little flags, close to the eye."""

        def at(share):
            return left + (right - left) * share, top + sag * 4 * share * (1 - share)

        count = 22
        drawn = [stroke(polygon(at(i / count) for i in range(count + 1))[:-1], self.light.on(CHALK), 1.5)]
        for i in range(count):
            start, end = at((i + 0.1) / count), at((i + 0.9) / count)
            tip = ((start[0] + end[0]) / 2, (start[1] + end[1]) / 2 + 28)
            drawn.append(path(polygon((start, end, tip)), self.light.on(FESTIVE[i % 4])))
        return ''.join(drawn)


class Sandlot(Season):
    leaning = ('#E8A468', 0.42)

    @staticmethod
    def trimming(width):
        """Grass that nobody mows, and dandelions."""
        chance = random.Random(3)
        drawn = []
        for _ in range(int(width / 3.2)):
            x, height, lean = 12 + chance.random() * (width - 24), 4 + 7 * chance.random() ** 2, chance.uniform(-4, 4)
            blade = f'M{x - 1.3} 1Q{x} {-height / 2} {x + lean} {-height}Q{x + 1} {-height / 2} {x + 1.3} 1Z'
            drawn.append(path(blade, mix('#6F8A3E', '#B9B45E', chance.random())))
        for _ in range(int(width / 60)):
            x, height = 16 + chance.random() * (width - 32), 7 + chance.random() * 4
            drawn.append(stroke(f'M{x} 1V{-height}', '#8FA04C', 1) + circle(x, -height, 2.3, LAMP))
        return ''.join(drawn)

    @staticmethod
    def rim():
        """The seam of an old ball."""
        return circle(22, 22, 20.5, 'none', stroke='#C89562', stroke_width=3) + circle(
            22, 22, 20.5, 'none', stroke='#8A3B28', stroke_width=3, stroke_dasharray='1.2 4.16'
        )
    grounds = {'#3A9160': '#C89562', '#34865A': '#C48F5C', '#C07F52': '#CF9A66', '#C58557': '#D6A470'}

    def hills(self):
        warm = glow((0, '#FFE7B0', 0.7), (1, '#FFD58A', 0))
        sun = circle(420, 112, 130, warm, opacity=0.5 if self.light.lamps else 1) + circle(420, 112, 28, '#FFF3D2')
        return sun + super().hills()

    def stands(self):
        """Houses and trees look over a fence of boards."""
        chance = random.Random(8)
        drawn = [rect(0, self.camera.horizon + 45, 1280, 720, self.light.on('#66763F'))]
        drawn += [self.standing(self.tree(chance), beyond(angle, 150)) for angle in range(-60, 61, 3)]
        drawn.append(self.standing(self.water_tower(), beyond(27, 110)))
        drawn += [self.standing(self.house(chance), beyond(angle, 62)) for angle in range(-72, 73, 9)]
        near = (-63, -52, -40, -21, 12, 37, 50, 61)
        drawn += [self.standing(self.tree(chance), beyond(angle, 24)) for angle in near]
        return ''.join(drawn)

    def tree(self, chance):
        size = 6 + chance.random() * 3
        leaves = self.light.on(mix('#3F6B3C', '#6F8A3E', chance.random()))
        crown = ((-0.55, 1.5, 0.7), (0.55, 1.55, 0.72), (0, 2.1, 0.8))
        return (
            rect(-0.6, -size * 1.4, 1.2, size * 1.4, self.light.on('#4A3222'))
            + ''.join(circle(x * size, -y * size, r * size, leaves) for x, y, r in crown)
            + circle(0.3 * size, -2.25 * size, 0.42 * size, mix(leaves, LAMP, 0.16))
        )

    def house(self, chance):
        height = chance.choice((9, 12, 14))
        wall = self.light.on(chance.choice(('#D9B48A', '#B5613D', '#8FA3A0', '#E6D3B0')))
        pane = LAMP if self.light.lamps else self.light.on('#3B4F5C')
        return (
            rect(-9, -height, 18, height, mix(wall, '#0E2036', 0.45) if self.light.lamps else wall)
            + path(f'M-10.5 {-height}L0 {-height - 6.5}L10.5 {-height}Z', self.light.on('#5A3628'))
            + ''.join(rect(x, 2 - height, 2.4, 3, pane) for x in (-6.4, -1.2, 4))
        )

    def water_tower(self):
        steel = self.light.on('#6E3524')
        return (
            stroke('M-7 0L-4.5 -40M7 0L4.5 -40M-6.4 -10L5.4 -25L-4.5 -40M6.4 -10L-5.4 -25L4.5 -40', steel, 0.7)
            + rect(-7, -52, 14, 12, self.light.on('#B5613D'), 1)
            + path('M-8 -52L0 -57L8 -52Z', steel)
        )

    def lamps(self):
        """Street lamps, in place of towers."""
        wood = self.light.on('#3A281C')
        light = circle(2.6, -21, 9, glow((0, '#FFE7B0', 0.8), (1, '#FFD58A', 0))) if self.light.lamps else ''
        lamp = stroke('M0 0V-23M0 -22H2.6', wood, 0.5) + light + circle(2.6, -21.2, 0.8, '#FFF3D2')
        return ''.join(self.standing(lamp, beyond(angle, 6)) for angle in (-45, -15, 15, 45))

    def outfield(self):
        chance = random.Random(2)
        near = self.camera.at[2] + 0.4
        drawn = [self.ground([(-200, 0, near), (200, 0, near)] + around(80, -80), '#86904A')]
        for _ in range(60):
            x, _, z = beyond(chance.uniform(-70, 70), -12 - chance.random() * 75)
            patch = arc(x, z, 2 + chance.random() * 6, -180, 180, 20)
            drawn.append(self.ground(patch, chance.choice(('#9C9A55', '#778544', '#A89C5C'))))
        for angle in range(-80, 80):
            height, wood = 4.6 + chance.random() * 0.7, mix('#8A5A36', '#B98552', chance.random())
            corners = ((0, 0), (0.92, 0), (0.92, height), (0, height))
            drawn.append(self.ground([beyond(angle + along, 0, up) for along, up in corners], wood))
        return ''.join(drawn)


class Winter(Season):
    leaning = ('#C9DDEE', 0.45)
    grounds = {
        '#2F7D4F': '#D5E4EF',
        '#328453': '#DCE9F2',
        '#388C59': '#E6F0F6',
        '#3A9160': '#E9F2F8',
        '#34865A': '#DDEAF3',
        '#B0724A': '#B4C8D8',
        '#C07F52': '#A98972',
        '#C58557': '#B39279',
    }

    @staticmethod
    def trimming(width):
        """Snow that lies on an edge, and hangs over it here and there."""
        chance = random.Random(7)
        upper, lower, x = 'M8 1', '', 8
        while x < width - 30:
            step = min(30 + chance.random() * 50, width - 8 - x)
            upper += f'Q{x + step / 2} {-7 - chance.random() * 5} {x + step} {-3.5}'
            lower = f'Q{x + step / 2} {2 + 7 * chance.random() ** 2} {x} 1' + lower
            x += step
        snow = f'{upper}Q{x + 6} {-2} {x + 7} 1{lower}Z'
        return path(snow, '#B9D0E0') + path(snow, '#F4F9FC', transform='translate(0 -1.4)')

    @staticmethod
    def rim():
        return path('M4.5 11A20.5 20.5 0 0 1 39.5 11Q36 15 32 10.5Q28 8 25 9.5Q21 13 17 9.5Q12 7 4.5 11Z', '#F4F9FC')

    def stars(self):
        """And the northern lights."""
        veil = gradient((0, '#6FE3B4', 0), (0.75, '#6FE3B4', 0.42), (1, '#B6F5DC', 0))
        edge = [(x, 108 + 22 * math.sin(x / 130) + 9 * math.sin(x / 47)) for x in range(0, 1281, 8)]
        return super().stars() + ''.join(rect(x, y - 84, 8, 84, veil) for x, y in edge)

    def hills(self):
        chance = random.Random(4)
        foot = self.camera.horizon + 60
        rock, snow = mix(self.light.hills, '#3A5A70', 0.35), self.light.on('#F4F9FC')
        drawn = []
        for x in (60, 520, 960, 1270, 290, 750, 1120):
            height = 120 + chance.randrange(45)
            peak = (
                path('M-1.5 0L0 -1L1.5 0Z', rock)
                + path('M0 -1L.6 -.6L.3 -.66L.12 -.52L-.12 -.66L-.36 -.56L-.54 -.64Z', snow)
                + path('M0 -1L-1.5 0H-.3L-.12 -.66Z', '#0E2036', opacity=0.16)
            )
            drawn.append(place(peak, x, foot, height))
        return ''.join(drawn)

    def stands(self):
        roof = TIERS[-1]
        return self.band(roof.behind + 12, roof.back + 4.5, roof.back + 6, self.light.on('#FFFFFF')) + super().stands()

    def field(self):
        chance = random.Random(6)
        flakes = (
            circle(chance.randrange(1280), chance.randrange(720), size, '#FFFFFF')
            for size in [3] * 50 + [2] * 160 + [1.2] * 320
        )
        return super().field() + group(*flakes, opacity=0.8)


SEASONS = {'opening-day': OpeningDay, 'sandlot': Sandlot, 'winter': Winter}

# Where a way to play is at home: over the diamond, beside it, high above the park, at second base, on the mound.
PAGES = {
    'quick-match': (AFTERNOON, Camera((0, 34, -60), 820, 0)),
    'club': (MORNING, Camera((-40, 20, -30), 760, 230, 330)),
    'league': (AFTERNOON, Camera((0, 42, -84), 1000, 160)),
    'cups': (NIGHT, Camera((0, 9, 6), 900, 330)),
    'challenge': (NIGHT, Camera((0, 1.9, 12.5), 620, 420)),
}
TRIM = 14  # how far a trimming reaches over its edge, to either side


def sharp(width, height, *drawing):
    """Two pixels a unit, among pictures that have one."""
    return document(2 * width, 2 * height, *drawing, box=f'0 0 {width} {height}')


def panel(drawing):
    """A page that is also the face of its panel in the lobby: with its corners, and dark where the words are."""
    veil = gradient((0.3, DARK, 0), (0.72, DARK, 0.9))
    return clip(drawing + rect(0, 0, 1280, 720, veil), rect(4, 4, 1272, 712, '#FFF', 50, ry=46))


def trimmings(season):
    """For the club's panel and the smaller ones, the bar across the top and its round buttons."""
    rim = season.rim()
    light = gradient((0, LAMP, 0), (0.5, LAMP, 0.8), (1, LAMP, 0), x2=1, y2=0)
    return {
        'club-edge': sharp(536, 2 * TRIM, place(season.trimming(536), 0, TRIM)),
        'edge': sharp(332, 2 * TRIM, place(season.trimming(332), 0, TRIM)),
        'bar': document(1280, 64, place(season.trimming(1280), 0, 1 if season.hangs else 63)),
        'button': sharp(44, 44, rim),
        'button-held': sharp(44, 44, group(rim, opacity=0.55)),
        'bar-light': document(1280, 2, rect(0, 0, 1280, 2, light)),
    }


def in_season(name):
    """A skin: the lobby at each time of day, the pages of the ways to play, and the trimmings."""
    season = SEASONS[name]
    views = {time: (light, None) for time, light in SKIES.items()} | PAGES
    parks = {page: ''.join(season(*view).layers().values()) for page, view in views.items()}
    parks['quick-match'] = panel(parks['quick-match'])
    return {page: document(1280, 720, park) for page, park in parks.items()} | trimmings(season)

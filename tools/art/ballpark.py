"""The home ground behind the menus: one place under three skies, in layers that lie over each other."""
import math
import random
from dataclasses import dataclass, replace
from functools import cache

from camera import Camera, arc
from palette import CHALK, LAMP, mix
from pen import circle, document, ellipse, glow, gradient, group, path, place, polygon, rect, stroke

LINE = '#F4E9D6'
CROWD = ('#F8F1E2', '#FFB640', '#E0694F', '#3F73B8', '#7FB8A0', '#C9D2DA', '#5F7E93', '#1F6B52')


@dataclass(frozen=True)
class Light:
    """A time of day: the sky from its top to the horizon, and how everything below it is tinted."""

    sky: tuple
    cloud: str
    cloud_light: str
    hills: str
    tint: str
    share: float
    stand: str
    crowd: float
    lamps: bool = False

    def on(self, colour):
        return mix(colour, self.tint, self.share)


MORNING = Light(
    ((0, '#8FC3DE'), (0.55, '#CFE0DC'), (1, '#FBE8C6')),
    '#E9EEE9',
    '#FFF9EA',
    '#8FB0B4',
    '#FBD9A0',
    0.12,
    '#587788',
    0.8,
)
AFTERNOON = Light(
    ((0, '#4D93C2'), (0.6, '#98C6DD'), (1, '#D9ECF0')), '#D3E6EE', '#FFFFFF', '#6C9AAC', '#FFFFFF', 0.03, '#456579', 0.8
)
NIGHT = Light(
    ((0, '#0F1F33'), (0.45, '#2E4464'), (0.76, '#8C6A7C'), (1, '#F0A868')),
    '#54506C',
    '#C08A7E',
    '#26364C',
    '#0E2036',
    0.26,
    '#2B4558',
    0.62,
    lamps=True,
)
SKIES = {'morning': MORNING, 'afternoon': AFTERNOON, 'night': NIGHT}
# Over the 3D field the last light is the dusk, and the night is later.
LATE = replace(
    NIGHT, sky=((0, '#0B1828'), (0.5, '#16283F'), (0.85, '#2E4464'), (1, '#5A5670')), cloud='#1C2C44', cloud_light='#54586F'
)
RAIN = replace(
    AFTERNOON, sky=((0, '#5B6973'), (0.55, '#78868E'), (1, '#A0ABAF')), cloud='#4E5B66', cloud_light='#8D9AA2'
)
PANORAMAS = {'morning': MORNING, 'afternoon': AFTERNOON, 'dusk': NIGHT, 'night': LATE, 'rain': RAIN}


def fence(angle):
    """Metres from home plate to the fence, by the angle from second base."""
    return 98 + 22 * math.cos(math.radians(2 * angle))


def around(start, end, behind=0, height=0, steps=64):
    """Points along the fence, or that far behind it."""
    points = []
    for i in range(steps + 1):
        angle = start + (end - start) * i / steps
        radius, turn = fence(angle) + behind, math.radians(angle)
        points.append((radius * math.sin(turn), height, radius * math.cos(turn)))
    return points


def mown(radius, edge):
    """The border of a mown stripe, which ends where the warning track begins."""
    turns = [(math.radians(angle), min(radius, fence(angle) - 4.5)) for angle in range(-edge, edge + 1)]
    return [(reach * math.sin(turn), 0, reach * math.cos(turn)) for turn, reach in turns]


@dataclass(frozen=True)
class Tier:
    behind: float
    front: float
    back: float


TIERS = (Tier(3, 4.6, 10.5), Tier(16, 13, 20.5))
DEPTH = 12  # of a tier, in metres


def seat_at(tier, angle, up):
    radius, turn = fence(angle) + tier.behind + DEPTH * up, math.radians(angle)
    return radius * math.sin(turn), tier.front + (tier.back - tier.front) * up, radius * math.cos(turn)


@cache
def spectators(tier, wide, rows=7, places=560):
    """Where everybody sits, gathered by the colour they wear."""
    chance = random.Random(int(tier.behind))
    dots = {colour: [] for colour in CROWD}
    for row in range(rows):
        for i in range(places):
            if chance.random() < 0.24 or i % (places // 40) == 0:
                continue
            angle = -wide + 2 * wide * (i + chance.random() * 0.7) / places
            x, y, z = seat_at(tier, angle, (row + 0.8) / (rows + 0.4))
            dots[chance.choice(CROWD)].append((x, y + 0.55, z))
    return dots


class Ballpark:
    """The park as a camera sees it in a light. `wide` is how far the stands go around, in degrees."""

    def __init__(self, camera, light, wide, towers, tower_height=46, seat=2, board=True):
        self.camera, self.light, self.wide, self.board = camera, light, wide, board
        self.towers, self.tower_height, self.seat = towers, tower_height, seat

    def ground(self, points, colour):
        return self.camera.paint(points, self.light.on(colour))

    # sky

    def sky(self):
        horizon = self.camera.horizon
        return ''.join(
            (
                rect(0, 0, 1280, 720, self.light.hills),
                rect(0, 0, 1280, horizon + 50, gradient(*self.light.sky)),
                self.stars() if self.light.lamps else '',
                self.clouds(),
                self.hills(),
            )
        )

    def stars(self):
        chance = random.Random(3)
        return ''.join(
            circle(
                chance.randrange(1280),
                round(self.camera.horizon * chance.random() ** 2 * 0.7),
                size,
                CHALK,
                opacity=round(0.25 + chance.random() * 0.45, 2),
            )
            for size in [1.2] * 26 + [0.8] * 50
        )

    def clouds(self):
        """Long flat clouds, lit from below or above."""
        chance = random.Random(11)
        drawn = []
        for i in range(7):
            x, y = -120 + i * 205 + chance.randrange(90), self.camera.horizon * (0.22 + 0.62 * chance.random())
            length, height = 210 + chance.randrange(230), 9 + chance.random() * 13
            top = ''.join(
                f'Q{x + length * (a + .1)} {y - height * b} {x + length * (a + .2)} {y - height * b * .55}'
                for a, b in ((0.1, 0.9), (0.3, 1.9), (0.5, 1.5), (0.7, 0.8))
            )
            drawn.append(path(f'M{x} {y}{top}L{x + length} {y}Z', self.light.cloud_light, opacity=0.42))
            drawn.append(
                path(
                    (
                        f'M{x + length * .08} {y}H{x + length * 1.12}L{x + length * .8} {y + height * .45}'
                        f'H{x + length * .2}Z'
                    ),
                    self.light.cloud,
                    opacity=0.5,
                )
            )
        return ''.join(drawn)

    def hills(self):
        horizon = self.camera.horizon
        far = [(x, horizon - 12 - 13 * math.sin(x / 170) - 7 * math.sin(x / 61 + 1)) for x in range(-20, 1310, 20)]
        near = [(x, horizon - 1 - 9 * math.sin(x / 120 + 2) - 4 * math.sin(x / 37)) for x in range(-20, 1310, 20)]
        floor = [(1300, horizon + 60), (-20, horizon + 60)]
        haze = self.light.sky[-2][1]
        return path(polygon(far + floor), mix(self.light.hills, haze, 0.45)) + path(
            polygon(near + floor), self.light.hills
        )

    # stands

    def stands(self):
        drawn = [self.wall(TIERS[-1], 4, mix(self.light.stand, '#0E1C28', 0.62))]
        for tier in reversed(TIERS):
            drawn += [self.wall(tier, 0.4, mix(self.light.stand, '#0E1C28', 0.66), front=True), self.seats(tier)]
        return ''.join(drawn) + (self.scoreboard() if self.board else '')

    def ring(self, behind, height, start=None):
        edge = self.wide if start is None else start
        return around(-edge, edge, behind, height)

    def band(self, behind, low, high, colour, depth=0, edge=None):
        """A strip around the field, from a low to a high line."""
        return self.camera.paint(self.ring(behind, low, edge) + self.ring(behind + depth, high, edge)[::-1], colour)

    def wall(self, tier, rise, colour, front=False):
        """What a tier stands on, or the roof wall behind it."""
        if front:
            return self.band(tier.behind, tier.front - 8, tier.front + rise, colour)
        return self.band(tier.behind + DEPTH, tier.front, tier.back + rise, colour) + self.band(
            tier.behind + DEPTH,
            tier.back + rise,
            tier.back + rise + 0.7,
            mix(colour, LAMP, 0.35 if self.light.lamps else 0.15),
        )

    def seats(self, tier):
        shade = self.light.stand
        rail = mix(shade, LAMP if self.light.lamps else '#FFFFFF', 0.34)
        return ''.join(
            (
                self.band(tier.behind, tier.front, tier.back, shade, DEPTH),
                self.aisles(tier),
                self.crowd(tier),
                self.band(tier.behind, tier.front, tier.front + 0.9, rail),
            )
        )

    def spots(self, points):
        """Screen places of the points that are seen."""
        ahead = (seen for seen in map(self.camera.seen, points) if seen[2] > 1)
        return [(x, y) for x, y in map(self.camera.on_screen, ahead) if -5 < x < 1285 and -5 < y < 720]

    def aisles(self, tier):
        lines = []
        for i in range(1, 40):
            angle = -self.wide + 2 * self.wide * i / 40
            ends = self.spots([seat_at(tier, angle, up) for up in (0, 1)])
            if len(ends) == 2:
                lines.append('M%.0f %.1fL%.0f %.1f' % (*ends[0], *ends[1]))
        return stroke(''.join(lines), mix(self.light.stand, '#0E1C28', 0.4), self.seat * 0.8)

    def crowd(self, tier):
        """Spectators as dots."""
        return ''.join(
            stroke(
                ''.join('M%.0f %.1fh0' % spot for spot in self.spots(points)),
                mix(self.light.stand, colour, self.light.crowd),
                self.seat,
            )
            for colour, points in spectators(tier, self.wide).items()
        )

    def scoreboard(self):
        """Behind centre field, dark by day."""

        def board(x, width, low, high, colour):
            z = fence(0) + 29
            return self.camera.paint(
                [(x - width / 2, low, z), (x + width / 2, low, z), (x + width / 2, high, z), (x - width / 2, high, z)],
                colour,
            )

        frame, face = mix(self.light.stand, '#0E1C28', 0.75), mix('#0E1C28', self.light.stand, 0.2)
        digits = LAMP if self.light.lamps else mix(LAMP, face, 0.25)
        cells = ''.join(
            board(-12 + column * 2.4, 1.3, low, low + 1.5, digits if column < 7 else mix(face, digits, 0.3))
            for column in range(11)
            for low in (24.6, 27.4)
        )
        return (
            board(-11, 1.2, 16, 24, frame)
            + board(11, 1.2, 16, 24, frame)
            + board(0, 35, 22.6, 32.6, frame)
            + board(0, 33.6, 23.3, 31.9, face)
            + cells
            + board(-14.8, 1.6, 24.6, 28.9, CHALK if self.light.lamps else LINE)
        )

    # lamps

    def lamps(self):
        return ''.join(self.tower(angle) for angle in self.towers)

    def tower(self, angle):
        radius, turn = fence(angle) + 40, math.radians(angle)
        foot = (radius * math.sin(turn), 18, radius * math.cos(turn))
        if self.camera.seen(foot)[2] < 5:
            return ''
        (x, bottom), (_, top), metre = (
            self.camera.spot(foot),
            self.camera.spot((foot[0], self.tower_height, foot[2])),
            self.camera.size(foot),
        )
        width, height = 7.6 * metre, 4.6 * metre
        steel = mix('#101E2B', self.light.sky[0][1], 0 if self.light.lamps else 0.3)
        pole = path(
            f'M{x - .5 * metre} {bottom}L{x - .22 * metre} {top}h{.44 * metre}L{x + .5 * metre} {bottom}Z', steel
        )
        head = rect(x - width / 2, top - height, width, height, steel, 0.4 * metre)
        bulbs = stroke(
            ''.join(
                f'M{x - width / 2 + width * (column + .5) / 5} {top - height + height * (row + .5) / 3}h0'
                for column in range(5)
                for row in range(3)
            ),
            '#FFF3D2' if self.light.lamps else mix('#FFF3D2', steel, 0.35),
            1.15 * metre,
        )
        return pole + (self.halo(x, top - height / 2, width) if self.light.lamps else '') + head + bulbs

    @staticmethod
    def halo(x, y, width):
        warm = glow((0, '#FFE7B0', 0.75), (0.35, '#FFD58A', 0.25), (1, '#FFD58A', 0))
        return ellipse(x, y, width * 2.6, width * 1.5, warm)

    # field

    def field(self):
        return ''.join((self.outfield(), self.infield(), self.lines(), self.home(), self.lamplight()))

    def outfield(self):
        reach = min(self.wide, 80)
        near = self.camera.at[2] + 0.4
        stripes = ''.join(
            self.ground(mown(radius, edge) + mown(radius + 7.4, edge)[::-1], colour)
            for edge, colour in ((100, '#328453'), (45, '#388C59'))
            for radius in (46, 60.8, 75.6, 90.4)
        )
        return ''.join(
            (
                self.ground([(-200, 0, near), (200, 0, near)] + around(reach, -reach), '#2F7D4F'),
                stripes,
                self.ground(around(-reach, reach) + around(reach, -reach, -5), '#B0724A'),
                self.band(0, 0, 3.4, self.light.on('#123F33'), edge=47),
                self.band(0, 3.4, 3.8, self.light.on(LAMP), edge=47),
            )
        )

    def infield(self):
        clay = [(0, 0, -1.2)] + [p for p in arc(0, 18.44, 28.9, -180, 180, 180) if abs(p[0]) <= p[2] + 1.2]
        return ''.join(
            (
                self.ground(clay, '#C07F52'),
                self.ground([(0, 0, 1.8), (18.2, 0, 20), (0, 0, 38), (-18.2, 0, 20)], '#3A9160'),
                *(self.mown(x) for x in (-15, -5, 5, 15)),
                self.ground(arc(0, 18, 2.75, -180, 180), '#B87A4E'),
                self.ground(arc(0, 18.2, 2.1, -180, 180, height=0.14), '#CB8D5F'),
                self.ground(arc(0, 18.3, 0.95, -180, 180, height=0.25), '#D2976A'),
                self.ground([(-0.3, 0.25, 18.4), (0.3, 0.25, 18.4), (0.3, 0.25, 18.56), (-0.3, 0.25, 18.56)], CHALK),
            )
        )

    def mown(self, x):
        """A darker stripe of the inner grass, from its near edge to its far one."""
        left, right = x - 2.5, x + 2.5
        return self.ground(
            [
                (left, 0, abs(left) + 1.8),
                (right, 0, abs(right) + 1.8),
                (right, 0, 38 - abs(right)),
                (left, 0, 38 - abs(left)),
            ],
            '#34865A',
        )

    def lines(self):
        chalk = [
            self.ground(
                [(side * 1.3, 0, 1.3), (side * 1.42, 0, 1.3), (side * 69.2, 0, 69.1), (side * 69, 0, 69.1)], CHALK
            )
            for side in (-1, 1)
        ]
        bases = [
            self.ground([(x - 0.3, 0.06, z), (x, 0.06, z + 0.3), (x + 0.3, 0.06, z), (x, 0.06, z - 0.3)], '#FFFFFF')
            for x, z in ((19.2, 19.4), (0, 38.8), (-19.2, 19.4))
        ]
        return ''.join(chalk + bases)

    def home(self):
        """Home plate in its circle, between the batter's boxes."""
        drawn = [self.ground(arc(0, 0.3, 4.1, -180, 180), '#C58557')]
        for side in (-1, 1):
            near, far, inner, outer, wide = -0.72, 1.10, side * 0.37, side * 1.59, 0.075
            for left, right, low, high in (
                (inner, inner + side * wide, near, far),
                (outer - side * wide, outer, near, far),
                (inner, outer, near, near + wide),
                (inner, outer, far - wide, far),
            ):
                drawn.append(self.ground([(left, 0, low), (right, 0, low), (right, 0, high), (left, 0, high)], LINE))
        drawn.append(
            self.ground(
                [(-0.216, 0, 0.216), (0.216, 0, 0.216), (0.216, 0, 0), (0, 0, -0.216), (-0.216, 0, 0)], '#FFFFFF'
            )
        )
        return ''.join(drawn)

    def lamplight(self):
        """Where the lamps fall on the grass at night."""
        if not self.light.lamps:
            return ''
        x, y = self.camera.spot((0, 0, 34))
        return ellipse(x, y, 640, 190, glow((0, '#FFE9B8', 0.22), (0.6, '#FFE9B8', 0.08), (1, '#FFE9B8', 0)))

    def layers(self):
        return {'sky': self.sky(), 'stands': self.stands(), 'lamps': self.lamps(), 'field': self.field()}


# From above the seats behind home plate: the camera, how far the stands go around, and where the towers stand.
LOBBY_VIEW = (Camera((0, 30, -62), 860, 170), 104, [-91 + 26 * i for i in range(8)])


def lobby(light):
    camera, wide, towers = LOBBY_VIEW
    return Ballpark(camera, light, wide, towers)


# The rest of the sky has the colours of the panorama's first row: a star there would be drawn out to a long streak.
TOPMOST = 10


def heavens():
    """Stars down to the stands, where a player sees the sky, and the moon between the big screen and the lamps beside it."""
    chance, lowest = random.Random(5), 440
    stars = []
    for size in [2.4] * 12 + [1.7] * 70 + [1.2] * 160:
        x, y = chance.randrange(4, 2044), chance.randrange(TOPMOST + 4, lowest)
        shines = (0.45 + 0.5 * chance.random()) * min(1, 1.4 * (1 - y / lowest) + 0.25)
        stars.append(circle(x, y, size, CHALK, opacity=round(shines, 2)))
    x, y, moon, upright = 1200, 376, 13, 1.4  # a degree is higher than wide here
    halo = glow((0, '#CFE0F2', 0.5), (0.25, '#9FB9D6', 0.2), (1, '#9FB9D6', 0))
    disc = ((0, 0, 8 * moon, halo), (0, 0, moon, '#F6F0DC'), (-4, -4, 3, '#DDD7C4'), (3, 3, 4, '#DDD7C4'))
    return ''.join((*stars, *(ellipse(x + a, y + b, r, r * upright, fill) for a, b, r, fill in disc)))


def panorama(light):
    """What the sky of the 3D field shows of a half turn, from the horizon to 32 degrees above it."""
    park = Ballpark(Camera((0, 0, 0), 1, 430), light, 0, ())
    above = (park.stars() if light.lamps else '') + park.clouds()
    return document(
        2048,
        512,
        rect(0, 0, 2048, 512, gradient(*light.sky)),
        heavens() if light is LATE else '',
        place(above, 140, TOPMOST, 1.15),
    )


def skies():
    return {time: panorama(light) for time, light in PANORAMAS.items()}


def pictures():
    parks = {
        f'ballpark-{time}': document(1280, 720, *(lobby(light).layers()[layer] for layer in ('stands', 'lamps', 'field')))
        for time, light in SKIES.items()
    }
    return parks | {
        f'ballpark-{time}-{layer}': document(1280, 720, group(drawing))
        for time, light in SKIES.items()
        for layer, drawing in lobby(light).layers().items()
    }

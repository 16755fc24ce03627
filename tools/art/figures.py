"""Players at a distance: rounded solids, drawn from far to near, each in three flat planes of light."""
import math

from lettering import words
from palette import mix
from pen import gradient, group, path, polygon

LEATHER, WOOD, SHOE = '#9A5B2C', '#D59C54', '#1B2732'
GREY_CLOTH, WHITE_CLOTH = '#C9D2DA', '#F3EBDB'


def _half_hull(points):
    hull = []
    for p in points:
        while len(hull) > 1 and (
            (hull[-1][0] - hull[-2][0]) * (p[1] - hull[-2][1]) <= (hull[-1][1] - hull[-2][1]) * (p[0] - hull[-2][0])
        ):
            hull.pop()
        hull.append(p)
    return hull[:-1]


def hull(balls):
    """The outline around circles (x, y, radius), as a skin drawn over them."""
    count = 28 if max(radius for _, _, radius in balls) > 6 else 12
    turns = [2 * math.pi * i / count for i in range(count)]
    points = sorted(
        {(round(x + r * math.cos(t), 2), round(y + r * math.sin(t), 2)) for x, y, r in balls for t in turns}
    )
    return _half_hull(points) + _half_hull(points[::-1])


def light_across(balls, points):
    """From the dark to the lit side: across a limb, or from lower left to upper right over anything rounder."""
    (x1, y1, r1), (x2, y2, r2) = balls[0], balls[-1]
    length, thick = math.hypot(x2 - x1, y2 - y1), max(r1, r2)
    if len(balls) <= 3 and length > thick * 1.2:
        nx, ny = (y1 - y2) / length, (x2 - x1) / length
        if nx - ny * 0.5 < 0:
            nx, ny = -nx, -ny
        x, y = (x1 + x2) / 2, (y1 + y2) / 2
        return x - nx * thick, y - ny * thick, x + nx * thick, y + ny * thick
    left, right = min(p[0] for p in points), max(p[0] for p in points)
    middle = (min(p[1] for p in points) + max(p[1] for p in points)) / 2
    rise = (right - left) * 0.12
    return left, middle + rise, right, middle - rise


class Figure:
    """A body made of solids. Each solid is balls (x, y, z, radius) in metres around the spot where it stands."""

    def __init__(self, camera, at, mirrored=False):
        self.camera, self.at, self.side, self.solids = camera, at, -1 if mirrored else 1, []

    def add(self, balls, colour, nearer=0, shade=0.42, light=0.30):
        """`nearer` draws a solid earlier than its distance tells."""
        seen, depth = [], 0
        for x, y, z, radius in balls:
            point = (self.at[0] + x * self.side, self.at[1] + y, self.at[2] + z)
            seen.append((*self.camera.spot(point), radius * self.camera.size(point)))
            depth += self.camera.seen(point)[2]
        self.solids.append((depth / len(balls) - nearer, seen, colour, shade, light))

    def paint(self, balls, colour, shade, light):
        points = hull(balls)
        x1, y1, x2, y2 = (round(value, 1) for value in light_across(balls, points))
        dark, lit = mix(colour, '#12263C', shade), mix(colour, '#FFE9C4', light)
        planes = gradient(
            (0.36, dark),
            (0.40, colour),
            (0.82, colour),
            (0.86, lit),
            x1=x1,
            y1=y1,
            x2=x2,
            y2=y2,
            gradientUnits='userSpaceOnUse',
        )
        return path(polygon(points), planes)

    def drawing(self):
        return ''.join(self.paint(*solid) for _, *solid in sorted(self.solids, key=lambda solid: -solid[0]))


def batter(camera, at, main, second, skin, number, mirrored=False, cloth=WHITE_CLOTH, legs='#E9E1D0'):
    """Seen from behind, waiting for the pitch."""
    body = Figure(camera, at, mirrored)
    add = body.add
    # front leg
    add([(0.13, 0.05, 0.47, 0.047), (0.33, 0.04, 0.50, 0.038)], SHOE, -0.3)
    add([(0.16, 0.12, 0.46, 0.046), (0.235, 0.36, 0.41, 0.054)], main, -0.28)
    add([(0.225, 0.33, 0.41, 0.064), (0.26, 0.50, 0.36, 0.075), (0.00, 0.88, 0.10, 0.108)], legs, -0.25)
    # back leg
    add([(-0.20, 0.05, -0.34, 0.048), (0.00, 0.04, -0.31, 0.039)], SHOE, -0.20)
    add([(-0.17, 0.12, -0.33, 0.048), (-0.05, 0.36, -0.27, 0.058)], main, -0.19)
    add([(-0.055, 0.34, -0.27, 0.067), (-0.015, 0.50, -0.22, 0.082), (-0.09, 0.88, -0.04, 0.116)], legs, -0.06)
    # hips, belt, back
    add([(-0.10, 0.915, -0.03, 0.120), (-0.03, 0.915, 0.07, 0.116)], legs, 0.15)
    add([(-0.10, 1.00, -0.03, 0.116), (-0.03, 1.00, 0.07, 0.113)], mix(main, '#0A141D', 0.45), 0.17)
    add(
        [
            (-0.10, 1.055, -0.03, 0.118),
            (-0.03, 1.055, 0.07, 0.115),
            (-0.065, 1.37, -0.12, 0.108),
            (0.11, 1.355, 0.14, 0.098),
        ],
        cloth,
        0.2,
    )
    # arms
    add([(0.13, 1.37, 0.15, 0.068), (0.27, 1.25, 0.02, 0.052)], main, -0.1)
    add([(0.27, 1.25, 0.02, 0.046), (0.235, 1.38, -0.18, 0.036)], skin, 0.2)
    add([(-0.085, 1.385, -0.14, 0.080), (-0.185, 1.25, -0.33, 0.062)], main, 0.34)
    add([(-0.185, 1.25, -0.33, 0.050), (0.135, 1.405, -0.27, 0.038)], skin, 0.38)
    # bat and gloves
    add([(0.185, 1.36, -0.235, 0.013), (0.06, 1.53, -0.31, 0.015)], WOOD, 0.3, 0.5)
    add([(0.06, 1.53, -0.31, 0.0155), (-0.085, 1.715, -0.385, 0.027), (-0.215, 1.875, -0.445, 0.029)], WOOD, 0.31, 0.5)
    add([(0.20, 1.35, -0.23, 0.042), (0.165, 1.43, -0.255, 0.042)], second, 0.46)
    # head: neck, face, helmet with its peak and ear guard
    add([(0.05, 1.45, 0.0, 0.058), (0.085, 1.56, 0.02, 0.056)], skin, 0.2)
    add([(0.115, 1.635, 0.03, 0.080), (0.140, 1.590, 0.075, 0.060)], skin, 0.22)
    add([(0.165, 1.70, 0.14, 0.045), (0.235, 1.69, 0.19, 0.026)], main, 0.2)
    add([(0.095, 1.69, 0.01, 0.118), (0.115, 1.705, 0.05, 0.112)], main, 0.26, light=0.42)
    add([(0.072, 1.615, -0.03, 0.048), (0.070, 1.675, -0.03, 0.060)], mix(main, '#12263C', 0.26), 0.28, 0.3, 0.1)
    return body.drawing() + number_on_back(body, number, main)


def number_on_back(body, number, colour):
    spot = (body.at[0] - 0.085 * body.side, body.at[1] + 1.2, body.at[2] - 0.14)
    (x, y), size = body.camera.spot(spot), 0.24 * body.camera.size(spot)
    return group(
        words(number, 0, 0, size, colour), transform=f'translate({x} {y}) skewY({-5 * body.side}) scale(.72 1)'
    )


def pitcher(camera, at, main, second, skin, cloth=GREY_CLOTH):
    """Facing the plate, one knee up, the ball in the glove."""
    body = Figure(camera, at)
    add = body.add
    add([(-0.10, 0.05, 0.02, 0.05), (-0.10, 0.05, -0.10, 0.045)], SHOE)
    add([(-0.10, 0.12, 0.02, 0.055), (-0.11, 0.45, -0.02, 0.065)], main)
    add([(-0.11, 0.42, -0.02, 0.07), (-0.06, 0.92, 0.02, 0.115)], cloth)
    add([(0.10, 0.92, -0.02, 0.115), (0.16, 1.02, -0.42, 0.08)], cloth)
    add([(0.16, 1.02, -0.42, 0.066), (0.20, 0.62, -0.44, 0.055)], main)
    add([(0.20, 0.58, -0.44, 0.045), (0.21, 0.53, -0.56, 0.04)], SHOE)
    add([(-0.05, 0.97, 0.02, 0.125), (0.07, 0.97, 0.02, 0.125)], cloth, 0.02)
    add(
        [(-0.05, 1.08, 0.02, 0.12), (0.07, 1.08, 0.02, 0.12), (-0.13, 1.40, 0.03, 0.105), (0.17, 1.40, 0.03, 0.105)],
        cloth,
        0.05,
    )
    for side in (1, -1):
        x = 0.02 + side * 0.18
        add([(x, 1.40, 0.0, 0.072), (x + side * 0.06, 1.16, -0.12, 0.055)], main, 0.1)
        add([(x + side * 0.06, 1.16, -0.12, 0.048), (0.025 + side * 0.045, 1.23, -0.25, 0.042)], skin, 0.15)
    add([(0.03, 1.22, -0.30, 0.085), (0.05, 1.30, -0.30, 0.075)], LEATHER, 0.3)
    add([(0.02, 1.50, 0.02, 0.06), (0.02, 1.56, 0.01, 0.06)], skin)
    add([(0.02, 1.66, 0.0, 0.10)], skin, 0.05)
    add([(0.02, 1.725, 0.02, 0.108), (0.02, 1.70, 0.03, 0.10)], main, 0.12)
    add([(-0.05, 1.705, -0.10, 0.018), (0.09, 1.705, -0.10, 0.018), (0.02, 1.695, -0.17, 0.018)], second, 0.2)
    return body.drawing()

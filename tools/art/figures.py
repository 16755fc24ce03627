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
        while len(hull) > 1 and ((hull[-1][0] - hull[-2][0]) * (p[1] - hull[-2][1])
                                 <= (hull[-1][1] - hull[-2][1]) * (p[0] - hull[-2][0])):
            hull.pop()
        hull.append(p)
    return hull[:-1]


def hull(balls):
    """The outline around circles (x, y, radius), as a skin drawn over them."""
    count = 28 if max(radius for _, _, radius in balls) > 6 else 12
    turns = [2 * math.pi * i / count for i in range(count)]
    points = sorted({(round(x + r * math.cos(t), 2), round(y + r * math.sin(t), 2)) for x, y, r in balls for t in turns})
    return _half_hull(points) + _half_hull(points[::-1])


def light_across(balls, points):
    """From the dark to the lit side: across a limb, or from lower left to upper right over anything rounder."""
    (x1, y1, r1), (x2, y2, r2) = balls[0], balls[-1]
    length, thick = math.hypot(x2 - x1, y2 - y1), max(r1, r2)
    if len(balls) <= 3 and length > thick * 1.2:
        nx, ny = (y1 - y2) / length, (x2 - x1) / length
        if nx - ny * .5 < 0:
            nx, ny = -nx, -ny
        x, y = (x1 + x2) / 2, (y1 + y2) / 2
        return x - nx * thick, y - ny * thick, x + nx * thick, y + ny * thick
    left, right = min(p[0] for p in points), max(p[0] for p in points)
    middle = (min(p[1] for p in points) + max(p[1] for p in points)) / 2
    rise = (right - left) * .12
    return left, middle + rise, right, middle - rise


class Figure:
    """A body made of solids. Each solid is balls (x, y, z, radius) in metres around the spot where it stands."""

    def __init__(self, camera, at, mirrored=False):
        self.camera, self.at, self.side, self.solids = camera, at, -1 if mirrored else 1, []

    def add(self, balls, colour, nearer=0, shade=.42, light=.30):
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
        planes = gradient((.36, dark), (.40, colour), (.82, colour), (.86, lit), x1=x1, y1=y1, x2=x2, y2=y2, gradientUnits='userSpaceOnUse')
        return path(polygon(points), planes)

    def drawing(self):
        return ''.join(self.paint(*solid) for _, *solid in sorted(self.solids, key=lambda solid: -solid[0]))


def batter(camera, at, main, second, skin, number, mirrored=False, cloth=WHITE_CLOTH, legs='#E9E1D0'):
    """Seen from behind, waiting for the pitch."""
    body = Figure(camera, at, mirrored)
    add = body.add
    # front leg
    add([(.13, .05, .47, .047), (.33, .04, .50, .038)], SHOE, -.3)
    add([(.16, .12, .46, .046), (.235, .36, .41, .054)], main, -.28)
    add([(.225, .33, .41, .064), (.26, .50, .36, .075), (.00, .88, .10, .108)], legs, -.25)
    # back leg
    add([(-.20, .05, -.34, .048), (.00, .04, -.31, .039)], SHOE, -.20)
    add([(-.17, .12, -.33, .048), (-.05, .36, -.27, .058)], main, -.19)
    add([(-.055, .34, -.27, .067), (-.015, .50, -.22, .082), (-.09, .88, -.04, .116)], legs, -.06)
    # hips, belt, back
    add([(-.10, .915, -.03, .120), (-.03, .915, .07, .116)], legs, .15)
    add([(-.10, 1.00, -.03, .116), (-.03, 1.00, .07, .113)], mix(main, '#0A141D', .45), .17)
    add([(-.10, 1.055, -.03, .118), (-.03, 1.055, .07, .115), (-.065, 1.37, -.12, .108), (.11, 1.355, .14, .098)], cloth, .2)
    # arms
    add([(.13, 1.37, .15, .068), (.27, 1.25, .02, .052)], main, -.1)
    add([(.27, 1.25, .02, .046), (.235, 1.38, -.18, .036)], skin, .2)
    add([(-.085, 1.385, -.14, .080), (-.185, 1.25, -.33, .062)], main, .34)
    add([(-.185, 1.25, -.33, .050), (.135, 1.405, -.27, .038)], skin, .38)
    # bat and gloves
    add([(.185, 1.36, -.235, .013), (.06, 1.53, -.31, .015)], WOOD, .3, .5)
    add([(.06, 1.53, -.31, .0155), (-.085, 1.715, -.385, .027), (-.215, 1.875, -.445, .029)], WOOD, .31, .5)
    add([(.20, 1.35, -.23, .042), (.165, 1.43, -.255, .042)], second, .46)
    # head: neck, face, helmet with its peak and ear guard
    add([(.05, 1.45, .0, .058), (.085, 1.56, .02, .056)], skin, .2)
    add([(.115, 1.635, .03, .080), (.140, 1.590, .075, .060)], skin, .22)
    add([(.165, 1.70, .14, .045), (.235, 1.69, .19, .026)], main, .2)
    add([(.095, 1.69, .01, .118), (.115, 1.705, .05, .112)], main, .26, light=.42)
    add([(.072, 1.615, -.03, .048), (.070, 1.675, -.03, .060)], mix(main, '#12263C', .26), .28, .3, .1)
    return body.drawing() + number_on_back(body, number, main)


def number_on_back(body, number, colour):
    spot = (body.at[0] - .085 * body.side, body.at[1] + 1.2, body.at[2] - .14)
    (x, y), size = body.camera.spot(spot), .24 * body.camera.size(spot)
    return group(words(number, 0, 0, size, colour), transform=f'translate({x:.0f} {y:.0f}) skewY({-5 * body.side}) scale(.72 1)')


def pitcher(camera, at, main, second, skin, cloth=GREY_CLOTH):
    """Facing the plate, one knee up, the ball in the glove."""
    body = Figure(camera, at)
    add = body.add
    add([(-.10, .05, .02, .05), (-.10, .05, -.10, .045)], SHOE)
    add([(-.10, .12, .02, .055), (-.11, .45, -.02, .065)], main)
    add([(-.11, .42, -.02, .07), (-.06, .92, .02, .115)], cloth)
    add([(.10, .92, -.02, .115), (.16, 1.02, -.42, .08)], cloth)
    add([(.16, 1.02, -.42, .066), (.20, .62, -.44, .055)], main)
    add([(.20, .58, -.44, .045), (.21, .53, -.56, .04)], SHOE)
    add([(-.05, .97, .02, .125), (.07, .97, .02, .125)], cloth, .02)
    add([(-.05, 1.08, .02, .12), (.07, 1.08, .02, .12), (-.13, 1.40, .03, .105), (.17, 1.40, .03, .105)], cloth, .05)
    for side in (1, -1):
        x = .02 + side * .18
        add([(x, 1.40, .0, .072), (x + side * .06, 1.16, -.12, .055)], main, .1)
        add([(x + side * .06, 1.16, -.12, .048), (.025 + side * .045, 1.23, -.25, .042)], skin, .15)
    add([(.03, 1.22, -.30, .085), (.05, 1.30, -.30, .075)], LEATHER, .3)
    add([(.02, 1.50, .02, .06), (.02, 1.56, .01, .06)], skin)
    add([(.02, 1.66, .0, .10)], skin, .05)
    add([(.02, 1.725, .02, .108), (.02, 1.70, .03, .10)], main, .12)
    add([(-.05, 1.705, -.10, .018), (.09, 1.705, -.10, .018), (.02, 1.695, -.17, .018)], second, .2)
    return body.drawing()

"""A painter's 3D: points of the ballpark, in metres from home plate, on the 1280x720 screen."""
import math

from pen import path, polygon

NEAR = 0.35
SCREEN = ((0, -40, -1), (0, 1320, 1), (1, -40, -1), (1, 760, 1))  # axis, limit, side: a little more than is seen


def _cut(points, inside, meet):
    """The part of a polygon that is inside."""
    kept = []
    for a, b in zip(points[-1:] + points[:-1], points):
        if inside(a) != inside(b):
            kept.append(meet(a, b))
        if inside(b):
            kept.append(b)
    return kept


def _between(a, b, axis, limit):
    share = (limit - a[axis]) / (b[axis] - a[axis])
    return tuple(u + (v - u) * share for u, v in zip(a, b))


class Camera:
    """Looks towards second base, from `at`, with the horizon at that height of the screen."""

    def __init__(self, at, lens, horizon, middle=640):
        self.at, self.lens, self.horizon, self.middle = at, lens, horizon, middle

    def seen(self, point):
        return tuple(p - a for p, a in zip(point, self.at))

    def size(self, point):
        """Pixels a metre, there."""
        return self.lens / self.seen(point)[2]

    def _screen(self, seen):
        x, y, z = seen
        return self.middle + self.lens * x / z, self.horizon - self.lens * y / z

    def spot(self, point):
        return self._screen(self.seen(point))

    def shape(self, points):
        """The polygon on the screen, or none."""
        ahead = _cut([self.seen(p) for p in points], lambda p: p[2] >= NEAR, lambda a, b: _between(a, b, 2, NEAR))
        flat = [self._screen(p) for p in ahead]
        for axis, limit, side in SCREEN:
            flat = _cut(flat, lambda p: side * p[axis] <= side * limit, lambda a, b: _between(a, b, axis, limit))
        return flat if len(flat) > 2 else None

    def paint(self, points, fill, **more):
        flat = self.shape(points)
        return path(polygon(flat), fill, **more) if flat else ''


def arc(x, z, radius, start, end, steps=48, height=0):
    """Points around x, z; angles in degrees, 0 towards second base."""
    angles = (math.radians(start + (end - start) * i / steps) for i in range(steps + 1))
    return [(x + radius * math.sin(a), height, z + radius * math.cos(a)) for a in angles]

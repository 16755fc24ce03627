"""A painter's 3D: points of the ballpark, in metres from home plate, on the 1280x720 screen."""
import math

from pen import path, polygon

NEAR = 0.35
SCREEN = ((0, -40, -1), (0, 1320, 1), (1, -40, -1), (1, 760, 1))  # axis, limit, side: a little more than is seen


def _cut(points, inside, meet):
    """The part of a polygon that is inside."""
    is_in = [inside(point) for point in points]
    if all(is_in):
        return points
    kept = []
    for i, point in enumerate(points):
        if is_in[i - 1] != is_in[i]:
            kept.append(meet(points[i - 1], point))
        if is_in[i]:
            kept.append(point)
    return kept


def _between(a, b, axis, limit):
    share = (limit - a[axis]) / (b[axis] - a[axis])
    return tuple(u + (v - u) * share for u, v in zip(a, b))


class Camera:
    """Looks towards second base, from `at`, with the horizon at that height of the screen."""

    def __init__(self, at, lens, horizon, middle=640):
        self.at, self.lens, self.horizon, self.middle = at, lens, horizon, middle

    def seen(self, point):
        (x, y, z), (a, b, c) = point, self.at
        return x - a, y - b, z - c

    def size(self, point):
        """Pixels a metre, there."""
        return self.lens / self.seen(point)[2]

    def on_screen(self, seen):
        x, y, z = seen
        return self.middle + self.lens * x / z, self.horizon - self.lens * y / z

    def spot(self, point):
        return self.on_screen(self.seen(point))

    def shape(self, points):
        """The polygon on the screen, or none."""
        ahead = _cut([self.seen(p) for p in points], lambda p: p[2] >= NEAR, lambda a, b: _between(a, b, 2, NEAR))
        flat = [self.on_screen(p) for p in ahead]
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

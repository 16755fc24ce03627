"""Vectors, rotations and curves. Metres and degrees; x to the right, y up, z ahead. Rotations are 3×3 matrices."""
import math

import numpy as np

X, Y, Z = np.eye(3)
FLIP = np.array([-1.0, 1, 1])  # from the right side of the body to the left


def vec(*values):
    return np.array(values, float)


def length(v):
    return math.sqrt(v @ v) if v.ndim == 1 else np.linalg.norm(v, axis=-1)


def unit(v):
    return v / (max(length(v), 1e-12) if v.ndim == 1 else np.maximum(length(v), 1e-12)[..., None])


def across(v, axis):
    """The direction of that part of `v` which is square to the unit vector `axis`."""
    return unit(v - axis * (v @ axis))


def angle(a, b):
    return math.degrees(math.acos(min(max(unit(a) @ unit(b), -1), 1)))


def lerp(a, b, share):
    return a + (b - a) * share


def ramp(start, end, x):
    """Smoothly from 0 at `start` to 1 at `end`, whichever is larger."""
    t = np.minimum(np.maximum((x - start) / (end - start), 0), 1)
    return t * t * (3 - 2 * t)


def cross(a, b):
    """Of two single vectors: numpy's own takes twenty times as long for them."""
    (x, y, z), (u, v, w) = a.tolist(), b.tolist()
    return np.array((y * w - z * v, z * u - x * w, x * v - y * u))


def about(axis, degrees):
    (x, y, z), a = unit(axis).tolist(), math.radians(degrees)
    s, k = math.sin(a), 1 - math.cos(a)
    return np.array(
        (
            (1 - k * (y * y + z * z), k * x * y - s * z, k * x * z + s * y),
            (k * x * y + s * z, 1 - k * (x * x + z * z), k * y * z - s * x),
            (k * x * z - s * y, k * y * z + s * x, 1 - k * (x * x + y * y)),
        )
    )


def turned(turn, bend=0, lean=0):
    """Turned to the right, then bent forward, then leaning to the right."""
    return about(Y, turn) @ about(X, bend) @ about(Z, -lean)


def between(a, b):
    """The shortest rotation from one direction to another."""
    return about(cross(a, b), angle(a, b))


def frame(along, hint):
    """The rotation that takes y to `along` and z as near to `hint` as it can."""
    y = unit(along)
    z = across(hint, y)
    return np.array((cross(y, z), y, z)).T


def flipped(rotation):
    return rotation * FLIP * FLIP[:, None]


def quaternion(m):
    """x, y, z, w with w >= 0."""
    table = np.empty((4, 4))
    table[:3, :3] = m + m.T + (1 - np.trace(m)) * np.eye(3)
    table[3] = table[:, 3] = m[2, 1] - m[1, 2], m[0, 2] - m[2, 0], m[1, 0] - m[0, 1], 1 + np.trace(m)
    q = unit(table[np.argmax(table.diagonal())])
    return -q if q[3] < 0 else q


def quaternions(m):
    """The same of many rotations at once."""
    (a, b, c), (d, e, f), (g, h, i) = m.transpose(1, 2, 0)
    trace = a + e + i
    rest = 1 - trace
    table = np.array(
        (
            (a + a + rest, b + d, c + g, h - f),
            (b + d, e + e + rest, f + h, c - g),
            (c + g, f + h, i + i + rest, d - b),
            (h - f, c - g, d - b, 1 + trace),
        )
    )
    largest = np.argmax(table.diagonal(), 1)
    q = unit(table[largest, :, np.arange(len(m))])
    return np.where(q[:, 3:] < 0, -q, q)


def matrix(q):
    return about(q[:3], 2 * np.degrees(np.arctan2(length(q[:3]), q[3])))


def partway(a, b, share):
    """Between two rotations."""
    q = quaternion(a.T @ b)
    return a @ about(q[:3], share * 2 * np.degrees(np.arctan2(length(q[:3]), q[3])))


class Curve:
    """A smooth curve through keys that never overshoots them: between two equal keys it stands quite still."""

    def __init__(self, times, values, rest_at_ends=True):
        self.times, self.values = np.asarray(times, float), np.asarray(values, float)
        self.slopes = np.zeros_like(self.values)
        if len(times) > 1:
            spans = np.diff(self.times)[:, None]
            rates = np.diff(self.values, axis=0) / spans
            before, after = rates[:-1], rates[1:]
            mean = (before * spans[1:] + after * spans[:-1]) / (spans[1:] + spans[:-1])
            most = 3 * np.minimum(abs(before), abs(after)) * (before * after > 0)
            self.slopes[1:-1] = np.clip(mean, -most, most)
            if not rest_at_ends:
                self.slopes[[0, -1]] = rates[[0, -1]]

    def __call__(self, time):
        if len(self.times) == 1:
            return self.values[0].copy()
        i = np.searchsorted(self.times[1:-1], time)
        span = np.asarray(self.times[i + 1] - self.times[i])[..., None]
        t = np.minimum(np.maximum(np.asarray(time - self.times[i])[..., None] / span, 0), 1)
        sway = span * t * (1 - t) * ((1 - t) * self.slopes[i] - t * self.slopes[i + 1])
        return lerp(self.values[i], self.values[i + 1], t * t * (3 - 2 * t)) + sway

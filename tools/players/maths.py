"""Vectors, rotations and curves. Metres and degrees; x to the right, y up, z ahead. Rotations are 3×3 matrices.

All of them take one value or an array of many, such as one for each moment of a clip: that costs hardly more.
"""
import numpy as np

X, Y, Z = np.eye(3)
FLIP = np.array([-1.0, 1, 1])  # from the right side of the body to the left


def vec(*values):
    return np.array(values, float)


def length(v):
    return np.linalg.norm(v, axis=-1)


def unit(v):
    return v / np.maximum(length(v), 1e-12)[..., None]


def dot(a, b):
    return np.sum(a * b, -1)


def across(v, axis):
    """The direction of that part of `v` which is square to the unit vector `axis`."""
    return unit(v - axis * dot(v, axis)[..., None])


def angle(a, b):
    return np.degrees(np.arccos(np.clip(dot(unit(a), unit(b)), -1, 1)))


def lerp(a, b, share):
    return a + (b - a) * share


def ramp(start, end, x):
    """Smoothly from 0 at `start` to 1 at `end`, whichever is larger."""
    t = np.minimum(np.maximum((x - start) / (end - start), 0), 1)
    return t * t * (3 - 2 * t)


def inverse(rotation):
    return rotation.swapaxes(-1, -2)


def rotated(rotation, v):
    return (rotation @ v[..., None])[..., 0]


def about(axis, degrees):
    (x, y, z), a = unit(axis).T, np.radians(degrees)
    s, k = np.sin(a), 1 - np.cos(a)
    columns = (
        (1 - k * (y * y + z * z), k * x * y + s * z, k * x * z - s * y),
        (k * x * y - s * z, 1 - k * (x * x + z * z), k * y * z + s * x),
        (k * x * z + s * y, k * y * z - s * x, 1 - k * (x * x + y * y)),
    )
    return np.array(columns).T


def turned(turn, bend=0, lean=0):
    """Turned to the right, then bent forward, then leaning to the right."""
    return about(Y, turn) @ about(X, bend) @ about(Z, -lean)


def between(a, b):
    """The shortest rotation from one direction to another."""
    return about(np.cross(a, b), angle(a, b))


def frame(along, hint):
    """The rotation that takes y to `along` and z as near to `hint` as it can."""
    y = unit(along)
    z = across(hint, y)
    return np.stack((np.cross(y, z), y, z), -1)


def flipped(rotation):
    return rotation * FLIP * FLIP[:, None]


def quaternion(rotation):
    """x, y, z, w with w >= 0."""
    many = rotation.reshape(-1, 3, 3)
    (a, b, c), (d, e, f), (g, h, i) = many.transpose(1, 2, 0)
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
    q = unit(table[largest, :, np.arange(len(many))])
    return np.where(q[:, 3:] < 0, -q, q).reshape(*rotation.shape[:-2], 4)


def partway(a, b, share):
    """Between two rotations."""
    q = quaternion(inverse(a) @ b)
    return a @ about(q[..., :3], share * 2 * np.degrees(np.arctan2(length(q[..., :3]), q[..., 3])))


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
            return np.tile(self.values[0], (*np.shape(time), 1))
        i = np.searchsorted(self.times[1:-1], time)
        span = np.asarray(self.times[i + 1] - self.times[i])[..., None]
        t = np.minimum(np.maximum(np.asarray(time - self.times[i])[..., None] / span, 0), 1)
        sway = span * t * (1 - t) * ((1 - t) * self.slopes[i] - t * self.slopes[i + 1])
        return lerp(self.values[i], self.values[i + 1], t * t * (3 - 2 * t)) + sway

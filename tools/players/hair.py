"""Hair and beards: shells that lie on the scalp, and take the colour of their item."""
import numpy as np

from body import scalp
from gear import on_head
from layout import swatch
from maths import lerp, unit
from surface import grid, join

# Degrees from the nose to the right, and centimetres above the eyes.
FOREHEAD = (0, 6.5), (30, 6.3), (55, 5), (64, 2)
CUTS = {  # the hairline behind the forehead; how thick it lies below the cap
    'short': (((71, -2.6), (80, -2.6), (85, 1.2), (102, 1.5), (114, -1), (134, -5.6), (158, -6.6), (180, -6.8)), 0.8),
    'cropped': (((71, 0), (80, -0.4), (85, 1.6), (102, 2), (114, 0.4), (134, -3.6), (158, -4.8), (180, -5)), 0.65),
    'sideburns': (((70, -4.8), (80, -5), (85, 1.2), (102, 1.5), (114, -1), (134, -5.6), (158, -6.6), (180, -6.8)), 0.9),
    'long': (((71, -4), (80, -4), (85, 1), (102, 1), (114, -6), (134, -10), (158, -11), (180, -11)), 1.3),
    'curly': (((71, -4), (80, -4), (85, 1), (102, 1), (114, -3), (134, -6.5), (158, -7.5), (180, -7.5)), 1.7),
}
# Degrees, and the upper and lower edge there.
MOUSTACHE = (0, -5.2, -6.5), (9, -5.1, -6.4), (17, -5.6, -6.7), (22, -6.8, -7.2)
CHIN = (0, -8.6, -13.4), (12, -8.5, -13.2), (19, -7.2, -12.8), (25, -7, -12)
JAW = (0, -8.6, -14.5), (12, -8.5, -14.5), (20, -7.2, -14.5), (25, -5.6, -14.2), (40, -5.9, -13.6), (58, -4.8, -12)
JAW += (71, -1, -10.4), (80, -1, -8)
BEARDS = {'moustache': (MOUSTACHE,), 'goatee': (MOUSTACHE, CHIN), 'full': (MOUSTACHE, JAW)}


def _onto_scalp(origins, ways, lift):
    """Where rays from within leave the scalp, and `lift` metres farther."""
    shape, ways = ways.shape, unit(ways).reshape(-1, 3)
    origins = np.broadcast_to(origins, shape).reshape(-1, 3)
    near, far = np.zeros(len(ways)), np.full(len(ways), 0.2)
    for _ in range(12):
        middle = (near + far) / 2
        inside = scalp(origins + ways * middle[:, None]) < 0
        near, far = np.where(inside, middle, near), np.where(inside, far, middle)
    return (origins + ways * (near + np.broadcast_to(lift, shape[:2]).ravel())[:, None]).reshape(shape)


def _both_sides(columns):
    columns = np.array(columns, float)
    mirrored = columns[:0:-1].copy()
    mirrored[:, 0] *= -1
    return np.vstack([mirrored, columns]).T


def _dyed(*meshes):
    return on_head(join(*meshes).painted(swatch('dyed'), 0.15))


def hair(cut, fine):
    line, thickness = CUTS[cut]
    line = np.array(FOREHEAD + line, float)
    between = (line[-5:-1] + line[-4:]) / 2  # or the back of the head would show through
    line = sorted(np.vstack([line, between]).tolist()) if fine else line[[0, 2, 4, 6, 8, 9, 10, 11]]
    turns, heights = _both_sides(line)[:, :-1]
    shares = np.array((0, 0.2, 0.4, 0.56, 0.7, 0.84, 0.97, 1) if fine else (0, 0.4, 0.7, 1))[:, None]
    turns, rise = np.radians(turns), lerp(np.pi / 2, np.arctan2(heights, 9), shares)
    ways = np.stack([np.sin(turns) * np.cos(rise), np.sin(rise), np.cos(turns) * np.cos(rise)], -1)
    below_cap = np.clip((0.25 - rise) / 0.3, 0, 1) * np.where(abs(turns) > 1.8, 1, 0.3)
    lift = lerp(0.003, thickness / 100, below_cap) * np.where(shares < 1, 1, -0.3 if fine else 1)
    return _dyed(grid(_onto_scalp(np.zeros(3), ways, lift)))


def _patch(columns, fine):
    turns, tops, bottoms = _both_sides(columns)
    shares = np.array((0, 0.08, 0.3, 0.5, 0.7, 0.92, 1) if fine else (0, 0.6, 1))[:, None]
    turns, y = np.radians(turns), lerp(tops, bottoms, shares) / 100
    level = np.maximum(y, -0.095)  # lower down, the rays slant: they go round the chin
    origins = np.stack([0 * y, level, 0 * y], -1)
    ways = np.stack([np.sin(turns) + 0 * y, (y - level) / 0.075, np.cos(turns) + 0 * y], -1)
    lift = np.where((shares > 0) & (shares < 1), 0.005, 0.0008 if fine else 0.003)
    return grid(_onto_scalp(origins, ways, lift), closed=False)


def beard(kind, fine):
    return _dyed(*(_patch(columns, fine) for columns in BEARDS[kind]))

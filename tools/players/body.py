"""The player in his uniform, part by part. `fine` is False for the form that is seen from afar."""
from dataclasses import replace

import numpy as np

from layout import PANELS, facing, swatch
from maths import X, Y, Z, lerp, ramp, vec
from sculpt import blend, carve, column, egg, limb, meshed
from skeleton import ANKLE, ARM, EYES, HEAD_SCALE, HIP, LEG, SHOULDER, THIGH, TWIN, UPPER_ARM, WRIST
from surface import join, loft, through, tube

# Cross-sections: along the part, half its width, its front, its back.
TORSO = (
    (1.00, 0.140, 0.088, -0.088),
    (1.06, 0.148, 0.098, -0.096),
    (1.09, 0.166, 0.118, -0.113),
    (1.14, 0.168, 0.122, -0.112),
    (1.22, 0.175, 0.126, -0.116),
    (1.32, 0.192, 0.139, -0.129),
    (1.40, 0.198, 0.136, -0.136),
    (1.46, 0.192, 0.110, -0.128),
    (1.51, 0.180, 0.072, -0.114),
    (1.545, 0.132, 0.036, -0.102),
    (1.58, 0.060, 0.000, -0.088),
)
HIPS = (
    (0.835, 0.050, 0.035, -0.050),
    (0.865, 0.135, 0.076, -0.108),
    (0.915, 0.168, 0.100, -0.138),
    (0.97, 0.170, 0.106, -0.135),
    (1.03, 0.155, 0.104, -0.106),
    (1.10, 0.146, 0.098, -0.096),
)
THIGH_CLOTH = (
    (-0.04, 0.050, 0.055, -0.060),
    (0.02, 0.080, 0.090, -0.095),
    (0.10, 0.096, 0.108, -0.110),
    (0.20, 0.099, 0.111, -0.102),
    (0.33, 0.087, 0.095, -0.087),
    (0.43, 0.075, 0.080, -0.074),
)
KNICKERS = THIGH_CLOTH + (
    (0.50, 0.073, 0.072, -0.079),
    (0.555, 0.074, 0.069, -0.084),
    (0.59, 0.061, 0.054, -0.072),
    (0.63, 0.045, 0.040, -0.055),
)
LONG_LEG = THIGH_CLOTH + (
    (0.56, 0.072, 0.068, -0.083),
    (0.72, 0.062, 0.061, -0.068),
    (0.81, 0.060, 0.066, -0.066),
    (0.88, 0.050, 0.062, -0.062),
)
SOCK = (
    (0.55, 0.053, 0.046, -0.063),
    (0.62, 0.057, 0.048, -0.069),
    (0.67, 0.053, 0.045, -0.061),
    (0.74, 0.042, 0.039, -0.045),
    (0.81, 0.035, 0.037, -0.037),
    (0.89, 0.035, 0.042, -0.040),
)
BARE_ARM = (
    (0.15, 0.046, 0.048, -0.048),
    (0.205, 0.053, 0.058, -0.056),
    (0.26, 0.046, 0.049, -0.048),
    (0.285, 0.044, 0.042, -0.046),
    (0.315, 0.045, 0.043, -0.048),
    (0.345, 0.048, 0.050, -0.049),
    (0.39, 0.047, 0.052, -0.048),
    (0.47, 0.035, 0.040, -0.038),
    (0.54, 0.026, 0.032, -0.031),
    (0.585, 0.022, 0.030, -0.029),
)
PALM = (
    (-0.012, 0.021, 0.028, -0.027),
    (0.03, 0.025, 0.044, -0.042),
    (0.07, 0.021, 0.050, -0.049),
    (0.10, 0.016, 0.048, -0.047),
    (0.11, 0.0, 0.036, -0.036),
)
SKULL = (  # from EYES
    (-0.128, 0.022, 0.086, 0.050),
    (-0.113, 0.042, 0.096, 0.012),
    (-0.088, 0.066, 0.096, -0.028),
    (-0.055, 0.076, 0.099, -0.062),
    (-0.022, 0.081, 0.097, -0.088),
    (0.002, 0.082, 0.092, -0.098),
    (0.026, 0.083, 0.098, -0.103),
    (0.060, 0.080, 0.093, -0.101),
    (0.090, 0.066, 0.074, -0.084),
    (0.110, 0.042, 0.046, -0.056),
    (0.120, 0.012, 0.010, -0.022),
)
SHOE = (  # from the ankle ahead, half width, top, bottom
    (-0.076, 0.0, 0.05, 0.04),
    (-0.070, 0.030, 0.105, 0.004),
    (-0.040, 0.044, 0.125, 0),
    (0.030, 0.046, 0.122, 0),
    (0.070, 0.050, 0.090, 0),
    (0.120, 0.055, 0.066, 0),
    (0.150, 0.054, 0.057, 0),
    (0.195, 0.042, 0.049, 0.003),
    (0.218, 0.022, 0.038, 0.009),
    (0.222, 0.0, 0.025, 0.02),
)
SLEEVE = 0.205  # its length


def _right(p):
    return np.column_stack([abs(p[:, 0]), p[:, 1:]])


def _right_half(mesh):
    return mesh.cut(lambda p: -p[:, 0])


def _on_arm(p):
    return (_right(p) - SHOULDER) @ ARM


def _on_leg(p):
    return (_right(p) - HIP) @ LEG


def torso(p):
    return column(p, TORSO, 2.45)


def _sleeve(p):
    return limb(_on_arm(p), (0.006, 0.0, 0, 0.062), (0, 0.075, 0, 0.072), (0, 0.23, 0, 0.0635))


def up_the_spine(y):
    """The steps that bind what is worn on the trunk, after the pelvis."""
    return ('spine', ramp(1.05, 1.17, y)), ('chest', ramp(1.15, 1.38, y))


def down_the_leg(along):
    """The same for what is worn on the leg, after the thigh."""
    return ('kneeHalfR', ramp(THIGH - 0.085, THIGH, along)), ('calfR', ramp(THIGH, THIGH + 0.085, along))


def jersey(fine):
    def field(p):
        return blend(0.03, torso(p), _sleeve(p))

    def shoulders(p):
        return 1 + 3 * ramp(0.2, 0.1, np.linalg.norm(_on_arm(p), axis=1))

    mesh = meshed(field, (-0.5, 0.97, -0.17), (0.5, 1.62, 0.17), 0.013, 1050 if fine else 190, shoulders)
    mesh = _right_half(mesh).cut(lambda p: 1.04 - p[:, 1])
    mesh = mesh.cut(lambda p: np.where(p[:, 0] > 0.235, _on_arm(p)[:, 1] - SLEEVE, -0.1))
    p = mesh.points
    along = _on_arm(p)[:, 1]
    arm = ramp(-0.05, 0.05, torso(p) - _sleeve(p)) * ramp(-0.075, 0.045, along)
    mesh = mesh.bound(
        'pelvis',
        *up_the_spine(p[:, 1]),
        ('clavicleR', ramp(0.04, 0.19, p[:, 0]) * ramp(1.24, 1.46, p[:, 1])),
        ('shoulderCapR', arm),
        ('sleeveR', arm * ramp(0.0, 0.14, along)),
    )
    return join(mesh.doubled().painted(facing((Z, PANELS['jersey front']), (-Z, PANELS['jersey back']))), _collar(fine))


def _trousers(sections, hem, fine):
    def field(p):
        return blend(0.03, column(p, HIPS, 2.4), column(_on_leg(p), sections, 2.1))

    def joints(p):
        return 1 + 14 * ramp(0.13, 0.07, abs(_on_leg(p)[:, 1] - THIGH)) + 6 * ramp(0.72, 0.82, p[:, 1])

    mesh = meshed(field, (-0.3, 0.05, -0.17), (0.3, 1.13, 0.15), 0.012, 1200 if fine else 200, joints)
    mesh = _right_half(mesh).cut(lambda p: np.maximum(p[:, 1] - 1.055, _on_leg(p)[:, 1] - hem))
    x, y, z = mesh.points.T
    below = 0.89 + 0.4 * np.minimum(x, 0.16) - y + 0.15 * np.minimum(z, 0)  # under the crease of the groin
    mesh = mesh.bound(
        'pelvis',
        ('hipHalfR', ramp(-0.15, 0.0, below) * ramp(1.05, 0.97, y)),
        ('thighR', ramp(-0.04, 0.12, below)),
        *down_the_leg(_on_leg(mesh.points)[:, 1]),
    )
    # Both legs pull at the seam between them; left to the pelvis, it hangs out of a crouch.
    shared = 0.5 * ramp(0.07, 0, x) * ramp(0.76, 0.82, y)
    mesh = replace(mesh, weights=lerp(mesh.weights, mesh.weights[:, TWIN], shared[:, None]))
    views = (Z, PANELS['trousers front']), (-Z, PANELS['trousers back']), (X * 0.8, PANELS['trousers side'])
    return join(mesh.painted(facing(*views)).doubled(), _belt(fine))


def knickers(fine):
    return join(_trousers(KNICKERS, 0.588, fine), _sock(fine).doubled())


def long_trousers(fine):
    return _trousers(LONG_LEG, 0.85, fine)


def _belt(fine):
    sections = (1.026, 0.154, 0.103, -0.106), (1.03, 0.161, 0.111, -0.113), (1.066, 0.158, 0.109, -0.108)
    sections += ((1.07, 0.146, 0.096, -0.094),)
    mesh = loft(sections if fine else sections[1:3], 20 if fine else 10, 2.4).bound('pelvis')
    return mesh.painted(facing((Z, PANELS['belt']), (-Z, swatch('belt'))), 0.3)


def _sock(fine):
    mesh = loft(SOCK if fine else [SOCK[i] for i in (0, 1, 4, 5)], 10 if fine else 5).painted(PANELS['sock'])
    return mesh.bound('calfR', ('footR', ramp(0.8, 0.88, mesh.points[:, 1]))).moved(HIP, LEG)


def cleats(fine):
    sections = SHOE if fine else [SHOE[i] for i in (0, 2, 3, 5, 7, 9)]
    lying = np.array([-X, Z, Y]).T
    mesh = loft(sections, 12 if fine else 5, 3).moved(0, lying).painted(PANELS['cleat'], 0.25)
    return mesh.bound('footR', ('toeR', ramp(0.11, 0.16, mesh.points[:, 2]))).moved(ANKLE * (1, 0, 1)).doubled()


def around_arm(sections, fine, colour, gloss=0.0):
    mesh = loft(sections, 10 if fine else 5)
    along = mesh.points[:, 1]
    mesh = mesh.bound(
        'upperArmR', ('forearmR', ramp(UPPER_ARM - 0.045, UPPER_ARM + 0.045, along)), ('handR', ramp(0.5, 0.61, along))
    )
    return mesh.painted(swatch(colour), gloss).moved(SHOULDER, ARM)


def arm_between(start, end, thicker):
    """The cross-sections of what lies on a stretch of the arm."""
    stations = [start, *(row[0] for row in BARE_ARM if start + 0.01 < row[0] < end - 0.01), end]
    return [(along, *(through(BARE_ARM, along) + vec(1, 1, -1) * thicker)) for along in stations]


def _whole_arm(fine):
    return BARE_ARM if fine else [BARE_ARM[i] for i in (0, 2, 5, 9)]


def arm(fine):
    return around_arm(_whole_arm(fine), fine, 'dyed', 0.12)


def long_sleeve(fine):
    return around_arm(_whole_arm(fine), fine, 'under')


def short_sleeve(fine):
    return around_arm(arm_between(0.15, 0.25, 0.004), fine, 'under')


def hand(fine):
    if fine:
        pieces = [loft(PALM, 8, 2.6)]
        for z, reach in (0.035, 0.0), (0.012, 0.006), (-0.012, 0.001), (-0.035, -0.012):
            path = [(0, 0.08), (-0.001, 0.106), (0, 0.143), (0.004, 0.168 + reach), (0.017, 0.186 + reach)]
            path.append((0.022, 0.19 + reach))
            pieces.append(tube([(x, y, z) for x, y in path], (0.013, 0.0145, 0.0135, 0.0125, 0.011, 0), 5, X))
    else:
        pieces = [loft(PALM[:1] + PALM[3:4] + ((0.143, 0.014, 0.046, -0.046), (0.19, 0, 0.035, -0.03)), 4, 6)]
    mesh = join(*pieces)
    along = mesh.points[:, 1]
    mesh = mesh.bound(
        'forearmR',
        ('handR', ramp(-0.05, 0.02, along)),
        ('fingersR', ramp(0.085, 0.118, along)),
        ('fingertipsR', ramp(0.128, 0.158, along)),
    )
    if fine:
        path = (0.004, 0.015, 0.016), (0.02, 0.055, 0.05), (0.034, 0.088, 0.063), (0.046, 0.114, 0.06)
        thumb = tube(path + ((0.05, 0.121, 0.058),), (0.021, 0.019, 0.015, 0.0125, 0), 6, X)
        mesh = join(mesh, thumb.bound('handR', ('thumbR', ramp(0.0, 0.06, thumb.points[:, 1]))))
    return mesh.painted(swatch('dyed'), 0.1).moved(WRIST, ARM)


def _nape(p):
    return egg(p, (0, -0.005, -0.045), vec(0.074, 0.062, 0.062))


def scalp(p):
    """The head without nose, ears and neck, from EYES: what hair lies on."""
    return blend(0.006, column(p, SKULL, 2.25), _nape(p))


def _head_field(p):
    p = _right(p)
    nose = blend(
        0.008,
        limb(p, (0, 0.006, 0.085, 0.008), (0, -0.033, 0.111, 0.011)),
        egg(p, (0.012, -0.038, 0.099), vec(0.0095, 0.008, 0.011)),
    )
    leaning = (p - (0.084, -0.016, -0.012)) @ np.array([[0.92, 0, -0.39], [0, 1, 0], [0.39, 0.2, 0.92]])
    hollow = egg(leaning, (0.01, 0, 0.003), vec(0.006, 0.016, 0.01))
    ear = carve(0.005, egg(leaning, 0, vec(0.009, 0.028, 0.018)), hollow)
    neck = limb(p, (0, -0.05, -0.026, 0.058), (0, -0.125, -0.033, 0.054), (0, -0.2, -0.033, 0.054))
    return blend(0.006, blend(0.012, column(p, SKULL, 2.25), nose, neck), ear, _nape(p))


def head(fine):
    def face(p):
        return (1 + 5 * ramp(0.05, 0.09, p[:, 2])) * (0.03 + ramp(0.08, 0.03, p[:, 1]) * ramp(-0.21, -0.17, p[:, 1]))

    mesh = meshed(_head_field, (-0.11, -0.3, -0.13), (0.11, 0.135, 0.135), 0.0045, 800 if fine else 100, face)
    mesh = _right_half(mesh).cut(lambda p: -0.195 - p[:, 1])
    _, y, z = mesh.points.T
    skull = ramp(-0.135, -0.075, y + 0.6 * np.clip(z, -0.02, 0.1))  # the jaw goes with the head, the throat doesn't
    mesh = mesh.bound('chest', ('neck', ramp(-0.19, -0.13, y)), ('head', skull * ramp(-0.17, -0.135, y)))
    return mesh.doubled().painted(PANELS['head'], 0.12).scaled(HEAD_SCALE).moved(EYES)


def _collar(fine):
    """The neck of the undershirt. It hides where skin and jersey meet."""
    sections = (-0.035, 0.086, 0.066, -0.106), (0.0, 0.072, 0.052, -0.097), (0.014, 0.067, 0.046, -0.092)
    mesh = loft(sections + ((0.013, 0.05, 0.025, -0.08),) if fine else sections[::2], 14 if fine else 6)
    mesh = replace(mesh, points=mesh.points + np.outer(1.552 - 0.3 * mesh.points[:, 2], Y))
    return mesh.bound('chest', ('neck', ramp(1.5, 1.66, mesh.points[:, 1]))).painted(swatch('under'))

"""Every mesh that an item can have, shaped to a build or a jaw."""
from dataclasses import replace
from functools import lru_cache, partial

import numpy as np

import body
import gear
import hair
import wardrobe
from maths import FLIP, X, Y, Z, length, ramp
from skeleton import ARM, BONE, EYES, LEG, REST

BUILDS = {  # how much thicker: waist, chest, neck, arms, legs; and the belly in metres
    'Normal': (0, 0, 0, 0, 0, 0),
    'Buff': (0.04, 0.13, 0.13, 0.18, 0.1, 0),
    'Fat': (0.27, 0.14, 0.16, 0.18, 0.15, 0.075),
}
FEATURES = {'Narrow': (-0.8, 0.8), 'Even': (0, 0), 'Wide': (1, -0.4)}  # jaw and nose
SINGLE = dict(
    Jersey=body.jersey, Trousers=body.long_trousers, Knickers=body.knickers, Cleats=body.cleats, Face=body.head,
    Bat=gear.bat, Cap=gear.cap, Glasses=gear.glasses, Mask=gear.mask, Protector=gear.protector,
    ShinGuards=gear.shin_guards, Helmet_Left=gear.helmet, Helmet_Both=gear.two_flap_helmet,
    **{f'Hair_{cut}': partial(hair.hair, cut) for cut in wardrobe.CUTS},
    **{f'Beard_{kind}': partial(hair.beard, kind) for kind in wardrobe.BEARDS},
)
SIDED = dict(  # made for the right side
    Arm=body.arm, Sleeve=body.long_sleeve, ShortSleeve=body.short_sleeve, Hand=body.hand, Glove=gear.glove,
    Mitt=gear.mitt, BattingGlove=gear.batting_glove, Wristband=gear.wristband, ElbowGuard=gear.elbow_guard,
    FootGuard=gear.foot_guard,
)
ROOMY = 'Protector', 'ShinGuards'  # one size for all, and no catcher is fat


def pattern(name):
    """What a mesh is shaped from: its maker's name, whether it is mirrored, and its build or jaw."""
    stem, _, last = name.rpartition('_')
    stem, form = (stem, last) if last in (*BUILDS, *FEATURES) else (name, 'Buff' if name in ROOMY else '')
    if stem == 'Helmet_Right':
        return 'Helmet_Left', True, form
    return (stem, False, form) if stem in SINGLE else (stem[:-1], stem[-1] == 'L', form)


@lru_cache(None)
def _made(maker, fine):
    made = (SINGLE | SIDED)[maker](fine)
    weights = made.weights.copy()
    np.put_along_axis(weights, np.argsort(weights)[:, :-4], 0, axis=1)  # a vertex has room for four bones
    return replace(made, weights=weights / weights.sum(1, keepdims=True))


def mesh(name, fine):
    maker, mirrored, form = pattern(name)
    made = _made(maker, fine).mirrored() if mirrored else _made(maker, fine)
    return featured(made, *FEATURES[form]) if form in FEATURES else shaped(made, form or 'Normal')


def shaped(mesh, build):
    """Thickens the flesh around each bone. The joints stay, so all gear and all clips fit every build."""
    waist, chest, neck, arms, legs, belly = BUILDS[build]
    girths = [('pelvis', Y, waist), ('spine', Y, waist), ('chest', Y, chest), ('neck', Y, neck)]
    for side, mirror in ('R', 1), ('L', FLIP):
        arm, leg = ARM[:, 1] * mirror, LEG[:, 1] * mirror
        girths += [('clavicle' + side, arm, chest), ('shoulderCap' + side, arm, arms), ('sleeve' + side, arm, arms)]
        girths += [('upperArm' + side, arm, arms)]
        girths += [('forearm' + side, arm, arms * 0.7), ('hipHalf' + side, leg, (waist + legs) / 2)]
        girths += [('thigh' + side, leg, legs), ('kneeHalf' + side, leg, legs * 0.7), ('calf' + side, leg, legs * 0.7)]
    points = mesh.points.copy()
    for bone, axis, more in girths:
        offset = mesh.points - REST[BONE[bone]]
        points += (offset - np.outer(offset @ axis, axis)) * more * mesh.weights[:, [BONE[bone]]]
    x, y, z = mesh.points.T
    trunk = mesh.weights[:, [BONE[bone] for bone in ('pelvis', 'spine', 'chest')]].sum(1)
    points += np.outer(belly * trunk * ramp(0.25, 0, abs(y - 1.15)) * ramp(-0.02, 0.12, z), Z)
    return replace(mesh, points=points)


def featured(head, jaw, nose):
    """One head for all, pushed about a little."""
    offset = head.points - EYES
    x, y, z = offset.T
    wider = 0.13 * jaw * x * ramp(-0.02, -0.1, y) * ramp(-0.03, 0.03, z)
    ahead = 0.007 * nose * ramp(0.035, 0.005, length(offset - (0, -0.032, 0.125)))
    return replace(head, points=head.points + np.outer(wider, X) + np.outer(ahead, Z))

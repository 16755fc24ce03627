"""Poses the skeleton from a few handles. Limbs are solved for the right side; the left is solved in a mirror."""
import numpy as np

from maths import (
    X, Y, Z, about, across, angle, between, dot, frame, inverse, length, lerp, partway, ramp, rotated, turned, unit,
)
from skeleton import ARM, BALL_OF_FOOT, FIST, FOREARM, HANDLE, HEEL, LEG, SHIN, THIGH, UPPER_ARM


def two_bones(start, target, pole, first, second):
    """The frames of two bones that reach for a target. The joint sticks out towards `pole`, and so does their z."""
    way = unit(target - start)
    reach = np.clip(length(target - start), 0.1, (first + second) * 0.999)[..., None]
    out = across(pole, way)
    ahead = (reach**2 + first**2 - second**2) / (2 * reach)
    joint, hinge = way * ahead + out * np.sqrt(first**2 - ahead**2), np.cross(way, out)
    return [frame(bone, np.cross(hinge, bone)) for bone in (joint, way * reach - joint)]


def trunk(pose, hips, chest, look):
    *ribs, twist = chest.T
    pelvis, ribs, head = turned(*hips.T[3:]), turned(*ribs) @ about(Y, twist), turned(*look.T)
    away = angle(ribs[..., 2], head[..., 2])
    head = partway(ribs, head, np.minimum(1, 88 / np.maximum(away, 1)))  # a neck turns only so far
    pose.set('pelvis', pelvis, hips[..., :3])
    pose.set('spine', partway(pelvis, ribs, 0.5))
    pose.set('chest', ribs)
    pose.set('neck', partway(ribs, head, 0.45))
    pose.set('head', head)


def leg(pose, place, turn, heel, roll, knee):
    """`place` is under the ball of the foot. The foot rolls over it, or back over its heel, and so never slides.

    Returns by how much the leg is too short.
    """
    hip, flat = pose.joint('thighR'), turned(turn, 0, roll)
    pivot = np.where(heel[..., None] > 0, BALL_OF_FOOT, HEEL)
    foot = flat @ about(X, heel)
    ankle = place + rotated(flat, pivot - BALL_OF_FOOT) - rotated(foot, pivot)
    way = unit(ankle - hip)
    thigh, shin = two_bones(hip, ankle, rotated(about(way, -knee), np.cross(way, foot[..., 0])), THIGH, SHIN)
    pose.set('thighR', thigh @ LEG.T)
    pose.set('calfR', shin @ LEG.T)
    pose.set('footR', foot)
    pose.set('toeR', foot @ about(X, -np.clip(heel, 0, 65) * ramp(0.1, 0.01, place[..., 1])))
    pose.set('hipHalfR', partway(pose.rotation('pelvis'), pose.rotation('thighR'), 0.5))
    pose.set('kneeHalfR', partway(pose.rotation('thighR'), pose.rotation('calfR'), 0.5))
    return length(pose.place('footR') - ankle)


def arm_by_angles(lift, around, roll):
    """Along the upper arm, and the way the forearm folds, as seen from the chest."""
    raised = about(np.cross(-Y, rotated(about(Y, -around), X)), lift)
    return rotated(raised, -Y), rotated(raised @ about(Y, roll), Z)


def shrug(pose, upper):
    """The shoulder follows the arm: up when it is raised, ahead when it reaches."""
    chest = pose.rotation('chest')
    seen = rotated(inverse(chest), upper)
    lift = angle(seen, -Y)
    raised = about(Z, 24 * ramp(60, 165, lift) - 9 * ramp(75, 15, lift))
    pose.set('clavicleR', chest @ about(Y, -20 * seen[..., 2]) @ raised)


def reach(pose, wrist, pole):
    """The frames of upper arm and forearm."""
    for _ in range(2):
        bones = two_bones(pose.joint('upperArmR'), wrist, pole, UPPER_ARM, FOREARM)
        upper, fore = (bone * (-1, 1, -1) for bone in bones)  # an arm's z is the way it folds, away from the elbow
        shrug(pose, upper[..., 1])
    return upper, fore


def on_handle(pose, place, direction, pole):
    """Wrist and frame of a hand around a bat, rolled so that the wrist bends least."""
    forearm = unit(place - pose.joint('upperArmR') - 0.25 * unit(pole))
    for _ in range(3):
        # With arm and bat in one line any roll would do. Knuckles down then makes the wrists roll over, not flip.
        in_line = ramp(0.2, 0.9, dot(forearm, direction))[..., None]
        hand = frame(direction, forearm - Y * 0.9 * in_line) @ frame(HANDLE, Y).T
        wrist = place - rotated(hand, FIST)
        forearm = unit(forearm + reach(pose, wrist, pole)[1][..., 1])
    return wrist, hand


def wrist_frame(twist, flex, tilt):
    return about(Y, twist) @ about(Z, -flex) @ about(X, tilt)


def wrist_towards(fore, palm):
    """Twist and flex that turn the palm as far towards a direction as a wrist can."""
    x, y, z = rotated(inverse(fore), unit(palm)).T
    twist, flex = np.degrees(np.arctan2(-z, x)), -np.degrees(np.arcsin(y))
    return np.stack((np.clip(twist, -120, 120), np.clip(flex, -65, 65), np.zeros_like(x)), -1)


def _twist(a, b, usual):
    """From one frame to another about the y they share, within half a turn of `usual`."""
    x, _, z = rotated(inverse(a), b[..., 2]).T
    return (np.degrees(np.arctan2(x, z)) - usual + 180) % 360 + usual - 180


def arm(pose, upper, fore, hand, grip):
    """Sets the bones from the frames of the limb, and spreads their twist so that no joint is wrung thin."""
    clavicle = pose.rotation('clavicleR')
    untwisted = between(rotated(clavicle, ARM[:, 1]), upper[..., 1]) @ clavicle
    shoulder = _twist(untwisted @ ARM, upper, -45)
    wrist = _twist(fore, between(hand[..., 1], fore[..., 1]) @ hand, 0)
    pose.set('shoulderCapR', about(upper[..., 1], 0.15 * shoulder) @ partway(clavicle, untwisted, 0.7))
    pose.set('sleeveR', about(upper[..., 1], 0.35 * shoulder) @ untwisted)
    pose.set('upperArmR', upper @ ARM.T)
    pose.set('forearmR', fore @ about(Y, 0.45 * wrist) @ ARM.T)
    pose.set('handR', hand @ ARM.T)
    pose.set('thumbR', hand @ about(Y, lerp(-12, 38, grip)) @ ARM.T)
    pose.set('fingersR', hand @ about(Z, -72 * grip) @ ARM.T)
    pose.set('fingertipsR', hand @ about(Z, -165 * grip) @ ARM.T)
    for node in 'throwR', 'catchR':
        pose.set(node, hand @ ARM.T)

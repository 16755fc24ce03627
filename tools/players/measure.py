#!/usr/bin/python3
"""Holds the clips against figures from sports science, and finds the faults that a strip of stills hides."""
import sys
from functools import lru_cache
from multiprocessing import Pool

import numpy as np

import parts
from gear import SWEET_SPOT
from maths import FLIP, Y, angle, dot, inverse, length, rotated
from motion import Motion, names
from skeleton import ARM, BALL_OF_FOOT, BONE, FIST, HEIGHT, REST

RATE = 120
ABOVE_HANDS = np.arange(0.17, 0.78, 0.02)  # along the bat
THICKEST = 'Jersey_Buff', 'SleeveL_Buff', 'SleeveR_Buff', 'Helmet_Both', 'Face_Wide'
LIMITS = {  # the worst that a clip may have
    'foot slides cm': 0.5,
    'leg short cm': 1.5,
    'under ground cm': 2,
    'hand off bat cm': 1,
    'bat in body cm': 2,
    'jerk deg': 45,
}


def bend(pose, *joints):
    a, b, c = (pose.place(joint) for joint in joints)
    return angle(b - a, c - b)


def heading(pose, bone):
    side = pose.rotation(bone)[:, 0]
    return np.degrees(np.arctan2(-side[2], side[0]))


def speed(clip, time, place):
    return length(place(clip.pose(time + 0.002)) - place(clip.pose(time - 0.002))) / 0.004


def figures():
    pitch, swing, sprint = Motion('pitch'), Motion('swing'), Motion('sprint')
    keys = 'set', 'foot contact', 'arm cocked', 'release'
    start, landed, cocked, release = (pitch.pose(pitch.labels[key]) for key in keys)
    arm, leg = ('upperArmR', 'forearmR', 'handR'), ('thighL', 'calfL', 'footL')
    fold = cocked.rotation('chest').T @ cocked.rotation('upperArmR') @ ARM[:, 2]
    launch, contact = swing.labels['launch'], swing.events['contact']
    running = sprint.pose(np.arange(0, sprint.length, 0.005))
    return {
        'pitch: stride, % of height': 100 * (landed.place('footL') - start.place('footR'))[2] / HEIGHT,
        'pitch: elbow at foot contact': bend(landed, *arm),
        'pitch: lead knee at foot contact': bend(landed, *leg),
        'pitch: hips ahead of shoulders': heading(landed, 'chest') - heading(landed, 'pelvis'),
        'pitch: arm laid back': np.degrees(np.arctan2(fold[1], fold[2])) % 360,
        'pitch: foot contact to release, s': pitch.events['release'] - pitch.labels['foot contact'],
        'pitch: elbow at release': bend(release, *arm),
        'pitch: lead knee at release': bend(release, *leg),
        'pitch: trunk ahead at release': np.degrees(np.arctan2(*release.rotation('chest')[[2, 1], 1])),
        'pitch: ball at release, high m': release.place('throwR')[1],
        'pitch: ball at release, ahead m': release.place('throwR')[2],
        'pitch: ball at release, m/s': speed(pitch, pitch.events['release'], lambda pose: pose.place('throwR')),
        'swing: launch to contact, s': contact - launch,
        'swing: hips ahead of shoulders': heading(swing.pose(launch), 'chest') - heading(swing.pose(launch), 'pelvis'),
        'swing: lead knee at contact': bend(swing.pose(contact), *leg),
        'swing: barrel at contact, m/s': speed(swing, contact, _barrel),
        'sprint: step, m': sprint.root(sprint.length)[2] / 2,
        'sprint: on the ground, s': 0.005 * np.sum(_sole(running, 'R')[:, 1] < 0.001),
        'sprint: knee at most': bend(running, *leg).max(),
    }


def _barrel(pose):
    return pose.place('bat') + pose.rotation('bat') @ Y * SWEET_SPOT


def _sole(pose, side):
    return pose.place('foot' + side) + rotated(pose.rotation('foot' + side), BALL_OF_FOOT)


@lru_cache(None)
def _worn(name):
    return parts.mesh(name, False)


def _bat_inside(pose, moment):
    """How much of the bat is inside somebody thick: there the surface surrounds it."""
    bat = pose.place('bat')[moment] + np.outer(ABOVE_HANDS, pose.rotation('bat')[moment] @ Y)
    hidden = np.zeros(len(bat), bool)
    for mesh in map(_worn, THICKEST):
        bones, places = pose.rotations[:, moment], pose.places[:, moment]
        points = np.einsum('vb,bij,vbj->vi', mesh.weights, bones, mesh.points[:, None] - REST) + mesh.weights @ places
        a, b, c = (points[corner] - bat[:, None] for corner in mesh.triangles.T)
        far_a, far_b, far_c = map(length, (a, b, c))
        solid = far_a * far_b * far_c + dot(a, b) * far_c + dot(b, c) * far_a + dot(c, a) * far_b
        hidden |= abs(np.arctan2(dot(a, np.cross(b, c)), solid).sum(1)) > np.pi
    return hidden.sum() * 100 * (ABOVE_HANDS[1] - ABOVE_HANDS[0])


def faults(clip):
    """For each of LIMITS the worst value, and when."""
    times = np.arange(0, clip.length, 1 / RATE)
    pose = clip.pose(times)
    slides, off_bat = np.zeros(len(times)), np.zeros(len(times))
    for side, mirror in ('L', FLIP), ('R', 1):
        balls = _sole(pose, side)
        planted = clip.planted(side, times) & (abs(balls[:, 1]) < 0.02)
        for i in np.flatnonzero(planted):
            first = i if not i or not planted[i - 1] else first
            slides[i] = max(slides[i], length(balls[i] - balls[first]))
        fist = pose.place('hand' + side) + rotated(pose.rotation('hand' + side), ARM @ FIST * mirror)
        handle = pose.place('bat') + rotated(pose.rotation('bat'), Y) * clip.up_the_handle(side, times)
        off_bat = np.maximum(off_bat, length(fist - handle) * clip.holds(side, times))
    pierced = np.zeros(len(times))
    if any(handle == 'bat' for handle, *_ in clip.written):
        pierced[::5] = [_bat_inside(pose, moment) for moment in range(0, len(times), 5)]
    steps = pose.rotations[:, 1:] @ inverse(pose.rotations[:, :-1])
    change = np.degrees(np.arccos(np.clip((np.sum(steps[:, 1:] * steps[:, :-1], (-1, -2)) - 1) / 2, -1, 1)))
    fleshy = [BONE[name + side] for name in ('calf', 'forearm', 'hand', 'foot') for side in 'LR']
    found = {
        'foot slides cm': slides * 100,
        'leg short cm': pose.missed * 100,
        'under ground cm': np.maximum(0.04 - pose.places[fleshy, :, 1].min(0), 0) * 100,
        'hand off bat cm': off_bat * 100,
        'bat in body cm': pierced,
        'jerk deg': change.max(0),
    }
    return {name: (values.max(), times[values.argmax()]) for name, values in found.items()}


def faults_of(name):
    return faults(Motion(name))


def main():
    for name, value in figures().items() if len(sys.argv) < 2 else ():
        print(f'{name:36} {value:7.2f}')
    failed, clips = False, sys.argv[1:] or names()
    with Pool() as pool:
        for name, found in zip(clips, pool.imap(faults_of, clips)):
            for fault, (value, time) in found.items():
                if value > LIMITS[fault]:
                    failed = True
                    print(f'{name} at {time:.2f}: {fault} {value:.1f}')
    sys.exit(failed)


if __name__ == '__main__':
    main()

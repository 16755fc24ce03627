"""Reads the `.motion` files and gives the pose at any time. motions/README.md has the notation."""
from collections import defaultdict
from functools import lru_cache
from pathlib import Path

import numpy as np

import rig
from maths import FLIP, Curve, Y, across, angle, frame, inverse, length, lerp, partway, rotated, turned, unit
from skeleton import ARM, FIST, FOREARM, HANDLE, UPPER_ARM, Pose

FOLDER = Path(__file__).parent / 'motions'
# The values of a handle that is never keyed, and what a mirror does to each: a minus turns it round.
HANDLES = {
    'root': ((0, 0, 0), '-++'),
    'hips': ((0, 97, 0, 0, 0, 0), '-++-+-'),
    'chest': ((0, 0, 0, 0), '-+--'),
    'look': ((0, 0, 0), '-+-'),
    'bat': ((0, 0, 0, 0, 0), '-++-+'),
    'foot': ((14, 0, 13, 0, 0, 0), '-++-++'),
    'knee': ((0,), '+'),
    'arm': ((12, 0, 0, 15), '++++'),
    'hand': ((0, 0, 0, 0, -1, 0), '-++-++'),
    'elbow': ((0, -1, 0), '-++'),
    'wrist': ((0, 0, 0), '+++'),
    'palm': ((0, 0, 1), '-++'),
    'grip': ((0.4,), '+'),
    'hold': ((0,), '+'),
    'slide': ((0,), '+'),
}
PLACES = 'root', 'hips', 'bat', 'foot', 'hand'  # these begin with x, y, z in centimetres
FIST_WIDTH = 0.098
STEP_TIME, DRAGGED = 0.22, 40  # a foot with its heel that many degrees up is dragged, not lifted


@lru_cache(None)
def scripts():
    """By name: the family of a clip, and its lines with their numbers."""
    found = {}
    for file in sorted(FOLDER.glob('*.motion')):
        lines = []
        for number, line in enumerate(file.read_text().splitlines(), 1):
            if line.startswith('='):
                name, lines = line.split()[1], []
                if name in found:
                    raise ValueError(f'{file.name}, line {number}: there is a clip "{name}" already')
                found[name] = file.stem, lines
            else:
                lines.append((number, line))
    return found


def names():
    """Of all clips. What begins with a dot is only there for others to use."""
    return [name for name in scripts() if not name.startswith('.')]


def _mirrored(handle, values):
    return values * [-1 if sign == '-' else 1 for sign in HANDLES[handle][1]]


def _nudge(handle, side, words):
    values = np.zeros(len(HANDLES[handle][0]))
    values[: len(words)] = [float(word) for word in words]
    values[:3] /= 100 if handle in PLACES else 1
    return _mirrored(handle, values) if side == 'L' else values


class Motion:
    def __init__(self, name):
        self.name, self.length, self.loops = name, 0.0, ''
        self.events, self.labels = {}, {}  # times by name
        self._keys = defaultdict(dict)  # by handle and side, then by time; those of the left side are kept mirrored
        self._read(name)
        self._curves, self._joined = {}, False

    def _join(self):
        if not self._joined:
            self._joined = True
            for side in 'RL':
                self._join_arm_keys(side)
                self._join_wrist_keys(side)

    def _entries(self, name, start=0.0):
        """Handle, side, time and values of each key of a clip. What is no key is noted on the way."""
        (family, lines), time, keys = scripts()[name], start, []
        for number, line in lines:
            for word, *rest in filter(None, map(str.split, line.split('#')[0].split('|'))):
                handle = word.rstrip('LR')
                if word == '@':
                    time, label = round(start + float(rest[0]), 6), ' '.join(rest[1:])
                    self.length = max(self.length, time)
                    self.labels.update({label: time} if label else {})
                elif word == 'event':
                    self.events[rest[0]] = time
                elif word == 'like' and rest and rest[0] in scripts():
                    keys += self._entries(rest[0], time)
                elif word == 'without':
                    keys = [key for key in keys if key[0] + key[1] not in rest]
                elif word in ('loop', 'halves'):
                    self.loops = word
                elif handle.lstrip('+') in HANDLES and len(rest) <= len(HANDLES[handle.lstrip('+')][0]):
                    keys.append((handle, word[len(handle) :], time, rest))
                else:
                    raise ValueError(f'{family}.motion, line {number}: cannot read "{word}"')
        return keys

    def _read(self, name):
        nudges = defaultdict(dict)
        self.written = self._entries(name)
        for handle, side, time, words in sorted(self.written, key=lambda key: (key[0] != 'root', key[2])):
            if handle.startswith('+'):
                nudges[handle[1:], side][time] = _nudge(handle[1:], side, words)
            else:
                self._add(handle, side, time, words)
        for handle, nudge in nudges.items():
            more = Curve(list(nudge), list(nudge.values()))
            self._keys[handle] = {time: values + more(time) for time, values in self._keys[handle].items()}
        self._add_steps()
        if self.loops:
            self._repeat(self.loops == 'halves')

    def _add(self, handle, side, time, words):
        keys = self._keys[handle, side]
        values = np.array(HANDLES[handle][0], float)
        values[: len(words)] = [np.nan if word == '.' else float(word) for word in words]
        if handle in PLACES:
            values[:3] = values[:3] / 100 + (0 if handle == 'root' else self.root(time))
        if side == 'L':
            values = _mirrored(handle, values)
        if keys:
            values = np.where(np.isnan(values), keys[max(keys)], values) if words else keys[max(keys)]
        keys[time] = values

    def _add_steps(self):
        """A foot that is on the ground in two places steps from one to the other, as late as it can; the right first."""
        feet = {side: sorted(self._keys['foot', side].items()) for side in 'RL'}
        steps = {
            (side, end): (start, here, there)
            for side, keys in feet.items()
            for (start, here), (end, there) in zip(keys, keys[1:])
            if here[1] == there[1] == 0 and length(there[:3] - here[:3]) > 0.01 and there[4] < DRAGGED
        }
        for (side, end), (start, here, there) in steps.items():
            keys = self._keys['foot', side]
            if side == 'R' and ('L', end) in steps and end - start > 1.5 * STEP_TIME:
                end -= 0.6 * STEP_TIME
                keys[end] = there
            start = max(start, end - STEP_TIME)
            keys[start] = here
            keys[(start + end) / 2] = (here + there) / 2 + (0, min(0.02 + 0.12 * length(there[:3] - here[:3]), 0.1), 0, 0, 10, 0)

    def _repeat(self, halves):
        """Copies the keys to before and after the clip, so that the curves run through its ends."""
        step, keyed = self.length / 2, {name: dict(keys) for name, keys in self._keys.items()}
        stride = (self.root(self.length) - self.root(0)) / 2
        for (handle, side), keys in keyed.items():
            for half in range(-4, 5) if handle != 'root' else ():
                if half % 2 and not halves:
                    continue
                other = {'R': 'L', 'L': 'R', '': ''}[side] if half % 2 else side
                for time, values in keys.items():
                    values = _mirrored(handle, values) if half % 2 and not side else values.copy()
                    values[:3] += stride * half * (FLIP if other == 'L' else 1) if handle in PLACES else 0
                    self._keys[handle, other][round(time + half * step, 6)] = values

    def root(self, time):
        keys = self._keys['root', ''] or {0: np.zeros(3)}
        return Curve(list(keys), list(keys.values()), rest_at_ends=False)(time)

    def _at(self, handle, side, time):
        if (handle, side) not in self._curves:
            unkeyed = np.array(HANDLES.get(handle, [()])[0], float)
            unkeyed[:3] /= 100 if handle in PLACES else 1
            self._curves[handle, side] = Curve(*zip(*sorted((self._keys[handle, side] or {0: unkeyed}).items())))
        return self._curves[handle, side](time)

    def _trunk(self, time, side='R'):
        pose = Pose.at_rest(np.shape(time))
        pose.set('root', np.eye(3), self.root(time))
        rig.trunk(pose, *(self._at(handle, '', time) for handle in ('hips', 'chest', 'look')))
        return pose.mirrored() if side == 'L' else pose

    @staticmethod
    def _swung(pose, upper, fold, elbow):
        """Wrist and pole of an arm that is given by its angles."""
        upper = rotated(pose.rotation('chest'), unit(upper))
        fold, bend = across(rotated(pose.rotation('chest'), fold), upper), np.radians(elbow)
        rig.shrug(pose, upper)
        wrist = pose.joint('upperArmR') + upper * UPPER_ARM + (np.cos(bend) * upper + np.sin(bend) * fold) * FOREARM
        return wrist, upper * np.sin(bend / 2) - fold * np.cos(bend / 2)

    def _join_arm_keys(self, side):
        """Each key of an arm, `arm` or `hand`, is worked out both ways, and notes which of them was meant."""
        angles, targets, joined = self._keys['arm', side], self._keys['hand', side], self._keys['limb', side]
        if angles or not targets:
            times, keys = zip(*(angles or {0: HANDLES['arm'][0]}).items())
            keys = np.array(keys, float)
            upper, fold = rig.arm_by_angles(*keys.T[:3])
            elbow, pinned = keys[:, 3:], np.zeros((len(keys), 1))
            swung = self._swung(self._trunk(np.array(times), side), upper, fold, elbow)
            joined.update(zip(times, np.hstack([upper, fold, elbow, *swung, pinned])))
        if targets:
            times, keys = zip(*targets.items())
            place, pole = np.split(np.array(keys), 2, 1)
            pose, pinned = self._trunk(np.array(times), side), np.ones((len(keys), 1))
            upper, fore = (inverse(pose.rotation('chest')) @ bone for bone in rig.reach(pose, place, pole))
            elbow = angle(upper[..., 1], fore[..., 1])[:, None]
            joined.update(zip(times, np.hstack([upper[..., 1], upper[..., 2], elbow, place, unit(pole), pinned])))

    def _join_wrist_keys(self, side):
        if self._keys['palm', side]:
            times, palms = map(np.array, zip(*self._keys['palm', side].items()))
            pose = self._trunk(times, side)
            _, fore = rig.reach(pose, *self._free_arm(pose, side, times))
            self._keys['wrist', side].update(zip(times, rig.wrist_towards(fore, palms)))

    def _free_arm(self, pose, side, time):
        upper, fold, elbow, target, pole, pinned = np.split(self._at('limb', side, time), (3, 6, 7, 10, 13), -1)
        wrist, own_pole = self._swung(pose, upper, fold, elbow)
        return lerp(wrist, target, pinned), lerp(own_pole, unit(pole), pinned)

    def up_the_handle(self, side, time):
        return FIST_WIDTH + self._at('slide', '', time) / 100 if side == 'R' else 0

    def _on_bat(self, pose, side, time, place, direction):
        mirror = FLIP if side == 'L' else 1
        place = (place + direction * self.up_the_handle(side, time)) * mirror
        return rig.on_handle(pose, place, direction * mirror, self._at('elbow', side, time))

    def _bat(self, time):
        """Where the bat is: drawn in towards a shoulder whose hand could not reach it."""
        keys = self._at('bat', '', time)
        place, direction = keys[..., :3], turned(keys[..., 3], -keys[..., 4])[..., 2]
        for side in 'RLRL' if self._keys['bat', ''] else '':
            pose = self._trunk(time, side)
            rig.shrug(pose, place * (FLIP if side == 'L' else 1) - pose.joint('upperArmR'))
            way = self._on_bat(pose, side, time, place, direction)[0] - pose.joint('upperArmR')
            short = np.maximum(length(way)[..., None] - 0.985 * (UPPER_ARM + FOREARM), 0)
            place = place - unit(way) * short * self._at('hold', side, time) * (FLIP if side == 'L' else 1)
        return place, direction

    def pose(self, time):
        """At one moment, or at each of an array. Its `missed`: how far the worse leg falls short of its foot's key."""
        self._join()
        pose, missed = self._trunk(time), 0
        place, direction = self._bat(time)
        pose.set('bat', frame(direction, np.cross(Y, direction)), place)
        for side in 'RL':
            foot = self._at('foot', side, time)
            short = rig.leg(pose, foot[..., :3], *foot.T[3:], *self._at('knee', side, time).T)
            missed = np.maximum(missed, short)
            wrist, pole = self._free_arm(pose, side, time)
            hold, (grip,) = self._at('hold', side, time), self._at('grip', side, time).T
            if hold.any():
                held_wrist, held_hand = self._on_bat(pose, side, time, place, direction)
                wrist, pole = lerp(wrist, held_wrist, hold), lerp(pole, unit(self._at('elbow', side, time)), hold)
            upper, fore = rig.reach(pose, wrist, pole)
            hand = fore @ rig.wrist_frame(*self._at('wrist', side, time).T)
            if hold.any():
                hand = partway(hand, held_hand, hold[..., 0])
            rig.arm(pose, upper, fore, hand, lerp(grip, 0.92, hold[..., 0]))
            pose = pose.mirrored()
        if not self._keys['bat', '']:  # if he has one, he carries it
            hand = pose.rotation('handR') @ ARM
            pose.set('bat', hand @ frame(HANDLE, Y), pose.place('handR') + rotated(hand, FIST))
        pose.missed = missed
        return pose

    def planted(self, side, time):
        """Whether the keys have that foot standing still on the ground."""
        before, after = (self._at('foot', side, time + step)[..., :3] for step in (-1e-3, 1e-3))
        return (after[..., 1] == 0) & (length(after - before) < 1e-9)

    def holds(self, side, time):
        return self._at('hold', side, time)[..., 0] == 1

"""What a player puts on for his role. Gloves and guards are made for the right side and mirrored."""
import numpy as np

from body import TORSO, arm_between, around_arm, down_the_leg, hand, up_the_spine
from layout import PANELS, facing, swatch
from maths import X, Y, Z, lerp, ramp, vec
from sculpt import blend, carve, egg, limb, meshed
from skeleton import ARM, EYES, HEAD_SCALE, HIP, LEG, WRIST
from surface import grid, join, loft, through, tube

BAT = (  # from the middle of the lower fist: radius
    (-0.07, 0), (-0.066, 0.024), (-0.054, 0.024), (-0.044, 0.0145), (0.16, 0.014), (0.32, 0.019), (0.5, 0.032),
    (0.62, 0.036), (0.775, 0.036), (0.793, 0.026), (0.797, 0),
)
SWEET_SPOT = 0.63


def _crown(turns, rows, radii, edge, squareness=2.25):
    """The rows of a dome over the head. Under its widest ring it goes on down to `edge`, a height for each turn."""
    (width, height, depth), level = radii, 0.03
    turns = np.radians(turns)
    outline = (abs(np.sin(turns)) ** squareness + abs(np.cos(turns)) ** squareness) ** (-1 / squareness)
    points = []
    for share in np.linspace(0, 1, rows):
        way = share * (np.pi / 2 + (level - edge) / height)
        down = np.maximum(way - np.pi / 2, 0) * height
        size = np.sin(np.minimum(way, np.pi / 2)) ** 0.85 * (1 - 12 * down**2) * outline
        y = level + np.maximum(np.cos(way), 0) * height - down
        points.append(np.stack([np.sin(turns) * size * width, y, np.cos(turns) * size * depth - 0.003], 1))
    return np.array(points)


def _brim(width, depth, height, reach, droop, fine):
    """Grows out of a crown of that width and depth, bent down at the sides."""
    turns = np.radians(np.linspace(-72, 72, 11 if fine else 5))
    rows = []
    for share, lift in ((0, 0.004), (0.55, 0.003), (1, 0.002), (1, -0.003), (0, -0.003))[:: 1 if fine else 2]:
        x = np.sin(turns) * width * (1 - 0.03 * share)
        out = share * reach * np.maximum(1 - (turns / turns[-1]) ** 2, 0) ** 0.55
        y = height + lift - droop * (x / width) ** 2 * (0.55 + 0.45 * share) - 0.1 * out
        rows.append(np.stack([x, y, np.cos(turns) * depth + out - 0.003], 1))
    return join(grid(rows[:3], closed=False), grid(rows[2:], closed=False)) if fine else grid(rows, closed=False)


def on_head(*meshes):
    return join(*meshes).bound('head').scaled(HEAD_SCALE).moved(EYES)


def _turns(count):
    return np.linspace(-180, 180, count, endpoint=False)


def cap(fine):
    turns = _turns(18 if fine else 8)
    edge = 0.026 + 0.018 * np.cos(np.radians(turns))
    crown = grid(_crown(turns, 7 if fine else 4, vec(0.09, 0.106, 0.109) * (1 if fine else 1.07), edge))
    pieces = [
        crown.painted(facing((Z, PANELS['cap']), (-Z, swatch('hat')))),
        _brim(0.091, 0.104, 0.047, 0.08, 0.026, fine).painted(swatch('brim')),
    ]
    if fine:
        button = loft(((0.133, 0.01, 0.007, -0.013), (0.141, 0.008, 0.005, -0.011), (0.143, 0, 0, 0)), 6)
        pieces.append(button.painted(swatch('brim')))
    return on_head(*pieces)


def _shell(edge, fine):
    """A hard hat. `edge` is a table of turn and height, with a column of the mesh at each of its rows."""
    turns, heights = np.array(edge if fine else edge[::2], float).T
    rows = _crown(turns, 9 if fine else 4, (0.106, 0.116, 0.122), heights, 2.15)
    pieces = [grid(rows).painted(facing((Z, PANELS['helmet']), (-Z, swatch('helmet'))), 1)]
    if fine:
        pieces.append(tube(np.vstack([rows[-1], rows[-1][:1]]) * (0.97, 1, 0.97), 0.0055, 3).painted(swatch('gear')))
    return pieces


def helmet(fine, both_ears=False):
    """For a right-handed batter: the flap is over his left ear."""
    left = (
        (-180, -0.04), (-160, -0.04), (-140, -0.043), (-122, -0.058), (-108, -0.078), (-94, -0.087), (-80, -0.085),
        (-69, -0.07), (-63, -0.035), (-59, 0.015), (-50, 0.032), (-34, 0.04), (-17, 0.044), (0, 0.045),
    )
    right = (18, 0.044), (36, 0.04), (54, 0.031), (72, 0.022), (90, 0.018), (108, 0.01), (124, -0.02), (142, -0.036)
    right = tuple((-turn, y) for turn, y in left[-2:0:-1]) if both_ears else right + ((161, -0.04),)
    pieces = _shell(left + right, fine) + [_brim(0.104, 0.116, 0.048, 0.062, 0.022, fine).painted(swatch('helmet'), 1)]
    if fine:
        hole = tube(((-0.096, -0.03, -0.004), (-0.1025, -0.03, -0.004), (-0.103, -0.03, -0.004)), (0.013, 0.012, 0), 8)
        hole = hole.painted(swatch('pad'))
        pieces.append(hole.doubled() if both_ears else hole)
    return on_head(*pieces)


def two_flap_helmet(fine):
    return helmet(fine, True)


def mask(fine):
    """The catcher's skull cap, and a cage on two pads."""
    edge = [(turn, 0.008 + 0.04 * np.cos(np.radians(turn))) for turn in _turns(16)]
    pieces = _shell(edge, fine)
    outline = ((-0.145, 0.035, 0.122), (-0.11, 0.072, 0.142), (-0.06, 0.094, 0.152), (0.02, 0.101, 0.152))
    outline += ((0.06, 0.094, 0.142), (0.085, 0.06, 0.122))

    def on_cage(y, turn, inset=0.0):
        width, front = through(outline, y)
        return np.sin(turn) * (width - inset), y, 0.055 + np.cos(turn) * (front - 0.055 - inset * 1.6)

    arc = np.linspace(-np.pi / 2, np.pi / 2, 9 if fine else 4)
    heights = (-0.145, -0.11, -0.068, -0.03, 0.032, 0.06, 0.085) if fine else (-0.11, -0.04, 0.04)
    bars = [[on_cage(y, turn) for turn in arc] for y in heights]
    if fine:
        bars += [[on_cage(y, turn) for y in heights] for turn in arc[[0, -1]]]
        bars += [[on_cage(y, turn) for y in part] for turn in arc[[3, 5]] for part in (heights[:4], heights[4:])]
    pieces += [tube(bar, 0.0042 if fine else 0.007, 3, vec(1, 1, 1)).painted(swatch('steel'), 0.8) for bar in bars]
    cheeks = [(0.088, -0.015, 0.055), (0.08, -0.07, 0.065), (0.05, -0.115, 0.088)]
    chin = cheeks + [(0, -0.125, 0.1)] + [(-x, y, z) for x, y, z in cheeks[::-1]]
    for pad in (chin, [on_cage(0.052, turn, 0.012) for turn in arc])[: 2 if fine else 1]:
        pieces.append(tube(pad, 0.016, 5 if fine else 3, vec(0, 1, 1)).painted(swatch('gear')))
    return on_head(*pieces)


def protector(fine):
    """A padded plate that follows the chest."""
    spread = ((1.0, 22), (1.04, 42), (1.12, 66), (1.25, 70), (1.33, 58), (1.41, 50), (1.47, 50), (1.52, 56), (1.55, 70))
    rows = []
    for y, half_angle in spread[:: 1 if fine else 2]:
        width, front, back = through(TORSO, max(y, 1.09))
        shares = np.linspace(-1, 1, 11 if fine else 5)
        x, z = np.sin(np.radians(shares * half_angle)), np.cos(np.radians(shares * half_angle))
        size = (abs(x) ** 2.45 + abs(z) ** 2.45) ** (-1 / 2.45)
        neckline = ramp(1.46, 1.54, y) * ramp(0.75, 0.1, abs(shares))
        ahead = lerp(back - 0.024, front + 0.024, 0.5 + z * size / 2) + 0.045 * neckline
        rows.append(np.stack([x * size * (width + 0.02), y + 0.014 * ramp(1.4, 1.54, y) - 0.04 * neckline, ahead], 1))
    rows = np.array(rows)
    mesh = grid(rows, closed=False).painted(PANELS['protector'], 0.15)
    if fine:
        border = np.vstack([rows[0, ::2], rows[1:-1, -1], rows[-1, ::-1], rows[-2::-1, 0]])
        mesh = join(mesh, tube(border - Z * 0.006, 0.011, 4, Z).painted(swatch('gear')))
    return mesh.bound('pelvis', *up_the_spine(mesh.points[:, 1]))


def shin_guards(fine):
    plates = (  # down the leg, half width, front
        (0.34, 0.092, 0.104), (0.37, 0.091, 0.106), (0.385, 0.087, 0.098), (0.41, 0.087, 0.105), (0.445, 0.088, 0.11),
        (0.485, 0.086, 0.102), (0.51, 0.081, 0.085), (0.55, 0.083, 0.087), (0.66, 0.068, 0.068), (0.8, 0.051, 0.056),
        (0.85, 0.05, 0.066),
    )
    turns = np.radians(np.linspace(-95, 95, 9 if fine else 4))
    rows = [
        np.stack([np.sin(turns) * width, np.full(len(turns), y), np.cos(turns) * front], 1)
        for y, width, front in (plates if fine else plates[1::3])
    ]
    mesh = grid(rows, closed=False).painted(PANELS['shin guard'], 0.7)
    return mesh.bound('thighR', *down_the_leg(mesh.points[:, 1])).moved(HIP, LEG).doubled()


def _leather(field, fine):
    mesh = meshed(field, (-0.07, -0.06, -0.14), (0.13, 0.32, 0.18), 0.006, 520 if fine else 60)
    _, y, z = mesh.points.T
    thumb = ramp(0.055, 0.1, z)
    mesh = mesh.bound('handR', ('fingersR', 0.4 * ramp(0.08, 0.2, y) * (1 - thumb)), ('thumbR', 0.7 * thumb))
    return mesh.painted(facing((-X, PANELS['glove']), (X, PANELS['pocket'])), 0.25).moved(WRIST, ARM)


def glove(fine):
    def field(p):
        fingers = [
            limb(p, (-0.008, 0.06, z * 0.6, 0.024), (x - 0.014, 0.165, z, 0.024), (x + 0.026, tip, z * 0.95, 0.02))
            for x, z, tip in ((0, 0.04, 0.26), (-0.002, 0.0, 0.265), (0.006, -0.039, 0.252), (0.028, -0.072, 0.222))
        ]
        thumb = limb(p, (0.012, 0.03, 0.035, 0.028), (0.036, 0.11, 0.1, 0.025), (0.068, 0.205, 0.122, 0.02))
        web = [
            limb(p, (x, y, 0.045, 0.013), (x + 0.008, y - 0.004, 0.085, 0.013), (x + 0.04, y - 0.03, 0.115, 0.013))
            for x, y in ((-0.012, 0.135), (-0.012, 0.16), (-0.006, 0.185), (0.006, 0.21), (0.02, 0.235))
        ]
        heel = limb(p, (0.018, 0.025, 0.03, 0.027), (0.022, 0.03, -0.03, 0.027), (0.03, 0.12, -0.066, 0.02))
        cuff = limb(p, (0, -0.005, 0, 0.039), (-0.004, 0.05, 0, 0.036))
        palm = egg(p, (-0.008, 0.1, 0.01), vec(0.024, 0.08, 0.07))
        return blend(0.014, blend(0.004, *fingers), thumb, blend(0.012, *web), heel, cuff, palm)

    return _leather(field if fine else lambda p: egg(p, (0.02, 0.125, 0.02), vec(0.05, 0.16, 0.115)), fine)


def mitt(fine):
    def field(p):
        cuff = egg(p, Y * 0.01, vec(0.04, 0.05, 0.045))
        pad = blend(0.03, egg(p, (0.018, 0.135, 0.015), vec(0.058, 0.135, 0.115)), cuff)
        pocket = egg(p, (0.072, 0.15, 0.025), vec(0.068, 0.088, 0.07))
        return carve(0.025, pad, blend(0.02, pocket, limb(p, (0.075, 0.16, 0.04, 0.03), (0.075, 0.26, 0.08, 0.035))))

    return _leather(field, fine)


def bat(fine):
    sections = [(y, r, r, -r) for y, r in (BAT if fine else [BAT[i] for i in (0, 3, 4, 6, 8, 10)])]
    return loft(sections, 10 if fine else 4).bound('bat').painted(PANELS['bat'], 0.6)


def batting_glove(fine):
    return join(hand(fine), around_arm(arm_between(0.535, 0.585, 0.004), fine, 'dyed'))


def wristband(fine):
    return around_arm(arm_between(0.45, 0.52, 0.009), fine, 'hat')


def elbow_guard(fine):
    return around_arm(arm_between(0.23, 0.35, 0.014), fine, 'gear', 0.6)


def foot_guard(fine):
    sections = (0.66, 0.07, 0.072, -0.03), (0.76, 0.064, 0.07, -0.03), (0.85, 0.06, 0.074, -0.03)
    return loft(sections, 10 if fine else 5).bound('calfR').painted(swatch('gear'), 0.6).moved(HIP, LEG)


def glasses(fine):
    turns = np.linspace(0, 2 * np.pi, 11 if fine else 5)
    x = 0.036 + 0.024 * np.clip(1.25 * np.cos(turns), -1, 1)
    rim = np.stack([x, 0.015 * np.clip(1.25 * np.sin(turns), -1, 1), 0.107 - 4 * x**2], 1)
    arm, bridge = ((0.06, 0.008, 0.093), (0.083, 0.01, 0.055), (0.087, 0.01, -0.01)), ((0, 0.007, 0.107), rim[len(x) // 2])
    pieces = tube(rim, 0.0028, 3, Z), tube(arm, 0.0028, 3), tube(bridge, 0.0028, 3)
    return on_head(join(*pieces).painted(swatch('brim'), 0.6).doubled())

#!/usr/bin/python3
"""Makes the players' bodies, what they wear and how they move: make.py OUT_DIR

Meshes and clips take their time, so each is made again only when what it comes from has changed. How the game reads
them stands in src/runtime/body/.
"""
import hashlib
import json
import os
import struct
import sys
from multiprocessing import Pool
from pathlib import Path

HERE = Path(__file__).resolve().parent
sys.path += [str(HERE.parent / 'art'), str(HERE.parent / 'league')]
os.environ['OPENBLAS_NUM_THREADS'] = '1'  # its matrices are tiny, and every core has a clip of its own

import numpy as np  # noqa: E402

import items  # noqa: E402
import paint  # noqa: E402
import parts  # noqa: E402
import wardrobe  # noqa: E402
from maths import dot, inverse, quaternion, rotated  # noqa: E402
from motion import Motion, names, scripts  # noqa: E402
from skeleton import BONE, NODES, PARENTS, REST, TWIN  # noqa: E402

MOVING = [BONE['pelvis'], BONE['bat']]
VERTEX = np.dtype(
    [('position', '<f4', 3), ('normal', '<f4', 3), ('uv', '<f4', 2)]
    + [('color', 'u1', 4), ('bones', 'u1', 4), ('weights', 'u1', 4)]
)
FRAME = np.dtype([('places', '<f4', (len(MOVING), 3)), ('rotations', '<i2', (len(BONE), 4))])
PICTURES = '{"scale": 1, "separate": true}\n'


def mesh_bytes(mesh):
    bones = np.argsort(-mesh.weights, kind='stable')[:, :4]
    weights = np.round(np.take_along_axis(mesh.weights, bones, 1) * 255).astype(int)
    weights[:, 0] += 255 - weights.sum(1)
    points = mesh.triangles.ravel()
    corners = np.zeros(len(points), VERTEX)
    corners['position'], corners['normal'] = mesh.points[points], mesh.normals[points]
    corners['uv'] = mesh.uv.reshape(-1, 2)
    corners['bones'], corners['weights'], corners['color'] = bones[points], weights[points], 255
    corners['color'][:, 3] = 255 - np.repeat(mesh.gloss, 3) * 127  # as Player.glsl reads it
    vertices, indices = np.unique(corners.view(f'V{VERTEX.itemsize}'), return_inverse=True)
    return struct.pack('<II', len(vertices), len(indices)) + vertices.tobytes() + indices.astype('<u4').tobytes()


def mesh_file(name):
    return b'RXM1' + mesh_bytes(parts.mesh(name, True)) + mesh_bytes(parts.mesh(name, False))


def clip_file(name):
    motion = Motion(name)
    rate = 120 if 'contact' in motion.events else 60 if 'release' in motion.events or motion.length < 1 else 30
    frames = np.zeros(max(int(np.ceil(motion.length * rate - 1e-6)), 1) + 1, FRAME)
    pose = motion.pose(np.linspace(0, motion.length, len(frames)))
    back, origins = inverse(pose.rotations[PARENTS]), pose.places[PARENTS]
    back[0], origins[0] = np.eye(3), 0
    rotations = quaternion(back @ pose.rotations)
    turned = dot(rotations[:, 1:], rotations[:, :-1]) < 0
    rotations[:, 1:][np.cumsum(turned, 1) % 2 == 1] *= -1  # so that neighbours can simply be mixed
    frames['places'] = rotated(back, pose.places - origins)[MOVING].swapaxes(0, 1)
    frames['rotations'] = np.round(rotations * 32767).swapaxes(0, 1)
    travel = motion.root(motion.length) - motion.root(0)
    counts = len(frames), len(BONE), len(MOVING), len(motion.events)
    head = struct.pack('<4s5I4f', b'RXC1', *counts, bool(motion.loops), motion.length, *travel)
    events = b''.join(struct.pack('<12sf', event.encode(), time) for event, time in motion.events.items())
    return head + struct.pack(f'<{len(MOVING)}I', *MOVING) + events + frames.tobytes()


def texts():
    offsets = REST - np.where(np.array(PARENTS)[:, None] < 0, 0, REST[PARENTS])
    bones = zip(PARENTS, TWIN, offsets.round(5).tolist(), NODES)
    made = {
        'Player/Model/RLX3_PlayerCommon.skeleton': ''.join(f'{a} {b} {x} {y} {z} {c}\n' for a, b, (x, y, z), c in bones),
        'Player/Motion/families.txt': ''.join(f'{scripts()[name][0]} {name}\n' for name in names()),
        'art/Player/Texture/Team/atlas.json': PICTURES,
        'art/Player/Texture/Face/atlas.json': PICTURES,
    }
    made |= {f'art/Player/Texture/Team/Kit_{kit}.svg': paint.kit(kit) for kit in wardrobe.KITS}
    made |= {f'art/Player/Texture/Face/{wardrobe.face_texture(*face)}.svg': paint.face(*face) for face in wardrobe.FACES}
    return made | items.tables()


def fingerprint(modules, *more):
    code = [(HERE / f'{module}.py').read_text() for module in f'make maths skeleton {modules}'.split()]
    return hashlib.sha1(repr((code, more)).encode()).hexdigest()


def slow_files():
    """By path: its fingerprint, how it is made and of what, and what it shares its work with."""
    shapes = fingerprint('body gear hair layout parts sculpt surface')
    meshes = sorted({item.mesh for item in wardrobe.ITEMS.values()})
    files = {f'Player/Mesh/{name}.mesh': (shapes, mesh_file, name, parts.pattern(name)[0]) for name in meshes}
    for motion in map(Motion, names()):
        mark = fingerprint('motion rig', motion.written, motion.events, motion.length, motion.loops)
        files[f'Player/Motion/{motion.name}.motion'] = mark, clip_file, motion.name, motion.name
    return files


def write(file, data):
    file.parent.mkdir(parents=True, exist_ok=True)
    if not file.exists() or file.read_bytes() != data:
        file.write_bytes(data)


def make_all(jobs):
    for file, make, name in jobs:
        write(file, make(name))


def main():
    if len(sys.argv) != 2:
        sys.exit(__doc__)
    out, quick, slow = Path(sys.argv[1]), texts(), slow_files()
    notes = out.with_name(out.name + '.json')
    known, batches = json.loads(notes.read_text()) if notes.exists() else {}, {}
    for path, (mark, make, name, batch) in slow.items():
        if known.get(path) != mark or not (out / path).exists():
            batches.setdefault(batch, []).append((out / path, make, name))
    with Pool() as pool:
        pool.map(make_all, batches.values(), 1)
    notes.write_text(json.dumps({path: mark for path, (mark, *_) in slow.items()}))
    for path, text in quick.items():
        write(out / path, text.encode())
    for old in out.rglob('*.*'):
        if str(old.relative_to(out)) not in quick | slow:
            old.unlink()


if __name__ == '__main__':
    main()

#!/usr/bin/python3
"""Films the game's clips into OUT_DIR/Video. What has not changed since the last time is left alone.

usage: make.py OUT_DIR"""
import hashlib
import multiprocessing
import os
import pathlib
import shutil
import sys
import zlib

TOOLS = pathlib.Path(__file__).resolve().parent.parent
sys.path += [str(TOOLS / 'art'), str(TOOLS / 'sound')]
os.environ.setdefault('OPENBLAS_NUM_THREADS', '1')
import numpy as np  # noqa: E402

import film  # noqa: E402
import files  # noqa: E402
import scenes  # noqa: E402
import tracks  # noqa: E402
from goods import PACKS  # noqa: E402

WHOLE, SMALL = (1280, 720), (640, 360)
CLIPS = {  # scene, seconds, size, and what else the scene asks for
    'Studio': ('studio', 2.5, WHOLE),
    'Name': ('name', 2.9, WHOLE),
    'LoginScene/LoginSceneIntro': ('intro', 5, WHOLE),
    'Game_Introduction/Game_Introduction': ('introduction', 12, SMALL),
    'CardPull/CardPull_Common_Video': ('pull', 2, WHOLE),
    **{f'CardPull/pack-{name}': ('pull', 2, WHOLE, name) for name in PACKS},
}


def stamp():
    """Changes when a script does that had a hand in this."""
    scripts = (getattr(module, '__file__', None) or '' for module in list(sys.modules.values()))
    ours = sorted(set(script for script in scripts if script.startswith(str(TOOLS))))
    return hashlib.sha256(b''.join(pathlib.Path(script).read_bytes() for script in ours)).hexdigest()


def draw(job):
    scene, moment, size, *more = job
    return film.picture(getattr(scenes, scene)(moment / film.RATE, *more), *size)


def play(scene):
    if not hasattr(tracks, scene):
        return b''
    return files.ogg(getattr(tracks, scene)(np.random.default_rng(zlib.crc32(scene.encode()))))


def main():
    if len(sys.argv) != 2 or sys.argv[1].startswith('-'):
        sys.exit(__doc__)
    folder = pathlib.Path(sys.argv[1]) / 'Video'
    note = folder.parent / '.clips'
    targets = {name: folder / (name + '.film') for name in CLIPS}
    if note.exists() and note.read_text() == stamp() and all(target.exists() for target in targets.values()):
        return
    shutil.rmtree(folder, ignore_errors=True)
    with multiprocessing.Pool() as pool:
        sounds = {scene: pool.apply_async(play, (scene,)) for scene, *_ in CLIPS.values()}
        for name, (scene, seconds, size, *more) in CLIPS.items():
            pictures = pool.map(draw, [(scene, i, size, *more) for i in range(round(seconds * film.RATE))], chunksize=10)
            targets[name].parent.mkdir(parents=True, exist_ok=True)
            targets[name].write_bytes(film.clip(pictures, *size, sounds[scene].get()))
    note.write_text(stamp())


if __name__ == '__main__':
    main()

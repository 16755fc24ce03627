#!/usr/bin/python3
"""Plays every sound of the game into OUT_DIR/Sound: short ones as WAV, long ones as OGG.

usage: make.py OUT_DIR [WORDS]    with words only the sounds whose path has one of them

What has not changed since the last time is left alone."""
import hashlib
import json
import multiprocessing
import os
import pathlib
import sys
import zlib

os.environ.setdefault('OPENBLAS_NUM_THREADS', '1')
import numpy as np  # noqa: E402

import crowd  # noqa: E402
import dsp  # noqa: E402
import field  # noqa: E402
import files  # noqa: E402
import menu  # noqa: E402
import music  # noqa: E402

HERE = pathlib.Path(__file__).parent
SHARED = ('make', 'files', 'dsp', 'instruments', 'song', 'voice')
LONG = 3  # seconds
SOUNDS = {path: (module, make) for module in (music, crowd, field, menu) for path, make in module.SOUNDS.items()}


def stamp(module):
    """Changes when a script does that this module's sounds come from."""
    sources = [HERE / (name + '.py') for name in SHARED + (module.__name__,)]
    return hashlib.sha256(b''.join(source.read_bytes() for source in sources)).hexdigest()


def make(job):
    path, out = job
    samples = SOUNDS[path][1](np.random.default_rng(zlib.crc32(path.encode())))
    if not np.isfinite(samples).all():
        raise ValueError(f'{path}: the sound has holes')
    long = len(samples) > LONG * dsp.RATE
    target = out / 'Sound' / (path + ('.ogg' if long else '.wav'))
    target.parent.mkdir(parents=True, exist_ok=True)
    target.write_bytes(files.ogg(samples) if long else files.wav(samples))
    return path, target.relative_to(out).as_posix()


def main():
    if len(sys.argv) < 2 or sys.argv[1].startswith('-'):
        sys.exit(__doc__)
    out, words = pathlib.Path(sys.argv[1]), sys.argv[2:]
    notes = out / '.sounds.json'
    made = json.loads(notes.read_text()) if notes.exists() else {}
    stamps = {module: stamp(module) for module in (music, crowd, field, menu)}

    def is_fresh(path):
        old = made.get(path)
        return old and old[0] == stamps[SOUNDS[path][0]] and (out / old[1]).exists()

    for path in [path for path in made if path not in SOUNDS]:
        (out / made.pop(path)[1]).unlink(missing_ok=True)
    wanted = [path for path in SOUNDS if not words or any(word in path for word in words)]
    jobs = [(path, out) for path in wanted if not is_fresh(path)]
    with multiprocessing.Pool(min(len(jobs), os.cpu_count()) or 1) as pool:
        for path, file in pool.imap_unordered(make, jobs):
            if path in made and made[path][1] != file:
                (out / made[path][1]).unlink(missing_ok=True)
            made[path] = stamps[SOUNDS[path][0]], file
    if jobs:
        notes.write_text(json.dumps(made, indent=1, sort_keys=True))


if __name__ == '__main__':
    main()

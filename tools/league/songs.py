"""What the stands sing: every club has a song, and its end, faster, is for the club's best batter."""
import json
import os
import sys
from hashlib import sha256
from multiprocessing import Pool
from pathlib import Path
from zlib import crc32

from people import CONTENT

SOUND_TOOLS = str(Path(__file__).resolve().parents[1] / 'sound')


def scores():
    """By the name of the file: tune, bass, beats a minute, where they clap and cry "hey"."""
    for club, song in json.loads((CONTENT / 'songs.json').read_text()).items():
        notes = [song[part] for part in ('tune', 'bass', 'beats a minute', 'claps', 'hey')]
        yield f'Club_{club}', notes
        tune, bass, beat, claps, _ = notes
        yield f'Star_{club}', ['|'.join(tune.split('|')[2:]), '|'.join(bass.split('|')[2:]), beat + 12, claps, [7]]


def sing(job):
    """Loads the band only when somebody has to sing."""
    file, notes = job
    sys.path.append(SOUND_TOOLS)
    os.environ.setdefault('OPENBLAS_NUM_THREADS', '1')
    import numpy
    from crowd import chant
    from files import ogg

    file.write_bytes(ogg(chant(numpy.random.default_rng(crc32(file.stem.encode())), *notes)))


def write_songs(folder):
    """Only those whose notes have changed: a song takes a second."""
    folder.mkdir(parents=True, exist_ok=True)
    known = folder / '.sung.json'
    sung = json.loads(known.read_text()) if known.exists() else {}
    now = {name: sha256(json.dumps(notes).encode()).hexdigest() for name, notes in scores()}
    jobs = [
        (folder / f'{name}.ogg', notes)
        for name, notes in scores()
        if sung.get(name) != now[name] or not (folder / f'{name}.ogg').exists()
    ]
    if jobs:
        with Pool(4) as pool:
            pool.map(sing, jobs)
        known.write_text(json.dumps(now))

#!/usr/bin/python3
"""Speaks script.txt in the voices of all commentators, and writes the tables that tell when each line is said.

usage: make.py OUT_DIR

A recording that is there already is left alone."""
import io
import os
import re
import subprocess
import sys
import wave
import zlib
from dataclasses import dataclass
from multiprocessing import Pool
from pathlib import Path

os.environ.setdefault('OPENBLAS_NUM_THREADS', '1')
import numpy as np  # noqa: E402

import flite  # noqa: E402
from script import HERE, SILENCE, Script  # noqa: E402


@dataclass(frozen=True)
class Voice:
    name: str  # of flite's
    size: float  # above 1 the speaker is larger: deeper, and darker
    pace: float


# By the rows of CommentatorType.csv
PAIRS = {
    1: {'caster': Voice('awb', 1.0, 1.08), 'analyst': Voice('slt', 1.06, 1.05)},
    2: {'caster': Voice('rms', 0.96, 1.15), 'analyst': Voice('slt', 1.0, 1.08)},
    3: {'caster': Voice('rms', 1.07, 1.1), 'analyst': Voice('slt', 0.94, 1.1)},
}
RATE = 16000
CALM, EXCITED = 0.11, 0.15  # the mean level of what is voiced
EXCITEMENT = 1.06  # a line with an exclamation mark is that much higher and quicker


def speak(voice, text):
    """The samples, and the rate to play them at."""
    lift = EXCITEMENT if '!' in text else 1
    return flite.say(voice.name, text, stretch=1 / (voice.pace * voice.size)), round(RATE * lift / voice.size)


def broadcast(samples, level):
    """Without the silence around it, and as even as a voice on the air."""
    heard = np.flatnonzero(np.abs(samples) > 0.02 * np.abs(samples).max())
    samples = samples[max(0, heard[0] - RATE // 50) : heard[-1] + RATE // 25]
    voiced = samples[np.abs(samples) > 0.05 * np.abs(samples).max()]
    samples = 0.8 * np.tanh(samples * level / np.sqrt(np.mean(voiced**2)) / 0.8)
    edge = np.minimum(np.arange(len(samples)), np.arange(len(samples))[::-1])
    return samples * np.minimum(1, edge / (RATE // 100))


def record(job):
    file, (voice, text) = job
    samples, rate = speak(voice, text)
    sound = io.BytesIO()
    with wave.open(sound, 'wb') as out:
        out.setparams((1, 2, rate, 0, 'NONE', ''))
        out.writeframes(np.round(broadcast(samples, EXCITED if '!' in text else CALM) * 32767).astype('<i2').tobytes())
    command = ['oggenc', '-Q', '-q', '1', '--serial', '1', '-o', '-', '-']
    file.write_bytes(subprocess.run(command, input=sound.getvalue(), stdout=subprocess.PIPE, check=True).stdout)


def name_of(voice, text):
    """The game knows a recording by this name alone. It changes with all that makes its sound."""
    recipe = (voice, text, CALM, EXCITED, EXCITEMENT)
    words = re.findall('[a-z]+', text.lower().replace("'", ''))
    return '_'.join(words[:12]) + f'-{zlib.crc32(repr(recipe).encode()):08x}'


def names_in(header, enum):
    """As a column's type, so that the packer refuses a name that the game doesn't know."""
    source = (HERE.parents[1] / 'src/match/presentation/sound' / header).read_text()
    return 'enum:' + '|'.join(re.findall(r'\w+', re.search(rf'ENUM\({enum},([^)]*)\)', source)[1]))


def write_table(file, columns, rows):
    lines = [columns.keys(), columns.values(), *rows]
    text = ''.join(','.join(map(str, line)) + '\n' for line in lines)
    file.parent.mkdir(parents=True, exist_ok=True)
    if not file.exists() or file.read_text() != text:
        file.write_text(text)


def write_situations(script, tables):
    situation = names_in('CommentarySituation.h', 'CommentarySituation')
    rest = {'note': 'text', 'Priority': 'int', 'CommentatorList': 'int...'}
    for pair in PAIRS:
        rows = ([s.name, '', s.priority, *(group.id for group in s.groups)] for s in script.situations)
        write_table(tables / f'Commentator_{pair}.csv', {'Type': situation, **rest}, rows)
    # Highlights leave no time for the analyst.
    rows = (
        [s.name, pair, '', s.priority, *(group.id for group in s.groups if group.speaker == 'caster')]
        for pair in PAIRS
        for s in script.situations
    )
    columns = {'Type': situation, 'commentatorTypeTID': 'ref:CommentatorType', **rest}
    write_table(tables / 'Commentator_HL.csv', columns, rows)


def write_lines(script, out):
    """Returns the recordings that they name."""
    columns = {'groupTID': 'int', 'path': 'text', 'name': 'text', 'delay': 'float', 'once': 'int', 'type': 'enum'}
    columns |= {'Func': names_in('CommentatorTables.h', 'CommentatorFuncType'), 'Param': 'int'}
    recordings = {}
    for pair, voices in PAIRS.items():
        rows = []
        for group in script.groups:
            voice = voices[group.speaker]
            for line in group.lines:
                name, pause = 'Silence', 0
                if line.text != SILENCE:
                    name, pause = name_of(voice, line.text), group.pause
                    recordings[out / f'Sound/Commentary/{pair}/{name}.ogg'] = voice, line.text
                rows.append([group.id, pair, name, pause, int(line.once), group.situation, line.kind, line.param])
        write_table(out / f'tables/CommentatorList_{pair}.csv', columns, rows)
    return recordings


def main():
    if len(sys.argv) != 2 or sys.argv[1].startswith('-'):
        sys.exit(__doc__)
    out, script = Path(sys.argv[1]), Script()
    write_situations(script, out / 'tables')
    recordings = write_lines(script, out)
    for file in set(out.glob('Sound/Commentary/*/*.ogg')) - recordings.keys():
        file.unlink()
    jobs = [job for job in recordings.items() if not job[0].exists()]
    for file, _ in jobs:
        file.parent.mkdir(parents=True, exist_ok=True)
    if jobs:
        with Pool() as pool:
            pool.map(record, jobs)
        print(f'{len(jobs)} lines spoken')


if __name__ == '__main__':
    main()

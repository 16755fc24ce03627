#!/usr/bin/python3
"""Speaks script.txt in the voices of all commentators, and writes the tables that tell when each line is said.

usage: make.py OUT_DIR

A recording that is there already is left alone."""
import io
import os
import re
import struct
import subprocess
import sys
import wave
import zlib
from dataclasses import dataclass
from multiprocessing import Pool
from pathlib import Path

os.environ.setdefault('OPENBLAS_NUM_THREADS', '1')
import numpy as np  # noqa: E402

import announcer  # noqa: E402
import flite  # noqa: E402
from script import HERE, SILENCE, Script  # noqa: E402


@dataclass(frozen=True)
class Voice:
    name: str  # of flite's
    size: float  # above 1 the speaker is larger: deeper, darker and slower


# By the rows of CommentatorType.csv. Each line is spoken once for all who share a voice.
PAIRS = {
    1: {'caster': Voice('rms', 1.01), 'analyst': Voice('slt', 1.06)},
    2: {'caster': Voice('rms', 0.95), 'analyst': Voice('slt', 1.0)},
    3: {'caster': Voice('rms', 1.08), 'analyst': Voice('slt', 0.94)},
}
RATE = 16000
PACE = 1.14
# By the exclamation marks of a line: how excited he is, and the mean level of what is voiced.
MOODS = [(0.2, 0.165), (1.1, 0.24), (2, 0.28)]
# What makes a voice sound as if he spoke up, in dB at 125 Hz and each octave above: without it a crowd covers his words.
CLEARER = {'rms': (-12, -8, 0, 8, 7, -3, -4), 'slt': (-14, -10, 0, 3, 9, 4, 0)}


def speak(name, text):
    force, level = MOODS[2 if '!!' in text else 1 if '!' in text else 0]
    samples = flite.say(name, text.replace('!!', '!'), stretch=1 / (PACE * (1 + 0.05 * force)))
    return broadcast(announcer.equalize(announcer.sing(samples, RATE, force), RATE, CLEARER[name]), level)


def broadcast(samples, level):
    """Without the silence around it, and as even as a voice on the air."""
    heard = np.flatnonzero(np.abs(samples) > 0.02 * np.abs(samples).max())
    samples = samples[max(0, heard[0] - RATE // 50) : heard[-1] + RATE // 25]
    voiced = samples[np.abs(samples) > 0.05 * np.abs(samples).max()]
    samples = 0.8 * np.tanh(samples * level / np.sqrt(np.mean(voiced**2)) / 0.8)
    edge = np.minimum(np.arange(len(samples)), np.arange(len(samples))[::-1])
    return samples * np.minimum(1, edge / (RATE // 100))


def record(job):
    """The same line for speakers of several sizes."""
    (name, text), files = job
    sound = io.BytesIO()
    with wave.open(sound, 'wb') as out:
        out.setparams((1, 2, RATE, 0, 'NONE', ''))
        out.writeframes(np.round(speak(name, text) * 32767).astype('<i2').tobytes())
    command = ['oggenc', '-Q', '-q', '1', '--serial', '1', '-o', '-', '-']
    ogg = subprocess.run(command, input=sound.getvalue(), stdout=subprocess.PIPE, check=True).stdout
    for file, size in files:
        file.write_bytes(at_rate(ogg, round(RATE / size)))


def at_rate(ogg, rate):
    """The same recording, played so many samples a second. That stands in its first page, with a checksum."""
    page = bytearray(ogg[:58])
    page[40:44], page[22:26] = struct.pack('<I', rate), bytes(4)
    checksum = 0
    for byte in page:
        checksum ^= byte << 24
        for _ in range(8):
            checksum = checksum << 1 ^ (0x104C11DB7 if checksum >> 31 else 0)
    page[22:26] = struct.pack('<I', checksum)
    return bytes(page) + ogg[58:]


def name_of(voice, text):
    """The game knows a recording by this name alone. It changes with all that makes its sound."""
    recipe = (voice, text, PACE, MOODS, CLEARER[voice.name])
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
    jobs = {}
    for file, (voice, text) in recordings.items():
        if not file.exists():
            file.parent.mkdir(parents=True, exist_ok=True)
            jobs.setdefault((voice.name, text), []).append((file, voice.size))
    if jobs:
        with Pool() as pool:
            pool.map(record, jobs.items())


if __name__ == '__main__':
    main()

#!/usr/bin/python3 -B
"""Speaks the lines of script.txt that have no recording yet, and deletes those that nobody says any more.

usage: speak.py [again]

With `again` it speaks all lines anew, as it has learned to speak better.
It never touches what a person has recorded."""
import io
import os
import shutil
import sys
import tempfile
import wave
from functools import cache
from multiprocessing import Pool

os.environ.setdefault('OPENBLAS_NUM_THREADS', '1')
import numpy as np  # noqa: E402

import speech  # noqa: E402
import studio  # noqa: E402
from recordings import MACHINE, SOUNDS, is_by_machine, recordings, write  # noqa: E402
from script import PAIRS, Script  # noqa: E402
from voice import RATE, Voice, speak  # noqa: E402

PEOPLE = {
    (1, 'caster'): Voice(size=1.18, pitch=108, pace=1.1, melody=1.1),
    (1, 'analyst'): Voice(size=1.05, pitch=182, pace=1.12, melody=1.1),
    (2, 'caster'): Voice(size=1.16, pitch=115, pace=1.12, melody=1.15),
    (2, 'analyst'): Voice(size=1.08, pitch=172, pace=1.1, melody=1),
    (3, 'caster'): Voice(size=1.13, pitch=124, pace=1.14, melody=1.2),
    (3, 'analyst'): Voice(size=1.03, pitch=194, pace=1.14, melody=1.2),
}
FORCES = 0.2, 1.1, 2  # by the exclamation marks of a line: how excited he is
# All sounds of English, to know a voice by.
SAMPLE = (
    'The birch canoe slid on the smooth planks, '
    'and these days a chicken leg is a rare dish of joy, as you thought.'
)


@cache
def nature(who, sounds):
    return studio.bands(speak(*speech.form(sounds, PEOPLE[who].pace), PEOPLE[who], FORCES[0]))


def record(job):
    file, who, text, sounds, sample = job
    voice, excitement = PEOPLE[who], 2 if '!!' in text else 1 if '!' in text else 0
    force = FORCES[excitement]
    samples = speak(*speech.form(sounds, voice.pace * (1 + 0.05 * force)), voice, force)
    samples = studio.master(samples, nature(who, sample), excitement)
    sound = io.BytesIO()
    with wave.open(sound, 'wb') as out:
        out.setparams((1, 2, RATE, 0, 'NONE', ''))
        out.writeframes(np.round(samples * 32767).astype('<i2').tobytes())
    write(file, sound.getvalue(), 0, text, MACHINE)


def main():
    if sys.argv[1:] not in ([], ['again']):
        sys.exit(__doc__)
    if not speech.VOICE.exists() or not all(map(shutil.which, ('festival', 'hts_engine', 'oggenc'))):
        sys.exit(f'This needs a voice of Debian\'s:\n\n    apt-get install {speech.PACKAGES}\n')
    script = Script()
    lines = {file: ((pair, who), text) for pair in PAIRS for file, (who, text) in recordings(script, pair).items()}
    for file in set(SOUNDS.rglob('*.ogg')) - lines.keys():
        if is_by_machine(file):
            file.unlink()
        else:
            print(f'A person has recorded what nobody says any more: {file}')
    is_again = bool(sys.argv[1:])
    missing = [
        (file, who, text)
        for file, (who, text) in lines.items()
        if not file.exists() or is_by_machine(file) and (is_again or not is_by_machine(file, text))
    ]
    with tempfile.TemporaryDirectory() as folder, Pool() as pool:
        sounds = speech.read({SAMPLE, *(text for *_, text in missing)}, folder)
        jobs = [(file, who, text, sounds[text], sounds[SAMPLE]) for file, who, text in missing]
        for number, _ in enumerate(pool.imap_unordered(record, jobs), 1):
            print(f'\r{number} of {len(jobs)} lines spoken', end='', flush=True)
    print('\rEvery line has its recording.     ')


if __name__ == '__main__':
    main()

#!/usr/bin/python3 -B
"""Listens to a match for you: plays two innings (or a whole game), and prints how it sounded.

usage: listen.py FOLDER [INNINGS]    build release first; a recording that is in the folder already is heard again"""
import collections
import os
import subprocess
import sys
import wave
from pathlib import Path

os.environ.setdefault('OPENBLAS_NUM_THREADS', '1')
import numpy as np  # noqa: E402

import dsp  # noqa: E402

HOUSE = Path(__file__).resolve().parents[2]
FAMILIES = {'talk': 'Commentary', 'stands': 'Crowd Cheer', 'all': ''}
STEP, WINDOW = 0.2, 0.4  # seconds between two looks at how loud it is, and for each of them

# What is good for the side at bat, and what for the fielders.
BATTERS_LUCK = 'CallSafe CallHomeSafe CallBaseOnBalls CallHitByPitch CallHomeRun Score'.split()
FIELDERS_LUCK = 'CallOut CallHomeOut CallStrikeOut'.split()
JOY, REGRET = ('Hit_Home', 'Homerun_Home', 'Applause'), ('Sigh',)


def record(folder, innings):
    tapes = ''.join(f'tape {folder}/{name}.wav {words}\n' for name, words in FAMILIES.items())
    (folder / 'walk').write_text(f'match 7 play home inning {10 - innings} score 2 2\n{tapes}person practised\n')
    game = [HOUSE / 'build/release/rexball', '--headless', '--seed', '7', '--data', folder / 'data']
    subprocess.run([*game, '--drive', folder / 'walk'], check=True)


class Sound:
    def __init__(self, line):
        began, ended, clip = line.split()
        self.began, self.ended, self.name = float(began), float(ended), clip.removeprefix('Sound/')
        self.words = self.name.split('/')[-1].replace('_', ' ')


def loudness(file):
    """The power at every step, as an ear weighs it."""
    with wave.open(str(file)) as tape:
        frames = np.frombuffer(tape.readframes(tape.getnframes()), '<i2').reshape(-1, 2) / 32768
    size, hop = int(WINDOW * dsp.RATE), int(STEP * dsp.RATE)
    starts = range(0, len(frames) - size, hop)
    return np.array([dsp.heard_power(frames[None, at : at + size])[0] for at in starts])


def lufs(power):
    return 10 * np.log10(power + 1e-12) - 0.69


def tell_loudness(folder, sounds):
    talk, stands, everything = (loudness(folder / f'{name}.wav') for name in FAMILIES)
    for name, power in ('speech', talk), ('stands', stands), ('all', everything):
        heard = lufs(power)[lufs(power) > -45]
        print(f'{name:8} {np.median(heard):6.1f} LUFS in the median, {np.percentile(heard, 95):.1f} at its loudest')
    lines = [(line.began, line.ended) for line in sounds if line.name.startswith('Commentary')]
    moments = STEP * np.arange(len(talk))
    spoken = [any(began <= at and at + WINDOW <= ended for began, ended in lines) for at in moments]
    above = (lufs(talk) - lufs(stands))[spoken]
    print(f'speech is {np.median(above):+.1f} dB above the stands in the median, and drowned {np.mean(above < 0):.1%}')


def tell_stands(sounds):
    loops = [sound for sound in sounds if sound.name == 'Crowd/Idle']
    print(f'the crowd begins {len(loops)} times in {max(sound.ended for sound in sounds) / 60:.1f} minutes')
    halves = [sound.began for sound in sounds if sound.name.endswith('InGame_InningChange')]
    answers = collections.Counter()
    calls = [sound for sound in sounds if sound.name[5:] in BATTERS_LUCK + FIELDERS_LUCK]
    for sound in sounds:
        answer = sound.name.removeprefix('Crowd/')
        before = [call for call in calls if -0.3 < sound.began - call.began < 1]
        if answer in JOY + REGRET and before:
            is_home_at_bat = sum(half < sound.began for half in halves) % 2 == 1
            is_home_happy = is_home_at_bat == (before[-1].name[5:] in BATTERS_LUCK)
            answers[is_home_happy == (answer in JOY), answer, before[-1].name[5:]] += 1
    right = sum(count for (is_right, *_), count in answers.items() if is_right)
    print(f'{right} of {sum(answers.values())} answers to a call are for the right side:')
    for (is_right, answer, call), count in answers.most_common():
        print(f'    {count:3} {answer} after {call}{"" if is_right else "  WRONG"}')


def tell_umpire(sounds):
    gloves = [sound.began for sound in sounds if sound.name.startswith('Game/CatcherCatch')]
    calls = [sound.began for sound in sounds if sound.name.startswith('Game/Call')]
    waits = [call - glove for glove in gloves for call in calls if 0 <= call - glove < 0.6]
    twice = sum(later - call < 0.3 for call, later in zip(calls, calls[1:]))
    if waits:
        print(f'the umpire calls {np.median(waits):.2f} s after the glove, and {twice} times twice')


def tell_commentary(sounds):
    lines = [sound for sound in sounds if sound.name.startswith('Commentary')]
    halves = [sound.began for sound in sounds if sound.name.endswith('InGame_InningChange')]
    last, again = {}, collections.Counter()
    for line in lines:
        half = sum(at < line.began for at in halves)
        again[line.words] += half - last.get(line.words, -9) <= 3
        last[line.words] = half
    share = sum(line.ended - line.began for line in lines) / max(sound.ended for sound in sounds)
    print(f'{len(lines)} sentences in {share:.0%} of the time, {sum(again.values())} again within two innings')
    for words, count in again.most_common(5):
        if count:
            print(f'    {count + 1} times: {words}')
    for call in (sound for sound in sounds if sound.name == 'Game/CallHomeRun'):
        near = [f'{line.began - call.began:+.1f} s "{line.words}"' for line in lines if abs(line.began - call.began) < 4]
        print('home run called:', ', '.join(near))


def main():
    if len(sys.argv) not in (2, 3) or sys.argv[1].startswith('-'):
        sys.exit(__doc__)
    folder = Path(sys.argv[1]).resolve()
    folder.mkdir(parents=True, exist_ok=True)
    if not (folder / 'all.txt').exists():
        record(folder, int(sys.argv[2]) if len(sys.argv) == 3 else 2)
    sounds = [Sound(line) for line in (folder / 'all.txt').read_text().splitlines()]
    tell_loudness(folder, sounds)
    tell_stands(sounds)
    tell_umpire(sounds)
    tell_commentary(sounds)


if __name__ == '__main__':
    main()

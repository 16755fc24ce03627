#!/usr/bin/python3 -B
"""Puts people in place of the machine.

usage: microphone.py list PAIR          all that a pair (1, 2 or 3) says: number, who speaks, text
       microphone.py take PAIR FOLDER   takes the recordings 1.wav, 2.wav, … of that list from there, as they are"""
import sys
from pathlib import Path

from recordings import recordings, write
from script import PAIRS, Script


def main():
    try:
        task, pair, *folders = sys.argv[1:]
        task, pair = {'list': 0, 'take': 1}[task], PAIRS[int(pair) - 1]
        if len(folders) != task:
            raise ValueError
    except (ValueError, LookupError):
        sys.exit(__doc__)
    lines = sorted(recordings(Script(), pair).items(), key=lambda line: line[1][0], reverse=True)
    for number, (file, (who, text)) in enumerate(lines, 1):
        if not folders:
            print(f'{number:4}  {who:8} {text}')
        elif (take := Path(folders[0], f'{number}.wav')).exists():
            write(file, take.read_bytes(), 5, text, 'a person')
            print(f'{number:4}  {who:8} {text}  <- {take}')


if __name__ == '__main__':
    main()

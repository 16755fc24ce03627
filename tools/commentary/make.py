#!/usr/bin/python3
"""Writes the tables that tell when each line of script.txt is said.

usage: make.py OUT_DIR"""
import re
import shutil
import sys
from pathlib import Path

from script import HERE, PAIRS, Script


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


def write_lines(script, tables):
    columns = {'groupTID': 'int', 'path': 'text', 'name': 'text', 'delay': 'float', 'once': 'int', 'type': 'enum'}
    columns |= {'Func': names_in('CommentatorTables.h', 'CommentatorFuncType'), 'Param': 'int'}
    for pair in PAIRS:
        rows = (
            [group.id, f'{pair}/{group.speaker}', line.name, group.pause, int(line.once), group.situation]
            + [line.kind, line.param]
            for group in script.groups
            for line in group.lines
        )
        write_table(tables / f'CommentatorList_{pair}.csv', columns, rows)


def main():
    if len(sys.argv) != 2 or sys.argv[1].startswith('-'):
        sys.exit(__doc__)
    out, script = Path(sys.argv[1]), Script()
    shutil.rmtree(out / 'Sound', ignore_errors=True)  # builds once spoke here
    write_situations(script, out / 'tables')
    write_lines(script, out / 'tables')


if __name__ == '__main__':
    main()

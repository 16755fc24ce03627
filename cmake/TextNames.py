"""Makes headers with the names that texts have in content/tables: texts/Shop.h from UIString/Shop.csv.

    python3 TextNames.py FOLDER TABLE.csv…"""
import re
import sys
from pathlib import Path


def lines_of(file):
    return file.read_text(encoding='utf-8-sig').splitlines()


def taken_numbers(files):
    """One number has one text, in whichever table it stands."""
    texts = {}
    for file in files:
        for line, row in enumerate(lines_of(file)[2:], 3):
            number, text = (row + ',').split(',')[:2]
            known, place = texts.setdefault(number, (text, f'{file}:{line}'))
            if known != text:
                yield f'{file}:{line}: the number {number} is taken at {place}. Give it another.'


def named_rows(file):
    """The number and the name of each text that code calls by its name."""
    lines = lines_of(file)
    columns = lines[0].split(',')
    if columns[-1] != 'name':
        return
    for number, line in enumerate(lines[2:], 3):
        cells = line.split(',')
        if len(cells) < len(columns):
            continue
        name = ','.join(cells[len(columns) - 1 :])
        if not re.fullmatch('[a-z][A-Za-z0-9]*', name):
            yield f'{file}:{number}: "{name}" is no name for a text. Is there a comma in the text? Write ， instead.'
        else:
            yield f'{file}:{number}', cells[0], name


def main(folder, *files):
    files = [Path(file) for file in files]
    headers, places, mistakes = {}, {}, list(taken_numbers(files))
    for file in files:
        header = headers.setdefault(file.stem, [])
        for row in named_rows(file):
            if isinstance(row, str):
                mistakes.append(row)
                continue
            place, number, name = row
            if name in places:
                mistakes.append(f'{place}: the name {name} is taken at {places[name]}. Give it another.')
            places[name] = place
            header.append(f'inline constexpr int {name} = {number};\n')
    if mistakes:
        sys.exit('\n'.join(mistakes))
    for name, lines in headers.items():
        text = f'#pragma once\n\nnamespace Texts {{\n{"".join(lines)}}}\n'
        path = Path(folder) / f'{name}.h'
        if not path.exists() or path.read_text() != text:  # what didn't change compiles nothing anew
            path.write_text(text)


main(*sys.argv[1:])

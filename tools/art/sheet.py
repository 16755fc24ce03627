#!/usr/bin/python3
"""A contact sheet, to look at the pictures of a folder: sheet.py FOLDER OUT.png [CELL_SIZE [COLUMNS [GROUND]]]"""
import re
import subprocess
import sys
from base64 import b64encode
from pathlib import Path

from palette import CHALK, PANEL
from pen import document, group, rect, tag


def fitted(drawing, size):
    """The same SVG as large as the cell allows, so that it stays sharp."""
    width, height = (float(length) for length in re.search(r'width="([\d.]+)" height="([\d.]+)"', drawing).groups())
    scale = size / max(width, height)
    return re.sub(
        r'width="[\d.]+" height="[\d.]+"',
        f'width="{width * scale:.0f}" height="{height * scale:.0f}"',
        drawing,
        count=1,
    )


def sheet(folder, cell, columns, ground):
    files = sorted(Path(folder).glob('*.svg'))
    label = 16
    cells = []
    for i, file in enumerate(files):
        x, y = i % columns * cell, i // columns * (cell + label)
        data = 'data:image/svg+xml;base64,' + b64encode(fitted(file.read_text(), cell).encode()).decode()
        cells.append(tag('image', x=x + 4, y=y + 4, width=cell - 8, height=cell - 8, href=data))
        cells.append(tag('text', file.stem, x=x + cell / 2, y=y + cell + 9, text_anchor='middle'))
    width, height = columns * cell, -(-len(files) // columns) * (cell + label)
    return document(
        width, height, rect(0, 0, width, height, ground), group(*cells, font_family='Lato', font_size=11, fill=CHALK)
    )


def main():
    if len(sys.argv) < 3:
        sys.exit(__doc__)
    folder, out, cell, columns, ground = (sys.argv[1:] + ['96', '12', PANEL][len(sys.argv) - 3 :])[:5]
    drawing = sheet(folder, int(cell), int(columns), ground)
    subprocess.run(['rsvg-convert', '--unlimited', '-o', out], input=drawing.encode(), check=True)


if __name__ == '__main__':
    main()

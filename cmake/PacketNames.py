"""Lists the names of all packets with their ids, as the packets' headers have them.

    python3 PacketNames.py NAMES.h HEADER…"""
import re
import sys
from pathlib import Path


def packets(header):
    """struct R_NAME { … PACKET(20005, …) }; and using R_NAME = As<20005, …>;"""
    for name, body in re.findall(r'^(?:struct|using) (\w+)(.*?)(?=^\S)', header.read_text(), re.M | re.S):
        if number := re.search(r'(?:PACKET\(|\bid = |<)(\d{4,5})\b', body):
            yield name, int(number[1])


def main(target, *headers):
    names, mistakes = {}, []
    for header in map(Path, headers):
        for name, number in packets(header):
            if not re.match('[RAEN]_', name):
                mistakes.append(f'{header}: {name} has an id, so it needs the name of a packet: R_, A_, E_ or N_…')
            if names.setdefault(number, name) != name:
                mistakes.append(f'{header}: the id {number} of {name} is taken by {names[number]}. Give it another.')
    if mistakes:
        sys.exit('\n'.join(mistakes))
    text = ''.join(f'{{{number}, "{name}"}},\n' for number, name in sorted(names.items()))
    if not Path(target).exists() or Path(target).read_text() != text:  # what didn't change compiles nothing anew
        Path(target).write_text(text)


main(*sys.argv[1:])

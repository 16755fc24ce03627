"""The players of the league: who they are, whatever club they play for."""
import json
from dataclasses import dataclass, field
from itertools import cycle
from pathlib import Path
from random import Random

from ratings import gifts_of, is_pitcher

CONTENT = Path(__file__).resolve().parents[2] / 'content/league'
RIGHT_ONLY = ('C', '2B', '3B', 'SS')


@dataclass(eq=False)
class Person:
    id: int
    first: str
    last: str
    race: int
    skin: int
    born: int
    role: str
    throws: str  # R or L
    arm: str  # over, side or under
    bats: str  # R, L or B
    gifts: dict = field(repr=False)

    @property
    def name(self):
        return f'{self.first} {self.last}'

    @property
    def pitcher(self):
        return is_pitcher(self.role)


class Names:
    """Gives out names. Nobody shares one; when the surnames run out there are brothers."""

    def __init__(self):
        self.places = json.loads((CONTENT / 'names.json').read_text())
        self.surnames = {}
        for place in self.places:
            surnames = place['last'][:]
            Random(place['from']).shuffle(surnames)
            self.surnames[place['from']] = cycle(surnames)
        self.taken = set()

    def give(self, chance):
        place = chance.choices(self.places, [place['share'] for place in self.places])[0]
        last = next(self.surnames[place['from']])
        fits = [first for first in place['first'] if len(first) + len(last) <= 13 and (first, last) not in self.taken]
        first = chance.choice(fits)
        self.taken.add((first, last))
        return first, last, place['race'], chance.choice(place['skins'])


def hands(role, chance):
    lefties = {'SP': 0.28, 'RP': 0.3, 'CP': 0.18, '1B': 0.4, 'DH': 0.25}.get(role, 0.22)
    throws = 'L' if role not in RIGHT_ONLY and chance.random() < lefties else 'R'
    bats = chance.choices('RLB', (62, 27, 11) if throws == 'R' else (4, 90, 6))[0]
    arm = 'over'
    if is_pitcher(role):
        arm = chance.choices(('over', 'side', 'under'), (88, 9, 3) if throws == 'R' else (92, 8, 0))[0]
        bats = throws
    return throws, arm, bats


def hire(number, names, role, quality, age, plays, year, chance):
    first, last, race, skin = names.give(chance)
    throws, arm, bats = hands(role, chance)
    return Person(
        number,
        first,
        last,
        race,
        skin,
        year - age,
        role,
        throws,
        arm,
        bats,
        gifts_of(role, quality, plays, chance),
    )

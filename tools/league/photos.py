"""The portraits on the cards: a player keeps his face, whatever he wears."""
import sys
from pathlib import Path
from random import Random

from league import GREAT_DAY, SEASON

sys.path.append(str(Path(__file__).resolve().parents[1] / 'art'))
from pen import document  # noqa: E402
from portraits import GRID, portrait  # noqa: E402

SETTINGS = '{"scale": 1.5, "separate": true}\n'  # one is loaded when its card shows


def place(card):
    """The name and the folder that the game asks for."""
    return card.id, f'PlayerPhoto/{card.year * 100 + card.club}'


def photo(card):
    """Batters change between helmet and cap from card to card."""
    person = card.person
    helmet = not person.pitcher and (Random(person.id).randrange(2) + card.year + card.edition) % 2 == 0
    looks = {
        'person': person.id,
        'club': card.club,
        'age': card.age,
        'skin': person.skin,
        'wear': 'helmet' if helmet else 'cap',
    }
    if card.edition == SEASON:
        looks['eyeBlack'] = False
    elif card.edition == GREAT_DAY:
        looks['eyeBlack'] = True
    return document(240, 260, portrait(looks), box=GRID)


def photos(cards):
    """Their files by path."""
    files = {}
    for card in cards:
        name, folder = place(card)
        files[f'art/{folder}/{name}.svg'] = photo(card)
        files[f'art/{folder}/atlas.json'] = SETTINGS
    return files

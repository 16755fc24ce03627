"""The portraits on the cards: a player keeps his face, whatever he wears."""
import sys
from pathlib import Path
from random import Random

from league import GREAT_DAY, SEASON

sys.path.append(str(Path(__file__).resolve().parents[1] / 'art'))
from pen import document, place as put  # noqa: E402
from portraits import GRID, portrait  # noqa: E402

SETTINGS = '{"scale": 1.5, "separate": true}\n'  # one is loaded when its card shows


def place(card):
    """The name and the folder that the game asks for. His two better cards show the same picture."""
    return card.id - (card.edition == GREAT_DAY), f'PlayerPhoto/{card.year * 100 + card.club}'


def sitter(card):
    """Who is drawn. Batters change between helmet and cap from picture to picture, and play ball on the better one."""
    person, is_better = card.person, card.edition != SEASON
    helmet = not person.pitcher and (Random(person.id).randrange(2) + card.year + is_better) % 2 == 0
    return {
        'person': person.id,
        'club': card.club,
        'age': card.age,
        'skin': person.skin,
        'wear': 'helmet' if helmet else 'cap',
        'eyeBlack': is_better,
    }


def photo(card):
    return document(240, 260, portrait(sitter(card)), box=GRID)


def photos(cards):
    """Their files by path."""
    files = {}
    for name, folder, card in {place(card): (*place(card), card) for card in cards}.values():
        files[f'art/{folder}/{name}.svg'] = photo(card)
        files[f'art/{folder}/atlas.json'] = SETTINGS
    return files


def stars(league):
    """Who stands on a club's panel in the lobby: its ace behind its best bat, as they are now. A club that isn't
    founded yet shows those of two others."""
    last = max(team.year for team in league.teams.values())
    teams = {team.club['id']: team for team in league.teams.values() if team.year == last}
    files = {'art/TeamMainMenu/Player/atlas.json': SETTINGS}

    def show(name, cap, helmet):
        ace = max(teams[cap].pitchers, key=lambda card: card.overall)
        slugger = max(teams[helmet].order, key=lambda card: card.overall)
        for layer, card, wear, spot in (
            ('back', ace, 'cap', (146, 36, 1.42)),
            ('front', slugger, 'helmet', (0, -12, 1.78)),
        ):
            looks = {'person': card.person.id, 'club': card.club, 'age': card.age, 'skin': card.person.skin}
            drawing = put(portrait(looks | {'wear': wear, 'glasses': False}), *spot)
            files[f'art/TeamMainMenu/Player/{name}-{layer}.svg'] = document(345, 364, drawing)

    for club in teams:
        show(club, club, club)
    show('league', 4, 2)
    return files

"""What some players are known for in certain moments: rows of PlayerDefineTendency."""
from random import Random

from ratings import DETAILS

# By the gift that one has to have.
BATTERS = {1: 'contact', 2: 'contact', 3: 'power', 4: 'power', 5: 'eye', 6: 'running', 7: 'running', 8: 'running'}
STARTERS = {9: 'mental', 10: 'stuff', 11: 'stamina', 12: 'stuff'}
RELIEVERS = {9: 'mental', 12: 'stuff', 13: 'mental'}


def tendencies(card):
    """None for most, one for some, two for a few of the best. Empty places are 0."""
    known = {'SP': STARTERS, 'RP': RELIEVERS, 'CP': RELIEVERS}.get(card.role, BATTERS)
    chance = Random(f'habits {card.person.id}')
    mains = dict(zip(DETAILS[::2], card.mains))
    order = sorted(known, key=lambda habit: mains[known[habit]] + chance.uniform(0, 14), reverse=True)
    luck = chance.random()
    count = (luck < 0.12 + (card.overall - 60) * 0.022) + (luck < (card.overall - 76) * 0.03)
    return order[:count] + [0] * (3 - count)

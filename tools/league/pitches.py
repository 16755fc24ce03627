"""What a pitcher throws."""
from random import Random

import practice

# The rows of PlayerDefinePitch.
FASTBALL, SINKER, CUTTER, SLIDER, CURVE, CHANGEUP, SPLITTER, FORKBALL, SCREWBALL, KNUCKLEBALL = range(100001, 100011)
FASTBALLS = FASTBALL, SINKER, CUTTER
FASTBALL_SLOTS, BREAKING_SLOTS = (0, 1, 5, 6), (2, 3, 4, 7)

# How many throw each as one pitch among others, by where the arm comes from.
OTHERS = {
    'over': {SINKER: 3, CUTTER: 3, SLIDER: 9, CURVE: 7, CHANGEUP: 7, SPLITTER: 3, FORKBALL: 2, SCREWBALL: 0.3},
    'side': {CUTTER: 3, SLIDER: 9, CURVE: 3, CHANGEUP: 6, SCREWBALL: 1, SPLITTER: 1},
    'under': {SLIDER: 7, CURVE: 6, CHANGEUP: 6, SCREWBALL: 2},
}
# The coach of the practice lobs it in. The other two are for whoever takes his place on the mound.
LOB = 100011
COACHS = [(LOB, 30, 30, 100), (FASTBALL, 37, 46, 0), (CHANGEUP, 45, 45, 0)]
COUNTS = {'SP': (3, 4, 4, 5, 5, 6), 'RP': (2, 3, 3, 4), 'CP': (2, 2, 3)}


def repertoire(card):
    """Up to eight of (pitch, movement, velocity, how often in percent), his fastball first."""
    person = card.person
    if not person.pitcher:
        return []
    if card.kind == practice.KIND:
        return COACHS
    chance = Random(f'pitches {person.id}')
    if chance.random() < 0.012:
        pitches = [KNUCKLEBALL, FASTBALL]
    else:
        pitches = [FASTBALL if person.arm == 'over' and chance.random() < 0.88 else SINKER]
        others = dict(OTHERS[person.arm])
        others.pop(pitches[0], None)
        count = chance.choice(COUNTS[person.role])
        while others and len(pitches) < count and sum(pitch not in FASTBALLS for pitch in pitches) < 4:
            pitches.append(chance.choices(list(others), others.values())[0])
            del others[pitches[-1]]
    fast, breaking = card.details[14], card.details[15]
    shares = [
        chance.uniform(4, 6.5) if i == 0 else chance.uniform(1.2, 3.2) / (1 + 0.35 * i) for i in range(len(pitches))
    ]
    whole = [round(100 * share / sum(shares)) for share in shares]
    whole[0] += 100 - sum(whole)
    thrown = []
    for index, pitch in enumerate(pitches):
        level = (
            fast if index == 0 else breaking + 7 - 4.5 * index
        )  # the second is his best, the last he is still learning
        movement = level + chance.gauss(-4 if index == 0 else 2, 4)
        velocity = 0.6 * level + 0.4 * fast + chance.gauss(0, 3)
        thrown.append((pitch, rating(movement), rating(velocity), whole[index]))
    return thrown


def slots(card):
    """His repertoire in the game's eight slots, which tell it a fastball from what breaks; empty ones hold zeros."""
    free = {True: list(FASTBALL_SLOTS), False: list(BREAKING_SLOTS)}
    placed = [(0, 0, 0, 0)] * 8
    for pitch in repertoire(card):
        placed[free[pitch[0] in FASTBALLS].pop(0)] = pitch
    return placed


def rating(value):
    return min(99, max(30, round(value)))

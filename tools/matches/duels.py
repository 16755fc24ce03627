"""How people do against the computer, beside how they should."""
from collections import Counter

LEVELS = 'veryeasy easy normal hard veryhard veryhard_2 veryhard_3'.split()

# Wins in 100 games that each should have at each level; at the two before the last, something between. And how far off
# that may be: who presses at random may win nothing, but never ten.
PEOPLE = {
    'beginner': (6, (50, 35, 20, 12, None, None, 3)),
    'practised': (6, (90, 80, 60, 50, None, None, 35)),
    'random': (10, (0, 0, 0, 0, 0, 0, 0)),
}
TRICKS = 'takes picks hacks bunts steals runs middle corner edge high'.split()
CONTROLS = 'Usual UsualByHand Second SecondFollowing'.split()


def wins(games):
    """In 100. A draw is half a win."""
    runs = [(game['person']['R'], game['computer']['R']) for game in games]
    return 100 * sum((ours > theirs) + (ours == theirs) / 2 for ours, theirs in runs) / len(games)


def is_off(person, level, games):
    tolerance, wanted = PEOPLE.get(person, (0, ()))
    wanted = dict(zip(LEVELS, wanted)).get(level)
    return wanted is not None and abs(wins(games) - wanted) > tolerance


def batting(games):
    his = Counter()
    for game in games:
        his.update({name: count for name, count in game['person'].items() if name != 'innings'})
    return (
        his['H'] / his['AB'],
        (his['H'] + his['BB'] + his['HBP']) / his['PA'],
        his['HR'] / len(games),
        100 * his['SO'] / his['PA'],
        100 * his['BB'] / his['PA'],
        his['R'] / len(games),
        sum(game['computer']['R'] for game in games) / len(games),
        share(games, 'inTime'),
        100 * share(games, 'inZone'),
    )


def share(games, of):
    """Of his swings at strikes that were at most 25 ms off, the hits. Of the pitches that he saw, the strikes."""
    whole, part = map(sum, zip(*(game[of] for game in games)))
    return part / max(whole, 1)


def by_pitch(games):
    """Of each kind of pitch: how many there were, the at-bats that it ended, and the hits."""
    kinds = {}
    for game in games:
        for kind, counts in game['pitches'].items():
            kinds[kind] = [a + b for a, b in zip(counts, kinds.get(kind, (0, 0, 0)))]
    return kinds


def sum_up(cells):
    """For games by person and level."""
    people, levels = (list(dict.fromkeys(key[i] for key in cells)) for i in (0, 1))
    count = len(next(iter(cells.values())))
    yield f'{f"Wins in 100 of {count} games":26}' + ''.join(f'{level:>12}' for level in levels)
    for person in people:
        games = [(level, cells[person, level]) for level in levels]
        yield f'{person:26}' + ''.join(f'{wins(g):11.0f}{" !"[is_off(person, level, g)]}' for level, g in games)

    yield f'\n{"":26}   AVG   OBP    HR    K%   BB%  runs allowed  hits in time  strikes seen%'
    for (person, level), games in cells.items():
        line = '{:26}{:6.3f}{:6.3f}{:6.2f}{:6.0f}{:6.0f}{:6.2f}{:8.2f}{:13.3f}{:14.0f}'
        yield line.format(f'{person}, {level}', *batting(games))

    averages = {person: by_pitch([game for level in levels for game in cells[person, level]]) for person in people}
    first = averages[people[0]]
    yield f'\n{"Average by pitch, at-bats":26}' + ''.join(f'{person:>16}' for person in people)
    for kind in sorted(first, key=lambda kind: -first[kind][0]):
        counts = [averages[person].get(kind, (0, 0, 0)) for person in people]
        yield f'{kind:26}' + ''.join(f'{hits / max(at_bats, 1):9.3f}{at_bats:7}' for _, at_bats, hits in counts)

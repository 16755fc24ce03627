"""Real baseball in figures, beside ours. They are counted from 48,594 team games of one top professional league."""
import math
from collections import Counter


def share(team, chance):
    return 100 * team[chance] / max(team[f'{chance} of'], 1e-9)


# name: real, the range for statistical games, the range for played games, and how it comes from a team's mean game
FIGURES = {
    'runs': (4.39, (4.1, 4.8), (4.0, 5.0), lambda t: t['R']),
    'batting average': (0.254, (0.247, 0.265), (0.245, 0.275), lambda t: t['H'] / t['AB']),
    'on balls in play': (
        0.298,
        (0.285, 0.315),
        (0.28, 0.32),
        lambda t: (t['H'] - t['HR']) / (t['AB'] - t['SO'] - t['HR'] + t['SF']),
    ),
    'doubles': (1.71, (1.55, 1.9), (1.3, 2.1), lambda t: t['2B']),
    'triples': (0.18, (0.13, 0.23), (0.08, 0.35), lambda t: t['3B']),
    'home runs': (1.07, (0.9, 1.35), (0.8, 1.4), lambda t: t['HR']),
    'walks and hit batters': (3.45, (3.1, 3.8), (2.8, 4.0), lambda t: t['BB'] + t['HBP']),
    'strikeouts': (7.8, (7.0, 8.8), (6.5, 9.0), lambda t: t['SO']),
    'stolen bases': (0.56, (0.4, 0.7), (0.3, 0.8), lambda t: t['SB']),
    'caught stealing': (0.21, (0.1, 0.3), (0.1, 0.35), lambda t: t['CS']),
    'double plays': (0.88, (0.55, 0.95), (0.5, 1.0), lambda t: t['GDP']),
    'picked off': (0.1, None, (0.03, 0.2), lambda t: t['PO']),
    'ground-rule doubles': (0.08, None, (0.003, 0.15), lambda t: t['GRD']),
    'steals by runners rated 80 up, %': ('', None, (76, 90), lambda t: share(t, 'fastSteals')),
    'steals by the seventies, %': ('', None, (55, 76), lambda t: share(t, 'quickSteals')),
    'first to third on a single, %': (28, None, (22, 35), lambda t: share(t, 'firstToThird')),
    'first to home on a double, %': (43, None, (34, 52), lambda t: share(t, 'firstToHome')),
    'errors': (0.6, (0.3, 0.8), (0.3, 0.9), lambda t: t['E']),
    'half innings without a run, %': (74, (70, 76), (69, 77), lambda t: 100 * t['scoreless'] / t['halves']),
    'pitches a plate appearance': (3.9, (3.5, 4.2), (3.4, 4.2), lambda t: t['pitches'] / t['PA']),
    'pitches swung at, %': (47, None, (42, 53), lambda t: 100 * t['swings'] / t['pitches']),
    'swings that miss, %': (24, None, (18, 29), lambda t: 100 * t['misses'] / max(t['swings'], 1)),
}
STEP = 0.02  # seconds
BEST_CLUB, WORST_CLUB = (55, 67), (33, 45)

# Hits in 100 batted balls: from which launch angle on, and for each speed. From 123,660 tracked balls.
SPEEDS = 0, 110, 130, 150, 165
HITS = {
    -90: (17, 10, 10, 15, 20),
    -10: (13, 10, 18, 28, 38),
    0: (16, 22, 39, 54, 60),
    10: (25, 52, 81, 77, 76),
    18: (48, 90, 44, 36, 77),
    25: (60, 53, 10, 40, 90),
    32: (44, 25, 3, 21, 70),
    40: (21, 15, 1, 4, 24),
    50: (2, 3, 1, 1, 0),
}


def mean_side(games):
    sides = [game[side] for game in games for side in ('away', 'home')]
    sums = Counter()
    for side in sides:
        sums.update({name: count for name, count in side.items() if name != 'innings'})
        sums.update(halves=len(side['innings']), scoreless=side['innings'].count(0))
    return {name: total / len(sides) for name, total in sums.items()}


def win_rates(games):
    won, decided = Counter(), Counter()
    for game in games:
        loser, winner = sorted((game['away'], game['home']), key=lambda side: side['R'])
        if loser['R'] < winner['R']:
            won[winner['club']] += 1
            decided.update([winner['club'], loser['club']])
    return {club: 100 * won[club] / decided[club] for club in sorted(decided)}


def row(name, ours, real, wanted):
    low, high = wanted
    verdict = 'low' if ours < low else 'high' if ours > high else ''
    return f'{name:32}{ours:8.3f}{real:>8}   {f"{low} to {high}":18}{verdict}'.rstrip()


def compare_games(games, statistical):
    side, rates = mean_side(games), win_rates(games)
    yield f'{f"A team in {len(games)} games":32}{"ours":>8}{"real":>8}   wanted'
    for name, (real, for_statistical, for_played, ours) in FIGURES.items():
        if wanted := for_statistical if statistical else for_played:
            yield row(name, ours(side), real, wanted)
    if rates:
        yield row('the best club wins, %', max(rates.values()), '', BEST_CLUB)
        yield row('the worst club wins, %', min(rates.values()), '', WORST_CLUB)
        yield '\nWins, %: ' + ', '.join(f'{club} {rate:.0f}' for club, rate in rates.items())
        yield f'Chance alone moves each rate by {50 / math.sqrt(2 * len(games) / len(rates)):.0f} points in so few games.'
    yield f'The home club scores {sum(g["home"]["R"] - g["away"]["R"] for g in games) / len(games):+.2f} a game more.'


def sum_up_highlights(games):
    """Only what is counted of every half inning, seen or not."""
    side = mean_side(games)
    yield f'{f"A team in {len(games)} games":32}{"ours":>8}{"real":>8}   wanted'
    for name in list(FIGURES)[: list(FIGURES).index('strikeouts') + 1]:
        real, _, wanted, ours = FIGURES[name]
        yield row(name, ours(side), real, wanted)
    halves, at_bats, forced = (sum(game[what] for game in games) / len(games) for what in ('shown', 'at-bats', 'forced'))
    yield f'{halves:.1f} half innings a game are seen, with {at_bats:.1f} batters. {forced:.1f} of those end as foretold.'


def sum_up_seen(games):
    """What can't be, but is seen. It may only get less: wanted is what there was in 16 games when it was first counted."""
    plays = {}
    for game in games:
        for turn, fault, who, steps in game['faults']:
            plays.setdefault(fault, []).append((steps, f'seed {game["seed"]}, turn {turn}: {who}'))

    def a_game(fault):
        return sum(steps for steps, _ in plays.get(fault, [])) / len(games)

    def percent(fault, of):
        return 100 * a_game(fault) * len(games) / sum(game[of] for game in games)

    figures = {
        'InEachOther': ('men in each other, s a game', a_game('InEachOther') * STEP, 0.04),
        'BallThrough': ('balls through men, a game', a_game('BallThrough'), 0.07),
        'Jump': ('jumps, a game', a_game('Jump'), 15),
        'OffBase': ('feet off the base, %', percent('OffBase', 'catchesOnBase'), 1),
        'SlidingFoot': ('sliding feet, %', percent('SlidingFoot', 'stepsDown'), 11.6),
    }
    yield f'{f"In {len(games)} games":32}{"ours":>8}{"real":>8}   wanted'
    for title, ours, most in figures.values():
        yield row(title, ours, 0, (0, most))
    yield '\nWhere most of it is seen, and for how many steps: `tools/gallery watch` shows a game'
    for fault, (title, *_) in figures.items():
        worst = sorted(plays.get(fault, []), key=lambda play: -play[0])[:8]
        yield from (f'    {title.split(",")[0]:22}{steps:4}   {play}' for steps, play in worst)


def compare_balls(balls, results):
    played, hits = Counter(), Counter()
    for (speed, angle, _), result in zip(balls, results):
        cell = max(a for a in HITS if a <= max(angle, -90)), max(s for s in SPEEDS if s <= speed)
        played[cell] += result != 'foul'
        hits[cell] += result not in ('foul', 'out')

    def pair(cell, real):
        return f'{100 * hits[cell] / played[cell]:7.0f} /{real:3}' if played[cell] else f'{"-":>7} /{real:3}'

    yield 'Hits in 100, ours / real\nfrom km/h ' + ''.join(f'{speed:12}' for speed in SPEEDS)
    for angle, reals in HITS.items():
        yield f'from {angle:3}° ' + ''.join(pair((angle, speed), real) for speed, real in zip(SPEEDS, reals))


def sum_up_seasons(seasons):
    yield f'{len(seasons)} seasons'.ljust(28) + '    mean  lowest highest'
    names = [title for title, value in seasons[0].items() if isinstance(value, str)]
    for name in seasons[0]:
        if name not in names:
            values = [season[name] for season in seasons]
            yield name.ljust(28) + ''.join(f'{v:8.3f}' for v in (sum(values) / len(values), min(values), max(values)))
    yield '\nWho led'.ljust(29) + '  people    the most often'
    for title in names:
        leaders = Counter(season[title] for season in seasons)
        (most, times), *_ = leaders.most_common(1)
        yield f'{title:28}{len(leaders):8}    {most}, {times} times'

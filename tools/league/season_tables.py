"""The season's tables that follow from the league: who plays, when, and with which decks.

A season keeps the calendar with which it began. So a calendar that has been played by never changes: a new one gets the
next year. Seasons take turns with those in which the line-ups change (years.py).
"""
from random import Random

import years
from table import table

GAMES = {1: 18, 2: 36, 3: 72, 4: 108, 5: 144, 6: 144, 7: 18}  # by level; the last plays only its post-season
PLACES = 30  # for teams, in a row of SeasonSpec
# Which side is at home in each game of a stage: the first is the better seed.
HOSTS = {3: '121', 4: '11221', 5: '11221', 6: '1122211'}
FROM_THE_SIXTH, NINE_INNINGS = 2, 3  # PlayTypeSetting
OCTOBER = 7  # its games begin late
SERIES = {2: 2, 3: 4, 4: 3, 5: 2, 6: 4, 7: 1}  # so many games in a row two clubs play, by level
WITH_EVENTS = [level for level, games in GAMES.items() if games >= 72]  # these hold an all-star weekend half-way


def season_teams(league, years_ago=0):
    last = max(team.year for team in league.teams.values())
    return [team for team in league.teams.values() if team.year == last - years_ago]


def teams_of_level(league, level):
    """This year's line-ups and last year's take turns. In a mixture of them people would play for two clubs."""
    return season_teams(league, years_ago=level % 2 == 0)


def round_robin(teams):
    """Everybody meets everybody, as (home, away) by round. One stays while the others circle, and hosts take turns."""
    *circle, still = teams
    for turn in range(len(circle)):
        at = lambda place: circle[(turn + place) % len(circle)]
        pairs = [(at(0), still)[:: 1 if turn % 2 else -1]]
        yield pairs + [(at(i), at(-i))[:: 1 if i % 2 else -1] for i in range(1, len(teams) // 2)]


def schedule(days, has_events=False):
    """The round after the first half begins with the events."""
    games = ((day + 1, i + 1, *pair) for day, pairs in enumerate(days) for i, pair in enumerate(pairs))
    first_of_second_half = len(days) // 2 + 1
    return table(
        'no:id round:byte match:byte homeTeamID:ref:TeamList awayTeamID:ref:TeamList hrDerby:byte allStar:byte',
        (
            (number + 1, *game, *[int(has_events and game[0] == first_of_second_half)] * 2)
            for number, game in enumerate(games)
        ),
    )


def there_and_back(pairings):
    return pairings + [[pair[::-1] for pair in pairs] for pairs in pairings]


def in_a_circle(league, rounds):
    """Day after day another club, and always in the same order."""
    days = there_and_back(list(round_robin([team.id for team in season_teams(league)])))
    return [days[day % len(days)] for day in range(rounds)]


def in_series(league, level):
    """Each club stays for a few games, and every time around the order is another."""
    chance = Random(f'order of level {level}')
    pairings = list(round_robin([team.id for team in teams_of_level(league, level)]))
    days = []
    while len(days) < GAMES[level]:
        chance.shuffle(pairings)
        days += [pairs for pairs in there_and_back(pairings) for _ in range(SERIES[level])]
    assert len(days) == GAMES[level], f'level {level} ends within a series'
    return days


def calendars(league):
    """By year and level, the file of each schedule and its clubs. The game tells seasons of the first year by a 0."""
    first = season_teams(league)
    year = first[0].year
    yield from ((year, level, f'SeasonSchedule{games}', first) for level, games in GAMES.items())
    yield year + 1, 1, f'SeasonSchedule{GAMES[1]}', first
    for level in SERIES:
        yield year + 1, level, f'SeasonSchedule{year + 1}Level{level}', teams_of_level(league, level)
    for calendar in (year + 2, *range(years.FIRST, years.FIRST + years.COUNT)):
        yield calendar, 1, f'SeasonSchedule{GAMES[1]}', first
        for level in SERIES:
            file = f'SeasonSchedule{year + 1 + (level in WITH_EVENTS)}Level{level}'
            yield calendar, level, file, teams_of_level(league, level)


def specs(league):
    return table(
        'year:id difficult:id schedule:text ' + ' '.join(f'team{i + 1}:ref:TeamList?' for i in range(PLACES)),
        (
            (year, level, file, *(team.id for team in teams), *[0] * (PLACES - len(teams)))
            for year, level, file, teams in calendars(league)
        ),
    )


def series_games():
    rows = (
        (level, stage, game + 1, host, 3 - int(host), FROM_THE_SIXTH if level == OCTOBER else NINE_INNINGS)
        for level in GAMES
        for stage, hosts in HOSTS.items()
        for game, host in enumerate(hosts)
    )
    return table('seasonLv:id seriesType:id round:id homeTeam:int awayTeam:int playTypeTID:ref:PlayTypeSetting', rows)


def decks(league):
    """From the second level on each club has its own pride, a grade better with every level."""
    rows = (
        (level, team.id, team.club['id'], 1000 + 10 * team.club['id'] + level - 1, 0, 0, 0)
        for level in range(2, 7)
        for team in season_teams(league) + season_teams(league, years_ago=1)
    )
    return table(
        'difficult:id teamListID:id teamGroupID:ref:TeamGroup teamDeckTIDs1:ref:TeamDeckList? teamDeckTIDs2:ref:TeamDeckList? '
        'teamDeckTIDs3:ref:TeamDeckList? headcoachTID:int',
        rows,
    )


# What each level adds to the ratings of the computer's players. The first three hold them back, for a young club's sake:
# after its founding year the line-ups are some four points stronger.
TRAINING = {1: -8, 2: -5, 3: -3, 4: 2, 5: 6, 6: 18}
DETAILS = 20
HITTING = range(2)  # the details of contact: with a little more of it a batting champion hits as fans expect


def training(added):
    rows = (
        (is_batter, max(added, 0), *(added + 2 * (is_batter and detail in HITTING) for detail in range(DETAILS)))
        for is_batter in (0, 1)
    )
    return table('isBatter:id trainingCount:int ' + ' '.join(f'addStats{i + 1}:int' for i in range(DETAILS)), rows)


BANDS = 80
NO_END = 99999


def counted(most, points):
    """Bands of a count, each worth so many points a piece: one wide at first, so that short seasons don't end in ties."""
    edges = [i + round((most - BANDS) * (i / BANDS) ** 4) if most > BANDS else i for i in range(BANDS)] + [NO_END]
    return [(low, high - 1, low * points) for low, high in zip(edges, edges[1:])]


def rated(worthless, best, points):
    """Bands of a rate, from where it is worth nothing to where it is worth all these points, and beyond."""
    edges = [round(worthless + (best - worthless) * i / BANDS, 4) for i in range(BANDS)] + [NO_END * (best > worthless)]
    return [(*sorted(ends), round(points * (i + 1) / BANDS)) for i, ends in enumerate(zip(edges, edges[1:]))]


def award_points(**figures):
    head = ' '.join(f'minValue{name}:float maxValue{name}:float point{name}:int' for name in figures)
    return table(head, (sum(bands, ()) for bands in zip(*figures.values())))


def pitcher_points(era, win, out, strikeout, whip):
    return award_points(
        ERA=rated(6, 0, era), Win=counted(40, win), Out=counted(800, out), SO=counted(330, strikeout), WHIP=rated(1.8, 0.6, whip)
    )


# A duel of the home run derby; docs/season.md says what each of these means.
DERBY = {
    'PlayTime': 60,
    'PlayTime_Rematch': 20,
    'BonusTime_Distance': 135,
    'BonusTime': 5,
    'Focus_Max': 100,
    'Focus_Swing': 7,
    'Focus_Looking': 20,
    'Focus_Stat_100_91': 16,
    'Focus_Stat_90_81': 14,
    'Focus_Stat_80_71': 12,
    'Focus_Stat_70_61': 10,
    'Focus_Stat_60_51': 8,
    'Focus_Stat_50_41': 6,
    'Focus_Stat_40_31': 4,
    'Focus_Stat_30_21': 2,
    'Focus_Stat_20_0': 0,
    'AI_HitChance': 28,
    'AI_HitChance_Rematch': 28,
    'RoundMax': 3,
}
DERBY_SPEED = 100  # km/h


def derby(league):
    """The oldest arm of the league throws: nobody minds what is hit off him."""
    pitcher = max((card for team in season_teams(league) for card in team.pitchers), key=lambda card: (card.age, card.id))
    head = ' '.join(f'{name}:int' for name in DERBY) + ' PitcherUID:ref:Player BallSpeed:int'
    return table(head, [(*DERBY.values(), pitcher.id, DERBY_SPEED)])


def tables(league):
    year = season_teams(league)[0].year + 1
    return {
        'SeasonSpec': specs(league),
        **{f'SeasonSchedule{games}': schedule(in_a_circle(league, games)) for games in set(GAMES.values())},
        **{f'SeasonSchedule{year}Level{level}': schedule(in_series(league, level)) for level in SERIES},
        **{f'SeasonSchedule{year + 1}Level{level}': schedule(in_series(league, level), True) for level in WITH_EVENTS},
        'SeasonPostSeasonSchedule': series_games(),
        **{f'SeasonTraining{level}': training(added) for level, added in TRAINING.items()},
        'SeasonTeamDeck': decks(league),
        'SeasonHomerunDefine': derby(league),
        'SeasonAwardPointFielder': award_points(
            AVG=rated(0.2, 0.44, 1500), Hit=counted(260, 4), HR=counted(80, 18), RBI=counted(190, 5), SB=counted(80, 5)
        ),
        'SeasonAwardPointStarter': pitcher_points(850, 40, 1, 4, 460),
        'SeasonAwardPointReliefer': pitcher_points(400, 15, 1, 3, 250),
    }

"""The season's tables that follow from the league: who plays, when, and with which decks."""
from table import table

GAMES = {1: 18, 2: 36, 3: 72, 4: 108, 5: 144, 6: 144, 7: 18}  # by level; the last plays only its post-season
PLACES = 30  # for teams, in a row of SeasonSpec
# Which side is at home in each game of a stage: the first is the better seed.
HOSTS = {3: '121', 4: '11221', 5: '11221', 6: '1122211'}
NINE_INNINGS = 3  # PlayTypeSetting


def season_teams(league):
    last = max(team.year for team in league.teams.values())
    return [team for team in league.teams.values() if team.year == last]


def round_robin(teams):
    """Everybody meets everybody, as (home, away) by round. One stays while the others circle, and hosts take turns."""
    *circle, still = teams
    for turn in range(len(circle)):
        at = lambda place: circle[(turn + place) % len(circle)]
        pairs = [(at(0), still)[:: 1 if turn % 2 else -1]]
        yield pairs + [(at(i), at(-i))[:: 1 if i % 2 else -1] for i in range(1, len(teams) // 2)]


def schedule(league, rounds):
    there = list(round_robin([team.id for team in season_teams(league)]))
    block = there + [[pair[::-1] for pair in pairs] for pairs in there]
    games = ((day + 1, i + 1, *pair) for day in range(rounds) for i, pair in enumerate(block[day % len(block)]))
    return table(
        'no:id round:byte match:byte homeTeamID:ref:TeamList awayTeamID:ref:TeamList hrDerby:byte allStar:byte',
        ((number + 1, *game, 0, 0) for number, game in enumerate(games)),
    )


def specs(league):
    teams = season_teams(league)
    places = [team.id for team in teams] + [0] * (PLACES - len(teams))
    return table(
        'year:int difficult:id schedule:text ' + ' '.join(f'team{i + 1}:ref:TeamList?' for i in range(PLACES)),
        ((teams[0].year, level, f'SeasonSchedule{games}', *places) for level, games in GAMES.items()),
    )


def series_games():
    rows = (
        (level, stage, game + 1, host, 3 - int(host), NINE_INNINGS)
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
        for team in season_teams(league)
    )
    return table(
        'difficult:id teamListID:id teamGroupID:ref:TeamGroup teamDeckTIDs1:ref:TeamDeckList? teamDeckTIDs2:ref:TeamDeckList? '
        'teamDeckTIDs3:ref:TeamDeckList? headcoachTID:int',
        rows,
    )


# What each level adds to the ratings of the computer's players. The first two hold them back, for a young club's sake.
TRAINING = {1: -4, 2: -2, 3: 1, 4: 4, 5: 8, 6: 14}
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


def tables(league):
    return {
        'SeasonSpec': specs(league),
        **{f'SeasonSchedule{games}': schedule(league, games) for games in set(GAMES.values())},
        'SeasonPostSeasonSchedule': series_games(),
        **{f'SeasonTraining{level}': training(added) for level, added in TRAINING.items()},
        'SeasonTeamDeck': decks(league),
        'SeasonAwardPointFielder': award_points(
            AVG=rated(0.2, 0.44, 1500), Hit=counted(260, 4), HR=counted(80, 18), RBI=counted(190, 5), SB=counted(80, 5)
        ),
        'SeasonAwardPointStarter': pitcher_points(1100, 28, 1, 2, 600),
        'SeasonAwardPointReliefer': pitcher_points(400, 15, 1, 3, 250),
    }

"""What everybody did in a season of 144 games, as his ratings let expect and luck would have it."""
from dataclasses import dataclass
from random import Random

GAMES = 144


@dataclass
class Batting:
    games: int
    at_bats: int
    hits: int
    doubles: int
    triples: int
    home_runs: int
    rbi: int
    runs: int
    steals: int
    walks: int
    hit_by_pitch: int

    @property
    def average(self):
        return self.hits / max(1, self.at_bats)

    @property
    def on_base(self):
        return (self.hits + self.walks + self.hit_by_pitch) / max(1, self.at_bats + self.walks + self.hit_by_pitch)

    @property
    def slugging(self):
        return (self.hits + self.doubles + 2 * self.triples + 3 * self.home_runs) / max(1, self.at_bats)

    @property
    def appearances(self):
        return self.at_bats + self.walks + self.hit_by_pitch


@dataclass
class Pitching:
    games: int
    outs: int
    hits: int
    walks: int
    hit_by_pitch: int
    strikeouts: int
    earned_runs: int
    wins: int = 0
    losses: int = 0
    saves: int = 0
    holds: int = 0

    @property
    def innings(self):
        return self.outs / 3

    @property
    def era(self):
        return 27 * self.earned_runs / max(1, self.outs)

    @property
    def whip(self):
        return 3 * (self.hits + self.walks) / max(1, self.outs)

    @property
    def average_against(self):
        return self.hits / max(1, self.outs + self.hits)


def batting(card, slot):
    """`slot` is his place in the order; from 9 on he comes off the bench."""
    chance = Random(f'record {card.person.id} {card.year}')
    contact, power, eye, running, *_ = card.mains
    speed = card.details[20]
    plays = chance.uniform(0.8, 1) if slot < 9 else chance.uniform(0.12, 0.42)
    appearances = round((660 - 14 * min(slot, 9)) * plays)
    walks = round(appearances * min(0.2, max(0.03, 0.088 + (eye - 66) * 0.0024 + (power - 66) * 0.0006)))
    hit = round(appearances * chance.uniform(0.002, 0.015))
    at_bats = appearances - walks - hit
    luck = chance.gauss(0, 0.011)
    average = min(0.37, max(0.17, 0.268 + (contact - 69) * 0.0027 + (speed - 62) * 0.0003 + luck))
    hits = round(at_bats * average)
    home_runs = round(at_bats * max(0.001, 0.026 + (power - 65) * 0.0015 + chance.gauss(0, 0.004)))
    home_runs = min(home_runs, hits // 2)
    doubles = round((hits - home_runs) * chance.uniform(0.18, 0.26))
    triples = round((hits - home_runs) * max(0, (speed - 50) * 0.0009 + chance.gauss(0, 0.004)))
    steals = round(plays * max(0, (running - 58) * 1.1 + (speed - 60) * 0.6 + chance.gauss(0, 4)))
    drives, scores = (
        ((0.2, 0.42), (0.24, 0.4), (0.31, 0.36), (0.34, 0.3), (0.33, 0.28))[slot] if slot < 5 else (0.26, 0.29)
    )
    rbi = home_runs + round((hits - home_runs) * drives + home_runs * 0.8)
    runs = home_runs + round((hits - home_runs + walks) * scores)
    games = min(GAMES, round(GAMES * plays * (1 if slot < 9 else 1.6)))
    return Batting(games, at_bats, hits, doubles, triples, home_runs, rbi, runs, steals, walks, hit)


def pitching(card, slot):
    """`slot` is his place among the pitchers: starters up to 4, the closer is 10."""
    chance = Random(f'record {card.person.id} {card.year}')
    control, stuff, _, mental = card.mains[6:10]
    if slot < 5:
        games = round((32, 31, 30, 27, 24)[slot] * chance.uniform(0.92, 1.03))
        outs = round(games * (16.3 + (card.details[16] - 80) * 0.12 + chance.uniform(-0.5, 1)))
    else:
        games = round(chance.uniform(48, 70))
        outs = round(games * chance.uniform(3, 4.4 if slot > 5 else 3.4))
    skill = 0.38 * control + 0.42 * stuff + 0.2 * mental
    era = max(1.6 + chance.random() / 3, 4.35 - (skill - 68) * 0.1 + chance.gauss(0, 0.4))
    innings = outs / 3
    strikeouts = round(innings / 9 * max(3.5, 7 + (stuff - 69) * 0.14 + chance.gauss(0, 0.5)))
    walks = round(innings / 9 * max(1, 3.4 - (control - 68) * 0.075 + chance.gauss(0, 0.3)))
    hits = round(innings / 9 * max(4.8, 8.9 + (era - 4.35) * 1.3 + chance.gauss(0, 0.4)))
    hit = round(innings * chance.uniform(0.01, 0.06))
    return Pitching(games, outs, hits, walks, hit, strikeouts, round(era * innings / 9))


def team_wins(teams):
    """As many as there are losses."""
    strength = {}
    for team in teams:
        bats = sum(card.overall for card in team.order) / 9
        arms = (
            sum(
                card.overall * share
                for card, share in zip(team.pitchers, (3, 3, 2.5, 2, 1.5, 1, 1, 0.7, 0.5, 0.3, 1.5))
            )
            / 17
        )
        strength[team] = bats + arms + Random(f'season {team.id}').gauss(0, 0.9)
    mean = sum(strength.values()) / len(teams)
    wins = {team: round(GAMES / 2 + 3.6 * (value - mean)) for team, value in strength.items()}
    wins[teams[0]] += GAMES // 2 * len(teams) - sum(wins.values())
    return wins


def decide(team, records, wins):
    """Gives the team's wins, losses, saves and holds to its pitchers."""
    chance = Random(f'decisions {team.id}')
    share = wins / GAMES
    for card in team.pitchers[:5]:
        record = records[card]
        decisions = round(record.games * chance.uniform(0.66, 0.82))
        record.wins = round(decisions * min(0.86, max(0.14, share + (4.2 - record.era) * 0.12 + chance.gauss(0, 0.05))))
        record.losses = decisions - record.wins

    relievers = team.pitchers[5:]
    wins_left = max(0, wins - sum(records[card].wins for card in team.pitchers[:5]))
    losses_left = max(0, GAMES - wins - sum(records[card].losses for card in team.pitchers[:5]))
    for result, count, weights in (
        ('wins', wins_left, (5, 4, 3, 3, 2, 4)),
        ('losses', losses_left, (3, 3, 3, 3, 3, 4)),
        ('holds', round(wins * 0.85), (5, 4, 3, 1.5, 1, 0)),
    ):
        for card in chance.choices(relievers, weights, k=count):
            setattr(records[card], result, getattr(records[card], result) + 1)
    records[relievers[5]].saves = round(wins * chance.uniform(0.38, 0.5))
    records[relievers[0]].saves = round(wins * chance.uniform(0.02, 0.07))


class Season:
    """The records of all players of a season, by their cards."""

    def __init__(self, teams):
        self.wins = team_wins(teams)
        self.records = {}
        for team in teams:
            self.records |= {card: batting(card, slot) for slot, card in enumerate(team.order + team.bench)}
            self.records |= {card: pitching(card, slot) for slot, card in enumerate(team.pitchers)}
            decide(team, self.records, self.wins[team])
        self.champion = max(self.wins, key=self.wins.get)

    def batters(self, appearances=0):
        return {c: r for c, r in self.records.items() if isinstance(r, Batting) and r.appearances >= appearances}

    def pitchers(self, innings=0):
        return {c: r for c, r in self.records.items() if isinstance(r, Pitching) and r.innings >= innings}

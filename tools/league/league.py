"""The clubs through their seasons: who joins, who leaves, and who plays where."""
import json
from dataclasses import dataclass, field
from functools import cached_property
from itertools import combinations
from random import Random

from people import CONTENT, Names, hire
from ratings import PITCHERS, details_of, mains_of, overall_of

SEASONS = (2019, 2020)
SEASON, AWARD, GREAT_DAY = range(3)  # editions of a card
FIELD = ('C', '1B', '2B', '3B', 'SS', 'LF', 'CF', 'RF')

# How well somebody plays where he doesn't belong.
NEXT_TO = {
    'C': {'1B': 0.62},
    '1B': {'LF': 0.62, '3B': 0.55, 'RF': 0.5},
    '2B': {'SS': 0.78, '3B': 0.74, '1B': 0.6},
    '3B': {'1B': 0.85, '2B': 0.66, 'SS': 0.62, 'LF': 0.58},
    'SS': {'2B': 0.92, '3B': 0.88, 'CF': 0.58},
    'LF': {'RF': 0.86, 'CF': 0.66, '1B': 0.66},
    'CF': {'LF': 0.95, 'RF': 0.9},
    'RF': {'LF': 0.94, 'CF': 0.74, '1B': 0.6},
    'DH': {'1B': 0.8, 'LF': 0.72},
    'SP': {'RP': 0.82, 'CP': 0.56},
    'RP': {'CP': 0.8, 'SP': 0.62},
    'CP': {'RP': 0.94},
}


def seats(club):
    """The 25 places of a club: the role and how good one is to be, from -1 for the bench to 1 for the best."""
    hitter = ('DH', '1B', 'LF', 'DH', '3B')[club['id'] % 5]
    regulars = [(role, 0) for role in (*FIELD, hitter)]
    middle, corner, wing = (('SS', '3B', 'RF'), ('2B', '1B', 'LF'))[club['id'] % 2]
    bench = [(role, -1) for role in ('C', middle, corner, 'CF', wing)]
    starters = [('SP', level) for level in (1, 0.5, 0, -0.4, -0.8)]
    relievers = [('RP', level) for level in (0.6, 0.2, -0.2, -0.5, -0.8)]
    return regulars + bench + starters + relievers + [('CP', 0.2)]


def join(club, seat, role, level, year, number, names):
    """Few are stars, many are regulars. In the second season clubs take on youngsters."""
    chance = Random(f'{club["id"]} {seat} {year}')
    plays = club['plays']
    quality = chance.gauss(0, 4.2) + 5 * level + club['strength'][str(year)]
    if level >= 0 and chance.random() < 0.1 + 0.14 * plays.get('stars', 0):
        quality += chance.uniform(7, 12)
    elif plays.get('stars'):
        quality -= 2
    if year == SEASONS[0]:
        age = chance.triangular(20, 38, 26) if level > -1 or chance.random() < 0.5 else chance.uniform(20, 24)
        age = min(40, max(20, round(age + plays.get('age', 0))))
    else:
        age = chance.choices((19, 20, 21, 22, 23, 24, 28), (1, 3, 5, 6, 5, 3, 4))[0]
        quality += 3  # to be taken at that age one has to be good
    return hire(number, names, role, quality, age, plays, year, chance)


def leaves(person, seat, year):
    age = year - person.born
    return Random(f'leaves {person.id}').random() < (0.05 if age < 33 else 0.18 if age < 36 else 0.5) + 0.05 * (
        9 <= seat < 14
    )


@dataclass(eq=False)
class Card:
    """A player in one season, as he was all year or at his best."""

    person: object
    year: int
    club: int
    edition: int = SEASON
    title: str = ''
    gains: dict = field(default_factory=dict)  # what the title adds, by gift

    @property
    def id(self):
        return self.person.id * 1000 + self.year % 100 * 10 + self.edition

    @cached_property
    def kind(self):
        """The grade, from 1 for Clay to 6 for Lights."""
        if self.edition != SEASON:
            return 4 + self.edition
        return 1 + sum(self.overall >= least for least in (63, 70, 76))

    @cached_property
    def details(self):
        return details_of(self.person, self.year, self.gains)

    @cached_property
    def mains(self):
        return mains_of(self.details)

    @cached_property
    def overall(self):
        return overall_of(self.details, self.person.pitcher)

    @property
    def role(self):
        return self.person.role

    @property
    def age(self):
        return self.year - self.person.born

    @cached_property
    def hitting(self):
        contact, power, eye, running, *_ = self.mains
        return contact * 0.36 + power * 0.34 + eye * 0.22 + running * 0.08

    @cached_property
    def positions(self):
        """How well he plays everywhere, up to 99. From 40 to 48 he is lost there."""
        chance = Random(f'positions {self.person.id}')
        defense, arm, mental = self.mains[4], self.mains[5], self.mains[9]
        home = 0.55 * defense + 0.25 * arm + 24 if not self.person.pitcher else 0.5 * mental + 0.3 * self.overall + 22
        skills = {} if self.role == 'DH' else {self.role: min(99, round(home))}
        for role, share in NEXT_TO[self.role].items():
            skill = round(home * share * chance.uniform(0.86, 1.08))
            if skill >= 40:
                skills[role] = min(skill, round(home) - 2)
        return skills


class Team:
    """A club in one season, with its lineup: nine who play in their order, five on the bench, eleven pitchers."""

    def __init__(self, club, year, cards):
        self.club, self.year = club, year
        self.id = year * 100 + club['id']
        batters = [card for card in cards if not card.person.pitcher]
        self.pitchers = [card for role in PITCHERS for card in self.best(cards, role)]
        self.fielders = self.positions(batters)
        self.order = self.batting_order(list(self.fielders))
        self.bench = sorted((card for card in batters if card not in self.fielders), key=lambda card: -card.overall)
        self.numbers = self.back_numbers()

    @staticmethod
    def best(cards, role):
        return sorted((card for card in cards if card.role == role), key=lambda card: -card.overall)

    @staticmethod
    def positions(batters):
        """Everybody who is best where he belongs plays there; the best bat of the others is the designated hitter."""
        fielders = {}
        for role in FIELD:
            own = [card for card in batters if card.role == role]
            fielders[max(own, key=lambda card: card.hitting + card.positions[role] * 0.6)] = role
        fielders[max((card for card in batters if card not in fielders), key=lambda card: card.hitting)] = 'DH'
        return fielders

    @staticmethod
    def batting_order(cards):
        """Who gets on base and runs comes first, then the best bats, then the rest. The ninth leads on to the first."""
        order = []

        def take(value):
            order.append(max((card for card in cards if card not in order), key=value))

        def mains(contact=0, power=0, eye=0, running=0):
            return lambda card: sum(w * r for w, r in zip((contact, power, eye, running), card.mains))

        take(mains(contact=0.8, eye=1, running=1))
        take(mains(contact=1.2, eye=0.8, running=0.4))
        take(mains(contact=1.2, power=1, eye=0.6))
        take(mains(contact=0.5, power=1.5))
        take(mains(contact=0.8, power=1.2))
        ninth = max((card for card in cards if card not in order), key=mains(contact=0.3, running=1))
        rest = sorted((card for card in cards if card not in order and card != ninth), key=lambda card: -card.hitting)
        return order + rest + [ninth]

    @property
    def cards(self):
        """By the place in the lineup: batters 0 to 13, pitchers 0 to 10."""
        return self.order + self.bench + self.pitchers

    def place(self, card):
        """The lineup slot and position of a card."""
        if card.person.pitcher:
            slot = self.pitchers.index(card)
            return slot, 'SP' if slot < 5 else 'RP' if slot < 10 else 'CP'
        if card in self.bench:
            return 9 + self.bench.index(card), card.role
        return self.order.index(card), self.fielders[card]

    def back_numbers(self):
        """Everybody has a number of his own that he takes along, if nobody older has it."""
        numbers = {}
        for card in sorted(self.cards, key=lambda card: card.person.born):
            chance = Random(f'number {card.person.id}')
            low, high = (11, 68) if card.person.pitcher else (1, 58)
            number = next(n for n in iter(lambda: chance.randint(low, high), None) if n not in numbers.values())
            numbers[card] = number
        return numbers


class League:
    def __init__(self):
        self.clubs = json.loads((CONTENT / 'clubs.json').read_text())
        self.seats = {(club['id'], seat): look for club in self.clubs for seat, look in enumerate(seats(club))}
        self.teams = {}
        self.people = {}  # by season, and there by club and seat
        self.names = Names()
        names, people = self.names, {}
        for season, year in enumerate(SEASONS):
            if season:
                people = {place: person for place, person in people.items() if not leaves(person, place[1], year)}
                self.trade(people, year)
            for index, (place, (role, level)) in enumerate(self.seats.items()):
                if place not in people:
                    club = self.clubs[place[0] - 1]
                    people[place] = join(club, place[1], role, level, year, 1000 + season * 250 + index, names)
            self.people[year] = dict(people)
            for club in self.clubs:
                team = Team(club, year, [Card(people[club['id'], seat], year, club['id']) for seat in range(25)])
                self.teams[team.id] = team

    def beginners(self, club):
        """Whom a new club begins with: its last season's players of the lower grades. Journeymen of other clubs stand in
        for the stars, who must be earned."""
        plain = [card for team in self.teams.values() for card in team.cards if card.kind < 3]
        plain.sort(key=lambda card: (card.club != club['id'], -card.year, card.overall))
        chosen = {}
        for role, _ in seats(club):
            card = next(card for card in plain if card.role == role and card.person not in chosen)
            chosen[card.person] = card
        return Team(club, SEASONS[-1], list(chosen.values()))

    def trade(self, people, year):
        """Clubs exchange players of the same role, a few in every pair of clubs that deal with each other."""
        chance = Random(f'trades {year}')
        for one, other in chance.sample(list(combinations(range(1, len(self.clubs) + 1), 2)), 14):
            roles = {
                role: [
                    [place for place in people if place[0] == club and self.seats[place][0] == role]
                    for club in (one, other)
                ]
                for role in dict.fromkeys(role for role, _ in self.seats.values())
            }
            role = chance.choice([role for role, places in roles.items() if all(places)])
            a, b = (chance.choice(places) for places in roles[role])
            people[a], people[b] = people[b], people[a]

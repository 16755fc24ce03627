"""Team decks: the bonuses for cards that belong together. A deck has several grades, each adding a point more."""
from dataclasses import dataclass

from table import table

CLUB, SEASON, KIND, ENHANCED = 101, 102, 501, 801  # what a condition asks of a card
FAMILIES = {CLUB: 1, SEASON: 2, KIND: 3, ENHANCED: 4}  # one deck of each can be in force
RATINGS = ('contact', 'power', 'eye', 'running', 'defense', 'arm', 'control', 'stuff', 'stamina', 'mental')
BATTING, FIELDING, PITCHING = RATINGS[:4], RATINGS[4:6], RATINGS[6:]
STEPS = ('I', 'II', 'III', 'IV', 'V')
CONDITIONS = 5

ALL, CLUBS, CARDS, KINDS, LEVELS = 1, 2, 3, 301, 302  # of the filter; a club's own entry is 200 and its number


@dataclass
class Deck:
    number: int
    name: str
    category: int
    asks: int
    value: int
    cards: tuple  # how many each of its grades needs
    lowest_grade: int
    raises: tuple

    def id(self, step):
        return 10 * self.number + self.lowest_grade + step

    def steps(self):
        return range(len(self.cards))


def by_liking(club, ratings):
    return sorted(ratings, key=lambda rating: -club['plays'].get(rating, 0))


def club_deck(club):
    """It adds to what the club is known for."""
    raises = tuple(by_liking(club, ratings)[0] for ratings in (BATTING, FIELDING, PITCHING))
    name = f'{club["name"]} Pride'
    return Deck(100 + club['id'], name, 200 + club['id'], CLUB, club['id'], (15, 18, 21, 23, 25), 1, raises)


def season_deck(team):
    club = team.club
    raises = tuple(by_liking(club, ratings)[1] for ratings in (BATTING, PITCHING))
    name = f'{team.year} {club["name"]}'
    return Deck(team.id % 10000, name, 200 + club['id'], SEASON, team.id, (20, 23, 25), 1, raises)


CARD_DECKS = (
    Deck(303, 'Slate Wall', KINDS, KIND, 3, (3, 6, 10), 1, ('eye', 'defense', 'stamina')),
    Deck(304, 'Chalk Lines', KINDS, KIND, 4, (3, 6, 10), 2, ('contact', 'control')),
    Deck(305, 'Brass Band', KINDS, KIND, 5, (3, 6, 10), 3, ('power', 'stuff')),
    Deck(306, 'Under the Lights', KINDS, KIND, 6, (3, 6, 10), 3, ('contact', 'running', 'mental')),
    Deck(401, 'Polished', LEVELS, ENHANCED, 1, (5, 10, 15), 1, ('running', 'arm', 'mental')),
    Deck(403, 'Tempered', LEVELS, ENHANCED, 3, (5, 10, 15), 2, ('contact', 'defense', 'control')),
    Deck(405, 'Forged', LEVELS, ENHANCED, 5, (5, 10, 15), 3, ('power', 'eye', 'stuff')),
)


def all_decks(league):
    return [*map(club_deck, league.clubs), *map(season_deck, league.teams.values()), *CARD_DECKS]


def deck_list(decks):
    def row(deck, step):
        head = deck.id(step), deck.category, FAMILIES[deck.asks], deck.number, deck.lowest_grade + step
        condition = deck.asks, deck.value, 0, 0, deck.cards[step]
        return *head, f'{deck.name} {STEPS[step]}', *condition, *[0] * len(condition) * (CONDITIONS - 1)

    conditions = ' '.join(
        f'conditionType{i}:ref:TeamDeckConditionType? values{i}a:int values{i}b:int values{i}c:int leastPlayer{i}:int'
        for i in range(1, CONDITIONS + 1)
    )
    return table(
        f'TID:id category:ref:TeamDeckFilter group:int uiGroup:int grade:ref:TeamDeckGrade name:text {conditions}',
        (row(deck, step) for deck in decks for step in deck.steps()),
    )


def effects(decks):
    """A rating is the mean of its two parts, so both rise."""

    def row(deck, step):
        grade = deck.lowest_grade + step
        return deck.id(step), *(grade * (rating in deck.raises) for rating in RATINGS for _ in range(2))

    parts = ' '.join(f'detailStats{rating.title()}{part}:int' for rating in RATINGS for part in (1, 2))
    return table(f'TID:ref:TeamDeckList {parts}', (row(deck, step) for deck in decks for step in deck.steps()))


def filters(league):
    entries = [
        (ALL, 'All decks', 0),
        (CLUBS, 'Clubs', 0),
        (CARDS, 'Cards', 0),
        *((200 + club['id'], club['name'], CLUBS) for club in league.clubs),
        (KINDS, 'By kind', CARDS),
        (LEVELS, 'Enhanced', CARDS),
    ]
    return table(
        'TID:id type:int name:text order:int parent:int',
        ((number, 0, name, order, parent) for order, (number, name, parent) in enumerate(entries)),
    )


def quick_decks(league):
    """The computer's teams could have the best grades. They bring what a young club has, to keep a match fair."""
    return table(
        'teamListID:ref:TeamList teamDeckTIDs1:ref:TeamDeckList? teamDeckTIDs2:ref:TeamDeckList? teamDeckTIDs3:ref:TeamDeckList? '
        'headcoachTID:int',
        ((team.id, club_deck(team.club).id(0), season_deck(team).id(0), 0, 0) for team in league.teams.values()),
    )


def tables(league):
    decks = all_decks(league)
    return {
        'TeamDeckList': deck_list(decks),
        'TeamDeckEffect': effects(decks),
        'TeamDeckFilter': filters(league),
        'QuickMatchTeamDeck': quick_decks(league),
    }

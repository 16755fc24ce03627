"""The years to come: who plays where, and who has the season of his life.

Everybody plays on cards that exist: in a good year on one that shows him at his best, otherwise on that of a usual season.
"""
from math import pi, sin
from random import Random

from club_tables import season_lineups
from league import AWARD, GREAT_DAY, SEASON, SEASONS, Team

FIRST = 2023  # the calendar of the first of them, in which the clubs are as their last seasons left them
COUNT = 12  # then it comes again
RISEN = 3  # of a club, besides the two who have the season of their lives
GIFTS_FOR_A_BAD_YEAR = 60  # so many points of them count as much as the depth of a wave


def form(person, year):
    """It rises and falls in waves, never twice alike."""
    chance = Random(f'career {person.id}')
    waves = [(chance.uniform(0.4, 1), chance.random(), turns) for turns in (2, 3, 5)]
    return sum(height * sin(2 * pi * (turns * year / COUNT + start)) for height, start, turns in waves)


def moves(league):
    """Places that change their men together: of one who comes for one who goes, or of those who are traded."""
    then, now = (league.people[season] for season in SEASONS)
    left = {place for place in then if then[place] is not now[place]}
    was_at = {person: place for place, person in then.items()}
    while left:
        move, place = [], min(left)
        while place in left:  # whom it takes in has left a place of his own, and so on
            left.remove(place)
            move.append(place)
            place = was_at.get(now[place])
        yield move


def people_of(league, year):
    """Those of the first season, and those of the second, each for half the time."""
    people = dict(league.people[SEASONS[0]])
    for move in moves(league):
        if (year + Random(f'move {move[0]}').randrange(COUNT)) % COUNT < COUNT // 2:
            people |= {place: league.people[SEASONS[1]][place] for place in move}
    return people


def rest(people, everybody, year):
    """Who has no club stands in for a man of his role who is hurt: in a bad year, and a star sooner than others."""
    free = [person for person in everybody if person not in people.values()]
    for stand_in in free:
        places = [place for place, person in people.items() if person.role == stand_in.role and person not in free]
        hurt = min(places, key=lambda place: form(people[place], year) - sum(people[place].gifts.values()) / GIFTS_FOR_A_BAD_YEAR)
        people[hurt] = stand_in


def editions(squad, year):
    """One starter and one hitter of a club have the season of their lives, and a few more are better than usual."""
    chosen = {}
    ranked = sorted(squad, key=lambda person: -form(person, year))
    for fits in (lambda person: person.role == 'SP', lambda person: not person.pitcher):
        chosen[next(filter(fits, ranked))] = GREAT_DAY
    for person in [person for person in ranked if person not in chosen][:RISEN]:
        chosen[person] = AWARD
    return chosen


def teams(league, cards, year, season):
    """Each club in that year, under the number that it had in that season."""
    people = people_of(league, year)
    rest(people, dict.fromkeys(card.person for card in cards), year)
    for club in league.clubs:
        squad = [person for place, person in people.items() if place[0] == club['id']]
        risen = editions(squad, year)
        yield Team(club, season, [best(cards, club, person, risen.get(person, SEASON)) for person in squad])


def best(cards, club, person, edition):
    own = [card for card in cards if card.person is person and card.edition == edition]
    return max(own, key=lambda card: (card.club == club['id'], card.overall))


def lineups(league, cards):
    """The table of each year but the first. The clubs of one season's numbers are half the time ahead of the others', for
    leagues take turns with them."""
    for year in range(1, COUNT):
        both = [teams(league, cards, year + turn * COUNT // 2, season) for turn, season in enumerate(reversed(SEASONS))]
        yield f'SeasonLineup{FIRST + year}', season_lineups([team for clubs in both for team in clubs])

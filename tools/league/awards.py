"""The two better cards that each player has of a season: for what he won, and for a day that nobody forgets."""
from dataclasses import replace
from random import Random

from league import AWARD, FIELD, GREAT_DAY
from ratings import BATTER_MAINS, DETAILS, PITCHER_MAINS


def winners(season, newcomers):
    """Each award with its card and the gifts it shows, the greatest first."""
    batters, pitchers, starters = season.batters(446), season.pitchers(), season.pitchers(130)

    def best(records, value):
        return max(records, key=lambda card: value(records[card]))

    def worth(card):
        record = season.records[card]
        if card.person.pitcher:
            return record.innings * max(0, 5.2 - record.era) / 9 + record.wins * 0.3
        return record.appearances * (record.on_base * 1.7 + record.slugging - 0.95) / 8 + record.steals * 0.1

    rookies = [card for card in season.records if card.person in newcomers]
    yield 'Player of the year', max(season.records, key=worth), ()
    yield 'Rookie of the year', max(rookies, key=worth), ()
    yield 'Batting title', best(batters, lambda r: r.average), ('contact',)
    yield 'Home run king', best(batters, lambda r: r.home_runs), ('power',)
    yield 'ERA title', min(starters, key=lambda card: starters[card].era), ('control',)
    yield 'Strikeout king', best(pitchers, lambda r: r.strikeouts), ('stuff',)
    yield 'Base thief', best(season.batters(), lambda r: r.steals), ('running', 'speed')
    yield 'Most saves', best(pitchers, lambda r: r.saves), ('mental',)
    yield 'Most wins', best(pitchers, lambda r: r.wins), ('stamina',)
    yield 'RBI king', best(batters, lambda r: r.rbi), ('power',)
    yield 'On-base title', best(batters, lambda r: r.on_base), ('eye',)
    yield 'Most holds', best(pitchers, lambda r: r.holds), ('recovery',)
    for role in FIELD:
        cards = [card for card in season.batters(300) if card.role == role]
        yield 'Golden glove', max(cards, key=lambda card: card.mains[4] + card.mains[5] / 2), ('defense', 'arm')


# What the greatest days of a season are remembered for, and the gift they show.
BATTER_DAYS = (
    ('Walk-off slam', 'power'),
    ('Three homers', 'power'),
    ('The cycle', 'contact'),
    ('Six for six', 'contact'),
    ('Stole home', 'running'),
    ('Opening night', 'contact'),
    ('The catch', 'defense'),
    ('Four walks', 'eye'),
)
STARTER_DAYS = (
    ('No-hitter', 'control'),
    ('Sixteen Ks', 'stuff'),
    ('Ninety pitches', 'stamina'),
    ('Opening night', 'mental'),
)
RELIEVER_DAYS = (('The last out', 'mental'), ('Nine in a row', 'stuff'), ('Out of the jam', 'control'))

# Everybody else has a day that at least his own club remembers.
BATTER_MOMENTS = (
    ('Five RBIs', 'power'),
    ('Pinch-hit homer', 'power'),
    ('Over the lights', 'power'),
    ('Five for five', 'contact'),
    ('Walk-off single', 'contact'),
    ('Four doubles', 'contact'),
    ('Ten-pitch walk', 'eye'),
    ('Bases-loaded walk', 'eye'),
    ('Inside the park', 'running'),
    ('Four steals', 'running'),
    ('Home from first', 'running'),
    ('Robbed a homer', 'defense'),
    ('Flat-out dive', 'defense'),
    ('Triple play', 'defense'),
    ('Out at the plate', 'arm'),
    ('Three assists', 'arm'),
)
STARTER_MOMENTS = (
    ('Two-hitter', 'control'),
    ('Not one walk', 'control'),
    ('Twelve Ks', 'stuff'),
    ('Complete game', 'stamina'),
    ('Ten innings', 'stamina'),
    ('Beat the champions', 'mental'),
)
RELIEVER_MOMENTS = (
    ('Nine pitches', 'control'),
    ('Six up and down', 'control'),
    ('Struck out five', 'stuff'),
    ('Side struck out', 'stuff'),
    ('Four-inning save', 'stamina'),
    ('Bases loaded', 'mental'),
    ('Won it in the 12th', 'mental'),
)

# Each club honours its best of a month. September belongs to the great awards.
MONTHS = ('April', 'May', 'June', 'July', 'August')
BATTER_HONOURS = (
    ('Slugger', 'power'),
    ('Bat', 'contact'),
    ('Eye', 'eye'),
    ('Legs', 'running'),
    ('Glove', 'defense'),
    ('Arm', 'arm'),
)
PITCHER_HONOURS = (('Painter', 'control'), ('Heat', 'stuff'), ('Engine', 'stamina'), ('Rock', 'mental'))


def shine(card, edition, title, gifts, least):
    """A better card of the same season, of at least that overall."""
    least += 7 if edition == GREAT_DAY else 0
    points = max(5 if edition == AWARD else 8, least - card.overall)
    mains = PITCHER_MAINS + ['recovery'] if card.person.pitcher else BATTER_MAINS + ['speed']
    gains = {gift: points + (5 if gift in gifts else 0) for gift in mains}
    return replace(card, edition=edition, title=title, gains=gains)


def of_a_star(card):
    """No weak one of its grade."""
    return Random(card.id).randint(77, 80)


def of_anybody(card):
    """The better he was all year, the better at his best: from 75 for the last man of the bench to 81."""
    return round(81 - 0.2 * max(0, 76 - card.overall))


def story(card, stories, told, chance):
    """One that suits him, and that nobody has told yet. A story has its title and the gift it shows."""
    mains = dict(zip(DETAILS[::2], card.mains))
    title, gift = max(stories, key=lambda each: mains[each[1]] + chance.uniform(0, 9) - 100 * (each[0] in told))
    told.add(title)
    return title, (gift,)


def award_cards(season, newcomers, teams):
    """For the greatest that a player won, or for his month."""
    won = {}
    for title, card, gifts in winners(season, newcomers):
        won.setdefault(card.person, shine(card, AWARD, title, gifts, of_a_star(card)))
    cards = list(won.values())
    for team in teams:
        chance, told = Random(f'honours {team.id}'), set()
        for card in team.cards:
            if card.person not in won:
                kinds = PITCHER_HONOURS if card.person.pitcher else BATTER_HONOURS
                honours = [(f'{kind} of {month}', gift) for month in MONTHS for kind, gift in kinds]
                cards.append(shine(card, AWARD, *story(card, honours, told, chance), of_anybody(card)))
    return cards, set(won)


def great_days(teams, winners):
    """Of one in each club the whole league speaks, and never in the same words. He has won no award."""
    cards, told = [], set()
    for team in teams:
        chance = Random(f'great day {team.id}')
        known = sorted(team.order + team.pitchers[:5] + team.pitchers[10:], key=lambda card: -card.overall)
        star = chance.choice([card for card in known if card.person not in winners][:4])
        days = {'SP': STARTER_DAYS, 'CP': RELIEVER_DAYS}.get(star.role, BATTER_DAYS)
        cards.append(shine(star, GREAT_DAY, *story(star, days, told, chance), of_a_star(star)))
        told_at_home = set()
        for card in team.cards:
            if card is not star:
                moments = {'SP': STARTER_MOMENTS, 'RP': RELIEVER_MOMENTS, 'CP': RELIEVER_MOMENTS}
                moment = story(card, moments.get(card.role, BATTER_MOMENTS), told_at_home, chance)
                cards.append(shine(card, GREAT_DAY, *moment, of_anybody(card)))
    return cards

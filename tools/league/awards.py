"""The cards beside those of the season: who won what, and days that nobody forgets."""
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


# What a great day is remembered for, and the gift it shows.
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


def shine(card, edition, title, gifts):
    """A better card of the same season, and no weak one of its grade."""
    least = Random(card.id).randint(77, 80) + (7 if edition == GREAT_DAY else 0)
    points = max(5 if edition == AWARD else 8, least - card.overall)
    mains = PITCHER_MAINS + ['recovery'] if card.person.pitcher else BATTER_MAINS + ['speed']
    gains = {gift: points + (5 if gift in gifts else 0) for gift in mains}
    return replace(card, edition=edition, title=title, gains=gains)


def award_cards(season, newcomers):
    """One card a player, for the greatest he won."""
    cards = {}
    for title, card, gifts in winners(season, newcomers):
        if card.person not in cards:
            cards[card.person] = shine(card, AWARD, title, gifts)
    return list(cards.values())


def great_days(teams, taken):
    """Every club has one a season, and the stories differ."""
    cards, told = [], set()
    for team in teams:
        chance = Random(f'great day {team.id}')
        known = sorted(team.order + team.pitchers[:5] + team.pitchers[10:], key=lambda card: -card.overall)
        card = chance.choice([card for card in known if card.person not in taken][:4])
        days = {'SP': STARTER_DAYS, 'CP': RELIEVER_DAYS}.get(card.role, BATTER_DAYS)
        mains = dict(zip(DETAILS[::2], card.mains))
        title, gift = max(days, key=lambda day: mains[day[1]] + chance.uniform(0, 9) - 100 * (day[0] in told))
        told.add(title)
        cards.append(shine(card, GREAT_DAY, title, (gift,)))
    return cards

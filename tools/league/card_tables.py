"""The tables that have a row for every card."""
from random import Random

from habits import tendencies
from league import GREAT_DAY, SEASON, SEASONS
from photos import place
from pitches import slots
from ratings import DETAILS
from records import Batting
from table import POSITIONS, cell, table
from words import description

CLASSES = {1: 101, 2: 101, 3: 201, 4: 201, 5: 202, 6: 203, 7: 101}  # of PlayerDefineClass, by kind


def players(league, cards):
    numbers = {card.id: number for team in league.teams.values() for card, number in team.numbers.items()}

    def row(card):
        person = card.person
        return (
            card.id,
            1 if card.edition == SEASON else 2,
            CLASSES[card.kind],
            card.kind,
            person.id,
            card.year,
            card.club,
            card.year * 100 + card.club,
            person.name,
            numbers[card.id - card.edition],
            POSITIONS.get(card.role, card.role),
            f'{person.throws}T{person.bats}H',
            f'{person.throws}_{person.arm.title()}',
            person.race,
            person.skin,
            *tendencies(card),
            *place(card),
            card.club,
            0,
            condition(person),
            person.last.upper(),
            card.title,
        )

    return table(
        'cardTID:id cardGroupTID:int cardClassTID:ref:PlayerDefineClass cardKindTID:ref:PlayerDefineKind '
        'playerTID:ref:StringPlayer year:int teamGroupTID:ref:TeamGroup teamTID:ref:TeamList name:text backNO:int '
        'mainposition:enum hithand:enum throwhand:enum race:int skin:int tendency1:ref:PlayerDefineTendency? '
        'tendency2:ref:PlayerDefineTendency? tendency3:ref:PlayerDefineTendency? photo:text photoPath:text '
        'emblem:sprite:TeamMark64 partsTID:int conditionTID:ref:PlayerCondition backName:text titleName:text',
        map(row, cards),
    )


def condition(person):
    """The good and bad days of his weeks; the first three rows of PlayerCondition are the most usual."""
    return Random(f'condition {person.id}').choices(range(1, 11), (20, 14, 14, 9, 9, 9, 8, 8, 5, 4))[0]


def ratings(cards):
    def row(card):
        pairs = zip(card.mains, card.details[::2], card.details[1::2])
        return card.id, 0, 0, card.overall, *(rating for three in pairs for rating in three), card.details[20]

    details = ' '.join(f'{gift}:int {gift}1:int {gift}2:int' for gift in dict.fromkeys(DETAILS[:16:2]))
    return table(
        f'cardTID:id unused1:int unused2:int overall:int {details} '
        'stamina:int pitchLimit:int recovery:int mental:int mental1:int mental2:int speed:int',
        map(row, cards),
    )


def pitches(cards):
    def row(card):
        return card.id, *(cell for pitch in slots(card) for cell in pitch[:3])

    columns = ' '.join(
        f'pitchTID{i}:ref:PlayerDefinePitch? statsMovement{i}:int statsVelocity{i}:int' for i in range(1, 9)
    )
    return table(f'cardTID:id {columns}', map(row, cards))


def positions(cards):
    fields = 'C 1B 2B 3B SS LF CF RF SP RP CP'.split()
    rows = ((card.id, *(card.positions.get(field, 0) for field in fields)) for card in cards)
    return table('TID:id ' + ' '.join(f'position{field}:int' for field in fields), rows)


def scouting(cards, report, key, areas, pitches):
    areas = ' '.join(f'{areas}{i}:int' for i in range(1, 14))
    pitches = ' '.join(f'{pitches}{i}:int' for i in range(1, 9))
    return table(f'{key}:id {areas} {pitches}', ((card.id, *report(card)) for card in cards))


def can_grow(cards):
    """The card of a season grows into one of the two better ones, and the good one into the best."""
    rows = ((card.id, card.edition != GREAT_DAY) for card in cards)
    return table('cardTID:id isAbleUpgrade:bool', rows)


TRAININGS = {1: 6, 2: 8, 3: 12, 4: 16, 5: 24, 6: 60}  # that a card takes, by kind
CURVES = {1: 1, 2: 1, 3: 2, 4: 2, 5: 3, 6: 4}  # what experience each needs: a row of PlayerExp.csv


def club_life(cards):
    """Better cards are worth more, take more training and learn skills more easily. Youngsters can go to the farm."""

    def row(card):
        kind = card.kind
        skills = min(100, 55 + 9 * kind), 10 + 11 * kind, 4 * kind
        return card.id, CURVES[kind], 20 * 2 ** (kind - 1), TRAININGS[kind], *skills, int(card.age <= 23)

    return table(
        'cardTID:id expTID:ref:PlayerExp getTP:int maxTrainingCount:int skillSlotPer1:int skillSlotPer2:int '
        'skillSlotPer3:int '
        'isFarm:int',
        map(row, cards),
    )


def real_records(cards, record_of):
    def row(card):
        record = record_of(card)
        if isinstance(record, Batting):
            numbers = {
                'AB': record.at_bats,
                'AVG': f'{record.average:.3f}',
                'HIT': record.hits,
                'RBI': record.rbi,
                'HOMERUN': record.home_runs,
                'SB': record.steals,
                'Balls': record.walks,
                'Runs': record.runs,
                'OBP': f'{record.on_base:.3f}',
                'SLG': f'{record.slugging:.3f}',
                'GAME': record.games,
            }
        else:
            numbers = {
                'ERA': f'{record.era:.2f}',
                'OUT': f'{record.innings:.3f}',
                'WIN': record.wins,
                'LOSE': record.losses,
                'SAVE': record.saves,
                'SO': record.strikeouts,
                'HOLD': record.holds,
                'P_Balls': record.walks,
                'WHIP': f'{record.whip:.2f}',
                'GAME': record.games,
                'OBA': f'{record.average_against:.3f}',
            }
        numbers['BSD'] = record.walks + record.hit_by_pitch
        return card.id, *(numbers.get(name, 0) for name in names)

    names = (
        'AB AVG HIT RBI HOMERUN SB Balls Runs OBP SLG ERA OUT WIN LOSE SAVE SO HOLD P_Balls WHIP GAME BSD OBA'.split()
    )
    return table('cardTID:id ' + ' '.join(f'{name}:float' for name in names), map(row, cards))


def texts(cards, record_of, clubs):
    """What is written on the back of each card: the text with the card's number."""
    first_club = {card.person: card.club for card in cards if card.year == SEASONS[0]}
    club_names = {club['id']: club['name'] for club in clubs}

    def row(card):
        before = first_club.get(card.person, card.club)
        moved = card.year != SEASONS[0] and before != card.club
        return card.id, cell(description(card, record_of(card), club_names[before] if moved else ''))

    return map(row, cards)


def names(cards):
    people = {card.person.id: card.person.name for card in cards}
    return table('stringID:id szString:text', sorted(people.items()))

"""How good a player is: his gifts, what age makes of them, and the ratings on his card."""
from random import Random

# The 21 ratings of a card in the order of the game, by the gift they come from. Two of them make one main rating.
DETAILS = (
    'contact contact power power eye eye running running defense defense arm arm '
    'control control stuff stuff stamina recovery mental mental speed'
).split()
BATTER_MAINS = 'contact power eye running defense arm'.split()
PITCHER_MAINS = 'control stuff stamina mental defense arm'.split()

# An ordinary regular of each role at his best.
ROLES = {
    #     contact power eye running defense arm speed
    'C': (61, 63, 61, 45, 73, 79, 43),
    '1B': (70, 79, 69, 47, 63, 56, 46),
    '2B': (69, 54, 64, 70, 75, 63, 72),
    '3B': (67, 71, 64, 56, 71, 77, 58),
    'SS': (65, 52, 60, 72, 81, 78, 75),
    'LF': (71, 72, 67, 62, 60, 59, 66),
    'CF': (68, 60, 62, 78, 78, 70, 82),
    'RF': (69, 74, 65, 61, 66, 80, 66),
    'DH': (72, 83, 72, 44, 50, 52, 43),
    #     control stuff stamina recovery mental defense arm
    'SP': (70, 67, 90, 64, 68, 63, 67),
    'RP': (66, 72, 50, 82, 65, 62, 67),
    'CP': (69, 84, 46, 84, 79, 62, 70),
}
BATTER_GIFTS = 'contact power eye running defense arm speed'.split()
PITCHER_GIFTS = 'control stuff stamina recovery mental defense arm'.split()
PITCHERS = ('SP', 'RP', 'CP')

# What a gift is worth at an age, as the ages and the points they add or take.
AGEING = {
    'contact': ((19, -10), (23, -4), (26, 0), (31, 1), (35, -5), (40, -13)),
    'power': ((19, -12), (23, -5), (27, 0), (32, 0), (36, -6), (40, -13)),
    'eye': ((19, -11), (24, -4), (28, 0), (33, 3), (40, 1)),
    'running': ((19, -6), (25, 0), (30, 1), (35, -6), (40, -15)),
    'speed': ((19, 2), (24, 2), (28, 0), (33, -7), (40, -19)),
    'defense': ((19, -6), (24, 0), (29, 1), (34, -5), (40, -13)),
    'arm': ((19, 0), (30, 0), (36, -6), (40, -11)),
    'control': ((19, -12), (23, -6), (27, 0), (33, 4), (40, 2)),
    'stuff': ((19, -3), (23, 0), (28, 0), (33, -5), (40, -15)),
    'stamina': ((19, -8), (24, -1), (30, 0), (36, -8), (40, -14)),
    'recovery': ((19, 2), (27, 0), (33, -5), (40, -14)),
    'mental': ((19, -10), (25, -3), (30, 0), (36, 5), (40, 5)),
}


def is_pitcher(role):
    return role in PITCHERS


def aged(gift, age):
    """Between two ages of the table the points change evenly."""
    knots = AGEING[gift]
    for (young, before), (old, after) in zip(knots, knots[1:]):
        if age <= old:
            return before + (after - before) * (max(age, young) - young) / (old - young)
    return knots[-1][1]


def gifts_of(role, quality, plays, chance: Random):
    """What a player is born and trained for. `quality` lifts all of it, `plays` is what his club looks for."""
    names = PITCHER_GIFTS if is_pitcher(role) else BATTER_GIFTS
    gifts = {}
    for name, usual in zip(names, ROLES[role]):
        lift = quality * (0.6 if name in ('speed', 'running', 'stamina', 'recovery', 'arm', 'defense') else 1.1)
        gifts[name] = usual + lift + chance.gauss(0, 5.5) + plays.get(name, 0)
    others = BATTER_GIFTS if is_pitcher(role) else PITCHER_GIFTS
    for name in others:  # a batter on the mound, a pitcher at the plate
        gifts.setdefault(name, chance.gauss(40, 5))
    return gifts


def rated(value):
    """From 40 to 99. The best are never far apart: above 86 a point counts half."""
    return round(min(99, max(40, value if value < 86 else 86 + (value - 86) / 2)))


def details_of(person, year, gains):
    """His 21 ratings in a season: each pair leans to one side, as he always did, and a year is better or worse."""
    lean, form = Random(f'lean {person.id}'), Random(f'form {person.id} {year}')
    season = form.gauss(0, 2)
    age = year - person.born
    ratings = []
    for index, gift in enumerate(DETAILS):
        if index % 2 == 0:
            side = lean.gauss(0, 3.5)
        value = person.gifts[gift] + aged(gift, age) + season + form.gauss(0, 1.2) + gains.get(gift, 0)
        ratings.append(rated(value + (side if index % 2 == 0 else -side) * (gift != 'speed')))
    return ratings


def mains_of(details):
    return [(details[i] + details[i + 1]) // 2 for i in range(0, 20, 2)]


def overall_of(details, pitcher):
    """The mean that the game makes of a card."""
    contact, power, eye, running, defense, arm, control, stuff, stamina, mental = mains_of(details)
    if pitcher:
        return (control + stuff + stamina + mental + defense + arm) // 6
    return (contact + power + eye + running + defense + arm) // 6

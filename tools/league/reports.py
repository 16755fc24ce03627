"""What scouts know: where a batter hits, where a pitcher throws. Areas 1 to 9 are the strike zone, row by row from the
upper left as the catcher sees it; 10 to 13 are the corners around it."""
from random import Random

import practice
from pitches import FASTBALL_SLOTS, slots

CORNERS = ((-0.4, -0.4), (2.4, -0.4), (-0.4, 2.4), (2.4, 2.4))
PLACES = [(column, row) for row in range(3) for column in range(3)] + list(CORNERS)


def batter(card):
    """His average in percent by area, then against a pitcher's pitches: the fastball, then what breaks."""
    if card.person.pitcher:
        return [8] * 9 + [3] * 4 + [8] * 8
    chance = Random(f'zones {card.person.id}')
    contact, power, eye = card.mains[:3]
    average = 27 + (contact - 68) * 0.28
    inside = -0.7 if card.person.bats == 'R' else 0.7  # power hitters pull what comes inside
    x = 1 + chance.gauss(0, 0.6) + inside * (power - 60) / 40
    y = 1 + chance.gauss(0.1, 0.6)
    areas = []
    for place, (column, row) in enumerate(PLACES):
        far = ((column - x) ** 2 + (row - y) ** 2) ** 0.5
        value = average + 9 - 7.5 * far + chance.gauss(0, 1.2)
        areas.append(value if place < 9 else value * 0.55 + (eye - 65) * 0.1)
    breaking = (card.details[4] - 66) * 0.2  # who reads pitches isn't fooled by them
    pitches = [
        average + (2 - breaking / 2 if slot in FASTBALL_SLOTS else breaking - 2 + chance.gauss(0, 2.5))
        for slot in range(8)
    ]
    return [max(3, round(value)) for value in areas + pitches]


def pitcher(card):
    """How often in percent he aims at each area, of strikes and of balls, and how often he throws each pitch."""
    if not card.person.pitcher:
        return [0] * 21
    usage = [share for _, _, _, share in slots(card)]
    if card.kind == practice.KIND:
        return practice.AIMS + usage
    chance = Random(f'aims {card.person.id}')
    control = card.mains[6]
    high = chance.gauss((card.details[14] - card.details[15]) / 30, 0.4)  # a fastball goes high, the rest low
    side = chance.gauss(0, 0.35)
    weights = []
    for column, row in PLACES:
        edge = abs(column - 1) + abs(row - 1)
        weight = 1 + edge * (control - 45) / 45 + high * (1 - row) * 0.5 + side * (column - 1)
        weights.append(max(0.15, weight))
    return percent(weights[:9]) + percent(weights[9:]) + usage


def percent(weights):
    return [round(100 * weight / sum(weights)) for weight in weights]

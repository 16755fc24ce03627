"""What is written on the back of a card."""
from random import Random

from records import Batting

STRONG = {
    'contact': (
        'Puts everything in play.',
        'Finds a gap wherever there is one.',
        'Has not swung and missed since spring.',
    ),
    'power': (
        'Hits them where nobody sits.',
        'Outfielders take a step back, then another.',
        'Owes the club four windows.',
    ),
    'eye': (
        'Knows the zone better than the umpire.',
        'Never helps a pitcher.',
        'Makes them throw eight pitches, then nine.',
    ),
    'running': ('Gone before the catcher looks up.', 'Turns singles into trouble.', 'Steals bases and the show.'),
    'defense': (
        'Nothing gets past him twice.',
        'Makes the hard ones look dull.',
        'His glove has never been seen to drop a ball.',
    ),
    'arm': (
        'Throws strikes from the warning track.',
        'Runners stop when he has the ball.',
        'An arm that third-base coaches fear.',
    ),
    'control': (
        'Paints corners, never walls.',
        'Hits the glove with his eyes closed.',
        'Walks nobody, not even his dog.',
    ),
    'stuff': ('Batters hear it before they see it.', 'His fastball leaves marks.', 'Breaks bats and hearts.'),
    'stamina': ('Finishes what he starts.', 'Still fresh in the eighth.', 'Would pitch both games if they let him.'),
    'mental': ('Calm with the bases full.', 'Has never been seen to hurry.', 'Sleeps well before big games.'),
}
WEAK = {
    'contact': ('Strikes out in style.', 'Misses with great conviction.'),
    'power': ('His last home run hangs framed at home.', 'The fence is safe.'),
    'eye': ('Swings first and asks later.', 'Has never met a pitch that he disliked.'),
    'running': ('Runs as if first base were uphill.', 'Times himself with a calendar.'),
    'defense': ('Better with a bat than with a glove.', 'Ground balls still surprise him.'),
    'arm': ('Throws on the second hop.', 'Runners like his arm.'),
    'control': ('Keeps batters, catchers and umpires awake.', 'Nobody digs in against him. Nobody dares.'),
    'stuff': ('Gets them out by thinking.', 'Slow, slower, and then the curve.'),
    'stamina': ('Three innings, then a rest.', 'Looks to the dugout early.'),
    'mental': ('Talks to the ball when it gets tight.', 'Counts the runners twice.'),
}
BATTING = 'contact power eye running defense arm'.split()
PITCHING = 'control stuff stamina mental'.split()


def numbers(record, year):
    if isinstance(record, Batting):
        more = ''
        if record.home_runs >= 10:
            more = f' with {record.home_runs} home runs'
        elif record.steals >= 10:
            more = f' and stole {record.steals} bases'
        return f'Hit {record.average:.3f}{more} in {year}.'.replace(' 0.', ' .')
    if record.saves > 9:
        return f'Saved {record.saves} games in {year}.'
    return f'Went {record.wins}-{record.losses} with an ERA of {record.era:.2f} in {year}.'


def description(card, record, came_from):
    """What he is known for, where he falls short or whence he came, and his year."""
    chance = Random(f'words {card.id}')
    names = PITCHING if card.person.pitcher else BATTING
    mains = card.mains[6:10] if card.person.pitcher else card.mains[:6]
    usual = (70, 70, 74 if card.role == 'SP' else 63, 70) if card.person.pitcher else (68, 65, 65, 62, 69, 71)
    above = {name: rating - mean for name, rating, mean in zip(names, mains, usual)}
    best, worst = max(above, key=above.get), min(above, key=above.get)
    words = [chance.choice(STRONG[best])]
    if came_from:
        words.append(f'Came from the {came_from}.')
    elif above[worst] < -6:
        words.append(chance.choice(WEAK[worst]))
    elif card.age <= 21:
        words.append(f'Only {card.age}.')
    elif card.age >= 36:
        words.append(f'Still here at {card.age}.')
    return ' '.join(words + [numbers(record, card.year)])

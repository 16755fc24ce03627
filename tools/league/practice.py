"""Who throws in the practice: a coach of the home club, whom nobody meets anywhere else."""
from league import Card
from people import Person

HOST = 201903
KIND = 7  # of PlayerDefineKind: no pack has it, and nobody can buy, trade or scout it


def coach(league):
    team = league.teams[HOST]
    gifts = {'control': 76, 'stuff': 60, 'stamina': 95, 'recovery': 90, 'mental': 20, 'defense': 60, 'arm': 70}
    gifts |= dict.fromkeys('contact power eye running speed'.split(), 40)
    person = Person(1998, 'Gus', 'Oldfield', 2, 2, 1968, 'SP', 'R', 'over', 'R', gifts)
    card = Card(person, team.year, team.club['id'])
    card.kind = KIND
    team.numbers[card] = 70
    return card


# Down the middle
AIMS = [0, 10, 0, 10, 60, 10, 0, 10, 0] + [0] * 4

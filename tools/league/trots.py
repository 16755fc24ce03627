"""How the best bat of each club comes home after a home run."""
from pathlib import Path

from club_tables import best_bats

CUTS = Path(__file__).resolve().parents[2] / 'content/tables/IngameDirectionCondition.csv'
ON_THE_WAY = 'trot-wings', 'trot-salute', 'trot-heart', 'trot-humble', 'trot-fists'
AT_THE_PLATE = 'plate-point', 'plate-fists', 'plate-clap'
OWN_VARIANTS = 100  # of a cut, each with the club's number
NEARLY_ALWAYS = 9900  # times as often as every other cut together


def cuts(league):
    """More rows of the table of cuts, each like the first that it has of that kind."""
    head, types, *rows = (line.split(',') for line in CUTS.read_text().splitlines())
    lines = [head, types]

    def add(kind, club, person, motion):
        """The first of that kind's rows is his; the others are his team-mates'."""
        cut = [dict(zip(head, row)) for row in rows if row[0] == kind]
        variant = [row for row in cut if row['directionLink'] == cut[0]['directionLink']]
        variant[0] |= {'hasPlayerSpecialDirection': 1, 'specialPlayerTID': person.id}
        variant[0] |= {'motion': motion, 'probability': NEARLY_ALWAYS}
        lines.extend((row | {'directionLink': OWN_VARIANTS + club}).values() for row in variant)

    for number, (club, card) in enumerate(sorted(best_bats(league).items())):
        add('HomeRun_base1', club, card.person, ON_THE_WAY[number % len(ON_THE_WAY)])
        add('HomeRun_Score1', club, card.person, AT_THE_PLATE[number % len(AT_THE_PLATE)])
    return '\n'.join(','.join(map(str, line)) for line in lines) + '\n'

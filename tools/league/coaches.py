"""The head coaches: one of each grade for each club, and two who have worked everywhere. What they teach, what they
cost and how they look."""
from random import Random

from photos import GRID, SETTINGS, document, portrait
from table import table

GRADES = range(1, 6)
KNOW_EVERYBODY = {4: 8, 5: 3}  # by grade, the club that he comes from: he helps every player alike
WEEK, DAY = 7 * 86400, 86400
# Rows of MyClubLineupDefine.csv
BATTERS, NINE, TOP, HEART, BOTTOM, BENCH, PITCHERS, STARTERS, RELIEVERS, CLOSER = range(1, 11)
CONTACT, POWER, EYE, RUNNING, FIELDING, THROWING, CONTROL, STUFF, STAMINA, COMPOSURE = range(10)

# A school: whom it reaches first, and what it teaches first to batters and to pitchers.
SCHOOLS = (
    ((HEART, STARTERS, TOP, RELIEVERS, BOTTOM), (POWER, CONTACT, EYE), (STUFF, STAMINA, CONTROL)),
    ((TOP, RELIEVERS, BOTTOM, STARTERS, HEART), (CONTACT, RUNNING, EYE), (CONTROL, COMPOSURE, STUFF)),
    ((STARTERS, BOTTOM, CLOSER, HEART, TOP), (FIELDING, THROWING, CONTACT), (STAMINA, CONTROL, STUFF)),
    ((RELIEVERS, HEART, CLOSER, TOP, STARTERS), (EYE, POWER, CONTACT), (COMPOSURE, STUFF, CONTROL)),
)
# By grade: how many groups he reaches and what he adds to the ratings of his school; in his club, and in others.
OWN = {1: (2, (2,)), 2: (3, (2, 1)), 3: (4, (3, 2)), 4: (5, (3, 3, 2)), 5: (5, (5, 4, 3))}
OTHERS = {1: (2, (1,)), 2: (2, (1, 1)), 3: (3, (2, 1)), 4: (4, (2, 2, 1)), 5: (5, (3, 3, 2))}
EVERYBODY = {4: (5, (3, 2, 2)), 5: (5, (4, 3, 3))}  # of the two who have worked everywhere


def hire(league):
    def coach(chance, knows, club, grade):
        first, last, _, skin = league.names.give(chance)
        return {
            'id': knows * 10 + grade,
            'knows': knows,
            'club': club,
            'grade': grade,
            'name': f'{first} {last}',
            'skin': skin,
            'school': SCHOOLS[(club + grade) % len(SCHOOLS)],
        }

    chance = Random('coaches who know everybody')
    yield from (coach(chance, 0, club, grade) for grade, club in KNOW_EVERYBODY.items())
    chance = Random('coaches')
    yield from (coach(chance, club['id'], club['id'], grade) for club in league.clubs for grade in GRADES)


def lessons(coach):
    """The number of each of his two effects, with its targets and its detail ratings."""
    groups, *taught = coach['school']
    effects = (OWN, OTHERS) if coach['knows'] else (EVERYBODY, EVERYBODY)
    for number, (reach, gains) in enumerate((effect[coach['grade']] for effect in effects), 1):
        details = [0] * 21
        for ratings in taught:
            for rating, gain in zip(ratings, gains):
                details[2 * rating] = details[2 * rating + 1] = gain
        yield number, [*groups[:reach], *[-1] * (5 - reach)], details


def costs():
    """The first draw is free. Renewals and draws of the same grade cost more for better coaches."""
    rows = [('Recruit', 0, 1, 'Gold', 0, WEEK), ('Recruit', 0, 2, 'Gold', 3000, WEEK)]
    rows += [('Change', 0, step, 'Gold', price, WEEK) for step, price in enumerate((3000, 3500, 4000), 1)]
    rows += [('RecruitTicket', 0, 1, 'Gold', 1, WEEK)]
    for grade in GRADES:
        rows += [('GradeHolding', grade, 1, 'Cash', 5 + 5 * grade * grade, WEEK)]
        for days, gold, tickets in ((7, 1000, 1), (15, 2000, 2), (30, 3600, 3)):
            rows += [('Contract', grade, 1, 'Gold', gold * (grade + 1), days * DAY)]
            rows += [('ContractTicket', grade, 1, 'Gold', tickets, days * DAY)]
    return table(
        'TID:id recrruitType:enum grade:int recruitStep:int costType:enum costValue:int expireTime:int',
        ((number, *row) for number, row in enumerate(rows, 1)),
    )


def files(league):
    coaches = list(hire(league))
    year = max(team.year for team in league.teams.values())
    made = {
        'MyClubHeadCoachKind': table(
            'TID:id year:int grade:ref:MyClubHeadCoachGrade teamGroupTID:ref:TeamGroup? name:text preferID:int '
            'dispreferID:int imageHeadCoach:text imageHeadCoachPath:text imageTeamBg:sprite:HeadCoachCard '
            'teamTID:ref:TeamList',
            (
                (c['id'], year, c['grade'], c['knows'], c['name'], 1, 2, c['id'], 'League', f'club-{c["club"]}', year * 100 + c['club'])
                for c in coaches
            ),
        ),
        'MyClubHeadCoachEffect': table(
            'headCoachTID:id preferID:id '
            + ''.join(f'targets{i}:ref:MyClubLineupDefine? ' for i in range(5))
            + 'addStatID:ref:MyClubHeadCoachStat',
            ((c['id'], number, *targets, c['id'] * 10 + number) for c in coaches for number, targets, _ in lessons(c)),
        ),
        'MyClubHeadCoachStat': table(
            'tID:id ' + ' '.join(f'addStat{i}:int' for i in range(21)),
            ((c['id'] * 10 + number, *details) for c in coaches for number, _, details in lessons(c)),
        ),
        'MyClubHeadCoachCost': costs(),
    }
    drawn = {f'tables/{name}.csv': text for name, text in made.items()} | {'art/Coach/League/atlas.json': SETTINGS}
    for c in coaches:
        looks = {'person': 9000 + c['id'], 'club': c['club'], 'age': 33 + 5 * c['grade'], 'skin': c['skin']}
        drawing = portrait(looks | {'coach': True, 'eyeBlack': False})
        drawn[f'art/Coach/League/{c["id"]}.svg'] = document(240, 260, drawing, box=GRID)
    return drawn

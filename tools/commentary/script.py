"""Reads script.txt."""
import json
import re
from dataclasses import dataclass, field
from pathlib import Path

HERE = Path(__file__).resolve().parent
CLUBS = json.loads((HERE.parents[1] / 'content/league/clubs.json').read_text())
FIRST_GROUND, FIRST_CHAMPION = 200000, 35  # a club's id is added
RUNS = 'nothing one two three four five six seven eight nine ten'.split()
SILENCE = '...'
PAIRS = 1, 2, 3  # of commentators: the rows of CommentatorType.csv


@dataclass
class Line:
    kind: str
    param: int
    text: str
    once: bool

    @property
    def name(self):
        """Of its recordings."""
        return '_'.join(re.findall('[a-z]+', self.text.lower().replace("'", ''))) or 'Silence'


@dataclass
class Group:
    id: int
    speaker: str
    pause: float
    once: bool
    situation: str
    lines: list = field(default_factory=list)


@dataclass
class Situation:
    name: str
    priority: int
    groups: list = field(default_factory=list)


def scores(word):
    for away in range(len(RUNS)):
        for home in range(len(RUNS)):
            if away + home and word == ('visitors' if away > home else 'home' if home > away else 'level'):
                yield away * 100 + home, {'high': RUNS[max(away, home)], 'low': RUNS[min(away, home)]}


def parameters(kind, word):
    """The numbers that a word stands for, each with what it fills into the text."""
    if kind == 'Score':
        return list(scores(word))
    if word in ('grounds', 'champions'):
        first = FIRST_GROUND if word == 'grounds' else FIRST_CHAMPION
        return [(first + club['id'], {'club': club['name'], 'ground': club['ground']['name']}) for club in CLUBS]
    first, _, last = word.partition('-')
    if kind == 'BallCount':
        return [(int(last) * 4 + int(first) - 1, {})]
    return [(number, {}) for number in range(int(first), int(last or first) + 1)]


class Script:
    def __init__(self, file=HERE / 'script.txt'):
        self.situations, self.groups, self.named = [], [], {}
        for number, text in enumerate(file.read_text().splitlines(), 1):
            try:
                if text.strip() and not text.startswith('#'):
                    self.read(text)
            except (ValueError, LookupError) as error:
                raise SystemExit(f'{file}:{number}: this line can\'t be read ({error!r})')

        self.lines = {}  # who says each, and as what it is written
        for group in self.groups:
            for line in group.lines:
                said = group.speaker, line.text
                if line.text != SILENCE and self.lines.setdefault(line.name, said) != said:
                    raise SystemExit(f'"{line.text}" has the same words as another line. Change one of them.')

    def read(self, text):
        word, *rest = text.replace(':', ' : ', 1).split()
        if word == 'situation':
            self.situations.append(Situation(rest[0], int(rest[1])))
        elif word == 'use':
            self.situations[-1].groups.append(self.named[rest[0]])
        elif word == 'group':
            self.begin_group(rest[: rest.index(':')], *rest[rest.index(':') + 1 :])
        else:
            self.add_lines(*(part.strip() for part in text.split('|')))

    def begin_group(self, name, speaker, pause, once=None):
        if speaker not in ('caster', 'analyst') or once not in (None, 'once'):
            raise ValueError('a group is a caster\'s or an analyst\'s, with a pause and perhaps "once"')
        situation = 'None' if name else self.situations[-1].name
        group = Group(len(self.groups) + 1, speaker, float(pause), bool(once), situation)
        self.groups.append(group)
        if name:
            self.named[name[0]] = group
        else:
            self.situations[-1].groups.append(group)

    def add_lines(self, condition, *texts):
        group, words = self.groups[-1], condition.split()
        once = words[0] == 'once'
        kind, *words = words[once:]
        if not texts:
            raise ValueError('nothing is said')
        for word in words or ['0']:
            for param, fill in parameters(kind, word):
                group.lines += [Line(kind, param, text.format(**fill), once or group.once) for text in texts]

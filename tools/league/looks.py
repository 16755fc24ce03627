"""What a card's player looks like on the field: as on its portrait, and in the same gear all his life."""
import sys
from pathlib import Path
from random import Random

from league import SEASON
from photos import sitter
from table import table

sys.path.append(str(Path(__file__).resolve().parents[1] / 'players'))
import wardrobe  # noqa: E402
from faces import HAIRS, IRISES  # noqa: E402
from portraits import extras_of, face_of  # noqa: E402

HAIR_NAMES = {colour: name for name, colour in HAIRS.items()}

# Motions of one's own: who has them in AnimatorMotion.csv. An arm from the side or from below is one already.
STANCES = 'B_Open', 'B_Closed', 'B_Crouch', 'B_Tall', 'B_HandsUp', 'B_OnShoulder'
DELIVERIES = 'P_HighKick', 'P_Twist', 'P_Quick', 'P_Drive', 'P_Glove'
STAR = 70  # from that overall on somebody is known by how he stands


def _scale(person, chance):
    """Catchers are never fat: their gear has one size."""
    heavy = {'DH': (3, 3, 4), '1B': (4, 2, 4), 'C': (4, 0, 6), 'SS': (9, 0, 1), '2B': (9, 0, 1), 'CF': (9, 0, 1)}
    build = chance.choices(wardrobe.BUILDS, heavy.get(person.role, (7, 1, 2)))[0]
    height = chance.triangular(174, 196, 188 if person.pitcher else 183)
    return wardrobe.scale(build, 2 * round(height / 2))


def _motions(person, stars):
    """The folder and name of his stance as a lefty and as a righty, then of his delivery."""
    chance = Random(f'motion {person.id}')
    if person not in stars and chance.random() > 0.25 or person.arm != 'over':
        return [''] * 6
    if person.pitcher:
        return [''] * 4 + ['Pitcher', chance.choice(DELIVERIES)]
    return ['Batter', chance.choice(STANCES)] * 2 + [''] * 2


def _row(card, stars):
    person, chance = card.person, Random(f'gear {card.person.id}')
    face, (glasses, eye_black) = face_of(sitter(card)), extras_of(sitter(card))
    scale = _scale(person, chance)
    batting = [('b_batter_glove', chance.choice((wardrobe.CHALK, wardrobe.CHALK, wardrobe.DARK)))]
    batting += [(kind,) for kind in ('b_armBand', 'b_elbowGuard', 'b_footGuard') if chance.random() < 0.35]
    cells = wardrobe.row(
        (person.skin, face.beard == 'stubble', eye_black, person.skin < 4 and face.iris in IRISES[2:4]),
        face.cut,
        HAIR_NAMES[face.hair],
        face.beard,
        wardrobe.JAWS[(face.jaw > -0.7) + (face.jaw > 1.1)],
        glasses,
        sleeves=chance.choices((0, 1, 2), (3, 4, 3))[0],
        knickers=chance.random() < 0.55,
        two_flaps=person.bats == 'B',
        batting=batting,
    )
    return card.id, scale, *_motions(person, stars), *cells


def parts(cards):
    stars = {card.person for card in cards if card.edition == SEASON and card.overall >= STAR}
    return table(wardrobe.PLAYER_COLUMNS, (_row(card, stars) for card in cards))

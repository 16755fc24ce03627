"""All that a player can wear, as items with numbers. It shapes and paints nothing: the league maker asks it too."""
from dataclasses import dataclass
from itertools import product

BUILDS = 'Normal', 'Fat', 'Buff'  # in the order of the game's bodyType
JAWS = 'Narrow', 'Even', 'Wide'
CUTS = 'short', 'cropped', 'sideburns', 'long', 'curly'
BEARDS = 'moustache', 'goatee', 'full'
HAIRS = 'black', 'brown', 'chestnut', 'blond', 'red', 'grey', 'white'
SKINS = range(8)
UMPIRES = 1  # their kit; those of a club are ten times its number, and one more at home
TEAMS = range(1, 13)  # the last two are the all-star sides
KITS = UMPIRES, *(10 * team + home for team in TEAMS for home in (0, 1))

# The game's partsType.
KINDS = dict(
    face=0, glass=1, body=2, pants=3, underShirtHalfL=4, underShirtHalfR=5, beard=6, hair=7, spike=9, armL=10, armR=11,
    handL=12, handR=13, b_helmet=100, b_batL=101, b_batR=102, b_armBandL=103, b_armBandR=104, b_elbowGuardL=105,
    b_elbowGuardR=106, b_footGuardL=107, b_footGuardR=108, b_batter_gloveL=109, b_batter_gloveR=110, d_cap=300,
    d_pitcher_gloveL=301, d_pitcher_gloveR=302, d_firstBase_gloveL=303, d_firstBase_gloveR=304, d_infield_gloveL=305,
    d_infield_gloveR=306, d_outfield_gloveL=307, d_outfield_gloveR=308, c_helmet=400, c_body=401, c_footGuard=402,
    c_glove=403,
)
# Numbers of PartsColor. The game dyes bare arms and hands with SKIN_COLOURS and the card's skin.
WHITE, CHALK, DARK, SKIN_COLOURS, HAIR_COLOURS, LETTER_COLOURS = 1, 2, 3, 100, 200, 1000
# The game looks for bare arms and hands among these five of each, by race and skin.
SKIN_ITEMS = {
    ('armL', 'ArmL_Normal'): 30100022, ('armL', 'ArmL_Buff'): 30100027, ('armR', 'ArmR_Normal'): 30110022,
    ('armR', 'ArmR_Buff'): 30110027, ('handL', 'HandL'): 30120001, ('handR', 'HandR'): 30130001,
}
USUAL_SKINS = (1, 2), (2, 1), (3, 6), (3, 7), (4, 3)


@dataclass
class Item:
    id: int
    kind: str
    mesh: str
    colour: int = WHITE
    kit: int = 0  # a jersey brings the texture of the whole kit
    face: str = ''
    race: int = 0
    skin: int = 0


def face_texture(skin, stubble, eye_black, light_eyes):
    return f'Face_{skin}' + '_Stubble' * stubble + '_EyeBlack' * eye_black + '_LightEyes' * light_eyes


FACES = [face for face in product(SKINS, *[(False, True)] * 3) if face[0] < 4 or not face[3]]


def _things():
    """Kind, what tells it from the others of its kind, mesh, and what more there is to say."""
    for face, jaw in product(FACES, JAWS):
        yield 'face', (*face, jaw), f'Face_{jaw}', dict(face=face_texture(*face))
    for dye, name in enumerate(HAIRS, HAIR_COLOURS):
        yield from (('hair', (cut, name), f'Hair_{cut}', dict(colour=dye)) for cut in CUTS)
        for beard, jaw in product(BEARDS, JAWS):
            yield 'beard', (beard, jaw, name), f'Beard_{beard}_{jaw}', dict(colour=dye)
    for build in BUILDS:
        yield from (('body', (kit, build), f'Jersey_{build}', dict(kit=kit)) for kit in KITS)
        yield from (('pants', (cut, build), f'{cut}_{build}', {}) for cut in ('Trousers', 'Knickers'))
        for side in 'LR':
            yield f'arm{side}', (build,), f'Sleeve{side}_{build}', {}
            yield f'underShirtHalf{side}', (build,), f'ShortSleeve{side}_{build}', {}
    for side in 'LR':
        for dye in CHALK, DARK:
            yield f'b_batter_glove{side}', (dye,), f'BattingGlove{side}', dict(colour=dye)
        for kind, mesh in ('b_armBand', 'Wristband'), ('b_elbowGuard', 'ElbowGuard'), ('b_footGuard', 'FootGuard'):
            yield kind + side, (), mesh + side, {}
        for place in 'pitcher', 'firstBase', 'infield', 'outfield':
            yield f'd_{place}_glove{side}', (), ('Mitt' if place == 'firstBase' else 'Glove') + side, {}
        yield f'b_bat{side}', (), 'Bat', {}
    yield from (('b_helmet', (flaps,), f'Helmet_{flaps}', {}) for flaps in ('Left', 'Right', 'Both'))
    singles = dict(glass='Glasses', spike='Cleats', d_cap='Cap', c_helmet='Mask', c_body='Protector')
    for kind, mesh in (singles | dict(c_footGuard='ShinGuards', c_glove='MittL')).items():
        yield kind, (), mesh, {}


def _items():
    items, counts = {}, dict.fromkeys(KINDS, 0)
    for kind, traits, mesh, more in _things():
        counts[kind] += 1
        items[kind, *traits] = Item(10_000_000 + 1000 * KINDS[kind] + counts[kind], kind, mesh, **more)
    for (kind, mesh), first in SKIN_ITEMS.items():
        for number, (race, skin) in enumerate(USUAL_SKINS, first):
            items[kind, number] = Item(number, kind, mesh, SKIN_COLOURS + skin, race=race, skin=skin)
    return items


ITEMS = _items()


def item(kind, *traits):
    return ITEMS[kind, *traits].id


def row(face, cut, hair, beard, jaw, glasses=False, sleeves=1, knickers=False, two_flaps=False, batting=()):
    """The cells of PlayerParts from type_arm on. `batting` has kinds of gear, the gloves with their colour."""
    common = item('face', *face, jaw), item('glass') * glasses, 0, 0
    common += item('beard', beard, jaw, hair) if beard in BEARDS else 0, item('hair', cut, hair) if cut in CUTS else 0
    worn = {kind: traits for kind, *traits in batting}
    gear = [
        item(kind + side, *worn[kind]) if kind in worn else 0
        for kind in ('b_bat', 'b_armBand', 'b_elbowGuard', 'b_footGuard', 'b_batter_glove')
        for side in 'LR'
    ]
    return sleeves, int(knickers), int(two_flaps), 0, *common, 0, 0, *gear, *[0] * 14


def _sided(*names):
    return ' '.join(f'{name}{side}:ref:PartsItem?' for name in names for side in 'LR')


def _single(names):
    return ' '.join(f'{name}:ref:PartsItem?' for name in names.split())


GLOVES_AND_CATCHER = (
    _sided('pitcherGlove', 'fbGlove', 'infieldGlove', 'outfieldGlove')
    + ' '
    + _single('catcherHelmet catcherBody catcherGuard catcherGlove')
)
PLAYER_COLUMNS = ' '.join(
    (
        'TID:id scaleTID:ref:PlayerScale',
        *(f'specialMotionPath_{use}:text specialMotion_{use}:text' for use in ('BL', 'BR', 'P')),
        'type_arm:enum:0|1|2 type_pants:enum:0|1 type_helmet:enum:0|1|2 type_cap:enum:0|1',
        _single('face goggle underShirtHalfL underShirtHalfR beard hair neckless spike'),
        _sided('bat', 'armGuard', 'elbowGuard', 'footGuard', 'batGlove', 'runnerGlove'),
        GLOVES_AND_CATCHER,
    )
)
TEAM_COLUMNS = ' '.join(
    (
        'TID:id name:text year:int groupTID:int res_dugout:text',
        *[_sided('undershirt', 'undershirtHalf')] * 3,
        _single('spike helmetNormalL helmetNormalR helmetBoth helmetGuardL helmetGuardR batL batR capNormal capSnapback'),
        GLOVES_AND_CATCHER,
        *[_single('upperBody lowerNormal lowerSocks lowerGuardL lowerGuardR')] * 3,
        'nameFont:text numberFont:text',
    )
)


def kit_row(kit):
    """The cells of TeamParts from the undershirts on. A helmet's column is the batter's side, not the flap's."""
    cells = [item(kind + side, build) for build in BUILDS for kind in ('arm', 'underShirtHalf') for side in 'LR']
    cells += item('spike'), *(item('b_helmet', flaps) for flaps in ('Right', 'Left', 'Both', 'Right', 'Left'))
    cells += item('b_batL'), item('b_batR'), item('d_cap'), item('d_cap')
    cells += [item(f'd_{place}_glove{side}') for place in ('pitcher', 'firstBase', 'infield', 'outfield') for side in 'LR']
    cells += map(item, ('c_helmet', 'c_body', 'c_footGuard', 'c_glove'))
    for build in BUILDS:
        long = item('pants', 'Trousers', build)
        cells += item('body', kit, build), long, item('pants', 'Knickers', build), long, long
    return *cells, 'Bebas', 'Bebas'


HEIGHTS = range(174, 197, 2)


def scale(build, height):
    """The number of a row of PlayerScale. Those from 1000 on belong to single persons."""
    return 100 * (BUILDS.index(build) + 1) + HEIGHTS.index(height)

"""The tables that say what items there are, what they are made of, and what belongs to a kit."""
import wardrobe
from faces import HAIRS, SKINS
from paint import CHALK, DARK, Kit
from skeleton import HEIGHT
from table import table
from wardrobe import ITEMS, KINDS, KITS, LETTER_COLOURS, WHITE

TEXTURES = '_MainTex _NMGTex _SubTex1 _SubTex2 _VarTex1 _VarTex2 _VarTex3 _VarTex4'.split()
UMPIRES = (  # face, cut, hair, beard, jaw; build and height. Their rows in PlayerParts are 1 to 4
    (((1, False, False, False), 'short', 'grey', 'moustache', 'Wide'), 'Buff', 182),
    (((5, True, False, False), 'cropped', 'black', '', 'Even'), 'Normal', 186),
    (((2, False, False, True), 'short', 'white', '', 'Wide'), 'Fat', 180),
    (((3, False, False, False), 'cropped', 'grey', 'goatee', 'Narrow'), 'Normal', 178),
)


def _materials():
    def row(item):
        textures, colours = [''] * 8, [item.colour] + [WHITE] * 7
        if item.kit:
            textures[:4] = f'Kit_{item.kit}', '', 'Num01RTTX256', 'Nam01RTTX256'
            colours[1] = LETTER_COLOURS + item.kit
        textures[4] = item.face
        material = 'Uniform' if item.kit else 'Part'
        return item.id, item.kind, 0, item.mesh, 1, material, 'Tavo Shader/Player', *textures, *colours, *[0] * 18

    head = 'TID:ref:PartsItem name:text quality:int mesh:file:Player/Mesh/{}.mesh materialIndex:enum:1 material:text '
    head += 'shader:text ' + ' '.join(f'{slot}:text' for slot in TEXTURES) + ' colors:ref:PartsColor' * 8
    return 'Ver.1\n' + table(head + ' values:float' * 18, map(row, ITEMS.values()))


def _colours():
    colours = {WHITE: '#FFFFFF', wardrobe.CHALK: CHALK, wardrobe.DARK: DARK}
    colours |= enumerate(SKINS, wardrobe.SKIN_COLOURS)
    colours |= enumerate(map(HAIRS.get, wardrobe.HAIRS), wardrobe.HAIR_COLOURS)
    colours |= {LETTER_COLOURS + kit: Kit(kit).letters for kit in KITS}
    rows = ((number, *bytes.fromhex(colour[1:]), 255) for number, colour in colours.items())
    return table('TID:id r:byte g:byte b:byte a:byte', rows)


def _scales():
    rows = (
        (wardrobe.scale(build, height), kind, f'{build} {height} cm', 1, 'Root_Dummy', *[0] * 6, *[size] * 3)
        for kind, build in enumerate(wardrobe.BUILDS)
        for height in wardrobe.HEIGHTS
        for size in [round(height / 100 / HEIGHT, 3)]
    )
    return table('TID:id type:enum:0|1|2 desc:text dataCount:int boneData:text...', rows)


def _kits():
    rows = (
        (number, f'{kit.club["name"]} {kit.side}', 0, kit.club['id'], number, *wardrobe.kit_row(number))
        for number, kit in zip(KITS, map(Kit, KITS))
    )
    return table(wardrobe.TEAM_COLUMNS, rows)


def _umpires():
    rows = (
        (number, wardrobe.scale(build, height), *[''] * 6, *wardrobe.row(*looks))
        for number, (looks, build, height) in enumerate(UMPIRES, 1)
    )
    return table(wardrobe.PLAYER_COLUMNS, rows)


def tables():
    rows = ((item.id, item.kind, KINDS[item.kind], item.race, item.skin, item.mesh) for item in ITEMS.values())
    made = {
        'PartsItem': table('TID:id name:text type:int race:int racevalue:int resource:text', rows),
        'PartsMaterial': _materials(),
        'PartsColor': _colours(),
        'PlayerScale': _scales(),
        'TeamParts': _kits(),
        'PlayerParts/Umpires': _umpires(),
    }
    return {f'tables/{name}.csv': text for name, text in made.items()}

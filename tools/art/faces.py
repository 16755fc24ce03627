"""Heads of players: calm faces in flat planes, lit from the upper right. The grid is that of portraits.py."""
from dataclasses import dataclass

from palette import WARM_LIGHT, mix
from pen import circle, group, path, stroke

SKINS = ('#F7D7BA', '#F0C5A0', '#E4B084', '#D29A6B', '#B98052', '#996141', '#774A31', '#593625')
HAIRS = {
    'black': '#231D1C',
    'brown': '#4A3226',
    'chestnut': '#754A2B',
    'blond': '#C39A58',
    'red': '#A64B2A',
    'grey': '#8E8C8A',
    'white': '#CFCBC4',
}
IRISES = ('#3A2418', '#5A3A1E', '#4F6A4A', '#4A6E8C', '#6A5A3A')


@dataclass
class Face:
    """What makes a face one person's. The lengths are offsets from an average face."""

    skin: str
    hair: str
    cut: str
    beard: str
    iris: str
    jaw: float
    chin: float
    cheek: float
    eyes: float
    lids: float
    brows: float
    brow_tilt: float
    nose: float
    nose_width: float
    lips: float
    smile: float
    ear: float
    age: int
    freckles: bool = False

    @property
    def shade(self):
        return mix(self.skin, '#5C1E1A', 0.32)

    @property
    def deep(self):
        return mix(self.skin, '#3C141C', 0.52)

    @property
    def light(self):
        return mix(self.skin, WARM_LIGHT, 0.42)


def left_side(face):
    """From the temple down to the chin, on the side of the shade."""
    jaw, chin = face.jaw, face.chin
    return (
        f'M70 60C69 80 69 96 71 108C{72 - jaw * .4} 118 {75 - jaw} 127 {82 - jaw} {134 + chin * .5}'
        f'C{88 - jaw * .5} {141 + chin * .8} 97 {148 + chin} 106 {148.5 + chin}'
    )


def outline(face):
    jaw, chin, cheek = face.jaw, face.chin, face.cheek
    return (
        left_side(face)
        + f'C115 {149 + chin} 121 {145 + chin} {125 + jaw * .4} {137 + chin * .6}C{129 + jaw * .7} 129'
        f' {133 + cheek} 119 {133.5 + cheek} 109C{134 + cheek} 102 131.5 99 131.5 94C131.5 86 133 76 133 60Z'
    )


def skull(face):
    chin = face.chin
    side = left_side(face) + f'C98 {144 + chin} 93 136 91.5 127L87 114C90 107 90.5 100 89 92L88 60Z'
    rim = (
        f'M133 60C133 76 131.5 86 131.5 94C131.5 99 {134 + face.cheek} 102 {133.5 + face.cheek} 109'
        f'C{133 + face.cheek} 119 {129 + face.jaw * .7} 129 {125 + face.jaw * .4} {137 + chin * .6}'
        f'C123 {140 + chin} 121 {143 + chin} 118 {145 + chin}C122 134 128 122 128.5 110C127 103 127 98 127.5 92L128 60Z'
    )
    cheek = path(
        'M112 113C119 110 126 108 131 108C131 115 128 122 124 126C121 120 117 116 112 113Z', face.light, opacity=0.45
    )
    return path(outline(face), face.skin) + path(side, face.shade) + cheek + path(rim, face.light)


def ear(face):
    size = 1 + face.ear * 0.06
    drawing = (
        path('M5-11C-3-18-10-9-7 1C-6 8-1 13 4 10Z', face.shade)
        + stroke('M1-7C-4-8-5-2-3 3', face.deep, 1.8)
        + path('M1-3C-2-2-2 4 2 6Z', face.deep, opacity=0.5)
    )
    return group(drawing, transform=f'translate(70 104) scale({size})')


def neck(face):
    return (
        path('M79 116L77 158C88 179 116 179 127 158L124 120Z', face.shade)
        + path('M103 150L127 158C124 166 117 173 109 174C111 166 108 158 103 150Z', face.skin)
        + path(
            (
                f'M78 130C88 {152 + face.chin} 112 {156 + face.chin} 125 134L125.5 147C112 {165 + face.chin} 90 '
                f'{162 + face.chin} 78 148Z'
            ),
            face.deep,
            opacity=0.7,
        )
    )


def eye(face, x, width, near):
    """An eye: the lid lies on the iris, which makes it calm."""
    y, height = 98.5 + (0 if near else -0.4), 3.2 + face.lids * 0.5
    left, right = x - width, x + width
    upper = f'M{left} {y + .6}C{left + 3} {y - height} {right - 3} {y - height - .4} {right} {y}'
    lower = f'C{right - 3} {y + 2.9} {left + 3} {y + 3.2} {left} {y + .6}Z'
    look = x + 0.9
    return (
        path(upper + lower, mix('#FBF7EE', face.skin, 0.12))
        + circle(look, y - 0.3, 2.9, face.iris)
        + circle(look, y - 0.3, 1.5, '#17100E')
        + circle(look + 1, y - 1.3, 0.7, '#FFFFFF', opacity=0.85)
        + stroke(upper, mix(face.hair if face.hair != HAIRS['white'] else HAIRS['grey'], '#17100E', 0.7), 2)
        + stroke(
            (
                f'M{left + 1} {y - height - 1}C{left + 4} {y - height - 3.2} {right - 4} {y - height - 3.4} {right} '
                f'{y - height - .6}'
            ),
            face.deep,
            1,
            opacity=0.55,
        )
        + stroke(
            f'M{left + 2} {y + 4.4}C{left + 5} {y + 5.6} {right - 4} {y + 5.4} {right - 1} {y + 3.6}',
            face.deep,
            0.9,
            opacity=0.28 + (0.3 if face.age > 33 else 0),
        )
    )


def eyes(face):
    return eye(face, 97 - face.eyes * 0.5, 7, True) + eye(face, 122.5 + face.eyes * 0.3, 5.6, False)


def brows(face):
    thick, tilt = 3.4 + face.brows, face.brow_tilt
    colour = mix(face.hair, '#17100E', 0.2)
    near = (
        f'M86 {91 - tilt}C91 {87.5 - tilt * .4} 98 {87 + tilt * .3} 105.5 {89 + tilt}L105 {89 + tilt + thick}'
        f'C98 {87.4 + thick} 92 {88.4 + thick * .5} 86 {91 - tilt}Z'
    )
    far = (
        f'M115 {89 + tilt}C119 {87 + tilt * .3} 125 {86.5 - tilt * .4} 129.5 {90 - tilt}C125 {88 + thick * .6} '
        f'120 {87.2 + thick} 115.5 {88.6 + tilt + thick}Z'
    )
    return path(near, colour) + path(far, colour)


def nose(face):
    low, wide = 117 + face.nose, face.nose_width
    return (
        path(
            (
                f'M108.5 92C108 101 105 109 {101.5 - wide} {low - 3}C{101 - wide} {low + .5} 105 {low + 2} 108'
                f' {low + 1}C111 {low + 3} 114 {low + 2} 116 {low}C112 {low - 3} 111 104 112 93Z'
            ),
            face.shade,
        )
        + path(
            (
                f'M112 93C112 103 114 108 {117 + wide * .6} {low - 3}C{118.5 + wide * .6} {low - .5} 116 {low + 1} 114'
                f' {low + .2}C111 {low - 4} 110.5 104 112 93Z'
            ),
            face.light,
        )
        + path(
            (
                f'M104 {low + .6}C106 {low - .8} 108.5 {low - .4} 109.5 {low + 1.2}C107.5 {low + 2.2} 105.5'
                f' {low + 2} 104 {low + .6}Z'
            ),
            face.deep,
        )
    )


def mouth(face):
    y, full, smile = 128.5 + face.nose * 0.5 + face.chin * 0.2, 1.8 + face.lips * 0.7, face.smile
    line = f'M100 {y - smile}C104 {y + .8} 108 {y + .2} 111 {y + .8}C114 {y + .2} 118 {y + .4} 121 {y - .6 - smile}'
    lip = mix(face.skin, '#8E2F35', 0.34)
    return (
        path(
            (
                f'{line}C117 {y - full - .4} 114 {y - full - 1} 111.5 {y - full}C108 {y - full - 1} 104'
                f' {y - full * .6} 100 {y - smile}Z'
            ),
            mix(lip, face.deep, 0.35),
        )
        + path(f'{line}C118 {y + full + 2.2} 106 {y + full + 2.8} 100 {y - smile}Z', mix(lip, face.light, 0.2))
        + stroke(line, mix(face.deep, '#3A0F16', 0.45), 1.5)
        + stroke(
            f'M106 {y + full + 4.6}C109 {y + full + 5.6} 113 {y + full + 5.4} 116 {y + full + 4.2}',
            face.shade,
            1.6,
            opacity=0.7,
        )
    )


def age_lines(face):
    if face.age < 32:
        return ''
    strength = min(0.75, 0.25 + (face.age - 32) * 0.05)
    return stroke(
        'M99 119C96 122 95 125 95.5 128M121.5 117C123.5 120 124 123 123.5 126', face.deep, 1.3, opacity=strength
    ) + (stroke('M84.5 96.5L81.5 94.5M84.5 99.5L81 100', face.deep, 1, opacity=strength) if face.age > 35 else '')


def freckles(face):
    spots = ((95, 110), (98, 113), (101, 109), (92, 107), (119, 110), (122, 108), (124, 112), (127, 109))
    return ''.join(circle(x, y, 0.9, mix(face.skin, '#8A4A22', 0.5)) for x, y in spots) if face.freckles else ''


# hair and beards


def stubble(face):
    return path(beard_shape(face, 113), mix(face.shade, face.hair, 0.42), opacity=0.5)


def beard_shape(face, top):
    """Along the jaw, up to the ears, open around the mouth's upper edge."""
    jaw, chin = face.jaw, face.chin
    return (
        f'M71.5 {top - 11}C{73 - jaw * .4} 120 {75 - jaw} 129'
        f' {82 - jaw} {135 + chin * .5}C{88 - jaw * .5} {143 + chin} 97 {150 + chin} 106 {150.5 + chin}C115'
        f' {151 + chin} 122 {146 + chin} {126 + jaw * .4} {138 + chin * .6}C{130 + jaw * .7} 129 133 120'
        f' {133.3 + face.cheek} {top - 3}C130 {top + 7} 126 {top + 9} 121 {top + 9}C117 {top + 7} 113 {top + 7.5} 110.5'
        f' {top + 8.5}C107 {top + 7.5} 102 {top + 8} 98 {top + 11}C88 {top + 12} 78 {top + 4} 71.5 {top - 11}Z'
    )


def full_beard(face):
    dark = mix(face.hair, '#17100E', 0.22)
    chin = face.chin
    return path(beard_shape(face, 112), face.hair) + path(
        (
            f'M71.5 101C73 120 75 130 82 136C88 {143 + chin} 97 {150 + chin} 104 {150.4 + chin}C96 143 91 134 90 124C82'
            ' 121 76 113 71.5 101Z'
        ),
        dark,
    )


def moustache(face):
    y = 121.5 + face.nose
    return path(
        (
            f'M97.5 {y + 4.5}C100 {y - .5} 107 {y - 2} 111 {y - .5}C115 {y - 2} 121 {y - .5} 123 {y + 4}'
            f'C119 {y + 3} 115 {y + 3.2} 111 {y + 3.2}C106 {y + 3.2} 101 {y + 3.4} 97.5 {y + 4.5}Z'
        ),
        face.hair,
    )


def goatee(face):
    low = 149 + face.chin
    return moustache(face) + path(
        (
            f'M99 {low - 13}C104 {low - 9} 116 {low - 9} 120 {low - 14}C121 {low - 6} 116 {low + 1.5} 109 {low + 2}'
            f'C102 {low + 1.5} 98 {low - 5} 99 {low - 13}Z'
        ),
        face.hair,
    )


BEARDS = {'none': lambda face: '', 'stubble': stubble, 'full': full_beard, 'moustache': moustache, 'goatee': goatee}


def temples(colour, low):
    """Hair between the cap and the ear, down to `low`, and a little at the far temple."""
    return path(f'M68 60C67 76 68 90 70.5 {low}L76.5 {low - 2}C78 92 82 87 90 82L92 60Z', colour) + path(
        'M134 60C134.5 70 134.5 80 133 89L129.5 82L127 60Z', colour
    )


def short_hair(face):
    return temples(face.hair, 101)


def cropped(face):
    return temples(mix(face.skin, face.hair, 0.6), 98)


def sideburns(face):
    return temples(face.hair, 115)


CUTS = {
    'short': short_hair,
    'cropped': cropped,
    'sideburns': sideburns,
    'long': sideburns,
    'curly': sideburns,
    'bald': lambda face: '',
}


def hair_behind(face):
    """The back of the head, and what falls behind the neck."""
    dark = mix(face.hair, '#17100E', 0.3)
    if face.cut == 'long':
        return path('M66 76C54 106 57 144 70 160C84 168 122 168 131 158C139 140 136 116 131 96Z', dark)
    if face.cut == 'curly':
        curls = ((68, 86, 8), (63, 96, 8), (62, 108, 9), (66, 120, 9), (73, 130, 9))
        return ''.join(circle(x, y, radius, dark) for x, y, radius in curls)
    nape = {'bald': face.deep, 'cropped': mix(face.shade, dark, 0.6)}.get(face.cut, dark)
    return path('M67 74C59 90 61 114 79 131L84 100Z', nape)


def head(face):
    """Everything under the cap."""
    return ''.join(
        (
            ear(face),
            skull(face),
            CUTS[face.cut](face),
            freckles(face),
            age_lines(face),
            BEARDS[face.beard](face),
            mouth(face),
            nose(face),
            eyes(face),
            brows(face),
        )
    )

"""Heads of players: calm faces in flat planes, lit from the upper right. The grid is that of portraits.py."""
from dataclasses import dataclass

from palette import WARM_LIGHT, mix
from pen import circle, ellipse, group, path, stroke

SKINS = ('#F7D7BA', '#F0C5A0', '#E4B084', '#D29A6B', '#B98052', '#996141', '#774A31', '#593625')
HAIRS = {'black': '#231D1C', 'brown': '#4A3226', 'chestnut': '#754A2B', 'blond': '#C39A58', 'red': '#A64B2A', 'grey': '#8E8C8A',
         'white': '#CFCBC4'}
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
        return mix(self.skin, '#5C1E1A', .32)

    @property
    def deep(self):
        return mix(self.skin, '#3C141C', .52)

    @property
    def light(self):
        return mix(self.skin, WARM_LIGHT, .42)


def left_side(face):
    """From the temple down to the chin, on the side of the shade."""
    jaw, chin = face.jaw, face.chin
    return (f'M70 60C69 80 69 96 71 108C{72 - jaw * .4:.1f} 118 {75 - jaw:.1f} 127 {82 - jaw:.1f} {134 + chin * .5:.1f}'
            f'C{88 - jaw * .5:.1f} {141 + chin * .8:.1f} 97 {148 + chin:.1f} 106 {148.5 + chin:.1f}')


def outline(face):
    jaw, chin, cheek = face.jaw, face.chin, face.cheek
    return (left_side(face) + f'C115 {149 + chin:.1f} 121 {145 + chin:.1f} {125 + jaw * .4:.1f} {137 + chin * .6:.1f}'
            f'C{129 + jaw * .7:.1f} 129 {133 + cheek:.1f} 119 {133.5 + cheek:.1f} 109C{134 + cheek:.1f} 102 131.5 99 131.5 94C131.5 86 133 76 133 60Z')


def skull(face):
    chin = face.chin
    side = left_side(face) + f'C98 {144 + chin:.1f} 93 136 91.5 127L87 114C90 107 90.5 100 89 92L88 60Z'
    rim = (f'M133 60C133 76 131.5 86 131.5 94C131.5 99 {134 + face.cheek:.1f} 102 {133.5 + face.cheek:.1f} 109'
           f'C{133 + face.cheek:.1f} 119 {129 + face.jaw * .7:.1f} 129 {125 + face.jaw * .4:.1f} {137 + chin * .6:.1f}'
           f'C123 {140 + chin:.1f} 121 {143 + chin:.1f} 118 {145 + chin:.1f}C122 134 128 122 128.5 110C127 103 127 98 127.5 92L128 60Z')
    cheek = path('M112 113C119 110 126 108 131 108C131 115 128 122 124 126C121 120 117 116 112 113Z', face.light, opacity=.45)
    return path(outline(face), face.skin) + path(side, face.shade) + cheek + path(rim, face.light)


def ear(face):
    size = 1 + face.ear * .06
    drawing = (path('M5-11C-3-18-10-9-7 1C-6 8-1 13 4 10Z', face.shade)
               + stroke('M1-7C-4-8-5-2-3 3', face.deep, 1.8) + path('M1-3C-2-2-2 4 2 6Z', face.deep, opacity=.5))
    return group(drawing, transform=f'translate(70 104) scale({size:.2f})')


def neck(face):
    return (path('M79 116L77 158C88 179 116 179 127 158L124 120Z', face.shade)
            + path('M103 150L127 158C124 166 117 173 109 174C111 166 108 158 103 150Z', face.skin)
            + path(f'M78 130C88 {152 + face.chin:.1f} 112 {156 + face.chin:.1f} 125 134L125.5 147C112 {165 + face.chin:.1f} 90 '
                   f'{162 + face.chin:.1f} 78 148Z', face.deep, opacity=.7))


def eye(face, x, width, near):
    """An eye: the lid lies on the iris, which makes it calm."""
    y, height = 98.5 + (0 if near else -.4), 3.2 + face.lids * .5
    left, right = x - width, x + width
    upper = f'M{left:.1f} {y + .6:.1f}C{left + 3:.1f} {y - height:.1f} {right - 3:.1f} {y - height - .4:.1f} {right:.1f} {y:.1f}'
    lower = f'C{right - 3:.1f} {y + 2.9:.1f} {left + 3:.1f} {y + 3.2:.1f} {left:.1f} {y + .6:.1f}Z'
    look = x + .9
    return (path(upper + lower, mix('#FBF7EE', face.skin, .12))
            + circle(look, y - .3, 2.9, face.iris) + circle(look, y - .3, 1.5, '#17100E')
            + circle(look + 1, y - 1.3, .7, '#FFFFFF', opacity=.85)
            + stroke(upper, mix(face.hair if face.hair != HAIRS['white'] else HAIRS['grey'], '#17100E', .7), 2)
            + stroke(f'M{left + 1:.1f} {y - height - 1:.1f}C{left + 4:.1f} {y - height - 3.2:.1f} {right - 4:.1f} {y - height - 3.4:.1f} {right:.1f} '
                     f'{y - height - .6:.1f}', face.deep, 1, opacity=.55)
            + stroke(f'M{left + 2:.1f} {y + 4.4:.1f}C{left + 5:.1f} {y + 5.6:.1f} {right - 4:.1f} {y + 5.4:.1f} {right - 1:.1f} {y + 3.6:.1f}',
                     face.deep, .9, opacity=.28 + (.3 if face.age > 33 else 0)))


def eyes(face):
    return eye(face, 97 - face.eyes * .5, 7, True) + eye(face, 122.5 + face.eyes * .3, 5.6, False)


def brows(face):
    thick, tilt = 3.4 + face.brows, face.brow_tilt
    colour = mix(face.hair, '#17100E', .2)
    near = (f'M86 {91 - tilt:.1f}C91 {87.5 - tilt * .4:.1f} 98 {87 + tilt * .3:.1f} 105.5 {89 + tilt:.1f}L105 {89 + tilt + thick:.1f}'
            f'C98 {87.4 + thick:.1f} 92 {88.4 + thick * .5:.1f} 86 {91 - tilt:.1f}Z')
    far = (f'M115 {89 + tilt:.1f}C119 {87 + tilt * .3:.1f} 125 {86.5 - tilt * .4:.1f} 129.5 {90 - tilt:.1f}C125 {88 + thick * .6:.1f} '
           f'120 {87.2 + thick:.1f} 115.5 {88.6 + tilt + thick:.1f}Z')
    return path(near, colour) + path(far, colour)


def nose(face):
    low, wide = 117 + face.nose, face.nose_width
    return (path(f'M108.5 92C108 101 105 109 {101.5 - wide:.1f} {low - 3:.1f}C{101 - wide:.1f} {low + .5:.1f} 105 {low + 2:.1f} 108 {low + 1:.1f}'
                 f'C111 {low + 3:.1f} 114 {low + 2:.1f} 116 {low:.1f}C112 {low - 3:.1f} 111 104 112 93Z', face.shade)
            + path(f'M112 93C112 103 114 108 {117 + wide * .6:.1f} {low - 3:.1f}C{118.5 + wide * .6:.1f} {low - .5:.1f} 116 {low + 1:.1f} 114 {low + .2:.1f}'
                   f'C111 {low - 4:.1f} 110.5 104 112 93Z', face.light)
            + path(f'M104 {low + .6:.1f}C106 {low - .8:.1f} 108.5 {low - .4:.1f} 109.5 {low + 1.2:.1f}C107.5 {low + 2.2:.1f} 105.5 {low + 2:.1f} 104 {low + .6:.1f}Z',
                   face.deep))


def mouth(face):
    y, full, smile = 128.5 + face.nose * .5 + face.chin * .2, 1.8 + face.lips * .7, face.smile
    line = f'M100 {y - smile:.1f}C104 {y + .8:.1f} 108 {y + .2:.1f} 111 {y + .8:.1f}C114 {y + .2:.1f} 118 {y + .4:.1f} 121 {y - .6 - smile:.1f}'
    lip = mix(face.skin, '#8E2F35', .34)
    return (path(f'{line}C117 {y - full - .4:.1f} 114 {y - full - 1:.1f} 111.5 {y - full:.1f}C108 {y - full - 1:.1f} 104 {y - full * .6:.1f} 100 {y - smile:.1f}Z',
                 mix(lip, face.deep, .35))
            + path(f'{line}C118 {y + full + 2.2:.1f} 106 {y + full + 2.8:.1f} 100 {y - smile:.1f}Z', mix(lip, face.light, .2))
            + stroke(line, mix(face.deep, '#3A0F16', .45), 1.5)
            + stroke(f'M106 {y + full + 4.6:.1f}C109 {y + full + 5.6:.1f} 113 {y + full + 5.4:.1f} 116 {y + full + 4.2:.1f}', face.shade, 1.6, opacity=.7))


def age_lines(face):
    if face.age < 32:
        return ''
    strength = min(.75, .25 + (face.age - 32) * .05)
    return stroke('M99 119C96 122 95 125 95.5 128M121.5 117C123.5 120 124 123 123.5 126', face.deep, 1.3, opacity=strength) + (
        stroke('M84.5 96.5L81.5 94.5M84.5 99.5L81 100', face.deep, 1, opacity=strength) if face.age > 35 else '')


def freckles(face):
    spots = ((95, 110), (98, 113), (101, 109), (92, 107), (119, 110), (122, 108), (124, 112), (127, 109))
    return ''.join(circle(x, y, .9, mix(face.skin, '#8A4A22', .5)) for x, y in spots) if face.freckles else ''


# hair and beards

def stubble(face):
    return path(beard_shape(face, 113), mix(face.skin, face.hair, .45), opacity=.55)


def beard_shape(face, top):
    """Along the jaw, up to the ears, open around the mouth's upper edge."""
    jaw, chin = face.jaw, face.chin
    return (f'M71.5 {top - 11}C{73 - jaw * .4:.1f} 120 {75 - jaw:.1f} 129 {82 - jaw:.1f} {135 + chin * .5:.1f}C{88 - jaw * .5:.1f} {143 + chin:.1f} 97 {150 + chin:.1f} '
            f'106 {150.5 + chin:.1f}C115 {151 + chin:.1f} 122 {146 + chin:.1f} {126 + jaw * .4:.1f} {138 + chin * .6:.1f}C{130 + jaw * .7:.1f} 129 133 120 {133.3 + face.cheek:.1f} {top - 3}'
            f'C130 {top + 7} 126 {top + 9} 121 {top + 9}C117 {top + 7} 113 {top + 7.5} 110.5 {top + 8.5}C107 {top + 7.5} 102 {top + 8} 98 {top + 11}'
            f'C88 {top + 12} 78 {top + 4} 71.5 {top - 11}Z')


def full_beard(face):
    dark = mix(face.hair, '#17100E', .22)
    chin = face.chin
    return (path(beard_shape(face, 112), face.hair)
            + path(f'M71.5 101C73 120 75 130 82 136C88 {143 + chin:.1f} 97 {150 + chin:.1f} 104 {150.4 + chin:.1f}C96 143 91 134 90 124C82 121 76 113 71.5 101Z', dark))


def moustache(face):
    y = 121.5 + face.nose
    return path(f'M97.5 {y + 4.5:.1f}C100 {y - .5:.1f} 107 {y - 2:.1f} 111 {y - .5:.1f}C115 {y - 2:.1f} 121 {y - .5:.1f} 123 {y + 4:.1f}'
                f'C119 {y + 3:.1f} 115 {y + 3.2:.1f} 111 {y + 3.2:.1f}C106 {y + 3.2:.1f} 101 {y + 3.4:.1f} 97.5 {y + 4.5:.1f}Z', face.hair)


def goatee(face):
    low = 149 + face.chin
    return moustache(face) + path(f'M99 {low - 13:.1f}C104 {low - 9:.1f} 116 {low - 9:.1f} 120 {low - 14:.1f}C121 {low - 6:.1f} 116 {low + 1.5:.1f} 109 {low + 2:.1f}'
                                  f'C102 {low + 1.5:.1f} 98 {low - 5:.1f} 99 {low - 13:.1f}Z', face.hair)


BEARDS = {'none': lambda face: '', 'stubble': stubble, 'full': full_beard, 'moustache': moustache, 'goatee': goatee}


def temples(colour, low):
    """Hair between the cap and the ear, down to `low`, and a little at the far temple."""
    return (path(f'M68 60C67 76 68 90 70.5 {low}L76.5 {low - 2}C78 92 82 87 90 82L92 60Z', colour)
            + path('M134 60C134.5 70 134.5 80 133 89L129.5 82L127 60Z', colour))


def short_hair(face):
    return temples(face.hair, 101)


def cropped(face):
    return temples(mix(face.skin, face.hair, .6), 98)


def sideburns(face):
    return temples(face.hair, 115)


CUTS = {'short': short_hair, 'cropped': cropped, 'sideburns': sideburns, 'long': sideburns, 'curly': sideburns, 'bald': lambda face: ''}


def hair_behind(face):
    """The back of the head, and what falls behind the neck."""
    dark = mix(face.hair, '#17100E', .3)
    if face.cut == 'long':
        return path('M66 76C54 106 57 144 70 160C84 168 122 168 131 158C139 140 136 116 131 96Z', dark)
    if face.cut == 'curly':
        curls = ((68, 86, 8), (63, 96, 8), (62, 108, 9), (66, 120, 9), (73, 130, 9))
        return ''.join(circle(x, y, radius, dark) for x, y, radius in curls)
    nape = {'bald': face.deep, 'cropped': mix(face.shade, dark, .6)}.get(face.cut, dark)
    return path('M67 74C59 90 61 114 79 131L84 100Z', nape)


def head(face):
    """Everything under the cap."""
    return ''.join((ear(face), skull(face), CUTS[face.cut](face), freckles(face), age_lines(face), BEARDS[face.beard](face), mouth(face), nose(face),
                    eyes(face), brows(face)))

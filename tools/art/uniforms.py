"""What players wear: caps, helmets, jerseys. The grid is that of portraits.py."""
from palette import COOL_SHADE, WARM_LIGHT, mix
from pen import circle, ellipse, group, path, stroke

CLOTH = '#F3EBDB'


def cap(main, second, sign):
    dark, light = mix(main, COOL_SHADE, 0.42), mix(main, WARM_LIGHT, 0.36)
    return ''.join(
        (
            path('M66 76C61 50 77 30 104 29C129 28 142 47 138 74C120 66 88 66 66 76Z', main),
            path('M66 76C61 50 77 30 104 29C89 37 83 52 84 70C77 71.5 71 73.5 66 76Z', dark),
            path('M104 29C129 28 142 47 138 74L132 72C135 51 125 35 104 29Z', light),
            stroke('M104 29C98 40 96 54 97 69', dark, 1.5),
            ellipse(104, 29, 5, 2.6, second),
            path('M67 76C88 63 122 62 139 73C152 78 160 85 160 90C146 83 112 78 69 84C66 83 65.5 79 67 76Z', second),
            path(
                'M139 73C152 78 160 85 160 90C153 86.5 142 83.5 129 81.8C135 78.5 138 76 139 73Z',
                mix(second, WARM_LIGHT, 0.5),
            ),
            path(
                'M69 84C112 78 146 83 160 90C158 93 150 92 140 90C112 84 90 85 72 88C69 88 68 86 69 84Z',
                mix(second, COOL_SHADE, 0.55),
            ),
            on_front(sign, 115, 51),
        )
    )


def helmet(main, second, sign):
    dark = mix(main, COOL_SHADE, 0.42)
    return ''.join(
        (
            path(
                (
                    'M62 82C56 48 75 24 104 23C133 22 146 45 141 76C122 67 96 67 87 74C88 88 87 102 83 112C80 121 67'
                    ' 121 64 112C61 102 62 92 62 82Z'
                ),
                main,
            ),
            path(
                (
                    'M62 82C56 48 75 24 104 23C86 32 79 50 79 72C80 90 78 106 74 118.5C69 119 66 117 64 112C61 102 62'
                    ' 92 62 82Z'
                ),
                dark,
            ),
            path('M112 23.5C134 27 146 47 141 76L135 73.5C138 52 130 34 112 23.5Z', mix(main, '#FFFFFF', 0.42)),
            stroke('M113 31C121 35 126 43 127 53', '#FFFFFF', 4.5, opacity=0.3),
            circle(75, 101, 4.6, mix(main, COOL_SHADE, 0.7)),
            path('M86 73C100 64 124 64 141 74C152 78 160 85 160 90C146 82 112 77 87 82Z', main),
            stroke('M91 76C108 71 128 72 142 78', mix(main, '#FFFFFF', 0.3), 1.4),
            path('M87 82C112 77 146 82 160 90C158 93 150 92 140 90C116 84 100 84 87 87Z', dark),
            on_front(sign, 113, 50),
        )
    )


def on_front(sign, x, y):
    return group(sign, transform=f'translate({x} {y}) scale(.42 .44) skewY(3)')


HEADWEAR = {'cap': cap, 'helmet': helmet}


def peak_shadow(colour):
    """What a peak leaves dark on the forehead."""
    return path('M70 80C90 74 118 74 133.5 80L132.5 92C118 85.5 92 86 71 94Z', colour, opacity=0.5)


def jersey(main, second, cloth=CLOTH):
    dark = mix(main, COOL_SHADE, 0.42)
    return ''.join(
        (
            path('M6 240C8 196 24 180 52 171L80 158C88 176 116 177 126 157L152 168C182 177 196 194 198 240Z', cloth),
            path('M6 240C8 196 24 180 52 171L80 158C84 170 92 175 101 176L91 240Z', mix(cloth, COOL_SHADE, 0.24)),
            path('M6 240C8 196 24 180 52 171L60 168C50 184 46 206 45 240Z', dark),
            path('M198 240C196 194 182 177 152 168L145 165C156 182 161 206 162 240Z', main),
            path('M198 240C196 194 182 177 152 168L160 171.5C180 180 189 198 190 240Z', mix(main, WARM_LIGHT, 0.5)),
            stroke('M60 168C50 184 46 206 45 240M145 165C156 182 161 206 162 240', second, 1.8),
            path('M80 158C88 176 116 177 126 157L131 159.5C126 178 112 186 103 198C94 186 80 178 75 160Z', second),
            path('M80 158C88 176 116 177 126 157L127 159C122 174 111 180 103 190C95 180 84 174 79 159Z', dark),
            path('M101.5 196H105L106 240H102Z', second),
            circle(96.5, 210, 2.2, mix(cloth, COOL_SHADE, 0.45)),
        )
    )


def jacket(main, second):
    """What coaches wear."""
    return jersey(main, second, mix(main, COOL_SHADE, 0.55))


def glasses(second):
    tint = mix(second, '#101820', 0.78)
    return (
        path(
            'M85 93H106.5V99C106.5 107 86 108 85 98ZM113 93H132.5V98C132 107 113 107 113 99Z',
            tint,
            fill_opacity=0.78,
            stroke=second,
            stroke_width=1.8,
            stroke_linejoin='round',
        )
        + stroke('M106.5 95.5H113M85 95L71 93', second, 1.8)
        + path('M89 95L97 95L91 102ZM117 95L124 95L119 102Z', '#FFFFFF', opacity=0.28)
    )


def eye_black():
    return path(
        'M88 107L102 108.5L101 112.5L89 111Z M118 108.5L129 106.5L128 110.5L118 112.5Z', '#1B1F26', opacity=0.85
    )

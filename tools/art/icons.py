"""The icons: one colour, on a grid of 24, solid with round corners, lines 2.4 wide."""
from pen import define, document, group, place, tag

WIDTH = 2.4


def solid(d, rounding=1.2):
    """A filled shape. Its corners are rounded by a line around it, so it is drawn half that line smaller."""
    return tag(
        'path',
        d=d,
        fill='currentColor',
        fill_rule='evenodd',
        stroke_width=rounding or None,
        stroke='currentColor' if rounding else None,
    )


def line(d, width=WIDTH):
    return tag('path', d=d, stroke='currentColor', stroke_width=width)


def dot(x, y, radius):
    return tag('circle', cx=x, cy=y, r=radius, fill='currentColor')


def ring(x, y, radius, width=WIDTH):
    return tag('circle', cx=x, cy=y, r=radius, stroke='currentColor', stroke_width=width)


def cut(shape, *holes):
    """A shape with others taken out of it."""
    hole = group(*holes, color='#000', fill='none', stroke_linecap='round', stroke_linejoin='round')
    ground = tag('rect', width=24, height=24, fill='#fff')
    return group(shape, mask=define('mask', ground, hole, maskUnits='userSpaceOnUse', x=0, y=0, width=24, height=24))


def turned(angle, shape):
    return group(shape, transform=f'rotate({angle} 12 12)')


def gap(shape):
    """A little more than a solid shape, to cut a gap around it."""
    return shape.replace('stroke-width="1.2"', 'stroke-width="4.4"')


def strike_through(shape):
    """The shape crossed out: what is off or not allowed."""
    return cut(shape, line('M4.5 19.5L19.5 4.5', 5.6)) + line('M4.5 19.5L19.5 4.5')


def badged(shape, sign):
    """The shape with a small sign at its lower right."""
    return cut(shape, dot(18, 18, 6.4)) + group(sign, transform='translate(18 18) scale(.42) translate(-12 -12)')


CHECK = line('M5 12.5l4.8 4.8L19 7.5', 3)
PLUS = line('M12 5v14M5 12h14', 3)
CLOSE = line('M6 6l12 12M18 6L6 18', 2.8)
BOLD_PLUS = line('M12 2.5v19M2.5 12h19', 5.4)
BOLD_CLOSE = line('M4 4l16 16M20 4L4 20', 5.4)

BALL = cut(dot(12, 12, 9.5), line('M5.2 4.5C9.2 8.5 9.2 15.5 5.2 19.5M18.8 4.5C14.8 8.5 14.8 15.5 18.8 19.5', 1.6))
BAT = solid('M4 18.2L15.3 5.2C16.5 3.8 18.3 3.3 19.5 4.5 20.7 5.7 20.2 7.5 18.8 8.7L5.8 20C5 20.6 3.4 19 4 18.2Z')
CALENDAR = solid(
    'M3.6 10.2H20.4V19.4A1.2 1.2 0 0 1 19.2 20.6H4.8A1.2 1.2 0 0 1 3.6 19.4ZM4.8 5H19.2A1.2 1.2 0 0 1 20.4'
    ' 6.2V7.4H3.6V6.2A1.2 1.2 0 0 1 4.8 5Z'
) + line('M8 2.8V5M16 2.8V5')
CARD = solid(
    'M6 3.1H18A1.2 1.2 0 0 1 19.2 4.3V19.7A1.2 1.2 0 0 1 18 20.9H6A1.2 1.2 0 0 1 4.8 19.7V4.3A1.2 1.2 0 0 1 6 3.1Z'
)
CLOUD = solid('M7 18.5A4.4 4.4 0 0 1 6.6 9.8 5.9 5.9 0 0 1 17.8 9.6 4.5 4.5 0 0 1 17.4 18.5Z')
HIGH_CLOUD = group(CLOUD, transform='translate(0 -4)')
DIAMOND = line('M12 3L21 12 12 21 3 12Z')
PERSON = dot(12, 7.8, 4.5) + solid('M4.1 20.4C4.1 16.3 7.3 14.1 12 14.1S19.9 16.3 19.9 20.4Z')
PLATE = solid('M4.8 4.1H19.2V12.7L12 20 4.8 12.7Z')
SHIELD = solid('M12 2.7L20 5.5V11.5C20 16.3 16.8 19.7 12 21.3 7.2 19.7 4 16.3 4 11.5V5.5Z')
STAR = solid('M12 3.2L14.6 8.8 20.7 9.6 16.2 13.8 17.4 19.9 12 16.9 6.6 19.9 7.8 13.8 3.3 9.6 9.4 8.8Z')
SPEAKER = solid('M3.3 9.5H7L12 5.4V18.6L7 14.5H3.3Z')
JERSEY = solid('M8.2 3.6C9.2 6 14.8 6 15.8 3.6L21.3 6.6 19.2 11.2 17.2 10.3V20.4H6.8V10.3L4.8 11.2 2.7 6.6Z')
WAVES = line('M16 9C17.6 10.6 17.6 13.4 16 15M18.9 6.2C22 9.4 22 14.6 18.9 17.8')
DOCUMENT = solid('M6 3.1H14.5L19.2 7.8V19.7A1.2 1.2 0 0 1 18 20.9H6A1.2 1.2 0 0 1 4.8 19.7V4.3A1.2 1.2 0 0 1 6 3.1Z')
LOCK = solid('M5.8 11H18.2A1 1 0 0 1 19.2 12V19.7A1 1 0 0 1 18.2 20.7H5.8A1 1 0 0 1 4.8 19.7V12A1 1 0 0 1 5.8 11Z')

NAVIGATION = {
    'back': line('M14.5 5L7.5 12l7 7', 3),
    'next': line('M9.5 5l7 7-7 7', 3),
    'up': line('M5 15.5L12 8.5l7 7', 3),
    'down': line('M5 8.5l7 7 7-7', 3),
    'first': line('M18.5 5L11.5 12l7 7M6 5v14', 3),
    'last': line('M5.5 5l7 7-7 7M18 5v14', 3),
    'arrow': solid('M12 4L18.7 11.2H14.6V20H9.4V11.2H5.3Z'),
    'close': CLOSE,
    'check': CHECK,
    'plus': PLUS,
    'minus': line('M5 12h14', 3),
    'home': PLATE,
    'menu': line('M4 6h16M4 12h16M4 18h16', 2.8),
    'more': dot(5, 12, 2.3) + dot(12, 12, 2.3) + dot(19, 12, 2.3),
    'list': line('M9.5 6H20M9.5 12H20M9.5 18H20') + dot(4.8, 6, 1.8) + dot(4.8, 12, 1.8) + dot(4.8, 18, 1.8),
    'grid': solid('M4.1 4.1H9.9V9.9H4.1ZM14.1 4.1H19.9V9.9H14.1ZM4.1 14.1H9.9V19.9H4.1ZM14.1 14.1H19.9V19.9H14.1Z'),
    'search': ring(10.3, 10.3, 6.3) + line('M15.2 15.2L20 20', 3.2),
    'filter': solid('M3.7 4.6H20.3L14.4 12V17.6L9.6 20.3V12Z'),
    'sort': line('M7.5 4.5V19M3.5 15L7.5 19.3 11.5 15M13.5 6H21M13.5 11.5H19M13.5 17H17'),
    'swap': line('M4 8.5H18.5M14.3 4L18.8 8.5 14.3 13M20 15.5H5.5M9.7 11L5.2 15.5 9.7 20'),
    'refresh': line('M19.6 10A8 8 0 0 0 5.3 8M4.4 14A8 8 0 0 0 18.7 16M19.8 4.3V10H14.1M4.2 19.7V14H9.9'),
    'undo': line('M8.5 4L4 8.5 8.5 13M4.5 8.5H14A5.7 5.7 0 0 1 14 20H8'),
    'expand': line('M14 4h6v6M10 20H4v-6M20 4l-6.5 6.5M4 20l6.5-6.5'),
    'shrink': line('M19.8 10.2h-6v-6M4.2 13.8h6v6M13.8 10.2L20.5 3.5M10.2 13.8L3.5 20.5'),
    'link': line(
        'M11 5H6A1.5 1.5 0 0 0 4.5 6.5V18A1.5 1.5 0 0 0 6 19.5H17.5A1.5 1.5 0 0 0 19 18V13M14.5 4H20V9.5M19.5 4.5L11.5'
        ' 12.5'
    ),
    'copy': solid(
        'M9.6 8.6H19.4A1 1 0 0 1 20.4 9.6V19.4A1 1 0 0 1 19.4 20.4H9.6A1 1 0 0 1 8.6 19.4V9.6A1 1 0 0 1 9.6 8.6Z'
    ) + line('M4.5 15.5V5.7A1.2 1.2 0 0 1 5.7 4.5H15.5'),
    'share': dot(17.8, 5.5, 3.2) + dot(6, 12, 3.2) + dot(17.8, 18.5, 3.2) + line('M17.8 5.5L6 12 17.8 18.5'),
    'download': line('M12 3.5V14.5M7 10L12 15 17 10M4 19.8H20', 2.8),
    'upload': line('M12 15.5V4.5M7 9L12 4 17 9M4 19.8H20', 2.8),
    'touch': solid(
        'M9.6 11V4.6A1.9 1.9 0 0 1 13.4 4.6V10.2L18.2 11.3A2 2 0 0 1 19.7 13.5L18.7 20.4H10.6L5 14.8C4 13.7 5.4 12.2'
        ' 6.7 12.9L9.6 14.6Z'
    ),
}

SCREENS = {
    'shop': cut(solid('M4.9 8.6H19.1L18.2 20.4H5.8Z'), line('M8.8 10.5A3.2 3.2 0 0 0 15.2 10.5', 1.9)) + line(
        'M8.3 8.5V7.3A3.7 3.7 0 0 1 15.7 7.3V8.5', 2.2
    ),
    'gear': cut(
        ''.join(turned(angle, solid('M10.7 2.7H13.3L14 6H10Z', 1.4)) for angle in range(0, 360, 45)) + dot(12, 12, 7.5),
        dot(12, 12, 3.3),
    ),
    'sliders': line('M4 6.5H20M4 12H20M4 17.5H20') + ''.join(
        dot(x, y, 3) for x, y in ((8.5, 6.5), (15.5, 12), (9.5, 17.5))
    ),
    'friends': (
        dot(8.5, 8, 3.9)
        + solid('M2.1 19.4C2.1 15.9 4.6 14 8.5 14S14.9 15.9 14.9 19.4Z')
        + line('M15 4.6A3.7 3.7 0 0 1 15.4 11.6M18 14.6C20.6 15.3 22 17 22 20H18.8', 2.1)
    ),
    'user': PERSON,
    'user-add': badged(PERSON, BOLD_PLUS),
    'user-remove': badged(PERSON, BOLD_CLOSE),
    'bell': solid('M12 3.2A5.9 5.9 0 0 0 6.1 9.1V13.9L4.3 16.8H19.7L17.9 13.9V9.1A5.9 5.9 0 0 0 12 3.2Z') + solid(
        'M9.4 19.7H14.6A2.7 2.7 0 0 1 9.4 19.7Z', 0.8
    ),
    'news': cut(
        solid('M4.6 4.6H16.4V19.4H4.6ZM16.4 9H19.4V18A1.4 1.4 0 0 1 18 19.4H16.4Z'),
        line('M7.5 8.5H13.5M7.5 12.2H13.5M7.5 15.8H11', 1.8),
    ),
    'mission': line('M5.2 3V21', 2.6) + solid('M7.4 4.6C11.4 2.9 14.4 6.6 18.9 4.6V13C14.4 15 11.4 11.3 7.4 13Z'),
    'mail': solid(
        'M4.2 5.1H19.8L12 10.7ZM3.1 8L12 14.3 20.9 8V17.8A1.1 1.1 0 0 1 19.8 18.9H4.2A1.1 1.1 0 0 1 3.1 17.8Z', 1
    ),
    'mail-open': solid('M3.1 10.5L12 3.6 20.9 10.5 12 16.3ZM3.1 13.8L12 19.6 20.9 13.8V20.4H3.1Z', 1),
    'box': solid('M3.6 4.6H20.4V8.6H3.6Z') + cut(solid('M4.9 11.3H19.1V19.9H4.9Z'), line('M10 13.8H14', 2.2)),
    'calendar': cut(CALENDAR, solid('M8 13.2H10.6V15.8H8Z', 0.6)),
    'attendance': cut(CALENDAR, line('M8.2 15.2L11 18 16 12.9', 2.2)),
    'crown': solid('M3.3 7.8L7.6 11.3 12 4.7 16.4 11.3 20.7 7.8 19.2 16H4.8Z') + line('M5.4 19.8H18.6', 2.2),
    'trophy': (
        solid('M7.6 3.6H16.4V9C16.4 12.2 14.7 14.4 12 14.4S7.6 12.2 7.6 9ZM7.9 19H16.1V20.6H7.9Z')
        + line('M12 14V19', 3)
        + line('M7 5.7H3.8C3.8 9 5.2 11.1 7.6 11.5M17 5.7H20.2C20.2 9 18.8 11.1 16.4 11.5', 2)
    ),
    'medal': solid('M7.3 3.1H16.7L14 8.5H10Z') + cut(
        dot(12, 14.9, 6.6), group(STAR, transform='translate(7.2 9.9) scale(.4)')
    ),
    'ribbon': solid('M8 13.5L6.3 21.3 12 18.3 17.7 21.3 16 13.5Z') + cut(dot(12, 9.2, 7), ring(12, 9.2, 4, 1.7)),
    'rank': solid('M3.9 13.9H7.5V20.4H3.9ZM10.2 4.6H13.8V20.4H10.2ZM16.5 9.6H20.1V20.4H16.5Z'),
    'podium': solid('M9 8.6H15V20.4H9ZM3.3 13.4H6.6V20.4H3.3ZM17.4 15.6H20.7V20.4H17.4Z') + dot(12, 4.3, 2.2),
    'gift': solid('M3.6 8.6H20.4V11.4H3.6ZM5 14.1H10.2V20.4H5ZM13.8 14.1H19V20.4H13.8Z') + line(
        'M12 7.5C8.3 7.5 6.5 6 7.4 4.2S11.5 3.6 12 7.5C12.5 3.6 15.7 2.4 16.6 4.2S15.7 7.5 12 7.5Z', 2
    ),
    'key': ring(7.8, 12, 4.2, 2.8) + line('M12.5 12H21M17 12V16M20.5 12V15', 2.8),
    'lock': cut(LOCK, line('M12 14.8V17', 2.4)) + line('M8 10.5V7.8A4 4 0 0 1 16 7.8V10.5'),
    'unlock': cut(LOCK, line('M12 14.8V17', 2.4)) + line('M8 10.5V7.3A4 4 0 0 1 15.7 6'),
    'info': cut(dot(12, 12, 9.5), line('M12 11.5V16.5', 2.6), dot(12, 7.5, 1.6)),
    'help': cut(
        dot(12, 12, 9.5), line('M9.2 9.6C9.2 6.1 14.9 6.1 14.9 9.5 14.9 11.7 12 11.8 12 14', 2.3), dot(12, 17.3, 1.5)
    ),
    'warning': cut(solid('M12 4L21 19.7H3Z', 2), line('M12 9.7V13.7', 2.4), dot(12, 17, 1.4)),
    'trash': solid('M6.1 8.6H17.9L17 20.4H7Z') + line('M4.5 5.6H19.5M9.5 5V3.5H14.5V5', 2.2),
    'pen': solid(
        (
            'M14.2 6.3L17.7 9.8 8.3 19.2 4 20 4.8 15.7ZM15.9 4.6L17.1 3.4A1 1 0 0 1 18.5 3.4L20.6 5.5A1 1 0 0 1 20.6'
            ' 6.9L19.4 8.1Z'
        ),
        0.8,
    ),
    'book': cut(
        solid(
            'M3.1 5.1C6.4 4.1 9.8 4.4 12 6 14.2 4.4 17.6 4.1 20.9 5.1V18.2C17.6 17.3 14.2 17.6 12 19.2 9.8 17.6 6.4'
            ' 17.3 3.1 18.2Z'
        ),
        line('M12 6.5V18.5', 1.6),
    ),
    'document': cut(DOCUMENT, line('M8.3 11.5H15.7M8.3 15.5H13.5', 1.9)),
    'contract': cut(
        DOCUMENT,
        line(
            'M8.3 8.5H11.5M8 16.8C9.3 12.5 11 12.5 10.8 15 10.7 17.3 12.8 13.8 13.3 15.3 13.7 16.8 14.8 16.2 16 15.5',
            1.7,
        ),
    ),
    'ticket': cut(
        solid('M3.1 6.6H20.9V10A2.2 2.2 0 0 0 20.9 14V17.4H3.1V14A2.2 2.2 0 0 0 3.1 10Z'),
        line('M14.7 8.3V8.4M14.7 12V12.1M14.7 15.6V15.7', 1.8),
    ),
    'price': cut(solid('M3.9 4.6H12L20.5 13.1 13.1 20.5 4.6 12Z', 1.6), dot(8.2, 8.2, 1.8)),
    'wallet': (
        cut(
            solid('M4.8 6.6H19.2A1.2 1.2 0 0 1 20.4 7.8V18.7A1.2 1.2 0 0 1 19.2 19.9H4.8A1.2 1.2 0 0 1 3.6 18.7V7.8Z'),
            line('M15 13.2H21.5', 5),
        )
        + dot(16.4, 13.2, 1.3)
        + line('M5 5.4L16 3.5', 2)
    ),
    'heart': solid(
        'M12 20C5.5 15.5 3.3 12.3 3.3 9A4.6 4.6 0 0 1 12 7.1 4.6 4.6 0 0 1 20.7 9C20.7 12.3 18.5 15.5 12 20Z'
    ),
    'like': solid(
        'M9.5 10.5L12.4 3.6C14.4 3.6 15.2 5 14.8 7L14.3 9.1H19.4A1.3 1.3 0 0 1 20.7 10.7L19.2 18.8A1.5 1.5 0 0 1 17.7'
        ' 20H9.5ZM3.6 10.7H6.1V20H3.6Z'
    ),
    'language': ring(12, 12, 8.8, 2.2) + line('M3.5 12H20.5M12 3.5C7.8 8 7.8 16 12 20.5 16.2 16 16.2 8 12 3.5', 1.9),
    'target': ring(12, 12, 8.8, 2.2) + ring(12, 12, 4.7, 2) + dot(12, 12, 1.7),
    'chart': line('M4 4V20H20.5', 2.6) + line('M7.7 15.5L11.5 10.5 14.5 13 19.5 6.5', 2.6),
    'compare': solid('M3.6 6.6H9V17.4H3.6ZM15 6.6H20.4V17.4H15Z') + line('M12 3.5V20.5', 2),
    'pin': cut(solid('M12 21C7.2 16 5 12.7 5 9.7A7 7 0 0 1 19 9.7C19 12.7 16.8 16 12 21Z'), dot(12, 9.7, 2.6)),
}

DEVICE = {
    'sound': SPEAKER + WAVES,
    'mute': SPEAKER + line('M16 9.5L21 14.5M21 9.5L16 14.5'),
    'music': line('M9.3 17V5.5L19.3 3.5V15', 2.6) + dot(6.6, 17.3, 3.4) + dot(16.6, 15.3, 3.4),
    'microphone': solid('M12 3A3 3 0 0 1 15 6V11A3 3 0 0 1 9 11V6A3 3 0 0 1 12 3Z') + line(
        'M5.8 11.3A6.2 6.2 0 0 0 18.2 11.3M12 17.7V20.8M8.5 20.8H15.5', 2.2
    ),
    'screen': line(
        'M4.5 4.5H19.5A1 1 0 0 1 20.5 5.5V15.5A1 1 0 0 1 19.5 16.5H4.5A1 1 0 0 1 3.5 15.5V5.5A1 1 0 0 1 4.5 4.5ZM8.5'
        ' 20.5H15.5'
    ),
    'picture': cut(
        solid(
            'M4.3 4.6H19.7A1 1 0 0 1 20.7 5.6V18.4A1 1 0 0 1 19.7 19.4H4.3A1 1 0 0 1 3.3 18.4V5.6A1 1 0 0 1 4.3 4.6Z'
        ),
        dot(8.2, 9, 1.9),
        solid('M6 16.5L10 12.5 12.3 14.8 15.5 10.8 18.5 16.5Z', 0.6),
    ),
    'camera': cut(
        solid(
            'M4 7.3H7.6L9.3 4.9H14.7L16.4 7.3H20A1 1 0 0 1 21 8.3V18.1A1 1 0 0 1 20 19.1H4A1 1 0 0 1 3 18.1V8.3A1 1 0 0'
            ' 1 4 7.3Z'
        ),
        ring(12, 13, 3.3, 2),
    ),
    'eye': cut(
        solid('M2.6 12C5 7.7 8.2 5.7 12 5.7S19 7.7 21.4 12C19 16.3 15.8 18.3 12 18.3S5 16.3 2.6 12Z'),
        ring(12, 12, 3.5, 2),
    ),
    'hidden': strike_through(
        cut(
            solid('M2.6 12C5 7.7 8.2 5.7 12 5.7S19 7.7 21.4 12C19 16.3 15.8 18.3 12 18.3S5 16.3 2.6 12Z'),
            ring(12, 12, 3.5, 2),
        )
    ),
    'power': line('M7.3 6.3A8 8 0 1 0 16.7 6.3M12 3V11.5', 2.8),
    'exit': line(
        'M13 4.5H5.7A1.2 1.2 0 0 0 4.5 5.7V18.3A1.2 1.2 0 0 0 5.7 19.5H13M10 12H20M16 7.5L20.5 12 16 16.5', 2.6
    ),
    'battery': line('M4 7.5H18V16.5H4Z') + solid('M7.3 10.7H12V13.3H7.3Z') + line('M21.5 10.5V13.5'),
    'wifi': line('M2.8 9.3C8 4.4 16 4.4 21.2 9.3M6.5 13.4C9.7 10.5 14.3 10.5 17.5 13.4', 2.6) + dot(12, 17.8, 2.3),
    'bolt': solid('M13.8 3.3L5 13.7H11L9.7 20.7 19 10H12.7Z'),
    'clock': ring(12, 12, 8.8) + line('M12 7V12.3L15.3 14.3'),
    'timer': ring(12, 13.4, 7.4) + line('M12 9.5V13.4M9.5 2.8H14.5M18.6 6L19.6 7'),
    'hourglass': solid(
        'M7 6H17C17 9.5 14 10.5 13.3 12 14 13.5 17 14.5 17 18H7C7 14.5 10 13.5 10.7 12 10 10.5 7 9.5 7 6Z'
    ) + line('M5.5 3.5H18.5M5.5 20.5H18.5'),
}

REPLAY = {
    'play': solid('M7.4 5.1L18.6 12 7.4 18.9Z', 1.8),
    'pause': solid('M6.8 5.1H9.7V18.9H6.8ZM14.3 5.1H17.2V18.9H14.3Z'),
    'stop': solid('M6.1 6.1H17.9V17.9H6.1Z', 1.8),
    'record': dot(12, 12, 7.5),
    'fast': solid('M3.6 6L11.4 12 3.6 18ZM12.6 6L20.4 12 12.6 18Z', 1.4),
    'skip': solid('M5 5.5L14 12 5 18.5Z', 1.4) + line('M18.3 5.5V18.5', 2.8),
    'repeat': line(
        'M4.5 11V9.5A3 3 0 0 1 7.5 6.5H19M15.8 3L19.3 6.5 15.8 10M19.5 13V14.5A3 3 0 0 1 16.5 17.5H5M8.2 21L4.7 17.5'
        ' 8.2 14'
    ),
    'replay': line('M6.3 6.6A8.3 8.3 0 1 1 3.9 14.2M6.7 2.5V7.3H11.5') + solid('M10.2 9.5L15.2 12.5 10.2 15.5Z'),
    'film': cut(
        solid(
            'M4.3 4.6H19.7A1 1 0 0 1 20.7 5.6V18.4A1 1 0 0 1 19.7 19.4H4.3A1 1 0 0 1 3.3 18.4V5.6A1 1 0 0 1 4.3 4.6Z'
        ),
        solid('M10 9L15 12 10 15Z', 1.2),
    ),
    'auto': line(
        'M5 9.8A7.8 7.8 0 0 1 19 9.8M19 14.2A7.8 7.8 0 0 1 5 14.2M19.7 4.5V10H14.2M4.3 19.5V14H9.8', 2.2
    ) + dot(12, 12, 2.6),
}

BASEBALL = {
    'ball': BALL,
    'bat': BAT + dot(18.3, 18, 3.2),
    'bats': cut(BAT, group(gap(BAT), transform='matrix(-1 0 0 1 24 0)')) + group(
        BAT, transform='matrix(-1 0 0 1 24 0)'
    ),
    'glove': cut(
        ''.join(
            dot(x, y, radius)
            for x, y, radius in (
                (5.4, 10.6, 2.7),
                (8.9, 6.3, 3.3),
                (13.5, 5.3, 3.3),
                (17.8, 7.6, 3.1),
                (19.1, 11.6, 2.6),
                (12.3, 13.6, 7.6),
            )
        ),
        line('M11.2 5V7.6M15.7 5.6L15.2 8M18.9 9.8L17.6 10.8M5.5 14.5L8 12.3', 1.3),
        ring(12.6, 13.8, 3.7, 1.5),
    ),
    'helmet': cut(
        solid(
            'M3.6 18.4V12C3.6 7.2 7 4.3 12 4.3 16.4 4.3 19.3 7.1 19.7 11.3H21.8V13.5H12.7V18.4C12.7 19.7 11.9 20.3 10.7'
            ' 20.3H5.6C4.3 20.3 3.6 19.6 3.6 18.4Z'
        ),
        dot(8.1, 15.6, 1.9),
    ),
    'cap': cut(
        solid('M3.6 16.9C3 9.5 6.5 5.8 11 5.8 15 5.8 17.5 8.6 18 12.4 20.6 13 22 14.8 21.8 16.9Z'),
        line('M9.5 17.5C11.5 14 14.5 12.6 19 12.7', 1.7),
    ),
    'jersey': cut(JERSEY, line('M12 6.5V20', 1.4)),
    'number': cut(JERSEY, line('M10.5 11.2L12.3 10V17.3', 1.9)),
    'base': solid('M12 4.8L19.2 12 12 19.2 4.8 12Z', 2),
    'diamond': DIAMOND + ''.join(dot(x, y, 1.5) for x, y in ((12, 8), (16, 12), (8, 12), (12, 16))),
    'bases': ''.join(
        solid(f'M{x} {y - 3.1}L{x + 3.1} {y} {x} {y + 3.1} {x - 3.1} {y}Z')
        for x, y in ((12, 6.2), (5.3, 13), (18.7, 13))
    ) + solid('M10 16.6H14V18.7L12 20.7 10 18.7Z'),
    'field': cut(
        solid('M12 20.4L3.3 10.2C7.5 3.6 16.5 3.6 20.7 10.2Z', 1.6), line('M12 18L8.2 13.7 12 9.7 15.8 13.7Z', 1.7)
    ),
    'stadium': cut(
        solid('M3 8.8A9 4.2 0 0 1 21 8.8V15.2A9 4.2 0 0 1 3 15.2Z'),
        solid('M6.8 8.9A5.2 1.7 0 0 1 17.2 8.9 5.2 1.7 0 0 1 6.8 8.9Z', 0.8),
        line('M8 15V17.2M12 15.5V17.7M16 15V17.2', 1.8),
    ),
    'mound': (
        solid('M2.8 18.9C5.5 14 9 12.6 12 12.6S18.5 14 21.2 18.9Z') + line('M9.5 9.5H14.5', 2.6) + dot(12, 4.6, 1.9)
    ),
    'zone': line('M5 3.5H19V20.5H5ZM9.7 4V20M14.3 4V20M5.5 9.2H18.5M5.5 14.8H18.5', 1.7),
    'pitch': line('M2.5 8H7M3.5 12H7.5M2.5 16H7', 2.2) + group(BALL, transform='translate(7.7 4) scale(.667)'),
    'swing': group(BAT, transform='translate(3 -.5) scale(.88)') + line(
        'M3 8.5C3.6 6 5 4.1 7.3 3M20.5 14C19.5 17.3 17 19.8 13.5 20.7', 2
    ),
    'bunt': solid('M2.1 14.5C7 13.9 11 12.9 18.3 12.9A2.2 2.2 0 0 1 18.3 17.4C11 17.4 7 16.5 2.1 16.1Z') + dot(
        12.5, 7, 3.2
    ),
    'steal': line('M2 12H8.5M5.5 8L9.5 12 5.5 16', 2.6) + solid('M17.3 7.3L22 12 17.3 16.7 12.6 12Z'),
    'run': dot(15.3, 4.5, 2.4) + line(
        (
            'M8.3 8.3L12.3 7.7 13 12.6 16.3 15.2 15.5 20.5M11.5 13.8L9.3 17.3 4.5 17.5M12.5 8.2L15.8 11 19.3 9.8M8.3'
            ' 8.3L6.2 11.6'
        ),
        2.5,
    ),
    'home-run': (
        cut(solid('M3.6 14.9H20.4V19.9H3.6Z'), line('M9 14V21M15 14V21', 1.5))
        + line('M4 10.5C6.5 5 11.5 3 16 4.8')
        + dot(18.8, 7.2, 2.5)
    ),
    'scoreboard': cut(
        solid('M4 5.6H20A1 1 0 0 1 21 6.6V15.4A1 1 0 0 1 20 16.4H4A1 1 0 0 1 3 15.4V6.6A1 1 0 0 1 4 5.6Z'),
        line('M7.8 9.5V12.5M16.2 9.5V12.5', 2.5),
        dot(12, 9.5, 1),
        dot(12, 12.5, 1),
    ) + line('M7 17V20.5M17 17V20.5'),
    'lineup': line('M12 6H20.5M12 12H20.5M12 18H20.5') + line(
        'M4 4.8L5.7 3.8V8M4 10.7C4.5 9.4 7 9.6 6.6 11.3L4 14H7M4 16.5H6.7L5.2 18.2C7.3 18.2 7.1 20.6 5.3 20.6L4 20.3',
        1.5,
    ),
    'whistle': cut(solid('M8.5 8.1H20.7V11.7L14.6 12.8A6.1 6.1 0 1 1 8.5 8.1Z'), dot(8.6, 14.2, 2)) + line(
        'M12.5 5.2V3.5M16.2 5.6L17.3 4', 2
    ),
    'coach': cut(solid('M5.6 5.1H18.4V20.4H5.6Z'), line('M8.8 11H15.2M8.8 15.5H12.5', 1.9)) + solid(
        'M9.6 3.1H14.4V6.4H9.6Z', 1
    ),
    'scout': (
        ring(6.8, 15.3, 3.7, 2.6)
        + ring(17.2, 15.3, 3.7, 2.6)
        + line('M10.5 14.5H13.5M4.3 12L7.2 5.5H9.5M19.7 12L16.8 5.5H14.5', 2.4)
    ),
    'dumbbell': line('M7 6.5V17.5M17 6.5V17.5', 3.6) + line('M3 9.5V14.5M21 9.5V14.5', 3) + line('M7 12H17', 2.6),
    'injury': cut(
        solid('M5 4.1H19A.9.9 0 0 1 19.9 5V19A.9.9 0 0 1 19 19.9H5A.9.9 0 0 1 4.1 19V5A.9.9 0 0 1 5 4.1Z'),
        line('M12 8V16M8 12H16', 3),
    ),
    'shield': SHIELD,
    'fan': solid('M3.7 10.3L15.7 4.6V16.4L3.7 13.7Z') + line(
        'M7.3 14.5L8.7 19.5H11L9.8 15M19 8C20.5 9.2 20.5 11.8 19 13', 2.2
    ),
}

CARDS = {
    'card': cut(CARD, group(PLATE, transform='translate(6.5 5.8) scale(.46)')),
    'cards': cut(turned(12, CARD), group(gap(CARD), transform='translate(-2.5 1.5) rotate(-10 12 12)')) + group(
        cut(CARD, group(PLATE, transform='translate(6.5 5.8) scale(.46)')),
        transform='translate(-2.5 1.5) rotate(-10 12 12)',
    ),
    'pack': cut(
        solid('M5.6 3.6H18.4V20.4H5.6Z'), line('M4 7.2H20', 1.5), group(STAR, transform='translate(6.6 8) scale(.45)')
    ),
    'star': STAR,
    'train': solid('M12 3.9L18.9 11.2H15.3V15.1H8.7V11.2H5.1Z') + line('M8.7 19.2H15.3', 3),
    'upgrade': line('M4.5 12.5L12 5.5 19.5 12.5M4.5 19L12 12 19.5 19', 3),
    'trade': line('M3.5 9H20M15.5 4.5L20 9M20.5 15H4M8.5 19.5L4 15', 2.6),
    'no-trade': strike_through(line('M3.5 9H20M15.5 4.5L20 9M20.5 15H4M8.5 19.5L4 15', 2.6)),
    'skill': solid('M12 2.9L14.1 9.9 21.1 12 14.1 14.1 12 21.1 9.9 14.1 2.9 12 9.9 9.9Z'),
    'fire': cut(
        solid(
            'M12.3 3C13 6.7 18.3 9 18.3 14.4A6.3 6.3 0 0 1 5.7 14.4C5.7 11.8 7 10.3 8 8.8 8.7 10.3 9.5 10.9 10.3 11'
            ' 10.3 8 10.6 5 12.3 3Z'
        ),
        solid('M12.2 13.3C12.8 14.9 14.5 15.5 14.5 17.3A2.5 2.5 0 0 1 9.5 17.3C9.5 15.5 11.7 15 12.2 13.3Z', 0.4),
    ),
    'fuse': line('M4 5.5H7.5L12 12H20M4 18.5H7.5L12 12M16 7.5L20.5 12 16 16.5', 2.6),
    'dice': cut(
        solid('M6 4.6H18A1.4 1.4 0 0 1 19.4 6V18A1.4 1.4 0 0 1 18 19.4H6A1.4 1.4 0 0 1 4.6 18V6A1.4 1.4 0 0 1 6 4.6Z'),
        *(dot(x, y, 1.5) for x, y in ((8.5, 8.5), (15.5, 8.5), (12, 12), (8.5, 15.5), (15.5, 15.5))),
    ),
    'release': line('M9 4.5H5.5V19.5H9M11 12H20.5M16 7.5L20.5 12 16 16.5', 2.6),
}

RAYS = ''.join(turned(angle, line('M12 1.9V4', 2.4)) for angle in range(0, 360, 45))
WEATHER = {
    'sun': dot(12, 12, 5) + RAYS,
    'moon': solid('M14 3.5A9 9 0 1 0 20.6 14.6 7.6 7.6 0 0 1 14 3.5Z'),
    'partly-cloudy': cut(
        group(dot(12, 12, 5) + RAYS, transform='translate(5.3 -.3) scale(.78)'),
        group(gap(CLOUD), transform='translate(.3 2) scale(.92)'),
    ) + group(CLOUD, transform='translate(.3 2) scale(.92)'),
    'cloud': CLOUD,
    'rain': HIGH_CLOUD + line('M8 18L7 21M12.5 18L11.5 21M17 18L16 21'),
    'snow': HIGH_CLOUD + ''.join(dot(x, y, 1.5) for x, y in ((7.5, 18.5), (12, 21), (16.5, 18.5))),
    'fog': HIGH_CLOUD + line('M5 18H15M9 21.5H19', 2.1),
    'wind': line('M3 9H13.5A3 3 0 1 0 10.7 5M3 13.5H18A3 3 0 1 1 15.2 17.5M3 18H9.5'),
}

ICONS = {**NAVIGATION, **SCREENS, **DEVICE, **REPLAY, **BASEBALL, **CARDS, **WEATHER}


def icon(name, x=12, y=12, size=24, colour='#FFFFFF', turn=0):
    """An icon whose middle is x, y."""
    drawing = group(ICONS[name], fill='none', stroke_linecap='round', stroke_linejoin='round', color=colour)
    return place(place(drawing, -size / 2, -size / 2, size / 24), x, y, turn=turn)


def sprites():
    return {name: document(32, 32, icon(name), box='0 0 24 24') for name in ICONS}

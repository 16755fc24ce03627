"""The name of the game, and the picture behind the log-in."""
from ballpark import NIGHT, Ballpark
from ballpark import pictures as ballpark_pictures
from figures import LOGIN, batter, pitcher
from lettering import outline, width, words
from palette import INK, LAMP, NIGHT_DEEP
from pen import document, gradient, path, rect, shadow
from shapes import home_plate

LETTERS = '#FFF8EA'


def logo(x, y, size):
    """Chalk letters from x on the baseline y, and the number on home plate."""
    plate = size * 0.62
    middle, top = x + width('Rexball', size) + size * 0.1 + plate / 2, y - size * 0.7
    return shadow(
        path(outline('Rexball', x, y, size), LETTERS)
        + home_plate(middle, top, plate, fill=LAMP, stroke=LETTERS, stroke_width=size * 0.03)
        + words('3', middle, top + plate * 0.53, plate * 0.98, INK),
        5,
        5,
        0.55,
    )


def dark_above():
    return rect(0, 0, 1280, 252, gradient((0, NIGHT_DEEP, 0.3), (1, NIGHT_DEEP, 0)))


def dark_below():
    return rect(0, 518, 1280, 202, gradient((0, NIGHT_DEEP, 0), (1, NIGHT_DEEP, 0.8)))


def login():
    """Evening at the plate. The batter is a picture of his own: a wide window stretches the ballpark, but not him."""
    park = Ballpark(LOGIN, NIGHT, 70, (-16.5, 23), tower_height=41, seat=3, board=False)
    return ''.join((park.sky(), park.lamps(), park.stands(), park.field(), pitcher(), dark_above()))


def icon():
    """Of the window and in the desktop's menu: small, so nothing but home plate and the number."""
    return (
        rect(4, 4, 120, 120, gradient((0, '#1B3243'), (1, NIGHT_DEEP)), 26)
        + home_plate(64, 20, 74, fill=LAMP, stroke=LETTERS, stroke_width=5)
        + words('3', 64, 60, 74, INK)
    )


def pictures():
    return {
        **ballpark_pictures(),
        'login': document(1280, 720, login()),
        'login-batter': document(400, 720, batter()),
        'logo': document(540, 150, logo(10, 118, 150)),
        'icon': document(128, 128, icon()),
    }

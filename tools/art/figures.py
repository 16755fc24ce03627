"""The batter and the pitcher of the log-in, whom `photograph` has taken in the game."""
from base64 import b64encode
from functools import cache
from pathlib import Path

from camera import Camera
from pen import tag

LOGIN = Camera((0.25, 1.05, -3.9), 1150, 455)  # PosterScene.xml has the same


@cache
def photograph(name):
    return 'data:image/png;base64,' + b64encode(Path(__file__).with_name(name + '.png').read_bytes()).decode()


def standing(name, feet, box, camera):
    """As a board that stands there. `box` is where the log-in shows it: left, top, width, height."""
    (x, y), (login_x, login_y) = camera.spot(feet), LOGIN.spot(feet)
    nearer = camera.size(feet) / LOGIN.size(feet)
    left, top, width, height = box
    return tag(
        'image',
        x=x + (left - login_x) * nearer,
        y=y + (top - login_y) * nearer,
        width=width * nearer,
        height=height * nearer,
        href=photograph(name),
    )


BATTER = (-0.67, 0, -1.21)


def batter(camera=LOGIN):
    return standing('batter', BATTER, (0, 0, 400, 960), camera)


def pitcher(camera=LOGIN):
    return standing('pitcher', (0, 0.25, 18.4), (590, 390, 80, 120), camera)

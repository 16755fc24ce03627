"""The themes of the lobby in small, as the player chooses one and wears it in his profile."""
from functools import lru_cache

from ballpark import AFTERNOON, MORNING, NIGHT, lobby
from palette import CHALK, NIGHT as DARK
from pen import clip, document, gradient, path, place, rect, stroke
from seasons import SEASONS

THEMES = ('ballpark', *SEASONS)


@lru_cache(None)
def park(theme, light):
    """The lobby behind its panels. 1280x720."""
    return ''.join(SEASONS.get(theme, lobby)(light).layers().values())


def day(theme, width, height):
    """One place from morning to night."""
    windows = {'M0 0H184L136 270H0Z': MORNING, 'M184 0H344L296 270H136Z': AFTERNOON, 'M344 0H480V270H296Z': NIGHT}
    skies = (clip(place(park(theme, light), 0, 0, 0.375), path(window, '#FFF')) for window, light in windows.items())
    seams = stroke('M184 0L136 270M344 0L296 270', CHALK, 2)
    return document(width, height, *skies, seams, box='0 0 480 270')


def profile(theme):
    """Behind somebody's name: an evening in his ballpark."""
    window = rect(0, 0, 430, 214, '#FFF', 9)
    veil = gradient((0, DARK, 0.88), (0.55, DARK, 0.66), (1, DARK, 0.3), x2=1, y2=0)
    return document(430, 214, clip(place(park(theme, NIGHT), -210, -56, 0.5), window), rect(0, 0, 430, 214, veil, 9))


def pictures(theme):
    return {'preview': day(theme, 640, 360), 'icon': day(theme, 230, 130), 'profile': profile(theme)}

"""The themes of the lobby in small, as the player chooses one and wears it in his profile."""
from functools import lru_cache

from ballpark import AFTERNOON, MORNING, NIGHT, SEASONS, lobby, under
from palette import CHALK, NIGHT as DARK
from pen import clip, document, gradient, path, place, rect, stroke

THEMES = ('ballpark', *SEASONS)


@lru_cache(None)
def park(theme, light):
    """The lobby behind its panels. 1280x720."""
    own = under(light, *SEASONS[theme]) if theme in SEASONS else light
    return ''.join(lobby(own).layers().values())


def preview(theme):
    """One place from morning to night."""
    windows = {'M0 0H184L136 270H0Z': MORNING, 'M184 0H344L296 270H136Z': AFTERNOON, 'M344 0H480V270H296Z': NIGHT}
    skies = (clip(place(park(theme, light), 0, 0, 0.375), path(window, '#FFF')) for window, light in windows.items())
    return document(480, 270, *skies, stroke('M184 0L136 270M344 0L296 270', CHALK, 2))


def profile(theme):
    """Behind a user's name, which stands on the left."""
    veil = gradient((0, DARK, 0.9), (0.6, DARK, 0.45), (1, DARK, 0.15), x2=1, y2=0)
    return document(720, 160, place(park(theme, NIGHT), 0, -48, 0.5625), rect(0, 0, 720, 160, veil))


def icon(theme):
    window, frame = (2, 2, 92, 92), {'stroke': CHALK, 'stroke_width': 3}
    ground = clip(place(park(theme, AFTERNOON), -98, -30, 0.2281), rect(*window, '#FFF', 20))
    return document(96, 96, ground, rect(*window, 'none', 20, **frame))


def pictures(theme):
    return {'preview': preview(theme), 'profile': profile(theme), 'icon': icon(theme)}

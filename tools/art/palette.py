"""The colours of the game, and how to mix them."""

NIGHT_DEEP, NIGHT, PANEL, ROW, RAISED, IDLE = '#08121B', '#0E1C28', '#142635', '#1C3344', '#274356', '#3A5A70'
OUTLINE = '#5E7E93'
CHALK, MIST, FAINT = '#F8F1E2', '#AFC0CB', '#8299A8'
LAMP, LAMP_LIGHT, LAMP_DARK, INK = '#FFB640', '#FFCB70', '#D98718', '#241704'
GRASS, CLAY, SKY, RED = '#5CC98A', '#F07F62', '#74C4EA', '#B8432F'
WARM_LIGHT, COOL_SHADE = '#FFE2B0', '#14263C'


def mix(colour, other, share):
    """`colour` with that share of `other` in it."""
    pairs = zip(bytes.fromhex(colour[1:]), bytes.fromhex(other[1:]))
    return '#%02X%02X%02X' % tuple(round(a + (b - a) * share) for a, b in pairs)

"""Signs of the game that several pictures use."""
from pen import path


def home_plate(x, y, wide, **look):
    """The sign for an overall rating. x is its middle, y its top."""
    high, round_ = wide * 1.26, wide * 0.12
    left, right, waist = x - wide / 2, x + wide / 2, y + high * 0.68
    return path(
        (
            f'M{left + round_} {y}H{right - round_}Q{right} {y} {right} {y + round_}V{waist}L{x} {y + high}'
            f'L{left} {waist}V{y + round_}Q{left} {y} {left + round_} {y}Z'
        ),
        stroke_linejoin='round',
        **look,
    )

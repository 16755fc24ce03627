"""Signs of the game that several pictures use."""
from pen import path


def home_plate(x, y, wide, **look):
    """The sign for an overall rating. x is its middle, y its top."""
    high, round_ = wide * 1.26, wide * .12
    left, right, waist = x - wide / 2, x + wide / 2, y + high * .68
    return path(f'M{left + round_:.1f} {y:.1f}H{right - round_:.1f}Q{right:.1f} {y:.1f} {right:.1f} {y + round_:.1f}V{waist:.1f}L{x:.1f} {y + high:.1f}'
                f'L{left:.1f} {waist:.1f}V{y + round_:.1f}Q{left:.1f} {y:.1f} {left + round_:.1f} {y:.1f}Z', stroke_linejoin='round', **look)

"""What a broadcast does to a voice before it goes on the air."""
import numpy as np

from voice import RATE

BANDS = 125 * 2.0 ** np.arange(7)
# By the exclamation marks of a line: how loud each band of a voice is when people speak up, shout, or can't believe it,
# in dB against that at 500 Hz; and the mean level of what is voiced. A voice that is soft there drowns in a crowd.
EFFORTS = np.array(
    [
        (-9, -2, 0, -3, -10, -17, -24),
        (-13, -5, 0, 0, -6, -13, -21),
        (-16, -7, 0, 2, -4, -11, -20),
    ]
)
LEVELS = 0.144, 0.17, 0.198


def level(samples):
    """Of what is heard of it."""
    return np.sqrt(np.mean(samples[np.abs(samples) > 0.05 * np.abs(samples).max()] ** 2))


def bands(samples):
    """How loud each is, against that at 500 Hz."""
    power, hertz = np.abs(np.fft.rfft(samples)) ** 2, np.fft.rfftfreq(len(samples), 1 / RATE)
    edges = np.searchsorted(hertz, np.append(BANDS, 2 * BANDS[-1]) / 2**0.5)
    loud = np.array([10 * np.log10(power[first:last].mean()) for first, last in zip(edges, edges[1:])])
    return loud - loud[2]


def equalize(samples, gains):
    octave = np.log2(np.maximum(np.fft.rfftfreq(len(samples), 1 / RATE), 1) / BANDS[0])
    gains = np.interp(octave, (-1, *range(len(gains))), (gains[0] - 24, *gains))
    return np.fft.irfft(np.fft.rfft(samples) * 10 ** (gains / 20), len(samples))


def compress(samples):
    """Brings soft words nearer to loud ones."""
    window = np.hanning(RATE // 40)
    loud = np.sqrt(np.convolve(samples**2, window / window.sum(), 'same')) / level(samples)
    return samples * np.maximum(loud, 0.3) ** -0.4


def trim(samples):
    heard = np.flatnonzero(np.abs(samples) > 0.02 * np.abs(samples).max())
    samples = samples[max(0, heard[0] - RATE // 50) : heard[-1] + RATE // 25]
    edge = np.minimum(np.arange(len(samples)), np.arange(len(samples))[::-1])
    return samples * np.minimum(1, edge / (RATE // 100))


def master(samples, nature, excitement):
    """Ready for the air. `nature` is the bands of that voice when nobody helps it."""
    samples = compress(trim(equalize(samples, EFFORTS[excitement] - nature)))
    return 0.8 * np.tanh(samples * LEVELS[excitement] / level(samples) / 0.8)

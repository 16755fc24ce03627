"""A person's voice: his size, pitch and melody, and how he gets excited."""
from dataclasses import dataclass

import numpy as np

from speech import COEFFICIENTS, HIGHEST, PACE, WARPING

RATE = 24000  # what is higher than half of that nobody misses in a ballpark
STEP = RATE // PACE
SIZE = 1536  # samples that a pulse of his voice may ring
HERTZ = np.fft.rfftfreq(SIZE, 1 / RATE)
# How much of a voice is breath, by frequency. A voice without any buzzes.
BREATH = np.interp(HERTZ, (0, 1500, 3000, 5000, 8000, 12000), (0, 0.04, 0.14, 0.32, 0.6, 0.75))


@dataclass(frozen=True)
class Voice:
    size: float  # above 1 the speaker is larger than the woman who once lent her voice: darker
    pitch: float  # Hz
    pace: float
    melody: float  # above 1 it goes further up and down


def smooth(values, width):
    window = np.hanning(width + 2)[1:-1]
    return np.convolve(np.pad(values, width // 2, 'edge'), window / window.sum(), 'valid')


def throat(cepstra, size):
    """The logarithm of its loudness at each frequency, for a throat of that size."""
    turn = np.pi * np.minimum(HERTZ * size / HIGHEST, 1)
    turn += 2 * np.arctan2(WARPING * np.sin(turn), 1 - WARPING * np.cos(turn))
    return cepstra @ np.cos(np.outer(np.arange(COEFFICIENTS), turn))


def ring(loudness):
    """The spectrum of a sound that is so loud at each frequency and comes as early as it can."""
    echo = np.fft.irfft(loudness, SIZE)
    echo[:, 1 : SIZE // 2] *= 2
    echo[:, SIZE // 2 + 1 :] = 0
    return np.exp(np.fft.rfft(echo))


def sing(heights, is_voiced, voice, force, chance):
    """His pitch at every step. Excited he goes up, spreads his melody, and climbs to the end of the line."""
    steps = np.arange(len(heights))
    heights = smooth(np.interp(steps, steps[is_voiced], heights[is_voiced]), 7)
    heights = (heights - heights[is_voiced].mean()) * voice.melody * (1 + 0.2 * force)
    climb = np.interp(steps / len(steps), (0, 0.15, 0.6, 0.88, 1), (0, 1, 3, 4, 0.5))
    unrest = smooth(chance.standard_normal(len(steps)), 41) * 0.04
    return voice.pitch * np.exp(heights + unrest) * 2 ** ((1.2 + climb) * force / 12)


def breathe(loudness, chance):
    """Noise that follows the throat."""
    window = np.sin(np.pi * (np.arange(2 * STEP) + 0.5) / (2 * STEP))
    noise = chance.standard_normal((len(loudness) + 1) * STEP)
    parts = np.lib.stride_tricks.sliding_window_view(noise, 2 * STEP)[::STEP] * window
    return np.arange(len(loudness)) * STEP, np.fft.irfft(np.fft.rfft(parts, SIZE) * ring(loudness), SIZE)


def pulse(loudness, pitch, is_voiced, chance):
    """Each time that his throat closes."""
    moments, at = [], 0.0
    while at < len(pitch) * STEP:
        if is_voiced[int(at) // STEP]:
            moments.append(at)
        at += RATE / pitch[int(at) // STEP] * (1 + 0.004 * chance.standard_normal())
    moments = np.array(moments)
    steps = moments.astype(int) // STEP
    # The higher parts of a pulse don't all come at one moment, or it would click.
    late = np.array([smooth(row, 61) for row in chance.standard_normal((len(moments), len(HERTZ)))])
    late *= 0.0036 * np.clip((HERTZ - 2000) / 3000, 0, 1)
    turn = np.cumsum(late, axis=1) * RATE / SIZE + np.outer(moments % 1 + STEP, HERTZ / RATE)
    spectra = ring(loudness[steps]) * np.exp(-2j * np.pi * turn) * np.sqrt(RATE / pitch[steps])[:, None]
    return moments.astype(int), np.fft.irfft(spectra, SIZE)


def speak(cepstra, heights, voice, force):
    """Samples of what a throat forms, in somebody's voice. With force 2 he is beside himself."""
    chance, is_voiced = np.random.default_rng(1), heights > 0
    pitch = sing(heights, is_voiced, voice, force, chance)
    tone = (smooth(is_voiced.astype(float), 5) * is_voiced)[:, None]
    breath = 1 - tone + tone * BREATH
    loudness = throat(cepstra, voice.size)
    sound = np.zeros(len(heights) * STEP + SIZE)
    for moments, parts in (
        breathe(loudness + np.log(breath + 1e-6) / 2, chance),
        pulse(loudness + np.log(1 - breath + 1e-6) / 2, pitch, is_voiced, chance),
    ):
        for at, part in zip(moments, parts):
            sound[at : at + SIZE] += part
    return sound

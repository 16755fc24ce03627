"""Voices without words: umpires and thousands of people. Vowels only, as they carry across a ballpark."""
import numpy as np

import dsp
from dsp import RATE

# Where the mouth resonates, in Hz.
VOWELS = {
    'a': (760, 1180, 2500, 3500),
    'e': (520, 1850, 2550, 3500),
    'i': (300, 2250, 3000, 3600),
    'o': (500, 850, 2450, 3400),
    'u': (320, 800, 2250, 3300),
    'y': (480, 1450, 2450, 3400),
}
WIDTHS = (90, 110, 170, 250)
STEP = 96  # the mouth moves slowly: its shape is worked out every 2 ms


def drawn_out(slow, frames):
    """A curve of one value every STEP frames as one a frame."""
    after = np.append(slow[1:], slow[-1])
    return (slow[:, None] + (after - slow)[:, None] * (np.arange(STEP) / STEP)).ravel()[:frames]


def mouth(frequency, formants):
    """How much a mouth lets through; both change with time."""
    gain = np.ones(frequency.shape)
    for formant, width in zip(formants, WIDTHS):
        x = frequency / formant
        gain /= np.sqrt((1 - x * x) ** 2 + (x * width / formant) ** 2)
    return gain


def sing(rng, seconds, tune, vowels, size=1.0, force=0.7, breath=0.08):
    """A voice along `tune`, (seconds, Hz) points, through `vowels`, (seconds, vowel) points. `size` 1 is a man's head,
    1.18 a woman's; `force` goes from talking to shouting."""
    t = dsp.times(seconds)
    slow = t[::STEP]
    pitch = np.interp(slow, *zip(*tune))
    shake = dsp.noise(rng, 1.0, dsp.band(2, 14))[: len(slow)] if len(slow) <= RATE else 0
    pitch = pitch * (1 + 0.006 * shake + 0.012 * force * np.sin(2 * np.pi * rng.uniform(5, 6.5) * slow))
    at, names = zip(*vowels)
    formants = [np.interp(slow, at, [VOWELS[name][i] * size for name in names]) for i in range(4)]
    formants[0] = np.maximum(formants[0], pitch * 1.05)  # who shouts opens the mouth
    phase = 2 * np.pi * np.cumsum(drawn_out(pitch, len(t))) / RATE
    out = np.zeros(len(t))
    for k, tone in zip(range(1, int(5500 / pitch.min()) + 1), dsp.overtones(phase)):
        frequency = k * pitch
        level = mouth(frequency, formants) * frequency ** (force - 1.5) * (frequency < 5500)
        out += drawn_out(level, len(t)) * tone * rng.choice((-1, 1))
    out /= np.sqrt(np.mean(out * out))
    middle = [formant.mean() for formant in formants]
    air = dsp.noise(rng, seconds, lambda f: mouth(f, middle) * (f < 7000) * f / (f + 1500))
    return out + breath * air * (1 + 0.5 * np.sin(phase))


def shout(rng, seconds, pitch, vowels, rise=1.25, **more):
    """One push of the lungs: the voice jumps up, holds and falls."""
    tune = ((0, pitch), (seconds * 0.22, pitch * rise), (seconds * 0.6, pitch * rise * 0.97), (seconds, pitch * 0.72))
    mouths = [(seconds * i / max(1, len(vowels) - 1), vowel) for i, vowel in enumerate(vowels)]
    push = dsp.swell(seconds, (0, 0), (0.035, 1), (seconds * 0.55, 0.9), (seconds, 0))
    return sing(rng, seconds, tune, mouths, **more) * push


def talk(rng, seconds, pitch, size):
    """Somebody tells a neighbour something."""
    count = int(seconds * rng.uniform(4, 5.5))
    at = np.linspace(0, seconds, count + 1)
    vowels = [(a, rng.choice(list(VOWELS))) for a in at]
    tune = [(a, pitch * rng.uniform(0.85, 1.25) * (1.1 - 0.2 * a / seconds)) for a in at]
    beats = np.interp(
        dsp.times(seconds),
        np.linspace(0, seconds, 2 * count + 1),
        [0 if i % 2 == 0 else rng.uniform(0.4, 1) for i in range(2 * count + 1)],
    )
    return sing(rng, seconds, tune, vowels, size, force=0.35, breath=0.15) * beats

"""Lets a calm synthetic voice get excited: his melody climbs and widens, at his own size and pace."""
from bisect import bisect_left
from functools import cache

import numpy as np

LOWEST, HIGHEST = 65, 330  # Hz, of a voice that speaks
STEP = 0.005  # seconds between two looks at the melody


hanning = cache(np.hanning)


def lowpass(x, rate, edge):
    f = np.fft.rfftfreq(len(x), 1 / rate)
    return np.fft.irfft(np.fft.rfft(x) / (1 + (f / edge) ** 6), len(x))


def equalize(x, rate, gains):
    """In dB at 125 Hz and each octave above."""
    octave = np.log2(np.maximum(np.fft.rfftfreq(len(x), 1 / rate), 1) / 125)
    return np.fft.irfft(np.fft.rfft(x) * 10 ** (np.interp(octave, range(len(gains)), gains) / 20), len(x))


def melody(x, rate):
    """His pitch in Hz at every step, and whether there is one: each part of a sound is compared with itself, later."""
    size, hop, first, last = int(0.04 * rate), int(STEP * rate), int(rate / HIGHEST), int(rate / LOWEST)
    padded = np.pad(lowpass(x, rate, 900), size // 2)
    parts = np.lib.stride_tricks.sliding_window_view(padded, size)[: len(x) : hop] * np.hanning(size)
    alike = np.fft.irfft(np.abs(np.fft.rfft(parts, size * 3 // 2)) ** 2)[:, :last]
    alike /= (alike[:, :1] + 1e-12) * (1.05 - np.arange(last) / size)
    later = first + np.argmax(alike[:, first:], axis=1)
    is_loud = np.sqrt(np.mean(parts**2, axis=1)) > 0.08 * np.sqrt(np.mean(x * x))
    is_voiced = is_loud & (alike[np.arange(len(later)), later] > 0.45)
    around = np.lib.stride_tricks.sliding_window_view(np.pad(np.where(is_voiced, rate / later, 0), 2), 5)
    pitch = np.median(around, axis=1)  # without the octaves that it misheard
    return pitch, pitch > 0


def pulses(x, rate, pitch, is_voiced):
    """Where his throat closes: the highest point of each period."""
    smooth, hop, marks, at = lowpass(x, rate, 700), int(STEP * rate), [], 0.0
    pitch, is_voiced = pitch.tolist(), is_voiced.tolist()
    while at < len(x) - 1:
        step = min(len(pitch) - 1, int(at) // hop)
        period = rate / pitch[step]
        if is_voiced[step]:
            start = max(0, int(at - 0.3 * period))
            at = start + int(np.argmax(smooth[start : int(at + 0.3 * period) + 1]))
        marks.append(int(at))
        at += max(period, 1)
    return marks


def raised(pitch, force):
    """He goes up, spreads his melody, and climbs to the end of the line. With force 2 he is seven semitones higher."""
    middle = np.exp(np.mean(np.log(pitch)))
    climb = np.interp(np.linspace(0, 1, len(pitch)), (0, 0.15, 0.6, 0.88, 1), (0, 1, 3, 4, 0.5))
    return middle * (pitch / middle) ** (1.3 + 0.25 * force) * 2 ** ((1.2 + climb) * force / 12)


def sing(x, rate, force):
    """The same line, its periods laid closer together."""
    pitch, is_voiced = melody(x, rate)
    if is_voiced.sum() < 5:
        return x
    steps = np.arange(len(pitch))
    pitch = np.interp(steps, steps[is_voiced], pitch[is_voiced])
    pitch = np.convolve(np.pad(pitch, 3, 'edge'), np.ones(7) / 7, 'valid')
    wanted = np.where(is_voiced, raised(pitch, force), pitch).tolist()
    marks, hop, pitch = pulses(x, rate, pitch, is_voiced), int(STEP * rate), pitch.tolist()
    longest = rate // LOWEST + 1
    source = np.pad(x, longest * 2)
    out, weight = np.zeros(len(source)), np.full(len(source), 1e-3)
    at = float(marks[0])
    while at < len(x) - 1:
        after = bisect_left(marks, at)
        near = min(marks[max(0, after - 1) : after + 1], key=lambda mark: abs(mark - at))
        half = min(longest * 2, int(rate / pitch[min(len(pitch) - 1, near // hop)]))
        window = hanning(2 * half + 1)
        here, there = near + longest * 2 - half, int(at) + longest * 2 - half
        out[there : there + len(window)] += source[here : here + len(window)] * window
        weight[there : there + len(window)] += window
        at += rate / wanted[min(len(wanted) - 1, int(at) // hop)]
    return (out / np.maximum(weight, 0.35))[longest * 2 : longest * 2 + len(x)]

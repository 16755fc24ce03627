"""What every sound is made of: noise, tones, resonances, filters and rooms. Sound is float arrays, (n,) or (n, 2)."""
import numpy as np

RATE = 48000


def times(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def quick(frames):
    """The next length at which Fourier transforms are quick: a product of 2, 3 and 5. Whole seconds are."""
    while True:
        rest = frames
        for factor in (2, 3, 5):
            while rest % factor == 0:
                rest //= factor
        if rest == 1:
            return frames
        frames += 1


def stereo(x):
    return x if x.ndim == 2 else np.repeat(x[:, None], 2, axis=1)


def pan(x, side):
    """A mono sound between left (-1) and right (1), equally loud everywhere."""
    angle = (side + 1) * np.pi / 4
    return x[:, None] @ (np.array([[np.cos(angle), np.sin(angle)]]) * np.sqrt(2)).astype(x.dtype)


def place(canvas, x, at, wrap=False):
    """Adds a sound into a longer one. What passes the end is cut off, or wrapped to the start of a loop."""
    start = int(round(at * RATE))
    if wrap:
        start %= len(canvas)
    elif start < 0:
        x, start = x[-start:], 0
    while len(x):
        room = len(canvas) - start
        if room > 0:
            canvas[start : start + len(x)] += x[:room]
        if not wrap:
            return
        x, start = x[max(room, 0) :], 0


def swell(seconds, *points):
    """A curve through (time, level) points, rounded where it turns."""
    at, level = zip(*points)
    t = times(seconds)
    i = np.clip(np.searchsorted(at, t, side='right') - 1, 0, len(at) - 2)
    a, b = np.array(at)[i], np.array(at)[i + 1]
    x = np.clip((t - a) / (b - a), 0, 1)
    x = x * x * (3 - 2 * x)
    level = np.array(level)
    return level[i] + (level[i + 1] - level[i]) * x


def fade(x, start=0.002, end=0.01):
    x = x.copy()
    a, b = int(start * RATE), int(end * RATE)
    ramp = (slice(None),) + (None,) * (x.ndim - 1)
    if a:
        x[:a] *= np.linspace(0, 1, a)[ramp]
    if b:
        x[-b:] *= np.linspace(1, 0, b)[ramp]
    return x


def spectrum(x, gain):
    """Filters by a function from frequencies to gains. Whole seconds count as a loop."""
    size = quick(len(x))
    g = gain(np.maximum(np.fft.rfftfreq(size, 1 / RATE), 1e-3))
    return np.fft.irfft(np.fft.rfft(x, size) * g, size)[: len(x)]


def lowpass(f0, order=2):
    return lambda f: 1 / np.sqrt(1 + (f / f0) ** (2 * order))


def highpass(f0, order=2):
    return lambda f: 1 / np.sqrt(1 + (f0 / f) ** (2 * order))


def band(low, high, order=2):
    return lambda f: lowpass(high, order)(f) * highpass(low, order)(f)


def noise(rng, seconds, gain):
    size = int(seconds * RATE)
    x = spectrum(rng.standard_normal(quick(size)), gain)[:size]
    return x / np.sqrt(np.mean(x * x))


def moving_noise(rng, center, width=0.6):
    """Noise whose band follows `center`, a curve in Hz; `width` in octaves. Wind, swings, slides."""
    size = quick(len(center))
    out = np.zeros(len(center))
    raw = np.fft.rfft(rng.standard_normal(size))
    f = np.log2(np.maximum(np.fft.rfftfreq(size, 1 / RATE), 1))
    path = np.log2(center)
    step = width / 2
    for middle in np.arange(path.min() - 2 * width, min(path.max() + 2 * width, 14.2), step):
        part = np.fft.irfft(raw * np.exp(-(((f - middle) / step) ** 2)), size)[: len(center)]
        out += part * np.exp(-(((path - middle) / width) ** 2))
    return out / (np.sqrt(np.mean(out * out)) + 1e-9)


def ringing(frames, frequency, fading, phase=0.0):
    """A tone that fades: sin(2π·frequency·t + phase)·e^(-fading·t). Each frame is the one before, turned and shrunk by
    the same, so a few hundred powers multiplied by each other are all of them: no sines, and a tenth of the time."""
    step, size = (2j * np.pi * frequency - fading) / RATE, int(np.sqrt(frames)) + 1
    few = np.arange(size)
    return np.outer(np.exp(step * size * few + 1j * phase), np.exp(step * few)).ravel()[:frames].imag


def overtones(phase):
    """The sines of a phase, of its double, its triple and so on: each follows from the two before it."""
    before, now, turn = np.zeros(len(phase)), np.sin(phase), 2 * np.cos(phase)
    while True:
        yield now
        before, now = now, turn * now - before


def modes(seconds, parts, attack=0.0005):
    """Something struck: (frequency, level, seconds until it has faded to a thousandth) for each way it rings."""
    t = times(seconds)
    out = np.zeros(len(t))
    for frequency, level, ring in parts:
        out += level * ringing(len(t), frequency, 6.9 / ring)
    return out * np.minimum(1, t / attack)


def glide(seconds, start, end, curve=1.0):
    """The phase of a tone that moves from one frequency to another."""
    t = times(seconds)
    return 2 * np.pi * np.cumsum(start * (end / start) ** ((t / seconds) ** curve)) / RATE


ROOMS = {}


def room(seconds, bright, early=(), seed=5):
    """The answer of a room to a clap: stereo, fading over `seconds`, its highs dying sooner."""
    key = (seconds, bright, early, seed)
    if key not in ROOMS:
        rng = np.random.default_rng(seed)
        t = times(seconds)
        out = np.zeros((len(t), 2))
        edges = [60, 250, 700, 1800, 4500, 12000]
        for i, (low, high) in enumerate(zip(edges, edges[1:])):
            ring = seconds * bright**i
            for side in (0, 1):
                out[:, side] += noise(rng, seconds, band(low, high, 3)) * np.exp(-6.9 * t / ring) * 0.8**i
        out *= np.minimum(1, t / 0.012)[:, None]
        out /= np.sqrt(np.sum(out**2) / 2)
        for at, level, side in early:
            place(out, pan(np.array([level]), side), at)
        ROOMS[key] = out
    return ROOMS[key]


def ballpark_room():
    """Open air: little answer at once, then the stands on both sides."""
    return room(1.6, 0.72, ((0.11, 0.18, -0.6), (0.17, 0.14, 0.7), (0.29, 0.08, 0.1)))


def open_air(seed=11):
    """What comes back to the field: rows of seats break each echo into a soft breath, dull and late, never a copy."""
    key = ('open air', seed)
    if key not in ROOMS:
        rng = np.random.default_rng(seed)
        t = times(1.3)
        out = np.zeros((len(t), 2))
        for at, width, level, side, high in (
            (0.07, 0.012, 0.45, 0.1, 3200),  # the backstop
            (0.19, 0.035, 1.0, -0.7, 2200),  # the stands along third
            (0.24, 0.040, 0.9, 0.75, 2000),  # and first
            (0.52, 0.080, 0.5, -0.2, 1100),  # the outfield
            (0.78, 0.130, 0.25, 0.3, 800),
        ):
            for toward, share in ((side, 0.8), (-side, 0.3)):
                breath = noise(rng, 1.3, band(220, high, 2)) * np.exp(-(((t - at) / width) ** 2) / 2)
                out += pan(breath, toward) * share * level
        ROOMS[key] = out / np.sqrt(np.sum(out**2) / 2)
    return ROOMS[key]


def convolve(x, answer, wrap=False):
    """What a room answers to a sound, block by block; in a loop the end is answered at the start."""
    size = 1 << (2 * len(answer)).bit_length()
    step = size - len(answer)
    spectrum = np.fft.rfft(answer, size, axis=0)
    out = np.zeros((len(x) if wrap else len(x) + len(answer), 2), x.dtype)
    x = stereo(x)
    for start in range(0, len(x), step):
        block = np.fft.irfft(np.fft.rfft(x[start : start + step], size, axis=0) * spectrum, size, axis=0)
        place(out, block[: min(step, len(x) - start) + len(answer)], start / RATE, wrap)
    return out


def in_room(x, answer, wet, wrap=False):
    """The sound itself and `wet` of its room."""
    heard = convolve(x, answer, wrap) * wet
    heard[: len(x)] += stereo(x)
    return heard


def outdoors(x, echo):
    """The sound itself, and the stands' answer so many dB below it."""
    answer = convolve(x, open_air())
    answer *= np.sqrt(np.sum(stereo(x) ** 2) / np.sum(answer**2)) * 10 ** (echo / 20)
    answer[: len(x)] += stereo(x)
    return answer


def heard_power(blocks):
    """The power of each stereo block as an ear weighs it: ITU-R BS.1770."""
    size = blocks.shape[1]
    f = np.fft.rfftfreq(size, 1 / RATE)
    shelf = (1 + (f / 1300) ** 2 * 1.585**2) / (1 + (f / 1300) ** 2)
    weight = shelf * highpass(60)(np.maximum(f, 1)) ** 2
    return np.sum(np.abs(np.fft.rfft(blocks, axis=1)) ** 2 * weight[:, None], axis=(1, 2)) * 2 / size**2


def loudness(x):
    """How loud people hear it, in LUFS; silent parts are left out."""
    size = int(0.4 * RATE)
    if len(x) < size:  # an ear needs that long to hear how loud something is
        x = np.concatenate([x, np.zeros((size - len(x),) + x.shape[1:])])
    blocks = stereo(x)[: len(x) // size * size].reshape(-1, size, 2)
    power = heard_power(blocks[:: 1 + len(blocks) // 60])
    power = power[power > power.max() / 10]
    return 10 * np.log10(power.mean() + 1e-12) - 0.69


def limit(x, ceiling=0.89):
    """Turns down what passes the ceiling for a moment, so gently that nobody hears it happen. Loops stay loops."""
    size = 240
    peak = np.abs(stereo(x)).max(axis=1)
    if peak.max() <= ceiling:
        return x
    blocks = np.pad(peak, (0, -len(peak) % size)).reshape(-1, size).max(axis=1)
    blocks = np.maximum(blocks, np.maximum(np.roll(blocks, 1), np.roll(blocks, -1)))
    gain = np.minimum(1, ceiling / np.maximum(blocks, 1e-9))
    gain = np.interp(np.arange(len(x)), (np.arange(len(gain)) + 0.5) * size, gain, period=len(gain) * size)
    return x * (gain if x.ndim == 1 else gain[:, None])


def master(x, lufs):
    """As loud as its kind should be, never clipped."""
    return limit(x * 10 ** ((lufs - loudness(x)) / 20))


def trim(x, quiet=0.0015):
    """Without the end that nobody hears."""
    heard = np.nonzero(np.abs(stereo(x)).max(axis=1) > quiet * np.abs(x).max())[0]
    return x[: heard[-1] + 1]


def struck(x, lufs):
    """The same for what is short and hard: its first moment stays as it is, so it may end up softer."""
    x = fade(trim(x), 0, 0.01)
    return x * min(10 ** ((lufs - loudness(x)) / 20), 0.89 / np.abs(x).max())

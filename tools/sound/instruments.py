"""The band: each plays one note of a pitch (MIDI number), length in seconds and strength (0 to 1)."""
import numpy as np

import dsp
from dsp import RATE, overtones, ringing, times


def hertz(pitch):
    return 440 * 2 ** ((pitch - 69) / 12)


def release(x, length, fall):
    """The key is let go after `length` seconds."""
    t = np.arange(len(x)) / RATE
    return x * np.where(t < length, 1, np.exp(-(t - length) / fall))


def electric_piano(pitch, length, strength, rng):
    """A tine over a pickup: round when played softly, a bark when struck, a bell in its first moment."""
    f = hertz(pitch)
    t = times(length + 0.35)
    ring = 3.2 * 2 ** ((60 - pitch) / 24)
    body = np.exp(-t / ring)
    swing = np.sin(2 * np.pi * f * t)
    bark = (0.5 + 1.6 * strength**2) * np.exp(-t / 0.6) + 0.3
    tone = np.sin(2 * np.pi * f * t + bark * swing) * body
    tone += 0.18 * strength * ringing(len(t), f * 2, 1 / (ring * 0.3))
    if f * 7 < 9000:
        tone += 0.12 * strength * ringing(len(t), f * 7.03, 1 / 0.11)
    knock = 0.02 * strength * ringing(len(t), 160, 1 / 0.02)
    return release((tone + knock) * np.minimum(1, t / 0.003), length, 0.07) * (0.3 + 0.7 * strength)


def bass(pitch, length, strength, rng):
    """An upright bass: a finger lets the string go, the highs fade at once, the wood holds the low."""
    f = hertz(pitch)
    t = times(length + 0.12)
    out = np.zeros(len(t))
    for k in range(1, 13):
        level = np.sin(np.pi * k * 0.23) / k ** (1.7 - 0.5 * strength)
        out += level * ringing(len(t), f * k * (1 + 0.00008 * k * k), 0.7 + 0.6 * k, 0.3 * k)
    finger = dsp.spectrum(rng.standard_normal(len(t)) * np.exp(-t / 0.012), dsp.band(150, 900)) * 0.25
    return release((out * 1.5 + finger) * np.minimum(1, t / 0.006), length, 0.04) * (0.4 + 0.6 * strength)


def vibraphone(pitch, length, strength, rng):
    """Struck metal bars; the motor opens and closes the pipes below."""
    f = hertz(pitch)
    t = times(min(length, 1.6) + 1.4)
    ring = 2.6 * 2 ** ((72 - pitch) / 30)
    out = ringing(len(t), f, 1 / ring)
    out += (0.10 + 0.18 * strength) * ringing(len(t), f * 4, 1 / 0.28)
    if f * 10 < 12000:
        out += 0.10 * strength * ringing(len(t), f * 9.9, 1 / 0.045)
    motor = 1 - 0.22 * (1 - np.cos(2 * np.pi * 4.6 * t)) / 2 * np.minimum(1, t / 0.3)
    return release(out * motor * np.minimum(1, t / 0.002), min(length, 1.6) + 0.2, 0.35) * (0.3 + 0.7 * strength)


def pad(pitch, length, strength, rng):
    """Warm strings far behind: three slightly different players a note."""
    f = hertz(pitch)
    t = times(length + 1.2)
    out = np.zeros((len(t), 2))
    for side, detune in ((-0.7, 0.9972), (0, 1.0), (0.7, 1.0031)):
        start = rng.uniform(0, 2 * np.pi)
        drift = 0.5 * np.sin(2 * np.pi * rng.uniform(0.1, 0.3) * t + start)
        tones = overtones(2 * np.pi * f * detune * t + drift + start)
        voice = sum(tone / k**1.6 for k, tone in zip(range(1, 11), tones) if f * k < 4500)
        out += dsp.pan(voice, side)
    rise = np.minimum(1, t / 0.7)
    fall = np.clip((length + 1.2 - t) / 1.2, 0, 1)
    return out * ((rise * rise * (3 - 2 * rise)) * fall * fall * strength * 0.3)[:, None]


def guitar(pitch, length, strength, rng):
    """Nylon strings, plucked with the flesh of the finger."""
    f = hertz(pitch)
    t = times(length + 0.25)
    out = np.zeros(len(t))
    for k in range(1, 20):
        if f * k > 9000:
            break
        level = np.sin(np.pi * k * 0.19) / k ** (1.75 - 0.5 * strength)
        out += level * ringing(len(t), f * k * (1 + 0.00003 * k * k), 1.1 + 0.55 * k**1.2)
    touch = dsp.spectrum(rng.standard_normal(len(t)) * np.exp(-t / 0.006), dsp.band(400, 2600)) * 0.2
    box = 0.12 * ringing(len(t), 108, 1 / 0.06)
    return release((out * 1.6 + touch + box) * np.minimum(1, t / 0.002), length, 0.06) * (0.35 + 0.65 * strength)


def organ(pitch, length, strength, rng):
    """The ballpark's organ, through turning speakers."""
    f = hertz(pitch)
    t = times(length + 0.06)
    turn = 2 * np.pi * 6.4 * t
    out = np.zeros((len(t), 2))
    bars = {1: 0.7, 2: 1.0, 3: 0.45, 4: 0.75, 6: 0.35, 8: 0.4, 12: 0.15, 16: 0.2}  # overtones of the octave below
    for side in (0, 1):
        sway = 0.9 * np.sin(turn + side * 1.9)
        tones = overtones((2 * np.pi * t + sway / 900) * f / 2)
        voice = sum(bars[k] * tone for k, tone in zip(range(1, 17), tones) if k in bars and f / 2 * k < 10000)
        out[:, side] = voice * (1 + 0.14 * np.sin(turn + side * 2.4))
    click = 0.25 * ringing(len(t), f * 3, 1 / 0.09)
    edge = np.minimum(1, t / 0.006) * np.clip((length + 0.06 - t) / 0.05, 0, 1)
    return (out + click[:, None]) * (edge * strength * 0.28)[:, None]


def brass(pitch, length, strength, rng):
    """Three horns together: brighter while they push."""
    f = hertz(pitch)
    t = times(length + 0.15)
    out = np.zeros((len(t), 2))
    push = np.minimum(1, t / 0.05) * (0.65 + 0.35 * np.exp(-t / 0.25))
    closed = (f / (700 + 4200 * push * strength)) ** 2.5
    for side, detune, late in ((-0.5, 0.9985, 0.004), (0.1, 1.0, 0), (0.6, 1.0017, 0.009)):
        vibrato = 0.05 * np.sin(2 * np.pi * 5.2 * t + side) * np.minimum(1, t / 0.5) * f / 100
        scoop = -0.9 * np.exp(-t / 0.03)
        phase = 2 * np.pi * f * detune * t + vibrato + scoop
        tones = zip(range(1, 16), overtones(phase))
        voice = sum(tone / (k**0.75 * (1 + k**2.5 * closed)) for k, tone in tones if f * k <= 9000)
        out += dsp.pan(voice * np.clip((t - late) / 0.02, 0, 1), side)
    fall = np.clip((length + 0.15 - t) / 0.12, 0, 1)
    return out * (fall * push * strength * 0.16)[:, None]


# Drums take no pitch.
def kick(pitch, length, strength, rng):
    t = times(0.4)
    tone = np.sin(dsp.glide(0.4, 120, 54, 0.35)) * np.exp(-t / 0.11)
    beater = dsp.spectrum(rng.standard_normal(len(t)) * np.exp(-t / 0.004), dsp.band(500, 2500)) * 0.15
    return (tone + beater) * np.minimum(1, t / 0.002) * strength


def rim(pitch, length, strength, rng):
    parts = ((420, 0.5, 0.05), (1720, 1, 0.045), (2630, 0.5, 0.03), (4100, 0.2, 0.02))
    return dsp.modes(0.12, parts) * strength * 0.5


def brush(pitch, length, strength, rng):
    """A tap with the brush on the snare."""
    t = times(0.3)
    wires = dsp.noise(rng, 0.3, dsp.band(900, 7500, 1)) * (np.exp(-t / 0.035) + 0.25 * np.exp(-t / 0.11))
    skin = np.sin(2 * np.pi * 190 * t) * np.exp(-t / 0.05)
    return (0.28 * wires * np.minimum(1, t / 0.004) + 0.35 * skin) * strength


def sweep(pitch, length, strength, rng):
    """The brush goes round on the skin."""
    t = times(length)
    curve = np.sin(np.pi * np.clip(t / length, 0, 1)) ** 1.5
    return dsp.noise(rng, length, dsp.band(1500, 6000, 1)) * curve * strength * 0.12


def hat(pitch, length, strength, rng):
    t = times(0.12)
    return dsp.noise(rng, 0.12, dsp.band(6500, 14000)) * np.exp(-t / (0.012 + 0.02 * strength)) * strength * 0.2


def shaker(pitch, length, strength, rng):
    t = times(0.14)
    shape = np.minimum(1, t / 0.025) * np.exp(-np.maximum(0, t - 0.025) / 0.022)
    return dsp.noise(rng, 0.14, dsp.band(4500, 11000)) * shape * strength * 0.2


def ride(pitch, length, strength, rng):
    t = times(1.4)
    out = dsp.noise(rng, 1.4, dsp.band(3500, 12000)) * 0.13 * np.exp(-t / 0.32)
    for f in (523, 1187, 2011, 2873, 3719, 4673, 5801, 7127):
        out += 0.05 * ringing(len(t), f * rng.uniform(0.995, 1.005), (f + 900) / (0.9 * 1500), f)
    return out * np.minimum(1, t / 0.001) * strength * 0.7


def snare(pitch, length, strength, rng):
    t = times(0.28)
    wires = dsp.noise(rng, 0.28, dsp.band(1200, 9000, 1)) * np.exp(-t / 0.06)
    skin = np.sin(dsp.glide(0.28, 230, 178, 0.3)) * np.exp(-t / 0.06)
    return (0.3 * wires + 0.7 * skin) * np.minimum(1, t / 0.001) * strength


def clap(pitch, length, strength, rng):
    """Several pairs of hands, nearly together."""
    t = times(0.3)
    out = np.zeros(len(t))
    for _ in range(5):
        hands = dsp.noise(rng, 0.06, dsp.band(rng.uniform(700, 1100), rng.uniform(2200, 4200), 2))
        dsp.place(out, hands * np.exp(-times(0.06) / rng.uniform(0.006, 0.012)), abs(rng.normal(0, 0.009)))
    return out * strength * 0.22


def stomp(pitch, length, strength, rng):
    t = times(0.5)
    feet = np.sin(dsp.glide(0.5, 95, 52, 0.4)) * np.exp(-t / 0.09)
    boards = dsp.noise(rng, 0.5, dsp.band(90, 480)) * np.exp(-t / 0.05) * 0.5
    return (feet + boards) * np.minimum(1, t / 0.003) * strength

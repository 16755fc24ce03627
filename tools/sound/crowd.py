"""The stands: every cheer is hundreds of single voices and hands. All of it stereo, loops without a seam."""
import numpy as np

import dsp
import instruments
from song import Song
from voice import shout, talk

SOUNDS = {}


def sound(path):
    def add(make):
        SOUNDS['Crowd/' + path] = make
        return make

    return add


def people(rng, count, speak):
    """Different voices: half of them men, half women and children."""
    out = []
    for i in range(count):
        size = rng.uniform(0.95, 1.05) if i % 2 else rng.uniform(1.12, 1.25)
        out.append(speak(rng.uniform(0.85, 1.2) * (1 if i % 2 else 1.65), size).astype('f4'))
    return out


def hands(rng, count=16):
    return [instruments.clap(0, 0, 1, rng).astype('f4') for _ in range(count)]


def whistles(rng, count=6):
    """Two fingers in the mouth."""
    out = []
    for _ in range(count):
        seconds = rng.uniform(0.35, 0.8)
        top = rng.uniform(2100, 3000)
        tone = np.sin(dsp.glide(seconds, top * 0.7, top, 0.4)) + 0.05 * dsp.noise(rng, seconds, dsp.band(1800, 4000))
        out.append((tone * dsp.swell(seconds, (0, 0), (0.06, 1), (seconds * 0.7, 0.8), (seconds, 0))).astype('f4'))
    return out


def scatter(rng, canvas, voices, moments, level, wrap=False):
    """Everybody somewhere else, the far ones softer; the level is that of all together."""
    blocks = np.zeros((7, len(canvas)), 'f4')
    for at in moments:
        distance = rng.uniform(0.15, 1) ** 1.5
        dsp.place(blocks[rng.integers(7)], voices[rng.integers(len(voices))] * distance, at, wrap)
    layer = sum(dsp.pan(block, side) for block, side in zip(blocks, np.linspace(-0.95, 0.95, 7)))
    canvas += layer * 10 ** ((level - dsp.loudness(layer)) / 20)


def moments(rng, count, curve):
    """`count` moments, most of them where the curve is high."""
    sums = np.cumsum(curve)
    return np.interp(rng.uniform(0, sums[-1], count), sums, np.arange(len(curve)) / dsp.RATE)


def stands(canvas, lufs, wrap=False, wet=0.9):
    """Heard from the field: the far stands lose their highs, and everything comes back from the other side."""
    canvas = dsp.in_room(canvas, dsp.ballpark_room().astype('f4'), wet, wrap)
    return dsp.master(canvas if wrap else dsp.fade(dsp.trim(canvas, 0.002), 0.005, 0.4), lufs)


def chatter(rng, canvas, level=-30):
    voices = people(rng, 28, lambda pitch, size: talk(rng, rng.uniform(1.2, 2.4), 115 * pitch, size))
    seconds = len(canvas) / dsp.RATE
    scatter(rng, canvas, voices, rng.uniform(0, seconds, int(seconds * 45)), level, wrap=True)
    air = dsp.noise(rng, seconds, dsp.band(150, 1100, 1))
    canvas += dsp.stereo(air.astype('f4')) * 10 ** ((level - 9 - dsp.loudness(air)) / 20)


def loop(seconds):
    return np.zeros((int(seconds * dsp.RATE), 2), 'f4')


def shape(canvas, gain):
    """Filters both ears; a loop of whole seconds stays one."""
    return np.stack([dsp.spectrum(canvas[:, ear], gain) for ear in (0, 1)], axis=1).astype('f4')


def murmur(f):
    """Thousands of voices are strongest where vowels open, and have hardly anything below a man's voice."""
    open_vowels = 1.3 * np.exp(-((np.log2(f / 1500)) ** 2) / 0.5)
    return dsp.highpass(230, 2)(f) * (1 + open_vowels + 1.5 * f / (4000 + f))


@sound('Idle')
def idle(rng):
    """Thousands who talk, a few who are near, and now and then somebody who shouts, claps or whistles."""
    seconds = 40
    canvas = loop(seconds)

    def layer(voices, count, level):
        scatter(rng, canvas, voices, rng.uniform(0, seconds, count), level, wrap=True)

    layer(people(rng, 28, lambda pitch, size: talk(rng, rng.uniform(1.2, 2.6), 125 * pitch, size)), 1600, -30)
    layer(people(rng, 16, lambda pitch, size: talk(rng, rng.uniform(0.8, 2.2), 145 * pitch, size)), 64, -31)
    layer(people(rng, 10, lambda pitch, size: cry(rng, 200 * pitch, size)), 14, -38)
    layer(whistles(rng), 4, -46)
    claps = [start + np.arange(6) * rng.uniform(0.2, 0.3) for start in rng.uniform(0, seconds, 12)]
    scatter(rng, canvas, hands(rng), np.concatenate(claps), -40, wrap=True)
    canvas = shape(dsp.in_room(canvas, dsp.open_air().astype('f4'), 0.5, True), murmur)
    for ear in (0, 1):  # what is left of their consonants, and of feet on concrete
        hiss = dsp.noise(rng, seconds, dsp.band(2200, 9000, 1)) * np.sqrt(np.mean(canvas[:, ear] ** 2))
        canvas[:, ear] += (hiss * 0.15).astype('f4')
    breath = np.clip(dsp.noise(rng, seconds, lambda f: (f < 0.7) * (f > 0.04)), -2, 2)
    return dsp.master(canvas * (1 + 0.16 * breath)[:, None].astype('f4'), -24.4)


def cry(rng, pitch, size):
    return shout(rng, rng.uniform(0.35, 0.9), pitch, rng.choice(['ea', 'o', 'aou', 'ei']), size=size)


@sound('Rise')
def rise(rng):
    """A ball is in the air: a start, and then more and more of them get up. What becomes of it cuts it short."""
    seconds = 7
    canvas = loop(seconds)
    gasp = people(rng, 12, lambda pitch, size: shout(rng, rng.uniform(0.3, 0.6), 210 * pitch, 'oa', 1.25, size=size))
    scatter(rng, canvas, gasp, 0.12 + rng.gamma(2, 0.07, 220), -29)
    curve = dsp.swell(seconds - 1, (0, 0), (0.5, 0.2), (3.2, 1), (seconds - 1, 0.9))
    for pitch, vowels, start, level in ((190, 'oa', 0, -25), (240, 'a', 0.6, -23), (300, 'ea', 1.5, -22)):
        cries = people(
            rng,
            16,
            lambda p, size: shout(
                rng, rng.uniform(0.8, 1.9), pitch * p, vowels, 1.3, size=size, force=0.95, breath=0.25
            ),
        )
        at = moments(rng, 500, curve)
        scatter(rng, canvas, cries, at[at > start], level)
    scatter(rng, canvas, hands(rng), moments(rng, 500, curve**3), -31)
    swell = dsp.swell(seconds, (0, 0.5), (0.35, 0.75), (0.9, 0.8), (2.6, 1), (6, 0.9), (seconds, 0))
    return stands(canvas * swell[:, None].astype('f4'), -19, wet=0.5)


@sound('FullCount')
def full_count(rng):
    """Everybody claps to the next pitch."""
    canvas = loop(16)
    chatter(rng, canvas)
    beats = np.arange(0, 16, 0.5)
    scatter(rng, canvas, hands(rng), np.repeat(beats, 60) + rng.normal(0, 0.028, len(beats) * 60), -25, wrap=True)
    cries = people(
        rng,
        12,
        lambda pitch, size: shout(rng, rng.uniform(0.4, 0.8), 190 * pitch, rng.choice(['ea', 'o', 'a']), size=size),
    )
    scatter(rng, canvas, cries, rng.uniform(0, 16, 60), -31, wrap=True)
    return stands(canvas, -23, wrap=True)


@sound('Burning')
def burning(rng):
    """The whole stadium on its feet."""
    canvas = loop(16)
    cries = people(
        rng,
        30,
        lambda pitch, size: shout(
            rng, rng.uniform(0.8, 1.8), 230 * pitch, rng.choice(['ea', 'a', 'oa', 'ya']), size=size
        ),
    )
    scatter(rng, canvas, cries, rng.uniform(0, 16, 1300), -22, wrap=True)
    scatter(rng, canvas, hands(rng), rng.uniform(0, 16, 3500), -25, wrap=True)
    scatter(rng, canvas, whistles(rng), rng.uniform(0, 16, 22), -33, wrap=True)
    return stands(canvas, -20, wrap=True)


def cheer(rng, seconds, peak, many, lufs, vowels=('ea', 'a', 'ya'), wet=0.9):
    """A cry goes up, then applause outlasts the voices."""
    canvas = loop(seconds)
    voices = dsp.swell(seconds - 2, (0, 0.5), (peak, 1), (peak + (seconds - peak) * 0.35, 0.5), (seconds - 2, 0))
    claps = dsp.swell(seconds - 0.5, (0, 0), (peak, 0.5), (seconds * 0.45, 1), (seconds - 0.5, 0))
    cries = people(
        rng,
        30,
        lambda pitch, size: shout(
            rng, rng.uniform(0.7, 1.9), 235 * pitch, rng.choice(vowels), size=size, force=1.05, breath=0.2
        ),
    )
    scatter(rng, canvas, cries, moments(rng, many, voices), -18)
    scatter(rng, canvas, hands(rng), moments(rng, many * 3, claps), -23)
    scatter(rng, canvas, whistles(rng), moments(rng, many // 60, voices), -32)
    return stands(canvas, lufs, wet=wet)


SOUNDS['Crowd/Hit_Home'] = lambda rng: cheer(rng, 6, 0.7, 700, -17)
SOUNDS['Crowd/Hit_Away'] = lambda rng: cheer(rng, 5, 0.6, 160, -21, wet=1.4)
SOUNDS['Crowd/Homerun_Home'] = lambda rng: cheer(rng, 9.5, 1.8, 1700, -15, ('oa', 'a', 'ea', 'oea'))
SOUNDS['Crowd/Homerun_Away'] = lambda rng: cheer(rng, 7, 1.2, 320, -19, ('oa', 'a'), wet=1.4)


def groan(rng, seconds, pitch, vowels, many, lufs, rise):
    canvas = loop(seconds)
    long = seconds - 1.5
    voices = people(
        rng,
        26,
        lambda p, size: shout(
            rng, rng.uniform(0.6, 0.85) * long, pitch * p, vowels, rise, size=size, force=1.0, breath=0.4
        ),
    )
    scatter(rng, canvas, voices, rng.gamma(2, 0.11, many), -20)
    return stands(canvas, lufs)


SOUNDS['Crowd/Sigh'] = lambda rng: groan(rng, 3.5, 200, 'aou', 260, -20, 1.1)
SOUNDS['Crowd/Jeer_Home'] = lambda rng: groan(rng, 4.5, 135, 'oyo', 420, -18, 1.02)
SOUNDS['Crowd/Jeer_Away'] = lambda rng: groan(rng, 4, 140, 'oyo', 110, -21, 1.02)


@sound('Applause')
def applause(rng):
    canvas = loop(5)
    curve = dsp.swell(4.6, (0, 0.1), (0.7, 1), (2.6, 0.7), (4.6, 0))
    scatter(rng, canvas, hands(rng), moments(rng, 1400, curve), -20)
    return stands(canvas, -21)


@sound('Stomp')
def stomps(rng):
    """Two feet, one clap, two bars of it."""
    canvas = loop(6)
    feet = [instruments.stomp(0, 0, 1, rng).astype('f4') for _ in range(6)]
    beat = 0.34
    for bar in range(4):
        at = bar * 4 * beat
        scatter(rng, canvas, feet, np.repeat([at, at + beat], 40) + rng.normal(0, 0.018, 80), -22)
        scatter(rng, canvas, hands(rng, 8), at + 2 * beat + rng.normal(0, 0.018, 90), -20)
    return stands(canvas, -18)


# What the fans sing for a batter, a home run, a strikeout: tune, beats a minute, where they clap and cry "hey".
CHANTS = {
    'Song_Hit_Home': (
        'G4:.5 G4:.5 B4:.5 D5:.5 -:2 | G4:.5 G4:.5 B4:.5 E5:.5 D5:1 -:1',
        'G2:1 D3:1 G2:1 D3:1 | C3:1 G2:1 D3:1 D3:1',
        126,
        '....9.9.',
        [2.5, 7],
    ),
    'Song_Homerun_Home': (
        'D5:.5 B4:.5 G4:.5 B4:.5 D5:1 E5:1 | F#5:.5 E5:.5 D5:.5 A4:.5 B4:1 G4:1 | E5:.5 D5:.5 C5:.5 E5:.5 D5:1 B4:1 |'
        'C5:.5 D5:.5 E5:.5 F#5:.5 G5:2',
        'G2:2 C3:2 | D3:2 G2:2 | C3:2 G2:2 | A2:1 D3:1 G2:2',
        134,
        '..9...9.',
        [7, 14, 15],
    ),
    'Song_StrikeOut_Home': (
        'E4:.5 E4:.5 G4:1 E4:.5 E4:.5 A4:1 | E4:.5 E4:.5 B4:1 A4:.5 G4:.5 E4:1',
        'E2:2 A2:2 | E2:2 B2:1 E2:1',
        118,
        '..9...99',
        [7],
    ),
    'Song_Hit_Away': (
        'C5:.5 A4:.5 F4:1 A4:.5 C5:.5 D5:1 | C5:.5 A4:.5 G4:1 F4:1 -:1',
        'F2:2 Bb2:2 | C3:2 F2:2',
        120,
        '......99',
        [7],
    ),
    'Song_Homerun_Away': (
        'F4:.5 A4:.5 C5:.5 F5:.5 E5:1 C5:1 | D5:.5 C5:.5 Bb4:.5 A4:.5 G4:1 C5:1 | F4:.5 A4:.5 C5:.5 F5:.5 G5:1 E5:1 |'
        'F5:1 C5:1 F5:2',
        'F2:2 C3:2 | Bb2:2 C3:2 | F2:2 C3:2 | F2:1 C3:1 F2:2',
        128,
        '..9...9.',
        [7, 14],
    ),
    'Song_StrikeOut_Away': (
        'D4:.5 F4:.5 A4:1 G4:.5 F4:.5 D4:1 | D4:.5 F4:.5 A4:1 C5:.5 A4:.5 D5:1',
        'D2:2 G2:2 | D2:2 A2:1 D2:1',
        114,
        '..9...99',
        [7],
    ),
}


def chant(rng, tune, low, bpm, claps, cries):
    bars = tune.count('|') + 1
    song = Song(bpm, bars * 2, loose=0.004, seed=int(rng.integers(1 << 30)), tail=1.5)
    for again in (0, bars * 4):
        song.part('organ', -19, 0.1, 0.5).melody(again, tune, 0.8)
        song.part('organ', -24, -0.1, 0.3).melody(again, low, 0.7)
    canvas = song.render(-19, dsp.ballpark_room()).astype('f4')
    beat = 60 / bpm
    hits = [(bar * 4 + i * 4 / len(claps)) * beat for bar in range(bars * 2) for i, c in enumerate(claps) if c == '9']
    scatter(rng, canvas, hands(rng), np.repeat(hits, 45) + rng.normal(0, 0.02, len(hits) * 45), -21)
    heys = people(rng, 16, lambda pitch, size: shout(rng, 0.38, 210 * pitch, 'ea', size=size, force=0.85))
    hits = [(again + at) * beat for again in (0, bars * 4) for at in cries]
    scatter(rng, canvas, heys, np.repeat(hits, 50) + rng.normal(0, 0.022, len(hits) * 50), -18)
    return stands(canvas, -18, wet=0.5)


for name, notes in CHANTS.items():
    SOUNDS['Crowd/' + name] = lambda rng, notes=notes: chant(rng, *notes)


@sound('Evening')
def evening(rng):
    """Outside the gates after sunset: crickets, a little wind, the town far away."""
    canvas = loop(30)
    t = dsp.times(30)
    for _ in range(7):
        chirp_rate, f = rng.uniform(1.4, 2.4), rng.uniform(3900, 5100)
        count = round(30 * chirp_rate)
        one = np.zeros(int(0.2 * dsp.RATE))
        for pulse in range(3):
            s = dsp.times(0.022)
            dsp.place(one, np.sin(2 * np.pi * f * s) * np.sin(np.pi * s / 0.022) ** 2, pulse * 0.034)
        one = dsp.pan(one, rng.uniform(-0.9, 0.9)) * rng.uniform(0.2, 1) * 0.03
        for i in range(count):
            if rng.random() > 0.12:
                dsp.place(canvas, one, i * 30 / count + rng.normal(0, 0.01), wrap=True)
    for side in (-0.6, 0.6):
        gusts = 0.6 + 0.4 * np.sin(2 * np.pi * 2 * t / 30 + side) * np.sin(2 * np.pi * 3 * t / 30)
        canvas += dsp.pan(dsp.noise(rng, 30, dsp.band(180, 700, 1)) * gusts * 0.02, side)
        canvas += dsp.pan(dsp.noise(rng, 30, dsp.band(50, 160, 1)) * 0.015, side)
    return dsp.master(canvas, -34)

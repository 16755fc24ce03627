"""The menus: wood, paper and small bars of metal, tuned to the music behind them."""
import numpy as np

import dsp
import instruments
from field import add, burst, leather
from dsp import modes, moving_noise, swell, times
from song import pitch

TAP, SIGN, PRIZE = -29, -26, -22  # LUFS: every touch; something opened or changed; something won

SOUNDS = {}


def sound(path, *args, **more):
    def add(make):
        SOUNDS['UI/' + path] = lambda rng: make(rng, *args, **more)
        return make

    return add


def wood(note, ring=0.09):
    """A rosewood bar under a soft mallet."""
    f = instruments.hertz(pitch(note))
    return modes(ring * 4, [(f, 1, ring * 3), (f * 3.93, 0.3, ring), (f * 9.2, 0.1, ring * 0.3)], 0.0012)


def metal(note, ring=1.0, strength=0.6):
    return instruments.vibraphone(pitch(note), ring, strength, None)


def air(rng, seconds, start, top, end):
    """Something light moves past."""
    path = swell(seconds, (0, start), (seconds * 0.45, top), (seconds, end))
    return moving_noise(rng, path, 0.8) * swell(seconds, (0, 0), (seconds * 0.4, 1), (seconds, 0))


def card(rng):
    """A card snaps onto the table."""
    slip = air(rng, 0.09, 2500, 5200, 3800) * 0.22
    return np.concatenate(
        [slip[:3400], add(burst(rng, 1300, 6500, 0.004, 0.1), modes(0.1, [(310, 0.8, 0.03), (720, 0.3, 0.02)]))]
    )


def row(*events, seconds=None):
    """Sounds one after another: (seconds, sound, level)."""
    length = seconds or max(at + len(x) / dsp.RATE for at, x, level in events)
    out = np.zeros(int(length * dsp.RATE) + 1)
    for at, x, level in events:
        dsp.place(out, x * level, at)
    return out


def run(notes, gap, play=wood, first=0.0, fall=1.0):
    return row(*[(first + i * gap, play(note), fall**i) for i, note in enumerate(notes.split())])


def finish(x, lufs, wet=0.12):
    return dsp.struck(dsp.in_room(np.asarray(x), dsp.room(0.9, 0.7), wet), lufs)


# Touches: path, notes, seconds between them.
TOUCHES = {
    'Select': ('B5', 0),
    'UnSelect': ('E5', 0),
    'Ok': ('D5 A5', 0.055),
    'Cancel': ('A4 D4', 0.06),
    'Tab': ('E5 B5', 0.03),
    'BottomTab': ('A4 E5', 0.03),
    'Touch': ('D5', 0),
    'Error': ('F4 E4', 0.09),
    'Close': ('E5 B4', 0.045),
    'SlotPass': ('A5', 0),
    'CountDown': ('D5', 0),
    'SwingEarly': ('A5 E6', 0.045),
    'SwingLate': ('E5 A4', 0.045),
    'SwingOff': ('D4', 0),
}
for name, (notes, gap) in TOUCHES.items():
    SOUNDS['UI/' + name] = lambda rng, notes=notes, gap=gap: finish(
        add(run(notes, gap), burst(rng, 1800, 5500, 0.0015, 0.05) * 0.12), TAP, 0.06
    )


@sound('Open', 400, 1600, 'D5 A5')
@sound('Side', 700, 2400, 'E5')
@sound('Scene', 300, 1200, 'A4 D5 E5')
@sound('Page', 1200, 3800, 'B4')
def opened(rng, start, top, notes):
    return finish(add(air(rng, 0.3, start, top, start) * 0.16, run(notes, 0.06, first=0.08) * 0.8), SIGN)


@sound('Title')
def title(rng):
    """Play ball: a crack, and the chord the first tune begins with."""
    bat = modes(0.3, [(566, 0.6, 0.08), (1140, 0.8, 0.05), (1815, 1, 0.045), (2630, 0.7, 0.03)], 0.0002)
    chord = run('G4 B4 D5 F#5 A5', 0.045, lambda note: metal(note, 1.6), first=0.09)
    return finish(add(bat, burst(rng, 1800, 9000, 0.002) * 0.6, chord * 0.55), PRIZE, 0.25)


@sound('CountUp', 26, 0.034)
@sound('CountUpLong', 52, 0.03)
def count_up(rng, steps, gap):
    """Numbers run up: the plates of the scoreboard, a little higher each."""
    clacks = [
        (i * gap, modes(0.05, [(900 * 1.012**i, 1, 0.02), (2300 * 1.012**i, 0.4, 0.012)]), 0.6 + 0.4 * i / steps)
        for i in range(steps)
    ]
    return finish(row(*clacks, (steps * gap + 0.03, wood('A5', 0.12), 1.2)), TAP + 2)


@sound('GaugeUp', 'D4 E4 G4 A4 B4 D5 E5 G5 A5 B5 D6')
@sound('GaugeDown', 'D6 B5 A5 G5 E5 D5 B4 A4 G4 E4 D4')
@sound('Graph', 'A4 B4 D5 E5 A5')
def gauge(rng, notes):
    return finish(run(notes, 0.045), SIGN)


def sparks(rng, seconds, count):
    """A handful of light."""
    names = 'D6 E6 A6 B6 D7 E7'.split()
    at = np.sort(rng.uniform(0, 1, count)) ** 1.4 * seconds
    return row(
        *[
            (
                t,
                modes(0.5, [(instruments.hertz(pitch(names[rng.integers(6)])), 1, 0.45)], 0.001),
                rng.uniform(0.2, 0.6) * (1 - 0.7 * t / seconds),
            )
            for t in at
        ]
    )


@sound('Sparkle')
def sparkle(rng):
    return finish(sparks(rng, 0.6, 14), SIGN, 0.3)


@sound('Reward', 'D5 A5 B5 D6', 10)
@sound('LevelUp', 'G4 B4 D5 G5 B5 D6', 24)
@sound('Enhance', 'A4 D5 E5 A5 D6', 18)
@sound('Growth', 'E5 A5 B5', 6)
def reward(rng, notes, light):
    tune = run(notes, 0.085, lambda note: metal(note, 1.2, 0.7))
    bars = run(notes, 0.085, lambda note: wood(note, 0.12))
    return finish(add(tune, bars * 0.5, np.concatenate([np.zeros(9000), sparks(rng, 0.8, light) * 0.25])), PRIZE, 0.25)


@sound('EnhanceFail')
def failed(rng):
    fall = run('E5 D5 Bb4 G4', 0.13, lambda note: wood(note, 0.16))
    return finish(add(fall, np.concatenate([np.zeros(22000), leather(rng, 95, 0, 0.06) * 0.5])), SIGN, 0.15)


@sound('CardFlip')
def flip(rng):
    return finish(card(rng), TAP + 2)


@sound('PackOpen')
def pack(rng):
    """The wrapper tears, the cards fan out."""
    tear = moving_noise(rng, swell(0.5, (0, 1800), (0.5, 6500)), 1.2) * swell(0.5, (0, 0.2), (0.4, 1), (0.5, 0))
    crackle = (rng.random(len(tear)) < 0.02) * rng.normal(0, 1.2, len(tear)) * swell(0.5, (0, 0.3), (0.4, 1), (0.5, 0))
    fan = [(0.5 + 0.055 * i, card(rng), 0.5 + 0.08 * i) for i in range(6)]
    return finish(row((0, (tear + crackle) * 0.35, 1), *fan, (0.9, metal('A5', 1.0), 0.4)), SIGN + 2, 0.15)


@sound('CardNormal', 'D5 A5', 0, SIGN)
@sound('CardSpecial', 'G4 D5 A5 B5 F#6', 26, PRIZE)
def revealed(rng, notes, light, lufs):
    out = [(0, card(rng), 1), (0.1, run(notes, 0.05, lambda note: metal(note, 1.3)), 0.5)]
    if light:
        out += [(0.2, sparks(rng, 1.2, light), 0.3), (0.08, air(rng, 0.8, 500, 4500, 2500), 0.12)]
    return finish(row(*out), lufs, 0.3)


@sound('CardSpecialRise')
def special_rise(rng):
    """Something rare is in there: it gathers, and stops just before it shows."""
    seconds = 1.8
    t = times(seconds)
    hum = sum(
        np.sin(2 * np.pi * instruments.hertz(pitch(n)) * t + 3 * np.sin(2 * np.pi * 0.4 * t))
        for n in ('D4', 'A4', 'D5', 'F#5')
    )
    pulse = 0.6 + 0.4 * np.sin(dsp.glide(seconds, 4, 15))
    out = hum * 0.12 * pulse + moving_noise(rng, swell(seconds, (0, 400), (seconds, 5500)), 1.0) * 0.12
    return finish(out * swell(seconds, (0, 0), (seconds * 0.92, 1), (seconds, 0)), SIGN + 2, 0.2)


@sound('CardTable')
def card_table(rng):
    """Behind the cards: a slow breath that loops."""
    seconds = 8
    t = times(seconds)
    out = np.zeros((len(t), 2))
    for i, name in enumerate(('D3', 'A3', 'E4', 'F#4', 'B4')):
        f = round(instruments.hertz(pitch(name)) * seconds) / seconds  # whole waves, so that it joins
        breath = 0.55 + 0.45 * np.sin(2 * np.pi * t / seconds * (1 + i % 2) + i * 1.7)
        out += dsp.pan(np.sin(2 * np.pi * f * t) * breath * 0.1 / (1 + i * 0.3), (-0.7, 0.5, -0.3, 0.7, 0)[i])
    out += dsp.stereo(dsp.noise(rng, seconds, dsp.band(500, 2500, 1)) * 0.006)
    return dsp.master(out, -34)


@sound('Versus')
def versus(rng):
    """Two clubs slide in from both sides and meet."""
    boom = add(np.sin(dsp.glide(0.9, 90, 44, 0.3)) * np.exp(-times(0.9) / 0.2), burst(rng, 300, 2500, 0.02) * 0.4)
    horns = sum(dsp.stereo(instruments.brass(pitch(n), 0.7, 0.9, rng)).mean(axis=1) for n in ('E3', 'B3', 'E4', 'G4'))
    return finish(row((0, air(rng, 0.4, 300, 2600, 1800), 0.3), (0.34, boom, 1), (0.34, horns, 0.7)), PRIZE, 0.3)


@sound('Searching')
def searching(rng):
    """Somebody out there wants to play: a soft call every second, as a loop."""
    out = np.zeros(int(4 * dsp.RATE))
    for i, note in enumerate(('A4', 'E5', 'B4', 'E5')):
        for again, level in enumerate((1, 0.4, 0.16, 0.06)):
            dsp.place(out, wood(note, 0.14) * level, i + again * 0.25, wrap=True)
    return dsp.master(dsp.in_room(out, dsp.room(0.9, 0.7), 0.25, wrap=True), -31)


@sound('Coach')
def coach(rng):
    """A whistle on a string, two short breaths."""

    def blow(seconds):
        t = times(seconds)
        pea = 1 + 0.35 * np.sin(2 * np.pi * 38 * t)
        tone = np.sin(2 * np.pi * 2350 * t + 0.5 * np.sin(2 * np.pi * 38 * t)) + 0.5 * np.sin(2 * np.pi * 2790 * t)
        hiss = dsp.noise(rng, seconds, dsp.band(2000, 6000)) * 0.12
        return (tone * pea + hiss) * swell(seconds, (0, 0), (0.015, 1), (seconds - 0.03, 0.9), (seconds, 0))

    return finish(row((0, blow(0.09), 0.6), (0.15, blow(0.24), 0.7)), SIGN - 2, 0.25)


@sound('RecruitGold', 'G3 D4 G4 B4', 'D5 G5 A5 B5 D6', 24)
@sound('RecruitSilver', 'A3 E4 A4', 'E5 A5 B5', 10)
def recruit(rng, chord, notes, light):
    horns = sum(dsp.stereo(instruments.brass(pitch(n), 1.1, 0.85, rng)).mean(axis=1) for n in chord.split())
    bells = run(notes, 0.1, lambda note: metal(note, 1.4, 0.7))
    return finish(row((0, horns, 0.5), (0.12, bells, 0.6), (0.3, sparks(rng, 1.2, light), 0.25)), PRIZE, 0.3)


@sound('Stamp')
def stamp(rng):
    """Chosen: the club's stamp comes down."""
    thud = add(np.sin(dsp.glide(0.25, 140, 62, 0.35)) * np.exp(-times(0.25) / 0.05), burst(rng, 500, 3000, 0.006) * 0.5)
    return finish(row((0, thud, 1), (0.05, wood('D5', 0.14), 0.5), (0.11, wood('A5', 0.14), 0.5)), SIGN + 1)


@sound('Training')
def training(rng):
    """Three throws into the glove, and what they were good for."""
    pops = [(i * 0.17, leather(rng, 170 + 12 * i, 0.3), 0.5 + 0.2 * i) for i in range(3)]
    return finish(row(*pops, (0.52, run('D5 E5 A5', 0.07, lambda note: metal(note, 0.9)), 0.5)), SIGN + 2, 0.2)


@sound('Banner')
def banner(rng):
    """News on the big screen."""
    organ = sum(dsp.stereo(instruments.organ(pitch(n), 0.16, 0.8, rng)).mean(axis=1) for n in ('D5', 'A5'))
    last = sum(dsp.stereo(instruments.organ(pitch(n), 0.4, 0.8, rng)).mean(axis=1) for n in ('E5', 'B5'))
    return finish(row((0, air(rng, 0.3, 500, 2500, 900), 0.12), (0.1, organ, 0.5), (0.27, last, 0.5)), SIGN, 0.25)

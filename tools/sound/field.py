"""What happens on the field: ball, bat, leather, dirt, and the umpire."""
import numpy as np

import dsp
from dsp import band, modes, moving_noise, noise, swell, times
from voice import shout

SOUNDS = {}


def sound(path, *args, **more):
    def add(make):
        SOUNDS['Game/' + path] = lambda rng: make(rng, *args, **more)
        return make

    return add


def takes(path, *args, **more):
    """The same, recorded four times: no two balls sound alike."""

    def add(make):
        for name in (path, path + '_2', path + '_3', path + '_4'):
            sound(name, *args, **more)(make)
        return make

    return add


def burst(rng, low, high, fall, seconds=0.25):
    """A short breath of noise that fades by a third every `fall` seconds."""
    return noise(rng, seconds, band(low, high, 2)) * np.exp(-times(seconds) / fall)


def add(*sounds):
    out = np.zeros(max(len(sound) for sound in sounds))
    for sound in sounds:
        out[: len(sound)] += sound
    return out


def outside(x, wet, lufs):
    return dsp.struck(dsp.in_room(np.asarray(x), dsp.ballpark_room(), wet), lufs)


def hard(x, drive):
    """What an ear, and a microphone behind the plate, make of a blow."""
    return np.tanh(x / np.abs(x).max() * drive) / np.tanh(drive)


@takes('Hit1', sweet=0.2, echo=-27, lufs=-25)
@takes('Hit2', sweet=0.6, echo=-24, lufs=-22)
@takes('Hit3', sweet=1.0, echo=-21, lufs=-16)
def bat(rng, sweet, echo, lufs):
    """Ash on leather, over in a blink: the ball stays a millisecond, and two hands swallow what the wood would ring.
    On the sweet spot the low bending is silent and the crack is hard; on the handle it thuds and buzzes."""
    sweet = np.clip(sweet + rng.uniform(-0.12, 0.12), 0, 1)
    t = times(0.12)
    contact = noise(rng, 0.12, band(1300 + 700 * sweet, 7500 + 3500 * sweet, 1))
    contact *= np.exp(-t / (0.0009 + 0.0006 * sweet)) * (0.6 + 1.6 * sweet)
    ringing = [
        (168, 1.1 - 1.05 * sweet, 0.055),
        (530, 1.0 - 0.45 * sweet, 0.030),
        (1180, 0.45 + 0.35 * sweet, 0.022),
        (1960, 0.20 + 0.75 * sweet, 0.017),
        (2840, 0.08 + 0.65 * sweet, 0.012),
        (4300, 0.35 * sweet, 0.007),
    ]
    wood = modes(0.12, [(f * rng.uniform(0.97, 1.03), level, ring) for f, level, ring in ringing], attack=0.00015)
    ball = np.sin(dsp.glide(0.12, 520, 210, 0.3)) * np.exp(-t / 0.006) * (0.9 - 0.3 * sweet)
    handle = burst(rng, 250, 900, 0.014, 0.12) * 0.25 * (1 - sweet) ** 2
    crack = hard(add(wood, contact, ball, handle), 1.5 + 5 * sweet)
    return dsp.struck(dsp.outdoors(crack, echo), lufs)


@takes('Bunt')
def bunt(rng):
    wood = modes(0.1, [(f * rng.uniform(0.95, 1.05), level, ring) for f, level, ring in DEADENED])
    return dsp.struck(dsp.outdoors(add(wood, burst(rng, 600, 3500, 0.0015, 0.1) * 0.5), -30), -23)


DEADENED = [(240, 1, 0.035), (610, 0.7, 0.025), (1250, 0.3, 0.015)]


@sound('HitMiss1')
def swing(rng):
    """The bat finds only air."""
    path = swell(0.42, (0, 250), (0.2, 1300), (0.42, 350))
    return outside(moving_noise(rng, path, 0.9) * swell(0.42, (0, 0), (0.19, 1), (0.42, 0)), 0.05, -25)


def leather(rng, low, snap, fall=0.03):
    pocket = np.sin(dsp.glide(0.2, low * 1.7, low, 0.35)) * np.exp(-times(0.2) / fall)
    return add(pocket, burst(rng, 450, 2600, 0.009) * (0.4 + snap), burst(rng, 2500, 8000, 0.0025) * 2 * snap)


@takes('CatcherCatch', low=165, snap=0.8, fall=0.013, echo=-23, lufs=-23)
@takes('DefenseCatch', low=200, snap=0.35, fall=0.010, echo=-30, lufs=-23)
def pop(rng, low, snap, fall, echo, lufs):
    """A fast ball in a deep pocket: a slap, the air that it drives out, and the padding behind."""
    t, low, snap = times(0.14), low * rng.uniform(0.92, 1.08), snap * rng.uniform(0.8, 1.2)
    slap = noise(rng, 0.14, band(700, 5200, 1)) * np.exp(-t / 0.0016) * (0.8 + 1.8 * snap)
    air = noise(rng, 0.14, band(280, 1500, 1)) * np.exp(-t / 0.007) * np.minimum(1, t / 0.0012) * 0.8
    pad = np.sin(dsp.glide(0.14, low * 1.9, low, 0.3)) * np.exp(-t / fall)
    return dsp.struck(dsp.outdoors(hard(add(slap, air, pad), 3), echo), lufs)


@sound('CatchMiss')
def dropped(rng):
    """Off the edge of the glove and into the dirt."""
    out = np.zeros(int(0.9 * dsp.RATE))
    dsp.place(out, leather(rng, 260, 0.15, 0.012) * 0.7, 0)
    for at, level in ((0.28, 1), (0.52, 0.45), (0.66, 0.2)):
        dsp.place(out, dirt(rng) * level, at)
    return outside(out, 0.1, -23)


def dirt(rng):
    thud = np.sin(dsp.glide(0.15, 150, 75, 0.4)) * np.exp(-times(0.15) / 0.02)
    grit = burst(rng, 900, 5000, 0.02, 0.2) * 0.14
    return add(thud, burst(rng, 150, 900, 0.012) * 0.4, grit)


@sound('BallOnDirt')
def bounce(rng):
    return outside(dirt(rng), 0.06, -24)


@sound('FenceHit')
def fence(rng):
    """The padding swallows the ball, the boards behind it answer."""
    pad = np.sin(dsp.glide(0.3, 120, 58, 0.4)) * np.exp(-times(0.3) / 0.06)
    boards = modes(0.5, [(143, 0.5, 0.25), (231, 0.4, 0.2), (388, 0.25, 0.14), (702, 0.12, 0.08)])
    return outside(add(pad, boards, burst(rng, 200, 1500, 0.02) * 0.35), 0.3, -19)


@sound('DefenseThrow', top=900, seconds=0.34, lufs=-28)
@sound('PitchBall', top=1500, seconds=0.4, lufs=-26)
def thrown(rng, top, seconds, lufs):
    """An arm comes round and the seams hiss away."""
    path = swell(seconds, (0, 300), (seconds * 0.45, top), (seconds, top * 0.8))
    return outside(moving_noise(rng, path, 0.7) * swell(seconds, (0, 0), (seconds * 0.4, 1), (seconds, 0)), 0.04, lufs)


@sound('RunnerSliding', seconds=0.95, low=500, high=2600)
@sound('DefenderSliding', seconds=0.7, low=350, high=1500)
def slide(rng, seconds, low, high):
    """A body lands, then cloth over ground; every pebble counts."""
    path = swell(seconds, (0, high), (seconds, low))
    drag = moving_noise(rng, path, 1.1) * swell(seconds, (0, 0.2), (0.08, 1), (seconds * 0.5, 0.6), (seconds, 0))
    pebbles = np.zeros(len(drag))
    for at in rng.uniform(0.05, seconds * 0.85, int(170 * seconds)):
        dsp.place(pebbles, burst(rng, 1500, 7000, 0.002, 0.02) * rng.uniform(0.1, 1) * (1 - at / seconds), at)
    landing = np.sin(dsp.glide(0.25, 110, 55, 0.4)) * np.exp(-times(0.25) / 0.045)
    return outside(add(drag * 0.5, pebbles * 0.25 * high / 2600, landing * 0.9), 0.06, -22)


@sound('HitByPitch')
def plunked(rng):
    """A ball into the ribs. It hurts to hear."""
    flesh = np.sin(dsp.glide(0.22, 170, 70, 0.35)) * np.exp(-times(0.22) / 0.032)
    cloth = burst(rng, 250, 1400, 0.011) * 0.5
    oof = shout(rng, 0.3, 125, 'uy', rise=1.1, force=0.5, breath=0.5) * 0.12
    return outside(add(flesh, cloth, np.concatenate([np.zeros(3400), oof])), 0.1, -19)


@sound('HitBump')
def bump(rng):
    """Two players, one base."""
    out = add(leather(rng, 90, 0.05, 0.05), burst(rng, 120, 700, 0.025) * 0.5)
    return outside(add(out, np.concatenate([np.zeros(2600), dirt(rng) * 0.5])), 0.08, -21)


@sound('Score')
def score(rng):
    """The scoreboard flips a plate: clack, and a bell for the run."""
    plate = add(
        modes(0.2, [(820, 1, 0.03), (1540, 0.7, 0.025), (2480, 0.4, 0.02)]), burst(rng, 1200, 6000, 0.004) * 0.3
    )
    bell = modes(1.8, [(1175, 1, 1.5), (2361, 0.35, 0.9), (3172, 0.2, 0.6), (4790, 0.12, 0.3)], 0.001)
    out = np.zeros(int(2 * dsp.RATE))
    dsp.place(out, plate * 0.7, 0)
    dsp.place(out, plate * 0.5, 0.07)
    dsp.place(out, bell * 0.5, 0.13)
    return outside(out, 0.2, -21)


@sound('BallAppear')
def appear(rng):
    """The next ball, fresh from the umpire's pouch."""
    rub = moving_noise(rng, swell(0.2, (0, 900), (0.2, 2400)), 0.7) * swell(0.2, (0, 0), (0.1, 1), (0.2, 0)) * 0.2
    return outside(add(rub, np.concatenate([np.zeros(7200), leather(rng, 230, 0.1, 0.014) * 0.8])), 0.05, -27)


# The umpire: only the vowels of his calls reach the stands. Length, height, vowels, how far the voice jumps, loudness.
CALLS = {
    'Ball': (0.34, 150, 'oy', 1.1, -24),
    'Ball2': (0.30, 142, 'oy', 1.08, -24),
    'Ball3': (0.38, 155, 'yoy', 1.12, -24),
    'BaseOnBalls': (0.62, 158, 'eyo', 1.15, -23),
    'Fair': (0.42, 185, 'ea', 1.2, -22),
    'Foul': (0.60, 205, 'aou', 1.3, -21),
    'HitByPitch': (0.55, 180, 'eiy', 1.2, -22),
    'HomeRun': (0.95, 200, 'oya', 1.4, -20),
    'Out': (0.50, 215, 'aau', 1.4, -20),
    'HomeOut': (0.72, 225, 'aaau', 1.5, -19),
    'Safe': (0.58, 205, 'eei', 1.3, -20),
    'HomeSafe': (0.80, 215, 'eeei', 1.4, -19),
    'Strike': (0.46, 205, 'ya', 1.45, -20),
    'Strike2': (0.52, 212, 'yai', 1.5, -20),
    'StrikeOut': (0.98, 215, 'yaaiau', 1.6, -18),
    'Time': (0.60, 190, 'aai', 1.2, -21),
}


def ringing(f):
    """Who shouts across a field has as much between 2 and 4 kHz as a trumpet: that is what carries."""
    return 10 ** (11 * np.clip(np.log2(np.maximum(f, 1) / 900), 0, 1.5) / 1.5 / 20)


def call(rng, seconds, pitch, vowels, rise, lufs):
    voice = dsp.spectrum(shout(rng, seconds, pitch, vowels, rise, force=1.25, breath=0.25), ringing)
    voice /= np.sqrt(np.mean(voice * voice)) * 1.4
    voice = np.tanh(voice * 0.7)  # a throat with nine innings behind it
    return outside(voice, 0.3, lufs)


for name, how in CALLS.items():
    SOUNDS['Game/Call' + name] = lambda rng, how=how: call(rng, *how)

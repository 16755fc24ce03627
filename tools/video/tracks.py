"""What is heard with each clip."""
import numpy as np

import crowd
import dsp
import field
from instruments import vibraphone
from scenes import HIT, LAMPS_AT, LAMPS_ON
from song import Song, chords, pitch


def bells(notes, gap, length):
    out = np.zeros(int(length * dsp.RATE))
    for i, note in enumerate(notes.split()):
        dsp.place(out, vibraphone(pitch(note), 1.6, 0.55, None), i * gap)
    return dsp.in_room(out, dsp.room(1.9, 0.74), 0.35)[: len(out)]


def relay(rng, low):
    """A big switch far up on a mast."""
    clack = dsp.modes(0.5, [(low, 0.8, 0.25), (low * 2.7, 0.6, 0.12), (1460, 0.5, 0.05), (2900, 0.3, 0.03)])
    clack[: int(0.1 * dsp.RATE)] += field.burst(rng, 800, 5000, 0.004, 0.1) * 0.5
    return dsp.in_room(clack, dsp.ballpark_room(), 0.4)


def studio(rng):
    out = np.zeros((int(2.5 * dsp.RATE), 2))
    for i, at in enumerate(LAMPS_ON):
        dsp.place(out, relay(rng, 120 + 14 * i) * 0.3, at)
    t = dsp.times(2.5)
    hum = (np.sin(2 * np.pi * 100 * t) + 0.4 * np.sin(2 * np.pi * 200 * t) + 0.2 * np.sin(2 * np.pi * 600 * t)) * 0.02
    out += (hum * dsp.swell(2.5, (0, 0), (LAMPS_ON[0], 0), (0.9, 1), (1.8, 0.5), (2.5, 0)))[:, None]
    dsp.place(out, bells('D5 A5', 0.22, 1.45) * 0.3, 1.0)
    return dsp.fade(dsp.master(out, -24), end=0.3)


def name(rng):
    out = np.zeros((int(2.9 * dsp.RATE), 2))
    dsp.place(out, field.SOUNDS['Game/Hit3'](rng), HIT - 0.005)
    dsp.place(out, bells('G4 B4 D5 F#5 A5', 0.045, 2.2) * 0.28, HIT + 0.06)
    dsp.place(out, crowd.cheer(rng, 5, 0.5, 260, -24), HIT + 0.15)
    return dsp.fade(dsp.master(out, -20), end=0.45)


def intro(rng):
    """The evening outside, the lamps, and the first notes of the music that plays in the menus."""
    length = 5
    out = crowd.evening(rng)[: length * dsp.RATE] * 1.4
    murmur = crowd.idle(rng)[: length * dsp.RATE] * dsp.swell(length, (0, 0.1), (3, 0.6), (length, 0.35))[:, None]
    out = out + murmur * 0.5
    dsp.place(out, relay(rng, 96) * 0.16, LAMPS_AT - 0.02)
    song = Song(96, 2, loose=0.004, seed=31, tail=1.5)
    harmony = chords('Cmaj9 | D9sus Gmaj9')
    song.part('pad', -24, 0, 0.5).comp(harmony, [[(0, 4, 0.5)], [(0, 2, 0.5), (2, 2, 0.5)]], roll=0)
    song.part('electric_piano', -27, -0.2, 0.4).comp(
        harmony, [[(0.6, 3, 0.4)], [(0, 1.8, 0.4), (2, 2, 0.45)]], roll=0.05
    )
    song.part('vibraphone', -23, 0.2, 0.5).melody(0, '-:2 G4:.5 B4:.5 D5:1 | E5:1 D5:.5 A4:.5 B4:2', 0.5)
    out += song.render(-23)[: length * dsp.RATE]
    return dsp.fade(dsp.master(out, -21), 0.5, 1.2)

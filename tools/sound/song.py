"""From written music to sound: chords, melodies, patterns, a little human looseness, one room for the whole band."""
import re

import numpy as np

import dsp
import instruments

NOTES = {'C': 0, 'D': 2, 'E': 4, 'F': 5, 'G': 7, 'A': 9, 'B': 11}
# What the right hand plays above the bass, in half tones from the root.
CHORDS = {
    'maj9': (4, 7, 11, 14),
    '69': (4, 7, 9, 14),
    'm9': (3, 7, 10, 14),
    'm7': (3, 7, 10, 17),
    'm69': (3, 7, 9, 14),
    '13': (4, 10, 14, 21),
    '9sus': (5, 7, 10, 14),
    '7b9': (4, 7, 10, 13),
    '7#9': (4, 7, 10, 15),
    '': (0, 4, 7, 12),
}


def pitch(name):
    """'F#4' as a MIDI number."""
    letter, sharp, octave = re.fullmatch(r'([A-G])([#b]?)(\d)', name).groups()
    return NOTES[letter] + {'#': 1, 'b': -1, '': 0}[sharp] + 12 * (int(octave) + 1)


class Chord:
    def __init__(self, name, at, beats):
        letter, sharp, self.kind = re.fullmatch(r'([A-G])([#b]?)(.*)', name).groups()
        self.root = (NOTES[letter] + {'#': 1, 'b': -1, '': 0}[sharp]) % 12
        self.at, self.beats = at, beats

    def low(self):
        """The root where a bass sounds best."""
        return 28 + (self.root - 4) % 12

    def voicing(self, before, center=59):
        """Near to the hand's last place, without a half tone at the bottom."""
        best = None
        for bottom in range(center - 7, center + 1):
            notes = sorted(bottom + (self.root + i - bottom) % 12 for i in CHORDS[self.kind])
            cost = sum(abs(a - b) for a, b in zip(notes, before or notes)) + abs(sum(notes) / 4 - center - 3)
            cost += 9 * (notes[1] - notes[0] < 2) + 2 * (notes[-1] - notes[-2] < 2)
            if best is None or cost < best[0]:
                best = cost, notes
        return best[1]


def chords(text, beats=4):
    """'Gmaj9 | Bm7 E7b9': bars between lines, several chords share their bar."""
    out, at = [], 0
    for bar in text.split('|'):
        names = bar.split()
        for name in names:
            out.append(Chord(name, at, beats / len(names)))
            at += beats / len(names)
    return out


class Part:
    """One player: an instrument with its place on the stage."""

    def __init__(self, song, instrument, level, side=0.0, wet=0.15):
        self.song, self.instrument = song, instrument
        self.level, self.side, self.wet = level, side, wet  # loudness while it plays, in LUFS
        self.notes = []

    def note(self, at, pitch=0, beats=1.0, strength=0.7):
        self.notes.append((at, pitch, beats, strength))

    def melody(self, at, text, strength=0.7, shift=0):
        """'D5:1.5 -:.5 B4:2': notes with their beats; '-' is a rest, '|' is only for the eye."""
        for word in text.replace('|', ' ').split():
            name, beats = word.split(':')
            beats = float(beats)
            if name != '-':
                self.note(at, pitch(name) + shift, beats * 0.96, strength * (1 if at % 1 == 0 else 0.9))
            at += beats
        return at

    def comp(self, harmony, patterns, center=59, roll=0.012):
        """Chords in the rhythm of `patterns`, which take turns bar by bar: (beat, beats, strength)."""
        hand = None
        for chord in harmony:
            hand = chord.voicing(hand, center)
            bar = int(chord.at // self.song.beats)
            begin = chord.at % self.song.beats
            hits = [hit for hit in patterns[bar % len(patterns)] if begin <= hit[0] < begin + chord.beats]
            for beat, beats, strength in hits or [(begin, chord.beats * 0.8, 0.45)]:
                beats = min(beats, begin + chord.beats - beat)
                for i, note in enumerate(hand):
                    self.note(chord.at - begin + beat + i * roll, note, beats, strength * (0.9 + 0.05 * i))

    def walk(self, harmony, patterns):
        """A bass below the chords. A step is the beat, its length, and 'r' root, '5' fifth, '8' octave or '>': the
        half tone below the next root."""
        for i, chord in enumerate(harmony):
            following = harmony[(i + 1) % len(harmony)].low()
            steps = {'r': chord.low(), '5': chord.low() + 7, '8': chord.low() + 12, '>': following - 1}
            bar = int(chord.at // self.song.beats)
            for beat, beats, step, strength in patterns[bar % len(patterns)]:
                if beat < chord.beats:
                    self.note(chord.at + beat, steps[step], min(beats, chord.beats - beat), strength)

    def drum(self, bars, text, strength=0.7):
        """A bar in characters of equal length: '.' silence, 1 to 9 how hard."""
        step = self.song.beats / len(text)
        for bar in bars:
            for i, hit in enumerate(text):
                if hit != '.':
                    self.note(bar * self.song.beats + i * step, 0, step, strength * int(hit) / 9)


class Song:
    def __init__(self, bpm, bars, beats=4, swing=0.5, grid=0.25, loose=0.005, seed=1, tail=0.0):
        self.bpm, self.bars, self.beats = bpm, bars, beats
        self.swing, self.grid, self.loose, self.tail = swing, grid, loose, tail
        self.rng = np.random.default_rng(seed)
        self.parts, self.takes = [], {}

    def part(self, *args, **more):
        self.parts.append(Part(self, *args, **more))
        return self.parts[-1]

    def seconds(self, beat):
        """Where a beat falls: with swing the first of two short notes is longer."""
        pair, place = divmod(beat / (2 * self.grid), 1)
        place = place * 2 * self.swing if place < 0.5 else self.swing + (place - 0.5) * 2 * (1 - self.swing)
        return (pair + place) * 2 * self.grid * 60 / self.bpm

    def take(self, instrument, pitch, length, strength):
        """Notes are recorded once and used again; of a drum there are three takes, or it sounds like a machine."""
        take = 0 if pitch else int(self.rng.integers(3))
        key = instrument, pitch, round(length, 2 if length < 1 else 1), round(strength, 1), take
        if key not in self.takes:
            self.takes[key] = getattr(instruments, instrument)(pitch, key[2], max(0.1, key[3]), self.rng).astype('f4')
        return self.takes[key]

    def render(self, lufs, room=None):
        """A loop when there is no tail: what rings past the end sounds on at the start."""
        loop = self.tail == 0
        size = round((self.seconds(self.bars * self.beats) + self.tail) * dsp.RATE)
        dry, sent = np.zeros((size, 2), 'f4'), np.zeros((size, 2), 'f4')
        for part in self.parts:
            track = np.zeros(size, 'f4')
            for at, pitch, beats, strength in part.notes:
                start = max(0 if not loop else -1, self.seconds(at) + self.rng.normal(0, self.loose))
                length = self.seconds(at + beats) - self.seconds(at)
                strength = np.clip(strength + self.rng.normal(0, 0.04), 0.05, 1)
                sound = self.take(part.instrument, pitch, length, strength)
                track = track if track.ndim == sound.ndim else dsp.stereo(track)
                dsp.place(track, sound, start, loop)
            track = dsp.pan(track, part.side) if track.ndim == 1 else track
            track *= 10 ** ((part.level - dsp.loudness(track)) / 20)
            dry += track
            sent += track * part.wet
        answer = dsp.room(1.9, 0.74) if room is None else room
        return dsp.master(dry + dsp.convolve(sent, answer, loop)[:size], lufs)

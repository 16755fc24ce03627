"""The music: three pieces for the menus, two for highlights, and what the organ plays in a match."""
import dsp
from song import Song, chords

MENU = -20  # LUFS: music to read and think by
STADIUM = -17  # music that is meant to be noticed

SOUNDS = {}


def piece(path):
    def add(make):
        SOUNDS['BGM/' + path] = make
        return make

    return add


EASY_COMP = [
    [(0, 1.4, 0.5), (2.5, 0.9, 0.42)],
    [(0, 0.6, 0.45), (1.5, 1.8, 0.5)],
    [(0, 1.4, 0.5), (2.5, 0.4, 0.38), (3.25, 0.7, 0.45)],
    [(0, 2.6, 0.5)],
]
EASY_BASS = [
    [(0, 1.4, 'r', 0.7), (1.75, 0.22, 'r', 0.45), (2, 1.3, '5', 0.6), (3.5, 0.45, '>', 0.5)],
    [(0, 1.7, 'r', 0.7), (2.5, 0.45, 'r', 0.5), (3, 0.9, '5', 0.55)],
]


@piece('Main_1')
def lamps_on(rng):
    """The lamps go on over the field: electric piano, bass and brushes, the vibraphone tells it."""
    song = Song(82, 32, swing=0.57, seed=11)
    first = 'Gmaj9 | Em9 | Cmaj9 | D9sus | Gmaj9 | Bm7 E7b9 | Am9 | D13'
    story = 'Gmaj9 | Em9 | Cmaj9 | Cm69 | Bm7 | E7b9 | Am9 D13 | G69'
    bridge = 'Cmaj9 | Bm7 | Am9 | Gmaj9 | Cmaj9 | B7b9 | Em9 A13 | D9sus'
    home = 'Gmaj9 | Em9 | Cmaj9 | Cm69 | Bm7 | E7b9 | Am9 | D13'
    harmony = chords(' | '.join((first, story, bridge, home)))

    song.part('electric_piano', -24, -0.15, 0.22).comp(harmony, EASY_COMP)
    song.part('bass', -23, 0, 0.03).walk(harmony, EASY_BASS)
    song.part('pad', -32, 0, 0.5).comp(harmony, [[(0, 4, 0.5)]], center=62, roll=0)

    vibes = song.part('vibraphone', -22, 0.25, 0.4)
    vibes.melody(7 * 4, '-:2 A4:.5 B4:.5 D5:1', 0.4)
    vibes.melody(
        8 * 4,
        '-:.5 D5:.5 B4:.5 A4:.5 B4:1.5 -:.5 | -:.5 D5:.5 B4:.5 A4:.5 G4:1 F#4:1 |'
        'E4:1 G4:.5 B4:.5 D5:1.5 -:.5 | Eb5:1 D5:.5 C5:.5 A4:1.5 -:.5 |'
        '-:.5 D5:.5 F#5:.5 D5:.5 B4:1.5 -:.5 | -:.5 D5:.5 B4:.5 G#4:.5 F4:1 E4:1 |'
        'C5:.5 B4:.5 A4:.5 E4:.5 F#4:.5 A4:.5 B4:1 | A4:.5 G4:2 -:1.5',
        0.55,
    )
    vibes.melody(
        24 * 4,
        '-:.5 D5:.5 B4:.5 A4:.5 B4:2 | -:4 | -:1 G4:.5 B4:.5 D5:2 | Eb5:1 D5:.5 C5:.5 A4:2 |'
        '-:.5 D5:.5 F#5:.5 A5:.5 F#5:2 | E5:.5 D5:.5 B4:.5 G#4:.5 F4:1 E4:1 | C5:1 B4:.5 A4:2.5',
        0.5,
    )
    strings = song.part('guitar', -22, 0.1, 0.3)
    strings.melody(
        16 * 4,
        'E5:1.5 D5:.5 B4:1 G4:1 | A4:1.5 F#4:.5 D5:2 | C5:1.5 B4:.5 G4:1 E4:1 | F#4:1 A4:1 B4:2 |'
        'E5:1.5 D5:.5 E5:1 G5:1 | F#5:1.5 D#5:.5 C5:1 A4:1 | B4:1 G4:1 F#4:1 E4:1 | E4:1 G4:1 A4:2',
        0.6,
    )

    song.part('kick', -28, 0, 0.03).drum(range(32), '7......3..6.....')
    song.part('brush', -29, 0.1, 0.15).drum(range(4, 32), '....6..2.2..6..1')
    song.part('sweep', -36, 0.2, 0.1).drum(range(32), '5.5.')
    song.part('hat', -36, -0.3, 0.08).drum(range(8, 32), '4.3.5.3.4.3.5.32')
    return song.render(MENU)


@piece('Main_2')
def sunday_road(rng):
    """On the road to the next town: nylon strings, a shaker, and nothing to hurry for."""
    song = Song(98, 32, grid=0.5, seed=12)
    leave = 'Dmaj9 | Dmaj9 | Em9 | A13 | F#m7 | B7b9 | Em9 | A13'
    drive = 'Dmaj9 | Dmaj9 | Am9 | D13 | Gmaj9 | Gm69 | F#m7 B7b9 | Em9 A13'
    river = 'Gmaj9 | F#m7 | Em9 | Dmaj9 | Gmaj9 | C13 | F#m7 B7b9 | Em9 A13'
    arrive = 'Dmaj9 | Dmaj9 | Am9 | D13 | Gmaj9 | Gm69 | Em9 | A9sus'
    harmony = chords(' | '.join((leave, drive, river, arrive)))

    pluck = [
        [(0, 0.9, 0.5), (1.5, 0.45, 0.45), (2.5, 1.3, 0.5)],
        [(0, 0.4, 0.42), (1, 0.9, 0.5), (2.5, 0.4, 0.42), (3.5, 0.5, 0.5)],
    ]
    song.part('guitar', -25, -0.25, 0.2).comp(harmony, pluck, center=60, roll=0.009)
    feet = [[(0, 1.4, 'r', 0.7), (1.5, 0.45, 'r', 0.5), (2, 1.4, '5', 0.65), (3.5, 0.45, '5', 0.5)]]
    song.part('bass', -23, 0, 0.03).walk(harmony, feet)
    song.part('pad', -32, 0, 0.5).comp(harmony[8:], [[(0, 4, 0.5)]], center=62, roll=0)

    vibes = song.part('vibraphone', -22, 0.2, 0.35)
    tune = (
        '-:.5 F#5:1 E5:.5 C#5:.5 A4:1.5 | -:1 A4:.5 B4:.5 C#5:.5 E5:1.5 | E5:1.5 C5:1 B4:.5 G4:1 |'
        '-:.5 B4:1 C5:.5 B4:.5 F#4:1.5 | A4:1.5 B4:1 D5:.5 F#5:1 | E5:1.5 D5:1 Bb4:.5 A4:1 |'
    )
    vibes.melody(8 * 4, tune + 'E5:1 C#5:1 D#5:1 C5:1 | B4:1 G4:1 F#4:2', 0.55)
    vibes.melody(24 * 4, tune + 'G4:.5 B4:.5 D5:1 F#5:2 | E5:1.5 D5:.5 B4:2', 0.5)
    keys = song.part('electric_piano', -24, 0.1, 0.3)
    keys.melody(
        16 * 4,
        '-:.5 B4:.5 D5:.5 F#5:.5 A5:1 F#5:1 | E5:1.5 C#5:.5 A4:2 | -:.5 G4:.5 B4:.5 D5:.5 F#5:1 D5:1 |'
        'C#5:1.5 A4:.5 F#4:2 | -:.5 B4:.5 D5:.5 F#5:.5 A5:1 B5:1 | A5:1 E5:1 D5:2 |'
        'C#5:1 E5:1 D#5:1 F#5:1 | G5:1 F#5:.5 D5:.5 C#5:2',
        0.5,
    )

    song.part('rim', -33, 0.25, 0.2).drum(range(4, 32), '6..5..4.')
    song.part('rim', -33, 0.25, 0.2).drum(range(5, 32, 2), '..5..5..')
    song.part('shaker', -33, -0.35, 0.1).drum(range(32), '5353635353536353')
    song.part('kick', -28, 0, 0.03).drum(range(8, 32), '6..46..4')
    return song.render(MENU)


@piece('Main_3')
def after_the_last_out(rng):
    """The stands are empty and the grass is wet: slow and wide."""
    song = Song(75, 24, swing=0.54, seed=13)
    dusk = 'Em9 | Cmaj9 | Gmaj9 | D69 | Em9 | Cmaj9 | Am9 | Bm7'
    stars = 'Cmaj9 | D69 | Bm7 | Em9 | Cmaj9 | D69 | Gmaj9 | Gmaj9'
    gate = 'Am9 | Bm7 | Cmaj9 | D9sus | Am9 | Bm7 | Cmaj9 | B7b9'
    harmony = chords(' | '.join((dusk, stars, gate)))

    song.part('pad', -26, 0, 0.5).comp(harmony, [[(0, 4, 0.55)]], center=60, roll=0)
    keys = song.part('electric_piano', -24, -0.2, 0.35)
    hand = None
    for chord in harmony:  # broken chords, up and half way back
        hand = chord.voicing(hand, 61)
        for i, step in enumerate((0, 1, 2, 3, 2, 1, 2, 3) if chord.at % 8 else (0, 2, 1, 3, 2, 3, 1, 2)):
            keys.note(chord.at + i * 0.5, hand[step], 0.9, 0.42 - 0.05 * (i % 2))
    slow = [
        [(0, 2.4, 'r', 0.7), (2.5, 0.9, '5', 0.5), (3.5, 0.45, '>', 0.42)],
        [(0, 1.9, 'r', 0.7), (2, 1.8, '8', 0.42)],
    ]
    song.part('bass', -23, 0, 0.03).walk(harmony, slow)

    vibes = song.part('vibraphone', -22, 0.25, 0.5)
    vibes.melody(4 * 4, '-:2 B4:1 D5:1 | E5:3 -:1 | -:1 C5:1 B4:1 G4:1 | A4:3 -:1', 0.45)
    vibes.melody(
        8 * 4,
        'G5:2 E5:1 D5:1 | F#5:2 D5:1 A4:1 | D5:2 B4:1 A4:1 | B4:3 -:1 |'
        'G5:2 E5:1 D5:1 | A5:2 F#5:1 E5:1 | D5:1 B4:1 A4:1 F#4:1 | G4:3 -:1',
        0.5,
    )
    strings = song.part('guitar', -22, 0.05, 0.35)
    strings.melody(
        16 * 4,
        '-:.5 E4:.5 G4:.5 B4:.5 C5:2 | -:.5 F#4:.5 A4:.5 B4:.5 D5:2 | E5:1.5 D5:.5 B4:2 | A4:3 -:1 |'
        '-:.5 E4:.5 G4:.5 B4:.5 C5:2 | D5:1.5 F#5:.5 D5:2 | E5:1 G5:1 F#5:1 E5:1 | D#5:3 -:1',
        0.5,
    )

    song.part('kick', -28, 0, 0.03).drum(range(4, 24), '6.........4.....')
    song.part('brush', -29, 0.1, 0.25).drum(range(8, 24), '........6......1')
    song.part('sweep', -36, 0.2, 0.1).drum(range(4, 24), '4.4.')
    song.part('ride', -36, -0.3, 0.2).drum(range(16, 24), '5.3.5.3.')
    return song.render(MENU)


def street_band(song, harmony, bars, lead_from):
    """Drums, bass, organ and hands: what the two highlight pieces share."""
    run = [
        [
            (0, 0.7, 'r', 0.8),
            (0.75, 0.22, 'r', 0.6),
            (1.5, 0.45, '8', 0.65),
            (2.25, 0.22, '5', 0.6),
            (2.5, 0.45, 'r', 0.7),
            (3.5, 0.4, '>', 0.6),
        ],
        [
            (0, 0.7, 'r', 0.8),
            (1, 0.4, '5', 0.6),
            (1.5, 0.45, '8', 0.65),
            (2.5, 0.45, 'r', 0.7),
            (3, 0.4, '5', 0.6),
            (3.5, 0.4, '>', 0.6),
        ],
    ]
    song.part('bass', -23, 0, 0.03).walk(harmony, run)
    stabs = [
        [(0.5, 0.22, 0.6), (1.5, 0.22, 0.55), (2.75, 0.4, 0.65)],
        [(0.5, 0.22, 0.6), (2, 0.22, 0.55), (3.5, 0.4, 0.65)],
    ]
    song.part('organ', -25, -0.2, 0.2).comp(harmony, stabs, center=62, roll=0)
    song.part('kick', -28, 0, 0.02).drum(bars, '8..4..7...8.....')
    song.part('snare', -27, 0.05, 0.15).drum(bars, '....8..2.1..8..2')
    song.part('hat', -36, -0.3, 0.08).drum(bars, '6353635363536354')
    song.part('clap', -28, 0.1, 0.35).drum(bars[lead_from:], '....8.......8...')


@piece('HighlightSimul')
def day_game(rng):
    """Nine innings in a minute: the band from the street outside has come in."""
    song = Song(112, 24, swing=0.54, seed=14)
    riff = 'Em9 | Em9 | A13 | A13 | Em9 | Em9 | C13 | B7#9'
    lift = 'Cmaj9 | D13 | Em9 | Em9 | Cmaj9 | D13 | B7#9 | B7#9'
    harmony = chords(' | '.join((riff, lift, riff)))
    street_band(song, harmony, range(24), 8)
    horns = song.part('brass', -21, 0.2, 0.25)
    call = (
        '-:.5 E4:.5 G4:.5 A4:.5 B4:1 -:1 | -:.5 B4:.5 A4:.5 G4:.5 E4:1 -:1 | -:.5 E4:.5 G4:.5 A4:.5 C#5:1 B4:.5 A4:.5 |'
        'F#4:1 -:3 | -:.5 E4:.5 G4:.5 A4:.5 B4:1 D5:.5 B4:.5 | -:.5 B4:.5 A4:.5 G4:.5 E4:1 -:1 |'
    )
    horns.melody(
        4 * 4, call[call.index('-:.5 E4:.5 G4:.5 A4:.5 B4:1 D5') :] + 'E4:1.5 G4:.5 Bb4:1 A4:1 | B4:2 -:2', 0.6
    )
    horns.melody(
        8 * 4,
        'G4:1.5 B4:.5 E5:2 | F#5:1.5 E5:.5 D5:2 | E5:1.5 D5:.5 B4:1 G4:1 | B4:3 -:1 |'
        'G4:1.5 B4:.5 E5:2 | F#5:1.5 E5:.5 A5:2 | F#5:1.5 D#5:.5 B4:2 | -:2 B4:.5 C#5:.5 D#5:1',
        0.65,
    )
    horns.melody(16 * 4, call + 'E4:1.5 G4:.5 Bb4:1 A4:1 | B4:1 D#5:1 F#5:2', 0.7)
    return song.render(STADIUM)


@piece('HighlightReplay')
def once_again(rng):
    """Seen again, slower: the organ leads, the hands keep time."""
    song = Song(96, 16, swing=0.57, seed=15)
    harmony = chords(
        'G13 | G13 | C13 | C13 | G13 | E7b9 | Am9 | D9sus | Cmaj9 | Bm7 | Am9 | G13 | Cmaj9 | Bm7 E7b9 | Am9 | D13'
    )
    street_band(song, harmony, range(16), 0)
    lead = song.part('organ', -21, 0.15, 0.3)
    lead.melody(
        0,
        'D5:.75 B4:.25 G4:.5 B4:.5 D5:1 -:1 | -:.5 F5:.5 E5:.5 D5:.5 B4:1 -:1 |'
        'E5:.75 C5:.25 G4:.5 C5:.5 E5:1 -:1 | -:.5 Bb4:.5 A4:.5 G4:.5 E4:1 -:1 |'
        'D5:.75 B4:.25 G4:.5 B4:.5 D5:1 F5:1 | E5:1 D5:.5 B4:.5 G#4:1 -:1 | C5:.5 E5:.5 A5:1 G5:.5 E5:.5 C5:1 |'
        'D5:2 -:2',
        0.6,
    )
    horns = song.part('brass', -21, -0.15, 0.25)
    horns.melody(
        8 * 4,
        'E4:1 G4:1 B4:2 | A4:1 F#4:1 D4:2 | C5:1 B4:.5 A4:.5 E4:2 | F4:1 E4:1 D4:2 |'
        'E4:1 G4:1 B4:2 | D5:1 A4:1 B4:1 G#4:1 | A4:1 C5:1 E5:2 | D5:1 C5:.5 A4:.5 F#4:2',
        0.6,
    )
    return song.render(STADIUM)


def organ_call(song, tune, bass):
    song.part('organ', -19, 0.1, 0.5).melody(0, tune, 0.8)
    song.part('organ', -25, -0.1, 0.4).melody(0, tune, 0.6, shift=-12)
    song.part('organ', -24, 0, 0.3).melody(0, bass, 0.7)


@piece('InGame_Start')
def first_pitch(rng):
    """Everybody up: the organ calls, the stands answer with hands and feet. Then it makes room for who speaks."""
    song = Song(132, 12, loose=0.003, seed=16)
    organ_call(song, 'G4:.5 B4:.5 D5:1 B4:.5 D5:.5 E5:1', 'G2:2 C3:2')
    song.part('clap', -28, -0.1, 0.6).drum([1], '..9.9.99')
    song.part('stomp', -24, 0, 0.4).drum([1], '9.9.9.99')
    song.part('organ', -25, 0.1, 0.5).melody(
        2 * 4,
        'E4:1 G4:.5 A4:.5 B4:2 | A4:1 G4:.5 E4:.5 D4:2 | E4:1 G4:.5 A4:.5 C5:1 B4:1 | A4:3 -:1 |'
        'B4:1 D5:.5 B4:.5 G4:2 | C5:1 E5:.5 C5:.5 A4:2 | B4:1 A4:.5 G4:.5 E4:1 G4:1 | A4:1 D5:1 F#5:1 A5:1 |'
        'G5:1 D5:1 B4:2 | A4:1 B4:.5 D5:.5 A4:2',
        0.7,
    )
    harmony = chords('G | G | C | G | C | D | Em9 | Am9 | Cmaj9 | D13 | Gmaj9 | D13')
    song.part('bass', -25, 0, 0.05).walk(harmony[2:], EASY_BASS)
    song.part('clap', -31, 0.2, 0.6).drum(range(2, 12), '..7...7.')
    return song.render(MENU - 2, dsp.ballpark_room())


@piece('InGame_InningChange')
def stretch(rng):
    """Between innings: time for a drink."""
    song = Song(116, 4, swing=0.6, grid=0.5, loose=0.003, seed=17, tail=1.4)
    organ_call(
        song,
        'D5:.5 E5:.5 D5:.5 B4:.5 G4:1 B4:1 | C5:.5 D5:.5 C5:.5 A4:.5 F#4:1 A4:1 |'
        'B4:.5 C5:.5 B4:.5 G4:.5 E4:.5 F#4:.5 G4:.5 A4:.5 | B4:.5 A4:.5 G4:2',
        'G2:1 D3:1 G2:1 D3:1 | D3:1 A2:1 D3:1 A2:1 |' 'E3:1 B2:1 C3:1 D3:1 | G2:1 D3:.5 G2:1.5',
    )
    song.part('hat', -36, -0.2, 0.2).drum(range(3), '5.7.5.7.')
    song.part('clap', -28, 0.2, 0.5).drum(range(3), '..7...7.')
    return dsp.fade(song.render(STADIUM, dsp.ballpark_room()), end=0.6)


@piece('InGame_Win')
def we_won(rng):
    song = Song(120, 5, loose=0.003, seed=18, tail=2.2)
    harmony = chords('G | Cmaj9 D13 | Gmaj9 E7b9 | Am9 D13 | G69')
    song.part('brass', -21, 0.1, 0.35).melody(
        0,
        'D4:.5 G4:.5 B4:.5 D5:2.5 | E5:1 D5:.5 C5:.5 F#5:1 E5:.5 D5:.5 |'
        'D5:1 B4:.5 D5:.5 G#4:1 B4:1 | C5:.5 D5:.5 E5:1 F#5:2 | G5:4',
        0.8,
    )
    song.part('brass', -26, -0.3, 0.35).melody(
        0, 'B3:.5 D4:.5 G4:.5 B4:2.5 | G4:2 C5:2 | B4:2 E4:2 | E4:2 C5:2 | B4:4', 0.7
    )
    song.part('organ', -25, -0.2, 0.3).comp(harmony, [[(0, 1.9, 0.7), (2, 1.9, 0.7)]], roll=0)
    song.part('bass', -23, 0, 0.05).walk(
        harmony, [[(0, 0.9, 'r', 0.9), (1, 0.9, '5', 0.8), (2, 0.9, 'r', 0.9), (3, 0.9, '5', 0.8)]]
    )
    song.part('kick', -28, 0, 0.05).drum(range(4), '8...8...8...8...')
    song.part('snare', -27, 0, 0.2).drum(range(4), '....8..4....8.45')
    song.part('ride', -27, 0.3, 0.3).drum([0, 4], '9...')
    song.part('vibraphone', -22, 0.4, 0.5).melody(4 * 4, 'G5:.25 B5:.25 D6:.25 E6:.25 G6:3', 0.7)
    return dsp.fade(song.render(STADIUM), end=0.8)


@piece('InGame_Lose')
def next_time(rng):
    """Tomorrow is another game."""
    song = Song(76, 3, seed=19, tail=2.4)
    harmony = chords('Em9 Cmaj9 | Am9 Cm69 | Gmaj9')
    song.part('electric_piano', -24, -0.1, 0.35).comp(harmony, [[(0, 1.9, 0.5), (2, 1.9, 0.5)]], roll=0.03)
    song.part('pad', -27, 0, 0.5).comp(harmony, [[(0, 2, 0.5), (2, 2, 0.5)]], roll=0)
    song.part('bass', -23, 0, 0.05).walk(harmony, [[(0, 1.9, 'r', 0.7)]])
    song.part('vibraphone', -22, 0.2, 0.5).melody(
        0, 'B4:.5 A4:.5 G4:1 E4:1 D4:1 | C5:.5 B4:.5 A4:1 G4:.5 Eb4:.5 D4:1 | D4:.5 B4:2.5', 0.5
    )
    return dsp.fade(song.render(MENU), end=1.0)

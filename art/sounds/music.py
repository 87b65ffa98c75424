"""The game's music: four tunes in a row while one plays, one at the fair; all in C major or its minor, so that every effect fits in.

A melody is written on a grid of half beats: a note's name starts it, - holds it, . is silence, | only helps the eye.
Chords are written one or two to a bar. A groove is one bar in half beats: X is a firm stroke, x a light one.
"""
from functools import lru_cache
import re

import numpy as np

from sounds import sound
from synth import *


class Tape:
    """A loop of tape: what still rings at its end goes on at its start, so nobody hears where it begins.

    A tune of a medley has spare tape before and after its bars instead, where it rings on into the next one.
    """

    def __init__(self, bars, beats_per_minute, beats_per_bar=4, swing=0.5, in_medley=False):
        tenths = round(
            bars * beats_per_bar * 600 / beats_per_minute
        )  # whole ones, which makes echoes quick to work out
        self.beat = tenths / 10 / bars / beats_per_bar
        self.bar = beats_per_bar
        self.swing = swing  # where the second half of a beat falls
        self.length = tenths * RATE // 10
        self.start = RATE // 10 if in_medley else 0
        self.samples = np.zeros((self.length + (4 * RATE if in_medley else 0), 2))
        self.sound = lru_cache(None)(lambda instrument, *how: instrument(*how))  # each note is made once

    def play(self, beat, strength, side, instrument, *how):
        """Side is -1 at the left to 1 at the right. No two strokes are quite alike."""
        whole, half = divmod(beat, 1)
        half = half * self.swing * 2 if half <= 0.5 else self.swing + (half - 0.5) * (1 - self.swing) * 2
        sound = self.sound(instrument, *how)
        first = self.start + round(((whole + half) * self.beat + dice.uniform(-0.004, 0.004)) * RATE)
        angle = (side + 1) * np.pi / 4
        strength *= lean(beat % self.bar) * dice.uniform(0.9, 1.06)
        places = np.arange(first, first + len(sound)) % len(self.samples)
        self.samples[places] += np.outer(sound, (np.cos(angle), np.sin(angle))) * strength

    def hall(self, strength, seconds=0.9):
        """Both ears hear their own echo. There is some light on top, and nothing that would tire them."""
        for ear in (0, 1):
            tail = dying(band(dice.standard_normal(int(seconds * RATE)), 300, 3500), seconds / 5)
            tail[: int(0.018 * RATE)] = 0
            spectrum = np.fft.rfft(tail, len(self.samples)) * strength / np.sqrt(np.sum(tail**2))
            heard = np.fft.irfft(np.fft.rfft(self.samples[:, ear]) * (1 + spectrum), len(self.samples))
            self.samples[:, ear] = band(heard, 45, 7000) + band(heard, 1300, 7000) * 0.7
        return self.samples


def lean(beat):
    """Players lean on the first beats."""
    return 1 if beat % 2 == 0 else 0.88 if beat % 1 == 0 else 0.8


def melody(score):
    """The notes of a score: (beat, pitch, beats long)."""
    notes = []
    for place, sign in enumerate(score.replace('|', ' ').split()):
        if sign == '-':
            beat, pitch, length = notes[-1]
            notes[-1] = beat, pitch, length + 0.5
        elif sign != '.':
            notes.append((place / 2, note(sign), 0.5))
    return notes


# ---- who accompanies ---------------------------------------------------------------------------------------------

KINDS = {'': (0, 4, 7), '6': (0, 4, 7, 9), '7': (0, 4, 7, 10), 'm': (0, 3, 7), 'm6': (0, 3, 7, 9), 'm7': (0, 3, 7, 10)}


def chord(name, middle, count):
    """A chord's tones, as close as they can be around a middle: so each voice moves on by the shortest way."""
    root, kind = re.fullmatch(r'([A-G][#b]?)(\w*)', name).groups()
    lowest = note(root.lower() + '1')
    tones = [lowest * 2 ** (octave + step / 12) for octave in range(6) for step in KINDS[kind]]
    stacks = [tones[i : i + count] for i in range(len(tones) - count)]
    return min(stacks, key=lambda stack: abs(np.log(stack[0] * stack[-1] / note(middle) ** 2)))


def low(name, number):
    """The bass goes back and forth between a chord's root and its fifth."""
    root = note(re.match(r'[A-G][#b]?', name)[0].lower() + '2')
    if root > note('g2'):
        root /= 2
    return root * (1, 1.4983)[number % 2]


def knock(low, high, seconds, tock=0):
    return mix(burst(low, high, seconds), hit(WOOD, tock, 0.8) if tock else np.zeros(1))


def ukulele(tape, beat, name, strength, number):
    strings = chord(name, 'e4', 4)
    for i, pitch in enumerate(strings if number % 2 == 0 else strings[:0:-1]):
        tape.play(beat + i * 0.024, strength * 0.23, -0.35, pluck, pitch, 0.75, 1.1)


def bass(tape, beat, name, strength, number):
    tape.play(beat, strength * 0.44, 0, pluck, low(name, number) * 2, 0.9, 1.7)
    tape.play(beat, strength * 0.12, 0, tone_of_bass, low(name, number))


def tone_of_bass(pitch):
    return fade(dying(tone(pitch, 0.6, 1, 0.3), 0.25), 0.008, 0.15)


def squeeze(tape, beat, name, strength, _):
    for pitch in chord(name, 'a4', 3):
        tape.play(beat, strength * 0.12, -0.3, reed, pitch, 0.17)


def pad(tape, beat, name, strength, _):
    for pitch in chord(name, 'g4', 3):
        tape.play(beat, strength * 0.045, -0.3, reed, pitch, tape.bar * tape.beat)


def organ(tape, beat, name, strength, _):
    for pitch in chord(name, 'a4', 3):
        tape.play(beat, strength * 0.1, -0.3, pipe, pitch, 0.15)


def drum(strength, side, make, *how):
    return lambda tape, beat, name, stroke, number: tape.play(beat, stroke * strength, side, make, *how)


BAND = {
    'ukulele': ukulele,
    'bass': bass,
    'squeeze': squeeze,
    'pad': pad,
    'organ': organ,
    'kick': drum(0.34, 0, thud, 75, 0.22),
    'snap': drum(0.34, -0.15, knock, 1200, 4000, 0.009, 620),
    'brush': drum(0.15, 0.2, knock, 1500, 5000, 0.035),
    'shaker': drum(0.17, 0.45, knock, 3800, 7500, 0.016),
    'block': drum(0.45, 0.35, hit, WOOD, 900, 0.8),
    'conga': drum(0.5, -0.4, thud, 190, 0.16),
    'pan': drum(0.14, 0.4, hit, TIN, 780, 0.12),
    'lid': drum(0.12, -0.4, hit, TIN, 520, 0.2),
}


def accompany(tape, bar, chords, groove):
    for names in chords.split():
        names = names.split('/')
        for player, strokes in groove.items():
            for number, place in enumerate(i for i, stroke in enumerate(strokes) if stroke != '.'):
                name = names[place * len(names) // len(strokes)]
                BAND[player](tape, bar * tape.bar + place / 2, name, 1 if strokes[place] == 'X' else 0.62, number)
        bar += 1


def lead(tape, bar, score, strength, side, instrument, octave=1):
    """Instruments that sing hold a note for as long as it is written; the others are struck."""
    for beat, pitch, length in melody(score):
        how = (instrument, pitch * octave, length * tape.beat * 0.94)
        if isinstance(instrument, tuple):
            how = (strike, instrument, pitch * octave, 1.2)
        tape.play(bar * tape.bar + beat, strength, side, *how)


# ---- a stroll over the fair --------------------------------------------------------------------------------------

STROLL = '''
    e5 - g5 e5 - c5 d5 e5 | d5 - b4 - . . e5 d5 | c5 - e5 c5 - a4 b4 c5 | bb4 - g4 - . . c5 d5 |
    f5 - a5 f5 - c5 d5 f5 | f5 - c5 - ab4 - c5 - | e5 - c5 e5 g5 - e5 - | f#5 - d5 - b4 - g4 .'''
HOMEWARDS = '''
    e5 - g5 e5 - c5 d5 e5 | d5 - b4 - . . e5 d5 | c5 - e5 c5 - a4 b4 c5 | bb4 - g4 - . c5 d5 e5 |
    f5 - a5 f5 - c5 d5 f5 | g5 - f5 d5 - b4 d5 - | e5 - g5 e5 d5 - b4 - | c5 - - . g4 . c5 .'''


def stroll():
    """Marimba and ukulele walk, somebody whistles, the music box answers."""
    tape = Tape(bars=40, beats_per_minute=110, swing=0.59, in_medley=True)
    lively = {'ukulele': 'X.Xx.xXx', 'bass': 'X...X...', 'kick': 'X...x...', 'snap': '..X...X.', 'shaker': 'x.Xxx.Xx'}
    calm = {'ukulele': 'X..x..x.', 'bass': 'X...X...', 'snap': '..x...x.', 'shaker': 'x.x.x.x.'}
    away, home = 'C E7 Am C7 F Fm C/A7 D7/G7', 'C E7 Am C7 F G7 C/G7 C'

    accompany(tape, 0, away, calm)
    lead(tape, 0, STROLL, 0.65, 0.15, MARIMBA)
    accompany(tape, 8, home, lively)
    lead(tape, 8, HOMEWARDS, 0.68, 0.15, MARIMBA)

    accompany(tape, 16, 'F Fm C A7 Dm G7 C G7', lively)
    whistled = '''
        a5 - - g5 a5 - c6 - | ab5 - - f5 - - . . | g5 - - e5 g5 - a5 - | g5 - - e5 - - c#5 - |
        f5 - - d5 f5 - a5 - | g5 - f5 d5 - - b4 - | c5 - d5 - e5 - g5 - | d5 - - - - . . .'''
    lead(tape, 16, whistled, 0.24, 0.1, flute)
    lead(tape, 23, '. . . . g4 a4 b4 d5', 0.42, 0.15, MARIMBA)

    accompany(tape, 24, 'Am Em F C Dm Am D7 G7', calm)
    asked = '''
        a4 - c5 - e5 - - . | . . . . . . . . | a4 - c5 - f5 - - . | . . . . . . . . |
        d5 - f5 - a5 - - . | . . . . . . . . | f#5 - d5 - a4 - d5 - | g5 - - - . g4 a4 b4'''
    answered = '''
        . . . . . . . . | . . g5 - e5 - b4 . | . . . . . . . . | . . g5 - e5 - c5 . |
        . . . . . . . . | . . c6 - a5 - e5 . | . . . . . . . . | . . . . . . . .'''
    lead(tape, 24, asked, 0.65, 0.15, MARIMBA)
    lead(tape, 24, answered, 0.2, 0.5, MUSIC_BOX)

    accompany(tape, 32, home, lively)
    lead(tape, 32, HOMEWARDS, 0.62, 0.15, MARIMBA)
    lead(tape, 32, HOMEWARDS, 0.07, 0.45, MUSIC_BOX, 2)
    tape.hall(0.17)
    return tape


# ---- lanterns in the evening -------------------------------------------------------------------------------------


def evening():
    """The violet hour: a thumb piano rocks, and an accordion remembers something."""
    tape = Tape(bars=32, beats_per_minute=92, in_medley=True)
    rocking = {'ukulele': 'X..x..X.', 'bass': 'X..xX...', 'brush': '..X...X.', 'shaker': 'xxXxxxXx'}
    still = {'pad': 'X.......', 'bass': 'X...X...', 'ukulele': '..x...x.', 'shaker': 'x.x.x.x.'}
    begin = '''
        g4 - - c5 - - e5 - | d5 - - c5 - - a4 - | a4 - - d5 - - f5 - | e5 - - d5 - - b4 - |
        b4 - - e5 - - g5 - | g5 - - e5 - - c#5 - | f5 - e5 d5 - - c5 - | b4 - - - - - . .'''
    end = begin.rsplit('|', 2)[0] + '| f5 - e5 d5 - b4 d5 - | c5 - - - - - . .'
    away, home = 'C6 Am7 Dm7 G7 Em7 A7 Dm7 G7', 'C6 Am7 Dm7 G7 Em7 A7 Dm7/G7 C6'

    accompany(tape, 0, away, still)
    lead(tape, 0, begin, 0.62, 0.1, KALIMBA)
    accompany(tape, 8, home, rocking)
    lead(tape, 8, end, 0.65, 0.1, KALIMBA)

    accompany(tape, 16, 'F6 Fm6 Em7 A7 D7 D7 Dm7 G7', rocking)
    sung = '''
        a4 - - - - - g4 - | f4 - - - ab4 - g4 f4 | g4 - - - - - e4 - | c#4 - - - e4 - g4 - |
        f#4 - - - - - e4 - | d4 - - - f#4 - a4 - | f4 - - - e4 - d4 - | b3 - - - d4 - - .'''
    lead(tape, 16, sung, 0.27, 0.1, reed)
    echoes = '. . . . . . . . | . . . . . . . . | . . . . d6 - b5 - | . . . . . . . .'
    lead(tape, 16, echoes, 0.14, 0.5, MUSIC_BOX)
    lead(tape, 20, '. . . . c6 - a5 - | . . . . . . . . | . . . . a5 - f5 - | . . . . . . . .', 0.14, 0.5, MUSIC_BOX)

    accompany(tape, 24, home, rocking)
    lead(tape, 24, end, 0.62, 0.1, KALIMBA)
    lead(tape, 24, end, 0.06, 0.45, MUSIC_BOX, 2)
    tape.hall(0.24, 1.2)
    return tape


# ---- at the beach ------------------------------------------------------------------------------------------------


def beach():
    """Steel pans in the sand."""
    tape = Tape(bars=48, beats_per_minute=168, in_medley=True)
    sunny = {'ukulele': '..X..xX.', 'bass': 'X..xX...', 'kick': 'X...X...', 'conga': '...x..xX', 'shaker': 'x.Xxx.Xx'}
    drums = {'bass': 'X..xX...', 'conga': 'X.xX.xXx', 'block': 'X..X..X.', 'shaker': 'xxXxxxXx', 'kick': 'X...X...'}
    wave = '''
        e5 - . e5 - . g5 - | e5 - c5 - . . g4 - | a4 - . c5 - . f5 - | a5 - f5 - . . c5 - |
        d5 - . d5 - . f5 - | g5 - f5 - d5 - b4 - | c5 - . e5 - . g5 - | e5 - - - . . . .'''
    shore = '''
        e5 - . e5 - . g5 - | e5 - c5 - . . g4 - | a4 - . c5 - . f5 - | a5 - f5 - . . c5 - |
        b4 - . d5 - . f5 - | a5 - g5 - f5 - d5 - | e5 - . d5 - . c5 - | c5 - - - . . . .'''
    song = '''
        a5 - . a5 - g5 f5 - | g5 - . e5 - - - . | f5 - . f5 - e5 d5 - | e5 - . c5 - - - . |
        a5 - . a5 - g5 f5 - | g5 - . c6 - - - . | a5 - . f#5 - . d5 - | g5 - - - . g4 a4 b4'''
    second = '''
        f5 - . f5 - e5 c5 - | e5 - . c5 - - - . | d5 - . d5 - c5 b4 - | c5 - . g4 - - - . |
        f5 - . f5 - e5 c5 - | e5 - . g5 - - - . | f#5 - . d5 - . a4 - | b4 - - - . . . .'''
    dance = '''
        a4 . c5 e5 . c5 a4 . | . . c5 e5 . g5 e5 . | b4 . e5 g5 . e5 b4 . | . . e5 g5 . b5 g5 . |
        a4 . c5 f5 . c5 a4 . | . . c5 f5 . a5 f5 . | b4 . d5 g5 . d5 b4 . | g4 - b4 - d5 - f5 -'''
    sea = 'C C F F G7 G7 C C'
    for bar, score in ((0, wave), (8, shore), (24, shore), (40, shore)):
        accompany(tape, bar, sea, sunny)
        lead(tape, bar, score, 0.55, 0.1, STEEL_PAN)
    lead(tape, 40, shore, 0.16, -0.3, MARIMBA)
    accompany(tape, 16, 'F C G7 C F C D7 G7', sunny)
    lead(tape, 16, song, 0.48, 0.2, STEEL_PAN)
    lead(tape, 16, second, 0.3, -0.2, STEEL_PAN)
    accompany(tape, 32, 'Am Am Em Em F F G7 G7', drums)
    lead(tape, 32, dance, 0.42, 0.1, MARIMBA)
    tape.hall(0.18)
    return tape


# ---- in the kitchen ----------------------------------------------------------------------------------------------


def kitchen():
    """A polka on pots and pans."""
    tape = Tape(bars=48, beats_per_minute=172, in_medley=True)
    cooking = {'bass': 'X...X...', 'squeeze': '..X...X.', 'pan': '..x...xx', 'brush': 'x.x.x.x.', 'kick': 'X...X...'}
    washing = {'bass': 'X...X...', 'ukulele': '..X...X.', 'pan': 'x..x..x.', 'lid': '....X...', 'shaker': 'x.Xxx.Xx'}
    chopping = '''
        g5 e5 c5 e5 g5 - g5 - | a5 g5 f#5 g5 e5 - - . | f5 d5 b4 d5 f5 - f5 - | g5 f5 e5 f5 d5 - - . |
        b4 d5 f5 d5 b4 - d5 - | g5 - f5 e5 d5 - b4 - | c5 e5 g5 e5 c5 - e5 - | g5 - - - . . . . |
        g5 e5 c5 e5 g5 - g5 - | a5 g5 f#5 g5 bb5 - - . | a5 f5 c5 f5 a5 - a5 - | c6 a5 f5 a5 f5 - - . |
        g5 - e5 c5 e5 - g5 - | f5 - d5 b4 d5 - f5 - | e5 d5 c5 b4 c5 - g4 - | c5 - - - . . . .'''
    humming = '''
        a5 - - f5 c5 - f5 - | a5 - c6 - a5 - - . | g5 - - e5 c5 - e5 - | g5 - a5 - g5 - - . |
        f5 - - d5 b4 - d5 - | f5 - g5 - f5 - - . | e5 - f5 - f#5 - g5 - | c5 - - - . . . . |
        a5 - - f5 c5 - f5 - | a5 - c6 - a5 - - . | g5 - - e5 c5 - e5 - | g5 - e5 - c#5 - e5 - |
        f#5 - a5 - d5 - f#5 - | g5 - f5 - d5 - b4 - | c5 - e5 - g5 - e5 - | c5 - - - . . . .'''
    recipe = 'C C G7 G7 G7 G7 C C C C7 F F C G7 C C'
    accompany(tape, 0, recipe, cooking)
    lead(tape, 0, chopping, 0.6, 0.15, MARIMBA)
    accompany(tape, 16, 'F F C C G7 G7 C C F F C A7 D7 G7 C C', washing)
    lead(tape, 16, humming, 0.24, 0.1, flute)
    lead(tape, 16, humming, 0.2, -0.2, pluck)
    accompany(tape, 32, recipe, cooking)
    lead(tape, 32, chopping, 0.55, 0.15, MARIMBA)
    lead(tape, 32, chopping, 0.13, 0.1, reed, 0.5)
    tape.hall(0.16)
    return tape


# ---- one after the other -----------------------------------------------------------------------------------------


@sound('music_gameplay', level=-13, loop=True, music=True)
def _():
    """A day out: over the fair, down to the beach, home to cook, and lanterns in the evening. A breath between two."""
    tapes = [stroll(), beach(), kitchen(), evening()]
    breath = RATE * 6 // 10
    whole = np.zeros((sum(tape.length + breath for tape in tapes), 2))
    first = 0
    for tape in tapes:
        loudness = np.sqrt(np.mean(band(tape.samples[: tape.length].mean(axis=1), 350, 9000) ** 2))
        whole[np.arange(first, first + len(tape.samples)) % len(whole)] += tape.samples / loudness
        first += tape.length + breath
    return whole


# ---- at the fun fair ---------------------------------------------------------------------------------------------

CAROUSEL = (
    'C C G7 G7 G7 G7 C C C C7 F F Dm G7 C C',
    '''
    e5 - g5 - c6 - | b5 - c6 - g5 - | f5 - - - d5 - | b4 - - - . . |
    d5 - f5 - b5 - | a5 - b5 - f5 - | e5 - - - c5 - | g4 - - - . . |
    e5 - g5 - c6 - | bb5 - a5 - g5 - | a5 - - - f5 - | c5 - - - . . |
    d5 - f5 - a5 - | g5 - f5 - b4 - | c5 - e5 - g5 - | c6 - - . . .''',
)
SWINGBOATS = (
    'F F C C G7 G7 C C7 F F C Am D7 G7 C C',
    '''
    a5 g5 a5 c6 a5 f5 | a5 - c5 - f5 - | g5 f#5 g5 c6 g5 e5 | g5 - c5 - e5 - | f5 e5 f5 b5 f5 d5 | f5 - b4 - d5 - |
    e5 d#5 e5 g5 e5 c5 | e5 - - - bb4 - | a4 c5 f5 a5 c6 a5 | a5 - f5 - . . | g4 c5 e5 g5 c6 g5 | a5 - e5 - c5 - |
    d5 - f#5 - a5 - | b5 - a5 - f5 - | g5 - e5 - d5 - | c5 - - - . .''',
)
LANTERNS = (
    'Am Am Dm Dm G7 G7 C C F F C A7 D7 D7 G7 G7',
    '''
    c5 - - - e5 - | a5 - - - - - | f5 - - - a5 - | d5 - - - - - | b4 - - - d5 - | g5 - - - f5 - |
    e5 - - - g5 - | c5 - - - - - | a5 - - - c6 - | f5 - - - a5 - | g5 - - - e5 - | c#5 - e5 - g5 - |
    f#5 - - - a5 - | d5 - f#5 - a5 - | g5 - f5 - d5 - | b4 - - - . .''',
)


@sound('music_builder', level=-13, loop=True, music=True)
def _():
    """The carousel's own organ, with a breather under the lanterns."""
    tape = Tape(bars=64, beats_per_minute=150, beats_per_bar=3)
    waltz = {'bass': 'X.....', 'organ': '..X.x.', 'kick': 'x.....', 'brush': '..x.x.'}
    slow = {'bass': 'X.....', 'ukulele': '..x.x.', 'shaker': 'x.x.x.'}
    for bar, (chords, score), groove in (
        (0, CAROUSEL, waltz),
        (16, SWINGBOATS, waltz),
        (32, LANTERNS, slow),
        (48, CAROUSEL, waltz),
    ):
        accompany(tape, bar, chords, groove)
        if groove is slow:
            lead(tape, bar, score, 0.2, 0.15, reed)
            lead(tape, bar, score, 0.16, 0.5, MUSIC_BOX)
        else:
            lead(tape, bar, score, 0.17, 0.15, pipe)
        if bar in (16, 48):
            lead(tape, bar, score, 0.09, 0.5, MUSIC_BOX, 2)
    return tape.hall(0.2, 1.1)


# ---- the result's dance ------------------------------------------------------------------------------------------


def dance(chords, groove, score, beats_per_minute, instrument, strength):
    """A short tune whose last chord rings out."""
    bars = len(chords.split())
    tape = Tape(bars + 1, beats_per_minute, swing=0.56)
    accompany(tape, 0, chords, groove)
    lead(tape, 0, score, strength, 0.1, instrument)
    lead(tape, 0, score, 0.42, 0.3, MARIMBA)
    samples = tape.hall(0.17, 0.6)
    samples[-RATE // 2 :] *= np.linspace(1, 0, RATE // 2)[:, None] ** 2
    return samples


@sound('result_screen_win_dancing', level=-13, music=True)
def _():
    return dance(
        'C Am F/G7 C',
        {'ukulele': 'X.Xx.xXx', 'bass': 'X.xxX.x.', 'kick': 'X...X...', 'snap': '..X...X.', 'shaker': 'xxXxxxXx'},
        'c5 c5 . e5 g5 . e5 . | a5 . g5 . e5 g5 . . | f5 f5 . a5 g5 . b4 d5 | c5 - . g5 c6 - - .',
        174,
        horn,
        0.2,
    )


@sound('result_screen_lose_dancing', level=-13, music=True)
def _():
    """It shrugs, and hopes for the next time."""
    return dance(
        'C/A7 Dm/G7 C',
        {'ukulele': 'X...X...', 'bass': 'X...X...', 'brush': '..X...X.'},
        'g4 - gb4 - f4 - e4 - | . e4 f4 . f#4 . g4 . | c5 - - . . . . .',
        116,
        reed,
        0.3,
    )

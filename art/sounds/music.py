"""The game's music.

A melody is written on a grid of half beats: a note's name starts it, - holds it, . is silence, | only helps the eye.
Chords are written one or two to a bar.
"""
from functools import lru_cache

import numpy as np

from sounds import sound
from synth import *


class Tape:
    """A loop of tape: what still rings at its end goes on at its start, so nobody hears where it begins."""

    def __init__(self, beats, beats_per_minute, swing=0.5):
        self.beat = 60 / beats_per_minute
        self.swing = swing  # where the second half of a beat falls
        self.samples = np.zeros((round(beats * self.beat * RATE), 2))

    def play(self, beat, sound, strength=1, side=0):
        """Side is -1 at the left to 1 at the right."""
        whole, half = divmod(beat, 1)
        half = half * self.swing * 2 if half <= 0.5 else self.swing + (half - 0.5) * (1 - self.swing) * 2
        first = round((whole + half) * self.beat * RATE)
        places = np.arange(first, first + len(sound)) % len(self.samples)
        angle = (side + 1) * np.pi / 4
        self.samples[places] += np.outer(sound, (np.cos(angle), np.sin(angle))) * strength

    def hall(self, strength, seconds=0.9):
        """Both ears hear their own echo."""
        for ear in (0, 1):
            tail = dying(band(dice.standard_normal(int(seconds * RATE)), 300, 4500), seconds / 5)
            tail[: int(0.015 * RATE)] = 0
            echo = np.fft.irfft(
                np.fft.rfft(self.samples[:, ear]) * np.fft.rfft(tail, len(self.samples)), len(self.samples)
            )
            self.samples[:, ear] += echo * strength / np.sqrt(np.sum(tail**2))
        return self.samples


def melody(score):
    """The notes of a score: (beat, name, beats long)."""
    notes = []
    for place, sign in enumerate(score.replace('|', ' ').split()):
        if sign == '-':
            beat, name, length = notes[-1]
            notes[-1] = beat, name, length + 0.5
        elif sign != '.':
            notes.append((place / 2, sign, 0.5))
    return notes


def above(name):
    """The same note, an octave higher."""
    return name[:-1] + str(int(name[-1]) + 1)


def lilt(beat):
    """Players lean on the first beats, and no two strokes are quite alike."""
    return (1 if beat % 2 == 0 else 0.86 if beat % 1 == 0 else 0.78) * dice.uniform(0.92, 1.05)


@lru_cache(None)
def struck(thing, name, ring=1):
    return strike(thing, note(name), ring)


@lru_cache(None)
def plucked(name, seconds=0.9, softness=1.25):
    return pluck(note(name), seconds, softness)


@lru_cache(None)
def piped(name, seconds):
    return pipe(note(name), seconds)


@lru_cache(None)
def whistled(name, seconds):
    """Somebody at the next table, in a good mood."""
    time = clock(seconds)
    vibrato = 1 + 0.008 * np.sin(2 * np.pi * 5.6 * time) * np.minimum(time / 0.25, 1)
    scoop = 1 - 0.03 * np.exp(-time * 35)
    return fade(
        tone(note(name) * vibrato * scoop, seconds, 1, 0.06, 0.03)
        + noise(seconds, note(name) * 0.8, note(name) * 1.6) * 0.03,
        0.03,
        0.07,
    )


# ---- in the level ------------------------------------------------------------------------------------------------

CHORDS = {  # the ukulele's four strings, and the bass
    'C': ('g4 c4 e4 c5', 'c3 g2'),
    'Am': ('a4 c4 e4 a4', 'a2 e3'),
    'F': ('a4 c4 f4 a4', 'f2 c3'),
    'G': ('g4 d4 g4 b4', 'g2 d3'),
    'Em': ('g4 e4 g4 b4', 'e3 b2'),
    'Dm': ('a4 d4 f4 a4', 'd3 a2'),
}
SUNNY = {  # sections of eight bars: their chords and their melody
    'stroll': (
        'C Am F G C Am Dm/G C',
        '''
        e5 . g5 e5 . c5 d5 e5 | c5 - a4 - . . . . | f5 . a5 f5 . c5 d5 f5 | d5 - b4 - . . g4 b4 |
        c5 . e5 g5 . e5 d5 c5 | a5 - g5 e5 . c5 a4 . | d5 . f5 a5 g5 . f5 d5 | c5 - - . g5 . c5 .''',
    ),
    'skip': (
        'C Am F G C Am Dm/G C',
        '''
        e5 . g5 e5 . c5 d5 e5 | c5 - a4 - . e5 d5 c5 | f5 . a5 f5 . c5 d5 f5 | g5 - d5 - . b4 d5 g5 |
        e5 . g5 c6 . g5 e5 g5 | a5 - e5 - c5 . e5 . | f5 e5 d5 f5 g5 . b4 d5 | c5 - - . g5 . c5 .''',
    ),
    'whistle': (
        'F G Em Am F G C C',
        '''
        a5 - - g5 f5 - c5 - | b4 - d5 - g5 - - - | g5 - - e5 d5 - b4 - | c5 - e5 - a5 - - . |
        a5 - - g5 f5 - a5 - | g5 - - f5 d5 - b4 - | c5 - e5 - g5 - e5 - | c5 - - - . . . .''',
    ),
    'rest': (
        'Am F C G Am F Dm G',
        '''
        a4 . c5 . e5 . c5 . | a4 . c5 . f5 - - . | g4 . c5 . e5 . c5 . | b4 . d5 . g5 - - . |
        a4 c5 e5 . a5 . e5 . | a4 c5 f5 . a5 . f5 . | d5 . f5 . a5 . f5 . | g5 . d5 . b4 . g4 .''',
    ),
}


# One bar in half beats: X is a firm stroke, x a light one.
GROOVES = {
    'lively': {'ukulele': 'X.Xx.xXx', 'bass': 'X...X..x', 'drum': 'X...X...', 'snap': '..X...X.', 'shaker': 'xXxXxXxX'},
    'calm': {'ukulele': 'X..x..X.', 'bass': 'X...X...', 'snap': '..X...X.', 'shaker': 'xXxXxXxX'},
}


def accompany(tape, start, chords, groove):
    drums = {
        'drum': (thump(190, 62, 0.2), 0.45, 0),
        'snap': (mix(strike(WOOD, 1150, 0.9), burst(1500, 6000, 0.01) * 0.45), 0.36, -0.15),
        'shaker': (burst(5500, 14000, 0.014), 0.4, 0.45),
    }
    for bar, names in enumerate(chords.split()):
        halves = names.split('/') * 2
        for player, strokes in GROOVES[groove].items():
            for half, stroke in enumerate(strokes):
                if stroke == '.':
                    continue
                beat, strength = start + bar * 4 + half / 2, 1 if stroke == 'X' else 0.65
                strings, bass = CHORDS[halves[half // 4]]
                if player == 'ukulele':
                    strum(tape, beat, strings.split(), 0.18 * strength, upwards=half % 2)
                elif player == 'bass':
                    low, fifth = bass.split()
                    tape.play(beat, plucked(low if half == 0 or '/' in names else fifth, 0.8, 1.5), strength)
                else:
                    sound, loudness, side = drums[player]
                    tape.play(beat, sound, loudness * strength * lilt(beat), side)


def strum(tape, beat, strings, strength, upwards):
    for i, name in enumerate(reversed(strings[1:]) if upwards else strings):
        tape.play(beat + i * 0.022, plucked(name, 0.7), strength * lilt(beat), -0.4)


@sound('music_gameplay', level=-8, loop=True, music=True)
def _():
    tape = Tape(beats=128, beats_per_minute=110, swing=0.57)
    for section, (name, (chords, score)) in enumerate(SUNNY.items()):
        start = section * 32
        accompany(tape, start, chords, 'calm' if name == 'rest' else 'lively')
        for beat, pitch, length in melody(score):
            if name == 'whistle':
                tape.play(start + beat, whistled(pitch, length * tape.beat * 0.95), 0.34, 0.15)
            else:
                tape.play(start + beat, struck(MARIMBA, pitch, 1.2), 0.55 * lilt(beat), 0.2)
            if name == 'skip' and beat % 8 < 4 or name == 'rest' and beat >= 16:
                tape.play(start + beat, struck(MUSIC_BOX, above(pitch), 0.7), 0.1, 0.5)
    for beat, pitch, _ in melody('g4 a4 c5 d5 e5 . g5 .'):  # the marimba answers the whistle
        tape.play(92 + beat, struck(MARIMBA, pitch, 1.2), 0.45, 0.2)
    return tape.hall(0.16)


# ---- at the fun fair ---------------------------------------------------------------------------------------------

OOM_PAH = {  # the organ's bass, and its chord on the second and third beat
    'C': ('c3', 'e4 g4 c5'),
    'G7': ('g2', 'f4 g4 b4'),
    'F': ('f2', 'f4 a4 c5'),
    'Dm': ('d3', 'f4 a4 d5'),
    'C7': ('c3', 'e4 g4 bb4'),
    'Am': ('a2', 'e4 a4 c5'),
    'D7': ('d3', 'f#4 a4 c5'),
}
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


@sound('music_builder', level=-8, loop=True, music=True)
def _():
    tape = Tape(beats=144, beats_per_minute=152)
    triangle, brush = strike(TIN, 2900, 1.3), burst(2500, 9000, 0.02)
    for section, (chords, score) in enumerate((CAROUSEL, SWINGBOATS, CAROUSEL)):
        start = section * 48
        for bar, chord in enumerate(chords.split()):
            low, others = OOM_PAH[chord]
            beat = start + bar * 3
            tape.play(beat, piped(low, 0.3), 0.5, -0.3)
            tape.play(beat, thump(140, 65, 0.2), 0.35)
            for after in (1, 2):
                for name in others.split():
                    tape.play(beat + after, piped(name, 0.13), 0.12 * lilt(after), -0.3)
                tape.play(beat + after, brush, 0.12, 0.3)
            if bar % 4 == 0:
                tape.play(beat, triangle, 0.12, 0.5)
        for beat, name, length in melody(score):
            tape.play(start + beat, piped(name, length * tape.beat * 0.88), 0.3 * lilt(beat), 0.15)
            if section == 1 or section == 2 and length < 1.5:  # the little bells join in
                tape.play(start + beat, struck(MUSIC_BOX, above(name), 0.8), 0.13, 0.5)
    return tape.hall(0.2, 1.1)


# ---- the result's dance ------------------------------------------------------------------------------------------


def dance(score, bass, beats_per_minute, lead, claps):
    """A short tune and a last chord that rings out: six seconds in all."""
    tape = Tape(beats=6 * beats_per_minute / 60, beats_per_minute=beats_per_minute, swing=0.56)
    clap = mix(*((late, burst(900, 4500, 0.012)) for late in (0, 0.009, 0.018)))
    for beat, name, length in melody(score):
        tape.play(beat, lead(note(name), length * tape.beat * 0.9), 0.3, 0.1)
        tape.play(beat, struck(MARIMBA, name), 0.45, 0.3)
    for beat, name, _ in melody(bass):
        tape.play(beat, plucked(name, 0.6, 1.9), 0.8, -0.2)
    for beat in claps:
        tape.play(beat, thump(170, 62, 0.2), 0.5)
        tape.play(beat + 1, clap, 0.13, -0.1)
    samples = tape.hall(0.15, 0.6)
    samples[-RATE // 2 :] *= np.linspace(1, 0, RATE // 2)[:, None] ** 2
    return samples


@sound('result_screen_win_dancing', level=-4, music=True)
def _():
    return dance(
        'c5 c5 . e5 g5 . e5 . | a5 . g5 . e5 g5 . . | f5 f5 . a5 g5 . b4 d5 | c5 - . g5 c6 - . .',
        'c3 . c3 g2 c3 . g2 . | a2 . a2 e3 a2 . e3 . | f2 . f2 . g2 . g2 b2 | c3 . g2 . c3 . . .',
        174,
        horn,
        range(0, 14, 2),
    )


@sound('result_screen_lose_dancing', level=-5, music=True)
def _():
    """It shrugs, and hopes for the next time."""
    return dance(
        'g4 - gb4 - f4 - e4 - | . e4 f4 . f#4 . g4 . | c5 - . . . . . .',
        'c3 . . . a2 . . . | d3 . . . g2 . . . | c3 . . . . . . .',
        116,
        horn,
        (0, 4),
    )

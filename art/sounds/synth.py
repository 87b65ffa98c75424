"""Building blocks of sound. A sound is an array of samples; pitches are in hertz, lengths and times in seconds.

Whatever is random comes from `dice`, which is set anew for each sound: the same recipe always makes the same file.
"""
import re

import numpy as np

RATE = 44100
dice = np.random.default_rng(0)


def roll(seed):
    dice.bit_generator.state = np.random.default_rng(list(seed.encode())).bit_generator.state


def clock(seconds):
    return np.arange(int(seconds * RATE)) / RATE


def note(name):
    """'a4' is 440 hertz, 'c5' the C above it, 'f#4' and 'bb3' have black keys."""
    letter, accidental, octave = re.fullmatch(r'([a-g])([#b]?)(\d)', name).groups()
    steps = {'c': -9, 'd': -7, 'e': -5, 'f': -4, 'g': -2, 'a': 0, 'b': 2}[letter] + {'': 0, '#': 1, 'b': -1}[accidental]
    return 440 * 2 ** (int(octave) - 4 + steps / 12)


def path(seconds, *points):
    """A value that moves: evenly spaced points with smooth glides between them."""
    place = np.linspace(0, len(points) - 1, int(seconds * RATE))
    return np.exp(np.interp(place, range(len(points)), np.log(points)))


# ---- putting sounds together -------------------------------------------------------------------------------------


def mix(*sounds):
    """Each is a sound, or (start, sound), or (start, sound, strength)."""
    sounds = [sound if isinstance(sound, tuple) else (0, sound) for sound in sounds]
    total = np.zeros(max(int(start * RATE) + len(sound) for start, sound, *_ in sounds))
    for start, sound, *strength in sounds:
        first = int(start * RATE)
        total[first : first + len(sound)] += sound * (strength[0] if strength else 1)
    return total


def fade(sound, rise=0.002, fall=0.01):
    """Comes from silence and goes back to it."""
    up, down = max(1, int(rise * RATE)), max(1, int(fall * RATE))
    sound = sound.copy()
    sound[:up] *= np.sin(np.linspace(0, np.pi / 2, up)) ** 2
    sound[-down:] *= np.cos(np.linspace(0, np.pi / 2, down)) ** 2
    return sound


def dying(sound, seconds):
    """Loses two thirds of its strength every so many seconds."""
    return sound * np.exp(-np.arange(len(sound)) / RATE / seconds)


def swell(seconds, top=0.5, power=1):
    """Strength that rises to its top at this share of the time, and falls."""
    place = np.linspace(0, 1, int(seconds * RATE))
    return np.where(place < top, place / top, (1 - place) / (1 - top)) ** power


def band(sound, low, high):
    """Keeps what lies between two pitches. The end flows round into the start, so a loop stays a loop."""
    pitch = np.maximum(np.fft.rfftfreq(len(sound), 1 / RATE), 1)
    gain = 1 / np.sqrt((1 + (low / pitch) ** 6) * (1 + (pitch / high) ** 6))
    return np.fft.irfft(np.fft.rfft(sound) * gain, len(sound))


def in_room(sound, size):
    """The friendly echo of a place: .1 is a cupboard, .3 a small hall."""
    tail = dying(band(dice.standard_normal(int(3 * size * RATE)), 300, 5000), size * 0.6)
    tail[: int(0.012 * RATE)] = 0
    length = len(sound) + len(tail)
    room = 1 << length.bit_length()
    echo = np.fft.irfft(np.fft.rfft(sound, room) * np.fft.rfft(tail, room), room)[:length]
    return mix(sound, fade(echo * size / np.sqrt(np.sum(tail**2)), fall=0.05))


# ---- things that sound -------------------------------------------------------------------------------------------


def tone(pitch, seconds, *harmonics):
    """A steady or moving pitch; harmonics give the strength of its multiples."""
    turn = 2 * np.pi * np.cumsum(np.broadcast_to(pitch, int(seconds * RATE))) / RATE
    top = np.max(pitch)
    return sum(
        strength * np.sin(turn * number)
        for number, strength in enumerate(harmonics or (1,), 1)
        if strength and top * number < 16000
    )


def noise(seconds, low=20, high=16000):
    sound = band(dice.standard_normal(int(seconds * RATE)), low, high)
    return sound / np.std(sound)


def burst(low, high, ring):
    """A short bang of noise; after `ring` seconds two thirds of it are gone."""
    return fade(dying(noise(6 * ring, low, high), ring), 0.0008, ring)


def whoosh(seconds, *pitches, width=0.5):
    """Rushing air whose colour moves through these pitches; width in octaves."""
    size, hop = 1024, 256
    count = int(seconds * RATE)
    air, sound = dice.standard_normal(count + size), np.zeros(count + size)
    window = np.hanning(size)
    octave = np.log2(np.maximum(np.fft.rfftfreq(size, 1 / RATE), 1))
    centre = np.log2(path(seconds, *pitches)) if len(pitches) > 1 else np.full(count, np.log2(pitches[0]))
    for start in range(0, count, hop):
        colour = np.exp(-(((octave - centre[start]) / width) ** 2))
        sound[start : start + size] += window * np.fft.irfft(
            np.fft.rfft(air[start : start + size] * window) * colour, size
        )
    sound = sound[:count] * swell(seconds, 0.45, 1.3)
    return sound / np.max(np.abs(sound))


# What a thing rings like when it is struck: for each of its tones the pitch (times the lowest), strength and seconds.
WOOD = ((1, 1, 0.05), (2.6, 0.5, 0.025), (4.3, 0.25, 0.015), (6.9, 0.1, 0.01))
MARIMBA = ((1, 1, 0.28), (3.93, 0.42, 0.09), (9.6, 0.16, 0.03))
BELL = ((1, 1, 0.6), (2.0, 0.25, 0.4), (2.76, 0.4, 0.28), (5.4, 0.22, 0.12), (8.9, 0.08, 0.05))
MUSIC_BOX = ((1, 1, 0.45), (2.01, 0.12, 0.25), (4.1, 0.18, 0.12), (6.7, 0.08, 0.05))
GLASS = ((1, 1, 0.16), (2.32, 0.8, 0.12), (4.25, 0.5, 0.07), (6.63, 0.3, 0.04))
CLAY = ((1, 1, 0.045), (1.83, 0.7, 0.035), (2.9, 0.5, 0.025), (4.4, 0.3, 0.015))
TIN = ((1, 0.8, 0.22), (1.47, 1, 0.17), (2.09, 0.8, 0.14), (2.56, 0.6, 0.11), (3.9, 0.5, 0.07), (5.3, 0.3, 0.05))


def strike(thing, pitch, ring=1):
    """The knock of the mallet, and the tones that it wakes. `ring` lengthens them."""
    time = clock(min(2.5, 6 * ring * max(seconds for _, _, seconds in thing)))
    sound = sum(
        strength * np.sin(2 * np.pi * pitch * ratio * time) * np.exp(-time / (seconds * ring))
        for ratio, strength, seconds in thing
        if pitch * ratio < 17000
    )
    return fade(sound, 0.001, 0.02)


def pluck(pitch, seconds=0.9, softness=1.25):
    """A nylon string."""
    time = clock(seconds)
    sound = sum(
        np.sin(np.pi * k * 0.28)
        / k**softness
        * np.sin(2 * np.pi * pitch * k * time * (1 + 0.00012 * k * k))
        * np.exp(-time * (3.2 + 0.9 * k))
        for k in range(1, 13)
        if pitch * k < 12000
    )
    return fade(sound, 0.002, 0.08)


def horn(pitch, seconds):
    """Toy brass: bright when blown, then mellow."""
    trembling = pitch * (1 + 0.005 * np.sin(2 * np.pi * 5.5 * clock(seconds)))
    sound = tone(trembling, seconds, 1, 0.75, 0.55, 0.35, 0.22, 0.13, 0.07) * path(seconds, 1, 0.75, 0.45)
    return fade(sound, 0.02, min(0.1, seconds / 3))


def pipe(pitch, seconds):
    """A fairground organ's pipes, the small ones a little out of tune."""
    time = clock(seconds)
    trembling = 1 + 0.003 * np.sin(2 * np.pi * 5.8 * time)
    sound = tone(pitch * trembling, seconds, 1, 0.3, 0.3, 0.08, 0.1) + 0.45 * tone(
        pitch * 2.004 * trembling, seconds, 1, 0.15, 0.15
    )
    return fade(mix(sound, burst(pitch * 1.5, pitch * 5, 0.015) * 0.12)[: len(sound)], 0.018, 0.05)


def thump(high, low, seconds):
    """A soft drum: the pitch drops as it is hit."""
    time = clock(seconds)
    return fade(dying(tone(low + (high - low) * np.exp(-time * 30), seconds), seconds / 4), 0.001, 0.02)


def pop(low, high, seconds=0.07):
    """A bubble: the pitch jumps up and is gone."""
    return fade(tone(path(seconds, low, low * 1.1, high), seconds, 1, 0.15) * swell(seconds, 0.25), 0.002, 0.015)


def crackle(seconds, per_second, low, high):
    """Many tiny knocks. Also flows round without a seam."""
    count = int(seconds * RATE)
    sparks = np.where(dice.random(count) < per_second / RATE, dice.standard_normal(count), 0)
    sound = band(sparks, low, high)
    return sound / max(1e-9, np.max(np.abs(sound)))


def shards(thing, pitches, count, seconds, ring=1):
    """Pieces fall and clink, fewer and softer with time."""
    return mix(
        *(
            (
                seconds * dice.random() ** 1.7,
                strike(thing, dice.uniform(*pitches), ring * dice.uniform(0.5, 1.2)),
                dice.uniform(0.2, 1),
            )
            for _ in range(count)
        )
    )


VOWELS = {
    'a': (850, 1300, 2700),
    'e': (480, 1900, 2600),
    'i': (300, 2300, 3100),
    'o': (480, 850, 2500),
    'u': (320, 700, 2300),
}


def voice(vowels, seconds, *pitches, rough=0):
    """A little puppet that sings: voice('ao', .4, 500, 300) falls from 500 to 300 hertz."""
    wobble = 1 + 0.012 * np.sin(2 * np.pi * 6.5 * clock(seconds)) + rough * noise(seconds, 20, 60) * 0.03
    pitch = path(seconds, *pitches) * wobble
    turn = 2 * np.pi * np.cumsum(pitch) / RATE
    throat = [
        path(seconds, *(VOWELS[vowel][i] for vowel in vowels)) if len(vowels) > 1 else VOWELS[vowels][i]
        for i in range(3)
    ]
    sound = 0
    for number in range(1, int(5500 / min(pitches)) + 1):
        here = pitch * number
        opening = sum(
            strength / (1 + ((here - centre) / width) ** 2)
            for centre, strength, width in zip(throat, (1, 0.6, 0.3), (110, 150, 220))
        )
        sound = sound + np.sin(turn * number) * (opening + 0.02) * (here < 9000) / number**0.3
    return fade(sound * swell(seconds, 0.2, 0.6), 0.008, 0.04)

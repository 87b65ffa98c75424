"""What every sound of the game except its music is made of. The music is in C major, and so are all notes here."""
import numpy as np

from sounds import sound
from synth import *


def tune(thing, notes, gap, ring=1):
    return mix(*((i * gap, strike(thing, note(name), ring)) for i, name in enumerate(notes.split())))


def sparkle(count, seconds, low='c6'):
    """Tiny bells rain down at random, all from the same scale."""
    scale = [note(low) * 2 ** (step / 12) for step in (0, 2, 4, 7, 9, 12, 14, 16)]
    return mix(
        *(
            (seconds * dice.random(), strike(MUSIC_BOX, dice.choice(scale), 0.5), dice.uniform(0.2, 0.7))
            for _ in range(count)
        )
    )


# ---- grinding ----------------------------------------------------------------------------------------------------


@sound('grind_idle', level=-15, loop=True)
def _():
    """The wheel turns by itself: a cosy hum, and air that it drags along three times a second."""
    seconds = 2
    time = clock(seconds)
    turn = 1 + 0.25 * np.sin(2 * np.pi * 3 * time)
    hum = tone(98, seconds, 0.5, 1, 0.5, 0.35, 0.12, 0.1)
    return hum * 0.5 + noise(seconds, 500, 1600) * turn * 0.22 + noise(seconds, 2500, 6000) * turn * 0.04


@sound('grind_action_loop', level=-7, loop=True)
def _():
    """Wood meets wheel: a warm rasp with a rolling beat, and sparks that crackle on top."""
    seconds = 2
    time = clock(seconds)
    beat = 1 + 0.35 * np.sin(2 * np.pi * 19 * time) + 0.2 * np.sin(2 * np.pi * 3 * time)
    rasp = noise(seconds, 700, 2700) * beat + noise(seconds, 3500, 8000) * beat * 0.24
    wheel = tone(294, seconds, 0.5, 0.3, 0.35, 0.2, 0.1) * (1 + 0.3 * np.sin(2 * np.pi * 38 * time))
    return rasp * 0.5 + wheel * 0.45 + crackle(seconds, 160, 2500, 11000) * 1.6


@sound('grind_item_add', level=-5, room=0.12)
def _():
    return mix(pop(260, 620, 0.09), (0.09, strike(WOOD, 520, 1.4)), (0.09, thump(220, 130, 0.16), 0.6))


@sound('grind_item_sharpened', level=-2, room=0.3)
def _():
    shing = fade(
        dying(tone(path(0.7, 3000, 3500), 0.7, 1, 0.4) * 0.15 + whoosh(0.7, 3000, 9000, width=0.3) * 0.5, 0.22)
    )
    return mix(shing, (0.05, tune(BELL, 'g5 c6 e6', 0.075)))


@sound('bad_sharpened', level=-4, room=0.12)
def _():
    """Oh no, the wrong end: a dull chip and two steps down."""
    chip = mix(strike(CLAY, 430), burst(1000, 5000, 0.012) * 0.4)
    return mix(chip, (0.04, tune(MARIMBA, 'eb4 c4', 0.13)), (0.04, voice('ou', 0.3, 330, 230), 0.25))


@sound('weapon_reload', level=-4, room=0.12)
def _():
    """The toy slides down the barrel and the lid snaps shut."""
    slide = whoosh(0.2, 700, 1800, width=0.6) * 0.5
    return mix(
        slide,
        (0.17, thump(260, 110, 0.22)),
        (0.17, strike(TIN, 420, 0.3), 0.3),
        (0.31, strike(WOOD, 900)),
        (0.35, strike(TIN, 1250, 0.35), 0.4),
    )


@sound('screen_change', level=-9)
def _():
    return fade(whoosh(0.42, 500, 2400, 900, width=0.6), 0.02, 0.08)


# ---- the shot ----------------------------------------------------------------------------------------------------

FUSE = 0.45  # from the tap to the bang


@sound('charge_weapon_and_fire', level=0, room=0.25)
def _():
    fizz = crackle(FUSE, 500, 3000, 10000) * np.linspace(0.2, 0.6, int(FUSE * RATE))
    winding = tone(path(FUSE, 180, 260, 720), FUSE, 1, 0.35, 0.2) * np.linspace(0.05, 0.35, int(FUSE * RATE)) ** 1.2
    bang = mix(
        thump(420, 62, 0.55) * 1.3, burst(150, 2600, 0.07) * 0.5, burst(2000, 9000, 0.025) * 0.3, pop(240, 900, 0.1)
    )
    return mix(fade(fizz + winding, 0.02, 0.01), (FUSE, bang))


@sound('dart_flying_loop', level=-10, loop=True)
def _():
    """Spinning through the air, six flutters a second."""
    seconds = 1
    time = clock(seconds)
    flutter = 0.65 + 0.35 * np.sin(2 * np.pi * 6 * time)
    whistle = np.sin(2 * np.pi * 880 * time + 5 * np.sin(2 * np.pi * 6 * time))
    return noise(seconds, 700, 2300) * flutter + whistle * flutter * 0.35


@sound('dart_hit_false_vibration', level=0, room=0.15)
def _():
    """Stuck in the wall, and it wobbles like a ruler on a desk."""
    seconds = 0.75
    time = clock(seconds)
    wobble = np.abs(np.sin(np.pi * np.cumsum(np.interp(time, [0, seconds], [17, 30])) / RATE)) ** 0.7
    boing = fade(
        dying(tone(path(seconds, 165, 196, 220), seconds, 1, 0.8, 0.5, 0.45, 0.25, 0.2, 0.1) * wobble, 0.2), 0.004, 0.1
    )
    return mix(thump(300, 95, 0.25), burst(1500, 6000, 0.01) * 0.3, strike(WOOD, 380, 1.2), (0.02, boing, 0.45))


@sound('target_break_final', level=1, room=0.3)
def _():
    """The last target gives way: crash, then a shower of bells."""
    crash = mix(
        thump(360, 70, 0.45) * 1.2, burst(600, 7000, 0.09) * 0.5, (0.02, shards(CLAY, (500, 2400), 16, 0.45), 0.35)
    )
    return mix(crash, (0.08, tune(BELL, 'c5 e5 g5 c6', 0.07), 0.6), (0.2, sparkle(12, 0.6), 0.35))


@sound('object_break', count=5, level=-1, room=0.15)
def _(number):
    """Toys of plastic and clay go to pieces."""
    pitch = (620, 540, 700, 480, 800)[number - 1]
    return mix(
        thump(300, 120, 0.2) * 0.8,
        burst(700, 8000, 0.03) * 0.4,
        strike(CLAY, pitch, 1.5),
        (0.03, shards(CLAY, (pitch * 1.2, pitch * 4), 12, 0.3), 0.5),
    )


@sound('object_break_wood', count=5, level=-3, room=0.15)  # their bass adds up in a full row
def _(number):
    """Planks snap and clatter."""
    pitch = (300, 260, 340, 235, 380)[number - 1]
    snaps = mix(*((start, burst(900, 6000, 0.008)) for start in (0, 0.025 + 0.006 * number, 0.07)))
    return mix(
        thump(240, 95, 0.22),
        snaps * 0.35,
        strike(WOOD, pitch, 2),
        (0.05, shards(WOOD, (pitch * 1.1, pitch * 3.2), 9, 0.36, 1.3), 0.7),
    )


@sound('object_break_organic', count=5, level=-3, room=0.12)
def _(number):
    """A melon: a splat, juice and a few drops."""
    splat = burst(250, 1700 + 150 * number, 0.05) * 0.55
    squish = whoosh(0.22, 2200, 500 + 60 * number, width=0.5) * 0.6
    drops = (
        (
            0.1 + 0.07 * i + 0.03 * dice.random(),
            pop(dice.uniform(350, 700), dice.uniform(900, 1600), 0.05),
            0.45 - 0.06 * i,
        )
        for i in range(5)
    )
    return mix(thump(230, 80 + 6 * number, 0.25), splat, (0.01, squish), *drops)


# ---- the boss: a funny one ---------------------------------------------------------------------------------------


@sound('boss_new_opened', level=0, room=0.25)
def _():
    """Dun, dun, DUN on a toy tuba, with a rattle under it."""
    drum = mix(*((i * 0.045, thump(180, 90, 0.2), 0.3 + 0.02 * i) for i in range(14)))
    return mix(
        horn(note('c3'), 0.22),
        (0.28, horn(note('c3'), 0.22)),
        (0.56, horn(note('ab2'), 0.95) + horn(note('eb3'), 0.95) * 0.6),
        (0.56, thump(300, 60, 0.6), 1.6),
        (0.56, strike(TIN, 520, 2.5), 0.3),
        (0, drum, 0.6),
        (1.15, voice('oa', 0.42, 260, 170, 190, rough=1), 0.7),
    )


OUCH = (
    ('ao', 0.34, 1, 0.62),
    ('iu', 0.3, 1.25, 0.8),
    ('oae', 0.42, 0.8, 1.3),
    ('au', 0.5, 1.35, 0.5),
)  # vowels, seconds, first and last pitch


@sound('boss_pain_phone', count=4, level=0, room=0.12)
def _(number):
    """Its buzzer rattles, it yelps, and two keys beep out of tune."""
    vowels, seconds, first, last = OUCH[number - 1]
    buzz = tone(150, 0.3, 1, 0.6, 0.5, 0.4, 0.3, 0.2) * (np.sin(2 * np.pi * 21 * clock(0.3)) > -0.2)
    beeps = mix(
        *(
            (i * 0.08, fade(tone(pitch, 0.07) + tone(pitch * 1.23, 0.07), 0.004, 0.01))
            for i, pitch in enumerate((941, 697))
        )
    )
    return mix(
        strike(GLASS, 900 + 90 * number),
        band(fade(buzz, 0.01, 0.05), 100, 4000) * 0.25,
        (0.05, voice(vowels, seconds, 520 * first, 520 * last)),
        (0.1 + seconds, beeps, 0.22),
    )


@sound('boss_pain_safe', count=4, level=0, room=0.18)
def _(number):
    """A clang on thick steel and a deep, offended grunt."""
    vowels, seconds, first, last = OUCH[number - 1]
    return mix(
        strike(TIN, 210 + 18 * number, 1.6) * 0.7,
        thump(260, 75, 0.35),
        (0.05, voice(vowels, seconds * 1.15, 210 * first, 210 * last, rough=1)),
        (0.12 + seconds, shards(TIN, (900, 2000), 3, 0.15, 0.4), 0.15),
    )


@sound('boss_pain_crystal', count=4, level=0, room=0.22)
def _(number):
    """A ping and a squeak: a very vain gem."""
    vowels, seconds, first, last = OUCH[number - 1]
    return mix(
        strike(GLASS, 1180 + 130 * number, 2),
        (0.04, voice(vowels, seconds * 0.9, 830 * first, 830 * last)),
        (0.1, shards(GLASS, (2200, 4800), 7, 0.35, 0.8), 0.25),
    )


# ---- screens -----------------------------------------------------------------------------------------------------


@sound('ui_button_click', level=-8)
def _():
    return mix(pop(420, 860, 0.055), (0.004, strike(WOOD, 1050, 0.7), 0.4), (0.1, np.zeros(400)))


@sound('click_ui', level=-11)
def _():
    return mix(strike(WOOD, 1560, 0.8), (0.1, np.zeros(400)))


@sound('ui_popup_show', level=-8, room=0.12)
def _():
    return mix(
        whoosh(0.2, 600, 2200) * 0.35, (0.09, pop(392, 784, 0.09)), (0.15, strike(MARIMBA, note('g5'), 0.6), 0.5)
    )


@sound('ui_popup_hide', level=-10, room=0.1)
def _():
    return mix(pop(784, 392, 0.08), (0.03, whoosh(0.2, 1900, 600) * 0.35))


@sound('popup_confetti_result', level=-3, room=0.25)
def _():
    """A party popper: the bang, then paper that rustles down."""
    bang = mix(thump(500, 120, 0.2), burst(800, 9000, 0.02) * 0.7)
    paper = crackle(1.1, 420, 2500, 9000) * swell(1.1, 0.12, 1.5)
    return mix(bang, (0.05, paper, 0.5), (0.1, sparkle(12, 0.8), 0.35))


@sound('confetti_drop', level=-6, room=0.25)
def _():
    paper = crackle(0.8, 350, 3000, 9000) * swell(0.8, 0.15, 1.4)
    return mix(
        pop(500, 1000, 0.07), (0.02, paper, 0.4), (0.04, tune(MUSIC_BOX, 'e6 g6 c7', 0.06)), (0.1, sparkle(8, 0.5), 0.5)
    )


@sound('unlocked_new_item', level=0, room=0.3)
def _():
    """Ta-ta-daa!"""

    def horns(names, seconds):
        return sum(horn(note(name), seconds) for name in names.split())

    return mix(
        horns('g4 c5', 0.1),
        (0.14, horns('g4 c5', 0.1)),
        (0.28, horns('c5 e5 g5', 0.85)),
        (0.28, thump(260, 80, 0.4), 1.2),
        (0.28, tune(BELL, 'c6 e6 g6', 0.05), 0.7),
        (0.4, sparkle(16, 0.9), 0.5),
    )


@sound('money_flying', level=-6, room=0.18)
def _():
    """A fan of tickets flutters over; each that lands counts."""
    flutter = mix(*((i * 0.045, burst(1800, 7000, 0.012)) for i in range(14)))
    landing = mix(
        *((0.25 + i * 0.085, strike(MUSIC_BOX, note(name), 0.5)) for i, name in enumerate('c6 d6 e6 g6 a6 c7'.split()))
    )
    return mix(flutter * 0.14, landing)


@sound('shop_enter', level=-5, room=0.22)
def _():
    """The little bell over the door."""
    return mix(whoosh(0.3, 500, 1500) * 0.3, (0.08, strike(BELL, note('e6'), 0.8)), (0.26, strike(BELL, note('c6'))))


@sound('shop_object_respawn', level=-8, room=0.12)
def _():
    """Nine things pop up in a row."""
    return mix(
        *((i * 0.04, pop(330 * 1.09**i, 660 * 1.09**i, 0.06), 0.6 + 0.04 * i) for i in range(9)),
        (0.36, strike(MARIMBA, note('c6'), 0.6), 0.5)
    )


@sound('lobby_item_unlock', level=-3, room=0.25)
def _():
    return mix(thump(240, 110, 0.2), (0.03, tune(MUSIC_BOX, 'g5 c6 e6 g6', 0.07)), (0.2, sparkle(10, 0.5), 0.5))


# ---- stars, keys, chests -----------------------------------------------------------------------------------------


@sound('star', count=3, level=-1, room=0.25)
def _(number):
    """Each star lands a step higher; the third brings the whole chord."""
    name = ('c5', 'e5', 'g5')[number - 1]
    top = tune(BELL, 'c6 e6 g6', 0.045) * 0.6 if number == 3 else strike(MUSIC_BOX, note(name) * 2) * 0.4
    return mix(
        whoosh(0.12, 900, 2600) * 0.3,
        (0.07, thump(300, 130, 0.18), 0.9),
        (0.07, strike(BELL, note(name), 1.1)),
        (0.08, top),
        (0.12, sparkle(3 * number, 0.35), 0.4),
    )


@sound('star_mini', count=3, level=-5, room=0.18)
def _(number):
    name = ('c6', 'e6', 'g6')[number - 1]
    return mix(pop(500 + 80 * number, 1000 + 160 * number, 0.05), (0.02, strike(MUSIC_BOX, note(name))))


def jingle(count=5, seconds=0.2):
    return shards(TIN, (2300, 4800), count, seconds, 0.4) * 0.35


@sound('key_collect', level=-3, room=0.2)
def _():
    return mix(jingle(), (0.04, tune(BELL, 'e6 a6', 0.08, 0.7)))


@sound('key_flying', level=-8, room=0.2)
def _():
    return mix(
        whoosh(0.5, 900, 3400, width=0.4) * 0.6,
        (0.05, jingle(7, 0.35), 0.8),
        (0.1, tune(MUSIC_BOX, 'c6 e6 g6 c7', 0.08, 0.5), 0.5),
    )


@sound('key_target_break_final', level=-1, room=0.22)
def _():
    """The box bursts, and out falls the key."""
    return mix(
        thump(300, 100, 0.25),
        strike(WOOD, 420, 1.6),
        (0.02, shards(WOOD, (500, 1500), 8, 0.25), 0.6),
        (0.12, jingle(8, 0.3), 1.2),
        (0.2, tune(BELL, 'c6 g6', 0.09, 0.8), 0.8),
    )


def creak(seconds, *pitches):
    """Old hinges: quick little knocks on wood that speed up."""
    beats = np.cumsum(path(seconds, 38, 60, 90)) / RATE
    knock = np.maximum(0, 1 - 7 * (beats % 1)) ** 2
    return band(knock * tone(path(seconds, *pitches), seconds, 1, 0.8, 0.6, 0.5, 0.3), 300, 4000) * swell(
        seconds, 0.6, 0.7
    )


@sound('chest_open', level=-2, room=0.25)
def _():
    return mix(
        strike(TIN, 800, 0.3) * 0.5,
        (0.04, creak(0.25, 420, 640), 0.5),
        (0.25, thump(220, 110, 0.2), 0.8),
        (0.25, strike(WOOD, 360)),
        (0.28, tune(MUSIC_BOX, 'c6 e6 g6 c7', 0.05)),
        (0.35, sparkle(8, 0.4), 0.5),
    )


@sound('chest_respawn_rotate', level=-5, room=0.15)
def _():
    """Dropped onto the table, it tumbles and comes to rest."""
    knocks = ((0, 1), (0.16, 0.7), (0.29, 0.5), (0.39, 0.38), (0.47, 0.26), (0.53, 0.16))
    return mix(
        *(
            (
                at + 0.1,
                mix(thump(230, 105, 0.18), strike(WOOD, 330 + 200 * at), strike(TIN, 1400, 0.2) * 0.12),
                strength,
            )
            for at, strength in knocks
        ),
        whoosh(0.25, 1500, 500) * 0.4
    )


@sound('chest_big_open', level=1, room=0.3)
def _():
    glow = fade(
        sum(tone(note(name), 1.3, 1, 0.3, 0.1) for name in 'c5 e5 g5 c6'.split()) * swell(1.3, 0.25) * 0.22, 0.05, 0.2
    )
    return mix(
        strike(TIN, 600, 0.5) * 0.6,
        (0.05, creak(0.45, 300, 560), 0.5),
        (0.48, thump(260, 75, 0.4), 1.2),
        (0.48, strike(WOOD, 290, 1.5)),
        (0.5, glow),
        (0.5, tune(BELL, 'c5 e5 g5 c6 e6 g6', 0.06)),
        (0.6, sparkle(22, 1), 0.5),
    )


# ---- trophies and the fun fair -----------------------------------------------------------------------------------


@sound('trophy_stand', level=0, room=0.28)
def _():
    return mix(
        whoosh(0.18, 1500, 500) * 0.35,
        (0.13, thump(280, 75, 0.35), 1.2),
        (0.13, strike(TIN, 390, 1.2), 0.35),
        (0.2, tune(BELL, 'c5 g5 c6', 0.1)),
        (0.35, sparkle(10, 0.6), 0.4),
    )


@sound('trophy_upgrade', level=-1, room=0.28)
def _():
    return mix(
        tune(MUSIC_BOX, 'c5 e5 g5 c6 e6 g6 c7', 0.065),
        whoosh(0.5, 700, 4000) * 0.25,
        (0.46, strike(BELL, note('c6'), 1.2)),
        (0.46, strike(BELL, note('g6')), 0.6),
        (0.46, thump(260, 110, 0.25), 0.8),
        (0.5, sparkle(12, 0.6), 0.5),
    )


@sound('building_completed', level=0, room=0.28)
def _():
    """Three strokes of the hammer, a fanfare, done."""
    nail = mix(strike(WOOD, 620), strike(TIN, 1700, 0.25) * 0.25, thump(260, 140, 0.12) * 0.7)
    return mix(
        nail,
        (0.13, nail),
        (0.26, nail, 1.1),
        (0.44, thump(260, 80, 0.4), 1.2),
        (0.44, tune(BELL, 'c5 e5 g5', 0.03)),
        (0.62, tune(BELL, 'g5 c6', 0.12), 0.9),
        (0.7, sparkle(16, 0.8), 0.5),
    )


@sound('build_choose', level=-7, room=0.12)
def _():
    return mix(pop(392, 659, 0.07), (0.05, strike(MARIMBA, note('e5'), 0.7)), (0.05, strike(WOOD, 780), 0.4))


@sound('camera_zoom_in', level=-11)
def _():
    return fade(
        mix(whoosh(0.4, 450, 2100, width=0.55), tone(path(0.4, 330, 660), 0.4) * swell(0.4, 0.6) * 0.12), 0.02, 0.08
    )


@sound('camera_zoom_out', level=-11)
def _():
    return fade(
        mix(whoosh(0.4, 2100, 450, width=0.55), tone(path(0.4, 660, 330), 0.4) * swell(0.4, 0.3) * 0.12), 0.02, 0.08
    )


@sound('open_new_section', level=0, room=0.32)
def _():
    """The clouds part: a harp runs up and the bells greet."""
    harp = mix(
        *(
            (i * 0.05, pluck(note(name), 1.1, 1.3))
            for i, name in enumerate('c4 e4 g4 a4 c5 d5 e5 g5 a5 c6 d6 e6 g6'.split())
        )
    )
    return mix(
        harp * 1.6,
        whoosh(0.8, 500, 3500) * 0.3,
        (0.66, tune(BELL, 'c6 g6', 0.1)),
        (0.66, strike(BELL, note('c5'), 1.3)),
        (0.7, sparkle(18, 0.9), 0.5),
    )


# ---- roulette and power meter ------------------------------------------------------------------------------------


def tock(strength=1):
    """The pointer slips over a peg."""
    return mix(strike(WOOD, 1250, 0.7), strike(MARIMBA, 620, 0.15) * 0.5) * strength


@sound('roulette_enter', level=-5, room=0.2)
def _():
    return mix(
        whoosh(0.45, 500, 2200) * 0.4,
        *((0.04 + 0.42 * (i / 9) ** 1.6, tock(0.7)) for i in range(9)),
        (0.5, strike(BELL, note('g5'), 0.9), 0.8)
    )


SPIN = 4  # as long as the wheel turns


@sound('roulette_start', level=-5, room=0.12)
def _():
    """Pegs tick by, ever slower, until the wheel stands."""
    pegs = 46
    ticks = ((SPIN * (1 - (1 - i / pegs) ** 0.42), tock(0.65 + 0.35 * i / pegs)) for i in range(pegs))
    return mix(whoosh(1.2, 700, 2000, 700) * 0.3, *ticks)


@sound('roulette_sector_win', level=0, room=0.28)
def _():
    return mix(
        thump(260, 90, 0.3),
        tune(BELL, 'g5 c6 e6', 0.08),
        (0.24, strike(BELL, note('g6'), 1.2)),
        (0.24, strike(BELL, note('c6'), 1.2), 0.7),
        (0.3, sparkle(16, 0.8), 0.5),
    )


@sound('roulette_win_flying_collect', level=-8, room=0.2)
def _():
    """The push that sets the wheel going, with a little glitter."""
    return mix(whoosh(0.4, 600, 2600) * 0.6, (0.1, tune(MUSIC_BOX, 'g5 c6 e6 g6', 0.06, 0.6), 0.6))


@sound('power_meter', count=3, level=1, room=0.22)
def _(number):
    """Test your strength: the hammer falls, the puck climbs higher each time, the third rings the bell."""
    climb = 0.2 + 0.12 * number
    rise = fade(tone(path(climb, 262, 262 * 2 ** (0.5 * number)), climb, 1, 0.3, 0.1) * 0.35, 0.01, 0.03)
    end = (
        mix(
            strike(BELL, note('c6'), 1.5),
            strike(TIN, 1560, 1.2) * 0.25,
            (0.12, sparkle(16, 0.8)),
            (0.1, tune(BELL, 'e6 g6', 0.1), 0.6),
        )
        if number == 3
        else strike(MARIMBA, note(('e5', 'g5')[number - 1]))
    )
    return mix(thump(340, 65, 0.4) * 1.3, strike(WOOD, 260, 1.8), (0.06, rise), (0.06 + climb, end))

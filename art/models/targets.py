"""Things to shoot at: about 2 high, standing on the ground, facing the player.

They break, so what carries them is a part of its own. This shelf holds the common ones and the surprises.
"""
from bench import *

METALS = {"Bronze": ("#E0935A", "#B96B3A"), "Silver": ("#DCE3F2", STEEL), "Gold": (YELLOW, GOLD)}


def stand(height):
    with part("Stand"):
        turned(CREAM, (0, 0), (0.42, 0), (0.42, 0.13), (0.12, 0.17), (0.12, height), (0, height), edge=0.05)


def moving_stick():
    """Carries a target along the belt; its top is at 0."""
    turned(CREAM, (0, -3), (0.14, -3), (0.14, -0.14), (0.7, -0.12), (0.7, 0), (0, 0), edge=0.04)


def disc(radius, rim, field=CREAM, heart=YELLOW):
    """The classic: rings to aim at, each a step nearer to the player."""
    stand(0.85)
    with at(y=0.6 + radius, z=-0.1, turn_x=90, size=(radius, 1, radius)):
        turned(rim, (0, 0), (1, 0), (1, 0.2), (0.75, 0.2), field, (0.75, 0.25), (0.51, 0.25), rim, (0.51, 0.3),
               (0.27, 0.3), heart, (0.27, 0.35), (0, 0.35), edge=0.04, sides=28, steps=1)


# ---- ice and metal

def snow(width, depth, y):
    """A cap with icicles."""
    slab(WHITE, width + 0.12, depth + 0.12, 0.2, corner=0.12, y=y)
    count = max(2, round(width / 0.4))
    for i in range(count):
        x = (i - (count - 1) / 2) * width / count
        tube(WHITE, 0.1, (x, y + 0.08, depth / 2 + 0.02), (x, y - (0.16, 0.3, 0.2)[i % 3], depth / 2 + 0.02),
             taper=[1.2, 0.5], smooth=False, sides=6)


def ice_box(size):
    box(ICE, size, size * 0.94, size, 0.1)
    snow(size, size, size * 0.9)
    for x, y, long in ((-0.26, 0.62, 0.3), (-0.14, 0.6, 0.16)):
        with at(x * size, y * size, size / 2, turn_z=-35):
            plate(ICE_LIGHT, rectangle(0.09 * size, long * size), 0.05, 0.02, corner=0.04 * size)
    with at(0.06 * size, 0.36 * size, size / 2 + 0.005, size=size / 1.1):
        face(colour=BLUE_DARK)


def ice_plank(width):
    box(ICE, width, 1.95, 0.42, 0.1)
    snow(width, 0.42, 1.86)
    for i in range(max(1, round(width / 0.7))):
        with at((i - (round(width / 0.7) - 1) / 2) * 0.62, 0.95 + 0.3 * (i % 2), 0.2, turn_z=-30):
            plate(ICE_LIGHT, rectangle(0.1, 0.6), 0.07, 0.02, corner=0.04)
            plate(ICE_LIGHT, rectangle(0.08, 0.3), 0.07, 0.02, corner=0.03, x=0.18, y=0.05)


def metal_plank(width):
    """A warning sign made of steel."""
    box(STEEL, width, 2, 0.3, 0.07)
    count = max(2, round(width / 0.36))
    for y in (0.62, 1.18):
        with at(y=y, z=0.15):
            plate(INK, rectangle(width - 0.1, 0.34), 0.06, 0.02)
            for i in range(count):
                x = (i - (count - 1) / 2) * (width - 0.2) / count
                plate(YELLOW, [(x - 0.13, -0.165), (x - 0.01, -0.165), (x + 0.13, 0.165), (x + 0.01, 0.165)], 0.09,
                      0.01)
    for x in both():
        for y in (0.2, 1.8):
            ball(STEEL_DARK, 0.08, x * (width / 2 - 0.16), y, 0.15, stretch=(1, 1, 0.6))


def pipe(height, colour, rim):
    turned(rim, (0, 0), (0.72, 0), (0.72, 0.3), (0, 0.3), edge=0.06)
    turned(colour, (0, 0.2), (0.58, 0.2), (0.58, height - 0.3), (0, height - 0.3), edge=0)
    turned(rim, (0, height - 0.42), (0.74, height - 0.42), (0.74, height), (0.56, height), INK, (0.5, height - 0.2),
           (0, height - 0.2), edge=0.06)
    plate(colour, [(-0.1, -0.3), (0.1, -0.3), (0.1, 0.3), (-0.1, 0.3)], 0.1, x=-0.26, y=height / 2, z=0.52, corner=0.08)
    for _ in around(6, 0.72, start=30):
        ball(YELLOW, 0.07, y=0.15)


# ---- shields

def shield(metal):
    """A knight's, with a star."""
    bright, dark = METALS[metal]
    outline = curve([(0, -0.98), (0.55, -0.5), (0.78, 0.1), (0.76, 0.7), (0.4, 0.72), (0, 0.86), (-0.4, 0.72),
                     (-0.76, 0.7), (-0.78, 0.1), (-0.55, -0.5)], 2, closed=True)
    stand(0.5)
    with at(y=1.28):
        plate(dark, outline, 0.24, 0.08)
        plate(bright, [(x * 0.82, y * 0.82) for x, y in outline], 0.2, 0.05, z=0.1)
        plate(WHITE, star(5, 0.46, 0.25), 0.16, corner=0.05, z=0.2)


def combat_shield(metal):
    """Round, in front of two crossed swords."""
    bright, dark = METALS[metal]
    stand(0.5)
    with at(y=1.2):
        for side in both():
            with at(z=-0.12 - 0.05 * side, turn_z=side * 42):
                plate("#E9EEF8", [(-0.09, -0.7), (0.09, -0.7), (0.09, 1.1), (0, 1.28), (-0.09, 1.1)], 0.08, 0.03)
                plate(RED, rectangle(0.5, 0.12), 0.13, corner=0.04, y=-0.82)
                plate(BARK, rectangle(0.12, 0.34), 0.12, corner=0.03, y=-1.02)
        with at(turn_x=90):
            turned(dark, (0, -0.05), (0.86, -0.05), (0.86, 0.14), (0.74, 0.14), bright, (0.74, 0.1), (0.3, 0.18), dark,
                   (0.28, 0.26), (0, 0.36), sides=24, edge=0.04, steps=1)
            for _ in around(8, 0.8):
                ball(bright, 0.065, y=0.14)


# ---- pots and columns

def vase(body, dark, stripe, profile, bands, handles=None):
    turned(body, *profile, edge=0.06)
    for y, radius in bands:
        ring(stripe, radius, 0.05, y)
    for side in both() if handles else ():
        (x, top), (out, low) = handles
        tube(dark, 0.08, (side * x, top, 0), (side * out, top, 0), (side * (out - 0.06), low, 0))


def lip(radius, y):
    """The open top that a pot ends in."""
    return (radius, y), (radius - 0.1, y + 0.02), (radius - 0.2, y - 0.17), (0, y - 0.2)


VASES = {
    "Green": lambda: vase(TEAL, TEAL_DARK, CREAM, [(0, 0), (0.4, 0), (0.78, 0.55, 0.4), (0.7, 1.05, 0.4), (0.36, 1.42),
                                                   (0.36, 1.6), *lip(0.52, 1.82)],
                          [(0.5, 0.72), (0.86, 0.75)], ((0.34, 1.5), (0.72, 1.06))),
    "Blue": lambda: vase(BLUE, BLUE_DARK, WHITE, [(0, 0), (0.46, 0), (0.4, 0.16), (0.62, 0.7, 0.3), (0.56, 1.0, 0.3),
                                                  (0.24, 1.45), (0.24, 1.85), *lip(0.42, 2.1)],
                         [(0.62, 0.57), (0.84, 0.58), (1.5, 0.24)]),
    "Orange": lambda: vase(ORANGE, ORANGE_DARK, INK, [(0, 0), (0.32, 0), (0.36, 0.1), (0.88, 0.85, 0.4),
                                                      (0.8, 1.2, 0.3), (0.5, 1.42), *lip(0.6, 1.62)],
                           [(0.72, 0.77), (0.98, 0.84)], ((0.5, 1.45), (0.98, 1.05))),
    "Red": lambda: vase(RED, RED_DARK, YELLOW, [(0, 0), (0.52, 0), (0.34, 0.22), (0.34, 0.36), (0.74, 1.0, 0.3),
                                                (0.76, 1.5, 0.2), (0.62, 1.72), *lip(0.76, 1.92)],
                        [(0.3, 0.35), (1.24, 0.74), (1.5, 0.75)], ((0.7, 1.62), (1.02, 1.06))),
}


def column(stone, trim, flutes=9, twist=0):
    box(trim, 1.3, 0.26, 1.3, 0.06)
    turned(trim, (0, 0.2), (0.58, 0.2), (0.58, 0.38), (0, 0.38), edge=0.07)
    turned(stone, (0, 0.3), (0.46, 0.3), (0.42, 0.9), (0.42, 1.2), (0.4, 1.75), (0, 1.75), section=wavy(flutes, 0.045),
           edge=0, twist=twist)
    for side in both():
        with at(side * 0.48, 1.7, turn_x=90):
            turned(trim, (0, -0.44), (0.22, -0.44), (0.22, 0.44), stone, (0.12, 0.44), (0.12, 0.5), (0, 0.5), edge=0.03,
                   sides=14)
    box(trim, 1.3, 0.24, 1.0, 0.06, y=1.8)


def ruin(stone, trim):
    """Broken off, with ivy."""
    box(trim, 1.3, 0.26, 1.3, 0.06)
    turned(trim, (0, 0.2), (0.58, 0.2), (0.58, 0.38), (0, 0.38), edge=0.07)
    turned(stone, (0, 0.3), (0.46, 0.3), (0.44, 1), (0, 1), section=wavy(8, 0.045), edge=0)
    with at(0.05, 0.95, turn_z=-9):
        turned(stone, (0, 0), (0.44, 0), (0.42, 0.84), (0.2, 0.72), (0, 0.98), section=wavy(8, 0.045), edge=0)
    tube(GREEN_DARK, 0.045, (0.3, 0.3, 0.38), (-0.05, 0.65, 0.5), (-0.36, 0.95, 0.32), (-0.3, 1.3, 0.36),
         (0.06, 1.58, 0.45))
    for x, y, turn in ((0.2, 0.45, -50), (-0.16, 0.72, 40), (-0.34, 1.12, -30), (-0.14, 1.42, 50), (0.1, 1.56, -40)):
        with at(x, y, 0.48, turn_z=turn, size=0.42):
            leaf(GREEN)


def castle():
    turned(STEEL, (0, 0), (0.72, 0), (0.62, 0.3), (0.58, 1.35), (0, 1.35), edge=0.06)
    turned(STEEL_DARK, (0, 1.25), (0.6, 1.25), (0.76, 1.5), (0.76, 1.66), (0.54, 1.66), (0, 1.6), edge=0.04)
    for _ in around(7, 0.66):
        box(STEEL_DARK, 0.3, 0.3, 0.2, 0.05, y=1.6)
    turned(RED, (0, 1.55), (0.46, 1.55), (0, 2.25), edge=0.03)
    tube(BARK, 0.035, (0, 2.15, 0), (0, 2.65, 0))
    plate(YELLOW, [(0.02, 2.64), (0.44, 2.5), (0.02, 2.36)], 0.06, 0.02)
    plate(BARK, [(-0.2, 0.02), (0.2, 0.02), (0.2, 0.42), (0.1, 0.56), (-0.1, 0.56), (-0.2, 0.42)], 0.2, z=0.6)
    for x, y in ((-0.22, 0.98), (0.22, 0.98)):
        plate(INK, rectangle(0.12, 0.26), 0.12, corner=0.05, x=x, y=y, z=0.53)


# ---- from the attic

def piggy_bank():
    with at(turn_y=32):
        ball(PINK, 0.84, y=0.98, stretch=(0.95, 0.9, 1.1))
        for x in both():
            for z in both():
                with at(x * 0.42, 0, z * 0.48):
                    turned(PINK, (0, 0), (0.2, 0), (0.22, 0.5), (0, 0.5), edge=0.05)
            with at(x * 0.42, 1.62, 0.42, turn_z=-x * 26, turn_x=20):
                plate("#FF7AA8", [(-0.18, -0.1), (0.18, -0.1), (0.04, 0.3), (-0.04, 0.3)], 0.12, corner=0.08)
            ball(INK, 0.085, x * 0.3, 1.2, 0.79, stretch=(1, 1.2, 0.6))
        with at(y=0.96, z=0.8, turn_x=90):
            turned("#FF7AA8", (0, -0.1), (0.3, -0.1), (0.27, 0.24), (0, 0.24), edge=0.06)
            for x in both():
                ball(RED_DARK, 0.06, x * 0.11, 0.24, stretch=(1, 0.5, 1.4))
        tube(PINK, 0.06, (0, 1.05, -0.85), (0.12, 1.2, -1), (-0.06, 1.26, -1.04), (0.04, 1.4, -1.0))
        box(RED_DARK, 0.14, 0.1, 0.56, 0.03, y=1.68)
        with at(y=1.88, turn_z=90):
            turned(YELLOW, (0, -0.05), (0.28, -0.05), (0.28, 0.05), (0, 0.05), edge=0.03, sides=16)


def toilet():
    with at(turn_y=28, z=-0.1):
        turned(WHITE, (0, 0), (0.44, 0), (0.34, 0.3), (0.56, 0.85), (0, 0.85), edge=0.08)
        with at(z=0.14, size=(1, 1, 1.2)):
            turned(WHITE, (0, 0.74), (0.6, 0.74), (0.62, 0.96), (0.4, 0.96), BLUE_LIGHT, (0.36, 0.84), (0, 0.84),
                   edge=0.05)
            ring(TEAL, 0.52, 0.09, 0.99)
        with at(y=0.98, z=-0.44, turn_x=-14):
            plate(TEAL, [(x * 0.54, 0.52 + y * 0.56) for x, y in circle(1, 18)], 0.1)
        box(WHITE, 1.16, 0.98, 0.4, 0.1, y=0.78, z=-0.78)
        box(WHITE, 1.26, 0.14, 0.5, 0.05, y=1.72, z=-0.78)
        with at(y=1.84, z=-0.78):
            turned(YELLOW, (0, 0), (0.12, 0), (0.12, 0.07), (0, 0.07), edge=0.02)


def hourglass():
    for y in (0, 1.84):
        turned(WOOD, (0, y), (0.7, y), (0.7, y + 0.2), (0, y + 0.2), edge=0.06)
    for _ in around(4, 0.56, start=45):
        tube(BARK, 0.07, (0, 0.1, 0), (0, 1.94, 0))
    turned(YELLOW, (0, 0.16), (0.46, 0.16), (0.46, 0.5), ICE_LIGHT, (0.42, 0.72), (0.1, 1.0), YELLOW, (0.1, 1.06),
           (0.3, 1.24), ICE_LIGHT, (0.46, 1.5), (0.46, 1.88), (0, 1.88), edge=0.08)


def lamp():
    turned(TEAL, (0, 0), (0.48, 0), (0.48, 0.1), (0.2, 0.22), (0.38, 0.62, 0.2), (0.1, 1.0), (0.08, 1.3), (0, 1.3),
           edge=0.05)
    turned((YELLOW, "#FFE08A") * 6, (0, 1.1), (0.78, 1.02), (0.42, 1.95), (0, 1.9), sides=24, edge=0.05)
    ring(RED, 0.76, 0.05, 1.04, sides=20)
    ring(RED, 0.43, 0.045, 1.9, sides=16)
    tube(GOLD, 0.03, (0.34, 1.05, 0.3), (0.34, 0.72, 0.3))
    ball(RED, 0.07, 0.34, 0.7, 0.3)


def llama():
    wool, face = "#FFF4E4", "#F1C79A"
    for x in (-0.42, 0.4):
        for z in both():
            tube(wool, 0.15, (x, 0.7, z * 0.22), (x, 0.12, z * 0.22), smooth=False)
            ball(BARK, 0.15, x, 0.08, z * 0.22, stretch=(1, 0.6, 1))
    ball(wool, 0.5, 0, 0.95, stretch=(1.45, 0.95, 0.95))
    tube(wool, 0.25, (0.46, 1.0, 0), (0.66, 1.5, 0), (0.7, 1.9, 0), taper=[1.2, 0.95, 0.9])
    ball(wool, 0.33, 0.72, 2.05)
    ball(face, 0.2, 0.98, 1.98, stretch=(1.25, 0.8, 0.95))
    ball(INK, 0.045, 1.2, 2.02, stretch=(0.6, 0.7, 1.4))
    for z in both():
        ball(INK, 0.06, 0.86, 2.12, z * 0.28, stretch=(1, 1.3, 0.6))
        tube(wool, 0.09, (0.62, 2.24, z * 0.16), (0.58, 2.54, z * 0.2), taper=[1, 0.5])
    ball(wool, 0.16, -0.74, 1.14)
    with at(-0.06, 0.97, turn_z=90):
        turned(RED, (0.4, -0.34), (0.51, -0.34), YELLOW, (0.52, -0.2), TEAL, (0.52, -0.08), PINK, (0.52, 0.08), TEAL,
               (0.52, 0.2), RED, (0.51, 0.34), (0.4, 0.34), edge=0)
    for colour, x, y in ((RED, 0.5, 1.3), (YELLOW, 0.62, 1.22), (TEAL, 0.76, 1.22), (PINK, 0.86, 1.3)):
        ball(colour, 0.08, x, y, 0.26)


def alarm_clock():
    with at(y=1.02):
        with at(turn_x=90):
            turned(RED, (0, -0.34), (0.7, -0.34), (0.84, -0.2), (0.84, 0.2), CREAM, (0.7, 0.2), (0.7, 0.14), (0, 0.14),
                   sides=28, edge=0.06, steps=1)
        for i in range(12):
            a = pi * i / 6
            plate(INK, [(x + 0.57 * cos(a), y + 0.57 * sin(a)) for x, y in circle(0.055 if i % 3 == 0 else 0.032, 6)],
                  0.04, 0.01, z=0.15)
        with at(z=0.18, turn_z=-55):
            plate(INK, rectangle(0.09, 0.4), 0.05, 0.02, corner=0.03, y=0.16)
        with at(z=0.2, turn_z=38):
            plate(INK, rectangle(0.07, 0.52), 0.05, 0.02, corner=0.03, y=0.22)
        ball(RED, 0.08, z=0.2)
        for side in both():
            with at(turn_z=-side * 34):
                turned(YELLOW, (0, 0.86), (0.34, 0.86), (0.3, 1.06), (0.12, 1.18), (0, 1.18), edge=0.05)
            with at(turn_z=-side * 150):
                tube(YELLOW, 0.1, (0, 0.78, 0), (0, 1.1, 0), smooth=False)
        tube(INK, 0.06, (0, 0.8, 0), (0, 1.14, 0))
        ball(INK, 0.12, y=1.16)


def magic_ball():
    """Knows whether you will hit it."""
    turned(YELLOW, (0, 0), (0.66, 0), (0.66, 0.16), (0.42, 0.3), (0.5, 0.54), (0, 0.54), edge=0.06)
    for _ in around(8, 0.6):
        ball(RED, 0.075, y=0.17)
    with at(y=1.22, size=0.82):
        turned((VIOLET, VIOLET_LIGHT, VIOLET, VIOLET_DARK) * 3, (0, -1), (0.42, -0.9), (0.78, -0.62), (0.98, -0.2),
               (0.98, 0.2), (0.78, 0.62), (0.42, 0.9), (0, 1), sides=24, smooth=True, twist=70)
        for x, y, z, size in ((0.12, 0.06, 0.97, 0.34), (-0.46, 0.44, 0.76, 0.19), (0.52, -0.42, 0.73, 0.16)):
            with at(x, y, z, turn_y=x * 55, turn_x=-y * 50):
                plate(YELLOW, star(5, size, size * 0.52), 0.1, corner=0.03)


# ---- surprises

DUCK = [(-1, 0.2), (-0.94, 0.36), (-0.78, 0.27), (-0.52, 0.1), (-0.2, 0.1), (-0.02, 0.3), (-0.05, 0.62), (0.12, 0.92),
        (0.42, 1), (0.7, 0.82), (0.74, 0.52), (0.64, 0.26), (0.74, -0.02), (0.66, -0.4), (0.3, -0.62), (-0.4, -0.62),
        (-0.85, -0.25)]


def duck():
    """Stands at the end of the row."""
    stand(0.8)
    with at(y=1.32):
        plate(YELLOW, curve(DUCK, 3, closed=True), 0.34, 0.08)
        plate(ORANGE, [(0.68, 0.63), (1.08, 0.52), (1.04, 0.4), (0.68, 0.38)], 0.22, 0.06, corner=0.05)
        ball(INK, 0.085, 0.38, 0.63, 0.15, stretch=(1, 1.25, 0.5))
        plate(GOLD, curve([(-0.6, 0.02), (-0.5, 0.08), (-0.15, 0), (0.17, 0.02), (0.19, -0.2), (-0.1, -0.38),
                           (-0.43, -0.28)], 2, closed=True), 0.12, z=0.17)


def gift(paper=VIOLET, lid=VIOLET_LIGHT, ribbon=YELLOW):
    """Hides a key."""
    box(paper, 1.5, 1.2, 1.5, 0.1)
    box(lid, 1.66, 0.36, 1.66, 0.09, y=1.08)
    box(ribbon, 0.34, 1.46, 1.72, 0.05, y=0.02)
    box(ribbon, 1.72, 1.47, 0.34, 0.05, y=0.02)
    for side in both():
        tube(ribbon, 0.1, (0, 1.48, 0), (side * 0.3, 1.92, 0.05), (side * 0.64, 1.8, 0.05), (side * 0.42, 1.52, 0.05),
             (side * 0.02, 1.5, 0))
    ball(GOLD, 0.16, y=1.55, z=0.02)


def key():
    """Hovers over its place."""
    with at(y=1.1):
        with at(y=0.44, turn_x=90):
            ring(YELLOW, 0.38, 0.13, sides=20)
        turned(YELLOW, (0, -0.98), (0.12, -0.98), (0.12, 0.1), (0, 0.1), edge=0.04)
        for y, height in ((-0.04, 0.12), (0.06, 0.1)):
            turned(GOLD, (0, y), (0.19, y), (0.19, y + height * 0.8), (0, y + height * 0.8), edge=0.03)
        for y, wide in ((-0.84, 0.42), (-0.58, 0.32)):
            plate(YELLOW, rectangle(wide, 0.16), 0.16, corner=0.03, x=wide / 2, y=y)


BOXES = {"S": 1.2, "M": 1.55, "L": 1.9, "XL": 2.3}
PLANKS = {"S": 0.8, "M": 1.3, "L": 1.9}

COMMON = {
    **{f"IceBox_{size}": partial(ice_box, wide) for size, wide in BOXES.items()},
    **{f"IcePlank_{size}": partial(ice_plank, wide) for size, wide in PLANKS.items()},
    **{f"PlankMetallic_{size}": partial(metal_plank, wide) for size, wide in PLANKS.items()},
    "Target_S": lambda: disc(0.6, TEAL),
    "Target_M": lambda: disc(0.78, BLUE),
    "Target_L": lambda: disc(0.95, RED),
    "Target_XL": lambda: disc(1.15, ORANGE, heart=RED),
    "Target_XXL": lambda: disc(1.35, VIOLET),
    "Tube_L": lambda: pipe(2, BLUE, BLUE_DARK),
    "Tube_XL": lambda: pipe(2.6, ORANGE, ORANGE_DARK),
    **{f"Shield_{metal}": partial(shield, metal) for metal in METALS},
    "CombatShield_Bronze": lambda: combat_shield("Bronze"),
    "CombatShield_Silver": lambda: combat_shield("Silver"),
    "CombatShield_Golden": lambda: combat_shield("Gold"),
    **{f"Vase_{colour}": recipe for colour, recipe in VASES.items()},
    "Column_00": lambda: column("#FFF8EC", CREAM_DARK),
    "Column_01": lambda: column(PINK_LIGHT, PINK, flutes=6, twist=60),
    "Column_02": lambda: ruin("#E9E4F4", STONE),
    "Tower": castle,
    "PiggyBank": piggy_bank,
    "WC": toilet,
    "Hourglass": hourglass,
    "Lamp": lamp,
    "Llama": llama,
    "Clock": alarm_clock,
    "MagicBall": magic_ball,
}
MODELS = {
    **{f"Targets/Common_{name}": recipe for name, recipe in COMMON.items()},
    "Targets/Stick": moving_stick,
    "Targets/Surprise_Goal": duck,
    "Targets/Surprise_KeyBox": gift,
    "Targets/Surprise_Key": key,
}

"""What a good level earns: chests to open and trophies to keep."""
from bench import *
from pirates import lid, skull
from targets import METALS


def chest(wood, dark, metal, jewel):
    """Closed; the lid turns about its hinge at the back."""
    box(wood, 2, 0.95, 1.4, 0.09, steps=2)
    for x in (-0.7, 0.7):
        box(metal, 0.26, 1, 1.5, 0.05, x=x)
    box(dark, 2.08, 0.14, 1.48, 0.04, y=0.84)
    with part("Lid", 0, 0.96, -0.68):
        with at(z=0.68, turn_z=90):
            turned(wood, (0, -1), (0.7, -1), (0.7, 1), (0, 1), section=lid(), edge=0.07)
            for x in (-0.7, 0.7):
                turned(metal, (0, x - 0.13), (0.755, x - 0.13), (0.755, x + 0.13), (0, x + 0.13), section=lid(),
                       edge=0.04, steps=1)
        plate(metal, rectangle(0.5, 0.5), 0.16, corner=0.12, y=0.02, z=1.42)
        with at(y=0.04, z=1.5):
            plate(jewel, star(5, 0.18, 0.1), 0.12, 0.03, corner=0.02)


# ---- trophies: a cup's foot, and what was won

def trophy(metal, figure):
    bright, dark = METALS[metal]
    turned(INK, (0, 0), (0.86, 0), (0.86, 0.2), (0.7, 0.24), (0.7, 0.56), (0, 0.56), edge=0.06)
    plate(bright, rectangle(0.66, 0.2), 0.1, corner=0.04, y=0.4, z=0.7)
    turned(bright, (0, 0.5), (0.56, 0.5), (0.5, 0.62), (0.16, 0.78), (0.16, 0.94), (0.44, 1.12), (0, 1.16), edge=0.04)
    with at(y=1.1):
        figure(bright, dark)


def won_face(size=1):
    with at(size=size):
        face(1.5)


def golden_phone(bright, dark):
    with at(y=0.86):
        plate(bright, soften(rectangle(1.16, 1.7), 0.24, 3, closed=True), 0.36, 0.09)
        plate(dark, soften(rectangle(0.94, 1.44), 0.16, 2, closed=True), 0.1, 0.03, z=0.17)
        with at(y=0.12, z=0.23):
            won_face()


def golden_diamond(bright, dark):
    with at(y=0.06):
        plate(bright, [(-0.62, 1.7), (0.62, 1.7), (1, 1.14), (0.12, 0), (-0.12, 0), (-1, 1.14)], 0.5, 0.14, corner=0.18)
        for x in both():
            plate(dark, [(x * 0.2, 1.52), (x * 0.55, 1.52), (x * 0.8, 1.2), (x * 0.3, 1.2)], 0.1, 0.03, z=0.24)
        with at(y=0.96, z=0.26):
            won_face(0.85)


def golden_safe(bright, dark):
    box(bright, 1.5, 1.5, 0.9, 0.12, y=0.02)
    with at(y=0.77, z=0.44):
        plate(dark, soften(rectangle(1.2, 1.2), 0.12, 2, closed=True), 0.1, 0.03)
        plate(bright, soften(rectangle(1.06, 1.06), 0.1, 2, closed=True), 0.12, 0.04, z=0.03)
        with at(y=0.14, z=0.1):
            won_face()


def golden_cook(bright, dark):
    """A cook's hat."""
    turned(bright, (0, 0.04), (0.56, 0.04), (0.54, 0.62), (0, 0.62), edge=0.06)
    ball(bright, 0.42, y=0.98)
    for _ in around(6, 0.42):
        ball(bright, 0.33, y=0.84)
    with at(y=0.36, z=0.55):
        won_face(0.7)


def golden_pirate(bright, dark):
    with at(y=0.86):
        with at(turn_x=90):
            turned(dark, (0, -0.14), (0.86, -0.14), (0.86, 0.14), bright, (0.72, 0.14), (0.72, 0.08), (0, 0.08),
                   sides=28, edge=0.05)
        with at(y=-0.06, z=0.12, size=1.15):
            skull(bright)


FIGURES = {
    "Bonus_Kitchen": golden_cook,
    "Bonus_Pirates": golden_pirate,
    "Boss_Phone": golden_phone,
    "Boss_Diamond": golden_diamond,
    "Boss_Safe": golden_safe,
}
MODELS = {
    "Chests/Wood": lambda: chest(WOOD, BARK, STEEL, WHITE),
    "Chests/Gold": lambda: chest(YELLOW, GOLD, RED, WHITE),
    **{f"Trophies/{kind}_{metal}": partial(trophy, metal, figure)
       for kind, figure in FIGURES.items() for metal in METALS},
}

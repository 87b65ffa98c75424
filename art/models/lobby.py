"""The lobby: a milk bar. Its counter stands at the origin, and its wall 4 behind that."""
from bench import *

WALL_Z, WIDTH = -4, 44
SHELVES = ((-3.9, 4.3), (3.9, 4.3), (-3.9, 7.1), (3.9, 7.1))       # x, and the height of the top
BULBS = [(x * 1.5, 10.45 - 0.55 * cos(x * pi / 8)) for x in range(-4, 5)]       # their halos are in the template


def room():
    with part("Floor", turns=True):
        box(CREAM, WIDTH, 0.5, 20, 0, y=-0.52, z=WALL_Z + 9.5)
    with part("Tiles", turns=True):
        for row in range(9):
            for column in range(-11 + row % 2, 11, 2):
                box("#FFB9A8", 1.98, 0.1, 1.98, 0, column * 2 + 1, -0.1, WALL_Z + row * 2 + 1)
    with part("Wall", turns=True):
        box("#B4F2F0", WIDTH, 20, 0.5, 0, z=WALL_Z - 0.28)
    with part("Stripes", turns=True):
        for i in range(-15, 17, 2):
            box("#E2FFFF", 1.3, 19.8, 0.1, 0, i * 1.3, 0.1, WALL_Z - 0.05)
    with part("Panels", turns=True):
        box(TEAL, WIDTH, 2.9, 0.3, 0, y=-0.1, z=WALL_Z)
        box(WHITE, WIDTH, 0.3, 0.6, 0.1, y=2.75, z=WALL_Z)
        box(TEAL_DARK, WIDTH, 0.55, 0.5, 0.08, y=-0.1, z=WALL_Z)
    with part("Fittings", turns=True), at(z=WALL_Z):
        window()
        for x, y in SHELVES:
            box(WOOD_PALE, 3.2, 0.24, 1.5, 0.08, x, y - 0.24, 0.7)
            for side in both():
                box(WOOD, 0.22, 0.5, 0.8, 0.06, x + side * 1.1, y - 0.7, 0.35)
        awning()
        tube(INK, 0.04, *[(x, y + 0.42, 0.6) for x, y in BULBS])
        for i, (x, y) in enumerate(BULBS):
            ball(TEAL_DARK, 0.12, x, y + 0.3, 0.6)
            ball((YELLOW, PINK, ORANGE)[i % 3], 0.26, x, y, 0.6, stretch=(1, 1.15, 1))
    with part("Rug", turns=True), at(z=3.2, size=(1.9, 1, 1)):
        turned(VIOLET, (0, -0.02), (1.7, -0.02), (1.7, 0.05), (1.45, 0.05), CREAM, (1.3, 0.05), VIOLET_LIGHT, (0, 0.05),
               edge=0)


def window():
    """Round, with the fair's big wheel outside."""
    with at(y=7.5):
        plate(BLUE_LIGHT, circle(1.75, 32), 0.1, 0, z=0.03)
        with at(turn_x=90):
            ring(WHITE, 1.8, 0.2, y=0.1)
        for x, y, radius in ((-0.95, 0.75, 0.3), (-0.6, 0.85, 0.4), (-0.22, 0.75, 0.28)):
            ball(WHITE, radius, x, y, 0.08, stretch=(1, 0.8, 0.2))
        with at(0.5, -0.35, 0.1):
            with at(turn_x=90):
                ring(RED, 0.75, 0.04)
            for i in range(6):
                with at(turn_z=i * 60):
                    tube(WHITE, 0.025, (0, 0.06, 0), (0, 0.72, 0))
                    ball((YELLOW, VIOLET)[i % 2], 0.15, y=0.75, z=0.04, stretch=(1, 1, 0.4))
            plate(RED_DARK, [(0, 0.1), (-0.3, -1.15), (0.3, -1.15)], 0.06, 0.01, z=0.06)


def awning():
    for i in range(-16, 17):
        with at(i * 1.3, 11.7, 1.2, turn_x=-22):
            round_end = [(0.645 * cos(a), -0.5 * sin(a)) for a in (pi * k / 8 for k in range(9))]
            plate((RED, CREAM)[i % 2], [(-0.645, 3.4), (0.645, 3.4), *round_end], 0.16, 0.05)


def counter():
    """Its top is at 2.6. Behind it lies a step for the barman."""
    with part("Body"):
        box(RED_DARK, 6.2, 0.35, 1.7, 0.08)
        box(RED, 6.4, 2.05, 1.9, 0.2, y=0.3, steps=2, cuts=[("y", 0.9), ("y", 1.6), ("y", 2.0)])
        box(WOOD, 4, 1.4, 1.7, 0.1, z=-2)
    with part("Top", turns=True):
        slab(CREAM, 7, 2.3, 0.32, 0.6, 0.12, y=2.28, steps=2)
        box(WHITE, 6.0, 0.1, 0.1, 0.03, y=1.22, z=0.96)
        with at(-1.5, 2.6, -0.55):      # a milk shake
            turned(ICE_LIGHT, (0, 0), (0.26, 0), (0.08, 0.14), (0.08, 0.22), PINK, (0.24, 0.4), (0.3, 0.9), (0, 0.9), edge=0.03)
            ball(WHITE, 0.26, y=0.95)
            ball(RED, 0.09, y=1.25)
            tube(BLUE, 0.03, (0.1, 0.9, 0), (0.26, 1.4, 0), (0.45, 1.48, 0), smooth=False)


def bulb():
    ball(YELLOW, 0.2, z=0.16, sides=18)
    with at(turn_x=90):
        turned(WHITE, (0, 0), (0.26, 0), (0.26, 0.1), (0, 0.1), edge=0.03, sides=20)


def garland():
    """Stands for the counter's lights in a picture."""
    tube(INK, 0.04, (-1.15, 1.75, 0), (0, 1.3, 0), (1.15, 1.75, 0))
    for x, y, turn in ((-0.7, 1.5, -28), (0, 1.3, 0), (0.7, 1.5, 28)):
        with at(x, y, turn_z=turn):
            turned(TEAL, (0, -0.3), (0.17, -0.3), (0.15, 0.05), (0, 0.05), edge=0.03)
            ball(YELLOW, 0.36, y=-0.62, stretch=(1, 1.15, 1), sides=24)
            with at(y=-0.62, z=0.34):
                face(0.7)


def counter_star():
    plate(YELLOW, star(5, 0.42, 0.23), 0.16, 0.05, corner=0.06)
    with at(y=0.02, z=0.08):
        face(0.5)


def red_ball():
    """About its middle."""
    ball(RED, 0.7, sides=24)
    for side in both():
        plate(WHITE, star(5, 0.3, 0.16), 0.12, 0.03, z=side * 0.66)
    ring(WHITE, 0.67, 0.06)


def sprout():
    turned(ORANGE_DARK, (0, 0), (0.45, 0), (0.6, 0.75), ORANGE, (0.7, 0.75), (0.7, 1), (0.52, 1), BARK_DARK, (0.5, 0.9),
           (0, 0.9), edge=0.04)
    tube(GREEN_DARK, 0.05, (0, 0.85, 0), (0, 1.35, 0))
    for side in both():
        ball(LEAF, 0.26, side * 0.26, 1.45, stretch=(1, 0.5, 0.4))


def empty_plate():
    turned(WHITE, (0, 0), (0.4, 0), (0.7, 0.16), (0.62, 0.18), ICE, (0.38, 0.08), (0, 0.08), edge=0.02)
    for x, z in ((-0.15, 0.1), (0.12, -0.1), (0.2, 0.16)):
        ball(WOOD, 0.06, x, 0.11, z)


MODELS = {
    "Lobby/Room": room,
    "Lobby/Counter": counter,
    "Lobby/Bulb": bulb,
    "Lobby/Garland": garland,
    "Lobby/Star": counter_star,
    "Lobby/Ball": red_ball,
    "Lobby/Sprout": sprout,
    "Lobby/Plate": empty_plate,
}

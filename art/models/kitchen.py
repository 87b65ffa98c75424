"""Targets for the kitchen levels: everything there is sweet, or wants to be."""
from bench import *
from targets import METALS


def cake():
    turned(CREAM, (0, 0), (1, 0), (1, 0.12), (0.7, 0.12), (0, 0.12), edge=0.05)
    turned(PINK, (0, 0.08), (0.86, 0.08), (0.86, 0.7), (0, 0.7), edge=0.1)
    turned(CREAM, (0, 0.65), (0.6, 0.65), (0.6, 1.24), (0, 1.24), edge=0.1)
    turned(PINK, (0, 1.18), (0.4, 1.18), (0.38, 1.5), (0, 1.5), edge=0.1)
    for _ in around(10, 0.8):
        ball(CREAM, 0.145, y=0.72)
    for _ in around(8, 0.5):
        ball(RED, 0.11, y=1.28)
    ball(RED, 0.17, y=1.62)
    tube(GREEN, 0.028, (0, 1.72, 0), (0.03, 1.88, 0), (0.11, 1.96, 0), steps=2)


def watermelon():
    with at(y=0.88, size=0.88):
        turned((GREEN, "#1F7F45", GREEN_DARK) * 8, (0, -1), (0.42, -0.9), (0.78, -0.62), (0.98, -0.2), (0.98, 0.2),
               (0.78, 0.62), (0.42, 0.9), (0, 0.97), sides=24, smooth=True, twist=lambda y: 6 * sin(6 * y))
    tube("#1F7F45", 0.05, (0, 1.7, 0), (0.03, 1.86, 0), (0.16, 1.95, 0))


def crown_of_leaves(radius, count=6):
    for _ in around(count, 0.05):
        with at(turn_x=78):
            plate(GREEN, [(-0.09, 0), (-0.16, radius * 0.55), (0, radius), (0.16, radius * 0.55), (0.09, 0)], 0.07,
                  0.02)
    tube(GREEN_DARK, 0.05, (0, -0.02, 0), (0.02, 0.18, 0), (0.1, 0.3, 0), steps=2)


def berry(colour, bright, size=1, sides=8):
    """Many little balls around a big one."""
    with at(size=size):
        ball(colour, 0.72, y=0.84, stretch=(0.9, 1.08, 0.9), sides=12)
        for y, radius, count in ((0.3, 0.42, 6), (0.62, 0.64, 9), (1.0, 0.68, 9), (1.36, 0.5, 7)):
            for i in around(count, radius, start=y * 90):
                ball((colour, bright)[i % 2], 0.24, y=y, sides=sides)
        with at(y=1.55):
            crown_of_leaves(0.6)


def raspberries():
    with at(-0.5, z=-0.1, turn_z=8):
        berry("#E8386D", PINK, 0.86)
    with at(0.52, z=0.2, turn_z=-10):
        berry("#E8386D", PINK, 0.66, sides=6)


def strawberry():
    turned(RED, (0, 0), (0.24, 0.05), (0.56, 0.5), (0.82, 1.05), (0.8, 1.4), (0.5, 1.66), (0, 1.7), smooth=True)
    for y, radius, count in ((0.42, 0.49, 5), (0.82, 0.73, 7), (1.24, 0.84, 8)):
        for _ in around(count, radius, start=y * 120):
            ball(YELLOW, 0.055, y=y, stretch=(1, 1.5, 0.6), sides=6)
    with at(y=1.66):
        crown_of_leaves(0.74, 7)
    with at(y=1.02, z=0.83, turn_x=6):
        face(1.2)


def pepper(colour, dark):
    turned(colour, (0, 0.06), (0.4, 0), (0.6, 0.3), (0.72, 0.9), (0.78, 1.35), (0.56, 1.66), (0.2, 1.58), (0, 1.56),
           section=wavy(4, 0.09, 24), smooth=True)
    turned(GREEN_DARK, (0, 1.5), (0.26, 1.52), (0.14, 1.66), (0.1, 1.9), (0.16, 2.02), (0, 2.02), edge=0.04)
    with at(y=1.0, z=0.77):
        face(1.2, dark)


def wrapped_candy(colour, stripe):
    """Stands on one end of its wrapper."""
    turned((colour, stripe) * 6, (0, 0.42), (0.46, 0.5), (0.7, 0.8), (0.74, 1.1), (0.7, 1.4), (0.46, 1.7), (0, 1.78),
           sides=24, smooth=True, twist=50)
    for y, turn in ((0.5, 180), (1.7, 0)):
        with at(y=y, turn_x=turn):
            turned(colour, (0, -0.1), (0.14, -0.05), (0.46, 0.44), (0.4, 0.5), (0, 0.2), section=wavy(7, 0.12, 28),
                   edge=0)


def candy_cane():
    """A stick bent at its top; the stripes are rings of their own."""
    with at(x=-0.28):
        path = [(0, 0.1, 0), (0, 0.5, 0), (0, 0.9, 0), (0, 1.3, 0), (0.1, 1.75, 0), (0.42, 1.95, 0), (0.76, 1.78, 0),
                (0.84, 1.42, 0)]
        tube(WHITE, 0.19, *path, sides=12)
        for (x, y, _), turn in zip(path[:7], (22, 22, 22, 12, -18, -68, -112)):
            with at(x, y + 0.06, turn_z=turn):
                turned(RED, (0.12, -0.07), (0.215, -0.07), (0.215, 0.07), (0.12, 0.07), edge=0, sides=14)
        with at(0.04, 0.62, 0.2):
            bow(GREEN, GREEN_DARK, 0.62)


def gumdrop():
    turned(GREEN, (0, 0), (0.78, 0), (0.74, 0.9), (0.5, 1.5), (0.2, 1.72), (0, 1.74), edge=0.16)
    for y, radius, count in ((0.25, 0.78, 8), (1.2, 0.61, 6), (1.56, 0.38, 4)):
        for _ in around(count, radius, start=y * 100):
            box(WHITE, 0.09, 0.09, 0.09, 0.02, y=y)
    with at(y=0.8, z=0.74):
        face(1.5)


def gummy_bear(colour, bright):
    ball(colour, 0.56, y=0.72, stretch=(1, 1.05, 0.8))
    ball(bright, 0.36, y=0.7, z=0.2, stretch=(1, 1.05, 0.8))
    ball(colour, 0.46, y=1.52, stretch=(1.05, 0.95, 0.9))
    ball(bright, 0.2, y=1.42, z=0.36, stretch=(1.1, 0.8, 0.8))
    ball(INK, 0.07, y=1.5, z=0.52, stretch=(1.3, 0.9, 0.7))
    for side in both():
        ball(colour, 0.19, side * 0.34, 1.9, stretch=(1, 1, 0.7))
        ball(INK, 0.06, side * 0.19, 1.62, 0.37, stretch=(1, 1.3, 0.6))
        tube(colour, 0.19, (side * 0.4, 1.0, 0.14), (side * 0.62, 0.78, 0.36), smooth=False)
        tube(colour, 0.23, (side * 0.3, 0.3, 0.1), (side * 0.36, 0.23, 0.42), smooth=False)


def pan(metal):
    """Balances on its handle, breakfast inside."""
    bright, dark = METALS[metal]
    with part("Stand"):
        turned(CREAM, (0, 0), (0.42, 0), (0.42, 0.13), (0.2, 0.2), (0.2, 0.3), (0, 0.3), edge=0.05)
    tube(RED, 0.12, (0, 0.24, 0), (0, 0.5, 0), smooth=False, sides=10)
    with at(y=1.4, turn_x=90):
        turned(dark, (0, -0.16), (0.7, -0.16), (0.84, 0.16), bright, (0.76, 0.16), (0.66, -0.04), (0, -0.04), sides=28,
               edge=0.04, steps=1)
    with at(y=1.4, z=0.02):
        plate(WHITE, curve([(0.5, 0.06), (0.34, 0.42), (-0.08, 0.4), (-0.42, 0.3), (-0.48, -0.08), (-0.26, -0.42),
                            (0.14, -0.36), (0.42, -0.32)], 2, closed=True), 0.14)
        ball(YELLOW, 0.24, z=0.06, stretch=(1, 1, 0.6))
    with at(y=1.44, z=0.2):
        face(0.62)


MODELS = {f"Targets/Kitchen_{name}": recipe for name, recipe in {
    "Bear_Blue": lambda: gummy_bear(BLUE, BLUE_LIGHT),
    "Bear_Red": lambda: gummy_bear(RED, "#FF8A8A"),
    "Bear_Yellow": lambda: gummy_bear(YELLOW, "#FFE38A"),
    "Blackberry": lambda: berry("#57489A", VIOLET),
    "Cake": cake,
    "Candy_00": lambda: wrapped_candy(RED, CREAM),
    "Candy_01": candy_cane,
    "Candy_02": gumdrop,
    "Pan_Bronze": lambda: pan("Bronze"),
    "Pan_Gold": lambda: pan("Gold"),
    "Pan_Silver": lambda: pan("Silver"),
    "Pepper_00": lambda: pepper(RED, "#7A1F3D"),
    "Pepper_01": lambda: pepper(YELLOW, BARK_DARK),
    "Pepper_02": lambda: pepper(GREEN, "#14563A"),
    "Raspberries": raspberries,
    "Strawberry": strawberry,
    "Watermelon": watermelon,
}.items()}

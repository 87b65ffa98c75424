"""Toys to grind. The foot is at 0, the limit line at 2 (of quick ones at 3), the tip at 4.

Above the line a toy is one plain round shape: it will be ground away. Its character sits below.
One solid runs through the line, so that a cut there is one clean disc.
"""
from bench import *


def marked(colour, mark, sides, marks, *points, pointed=False):
    """A piece of a profile with patches of another colour: (first side, how many, from height, to height)."""
    def colours(below, above):
        row = [colour] * sides
        for side, count, low, high in marks:
            if low <= below and above <= high:
                starts, ends = pointed and below == low, pointed and above == high and below > low
                row[side:side + count] = [(colour, mark) if starts else (mark, colour) if ends else mark] * count
        return tuple(row)

    low, high = points[0][1], points[-1][1]
    heights = sorted({y for _, y in points} | {y for patch in marks for y in patch[2:] if low < y < high})
    yield points[0]
    for below, above in zip(heights, heights[1:]):
        a, b = next((a, b) for a, b in zip(points, points[1:]) if a[1] < above <= b[1])
        yield colours(below, above)
        yield a[0] + (b[0] - a[0]) * (above - a[1]) / (b[1] - a[1]), above


# Patches on a bark of 28 sides with a groove at every fourth.
CRACKS = ((0, 1, 1.3, 2), (0, 1, 2.9, 3.4), (4, 1, 2, 2.9), (8, 1, 2.4, 3.15), (12, 1, 2.9, 3.4), (12, 1, 1.3, 2.4),
          (16, 1, 2.4, 3.4), (20, 1, 2, 2.4), (20, 1, 3.15, 3.4), (24, 1, 2, 3.15))
BIRCH = ((1, 4, 2.2, 2.28), (8, 3, 2.55, 2.62), (14, 5, 2.2, 2.28), (3, 3, 2.9, 2.98), (11, 4, 3.1, 3.18),
         (16, 4, 2.9, 2.98), (5, 4, 3.26, 3.34), (18, 2, 2.55, 2.62))


def branch(bark, grip, stripe, guest, marks=(BARK_DARK, 28, CRACKS), section=grooved(7)):
    """Bark with a painted grip, and someone who lives there. Its end is peeled: pale wood shows from the first touch."""
    line = (0.47, 1.3), (0.5, 2), (0.46, 2.9), (0.48, 3.4)
    torn = ((bark, WOOD_PALE),) * marks[1]
    turned(bark, (0, 1.3), *marked(bark, *marks, *line, pointed=marks[2] is CRACKS),
           torn, (0.47, 3.56), WOOD_PALE, (0.38, 4), (0.14, 4), YEAR_RING, (0, 4),
           section=section, twist=9, edge=0.06)
    turned(grip, (0, 0), (0.52, 0), (0.5, 0.5), (0.52, 1.45), (0, 1.45), edge=0.1)
    for y in (0.28, 0.82):
        band(stripe, 0.51, y, 0.26)
    guest()


def leaves():
    with at(-0.34, 1.0, 0.34, turn_z=46, turn_x=14):
        leaf(size=0.8)    # any longer or higher, and the wheel would reach it before the cone is long
    with at(-0.16, 1.05, 0.5, turn_z=8, turn_x=20):
        leaf("#A2EC86", 0.6)


def mushrooms():
    for x, y, size in ((-0.42, 1.5, 1), (-0.12, 1.42, 0.7)):
        with at(x, y, 0.44, turn_z=-0.4 * x * 60, turn_x=16, size=size):
            turned(CREAM, (0, -0.1), (0.07, -0.1), (0.09, 0.2), (0, 0.2), edge=0)
            turned(RED, (0, 0.14), (0.23, 0.14), (0.2, 0.28), (0.1, 0.38), (0, 0.4), edge=0.05)
            for spot in around(3, 0.17, start=30):
                ball(WHITE, 0.05, y=0.27)


def ladybird():
    with at(0.12, 1.66, 0.47, turn_z=-35):
        ball(INK, 0.12, y=0.17, z=0.03)
        ball(RED, 0.2, stretch=(0.95, 1.1, 0.75))
        for x, y in ((-0.09, 0.06), (0.09, 0.06), (-0.08, -0.1), (0.08, -0.1)):
            ball(INK, 0.05, x, y, 0.12, stretch=(1, 1, 0.5))


def owl():
    """Two eyes in a knothole."""
    with at(y=1.66, z=0.45):
        with at(turn_x=90):
            turned(BARK_DARK, (0, 0), (0.3, 0), (0.3, 0.1), INK, (0.23, 0.1), (0.23, 0.06), (0, 0.06), edge=0.04)
        for side in both():
            ball(YELLOW, 0.1, side * 0.1, 0, 0.06, stretch=(1, 1, 0.5))
            ball(INK, 0.045, side * 0.09, 0, 0.11, stretch=(1, 1, 0.5))


def snail():
    with at(-0.04, 1.62, 0.5, turn_z=-12):
        tube(PINK_LIGHT, 0.07, (-0.2, -0.1, 0), (0.1, -0.12, 0.02), (0.26, -0.02, 0.02), (0.27, 0.12, 0.02))
        with at(turn_x=90):
            turned(VIOLET, (0, -0.06), (0.2, -0.06), (0.2, 0.1), YELLOW, (0.11, 0.13), (0.11, 0.17), (0, 0.17),
                   edge=0.04)


def birds():
    """A birch has dark eyes of its own, and a bird."""
    for angle in (-60, 75, 190):
        with at(turn_y=angle):
            plate(INK, curve([(-0.15, 0), (0, 0.05), (0.15, 0), (0, -0.05)], 2, closed=True), 0.06, 0.01, y=1.72,
                  z=0.48)
    with at(0.02, 1.62, 0.52):
        ball(BLUE, 0.2, stretch=(1.1, 0.95, 0.9))
        ball(BLUE, 0.13, 0.1, 0.2, 0.04)
        plate(YELLOW, [(0.18, 0.24), (0.33, 0.19), (0.18, 0.14)], 0.08, 0.02, z=0.06)
        ball(INK, 0.035, 0.13, 0.23, 0.16)
        plate("#2B86DB", [(-0.1, 0.1), (-0.46, 0.2), (-0.42, 0.02), (-0.1, -0.08)], 0.08, 0.02)


def bat():
    turned(RED, (0, 0), (0.38, 0, 0.1), (0.38, 0.24, 0.1), (0.24, 0.3), (0.27, 1), (0.33, 1.8), (0, 1.8))
    for i in range(5):
        ring(RED_DARK, 0.245 + 0.012 * i, 0.035, 0.5 + 0.25 * i)
    turned(WOOD_PALE, (0, 1.7), (0.31, 1.72), (0.35, 2.1), (0.46, 2.7), (0.51, 2.95), RED, (0.54, 3.15),
           WOOD_PALE, (0.55, 3.6), (0.46, 3.87),
           (0.27, 3.97), (0, 4), smooth=True)


def candle():
    """A candle stick whose cup runs over with wax."""
    turned(VIOLET, (0, 0), (0.62, 0), (0.62, 0.2), (0.28, 0.36), (0.24, 0.75), (0.52, 1.1), (0.56, 1.6), (0.3, 1.6),
           (0, 1.5))
    with at(0.52, 0.62, turn_x=90):
        ring(VIOLET, 0.2, 0.075)
    turned(CREAM, (0, 1.4), (0.44, 1.4), (0.44, 3.72), (0, 3.66), edge=0.1)
    for i in around(5, 0.52, start=55):
        drop = (0.5, 0.28, 0.42, 0.3, 0.36)[i]
        tube(CREAM, 0.11, (0, 1.62, -0.1), (0, 1.6, 0.04), (0, 1.6 - drop, 0.03), taper=[0.9, 0.9, 1.15], smooth=False)
    turned(ORANGE, (0, 3.6), (0.07, 3.68), (0.11, 3.78), (0.05, 3.92), (0, 4), edge=0)


def rocket(nose, body="#F4F6FF", fins=RED, window=BLUE_LIGHT, count=4):
    turned(body, (0, 0.35), (0.34, 0.35), (0.5, 1.2), (0.52, 1.98), nose, (0.52, 2.3), (0.48, 2.8), (0.36, 3.35),
           (0.19, 3.8), (0.08, 3.95), (0, 4), edge=0.1)
    band(fins, 0.51, 1.7, 0.17, 0.05)
    for _ in around(count, start=45 if count == 4 else -90):
        with at(turn_y=-90):
            plate(fins, [(0.36, 1.2), (0.5, 1.15), (0.78, 0.62), (0.76, 0.02), (0.5, 0.3), (0.3, 0.45)], 0.16,
                  corner=0.07)
    turned(INK, (0, 0), (0.28, 0), (0.2, 0.4), (0, 0.4), edge=0.05)
    with at(y=1.22, z=0.45, turn_x=90):
        turned(YELLOW, (0, 0), (0.23, 0), (0.23, 0.1), window, (0.15, 0.1), (0.15, 0.13), (0, 0.13), edge=0.03)


def gnome():
    turned(GREEN_DARK, (0, 0), (0.56, 0), (0.58, 0.5), (0.46, 1.1), (0, 1.2), edge=0.14)
    band(INK, 0.575, 0.48, 0.19)
    plate(YELLOW, rectangle(0.26, 0.24), 0.1, y=0.575, z=0.62)
    ball(SKIN, 0.46, y=1.45)
    with at(y=1.13, z=0.19, size=(1, 1, 0.72)):
        turned(CREAM, (0, -0.5), (0.2, -0.38), (0.43, 0.05), (0.46, 0.3), (0.3, 0.42), (0, 0.4), edge=0.1)
    ball(CHEEK, 0.12, y=1.5, z=0.5)
    with at(y=1.66, z=0.415):
        eyes()
    band(CREAM, 0.5, 1.78, 0.2, 0.07)
    turned(RED, (0, 1.78), (0.34, 1.8), (0.5, 1.88), (0.5, 2), (0.37, 2.8), (0.24, 3.4), (0.13, 3.86), (0, 4),
           edge=0.08)


def lollipop():
    """The stick and its bow stay, the sweet goes."""
    turned((RED, WHITE, RED, WHITE), (0, 0), (0.17, 0), (0.17, 0.35), (0.17, 0.7), (0.17, 1.05), (0.17, 1.4),
           (0.17, 1.7), (0, 1.7), twist=140, sides=12, edge=0.05)
    with at(y=1.32, z=0.2):
        for side in both():
            with at(side * 0.12, -0.16, turn_z=side * 20):
                plate(TEAL, [(-0.09, 0.1), (0.09, 0.1), (0.13, -0.42), (0, -0.33), (-0.13, -0.42)], 0.09, 0.03)
        bow(TEAL, TEAL_DARK, 0.6)
    turned((PINK, PINK, PINK, WHITE) * 3, (0, 1.66), (0.32, 1.7), (0.49, 1.92), (0.57, 2.3), (0.58, 2.8), (0.58, 3.3),
           (0.48, 3.76), (0.28, 3.95), (0, 4), sides=24, twist=80, smooth=True)


def pencil():
    turned(PINK, (0, 0), (0.42, 0, 0.2), (0.42, 0.55), (0, 0.55))
    turned(STEEL, (0, 0.45), (0.48, 0.45), (0.48, 1.02), (0, 1.02), edge=0.03)
    for y in (0.6, 0.84):
        ring(STEEL_DARK, 0.48, 0.035, y)
    turned(RED, (0, 0.95), (0.52, 0.95), (0.52, 1.97), (YELLOW, YELLOW, GOLD, GOLD) * 3, (0.52, 3.9), WOOD_PALE, (0.2, 3.94), INK, (0.17, 4),
           (0, 4), section=polygon(6, 1.08), edge=0.04)


def plunger():
    turned(RED, (0, 0.2), (0.5, 0.12), (0.64, 0), (0.72, 0.05), (0.68, 0.5), (0.54, 0.95), (0.36, 1.2), (0.36, 1.6),
           (0, 1.62))
    ring(RED_DARK, 0.69, 0.07, 0.1)
    ring(RED_DARK, 0.36, 0.065, 1.48)
    turned(CREAM, (0, 1.5), (0.28, 1.5), (0.3, 1.95), WOOD, (0.31, 2.2), (0.34, 3), (0.46, 3.45), CREAM, (0.46, 3.6), WOOD, (0.46, 3.75),
           (0.3, 3.96), (0, 4), edge=0.1)


def cactus():
    turned(ORANGE, (0, 0), (0.42, 0), (0.5, 0.8), (0, 0.85), edge=0.08)
    turned(ORANGE_DARK, (0, 0.72), (0.62, 0.72), (0.62, 1.08), (0.5, 1.08), BARK_DARK, (0.46, 1.02), (0, 1.02))
    with at(y=0.46, z=0.455):
        face()
    turned((GREEN, "#47AE5A", GREEN) * 8, (0, 0.95), (0.4, 0.95), (0.47, 1.6), (0.5, 2.4), (0.47, 3.1), (0.36, 3.7), (0.18, 3.92), (0, 3.96),
           section=wavy(8, 0.06, 24), smooth=True)
    tube(GREEN, 0.13, (0.35, 1.3, 0), (0.74, 1.34, 0), (0.78, 1.8, 0))
    tube(GREEN, 0.12, (-0.35, 1.42, 0), (-0.7, 1.46, 0), (-0.74, 1.84, 0))
    for _ in around(5, 0.11):
        ball(PINK, 0.09, y=3.91)
    ball(YELLOW, 0.07, y=3.93)


def battery():
    turned(INK, (0, 0), (0.55, 0), (0.55, 1.97), ORANGE, (0.55, 3.72), (0, 3.72), edge=0.09)
    band("#4A4166", 0.545, 0.1, 0.13, 0.03)
    with at(y=1.05, z=0.55, size=0.92):
        plate(YELLOW, [(0.1, 0.62), (-0.26, -0.08), (-0.03, -0.08), (-0.12, -0.62), (0.27, 0.14), (0.03, 0.14)], 0.12,
              0.03)
    turned(CREAM, (0, 3.65), (0.24, 3.65), (0.24, 4), (0, 4))


def chicken_leg():
    turned(CREAM, (0, 0.2), (0.18, 0.3), (0.17, 1.4), (0, 1.4))
    for side in both():
        ball(CREAM, 0.26, side * 0.2, 0.26)
    turned(RED, (0, 1.02), (0.3, 1.02), (0.25, 1.42), (0, 1.42), edge=0.05)
    for _ in around(8, 0.27):
        ball(WHITE, 0.1, y=1.04)
    turned("#E08A3C", (0, 1.3), (0.2, 1.34), (0.36, 1.65), (0.48, 2), (0.57, 2.5), (0.59, 3.1), (0.49, 3.65),
           (0.26, 3.93), (0, 4), smooth=True)


def bolt():
    turned(YELLOW, (0, 0), (0.66, 0), (0.66, 0.72), (0, 0.72), section=polygon(6, 1.08), edge=0.09)
    turned(GOLD, (0, 0.68), (0.66, 0.68), (0.66, 0.86), (0, 0.86), edge=0.05)
    thread = [(radius, 2.12 + 0.3 * i + rise) for i in range(6) for rise, radius in ((0, 0.42), (0.13, 0.5))]
    turned(YELLOW, (0, 0.8), (0.42, 0.8), (0.42, 1.96), STEEL, *thread, (0.42, 3.92), (0.36, 4), (0, 4), edge=0.03,
           steps=1)


def bomb():
    turned("#57489A", (0, 0.5), (0.3, 0.5), (0.56, 1.1), (0.58, 2), (0.55, 2.7), (0.44, 3.4), (0.24, 3.85), (0, 4),
           edge=0.1)
    for _ in around(4, start=45):
        with at(turn_y=-90):
            plate(RED, [(0.2, 1.1), (0.42, 1), (0.74, 0.5), (0.74, -0.05), (0.2, 0.3)], 0.14, corner=0.06)
    turned(YELLOW, (0, 0.1), (0.34, 0.1), (0.34, 0.34), (0.26, 0.6), (0, 0.6), edge=0.05)
    with at(y=1.46, z=0.56):
        for side in both():
            ball(WHITE, 0.16, side * 0.19, stretch=(1, 1.1, 0.5))
            ball(INK, 0.075, side * 0.15, -0.01, 0.07, stretch=(1, 1.2, 0.5))
            with at(side * 0.2, 0.18, 0.06, turn_z=side * 22):
                plate(YELLOW, rectangle(0.34, 0.09), 0.1, corner=0.03)


def bone():
    """A treat that sticks out of the dog's bowl."""
    turned(RED, (0, 0), (0.74, 0), (0.8, 0.16), (0.62, 1.02), (0.5, 1.02), (0.44, 0.8), (0, 0.8), edge=0.07)
    band(CREAM, 0.66, 0.84, 0.16, 0.05)
    with at(y=0.46, z=0.7, turn_x=-12):
        ball(CREAM, 0.14, stretch=(1.1, 0.9, 0.4))
        for x, y in ((-0.2, 0.12), (-0.07, 0.2), (0.07, 0.2), (0.2, 0.12)):
            ball(CREAM, 0.065, x, y, stretch=(1, 1.2, 0.5))
    turned(CREAM, (0, 0.6), (0.36, 0.6), (0.36, 1.6), (0.37, 2.4), (0.44, 3.3), (0.36, 3.7), (0, 3.76), smooth=True)
    for side in both():
        ball(CREAM, 0.35, side * 0.27, 3.65)


def crystal():
    """Grows out of a stone, with small ones around it."""
    turned(STEEL_DARK, (0, 0), (0.62, 0), (0.74, 0.3), (0.55, 0.62), (0, 0.7), sides=7, edge=0.06, steps=1)
    turned(("#B79CFF", "#D3C2FF", "#A587F5") * 2, (0, 0.4), (0.4, 0.4), (0.52, 1.4), (0.52, 3.2), (0, 4), sides=6,
           edge=0)
    for i in around(5, 0.42, start=20):
        with at(y=0.4, turn_x=24 + 8 * (i % 2)):
            tall = (1.1, 0.7, 1.2, 0.8, 0.95)[i]
            turned((PINK, BLUE_LIGHT)[i % 2], (0, -0.2), (0.14, -0.2), (0.2, tall * 0.7), (0, tall), sides=6, edge=0)


def statuette():
    """A golden award."""
    turned(INK, (0, 0), (0.62, 0), (0.62, 0.16), (0.5, 0.2), (0.5, 0.6), (0, 0.6), edge=0.05)
    plate(YELLOW, rectangle(0.5, 0.22), 0.1, x=0, y=0.4, z=0.5)
    turned(GOLD, (0, 0.55), (0.4, 0.55), (0.4, 0.72), (0, 0.72), edge=0.05)
    turned(YELLOW, (0, 0.65), (0.26, 0.68), (0.25, 1.1), (0.31, 1.6), (0.33, 2), (0.48, 2.55), (0.46, 2.85),
           (0.22, 3.1), (0.26, 3.3), (0.33, 3.55), (0.24, 3.9), (0, 4), smooth=True)
    for side in both():
        tube(YELLOW, 0.1, (side * 0.27, 1.78, 0.12), (side * 0.4, 1.5, 0.22), (side * 0.08, 1.36, 0.42))
    with at(y=1.36, z=0.44):
        plate(GOLD, star(5, 0.27, 0.15), 0.14, corner=0.03)


def bowling_pin():
    turned(WHITE, (0, 0), (0.36, 0), (0.46, 0.3), (0.58, 0.9), (0.58, 1.3), (0.5, 1.7), RED, (0.46, 1.95), WHITE,
           (0.42, 2.2), (0.35, 2.7), (0.38, 3.2), (0.41, 3.5), (0.33, 3.85), (0.17, 3.97), (0, 4), smooth=True)
    band(RED, 0.505, 1.48, 0.13, 0.03)
    with at(y=1.06, z=0.57):
        face()
    for side in both():
        ball(PINK, 0.07, side * 0.31, 0.93, 0.48, stretch=(1, 0.7, 0.5))


def spyglass():
    turned(INK, (0, 0), (0.3, 0), (0.3, 0.14), YELLOW, (0.3, 0.2), (0.24, 0.3), (0.24, 0.7), (0, 0.7), edge=0.04)
    turned(GOLD, (0, 0.6), (0.36, 0.6), (0.36, 0.78), RED, (0.32, 0.8), (0.32, 1.3), (0, 1.3), edge=0.04)
    turned(GOLD, (0, 1.24), (0.46, 1.24), (0.46, 1.42), YELLOW, (0.42, 1.44), (0.42, 1.8), (0, 1.8), edge=0.04)
    turned(WOOD, (0, 1.7), (0.5, 1.7), (0.53, 2.7), GOLD, (0.535, 2.86), WOOD, (0.56, 3.7), GOLD, (0.59, 3.72), (0.59, 4), (0.46, 4), ICE, (0.46, 3.95),
           (0, 3.95), edge=0.03)


def flashlight():
    turned(RED, (0, 0), (0.4, 0), (0.4, 1.7), (0, 1.7))
    for y in (0.16, 0.4):
        band(RED_DARK, 0.4, y, 0.14, 0.05)
    box(CREAM, 0.26, 0.5, 0.16, 0.06, y=0.85, z=0.39)
    box(TEAL, 0.16, 0.2, 0.16, 0.05, y=1.06, z=0.44)
    turned(INK, (0, 1.5), (0.47, 1.5), (0.47, 1.72), (0, 1.72), edge=0.04)
    turned(YELLOW, (0, 1.6), (0.4, 1.65), (0.44, 2), (0.6, 2.8), (0.6, 4), STEEL, (0.5, 4), WHITE, (0.48, 3.95),
           (0, 3.95), edge=0.05)


def leaning_tower():
    """A cut through it must be round, so it is the lawn that leans."""
    with at(y=0.07, turn_z=7):
        turned(GREEN, (0, -0.06), (0.78, 0.03), (0.74, 0.2), (0, 0.2), edge=0.05)
    windows = [(side, 1, low, low + 0.34) for side in range(0, 20, 2) for low in (2.2, 2.8, 3.48)]
    turned(CREAM, (0, 0.08), (0.53, 0.08), *marked(CREAM, "#B98A5E", 20, windows, (0.53, 2), (0.5, 3.3)),
           CREAM, *marked(CREAM, "#B98A5E", 20, windows, (0.42, 3.34), (0.42, 4)), CREAM, (0, 4), edge=0.05)
    for y in (0.72, 1.34, 1.8):
        band(CREAM_DARK, 0.52, y, 0.1, 0.06)
    for y in (0.34, 0.96, 1.53):
        for i in around(8, 0.5):
            plate("#B98A5E", [(-0.09, -0.1), (0.09, -0.1), (0.09, 0.12), (0, 0.2), (-0.09, 0.12)]
                  if y < 1.5 else rectangle(0.16, 0.18), 0.1, 0, y=y + 0.05)


def spinning_top():
    turned(STEEL, (0, 0), (0.08, 0.06), (0.12, 0.3), (0, 0.3), edge=0.03)
    turned(RED, (0, 0.15), (0.16, 0.2), YELLOW, (0.58, 0.6), TEAL, (0.84, 0.92), CREAM, (0.84, 1.16), VIOLET,
           (0.62, 1.42), RED, (0.42, 1.6), (0, 1.62), edge=0.05, sides=24)
    turned(GREEN, (0, 1.5), (0.3, 1.5), (0.36, 2), (0.4, 2.5), YELLOW, (0.42, 2.8), GREEN, (0.5, 3.4), (0.48, 3.75),
           (0.28, 3.97), (0, 4),
           smooth=True)


def baluster():
    """From a fine staircase."""
    box(VIOLET, 1.04, 0.46, 1.04, 0.07)
    turned(YELLOW, (0, 0.4), (0.48, 0.4), (0.48, 0.56), (0, 0.56), edge=0.06)
    turned(VIOLET, (0, 0.5), (0.2, 0.5), (0.5, 0.95), (0.54, 1.2), (0.4, 1.55), (0.3, 1.72), (0, 1.75), smooth=True)
    turned(YELLOW, (0, 1.62), (0.46, 1.62), (0.46, 1.78), (0, 1.78), edge=0.06)
    turned(WHITE, (0, 1.7), (0.4, 1.7), (0.42, 2.3), (0.5, 3.1), (0.5, 3.7), (0.34, 3.95), (0, 4), edge=0.12)


def broom():
    turned((YELLOW, GOLD) * 7, (0, 0), (0.8, 0), (0.74, 0.4), (0.5, 0.95), (0.4, 1.2), (0, 1.2), sides=28, edge=0.05,
           steps=1)
    for y, radius in ((0.66, 0.62), (0.98, 0.47)):
        ring(RED, radius, 0.055, y)
    turned(RED, (0, 1.1), (0.46, 1.1), (0.46, 1.44), (0, 1.44), edge=0.06)
    turned((TEAL, TEAL, TEAL, TEAL, CREAM) * 2, (0, 1.3), (0.36, 1.36), (0.4, 2), *((0.4, 2 + 0.27 * i) for i in range(1, 6)),
           (0.41, 3.6), (0.3, 3.92), (0, 4), twist=70, edge=0.12)


def extinguisher():
    turned(INK, (0, 0), (0.56, 0), (0.56, 0.2), (0, 0.2), edge=0.05)
    turned(RED, (0, 0.1), (0.54, 0.1), (0.54, 3.1), (0.42, 3.45), (0.2, 3.6), (0.18, 3.75), (0, 3.75), edge=0.12)
    band(YELLOW, 0.53, 1.66, 0.14, 0.04)
    plate(CREAM, rectangle(0.5, 0.66), 0.1, corner=0.08, y=1.05, z=0.52)
    with at(y=0.88, z=0.58):
        plate(ORANGE, curve([(-0.15, 0.1), (-0.08, 0), (0.08, 0), (0.15, 0.1), (0.1, 0.26), (0.01, 0.42),
                             (-0.07, 0.26)], 2, closed=True), 0.08, 0.02)
    tube(INK, 0.08, (0.5, 1.5, 0), (0.74, 1.4, 0), (0.72, 0.95, 0), (0.64, 0.6, 0))
    turned(INK, (0, 3.66), (0.2, 3.66), (0.2, 3.86), (0, 3.86), edge=0.04)
    box(YELLOW, 0.52, 0.12, 0.18, 0.04, x=0.08, y=3.88)


def lipstick():
    turned(INK, (0, 0), (0.58, 0), (0.58, 1.05), (0, 1.05))
    turned(YELLOW, (0, 1), (0.6, 1), (0.6, 1.2), (0.5, 1.22), (0.5, 1.72), (0, 1.72), edge=0.04)
    with at(y=0.52, z=0.57):
        plate(PINK, curve([(0, -0.24), (0.26, 0.04), (0.15, 0.22), (0, 0.12), (-0.15, 0.22), (-0.26, 0.04)], 2,
                          closed=True), 0.1, 0.03)
    turned("#F0386B", (0, 1.6), (0.42, 1.6), (0.44, 2), (0.44, 3.2), (0.36, 3.7), (0.18, 3.95), (0, 4), edge=0.1)


def banana():
    """Half peeled; the peel hangs down."""
    turned(BARK_DARK, (0, 0), (0.13, 0), YELLOW, (0.14, 0.14), (0.42, 0.55), (0.5, 1.1), (0.47, 1.5), (0, 1.5),
           edge=0.06)
    for i in around(4, 0.38, start=45):
        with at(y=1.42):
            tube(YELLOW, 0.19, (0, 0, -0.05), (0, 0.14, 0.2), (0, -0.06, 0.42), (0, -0.5, 0.48),
                 taper=[0.8, 1, 1, 0.35], sides=8)
    with at(y=0.92, z=0.46):
        face()
    turned("#FFF0B8", (0, 1.3), (0.38, 1.35), (0.46, 2), (0.46, 3), (0.38, 3.6), (0.2, 3.94), (0, 4), smooth=True)


def marshmallow():
    turned(WOOD, (0, 0), (0.12, 0), (0.12, 1), (0, 1), edge=0.05)
    turned(PINK, (0, 0.75), (0.6, 0.75), (0.6, 1.72), (0, 1.72), edge=0.2)
    with at(y=1.28, z=0.585):
        face()
    for side in both():
        ball("#FF6F9F", 0.08, side * 0.33, 1.14, 0.5, stretch=(1, 0.7, 0.4))
    turned(("#FFF8F0", "#FFF8F0", PINK_LIGHT) * 4, (0, 1.66), (0.57, 1.66), *((0.57, 2.1 + 0.3 * i) for i in range(6)),
           (0.57, 4), (0, 4), sides=24, twist=50, edge=0.2)


def sausage():
    """Looks out of its bun, which is wrapped in paper."""
    turned("#D9573F", (0, 0.8), (0.4, 0.8), (0.46, 1.4), (0.48, 2.2), (0.47, 3.2), (0.4, 3.66), (0.24, 3.92),
           (0, 4), smooth=True)
    turned("#F0B565", (0, 0.7), (0.7, 0.7), (0.8, 1.05), (0.76, 1.5), (0.56, 1.76), (0, 1.7), smooth=True)
    turned((RED, WHITE) * 7, (0, 0), (0.58, 0), (0.76, 0.84), (0, 0.84), sides=28, edge=0.04)
    tube(YELLOW, 0.08, *[(0.2 * (-1) ** i, 1.66 + 0.05 * (i % 2), 0.3 + 0.1 * (i % 2)) for i in range(4)])
    with at(y=1.22, z=0.77):
        face()


def zucchini():
    """Comes with its flower."""
    for i in around(6, 0.3):
        with at(y=0.16, turn_x=42):
            plate((ORANGE, YELLOW)[i % 2], curve([(-0.1, -0.1), (-0.24, 0.3), (0, 0.62), (0.24, 0.3), (0.1, -0.1)], 2,
                                                 closed=True), 0.08, 0.03)
    turned((GREEN_DARK, "#4DB35B") * 6, (0, 0), (0.26, 0.04), (0.44, 0.4), (0.52, 1), (0.52, 1.96), (0.5, 2.5), (0.46, 3.3), (0.36, 3.8), (0.17, 3.97), (0, 4), sides=24, smooth=True)
    with at(y=1.3, z=0.5):
        face()


def wooden_leg():
    """Upside down: trousers, a leather cup, the peg."""
    turned((RED, WHITE) * 6, (0, 0), (0.56, 0), (0.62, 0.5), (0.54, 1), (0, 1), sides=24, edge=0.12)
    turned(BARK, (0, 0.9), (0.62, 0.9), (0.56, 1.7), (0, 1.7), edge=0.08)
    band(INK, 0.58, 1.16, 0.2, 0.05)
    with at(y=1.26, z=0.62):
        plate(YELLOW, rectangle(0.32, 0.32), 0.1, corner=0.05)
        plate(INK, rectangle(0.15, 0.13), 0.1, 0.02, z=0.02)
    turned(WOOD_PALE, (0, 1.6), (0.42, 1.6), (0.44, 2), (0.41, 3.7), (0.36, 4), (0, 4), edge=0.1)


def hook():
    """The captain's sleeve; the hook hangs at its side until a point is ground."""
    turned(VIOLET, (0, 0), (0.62, 0), (0.55, 0.9), (0, 0.9), edge=0.08)
    for y in (0.28, 0.6):
        ball(YELLOW, 0.08, y=y, z=0.6)
    turned(YELLOW, (0, 0.82), (0.66, 0.82), (0.66, 1.06), (0, 1.06), edge=0.06)
    for _ in around(9, 0.5):
        ball(WHITE, 0.17, y=1.12)
    turned(WOOD, (0, 1.1), (0.5, 1.1), (0.47, 1.74), (0, 1.74), edge=0.06)
    tube(STEEL, 0.085, (0.42, 1.5, 0.1), (0.78, 1.66, 0.1), (1.02, 1.4, 0.1), (0.9, 1.06, 0.1), (0.7, 1.1, 0.1),
         taper=[1, 1, 1, 0.9, 0.3])
    turned(STEEL, (0, 1.65), (0.4, 1.65), (0.42, 2), (0.42, 3.2), (0.32, 3.75), (0, 4), edge=0.14)


TOYS = {
    "Bark_00": lambda: branch("#B98A5E", GREEN, CREAM, ladybird, (BARK, 28, CRACKS)),
    "Bark_01": lambda: branch("#A5583A", YELLOW, RED, owl),
    "Baluster": baluster,
    "Bat": bat,
    "Battery": battery,
    "Bolt": bolt,
    "Bomb": bomb,
    "Bone": bone,
    "Broom": broom,
    "BrownBark": lambda: branch("#B0713F", ORANGE, CREAM, mushrooms),
    "Cactus": cactus,
    "Candle": candle,
    "ChickenLeg": chicken_leg,
    "Crystal_00": crystal,
    "DarkBark": lambda: branch(BARK, TEAL, CREAM, leaves),
    "Extinguisher": extinguisher,
    "Flashlight": flashlight,
    "Gnome": gnome,
    "GreyBark": lambda: branch("#9A93A8", RED, CREAM, snail, ("#6F6880", 28, CRACKS)),
    "KitchenBanana": banana,
    "KitchenMarshmallow": marshmallow,
    "KitchenSausage": sausage,
    "KitchenZucchini": zucchini,
    "Lipstick": lipstick,
    "Lollipop": lollipop,
    "Oscar": statuette,
    "Pencil": pencil,
    "Pin": bowling_pin,
    "PiratesHook": hook,
    "PiratesLeg": wooden_leg,
    "PisaTower": leaning_tower,
    "Plunger": plunger,
    "Rocket_00": lambda: rocket(ORANGE),
    "Rocket_01": lambda: rocket(TEAL, YELLOW, VIOLET, PINK, 3),
    "Spin": spinning_top,
    "Spyglass": spyglass,
    "WhiteBark": lambda: branch("#F3EEE6", VIOLET, YELLOW, birds, (INK, 20, BIRCH), wavy(3, 0.03, 20)),
}
MODELS = {f"Grindables/{name}": recipe for name, recipe in TOYS.items()}

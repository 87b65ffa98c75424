"""The fun fair, seen from high above: big simple shapes, few triangles. Rides carry what moves as parts of their own.

What the player may choose comes in three dresses, `_00` to `_02`.
"""
from bench import *

GRASS, GRASS_LIGHT, SAND, EARTH = "#7FD66B", "#97E37F", "#FFE9BD", "#E0A15E"
DRESSES = ((RED, YELLOW, TEAL), (TEAL, ORANGE, VIOLET), (VIOLET, PINK, YELLOW))


# ---- the ground

def island():
    """20 by 28, grass at y = 0. Buildings stand beside the paths."""
    with part("Earth", turns=True):
        slab(EARTH, 19.6, 28, 1.5, corner=3.2, edge=0.3, y=-2)
    with part("Grass", turns=True):
        slab(GRASS, 20, 28.4, 0.9, corner=3.3, edge=0.35, y=-0.9, steps=2)
    with part("Paths", turns=True):
        for i, (x, z, wide, long) in enumerate(((0, 4.4, 2, 18.4), (0, 5.4, 16, 2), (0, -3.8, 19.2, 2))):
            with at(x, -0.05 + 0.012 * i, z):
                slab(SAND, wide, long, 0.1, corner=0.95, edge=0.02)
        with at(z=0.8):
            turned(SAND, (0, -0.04), (4.1, -0.04), (4.1, 0.09), (0, 0.09), edge=0.02)


def tree(low=GREEN_DARK, high="#6CCB66"):
    turned(WOOD, (0, 0), (0.2, 0), (0.18, 0.95), (0, 0.95), edge=0.03, sides=8)
    ball(low, 0.85, y=1.5, sides=14)
    ball(high, 0.6, -0.12, 2.3, 0.1, sides=12)


def pine():
    turned(BARK, (0, 0), (0.16, 0), (0.16, 0.6), (0, 0.6), edge=0.03, sides=8)
    for y, radius in ((0.45, 0.85), (1.15, 0.66), (1.8, 0.46)):
        turned(GREEN_DARK, (0, y), (radius, y), (0.1, y + 1.05), (0, y + 1.08), edge=0.08, sides=12, steps=1)


def flower_bed(sides=8):
    slab("#B97A48", 1.6, 0.9, 0.18, corner=0.4)
    for i in range(7):
        with at(-0.54 + 0.18 * i, 0.1, 0.2 * (-1) ** i):
            ball(GREEN, 0.16, sides=sides)
            ball((RED, YELLOW, PINK, WHITE)[i % 4], 0.14, y=0.2, sides=sides)


def bench():
    for x in both():
        box(STEEL_DARK, 0.12, 0.42, 0.5, 0.03, x=x * 0.6)
    box(WOOD, 1.6, 0.1, 0.5, 0.03, y=0.4)
    with at(y=0.56, z=-0.26, turn_x=-12):
        box(WOOD, 1.6, 0.42, 0.1, 0.03)


def lantern():
    turned(INK, (0, 0), (0.2, 0), (0.08, 0.18), (0.06, 1.8), (0, 1.8), edge=0.03, sides=8)
    ball("#FFF0A8", 0.26, y=2.0, sides=12)
    turned(RED, (0, 2.14), (0.24, 2.14), (0, 2.42), edge=0.03, sides=10)


def plot():
    """Free to build on: 4.6 by 3.9."""
    slab(GRASS_LIGHT, 4.6, 3.9, 0.12, corner=0.7, edge=0.04)
    for x, z, turn in [(x, z, 0) for x in (-1.5, -0.75, 0, 0.75, 1.5)
                       for z in (-1.6, 1.6)] + [(x, z, 90) for x in (-1.95, 1.95) for z in (-1.1, -0.37, 0.37, 1.1)]:
        with at(x, 0.09, z, turn_y=turn):
            box(WHITE, 0.46, 0.07, 0.15, 0.03)
    with part("Sign", 0, 0.1, -0.2):
        tube(WOOD, 0.11, (0, 0, 0), (0, 1.2, 0), smooth=False)
        with at(y=1.7, z=0.1, turn_x=-18):
            plate(WHITE, soften(rectangle(1.9, 1.6), 0.25, 3, closed=True), 0.2, 0.06)
            with at(z=0.14, turn_z=-32):
                plate(WOOD, rectangle(0.24, 0.96), 0.12, y=-0.18)
                plate(RED, rectangle(0.92, 0.4), 0.2, y=0.34)


def gate():
    for side in both():
        with at(side * 1.75):
            turned((RED, CREAM) * 4, (0, 0), (0.34, 0), (0.34, 2.9), (0, 2.9), twist=40, sides=16, edge=0.04, steps=1)
            ball(YELLOW, 0.38, y=3.1, sides=12)
    with at(y=2.4):
        plate(CREAM, arc(2.15, 1.5, 8, 172, 12), 0.36, 0.1)
    plate(YELLOW, star(5, 0.7, 0.38), 0.26, corner=0.08, y=4.3, z=0.3)


# ---- rides

def roof(colour, radius, y, high, sides=24):
    """A striped tent top with a hem."""
    turned((colour, CREAM) * 6, (0, y - 0.1), (radius, y - 0.1), (radius * 0.98, y + 0.2),
           (radius * 0.55, y + high * 0.5), (0.25, y + high), (0, y + high), sides=sides, edge=0.08, steps=1)
    for i in around(12, radius * 0.96, start=15 / 2):
        ball((colour, CREAM)[i % 2], radius * 0.13, y=y - 0.02, sides=8)


def flag(colour, y):
    tube(CREAM, 0.05, (0, y, 0), (0, y + 0.95, 0), smooth=False)
    plate(colour, [(0.02, y + 0.92), (0.85, y + 0.66), (0.02, y + 0.4)], 0.08, 0.02)


def carousel(main, trim, accent):
    turned(main, (0, 0), (3.2, 0), (3.2, 0.45), (2.9, 0.45), (0, 0.45), sides=32, edge=0.1, steps=1)
    with part("Ride"):
        turned(CREAM, (0, 0.4), (2.95, 0.4), (2.95, 0.6), (0, 0.6), sides=32, edge=0.06, steps=1)
        turned((trim, CREAM) * 6, (0, 0.5), (0.75, 0.5), (0.75, 4.2), (0, 4.2), sides=12, edge=0)
        roof(main, 3.5, 4.2, 2.1, 24)
        ball(trim, 0.36, y=6.4, sides=12)
        flag(accent, 6.6)
        for i in around(8, 2.15, face_out=False, start=10):
            with at(turn_y=-45 * i - 10):
                horse((WHITE, PINK, TEAL, ORANGE)[i % 4], 1.35 + 0.3 * (i % 2), trim, main)


def horse(colour, y, pole, saddle):
    """Gallops along the circle."""
    tube(pole, 0.06, (0, 0.5, 0), (0, 4.2, 0), smooth=False)
    with at(y=y, turn_y=90):
        ball(colour, 0.36, stretch=(1.5, 0.9, 0.8), sides=10)
        tube(colour, 0.17, (0.36, 0.1, 0), (0.6, 0.55, 0), smooth=False, sides=6)
        ball(colour, 0.2, 0.74, 0.62, stretch=(1.4, 0.9, 0.9), sides=8)
        box(saddle, 0.42, 0.16, 0.6, 0.05, y=0.2)
        for x, out in ((0.34, 0.2), (-0.34, -0.2)):
            tube(colour, 0.09, (x, -0.15, 0), (x + out, -0.6, 0), smooth=False, sides=6)
        tube(saddle, 0.08, (-0.5, 0.1, 0), (-0.8, -0.2, 0), taper=[1, 0.4], smooth=False, sides=6)


def ferris_wheel(main, trim, accent):
    slab(CREAM, 4.4, 2.6, 0.3, corner=0.5)
    for z in both():
        for side in both():
            tube(main, 0.16, (side * 1.5, 0.2, z * 0.85), (0, 4.4, z * 0.6), smooth=False, sides=8)
    with part("Wheel", 0, 4.4, 0):
        with at(turn_x=90):
            turned(trim, (0, -0.75), (0.4, -0.75), (0.4, 0.75), (0, 0.75), edge=0.08, sides=14)
            for y in both():
                ring(main, 3.1, 0.12, y * 0.42, sides=24)
        plate(accent, star(5, 0.36, 0.2), 0.14, corner=0.04, z=0.78)
        for i in range(8):
            a = pi * i / 4
            for z in both():
                tube(CREAM, 0.06, (0, 0, z * 0.42), (3.1 * cos(a), 3.1 * sin(a), z * 0.42), smooth=False, sides=5)
            with part(f"Cabin{i}", 3.1 * cos(a), 3.1 * sin(a), 0):
                colour = (main, trim, accent, CREAM)[i % 4]
                tube(INK, 0.05, (0, 0, -0.5), (0, 0, 0.5), smooth=False, sides=5)
                turned(colour, (0, -1.0), (0.4, -0.95), (0.5, -0.52), (0, -0.52), edge=0.08, sides=12, steps=1)
                turned(colour, (0, -0.02), (0.56, -0.06), (0.3, 0.22), (0, 0.26), edge=0.05, sides=12, steps=1)
                for side in both():
                    tube(CREAM, 0.04, (side * 0.4, -0.6, 0), (side * 0.4, 0.02, 0), smooth=False, sides=5)


def balloon(main, trim, accent):
    turned(CREAM, (0, 0), (1.7, 0), (1.7, 0.22), (1.3, 0.22), main, (1.3, 0.34), (0, 0.34), edge=0.05, sides=28,
           steps=1)
    with part("Balloon", 0, 2.2, 0):
        tube(CREAM, 0.05, (0, -1.9, 0), (0, 0.1, 0), smooth=False)
        box(WOOD, 1.05, 0.8, 1.05, 0.14)
        box(WOOD_PALE, 1.2, 0.2, 1.2, 0.07, y=0.7)
        for x in both():
            for z in both():
                tube(CREAM, 0.04, (x * 0.45, 0.8, z * 0.45), (x * 0.8, 2.3, z * 0.8), smooth=False)
        turned((main, trim, CREAM) * 4, (0, 1.95), (0.72, 2), (1.25, 2.8), (1.95, 3.9), (2.2, 5), (1.95, 6.1),
               (1.2, 6.95), (0, 7.3), sides=24, smooth=True)


def slide(main, trim, accent):
    """A tower with a slide around it."""
    turned((main, CREAM) * 5, (0, 0), (1.1, 0), (0.95, 4.2), (0, 4.2), sides=20, edge=0, twist=30)
    turned(trim, (0, 4.1), (1.3, 4.1), (1.3, 4.35), (0, 4.35), edge=0.06, sides=20)
    for _ in around(6, 1.0):
        tube(CREAM, 0.06, (0, 4.2, 0), (0, 5.2, 0), smooth=False, sides=5)
    roof(main, 1.5, 5.3, 1.3, 24)
    flag(accent, 6.5)
    path = [(1.6 * cos(a), 4.2 - 4 * i / 18, 1.6 * sin(a)) for i, a in enumerate(pi * (0.5 + i / 6) for i in range(19))]
    tube(trim, 0.34, *path, steps=1, sides=7)
    tube(accent, 0.2, *[(x * 1.04, y + 0.2, z * 1.04) for x, y, z in path], steps=1, sides=6)
    plate(BARK, [(-0.34, 0), (0.34, 0), (0.34, 0.8), (0, 1.1), (-0.34, 0.8)], 0.3, y=0, z=0.98)


def swing_ship(main, trim, accent):
    slab(CREAM, 4.6, 2.6, 0.25, corner=0.5)
    for z in both():
        for side in both():
            tube(trim, 0.15, (side * 1.5, 0.2, z * 1.05), (0, 4.4, z * 0.95), smooth=False, sides=8)
    with at(y=4.4, turn_x=90):
        turned(accent, (0, -1.15), (0.24, -1.15), (0.24, 1.15), (0, 1.15), edge=0.05, sides=10)
    with part("Ship", 0, 4.4, 0):
        for side in both():
            tube(CREAM, 0.08, (0, 0, 0), (side * 1.5, -2.6, 0), smooth=False, sides=6)
        plate(main, curve([(-2.1, -2.1), (-1.4, -2.55), (0, -2.7), (1.4, -2.55), (2.1, -2.1), (1.5, -3.3), (0.6, -3.65),
                           (-0.6, -3.65), (-1.5, -3.3)], 2, closed=True), 1.3, 0.14)
        plate(trim, curve([(-2.0, -2.5), (0, -3.0), (2.0, -2.5), (1.86, -2.8), (0, -3.25), (-1.86, -2.8)], 2,
                          closed=True), 1.4, 0.05)
        for i in range(4):
            ball((SKIN, SKIN_DARK)[i % 2], 0.24, -0.9 + 0.6 * i, -2.42 - 0.06 * (i in (1, 2)), sides=8)
        ball(trim, 0.3, 2.15, -1.95, sides=10)


def bumper_cars(main, trim, accent):
    slab("#4A4166", 4.4, 3.8, 0.3, corner=0.6)
    rail = soften(rectangle(4.3, 3.7), 0.6, 2, closed=True)
    tube(accent, 0.14, *[(x, 0.36, z) for x, z in rail + rail[:1]], smooth=False, sides=6)
    for x in both():        # the roof is only at the back, so that the cars are seen from above
        tube(trim, 0.12, (x * 1.9, 0.2, -1.6), (x * 1.9, 2.7, -1.6), smooth=False, sides=8)
        tube(trim, 0.1, (x * 1.95, 0.2, 1.65), (x * 1.95, 1.2, 1.65), smooth=False, sides=8)
        ball(main, 0.24, x * 1.95, 1.35, 1.65, sides=10)
    for i in range(7):
        with at((i - 3) * 0.66, 2.6, -1.4, turn_x=20):
            box((main, CREAM)[i % 2], 0.655, 0.22, 1.5, 0.06)
            ball((main, CREAM)[i % 2], 0.32, z=0.74, stretch=(1, 0.9, 0.35), sides=8)
    plate(trim, star(5, 0.7, 0.38), 0.24, corner=0.06, y=3.6, z=-1.6)
    for i, (x, z, turn) in enumerate(((-1.1, 0.9, 20), (0.9, 1.0, -50), (0.2, -0.7, 110))):
        with part(f"Car{i}", x, 0.3, z):
            with at(turn_y=turn):
                slab(INK, 0.95, 1.25, 0.2, corner=0.36)
                with at(y=0.12):
                    slab((RED, YELLOW, TEAL)[i], 0.82, 1.1, 0.34, corner=0.3)
                ball(SKIN, 0.2, y=0.72, z=-0.14, sides=8)
                box(WHITE, 0.5, 0.3, 0.12, 0.04, y=0.42, z=0.2)


def strength_tester(main, trim, accent):
    """Hit the pad, and the puck jumps towards the bell."""
    slab(main, 2.6, 2.4, 0.36, corner=0.5)
    box(main, 1.1, 6, 0.5, 0.14, y=0.2, z=-0.5)
    box(CREAM, 0.66, 5.2, 0.16, 0.05, y=0.6, z=-0.24)
    for i in range(9):
        box((GREEN, GREEN, GREEN, YELLOW, YELLOW, YELLOW, ORANGE, ORANGE, RED)[i], 0.5, 0.2, 0.1, 0.03, y=1.0 + 0.5 * i,
            z=-0.14)
    with at(y=6.5, z=-0.3):
        ball(trim, 0.62, sides=16)
        ball(RED, 0.16, y=-0.6, sides=8)
        plate(accent, star(5, 0.95, 0.52), 0.24, corner=0.08, z=-0.36)
    with part("Pad", 0, 0.36, 0.6):
        turned(INK, (0, -0.06), (0.55, -0.06), (0.55, 0.14), trim, (0.42, 0.2), (0, 0.2), edge=0.04)
    with part("Puck", 0, 0.8, -0.08):
        with at(turn_x=90):
            turned(accent, (0, 0), (0.26, 0), (0.26, 0.16), (0, 0.16), edge=0.04, sides=14)


# ---- stalls

def stall(colour, sign, body=CREAM):
    box(body, 3.2, 1.15, 2.3, 0.12)
    box(colour, 3.5, 0.2, 2.6, 0.07, y=1.1)
    for x in (-1.4, 1.4):
        for z in both():
            tube(WOOD, 0.09, (x, 1.2, z), (x, 3.0, z), smooth=False, sides=6)
    for i in range(7):
        stripe = (colour, WHITE)[i % 2]
        for side in both():
            with at((i - 3) * 0.55, 3.3, side * 0.85, turn_x=side * 28):
                box(stripe, 0.545, 0.16, 2.0, 0.05)
    with part("Trim"):          # too small for a shadow
        for i in range(7):
            for side in both():
                ball((colour, WHITE)[i % 2], 0.27, (i - 3) * 0.55, 2.88, side * 1.72, stretch=(1, 1, 0.35), sides=8)
        for i in range(5):
            ball((RED, YELLOW, TEAL, PINK, ORANGE)[i], 0.2, -1.1 + 0.55 * i, 1.48, 0.85, sides=8)
    with at(y=4.6, z=0.2):
        sign()


def star_sign():
    plate(YELLOW, star(5, 0.7, 0.38), 0.26, corner=0.08)


def ice_cream_sign():
    turned(WOOD_PALE, (0, -0.65), (0.36, 0.05), (0, 0.1), edge=0.04, sides=12)
    ball(PINK, 0.42, y=0.22, sides=12)
    ball(RED, 0.14, y=0.66, sides=8)


def target_sign():
    with at(turn_x=90):
        turned(RED, (0, -0.1), (0.56, -0.1), (0.56, 0.1), CREAM, (0.36, 0.1), (0.36, 0.14), RED, (0.17, 0.14),
               (0.17, 0.18), (0, 0.18), edge=0.03)


def doughnut_sign():
    with at(turn_x=90):
        ring("#E0A15E", 0.36, 0.22, sides=14)
        ring(PINK, 0.36, 0.2, 0.06, sides=14)
    for i in range(7):
        a = 2 * pi * i / 7
        ball((YELLOW, WHITE, TEAL)[i % 3], 0.06, 0.36 * cos(a), 0.36 * sin(a), 0.25, sides=6)


RIDES = {
    "Balloon": balloon,
    "BumperCars": bumper_cars,
    "Carousel": carousel,
    "FerrisWheel": ferris_wheel,
    "Slide": slide,
    "StrengthTester": strength_tester,
    "SwingShip": swing_ship,
}
MODELS = {
    "Fair/Island": island,
    "Fair/Plot": plot,
    "Fair/Gate": gate,
    "Fair/Pine": pine,
    "Fair/Lantern": lantern,
    "Fair/Stall_Stars": lambda: stall(TEAL, star_sign),
    "Fair/Stall_IceCream": lambda: stall(ORANGE, ice_cream_sign),
    "Fair/Stall_Targets": lambda: stall(VIOLET, target_sign),
    "Fair/Stall_Doughnuts": lambda: stall(PINK, doughnut_sign),
    **{f"Fair/{name}_{i:02}": partial(ride, *dress) for name, ride in RIDES.items() for i, dress in enumerate(DRESSES)},
}

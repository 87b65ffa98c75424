"""Big things that stand along the walls of the pirate, island and kitchen levels, 3 to 6 high."""
from bench import *
from pirates import skull


def palm():
    trunk = [(0, 0, 0), (0.15, 1.2, 0), (0.5, 2.5, 0), (1.0, 3.7, 0)]
    tube("#C08A55", 0.34, *trunk, taper=[1.2, 0.95, 0.8, 0.7], sides=9)
    for i in range(7):
        with at(1.02, 3.75, turn_y=360 / 7 * i):
            with at(size=(1, 0.5, 1)):
                tube((GREEN, GREEN_DARK)[i % 2], 0.42, (0, 0, 0), (0.8, 0.9, 0), (1.6, 0.4, 0), (2.2, -1.1, 0),
                     taper=[0.4, 1, 0.8, 0.1], sides=6, steps=2)
    for x, z in ((0.85, 0.25), (1.2, 0.2), (1.05, -0.25)):
        ball(BARK, 0.24, x, 3.45, z, sides=10)


def anchor():
    with at(y=0.2, turn_z=-10):
        tube(STEEL_DARK, 0.2, (0, 0.3, 0), (0, 3.4, 0), smooth=False, sides=10)
        tube(STEEL_DARK, 0.2, (-1.3, 1.3, 0), (-1.0, 0.5, 0), (0, 0.12, 0), (1.0, 0.5, 0), (1.3, 1.3, 0), sides=8)
        for side in both():
            plate(STEEL_DARK, [(side * 0.94, 1.12), (side * 1.72, 1.26), (side * 1.38, 1.82)], 0.34, corner=0.06)
        box(BARK, 1.7, 0.3, 0.34, 0.08, y=2.8)
        with at(y=3.85, turn_x=90):
            ring(STEEL_DARK, 0.38, 0.12, sides=16)


def ship_wheel():
    turned(BARK, (0, 0), (0.8, 0), (0.7, 0.3), (0.3, 0.5), (0.26, 2.0), (0, 2.0), edge=0.06)
    with part("Wheel", 0, 2.3, 0.2):
        with at(turn_x=90):
            turned(WOOD, (1.0, -0.14), (1.3, -0.14), (1.3, 0.14), (1.0, 0.14), edge=0.05, sides=24)
            turned(YELLOW, (0, -0.2), (0.34, -0.2), (0.34, 0.2), (0, 0.26), edge=0.05)
        for i in range(4):
            with at(turn_z=45 * i):
                tube(WOOD_PALE, 0.09, (-1.8, 0, 0.012 * i), (1.8, 0, 0.012 * i), smooth=False)


def pirate_flag():
    turned(WOOD, (0, 0), (0.5, 0), (0.5, 0.3), (0.12, 0.4), (0.1, 5.4), (0, 5.4), edge=0.05)
    ball(YELLOW, 0.22, y=5.5)
    with part("Flag", 0, 4.2, 0):
        plate(INK, curve([(0.08, 1.0), (0.9, 1.12), (1.7, 0.95), (2.6, 1.08), (2.55, 0), (2.6, -0.9), (1.7, -1.02),
                          (0.9, -0.86), (0.08, -0.98)], 2, closed=True), 0.12)
        with at(1.32, 0.04, 0.08, size=1.25):
            skull()


def cannon_balls():
    for layer, count, radius in ((0, 4, 0.74), (1, 1, 0)):
        for _ in around(count, radius, start=45):
            ball("#4A4166", 0.54, y=0.54 + 0.74 * layer, sides=14)


def sand_castle():
    sand, dark = "#F7DDA8", "#E5C27E"
    turned(sand, (0, 0), (1.7, 0), (1.3, 0.6), (0, 0.7), edge=0.1, sides=20)
    for x, z, size in ((0, -0.2, 1.3), (-0.85, 0.3, 0.85), (0.85, 0.3, 0.85)):
        with at(x, 0.3, z, size=size):
            turned(sand, (0, 0), (0.58, 0), (0.46, 1.1), (0, 1.1), edge=0.05, sides=14)
            turned(dark, (0, 1.04), (0.54, 1.04), (0.54, 1.22), (0, 1.22), edge=0.04, sides=14)
            for _ in around(5, 0.42):
                box(dark, 0.2, 0.18, 0.16, 0.04, y=1.2)
    tube(WOOD, 0.05, (0, 1.8, -0.2), (0, 2.9, -0.2), smooth=False)
    plate(RED, [(0.02, 2.9), (0.7, 2.66), (0.02, 2.42)], 0.08, 0.02, z=-0.2)


def shell():
    """A sea shell."""
    plate("#FFC2D8", [(0, 0)] + [(1.5 * cos(a) * (1 + 0.06 * (-1) ** i), 0.5 + 1.5 * sin(a) * (1 + 0.06 * (-1) ** i))
                                 for i, a in enumerate(pi * (0.02 + 0.96 * k / 12) for k in range(13))], 0.5, 0.16)
    for i in range(5):
        with at(y=0.3, z=0.2, turn_z=-52 + 26 * i):
            tube(PINK, 0.1, (0, 0, 0), (0, 1.4, 0.02), taper=[0.4, 1], smooth=False)


def shaving():
    """A strip that the wheel took off. Its colour is that of the toy's inside."""
    with part("Curl", turns=True):
        turns = [(0.34 - 0.012 * i, 2 * pi * i / 13) for i in range(16)]
        plate(WHITE, [((r + side) * cos(a), (r + side) * sin(a)) for side, way in ((0, 1), (-0.06, -1))
                      for r, a in turns[::way]], 0.34, 0)


def cookie_jar():
    turned("#BFE6FF", (0, 0), (1.1, 0), (1.25, 0.5, 0.3), (1.2, 2.2, 0.4), (0.85, 2.6), (0, 2.6), edge=0.1)
    turned(RED, (0, 2.5), (1.0, 2.5), (1.0, 2.9), (0, 2.95), edge=0.1)
    ball(YELLOW, 0.26, y=3.08)
    with at(y=1.25, z=1.2, turn_x=90):
        turned("#D99A54", (0, -0.1), (0.72, -0.1), (0.72, 0.1), (0, 0.16), edge=0.06)
        for x, z in ((0.3, 0.24), (-0.3, 0.3), (0.04, -0.12), (0.42, -0.3), (-0.4, -0.24)):
            ball(BARK_DARK, 0.1, x, 0.13, z, stretch=(1, 0.6, 1))


def salt_shaker():
    turned(WHITE, (0, 0), (0.9, 0), (0.66, 2.0), (0, 2.0), edge=0.12)
    turned(STEEL, (0, 1.9), (0.72, 1.9), (0.62, 2.5), (0.3, 2.72), (0, 2.76), edge=0.1)
    for _ in around(5, 0.32):
        ball(INK, 0.06, y=2.7)
    with at(y=1.0, z=0.79, turn_x=-6):
        face(1.9)


def teapot():
    ball(TEAL, 1.2, y=1.15, stretch=(1.05, 0.92, 1.05))
    turned(CREAM, (0, 1.98), (0.66, 1.98), (0.6, 2.2), (0, 2.34), edge=0.08)
    ball(YELLOW, 0.22, y=2.44)
    turned(CREAM, (0, 0), (0.7, 0), (0.74, 0.2), (0, 0.2), edge=0.05)
    tube(TEAL, 0.24, (-1.0, 0.9, 0), (-1.5, 1.15, 0), (-1.8, 1.9, 0), taper=[1.3, 1, 0.75])
    tube(TEAL_DARK, 0.15, (1.0, 1.7, 0), (1.75, 1.75, 0), (1.8, 1.0, 0), (1.1, 0.65, 0))
    with at(y=1.35, z=1.22, turn_x=-8):
        face(2)


def rolling_pin():
    """Leans on the wall."""
    with at(turn_z=-12, y=0.3):
        turned(RED, (0, -0.1), (0.18, 0), (0.2, 0.8), (0, 0.8), edge=0.08)
        turned(WOOD_PALE, (0, 0.7), (0.5, 0.7), (0.5, 3.5), (0, 3.5), edge=0.12)
        turned(RED, (0, 3.4), (0.2, 3.4), (0.18, 4.2), (0, 4.3), edge=0.08)


def coral():
    for x, z, size, colour in ((0, 0, 1, "#FF7F8E"), (1.1, 0.4, 0.62, ORANGE), (-1.0, 0.3, 0.5, PINK)):
        with at(x, 0, z, turn_y=40 * x, size=size):
            tube(colour, 0.34, (0, -0.1, 0), (0.05, 1.2, 0), (-0.05, 2.5, 0), (0.1, 3.4, 0), taper=[1.2, 1, 0.9, 0.8])
            tube(colour, 0.25, (0, 0.9, 0), (0.75, 1.5, 0.1), (0.95, 2.5, 0), sides=10)
            tube(colour, 0.25, (0, 1.5, 0), (-0.7, 2.0, 0.1), (-0.85, 2.9, 0), sides=10)
            tube(colour, 0.2, (0.86, 1.9, 0.05), (1.35, 2.1, 0.2), (1.45, 2.7, 0.2), sides=8)


def seaweed():
    for x, z, high, colour in ((0, 0, 4.4, GREEN), (0.7, 0.3, 3.2, TEAL), (-0.7, 0.2, 3.6, GREEN_DARK)):
        with at(x, 0, z, size=(1, 1, 0.4)):
            tube(colour, 0.36, *((0.34 * sin(1.7 * k + x), high * k / 5, 0) for k in range(6)),
                 taper=[0.8, 1, 1.1, 1, 0.8, 0.3], sides=8)


def clam():
    """Proud of its pearl."""
    for turn, y in ((0, 0.1), (-58, 0.5)):
        with at(y=y, z=-0.7, turn_x=turn):
            with at(z=1.0, turn_x=-90):
                plate(VIOLET_LIGHT, [(1.4 * cos(a) * r, 1.1 * sin(a) * r) for a, r in (
                    (2 * pi * k / 24, 1 + 0.05 * (-1) ** k) for k in range(24))], 0.4, 0.12)
    ball("#FFF6FA", 0.52, y=0.78, z=0.5)
    with at(y=0.84, z=1.0):
        face(1.1)


def swimmer():
    """A fish out in the blue."""
    ball(ORANGE, 1, stretch=(1.25, 0.86, 0.5))
    for x in (-0.3, 0.36):
        with at(x, turn_z=90):
            turned(WHITE, (0.5, -0.12), (0.99 - 0.1 * abs(x), -0.12), (0.99 - 0.1 * abs(x), 0.12), (0.5, 0.12),
                   section=circle(0.9, 20, 0.62), edge=0.04)
    plate(ORANGE_DARK, [(1.05, 0), (2.0, 0.74), (1.78, 0), (2.0, -0.74)], 0.2, 0.05, corner=0.12)
    plate(ORANGE_DARK, [(-0.5, 0.66), (0.1, 1.24), (0.7, 0.56)], 0.18, 0.05, corner=0.1)
    for side in both():
        ball(WHITE, 0.22, -0.78, 0.18, side * 0.34, stretch=(1, 1, 0.5))
        ball(INK, 0.12, -0.82, 0.18, side * 0.44, stretch=(1, 1, 0.4))


def fish():
    """Swims over a stone, on a stalk of weed."""
    turned(STONE, (0, 0), (0.9, 0), (0.7, 0.4), (0, 0.5), edge=0.12, sides=10)
    tube(GREEN, 0.1, (0, 0.3, 0), (0.14, 1.1, 0), (0, 1.9, 0))
    with at(y=2.5, turn_y=-24):
        swimmer()


def cupcake():
    turned((RED, CREAM) * 9, (0, 0), (0.9, 0), (1.24, 1.4), (0, 1.4), edge=0.05, section=wavy(18, 0.03, 36))
    turned(PINK, (0, 1.3), (1.42, 1.3), (1.5, 1.62), (1.2, 1.95), (1.1, 2.0), (1.06, 2.3), (0.74, 2.56), (0.66, 2.6),
           (0.5, 2.95), (0, 3.1), edge=0.12)
    ball(RED, 0.36, y=3.28)
    for radius, y, count in ((1.36, 1.84, 7), (0.95, 2.44, 5)):
        for i in around(count, radius, start=y * 70):
            ball((YELLOW, TEAL, WHITE)[i % 3], 0.1, y=y, stretch=(1.5, 0.8, 0.8))
    with at(y=0.8, z=1.1, turn_x=-10):
        face(1.8)


def wooden_spoon():
    """Leans on the wall, its bowl up."""
    with at(turn_z=10):
        tube(WOOD, 0.2, (0, 0.1, 0), (0, 3.2, 0), smooth=False)
        with at(y=3.9, turn_x=90):
            turned(WOOD, (0, -0.22), (0.5, -0.2), (0.8, 0.12), WOOD_PALE, (0.64, 0.12), (0.4, -0.06), (0, -0.1),
                   section=circle(1, 20, 1.25), edge=0.04)


MODELS = {f"Props/{name}": recipe for name, recipe in {
    "Anchor": anchor,
    "CannonBalls": cannon_balls,
    "Clam": clam,
    "CookieJar": cookie_jar,
    "Coral": coral,
    "Cupcake": cupcake,
    "Fish": fish,
    "Palm": palm,
    "PirateFlag": pirate_flag,
    "RollingPin": rolling_pin,
    "SaltShaker": salt_shaker,
    "SandCastle": sand_castle,
    "Seaweed": seaweed,
    "Shaving": shaving,
    "Shell": shell,
    "ShipWheel": ship_wheel,
    "Swimmer": swimmer,
    "Teapot": teapot,
    "WoodenSpoon": wooden_spoon,
}.items()}

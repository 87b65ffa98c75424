"""Big things that stand along the walls of the ordinary and boss levels, 3 to 6 high, and what hangs above them."""
from bench import *


def block(colour, bright, size, sign):
    """A toy brick with a sign on its front and right."""
    box(colour, size, size, size, 0.16, steps=2)
    for turn in (0, 90, -90):
        with at(y=size / 2, turn_y=turn):
            plate(bright, soften(rectangle(size * 0.74, size * 0.74), 0.2, 3, closed=True), 0.1, 0.03, z=size / 2)
            with at(z=size / 2 + 0.06, size=size / 1.6):
                sign()


def blocks():
    with at(-0.85, turn_y=10):
        block(RED, CREAM, 1.6, lambda: plate(RED, star(5, 0.5, 0.26), 0.1, 0.03, corner=0.05))
    with at(0.95, z=0.1, turn_y=-14):
        block(YELLOW, CREAM, 1.6, lambda: plate(TEAL, circle(0.4, 20), 0.1, 0.03))
    with at(0, 1.6, 0.05, turn_y=24):
        block(TEAL, CREAM, 1.6, lambda: face(1.9))


def beach_ball():
    with at(y=1.5, turn_x=24, turn_z=-20):
        turned((RED, WHITE, YELLOW, WHITE, TEAL, WHITE) * 4,
               *[(1.5 * sin(pi * i / 10), -1.5 * cos(pi * i / 10)) for i in range(11)], sides=24, edge=0, smooth=True)
        for y in both():
            ball(WHITE, 0.3, y=y * 1.42, stretch=(1, 0.4, 1))


def swim_ring():
    """Leans on the wall."""
    with at(y=1.62, turn_x=76):
        ring(WHITE, 1.12, 0.46, sides=32)
        for _ in around(4, 1.12, start=45):
            with at(turn_z=90):
                turned(PINK, (0.36, -0.3), (0.5, -0.3), (0.5, 0.3), (0.36, 0.3), edge=0.04, sides=16)


def parasol():
    turned(CREAM, (0, 0), (0.7, 0), (0.6, 0.3), (0.12, 0.36), (0.1, 4.6), (0, 4.6), edge=0.06)
    with at(y=3.5):
        turned((RED, CREAM) * 4, (0, 0.1), (2.1, 0), (2.16, 0.1), (1.5, 0.72), (0.7, 1.12), (0, 1.24), sides=24, edge=0.02)
    ball(YELLOW, 0.2, y=4.84)


def moon():
    """Half asleep."""
    outside = [(1.7 * cos(a), 1.7 * sin(a)) for a in (pi * (1 + k / 7) / 3 for k in range(1, 28))]
    inside = [(0.9 + 1.47 * cos(a), 1.47 * sin(a)) for a in (pi * (1.5 - k / 12) for k in range(1, 12))]
    with at(0.5, 1.95, turn_z=12):
        plate(YELLOW, outside + inside, 0.8, 0.05)
        with at(-1.06, 0.34, 0.4):
            smile(0.2, 0.05)
        with at(-1.0, -0.34, 0.4):
            smile(0.16, 0.045)
    turned(WHITE, (0, 0), (0.9, 0), (0.8, 0.3), (0, 0.34), edge=0.1)


def planet():
    turned(WHITE, (0, 0), (0.8, 0), (0.3, 0.3), (0.12, 0.6), (0.12, 1.2), (0, 1.2), edge=0.06)
    with at(y=2.4, turn_z=18):
        turned((PINK,), *[(1.3 * sin(pi * i / 8), -1.3 * cos(pi * i / 8)) for i in range(4)], ORANGE,
               *[(1.3 * sin(pi * i / 8), -1.3 * cos(pi * i / 8)) for i in range(4, 6)], PINK,
               *[(1.3 * sin(pi * i / 8), -1.3 * cos(pi * i / 8)) for i in range(6, 9)], sides=24, edge=0, smooth=True)
        turned(YELLOW, (1.65, -0.08), (2.2, -0.08), (2.2, 0.08), (1.65, 0.08), edge=0.05, sides=32)
        with at(y=0.1, z=1.28):
            face(2)


def rocket():
    """Ready for the moon."""
    turned(WHITE, (0, 0.9), (0.62, 0.9), (0.95, 1.9), (0.86, 3.2), RED, (0.3, 4.5), (0, 4.7), edge=0.08, smooth=True)
    turned(STEEL_DARK, (0, 0.5), (0.6, 0.5), (0.42, 1), (0, 1), edge=0.05)
    for _ in around(3, 0.7, start=90):
        with at(turn_y=-90):
            plate(RED, [(-0.2, 1.9), (0.2, 1.7), (0.75, 0.7), (0.7, 0), (0.3, 0.5), (-0.2, 0.9)], 0.24, 0.06, corner=0.08)
    with at(y=2.5, z=0.9, turn_x=84):
        turned(YELLOW, (0, -0.1), (0.42, -0.1), (0.42, 0.1), BLUE_LIGHT, (0.28, 0.1), (0, 0.12), edge=0.04)


def mushroom():
    for x, z, size, colour in ((0, 0, 1, RED), (1.25, 0.4, 0.5, ORANGE), (-1.1, 0.5, 0.4, RED)):
        with at(x, 0, z, turn_z=-x * 6, size=size):
            turned(CREAM, (0, 0), (0.62, 0), (0.5, 0.9), (0.62, 1.9), (0, 1.9), edge=0.14)
            turned(colour, (0, 1.5), (1.5, 1.5, 0.2), (1.42, 2.05), (0.9, 2.75), (0, 3), edge=0.1, smooth=True)
            for _ in around(5, 1.08, start=20):
                ball(WHITE, 0.26, y=2.36, stretch=(1, 1, 0.6), sides=10)
            ball(WHITE, 0.3, y=2.94, stretch=(1, 0.5, 1))
            with at(y=0.95, z=0.5, turn_x=-4):
                face(1.6)


def daisy():
    tube(GREEN, 0.13, (0, 0, 0), (0.16, 1.4, 0), (0, 3, 0), steps=2)
    for side in both():
        with at(0.1, 0.9, side * 0.07, turn_z=side * 58):
            leaf(LEAF, 1.7)
    with at(y=3.2, z=0.08, turn_x=-10):
        for i in range(9):
            with at(turn_z=40 * i, z=0.008 * i):
                plate(WHITE, curve([(0, 0.4), (0.32, 0.9), (0.26, 1.42), (-0.26, 1.42), (-0.32, 0.9)], 2, closed=True),
                      0.2, 0.06)
        with at(turn_x=90):
            turned(YELLOW, (0, -0.16), (0.68, -0.16), (0.62, 0.2), (0, 0.28), edge=0.1)
        with at(y=0.06, z=0.27):
            face(1.7)


def cactus():
    tube(GREEN, 0.62, (0, 0.3, 0), (0, 3.7, 0), smooth=False, sides=14)
    tube(GREEN, 0.34, (-0.4, 1.5, 0), (-1.35, 1.6, 0), (-1.4, 2.7, 0), sides=10)
    tube(GREEN, 0.3, (0.4, 2.1, 0), (1.2, 2.2, 0), (1.25, 3.0, 0), sides=10)
    for x, y, size in ((0, 4.3, 1), (-1.4, 3.04, 0.6), (1.25, 3.3, 0.6)):
        with at(x, y, size=size):
            for _ in around(5, 0.24):
                ball(PINK, 0.24, sides=8)
            ball(YELLOW, 0.2, y=0.14)
    turned("#F7DDA8", (0, 0), (1.5, 0), (1.0, 0.36), (0, 0.46), edge=0.1)
    with at(y=2.5, z=0.6):
        face(2.2)


def drum():
    turned(RED, (0, 0.16), (1.3, 0.16), (1.3, 1.9), (0, 1.9), edge=0.04)
    for y in (0, 1.74):
        turned(YELLOW, (1.2, y), (1.42, y), (1.42, y + 0.32), (1.2, y + 0.32), edge=0.08)
    turned(CREAM, (0, 1.8), (1.24, 1.8), (1.24, 1.98), (0, 2.0), edge=0.04)
    for i in range(12):
        a, b = pi * i / 6, pi * (i + 1) / 6
        low, high = (0.34, 1.72) if i % 2 else (1.72, 0.34)
        tube(CREAM, 0.05, (1.32 * cos(a), low, 1.32 * sin(a)), (1.32 * cos(b), high, 1.32 * sin(b)), smooth=False)
    for side, turn in ((-0.3, 24), (0.4, -30)):
        with at(side, 2.1, 0.2, turn_y=turn, turn_z=84):
            tube(WOOD, 0.09, (0, -1.1, 0), (0, 0.9, 0), smooth=False)
            ball(WOOD_PALE, 0.19, y=1)


def balloons():
    """Tied to a weight, which has their colours' light."""
    box(GOLD, 0.8, 0.6, 0.8, 0.12)
    for x, y, z, colour in ((-0.85, 3.9, 0, RED), (0.8, 4.2, 0.1, YELLOW), (0.05, 5.1, -0.2, TEAL)):
        tube(CREAM, 0.035, (0, 0.5, 0), (x * 0.4, y * 0.5, z), (x, y - 0.9, z), steps=2)
        with at(x, y, z, turn_z=-x * 12):
            turned(colour, (0, -1), (0.3, -0.86), (0.78, -0.2), (0.86, 0.3), (0.62, 0.82), (0, 1.04), smooth=True,
                   sides=18)
            turned(colour, (0, -1.16), (0.17, -1.14), (0.05, -0.96), (0, -0.9), edge=0.02)


def lantern():
    """For the evening."""
    turned(INK, (0, 0), (0.5, 0), (0.4, 0.3), (0.1, 0.4), (0.09, 3.3), (0, 3.3), edge=0.05)
    turned(INK, (0, 3.2), (0.5, 3.2), (0.46, 3.4), (0, 3.4), edge=0.04)
    turned(YELLOW, (0, 3.3), (0.36, 3.3), (0.52, 4.3), (0, 4.3), edge=0.06)
    turned(INK, (0, 4.25), (0.74, 4.25), (0.2, 4.8), (0, 4.8), edge=0.05)
    ball(YELLOW, 0.13, y=4.9)


def chat_bubble():
    """What a phone has too many of."""
    with at(y=2.2):
        plate(WHITE, soften([(-1.5, -0.9), (-0.7, -0.9), (-0.9, -1.9), (0.1, -0.9), (1.5, -0.9), (1.5, 1.2),
                             (-1.5, 1.2)], 0.34, 3, closed=True), 0.6, 0.14, steps=2)
        with at(y=0.1, z=0.3):
            plate(RED, curve([(0, -0.6), (0.66, 0.06), (0.62, 0.5), (0.26, 0.6), (0, 0.34), (-0.26, 0.6), (-0.62, 0.5),
                              (-0.66, 0.06)], 2, closed=True), 0.24, 0.08)
    turned(VIOLET, (0, 0), (0.9, 0), (0.8, 0.26), (0.14, 0.34), (0.12, 1.6), (0, 1.6), edge=0.08, sides=20)


def crystals():
    for x, z, size, turn, colours in ((0, 0, 1, 0, (ICE, ICE_LIGHT)), (1.0, 0.3, 0.66, -18, (TEAL, "#5FDDCF")),
                                      (-0.95, 0.3, 0.74, 16, ("#B9A4FF", "#DCD2FF")),
                                      (0.35, 0.8, 0.42, -8, (PINK, PINK_LIGHT))):
        with at(x, -0.2, z, turn_z=turn, turn_y=20 + 40 * x, size=size):
            turned(colours * 3, (0, 0), (0.66, 0), (0.9, 2.9), (0, 4.1), sides=6, edge=0)


def coins():
    """Stacks, and one that shows its face."""
    for x, z, count in ((-0.95, 0, 7), (0.5, -0.3, 10), (-0.1, 0.95, 4)):
        for i in range(count):
            with at(x + 0.05 * sin(5 * i + x), 0.3 * i, z + 0.05 * cos(7 * i)):
                turned((YELLOW, GOLD)[i % 2], (0, 0), (0.72, 0), (0.72, 0.31), (0, 0.31), edge=0.07, steps=1, sides=18)
    with at(1.1, 0.74, 0.9, turn_z=-8, turn_x=76):
        turned(GOLD, (0, -0.16), (0.76, -0.16), (0.76, 0.16), YELLOW, (0.6, 0.16), (0.6, 0.1), (0, 0.1), edge=0.04, sides=20)
        with at(y=0.12, turn_x=-90):
            plate(GOLD, star(5, 0.42, 0.22), 0.12, 0.03, corner=0.04)


def cloud():
    """Floats far away, 12 wide. No floor is near to darken it."""
    with part("Puffs", turns=True):
        for x, y, radius in ((0, 0.6, 2.4), (-2.6, 0, 1.7), (2.5, -0.1, 1.9), (4.4, -0.6, 1.2), (-4.4, -0.6, 1.1)):
            ball(WHITE, radius, x, y, 0.1 * x, stretch=(1.1, 0.86, 0.7), sides=14)


def bunting(swags=3, length=11.5, count=8):
    """Hangs on a wall between nails, its top at 0; each level paints it. No floor is near to darken it."""
    def sag(share):
        return 0.5 * (1 - (2 * share - 1) ** 2)

    def pennants(first):
        for swag in range(swags):
            for i in range(first, count, 2):
                share = (i + 0.5) / count
                plate(WHITE, [(-0.46, 0), (0.46, 0), (0, -1.15)], 0.07, 0.015, corner=0.05,
                      x=(swag + share - swags / 2) * length, y=-sag(share))

    with part("String", turns=True):
        for swag in range(swags):
            tube(WHITE, 0.05, *(((swag + k / 8 - swags / 2) * length, 0.02 - sag(k / 8), 0) for k in range(9)),
                 smooth=False, sides=5)
    with part("PennantsA", turns=True):
        pennants(0)
    with part("PennantsB", turns=True):
        pennants(1)


MODELS = {f"Props/{name}": recipe for name, recipe in {
    "Balloons": balloons,
    "BeachBall": beach_ball,
    "Blocks": blocks,
    "Bunting": bunting,
    "Cactus": cactus,
    "ChatBubble": chat_bubble,
    "Cloud": cloud,
    "Coins": coins,
    "Crystals": crystals,
    "Daisy": daisy,
    "Drum": drum,
    "Lantern": lantern,
    "Moon": moon,
    "Mushroom": mushroom,
    "Parasol": parasol,
    "Planet": planet,
    "Rocket": rocket,
    "SwimRing": swim_ring,
}.items()}

"""Two booths at the edge of the fair, seen from close by: the strength machine and the toy stall, with their people."""
from bench import *
from fair import GRASS, GRASS_LIGHT, SAND, flag, roof, tree
from judges import apron, ears, judge, look



def disc(colour, radius, thickness, z=0, edge=0.08):
    """Faces the viewer; its back is at z."""
    with at(z=z, turn_x=90):
        turned(colour, (0, 0), (radius, 0), (radius, thickness), (0, thickness), edge=edge)


def moustache(colour, size=1):
    for side in both():
        tube(colour, 0.11 * size, (side * 0.06, -0.19, 0.78), (side * 0.3, -0.25, 0.74), (side * 0.52, -0.16, 0.64),
             (side * 0.54, 0.02, 0.62), taper=[1, 1.1, 0.7, 0.3])


# ---- the strength machine: three stretches of gauge, each with three pairs of lamps and a prize at its end

FOOT, STRETCH = 1.7, 2.7


def strength_machine():
    with at(z=1):
        slab(VIOLET_DARK, 4.6, 5, 0.3, corner=1.2)
        slab(VIOLET, 4.1, 4.5, 0.3, corner=1, y=0.25)
    with at(y=0.5, z=2.1):
        turned((YELLOW, INK) * 8, (0, 0), (1.2, 0), (1.15, 0.32), (0, 0.32), sides=32, edge=0.06, steps=1)
    with part("Pad", 0, 0.75, 2.1):
        turned(RED, (0, 0), (0.95, 0), (0.95, 0.4), (0.55, 0.58), WHITE, (0.34, 0.6), RED, (0, 0.6), edge=0.14)
    with part("Tower", 0, 0.5, 0):
        with at(y=-0.5):
            tower()


def tower():
    plate(RED, [(-1.2, 0.4), (1.2, 0.4), (1.6, 10.6), (-1.6, 10.6)], 0.8, 0.16, corner=0.2, steps=2)
    plate(CREAM, soften(rectangle(1.5, 9.4), 0.5, 3, closed=True), 0.2, 0.06, y=5.7, z=0.42)
    plate("#4A4166", soften(rectangle(0.86, 8.8), 0.4, 3, closed=True), 0.1, 0.03, y=5.75, z=0.52)
    for row in range(9):
        y = FOOT + 0.7 + row * STRETCH / 3
        for side in both():
            with at(side * (0.98 + 0.03 * row), y, 0.4):
                disc(GOLD, 0.25, 0.1, z=-0.03, edge=0.03)
                ball("#C9B8C8", 0.18, z=0.1)
                with part(f"Lamp{row}{'LR'[side > 0]}", 0, 0, 0.32):
                    pass
    for i, (colour, rim) in enumerate(((LEAF, TEAL), (YELLOW, BLUE), (ORANGE, VIOLET))):
        top = FOOT + STRETCH * (i + 1)
        with part(f"Fill{i + 1}", 0, top - STRETCH, 0.58, turns=True):
            box(colour, 0.62, STRETCH, 0.16, 0.04)
        tube(GOLD, 0.16, (1, top, -0.1), (2.6, top, -0.1), smooth=False)
        with part(f"Prize{i + 1}", 3.25, top, 0.2, turns=True):
            plate(rim, star(14, 1.34, 1.17), 0.34, 0.08, corner=0.07)
            plate(rim, [(-1.72, 0), (-1, -0.5), (-1, 0.5)], 0.3, 0.06, corner=0.08)
            disc(CREAM, 1.02, 0.14, z=0.1, edge=0.05)
    with part("Puck", 0, FOOT, 0.78, turns=True):
        plate(WHITE, star(5, 0.66, 0.38), 0.22, 0.06, corner=0.08)
        plate(YELLOW, star(5, 0.5, 0.28), 0.16, 0.05, corner=0.06, z=0.12)
    with part("Sign", 0, 11.7, 0.1):
        plate(YELLOW, star(12, 2.15, 1.72), 0.5, 0.12, corner=0.12)
        disc(BLUE_DARK, 1.52, 0.2, z=0.18)
        with part("Bell", 0, 1, 0.75, turns=True):
            with at(size=(1, 1, 0.6)):
                turned(GOLD, (0, -1.9), (1.08, -1.9), (1.08, -1.68), YELLOW, (0.84, -1.45), (0.76, -0.6), (0.45, -0.18),
                       (0, -0.1), edge=0.2)
            ball(RED, 0.22)
            ball(RED, 0.27, y=-1.98)
            with at(y=-0.95, z=0.48):
                face(1.6)


def prize_ribbon():
    plate(RED, soften(rectangle(1.9, 0.8), 0.36, 3, closed=True), 0.06, 0.02)


def strongman():
    """His left arm holds the hammer straight out, as when it lands."""
    for side in both():
        tube(BLUE_DARK, 0.25, (side * 0.26, 0.9, 0), (side * 0.34, 0.3, 0), smooth=False)
        ball(INK, 0.28, side * 0.38, 0.19, 0.1, stretch=(1, 0.7, 1.4))
    turned(INK, (0, 0.7), (0.56, 0.7), (0.58, 0.95), TEAL, (0.66, 1.14), WHITE, (0.73, 1.33), TEAL, (0.76, 1.52), WHITE,
           (0.72, 1.71), TEAL, (0.4, 2), (0, 2.02), edge=0.05, steps=1)
    plate(YELLOW, star(5, 0.24, 0.13), 0.14, corner=0.03, y=0.86, z=0.57)
    with part("ArmRight", -0.66, 1.7, 0):
        ball(SKIN, 0.32, -0.14)
        tube(SKIN, 0.2, (-0.14, 0, 0), (-0.46, -0.34, 0), (-0.2, -0.68, 0.2), sides=10)
        ball(SKIN, 0.23, -0.16, -0.72, 0.24)
    with part("ArmLeft", 0.66, 1.74, 0, turns=True):
        ball(SKIN, 0.32, 0.14)
        tube(SKIN, 0.21, (0.14, 0, 0), (0.34, -0.08, 0.42), (0.32, -0.1, 0.8), sides=10)
        ball(SKIN, 0.26, 0.32, -0.1, 0.92)
        tube(WOOD, 0.12, (0.32, -0.1, 0.7), (0.32, -0.1, 2.6), smooth=False)
        with at(0.32, -0.1, 2.7):
            turned(CREAM, (0, -0.78), (0.6, -0.78), (0.6, -0.48), ORANGE, (0.53, -0.46), (0.56, 0), (0.53, 0.46), CREAM,
                   (0.6, 0.48), (0.6, 0.78), (0, 0.78), edge=0.08)
            for side in both():
                with at(side * 0.55, turn_y=side * 90):
                    plate(WHITE, star(5, 0.3, 0.16), 0.12, corner=0.03)
            with part("HammerHead"):
                pass
    with part("Head", 0, 1.95, 0):
        with at(y=0.72):
            ball(SKIN, 0.78, stretch=(1, 0.96, 0.95))
            look()
            ears(SKIN)
            moustache(BARK_DARK, 1.2)
            with at(y=0.34, turn_x=-8):
                turned(RED, (0.6, 0), (0.76, 0), (0.66, 0.2), (0.5, 0.2), edge=0.04)
            tube(BARK_DARK, 0.09, (0, 0.7, 0), (0.04, 0.98, 0.04), (0.22, 1.04, 0.1), (0.26, 0.9, 0.12),
                 taper=[1.2, 1, 0.8, 0.4])


# ---- the toy stall

def toy_stall():
    """The seller stands at (0.9, 0.75, -0.1)."""
    box(TEAL_DARK, 6.4, 6.2, 0.3, 0.1, z=-1.7, cuts=[("y", 2), ("y", 4), ("x", -2), ("x", 0), ("x", 2)])
    for i in range(8):
        box((TEAL, CREAM)[i % 2], 0.82, 1.6, 0.7, 0.1, x=(i - 3.5) * 0.8, z=1.2)
    box(WOOD, 7, 0.28, 1.3, 0.1, y=1.55, z=1.25, steps=2)
    for side in both():
        box(TEAL, 0.3, 1.6, 2.8, 0.08, x=side * 3.06, z=-0.3)
        with at(side * 3.1, 1.7, 1.3):
            turned((RED, WHITE) * 3, (0, 0), (0.16, 0), *((0.16, 0.3 * k) for k in range(1, 15)), (0, 4.2), sides=12,
                   twist=110, edge=0)
    for i in range(9):
        stripe = (RED, WHITE)[i % 2]
        with at((i - 4) * 0.84, 6.2, 0, turn_x=20):
            box(stripe, 0.86, 0.2, 3.9, 0.06)
        ball(stripe, 0.43, (i - 4) * 0.84, 5.56, 1.84, stretch=(1, 1.05, 0.3), sides=16)
    with at(y=7.25, z=0.5):
        plate(YELLOW, soften(rectangle(4.7, 1.9), 0.7, 4, closed=True), 0.36, 0.1)
        plate(VIOLET, soften(rectangle(4, 1.25), 0.45, 4, closed=True), 0.14, 0.04, z=0.2)
        for x in range(-3, 4):
            for y in both():
                ball(WHITE, 0.11, x * 0.56, y * 0.79, 0.2)
        for side in both():
            with at(side * 2.4, 0.1, 0.3, turn_z=-side * 14):
                plate(ORANGE, star(5, 0.66, 0.37), 0.26, corner=0.08)
    for y in (2.5, 3.9):
        box(WOOD_PALE, 6, 0.16, 0.9, 0.05, y=y, z=-1.2)
    for x, y, thing, colour in ((-2.3, 2.66, present, PINK), (-1.1, 2.66, teddy, WOOD), (2.45, 2.66, present, BLUE),
                                (-2.3, 4.06, teddy, VIOLET_LIGHT), (-1.2, 4.06, present, ORANGE),
                                (2.4, 4.06, teddy, PINK)):
        with at(x, y - 0.02, -1.15):
            thing(colour)
    with at(2.35, 1.8, 1.35, turn_y=24):
        present(VIOLET)
    with at(-0.7, 1.8, 1.45):
        turned(INK, (0, 0), (0.32, 0), (0.32, 0.08), YELLOW, (0.27, 0.1), (0.22, 0.3), (0, 0.38), edge=0.04)
        ball(YELLOW, 0.07, y=0.42)
    for x, z, size, colour in ((3.7, 2.3, 1.5, YELLOW), (2.7, 2.9, 1, RED)):
        with at(x, 0, z, turn_y=x * 30, size=size):
            present(colour)


def present(colour):
    box(colour, 0.74, 0.66, 0.66, 0.06)
    box(WHITE, 0.16, 0.68, 0.7, 0.03, y=0.01)
    with at(y=0.8):
        bow(WHITE, width=0.36)


def teddy(colour):
    ball(colour, 0.32, y=0.3)
    ball(colour, 0.3, y=0.76)
    ball(CREAM, 0.12, y=0.7, z=0.25)
    for side in both():
        ball(colour, 0.12, side * 0.23, 1)
        ball(colour, 0.14, side * 0.26, 0.13, 0.22)
        ball(colour, 0.11, side * 0.33, 0.44, 0.1)
        ball(INK, 0.04, side * 0.12, 0.83, 0.26)


def seller_head(skin):
    look()
    ears(skin)
    moustache(WHITE)
    with at(y=0.46, turn_x=-12, turn_z=6):
        turned("#FFDF84", (0, 0), (1.08, 0), (1.08, 0.09), (0.64, 0.11), (0.62, 0.52), (0, 0.52), edge=0.04)
        turned(RED, (0.5, 0.1), (0.67, 0.1), (0.66, 0.3), (0.5, 0.3), edge=0.03)


def seller_dress():
    apron()
    with at(y=1.86, z=0.5):
        bow(RED, width=0.36)


# ---- what lies around both

def fairground():
    """A round meadow whose far edge is the horizon."""
    with part("Ground"):
        with at(z=8):
            turned(GRASS, (0, -1), (27, -1), (27, -0.06), (0, -0.06), sides=64, edge=0)
        with at(z=2):
            turned(GRASS_LIGHT, (0, -0.2), (8.6, -0.2), (8.6, -0.03), (0, -0.03), sides=48, edge=0)
            turned(SAND, (0, -0.2), (7.4, -0.2), (7.4, 0), (0, 0), sides=48, edge=0)
    with part("Scenery"):
        for x, z, colour, size in ((-6.6, -13, VIOLET, 1), (7.6, -14, ORANGE, 0.9)):
            with at(x, -0.1, z, size=size):
                turned((colour, CREAM) * 6, (0, 0), (2.5, 0), (2.4, 2.6), (0, 2.6), sides=24, edge=0)
                plate(INK, [(-0.7, 0), (0.7, 0), (0.4, 1.3), (0, 1.9), (-0.4, 1.3)], 0.3, z=2.4)
                roof(colour, 2.9, 2.6, 2.2)
                flag(YELLOW, 4.7)
        for x, z, size in ((-2.4, -16, 1.5), (3, -17, 1.3), (-11, -10, 1.8), (11.5, -9, 1.7), (-14, -12, 1.3),
                           (14.5, -11, 1.4), (-8.4, -4, 1.1), (8.6, -3.5, 1.2)):
            with at(x, -0.1, z, size=size):
                tree()
        for i in range(26):
            angle, far = i * 2.4, 9 + i * 7 % 5
            with at(far * cos(angle), -0.06, 2 + far * sin(angle)):
                ball(GREEN, 0.24, stretch=(1.3, 0.7, 1.3), sides=8)
                ball((WHITE, YELLOW, PINK)[i % 3], 0.17, y=0.24, sides=8)


MODELS = {
    "Booths/Fairground": fairground,
    "Booths/PrizeRibbon": prize_ribbon,
    "Booths/Seller": lambda: judge(ORANGE, INK, seller_head, YELLOW, extra=seller_dress),
    "Booths/StrengthMachine": strength_machine,
    "Booths/Strongman": strongman,
    "Booths/ToyStall": toy_stall,
}

"""The people of the fun fair: 1.7 high, mostly head. Both arms are one part, which swings up to cheer."""
from bench import *


def visitor(shirt, trousers, hat, skin=SKIN):
    for side in both():
        ball(trousers, 0.17, side * 0.15, 0.16, 0.02, stretch=(1, 1.2, 1.2), sides=6)
    turned(shirt, (0, 0.22), (0.36, 0.24), (0.3, 0.7), (0.14, 0.9), (0, 0.9), sides=10, edge=0.06, steps=1)
    with at(y=1.22):
        ball(skin, 0.43, sides=12)
        for side in both():
            ball(INK, 0.06, side * 0.15, 0.02, 0.39, stretch=(1, 1.3, 0.6), sides=6)
        with at(y=-0.14, z=0.39):
            plate(RED_DARK, [(-0.1, 0.02), (-0.06, -0.06), (0.06, -0.06), (0.1, 0.02)], 0.06, 0)
        hat()
    with part("Arms", 0, 0.78, 0, turns=True):
        for side in both():
            tube(shirt, 0.07, (side * 0.22, 0, 0), (side * 0.5, -0.3, 0.03), smooth=False, sides=5)
            ball(skin, 0.11, side * 0.54, -0.35, 0.04, sides=6)


def hair(colour):
    ball(colour, 0.43, y=0.1, z=-0.09, sides=10)


def cap(colour):
    with at(y=0.16, turn_x=-14):
        turned(colour, (0, 0), (0.43, 0), (0.34, 0.24), (0, 0.34), sides=10, edge=0)
        ball(colour, 0.28, y=0.04, z=0.36, stretch=(1, 0.2, 1), sides=8)


def bunches(colour):
    hair(colour)
    for side in both():
        ball(colour, 0.19, side * 0.44, 0.3, -0.08, sides=8)


def party_hat(colour):
    hair(INK)
    turned((colour, WHITE) * 4, (0, 0.4), (0.24, 0.4), (0, 0.95), sides=8, edge=0)


MODELS = {
    "Fair/Visitor_Cap": partial(visitor, BLUE, INK, partial(cap, RED)),
    "Fair/Visitor_Bunches": partial(visitor, RED, WHITE, partial(bunches, GOLD)),
    "Fair/Visitor_Party": partial(visitor, YELLOW, BLUE_DARK, partial(party_hat, TEAL), "#C98B5E"),
    "Fair/Visitor_Curls": partial(visitor, VIOLET, INK, partial(bunches, BARK_DARK), SKIN_DARK),
}

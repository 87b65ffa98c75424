"""Guests who come by on their own. Wings, heads and tails turn where they grow."""
from bench import *


def crow():
    """About 1.3 high; its feet are at 0."""
    feathers = "#4A4166"
    ball(feathers, 0.42, y=0.55, stretch=(0.95, 1, 1.25))
    ball("#6C6190", 0.3, y=0.48, z=0.24, stretch=(0.95, 1, 0.95))
    for side in both():
        tube(ORANGE, 0.04, (side * 0.14, 0.24, 0.04), (side * 0.14, 0.03, 0.06), (side * 0.15, 0.03, 0.22),
             smooth=False)
    for name, side in (("WingRight", -1), ("WingLeft", 1)):
        with part(name, side * 0.36, 0.72, 0):
            with at(turn_y=side * 90, turn_z=0):
                plate(INK, curve([(0.22, 0.04), (0.26, -0.2), (0, -0.42), (-0.52, -0.5), (-0.5, -0.2), (-0.1, 0.1)], 2,
                                 closed=True), 0.11, z=0.02)
    with part("Tail", 0, 0.62, -0.42):
        with at(turn_x=-112):
            plate(INK, [(-0.1, -0.08), (0.1, -0.08), (0.22, 0.46), (0, 0.54), (-0.22, 0.46)], 0.1, corner=0.04)
    with part("Head", 0, 0.86, 0.2):
        ball(feathers, 0.33, y=0.2, z=0.06)
        for side in both():
            ball(WHITE, 0.12, side * 0.15, 0.28, 0.29, stretch=(1, 1.1, 0.6))
            ball(INK, 0.06, side * 0.13, 0.27, 0.36, stretch=(1, 1, 0.6))
        tube(ORANGE, 0.1, (0, 0.16, 0.3), (0, 0.12, 0.66), taper=[1.2, 0.3], smooth=False)
        for x, turn in ((-0.05, 24), (0.05, -6)):
            with at(x, 0.48, 0, turn_z=turn):
                plate(INK, [(-0.05, 0), (0.05, 0), (0, 0.22)], 0.08, 0.02)


def fat_cat():
    """Mostly belly; about 2.6 high."""
    fur, dark, pale = "#9C94C4", "#726A9E", "#F3EDFA"
    with at(y=0.95):
        ball(fur, 1.0, stretch=(1.12, 0.94, 1))
        ball(pale, 0.78, y=-0.12, z=0.34, stretch=(1, 0.94, 0.9))
        for y, wide in ((0.56, 0.4), (0.2, 0.5)):
            for side in both():
                with at(side * 0.98, y * 0.9, 0.1, turn_z=side * -60 * y):
                    ball(dark, 0.22, stretch=(0.6, 0.45, wide * 2.4))
    for side in both():
        ball(fur, 0.32, side * 0.55, 0.22, 0.72, stretch=(1, 0.7, 1.25))
        ball(pale, 0.14, side * 0.55, 0.24, 1.08, stretch=(1, 0.8, 0.4))
    for name, side in (("PawRight", -1), ("PawLeft", 1)):
        with part(name, side * 0.78, 1.42, 0.3):
            tube(fur, 0.2, (0, 0, 0), (side * 0.06, -0.3, 0.3), (side * -0.16, -0.5, 0.52))
    with part("Tail", 0.4, 0.3, -0.8):
        tube(fur, 0.17, (0, 0, 0), (0.6, 0, -0.1), (0.98, 0.34, 0), (0.9, 0.8, 0.05), taper=[1, 1.05, 1, 0.8])
        ball(dark, 0.17, 0.88, 0.86, 0.05)
    with part("Head", 0, 1.72, 0.1):
        with at(y=0.38):
            ball(fur, 0.66, stretch=(1.18, 0.9, 0.95))
            for side in both():
                with at(side * 0.46, 0.4, 0, turn_z=-side * 24):
                    plate(fur, [(-0.24, -0.1), (0.24, -0.1), (0.02, 0.42)], 0.2, corner=0.06)
                    plate(PINK, [(-0.13, -0.04), (0.13, -0.04), (0.01, 0.26)], 0.1, 0.03, z=0.08)
                ball(pale, 0.22, side * 0.17, -0.18, 0.52, stretch=(1.1, 0.8, 0.8))
                ball(WHITE, 0.16, side * 0.3, 0.1, 0.5, stretch=(1, 0.9, 0.5))
                ball(INK, 0.085, side * 0.27, 0.07, 0.57, stretch=(0.8, 1, 0.5))
                plate(fur, rectangle(0.42, 0.14), 0.16, corner=0.05, x=side * 0.3, y=0.2, z=0.56)      # it is bored
                for y in (-0.12, -0.22):
                    with at(side * 0.52, y, 0.54, turn_z=side * (y + 0.17) * 200):
                        plate(INK, rectangle(0.36, 0.025), 0.03, 0.005)
            ball(PINK, 0.09, y=-0.08, z=0.68, stretch=(1.3, 0.8, 0.7))
            ball(dark, 0.13, y=0.5, z=0.32, stretch=(0.6, 0.6, 1.2))


MODELS = {"Animals/Crow": crow, "Animals/FatCat": fat_cat}

"""Grinding machines and cannons: one of each, dressed in many ways."""
from bench import *

STONE_RADIUS, STONE_WIDTH, STONE_HEIGHT = 1.3, 0.7, 3.4


def grinder(body, dark, panel=CREAM, disc=TEAL, hub=YELLOW, emblem=ORANGE, crest=None):
    """The stone turns about z; the toy comes from the left, so the hood covers the right."""
    box(dark, 2.94, 0.3, 2.27, 0.12)
    box(body, 2.52, 0.97, 1.93, 0.24, y=0.21, steps=2)
    with at(y=0.69, z=0.98):
        plate(panel, rectangle(1.85, 0.5), 0.12, corner=0.17)
        with at(-0.57, 0, 0.04, turn_x=90):
            turned(disc, (0, 0), (0.17, 0), (0.17, 0.1), (0, 0.1), edge=0.04)
        for i in range(3):
            plate(INK, rectangle(0.11, 0.27), 0.08, 0.02, corner=0.05, x=0.12 + 0.25 * i, z=0.04)
    plate(body, [(-0.66, 1), (0.66, 1), (0.3, 3.5), (0.16, 3.7), (-0.16, 3.7), (-0.3, 3.5)], 0.26, 0.08, corner=0.1,
          z=-0.6)
    with at(y=STONE_HEIGHT):
        outer = STONE_RADIUS + 0.28
        plate(body, arc(outer, outer - 0.2, -38, 82), STONE_WIDTH + 0.28, 0.06)
        for z in both():
            plate(body, arc(outer - 0.01, STONE_RADIUS - 0.27, -37.5, 81.5), 0.1, z=z * (STONE_WIDTH / 2 + 0.13))
        if crest:
            with at(outer * cos(1.1), outer * sin(1.1), turn_z=1.1 * 180 / pi - 90):
                crest()
    with part("Wheel", y=STONE_HEIGHT, turns=True):
        stone(disc, hub, emblem)
    with part("Contact", -STONE_RADIUS, STONE_HEIGHT):      # where the toy is ground
        pass


def stone(disc, hub, emblem):
    front, edge = STONE_WIDTH / 2, STONE_RADIUS
    with at(turn_x=90):
        turned(disc, (0, -front - 0.04), (0.78, -front - 0.04), (0.78, -front),
               STONE, (edge, -front), (edge, front), (0.78, front),
               disc, (0.78, front + 0.04), (0.44, front + 0.04),
               hub, (0.44, front + 0.18), (0, front + 0.18), edge=0.05, sides=40, steps=1)
    plate(emblem, star(5, 0.3, 0.16), 0.12, corner=0.04, z=front + 0.2)
    for radius, start, length in ((1.14, 20, 62), (1.14, 140, 50), (1.14, 255, 66), (0.96, 70, 46), (0.96, 200, 60),
                                  (0.96, 320, 40)):
        plate(STONE_LIGHT, speed_line(radius, start, length), 0.03, 0.005, z=front + 0.005)


def speed_line(radius, start, length, steps=6):
    """A crescent painted on the stone, so that one sees it turn."""
    angles = [(start + length * i / steps) * pi / 180 for i in range(steps + 1)]
    swell = [0.035 * sin(pi * i / steps) for i in range(steps + 1)]
    return ([((radius + s) * cos(a), (radius + s) * sin(a)) for a, s in zip(angles, swell)] +
            [((radius - s) * cos(a), (radius - s) * sin(a)) for a, s in list(zip(angles, swell))[-2:0:-1]])


def crown():
    turned(GOLD, (0, -0.1), (0.34, -0.1), (0.4, 0.3), (0, 0.2), edge=0.04)
    for _ in around(6, 0.37):
        ball(RED, 0.11, y=0.34)


def unicorn_crest():
    """Ears, a horn, and a mane that runs down the hood."""
    horn(0.8)
    for side in both():
        with at(side * 0.28, 0, turn_z=-side * 16):
            plate(WHITE, [(-0.13, -0.1), (0.13, -0.1), (0, 0.4)], 0.16, corner=0.04)
    for i in range(6):
        angle = -0.16 * (i + 1.6)
        ball((PINK, YELLOW, TEAL, VIOLET_LIGHT)[i % 4], 0.24, 1.6 * sin(-angle), 1.6 * cos(angle) - 1.58, sides=10)


def horn(high):
    turned((YELLOW, GOLD) * 3, (0, -0.1), (0.17, -0.05), (0.02, high), (0, high), edge=0, sides=12, twist=160 / high)


def star_badge(colour):
    def crest():
        with at(y=0.77, z=-0.08, turn_x=-90):
            plate(colour, star(5, 0.3, 0.17), 0.12, corner=0.04)
    return crest


def unicorn_head():
    """The barrel is its neck and nose."""
    with at(y=0.66, z=-1.25, turn_x=-32):
        horn(1.1)
    for side in both():
        with at(side * 0.42, 0.62, -0.72, turn_z=-side * 22, turn_x=-10):
            plate(WHITE, [(-0.16, -0.1), (0.16, -0.1), (0, 0.46)], 0.14, corner=0.05)
        ball(INK, 0.12, side * 0.7, 0.12, -1.25, stretch=(0.4, 1.3, 1))
        ball(PINK, 0.12, side * 0.72, -0.14, -1.12, stretch=(0.3, 0.7, 1))
    for i in range(6):
        ball((PINK, YELLOW, TEAL, VIOLET_LIGHT)[i % 4], 0.27, 0.06 * (-1) ** i, 0.8 - 0.3 * (i == 5), -0.6 + 0.29 * i,
             sides=10)


def cannon(barrel, foot=CREAM, trim=YELLOW, wheel=YELLOW, rim=GOLD, stripe=CREAM, crest=star_badge(YELLOW)):
    """Shoots away from the viewer; the barrel lies level and tilts about its axle."""
    with part("Foot"):
        for side in both():
            with at(side * 0.6, 0.2, turn_y=-90):
                plate(foot, [(-1.1, 0), (1.4, 0), (1.4, 0.35), (0.05, 1.12), (-0.5, 1.12), (-1.1, 0.7)], 0.26, 0.08,
                      corner=0.14)
        box(foot, 1.2, 0.35, 0.5, 0.08, y=0.3, z=0.85)
        box(rim, 1.7, 0.26, 0.26, 0.06, y=0.65, z=-0.1)
    for name, side in (("WheelLeft", -1), ("WheelRight", 1)):
        with part(name, side * 0.98, 0.78, -0.1):
            with at(turn_z=-90 * side):
                turned(wheel, (0, -0.18), (0.78, -0.18), (0.78, 0.18), (0.56, 0.18), rim, (0.54, 0.13), (0.3, 0.13),
                       barrel, (0.26, 0.3), (0, 0.3), sides=28, steps=1)
    with part("Barrel", y=1.25, z=-0.1):
        with at(turn_x=-90):
            ball(trim, 0.28, y=-1.5, sides=18)
            turned(barrel, (0, -1.3), (0.45, -1.22, 0.3), (0.78, -0.85, 0.4), (0.76, 0.2, 0.5), (0.64, 1.6), INK,
                   (0.5, 1.6), (0.5, 0.9), (0, 0.9), sides=24, edge=0.05)
            turned(trim, (0.5, 1.5), (0.76, 1.5), (0.76, 1.95), (0.5, 1.95), edge=0.1)
            for y, radius in ((-0.5, 0.78), (0.42, 0.74)):
                turned(stripe, (radius - 0.08, y), (radius + 0.05, y), (radius + 0.05, y + 0.24),
                       (radius - 0.08, y + 0.24), edge=0.05, sides=24)
        crest()
        with part("Muzzle", z=-1.95):
            pass


MODELS = {
    "Grinders/Purple": lambda: grinder("#B350E6", "#8C36BE"),   # stands out in the violet worlds too
    "Grinders/Brown": lambda: grinder(WOOD, BARK, disc=RED, emblem=RED),
    "Grinders/Red": lambda: grinder(RED, RED_DARK),
    "Grinders/Ocean": lambda: grinder(TEAL, TEAL_DARK, disc=ORANGE, hub=WHITE, emblem=BLUE),
    "Grinders/Special": lambda: grinder(YELLOW, GOLD, disc=PINK, hub=WHITE, emblem=PINK, crest=crown),
    "Grinders/Unicorn": lambda: grinder(WHITE, PINK, panel=PINK_LIGHT, disc=VIOLET_LIGHT, hub=PINK, emblem=YELLOW,
                                        crest=unicorn_crest),
    "Cannons/Star": lambda: cannon(RED),
    "Cannons/Gold": lambda: cannon(YELLOW, foot=RED, trim=GOLD, wheel=RED, rim=RED_DARK, stripe=GOLD,
                                   crest=star_badge(WHITE)),
    "Cannons/Ocean": lambda: cannon(TEAL, trim=ORANGE, wheel=ORANGE, rim=ORANGE_DARK),
    "Cannons/Candy": lambda: cannon(PINK, foot=VIOLET_LIGHT, trim=WHITE, wheel=WHITE, rim=PINK, stripe=RED,
                                    crest=star_badge(WHITE)),
    "Cannons/Unicorn": lambda: cannon(WHITE, foot=PINK, trim=PINK, wheel=VIOLET_LIGHT, rim=VIOLET, stripe=PINK_LIGHT,
                                      crest=unicorn_head),
}

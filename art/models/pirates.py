"""Targets for the pirates and their islands: the same cargo in the colours of each place."""
from bench import *
from targets import stand


class Place:
    def __init__(self, wood, frame, trim, barrel, paper, mark=None):
        self.wood, self.frame, self.trim, self.barrel, self.paper, self.mark = wood, frame, trim, barrel, paper, mark


def skull(colour=WHITE):
    """About 1 wide; faces the viewer."""
    for side in both():
        with at(turn_z=side * 40, z=-0.04):
            plate(colour, [(-0.5, -0.05), (-0.58, -0.12), (-0.48, -0.14), (0.48, -0.14), (0.58, -0.12), (0.5, -0.05),
                           (0.58, 0.02), (0.48, 0.04), (-0.48, 0.04), (-0.58, 0.02)], 0.09 + 0.015 * side, 0.02, y=0.02)
    plate(colour, curve([(-0.18, -0.28), (-0.2, -0.12), (-0.32, 0.04), (-0.28, 0.32), (0, 0.44), (0.28, 0.32),
                         (0.32, 0.04), (0.2, -0.12), (0.18, -0.28)], 2, closed=True), 0.16, 0.04, y=0.04)
    for side in both():
        ball(INK, 0.085, side * 0.13, 0.12, 0.07, stretch=(1, 1.1, 0.4))
    ball(INK, 0.04, 0, 0, 0.08, stretch=(1, 1.2, 0.4))


def palm():
    for i in range(5):
        with at(z=0.02 * i, turn_z=-72 + 36 * i):
            plate((GREEN, GREEN_DARK)[i % 2], curve([(0, -0.04), (0.1, 0.14), (0.08, 0.38), (0, 0.54), (-0.08, 0.38),
                                                     (-0.1, 0.14)], 2, closed=True), 0.09, 0.02)
    for x in (-0.1, 0.1):
        ball(BARK, 0.11, x, -0.08, 0.08)


def starfish():
    plate(YELLOW, star(5, 0.46, 0.2), 0.16, 0.06, corner=0.07)
    with at(y=0.02, z=0.09):
        eyes(0.08, 0.045)


def flower():
    for i in range(6):
        with at(turn_z=60 * i, z=0.012 * (i % 2)):
            plate(PINK, [(x * 0.13, 0.24 + y * 0.19) for x, y in circle(1, 10)], 0.1, 0.03)
    ball(YELLOW, 0.15, z=0.05, stretch=(1, 1, 0.6))


PLACES = {
    "Pirates": Place(WOOD, WOOD_PALE, STEEL, ("#E0693A", "#B9502A"), "#FBE6B8"),
    "Isles": Place("#D2A45E", "#FBE3B2", TEAL, ("#D2A45E", "#FBE3B2"), "#FBE3B2", palm),
    "Isles02": Place("#E58A5B", "#FFDCC0", "#4FB7E8", ("#E58A5B", "#FFDCC0"), "#FFDCC0", starfish),
    "Isles03": Place("#8F79D9", "#D8CCFF", YELLOW, ("#8F79D9", "#D8CCFF"), "#D8CCFF", flower),
}


def mark(place, size=1):
    """What the place paints on its things."""
    if place.mark:
        with at(size=size):
            place.mark()


def crate(place, size=1):
    with at(size=size):
        box(place.wood, 1.46, 1.5, 1.46, 0.05, y=0.04)
        for x in both():
            for z in both():
                box(place.frame, 0.3, 1.6, 0.3, 0.05, x=x * 0.66, z=z * 0.66)
        for side in around(4, 0.68):
            for y in (0.02, 1.31):
                box(place.frame, 1.2, 0.27, 0.24, 0.05, y=y)
            if side != 1 or not place.mark:
                with at(y=0.8, turn_z=45):
                    box(place.frame, 1.5, 0.24, 0.16, 0.04, y=-0.12)
        with at(y=0.8, z=0.76):
            mark(place, 0.95)


def two_crates(place):
    crate(place, 0.82)
    with at(0.06, 1.3, turn_y=14):
        crate(place, 0.62)


def barrel(place):
    wood, top = place.barrel
    turned(wood, (0, 0), (0.6, 0), (0.72, 0.3), (0.79, 0.88), (0.72, 1.46), (0.6, 1.76), (0.52, 1.76), (0.52, 1.68),
           top, (0, 1.68), section=grooved(9, 0.05), edge=0.05, steps=1)
    for y, lean in ((0.26, 0.035), (1.28, -0.035)):
        turned(place.trim, (0.68, y), (0.81 - lean, y), (0.81 + lean, y + 0.22), (0.68, y + 0.22), edge=0.03, steps=1)
    with at(y=0.88, z=0.76):
        mark(place, 0.8)
        if not place.mark:
            ball(INK, 0.13, stretch=(1, 1, 0.5))


def treasure_map(place):
    """Rolled at both ends; the cross marks the spot."""
    stand(0.5)
    with at(y=1.34):
        box(place.paper, 1.5, 1.3, 0.1, 0.03, y=-0.65)
        for side in both():
            with at(y=side * 0.7, turn_z=90):
                turned("#E5C98F", (0, -0.84), (0.15, -0.84), (0.15, 0.84), (0, 0.84), edge=0.04)
                turned(place.trim, (0, -0.96), (0.08, -0.96), (0.08, 0.96), (0, 0.96), edge=0.03, sides=8)
        for i in range(5):
            with at(-0.52 + 0.2 * i, -0.32 + (0, 0.12, 0.1, 0.2, 0.36)[i], 0.05, turn_z=(40, 10, 10, 45, 50)[i]):
                plate(BARK, rectangle(0.14, 0.06), 0.05, 0.01)
        for side in both():
            with at(0.46, 0.26, 0.05, turn_z=side * 45):
                plate(RED, rectangle(0.42, 0.11), 0.06 + 0.01 * side, 0.02)
        with at(-0.4, 0.26, 0.06):
            mark(place, 0.6)


def chest(place):
    """Open just enough to show what is inside."""
    box(place.wood, 1.8, 0.86, 1.2, 0.07)
    for x in (-0.62, 0.62):
        box(place.trim, 0.22, 0.9, 1.28, 0.04, x=x)
    box(place.frame, 1.88, 0.16, 1.28, 0.04, y=0.78)
    for x, y, z in ((-0.56, 1.0, 0.3), (-0.22, 1.06, 0.34), (0.14, 1.02, 0.3), (0.5, 1.06, 0.32), (-0.38, 1.12, 0.05),
                    (0.32, 1.14, 0.04), (0, 1.12, 0.12)):
        ball(YELLOW, 0.2, x, y, z, sides=10)
    ball(RED, 0.15, 0.34, 1.16, 0.38, sides=6)
    with at(y=0.94, z=-0.58, turn_x=-42):
        with at(z=0.6, turn_z=90):
            turned(place.wood, (0, -0.9), (0.6, -0.9), (0.6, 0.9), (0, 0.9), section=lid(), edge=0.05)
            for x in (-0.62, 0.62):
                turned(place.trim, (0, x - 0.11), (0.645, x - 0.11), (0.645, x + 0.11), (0, x + 0.11), section=lid(),
                       edge=0.03, steps=1)
    plate(YELLOW, rectangle(0.36, 0.4), 0.14, corner=0.08, y=0.66, z=0.64)
    plate(INK, rectangle(0.08, 0.16), 0.08, 0.02, corner=0.03, y=0.64, z=0.7)


def lid():
    """Half a circle, the round side up once the turned shape lies down."""
    return [(cos(a), sin(a)) for a in (pi * i / 8 - pi / 2 for i in range(9))]


def wooden_plank(place, width):
    """Upright boards with a warning."""
    count = round(width / 0.42)
    for i in range(count):
        x, high = (i - (count - 1) / 2) * 0.43, (1.9, 2.04, 1.84, 1.98)[i % 4]
        plate((place.wood, "#BB7D42")[i % 2], [(x - 0.21, 0), (x + 0.21, 0), (x + 0.21, high - 0.08), (x + 0.1, high),
                                               (x - 0.21, high - 0.05)], 0.24)
    for y in (0.42, 1.56):
        box(place.frame, 0.43 * count + 0.06, 0.22, 0.12, 0.03, y=y - 0.11, z=0.15)
        for x in both():
            ball(STEEL_DARK, 0.05, x * (0.215 * count - 0.14), y, 0.21)
    with at(y=1, z=0.15, size=min(1, 0.43 * count * 0.75)):
        skull()


CARGO = {
    "Barrel": barrel,
    "BoxWooden_L": crate,
    "BoxWooden_M": partial(crate, size=0.8),
    "Chest": chest,
    "Map": treasure_map,
}
ISLANDS = ("Isles", "Isles02", "Isles03")
PIRATES = PLACES["Pirates"]

MODELS = {
    **{f"Targets/{name}_{cargo}": partial(recipe, place)
       for name, place in PLACES.items() for cargo, recipe in CARGO.items()},
    **{f"Targets/{name}_BoxWooden_MM": partial(two_crates, PLACES[name]) for name in ISLANDS},
    "Targets/Pirates_BoxWooden_S": partial(crate, PIRATES, 0.62),
    "Targets/Pirates_PlankWooden_S": partial(wooden_plank, PIRATES, 0.86),
    "Targets/Pirates_PlankWooden_M": partial(wooden_plank, PIRATES, 1.3),
    "Targets/Pirates_PlankWooden_L": partial(wooden_plank, PIRATES, 1.72),
}

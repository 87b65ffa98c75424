"""The islands of the fun fair, what stands on them from the start, and the decorations that the player adds.

Ground is at y = 0, the sea at -1.6. An island that is still locked shows its landmarks as pale shapes.
"""
from bench import *
import decor
import fair
import kitchen
import pirates
import props

SEA, SEA_LIGHT, FOAM = "#62C4FF", "#8FDEFF", "#D9F2FF"
BEACH, BEACH_WET, SPONGE, ICING = "#FFE3A8", "#EFC583", "#F2C27A", "#FFB3CF"
MARBLE, MARBLE_DARK = "#D8CCFF", "#A68CFF"
WATER = -1.6


def lying(colour, outline, height, y=0, edge=0.08, steps=1):
    """A plate on the ground; the outline is (x, z)."""
    with at(y=y + height / 2, turn_x=90):
        plate(colour, outline, height, edge, steps=steps)


def disc(colour, radius, y, height, sides=24):
    turned(colour, (0, y), (radius, y), (radius, y + height), (0, y + height), edge=min(0.06, height / 3), steps=1,
           sides=sides)


def grown(outline, times):
    return [(x * times, z * times) for x, z in outline]


def shallows(outline):
    """Surf around a shore. Like all that lies below the ground, it must keep the floor's shade out."""
    with part("Shallows", turns=True):
        lying(SEA_LIGHT, grown(outline, 1.17), 0.1, WATER - 0.06, 0)
    with part("Surf", turns=True):
        lying(WHITE, grown(outline, 1.05), 0.1, WATER - 0.02, 0)


# ---- the sea

def sea():
    with part("Water", turns=True):
        disc(SEA, 110, WATER - 0.5, 0.5, sides=48)
    with part("Waves", turns=True):
        for i in range(44):
            reach, angle = 15 + 0.7 * i, i * 2.4
            with at(reach * cos(angle), WATER, reach * sin(angle) - 6):
                for x in (-0.55, 0.55):
                    lying(FOAM, [(x + u, v + x * 0.01) for u, v in arc(0.7, 0.52, 35, 145, 3)], 0.02, 0.01 + x / 99, 0)


def bridge():
    """6 long, along z."""
    for i in range(8):
        z = (i - 3.5) * 0.72
        with at(0, 0.42 - 0.055 * z * z, z, turn_x=6 * z):
            box((WOOD_PALE, YEAR_RING)[i % 2], 2.2, 0.16, 0.68, 0.04)
    for side in both():
        tube(RED, 0.09, (side * 1.05, 0.85, -2.6), (side * 1.05, 1.3, 0), (side * 1.05, 0.85, 2.6), sides=6)
        for z in (-2.6, 0, 2.6):
            top = 0.95 if z else 1.4
            tube(CREAM, 0.13, (side * 1.05, WATER, z), (side * 1.05, top, z), smooth=False, sides=6)


def sailing_boat():
    ball(RED, 0.7, y=0.1, stretch=(1.9, 0.7, 1), sides=12)
    ball(CREAM, 0.56, y=0.36, stretch=(1.9, 0.5, 1), sides=10)
    tube(WOOD, 0.06, (0, 0.3, 0), (0, 3, 0), smooth=False)
    plate(WHITE, [(0.12, 0.9), (1.4, 0.9), (0.12, 2.9)], 0.08, 0.02)
    plate(YELLOW, [(-0.12, 0.9), (-1, 0.9), (-0.12, 2.4)], 0.08, 0.02)


# ---- the main island

def main_scenery():
    """All of it that never moves."""
    shallows(soften(rectangle(20, 27.6), 3.6, 4, closed=True))
    for x, z, size in ((-8.6, -5.9, 0.9), (8.8, -11.4, 1.15), (6.2, -12.6, 0.9), (-8.8, 3.6, 0.9), (8.9, 3.9, 0.85),
                       (-8.6, 12, 0.9), (8.4, 12.3, 0.85), (-3.9, -12.9, 1)):
        with at(x, 0, z, size=size):
            fair.tree()
    for x, z in ((-9, -9), (9, -5.9), (-9, 7)):
        with at(x, 0, z, size=0.9):
            fair.pine()
    for x, z in ((-1.5, 6.9), (1.5, 6.9), (-3.2, -5.2), (3.2, -5.2)):
        with at(x, 0, z):
            fair.lantern()
    with part("Flowers"):       # too low for a shadow
        for x, z in ((-3.6, 12.8), (3.6, 12.8), (5.8, 12.9), (-5.8, 12.9)):
            with at(x, 0, z):
                fair.flower_bed(sides=6)


def pavement():
    """Under a ride; 5 by 4.4."""
    slab(CREAM_DARK, 5, 4.4, 0.14, corner=1.1, edge=0.04)


def bedding(colour, wide, deep):
    """Where a decoration will be: a patch, staked out."""
    slab(colour, wide, deep, 0.08, corner=min(wide, deep) * 0.4, edge=0.03)
    for x in both():
        for z in both():
            ball(WHITE, 0.12, x * (wide / 2 - 0.4), 0.08, z * (deep / 2 - 0.4), sides=6)


def garden():
    bedding(fair.GRASS_LIGHT, 4.4, 3.2)
    with part("First", -1.2, 0, -0.5):
        with at(size=0.62):
            decor.daisy()
    with part("Second", 0.7, 0.05, -0.5):
        fair.bench()
        with at(0, 0, 1.3):
            fair.flower_bed()
    with part("Third", -0.9, 0, 0.8):
        with at(size=0.5):
            fair.tree(PINK, PINK_LIGHT)


def party():
    bedding(fair.GRASS_LIGHT, 2.2, 3.8)
    with part("First", 0.1, 0, -1.1):
        with at(size=0.55):
            decor.balloons()
    with part("Second", -0.3, 0, 0.1):
        with at(size=0.36):
            decor.drum()
    with part("Third", 0.3, 0, 1.2):
        for x, y, colour in ((-0.36, 0, TEAL), (0.38, 0, VIOLET), (0, 0.6, RED)):        # presents
            with at(x, y, turn_y=40 * x + 20 * y):
                box(colour, 0.6, 0.6, 0.6, 0.05)
                box(YELLOW, 0.14, 0.63, 0.64, 0.02)
        with at(y=1.34):
            bow(YELLOW, width=0.4)


# ---- the terrace of the trophies

STANDS = ((-6.4, -0.4), (-3.5, -2.9), (0, -3.9), (3.5, -2.9), (6.4, -0.4))


def terrace():
    shallows(soften(rectangle(20, 19), 4.4, 4, closed=True))
    with part("Ground", turns=True):
        slab(VIOLET, 19.6, 18.6, 1.5, corner=4, edge=0.3, y=-2)
        slab(MARBLE, 20, 19, 0.9, corner=4.2, edge=0.35, y=-0.9, steps=2)
    with part("Inlay"):         # too flat for a shadow
        with at(z=1.2):
            disc(YELLOW, 3.3, -0.05, 0.09, 32)
            disc(RED, 3, -0.05, 0.14, 32)
            lying(YELLOW, [(x, -y) for x, y in soften(star(5, 1.9, 1), 0.15, 2, closed=True)], 0.1, 0.03, 0.02)
        with at(z=6.4):
            slab(YELLOW, 2.7, 5.6, 0.07, corner=0.3, edge=0.02, y=-0.04)
            slab(RED, 2.2, 5.5, 0.11, corner=0.2, edge=0.02, y=-0.04)
        for x, z in STANDS:
            plate(YELLOW, star(5, 0.3, 0.16), 0.14, corner=0.03, x=x, y=0.68, z=z + 1.08)
    for x, z in STANDS:
        with at(x, 0, z):
            turned(CREAM, (0, 0), (1.45, 0), (1.45, 0.3), (1.1, 0.36), (1.05, 1.0), GOLD, (1.3, 1.06), (1.3, 1.24), RED,
                   (1.15, 1.26), (1.1, 1.4), (0, 1.4), sides=20, edge=0.05, steps=1)


def colonnade():
    def place(degrees):
        return 8.6 * sin(degrees * pi / 180), 0.6 - 8.4 * cos(degrees * pi / 180)

    for degrees in (-66, -40, -14, 14, 40, 66):
        x, z = place(degrees)
        with at(x, 0, z):
            turned(CREAM, (0, 0), (0.6, 0), (0.6, 0.3), (0.4, 0.4), (0.34, 4.5), GOLD, (0.56, 4.7), (0.56, 4.9),
                   (0, 4.9), sides=12, edge=0.04)
    with at(0, 5.2, 0.6, turn_x=-90):
        plate(VIOLET, arc(9.1, 7.8, 18, 162, 16), 0.7, 0.15)
    with at(0, 7, -7.8):
        plate(YELLOW, star(5, 1.9, 1.05), 0.6, 0.16, corner=0.2)
    with part("Trim"):          # too small for a shadow
        for i in range(13):
            x, z = place(-66 + 11 * i)
            ball((YELLOW, WHITE)[i % 2], 0.26, x, 5.7, z, sides=8)
        with at(0, 7.1, -7.48):
            face(2.2)
    for x, z in ((-8.2, 2.6), (8.2, 2.6), (-2.3, 8.2), (2.3, 8.2), (7.6, 6.6), (5, 7.6)):
        with at(x, 0, z):
            turned(GOLD, (0, 0), (0.36, 0), (0.5, 0.6), (0, 0.6), edge=0.04, sides=10)
            ball(GREEN, 0.62, y=1.1, sides=10)
            ball(LEAF, 0.4, y=1.9, sides=10)


def fountain():
    disc(MARBLE_DARK, 2.3, -0.02, 0.08)
    with part("First"):
        turned(CREAM, (0, 0), (2, 0), (2.1, 0.6), (1.8, 0.62), BLUE_LIGHT, (1.75, 0.45), (0, 0.45), edge=0.07, sides=24,
               steps=1)
    with part("Second"):
        turned(CREAM, (0, 0.3), (0.45, 0.3), (0.25, 1.3), (1.1, 1.7), (1.1, 1.86), BLUE_LIGHT, (0.9, 1.8), (0, 1.8),
               edge=0.05, sides=16, steps=1)
        for _ in around(6):
            tube(ICE_LIGHT, 0.07, (0, 1.8, 1), (0, 1.5, 1.36), (0, 0.45, 1.46), steps=2)
    with part("Third"):
        tube(GOLD, 0.12, (0, 1.7, 0), (0, 2.5, 0), smooth=False)
        with at(y=3):
            plate(YELLOW, star(5, 0.8, 0.44), 0.3, corner=0.08)
            with at(z=0.16):
                face()


# ---- the cake

def cake():
    shallows(circle(10.6, 40))
    with part("Ground", turns=True):
        turned(WHITE, (0, -1.9), (10.4, -1.9), (10.9, -1.3), (10.2, -1.4), (0, -1.4), sides=48, edge=0.1, steps=1)
        turned(SPONGE, (0, -1.5), (9.7, -1.5), (9.7, -1.05), RED, (9.7, -0.85), SPONGE, (9.7, -0.3), (0, -0.3), sides=48,
               edge=0)
        turned(ICING, (0, -0.55), (9.9, -0.55), (9.9, 0), (9.4, 0), (0, 0), sides=48, edge=0.3)
        for i in around(26, 9.72):
            ball(ICING, 0.42, y=-0.5, stretch=(1.2, 1 + 0.5 * (i % 2), 0.5), sides=8)
    for i in around(20, 9.2, start=9):
        if i not in (0, 19):        # the bridge arrives here
            turned(WHITE, (0, -0.05), (0.5, 0.1), (0.36, 0.4), (0, 0.75), sides=8, smooth=True)


def cake_island():
    cake()
    for i in range(7):
        with at(8.2 - 1.5 * i, 0, 0.25 * (-1) ** i):
            disc(SPONGE, 0.66, -0.05, 0.16, 12)
            for _ in around(3, 0.33, start=50 * i):
                ball(BARK_DARK, 0.1, y=0.1, stretch=(1, 0.5, 1), sides=6)
    for i in range(44):
        reach, angle = 1.3 * (i + 2) ** 0.5, i * 2.4
        with at(reach * cos(angle), -0.02, reach * sin(angle), turn_y=i * 67):
            box((YELLOW, WHITE, TEAL, VIOLET)[i % 4], 0.5, 0.08, 0.15, 0)


def teapot_house():
    with at(size=2.1):
        props.teapot()
    slab(CREAM, 4.6, 4.2, 0.2, corner=1.8)


def cup(colour):
    turned(colour, (0, 0), (0.5, 0), (0.85, 0.5), (0.9, 0.95), CREAM, (0.76, 0.95), (0.66, 0.5), (0, 0.45), sides=14,
           edge=0.05, steps=1)
    tube(colour, 0.09, (0.85, 0.8, 0), (1.25, 0.62, 0), (0.7, 0.3, 0), steps=2, sides=6)
    with at(y=0.3, size=0.7):
        rider(WHITE)


def rider(shirt, hair=BARK):
    ball(shirt, 0.42, y=0.6, sides=8)
    ball(SKIN, 0.42, y=1.25, sides=10)
    ball(hair, 0.42, y=1.36, z=-0.08, sides=8)
    with at(y=1.22, z=0.39):
        eyes(0.14, 0.06)


def teacups():
    disc(TEAL, 3, 0, 0.3, 32)
    with part("Saucer", turns=True):
        turned((WHITE, ICE) * 6, (0, 0.25), (2.75, 0.25), (2.75, 0.45), (0, 0.45), sides=24, edge=0.04)
        ball(RED, 0.42, y=0.7, sides=10)
        for i in range(3):
            with part(f"Cup{i}", 1.6 * cos(i * 2 * pi / 3), 0.44, 1.6 * sin(i * 2 * pi / 3), turns=True):
                cup((RED, YELLOW, VIOLET)[i])


def bears():
    bedding(PINK_LIGHT, 4.6, 2.2)
    for name, x, size, colours in (("First", -1.4, 0.8, (RED, "#FF8A8A")), ("Second", 1.4, 0.8, (BLUE, BLUE_LIGHT)),
                                   ("Third", 0, 1.15, (YELLOW, "#FFE38A"))):
        with part(name, x, 0.04, 0):
            with at(turn_y=-10 * x, size=size):
                kitchen.gummy_bear(*colours)


# ---- the pirates' isle

SHORE = curve([(-10, 0), (-8.6, -5.6), (-3.6, -9.6), (3, -9.8), (8.4, -7), (9.8, -1), (8.4, 4.4), (4.6, 8.2), (0, 9.2),
               (-5, 8), (-8.6, 5)], 3, closed=True)


def sand_isle():
    shallows(grown(SHORE, 1.06))
    with part("Ground", turns=True):
        lying(BEACH_WET, grown(SHORE, 1.07), 1.1, -2, 0.4, 2)
        lying(BEACH, SHORE, 1.3, -1.3, 0.45, 2)
    lying(fair.GRASS, curve([(-7.4, -4), (-3.4, -8.4), (3, -8.8), (7.8, -6.2), (7.6, -3.4), (3, -3.6), (-2, -2.4)], 3,
                            closed=True), 0.2, -0.08)
    for i in range(11):
        with at(-9 + 0.9 * i, -0.04, 0.1 * (-1) ** i, turn_y=5 * (-1) ** i):
            box((WOOD, YEAR_RING)[i % 2], 0.74, 0.14, 1.8, 0.04)
    for x, z, size in ((8.6, 6.6, 1), (10.4, 3.8, 0.6), (-8, 8.2, 0.7)):
        ball(STONE, size, x, WATER + 0.2, z, stretch=(1.2, 0.9, 1), sides=8)
    for x, z in ((-1.2, 3), (7.2, 4), (-7.6, 2.2)):
        with at(x, 0.03, z, turn_x=-90, turn_z=x * 20):
            pirates.starfish()


def skull_rock():
    for x, z, size in ((0, -0.6, 2.5), (-2.2, 0, 1.4), (2.2, 0, 1.2)):
        ball(STONE, size, x, size * 0.3, z, stretch=(1, 1.1, 0.85), sides=12)
    with at(0, 2, 1.45, turn_x=-22, size=3):
        pirates.skull()


def lighthouse():
    turned(RED, (0, 0), (1.3, 0), (1.17, 1.2), WHITE, (1.04, 2.4), RED, (0.91, 3.6), WHITE, (0.8, 4.7), INK,
           (1.2, 4.8), (1.2, 5.05), (0, 5.05), sides=16, edge=0.04)
    turned("#FFF0A8", (0, 5), (0.6, 5), (0.6, 5.9), (0, 5.9), sides=10, edge=0)
    turned(RED, (0, 5.85), (0.95, 5.85), (0.1, 6.8), (0, 6.8), sides=16, edge=0.06, steps=1)
    ball(YELLOW, 0.2, y=6.9, sides=8)
    plate(BARK, [(-0.32, 0), (0.32, 0), (0.32, 0.7), (0, 1), (-0.32, 0.7)], 0.3, z=1.16)


def galleon():
    plate(BARK, curve([(-3, 1.9), (-1.8, 1.8), (-1.5, 1.2), (1.6, 1.2), (3.3, 1.8), (2.4, 0.2), (1.2, -0.3), (-2, -0.3),
                       (-2.8, 0.5)], 2, closed=True), 2, 0.16)
    box(YELLOW, 5.2, 0.16, 2.12, 0.05, x=-0.1, y=0.8)
    box(WOOD_PALE, 3, 0.14, 1.6, 0.04, y=1.12)
    for x in (-1.2, 0, 1.2):
        ball(INK, 0.2, x, 0.45, 0.98, stretch=(1, 1, 0.4), sides=8)
    tube(WOOD, 0.11, (0, 1, 0), (0, 5.6, 0), smooth=False)
    with at(0, 3.3, 0.22):
        plate(INK, curve([(-1.5, -1.2), (0, -1), (1.5, -1.2), (1.55, 0), (1.2, 1.3), (0, 1.35), (-1.2, 1.3), (-1.55, 0)],
                         2, closed=True), 0.2, 0.06)
        with at(y=0.1, z=0.12, size=1.4):
            pirates.skull()
    plate(RED, [(0.05, 5.6), (1.2, 5.3), (0.05, 5)], 0.08, 0.02)


def treasure():
    bedding(BEACH_WET, 4.4, 3)
    with part("First", -1.3, 0.04, -0.3):
        with at(size=0.7):
            pirates.barrel(pirates.PLACES["Pirates"])
    with part("Second", 1.5, 0.04, -0.5):
        with at(size=0.55):
            props.pirate_flag()
    with part("Third", 0.2, 0.04, 0.4):
        with at(size=0.85):
            pirates.chest(pirates.PLACES["Pirates"])


def beach():
    bedding(BEACH_WET, 4.4, 2.8)
    with part("First", 1.2, 0.04, -0.4):
        with at(size=0.55):
            decor.parasol()
    with part("Second", 1, 0.04, 0.7):
        with at(size=0.28):
            decor.beach_ball()
    with part("Third", -0.8, 0.04, 0):
        with at(size=0.6):
            props.sand_castle()


# ---- locked

def asleep(ground, *landmarks):
    """The island as a promise. Each landmark is (recipe, x, z, size), as the template has it."""
    with faded("#D5E6FF", 0.55):
        ground()
    with faded("#E4F0FF", 0.62):
        for recipe, x, z, size in landmarks:
            with at(x, 0, z, size=size):
                recipe()


def sign(colour, emblem):
    """Floats over a locked island and tells what it is about; 4.4 wide."""
    with part("Sign", turns=True):
        with at(turn_x=90):
            turned(CREAM, (0, -0.2), (2.2, -0.2), (2.2, 0.3), (1.85, 0.3), colour, (1.85, 0.15), (0, 0.15), sides=32,
                   edge=0.1)
        with at(z=0.2):
            emblem()
        with at(1.45, -1.6, 0.9):
            tube(STEEL, 0.15, (-0.4, 0.3, 0), (-0.36, 0.85, 0), (0, 1.1, 0), (0.36, 0.85, 0), (0.4, 0.3, 0))
            plate(YELLOW, rectangle(1.4, 1.1), 0.5, 0.1, corner=0.22)
            ball(INK, 0.17, y=0.1, z=0.24, stretch=(1, 1, 0.4), sides=10)
            plate(INK, rectangle(0.14, 0.34), 0.1, 0.02, y=-0.12, z=0.24)


def teapot_emblem():
    with at(y=-1.05, size=(0.82, 0.82, 0.4)):
        props.teapot()


def skull_emblem():
    with at(size=2.2):
        pirates.skull()


MODELS = {f"Fair/{name}": recipe for name, recipe in {
    "Sea": sea,
    "Bridge": bridge,
    "SailingBoat": sailing_boat,
    "Pavement": pavement,
    "MainScenery": main_scenery,
    "Terrace": terrace,
    "Colonnade": colonnade,
    "CakeIsland": cake_island,
    "CakeIsland_Locked": partial(asleep, cake, (teapot_house, -3.8, -4.8, 1), (props.cupcake, 1.6, -7, 1.2)),
    "Sign_Kitchen": partial(sign, PINK, teapot_emblem),
    "TeapotHouse": teapot_house,
    "Teacups": teacups,
    "SandIsle": sand_isle,
    "SandIsle_Locked": partial(asleep, sand_isle, (skull_rock, -1, -6.2, 1), (lighthouse, 5.6, -5.6, 1),
                               (props.palm, -6.6, -3.6, 1.1)),
    "Sign_Pirates": partial(sign, TEAL, skull_emblem),
    "SkullRock": skull_rock,
    "Lighthouse": lighthouse,
    "Galleon": galleon,
    "Decor_Garden": garden,
    "Decor_Party": party,
    "Decor_Fountain": fountain,
    "Decor_Bears": bears,
    "Decor_Treasure": treasure,
    "Decor_Beach": beach,
}.items()}

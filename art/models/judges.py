"""The judges: one body, many heads. And what they hold up.

A judge is about 4.4 high. Its head and arms turn about the neck and the shoulders; a held thing has its
origin where the hand grips it.
"""
from bench import *
from pirates import skull


# ---- one body

def judge(coat, trousers, head, trim=WHITE, skin=SKIN, extra=None):
    for side in both():
        tube(trousers, 0.24, (side * 0.26, 0.9, 0), (side * 0.28, 0.3, 0), smooth=False)
        ball(INK, 0.26, side * 0.3, 0.18, 0.1, stretch=(1, 0.7, 1.4))
    turned(coat, (0, 0.72), (0.6, 0.72), (0.62, 1.1), (0.5, 1.75), (0.3, 2.0), (0, 2.02), edge=0.12)
    for y in (1.12, 1.42):
        ball(trim, 0.06, y=y, z=0.6 - (y - 1.1) * 0.22)
    if extra:
        extra()
    for name, side in (("ArmRight", -1), ("ArmLeft", 1)):
        with part(name, side * 0.46, 1.74, 0):
            tube(coat, 0.17, (0, 0, 0), (side * 0.24, -0.3, 0.05), (side * 0.26, -0.62, 0.22), sides=10)
            ball(skin, 0.17, side * 0.25, -0.78, 0.28)
            with part(name.replace("Arm", "Hand"), side * 0.25, -0.78, 0.36):       # a held thing goes here
                pass
    with part("Head", 0, 1.95, 0):
        with at(y=0.72):
            ball(skin, 0.78, stretch=(1, 0.96, 0.95))
            head(skin)


def look(y=0, nose=CHEEK):
    """Eyes, nose and mouth; the head's middle is at 0, its front at z = 0.74."""
    with at(y=0.1 + y, z=0.7):
        for side in both():
            ball(INK, 0.095, side * 0.25, stretch=(1, 1.3, 0.5))
            ball(WHITE, 0.032, side * 0.25 + 0.03, 0.05, 0.04, sides=6)
    if nose:
        ball(nose, 0.12, y=-0.08 + y, z=0.76)
    with at(y=-0.3 + y, z=0.7, turn_x=14):
        smile(0.14, 0.032)


def ears(skin):
    for side in both():
        ball(skin, 0.17, side * 0.78, 0, 0, stretch=(0.6, 1, 0.8))


def hair(colour, long=False):
    """Leaves the face free."""
    with at(z=-0.1, turn_x=-24):
        turned(colour, (0, -0.1), (0.81, -0.1), (0.82, 0.2), (0.66, 0.56), (0.34, 0.8), (0, 0.86), smooth=True)
    if long:
        ball(colour, 0.74, y=-0.2, z=-0.34, stretch=(1.12, 1.1, 0.75))


def beard(colour, long=0.5):
    with at(y=-0.32, z=0.3):
        ball(colour, 0.56, 0, -0.12 - long * 0.2, 0, stretch=(1.05, 0.6 + long, 0.72))
    for side in both():
        ball(colour, 0.19, side * 0.17, -0.2, 0.74, stretch=(1.3, 0.6, 0.6))


# ---- many heads

def bee(skin):
    look(nose=None)
    for side in both():
        tube(INK, 0.045, (side * 0.24, 0.62, 0), (side * 0.36, 1.05, 0.05), (side * 0.55, 1.18, 0.1))
        ball(YELLOW, 0.12, side * 0.58, 1.19, 0.11)
    with at(turn_x=-20):
        turned(INK, (0.7, 0.24), (0.79, 0.24), (0.7, 0.5), (0.6, 0.5), edge=0.03)


def wings():
    for side in both():
        with at(side * 0.2, 1.7, -0.48, turn_z=-side * 58):
            plate(ICE_LIGHT, [(x * 0.3, 0.55 + y * 0.58) for x, y in circle(1, 14)], 0.08, 0.03)
    for y in (0.86, 1.3):
        turned(INK, (0.5, y), (0.645 - (y - 0.86) * 0.12, y), (0.63 - (y - 0.86) * 0.14, y + 0.2), (0.45, y + 0.2),
               edge=0.03)


def elf(skin):
    look()
    for side in both():
        with at(side * 0.68, 0.02, 0, turn_z=-side * 68):
            turned(skin, (0, 0), (0.2, 0), (0.12, 0.34), (0, 0.56), edge=0.04, sides=8)
    pointed_hat(GREEN, RED, YELLOW)


def pointed_hat(colour, band_colour, ball_colour, high=1.25):
    with at(y=0.3, turn_x=-10):
        turned(band_colour, (0, 0), (0.84, 0), (0.82, 0.24), (0, 0.24), edge=0.09)
        turned(colour, (0, 0.1), (0.76, 0.14), (0.5, 0.7), (0.2, high), (0, high + 0.05), edge=0.06)
        ball(ball_colour, 0.17, y=high + 0.08)


def engineer(skin):
    look()
    ears(skin)
    with at(y=0.24, turn_x=-6):
        turned(YELLOW, (0, 0), (0.96, 0), (0.96, 0.1), (0.82, 0.12), (0.78, 0.4), (0.5, 0.7), (0, 0.76), edge=0.07)
        box(GOLD, 0.22, 0.62, 1.3, 0.08, y=0.2)
    with at(y=0.5, z=0.84, turn_x=80):
        turned(WHITE, (0, 0), (0.15, 0), (0.15, 0.1), (0, 0.1), edge=0.03)


def girl_with_cap(skin):
    look()
    hair("#B4552D")
    for side in both():
        tube("#B4552D", 0.2, (side * 0.66, 0.05, -0.15), (side * 0.98, -0.15, -0.1), (side * 1.0, -0.6, -0.05),
             taper=[0.8, 1.1, 0.5])
        ball(TEAL, 0.12, side * 0.86, -0.02, -0.12)
    with at(y=0.26, turn_x=-8):
        turned(PINK, (0, 0), (0.84, 0), (0.8, 0.3), (0.5, 0.62), (0, 0.68), smooth=True)
        with at(z=0.72, y=0.06, turn_x=-80):
            plate(RED, [(x * 0.62, 0.02 - y * 0.42) for x, y in circle(1, 16)], 0.11)
        ball(RED, 0.1, y=0.68)


def feather(skin):
    """A musketeer, or so he says."""
    look()
    hair(BARK_DARK, long=True)
    for side in both():
        tube(BARK_DARK, 0.06, (side * 0.05, -0.2, 0.77), (side * 0.26, -0.2, 0.74), (side * 0.36, -0.06, 0.7),
             taper=[1.2, 1, 0.3])
    with at(y=0.42, turn_x=-8, turn_z=-6):
        turned(TEAL_DARK, (0, 0), (1.16, 0), (1.14, 0.1), (0.68, 0.12), (0.6, 0.5), (0, 0.56), edge=0.05)
        turned(YELLOW, (0.5, 0.1), (0.71, 0.1), (0.69, 0.24), (0.5, 0.24), edge=0.03)
        tube(RED, 0.19, (0.55, 0.2, 0.3), (0.7, 0.7, 0.1), (0.4, 1.1, -0.3), (-0.1, 1.06, -0.7),
             taper=[0.6, 1.1, 1.1, 0.3])


def jester(skin):
    look(nose=RED)
    for side, colour in ((-1, RED), (1, VIOLET)):
        tube(colour, 0.42, (side * 0.28, 0.5, 0), (side * 0.6, 0.98, 0), (side * 1.06, 0.9, 0), (side * 1.22, 0.46, 0),
             taper=[1.15, 0.95, 0.6, 0.25])
        ball(YELLOW, 0.15, side * 1.24, 0.32)
    for i in around(8, 0.74, start=22):
        ball((YELLOW, TEAL)[i % 2], 0.17, y=0.36)


def king(skin):
    look()
    ears(skin)
    beard("#B4552D", 0.3)
    with at(y=0.46, turn_x=-6):
        turned(YELLOW, (0, 0), (0.64, 0), (0.68, 0.36), (0.5, 0.36), (0, 0.3), edge=0.04)
        for i in around(6, 0.62, start=30):
            turned(YELLOW, (0, 0.26), (0.17, 0.3), (0, 0.68), edge=0.02, sides=8)
            ball((RED, TEAL)[i % 2], 0.08, y=0.2, z=0.05)
        ball(RED, 0.5, y=0.3, stretch=(1, 0.6, 1))


def magician(skin):
    look()
    ears(skin)
    for side in both():
        tube(INK, 0.05, (side * 0.04, -0.2, 0.76), (side * 0.24, -0.22, 0.74), (side * 0.4, -0.1, 0.7),
             taper=[1.2, 1, 0.4])
    with at(y=0.42, turn_x=-6):
        turned(INK, (0, 0), (0.96, 0), (0.96, 0.1), (0.6, 0.12), (0.66, 1), (0, 1), edge=0.05)
        turned(RED, (0.5, 0.12), (0.63, 0.12), (0.645, 0.34), (0.5, 0.34), edge=0.03)


def rabbit(skin):
    look(nose=PINK)
    for side in both():
        tube(skin, 0.2, (side * 0.3, 0.6, -0.05), (side * 0.36, 1.2, -0.05), (side * 0.46, 1.72, 0),
             taper=[0.9, 1.15, 0.8])
        tube(PINK, 0.11, (side * 0.31, 0.8, 0.08), (side * 0.36, 1.2, 0.13), (side * 0.45, 1.64, 0.12),
             taper=[0.7, 1.1, 0.7])
        ball(WHITE, 0.19, side * 0.14, -0.22, 0.66, stretch=(1.1, 0.8, 0.7))
    box(WHITE, 0.2, 0.18, 0.1, 0.03, y=-0.5, z=0.72)


def santa(skin):
    look(0.1)
    beard(WHITE, 0.55)
    pointed_hat(RED, WHITE, WHITE)


def viking(skin):
    look(0.08)
    beard(ORANGE, 0.45)
    with at(y=0.26, turn_x=-6):
        turned(STEEL, (0, 0), (0.84, 0), (0.82, 0.3), (0.54, 0.62), (0, 0.72), edge=0.08)
        turned(GOLD, (0.7, -0.04), (0.88, -0.04), (0.88, 0.16), (0.7, 0.16), edge=0.05)
        for side in both():
            tube(CREAM, 0.19, (side * 0.74, 0.26, 0), (side * 1.08, 0.36, 0), (side * 1.2, 0.82, 0),
                 taper=[1, 0.85, 0.2])


def witch(skin):
    look(nose=GREEN_DARK)
    hair(ORANGE, long=True)
    with at(y=0.42, turn_x=-8):
        turned(VIOLET_DARK, (0, 0), (1.18, 0), (1.14, 0.1), (0.62, 0.16), (0.4, 0.8), (0.12, 1.36), (0, 1.4), edge=0.05)
        turned(YELLOW, (0.5, 0.14), (0.65, 0.14), (0.58, 0.34), (0.44, 0.34), edge=0.03)


def cook(moustache=None, hat=1.0, hair_colour=None):
    def head(skin):
        look()
        ears(skin)
        if hair_colour:
            hair(hair_colour, long=True)
        for side in both() if moustache else ():
            tube(moustache, 0.1, (side * 0.06, -0.2, 0.78), (side * 0.28, -0.24, 0.74), (side * 0.46, -0.1, 0.64),
                 taper=[1.1, 1, 0.3])
        with at(y=0.4, turn_x=-6):
            turned(WHITE, (0, 0), (0.66, 0), (0.64, 0.4 * hat), (0, 0.4 * hat), edge=0.05)
            ball(WHITE, 0.46, y=0.62 * hat, sides=12)
            for _ in around(6, 0.46):
                ball(WHITE, 0.36, y=0.56 * hat, sides=10)
    return head


def bandana(colour, patch=True, beard_colour=None):
    def head(skin):
        look()
        ears(skin)
        with at(y=0.12, turn_x=-14):
            turned(colour, (0, 0), (0.83, 0), (0.78, 0.36), (0.5, 0.68), (0, 0.78), smooth=True)
            for side, tilt in ((1, 30), (1, 70)):
                with at(side * 0.76, 0.1, -0.2, turn_z=-tilt - 60):
                    plate(colour, [(-0.06, 0), (0.06, 0), (0.15, 0.5), (-0.1, 0.44)], 0.08, 0.02)
        if patch:
            eye_patch()
        if beard_colour:
            beard(beard_colour, 0.25)
    return head


def eye_patch():
    ball(INK, 0.19, -0.25, 0.12, 0.71, stretch=(1, 1, 0.45))
    with at(y=0.2, turn_z=18):
        ring(INK, 0.775, 0.035)


def captain(skin):
    look()
    hair(INK, long=True)
    beard(INK, 0.4)
    eye_patch()
    with at(y=0.56, z=0.1, turn_x=-8):
        plate("#3B2E70", curve([(-1.2, 0.02), (-0.6, 0.1), (0, 0), (0.6, 0.1), (1.2, 0.02), (0.86, 0.42), (0.42, 0.78),
                                (0, 0.9), (-0.42, 0.78), (-0.86, 0.42)], 2, closed=True), 0.34, 0.1, z=0.44)
        ball("#3B2E70", 0.74, stretch=(1, 0.7, 0.9))
        with at(y=0.36, z=0.62, size=0.66):
            skull()


def sailor(skin):
    look()
    ears(skin)
    hair(YELLOW)
    with at(y=0.5, turn_x=-10, turn_z=-8):
        turned(WHITE, (0, 0), (0.6, 0), (0.72, 0.34), (0.58, 0.36), (0, 0.3), edge=0.05)
        turned(BLUE, (0.5, 0.06), (0.65, 0.06), (0.69, 0.18), (0.5, 0.18), edge=0.02)


def apron():
    with at(y=1.12, z=0.5, turn_x=-8):
        plate(WHITE, [(-0.26, 0.5), (0.26, 0.5), (0.42, 0), (0.4, -0.5), (-0.4, -0.5), (-0.42, 0)], 0.3, 0.08,
              corner=0.08)


# ---- what they hold up

def score_table():
    """A paddle; the game writes the score on its board."""
    tube(WOOD, 0.09, (0, -0.35, 0), (0, 0.6, 0), smooth=False)
    with part("Board", 0, 1.3, 0):
        plate(RED, soften(rectangle(1.9, 1.6), 0.3, 3, closed=True), 0.18, 0.06)
        plate(CREAM, soften(rectangle(1.62, 1.32), 0.2, 3, closed=True), 0.08, 0.03, z=0.08)


def roast_chicken():
    with at(y=0.6):
        ball("#E08A3C", 0.5, stretch=(1.2, 0.9, 0.95))
        for side in both():
            ball("#E08A3C", 0.26, side * 0.46, 0.1, 0.34, stretch=(1, 1.2, 0.9))
            tube(CREAM, 0.08, (side * 0.52, 0.3, 0.4), (side * 0.66, 0.66, 0.48), smooth=False)
            ball(CREAM, 0.1, side * 0.62, 0.74, 0.48)
            ball(CREAM, 0.1, side * 0.74, 0.68, 0.48)
    turned(WHITE, (0, 0), (0.5, 0), (0.96, 0.18), (0.9, 0.22), (0, 0.2), edge=0.04)


def fish():
    with at(y=0.55):
        ball(BLUE, 0.5, stretch=(0.55, 1.25, 0.45))
        with at(y=0.56, turn_z=180):
            plate(BLUE_DARK, [(-0.1, 0.12), (0.1, 0.12), (0.36, -0.4), (0, -0.24), (-0.36, -0.4)], 0.12, corner=0.05)
        for side in both():
            ball(WHITE, 0.12, side * 0.12, -0.3, 0.18)
            ball(INK, 0.06, side * 0.12, -0.3, 0.28)
        plate(ORANGE, [(0.2, 0.1), (0.46, 0.3), (0.4, -0.14)], 0.1, 0.03, corner=0.04)
        tube("#FF6F7D", 0.06, (-0.1, -0.56, 0.12), (0.1, -0.56, 0.12), smooth=False)


def toilet_paper():
    turned(WHITE, (0, 0), (0.42, 0), (0.42, 0.78), BARK, (0.15, 0.78), (0.15, 0.7), (0, 0.7), edge=0.05)
    plate(WHITE, [(0.1, 0.04), (0.44, 0.02), (0.5, -0.6), (0.36, -0.54), (0.22, -0.62), (0.08, -0.55)], 0.05, 0.01,
          z=0.4)


def frying_pan():
    tube(RED, 0.1, (0, -0.4, 0), (0, 0.4, 0), smooth=False)
    with at(y=1.08, turn_x=90):
        turned(STEEL_DARK, (0, -0.12), (0.58, -0.12), (0.72, 0.14), INK, (0.64, 0.14), (0.54, -0.02), (0, -0.02),
               edge=0.04, steps=1)


def chop_sticks():
    for side in both():
        with at(side * 0.04, turn_z=-side * 7):
            turned(RED, (0, -0.5), (0.07, -0.5), (0.05, 0.9), (0, 0.9), edge=0.02)
    ball(WHITE, 0.26, y=1.0, stretch=(1.2, 0.9, 1))
    band(INK, 0.24, 0.92, 0.16, 0.03)


def bottle():
    turned(GREEN_DARK, (0, -0.2), (0.3, -0.2), (0.32, 0.5), (0.12, 0.8), (0.12, 1.1), (0, 1.1), edge=0.07)
    turned(CREAM, (0.28, 0), (0.34, 0), (0.34, 0.36), (0.28, 0.36), edge=0.02)
    turned(WOOD, (0, 1.05), (0.1, 1.05), (0.12, 1.26), (0, 1.26), edge=0.03)
    with at(y=0.18, z=0.34, size=0.34):
        skull(INK)


def hook():
    turned(WOOD, (0, -0.2), (0.24, -0.2), (0.3, 0.14), (0, 0.14), edge=0.05)
    tube(STEEL, 0.08, (0, 0.1, 0), (0, 0.5, 0), (0.26, 0.8, 0), (0.52, 0.56, 0), (0.36, 0.28, 0),
         taper=[1, 1, 1, 0.9, 0.2])


def parrot():
    ball(RED, 0.34, y=0.4, stretch=(0.95, 1.3, 0.95))
    ball(RED, 0.27, y=0.92, z=0.05)
    for side in both():
        ball(WHITE, 0.1, side * 0.15, 0.98, 0.24, stretch=(1, 1, 0.6))
        ball(INK, 0.05, side * 0.15, 0.98, 0.3, stretch=(1, 1, 0.6))
        with at(side * 0.3, 0.45, 0, turn_z=side * 12):
            ball(BLUE, 0.26, stretch=(0.4, 1.25, 0.85))
            ball(YELLOW, 0.16, side * 0.03, 0.18, 0.03, stretch=(0.5, 0.8, 0.9))
        tube(ORANGE, 0.045, (side * 0.12, 0.02, 0.06), (side * 0.12, -0.04, 0.2), smooth=False)
    tube(YELLOW, 0.11, (0, 0.92, 0.26), (0, 0.9, 0.42), (0, 0.76, 0.44), taper=[1, 0.8, 0.2])
    for x, colour in ((-0.08, BLUE), (0.08, GREEN)):
        tube(colour, 0.08, (x, 0.2, -0.24), (x * 1.5, -0.3, -0.4), smooth=False)


def sword():
    turned(BARK, (0, -0.26), (0.08, -0.26), (0.08, 0.14), (0, 0.14), edge=0.02)
    ball(YELLOW, 0.11, y=-0.3)
    plate(YELLOW, rectangle(0.56, 0.13), 0.2, corner=0.05, y=0.2)
    plate("#E9EEF8", curve([(-0.1, 0.22), (0.1, 0.22), (0.16, 0.8), (0.34, 1.5), (0.02, 1.1), (-0.1, 0.7)], 2,
                           closed=True), 0.08, 0.03)


JUDGES = {
    "Bee": lambda: judge(YELLOW, INK, bee, INK, extra=wings),
    "Elf": lambda: judge(GREEN, RED, elf, YELLOW),
    "Engineer": lambda: judge(ORANGE, BLUE_DARK, engineer, YELLOW),
    "Girlcap": lambda: judge(TEAL, VIOLET, girl_with_cap, YELLOW),
    "Feather": lambda: judge(TEAL, RED_DARK, feather, YELLOW),
    "Jester": lambda: judge(VIOLET, RED, jester, YELLOW),
    "King": lambda: judge(RED, VIOLET_DARK, king, YELLOW),
    "Magician": lambda: judge(INK, INK, magician, RED),
    "Rabbit": lambda: judge(BLUE, WHITE, rabbit, YELLOW, "#F4EEF8"),
    "Santa": lambda: judge(RED, RED_DARK, santa, WHITE),
    "Viking": lambda: judge(BLUE_DARK, BARK, viking, YELLOW),
    "Witch": lambda: judge(VIOLET, INK, witch, ORANGE, "#9BD88A"),
    "Cook_00": lambda: judge(WHITE, INK, cook(BARK_DARK), RED, extra=apron),
    "Cook_01": lambda: judge(WHITE, BLUE_DARK, cook(None, 1.5, "#B4552D"), TEAL, extra=apron),
    "Cook_02": lambda: judge(INK, INK, cook("#8E98B2", 0.7), RED, SKIN_DARK, extra=apron),
    "Pirate_00": lambda: judge(RED, INK, captain, YELLOW),
    "Pirate_01": lambda: judge(WHITE, BLUE_DARK, bandana(RED), RED),
    "Pirate_02": lambda: judge(TEAL, BARK, bandana(YELLOW, patch=False, beard_colour=ORANGE), YELLOW, SKIN_DARK),
    "Pirate_03": lambda: judge(BLUE, WHITE, sailor, WHITE),
}
ITEMS = {
    "Chicken": roast_chicken,
    "Fish": fish,
    "KitchenPan": frying_pan,
    "KitchenSticks": chop_sticks,
    "PiratesBottle": bottle,
    "PiratesHook": hook,
    "PiratesParrot": parrot,
    "PiratesSword": sword,
    "ScoreTable": score_table,
    "ToiletPaper": toilet_paper,
}
MODELS = {**{f"Judges/{name}": recipe for name, recipe in JUDGES.items()},
          **{f"JudgeItems/{name}": recipe for name, recipe in ITEMS.items()}}

"""The big ones: 8 high, angry, and sure of themselves until they break.

Each has two faces as parts of their own; the game shows one of them: "FaceIdle" while it is shot at,
"FaceGloating" once the player has lost. Under them the body has a third, which is seen on its pieces.
"""
from bench import *

SCREEN, SCREEN_LIGHT = "#3B2E70", "#57489A"


def frame(width, height, corner):
    return soften(rectangle(width, height), corner, 4 if corner > 0.3 else 2, closed=True)


# ---- faces, about 3.4 wide; the middle is between the eyes

def eye(side, look=(-0.1, -0.14), open_wide=1):
    with at(side * 0.8):
        ball(WHITE, 0.68, stretch=(1, 1.08 * open_wide, 0.42))
        ball(INK, 0.31, look[0] - side * 0.12, look[1] * open_wide, 0.2, stretch=(1, 1.15 * open_wide, 0.4))
        ball(WHITE, 0.1, look[0] - side * 0.12 + 0.1, look[1] * open_wide + 0.14, 0.32, stretch=(1, 1, 0.4))


def brow(side, colour, y, tilt):
    with at(side * 0.84, y, 0.22, turn_z=side * tilt):
        plate(colour, frame(1.6, 0.42, 0.2), 0.36, 0.12)


def mouth(outline, teeth, lip="#FF6F7D"):
    shape = curve(outline, 3, closed=True)
    plate(lip, shape, 0.2, 0.05)
    plate("#7A1F3D", [(x * 0.86, y * 0.8) for x, y in shape], 0.2, 0.04, z=0.05)
    for x, y in teeth:
        plate(CREAM, frame(0.28, 0.24, 0.07), 0.12, 0.03, x=x, y=y, z=0.15)


def idle_face(brows):
    for side in both():
        eye(side)
        brow(side, brows, 0.66, 24)
    with at(y=-1.85):
        mouth([(-1.15, -0.42), (-0.7, 0.2), (0, 0.36), (0.7, 0.2), (1.15, -0.42), (0.6, -0.5), (0, -0.4), (-0.6, -0.5)],
              [(-0.48, 0.06), (-0.16, 0.14), (0.16, 0.14), (0.48, 0.06)])


def gloating_face(brows):
    for side in both():
        eye(side, look=(0.02, 0.06), open_wide=0.8)
        brow(side, brows, 0.74, 13)
    with at(y=-1.7):
        mouth([(-1.2, 0.42), (-0.5, 0.24), (0.5, 0.24), (1.2, 0.42), (0.8, -0.38), (0, -0.72), (-0.8, -0.38)],
              [(-0.48, 0.1), (-0.16, 0.08), (0.16, 0.08), (0.48, 0.1)])


def beaten_face():
    """Flat and small enough to hide under either of the others."""
    for side in both():
        plate(WHITE, circle(0.53, 16), 0.2, 0, x=side * 0.8, z=-0.04)
        for turn, z in ((45, 0.05), (-45, 0.06)):
            with at(side * 0.8, 0, z, turn_z=turn):
                plate(INK, rectangle(0.76, 0.18), 0.1, 0)
    plate("#FF6F7D", circle(0.34, 14), 0.2, 0, y=-1.87, z=-0.04)
    plate("#7A1F3D", circle(0.24, 14), 0.1, 0, y=-1.87, z=0.03)


def faces(brows, y, z, size=1):
    with at(y=y, z=z, size=size):
        beaten_face()
    with part("Aim", 0, y - 0.6, z):        # the middle of what the cannon aims at
        pass
    for name, build in (("FaceIdle", idle_face), ("FaceGloating", gloating_face)):
        with part(name):
            with at(y=y, z=z, size=size):
                build(brows)


# ---- bodies

def limbs(waist, shoulder, boots, hips=1.05, gloves=WHITE):
    """Legs with boots, and arms that rest on the hips."""
    for side in both():
        tube(INK, 0.26, (side * hips, 1.7, 0), (side * (hips + 0.08), 0.7, 0), smooth=False)
        ball(boots, 0.56, side * (hips + 0.1), 0.42, 0.2, stretch=(1, 0.76, 1.35))
        x, y = waist
        tube(INK, 0.2, (side * (x - 0.2), shoulder, 0), (side * (x + 0.5), shoulder - 0.05, 0.05),
             (side * (x + 0.92), shoulder - 0.55, 0.1), (side * (x + 0.72), y + 0.5,
                                                         0.25), (side * (x + 0.16), y, 0.42))
        ball(gloves, 0.42, side * x, y, 0.46)


def phone():
    limbs((2.25, 3.0), 4.7, RED)
    with at(y=4.65, turn_x=-4):
        plate(YELLOW, frame(4.3, 6.3, 0.85), 1.25, 0.28, steps=2)
        plate(CREAM, frame(3.8, 5.8, 0.62), 0.14, z=0.62)
        plate(SCREEN, frame(3.5, 5.5, 0.5), 0.14, z=0.67)
        plate(SCREEN_LIGHT, frame(1.1, 0.2, 0.1), 0.08, 0.02, y=2.5, z=0.73)
        with at(1.28, 2.5, 0.74):       # its battery is nearly empty
            plate(ICE_LIGHT, frame(0.5, 0.27, 0.07), 0.06, 0.02)
            plate(SCREEN, frame(0.42, 0.19, 0.04), 0.06, 0.01, z=0.015)
            plate(RED, frame(0.1, 0.14, 0.02), 0.06, 0.01, x=-0.13, z=0.03)
            plate(ICE_LIGHT, frame(0.06, 0.12, 0.02), 0.06, 0.01, x=0.28)
        for y in (1.2, 0.5):
            box(GOLD, 0.24, 0.55, 0.5, 0.08, x=2.15, y=y - 0.27)
        faces(RED, 0.75, 0.78)


FACETS = (
    ("#A8E8FF", [(-1.5, 7.4), (-0.75, 7.4), (-1.05, 6.2), (-2.2, 6.2)]),
    ("#D6F6FF", [(-0.6, 7.4), (0.6, 7.4), (0.9, 6.2), (-0.9, 6.2)]),
    ("#A8E8FF", [(0.75, 7.4), (1.5, 7.4), (2.2, 6.2), (1.05, 6.2)]),
    ("#8ADFFF", [(-2.15, 6), (-1.1, 6), (-0.3, 2.3)]),
    ("#78D4FA", [(-0.95, 6), (0.95, 6), (0, 2)]),
    ("#5CC8F5", [(1.1, 6), (2.15, 6), (0.3, 2.3)]),
)


def diamond():
    limbs((1.7, 3.1), 5.0, ORANGE, hips=0.75)
    outline = [(-1.75, 7.8), (1.75, 7.8), (2.75, 6.1), (0.45, 1.5), (-0.45, 1.5), (-2.75, 6.1)]
    plate("#4FC3F7", outline, 1.7, 0.28, corner=0.6)
    with at(z=0.8):
        for colour, facet in FACETS:
            plate(colour, facet, 0.2, 0.05)
    faces(VIOLET, 5.35, 0.98, 0.92)


def safe():
    limbs((2.4, 2.9), 4.9, YELLOW, hips=1.3)
    box("#6D7FB8", 4.8, 5.9, 2.2, 0.32, y=1.5, steps=2)
    with at(y=4.45, z=1.08):
        plate("#4E5E94", frame(4.1, 5.2, 0.4), 0.16)
        plate("#8FA0D6", frame(3.8, 4.9, 0.34), 0.3, 0.08, z=0.06)
        for y in (-1.5, 1.5):
            with at(-1.98, y, 0.1):
                turned(YELLOW, (0, -0.4), (0.16, -0.4), (0.16, 0.4), (0, 0.4), edge=0.05)
        with at(0, -0.1, 0.2, turn_x=90, size=0.75):      # the lock is its nose
            turned(YELLOW, (0, 0), (0.42, 0), (0.42, 0.2), GOLD, (0.3, 0.2), (0.26, 0.46), (0, 0.46), edge=0.05)
            for _ in around(8, 0.36):
                ball(INK, 0.045, y=0.2)
        for x, y in ((-1.6, 2.15), (1.6, 2.15), (-1.6, -2.15), (1.6, -2.15)):
            ball(STEEL, 0.13, x, y, 0.2, stretch=(1, 1, 0.6))
        faces(RED, 0.85, 0.26, 0.95)
    for side in both():
        box(INK, 0.5, 0.3, 0.5, 0.08, x=side * 1.7, y=7.3)


MODELS = {
    "Targets/Boss_Phone": phone,
    "Targets/Boss_Diamond": diamond,
    "Targets/Boss_Safe": safe,
}

"""Small things that many toys wear. Each faces the viewer, with its middle at the open place."""
from .model import at, both
from .palette import *
from .shapes import ball, curve, plate, tube


def eyes(apart=0.17, size=0.06, colour=INK):
    for side in both():
        ball(colour, size, side * apart, stretch=(1, 1.25, 0.5))


def smile(width=0.12, thickness=0.025, colour=INK):
    tube(colour, thickness, (-width, 0.02, 0), (0, -0.04, 0), (width, 0.02, 0), steps=2)


def face(size=1, colour=INK):
    """Friendly; about 0.45 wide."""
    with at(size=size):
        eyes(0.17, 0.068, colour)
        with at(y=-0.15):
            smile(0.1, colour=colour)


def leaf(colour=LEAF, size=1):
    """Grows upwards from the open place."""
    with at(size=size):
        plate(colour, curve([(0, 0), (0.17, 0.2), (0.18, 0.46), (0, 0.76), (-0.18, 0.46), (-0.17, 0.2)], 2,
                            closed=True), 0.08, 0.035)


def bow(colour, knot=None, width=0.5):
    with at(size=width / 0.5):
        for side in both():
            plate(colour, [(side * 0.02, 0.05), (side * 0.42, 0.26), (side * 0.46, -0.22), (side * 0.02, -0.05)], 0.16,
                  0.06, corner=0.08)
        ball(knot or colour, 0.11, z=0.05)

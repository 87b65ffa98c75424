"""A model is a tree of parts; a part is a heap of closed shells pushed a little into each other.

Shapes land in the part that is open, at the place that is open:

    with part("Wheel", y=3.4):          # a node of its own; turns about this point
        with at(z=0.4, turn_x=90):
            turned(TEAL, (0, 0), (0.9, 0), (0.9, 0.1), (0, 0.1))
"""
from contextlib import contextmanager
from math import cos, pi, radians, sin

from mathutils import Euler, Matrix, Vector


class Shell:
    """One closed skin: points, and faces as (indices, colour). A round one shows no edges at all."""

    def __init__(self, points, faces, round=False):
        self.points, self.faces, self.round = [Vector(p) for p in points], faces, round

    def volume(self):
        total, near = 0, self.points[0]      # measured from close by, or a thin wall far away drowns in rounding
        for face, _ in self.faces:
            a, *others = (self.points[i] - near for i in face)
            for b, c in zip(others, others[1:]):
                total += a.dot(b.cross(c))
        return total / 6

    def face_outwards(self):
        if self.volume() < 0:
            self.faces = [(face[::-1], colour) for face, colour in self.faces]


class Part:
    def __init__(self, name, pivot=(0, 0, 0)):
        self.name, self.pivot = name, Vector(pivot)
        self.shells, self.children = [], []
        self.turns = self.is_ghost = False

    def walk(self, origin=Vector()):
        """This part and all below it, each with the place of its pivot in the model."""
        origin = origin + self.pivot
        yield self, origin
        for child in self.children:
            yield from child.walk(origin)


_parts = [Part("Body")]
_places = [Matrix()]


def build(recipe, lift=0):
    """Runs a recipe and returns the parts that it made; `lift` moves all of it up."""
    _parts[:] = [Part("Model")]
    _places[:] = [Matrix.Translation((0, lift, 0))]
    recipe()
    root = _parts[0]
    if root.shells:
        body = Part("Body")
        body.shells = root.shells
        return [body] + root.children
    return root.children


def add(shell):
    place = _places[-1]
    shell.points = [place @ point for point in shell.points]
    shell.face_outwards()
    _parts[-1].shells.append(shell)


@contextmanager
def at(x=0, y=0, z=0, turn_x=0, turn_y=0, turn_z=0, size=1):
    """Everything inside is moved, turned (degrees) and scaled (one number or three)."""
    turn = Euler([radians(a) for a in (turn_x, turn_y, turn_z)]).to_matrix().to_4x4()
    scale = Matrix.Diagonal((*(size if isinstance(size, tuple) else (size,) * 3), 1))
    _places.append(_places[-1] @ Matrix.Translation((x, y, z)) @ turn @ scale)
    yield
    _places.pop()


@contextmanager
def part(name, x=0, y=0, z=0, turns=False, is_ghost=False):
    """Everything inside belongs to a node of its own, which moves about (x, y, z).

    What `turns` all the time keeps the shade of its own corners only: its neighbours' would turn with it.
    A ghost stands for something of another model: it shades what is near and doesn't appear itself.
    """
    new = Part(name, _places[-1] @ Vector((x, y, z)))
    new.turns, new.is_ghost = turns, is_ghost
    _parts[-1].children.append(new)
    _parts.append(new)
    _places.append(_places[-1].to_3x3().to_4x4())
    yield
    _places.pop()
    _parts.pop()


@contextmanager
def faded(colour, share):
    """Every colour inside goes that share of the way towards this one."""
    def fade(own):
        return "#" + "".join(f"{round(int(own[i:i + 2], 16) * (1 - share) + int(colour[i:i + 2], 16) * share):02X}"
                             for i in (1, 3, 5))

    def shells():
        return {shell for each, _ in _parts[-1].walk() for shell in each.shells}

    before = shells()
    yield
    for shell in shells() - before:
        shell.faces = [(face, fade(own)) for face, own in shell.faces]


def around(count, radius=0, start=0, face_out=True):
    """Opens `count` places on a circle, one after the other:  for i in around(5, 0.4): ball(...)"""
    for i in range(count):
        angle = 2 * pi * i / count + radians(start)
        turn = 90 - angle * 180 / pi if face_out else 0
        with at(radius * cos(angle), 0, radius * sin(angle), turn_y=turn):
            yield i


def both():
    """-1 for the left one, 1 for the right one."""
    return (-1, 1)

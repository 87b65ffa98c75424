"""Normals, and the light that corners swallow."""
from math import cos, pi, radians, sin, sqrt

from mathutils import Vector
from mathutils.bvhtree import BVHTree

CREASE = cos(radians(58))    # neighbours that meet at less than this look like one round surface
REACH = 2.5                  # how far a thing keeps the sky's light away from its neighbours
RAYS = 40


def face_normal(points):
    """Its length is twice the face's area."""
    normal = Vector()
    for a, b in zip(points[1:], points[2:]):
        normal += (a - points[0]).cross(b - points[0])
    return normal


def corner_normals(shell):
    """For each face, a normal for each of its corners. Large faces count much more, so that flat ones stay flat."""
    normals = [face_normal([shell.points[i] for i in face]) for face, _ in shell.faces]
    normals = [n * n.length for n in normals]
    units = [n.normalized() for n in normals]
    crease = -2 if shell.round else CREASE
    meeting = {}
    for index, (face, _) in enumerate(shell.faces):
        for point in face:
            meeting.setdefault(point, []).append(index)
    return [[sum((normals[other] for other in meeting[point] if units[index].dot(units[other]) > crease),
                 normals[index] * 1e-3).normalized() for point in face]
            for index, (face, _) in enumerate(shell.faces)]


def _sky():
    """Directions over a floor, most of them steep, spread evenly."""
    for i in range(RAYS):
        height, angle = sqrt(1 - (i + 0.5) / RAYS), i * pi * (3 - sqrt(5))
        flat = sqrt(1 - height * height)
        yield flat * cos(angle), flat * sin(angle), height


SKY = list(_sky())


class Corners:
    """Tells how open a spot on the model is: 1 under the free sky, 0 in a closed corner."""

    def __init__(self, parts, floor):
        points, faces = [], []
        for part, origin in parts:
            for shell in part.shells:
                start = len(points)
                points += [p + origin for p in shell.points]
                faces += [[start + i for i in face] for face, _ in shell.faces]
        self.tree, self.floor = BVHTree.FromPolygons(points, faces), floor

    def openness(self, spot, normal):
        """None for a spot that lies inside another shell, or flat against it."""
        side = normal.orthogonal().normalized()
        other, spot = normal.cross(side), spot + normal * 0.004
        swallowed = inside = 0
        for x, y, z in SKY:
            ray = side * x + other * y + normal * z
            _, hit, _, distance = self.tree.ray_cast(spot, ray, REACH)
            if hit and hit.dot(ray) > 0:
                inside += 1
            if self.floor and ray.y < -1e-3 and (distance is None or distance > -spot.y / ray.y):
                distance = max(-spot.y / ray.y, 0)
            if distance is not None and distance < REACH:
                swallowed += 1 - distance / REACH
        light = 1 - swallowed / RAYS
        return None if inside > RAYS * 0.4 or light < 0.1 else light


def corner_shades(shell, normals, corners, origin):
    """How open each point of the shell is."""
    sides = {}      # what meets in a point and looks the same way is measured once
    for (face, _), face_normals in zip(shell.faces, normals):
        middle = sum((shell.points[i] for i in face), Vector()) / len(face)
        for point, normal in zip(face, face_normals):
            sides.setdefault((point, tuple(round(n, 1) for n in normal)), (normal, []))[1].append(middle)
    seen = [[] for _ in shell.points]
    for (point, _), (normal, middles) in sides.items():
        middle = sum(middles, Vector()) / len(middles)
        # The point itself may be hidden in a neighbour: walk away from it until that comes to light.
        for target, step in ((middle, 0.15), (middles[0], 0.4), (middles[-1], 0.4), (middles[0], 0.75),
                             (middles[-1], 0.75)):
            light = corners.openness(shell.points[point].lerp(target, step) + origin, normal)
            if light is not None:
                seen[point].append(light)
                break
    shades = [sum(s) / len(s) if s else None for s in seen]
    while None in shades and any(s is not None for s in shades):
        shades = _spread(shell, shades)
    return [1 if s is None else s for s in shades]


def _spread(shell, shades):
    """Hidden points take what their neighbours have, so that no false shadow grows out of them."""
    near = {}
    for face, _ in shell.faces:
        known = [shades[i] for i in face if shades[i] is not None]
        for i in face:
            if shades[i] is None:
                near.setdefault(i, []).extend(known)
    return [sum(near[i]) / len(near[i]) if s is None and near[i] else s for i, s in enumerate(shades)]

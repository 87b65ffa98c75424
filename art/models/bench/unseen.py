"""Takes away the triangles that lie inside other shapes. What is left is open: it can't be cut or broken."""
from math import ceil, cos, pi, sin, sqrt

from mathutils import Vector
from mathutils.bvhtree import BVHTree

STEP = 0.08         # between the spots of a triangle that are looked at
MOST_STEPS = 24
RAYS = 120
GROUND = 0.3        # with what is paved on it
LOWEST_EYE = 0.15   # the sine of its angle over the ground


def _all_around():
    for i in range(RAYS):
        y, angle = 1 - 2 * (i + 0.5) / RAYS, i * pi * (3 - sqrt(5))
        flat = sqrt(1 - y * y)
        yield Vector((flat * cos(angle), y, flat * sin(angle)))


DIRECTIONS = list(_all_around())


def _spots(a, b, c):
    middle = (a + b + c) / 3
    yield middle
    steps = min(ceil(max((a - b).length, (b - c).length, (c - a).length) / STEP), MOST_STEPS)
    for i in range(steps + 1):
        for j in range(steps + 1 - i):
            yield (a + (b - a) * i / steps + (c - a) * j / steps).lerp(middle, 0.02)


def trim(surface, on_ground):
    """Only the surface itself counts as cover: the model's other parts may move, or not be shown.

    Of a model that stays `on_ground`, what lies on or under the ground is seen from above only.
    """
    if not surface.triangles:
        return
    points = [Vector(vertex[0]) for vertex in surface.vertices]
    tree = BVHTree.FromPolygons(points, surface.triangles)

    def is_seen(triangle):
        a, b, c = (points[i] for i in triangle)
        normal = (b - a).cross(c - a).normalized()
        is_low = on_ground and max(a.y, b.y, c.y) + surface.place()[1] < GROUND
        facing = [way for way in DIRECTIONS if way.dot(normal) > 0 and not (is_low and way.y < LOWEST_EYE)]
        return any(tree.ray_cast(spot + normal * 0.002, way)[0] is None for spot in _spots(a, b, c) for way in facing)

    numbers = {}
    surface.triangles = [tuple(numbers.setdefault(i, len(numbers)) for i in triangle)
                         for triangle in surface.triangles if is_seen(triangle)]
    surface.vertices = [surface.vertices[i] for i in numbers]

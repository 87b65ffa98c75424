"""The shapes that toys are made of. All are closed, have round edges and few triangles.

Sizes are in units of the game (a toy is 4 long). y is up, z comes towards the viewer.
"""
from math import cos, pi, sin, tan

import bmesh
from mathutils import Vector

from .model import Shell, add, at


# ---- outlines: lists of (x, y), for plates and for the cross-sections of turned shapes

def circle(radius=1, sides=20, squash=1):
    return [(radius * cos(2 * pi * i / sides), radius * squash * sin(2 * pi * i / sides)) for i in range(sides)]


def star(points=5, outer=1, inner=0.55):
    return [(r * cos(a), r * sin(a)) for i in range(2 * points)
            for r, a in [((outer, inner)[i % 2], pi / 2 + pi * i / points)]]


def rectangle(width, height):
    x, y = width / 2, height / 2
    return [(x, y), (-x, y), (-x, -y), (x, -y)]


def polygon(sides, radius=1, corner=0.16):
    """A regular one with round corners, flat side down."""
    turn = pi / 2 + pi / sides
    return soften([(radius * cos(turn + 2 * pi * i / sides), radius * sin(turn + 2 * pi * i / sides))
                   for i in range(sides)], corner, steps=1, closed=True)


def wavy(waves, depth=0.06, sides=None):
    """A round cross-section with grooves: bark, cactus, pastry."""
    sides = sides or waves * 4
    return [((1 + depth * cos(waves * a)) * cos(a), (1 + depth * cos(waves * a)) * sin(a))
            for a in (2 * pi * i / sides for i in range(sides))]


def grooved(grooves, depth=0.1):
    """A round cross-section with narrow cuts: bark."""
    sides = grooves * 4
    return [(r * cos(a), r * sin(a)) for i in range(sides)
            for r, a in [(1 - depth if i % 4 == 0 else 1 + 0.02 * (i % 3), 2 * pi * (i + 0.5 * (i // 4 % 2)) / sides)]]


def arc(outer, inner, start, end, steps=14):
    """A piece of a flat ring; angles in degrees, from the right, against the clock."""
    angles = [(start + (end - start) * i / steps) * pi / 180 for i in range(steps + 1)]
    return [(outer * cos(a), outer * sin(a)) for a in angles] + [(inner * cos(a), inner * sin(a)) for a in angles[::-1]]


def curve(points, steps=3, closed=False):
    """A smooth line through the points (in the plane or in space)."""
    points, count, line = [Vector(p) for p in points], len(points), []
    for i in range(count if closed else count - 1):
        a, b, c, d = (points[k % count] if closed else points[min(max(k, 0), count - 1)] for k in range(i - 1, i + 3))
        for step in range(steps):
            t = step / steps
            line.append(b + ((c - a) * t + (2 * a - 5 * b + 4 * c - d) * t ** 2 + (3 * b - a - 3 * c + d) * t ** 3) / 2)
    return [tuple(p) for p in (line if closed else line + [points[-1]])]


def soften(points, edge, steps=2, closed=False):
    """Rounds the corners of a line. A point may bring an edge radius of its own as third number."""
    return [point for point, _ in _soften([(p, None) for p in points], edge, steps, closed)]


def _soften(points, edge, steps, closed):
    """`points` are (point, colour of the stretch that ends there)."""
    line, count = [], len(points)
    for i, (point, colour) in enumerate(points):
        radius = point[2] if len(point) > 2 else edge
        corner = Vector(point[:2])
        back = Vector(points[i - 1][0][:2]) - corner
        ahead = Vector(points[(i + 1) % count][0][:2]) - corner
        at_an_end = not closed and i in (0, count - 1)
        if at_an_end or radius <= 0 or min(back.length, ahead.length) < 1e-6 or back.angle(ahead) > 2.9:
            line.append((tuple(corner), colour))
            continue
        angle = back.angle(ahead)
        reach = min(radius / tan(angle / 2), back.length * 0.49, ahead.length * 0.49)
        start, end, pull = corner + back.normalized() * reach, corner + ahead.normalized() * reach, sin(angle / 2)
        for step in range(steps + 1):
            t = step / steps
            weight = (1 - t) ** 2 + 2 * t * (1 - t) * pull + t * t
            line.append((tuple((start * (1 - t) ** 2 + corner * 2 * t * (1 - t) * pull + end * t * t) / weight),
                         colour))
    return line


# ---- solids

def turned(*profile, sides=None, section=None, edge=0.07, steps=None, smooth=False, twist=0):
    """A shape from the lathe, standing upright.

    The profile runs from the bottom to the top and mixes points with colours: a point is
    (radius, height) or (radius, height, edge radius), a colour paints from there on. A tuple of
    colours paints upright stripes; two colours for one stripe meet across it. A profile that does not touch the axis makes a ring.

        turned(TEAL, (0, 0), (0.5, 0), (0.5, 1.5), BARK, (0.5, 4), WOOD_PALE, (0, 4))

    `section` is the outline seen from above instead of a circle (give radii as if it had radius 1);
    `twist` turns it by so many degrees a unit of height, or as a function says; `smooth` draws a curve
    through the points.
    """
    line, colour = [], None
    for item in profile:
        if not isinstance(item[0], (int, float)):
            colour = item
        else:
            line.append((item, colour))
    widest = max(point[0] for point, _ in line)
    closed = line[0][0][0] > 0
    if smooth:
        colours = [c for _, c in line]
        fine = curve([point[:2] for point, _ in line], 2)
        line = [((max(p[0], 0), p[1]), colours[(i + 1) // 2]) for i, p in enumerate(fine)]
    else:
        line = _soften(line, edge, steps or (1 if edge < 0.045 else 2), closed)
    section = section or circle(1, sides or _sides(widest))

    points, rings = [], []
    for radius, height in (point for point, _ in line):
        if radius < 1e-4:
            rings.append([len(points)])
            points.append((0, height, 0))
            continue
        rings.append(range(len(points), len(points) + len(section)))
        turn = (twist(height) if callable(twist) else twist * height) * pi / 180
        points += [(radius * (x * cos(turn) - z * sin(turn)), height, radius * (x * sin(turn) + z * cos(turn)))
                   for x, z in section]
    faces, count = [], len(section)
    pairs = list(zip(rings, rings[1:], (colour for _, colour in line[1:])))
    if closed:
        pairs.append((rings[-1], rings[0], line[0][1]))
    for low, high, colour in pairs:
        if len(low) == len(high) == 1:
            continue
        for i in range(count):
            k = (i + 1) % count
            face = ([low[0], high[i], high[k]] if len(low) == 1 else
                    [low[k], low[i], high[0]] if len(high) == 1 else [low[k], low[i], high[i], high[k]])
            paint = colour if isinstance(colour, str) else colour[i * len(colour) // count]
            if isinstance(paint, str):
                faces.append((face, paint))
            else:
                low_right, low_left, high_left, high_right = face
                faces += [([low_right, low_left, high_right], paint[0]), ([low_left, high_left, high_right], paint[1])]
    add(Shell(points, faces, round=smooth))


def _sides(radius):
    return 8 if radius < 0.12 else 12 if radius < 0.3 else 20 if radius < 0.8 else 28 if radius < 1.6 else 40


def ball(colour, radius, x=0, y=0, z=0, stretch=(1, 1, 1), sides=None):
    sides = sides or (8 if radius < 0.15 else 12 if radius < 0.35 else 18 if radius < 0.7 else 24)
    bands = sides // 2
    points, faces = [(0, -1, 0)], []
    for band in range(1, bands):
        a = pi * band / bands - pi / 2
        points += [(cos(a) * cx, sin(a), cos(a) * cz) for cx, cz in circle(1, sides)]
    points.append((0, 1, 0))
    top = len(points) - 1
    for i in range(sides):
        k = (i + 1) % sides
        faces += [([0, 1 + i, 1 + k], colour), ([top, top - sides + k, top - sides + i], colour)]
        for start in range(1, top - sides, sides):
            faces.append(([start + k, start + i, start + sides + i, start + sides + k], colour))
    add(Shell([(x + px * radius * stretch[0], y + py * radius * stretch[1], z + pz * radius * stretch[2])
               for px, py, pz in points], faces, round=True))


def ring(colour, radius, thickness, y=0, sides=None):
    """A lying ring of round wire."""
    wire = 5 if thickness < 0.08 else 8
    hoop, rim = circle(1, sides or _sides(radius)), circle(1, wire)
    points = [((radius + thickness * out) * x, y + thickness * up, (radius + thickness * out) * z)
              for x, z in hoop for out, up in rim]
    faces = []
    for start in range(0, len(points), wire):
        after = (start + wire) % len(points)
        faces += [([start + i, start + k, after + k, after + i], colour) for i in range(wire) for k in [(i + 1) % wire]]
    add(Shell(points, faces, round=True))


def band(colour, radius, y, height, thickness=0.04):
    """A flat hoop around a round body."""
    turned(colour, (radius - 0.04, y), (radius + thickness, y), (radius + thickness, y + height),
           (radius - 0.04, y + height), edge=0.03, steps=1)


def box(colour, width, height, depth, edge=0.08, x=0, y=0, z=0, steps=1, cuts=()):
    """Stands on y, centred on x and z.

    Each cut (axis, position) adds a seam across the box, where the corner shade of a large face can change. The colour
    may be a function that is given the middle of a face.
    """
    paint = colour if callable(colour) else lambda middle: colour
    mesh = bmesh.new()
    bmesh.ops.create_cube(mesh, size=1)
    for vertex in mesh.verts:
        vertex.co = (vertex.co.x * width + x, (vertex.co.y + 0.5) * height + y, vertex.co.z * depth + z)
    if edge:
        bmesh.ops.bevel(mesh, geom=mesh.edges[:], offset=min(edge, 0.45 * min(width, height, depth)),
                        segments=steps, profile=0.5, affect="EDGES")
    for axis, position in cuts:
        across = Vector(float(axis == name) for name in "xyz")
        bmesh.ops.bisect_plane(mesh, geom=mesh.verts[:] + mesh.edges[:] + mesh.faces[:], plane_co=across * position,
                               plane_no=across)
    mesh.verts.index_update()
    add(Shell([v.co.copy() for v in mesh.verts],
              [([v.index for v in f.verts], paint(f.calc_center_median())) for f in mesh.faces]))
    mesh.free()


def plate(colour, outline, thickness, edge=0.04, corner=0, x=0, y=0, z=0, steps=1):
    """A flat shape that faces the viewer; `corner` rounds its outline."""
    if corner:
        outline = soften(outline, corner, 2, closed=True)
        edge = min(edge, corner * 0.8)      # a larger edge would fold the corners over
    outline = [Vector(p[:2]) for p in outline]
    count = len(outline)
    if sum(a.x * b.y - b.x * a.y for a, b in zip(outline, outline[1:] + outline[:1])) < 0:
        outline.reverse()
    outwards = []
    for i, point in enumerate(outline):
        a, b = (point - outline[i - 1]).normalized(), (outline[(i + 1) % count] - point).normalized()
        normal = Vector((a.y + b.y, -a.x - b.x))
        outwards.append(normal / max(normal.length_squared / 2, 0.5))
    edge = min(edge, thickness * 0.45)
    bends = [(edge * (1 - sin(a)), edge * (1 - cos(a))) for a in (pi / 2 * k / steps
                                                                  for k in range(steps + 1))] if edge else [(0, 0)]
    layers = [(-thickness / 2 + depth, inset) for depth, inset in bends[::-1]]
    layers += [(thickness / 2 - depth, inset) for depth, inset in bends]
    layers.sort(key=lambda layer: layer[0])
    points = [(x + p.x - n.x * inset, y + p.y - n.y * inset, z + depth)
              for depth, inset in layers for p, n in zip(outline, outwards)]
    faces = [([start + i, start + (i + 1) % count, start + count + (i + 1) % count, start + count + i], colour)
             for start in range(0, len(points) - count, count) for i in range(count)]
    faces += [(list(range(count))[::-1], colour), (list(range(len(points) - count, len(points))), colour)]
    add(Shell(points, faces))


def slab(colour, width, depth, height, corner=0.5, edge=0.08, y=0, steps=1):
    """A plate that lies on y, with round corners seen from above."""
    with at(y=y + height / 2, turn_x=-90):
        plate(colour, soften(rectangle(width, depth), corner, 4, closed=True), height, edge, steps=steps)


def tube(colour, radius, *points, taper=None, smooth=True, sides=None, steps=3):
    """A round sausage through the points; `taper` gives each of them a share of the radius."""
    taper = taper or [1] * len(points)
    line = [(*p, t) for p, t in zip(points, taper)]
    if smooth and len(points) > 2:
        line = curve([Vector(p) for p in line], steps)
    spine, radii = [Vector(p[:3]) for p in line], [radius * p[3] for p in line]
    sides = sides or (6 if radius < 0.07 else 8 if radius < 0.16 else 12)
    first, last = (spine[0] - spine[1]).normalized(), (spine[-1] - spine[-2]).normalized()
    caps = [(0.87, 0.5), (0.5, 0.87)] if radius > 0.07 else [(0.6, 0.75)]
    knots = ([(spine[0] + first * radii[0] * out, radii[0] * wide) for out, wide in caps] + list(zip(spine, radii)) +
             [(spine[-1] + last * radii[-1] * out, radii[-1] * wide) for out, wide in caps[::-1]])
    points, side = [spine[0] + first * radii[0]], None
    for i, (centre, width) in enumerate(knots):
        along = (knots[min(i + 1, len(knots) - 1)][0] - knots[max(i - 1, 0)][0]).normalized()
        side = along.orthogonal() if side is None else side - along * side.dot(along)
        side.normalize()
        other = along.cross(side)
        points += [centre + (side * cx + other * cy) * width for cx, cy in circle(1, sides)]
    points.append(spine[-1] + last * radii[-1])
    faces, end = [], len(points) - 1
    for i in range(sides):
        k = (i + 1) % sides
        faces += [([0, 1 + k, 1 + i], colour), ([end, end - sides + i, end - sides + k], colour)]
        faces += [([s + i, s + k, s + sides + k, s + sides + i], colour) for s in range(1, end - sides, sides)]
    add(Shell(points, faces, round=True))

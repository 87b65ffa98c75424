"""Outlines as SVG path data. Angles are in degrees, 0 points up, clockwise."""
import math


def on_circle(radius, angle, x=0, y=0):
    turn = math.radians(angle)
    return x + radius * math.sin(turn), y - radius * math.cos(turn)


def box(x, y, width, height, radius):
    r = min(radius, width / 2, height / 2)
    across, down = width - 2 * r, height - 2 * r
    return (
        f'M{x + r:g} {y:g}h{across:g}a{r:g} {r:g} 0 0 1 {r:g} {r:g}v{down:g}a{r:g} {r:g} 0 0 1 {-r:g} {r:g}'
        f'h{-across:g}a{r:g} {r:g} 0 0 1 {-r:g} {-r:g}v{-down:g}a{r:g} {r:g} 0 0 1 {r:g} {-r:g}z'
    )


def oval(x, y, radius_x, radius_y):
    return (
        f'M{x - radius_x:g} {y:g}a{radius_x:g} {radius_y:g} 0 1 1 {2 * radius_x:g} 0'
        f'a{radius_x:g} {radius_y:g} 0 1 1 {-2 * radius_x:g} 0z'
    )


def disc(x, y, radius):
    return oval(x, y, radius, radius)


def polygon(points, rounding):
    """Corners are rounded by `rounding`: one number, or one for each corner."""
    if not isinstance(rounding, (list, tuple)):
        rounding = [rounding] * len(points)
    path = ''
    for i, corner in enumerate(points):
        before, after = points[i - 1], points[(i + 1) % len(points)]
        start, end = (_towards(corner, other, rounding[i]) for other in (before, after))
        path += (
            f'{"L" if path else "M"}{start[0]:.1f} {start[1]:.1f}'
            f'Q{corner[0]:.1f} {corner[1]:.1f} {end[0]:.1f} {end[1]:.1f}'
        )
    return path + 'z'


def _towards(start, end, distance):
    length = math.dist(start, end)
    part = min(distance, length / 2) / length
    return start[0] + (end[0] - start[0]) * part, start[1] + (end[1] - start[1]) * part


def star(radius, waist, x=0, y=0, points=5, rounding=None):
    tip = radius * 0.3 if rounding is None else rounding
    corners = [on_circle(radius if i % 2 == 0 else waist, i * 180 / points, x, y) for i in range(2 * points)]
    return polygon(corners, [tip, tip * 0.35] * points)


def heart(size):
    s = size / 100
    return (
        f'M0 {44 * s:g}C{-30 * s:g} {22 * s:g} {-50 * s:g} {4 * s:g} {-50 * s:g} {-17 * s:g}'
        f'A{26 * s:g} {26 * s:g} 0 0 1 0 {-26 * s:g}A{26 * s:g} {26 * s:g} 0 0 1 {50 * s:g} {-17 * s:g}'
        f'C{50 * s:g} {4 * s:g} {30 * s:g} {22 * s:g} 0 {44 * s:g}z'
    )


def wedge(radius, start, end):
    (x0, y0), (x1, y1) = on_circle(radius, start), on_circle(radius, end)
    return f'M0 0L{x0:.2f} {y0:.2f}A{radius:g} {radius:g} 0 0 1 {x1:.2f} {y1:.2f}z'


def rays(radius, count, width):
    return ''.join(wedge(radius, (i - width / 2) * 360 / count, (i + width / 2) * 360 / count) for i in range(count))

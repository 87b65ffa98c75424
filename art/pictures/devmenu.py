"""The developer menus' pictures: plain and white, for templates to tint. They lie in Textures/DevMenu."""
from palette import WHITE
from picture import Picture, centred
from shapes import box, disc, on_circle
from svg import fill, line


def icon(name, outline, dots=()):
    """Lines of one weight, and dots given as x, y, radius."""
    drawing = line(outline, WHITE, 5) + ''.join(fill(disc(*dot), WHITE) for dot in dots)
    return centred(f'DevMenu/{name}', drawing, 64)


def gear():
    tooth = ((19, -15), (26, -9), (26, 9), (19, 15))
    points = [on_circle(radius, middle + turn) for middle in range(0, 360, 60) for radius, turn in tooth]
    return 'M' + 'L'.join(f'{x:.1f} {y:.1f}' for x, y in points) + 'z' + disc(0, 0, 7)


PALETTE = 'M0 25A25 25 0 1 1 25 0Q25 9 15 9H9Q2 10 5 17Q8 25 0 25z'
WRENCH = 'M15 -24A15 15 0 0 0 -4 -5L-23 14A6 6 0 0 0 -14 23L5 4A15 15 0 0 0 24 -15L14 -6L6 -14z'

PICTURES = [
    Picture('DevMenu/box', 28, 28, fill(box(0, 0, 28, 28, 10), WHITE), (12, 12, 12, 12)),
    centred('DevMenu/dot', fill(disc(0, 0, 30), WHITE), 64),
    icon('ring', disc(0, 0, 27)),
    icon('arrow', 'M-7 -15L8 0L-7 15'),
    icon('revert', 'M-19 -7A20 20 0 1 1 -17 11M-21 -21V-6H-6'),
    icon('cart', 'M-27 -21H-19L-12 10H19L25 -12H-16', [(-8, 21, 4.5), (15, 21, 4.5)]),
    icon('cross', 'M-16 -16L16 16M16 -16L-16 16'),
    icon('dice', box(-23, -23, 46, 46, 9), [(-10, -10, 4.5), (0, 0, 4.5), (10, 10, 4.5)]),
    icon('flask', 'M-11 -25H11M-7 -25V-7L-22 19Q-24 25 -18 25H18Q24 25 22 19L7 -7V-25M-14 9H14'),
    icon('gear', gear()),
    icon('home', 'M-22 -4L0 -24L22 -4V23H7V7H-7V23H-22z'),
    icon('image', box(-25, -21, 50, 42, 6) + 'M-24 14L-9 0L3 11L11 4L24 15', [(10, -9, 4.5)]),
    icon('images', box(-16, -22, 42, 34, 6) + 'M-26 -10V16Q-26 22 -20 22H14M-14 7L-2 -4L14 11', [(14, -11, 4)]),
    icon('palette', PALETTE, [(-13, 3, 4), (-9, -11, 4), (5, -14, 4), (14, -4, 4)]),
    icon('wrench', WRENCH),
]

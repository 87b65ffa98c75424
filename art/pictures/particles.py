"""What flies about: white with soft grey shading, so that an effect can colour it. They lie in Textures/Vfx."""
from palette import SHADE, WHITE
from picture import centred
from shapes import box, disc, heart, on_circle, oval, polygon, star
from svg import across, blurred, clipped, down, fill, line, outwards

DEEP = '#B4B9D6'
soft_light = outwards((WHITE, 1, 0), (WHITE, 0.75, 0.25), (WHITE, 0.2, 0.65), (WHITE, 0, 1))


def spark():
    """A leaf of fire that flies upwards."""
    leaf = 'M0 62Q-15 8 -15 -22Q-13 -48 0 -62Q13 -48 15 -22Q15 8 0 62z'
    return fill(leaf, down(WHITE, (WHITE, 1, 0.6), (WHITE, 0.8, 1)))


def smoke():
    puffs = ''.join(
        fill(disc(x, y, r), WHITE)
        for x, y, r in ((-26, 6, 26), (-8, -20, 27), (22, -12, 26), (28, 14, 23), (2, 18, 28))
    )
    shade = ''.join(fill(disc(x, y, r), SHADE, 0.8) for x, y, r in ((-22, 20, 12), (4, 32, 15), (28, 24, 12)))
    return blurred(puffs, 3) + blurred(shade, 6)


def puff():
    """A ball of dust; many together make a toy's cloud."""
    return fill(disc(0, 0, 60), '#CDD4EE') + clipped(disc(0, 0, 60), blurred(fill(disc(-6, -17, 54), WHITE), 8))


def confetti():
    return fill(box(-20, -28, 40, 56, 6), WHITE) + fill(
        'M-20 2Q0 -10 20 2V22Q20 28 14 28H-14Q-20 28 -20 22z', SHADE, 0.7
    )


def shaving():
    """A curl of what the wheel takes off: a strip that has rolled itself up. Its shade is warm, like wood and skin."""
    outside = ''.join(fill(oval(18 - 2.6 * i, -8 + i, 30, 34), across(WHITE, '#F3E4DA')) for i in range(12))
    return (
        outside
        + fill(oval(-13, 4, 30, 34), WHITE)
        + fill(oval(-11, 5, 23, 27), across('#C6ACA0', '#F0DFD4'))
        + line('M-38 0Q-30 -16 -16 -12Q-2 -6 -8 12', WHITE, 7)
    )


def crumb():
    """A bit of stone or cake."""
    return fill('M-22 -16L2 -27L24 -12L27 12L6 27L-20 20L-28 2z', SHADE) + fill(
        'M-22 -16L2 -27L24 -12L8 2L-10 4L-28 2z', WHITE
    ) + fill('M8 2L24 -12L27 12L6 27z', DEEP)


def shard():
    """A splinter of glass, light on one side."""
    return fill('M-26 22L2 -28L28 14z', WHITE) + fill('M-26 22L2 -28L6 6z', '#EDF1FF') + fill('M-26 22L6 6L28 14z', SHADE)


def flash():
    """The bang at a cannon's mouth."""
    return (
        fill(disc(0, 0, 120), outwards((WHITE, 0.9, 0), (WHITE, 0.3, 0.5), (WHITE, 0, 1)))
        + blurred(fill(star(118, 34, points=8, rounding=4), WHITE, 0.8), 3)
        + fill(star(84, 40, points=8, rounding=6), WHITE)
    )


def drop():
    """A little ball of whatever broke."""
    return fill(disc(0, 0, 30), outwards((WHITE, 1, 0), (WHITE, 1, 0.55), (SHADE, 1, 1))) + fill(oval(-10, -12, 8, 6), WHITE)


def burst():
    """The flat star behind something that breaks. Its points are uneven, as if drawn in a hurry."""
    points = []
    for i in range(11):
        angle = 360 / 11 * i
        points += [on_circle((122, 96, 112, 88)[i % 4], angle), on_circle(62, angle + 360 / 22)]
    return fill(polygon(points, 5), WHITE)


def crack():
    """A hole with cracks running from it, for what a shot hits. Dark when it is coloured dark."""
    branches = ''
    for i in range(9):
        angle, reach = 40 * i + (0, 9, -7)[i % 3], (118, 84, 104, 70)[i % 4]
        bends = [on_circle(reach * part, angle + turn) for part, turn in ((0.2, 0), (0.5, 9), (0.72, -4), (1, 5))]
        for thick, (a, b) in zip((13, 8, 4), zip(bends, bends[1:])):
            branches += line(f'M{a[0]:.0f} {a[1]:.0f}L{b[0]:.0f} {b[1]:.0f}', WHITE, thick)
        side = on_circle(reach * 0.74, angle + 24)
        branches += line(f'M{bends[1][0]:.0f} {bends[1][1]:.0f}L{side[0]:.0f} {side[1]:.0f}', WHITE, 4)
    hole = [on_circle((34, 25)[i % 2], 30 * i) for i in range(12)]
    return branches + fill(polygon(hole, 3), WHITE)


def bubble():
    return (
        fill(disc(0, 0, 56), outwards((WHITE, 0.05, 0), (WHITE, 0.12, 0.7), (WHITE, 0.65, 1)))
        + line(disc(0, 0, 55), WHITE, 4, 0.9)
        + line('M-36 -14A38 38 0 0 1 -12 -37', WHITE, 9)
        + fill(disc(28, 28, 6), WHITE, 0.8)
    )


PICTURES = [
    centred('Vfx/Spark', spark(), 36, 128),
    centred('Vfx/Dot', fill(disc(0, 0, 32), soft_light), 64),
    centred('Vfx/Drop', drop(), 64),
    centred('Vfx/Smoke', smoke(), 128),
    centred('Vfx/Puff', puff(), 128),
    centred('Vfx/Star', fill(star(30, 16), WHITE), 64),
    centred('Vfx/Ring', line(disc(0, 0, 108), WHITE, 6) + blurred(line(disc(0, 0, 104), WHITE, 16, 0.5), 5), 256),
    centred('Vfx/Confetti', confetti(), 48, 64),
    centred('Vfx/Shaving', shaving(), 112, 96),
    centred('Vfx/Crumb', crumb(), 64),
    centred('Vfx/Shard', shard(), 64),
    centred('Vfx/Flash', flash(), 256),
    centred('Vfx/Burst', burst(), 256),
    centred('Vfx/Crack', crack(), 256),
    centred('Vfx/Bubble', bubble(), 128),
    centred('Vfx/Heart', fill(heart(60), down(WHITE, SHADE)) + line('M-19 -9Q-18 -16 -12 -17', WHITE, 5), 64),
]

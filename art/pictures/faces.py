"""The round faces that comment on the player's work, 200 large around 0, 0. They lie in Textures/Announcer."""
from palette import *
from picture import centred
from shapes import disc, heart, oval, polygon, star
from svg import area, clipped, fill, line, place, sticker

JOY = YELLOW
WORRY = Hue('#FFC0A8', '#FF9472', '#D9603F')
BLUSH = '#FF8E6B'


def head(hue, *features):
    return sticker(
        area(disc(0, 0, 90), hue, 9), line('M-64 -38A74 74 0 0 1 -24 -70', WHITE, 13, 0.75), *features, outline=9
    )


def eye(x, y):
    return fill(oval(x, y, 13, 17), INK) + fill(disc(x + 4, y - 7, 5), WHITE)


def laugh(top=10, width=46, depth=50):
    """An open mouth with teeth and a tongue."""
    mouth = (
        f'M{-width} {top}H{width}Q{width - 2} {top + depth} 0 {top + depth}Q{2 - width} {top + depth} {-width} {top}z'
    )
    return (
        line(mouth, INK, 9)
        + fill(mouth, INK)
        + clipped(
            mouth,
            fill(oval(0, top + depth + 2, width * 0.62, depth * 0.42), RED.body)
            + fill(f'M{-width} {top - 2}h{2 * width}v11h{-2 * width}z', WHITE),
        )
    )


def cheeks(y=16, colour=BLUSH):
    return fill(oval(-62, y, 14, 9), colour, 0.7) + fill(oval(62, y, 14, 9), colour, 0.7)


def drop(x, y, size=1, turn=0):
    tear = 'M0 -22Q18 2 13 13Q8 22 0 22Q-8 22 -13 13Q-18 2 0 -22z'
    return place(x, y, sticker(area(tear, '#6FD0FF'), line('M-5 8Q-4 13 0 14', WHITE, 4), outline=5), size, turn)


def happy():
    return head(JOY, cheeks(), line('M-48 -16Q-32 -42 -16 -16M16 -16Q32 -42 48 -16', INK, 13), laugh())


def starry():
    stars = ''.join(
        sticker(area(star(30, 16), WHITE), outline=5, x=side * 34, y=-18, turn=side * 8) for side in (-1, 1)
    )
    return head(JOY, stars, laugh(18, 40, 42))


def cool():
    glasses = polygon(
        [(-76, -34), (76, -34), (66, 4), (16, 6), (0, -14), (-16, 6), (-66, 4)], [8, 8, 22, 22, 10, 22, 22]
    )
    return head(
        JOY,
        fill(glasses, INK),
        line(glasses, INK, 6),
        line('M-56 -22L-42 -6M-40 -24L-30 -12M22 -22L36 -6M38 -24L48 -12', '#8C7BD8', 6),
        cheeks(24),
        line('M-34 34Q0 60 38 26', INK, 13),
        line('M36 18Q44 22 44 30', INK, 9),
    )


def in_love():
    hearts = ''.join(
        sticker(area(heart(56), RED, 4), outline=5, x=side * 34, y=-16, turn=side * 10) for side in (-1, 1)
    )
    return head(JOY, hearts, cheeks(26), laugh(24, 34, 34))


def party():
    hat = polygon([(-34, -76), (32, -76), (0, -132)], [6, 6, 8])
    tongue = area('M-15 -2L15 -8V12Q14 28 1 28Q-14 28 -15 12z', PINK, 5)
    face = head(
        JOY,
        cheeks(),
        line('M-46 -12Q-32 -34 -18 -12', INK, 13),
        eye(33, -18),
        line('M-40 18Q-4 50 40 14', INK, 13),
        sticker(tongue, outline=6, x=14, y=36, turn=-8),
    )
    return face + sticker(
        area(hat, VIOLET, 7),
        clipped(hat, line('M-40 -88L30 -72M-30 -112L30 -94', YELLOW.body, 9)),
        area(disc(0, -132, 11), RED),
        outline=8,
        turn=16,
    )


def worried():
    return head(
        WORRY,
        eye(-31, -14),
        eye(31, -14),
        line('M-52 -38L-24 -50M52 -38L24 -50', INK, 11),
        line('M-34 42Q-20 22 -6 36Q8 50 34 30', INK, 13),
    ) + drop(72, -44, 1.05, 12)


def dizzy():
    spiral = 'M0 0Q7 -6 9 2Q9 12 -2 12Q-15 10 -14 -3Q-10 -18 5 -17Q22 -14 21 5'
    return head(
        WORRY,
        place(-36, -14, line(spiral, INK, 6), 1.4),
        place(34, -14, line(spiral, INK, 6), 1.4, 180),
        line('M-30 36Q-20 24 -10 36Q0 48 10 36Q20 24 30 36', INK, 12),
    )


def in_tears():
    mouth = 'M-34 52Q-32 18 0 18Q32 18 34 52Q16 44 0 44Q-16 44 -34 52z'
    return (
        head(
            WORRY,
            line('M-50 -22Q-34 -6 -18 -20M50 -22Q34 -6 18 -20', INK, 12),
            line('M-54 -38L-28 -48M54 -38L28 -48', INK, 10),
            fill(mouth, INK),
            line(mouth, INK, 8),
            fill('M-16 45Q0 32 16 45Q8 43 0 43Q-8 43 -16 45z', RED.body),
        )
        + drop(-62, 18, 1.1, 8)
        + drop(62, 26, 0.9, -8)
    )


# The party hat needs a higher picture, and all are alike so that the heads stand at one place.
PICTURES = [
    centred(f'Announcer/Announcer_{mood}_{number:02}', place(0, 22, draw()), 212, 260)
    for mood, faces in (('positive', (happy, starry, cool, in_love, party)), ('negative', (worried, dizzy, in_tears)))
    for number, draw in enumerate(faces)
]

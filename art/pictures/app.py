"""What the player sees of the game from outside: its icons, and the picture while it starts."""
from PIL import ImageFont

from font import SOURCE
from icons import TICKET, lit_star
from palette import *
from picture import Picture, centred
from shapes import box, disc, oval, polygon, rays, star
from svg import across, area, blurred, clipped, down, faded, fill, line, outwards, place, sticker, writing


# ---- toys, 220 high, standing on 0, 0 ----------------------------------------------------------------------------


def pencil(outline=7):
    """Ground to a point; this one stands on its tip."""
    shaft = 'M-26 -58L0 0L26 -58V-184H-26z'
    grain = 'M-26 -58L0 0L26 -58Q14 -68 8 -56Q0 -68 -8 -56Q-14 -68 -26 -58z'
    return sticker(
        area(box(-26, -216, 52, 34, 13), RED.body),
        fill(box(-26, -196, 52, 16, 3), OFF.body),
        area(shaft, YELLOW.body),
        fill('M-26 -60V-180H-12V-56z', YELLOW.light),
        fill('M26 -60V-180H12V-56z', YELLOW.lip),
        fill(grain, WOOD.light),
        fill('M-10 -22L0 0L10 -22Q0 -28 -10 -22z', INK),
        outline=outline,
    )


def rounded(hue):
    """Turned on a lathe, lit from the left."""
    return across(hue.light, hue.body, hue.lip)


def gnome():
    return sticker(
        area(box(-38, 20, 76, 86, 24), rounded(BLUE)),
        fill('M-38 72H38V86H-38z', INK),
        fill(box(-10, 69, 20, 20, 4), YELLOW.body),
        area('M-40 -8Q-44 60 0 64Q44 60 40 -8z', WHITE),
        fill('M-14 61Q42 56 40 -6Q32 40 -14 61z', SHADE),
        area('M0 -112Q30 -60 44 -8Q0 8 -44 -8Q-26 -60 0 -112z', rounded(RED)),
        fill(oval(0, 7, 13, 11), '#FFB08A'),
        fill(disc(-18, 4, 5), INK),
        fill(disc(18, 4, 5), INK),
        outline=7,
        y=-106,
    )


def rocket():
    return sticker(
        area('M-26 30L-54 62V98L-24 80zM26 30L54 62V98L24 80z', RED.body),
        area(box(-15, 78, 30, 24, 6), OFF.lip),
        area('M0 -112Q40 -70 34 10Q32 60 24 84H-24Q-32 60 -34 10Q-40 -70 0 -112z', rounded(CREAM)),
        fill('M0 -112Q23 -88 31 -54Q0 -44 -31 -54Q-23 -88 0 -112z', rounded(RED)),
        fill(disc(0, -12, 19), INK),
        fill(disc(0, -12, 13), '#6FD0FF'),
        line('M-5 -16A8 8 0 0 1 0 -20', WHITE, 4),
        fill('M-32 40Q0 50 32 40L29 58Q0 68 -29 58z', rounded(BLUE)),
        outline=7,
        y=-104,
    )


def hit(outline=7):
    """The game in one picture: a toy in the middle of the target. 200 large."""
    target = sticker(
        area(disc(0, 0, 92), RED, 9),
        fill(disc(0, -4, 66), CREAM.body),
        fill(disc(0, -4, 42), RED.body),
        fill(disc(0, -4, 19), CREAM.body),
        outline=outline,
    )
    return target + place(0, 0, pencil(outline), 0.8, 34)


# ---- icons -------------------------------------------------------------------------------------------------------


def small_icon():
    """Phones show only its shape in their status bar, so the star is a hole."""
    return place(0, 0, f'<path d="{TICKET}{star(19, 10)}" fill="{WHITE}" fill-rule="evenodd"/>', 0.94, -14)


def large_icon():
    """A full square: phones cut it to their own shape."""
    square = 'M-128 -128H128V128H-128z'
    return (
        fill(square, outwards((BLUE.light, 1, 0), (BLUE.body, 1, 1)))
        + clipped(square, faded(fill(rays(200, 12, 0.45), WHITE), 0.25))
        + place(-14, 26, hit(8), 0.92)
    )


# ---- the first picture -------------------------------------------------------------------------------------------


def name(size):
    """Each letter is a toy of its own."""
    text, hues, turns = 'Tambrel', (RED, YELLOW, GREEN, BLUE, ORANGE, VIOLET, TEAL), (-5, 4, -3, 3, -4, 3, 6)
    font = ImageFont.truetype(str(SOURCE), size)
    left, edge, rim, faces = -font.getlength(text) / 2, '', '', ''
    for i, letter in enumerate(text):
        width = font.getlength(letter)
        x, y = left + width / 2, size * 0.012 * (i - 3) ** 2
        left += width
        edge += place(
            x,
            y,
            writing(letter, size, INK, size * 0.25) + writing(letter, size, INK, size * 0.25, y=size * 0.05),
            turn=turns[i],
        )
        rim += place(x, y, writing(letter, size, WHITE, size * 0.11), turn=turns[i])
        faces += place(x, y, writing(letter, size, hues[i].body, size * 0.03), turn=turns[i])
    return edge + rim + faces


def splash():
    """Drawn around the reference phone's 1080 x 1920, so that slim phones and tablets see more instead of less."""
    width, height, left, top, edge = 1440, 2560, 180, 320, 1290
    sky = f'M{-left} {-top}H{width - left}V{edge + 9}H{-left}z'
    table = f'M{-left} {edge}H{width - left}V{height - top}H{-left}z'
    drawing = fill(sky, down('#6FD0FF', '#EAF9FF')) + clipped(
        sky, faded(place(540, 960, fill(rays(1800, 12, 0.47), WHITE)), 0.35)
    )
    drawing += fill(table, BLUE.light) + place(
        0, 7, fill(table, down((BLUE.body, 1, 0), ('#2C86DB', 1, 0.5), ('#2C86DB', 1, 1)))
    )

    def shadow(x, y, size):
        return blurred(fill(oval(x + 20, y, size, size * 0.15), INK, 0.25), 12)

    stand = sticker(
        area(polygon([(-44, 90), (44, 90), (64, 340), (-64, 340)], 16), rounded(WOOD)),
        area(box(-150, 316, 300, 58, 28), VIOLET, 14),
        outline=9,
    )
    drawing += shadow(540, 1410, 250) + place(540, 1040, stand + place(0, -20, hit(4.3), 2.1))
    drawing += (
        shadow(220, 1560, 110)
        + place(220, 1560, gnome(), 1.75, -4)
        + shadow(870, 1580, 110)
        + place(870, 1580, rocket(), 1.75, 5)
    )
    for x, y, size, turn in ((170, 780, 1.2, -14), (930, 1050, 1, 12), (260, 1030, 0.7, 10)):
        drawing += place(x, y, lit_star(), size, turn)
    return place(left, top, drawing + place(540, 430, name(232)))


PICTURES = [
    centred('App/app_icon_small', small_icon(), 96),
    centred('App/app_icon_large', large_icon(), 256),
    # Drawn for 1440 x 2560; half of that is sharp enough for a picture that fades at once, and the start waits for it.
    Picture('../res/drawable/splash', 720, 1280, f'<g transform="scale(0.5)">{splash()}</g>'),
]

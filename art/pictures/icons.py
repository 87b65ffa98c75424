"""Icons with an ink outline, drawn 100 large around 0, 0. They lie in Textures/Icons, the ticket in Textures/Common."""
from palette import *
from picture import centred
from shapes import box, disc, heart, on_circle, oval, polygon, star, wedge
from svg import area, clipped, down, faded, fill, line, place, rod, silhouette, sticker, writing


TICKET = (
    'M-37 -29H37Q46 -29 46 -20V-10A10 10 0 0 0 46 10V20Q46 29 37 29'
    'H-37Q-46 29 -46 20V10A10 10 0 0 0 -46 -10V-20Q-46 -29 -37 -29z'
)


def ticket():
    return sticker(
        area(TICKET, RED, 7),
        line('M-29 -19V14M29 -19V14', '#FFC2B8', 4),
        fill(star(19, 10, 0, -3), '#FFF0C4'),
        turn=-14,
    )


def ticket_pile():
    """720 x 560"""
    fan = ((-150, 40, 3, -22), (150, 40, 3, 50), (0, -90, 3.1, 18), (0, 70, 3.9, 4))
    return ''.join(place(x, y, ticket(), scale, turn) for x, y, scale, turn in fan)


def lit_star(outline=6):
    shape = star(50, 27, rounding=16)
    return sticker(
        area(shape, YELLOW, 5),
        clipped(shape, fill('M-6 -42L-15 -19L-44 -16Q-34 -5 -24 0Q-12 -14 -6 -42z', YELLOW.light)),
        outline=outline,
        y=3,
    )


def empty_star(colour):
    return place(0, 3, fill(star(54, 30, rounding=17), colour))


def key():
    ring = disc(0, -25, 16)
    return sticker(
        rod(ring, YELLOW.lip, 14),
        rod('M0 -5V42M4 41H17M4 24H15', YELLOW.lip, 14),
        place(-1.5, -1.5, line(ring, YELLOW.body, 10) + line('M0 -5V42M4 41H16M4 24H14', YELLOW.body, 9)),
        line('M-13 -33A16 16 0 0 1 -4 -41', YELLOW.light, 5),
        turn=32,
    )


def empty_key():
    """A hole in the shape of the key, with a pale edge: seen against clouds and against a dark wall."""
    shape = disc(0, -25, 16) + 'M0 -5V42M4 41H17M4 24H15'
    return place(0, 0, line(shape, '#FFF3DA', 26) + line(shape, '#555084', 17), turn=32)


def hammer():
    return sticker(
        rod('M0 -14V44', WOOD.body, 15),
        line('M-4 0V40', WOOD.light, 4),
        area(box(-38, -46, 76, 36, 13), TEAL, 8),
        fill(
            'M-38 -33Q-38 -46 -25 -46H-22V-10H-25Q-38 -10 -38 -23zM38 -33Q38 -46 25 -46H22V-10H25Q38 -10 38 -23z',
            TEAL.lip,
        ),
        line('M-12 -37H10', TEAL.light, 6),
        y=2,
        turn=28,
    )


def gear(colour):
    teeth = ''.join(
        'M{:.1f} {:.1f}L{:.1f} {:.1f}'.format(*on_circle(26, i * 45), *on_circle(39, i * 45)) for i in range(8)
    )
    return sticker(rod(teeth, colour, 17), area(disc(0, 0, 32), colour), fill(disc(0, 0, 14), INK))


def cart(colour):
    basket = polygon([(-33, -24), (44, -24), (32, 14), (-24, 14)], 9)
    return sticker(
        rod('M-46 -34H-34L-22 16H28', colour, 11),
        area(basket, colour),
        rod(disc(-14, 34, 4), colour, 9),
        rod(disc(22, 34, 4), colour, 9),
        line('M-9 -12L-6 0M8 -12V0M25 -12L22 0', INK, 6),
        x=2,
        y=2,
    )


def roulette():
    slices = ''.join(fill(wedge(36, i * 45, i * 45 + 45), (RED.body, '#FFE9B8')[i % 2]) for i in range(8))
    wheel = sticker(area(disc(0, 0, 43), WHITE), slices, fill(disc(0, 0, 10), INK), fill(disc(0, 0, 5), WHITE))
    return place(0, 5, wheel) + sticker(area(polygon([(-13, -50), (13, -50), (0, -24)], 6), YELLOW.body), outline=5)


def tent():
    stripes = 'M-36 4H-22V42H-30Q-36 42 -36 36zM-8 4H8V42H-8zM36 4H22V42H30Q36 42 36 36z'
    return sticker(
        rod('M0 -34V-46', WHITE, 5),
        area('M0 -48L20 -41L0 -34z', YELLOW.body),
        area(box(-36, -2, 72, 44, 6), WHITE),
        area(polygon([(0, -34), (46, 4), (-46, 4)], 8), RED.body),
        fill('M0 -32L-17 4H17z', WHITE),
        fill(stripes, RED.body),
        line('M-36 7H36', RED.lip, 5),
        fill('M-12 42V24Q0 8 12 24V42z', INK),
        y=2,
    )


def video():
    return sticker(area(box(-46, -34, 92, 68, 17), WHITE), fill(polygon([(-15, -21), (22, 0), (-15, 21)], 7), RED.body))


def close():
    return line('M-24 -24L24 24M24 -24L-24 24', INK, 18)


def cross():
    return sticker(rod('M-25 -25L25 25M25 -25L-25 25', WHITE, 19))


def tick():
    return sticker(rod('M-31 3L-9 25L31 -21', WHITE, 19))


def plus():
    return sticker(rod('M-28 0H28M0 -28V28', WHITE, 19))


def arrow():
    return sticker(rod('M-34 0H26M4 -27L31 0L4 27', WHITE, 17))


def lock():
    return sticker(
        rod('M-18 -8V-24A18 18 0 0 1 18 -24V-8', STEEL.body, 12),
        area(box(-33, -10, 66, 52, 14), YELLOW, 8),
        fill(disc(0, 9, 7.5), INK),
        line('M0 12V23', INK, 7),
        y=4,
    )


def sound(colour):
    cone = polygon([(-42, -16), (-22, -16), (2, -37), (2, 37), (-22, 16), (-42, 16)], 8)
    waves = 'M19 -15A21 21 0 0 1 19 15M33 -29A41 41 0 0 1 33 29'
    return sticker(area(cone, colour), rod(waves, colour, 9))


def music(colour):
    return sticker(
        rod('M-16 26V-30L30 -38V18', colour, 10),
        area(oval(-27, 27, 16, 13), colour),
        area(oval(19, 19, 16, 13), colour),
        rod('M-16 -27L30 -35', colour, 15),
    )


def vibration(colour):
    return sticker(
        area(box(-21, -40, 42, 80, 11), colour),
        fill(box(-12, -29, 24, 46, 4), '#CDEBFF'),
        fill(disc(0, 27, 4.5), INK),
        rod('M-35 -17V17M35 -17V17M-48 -8V8M48 -8V8', colour, 8),
    )


def no_internet():
    waves = sticker(rod('M-44 -14A60 60 0 0 1 36 -14M-29 4A38 38 0 0 1 21 4', BLUE.body, 12), area(disc(-4, 25, 10), BLUE))
    return waves + sticker(area(disc(30, 26, 18), RED), line('M24 19L36 31M36 19L24 31', WHITE, 5), outline=5)


def clock():
    return sticker(area(disc(0, 0, 42), WHITE), line('M0 -22V2L15 12', INK, 9))


def question():
    return sticker(rod('M-17 -17A18 18 0 1 1 8 0Q0 5 0 14', WHITE, 15), rod('M0 35V35.5', WHITE, 17))


def love():
    shape = heart(96)
    return sticker(area(shape, RED, 6), line('M-33 -16Q-32 -27 -22 -29', RED.light, 8), y=2)


def new():
    return fill(disc(0, 0, 29), INK) + fill(disc(0, 0, 23), RED.body) + writing('!', 34, WHITE, 1)


def spinner():
    return line(disc(0, 0, 34), INK, 26) + line('M0 -34A34 34 0 1 1 -34 0', WHITE, 14)


def chest(open_=False):
    """250 x 210"""
    bands = 'M-76 {0}H-46V{1}H-76zM76 {0}H46V{1}H76z'
    if open_:
        return sticker(
            area('M-104 -40V-62Q-104 -112 -50 -112H50Q104 -112 104 -62V-40z', RED.lip),
            fill('M-88 -40V-60Q-88 -96 -48 -96H48Q88 -96 88 -60V-40z', '#5A1E3C'),
            fill(oval(0, -44, 78, 30), '#FFF3B0'),
            fill(oval(0, -42, 56, 20), WHITE),
            area(box(-100, -30, 200, 118, 20), down(RED.body, RED.lip)),
            fill(bands.format(-30, 88), YELLOW.lip),
            area(box(-104, -42, 208, 20, 8), YELLOW.body),
            line('M-90 -36H90', YELLOW.light, 5),
            outline=7,
            y=10,
        )
    return sticker(
        area(box(-100, -10, 200, 98, 20), down(RED.body, RED.lip)),
        area('M-104 -4V-34Q-104 -92 -50 -92H50Q104 -92 104 -34V-4z', down('#FF8A8F', RED.body, RED.body)),
        fill('M-76 -4V-88Q-66 -92 -50 -92H-46V-4zM76 -4V-88Q66 -92 50 -92H46V-4z', YELLOW.body),
        fill(bands.format(4, 88), YELLOW.lip),
        fill(box(-104, -10, 208, 12, 3), INK),
        fill('M-92 -40Q-90 -64 -82 -74V-40z', WHITE, 0.45),
        fill(box(-29, -32, 58, 64, 16), INK),
        fill(box(-22, -25, 44, 50, 11), YELLOW.body),
        fill(disc(0, -5, 8), INK),
        line('M0 -3V11', INK, 7),
        outline=7,
    )


# ---- the shop's tabs: white in their groove, yellow on the chosen block ------------------------------------------


def tab_toys(colour):
    return sticker(
        rod('M0 12V40', colour, 12),
        rod('M-5 43H5', colour, 13),
        area('M-8 18L-16 -22Q-17 -46 0 -46Q17 -46 16 -22L8 18z', colour),
        line('M-9 12H9', INK, 6),
        turn=38,
    )


def tab_cannons(colour):
    barrel = polygon([(-44, 2), (-30, -30), (34, -44), (44, -14), (-16, 18)], 12)
    return sticker(
        area(barrel, colour),
        area(disc(-8, 22, 21), YELLOW.body),
        fill(disc(-8, 22, 8), INK),
        line('M28 -40L36 -13', INK, 6),
        x=2,
        y=4,
    )


def tab_grinders(colour):
    return sticker(
        area(box(-38, 22, 76, 22, 8), colour),
        area(disc(0, -8, 36), colour),
        line(disc(0, -8, 21), INK, 6),
        fill(disc(0, -8, 7), INK),
    )


def tab_targets(colour):
    return sticker(
        area(disc(0, 0, 43), colour),
        fill(disc(0, 0, 32), RED.body),
        fill(disc(0, 0, 21), colour),
        fill(disc(0, 0, 10), RED.body),
    )


def icon(name, drawing, scale=1):
    return centred(f'Icons/{name}', place(0, 0, drawing, scale), round(128 * scale))


on_cream = BLUE.body  # signs lie on cream buttons in blue, so that they don't look switched off

PICTURES = [
    centred('Common/Common_Tickets', place(0, 0, ticket(), 1.5), 176),
    centred(
        'Common/Common_Tickets_Shadowed',
        place(5, 13, faded(silhouette(ticket(), INK), 0.28), 1.5) + place(0, 0, ticket(), 1.5),
        192,
    ),
    icon('Star', lit_star()),
    icon('StarBig', lit_star(5.5), 3.3),
    icon('StarBigEmpty', faded(empty_star(BLUE.lip), 0.38), 3.3),
    icon('Key', key()),
    icon('KeyEmpty', empty_key()),
    icon('Gear', gear(on_cream)),
    icon('Cart', cart(on_cream)),
    icon('Roulette', roulette()),
    icon('Fair', tent()),
    icon('Hammer', hammer()),
    icon('HammerBig', hammer(), 4.5),
    icon('Video', video()),
    icon('Close', close()),
    icon('Cross', cross()),
    icon('Tick', tick()),
    icon('Plus', plus()),
    icon('Arrow', arrow()),
    icon('Lock', lock()),
    icon('Clock', clock()),
    icon('Question', question()),
    icon('Heart', love()),
    icon('Sound', sound(on_cream)),
    icon('Music', music(on_cream)),
    icon('Vibration', vibration(on_cream)),
    centred('Icons/New', new(), 64),
    icon('Spinner', spinner()),
    centred('Icons/NoInternet', place(0, -10, no_internet(), 2.5), 300),
    centred('Icons/Chest', chest(), 232, 204),
    centred('Icons/ChestBig', place(0, 0, chest(), 2.5), 580, 510),
    centred('Icons/ChestBigOpen', place(0, 5, chest(open_=True), 2.5), 580, 570),
    centred('Icons/TicketPile', ticket_pile(), 720, 560),
    centred('Icons/ChestOpen', place(0, 2, chest(open_=True)), 232, 228),
    *(
        icon(f'{name}{state}', draw(colour))
        for name, draw in (
            ('TabToys', tab_toys),
            ('TabCannons', tab_cannons),
            ('TabGrinders', tab_grinders),
            ('TabTargets', tab_targets),
        )
        for state, colour in (('', WHITE), ('Chosen', YELLOW.body))
    ),
]

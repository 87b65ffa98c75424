"""The parts that screens are built from: bodies that stretch, bars, strips of sky. They lie in Textures/Ui.

Bodies fill their picture to the edge. Their soft shadow is a sprite of its own, Shadow (ShadowSmall for badges and
counters): it lies behind the body, 27 pixels larger on each side, moved 4 to the right and 13 down.
"""
import re

from palette import *
from picture import TEXTURES, Picture, centred
from shapes import box, disc, on_circle, polygon, rays, star, wedge
from svg import area, blurred, clipped, down, fill, line, outwards, place, sticker

PLACES = {  # hue of the place, its sky above and at the table, the front of its table
    'Blue': (BLUE, '#6FD0FF', '#EAF9FF', '#2C86DB'),
    'Violet': (VIOLET, '#A58CFF', '#F0E9FF', '#7250E8'),
    'Orange': (ORANGE, '#FFB469', '#FFF4DC', '#EC7730'),
    'Teal': (TEAL, '#5FD9CC', '#E9FFF8', '#0E9A92'),
}
BUTTON_HUES = {
    'Green': GREEN,
    'Yellow': YELLOW,
    'Red': RED,
    'Cream': CREAM,
    'Off': OFF,
    'Blue': BLUE,
    'Violet': VIOLET,
    'Teal': TEAL,
    'Orange': ORANGE,
}


def body(width, height, hue, radius, lip, glint=False, pressed=False):
    """The one body of buttons, badges, cards and panels: a lip below, a light edge above. Pressed, it sinks."""
    top = lip - 4 if pressed else 0
    face = height - lip if not pressed else height - top - 4
    drawing = (
        fill(box(0, top, width, height - top, radius), hue.lip)
        + fill(box(0, top, width, face, radius), hue.light)
        + fill(box(0, top + 5, width, face - 5, radius - 2), hue.body)
    )
    if glint:  # only in the corner that never stretches
        drawing += line(f'M17 {top + 50}A26 26 0 0 1 43 {top + 18}h10', WHITE, 8, 0.6)
    return drawing


def stretchy(name, hue, radius, lip, **look):
    """A body as small as it can be: its corners, and 8 pixels between them to stretch."""
    corner = radius + (8 if look.get('glint') else 1)
    width, height = 2 * corner + 8, 2 * corner + 8 + lip
    return Picture(
        f'Ui/{name}',
        width,
        height,
        body(width, height, hue, radius, lip, **look),
        (corner, corner + lip, corner, corner),
    )


def buttons():
    for name, hue in BUTTON_HUES.items():
        for size, radius, lip in (('Button', 58, 16), ('ButtonSmall', 50, 14)):
            yield stretchy(f'{size}{name}', hue, radius, lip, glint=True)
            yield stretchy(f'{size}{name}Pressed', hue, radius, lip, glint=True, pressed=True)


def cards():
    yield stretchy('Panel', CREAM, 76, 18)
    yield stretchy('Card', CREAM, 64, 16, glint=True)
    yield stretchy('Tile', CREAM, 54, 12)
    yield stretchy('Counter', CREAM, 40, 10)
    for name in (*PLACES, 'Red'):
        yield stretchy(f'Badge{name}', BUTTON_HUES[name], 38, 10)
    yield stretchy('BadgeNew', RED, 30, 8)
    yield groove('Well', WELL, CREAM.lip, 44, 6)
    yield groove('TabGroove', '#7250E8', VIOLET.lip, 56, 7)
    chosen = fill(box(0, 0, 156, 156, 66), INK) + fill(box(7, 7, 142, 142, 60), GREEN.body)
    yield Picture('Ui/TileChosen', 156, 156, chosen, (70, 70, 70, 70))
    frame = line(box(9, 9, 138, 138, 58), INK, 18) + line(box(12, 12, 132, 132, 55), GREEN.body, 11)
    yield Picture('Ui/TileFrame', 156, 156, frame, (70, 70, 70, 70))
    yield centred('Ui/TileMark', fill(disc(0, 0, 42), INK) + fill(disc(0, 0, 35), GREEN.body), 88)
    yield stretchy('TileUnknown', Hue('#BBA8FF', '#A48FF0', '#8872DE'), 54, 12)
    for name, (hue, *_) in PLACES.items():
        empty = fill(box(0, 0, 124, 124, 54), hue.lip, 0.34) + fill(box(0, 7, 124, 117, 52), hue.lip, 0.1)
        yield Picture(f'Ui/Slot{name}', 124, 124, empty, (58, 58, 58, 58))


def groove(name, colour, edge, radius, depth):
    """Cut into what it lies on: the upper edge throws the shadow."""
    size = 2 * radius + 16
    drawing = fill(box(0, 0, size, size, radius), edge) + fill(box(0, depth, size, size - depth, radius - 1), colour)
    return Picture(f'Ui/{name}', size, size, drawing, (radius + 4,) * 4)


def bars():
    """The fill lies 7 pixels inside its groove and is never narrower than it is high."""
    for size, height in (('', 72), ('Small', 46)):
        width = height + 8
        end = height // 2
        channel = fill(box(0, 0, width, height, end), INK) + fill(box(7, 7, width - 14, height - 14, end - 7), GROOVE)
        yield Picture(f'Ui/Bar{size}', width, height, channel, (end, 0, end, 0))

        height -= 14
        width, end, lip = height + 8, height // 2, height * 0.2
        for name, hue in (('Green', GREEN), ('Red', RED), ('Yellow', YELLOW)):
            block = (
                fill(box(0, 0, width, height, end), hue.lip)
                + fill(box(0, 0, width, height - lip, end), hue.body)
                + line(f'M{end} {height * .26}h{width - 2 * end}', hue.light, height * 0.17)
            )
            yield Picture(f'Ui/Bar{size}Fill{name}', width, height, block, (end + 2, 0, end + 2, 0))


def power_bar():
    """Six zones from a weak shot to a perfect one, as the gallery's data has them."""
    width, height, inside = 108, 760, 740
    gallery = (TEXTURES.parent / 'Data/ShootingGallery/Data_ShootingGallery.yaml').read_text()
    starts = dict(re.findall(r'(\w+): ([\d.]+)', re.search(r'aimZonesToAngleProgress: {(.*)}', gallery)[1]))
    colours = {
        'Yellow3': '#FFC52E',
        'Yellow2': '#FFD83A',
        'Yellow1': '#F0E04A',
        'LightGreen2': '#B8DF55',
        'LightGreen1': '#82D45A',
        'Green': '#35C265',
    }
    zones = ''
    for zone, colour in colours.items():  # each covers the upper part of the one before
        top, bottom = 10, height - 10 - inside * float(starts[zone])
        zones += fill(f'M0 {top}h{width}V{bottom:.1f}h{-width}z', colour)
        if zone != 'Yellow3':
            zones += fill(f'M0 {bottom - 2.5:.1f}h{width}v5h{-width}z', INK, 0.35)
    zones += fill(f'M22 0h14v{height}h-14z', WHITE, 0.35)
    channel = fill(box(0, 0, width, height, 54), INK) + clipped(box(10, 10, width - 20, inside, 44), zones)
    yield Picture('Ui/PowerBar', width, height, channel)
    pointer = sticker(area(polygon([(-38, 0), (38, -50), (38, 50)], 14), WHITE), outline=9)
    yield centred('Ui/PowerPointer', pointer, 100, 124)


def switches():
    for name, hue in (('On', GREEN), ('Off', OFF)):
        track = fill(box(0, 0, 196, 100, 50), hue.lip) + fill(box(0, 8, 196, 92, 46), hue.body)
        yield Picture(f'Ui/Switch{name}', 196, 100, track)
    yield Picture('Ui/SwitchKnob', 104, 108, body(104, 108, CREAM, 50, 12))


def bubble():
    """Points at the face to its right."""
    width, height = 176, 134

    def tail(y, colour):
        path = polygon([(138, 48 + y), (172, 88 + y), (120, 92 + y)], 4)
        return fill(path, colour) + line(path, colour, 8)

    drawing = tail(10, CREAM.lip) + body(140, height, CREAM, 56, 12) + tail(0, CREAM.body)
    return Picture('Ui/Bubble', width, height, drawing, (62, 0, 100, 0))


def map_path():
    """The row of levels on the first screen."""

    def stop(radius, colour, sign=''):
        return fill(disc(0, 0, radius + 7), INK) + fill(disc(0, 0, radius), colour) + sign

    tick = line('M-13 1L-4 11L13 -9', WHITE, 9)
    yield centred('Ui/MapLevelDone', stop(26, GREEN.body, tick), 68)
    yield centred('Ui/MapLevelNow', stop(42, YELLOW.body), 100)
    yield centred('Ui/MapLevelNext', stop(22, WHITE), 60)
    for name, colour in (('', WHITE), ('Done', GREEN.body)):
        path = fill(box(0, 0, 34, 26, 13), INK) + fill(box(7, 7, 20, 12, 6), colour)
        yield Picture(f'Ui/MapPath{name}', 34, 26, path, (13, 0, 13, 0))


def plain():
    """White things take the colour that the screen gives them."""
    yield Picture('Ui/White', 8, 8, fill('M0 0h8v8h-8z', WHITE))
    yield centred('Ui/Circle', fill(disc(0, 0, 63), WHITE), 128)
    yield centred('Ui/PageDotOther', fill(disc(0, 0, 13), VIOLET.lip, 0.35), 36)
    yield centred('Ui/PageDotCurrent', fill(disc(0, 0, 17), VIOLET.lip), 36)
    yield centred('Ui/PageDot', fill(disc(0, 0, 17), WHITE), 36)
    yield Picture('Ui/Round', 56, 56, fill(box(0, 0, 56, 56, 24), WHITE), (26, 26, 26, 26))
    yield Picture('Ui/Fade', 8, 128, fill('M0 0h8v128h-8z', down((WHITE, 1, 0), (WHITE, 0, 1))))
    yield centred(
        'Ui/Glow',
        fill(disc(0, 0, 128), outwards((WHITE, 1, 0), (WHITE, 0.8, 0.35), (WHITE, 0.25, 0.7), (WHITE, 0, 1))),
        256,
    )
    sun = outwards((WHITE, 1, 0), (WHITE, 0.9, 0.4), (WHITE, 0, 1))
    yield centred('Ui/Rays', fill(rays(256, 12, 0.47), sun) + fill(disc(0, 0, 256), WHITE, 0), 512)
    for name, radius, corner in (('Shadow', 58, 92), ('ShadowSmall', 40, 72)):
        size = 2 * corner + 2
        yield Picture(
            f'Ui/{name}',
            size,
            size,
            blurred(fill(box(27, 27, size - 54, size - 54, radius), INK, 0.26), 9),
            (corner,) * 4,
        )


def places():
    """Behind the flat screens: a strip of sky, and a table whose front edge catches the light."""
    for name, (hue, above, below, front) in PLACES.items():
        yield Picture(f'Ui/Sky{name}', 8, 512, fill('M0 0h8v512h-8z', down(above, below)))
        table = fill('M0 0h8v400h-8z', down((hue.body, 1, 0), (front, 1, 0.25), (front, 1, 1))) + fill(
            'M0 0h8v7h-8z', hue.light
        )
        yield Picture(f'Ui/Table{name}', 8, 400, table, (0, 0, 0, 8))


def roulette():
    """The wheel is put together on the screen: a white segment for each prize, colours and all, under the rim."""
    radius, wide = 392, 452
    segment = clipped(
        f'M-160 -{radius}H160V0H-160z',
        fill(wedge(radius, -22.5, 22.5), WHITE) + line(disc(0, 0, radius), INK, 16, 0.12),
    )
    yield Picture('Ui/WheelSegment', 304, radius, place(152, radius, segment))
    lamps = ''.join(
        fill(disc(*on_circle(424, turn, 0, 0), 11), hue.body) for turn, hue in ((-11.25, CREAM), (11.25, YELLOW))
    )

    def ring(colour, outer):
        return f'<path d="{disc(0, 0, outer)}{disc(0, 0, radius + 5)}" fill="{colour}" fill-rule="evenodd"/>'

    # An eighth of it, and a little more to lie under its neighbours: a whole ring would be megabytes of nothing.
    rim = ring(VIOLET.light, wide) + ring(VIOLET.body, wide - 5) + lamps + line(disc(0, 0, radius + 2), INK, 8)
    yield Picture('Ui/WheelRim', 360, 104, place(180, wide + 2, clipped(wedge(wide + 40, -22.9, 22.9), rim)))
    hub = sticker(area(disc(0, 0, 64), RED, 8), fill(star(40, 22, 0, -5), WHITE), outline=8)
    yield centred('Ui/WheelHub', hub, 148)
    pointer = polygon([(-54, -52), (54, -52), (0, 66)], [26, 26, 14])
    yield centred(
        'Ui/WheelPointer',
        sticker(
            area(pointer, RED.body),
            fill(polygon([(-40, -42), (20, -42), (-10, -4)], [18, 10, 14]), RED.light),
            outline=9,
        ),
        132,
        142,
    )
    foot = (
        fill(polygon([(150, 0), (410, 0), (530, 372), (30, 372)], 30), down(VIOLET.lip, VIOLET.body))
        + fill(box(0, 330, 560, 76, 36), VIOLET.lip)
        + fill(box(0, 326, 560, 60, 30), VIOLET.body)
    )
    yield Picture('Ui/WheelStand', 560, 406, foot)


def tap_hand():
    """The fingertip is at 60, 18 from the top left corner."""
    hand = (
        'M-14 -42Q-14 -56 0 -56Q14 -56 14 -42V-14Q16 -20 25 -19Q33 -18 34 -10Q38 -14 45 -12Q52 -10 52 -2Q56 -4 61 -1'
        'Q65 2 65 8V24Q65 66 26 66H8Q-10 66 -20 52L-46 14Q-52 4 -43 -2Q-34 -7 -26 1L-14 14z'
    )
    cuff = polygon([(-16, 66), (54, 66), (56, 92), (-18, 92)], 9)
    shade = fill('M65 14V24Q65 66 26 66H8Q-10 66 -20 52L-28 40Q-10 54 16 53Q56 52 65 14z', SHADE)
    drawing = sticker(
        area(cuff, BLUE, 9), area(hand, WHITE), shade, line('M14 -12V12M34 -8V13M52 0V14', SHADE, 5), outline=8
    )
    return Picture('Ui/TapHand', 176, 192, place(76, 76, place(0, 0, drawing, turn=-14)))


PICTURES = [
    *buttons(),
    *cards(),
    *bars(),
    *power_bar(),
    *switches(),
    bubble(),
    *map_path(),
    *roulette(),
    *plain(),
    *places(),
    tap_hand(),
]

"""The bosses: grumpy, and not quite to be feared. Large for their entrance, small for the map of levels.

A boss is drawn 200 high around 0, 0, with the outline that its size needs.
"""
from palette import *
from picture import centred
from shapes import box, disc, oval, polygon
from svg import area, clipped, fill, line, place, rod, sticker


def scowl(x, y, size=1, brow=RED.body):
    """Two big eyes that look at each other's feet, under heavy brows."""
    eyes = ''
    for side in (-1, 1):
        eyes += (
            fill(disc(side * x, y, 19 * size), WHITE)
            + fill(disc(side * (x - 3 * size), y + 4 * size, 10.5 * size), INK)
            + fill(disc(side * (x - 3 * size) + 4 * size, y, 3.6 * size), WHITE)
        )
        eyes += line(
            f'M{side * (x + 17 * size)} {y - 23 * size}L{side * (x - 14 * size)} {y - 11 * size}', brow, 10 * size
        )
    return eyes


def grumble(y, size=1):
    """A mouth that has just been told to share."""
    lips = 'M-29 15Q-31 -2 -14 -11Q0 -17 14 -11Q31 -2 29 15Q26 22 17 19Q0 12 -17 19Q-26 22 -29 15z'
    teeth = ''.join(fill(box(x, -9, 9, 11, 3), WHITE) for x in (-20, -9.5, 1, 11.5))
    return place(
        0,
        y,
        fill(lips, RED.body) + place(0, 1, fill(lips, '#7A1838'), 0.8) + clipped(lips, place(0, 2, teeth, 0.95)),
        size,
    )


def figure(boss, width, shoulder, hip):
    """The whole boss: fists on the hips, red shoes."""
    behind = front = ''
    for side in (-1, 1):
        arm = (
            f'M{side * (width - 8)} {shoulder}Q{side * (width + 40)} {shoulder + 4} {side * (width + 27)} {shoulder + 32}'
            f'L{side * (width + 2)} {shoulder + 50}'
        )
        behind += sticker(
            rod(f'M{side * 26} {hip - 8}V{hip + 12}', NIGHT.lip, 10),
            area(oval(side * 28, hip + 18, 21, 13), RED, 4),
            outline=3,
        )
        behind += sticker(rod(arm, NIGHT.lip, 11), outline=3)
        front += sticker(
            area(disc(side * (width - 1), shoulder + 51, 14), WHITE),
            line(
                f'M{side * (width - 6)} {shoulder + 46}h{side * -5}M{side * (width - 6)} {shoulder + 54}h{side * -5}',
                SHADE,
                3,
            ),
            outline=3,
        )
    return behind + boss(3) + front


def phone(outline):
    battery = line(box(24, -72, 16, 8, 2), '#B9B2E8', 2) + fill(box(26, -70, 5, 4, 1), RED.body)
    return sticker(
        area(box(-62, -95, 124, 186, 26), YELLOW, 7),
        fill(box(-53, -86, 106, 164, 19), CREAM.body),
        fill(box(-48, -81, 96, 154, 15), NIGHT.body),
        fill(box(-16, -74, 32, 8, 4), NIGHT.light),
        battery,
        fill('M-48 -30L10 -81H34L-48 -8z', WHITE, 0.07),
        scowl(22, -18),
        grumble(38),
        rod('M66 -34V-14M66 -2V10', YELLOW.lip, 5),
        outline=outline,
    )


def diamond(outline):
    gem = polygon([(-56, -76), (56, -76), (98, -22), (0, 96), (-98, -22)], [12, 12, 10, 14, 10])
    facets = (
        fill('M-98 -22L-56 -76L-34 -22z', '#A9F3E9')
        + fill('M-56 -76H0L-34 -22z', '#D9FFFA')
        + fill('M0 -76H56L34 -22z', '#A9F3E9')
        + fill('M-34 -22L0 -76L34 -22z', '#7BE5D8')
        + fill('M56 -76L98 -22H34z', '#5AD3C8')
        + fill('M-98 -22H-34L0 96z', '#4FCFC3')
        + fill('M-34 -22H34L0 96z', '#2FBFB2')
        + fill('M34 -22H98L0 96z', TEAL.body)
    )
    glint = line('M-68 -34L-54 -54', WHITE, 7, 0.9) + line('M66 -52L70 -44', WHITE, 5, 0.8)
    return sticker(
        area(gem, TEAL.body),
        clipped(gem, facets),
        glint,
        scowl(25, -8, 1.05, '#8C2FB8'),
        grumble(40, 0.8),
        outline=outline,
    )


def safe(outline):
    steel = Hue('#9DB2E8', '#6F86CC', '#4A5C9E')
    bolts = ''.join(fill(disc(x, y, 4.5), steel.lip) for x in (-66, 66) for y in (-68, 60))
    door = fill(box(-58, -62, 116, 116, 16), steel.lip) + fill(box(-55, -62, 110, 112, 14), '#8499DC')
    ticks = ''.join(place(0, 9, line('M0 -13.5V-11', INK, 2.4), turn=turn) for turn in range(0, 360, 45))
    nose = (
        fill(disc(0, 9, 19), YELLOW.lip) + fill(disc(0, 8, 17), YELLOW.body) + ticks + fill(disc(0, 9, 6.5), YELLOW.lip)
    )
    return sticker(
        area(box(-82, -86, 164, 168, 26), steel, 9),
        bolts,
        rod('M-88 -44V-22M-88 18V40', YELLOW.lip, 9),
        door,
        scowl(27, -24, 0.98),
        nose,
        grumble(42, 0.72),
        outline=outline,
    )


PICTURES = []
for boss, *build in ((phone, 62, -6, 92), (diamond, 64, 4, 74), (safe, 82, -10, 82)):
    PICTURES.append(
        centred(f'BossIntro/BossIntro_Boss_{boss.__name__.title()}', place(0, -46, figure(boss, *build), 3.4), 860, 800)
    )
    PICTURES.append(
        centred(f'ProgressMap/Icons/ProgressMap_Icons_Bosses_{boss.__name__}', place(0, 0, boss(9), 0.56), 128)
    )

"""The bonus levels on the map of levels, 100 large around 0, 0."""
from palette import *
from picture import centred
from shapes import box, disc, oval, star
from svg import area, fill, line, rod, sticker


def pirate():
    """A sleepy skull under a hat too large for it."""
    hat = 'M-50 -8Q-46 -48 0 -50Q46 -48 50 -8Q26 -18 0 -18Q-26 -18 -50 -8z'
    return sticker(
        area(box(-16, 16, 32, 32, 9), WHITE),
        area(oval(0, 6, 33, 28), WHITE),
        fill('M-33 8Q-32 34 0 34Q32 34 33 8Q26 26 0 26Q-26 26 -33 8z', SHADE),
        fill(disc(-13, 8, 8), INK),
        fill(disc(13, 8, 8), INK),
        fill(disc(-10, 5, 2.6), WHITE),
        fill(disc(16, 5, 2.6), WHITE),
        fill('M0 18L-4 25H4z', INK),
        line('M-6 38V44M6 38V44', INK, 4),
        area(hat, VIOLET, 6),
        line('M-46 -13Q-24 -23 0 -23Q24 -23 46 -13', YELLOW.body, 5),
        fill(star(11, 6, 0, -35), YELLOW.body),
        y=2,
    )


def food():
    """A burger that smiles."""
    bun = 'M-44 -8Q-44 -46 0 -46Q44 -46 44 -8z'
    return sticker(
        area(box(-42, 18, 84, 26, 13), ORANGE, 7),
        area(box(-46, 8, 92, 16, 8), '#8A4B2B'),
        area('M-48 0H48Q48 10 38 9Q30 18 20 9Q10 18 0 9Q-10 18 -20 9Q-30 18 -38 9Q-48 10 -48 0z', GREEN.body),
        fill('M-30 0H22L-2 15z', YELLOW.body),
        area(bun, ORANGE, 5),
        line('M-30 -22Q-25 -35 -12 -38', ORANGE.light, 6),
        line('M2 -36L6 -34M20 -30L23 -27M14 -20L18 -20', CREAM.body, 4),
        fill(disc(-14, -20, 4.5), INK),
        fill(disc(8, -22, 4.5), INK),
        line('M-9 -15Q-3 -10 3 -16', INK, 3.5),
    )


def isles():
    """One palm, one beach."""
    leaves = (
        'M6 -26Q-14 -50 -40 -30Q-18 -34 -4 -20z',
        'M6 -26Q18 -54 46 -36Q24 -38 12 -20z',
        'M6 -26Q-22 -26 -28 -2Q-12 -18 8 -18z',
        'M6 -26Q34 -28 40 0Q26 -18 8 -18z',
        'M6 -26Q-2 -50 8 -52Q18 -46 8 -20z',
    )
    return sticker(
        area(oval(0, 34, 50, 15), BLUE, 4),
        area('M-38 32Q-28 10 2 10Q32 10 38 32Q20 40 0 40Q-20 40 -38 32z', '#FFE3A3'),
        fill('M-38 32Q-20 40 0 40Q20 40 38 32Q18 34 0 34Q-18 34 -38 32z', '#E9BE74'),
        rod('M0 18Q-4 -4 6 -22', WOOD.lip, 9),
        line('M-1 15Q-5 -4 5 -20', WOOD.body, 4),
        *(area(leaf, GREEN.body) for leaf in leaves),
        fill('M6 -26Q-22 -26 -28 -2Q-14 -20 8 -20zM6 -26Q34 -28 40 0Q28 -20 8 -20z', GREEN.lip, 0.55),
        fill(disc(2, -18, 5), WOOD.lip),
        fill(disc(11, -18, 5), WOOD.lip),
        y=2,
    )


PICTURES = [
    centred(f'ProgressMap/Icons/ProgressMap_Icons_Bonuses_{draw.__name__}', draw(), 128)
    for draw in (pirate, food, isles)
]

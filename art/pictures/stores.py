"""What frames the ads for the maker's other games. They lie in Textures/CrossPromo."""
from icons import cart
from palette import *
from picture import Picture
from shapes import box
from svg import area, fill, place, writing


def plate(width, height, radius, hue, lip, outline=5):
    inner = box(outline, outline, width - 2 * outline, height - 2 * outline, radius - outline)
    return fill(box(0, 0, width, height, radius), INK) + area(inner, hue, lip).drawing


def badge(hue):
    """440 x 160"""
    return plate(440, 160, 44, hue, 14, 8) + place(92, 72, cart(WHITE), 0.95) + writing('Store', 76, WHITE, 0, 285, 72)


PICTURES = [
    Picture('CrossPromo/Frame', 96, 96, plate(96, 96, 28, CREAM, 6), border=(32, 32, 32, 32)),
    Picture('CrossPromo/Play', 48, 36, plate(48, 36, 16, YELLOW, 4, 3), border=(17, 17, 17, 17)),
    Picture('CrossPromo/StoreAndroid', 440, 160, badge(TEAL)),
    Picture('CrossPromo/StoreIos', 440, 160, badge(BLUE)),
]

"""The colours of the toy world. Two or three of them make a toy."""

RED, RED_DARK = "#FF4D5E", "#D9364A"
ORANGE, ORANGE_DARK = "#FF9440", "#E8752A"
YELLOW, GOLD = "#FFC93C", "#F2A91F"
GREEN, GREEN_DARK, LEAF = "#59C36A", "#2F9A4C", "#6FD66F"
TEAL, TEAL_DARK = "#16B5A5", "#0F9184"
BLUE, BLUE_LIGHT, BLUE_DARK = "#3FA7F5", "#74C3FF", "#2B86DB"
VIOLET, VIOLET_LIGHT, VIOLET_DARK = "#8C6CFF", "#A68CFF", "#6F4FE3"
PINK, PINK_LIGHT = "#FF8FB8", "#FFC2D8"

WHITE, CREAM, CREAM_DARK, INK = "#FFFFFF", "#FFF3DA", "#FFE3B0", "#2B2440"
BARK, BARK_DARK, WOOD, WOOD_PALE, YEAR_RING = "#96623F", "#6E4530", "#C98B4E", "#F2CF9C", "#DBA468"
STEEL, STEEL_DARK, STONE, STONE_LIGHT = "#AEB7CC", "#8E98B2", "#BDB8D2", "#DEDBEC"
SKIN, SKIN_DARK, CHEEK = "#FFD0A8", "#F2B184", "#FF9E86"
ICE, ICE_LIGHT = "#8FDCFF", "#D9F2FF"


def linear(colour):
    """#RRGGBB as three numbers in linear light, which is what the engine adds up."""
    channels = (int(colour[i:i + 2], 16) / 255 for i in (1, 3, 5))
    return tuple(c / 12.92 if c <= 0.04045 else ((c + 0.055) / 1.055) ** 2.4 for c in channels)

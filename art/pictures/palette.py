"""The colours of the game's pictures."""
from collections import namedtuple

# A thing with thickness shows three colours: the lit upper edge, its body, and the lip below.
Hue = namedtuple('Hue', 'light body lip')

INK = '#2B2440'
WHITE = '#FFFFFF'
SHADE = '#D9DDF0'  # the shaded side of white things
GROOVE = '#544B75'  # cut into ink
WELL = '#F0D9B2'  # cut into cream

GREEN = Hue('#8BE58F', '#4CC562', '#2B9150')
YELLOW = Hue('#FFE58A', '#FFC52E', '#DE8A1F')
RED = Hue('#FF9AA0', '#FF4D5E', '#C42A4C')
CREAM = Hue('#FFFFFF', '#FFF3DA', '#DDB583')
OFF = Hue('#DFE1EE', '#BFC3D8', '#8F93B0')
BLUE = Hue('#8FD0FF', '#3FA7F5', '#2272C4')
VIOLET = Hue('#BBA8FF', '#8C6CFF', '#5E41CC')
TEAL = Hue('#6FE0D0', '#16B5A5', '#0B7C80')
ORANGE = Hue('#FFC08A', '#FF9440', '#D4602A')
WOOD = Hue('#F6CE97', '#DDA264', '#A86B38')
PINK = Hue('#FFC3D6', '#FF7FA6', '#D64C7C')
STEEL = Hue('#FFFFFF', '#E4E7F5', '#A9AECB')
NIGHT = Hue('#5A4FA0', '#352A6B', '#241B4D')

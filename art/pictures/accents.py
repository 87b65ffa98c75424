"""Accented letters, which our font's source lacks: its own letters with marks drawn in the same round stroke."""
import math
import unicodedata

from fontTools.misc.bezierTools import cubicPointAtT
from fontTools.pens.basePen import BasePen
from fontTools.pens.ttGlyphPen import TTGlyphPen
from shapely.geometry import LineString, Point, Polygon
from shapely.geometry.polygon import orient

STROKE = 50  # half the width of a mark's line, in thousandths of the letter size

# Each mark is a few lines through points, from the middle of the letter's top or foot. One point is a dot.
ABOVE = {
    '\u0300': [[(-60, 200), (40, 115)]],
    '\u0301': [[(-40, 115), (60, 200)]],
    '\u0302': [[(-100, 110), (0, 195), (100, 110)]],
    '\u0303': [[(-135, 125), (-85, 172), (-40, 170), (40, 130), (85, 128), (135, 175)]],
    '\u0304': [[(-115, 135), (115, 135)]],
    '\u0306': [[(-110, 190), (-60, 125), (0, 110), (60, 125), (110, 190)]],
    '\u0307': [[(0, 140)]],
    '\u0308': [[(-100, 140)], [(100, 140)]],
    '\u030a': [[(80 * math.cos(i * math.pi / 5), 160 + 80 * math.sin(i * math.pi / 5)) for i in range(11)]],
    '\u030b': [[(-110, 115), (-45, 200)], [(55, 115), (120, 200)]],
    '\u030c': [[(-100, 195), (0, 110), (100, 195)]],
}
BELOW = {
    '\u0326': [[(15, -100), (-15, -180)]],
    '\u0327': [[(10, 10), (5, -55), (60, -105), (35, -165), (-45, -170)]],
    '\u0328': [[(150, 20), (80, -80), (110, -150), (180, -150)]],
}
# Letters that are no letter with a mark: the letter that they start from, and lines from the middle of its foot.
STRUCK = {
    '\u0131': ('i', []),
    '\u0141': ('L', [[(-260, 290), (20, 450)]]),
    '\u0142': ('l', [[(-110, 320), (110, 450)]]),
    '\u20ac': ('C', [[(-340, 430), (50, 430)], [(-340, 290), (20, 290)]]),
}


def add_to(font):
    for code in [*range(0xC0, 0x180), *range(0x218, 0x21C), 0x20AC]:
        letter = chr(code)
        base, *marks = unicodedata.normalize('NFD', letter)
        if code in font.getBestCmap():
            continue
        if letter in STRUCK:
            _add(font, code, *STRUCK[letter], on_top=False, dotless=letter == '\u0131')
        elif marks and marks[0] in ABOVE | BELOW:
            on_top = marks[0] in ABOVE
            _add(font, code, base, (ABOVE | BELOW)[marks[0]], on_top, dotless=on_top and base in 'ij')


class _Polygons(BasePen):
    """Collects a letter's outlines with their curves as short lines."""

    def __init__(self, glyphs):
        super().__init__(glyphs)
        self.outlines = []

    def _moveTo(self, point):
        self.outlines.append([point])

    def _lineTo(self, point):
        self.outlines[-1].append(point)

    def _curveToOne(self, *points):
        start = self._getCurrentPoint()
        self.outlines[-1] += [cubicPointAtT(start, *points, i / 6) for i in range(1, 7)]


def _add(font, code, base, lines, on_top, dotless):
    source = font.getBestCmap()[ord(base)]
    drawn = _Polygons(font.getGlyphSet())
    font.getGlyphSet()[source].draw(drawn)
    shape = Polygon()
    for outline in drawn.outlines:
        if not (dotless and min(y for _, y in outline) > 500):
            shape ^= Polygon(outline).buffer(0)

    # Joined to one shape: the game would draw an edge wherever two of them overlap.
    left, _, right, top = shape.bounds
    for line in lines:
        placed = [((left + right) / 2 + x, (top if on_top else 0) + y) for x, y in line]
        if len(placed) == 1:
            shape |= Point(placed[0]).buffer(STROKE * 1.35, 6)
        else:
            shape |= LineString(placed).buffer(STROKE * (0.75 if len(placed) > 10 else 1), 6)

    pen = TTGlyphPen(None)
    for part in getattr(shape, 'geoms', [shape]):
        part = orient(part, -1)
        for ring in (part.exterior, *part.interiors):
            first, *others = [(round(x), round(y)) for x, y in ring.coords[:-1]]
            pen.moveTo(first)
            for point in others:
                pen.lineTo(point)
            pen.closePath()

    name = f'uni{code:04X}'
    font['glyf'][name] = glyph = pen.glyph()
    glyph.recalcBounds(font['glyf'])
    font['hmtx'][name] = (font['hmtx'][source][0], glyph.xMin)
    font.setGlyphOrder(font['glyf'].glyphOrder)
    for table in font['cmap'].tables:
        if table.isUnicode():
            table.cmap[code] = name

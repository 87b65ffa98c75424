"""Paint, stickers and letters: what the pictures are put together from. Everything is a piece of SVG text."""
from dataclasses import dataclass
import hashlib
import re

from palette import INK, WHITE, Hue

ROUND = 'stroke-linejoin="round" stroke-linecap="round"'

# Gradients, clips and filters by their id. A picture carries along only those that it names.
_definitions = {}


def _define(element, inside, **settings):
    settings = ''.join(f' {name}="{value}"' for name, value in settings.items())
    text = f'<{element} ID{settings}>{inside}</{element}>'
    name = 'd' + hashlib.md5(text.encode()).hexdigest()[:10]
    _definitions[name] = text.replace('ID', f'id="{name}"', 1)
    return f'url(#{name})'


def document(width, height, drawing):
    used = dict.fromkeys(re.findall(r'url\(#(\w+)\)', drawing))
    return (
        f'<svg xmlns="http://www.w3.org/2000/svg" width="{width}" height="{height}">'
        f'<defs>{"".join(_definitions[name] for name in used)}</defs>{drawing}</svg>'
    )


# ---- paint -------------------------------------------------------------------------------------------------------


def _stops(colours):
    """Plain colours are spread evenly; (colour, opacity, position) says all three."""
    result = ''
    for i, stop in enumerate(colours):
        colour, opacity, position = stop if isinstance(stop, tuple) else (stop, 1, i / (len(colours) - 1))
        result += f'<stop offset="{position:g}" stop-color="{colour}" stop-opacity="{opacity:g}"/>'
    return result


def down(*colours):
    return _define('linearGradient', _stops(colours), x1=0, y1=0, x2=0, y2=1)


def across(*colours):
    return _define('linearGradient', _stops(colours), x1=0, y1=0, x2=1, y2=0)


def outwards(*colours):
    return _define('radialGradient', _stops(colours))


# ---- flat pieces -------------------------------------------------------------------------------------------------


def fill(path, colour, opacity=1):
    return f'<path d="{path}" fill="{colour}"' + (f' opacity="{opacity:g}"' if opacity != 1 else '') + '/>'


def line(path, colour, width, opacity=1):
    return (
        f'<path d="{path}" fill="none" stroke="{colour}" stroke-width="{width:g}" {ROUND}'
        + (f' opacity="{opacity:g}"' if opacity != 1 else '')
        + '/>'
    )


def place(x, y, drawing, scale=1, turn=0):
    return (
        f'<g transform="translate({x:g} {y:g})'
        + (f' rotate({turn:g})' if turn else '')
        + (f' scale({scale:g})' if scale != 1 else '')
        + f'">{drawing}</g>'
    )


def faded(drawing, opacity):
    return f'<g opacity="{opacity:g}">{drawing}</g>'


def clipped(path, drawing):
    return f'<g clip-path="{_define("clipPath", fill(path, INK))}">{drawing}</g>'


def blurred(drawing, radius):
    soft = _define(
        'filter', f'<feGaussianBlur stdDeviation="{radius:g}"/>', x='-50%', y='-50%', width='200%', height='200%'
    )
    return f'<g filter="{soft}">{drawing}</g>'


def silhouette(drawing, colour):
    """The same drawing in one flat colour."""
    drawing = re.sub(r'(fill|stroke)="(?!none)[^"]*"', rf'\1="{colour}"', drawing)
    return re.sub(r' opacity="[^"]*"', '', drawing)


# ---- stickers: things with an ink outline ------------------------------------------------------------------------


@dataclass
class Solid:
    """A part of a sticker that the outline runs around. Plain SVG text between solids is detail."""

    path: str
    drawing: str
    thickness: float = 0  # of a rod; a filled area has none


def area(path, paint, lip=0):
    """A filled part. With a hue for its paint it is a block: its lower edge shows the lip."""
    if not isinstance(paint, Hue):
        return Solid(path, fill(path, paint))
    return Solid(path, fill(path, paint.lip) + clipped(path, place(0, -(lip or 6), fill(path, paint.body))))


def rod(path, colour, thickness):
    return Solid(path, line(path, colour, thickness), thickness)


def sticker(*parts, outline=6, x=0, y=0, turn=0):
    edge = ''.join(
        f'<path d="{part.path}" fill="{"none" if part.thickness else INK}" stroke="{INK}" '
        f'stroke-width="{part.thickness + 2 * outline:g}" {ROUND}/>'
        for part in parts
        if isinstance(part, Solid)
    )
    drawing = edge + ''.join(part.drawing if isinstance(part, Solid) else part for part in parts)
    return place(x, y, drawing, turn=turn) if x or y or turn else drawing


# ---- letters -----------------------------------------------------------------------------------------------------


def writing(text, size, colour, fat, x=0, y=0):
    """Centred on x; y is the middle of the capitals. `fat` thickens the strokes."""
    return (
        f'<text x="{x:g}" y="{y + size * .355:.1f}" font-family="NanumSquareRound" font-weight="800" font-size="{size:g}" '
        f'text-anchor="middle" fill="{colour}" stroke="{colour}" stroke-width="{fat:.1f}" {ROUND}>{text}</text>'
    )


def outlined(text, size):
    """White letters with an ink outline, standing a little above it."""
    fat, edge = size * 0.03, size * 0.2
    return (
        writing(text, size, INK, edge, y=size * 0.06) + writing(text, size, INK, edge) + writing(text, size, WHITE, fat)
    )

"""A picture of the game and how it gets into content/Textures."""
from dataclasses import dataclass
from io import BytesIO
from pathlib import Path
import subprocess

import numpy
from PIL import Image

from svg import document, place

TEXTURES = Path(__file__).resolve().parents[2] / 'content' / 'Textures'
LARGE = 40_000  # square units
COARSE_WHEN_LARGE = ('BossIntro/', 'Icons/', 'Announcer/', 'Ui/Rays', 'Ui/Wheel')


@dataclass
class Picture:
    name: str  # the path below content/Textures, without .png
    width: int
    height: int
    drawing: str  # SVG; 0, 0 is the top left corner
    border: tuple = None  # left, bottom, right, top: what keeps its size when the sprite is stretched

    def density(self):
        """Pixels for each unit of the drawing. A few large pictures would take most of a phone's memory at 1."""
        is_large = self.width * self.height > LARGE and self.name.startswith(COARSE_WHEN_LARGE)
        return 2 / 3 if is_large and not self.border else 1

    def save(self):
        density = self.density()
        drawn = subprocess.run(
            ['rsvg-convert', f'--width={round(self.width * density)}', f'--height={round(self.height * density)}'],
            input=document(self.width, self.height, self.drawing).encode(),
            stdout=subprocess.PIPE,
            check=True,
        ).stdout
        file = TEXTURES / f'{self.name}.png'
        file.parent.mkdir(parents=True, exist_ok=True)
        bleed(Image.open(BytesIO(drawn)).convert('RGBA')).save(file, optimize=True)
        if self.border:
            file.with_suffix('.yaml').write_text(f'border: [{", ".join(map(str, self.border))}]\n')
        if density != 1:
            file.with_suffix('.yaml').write_text(f'pixelsPerUnit: {100 * density:.4g}\n')


def centred(name, drawing, width=128, height=None):
    """A picture of something drawn around 0, 0."""
    height = height or width
    return Picture(name, width, height, place(width / 2, height / 2, drawing))


def bleed(image):
    """Gives see-through pixels the colour beside them: else a scaled picture gets a dark rim."""
    pixels = numpy.array(image)
    colour, known = pixels[..., :3].astype(float), pixels[..., 3:] > 0
    steps = [(0, 1), (0, -1), (1, 0), (-1, 0)]
    for _ in range(2):
        total = sum(numpy.roll(colour * known, step, (0, 1)) for step in steps)
        count = sum(numpy.roll(known, step, (0, 1)).astype(int) for step in steps)
        colour = numpy.where(known, colour, total / numpy.maximum(count, 1))
        known = known | (count > 0)
    pixels[..., :3] = colour.round()
    return Image.fromarray(pixels)

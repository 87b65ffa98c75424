"""Icons of things that exist as models: photographed in the game's light, cut out and outlined in ink."""
from concurrent.futures import ThreadPoolExecutor
from dataclasses import dataclass
from math import cos, pi, sin
from pathlib import Path
import re
import subprocess
import tempfile

import numpy
from PIL import Image, ImageColor

from palette import INK
from picture import TEXTURES, bleed

ART = Path(__file__).resolve().parents[1]
MODELS = ART.parent / 'content' / 'Models'
SIZE = 256
DECOR_SIZE = 160  # the fair holds these for the whole game, and shows them small
OUTLINE = 5  # pixels of the icon

# How a family stands in its pictures: turned about the upright axis, tilted towards the viewer, leaning to the right.
GRINDABLE, CANNON, GRINDER, TARGET, TROPHY, FAIR = (
    (-14, 8, 32), (128, 18, 12), (-24, 12, 0), (-18, 12, 0), (-14, 10, 0), (-28, 30, 0))


@dataclass
class ModelIcon:
    name: str  # the path below content/Textures, without .png
    model: str  # the path below content/Models, without .glb
    pose: tuple


def toy(name):
    """Icons of toys have a number, except these three and those whose name ends with one."""
    if name in ('Broom', 'Extinguisher', 'Lipstick'):
        return name
    name = re.sub('^(Kitchen|Pirates)', r'\1_', name)
    return name if name[-1].isdigit() else name + '_00'


def family(folder, prefix, pose, skip='$', rename=lambda name: name):
    return [ModelIcon(prefix + rename(file.stem), f'{folder}/{file.stem}', pose)
            for file in sorted((MODELS / folder).glob('*.glb')) if not re.match(skip, file.stem)]


# What the lobby sells, and the model of each.
LOBBY_ITEMS = {'Lights': 'Lobby/Garland', 'Cupcake': 'Props/Cupcake', 'Cactus': 'Props/Cactus', 'Teapot': 'Props/Teapot',
               'Stars': 'Lobby/Star', 'Rocket': 'Props/Rocket', 'Balloons': 'Props/Balloons', 'Daisy': 'Props/Daisy'}

PICTURES = [
    *family('Grindables', 'Shop/Shop_Icons_Grindables_', GRINDABLE, rename=toy),
    *family('Cannons', 'Shop/Shop_Icons_Cannons_', CANNON),
    *family('Grinders', 'Shop/Shop_Icons_Grinders_', GRINDER),
    *family('Targets', 'Shop/Shop_Icons_Targets_', TARGET, skip='Stick|Boss'),
    *family('Trophies', 'Trophy/Trophy_', TROPHY),
    *family('Fair', 'FunFair/Icons/FunFair_Icons_', FAIR, skip=r'(?!.*_\d\d$)'),
    *family('Fair', 'FunFair/Icons/FunFair_Icons_', FAIR, skip='(?!Decor_)'),
    *(ModelIcon(f'Lobby/Items/Lobby_Items_{item}', model, TARGET) for item, model in LOBBY_ITEMS.items()),
]


def outlined(photo):
    """The photo over its own shape in ink, grown by the outline's width."""
    photo = numpy.asarray(photo, float) / 255
    alpha, grown = photo[..., 3], photo[..., 3].copy()
    reach = OUTLINE * photo.shape[0] / SIZE
    for share in (0.5, 1):
        for i in range(40):
            step = round(reach * share * cos(pi * i / 20)), round(reach * share * sin(pi * i / 20))
            grown = numpy.maximum(grown, numpy.roll(alpha, step, (0, 1)))
    ink = numpy.array(ImageColor.getrgb(INK)) / 255
    colour = photo[..., :3] * alpha[..., None] + ink * (grown - alpha * grown)[..., None]
    picture = numpy.dstack([colour, grown])        # weighted by alpha, so that scaling keeps the edge's colour
    picture = picture.reshape(SIZE, picture.shape[0] // SIZE, SIZE, -1, 4).mean((1, 3))
    picture[..., :3] /= numpy.maximum(picture[..., 3:], 1e-4)
    return Image.fromarray((picture * 255).round().clip(0, 255).astype('uint8'))


def save(icons, workers=4):
    """Needs Blender, which draws them in a few batches side by side."""
    with tempfile.TemporaryDirectory() as folder:
        def draw(batch):
            photos = [(icon, f'{folder}/{icon.name.replace("/", "-")}.png') for icon in icons[batch::workers]]
            if not photos:
                return
            orders = Path(f'{folder}/{batch}.txt')
            orders.write_text(''.join(f'{icon.model} {photo} {" ".join(map(str, icon.pose))}\n'
                                      for icon, photo in photos))
            subprocess.run(['blender', '-b', '--factory-startup', '--python-exit-code', '1', '-P',
                            ART / 'models' / 'photos.py', '--', orders], stdout=subprocess.DEVNULL, check=True)
            for icon, photo in photos:
                file = TEXTURES / f'{icon.name}.png'
                file.parent.mkdir(parents=True, exist_ok=True)
                picture = bleed(outlined(Image.open(photo)))
                if '_Decor_' in icon.name:
                    picture = bleed(picture.resize((DECOR_SIZE, DECOR_SIZE), Image.LANCZOS))
                picture.quantize(256, Image.Quantize.LIBIMAGEQUANT).save(file, optimize=True)

        with ThreadPoolExecutor(workers) as pool:
            list(pool.map(draw, range(workers)))

"""Draws finished models side by side in the game's light; see `look`. Runs inside Blender."""
import glob
import os
import sys
from math import ceil, radians, sqrt

import bpy
from mathutils import Euler, Matrix, Vector

HERE = os.path.dirname(os.path.abspath(__file__))
CONTENT = os.path.normpath(os.path.join(HERE, "../../content/Models"))
sys.path.insert(0, HERE)
sys.dont_write_bytecode = True

from bench.palette import linear
from bench.studio import flat_camera, flat_material, load, open_studio, toy_material

TALL = 4            # how high a model is drawn at most; it may be a little wider


def size(objects):
    corners = [v.co for thing in objects for v in thing.data.vertices]
    low, high = (Vector(pick(c[i] for c in corners) for i in range(3)) for pick in (min, max))
    wide, deep, tall = high - low
    return (low + high) / 2, max(wide, 0.6 * deep, 0.01), tall + 0.27 * deep


def label(text, place, material, width):
    words = bpy.data.curves.new(text, "FONT")
    words.body, words.size, words.align_x = text, min(0.45, 1.7 * width / len(text)), "CENTER"
    thing = bpy.data.objects.new(text, words)
    bpy.context.scene.collection.objects.link(thing)
    thing.matrix_world = place
    thing.visible_shadow = False
    words.materials.append(material)


def main(picture, wanted):
    scene = open_studio(samples=12)
    paths = sorted(glob.glob(os.path.join(CONTENT, "*/*.glb")))
    if wanted:
        names = {p: {os.path.basename(p)[:-4], os.path.basename(os.path.dirname(p))} for p in paths}
        paths = [p for p in paths if names[p] & set(wanted)]
        if unknown := set(wanted).difference(*names.values()):
            sys.exit(f"No such model: {', '.join(sorted(unknown))}")
    toy, ink = toy_material(), flat_material("#2B2440")
    models = []
    for path in paths:
        objects = load(path, toy)
        middle, wide, tall = size(objects)
        scale = min(TALL / tall, 1.3 * TALL / wide)
        models.append((os.path.basename(path)[:-4], objects, middle, scale, wide * scale))
    width, height = max(2.2, *(m[-1] for m in models)) + 0.5, TALL + 1.1
    columns = ceil(sqrt(len(paths) * 1.6 * height / width))
    rows = ceil(len(paths) / columns)

    tilt = Euler((radians(74), 0, 0)).to_matrix().to_4x4()       # from the camera to the world
    for i, (name, objects, middle, scale, _) in enumerate(models):
        spot = tilt @ Vector(((i % columns - (columns - 1) / 2) * width, ((rows - 1) / 2 - i // columns) * height + 0.3,
                              0))
        place = Matrix.Translation(spot) @ Matrix.Rotation(radians(-14), 4, "Z") @ Matrix.Scale(scale, 4)
        for thing in objects:
            thing.matrix_world = place @ Matrix.Translation(-middle)
        label(name, Matrix.Translation(spot + tilt @ Vector((0, -height / 2, 3))) @ tilt, ink, width)

    flat_camera(scene, tilt @ Matrix.Translation((0, 0, 100)), columns * width)
    scene.world.node_tree.nodes["Background"].inputs[0].default_value = (*linear("#BFE6FF"), 1)
    scene.render.resolution_x = int(min(50 * columns * width, 2000))
    scene.render.resolution_y = int(scene.render.resolution_x * rows * height / columns / width)
    scene.render.filepath = picture
    bpy.ops.render.render(write_still=True)


if __name__ == "__main__":
    arguments = sys.argv[sys.argv.index("--") + 1:]
    main(os.path.abspath(arguments[0]), arguments[1:])

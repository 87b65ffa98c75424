"""Photographs finished models for the icons of the game; see `../pictures/models.py`. Runs inside Blender.

Reads lines of "model, picture, turn, tilt, lean" from a file: degrees about the upright axis, towards the viewer, and
sideways. Each picture shows its model as large as it fits.
"""
import os
import sys
from math import radians

import bpy
from mathutils import Euler, Matrix, Vector

HERE = os.path.dirname(os.path.abspath(__file__))
CONTENT = os.path.normpath(os.path.join(HERE, "../../content/Models"))
sys.path.insert(0, HERE)
sys.dont_write_bytecode = True

from bench.palette import WHITE
from bench.studio import flat_camera, load, open_studio, toy_material

SIZE = 512
FILLED = 0.88       # of the picture; the rest is for the outline


def photograph(model, picture, turn, tilt, lean):
    scene = open_studio(samples=16)
    scene.render.film_transparent = True
    scene.render.resolution_x = scene.render.resolution_y = SIZE
    scene.render.image_settings.color_mode = "RGBA"
    scene.cycles.pixel_filter_type, scene.cycles.filter_width = "BLACKMAN_HARRIS", 1.5
    objects = load(os.path.join(CONTENT, model + ".glb"), toy_material(floor=WHITE))

    # The model turns and the camera stays, so that the sun keeps its place in the picture.
    pose = Euler((0, radians(lean), 0)).to_matrix() @ Euler((radians(tilt), 0, 0)).to_matrix()
    pose = pose @ Euler((0, 0, radians(turn))).to_matrix()
    corners = [pose @ v.co for thing in objects for v in thing.data.vertices]
    low, high = (Vector(pick(c[i] for c in corners) for i in range(3)) for pick in (min, max))
    place = Matrix.Translation(-(low + high) / 2) @ pose.to_4x4()
    for thing in objects:
        thing.matrix_world = place
    view = Euler((radians(90), 0, 0)).to_matrix().to_4x4() @ Matrix.Translation((0, 0, 100))
    flat_camera(scene, view, max(high.x - low.x, high.z - low.z) / FILLED)
    scene.render.filepath = picture
    bpy.ops.render.render(write_still=True)


for line in open(sys.argv[sys.argv.index("--") + 1]):
    model, picture, *angles = line.split()
    photograph(model, picture, *map(float, angles))

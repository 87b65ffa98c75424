"""Draws finished models side by side in the game's light; see `look`. Runs inside Blender."""
import glob
import os
import sys
from math import ceil, pi, radians, sqrt

import bpy
from mathutils import Euler, Matrix, Vector

HERE = os.path.dirname(os.path.abspath(__file__))
CONTENT = os.path.normpath(os.path.join(HERE, "../../content/Models"))
sys.path.insert(0, HERE)
sys.dont_write_bytecode = True

from bench import glb
from bench.palette import BLUE, linear

TALL = 4            # how high a model is drawn at most; it may be a little wider


def node(tree, kind, *inputs, **settings):
    made = tree.nodes.new("ShaderNode" + kind)
    for name, value in settings.items():
        setattr(made, name, value)
    for socket, value in zip(made.inputs, inputs):
        if isinstance(value, bpy.types.NodeSocket):
            tree.links.new(value, socket)
        elif value is not None:
            socket.default_value = value
    return made.outputs[0] if made.outputs else None


def toy_material():
    """The engine's own sum: sun, shadow, sky over floor in the corners' shade, and a rim of sky."""
    material = bpy.data.materials.new("Toy")
    material.use_nodes = True
    tree = material.node_tree
    tree.nodes.clear()
    painted = tree.nodes.new("ShaderNodeVertexColor")
    painted.layer_name = "Col"
    albedo, openness = painted.outputs
    geometry = tree.nodes.new("ShaderNodeNewGeometry")
    split = tree.nodes.new("ShaderNodeSeparateXYZ")
    tree.links.new(geometry.outputs["Normal"], split.inputs[0])
    up = node(tree, "Math", split.outputs["Z"], 0.5, 0.5, operation="MULTIPLY_ADD")
    ground = [0.5 * (0.4 * c + 0.6 * 0.381) for c in linear(BLUE)]
    sky = [0.5 * c for c in linear("#E4F1FF")]
    ambient = node(tree, "MixRGB", up, (*ground, 1), (*sky, 1))
    ambient = node(tree, "MixRGB", 1, ambient, openness, blend_type="MULTIPLY")
    ambient = node(tree, "MixRGB", 1, ambient, albedo, blend_type="MULTIPLY")
    weight = tree.nodes.new("ShaderNodeLayerWeight")
    rim = node(tree, "Math", weight.outputs["Facing"], 3, operation="POWER")
    rim = node(tree, "Math", rim, up, operation="MULTIPLY")
    rim = node(tree, "Math", rim, 0.3, operation="MULTIPLY")
    glow = node(tree, "MixRGB", 0.5, (*linear("#DDF3FF"), 1), albedo)
    light = node(tree, "AddShader", node(tree, "Emission", ambient), node(tree, "Emission", glow, rim))
    light = node(tree, "AddShader", light, node(tree, "BsdfDiffuse", albedo))
    node(tree, "OutputMaterial", light)
    return material


def flat_material(colour):
    material = bpy.data.materials.new("Flat")
    material.use_nodes = True
    material.node_tree.nodes.clear()
    node(material.node_tree, "OutputMaterial", node(material.node_tree, "Emission", (*linear(colour), 1)))
    return material


def load(path, material):
    """Objects that stand as the engine would place them, z up as Blender has it."""
    objects = []
    for surface in glb.read(path):
        if not surface.triangles:
            continue
        mesh = bpy.data.meshes.new(surface.name)
        right, up, near = surface.place()
        mesh.from_pydata([(x + right, -z - near, y + up) for (x, y, z), _, _ in surface.vertices], [],
                         surface.triangles)
        colours = mesh.color_attributes.new("Col", "FLOAT_COLOR", "POINT")
        colours.data.foreach_set("color", [v for _, _, colour in surface.vertices for v in colour])
        mesh.polygons.foreach_set("use_smooth", [True] * len(mesh.polygons))
        mesh.use_auto_smooth = True
        mesh.normals_split_custom_set_from_vertices([(x, -z, y) for _, (x, y, z), _ in surface.vertices])
        mesh.materials.append(material)
        thing = bpy.data.objects.new(surface.name, mesh)
        bpy.context.scene.collection.objects.link(thing)
        objects.append(thing)
    return objects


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
    bpy.ops.wm.read_factory_settings(use_empty=True)
    scene = bpy.context.scene
    paths = sorted(glob.glob(os.path.join(CONTENT, "*/*.glb")))
    if wanted:
        paths = [p for p in paths if {os.path.basename(p)[:-4], os.path.basename(os.path.dirname(p))} & set(wanted)]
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

    camera = bpy.data.cameras.new("Camera")
    camera.type, camera.sensor_fit, camera.ortho_scale, camera.clip_end = "ORTHO", "HORIZONTAL", columns * width, 500
    scene.camera = bpy.data.objects.new("Camera", camera)
    scene.collection.objects.link(scene.camera)
    scene.camera.matrix_world = tilt @ Matrix.Translation((0, 0, 100))
    sun = bpy.data.lights.new("Sun", "SUN")
    sun.energy, sun.color, sun.angle = pi * 0.92, linear("#FFE9C6"), radians(5)
    lamp = bpy.data.objects.new("Sun", sun)
    scene.collection.objects.link(lamp)
    lamp.rotation_mode, lamp.rotation_quaternion = "QUATERNION", Vector((-0.62, -0.8, 1)).to_track_quat("Z", "Y")
    scene.world = bpy.data.worlds.new("World")
    scene.world.use_nodes = True
    scene.world.cycles_visibility.diffuse = False       # a backdrop, no light
    scene.world.node_tree.nodes["Background"].inputs[0].default_value = (*linear("#BFE6FF"), 1)

    scene.render.engine = "CYCLES"
    scene.cycles.samples, scene.cycles.use_denoising, scene.cycles.max_bounces = 12, False, 0
    scene.view_settings.view_transform = "Standard"
    scene.render.resolution_x = int(min(50 * columns * width, 2000))
    scene.render.resolution_y = int(scene.render.resolution_x * rows * height / columns / width)
    scene.render.filepath = picture
    bpy.ops.render.render(write_still=True)


if __name__ == "__main__":
    arguments = sys.argv[sys.argv.index("--") + 1:]
    main(os.path.abspath(arguments[0]), arguments[1:])

"""Blender as the game's photographer: finished models, drawn in the engine's own light."""
from math import pi, radians

import bpy
from mathutils import Vector

from . import glb
from .palette import BLUE, linear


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


def toy_material(floor=BLUE):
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
    ground = [0.5 * (0.4 * c + 0.6 * 0.381) for c in linear(floor)]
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


def open_studio(samples):
    """An empty scene with the game's sun in the upper left; the camera looks along y."""
    bpy.ops.wm.read_factory_settings(use_empty=True)
    scene = bpy.context.scene
    sun = bpy.data.lights.new("Sun", "SUN")
    sun.energy, sun.color, sun.angle = pi * 0.92, linear("#FFE9C6"), radians(5)
    lamp = bpy.data.objects.new("Sun", sun)
    scene.collection.objects.link(lamp)
    lamp.rotation_mode, lamp.rotation_quaternion = "QUATERNION", Vector((-0.62, -0.8, 1)).to_track_quat("Z", "Y")
    scene.world = bpy.data.worlds.new("World")
    scene.world.use_nodes = True
    scene.world.cycles_visibility.diffuse = False       # a backdrop, no light
    scene.render.engine = "CYCLES"
    scene.cycles.samples, scene.cycles.use_denoising, scene.cycles.max_bounces = samples, False, 0
    scene.view_settings.view_transform = "Standard"
    return scene


def flat_camera(scene, place, width):
    """A camera without perspective that sees `width` units."""
    lens = bpy.data.cameras.new("Camera")
    lens.type, lens.sensor_fit, lens.ortho_scale, lens.clip_end = "ORTHO", "HORIZONTAL", width, 500
    scene.camera = bpy.data.objects.new("Camera", lens)
    scene.collection.objects.link(scene.camera)
    scene.camera.matrix_world = place

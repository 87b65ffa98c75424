"""Writes and reads binary glTF, as much of it as the engine's models use."""
import json
import struct
from array import array

FLOAT, SHORT, LONG = 5126, 5123, 5125


class Surface:
    """What one part shows: a vertex is (position, normal, colour with corner shade), all tuples.

    Positions count from the part's pivot, and the pivot from that of the parent.
    """

    def __init__(self, name, pivot, parent=None):
        self.name, self.pivot, self.parent = name, pivot, parent
        self.vertices, self.triangles = [], []

    def place(self):
        """Where the pivot is in the whole model."""
        x, y, z = self.parent.place() if self.parent else (0, 0, 0)
        return x + self.pivot[0], y + self.pivot[1], z + self.pivot[2]


def write(path, surfaces):
    data, views, accessors, meshes, nodes = bytearray(), [], [], [], []

    def store(values, kind, shape, target, **more):
        views.append({"buffer": 0, "byteOffset": len(data), "byteLength": len(values) * values.itemsize,
                      "target": target})
        width = {"VEC3": 3, "VEC4": 4, "SCALAR": 1}[shape]
        accessors.append({"bufferView": len(views) - 1, "componentType": kind, "type": shape,
                          "count": len(values) // width, **more})
        data.extend(values.tobytes())
        data.extend(b"\0" * (-len(data) % 4))
        return len(accessors) - 1

    for surface in surfaces:
        node = {"name": surface.name}
        if any(surface.pivot):
            node["translation"] = [round(v, 5) for v in surface.pivot]
        children = [i for i, other in enumerate(surfaces) if other.parent is surface]
        if children:
            node["children"] = children
        if surface.triangles:
            positions = array("f", (v for vertex in surface.vertices for v in vertex[0]))
            corners = list(zip(*[iter(positions)] * 3))
            small = len(surface.vertices) < 65535
            node["mesh"] = len(meshes)
            meshes.append({"name": surface.name, "primitives": [{
                "attributes": {
                    "POSITION": store(positions, FLOAT, "VEC3", 34962,
                                      min=[min(c) for c in zip(*corners)], max=[max(c) for c in zip(*corners)]),
                    "NORMAL": store(array("f", (v for vertex in surface.vertices for v in vertex[1])), FLOAT, "VEC3",
                                    34962),
                    "COLOR_0": store(array("H", (round(v * 65535) for vertex in surface.vertices for v in vertex[2])),
                                     SHORT, "VEC4", 34962, normalized=True)},
                "indices": store(array("H" if small else "I", (i for t in surface.triangles for i in t)),
                                 SHORT if small else LONG, "SCALAR", 34963),
                "material": 0}]})
        nodes.append(node)
    head = json.dumps({
        "asset": {"version": "2.0"}, "scene": 0,
        "scenes": [{"nodes": [i for i, surface in enumerate(surfaces) if surface.parent is None]}],
        "nodes": nodes, "meshes": meshes, "materials": [{"name": "Toy"}],
        "accessors": accessors, "bufferViews": views, "buffers": [{"byteLength": len(data)}],
    }, separators=(",", ":")).encode()
    head += b" " * (-len(head) % 4)
    with open(path, "wb") as file:
        file.write(struct.pack("<4sIIII", b"glTF", 2, 28 + len(head) + len(data), len(head), 0x4E4F534A) + head)
        file.write(struct.pack("<II", len(data), 0x004E4942) + data)


def read(path):
    """The surfaces of a file, parents before their children."""
    with open(path, "rb") as file:
        content = file.read()
    length, = struct.unpack_from("<I", content, 12)
    head, data = json.loads(content[20:20 + length]), content[28 + length:]

    def load(index):
        accessor = head["accessors"][index]
        view = head["bufferViews"][accessor["bufferView"]]
        values = array({FLOAT: "f", SHORT: "H", LONG: "I"}[accessor["componentType"]])
        values.frombytes(data[view["byteOffset"]:view["byteOffset"] + view["byteLength"]])
        return list(zip(*[iter(values)] * {"VEC3": 3, "VEC4": 4, "SCALAR": 1}[accessor["type"]]))

    surfaces = []

    def visit(index, parent):
        node = head["nodes"][index]
        surface = Surface(node["name"], tuple(node.get("translation", (0, 0, 0))), parent)
        if "mesh" in node:
            shape, = head["meshes"][node["mesh"]]["primitives"]
            columns = (load(shape["attributes"][name]) for name in ("POSITION", "NORMAL", "COLOR_0"))
            surface.vertices = [(p, n, tuple(v / 65535 for v in c)) for p, n, c in zip(*columns)]
            surface.triangles = list(zip(*[iter(i for i, in load(shape["indices"]))] * 3))
        surfaces.append(surface)
        for child in node.get("children", ()):
            visit(child, surface)

    for root in head["scenes"][0]["nodes"]:
        visit(root, None)
    return surfaces

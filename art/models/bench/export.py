"""From shells to the surfaces that the engine loads."""
import bmesh

from .glb import Surface
from .palette import linear
from .shade import Corners, corner_normals, corner_shades


def triangles(points, face):
    """Cuts a face into triangles of its corner numbers."""
    if len(face) == 3:
        return [(0, 1, 2)]
    if len(face) == 4:
        a, b, c, d = (points[i] for i in face)
        return [(0, 1, 2), (0, 2, 3)] if (a - c).length <= (b - d).length else [(0, 1, 3), (1, 2, 3)]
    mesh = bmesh.new()
    whole = mesh.faces.new([mesh.verts.new(points[i]) for i in face])
    whole.normal_update()
    mesh.verts.index_update()
    pieces = bmesh.ops.triangulate(mesh, faces=[whole])["faces"]
    corners = [tuple(v.index for v in piece.verts) for piece in pieces]
    mesh.free()
    return corners


def surfaces(parts, floor):
    """`floor`: the model stands on the ground, which takes some light from its foot."""
    made, placed = {}, [found for part in parts for found in part.walk()]
    all_corners = Corners(placed, floor)
    parents = {child: part for part, _ in placed for child in part.children}
    for part, origin in placed:
        if part.is_ghost:
            continue
        surface = made[part] = Surface(part.name, tuple(part.pivot), made.get(parents.get(part)))
        known = {}
        corners = Corners([(part, origin)], False) if part.turns else all_corners
        for shell in part.shells:
            normals = corner_normals(shell)
            shades = corner_shades(shell, normals, corners, origin)
            for (face, colour), face_normals in zip(shell.faces, normals):
                numbers = []
                for point, normal in zip(face, face_normals):
                    vertex = (tuple(shell.points[point]), tuple(round(n, 3) for n in normal),
                              (*linear(colour), shades[point]))
                    numbers.append(known.setdefault(vertex, len(known)))
                surface.triangles += [tuple(numbers[i] for i in t) for t in triangles(shell.points, face)]
        surface.vertices = list(known)
    return list(made.values())

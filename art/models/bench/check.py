"""What must be true of a model before the game may cut, grind and break it."""
from collections import Counter

LIMIT_LINE, LENGTH = -2, 4
GRIND_RADIUS = (0.4, 0.6)
MOST_TRIANGLES = 2500


def _welded(surface):
    """Triangles as positions, so that a colour's border doesn't count as a gap."""
    return [[surface.vertices[i][0] for i in triangle] for triangle in surface.triangles]


def faults_of_skin(surface):
    """A closed skin has each edge twice, once in either direction."""
    edges = Counter((a, b) for t in _welded(surface) for a, b in zip(t, t[1:] + t[:1]))
    open_edges = [edge for edge, times in edges.items() if times != 1 or edges[edge[::-1]] != 1]
    if open_edges:
        spot = [round(v, 2) for v in open_edges[0][0]]
        yield f"{surface.name} isn't watertight: {len(open_edges)} edges, one at {spot}"


def _shells(triangles):
    """Groups of triangles that hang together."""
    leader = {}

    def find(point):
        while leader.setdefault(point, point) != point:
            leader[point] = point = leader[leader[point]]
        return point

    for a, b, c in triangles:
        leader[find(a)] = leader[find(b)] = find(c)
    groups = {}
    for triangle in triangles:
        groups.setdefault(find(triangle[0]), []).extend(triangle)
    return groups.values()


def faults_of_grindable(surfaces):
    if len(surfaces) != 1:
        yield "a grindable is one mesh, this one has " + ", ".join(s.name for s in surfaces)
        return
    surface, = surfaces
    heights = [vertex[0][1] for vertex in surface.vertices]
    if abs(max(heights)) > 0.02 or abs(min(heights) + LENGTH) > 0.02:
        yield f"reaches from {min(heights):.2f} to {max(heights):.2f}, not from -4 to 0"
    if len(surface.triangles) > MOST_TRIANGLES:
        yield f"has {len(surface.triangles)} triangles, a phone wants at most {MOST_TRIANGLES}"
    above = []
    for shell in _shells(_welded(surface)):
        low, high = min(p[1] for p in shell), max(p[1] for p in shell)
        if low < LIMIT_LINE < high:
            above.append(max((p[0] ** 2 + p[2] ** 2) ** 0.5 for p in shell if p[1] > LIMIT_LINE - 0.01))
    if len(above) != 1:
        yield f"{len(above)} shells run through the limit line; one must, so that a cut there is one clean disc"
    elif not GRIND_RADIUS[0] - 0.01 <= above[0] <= GRIND_RADIUS[1] + 0.01:
        yield f"is {above[0]:.2f} wide above the limit line, not 0.4 to 0.6"

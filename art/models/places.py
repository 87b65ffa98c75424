"""Where the toys stand. Rooms are white, so that each level can paint its floor, walls, stripes and skirting."""
import math

from bench import *

TILE = "#EEF0F7"        # every second tile of a floor is a little darker
SHADE_STEPS = (0.25, 0.7, 1.4, 2.5)     # seams beside a corner, for its shade to fade along


def toy_table():
    """Two steps, blue; art/README.md says what stands where."""
    with part("Floor"):
        box(BLUE, 80, 1, 40, 0.2, y=-1, cuts=[("z", -1.9 + step) for step in SHADE_STEPS])
    with part("Step"):
        box("#9AD5FF", 25, 5.35, 7, 0.45, y=-0.6, z=-5.4, steps=3, cuts=[("y", step) for step in (0.02, *SHADE_STEPS)])


def walls(runs, height, stripe):
    """Each run is (x, z, turn, length): a wall whose foot stands there and that faces its own front."""
    def along(name, build, **more):
        with part(name, **more):
            for x, z, turn, length in runs:
                with at(x, 0, z, turn_y=turn):
                    build(length)

    def stripes(length):
        count = int(length / stripe) // 2 * 2 + 1
        for i in range(0, count, 2):
            box(WHITE, length / count, height - 0.2, 0.14, 0, x=(i - (count - 1) / 2) * length / count, y=0.1, z=0.03)

    def stars(length):
        count = int(length / stripe) // 2 * 2 + 1
        for i in range(0, count, 2):
            plate(WHITE, star(5, 0.62, 0.33), 0.1, 0, x=(i - (count - 1) / 2) * length / count, y=2.7, z=0.08)

    def rail(length):
        with at(-length / 2 - 0.4, height, -0.3, turn_z=-90):
            turned(WHITE, (0, 0), (0.42, 0), (0.42, length + 0.8), (0, length + 0.8), edge=0.1, sides=12)

    # Walls and skirting go on below the floor: where they meet it there is a soft shade, and no dark groove.
    along("Wall", lambda length: box(WHITE, length, height + 0.5, 0.8, 0.1, y=-0.5, z=-0.4,
                                     cuts=[("y", step + 1) for step in SHADE_STEPS]))
    along("Stripes", stripes, turns=True)       # the shade of their narrow sides would spread over them
    along("Stars", stars, turns=True)
    along("Rail", rail)
    along("Skirting", lambda length: box(WHITE, length, 1.5, 0.5, 0.15, y=-0.5), turns=True)


def room():
    """Behind the grinding machine, which stands at the origin: one long wall."""
    with part("Floor"):
        box(WHITE, 60, 1, 40, 0, y=-1, z=11.5, cuts=[("z", -8.25 + step) for step in SHADE_STEPS])
    walls([(0, -8.5, 0, 60)], 4.35, 2.3)


def gallery():
    """The cannon stands at the origin and shoots along the lane to the back wall."""
    width, back, front, tiles = 19, -110, 30, (5, 28)
    length, middle = front - back, (front + back) / 2
    wide, long = width / tiles[0], length / tiles[1]

    def tile(spot):
        return (WHITE, TILE)[int(spot.x / wide + 50.5 + (tiles[0] + 1) % 2 / 2) % 2 ^ int((spot.z - back) / long) % 2]

    with part("Floor"):
        box(tile, width, 1, length, 0, y=-1, z=middle, cuts=[("z", back + 0.25 + step) for step in SHADE_STEPS] +
            [("x", side * (width / 2 - 0.25 - step)) for step in SHADE_STEPS for side in both()] +
            [("x", (i - tiles[0] / 2) * wide) for i in range(1, tiles[0])] +
            [("z", back + i * long) for i in range(1, tiles[1])])
    with part("Lane", turns=True):      # the floor would blacken its low sides
        with at(y=0.05, z=middle, turn_x=-90):
            plate(WHITE, soften(rectangle(7.5, length - 8), 2.5, 10, closed=True), 0.1, 0.04)
    for name, first in (("DotsA", 0), ("DotsB", 1)):     # beside the plank; they show how fast a shot flies
        with part(name, turns=True):
            for i in range(first, int((length - 12) / 4), 2):
                for side in both():
                    with at(side * 2.85, 0.105, back + 6 + 4 * i):
                        turned(WHITE, (0, 0), (0.34, 0), (0, 0.03), edge=0, sides=18)
    walls([(0, back, 0, width), (-width / 2, middle, 90, length), (width / 2, middle, -90, length)], 6, 2.9)


def mat(radius=4.4):
    """Lies under the grinding machine and takes its shade."""
    with part("Machine", is_ghost=True):
        box(WHITE, 3.4, 3, 2.62, 0)
    with part("Rim", turns=True):       # the floor would blacken its low sides
        turned((WHITE, CREAM_DARK) * 12, (radius - 0.45, 0), (radius, 0), (radius, 0.1), (radius - 0.45, 0.1), edge=0,
               sides=48)
    with part("Top"):
        turned(WHITE, (0, 0), (radius - 0.43, 0), *((radius - 0.43 - 0.45 * i, 0.07) for i in range(7)), (0, 0.07),
               edge=0, sides=48)


def stand(length):
    """A block of the plank that the targets stand on, its top at y = 0.7."""
    box(WHITE, 3.3, 0.7, length, 0.16, steps=2)


def tower():
    """A mortar's target stands on it. Its top is at y = 0, and it is sunk as deep as need be."""
    with part("Top"):
        slab(WHITE, 4.4, 4.4, 1.1, corner=0.9, edge=0.2, y=-1.1, steps=2)
    with part("Shaft"):
        for course in range(5):
            slab(WHITE if course % 2 else TILE, 3.9, 3.9, 1.04, corner=0.8, edge=0.14, y=-2.04 - course)


def sandbank(length=52, beads=9):
    """Lies under the mortar and its towers, along z from just behind the origin."""
    def outline(more):
        shore = [(3.2 + 0.7 * (i % 2) + more, length * i / beads - 3) for i in range(beads + 1)]
        ends = (0, length + more), (0, -6 - more)
        return curve([*shore, ends[0], *((-x, z) for x, z in reversed(shore)), ends[1]], steps=5, closed=True)

    for name, more, height in (("Shallows", 1.9, 0.02), ("Foam", 0.45, 0.04), ("Sand", 0, 0.07)):
        with part(name), at(turn_x=90):
            plate(WHITE, outline(more), 2 * height, edge=0)


def podium():
    """A boss lands on it."""
    with part("Rim"):
        turned(WHITE, (0, 0), (3.75, 0), (3.75, 0.5), (3.2, 0.5), (0, 0.5), edge=0.16)
    with part("Top"):
        turned(WHITE, (0, 0.4), (3.35, 0.4), (3.35, 0.75), (0, 0.75), edge=0.12)


def rack(slots=5, step=1.5):
    """Keeps the ground toys of a boss level, each with its foot in a hole."""
    wide = slots * step + 0.3
    slab(VIOLET_DARK, wide, 1.7, 0.3, corner=0.3)
    box(VIOLET, wide - 0.2, 0.6, 1.4, 0.12, y=0.2)
    box(CREAM, wide - 0.1, 0.16, 0.24, 0.06, y=2.3, z=-0.72)
    for side in both():
        box(CREAM, 0.24, 2.2, 0.24, 0.06, x=side * (wide / 2 - 0.2), y=0.2, z=-0.72)
    for i in range(slots):
        x = (i - (slots - 1) / 2) * step
        with at(x, 0.74):
            turned(YELLOW, (0.5, 0), (0.68, 0), (0.68, 0.12), (0.5, 0.12), edge=0.04)
            turned(INK, (0, 0.02), (0.54, 0.02), (0.54, 0.08), (0, 0.08), edge=0)
        with part(f"Slot{i}", x, 0.8):
            pass


def awning(count=11, width=1.5):
    """Hangs from the wall below the judges, as on a stall of the fair. Its origin is the middle of its upper edge."""
    half = width / 2 - 0.01      # neighbours don't touch
    round_end = [(half * math.cos(a), -1.1 + half * math.sin(a)) for a in (-math.pi * step / 10 for step in range(11))]
    for i in range(count):
        with at((i - (count - 1) / 2) * width, turn_x=-16):
            is_red = i % 2 == count // 2 % 2
            plate(RED if is_red else CREAM, [(-half, 0), (half, 0), *round_end], 0.16, 0.05)
            if is_red:
                plate(YELLOW, star(outer=0.44, inner=0.24), 0.14, 0.04, y=-0.95, z=0.1)


MODELS = {
    "Places/ToyTable": toy_table,
    "Places/Room": room,
    "Places/Gallery": gallery,
    "Places/Podium": podium,
    "Places/Awning": awning,
    "Places/Mat": mat,
    "Places/Rack": rack,
    "Places/Tower": tower,
    "Places/Sandbank": sandbank,
    "Places/Stand": lambda: stand(8),
}

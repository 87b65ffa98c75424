"""Makes the models; see `make`. Runs inside Blender, for its fast geometry."""
import importlib
import os
import sys
import traceback

HERE = os.path.dirname(os.path.abspath(__file__))
CONTENT = os.path.normpath(os.path.join(HERE, "../../content/Models"))
SHELVES = ("grindables", "targets", "kitchen", "pirates", "bosses", "judges", "animals", "prizes", "fair", "machines",
           "places", "props", "decor", "islands", "visitors", "lobby", "booths")
NEVER_CUT = ("Fair/", "Trophies/", "Judges/", "Booths/", "Props/")
sys.path.insert(0, HERE)
sys.dont_write_bytecode = True

from bench import check, export, glb, model, unseen


def make(name, recipe):
    """Writes the model and returns what is wrong with it."""
    grindable = name.startswith("Grindables/")
    surfaces = export.surfaces(model.build(recipe, lift=-check.LENGTH if grindable else 0), floor=not grindable)
    faults = [fault for surface in surfaces for fault in check.faults_of_skin(surface)]
    if grindable:
        faults += check.faults_of_grindable(surfaces)
    if name.startswith(NEVER_CUT):
        for surface in surfaces:
            unseen.trim(surface, on_ground=name.startswith("Fair/"))
    path = os.path.join(CONTENT, name + ".glb")
    os.makedirs(os.path.dirname(path), exist_ok=True)
    glb.write(path, surfaces)
    print(f"{name}: {sum(len(s.triangles) for s in surfaces)} triangles, {os.path.getsize(path) // 1024} kB")
    return faults


def choose(recipes, wanted):
    """All of them, or those whose name or folder was asked for."""
    names = {name: {name, *name.split("/")} for name in recipes}
    unknown = [word for word in wanted if not any(word in words for words in names.values())]
    if unknown:
        raise SystemExit("No such model: " + ", ".join(unknown))
    return [name for name, words in names.items() if not wanted or words & set(wanted)]


def work(recipes, names):
    """0 when all went well, like a program."""
    result = 0
    for name in names:
        try:
            faults = make(name, recipes[name])
        except Exception:
            faults = [traceback.format_exc()]
        for fault in faults:
            print(f"{name} {fault}", file=sys.stderr)
            result = 1
    sys.stdout.flush()
    return result


def main(wanted):
    recipes = {name: recipe for shelf in SHELVES for name, recipe in importlib.import_module(shelf).MODELS.items()}
    names, workers = choose(recipes, wanted), os.cpu_count()
    for first in range(min(workers, len(names))):
        if os.fork() == 0:
            os._exit(work(recipes, names[first::workers]))
    results = [os.wait()[1] for _ in range(min(workers, len(names)))]
    return 1 if any(results) else 0


if __name__ == "__main__":
    sys.exit(main(sys.argv[sys.argv.index("--") + 1:]))

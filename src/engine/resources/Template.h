#pragma once
#include "engine/resources/Asset.h"

namespace Engine {

class SceneObject;

// An object tree described in a YAML file, from which the scene's objects are copied:
//
//     if (const auto crow = Resources::Load<Template>("Prefabs/Animal/Animal_Crow")) Instantiate(crow->Root(), perch);
//
// Its objects are real ones that never wake, so their fields can be read.
//
//     name: Cannon                          # the file's name when left out
//     layer: Default                        # children without one have their parent's
//     position: [0, 1.5, 0]
//     rotation: [0, 90, 0]                  # degrees, turned about z, then x, then y
//     scale: 2                              # or one for each axis
//     components:
//       - class: Cannon                     # fields by name; those that aren't here keep their defaults
//         reloadSeconds: 1.5
//         skin: Golden                      # enumerations by name
//         fireSound: Sounds/cannon_fire     # assets by path
//         muzzle: Barrel/Muzzle             # objects, and components on them, by path in this file; "." is the root
//         smoke: {template: Prefabs/Vfx/Smoke}   # or those at the root of another template
//       - class: Recoil
//         enabled: false
//     children:
//       - name: Barrel
//         children:
//           - name: Muzzle
//             active: false
//             position: [0, 0, 1.2]
//       - template: Prefabs/Gui/Button      # a copy of another template, with changes:
//         name: FireButton
//         components:
//           - class: Button                 # changes fields of the one that is there, or adds a new one
//             isInteractable: false       # a list or table is replaced as a whole, so it repeats what it keeps
//         children:
//           - name: Label                   # likewise
//             components: [{class: Label, text: Fire!}]
//
// An object stands on a Transform. A component of a class that derives from it, such as a canvas's rectangle, takes its
// place.
class Template final : public Asset {
public:
    static void Describe(Describer<Template>& type) { type.Base<Asset>(); }

    explicit Template(SceneObject& root);  // takes over a detached tree
    ~Template() override;

    const SceneObject& Root() const { return *root; }
    size_t MemoryUse() const override;  // of its objects, without what their fields hold

private:
    SceneObject* root;
    mutable size_t bytes = 0;  // counted once
};

}  // namespace Engine

#pragma once
#include "engine/resources/Asset.h"

namespace Engine {

class SceneObject;

// An object tree described in a YAML file, from which the scene's objects are copied:
//
//     if (const auto crow = Resources::Load<Template>("Prefabs/Animal/Animal_Crow")) Instantiate(crow->Root(), perch);
//
// Its objects are real ones that never wake, so their fields can be read.
class Template final : public Asset {
public:
    static void Describe(Describer<Template>& type) { type.Base<Asset>(); }

    explicit Template(SceneObject& root);  // takes over a detached tree
    ~Template() override;

    const SceneObject& Root() const { return *root; }

private:
    SceneObject* root;
};

}  // namespace Engine

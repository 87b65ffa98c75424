#pragma once
#include "engine/scene/Component.h"

namespace Kit::Builder {

class DecorCell;

// The list of decorations on the builder's screen, made anew each time that the screen comes.
class BuilderDecorations final : public Engine::Component {
public:
    static void Describe(Engine::Describer<BuilderDecorations>& type);

    static bool IsAbTestEnabled();  // whether decorations are on offer
    void SetActive(bool isActive);  // it stays hidden when they aren't, or when there are none

private:
    void OnEnable() override;
    void Fill();

    // Set in the template
    Engine::Ref<DecorCell> decorCell;  // to copy
    Engine::Ref<Engine::SceneObject> decorRoot;
    Engine::Ref<Engine::Transform> contentRoot;

    bool hasCells = false;
};

}  // namespace Kit::Builder

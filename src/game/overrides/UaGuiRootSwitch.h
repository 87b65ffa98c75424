#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Tambrel {

namespace Ua {
class IGui;
}

// Hides a part of the screens while a developer wants to see only the game. Stands outside of what it hides.
class UaGuiRootSwitch final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UaGuiRootSwitch>& type);

private:
    void OnStart() override;
    void OnDestroy() override { updated.End(); }
    void Show(Ua::IGui& wishes);

    Engine::Ref<Engine::SceneObject> guiRoot;
    Engine::Subscription updated;
};

}  // namespace Tambrel

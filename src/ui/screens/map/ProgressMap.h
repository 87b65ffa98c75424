#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Image;
}

namespace Tambrel {

// Where the player stands among ten levels, and what waits there.
class ProgressMap final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ProgressMap>& type);

private:
    void OnStart() override;
    void AddItems();
    void AddItem(int index, int current, int level, float delay);

    // Set in the template
    Engine::Ref<Engine::Image> background;
    Engine::Ref<Engine::Transform> container;  // its layout places the levels
};

}  // namespace Tambrel

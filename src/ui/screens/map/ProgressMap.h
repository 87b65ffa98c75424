#pragma once
#include "engine/scene/Component.h"

#include <memory>

namespace Engine {
class Image;
class Label;
class Picture;
}  // namespace Engine

namespace Tambrel {

// One level on the progress map.
class ProgressMapItem final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ProgressMapItem>& type);

    // It pops up after the delay.
    void Initialize(int level, std::shared_ptr<Engine::Picture> icon, float delay);

private:
    // Set in the template; each may be missing
    Engine::Ref<Engine::Image> iconImage;
    Engine::Ref<Engine::Label> levelLabel;
};

// Lets an icon pulse, as something to look forward to.
class ProgressMapItemIconBounce final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ProgressMapItemIconBounce>& type) { type.Base<Component>(); }

private:
    void OnWake() override;
};

// The game's own; the kit's is in kit_templates/menu/.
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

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

}  // namespace Tambrel

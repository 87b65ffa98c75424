#pragma once
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

namespace Engine {
class Image;
class Picture;
}  // namespace Engine

namespace Kit {

// The marker of one level on the progress map.
class ProgressMapItem : public Engine::Component {
public:
    static void Describe(Engine::Describer<ProgressMapItem>& type);

    void Initialize(std::shared_ptr<Engine::Picture> icon, float animationDelay);
    Engine::Sequence PlayAppearAnimation(float delay);

private:
    Engine::Ref<Engine::Image> iconImage;  // set in the template, or not
};

}  // namespace Kit

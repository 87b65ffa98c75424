#pragma once
#include "engine/scene/Component.h"

#include <memory>

namespace Engine {
class Button;
class Image;
class Label;
class ParticleSystem;
class Picture;
}  // namespace Engine

namespace Kit {

class AnimationEventsListener;
class Safe;

// One of many chests to pick from, and the prize that it shows. How long opening takes is up to the class on top.
class ChestItemBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<ChestItemBase>& type);

    void Initialize();                        // closed, without a prize
    void TurnOffButtonUntilAnimationEvent();  // stays on in a chest that has no listener

    Engine::Button& Button() const { return *button; }
    Kit::Safe& Safe() const { return *safe; }

protected:
    void BeginOpening();
    void ShowAmount(std::shared_ptr<Engine::Picture> icon, int amount);
    void ShowItem(std::shared_ptr<Engine::Picture> icon);

    // Set in the template
    Engine::Ref<Engine::Image> prizeIcon;
    Engine::Ref<Engine::ParticleSystem> confetti;

private:
    void TurnOnButton();

    Engine::Ref<AnimationEventsListener> animationEventsListener;  // may be missing
    Engine::Ref<Kit::Safe> safe;
    Engine::Ref<Engine::Label> coinsAmount;
    Engine::Ref<Engine::Image> coinsImage;
    Engine::Ref<Engine::Button> button;
};

}  // namespace Kit

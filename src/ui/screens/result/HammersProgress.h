#pragma once
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

namespace Engine {
class Image;
class Label;
}  // namespace Engine

namespace Tambrel {

// How many hammers the player has for the next ride of the fun fair.
class HammersProgress final : public Engine::Component {
public:
    static void Describe(Engine::Describer<HammersProgress>& type);

    void Initialize(int newAmount, int newAmountNeed);
    void AddHammer();
    Engine::Sequence Show(float delay);
    void HideImmediately();

private:
    void UpdateCounter();
    float Filled() const;

    Engine::Ref<Engine::Image> curtain;  // fills the bar; set in the template
    Engine::Ref<Engine::Label> label;

    int amount = 0, amountNeed = 1;
};

}  // namespace Tambrel

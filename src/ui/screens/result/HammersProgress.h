#pragma once
#include "engine/scene/Component.h"
#include "engine/tweens/Tween.h"

namespace Engine {
class Image;
class Label;
class ParticleSystem;
}  // namespace Engine

namespace Tambrel {

// How many hammers the player has for the next ride of the fun fair.
class HammersProgress final : public Engine::Component {
public:
    static void Describe(Engine::Describer<HammersProgress>& type);

    void Initialize(int newAmount, int newAmountNeed);
    void IncrementStar();  // one more hammer
    void UpdateProgress(bool animated);
    void UpdateStarsCounter();
    Engine::Sequence Show(float delay);
    Engine::Sequence Hide();
    void HideImmediately();
    void ShowConfetti();

private:
    float Filled() const;

    Engine::Ref<Engine::Image> curtain;  // fills the bar; set in the template
    Engine::Ref<Engine::ParticleSystem> confetti;
    Engine::Ref<Engine::Label> label;

    int amount = 0, amountNeed = 1;
};

}  // namespace Tambrel

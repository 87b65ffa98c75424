#pragma once
#include "engine/maths/Colour.h"
#include "kit_templates/roulette/RouletteReward.h"

namespace Engine {
class Image;
class Label;
class ParticleSystem;
}  // namespace Engine

namespace Kit {

// The kit's; the game's own is in ui/screens/roulette/.
// One sector of the wheel.
class RouletteElement : public Engine::Component {
public:
    static void Describe(Engine::Describer<RouletteElement>& type);

    virtual const std::shared_ptr<Kit::RouletteReward>& RouletteReward() const { return reward; }

    virtual void Initialize(std::shared_ptr<Kit::RouletteReward> rouletteReward);  // without one the sector is blank
    virtual void RefreshVisual();                                                  // whether it can still be won
    virtual void ShowWinEffect();
    virtual void HideWinEffect();
    virtual void SetBackColor(const Engine::Colour& color);

protected:
    void OnEnable() override { HideWinEffect(); }
    void OnDisable() override;

private:
    // Set in the template
    Engine::Ref<Engine::SceneObject> root;  // of all that shows the reward
    Engine::Ref<Engine::Image> backImage, activeIcon, claimedIcon;
    Engine::Ref<Engine::Label> textInfo;
    Engine::Ref<Engine::SceneObject> availableRoot, claimedRoot;
    Engine::Ref<Engine::ParticleSystem> idleRewardEffect;

    std::shared_ptr<Kit::RouletteReward> reward;
};

}  // namespace Kit

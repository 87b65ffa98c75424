#pragma once
#include "engine/maths/Colour.h"
#include "engine/scene/Component.h"
#include "services/rewards/RouletteRewardInfo.h"

namespace Engine {
class Image;
class Label;
class ParticleSystem;
class Picture;
}  // namespace Engine

namespace Tambrel {

// The game's own; the kit's is in kit_templates/roulette/.
// One segment of the wheel of fortune.
class RouletteElement final : public Engine::Component {
public:
    static void Describe(Engine::Describer<RouletteElement>& type);

    // How one kind of prize looks. Icons and text may be missing.
    struct RewardVisual {
        static void Describe(Engine::Describer<RewardVisual>& type);

        RouletteRewardType type = RouletteRewardType::None;
        Engine::Ref<Engine::SceneObject> root;
        Engine::Ref<Engine::Image> activeIcon, claimedIcon;
        Engine::Ref<Engine::Label> textInfo;
        Engine::Ref<Engine::SceneObject> availableRoot, claimedRoot;
    };

    const std::shared_ptr<Tambrel::RouletteRewardInfo>& RouletteRewardInfo() const { return reward; }
    void SetupReward(std::shared_ptr<Tambrel::RouletteRewardInfo> info) { reward = std::move(info); }
    void RefreshVisual();  // a segment without a prize is blank
    void SetBackColor(const Engine::Colour& colour);

    void ShowWinEffect();
    void HideWinEffect();

private:
    void OnWake() override { HideWinEffect(); }

    std::shared_ptr<Engine::Picture> LoadIcon() const;

    // Set in the template
    Engine::Ref<Engine::Image> back;
    std::vector<RewardVisual> rewardVisuals;
    Engine::Ref<Engine::ParticleSystem> idleRewardEffect;

    std::shared_ptr<Tambrel::RouletteRewardInfo> reward;
};

}  // namespace Tambrel

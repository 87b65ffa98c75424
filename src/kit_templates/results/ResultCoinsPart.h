#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Button;
class Label;
class ParticleSystem;
}  // namespace Engine

namespace Kit {

class CompositeRewardedVideoButton;
class IResultUnlockSettings;
class MoneyWidget;

// The part of a result screen in which the player collects the level's coins. A video multiplies them.
class ResultCoinsPart : public Engine::Component {
public:
    static void Describe(Engine::Describer<ResultCoinsPart>& type);

    void Initialize(std::shared_ptr<IResultUnlockSettings> newSettings, bool showsValues);
    void SetShown(bool isShown);

    CompositeRewardedVideoButton& Offer() const { return *coinsRewardedButton; }
    void Multiply();  // for the video
    void Collect();

protected:
    void OnEnable() override;
    virtual void MoneyWidget_OnFlightEnd();

private:
    // Set in the template
    Engine::Ref<CompositeRewardedVideoButton> coinsRewardedButton;
    Engine::Ref<Engine::SceneObject> coinsRewardedButtonObject;
    Engine::Ref<Engine::Button> coinsContinueButton;  // for a derived part
    Engine::Ref<Engine::Label> moneyRewardMultiplierLabel, coinsFreeCount;
    Engine::Ref<Engine::SceneObject> moneyRewardComponent;
    Engine::Ref<Engine::Label> moneyRewardLabel;
    Engine::Ref<MoneyWidget> moneyWidget;
    Engine::Ref<Engine::ParticleSystem> rewardParticle;

    std::shared_ptr<IResultUnlockSettings> settings;
    int coinsReward = 0;
};

}  // namespace Kit

#pragma once
#include "engine/loop/Routine.h"
#include "engine/scene/Component.h"

namespace Engine {
class Animator;
}

namespace Kit {

// The scene behind a row of offers: the player walks up to a seller, they greet each other and fidget while they wait.
// Both animators have the triggers Welcome, Variance and OnBuy; the player's also has IsWalking.
class ShopViewBase : public Engine::Component {
public:
    static void Describe(Engine::Describer<ShopViewBase>& type);

    Engine::Transform& CameraAnchor() const { return *cameraAnchor; }

    virtual void PlayBuyingAnimation() { TriggerBoth("OnBuy"); }
    virtual void ResetVariance();  // the waits for their fidgets begin anew

protected:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;

    virtual Engine::Routine LaunchVarianceAnimation(Engine::Ref<Engine::Animator> animator, float cooldownMin,
                                                    float cooldownMax);

private:
    void TriggerBoth(const char* trigger);

    // Set in the template
    Engine::Ref<Engine::Animator> player, seller;
    Engine::Ref<Engine::Transform> cameraAnchor;

    Engine::Vector3 playerPlace{0};
};

}  // namespace Kit

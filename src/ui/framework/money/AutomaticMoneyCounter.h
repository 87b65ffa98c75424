#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "kit/widgets/CoinsFlightBase.h"

namespace Engine {
class Label;
}

namespace Tambrel {

class ICurrencyService;
class ISoundsService;

// The flight of won money to the counter, one at a time.
class CoinsFlightController final : public Kit::CoinsFlightBase {
public:
    static void Describe(Engine::Describer<CoinsFlightController>& type) { type.Base<CoinsFlightBase>(); }
    CoinsFlightController() : CoinsFlightBase(7) {}

    // A flight that is under way arrives at once.
    void ProcessCoinsAnimation(const Engine::Transform& start, Engine::Delegate<> onFinish);
    bool IsAnimating() const;

private:
    void OnDestroy() override;
};

// Shows the player's tickets, and every change of them: new ones fly in and are counted up, spent ones are counted
// down.
class AutomaticMoneyCounter final : public Engine::Component {
public:
    static void Describe(Engine::Describer<AutomaticMoneyCounter>& type);

    // Where new ones come from.
    void SetFlyAnimationRoot(Engine::Ref<Engine::Transform> root) { flyAnimationRoot = root; }
    // It follows the player's tickets by itself, from the next frame on.
    void SetAmount(int newAmount, bool shouldAnimate);
    bool IsAnimating() const;

    // The two steps of a gain. Without a start or a flight controller nothing flies.
    void ShowFlyAnimation(Engine::Ref<Engine::Transform> start, Engine::Delegate<> onFinish);
    void ShowChangeAnimation(int from, int to);

    Engine::Event<AutomaticMoneyCounter&> AnimationFinished;  // the number is right again

private:
    void OnWake() override;
    void OnUpdate() override;

    void ShowAmount(int amount);

    // Set in the template
    Engine::Ref<Engine::Label> moneyLabel;
    Engine::Ref<CoinsFlightController> flightController;  // may be missing

    ICurrencyService* currencyService = nullptr;
    ISoundsService* soundsService = nullptr;
    Engine::Ref<Engine::Transform> flyAnimationRoot;
    Engine::Vector3 initialScale{1};
    int savedAmount = 0;  // what the number is or is going to be
};

}  // namespace Tambrel

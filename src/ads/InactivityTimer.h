#pragma once
#include "engine/core/Event.h"
#include "framework/singletons/SingletonBehaviour.h"

namespace Ads {

// Counts the seconds of game time since the player last touched the screen.
class InactivityTimer final : public Tambrel::SingletonBehaviour<InactivityTimer> {
public:
    static void Describe(Engine::Describer<InactivityTimer>& type) { type.Base<SingletonBehaviour>(); }

    float InactivityTime() const { return inactivityTime; }
    void ResetInactivityTimer() { inactivityTime = 0; }

    // Once a second, while the player rests longer than ever before in this run.
    Engine::Event<> OnUpdateInactivityTimer;
    std::function<bool()> UpdateTimerCondition;  // the count stands still while it says no; may be empty

private:
    void OnUpdate() override;

    static constexpr float invokeDelay = 1;
    float inactivityTime = 0;
    float lastInvokeTime = 0;
};

}  // namespace Ads

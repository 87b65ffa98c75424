#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"

namespace Analytics {

// Counts how long the game has been played, over all its runs and in steps of half a minute.
class PlaytimeTimer final : public Engine::Component {
public:
    static constexpr const char* PlaytimeSecondsKey = "analytics.playtime_seconds";
    static constexpr int PlaytimeToSaveSeconds = 30;
    static constexpr int EventSendIntervalSeconds = 300;

    static void Describe(Engine::Describer<PlaytimeTimer>& type);

    Engine::Event<int> OnPlaytimeShouldBeSent;  // all minutes so far

private:
    void OnWake() override;
    void OnUpdate() override;

    float timer = 0;  // seconds since the last step
};

}  // namespace Analytics

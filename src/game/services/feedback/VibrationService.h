/*
 * Declares the vibration service, which limits how often the device shakes. It keeps a least delay
 * and a last time for each kind, with one more time shared by all kinds. The switch itself lives
 * in the preferences, which must outlive the service.
 */
#pragma once
#include "game/services/feedback/IVibrationService.h"

#include <array>

namespace Tambrel {

class IPrefsService;

class VibrationService final : public IVibrationService {
public:
    explicit VibrationService(IPrefsService& prefs) : prefs(prefs) { leastSeconds.fill(shortestPause); }

    bool IsVibrationDisabled() const override;
    void SetVibrationDisabled(bool disabled) override;
    void PlayVibration(Engine::HapticKind kind) override;
    void SetVibrationDelay(Engine::HapticKind kind, float seconds) override;
    void ResetVibrationDelay(Engine::HapticKind kind) override;

private:
    static constexpr float shortestPause = 0.05f;
    // So far back that the first vibration of a kind passes the delay check even right after
    // launch.
    static constexpr double longAgo = -1e9;
    // The arrays are indexed by the kind's number, so None must stay the last enumerator.
    static constexpr size_t kindsCount = static_cast<size_t>(Engine::HapticKind::None) + 1;

    IPrefsService& prefs;
    std::array<float, kindsCount> leastSeconds;  // by kind
    std::array<double, kindsCount> lastPlayed = [] {
        std::array<double, kindsCount> times;
        times.fill(longAgo);
        return times;
    }();
    // Of any kind, in game time: slow motion has fewer of them.
    double lastPlayedInGame = longAgo;
};

}  // namespace Tambrel

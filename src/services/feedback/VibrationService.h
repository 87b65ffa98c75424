#pragma once
#include "engine/app/Haptics.h"
#include "engine/core/Dictionary.h"

#include <optional>

namespace Tambrel {

class IPrefsService;

// Lets the finger feel what happens, never so often that it blurs.
class IVibrationService {
public:
    virtual ~IVibrationService() = default;

    virtual bool IsVibrationDisabled() const = 0;
    virtual void SetVibrationDisabled(bool disabled) = 0;

    virtual void PlayVibration(Engine::HapticKind kind) = 0;
    // The least time between two of a kind, in real seconds.
    virtual void SetVibrationDelay(Engine::HapticKind kind, float seconds) = 0;
    virtual void ResetVibrationDelay(Engine::HapticKind kind) = 0;
};

// Plays vibrations, and leaves out those that come too soon after another.
class VibrationPlayer {
public:
    static constexpr float MinVibrationDelay = 0.05f;  // seconds

    void PlayVibration(Engine::HapticKind kind);

    // The least time between two of a kind, in real seconds.
    void SetVibrationDelay(Engine::HapticKind kind, float seconds) { vibrationDelays[kind] = seconds; }
    void ResetVibrationDelay(Engine::HapticKind kind) { vibrationDelays.Remove(kind); }

private:
    bool CanPlayVibration(Engine::HapticKind kind) const;

    Engine::Dictionary<Engine::HapticKind, float> vibrationDelays;
    Engine::Dictionary<Engine::HapticKind, double> lastVibrationTime;  // real
    std::optional<double> lastOfAnyKind;                               // in game time: slow motion has fewer of them
};

class VibrationService final : public IVibrationService {
public:
    explicit VibrationService(IPrefsService& prefs) : prefs(prefs) {}

    bool IsVibrationDisabled() const override;
    void SetVibrationDisabled(bool disabled) override;
    void PlayVibration(Engine::HapticKind kind) override;
    void SetVibrationDelay(Engine::HapticKind kind, float seconds) override;
    void ResetVibrationDelay(Engine::HapticKind kind) override;

private:
    IPrefsService& prefs;
    VibrationPlayer player;
};

}  // namespace Tambrel

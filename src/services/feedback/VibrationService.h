#pragma once
#include "services/feedback/IVibrationService.h"
#include "services/feedback/VibrationPlayer.h"

namespace Tambrel {

class IPrefsService;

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

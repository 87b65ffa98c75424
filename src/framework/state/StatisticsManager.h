#pragma once
#include "engine/describe/Class.h"
#include "framework/state/IStatisticsManager.h"

namespace Tambrel {

// Reads and writes the preferences at every call, so it always agrees with others who use the same keys.
class StatisticsManager final : public IStatisticsManager {
public:
    static void Describe(Engine::Describer<StatisticsManager>& type);

    bool IsVibrationEnabled() const override;
    void SetVibrationEnabled(bool enabled) override;
    bool IsMusicEnabled() const override;
    void SetMusicEnabled(bool enabled) override;
    bool IsSoundEnabled() const override;
    void SetSoundEnabled(bool enabled) override;

    int CurrentLevelNumber() const override;
    void SetCurrentLevelNumber(int number) override;
    Engine::Event<int>& OnCurrentLevelChanged() override { return currentLevelChanged; }

    int CurrentKeysCount() const override;
    void SetCurrentKeysCount(int count) override;
    int CurrentStarsCount() const override;
    void SetCurrentStarsCount(int count) override;
    int SoftCurrency() const override;
    void SetSoftCurrency(int amount) override;

    std::string CountryCode() const override;
    void SetCountryCode(const std::string& code) override;
    bool IsLocatedInChina() const override;

private:
    Engine::Event<int> currentLevelChanged;
};

}  // namespace Tambrel

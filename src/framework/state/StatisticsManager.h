#pragma once
#include "engine/describe/Class.h"
#include "framework/state/IStatisticsManager.h"

namespace Tambrel {

// Reads and writes the preferences at every call, so it always agrees with others who use the same keys.
class StatisticsManager final : public IStatisticsManager {
public:
    static void Describe(Engine::Describer<StatisticsManager>& type);

    static constexpr const char* SettingsVibrationState = "settings_vibration_state";
    static constexpr const char* SettingsMusicState = "settings_music_state";
    static constexpr const char* SettingsSoundState = "settings_sound_state";
    static constexpr const char* CurrentLevelNumberKey = "current_level_number";
    static constexpr const char* CurrentKeysCountKey = "current_keys_count";
    static constexpr const char* CurrentStarsCountKey = "current_stars_count";
    static constexpr const char* SoftCurrencyKey = "soft_currency";
    static constexpr const char* CountryCodeKey = "country_code";
    static constexpr const char* ChinaCountryCode = "cn";

    static constexpr bool IsVibrationEnabledByDefault = true;
    static constexpr bool IsMusicEnabledByDefault = true;
    static constexpr bool IsSoundEnabledByDefault = true;
    static constexpr int CurrentLevelNumberByDefault = 1;
    static constexpr int CurrentKeysCountByDefault = 0;
    static constexpr int CurrentStarsCountByDefault = 0;
    static constexpr int SoftCurrencyDefault = 0;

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

#include "framework/state/StatisticsManager.h"

#include "engine/core/Text.h"
#include "framework/startup/InitQueueService.h"
#include "framework/state/CustomPrefs.h"

namespace Tambrel {

void StatisticsManager::Describe(Engine::Describer<StatisticsManager>& type) {
    InitQueueService<IStatisticsManager>(type, -10);
}
ENGINE_REGISTER(StatisticsManager);

bool StatisticsManager::IsVibrationEnabled() const {
    return CustomPrefs::GetBool(SettingsVibrationState, IsVibrationEnabledByDefault);
}
void StatisticsManager::SetVibrationEnabled(bool enabled) { CustomPrefs::SetBool(SettingsVibrationState, enabled); }
bool StatisticsManager::IsMusicEnabled() const {
    return CustomPrefs::GetBool(SettingsMusicState, IsMusicEnabledByDefault);
}
void StatisticsManager::SetMusicEnabled(bool enabled) { CustomPrefs::SetBool(SettingsMusicState, enabled); }
bool StatisticsManager::IsSoundEnabled() const {
    return CustomPrefs::GetBool(SettingsSoundState, IsSoundEnabledByDefault);
}
void StatisticsManager::SetSoundEnabled(bool enabled) { CustomPrefs::SetBool(SettingsSoundState, enabled); }

int StatisticsManager::CurrentLevelNumber() const {
    return CustomPrefs::GetInt(CurrentLevelNumberKey, CurrentLevelNumberByDefault);
}
void StatisticsManager::SetCurrentLevelNumber(int number) {
    if (number == CurrentLevelNumber()) return;
    CustomPrefs::SetInt(CurrentLevelNumberKey, number);
    currentLevelChanged.Raise(number);
}

int StatisticsManager::CurrentKeysCount() const {
    return CustomPrefs::GetInt(CurrentKeysCountKey, CurrentKeysCountByDefault);
}
void StatisticsManager::SetCurrentKeysCount(int count) { CustomPrefs::SetInt(CurrentKeysCountKey, count); }
int StatisticsManager::CurrentStarsCount() const {
    return CustomPrefs::GetInt(CurrentStarsCountKey, CurrentStarsCountByDefault);
}
void StatisticsManager::SetCurrentStarsCount(int count) { CustomPrefs::SetInt(CurrentStarsCountKey, count); }
int StatisticsManager::SoftCurrency() const { return CustomPrefs::GetInt(SoftCurrencyKey, SoftCurrencyDefault); }
void StatisticsManager::SetSoftCurrency(int amount) { CustomPrefs::SetInt(SoftCurrencyKey, amount); }

std::string StatisticsManager::CountryCode() const { return CustomPrefs::GetString(CountryCodeKey); }
void StatisticsManager::SetCountryCode(const std::string& code) { CustomPrefs::SetString(CountryCodeKey, code); }
bool StatisticsManager::IsLocatedInChina() const { return Engine::EqualsIgnoringCase(CountryCode(), ChinaCountryCode); }

}  // namespace Tambrel

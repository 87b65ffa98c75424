#include "framework/state/StatisticsManager.h"

#include "engine/core/Text.h"
#include "framework/startup/InitQueueService.h"
#include "framework/state/CustomPrefs.h"

namespace Tambrel {

namespace {

constexpr const char* vibrationKey = "settings_vibration_state";
constexpr const char* musicKey = "settings_music_state";
constexpr const char* soundKey = "settings_sound_state";
constexpr const char* levelKey = "current_level_number";
constexpr const char* keysKey = "current_keys_count";
constexpr const char* starsKey = "current_stars_count";
constexpr const char* softCurrencyKey = "soft_currency";
constexpr const char* countryKey = "country_code";
constexpr const char* china = "cn";

}  // namespace

void StatisticsManager::Describe(Engine::Describer<StatisticsManager>& type) {
    InitQueueService<IStatisticsManager>(type, -10);
}
ENGINE_REGISTER(StatisticsManager);

bool StatisticsManager::IsVibrationEnabled() const { return CustomPrefs::GetBool(vibrationKey, true); }
void StatisticsManager::SetVibrationEnabled(bool enabled) { CustomPrefs::SetBool(vibrationKey, enabled); }
bool StatisticsManager::IsMusicEnabled() const { return CustomPrefs::GetBool(musicKey, true); }
void StatisticsManager::SetMusicEnabled(bool enabled) { CustomPrefs::SetBool(musicKey, enabled); }
bool StatisticsManager::IsSoundEnabled() const { return CustomPrefs::GetBool(soundKey, true); }
void StatisticsManager::SetSoundEnabled(bool enabled) { CustomPrefs::SetBool(soundKey, enabled); }

int StatisticsManager::CurrentLevelNumber() const { return CustomPrefs::GetInt(levelKey, 1); }
void StatisticsManager::SetCurrentLevelNumber(int number) {
    if (number == CurrentLevelNumber()) return;
    CustomPrefs::SetInt(levelKey, number);
    currentLevelChanged.Raise(number);
}

int StatisticsManager::CurrentKeysCount() const { return CustomPrefs::GetInt(keysKey); }
void StatisticsManager::SetCurrentKeysCount(int count) { CustomPrefs::SetInt(keysKey, count); }
int StatisticsManager::CurrentStarsCount() const { return CustomPrefs::GetInt(starsKey); }
void StatisticsManager::SetCurrentStarsCount(int count) { CustomPrefs::SetInt(starsKey, count); }
int StatisticsManager::SoftCurrency() const { return CustomPrefs::GetInt(softCurrencyKey); }
void StatisticsManager::SetSoftCurrency(int amount) { CustomPrefs::SetInt(softCurrencyKey, amount); }

std::string StatisticsManager::CountryCode() const { return CustomPrefs::GetString(countryKey); }
void StatisticsManager::SetCountryCode(const std::string& code) { CustomPrefs::SetString(countryKey, code); }
bool StatisticsManager::IsLocatedInChina() const { return Engine::EqualsIgnoringCase(CountryCode(), china); }

}  // namespace Tambrel

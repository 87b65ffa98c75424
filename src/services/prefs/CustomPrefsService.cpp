/*
 * Passes the calls on to the static CustomPrefs and keeps nothing itself, so all instances work on
 * the same values. Reading a long is the one call that adds a rule. Everything else, defaults
 * included, is left to CustomPrefs.
 */
#include "services/prefs/CustomPrefsService.h"

#include "framework/state/CustomPrefs.h"

namespace Tambrel {

int CustomPrefsService::GetInt(const std::string& key, int defaultValue) const {
    return CustomPrefs::GetInt(key, defaultValue);
}
void CustomPrefsService::SetInt(const std::string& key, int value) { CustomPrefs::SetInt(key, value); }

int64_t CustomPrefsService::GetLong(const std::string& key, int64_t defaultValue) const {
    // An entry that is there but empty reads as 0 and not as the default: with a default of 7 it
    // still gives 0. HasKey is needed because GetString returns the same empty text for a missing
    // key, which has to get the default.
    const bool isEmpty = HasKey(key) && GetString(key, {}).empty();
    return isEmpty ? 0 : CustomPrefs::GetLong(key, defaultValue);
}
void CustomPrefsService::SetLong(const std::string& key, int64_t value) { CustomPrefs::SetLong(key, value); }

std::string CustomPrefsService::GetString(const std::string& key, const std::string& defaultValue) const {
    return CustomPrefs::GetString(key, defaultValue);
}
void CustomPrefsService::SetString(const std::string& key, const std::string& value) {
    CustomPrefs::SetString(key, value);
}

bool CustomPrefsService::GetBool(const std::string& key, bool defaultValue) const {
    return CustomPrefs::GetBool(key, defaultValue);
}
void CustomPrefsService::SetBool(const std::string& key, bool value) { CustomPrefs::SetBool(key, value); }

void CustomPrefsService::DeleteKey(const std::string& key) { CustomPrefs::DeleteKey(key); }
void CustomPrefsService::DeleteAll() { CustomPrefs::DeleteAll(); }
bool CustomPrefsService::HasKey(const std::string& key) const { return CustomPrefs::HasKey(key); }

}  // namespace Tambrel

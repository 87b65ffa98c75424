#include "framework/state/CustomPrefs.h"

#include "engine/core/Log.h"
#include "engine/core/Text.h"

#include <charconv>

using namespace Engine;

namespace Tambrel {

void CustomPrefs::WarnOfUnreadable(const std::string& key, std::string_view why) {
    Log::Warning("The preference " + key + " can't be read: " + std::string(why));
}

bool CustomPrefs::GetBool(const std::string& key, bool fallback) { return GetInt(key, fallback) == 1; }
void CustomPrefs::SetBool(const std::string& key, bool value) { SetInt(key, value); }

double CustomPrefs::GetDouble(const std::string& key, double fallback) {
    const std::string text = GetString(key);
    if (text.empty()) return fallback;
    if (const auto number = ParseNumber(text)) return *number;
    WarnOfUnreadable(key, text + " is no number.");
    return fallback;
}

// 17 digits bring back exactly the same number.
void CustomPrefs::SetDouble(const std::string& key, double value) {
    char text[32];
    const auto end = std::to_chars(text, text + sizeof text, value, std::chars_format::general, 17).ptr;
    SetString(key, std::string(text, end));
}

DateTime CustomPrefs::GetDateTime(const std::string& key, DateTime fallback) {
    const std::string text = GetString(key);
    if (text.empty()) return fallback;
    const auto number = ParseInteger(text);
    if (const auto time = number ? DateTime::FromStored(*number) : std::nullopt) return *time;
    WarnOfUnreadable(key, text + " is no date.");
    return fallback;
}

void CustomPrefs::SetDateTime(const std::string& key, DateTime value) {
    SetString(key, std::to_string(value.ToStored()));
}

}  // namespace Tambrel

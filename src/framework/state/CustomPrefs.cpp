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

// For what is stored as text, as the preferences' own numbers have 32 bits.
template <class T>
T CustomPrefs::GetParsed(const std::string& key, T fallback, std::optional<T> (*parse)(std::string_view),
                         const char* kind) {
    const std::string text = GetString(key);
    if (text.empty()) return fallback;
    if (const std::optional<T> value = parse(text)) return *value;
    WarnOfUnreadable(key, text + " is no " + kind + ".");
    return fallback;
}

int64_t CustomPrefs::GetLong(const std::string& key, int64_t fallback) {
    return GetParsed(key, fallback, &ParseInteger, "whole number");
}
void CustomPrefs::SetLong(const std::string& key, int64_t value) { SetString(key, std::to_string(value)); }

double CustomPrefs::GetDouble(const std::string& key, double fallback) {
    return GetParsed(key, fallback, &ParseNumber, "number");
}

// 17 digits bring back exactly the same number.
void CustomPrefs::SetDouble(const std::string& key, double value) {
    char text[32];
    const auto end = std::to_chars(text, text + sizeof text, value, std::chars_format::general, 17).ptr;
    SetString(key, std::string(text, end));
}

DateTime CustomPrefs::GetDateTime(const std::string& key, DateTime fallback) {
    const auto parse = [](std::string_view text) {
        const std::optional<int64_t> number = ParseInteger(text);
        return number ? DateTime::FromStored(*number) : std::nullopt;
    };
    return GetParsed<DateTime>(key, fallback, parse, "date");
}

void CustomPrefs::SetDateTime(const std::string& key, DateTime value) { SetLong(key, value.ToStored()); }

}  // namespace Tambrel

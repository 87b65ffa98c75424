#pragma once
#include "engine/core/DateTime.h"
#include "engine/json/JsonText.h"
#include "engine/storage/Preferences.h"

namespace Tambrel {

// The player's preferences with the kinds of values that the game needs beyond numbers and texts. What can't be read
// any more is logged and reads as the fallback; it never stops a start. Engine::Preferences tells when changes are
// saved.
class CustomPrefs {
public:
    static int GetInt(const std::string& key, int fallback = 0) { return Engine::Preferences::GetInt(key, fallback); }
    static void SetInt(const std::string& key, int value) { Engine::Preferences::SetInt(key, value); }
    static float GetFloat(const std::string& key, float fallback = 0) {
        return Engine::Preferences::GetFloat(key, fallback);
    }
    static void SetFloat(const std::string& key, float value) { Engine::Preferences::SetFloat(key, value); }
    static std::string GetString(const std::string& key, const std::string& fallback = {}) {
        return Engine::Preferences::GetText(key, fallback);
    }
    static void SetString(const std::string& key, const std::string& value) {
        Engine::Preferences::SetText(key, value);
    }

    static bool GetBool(const std::string& key, bool fallback = false);  // stored as the number 1 or 0
    static void SetBool(const std::string& key, bool value);
    static int64_t GetLong(const std::string& key, int64_t fallback = 0);
    static void SetLong(const std::string& key, int64_t value);
    static double GetDouble(const std::string& key, double fallback = 0);
    static void SetDouble(const std::string& key, double value);
    static Engine::DateTime GetDateTime(const std::string& key, Engine::DateTime fallback = {});
    static void SetDateTime(const std::string& key, Engine::DateTime value);

    // Any described object, list or dictionary, stored as JSON. Of a damaged one, what is still good comes back.
    template <class T>
    static T GetObjectValue(const std::string& key, T fallback = {}) {
        return ReadObject(key, GetString(key), std::move(fallback));
    }
    template <class T>
    static void SetObjectValue(const std::string& key, const T& value) {
        SetString(key, Engine::ToJsonText(value));
    }
    // The same for a text that was read from there already.
    template <class T>
    static T ReadObject(const std::string& key, const std::string& text, T fallback = {}) {
        StoredObject<T> stored{std::move(fallback)};
        if (text.empty()) return std::move(stored.value);
        try {
            Engine::FillFromJsonText(stored, "{\"value\":" + text + "}");
        } catch (const Engine::FormatError& error) {
            WarnOfUnreadable(key, error.what());
        }
        return std::move(stored.value);
    }

    static bool HasKey(const std::string& key) { return Engine::Preferences::Has(key); }
    static void DeleteKey(const std::string& key) { Engine::Preferences::Delete(key); }
    static void DeleteAll() { Engine::Preferences::DeleteAll(); }
    static void Save() { Engine::Preferences::Save(); }

private:
    template <class T>
    static T GetParsed(const std::string& key, T fallback, std::optional<T> (*parse)(std::string_view),
                       const char* kind);

    template <class T>
    struct StoredObject {
        static void Describe(Engine::Describer<StoredObject>& type) { type.Field("value", &StoredObject::value); }
        T value;
    };
    static void WarnOfUnreadable(const std::string& key, std::string_view why);
};

}  // namespace Tambrel

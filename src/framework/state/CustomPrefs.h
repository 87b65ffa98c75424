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
    static constexpr const char* DOUBLE_FORMAT_SPECIFIER = "G17";  // brings back exactly the same number
    static constexpr const char* DEFAULT_STRING = "";
    static constexpr Engine::DateTime DEFAULT_DATE_TIME{};
    static constexpr int DEFAULT_INT_VALUE = 0;
    static constexpr int BOOL_TRUE_INT_VALUE = 1;
    static constexpr int BOOL_FALSE_INT_VALUE = 0;
    static constexpr float DEFAULT_FLOAT_VALUE = 0;
    static constexpr double DEFAULT_DOUBLE_VALUE = 0;

    static int GetInt(const std::string& key, int fallback = DEFAULT_INT_VALUE) {
        return Engine::Preferences::GetInt(key, fallback);
    }
    static void SetInt(const std::string& key, int value) { Engine::Preferences::SetInt(key, value); }
    static float GetFloat(const std::string& key, float fallback = DEFAULT_FLOAT_VALUE) {
        return Engine::Preferences::GetFloat(key, fallback);
    }
    static void SetFloat(const std::string& key, float value) { Engine::Preferences::SetFloat(key, value); }
    static std::string GetString(const std::string& key, const std::string& fallback = DEFAULT_STRING) {
        return Engine::Preferences::GetText(key, fallback);
    }
    static void SetString(const std::string& key, const std::string& value) {
        Engine::Preferences::SetText(key, value);
    }

    static bool GetBool(const std::string& key, bool fallback = false);
    static void SetBool(const std::string& key, bool value);
    static int64_t GetLong(const std::string& key, int64_t fallback = 0);
    static void SetLong(const std::string& key, int64_t value);
    static double GetDouble(const std::string& key, double fallback = DEFAULT_DOUBLE_VALUE);
    static void SetDouble(const std::string& key, double value);
    static Engine::DateTime GetDateTime(const std::string& key, Engine::DateTime fallback = DEFAULT_DATE_TIME);
    static void SetDateTime(const std::string& key, Engine::DateTime value);

    // Any described object, list or dictionary, stored as JSON. One that was written as LiteJson is read as well;
    // of a damaged one, what is still good comes back.
    template <class T>
    static T GetObjectValue(const std::string& key, T fallback = {}) {
        return ReadObject(key, GetString(key), std::move(fallback));
    }
    template <class T>
    static void SetObjectValue(const std::string& key, const T& value) {
        const std::string text = Engine::ToJsonText(value);
        SetString(key, text == "null" ? DEFAULT_STRING : text);
    }
    // The same for a text that was read from there already.
    template <class T>
    static T ReadObject(const std::string& key, const std::string& text, T fallback = {}) {
        StoredObject<T> stored{std::move(fallback)};
        if (text.empty()) return std::move(stored.value);
        try {
            Engine::FillFromJsonText(stored, "{\"value\":" + text + "}");
        } catch (const Engine::FormatError& error) {
            if (!ReadAsLiteJson(text, *Engine::ValueTypeOf<T>(), &stored.value)) WarnOfUnreadable(key, error.what());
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
        static void Describe(Engine::Describer<StoredObject>& type) { ENGINE_FIELDS(StoredObject, value); }
        T value;
    };
    static bool ReadAsLiteJson(const std::string& text, const Engine::ValueType& type, void* value);
    static void WarnOfUnreadable(const std::string& key, std::string_view why);
};

}  // namespace Tambrel

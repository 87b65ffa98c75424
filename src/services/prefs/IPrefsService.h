#pragma once
#include <algorithm>
#include <cstdint>
#include <string>
#include <vector>

namespace Tambrel {

// What the game remembers for the player, by key (PrefsKeys.h). Everything is on disk within a second.
class IPrefsService {
public:
    virtual ~IPrefsService() = default;

    // The default comes back for a missing key and for a value that can't be read.
    virtual int GetInt(const std::string& key, int defaultValue) const = 0;
    virtual void SetInt(const std::string& key, int value) = 0;
    virtual int64_t GetLong(const std::string& key, int64_t defaultValue) const = 0;
    virtual void SetLong(const std::string& key, int64_t value) = 0;
    virtual std::string GetString(const std::string& key, const std::string& defaultValue) const = 0;
    virtual void SetString(const std::string& key, const std::string& value) = 0;
    virtual bool GetBool(const std::string& key, bool defaultValue) const = 0;
    virtual void SetBool(const std::string& key, bool value) = 0;

    // A number of things or times, whatever is stored: never below `least`, and with room to count on.
    int GetCount(const std::string& key, int least = 0) const {
        return std::clamp(GetInt(key, least), least, mostCount);
    }
    void AddToCount(const std::string& key, int amount, int least = 0) {
        SetInt(key, static_cast<int>(std::clamp<int64_t>(int64_t{GetCount(key, least)} + amount, least, mostCount)));
    }
    static constexpr int mostCount = 1'000'000'000;

    virtual void DeleteKey(const std::string& key) = 0;
    virtual void DeleteAll() = 0;
    virtual bool HasKey(const std::string& key) const = 0;
};

// A list of texts in the player's preferences, stored as JSON. Of a damaged one, what is still good comes back.
std::vector<std::string> ReadStoredList(const IPrefsService& prefs, const std::string& key);
void WriteStoredList(IPrefsService& prefs, const std::string& key, const std::vector<std::string>& texts);

}  // namespace Tambrel

#pragma once
#include <cstdint>
#include <string>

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

    virtual void DeleteKey(const std::string& key) = 0;
    virtual void DeleteAll() = 0;
    virtual bool HasKey(const std::string& key) const = 0;
};

}  // namespace Tambrel

#pragma once
#include "services/prefs/IPrefsService.h"

namespace Tambrel {

// Keeps everything in the framework's preferences, which parts outside the game may read by the same keys.
class CustomPrefsService final : public IPrefsService {
public:
    int GetInt(const std::string& key, int defaultValue) const override;
    void SetInt(const std::string& key, int value) override;
    int64_t GetLong(const std::string& key, int64_t defaultValue) const override;
    void SetLong(const std::string& key, int64_t value) override;
    std::string GetString(const std::string& key, const std::string& defaultValue) const override;
    void SetString(const std::string& key, const std::string& value) override;
    bool GetBool(const std::string& key, bool defaultValue) const override;
    void SetBool(const std::string& key, bool value) override;
    void DeleteKey(const std::string& key) override;
    void DeleteAll() override;
    bool HasKey(const std::string& key) const override;
};

}  // namespace Tambrel

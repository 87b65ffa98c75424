#pragma once
#include "engine/storage/Preferences.h"
#include "host/storage/IKeyValueStorage.h"

namespace Host {

// The engine's preferences as a storage.
class PrefsStorage final : public IKeyValueStorage {
public:
    bool ContainsKey(const std::string& key) const override { return Engine::Preferences::Has(key); }
    bool Remove(const std::string& key) override {
        if (!ContainsKey(key)) return false;
        Engine::Preferences::Delete(key);
        return true;
    }
    bool TryGetValue(const std::string& key, std::string& value) const override {
        value = Get(key);
        return ContainsKey(key);
    }
    void Save() override { Engine::Preferences::Save(); }

    std::string Get(const std::string& key) const override { return Engine::Preferences::GetText(key); }  // or empty
    void Set(const std::string& key, const std::string& value) override { Engine::Preferences::SetText(key, value); }
};

}  // namespace Host

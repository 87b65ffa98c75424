/*
 * Adapts the engine's global preferences to the storage interface. It holds no state, so separate
 * instances share their keys.
 */
#pragma once
#include "engine/core/Errors.h"
#include "engine/storage/Preferences.h"
#include "host/storage/IKeyValueStorage.h"

namespace Host {

// The engine's preferences as a storage.
class PrefsStorage final : public IKeyValueStorage {
public:
    bool ContainsKey(const std::string& key) const override { return Engine::Preferences::Has(key); }
    bool Remove(const std::string& key) override {
        // The interface wants to know whether the key existed, so a missing one returns false and
        // Delete isn't called.
        if (!ContainsKey(key)) return false;
        Engine::Preferences::Delete(key);
        return true;
    }
    bool TryGetValue(const std::string& key, std::string& value) const override {
        // The value is set in either case, which clears an old text in the caller's variable when
        // the key is missing.
        value = Get(key);
        return ContainsKey(key);
    }
    void Save() override {
        // The engine reports failure by its result; it becomes an exception because Save returns
        // nothing.
        if (!Engine::Preferences::Save()) throw Engine::Error("The preferences can't be written.");
    }

    std::string Get(const std::string& key) const override { return Engine::Preferences::GetText(key); }  // or empty
    void Set(const std::string& key, const std::string& value) override { Engine::Preferences::SetText(key, value); }
};

}  // namespace Host

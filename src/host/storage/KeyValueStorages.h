/*
 * Keeps texts by key behind one interface, either in the engine's preferences or in a dictionary
 * that lasts as long as its object. The two disagree on Get for a missing key: the preferences
 * give an empty text, the dictionary throws KeyMissing. Code that knows only the interface is
 * therefore better off with TryGetValue, which behaves alike in both. PrefsStorage has no fields,
 * so all its instances see the same keys.
 */
#pragma once
#include "engine/core/Dictionary.h"
#include "engine/core/Errors.h"
#include "engine/storage/Preferences.h"

#include <string>

namespace Host {

// Where a data source keeps texts by key.
class IKeyValueStorage {
public:
    virtual ~IKeyValueStorage() = default;

    virtual bool ContainsKey(const std::string& key) const = 0;
    virtual bool Remove(const std::string& key) = 0;                                 // false when it wasn't there
    virtual bool TryGetValue(const std::string& key, std::string& value) const = 0;  // false and empty without one
    // May throw in PrefsStorage and does nothing in the dictionary.
    virtual void Save() = 0;

    virtual std::string Get(const std::string& key) const = 0;
    virtual void Set(const std::string& key, const std::string& value) = 0;
};

// The engine's preferences as a storage.
class PrefsStorage final : public IKeyValueStorage {
public:
    bool ContainsKey(const std::string& key) const override { return Engine::Preferences::Has(key); }
    bool Remove(const std::string& key) override {
        // Asked before deleting, as afterwards it couldn't be told whether the key had been there.
        if (!ContainsKey(key)) return false;
        Engine::Preferences::Delete(key);
        return true;
    }
    bool TryGetValue(const std::string& key, std::string& value) const override {
        // Get gives an empty text for a missing key, so ContainsKey has to tell that from a stored
        // empty text, which returns true.
        value = Get(key);
        return ContainsKey(key);
    }
    void Save() override {
        if (!Engine::Preferences::Save()) throw Engine::Error("The preferences can't be written.");
    }

    std::string Get(const std::string& key) const override { return Engine::Preferences::GetText(key); }  // or empty
    void Set(const std::string& key, const std::string& value) override { Engine::Preferences::SetText(key, value); }
};

// A dictionary as a storage, for what needn't outlast the run.
class InMemoryKeyValueStorage : public Engine::Dictionary<std::string, std::string>, public IKeyValueStorage {
public:
    bool ContainsKey(const std::string& key) const override { return Contains(key); }
    // Qualified on purpose: a plain Remove(key) would call this override again without end.
    bool Remove(const std::string& key) override { return Dictionary::Remove(key); }
    bool TryGetValue(const std::string& key, std::string& value) const override {
        // The pointer separates a missing key from one that holds an empty text.
        const std::string* found = Find(key);
        value = found ? *found : std::string();
        return found != nullptr;
    }
    void Save() override {}

    std::string Get(const std::string& key) const override { return At(key); }  // a KeyMissing without one
    // Adds the key or overwrites its old text.
    void Set(const std::string& key, const std::string& value) override { (*this)[key] = value; }
};

}  // namespace Host

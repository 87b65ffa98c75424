#pragma once
#include "engine/core/Dictionary.h"
#include "host/storage/IKeyValueStorage.h"

namespace Host {

// A dictionary as a storage, for what needn't outlast the run.
class InMemoryKeyValueStorage : public Engine::Dictionary<std::string, std::string>, public IKeyValueStorage {
public:
    bool ContainsKey(const std::string& key) const override { return Contains(key); }
    bool Remove(const std::string& key) override { return Dictionary::Remove(key); }
    bool TryGetValue(const std::string& key, std::string& value) const override {
        const std::string* found = Find(key);
        value = found ? *found : std::string();
        return found != nullptr;
    }
    void Save() override {}

    std::string Get(const std::string& key) const override { return At(key); }  // a KeyMissing without one
    void Set(const std::string& key, const std::string& value) override { (*this)[key] = value; }
};

}  // namespace Host

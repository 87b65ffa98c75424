#pragma once
#include <memory>
#include <string>

namespace Tambrel {

// Keeps texts by key from one run to the next.
class IStorage {
public:
    virtual ~IStorage() = default;
    virtual void Initialize() = 0;
    virtual std::string Load(const std::string& key) const = 0;  // empty when there is none
    virtual void Save(const std::string& key, const std::string& value) = 0;
    virtual void Remove(const std::string& key) = 0;
};

// Keeps them among the player's preferences.
class AndroidPrefsStorage final : public IStorage {
public:
    void Initialize() override {}
    std::string Load(const std::string& key) const override;
    void Save(const std::string& key, const std::string& value) override;
    void Remove(const std::string& key) override;
};

// The storage of this device, for what belongs to it rather than to the game, such as its identifier.
class StorageUtility {
public:
    static StorageUtility& Instance();

    std::string Load(const std::string& key) const { return concreteStorage->Load(key); }
    void Save(const std::string& key, const std::string& value) { concreteStorage->Save(key, value); }
    void Remove(const std::string& key) { concreteStorage->Remove(key); }

private:
    StorageUtility();

    std::unique_ptr<IStorage> concreteStorage;
};

}  // namespace Tambrel

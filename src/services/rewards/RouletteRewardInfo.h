#pragma once
#include "engine/describe/Class.h"
#include "services/inventory/InventoryItem.h"

#include <memory>
#include <string>

namespace Tambrel {

class IShopService;

// Is stored as JSON together with the name of its class, and so comes back as what it was. Subclasses are registered.
struct PolymorphicObject {
    static void Describe(Engine::Describer<PolymorphicObject>& type);
    virtual ~PolymorphicObject() = default;

    std::string AssemblyQualifiedName() const;  // of its class; players have it stored under this name

    // An error for a text that is no object, and for one of a class that is no T.
    template <class T>
    static std::shared_ptr<T> FromJson(const std::string& json) {
        return std::static_pointer_cast<T>(Read(json, Engine::ClassOf<T>()));
    }

private:
    static std::shared_ptr<PolymorphicObject> Read(const std::string& json, const Engine::Class& wanted);
};

ENGINE_ENUM(RouletteRewardType, int, None = 0, Cannon = 1, Grindable = 2, Grinder = 3, Target = 4, Currency = 5)

// One sector of the wheel of fortune.
struct RouletteRewardInfo : PolymorphicObject {
    static void Describe(Engine::Describer<RouletteRewardInfo>& type);

    int WeightFromPack = 1;  // how often it wins, against the others

    virtual RouletteRewardType Type() const = 0;
    virtual bool IsAvailable(const IShopService& shop) const = 0;  // the player doesn't have it yet
    virtual std::optional<InventoryItem> CreateInventoryItem() const = 0;

    std::string ToJson() const;
    static std::shared_ptr<RouletteRewardInfo> FromJson(const std::string& json);  // null when it can't be read
};

struct CurrencyRouletteRewardInfo final : RouletteRewardInfo {
    static void Describe(Engine::Describer<CurrencyRouletteRewardInfo>& type);
    int value = 0;

    RouletteRewardType Type() const override { return RouletteRewardType::Currency; }
    bool IsAvailable(const IShopService&) const override { return true; }
    std::optional<InventoryItem> CreateInventoryItem() const override { return std::nullopt; }
    std::string UiRewardText() const { return std::to_string(value); }
};

// A thing for the inventory.
struct ItemRouletteRewardInfo : RouletteRewardInfo {
    bool IsAvailable(const IShopService& shop) const override;
};

struct CannonRouletteRewardInfo final : ItemRouletteRewardInfo {
    static void Describe(Engine::Describer<CannonRouletteRewardInfo>& type);
    CannonSkinType skinType = CannonSkinType::None;

    CannonSkinType SkinType() const { return skinType; }
    void SetSkinType(CannonSkinType skin) { skinType = skin; }

    RouletteRewardType Type() const override { return RouletteRewardType::Cannon; }
    std::optional<InventoryItem> CreateInventoryItem() const override { return skinType; }
};

struct GrindableRouletteRewardInfo final : ItemRouletteRewardInfo {
    static void Describe(Engine::Describer<GrindableRouletteRewardInfo>& type);
    GrindableType SkinType = GrindableType::None;

    RouletteRewardType Type() const override { return RouletteRewardType::Grindable; }
    std::optional<InventoryItem> CreateInventoryItem() const override { return SkinType; }
};

struct GrinderRouletteRewardInfo final : ItemRouletteRewardInfo {
    static void Describe(Engine::Describer<GrinderRouletteRewardInfo>& type);
    GrinderSkinType SkinType = GrinderSkinType::None;

    RouletteRewardType Type() const override { return RouletteRewardType::Grinder; }
    std::optional<InventoryItem> CreateInventoryItem() const override { return SkinType; }
};

struct TargetRouletteRewardInfo final : ItemRouletteRewardInfo {
    static void Describe(Engine::Describer<TargetRouletteRewardInfo>& type);
    TargetType SkinType = TargetType::None;

    RouletteRewardType Type() const override { return RouletteRewardType::Target; }
    std::optional<InventoryItem> CreateInventoryItem() const override { return SkinType; }
};

}  // namespace Tambrel

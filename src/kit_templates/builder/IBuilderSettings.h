#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Transform.h"
#include "kit/items/IScreenSettings.h"

#include <functional>

namespace Kit::Builder {

// What the builder needs of the game around it. A state of the flow carries it as it carries a screen's settings.
class IBuilderSettings : public IScreenSettings {
public:
    virtual Engine::Transform* Root() const = 0;  // the park is made below it

    // In the currency that the game builds with.
    virtual bool IsEnoughCurrency(int price) const = 0;
    virtual void SpendMoney(int amount) const = 0;

    virtual const std::string& BuildingPreviewSoundKey() const = 0;
    virtual const std::string& BuildingUnlockSoundKey() const = 0;
    virtual const std::string& DecorUnlockSoundKey() const = 0;
};

class BuilderSettings final : public IBuilderSettings {
public:
    Engine::Transform* Root() const override { return root.Get(); }
    bool IsEnoughCurrency(int price) const override { return isEnoughCurrency && isEnoughCurrency(price); }
    void SpendMoney(int amount) const override { spendMoney(amount); }
    const std::string& BuildingPreviewSoundKey() const override { return buildingPreviewSoundKey; }
    const std::string& BuildingUnlockSoundKey() const override { return buildingUnlockSoundKey; }
    const std::string& DecorUnlockSoundKey() const override { return decorUnlockSoundKey; }

    Engine::Ref<Engine::Transform> root;
    std::function<bool(int price)> isEnoughCurrency;
    Engine::Delegate<int> spendMoney;
    std::string buildingPreviewSoundKey, buildingUnlockSoundKey, decorUnlockSoundKey;
};

}  // namespace Kit::Builder

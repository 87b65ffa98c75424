#pragma once
#include "engine/scene/Component.h"
#include "game/lobby/items/ILobbyItem.h"

namespace Tambrel {

// Makes one item of many ornaments on the counter, found by the end of their names. They are on while it is.
class CounterItemConverter : public Engine::Component, public ILobbyItem {
public:
    static void Describe(Engine::Describer<CounterItemConverter>& type);

    const std::string& Id() const override { return itemId; }
    void SetActive(bool isActive) override { Owner().SetActive(isActive); }

    static std::vector<std::string> GetAllItemIds();  // for whoever lays out a room

protected:
    void FindOrnaments(const Engine::Transform& parent, std::string_view suffix);

private:
    void OnEnable() override { ShowOrnaments(true); }
    void OnDisable() override { ShowOrnaments(false); }
    void ShowOrnaments(bool areOn);

    std::string itemId;  // set in the template
    std::vector<Engine::Ref<Engine::Transform>> ornaments;
};

class CounterLightsItemConverter final : public CounterItemConverter {
public:
    static void Describe(Engine::Describer<CounterLightsItemConverter>& type);

private:
    void OnWake() override { FindOrnaments(*lightsParent, "_light"); }

    Engine::Ref<Engine::Transform> lightsParent;  // set in the template
};

class CounterStarsItemConverter final : public CounterItemConverter {
public:
    static void Describe(Engine::Describer<CounterStarsItemConverter>& type);

private:
    void OnWake() override { FindOrnaments(*starsParent, "_star"); }

    Engine::Ref<Engine::Transform> starsParent;  // set in the template
};

}  // namespace Tambrel

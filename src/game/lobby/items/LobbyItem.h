#pragma once
#include "engine/scene/Component.h"
#include "game/lobby/items/ILobbyItem.h"

namespace Tambrel {

// An item that is simply its object, with all below it.
class LobbyItem final : public Engine::Component, public ILobbyItem {
public:
    static void Describe(Engine::Describer<LobbyItem>& type);

    const std::string& Id() const override { return id; }
    void SetActive(bool isActive) override { Owner().SetActive(isActive); }

    // For whoever lays out a room: the ids to choose from.
    static std::vector<std::string> GetItemIds();
    static bool ValidateId(const std::string& itemId);

private:
    std::string id;  // set in the template
};

}  // namespace Tambrel

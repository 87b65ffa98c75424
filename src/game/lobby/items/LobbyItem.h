#pragma once
#include "engine/scene/Component.h"

#include <string>

namespace Tambrel {

// A thing of the lobby's room that is there once it is bought.
class ILobbyItem {
public:
    virtual ~ILobbyItem() = default;

    virtual const std::string& Id() const = 0;
    virtual void SetActive(bool isActive) = 0;
};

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

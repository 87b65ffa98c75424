/*
 * Sets out what a lobby must answer, so that callers can work with one that has items or with one
 * that has none, and holds the asset type that gives an item's price.
 */
#pragma once
#include "engine/resources/Asset.h"

namespace Tambrel {

class LobbyItemAssetData final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<LobbyItemAssetData>& type);
    int Price() const { return price; }

    int price = 0;  // tickets
};

// What the lobby sells.
class ILobbyData {
public:
    // Virtual, so that an implementation can be deleted through a pointer to ILobbyData.
    virtual ~ILobbyData() = default;

    virtual std::vector<std::string> AllItemItemIds() const = 0;
    virtual std::vector<std::string> UnlockItemIdsOrder() const = 0;
    virtual int FunFairShowLevelInterval() const = 0;  // levels between two flights over the fair
    virtual int UnlockWelcomePanelShowLevelInterval() const = 0;
    virtual std::shared_ptr<const LobbyItemAssetData> GetItemData(const std::string& itemId) const = 0;
};

}  // namespace Tambrel

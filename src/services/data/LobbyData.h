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
    virtual ~ILobbyData() = default;

    virtual std::vector<std::string> AllItemItemIds() const = 0;
    virtual std::vector<std::string> UnlockItemIdsOrder() const = 0;
    virtual int FunFairShowLevelInterval() const = 0;  // levels between two flights over the fair
    virtual int UnlockWelcomePanelShowLevelInterval() const = 0;
    virtual std::shared_ptr<const LobbyItemAssetData> GetItemData(const std::string& itemId) const = 0;
};

// A lobby with things to sell. The game has none; a scene that shows one gives it to the DataHub.
class LobbyData final : public Engine::DataAsset, public ILobbyData {
public:
    static void Describe(Engine::Describer<LobbyData>& type);
    static constexpr const char* LogTag = "[LobbyData] ";

    std::vector<std::string> AllItemItemIds() const override { return allItemIds; }
    std::vector<std::string> UnlockItemIdsOrder() const override { return unlockItemIdsOrder; }
    int FunFairShowLevelInterval() const override { return funFairShowLevelInterval; }
    int UnlockWelcomePanelShowLevelInterval() const override { return unlockWelcomePanelShowLevelInterval; }
    std::shared_ptr<const LobbyItemAssetData> GetItemData(const std::string& itemId) const override;

    std::vector<std::string> GetUnusedItemIds() const;  // those that never come up for sale, for whoever edits it

    std::string dataFolder;  // each item has a file in Items/ there
    std::vector<std::string> allItemIds, unlockItemIdsOrder;
    int funFairShowLevelInterval = 0, unlockWelcomePanelShowLevelInterval = 0;
};

// The game's lobby: nothing to sell, and nothing comes a second time.
class LobbyDataMock final : public ILobbyData {
public:
    std::vector<std::string> AllItemItemIds() const override { return {}; }
    std::vector<std::string> UnlockItemIdsOrder() const override { return {}; }
    int FunFairShowLevelInterval() const override { return never; }
    int UnlockWelcomePanelShowLevelInterval() const override { return never; }
    std::shared_ptr<const LobbyItemAssetData> GetItemData(const std::string& itemId) const override;  // an error

private:
    static constexpr int never = 99999;  // levels
};

}  // namespace Tambrel

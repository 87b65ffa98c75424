#pragma once
#include "engine/core/Log.h"
#include "game/meta/lobby/ILobbyUnlockService.h"

namespace Tambrel {

class NoLobbyUnlockService final : public ILobbyUnlockService {
public:
    NoLobbyUnlockService() { Engine::Log::Info("The lobby sells nothing yet."); }

    std::optional<std::string> GetNextItemIdToUnlock() override { return std::nullopt; }
    void UnlockItem(const std::string&) override {}
    const std::vector<std::string>& GetUnlockedItemIds() override { return none; }
    int GetItemOrderIndex(const std::string&) override { return -1; }
    std::shared_ptr<const LobbyItemAssetData> GetItemToBuyAssetData() override { return nullptr; }
    bool IsBuyingAvailable(int) override { return false; }

private:
    std::vector<std::string> none;
};

}  // namespace Tambrel

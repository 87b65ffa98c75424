#pragma once
#include "engine/core/Log.h"
#include "game/meta/funfair/IFunFairUnlockService.h"

namespace Tambrel {

class NoFunFairUnlockService final : public IFunFairUnlockService {
public:
    NoFunFairUnlockService() { Engine::Log::Info("There is no fun fair to build yet."); }

    const ItemData* GetNextUnlockItemData() const override { return nullptr; }
    int GetNextUnlockHammersPrice() const override { return -1; }
    std::optional<std::string> GetUnlockedVariantId(const std::string&) const override { return std::nullopt; }
    void UnlockItem(const std::string&, const std::string&) override {}
    bool IsLocationUnlocked(const std::string&) const override { return false; }
    void UnlockLocation(const std::string&) override {}
};

}  // namespace Tambrel

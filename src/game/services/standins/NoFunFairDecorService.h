#pragma once
#include "engine/core/Log.h"
#include "game/meta/funfair/IFunFairDecorService.h"

namespace Tambrel {

class NoFunFairDecorService final : public IFunFairDecorService {
public:
    NoFunFairDecorService() { Engine::Log::Info("The fun fair has no decorations yet."); }

    const std::vector<DecorObject*>& DecorObjects() const override { return none; }
    void StartListeningSubscriptionRequests() override {}
    void SetObjects(const std::vector<DecorObject*>&) override {}
    bool IsItemCompleted(const std::string&, const DecorItem&) const override { return false; }
    void UnlockItem(const std::string&, const DecorItem&) override {}
    bool IsNewObjects() const override { return false; }

private:
    std::vector<DecorObject*> none;
};

}  // namespace Tambrel

#pragma once
#include "engine/core/Log.h"
#include "game/meta/funfair/IFunFairVisualService.h"

namespace Tambrel {

class NoFunFairVisualService final : public IFunFairVisualService {
public:
    NoFunFairVisualService() { Engine::Log::Info("There is no fun fair to see yet."); }

    bool TryShowUnlock() override { return false; }
    void StartFreeLook() override {}
    void HideFunFair() override {}
};

}  // namespace Tambrel

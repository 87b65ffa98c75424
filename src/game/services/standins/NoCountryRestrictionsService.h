#pragma once
#include "engine/core/Log.h"
#include "game/services/country/ICountryRestrictionsService.h"

namespace Tambrel {

class NoCountryRestrictionsService final : public ICountryRestrictionsService {
public:
    NoCountryRestrictionsService() { Engine::Log::Info("There are no settings for A/B tests and ads yet."); }

    std::shared_ptr<AbTestServiceSettings> CreateAbTestServiceSettings(const std::string&,
                                                                       std::shared_ptr<AbTestData>) override {
        return nullptr;
    }
    std::shared_ptr<AdvertisingManagerSettings> CreateAdvertisingManagerSettings() override { return nullptr; }
    void ApplyInGameVideoRestrictions(Engine::SceneObject&, bool) override {}
};

}  // namespace Tambrel

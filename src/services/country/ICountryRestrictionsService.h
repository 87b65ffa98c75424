#pragma once
#include <memory>
#include <string>

namespace Engine {
class SceneObject;
}
namespace Analytics {
class AbTestServiceSettings;
}
namespace Ads {
class AdvertisingManagerSettings;
}

namespace Tambrel {

struct ICustomAbTestData;

// The settings for A/B tests and ads that hold in one kind of country.
class ICountryRestriction {
public:
    virtual ~ICountryRestriction() = default;

    // These two in this order: the ads read values that the A/B service fills.
    virtual std::shared_ptr<Analytics::AbTestServiceSettings> CreateAbTestServiceSettings(
        const std::string& projectName, std::shared_ptr<ICustomAbTestData> abTestData) = 0;
    virtual std::shared_ptr<Ads::AdvertisingManagerSettings> CreateAdvertisingManagerSettings() = 0;

    // Shows or hides the little films for other games on a screen.
    virtual void ApplyInGameVideoRestrictions(Engine::SceneObject& object, bool canShow) = 0;
};

// Those of the player's country.
class ICountryRestrictionsService : public ICountryRestriction {};

}  // namespace Tambrel

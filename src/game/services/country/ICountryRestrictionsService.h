#pragma once
#include <memory>
#include <string>

namespace Engine {
class SceneObject;
}

namespace Tambrel {

class AbTestServiceSettings;
class AdvertisingManagerSettings;
struct AbTestData;

// Settings that differ from country to country.
class ICountryRestrictionsService {
public:
    virtual ~ICountryRestrictionsService() = default;

    // These two in this order: the ads read values that the A/B service fills.
    virtual std::shared_ptr<AbTestServiceSettings> CreateAbTestServiceSettings(
        const std::string& projectName, std::shared_ptr<AbTestData> abTestData) = 0;
    virtual std::shared_ptr<AdvertisingManagerSettings> CreateAdvertisingManagerSettings() = 0;

    // Shows or hides the little films for other games on a screen.
    virtual void ApplyInGameVideoRestrictions(Engine::SceneObject& object, bool canShow) = 0;
};

}  // namespace Tambrel

#pragma once
#include "engine/resources/AssetReference.h"
#include "framework/singletons/AssetSingleton.h"

namespace CrossPromo {

class IApiClient;
class InterstitialViewControllerBase;

class ICrossPromoSettings {
public:
    virtual ~ICrossPromoSettings() = default;
    virtual std::unique_ptr<IApiClient> CreateApiClient() = 0;
};

// Who the game is to the maker's server. Empty as shipped: settings/CrossPromoSettings.yaml in the player's folder
// gives the credentials.
class CrossPromoSettings final : public Tambrel::AssetSingleton<CrossPromoSettings>, public ICrossPromoSettings {
public:
    // The server issues them for each game and store.
    struct PlatformSettings {
        static void Describe(Engine::Describer<PlatformSettings>& type);
        std::string AppId, SecretKey;
    };

    static void Describe(Engine::Describer<CrossPromoSettings>& type);

    std::string version;
    bool isDebug = false;
    PlatformSettings androidSettings, iosSettings, amazonSettings, huaweiSettings;

    const PlatformSettings& Settings();  // for the store that this build is made for
    // An error that says what is missing, when the address or a credential is.
    std::unique_ptr<IApiClient> CreateApiClient() override;

private:
    PlatformSettings platformSettings;
};

// Where the maker's server is, and what shows its interstitials. Without an address nothing is promoted.
class InternalSettings final : public Tambrel::AssetSingleton<InternalSettings> {
public:
    static void Describe(Engine::Describer<InternalSettings>& type);

    std::string endpoint;  // https://…/api
    std::string configurationUrl = "/promotions/v2/grouped";
    Engine::AssetReference<Engine::Template> viewController;

    const std::string& Endpoint() const { return endpoint; }
    const std::string& ConfigurationUrl() const { return configurationUrl; }
    // The view on that template's root, loaded only now; null when there is none.
    const InterstitialViewControllerBase* Controller() const;
};

}  // namespace CrossPromo

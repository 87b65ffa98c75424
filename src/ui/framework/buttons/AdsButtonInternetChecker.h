#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class Button;
}

namespace Tambrel {

// Switches an ad's button off while there is no network, and shows why.
class AdsButtonInternetChecker final : public Engine::Component {
public:
    static void Describe(Engine::Describer<AdsButtonInternetChecker>& type);

    bool HasInternet() const;
    void SetAdsButtonState();  // as the network is now
    void SetDownloadingVideoState(bool downloading);

private:
    void OnWake() override { SetAdsButtonState(); }
    void OnEnable() override;
    void Internet_OnNetworkReachabilityStatusChanged() { SetAdsButtonState(); }

    // Set in the template
    Engine::Ref<Engine::Button> adsButton;
    Engine::Ref<Engine::SceneObject> adsVisualButtonContainer, downloadingAdsVisualButtonContainer;
    Engine::Ref<Engine::SceneObject> availableInternetIcon, unavailableInternetIcon;
};

}  // namespace Tambrel

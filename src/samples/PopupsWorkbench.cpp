#include "samples/PopupsWorkbench.h"

#include "engine/canvas/Button.h"
#include "framework/startup/InitializationQueue.h"
#include "framework/startup/InitializationQueueConfiguration.h"
#include "kit/UiManager.h"
#include "kit/popups/PopupMessageSettings.h"
#include "kit/rateus/RateUsPopup.h"

using namespace Engine;

namespace Tambrel {

void PopupsWorkbench::Describe(Describer<PopupsWorkbench>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(PopupsWorkbench, services, noInternetButton, messageButton, rateUsButton, allButton);
}
ENGINE_REGISTER(PopupsWorkbench);

void PopupsWorkbench::OnStart() {
    if (Kit::UiManager::Instance()) return OnServicesStarted();  // by a scene before this one
    InitializationQueue::Instance().SetOnComplete({this, &PopupsWorkbench::OnServicesStarted}).Apply(*services);
}

void PopupsWorkbench::OnServicesStarted() {
    const Ref<Kit::UiManager> ui = Kit::UiManager::Instance();
    const auto showRateUs = [this] { Kit::RateUsPopup::Show(*this); };
    const auto showNoInternet = [ui] { ui->Show(Kit::UiPopupType::NoInternet); };
    const auto showMessage = [ui] {
        ui->Show(Kit::UiPopupType::Message, std::make_shared<Kit::PopupMessageSettings>());
    };

    clicks.Add(rateUsButton->Clicked, showRateUs);
    clicks.Add(noInternetButton->Clicked, showNoInternet);
    clicks.Add(messageButton->Clicked, showMessage);
    clicks.Add(allButton->Clicked, [=] {
        showRateUs();
        showNoInternet();
        showMessage();
    });
}

void PopupsWorkbench::SetGameRated() { Log::Info("The game was rated."); }

}  // namespace Tambrel

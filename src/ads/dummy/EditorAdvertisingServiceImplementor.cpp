#include "ads/dummy/EditorAdvertisingServiceImplementor.h"

#include "ads/dummy/AdvertisingEditorModules.h"
#include "engine/text/Format.h"

using Tambrel::IEventAds;

namespace Ads {

EditorAdvertisingServiceImplementor::EditorAdvertisingServiceImplementor(const AdvertisingEditorSettings& settings) {
    for (const AdModule module : settings.SupportedModules()) modules.push_back(CreateModule(module, settings));
}

std::unique_ptr<IEventAds> EditorAdvertisingServiceImplementor::CreateModule(
    AdModule module, const AdvertisingEditorSettings& settings) {
    switch (module) {
        case AdModule::Banner: return std::make_unique<AdvertisingEditorBannerModuleImplementor>(*this, settings);
        case AdModule::Interstitial:
            return std::make_unique<AdvertisingEditorInterstitialModuleImplementor>(*this, settings);
        case AdModule::RewardedVideo:
            return std::make_unique<AdvertisingEditorRewardedVideoModuleImplementor>(*this, settings);
        default:
            throw Engine::NotImplemented(Engine::Format("Module {0} not implemented in MoPub", Engine::NameOf(module)));
    }
}

std::vector<IEventAds*> EditorAdvertisingServiceImplementor::SupportedAdsModules() const {
    std::vector<IEventAds*> all;
    for (const auto& module : modules) all.push_back(module.get());
    return all;
}

void EditorAdvertisingServiceImplementor::Initialize() {
    initialized.Raise(*this, InitializationStatus::Success);
    for (const auto& module : modules) {
        if (auto* initializer = dynamic_cast<IAdsInitializer*>(module.get())) initializer->Initialize();
    }
}

}  // namespace Ads

#pragma once
#include "ads/dummy/AdvertisingEditorCanvas.h"
#include "ads/formats/ModuleImplementors.h"

namespace Ads {

// What the dummy ads of all formats do alike: one is "loaded" a while after the start and after each close.
template <class Format>
class AdvertisingEditorModule : public Format, public IAdsInitializer {
public:
    void Initialize() override { LoadAfter(moduleSettings.firstLoadDelay); }

    void Invoke_OnAdRespond(int delay, AdActionResultType result, Text errorText, Text adId, Text) override {
        if (result == AdActionResultType::Success) SetAvailable(true);
        Format::Invoke_OnAdRespond(delay, result, errorText, adId, {});
    }
    void Invoke_OnAdShow(AdActionResultType result, int delay, Text errorText, Text adId) override {
        if (result == AdActionResultType::Success) SetAvailable(false);
        Format::Invoke_OnAdShow(result, delay, errorText, adId);
    }

protected:
    AdvertisingEditorModule(IAdvertisingService& service, const AdvertisingEditorSettings& settings,
                            const AdModuleSettings& moduleSettings)
        : Format(service), settings(settings), moduleSettings(moduleSettings) {
        hides = AdvertisingEditorCanvas::OnEditorAdHide().Subscribe({this, &AdvertisingEditorModule::OnEditorAdHide});
    }

    AdvertisingEditorCanvas::ShowCallback ReportShow() { return {this, &AdvertisingEditorModule::Invoke_OnAdShow}; }

    const AdvertisingEditorSettings& settings;
    const AdModuleSettings& moduleSettings;  // this format's block of them

private:
    virtual void SetAvailable(bool available) = 0;

    void LoadAfter(int seconds) {
        loads.AfterGameTime(static_cast<float>(seconds),
                            [this, seconds] { Invoke_OnAdRespond(seconds, AdActionResultType::Success, {}, {}, {}); });
    }
    void OnEditorAdHide(Tambrel::AdModule module, AdActionResultType result) {
        if (module != this->AdModule()) return;
        this->Invoke_OnAdHide(result, {}, AdvertisingEditorCanvas::adIdentifier);
        LoadAfter(moduleSettings.reloadDelay);
    }

    Engine::Subscription hides;
    LaterCalls loads;
};

class AdvertisingEditorBannerModuleImplementor final : public AdvertisingEditorModule<BannerModuleImplementor> {
public:
    AdvertisingEditorBannerModuleImplementor(IAdvertisingService& service, const AdvertisingEditorSettings& all)
        : AdvertisingEditorModule(service, all, all.EditorBannerSettings()) {}

    void ShowBanner(Text placementName) override {
        AdvertisingEditorCanvas::Instance().ShowBanner(placementName, settings.EditorBannerSettings(), ReportShow());
    }
    void HideBanner() override {
        AdvertisingEditorCanvas::Instance().HideAdView(AdModule(), AdActionResultType::Success);
    }

private:
    void SetAvailable(bool available) override { SetBannerAvailable(available); }
};

class AdvertisingEditorInterstitialModuleImplementor final
    : public AdvertisingEditorModule<InterstitialModuleImplementor> {
public:
    AdvertisingEditorInterstitialModuleImplementor(IAdvertisingService& service, const AdvertisingEditorSettings& all)
        : AdvertisingEditorModule(service, all, all.EditorInterstitialModuleSettings()) {}

    void ShowInterstitial(Text placementName) override {
        AdvertisingEditorCanvas::Instance().ShowInterstitial(placementName, settings.EditorVideoSettings(),
                                                             moduleSettings, ReportShow());
    }

private:
    void SetAvailable(bool available) override { SetInterstitialAvailable(available); }
};

class AdvertisingEditorRewardedVideoModuleImplementor final
    : public AdvertisingEditorModule<RewardedVideoModuleImplementor> {
public:
    AdvertisingEditorRewardedVideoModuleImplementor(IAdvertisingService& service, const AdvertisingEditorSettings& all)
        : AdvertisingEditorModule(service, all, all.EditorRewardedVideoModuleSettings()) {}

    void ShowVideo(Text placementName) override {
        AdvertisingEditorCanvas::Instance().ShowRewardedVideo(placementName, settings.EditorVideoSettings(),
                                                              moduleSettings, ReportShow());
    }

private:
    void SetAvailable(bool available) override { SetVideoAvailable(available); }
};

}  // namespace Ads

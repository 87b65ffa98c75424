#pragma once
#include "engine/scene/Component.h"
#include "services/screens/ScreenType.h"

// Each of these listens for one kind of moment and asks for an interstitial then. Whether one shows is up to the
// advertising manager, and nobody waits for it.
namespace Tambrel {

class IGameEventService;

class InterstitialPresenter : public Engine::Component {
public:
    static void Describe(Engine::Describer<InterstitialPresenter>& type) { type.Base<Component>(); }

protected:
    void OnWake() override;

    static void Present(const std::string& placement);  // nothing for an empty one
    void PresentOn(Engine::Event<>& moment, const char* placement);

    IGameEventService* gameEventService = nullptr;
};

// When certain screens open and close.
class InterstitialScreenPresenter : public InterstitialPresenter {
public:
    static void Describe(Engine::Describer<InterstitialScreenPresenter>& type) { type.Base<InterstitialPresenter>(); }

    virtual std::vector<ScreenType> ScreenTypes() const = 0;
    virtual std::string OpenAdPlacement() const = 0;  // either may be empty
    virtual std::string CloseAdPlacement() const = 0;

protected:
    void OnEnable() override;
};

class InterstitialAfterResultPresenter final : public InterstitialScreenPresenter {
public:
    static void Describe(Engine::Describer<InterstitialAfterResultPresenter>& type);
    std::vector<ScreenType> ScreenTypes() const override { return {ScreenType::Result, ScreenType::Result_bonus}; }
    std::string OpenAdPlacement() const override { return {}; }
    std::string CloseAdPlacement() const override;
};

class InterstitialRoulettePresenter final : public InterstitialScreenPresenter {
public:
    static void Describe(Engine::Describer<InterstitialRoulettePresenter>& type);
    std::vector<ScreenType> ScreenTypes() const override { return {ScreenType::Roulette}; }
    std::string OpenAdPlacement() const override;
    std::string CloseAdPlacement() const override;
};

class InterstitialPowerMeterPresenter final : public InterstitialScreenPresenter {
public:
    static void Describe(Engine::Describer<InterstitialPowerMeterPresenter>& type);
    std::vector<ScreenType> ScreenTypes() const override { return {ScreenType::PowerMeter}; }
    std::string OpenAdPlacement() const override;
    std::string CloseAdPlacement() const override;
};

// The shop, and every change of its tabs.
class InterstitialGalleryPresenter final : public InterstitialScreenPresenter {
public:
    static void Describe(Engine::Describer<InterstitialGalleryPresenter>& type);
    std::vector<ScreenType> ScreenTypes() const override { return {ScreenType::Shop}; }
    std::string OpenAdPlacement() const override;
    std::string CloseAdPlacement() const override;

private:
    void OnEnable() override;
};

class InterstitialFunFairOnContinuePresenter final : public InterstitialPresenter {
public:
    static void Describe(Engine::Describer<InterstitialFunFairOnContinuePresenter>& type);

private:
    void OnEnable() override;
};

class InterstitialOnChestInventoryItemUnlockPresenter final : public InterstitialPresenter {
public:
    static void Describe(Engine::Describer<InterstitialOnChestInventoryItemUnlockPresenter>& type);

private:
    void OnEnable() override;
};

// The screen of the nine chests adds it to itself: it asks when it comes, when the chests are skipped, and when it
// goes.
class InterstitialNineChestsScreen final : public InterstitialPresenter {
public:
    static void Describe(Engine::Describer<InterstitialNineChestsScreen>& type);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnQuit() override { isQuitting = true; }
    void OnDestroy() override;

    bool isQuitting = false;
};

// These two act only where a template carries them.
class InterstitialOnOpenSettingsPresenter final : public InterstitialPresenter {
public:
    static void Describe(Engine::Describer<InterstitialOnOpenSettingsPresenter>& type);

private:
    void OnEnable() override;
};

class InterstitialOnCloseSettingsPresenter final : public InterstitialPresenter {
public:
    static void Describe(Engine::Describer<InterstitialOnCloseSettingsPresenter>& type);

private:
    void OnEnable() override;
};

}  // namespace Tambrel

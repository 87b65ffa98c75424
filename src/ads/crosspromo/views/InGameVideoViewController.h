#pragma once
#include "ads/crosspromo/CrossPromoAbTestData.h"
#include "ads/crosspromo/views/ViewController.h"
#include "engine/loop/Routine.h"

namespace Engine {
class Button;
class Image;
class Label;
class RectTransform;
}  // namespace Engine

namespace CrossPromo {

class CrossPromoService;
class InGameVideoAdSource;

ENGINE_ENUM(InGameVideoViewStatus, int, NoAdAvailable = 0, WaitingForAdAvailable = 1, PreparingVideoPlayer = 2,
            Ready = 3, Failed = 4, Playing = 5)

// A small framed video of another game in one of this game's screens. Enabled, it plays the ad that is ready or else
// hides; the impression lasts until it is disabled.
class InGameVideoViewController final : public ViewController {
public:
    static void Describe(Engine::Describer<InGameVideoViewController>& type);

    // Never inside the call that caused them, but later in the frame loop.
    Engine::Event<InGameVideoViewController&, bool> OnVisibilityChanged;
    Engine::Event<InGameVideoViewController&> AdReady, AdStarted, AdClicked;
    Engine::Event<InGameVideoViewController&, const AdImpressionResult&> AdClosed;

    void Prepare() { PrepareAd(0); }         // waits for an ad and opens its video
    void Play();                             // as soon as one is prepared
    void CloseAd(bool destroying) override;  // unless destroying, it prepares the next

    bool IsCanShow() const;
    bool IsAdAvailable();
    bool IsInPlacement() const { return PlacementData() != nullptr; }
    bool IsAdByGameSettingsAvailable() const;
    bool IsVisible() const { return isVisible; }
    bool IsReady() const { return status == InGameVideoViewStatus::Ready; }
    bool IsPlaying() const { return status == InGameVideoViewStatus::Playing; }

private:
    void OnEnable() override;
    void OnDisable() override;

    static CrossPromoService& PromoService();
    InGameVideoAdContent* Content() const { return static_cast<InGameVideoAdContent*>(AdContent()); }
    InGameVideoAdSource* AdSource();
    const InGamePlacementData* PlacementData() const;

    void LayOut();
    void ChangeVisibility(bool visible);
    void ShowAndPlay();
    void PrepareAd(float delaySeconds);
    Engine::Routine PrepareAdRoutine(float delaySeconds);
    void OnPlayerPrepared(AdVideoPlayer& player);
    void OnPlayerError(AdVideoPlayer& player, const std::string& message);
    void OnOpenStorePressed();

    template <class Notice, class... Details>
    void Post(Notice InGameVideoViewController::*event, Details... details);

    Engine::Ref<Engine::SceneObject> preloader;  // may be missing
    Engine::Ref<Engine::RectTransform> view, header, content, footer, playButtonTransform;
    Engine::Ref<Engine::Image> background, headerBack, footerBack, buttonImage;
    Engine::Ref<Engine::Label> title, appNameText, playButtonText;
    Engine::Ref<Engine::Button> button, playButton;
    Placement placement = Placement::MainMenu;

    InGameVideoViewStatus status = InGameVideoViewStatus::NoAdAvailable;
    bool isPlayInvoked = false;
    bool isVisible = true;
    InGameVideoAdSource* adSource = nullptr;  // the service's
    Engine::RoutineHandle preparation;
};

}  // namespace CrossPromo

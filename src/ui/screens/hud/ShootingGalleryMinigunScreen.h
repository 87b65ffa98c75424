#pragma once
#include "ui/framework/ScreenBase.h"

namespace Engine {
class CanvasGroup;
class EventTrigger;
class Label;
struct PointerEvent;
}  // namespace Engine

namespace Tambrel {

class IGameEventService;
class MinigunShotModeController;

// Shooting as long as the finger is down, and a count of what is broken.
class ShootingGalleryMinigunScreen final : public ScreenBase {
public:
    static void Describe(Engine::Describer<ShootingGalleryMinigunScreen>& type);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnUpdate() override;

    void UpdateCounters();
    void SetVisibleTapToShot(bool visible, float duration, float interval);
    void EventTriggerEntryDown_CallBack(const Engine::PointerEvent&);
    void EventTriggerEntryUp_CallBack(const Engine::PointerEvent&);

    // Set in the template
    Engine::Ref<Engine::EventTrigger> cannonEventTrigger;
    Engine::Ref<Engine::Label> targetsCounter;
    Engine::Colour enoughColour = Engine::Colour::White;  // of the counter once enough are broken
    Engine::Ref<Engine::CanvasGroup> tapToShotCanvasGroup;

    IGameEventService* gameEventService = nullptr;
    Engine::Ref<MinigunShotModeController> minigunShotModeController;
    int targetsNow = 0, targetsNeed = 0;
};

}  // namespace Tambrel

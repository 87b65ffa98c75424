#pragma once
#include "ui/screens/announcer/Announcer.h"

#include <optional>

namespace Tambrel {

class IGameEventService;
struct AimFinishEventInfo;

// Praises a good aim and teases for a bad one.
class ShootingGalleryAnnouncerController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ShootingGalleryAnnouncerController>& type);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDestroy() override { announcer.reset(); }

    void OnAimFinished(const AimFinishEventInfo& info);
    void OnIntroTargetShown();

    std::vector<Engine::Ref<AnnouncerPanel>> panels;  // set in the template

    IGameEventService* gameEvents = nullptr;
    std::optional<Announcer> announcer;
};

}  // namespace Tambrel

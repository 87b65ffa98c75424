#pragma once
#include "engine/loop/Routine.h"
#include "ui/screens/announcer/Announcer.h"

#include <optional>

namespace Tambrel {

class IGameEventService;
struct GrindFinishEventInfo;

// Warns the player who grinds away what should be saved, and grades the toy when it is done.
class GrindAnnouncerController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrindAnnouncerController>& type);

    void ShowGrindFinishAnnouncer(float correctProgress);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDestroy() override;

    void OnIncorrectProgress(float);
    Engine::Routine Warn();
    void OnGrindFinished(const GrindFinishEventInfo& info);

    Engine::Ref<AnnouncerPanel> GrindIncorrectPanel, GrindFinishPanel;  // set in the template

    IGameEventService* gameEvents = nullptr;
    std::optional<Announcer> grindIncorrectAnnouncer, grindFinishAnnouncer;
    Engine::RoutineHandle reaction;  // one at a time
    size_t emotionIndex = 0;
};

}  // namespace Tambrel

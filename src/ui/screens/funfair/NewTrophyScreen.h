#pragma once
#include "services/rewards/ITrophiesService.h"
#include "ui/framework/ScreenBase.h"

namespace Engine {
class Animator;
class Button;
class Label;
}  // namespace Engine
namespace Kit {
class TrophyAnimator;
}

namespace Tambrel {

class IGameEventService;
class ILobbyRoomService;
class ISoundsService;
class ITrophiesService;
class LateGeometryRenderer;

// Presents a new trophy in the lobby's room, then sends it to its stand. The game as shipped has no lobby to do so in.
class NewTrophyScreen final : public ScreenBase {
public:
    static void Describe(Engine::Describer<NewTrophyScreen>& type);

    static std::string GetHeaderText(TrophyType trophyType, int trophyLevel);
    void Initialize(TrophyType type);

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDestroy() override;

    void Animator_OnItemShow_Internal();
    void ContinueButton_OnClick();
    void DisposeLateRenderer();

    // Set in the template
    Engine::Ref<Engine::Button> continueButton;
    Engine::Ref<Engine::Label> headerLabel;

    ITrophiesService* trophiesService = nullptr;
    ILobbyRoomService* lobbyRoomService = nullptr;
    IGameEventService* gameEventService = nullptr;
    ISoundsService* soundsService = nullptr;
    Engine::Ref<Engine::Animator> screenAnimator;
    TrophyType trophyType = TrophyType::None;
    Engine::Ref<Kit::TrophyAnimator> trophyAnimator;
    Engine::Ref<Engine::SceneObject> trophyVfx;
    Engine::Ref<LateGeometryRenderer> lateGeometryRenderer;
};

}  // namespace Tambrel

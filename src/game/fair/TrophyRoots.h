#pragma once
#include "engine/core/Dictionary.h"
#include "engine/scene/Component.h"
#include "services/rewards/ITrophiesService.h"

#include <memory>

namespace Engine {
class Template;
}

namespace Tambrel {

class ITrophiesService;

// The stand for one kind of trophy.
struct TrophyRoot {
    static void Describe(Engine::Describer<TrophyRoot>& type);

    Engine::Ref<Engine::Transform> objectAnchor, cameraAnchor;
    Engine::Ref<Engine::SceneObject> funFairFreeLookTargetGo;  // on while a trophy stands there
};

// The game's own; the kit's is in kit_templates/builder/scene/.
// The trophies in the fun fair. There is one of these at most.
class TrophyRoots final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TrophyRoots>& type);
    static TrophyRoots* Instance();  // null until the fair is made

    // The one that the fair is to show, on its stand; it doesn't count as standing there.
    Engine::SceneObject& CreateTrophy(TrophyType type, bool isVfxOn);
    void ReplaceTrophy(TrophyType type, Engine::SceneObject& trophy);  // which keeps its pose in the world
    Engine::Transform& GetCameraAnchor(TrophyType type) const { return *trophyRoots.At(type).cameraAnchor; }
    void PlaySpawnVfx(TrophyType type);

private:
    void OnWake() override;
    void OnDestroy() override;

    // Set in the template
    Engine::Dictionary<TrophyType, TrophyRoot> trophyRoots;
    std::shared_ptr<Engine::Template> spawnVfx;

    ITrophiesService* trophiesService = nullptr;
    Engine::Dictionary<TrophyType, Engine::Ref<Engine::SceneObject>> trophyObjects;
};

// An error when its template is missing.
Engine::SceneObject& InstantiateTrophy(const ITrophiesService& trophies, TrophyType type, int level,
                                       Engine::Transform* parent);

}  // namespace Tambrel

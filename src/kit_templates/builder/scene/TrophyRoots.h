#pragma once
#include "engine/core/Dictionary.h"
#include "engine/scene/Component.h"

#include <memory>

namespace Engine {
class Template;
}

namespace Kit::Builder {

// The stand for one type of trophy.
struct TrophyRoot {
    static void Describe(Engine::Describer<TrophyRoot>& type);
    static std::vector<std::string> GetAllTrophies();  // the types that there are

    std::string trophyType;
    Engine::Ref<Engine::Transform> objectAnchor, cameraAnchor;
    Engine::Ref<Engine::SceneObject> builderFreeLookTargetGo;  // on while a trophy stands there
};

// The kit's; the game's own is in game/fair/.
// The trophies in the park. There is one of these at most, with a stand for each of the data's types.
class TrophyRoots final : public Engine::Component {
public:
    static void Describe(Engine::Describer<TrophyRoots>& type);
    static TrophyRoots* Instance();  // null until the park is made

    const TrophyRoot* GetTrophyRoot(
        const std::string& type) const;  // null without one; for the others that is an error
    Engine::Transform& GetCameraAnchor(const std::string& type) const { return *Stand(type).cameraAnchor; }

    // The level that is on show, below its stand; it doesn't count as standing there.
    Engine::SceneObject& CreateTrophy(const std::string& type, bool isVfxOn);
    void ReplaceTrophy(const std::string& type, Engine::SceneObject& trophy);  // which keeps its pose in the world
    void PlaySpawnVfx(const std::string& type);

private:
    void OnWake() override;
    void OnDestroy() override;
    const TrophyRoot& Stand(const std::string& type) const;

    // Set in the template
    std::vector<TrophyRoot> trophyRoots;
    std::shared_ptr<Engine::Template> spawnVfx;

    Engine::Dictionary<std::string, Engine::Ref<Engine::SceneObject>> trophies;
};

// An error when its template is missing.
Engine::SceneObject& InstantiateTrophy(const std::string& type, int level, Engine::Transform* parent);

}  // namespace Kit::Builder

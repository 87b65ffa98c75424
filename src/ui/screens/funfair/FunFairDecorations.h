#pragma once
#include "engine/scene/Component.h"
#include "framework/contracts/Advertising.h"

namespace Tambrel {

class DecorObject;
class IFunFairDecorService;
class IGameEventService;

// The list of decorations on the fair's screen. It shows while the player strolls, if decorations are on offer.
class FunFairDecorations final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FunFairDecorations>& type);

    static bool IsAbTestEnabled() { return ShowState() != RewardedVideoShowingAdsState::None; }
    void SetActive(bool active) { decorRoot->SetActive(active); }

    void UpdateCells(const std::vector<DecorObject*>& objects);  // adds those that have none
    void Sorting();                                              // what there is to do comes first, the locked last

private:
    void OnWake() override;
    void OnStart() override;
    void OnEnable() override;
    static RewardedVideoShowingAdsState ShowState();

    // Set in the template
    Engine::Ref<Engine::SceneObject> decorRoot;
    Engine::Ref<Engine::Transform> contentRoot;

    IGameEventService* gameEventService = nullptr;
    IFunFairDecorService* funFairDecorService = nullptr;
    std::vector<Engine::Ref<DecorObject>> decorObjects;  // that have a cell
};

}  // namespace Tambrel

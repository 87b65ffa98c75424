#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Transform.h"
#include "services/abtests/ControlMode.h"
#include "services/inventory/InventoryItem.h"

#include <memory>

namespace Engine {
class MeshHolder;
}

namespace Tambrel {

class GrindableAssetData;
class GrindLimit;
class GrindLimitBlink;
class GrindProgress;
class IGameEventService;

// The toy that the player grinds, shows off and then shoots.
//
// Its tip is at its origin and its body hangs down from there. Where the limit line runs the model is cut in two: the
// upper part is to be ground away, the lower one to be saved.
class GrindableRoot final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrindableRoot>& type);

    void Initialize(GrindableType newType);  // once, right after it was added

    GrindableType Type() const { return type; }
    std::shared_ptr<const GrindableAssetData> Data() const;
    Tambrel::GrindingMode GrindingMode() const { return grindingMode; }
    GrindProgress& GetProgress() const;
    GrindLimit& GetGrindLimit() const;

    bool IsPassingGrindLimit() const;                    // the wheel eats into the part to save
    void SetTrailActive(bool isActive);                  // while it flies
    Engine::Vector3 GetBottomMeshWorldPosition() const;  // the end that wasn't ground

    // The thing that draws a toy's way through the air; null when it has none.
    static Engine::SceneObject* FindTrail(const Engine::SceneObject& object);

private:
    void Split(Engine::SceneObject& model);
    void RefreshControls();
    void Finish();

    IGameEventService* events = nullptr;
    Engine::Subscription grindFinished, controlsChanged;  // until it is ground
    Engine::Ref<Engine::Transform> autoRotationRoot;      // turns with the model while the root leans
    Engine::Ref<Engine::MeshHolder> meshToCut, meshToSave;
    Engine::Ref<GrindLimitBlink> grindLimitBlink;
    Engine::Ref<Engine::SceneObject> trailRoot;
    GrindableType type = GrindableType::None;
    Tambrel::GrindingMode grindingMode = Tambrel::GrindingMode::None;
};

}  // namespace Tambrel

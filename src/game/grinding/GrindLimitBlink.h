#pragma once
#include "engine/maths/Colour.h"
#include "engine/scene/Transform.h"

#include <memory>

namespace Engine {
class Material;
class MeshHolder;
}  // namespace Engine

namespace Tambrel {

class Grinder;

// Notices when the wheel touches the part of the toy to save, and lets the toy blink as a warning.
class GrindLimitBlink final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrindLimitBlink>& type) { type.Base<Component>(); }

    // Makes an unseen thing of the part's shape, as it is now, which moves along below the given parent.
    static GrindLimitBlink& Setup(const Engine::MeshHolder& partToSave, Engine::Transform& parent);

    void Initialize(std::shared_ptr<Engine::Material> material);  // that is to blink
    bool IsContactingGrinder() const { return static_cast<bool>(contactingGrinder); }

private:
    void OnTriggerEnter(Engine::Collider& other) override;
    void OnTriggerExit(Engine::Collider& other) override;
    void OnDestroy() override { StopBlinking(); }
    void StopBlinking();

    std::shared_ptr<Engine::Material> materialToBlink;
    Engine::Colour startColor;
    Engine::Ref<Grinder> contactingGrinder;
};

}  // namespace Tambrel

#pragma once
#include "engine/core/Event.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"

#include <array>

namespace Tambrel {

class IGameEventService;

// Where the support character lands.
struct SupportCharacterGrinderAnchors {
    static void Describe(Engine::Describer<SupportCharacterGrinderAnchors>& type);
    Engine::Ref<Engine::Transform> top, bottom;
};

// The wheel that wears the toy away. On the root of each grinder's template.
//
// Its surface is the plane through its origin, facing along its forward axis. Whatever a toy holds beyond that plane is
// cut away in each frame.
class Grinder final : public Engine::Component {
public:
    static void Describe(Engine::Describer<Grinder>& type);

    const Engine::Transform& CutPointRoot() const { return *cutPointRoot; }
    const Tambrel::SupportCharacterGrinderAnchors& SupportCharacterAnchors() const { return supportCharacterAnchors; }

    // Points at a distance into the wheel: from where toys are held against it, and from its surface.
    Engine::Vector3 TransformCutPoint(float zOffset) const;
    Engine::Vector3 TransformSlicePoint(float zOffset) const { return Pose().PointToWorld({0, 0, zOffset}); }

private:
    void OnWake() override;
    void OnLateUpdate() override;
    void Appear();
    void Stop();
    void Hide();

    IGameEventService* events = nullptr;
    Engine::Subscription grindableCreated, grindFinished, grindableLoaded;

    Engine::Vector3 boxCastSize{1.5f, 2, 1.5f};  // reaches down from above the cut point
    Engine::Ref<Engine::Transform> cutPointRoot;
    Tambrel::SupportCharacterGrinderAnchors supportCharacterAnchors;

    static constexpr size_t maxHits = 20;
    std::array<Engine::CastHit, maxHits> hits;
};

}  // namespace Tambrel

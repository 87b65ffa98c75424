#pragma once
#include "engine/scene/Component.h"

#include <vector>

namespace Tambrel {

class TargetDef;
enum class TargetType : int;
namespace Ua {
class IShootingGallery;
}

// Puts the targets that a developer chose in the place of the level's own.
class UaChangeTargets final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UaChangeTargets>& type) { type.Base<Component>(); }

    void Initialize(const std::vector<Engine::Ref<TargetDef>>& targets);

private:
    void OnEnable() override;
    void OnLateUpdate() override;
    void Change(Ua::IShootingGallery& wishes);
    Engine::SceneObject& MakeSubstitute(const TargetDef& target, TargetType type) const;

    struct Slot {
        Engine::Ref<TargetDef> target;  // the level's own
        Engine::Ref<Engine::SceneObject> substitute;
    };
    std::vector<Slot> slots;
};

}  // namespace Tambrel

#pragma once
#include "engine/core/Ref.h"
#include "engine/scene/Component.h"

namespace Tambrel {

class MinigunLevelAssetData;
class TargetDef;
class TargetsInfo;

// Carries a row of targets past the cannon on sticks, round and round. A broken target stays behind, its stick goes on.
class MinigunTargetsMoveController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<MinigunTargetsMoveController>& type) { type.Base<Component>(); }

    void SetTargets(const TargetsInfo& targets, const MinigunLevelAssetData& data);  // the data stays theirs

    float GetSpeed() const;                                         // units a second along x
    bool CheckTargetsOnCorner(float positionX, float speed) const;  // whether it has passed the end that it moves to

private:
    struct LiveTarget {
        Engine::Ref<TargetDef> targetDef;
        Engine::Ref<Engine::Transform> targetStick;

        Engine::Vector3 Position() const { return targetStick->LocalPosition(); }
        void SetPosition(const Engine::Vector3& position) const;
    };

    void OnUpdate() override;

    std::vector<LiveTarget> liveTargets;
    const MinigunLevelAssetData* levelData = nullptr;
    float minPositionX = 0, maxPositionX = 0;
};

}  // namespace Tambrel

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

private:
    void OnUpdate() override;
    void PlaceTargets();
    float GetSpeed() const;

    struct LiveTarget {
        Engine::Ref<TargetDef> target;
        Engine::Ref<Engine::Transform> stick;
    };
    std::vector<LiveTarget> liveTargets;
    const MinigunLevelAssetData* levelData = nullptr;
    float travelled = 0;  // by the whole row since the start, without full rounds
};

}  // namespace Tambrel

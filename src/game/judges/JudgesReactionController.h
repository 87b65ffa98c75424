#pragma once
#include "engine/scene/Component.h"
#include "services/levels/LevelInfo.h"

#include <vector>

namespace Tambrel {

class Judge;

// The panel of judges of a level: puts them into their seats and shares the scores out among them. Some show what they
// feel before they hold their score up.
class JudgesReactionController final : public Engine::Component {
public:
    static void Describe(Engine::Describer<JudgesReactionController>& type) { type.Base<Component>(); }

private:
    void OnEnable() override;
    void OnStart() override;
    void OnDestroy() override;

    void Restart();
    void React(int baseScore, const std::vector<int>& scores);
    void ForceJudgeItemTypesIfNeeded(const std::vector<Engine::Ref<Judge>>& available) const;

    EnvironmentType environmentType = EnvironmentType::None;
    std::vector<Engine::Ref<Judge>> judges;
};

}  // namespace Tambrel

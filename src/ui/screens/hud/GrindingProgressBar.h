#pragma once
#include "engine/scene/Component.h"

namespace Kit {
class ProgressBar;
}

namespace Tambrel {

class ILevelService;
// Two bars that follow how much of the toy is ground, and how much of what should be saved is lost.
class GrindingProgressBar final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrindingProgressBar>& type);

private:
    void OnWake() override;
    void OnLateUpdate() override;
    static void SetProgressIfNeeded(Kit::ProgressBar& bar, float newProgress, float& saved);

    Engine::Ref<Kit::ProgressBar> positiveProgressBar, negativeProgressBar;  // set in the template

    ILevelService* levelService = nullptr;
    float progressPositive = 0, progressNegative = 0;  // where the bars are going
};

}  // namespace Tambrel

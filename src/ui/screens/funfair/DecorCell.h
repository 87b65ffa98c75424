#pragma once
#include "attractions/park/DecorCellBase.h"
#include "framework/contracts/Advertising.h"
#include "services/data/FunFairData.h"

namespace Tambrel {

class CancellableRewardVideoButton;
class DecorObject;

// The game's own; the kit's is in kit_templates/builder/screen/.
// One decoration in the fair's list.
class DecorCell final : public Kit::DecorCellBase {
public:
    static void Describe(Engine::Describer<DecorCell>& type);

    void Initialize(DecorObject& object, RewardedVideoShowingAdsState showState);

private:
    void OnEnable() override;
    void OnDisable() override;

    Engine::Ref<CancellableRewardVideoButton> adsGetButton;  // set in the template
};

}  // namespace Tambrel

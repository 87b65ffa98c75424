#pragma once
#include "attractions/park/DecorCellBase.h"
#include "framework/contracts/Advertising.h"
#include "kit_templates/widgets/RewardedVideoPlacements.h"

namespace Kit {
class RewardedVideoAdvertisingButton;
}

namespace Kit::Builder {

class DecorObject;

// The kit's; the game's own is in ui/screens/funfair/.
// A decoration in the builder's list. Its next piece is free or costs a video.
class DecorCell final : public DecorCellBase {
public:
    static void Describe(Engine::Describer<DecorCell>& type);

    static constexpr const char* RewardedButtonPlacement = RewardedVideoPlacements::BuilderUnlock;

    void Initialize(DecorObject& object, Tambrel::RewardedVideoShowingAdsState showAdsState);

private:
    void OnEnable() override;
    void OnDisable() override;

    Engine::Ref<RewardedVideoAdvertisingButton> adsGetButton;  // set in the template
};

}  // namespace Kit::Builder

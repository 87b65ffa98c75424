#pragma once
#include "kit/widgets/VideoButtonBase.h"

namespace Kit {

// Shows a rewarded video when it is tapped, or as soon as there is one, and tells its screen of every attempt.
class SingleRewardedVideoButton : public VideoButtonBase {
public:
    static void Describe(Engine::Describer<SingleRewardedVideoButton>& type) { type.Base<VideoButtonBase>(); }

    virtual void SetInteractable(bool isOn);
    void ResetButtonCondition() override;

    Engine::Event<Tambrel::AdActionResultType> OnSingleRewardedVideoButtonShow;

protected:
    void OnRewardedVideoShow(Tambrel::AdActionResultType result) override;
};

}  // namespace Kit

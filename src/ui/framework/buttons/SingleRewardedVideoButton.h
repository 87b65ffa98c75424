#pragma once
#include "ui/kit/widgets/VideoButtonBase.h"

namespace Tambrel {

// Shows a rewarded video when it is tapped, or as soon as there is one. A reset leaves its looks as they are.
class SingleRewardedVideoButton : public Kit::VideoButtonBase {
public:
    static void Describe(Engine::Describer<SingleRewardedVideoButton>& type) { type.Base<VideoButtonBase>(); }
};

}  // namespace Tambrel

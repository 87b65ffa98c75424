#pragma once
#include "kit/widgets/ScreenAnimationsBase.h"

namespace Kit {

// The kit's; the game's own is in ui/framework/.
// The show and hide clips of one of the kit's panels.
class ScreenAnimations : public ScreenAnimationsBase<ScreenAnimations> {
public:
    static void Describe(Engine::Describer<ScreenAnimations>& type) { type.Base<ScreenAnimationsBase>(); }

    virtual std::vector<std::string> Triggers() const { return TriggerNames(); }  // the animator's; none without one
};

}  // namespace Kit

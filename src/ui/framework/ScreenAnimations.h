#pragma once
#include "kit/widgets/ScreenAnimationsBase.h"

namespace Tambrel {

// The game's own; the kit's is in kit_templates/widgets/.
// The show and hide clips of one of the game's screens or panels.
class ScreenAnimations final : public Kit::ScreenAnimationsBase<ScreenAnimations> {
public:
    static void Describe(Engine::Describer<ScreenAnimations>& type) { type.Base<ScreenAnimationsBase>(); }

    std::vector<std::string> GetTriggers() const { return TriggerNames(); }  // the animator's; none without one
};

}  // namespace Tambrel

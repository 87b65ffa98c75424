#include "game/level/modes/Confetti.h"

#include "engine/canvas/Canvas.h"
#include "game/GameManager.h"
#include "services/assets/CopyOfTemplate.h"
#include "services/assets/Paths.h"

namespace Tambrel {

void ShowConfetti() {
    CopyOfTemplate(Paths::Vfx::ConfettiTargets, &GameManager::Instance()->GuiRoot().Pose()).DestroyAfter(4);
}

}  // namespace Tambrel

/*
 * Hangs a copy of the confetti template under the GUI root and leaves its removal to
 * DestroyAfter(4).
 */
#include "game/flow/modes/Confetti.h"

#include "engine/canvas/Canvas.h"
#include "game/flow/GameManager.h"
#include "game/services/assets/CopyOfTemplate.h"
#include "game/services/assets/Paths.h"

namespace Tambrel {

void ShowConfetti() {
    CopyOfTemplate(Paths::Vfx::ConfettiTargets, &GameManager::Instance()->GuiRoot().Pose()).DestroyAfter(4);
}

}  // namespace Tambrel

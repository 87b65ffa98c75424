/*
 * Registers TargetHitCollider with the engine and holds nothing else.
 */
#include "game/meta/targets/TargetHitCollider.h"

namespace Tambrel {

ENGINE_REGISTER(TargetHitCollider);

}  // namespace Tambrel

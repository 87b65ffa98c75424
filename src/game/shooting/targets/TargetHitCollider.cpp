#include "game/shooting/targets/TargetHitCollider.h"

namespace Tambrel {

ENGINE_REGISTER(TargetHitCollider);

}  // namespace Tambrel

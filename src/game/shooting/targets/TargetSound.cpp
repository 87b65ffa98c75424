#include "game/shooting/targets/TargetSound.h"

using namespace Engine;

namespace Tambrel {

void TargetSound::Describe(Describer<TargetSound>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(TargetSound, targetSoundType);
}
ENGINE_REGISTER(TargetSound);

}  // namespace Tambrel

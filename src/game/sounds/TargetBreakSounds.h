#pragma once
#include "game/shooting/targets/TargetDef.h"

#include <string>

namespace Tambrel {

// One of the sounds that such targets break with, but neither of the last two that were heard.
std::string GetRandomAudioKey(TargetSoundType type);

}  // namespace Tambrel

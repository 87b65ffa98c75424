#include "game/level/modes/BossTitles.h"

#include "engine/core/Errors.h"

using namespace Engine;

namespace Tambrel {

std::string BossTitles::Get(TargetType boss) {
    switch (boss) {
        case TargetType::Boss_Phone: return "Phone";
        case TargetType::Boss_Diamond: return "Diamond";
        case TargetType::Boss_Safe: return "Safe";
        default: throw KeyMissing(NameOf(boss) + " is no boss.");
    }
}

}  // namespace Tambrel

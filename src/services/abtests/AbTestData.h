#pragma once
#include "framework/singletons/Singleton.h"
#include "services/abtests/ICustomAbTestData.h"

namespace Tambrel {

// The values that this player plays with.
//
// Read them from the one instance each time you need them: the A/B service fills it before the game starts.
struct AbTestData final : ICustomAbTestData, Singleton<AbTestData> {
    static void Describe(Engine::Describer<AbTestData>& type);
};

}  // namespace Tambrel

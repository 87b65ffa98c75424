#include "services/SceneRoots.h"

#include "engine/core/Run.h"

namespace Tambrel {

SceneRoots& SceneRoots::Instance() {
    static Engine::PerRun<SceneRoots> instance;
    return *instance;
}

}  // namespace Tambrel

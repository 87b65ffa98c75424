#include "services/SceneRoots.h"

#include "framework/singletons/PerRun.h"

namespace Tambrel {

SceneRoots& SceneRoots::Instance() {
    static PerRun<SceneRoots> instance;
    return *instance;
}

}  // namespace Tambrel

#include "framework/singletons/SingletonBehaviour.h"

#include "framework/diagnostics/CustomDebug.h"

using namespace Engine;

namespace Tambrel::Details {

SceneObject& CreateSingletonObject(const std::string& name) {
    CustomDebug::LogWarning("Create singleton : " + name);
    static PerRun<Ref<SceneObject>> root;
    if (!*root) *root = SceneObject::Find("AutoSingletons");
    if (!*root) {
        *root = &SceneObject::Create("AutoSingletons");
        (*root)->KeepAcrossScenes();
    }
    return SceneObject::Create(name, &(*root)->Pose());
}

void WarnOfSecondSingleton(const Component& second) {
    CustomDebug::LogWarning("There is more than one " + second.GetClass().Name() + "; the first one stays in charge.",
                            &second);
}

void WarnOfSecondDestroy(const Component& destroyed) {
    CustomDebug::LogWarning("More of " + destroyed.GetClass().Name() + " were destroyed than have woken.", &destroyed);
}

}  // namespace Tambrel::Details

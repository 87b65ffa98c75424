#include "ui/framework/ScreenBase.h"

#include "engine/core/Run.h"
#include "engine/scene/SceneObject.h"

using namespace Engine;

namespace Tambrel {

Event<ScreenType>& ScreenBase::OnShowScreen() {
    static PerRun<Event<Tambrel::ScreenType>> event;
    return *event;
}

Event<ScreenType>& ScreenBase::OnCloseScreen() {
    static PerRun<Event<Tambrel::ScreenType>> event;
    return *event;
}

void ScreenBase::Initialize(Tambrel::ScreenType newType) {
    type = newType;
    OnShowScreen().Raise(type);
}

void ScreenBase::Close() {
    OnCloseScreen().Raise(type);
    Owner().SetActive(false);  // what else happens in this frame is for the next screen
    Owner().Destroy();
}

}  // namespace Tambrel

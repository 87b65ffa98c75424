#include "desktop/plugins/SystemToast.h"

#include "desktop/plugins/SystemLayer.h"
#include "engine/loop/Time.h"
#include "engine/text/Label.h"

using namespace Engine;

namespace Desktop {

void SystemToast::Describe(Describer<SystemToast>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(SystemToast, label, seconds);
}
ENGINE_REGISTER(SystemToast);

void SystemToast::Show(const std::string& text) {
    if (SystemToast* last = SceneObject::FindFirst<SystemToast>()) last->Owner().DestroyNow();
    ShowOverGame<SystemToast>("Prefabs/Desktop/SystemToast").label->SetText(text);
}

void SystemToast::OnUpdate() {
    seconds -= Time::UnscaledDelta();
    if (seconds <= 0) Owner().Destroy();
}

}  // namespace Desktop

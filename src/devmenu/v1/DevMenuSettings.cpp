#include "devmenu/v1/DevMenuSettings.h"

#include "framework/singletons/PerRun.h"

using namespace Engine;

namespace DevMenu::V1 {

void DevMenuSettings::Describe(Describer<DevMenuSettings>& type) {
    type.Base<AssetSingleton>().Field("outlineColor", &DevMenuSettings::outlineColor);
    type.Field("outlineDistance", &DevMenuSettings::outlineDistance);
}
ENGINE_REGISTER(DevMenuSettings);

Event<>& DevMenuSettings::OnOutlineColorChanged() {
    static Tambrel::PerRun<Event<>> event;
    return *event;
}

}  // namespace DevMenu::V1

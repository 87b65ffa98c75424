/*
 * Describes the outline settings to the engine and keeps the event for a changed colour, which
 * carries no colour, so listeners must fetch it.
 */
#include "devmenu/v1/DevMenuSettings.h"

#include "engine/core/Run.h"

using namespace Engine;

namespace DevMenu::V1 {

void DevMenuSettings::Describe(Describer<DevMenuSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(DevMenuSettings, outlineColor, outlineDistance);
}
ENGINE_REGISTER(DevMenuSettings);

Event<>& DevMenuSettings::OnOutlineColorChanged() {
    static PerRun<Event<>> event;
    return *event;
}

}  // namespace DevMenu::V1

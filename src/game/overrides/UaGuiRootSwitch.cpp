#include "game/overrides/UaGuiRootSwitch.h"

#include "engine/scene/SceneObject.h"
#include "services/ServicesHub.h"
#include "services/overrides/IUaService.h"

using namespace Engine;

namespace Tambrel {

void UaGuiRootSwitch::Describe(Describer<UaGuiRootSwitch>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(UaGuiRootSwitch, guiRoot);
}
ENGINE_REGISTER(UaGuiRootSwitch);

void UaGuiRootSwitch::OnStart() {
    Ua::IGui& wishes = ServicesHub::Instance().UaService().Gui();
    updated = wishes.OnUpdated.Subscribe({this, &UaGuiRootSwitch::Show});
    Show(wishes);
}

void UaGuiRootSwitch::Show(Ua::IGui& wishes) { guiRoot->SetActive(wishes.IsGuiEnabled()); }

}  // namespace Tambrel

#include "ui/framework/buttons/BackgroundButton.h"

#include "engine/canvas/Button.h"

using namespace Engine;

namespace Tambrel {

void BackgroundButton::Describe(Describer<BackgroundButton>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(BackgroundButton, button);
}
ENGINE_REGISTER(BackgroundButton);

void BackgroundButton::Setup(Delegate<> onTap) { tap = button->Clicked.Subscribe(std::move(onTap)); }

}  // namespace Tambrel

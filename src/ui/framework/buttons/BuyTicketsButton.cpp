#include "ui/framework/buttons/BuyTicketsButton.h"

#include "engine/canvas/Button.h"
#include "engine/text/Label.h"

using namespace Engine;

namespace Tambrel {

void BuyTicketsButton::Describe(Describer<BuyTicketsButton>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(BuyTicketsButton, payButton, counterLabels, activeVisual, inactiveVisual);
}
ENGINE_REGISTER(BuyTicketsButton);

void BuyTicketsButton::AddListener(Delegate<> listener) { payButton->Clicked.Add(std::move(listener)); }
void BuyTicketsButton::RemoveListener(const Delegate<>& listener) { payButton->Clicked.Remove(listener); }

void BuyTicketsButton::SetCounter(const std::string& text) {
    for (const Ref<Label>& label : counterLabels) label->SetText(text);
}

void BuyTicketsButton::SetVisual(bool active) {
    activeVisual->SetActive(active);
    inactiveVisual->SetActive(!active);
}

}  // namespace Tambrel

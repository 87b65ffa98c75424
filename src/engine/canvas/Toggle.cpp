/*
 * Keeps switches, their signs and their groups in step. Enabled toggles stand in their group's
 * list and leave it when disabled, so Chosen and TurnOthersOff see only those. Taps and groups
 * both switch a toggle through SetOn.
 */
#include "engine/canvas/Toggle.h"

#include "engine/canvas/Listeners.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace Engine {

void Toggle::Describe(Describer<Toggle>& type) {
    type.Base<Control>();
    ENGINE_FIELDS(Toggle, isOn, onSign, offSign, group);
}
ENGINE_REGISTER(Toggle);

void ToggleGroup::Describe(Describer<ToggleGroup>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ToggleGroup, allowsNone);
}
ENGINE_REGISTER(ToggleGroup);

void Toggle::OnEnable() {
    if (ToggleGroup* found = group.Get()) found->toggles.push_back(this);
    ShowState();
}

void Toggle::OnDisable() {
    Control::OnDisable();
    if (ToggleGroup* found = group.Get()) std::erase(found->toggles, this);
}

void Toggle::SetGroup(const Ref<ToggleGroup>& newGroup) {
    // The old group has to be left before `group` changes, as it is found through that reference.
    if (ToggleGroup* old = group.Get()) std::erase(old->toggles, this);
    group = newGroup;
    ToggleGroup* joined = group.Get();
    // A toggle that isn't enabled only remembers the group; OnEnable puts it into the list later.
    if (!joined || !IsActiveAndEnabled()) return;
    joined->toggles.push_back(this);
    if (isOn) joined->TurnOthersOff(*this);
}

void Toggle::SetOn(bool on) {
    if (isOn == on) return;
    isOn = on;
    ShowState();
    // This can't go round in circles, since the others are switched off and only switching on
    // calls the group. Their Changed events come before this toggle's own.
    if (ToggleGroup* found = group.Get(); found && on) found->TurnOthersOff(*this);
    TellListeners(*this, Changed, on);
}

void Toggle::ShowState() {
    if (SceneObject* sign = onSign.Get()) sign->SetActive(isOn);
    if (SceneObject* sign = offSign.Get()) sign->SetActive(!isOn);
}

void Toggle::OnPointerClick(const PointerEvent&) {
    if (!IsInteractable()) return;
    if (const ToggleGroup* found = group.Get(); found && isOn && !found->allowsNone) return;
    SetOn(!isOn);
}

Toggle* ToggleGroup::Chosen() const {
    const auto chosen = std::ranges::find_if(toggles, &Toggle::IsOn);
    return chosen == toggles.end() ? nullptr : *chosen;
}

void ToggleGroup::TurnOthersOff(const Toggle& on) {
    // Walks over a copy, because SetOn runs listeners, and one that disables or regroups a toggle
    // changes the list.
    for (Toggle* toggle : std::vector(toggles)) {
        if (toggle != &on) toggle->SetOn(false);
    }
}

}  // namespace Engine

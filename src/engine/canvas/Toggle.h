#pragma once
#include "engine/canvas/Control.h"
#include "engine/core/Event.h"
#include "engine/core/Ref.h"

#include <vector>

namespace Engine {

class SceneObject;
class ToggleGroup;

// A switch that each tap turns on or off.
class Toggle final : public Control, public IPointerClick {
public:
    static void Describe(Describer<Toggle>& type);

    bool IsOn() const { return isOn; }
    void SetOn(bool on);
    Ref<SceneObject> onSign, offSign;  // shown while it is on, or off

    // One of a group is on at a time.
    Ref<ToggleGroup> Group() const { return group; }
    void SetGroup(const Ref<ToggleGroup>& newGroup);

    Event<bool> Changed;

private:
    friend class ToggleGroup;
    void OnPointerClick(const PointerEvent& event) override;
    void OnEnable() override;
    void OnDisable() override;
    void ShowState();

    Ref<ToggleGroup> group;
    bool isOn = false;
};

class ToggleGroup final : public Component {
public:
    static void Describe(Describer<ToggleGroup>& type);

    bool allowsNone = false;  // else a tap on the one that is on changes nothing

    Toggle* Chosen() const;

private:
    friend class Toggle;
    void TurnOthersOff(const Toggle& on);

    std::vector<Toggle*> toggles;
};

}  // namespace Engine

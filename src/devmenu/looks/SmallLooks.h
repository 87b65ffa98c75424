#pragma once
#include "engine/canvas/ColourPicker.h"
#include "engine/canvas/Control.h"
#include "engine/scene/Need.h"

// What makes the menus' templates show their state. None of it has a say in what a control does.

namespace DevMenu {

// Tints the graphic beside a control while that is pressed or switched off.
class PressTint final : public Engine::Component {
public:
    static void Describe(Engine::Describer<PressTint>& type);

private:
    void OnWake() override;
    void OnLateUpdate() override;

    Engine::Colour pressed, off;  // set in the template
    Engine::Colour normal;
    Engine::Ref<Engine::Control> control;
    Engine::Ref<Engine::Graphic> face;
};

// Gives the graphic beside it the colour that a picker holds.
class ColorSwatch final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ColorSwatch>& type);

private:
    void OnLateUpdate() override { Engine::Need<Engine::Graphic>(*this).colour = picker->Value(); }

    Engine::Ref<Engine::ColourPicker> picker;
};

// An arrow that points right while a part is folded away, and down while it is shown.
class FoldArrow final : public Engine::Component {
public:
    static void Describe(Engine::Describer<FoldArrow>& type);

private:
    void OnLateUpdate() override;

    Engine::Ref<Engine::SceneObject> part;  // set in the template
    bool pointsDown = false;
};

// Has another object active only while its own is: a closed menu needs no camera.
class ActiveTogether final : public Engine::Component {
public:
    static void Describe(Engine::Describer<ActiveTogether>& type);

private:
    void OnEnable() override { Switch(true); }
    void OnDisable() override { Switch(false); }
    void Switch(bool active);

    Engine::Ref<Engine::SceneObject> other;
};

}  // namespace DevMenu

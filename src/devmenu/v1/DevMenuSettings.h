#pragma once
#include "engine/core/Event.h"
#include "engine/maths/Colour.h"
#include "engine/maths/Vector.h"
#include "framework/singletons/AssetSingleton.h"

namespace DevMenu::V1 {

// How the first menu's outlined texts look.
class DevMenuSettings final : public Tambrel::AssetSingleton<DevMenuSettings> {
public:
    static void Describe(Engine::Describer<DevMenuSettings>& type);
    static Engine::Event<>& OnOutlineColorChanged();

    Engine::Colour outlineColor{255, 189, 0, 1};  // far beyond full brightness: the file has one from 0 to 1
    Engine::Vector2 outlineDistance{2, -3};

    void UpdateOutlineColor() { OnOutlineColorChanged().Raise(); }
};

}  // namespace DevMenu::V1

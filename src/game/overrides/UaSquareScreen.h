#pragma once
#include "engine/scene/Component.h"

namespace Tambrel {

namespace Ua {
class ICamera;
}

// Lets the camera beside it draw a square at the bottom of the screen while a developer wants that, for films.
class UaSquareCamera final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UaSquareCamera>& type) { type.Base<Component>(); }

    static void Setup();  // on the game's cameras

private:
    void OnEnable() override;
    void Fit(Ua::ICamera& wishes);
};

// Makes room on the canvas beside it for the whole height of a screen while the cameras draw a square.
class UaSquareCanvasScaler final : public Engine::Component {
public:
    static void Describe(Engine::Describer<UaSquareCanvasScaler>& type) { type.Base<Component>(); }

    static void Setup();  // on the canvases above the screens

private:
    void OnWake() override;
    void OnEnable() override;
    void OnDisable() override;
    void Fit(Ua::ICamera& wishes);

    float widthBackup = 0;
};

}  // namespace Tambrel

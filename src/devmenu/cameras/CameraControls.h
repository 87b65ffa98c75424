#pragma once
#include "engine/canvas/Button.h"
#include "engine/canvas/DropDown.h"
#include "engine/canvas/Slider.h"
#include "engine/core/Subscriptions.h"
#include "engine/drawing/Camera.h"
#include "engine/text/Label.h"

namespace DevMenu {

// Lists the scene's cameras, zooms and pushes the chosen one, and gives it a stored preset. The camera widgets of both
// menus are this.
class CameraControls {
public:
    static void Describe(Engine::Describer<CameraControls>& type);

protected:
    void InitControls();

private:
    void EnumerateCameras();
    void SelectCamera(int index);
    void ShowCameraControls(bool isShown);
    void ShowSizeAndDistance(Engine::Camera& camera);
    void RefreshPresets();
    void ApplyPreset();
    void OnSizeChanged(float size);
    void OnDistanceChanged(float distance);

    // Set in the template
    Engine::Ref<Engine::DropDown> cameraDropdown, presetsDropdown;
    Engine::Ref<Engine::Button> enumerateCamerasButton, applyPresetButton;
    Engine::Ref<Engine::Slider> cameraSizeSlider, cameraDistanceSlider;
    Engine::Ref<Engine::Label> cameraSizeLabel, cameraDistanceLabel;

    std::vector<Engine::Ref<Engine::Camera>> cameras;
    Engine::Ref<Engine::Camera> selectedCamera;
    Engine::Vector3 originalPosition{0};  // where the distance counts from
    Engine::Subscriptions listeners, savedPresets;
};

}  // namespace DevMenu

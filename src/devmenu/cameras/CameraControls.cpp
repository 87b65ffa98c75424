/*
 * Connects a template's dropdowns, sliders and buttons to the scene's cameras. InitControls
 * subscribes to the controls; EnumerateCameras then fills the list and selects the first camera,
 * and from there the sliders and the preset button work on selectedCamera. While that is null,
 * slider changes reach only the labels. Presets come from the shared storage, and the list is
 * refreshed when a listed camera's StaticCameraPresets saves one.
 */
#include "devmenu/cameras/CameraControls.h"

#include "devmenu/cameras/StaticCameraPresets.h"
#include "engine/text/Format.h"

using namespace Engine;

namespace DevMenu {

void CameraControls::Describe(Describer<CameraControls>& type) {
    using Self = CameraControls;
    ENGINE_FIELDS(Self, cameraDropdown, presetsDropdown, enumerateCamerasButton, applyPresetButton, cameraSizeSlider,
                  cameraDistanceSlider, cameraSizeLabel, cameraDistanceLabel);
}

void CameraControls::InitControls() {
    // Drops the subscriptions of an earlier call, so that a second one doesn't make each handler
    // run twice.
    listeners.End();
    listeners.Add(enumerateCamerasButton->Clicked, [this] { EnumerateCameras(); });
    listeners.Add(cameraDropdown->Changed, [this](int index) { SelectCamera(index); });
    listeners.Add(cameraSizeSlider->Changed, [this](float size) { OnSizeChanged(size); });
    listeners.Add(cameraDistanceSlider->Changed, [this](float distance) { OnDistanceChanged(distance); });
    listeners.Add(applyPresetButton->Clicked, [this] { ApplyPreset(); });
    RefreshPresets();
    // The camera's controls stay hidden until one is selected.
    ShowCameraControls(false);
}

void CameraControls::EnumerateCameras() {
    const std::vector<Camera*> all = Camera::All();
    // In the same order as the dropdown's names, since SelectCamera uses the dropdown's index
    // here.
    cameras.assign(all.begin(), all.end());
    cameraDropdown->Owner().SetActive(!all.empty());
    // The presets' subscriptions are rebuilt with each listing; otherwise they would pile up.
    savedPresets.End();
    if (all.empty()) return;
    std::vector<std::string> names;
    for (const Camera* camera : all) {
        names.push_back(camera->Name());
        if (auto* maker = camera->Get<StaticCameraPresets>()) {
            savedPresets.Add(maker->OnPresetSaved, [this] { RefreshPresets(); });
        }
    }
    cameraDropdown->SetOptions(std::move(names));
    cameraDropdown->SetValue(0);
    // Called outright, so the first camera is taken up whether or not the dropdown reports a
    // change.
    SelectCamera(0);
}

void CameraControls::SelectCamera(int index) {
    Camera* camera = index < std::ssize(cameras) ? cameras[static_cast<size_t>(index)].Get() : nullptr;
    selectedCamera = camera;
    ShowCameraControls(camera);
    if (!camera) return;
    ShowSizeAndDistance(*camera);
    RefreshPresets();
}

void CameraControls::ShowCameraControls(bool isShown) {
    const Component* const controls[] = {&*presetsDropdown,      &*applyPresetButton, &*cameraSizeSlider,
                                         &*cameraDistanceSlider, &*cameraSizeLabel,   &*cameraDistanceLabel};
    for (const Component* control : controls) control->Owner().SetActive(isShown);
}

void CameraControls::ShowSizeAndDistance(Camera& camera) {
    selectedCamera = nullptr;  // it is to stay as it is, even where a slider's range can't show that
    cameraSizeSlider->SetValue(SizeOf(camera));
    cameraDistanceSlider->SetValue(0);
    // Written after the sliders, whose handlers may have put their own value in the label. A field
    // of view of 100 reads "100.0" even on a slider that ends at 60.
    cameraSizeLabel->SetText(FormatNumber(SizeOf(camera), "F1"));
    cameraDistanceLabel->SetText("0");
    selectedCamera = &camera;
    // Distance 0 stands for where the camera is now.
    originalPosition = camera.Pose().Position();
}

void CameraControls::RefreshPresets() {
    std::vector<std::string> names;
    for (const CameraPreset& preset : StaticCameraPresetsStorage::Instance().CameraPresets()) {
        // An unnamed preset is called by its place: the third in the list becomes "Preset #3".
        names.push_back(preset.alias.empty() ? Format("Preset #{0}", names.size() + 1) : preset.alias);
    }
    // Both a camera and a preset are needed, so this runs again whenever either may have changed.
    const bool canApply = selectedCamera && !names.empty();
    presetsDropdown->Owner().SetActive(canApply);
    applyPresetButton->Owner().SetActive(canApply);
    if (!names.empty()) presetsDropdown->SetOptions(std::move(names));
}

void CameraControls::ApplyPreset() {
    const std::vector<CameraPreset>& presets = StaticCameraPresetsStorage::Instance().CameraPresets();
    // A negative value becomes a huge one here, and the check against the size below turns it
    // away.
    const auto selectedPreset = static_cast<size_t>(presetsDropdown->Value());
    if (!selectedCamera || selectedPreset >= presets.size()) return;
    presets[selectedPreset].ApplyTo(*selectedCamera);
}

void CameraControls::OnSizeChanged(float size) {
    cameraSizeLabel->SetText(FormatNumber(size, "F1"));
    if (selectedCamera) SetSize(*selectedCamera, size);
}

void CameraControls::OnDistanceChanged(float distance) {
    cameraDistanceLabel->SetText(FormatNumber(distance, "F1"));
    if (!selectedCamera) return;
    Transform& pose = selectedCamera->Pose();
    // Counted from the original position, not from the present one: 3 and then 5 leaves the camera
    // 5 ahead, not 8.
    pose.SetPosition(originalPosition + pose.Forward() * distance);
}

}  // namespace DevMenu

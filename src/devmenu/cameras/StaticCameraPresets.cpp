/*
 * Captures a camera's pose and size as a named preset, keeps the presets in a shared settings
 * asset, and puts them back on a camera. Save reads the camera on its own object, names the
 * preset, appends it and then tells its listeners. SizeOf and SetSize hide which of a camera's two
 * size values is in use.
 */
#include "devmenu/cameras/StaticCameraPresets.h"

#include "engine/resources/Resources.h"
#include "engine/text/Format.h"

using namespace Engine;

namespace DevMenu {

void CameraPreset::Describe(Describer<CameraPreset>& type) {
    ENGINE_FIELDS(CameraPreset, position, rotation, isOrthographic, cameraSize, alias);
}

CameraPreset CameraPreset::Of(const Camera& camera) {
    // The alias is left empty for the caller to fill in.
    return {camera.Pose().Position(), camera.Pose().Angles(), camera.isOrthographic, SizeOf(camera), {}};
}

void CameraPreset::ApplyTo(Camera& camera) const {
    // Before SetSize, which goes by this flag: the other way round, an orthographic size could
    // land in the field of view.
    camera.isOrthographic = isOrthographic;
    SetSize(camera, cameraSize);
    camera.Pose().SetPosition(position);
    camera.Pose().SetAngles(rotation);
}

float SizeOf(const Camera& camera) { return camera.isOrthographic ? camera.orthographicSize : camera.fieldOfView; }
void SetSize(Camera& camera, float size) {
    (camera.isOrthographic ? camera.orthographicSize : camera.fieldOfView) = size;
}

void StaticCameraPresetsStorage::Describe(Describer<StaticCameraPresetsStorage>& type) {
    type.Base<DataAsset>();
    ENGINE_FIELDS(StaticCameraPresetsStorage, cameraPresets);
}
ENGINE_REGISTER(StaticCameraPresetsStorage);

StaticCameraPresetsStorage& StaticCameraPresetsStorage::Instance() {
    return *Resources::LoadSettings<StaticCameraPresetsStorage>();
}

void StaticCameraPresets::Describe(Describer<StaticCameraPresets>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(StaticCameraPresets, aliasEditor, save);
    type.Method("Save", &StaticCameraPresets::Save);
}
ENGINE_REGISTER(StaticCameraPresets);

void StaticCameraPresets::Save() {
    const auto* camera = Get<Camera>();
    if (!camera) throw InvalidOperation("There is no camera to make a preset of.");
    CameraPreset preset = CameraPreset::Of(*camera);
    // Named before it is appended, or it would clash with itself.
    preset.alias = MakeUniqueNonEmptyAlias(aliasEditor);
    StaticCameraPresetsStorage::Instance().CameraPresets().push_back(std::move(preset));
    // After the append, since listeners read the list anew.
    OnPresetSaved.Raise();
}

// Goes through the stored presets once, moving on to the next number at each clash. With "Top" and
// "Top 1" stored in that order, "Top" becomes "Top 1" and then "Top 2".
std::string StaticCameraPresets::MakeUniqueNonEmptyAlias(const std::string& alias) {
    if (alias.empty()) return alias;
    std::string candidate = alias;
    for (const CameraPreset& preset : StaticCameraPresetsStorage::Instance().CameraPresets()) {
        if (preset.alias != candidate) continue;
        const char last = candidate.back();
        // Counts on from the last digit, but always after the alias as given: a taken "Cam5"
        // becomes "Cam5 6".
        candidate = Format("{0} {1}", alias, last >= '0' && last <= '9' ? last - '0' + 1 : 1);
    }
    return candidate;
}

}  // namespace DevMenu

#pragma once
#include "engine/core/Event.h"
#include "engine/drawing/Camera.h"
#include "engine/resources/Asset.h"

namespace DevMenu {

// Where a camera stood, and how much it saw.
struct CameraPreset {
    static void Describe(Engine::Describer<CameraPreset>& type);
    static CameraPreset Of(const Engine::Camera& camera);
    void ApplyTo(Engine::Camera& camera) const;

    Engine::Vector3 position{0}, rotation{0};  // in the world; degrees
    bool isOrthographic = false;
    float cameraSize = 0;
    std::string alias;
};

// Its orthographic size, or else its field of view.
float SizeOf(const Engine::Camera& camera);
void SetSize(Engine::Camera& camera, float size);

// content/StaticCameraPresetsStorage.yaml; empty without that file.
class StaticCameraPresetsStorage final : public Engine::DataAsset {
public:
    static void Describe(Engine::Describer<StaticCameraPresetsStorage>& type);
    static StaticCameraPresetsStorage& Instance();

    std::vector<CameraPreset>& CameraPresets() { return cameraPresets; }

private:
    std::vector<CameraPreset> cameraPresets;
};

// Makes presets of the camera beside it.
class StaticCameraPresets final : public Engine::Component {
public:
    static void Describe(Engine::Describer<StaticCameraPresets>& type);

    std::string aliasEditor;    // what the next preset is to be called
    std::string save = "Save";  // what a tool calls its button for Save
    Engine::Event<> OnPresetSaved;

    void Save();
    static std::string MakeUniqueNonEmptyAlias(const std::string& alias);  // "Top", "Top 1", "Top 2"; empty stays empty
};

}  // namespace DevMenu

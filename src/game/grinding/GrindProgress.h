#pragma once
#include "engine/scene/Component.h"

#include <algorithm>

namespace Engine {
class MeshHolder;
class SceneObject;
}  // namespace Engine

namespace Tambrel {

class IGameEventService;
class IVolumeToSaveProvider;

// Measures how well the toy is ground, by what is gone of its two parts.
class GrindProgress final : public Engine::Component {
public:
    static void Describe(Engine::Describer<GrindProgress>& type);

    void Initialize(const Engine::MeshHolder& toCut, const Engine::MeshHolder& toSave, float newVolumeToCut);
    void SetVolumeToSaveProvider(std::shared_ptr<const IVolumeToSaveProvider> provider) {
        volumeToSaveProvider = std::move(provider);
    }

    void Measure();  // takes in what was cut since the last time; happens by itself in each frame

    // Both from 0 to 1. What is lost of the part to save takes away from the other.
    float CorrectProgress() const { return std::min(correctProgressRaw, 1 - incorrectProgress); }
    float IncorrectProgress() const { return incorrectProgress; }
    float TotalProgress() const { return CorrectProgress() + IncorrectProgress(); }

    // Lets a mesh be ground along with the toy, only to be measured: what cuts lay open of it is not drawn.
    static void PrepareProgressMeshObject(Engine::SceneObject& meshObject, Engine::Transform& moveParent);

private:
    void OnWake() override;
    void OnUpdate() override { Measure(); }

    IGameEventService* events = nullptr;
    Engine::Ref<const Engine::MeshHolder> meshToCut, meshToSave;
    float volumeToCut = 1;
    std::shared_ptr<const IVolumeToSaveProvider> volumeToSaveProvider;
    float volumeCutNow = 0, volumeSafeNow = 0;  // as last measured
    float volumeSafeCut = 0;                    // lost since the start
    float correctProgressRaw = 0;
    float incorrectProgress = 0;
};

}  // namespace Tambrel

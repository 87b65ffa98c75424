#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/sound/SoundClip.h"
#include "framework/singletons/AssetSingleton.h"

#include <limits>
#include <map>

namespace Tambrel::Obsolete {

class XqSoundsSettings final : public AssetSingleton<XqSoundsSettings> {
public:
    static void Describe(Engine::Describer<XqSoundsSettings>& type);

    float MaxBufferSize() const { return maxBufferSize; }          // megabytes
    float ClipsSizeToUnload() const { return clipsSizeToUnload; }  // megabytes
    float DelayToUnloadClip() const { return delayToUnloadClip; }  // seconds from one to the next

private:
    float maxBufferSize = 10, clipsSizeToUnload = 5, delayToUnloadClip = 0.5f;
};

// Loads clips from the streaming assets and keeps them. When they take too much, it lets go of some that aren't
// playing.
class StreamingAudioBuffer final : public Engine::Component {
public:
    using OnFinish = Engine::Delegate<std::shared_ptr<Engine::SoundClip>>;  // null when there is no such sound

    static constexpr const char* STREAMING_ASSETS_FOLDER = "StreamingAssets";
    static constexpr float MB_MULTIPLIER = 9.7e-07f;

    struct BufferItem {
        void UpdateLastLoadTime();

        std::shared_ptr<Engine::SoundClip> Clip;
        float MemorySize = 0;  // megabytes
        float LastLoadTime = std::numeric_limits<float>::max();
    };

    static void Describe(Engine::Describer<StreamingAudioBuffer>& type) { type.Base<Component>(); }

    // Calls back at once for a clip that it has. Whatever `isStreaming` says, the engine unpacks long clips piece by
    // piece.
    void LoadClip(const std::string& clipName, const std::string& clipPath, bool isStreaming, OnFinish onFinish);
    void UnloadClip(const std::string& audioClipNameToUnload, float time);
    void UnloadAssets();

    bool IsBufferUnloadingAssets() const { return isBufferUnloadingAssets; }
    void SetIsBufferUnloadingAssets(bool unloads) {
        if (unloads) UnloadAssets();
    }

private:
    Engine::Routine Load(std::string clipName, std::string clipPath);
    void OnDisable() override;

    std::map<std::string, BufferItem> cachedClips;
    std::map<std::string, std::vector<OnFinish>> loadingClips;  // with all who wait for them
    float currentBufferSize = 0;                                // megabytes
    bool isBufferUnloadingAssets = false;
};

}  // namespace Tambrel::Obsolete

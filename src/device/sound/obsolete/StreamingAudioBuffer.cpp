#include "device/sound/obsolete/StreamingAudioBuffer.h"

#include "device/sound/obsolete/SoundsManager.h"
#include "engine/loop/Routine.h"
#include "engine/loop/Time.h"
#include "engine/tasks/Timers.h"
#include "engine/web/WebRequest.h"
#include "framework/utilities/PathUtils.h"

using namespace Engine;

namespace Tambrel::Obsolete {

void XqSoundsSettings::Describe(Describer<XqSoundsSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(XqSoundsSettings, maxBufferSize, clipsSizeToUnload, delayToUnloadClip);
}
ENGINE_REGISTER(XqSoundsSettings);
ENGINE_REGISTER(StreamingAudioBuffer);

void StreamingAudioBuffer::BufferItem::UpdateLastLoadTime() { LastLoadTime = static_cast<float>(Time::SinceLaunch()); }

void StreamingAudioBuffer::LoadClip(const std::string& clipName, const std::string& clipPath, bool, OnFinish onFinish) {
    if (const auto cached = cachedClips.find(clipName); cached != cachedClips.end()) {
        cached->second.UpdateLastLoadTime();
        return onFinish(cached->second.Clip);
    }
    const bool isLoading = loadingClips.contains(clipName);
    loadingClips[clipName].push_back(std::move(onFinish));
    if (!isLoading) StartRoutine(Load(clipName, clipPath));
}

Routine StreamingAudioBuffer::Load(std::string clipName, std::string clipPath) {
    const std::string_view folder = STREAMING_ASSETS_FOLDER;
    if (const size_t start = clipPath.find(folder); start != std::string::npos)
        clipPath.erase(0, start + folder.size());
    WebRequest request = WebRequest::Get(PathUtils::AppendWwwFilePrefix(PathUtils::GetDataRoot()) + "/" + clipPath);
    co_await request.Send();

    const std::string& bytes = request.Body();
    const std::shared_ptr<SoundClip> clip =
        bytes.empty() ? nullptr : SoundClip::FromFileBytes({bytes.begin(), bytes.end()});
    if (clip) {
        clip->SetName(clipName);
        const float size = static_cast<float>(bytes.size()) * MB_MULTIPLIER;
        cachedClips[clipName] = {clip, size};
        currentBufferSize += size;
    }
    const auto waiting = loadingClips.extract(clipName);
    for (const OnFinish& onFinish : waiting.mapped()) onFinish(clip);
    if (currentBufferSize > XqSoundsSettings::Instance().MaxBufferSize()) UnloadAssets();
}

// Nobody must queue up behind a load that ended with the object's routines.
void StreamingAudioBuffer::OnDisable() {
    StopAllRoutines();
    loadingClips.clear();
}

void StreamingAudioBuffer::UnloadClip(const std::string& audioClipNameToUnload, float time) {
    const auto cached = cachedClips.extract(audioClipNameToUnload);
    if (!cached) return;
    currentBufferSize -= cached.mapped().MemorySize;
    if (time > 0) Timers::AddOnMainThread(time, [heldUntilThen = cached.mapped().Clip] {});
}

void StreamingAudioBuffer::UnloadAssets() {
    if (std::exchange(isBufferUnloadingAssets, true)) return;
    const std::vector<std::string> inUse = SoundsManager::GetUsedAudioClipNames();
    std::vector<std::string> free;
    for (const auto& [name, item] : cachedClips) {
        if (!std::ranges::count(inUse, name)) free.push_back(name);
    }
    std::ranges::stable_sort(free, {}, [this](const std::string& name) { return cachedClips.at(name).LastLoadTime; });

    const XqSoundsSettings& settings = XqSoundsSettings::Instance();
    float unloaded = 0, delay = 0;
    for (const std::string& name : free) {
        unloaded += cachedClips.at(name).MemorySize;
        UnloadClip(name, delay);
        delay += settings.DelayToUnloadClip();
        if (unloaded > settings.ClipsSizeToUnload()) break;
    }
    isBufferUnloadingAssets = false;
}

}  // namespace Tambrel::Obsolete

#pragma once
#include "engine/scene/Component.h"

namespace Engine {
class AspectFitter;
class RawImage;
class VideoPlayer;
}  // namespace Engine

namespace CrossPromo {

// Plays an ad's video into the raw image on its object, as large as fits into the parent.
class AdVideoPlayer final : public Engine::Component {
public:
    static void Describe(Engine::Describer<AdVideoPlayer>& type);

    Engine::Event<AdVideoPlayer&> LoopPointReached, PrepareCompleted;
    Engine::Event<AdVideoPlayer&, const std::string&> ErrorReceived;  // it has stopped then
    Engine::Event<> VideoPlayStarted, VideoPlayPaused, VideoPlayStopped;

    void SetSilent(bool isSilent);
    void OpenUrl(const std::string& url);
    void Play();  // as soon as the video is prepared; from its start after `Stop`
    void Pause();
    void Stop();

    bool IsPlaying() const;
    bool IsReady() const;
    bool IsWatched() const { return isWatched; }  // to its end, since the last `Play`
    float Time() const;                           // seconds
    float Progress() const;                       // 0 to 1

private:
    void OnEnable() override;
    void OnDestroy() override;

    void OnVideoPrepareCompleted();
    void OnErrorReceived(const std::string& message);
    void OnLoopPointReached();

    Engine::VideoPlayer& Player() const;
    Engine::RawImage& Output() const;
    Engine::AspectFitter& Fitter() const;

    // Those that the template doesn't name are looked for on this object.
    Engine::Ref<Engine::VideoPlayer> videoPlayer;
    Engine::Ref<Engine::RawImage> outputImage;
    Engine::Ref<Engine::AspectFitter> aspectRatioFitter;

    bool isOpen = false;
    bool isPlayInvoked = false;
    bool isWatched = false;
};

}  // namespace CrossPromo

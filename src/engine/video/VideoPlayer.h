#pragma once
#include "engine/core/Event.h"
#include "engine/scene/Component.h"
#include "engine/tasks/Cancellation.h"
#include "engine/tasks/Task.h"

#include <optional>

namespace Engine {

class Picture;
class SoundSource;
class VideoFile;
struct VideoFrame;

// Plays a video file into a picture, which an image may show:
//
//     player.url = file;
//     prepared = player.Prepared.Subscribe([&] { image.SetTexture(player.Texture()); player.Play(); });
//     player.Prepare();
//
// Workers unpack the frames, and the frame loop's real time says which one is due. With a window, a frame that comes
// late is left out. Without one the loop waits for it, so that a stepped run always shows the same.
class VideoPlayer final : public Component {
public:
    static void Describe(Describer<VideoPlayer>& type);

    std::string url;  // a file's path, or its "file://" address
    bool loop = false;
    Ref<SoundSource> soundSource;  // plays the sound track; without one the video is silent

    // They come in a later frame, while it is enabled. After an error it is stopped.
    Event<> Prepared;
    Event<const std::string&> ErrorReceived;
    Event<> LoopPointReached;  // at each end; the last frame is still to be seen

    void Prepare();  // lets go of what it had
    void Play();     // on from where it is; prepares first when nobody did
    void Pause();    // so does disabling it
    void Stop();     // lets go of the video

    bool IsPrepared() const { return video != nullptr; }
    bool IsPlaying() const { return IsPrepared() && wantsToPlay; }

    // All 0, or null, until it is prepared.
    double Time() const { return seconds; }
    int64_t Frame() const;
    int64_t FrameCount() const;
    int Width() const;
    int Height() const;
    const std::shared_ptr<Picture>& Texture() const { return texture; }

private:
    struct Opened;

    void OnUpdate() override;
    void OnDisable() override { Pause(); }
    void OnDestroy() override { Stop(); }

    void FinishPreparing();
    bool ShowFramesThatAreDue();  // true at the end
    void ReadAhead();
    void StartSound();

    CancellationSource stopping;  // the game waits for its workers before it closes
    std::optional<Task<std::shared_ptr<Opened>>> opening;
    std::shared_ptr<VideoFile> video;
    std::shared_ptr<Picture> texture;
    // Two frames take turns, so nothing is allocated: while one waits for its time, a worker fills the other.
    std::shared_ptr<VideoFrame> waiting, spare;
    bool isWaitingFilled = false;
    std::optional<Task<std::string>> reading;  // gives what went wrong
    double seconds = 0, shownSeconds = 0;
    bool wantsToPlay = false;
};

}  // namespace Engine

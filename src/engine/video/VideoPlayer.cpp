/*
 * Plays a video by passing work between the frame loop and workers. Prepare has a worker open the
 * file and read the first frame and the sound, and OnUpdate takes the result over in
 * FinishPreparing. From then on each update while playing adds real time to the clock and streams
 * the frames that are due, while ReadAhead has a worker fill the next. A read starts only after
 * the one before has been taken, so a single worker uses the file at a time.
 */
#include "engine/video/VideoPlayer.h"

#include "engine/core/Run.h"
#include "engine/drawing/Picture.h"
#include "engine/loop/Time.h"
#include "engine/sound/SoundSource.h"
#include "engine/tasks/Waiting.h"
#include "engine/tasks/Workers.h"
#include "engine/video/VideoFile.h"
#include "engine/web/WebAddress.h"

#include <cmath>

namespace Engine {

// Errors travel as texts: nobody looks at the task of a video that was stopped meanwhile.
struct VideoPlayer::Opened {
    std::string error;
    std::shared_ptr<VideoFile> video;
    VideoFrame first;
    std::optional<SoundSamples> sound;
};

static bool WaitsForVideoWorkers() { return !Run::Settings()->hasWindow; }

void VideoPlayer::Describe(Describer<VideoPlayer>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(VideoPlayer, url, loop, soundSource);
}
ENGINE_REGISTER(VideoPlayer);

void VideoPlayer::Prepare() {
    Stop();
    // Stop has cancelled the old source, and the new work needs a signal that isn't cancelled.
    stopping = {};
    opening = RunOnWorker(
        [file = LocalFileOf(url).value_or(url), wantsSound = bool(soundSource), signal = stopping.Signal()] {
            auto opened = std::make_shared<Opened>();
            try {
                opened->video = std::make_shared<VideoFile>(file, signal);
                // Reading a frame here makes a file that opens but can't be decoded fail before
                // Prepared, and gives the texture its first picture.
                opened->video->Read(opened->first, 0);
                if (opened->first.isEnd) throw FormatError("The video has no frames.");
                if (wantsSound) opened->sound = opened->video->ReadSound();
            } catch (...) {
                opened->error = MessageOf(std::current_exception());
            }
            return opened;
        });
}

void VideoPlayer::Play() {
    // This must come before wantsToPlay is set, because Prepare calls Stop, which clears it.
    if (!video && !opening) Prepare();
    // Playing twice doesn't start the sound again. If the video isn't ready yet, FinishPreparing
    // starts it.
    if (!std::exchange(wantsToPlay, true) && video) StartSound();
}

void VideoPlayer::Pause() {
    wantsToPlay = false;
    if (soundSource) soundSource->Pause();
}

void VideoPlayer::Stop() {
    stopping.Cancel();
    if (soundSource) {
        soundSource->Stop();
        soundSource->clip = nullptr;
    }
    // Closing takes its time as well.
    if (video) Workers::Run([closing = std::move(video), one = std::move(waiting), other = std::move(spare)] {});
    // A worker that is still reading shares the file and its frame, so they live until it is done,
    // though nobody takes its result.
    opening.reset();
    reading.reset();
    texture.reset();
    seconds = shownSeconds = 0;
    wantsToPlay = isWaitingFilled = false;
}

int64_t VideoPlayer::Frame() const { return video ? std::llround(shownSeconds * video->FramesPerSecond()) : 0; }
int64_t VideoPlayer::FrameCount() const { return video ? video->FrameCount() : 0; }
int VideoPlayer::Width() const { return video ? video->Width() : 0; }
int VideoPlayer::Height() const { return video ? video->Height() : 0; }

void VideoPlayer::OnUpdate() {
    if (opening && (opening->IsOver() || WaitsForVideoWorkers())) return FinishPreparing();
    if (!IsPlaying()) return;

    seconds += Engine::Time::UnscaledDelta();
    if (!ShowFramesThatAreDue()) return;
    // What the clock ran past the end is dropped. shownSeconds stays, as the last frame is still
    // on show.
    seconds = 0;
    if (loop) StartSound();
    else Pause();
    // Raised last, so that a listener may stop or prepare the player without anything here undoing
    // it.
    LoopPointReached.Raise();
}

void VideoPlayer::FinishPreparing() {
    const std::shared_ptr<Opened> opened = std::exchange(opening, std::nullopt)->Get();
    if (!opened->error.empty()) {
        // Stopping comes before the event, so that a listener can prepare another video at once.
        Stop();
        return ErrorReceived.Raise(opened->error);
    }
    video = opened->video;
    waiting = std::make_shared<VideoFrame>();
    spare = std::make_shared<VideoFrame>();
    texture = std::make_shared<Picture>(Width(), Height(), opened->first.rgba);
    texture->Stream(opened->first.rgba);
    // The first frame's buffer is moved only after the texture has taken its pixels, and is then
    // filled again by ReadAhead.
    spare->rgba = std::move(opened->first.rgba);
    if (soundSource && opened->sound) soundSource->clip = std::make_shared<SoundClip>(std::move(*opened->sound));
    ReadAhead();
    if (wantsToPlay) StartSound();
    Prepared.Raise();
}

bool VideoPlayer::ShowFramesThatAreDue() {
    constexpr double rounding = 1e-4;  // two sixtieths of a second must be a thirtieth
    while (true) {
        if (!isWaitingFilled) {
            if (!reading->IsOver() && !WaitsForVideoWorkers()) return false;
            if (const std::string error = reading->Get(); !error.empty()) {
                Stop();
                ErrorReceived.Raise(error);
                return false;
            }
            // The swap must come before ReadAhead, which has the worker write into spare. The
            // frame just read is now the waiting one.
            std::swap(waiting, spare);
            isWaitingFilled = true;
            ReadAhead();
        }
        // With the clock at 0.05 and 30 frames a second, the frame of 0.033 is shown, and that of
        // 0.067 goes on waiting.
        if (waiting->seconds > seconds + rounding) return false;
        isWaitingFilled = false;
        // By now ReadAhead has already asked for the first frame of the next run, so a loop goes
        // on without opening the file here.
        if (waiting->isEnd) return true;
        texture->Stream(waiting->rgba);
        shownSeconds = waiting->seconds;
    }
}

void VideoPlayer::ReadAhead() {
    // The worker gets copies of the pointers and the clock, so it never touches the player, which
    // may be gone before it ends.
    reading = RunOnWorker([video = video, frame = spare, now = seconds]() -> std::string {
        try {
            video->Read(*frame, now);
            return {};
        } catch (...) {
            return MessageOf(std::current_exception());
        }
    });
}

void VideoPlayer::StartSound() {
    if (!soundSource) return;
    soundSource->Play();
    // Taken from the clock, so after a pause the sound goes on where the pictures are.
    soundSource->SetPosition(static_cast<float>(seconds));
}

}  // namespace Engine

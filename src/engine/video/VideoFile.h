#pragma once
#include "engine/sound/SoundClip.h"
#include "engine/tasks/Cancellation.h"

struct AVFrame;
struct SwsContext;

namespace Engine {

class VideoTrack;

struct VideoFrame {
    double seconds = 0;  // when it is due
    bool isEnd = false;  // no picture: the last one has had its time
    std::vector<uint8_t> rgba;
};

// A video frame by frame, upright and with square pixels. Everything here takes long: any worker may do it, but only
// one at a time. What is no video, or is damaged, is a FormatError.
class VideoFile {
public:
    VideoFile(std::string file, CancellationSignal signal);  // which cuts all its work short, with an error
    ~VideoFile();

    // These never change, and any thread may ask.
    int Width() const { return quarterTurns % 2 ? storedHeight : storedWidth; }
    int Height() const { return quarterTurns % 2 ? storedWidth : storedHeight; }
    double FramesPerSecond() const { return framesPerSecond; }
    int64_t FrameCount() const { return frameCount; }

    // The next frame that isn't over at this time. After the end it begins anew.
    void Read(VideoFrame& frame, double notOverAt);
    // All of it. None when there is none or it is damaged: the pictures are still worth seeing.
    std::optional<SoundSamples> ReadSound() const;

private:
    void Measure();
    void Convert(const AVFrame& packed, std::vector<uint8_t>& rgba);

    std::string file;
    CancellationSignal signal;
    std::unique_ptr<VideoTrack> pictures;  // null after the end
    SwsContext* converter = nullptr;
    std::vector<uint32_t> stored;  // one frame as the file has it: top row first, and perhaps on its side
    int storedWidth = 0, storedHeight = 0;
    int quarterTurns = 0;  // clockwise, to be upright
    double framesPerSecond = 0;
    int64_t frameCount = 0;
    std::optional<int64_t> firstStamp;
    double nextSeconds = 0;
};

}  // namespace Engine

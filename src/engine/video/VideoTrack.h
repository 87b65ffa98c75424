#pragma once
#include "engine/tasks/Cancellation.h"
#include "engine/video/VideoLibraries.h"

#include <memory>
#include <string>

namespace Engine {

// The pictures or the sound of a video file, unpacked one piece after the other. Damage is a FormatError.
// Once the signal has come, it gives up with an error at the next piece.
class VideoTrack {
public:
    // Null when the file has no track of this kind.
    static std::unique_ptr<VideoTrack> Open(const std::string& file, AVMediaType kind, CancellationSignal signal);
    ~VideoTrack();
    VideoTrack(const VideoTrack&) = delete;
    VideoTrack& operator=(const VideoTrack&) = delete;

    AVFormatContext& Container() const { return *container; }
    AVStream& Stream() const { return *stream; }

    AVFrame* Next();  // good until the next call; null at the end

    static int Checked(int result);  // of any call into the libraries

private:
    explicit VideoTrack(CancellationSignal signal) : signal(std::move(signal)) {}
    void OpenContainer(const std::string& file);
    void Feed();

    CancellationSignal signal;
    const VideoLibraries& av = VideoLibraries::Loaded();
    AVIOContext* bytes = nullptr;
    AVFormatContext* container = nullptr;
    AVStream* stream = nullptr;
    AVCodecContext* decoder = nullptr;
    AVPacket* packet = av.av_packet_alloc();
    AVFrame* frame = av.av_frame_alloc();
};

}  // namespace Engine

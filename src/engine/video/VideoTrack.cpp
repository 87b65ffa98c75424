/*
 * Unpacks a single stream of a file, pictures or sound. Open sets up the container, picks the
 * stream and starts its decoder. After that Next asks the decoder for frames, and calls Feed for
 * another packet whenever it has none ready.
 */
#include "engine/video/VideoTrack.h"

#include "engine/core/Errors.h"

namespace Engine {

int VideoTrack::Checked(int result) {
    if (result >= 0) return result;
    char why[AV_ERROR_MAX_STRING_SIZE] = {};
    VideoLibraries::Loaded().av_strerror(result, why, sizeof(why));
    throw FormatError(std::string("The video can't be read: ") + why);
}

std::unique_ptr<VideoTrack> VideoTrack::Open(const std::string& file, AVMediaType kind, CancellationSignal signal) {
    constexpr int64_t mostPixels = 4096 * 4096;

    signal.ThrowIfCancelled();
    // Owned from the start, so a throw further down releases whatever is open by then.
    std::unique_ptr<VideoTrack> track(new VideoTrack(std::move(signal)));
    const VideoLibraries& av = track->av;
    track->OpenContainer(file);
    const AVCodec* codec = nullptr;
    const int index = av.av_find_best_stream(track->container, kind, -1, -1, &codec, 0);
    // Tested before Checked, which would throw: a file without such a stream is no error here.
    if (index == AVERROR_STREAM_NOT_FOUND) return nullptr;
    track->stream = track->container->streams[Checked(index)];
    for (unsigned other = 0; other < track->container->nb_streams; ++other) {
        if (static_cast<int>(other) != index) track->container->streams[other]->discard = AVDISCARD_ALL;
    }

    track->decoder = av.avcodec_alloc_context3(codec);
    Checked(av.avcodec_parameters_to_context(track->decoder, track->stream->codecpar));
    track->decoder->max_pixels = mostPixels;
    track->decoder->pkt_timebase = track->stream->time_base;
    Checked(av.avcodec_open2(track->decoder, codec, nullptr));
    return track;
}

// Some formats are lists of other files and addresses. We open the one file ourselves, and allow no way to any other.
void VideoTrack::OpenContainer(const std::string& file) {
    // With the prefix, a colon in the file's name isn't read as the end of a protocol.
    Checked(av.avio_open(&bytes, ("file:" + file).c_str(), AVIO_FLAG_READ));
    container = av.avformat_alloc_context();
    container->pb = bytes;
    // Long calls of the library ask this, and break off when it isn't 0.
    container->interrupt_callback = {
        [](void* track) -> int { return static_cast<VideoTrack*>(track)->signal.IsCancelled(); }, this};
    AVDictionary* options = nullptr;
    av.av_dict_set(&options, "protocol_whitelist", "none", 0);
    const int result = av.avformat_open_input(&container, "", nullptr, &options);
    // Freed before the result is checked, as a throw would leak it.
    av.av_dict_free(&options);
    Checked(result);
    Checked(av.avformat_find_stream_info(container, nullptr));
}

// This also runs for a half-opened track, as these functions accept null. The container goes
// before the bytes it reads, which it doesn't close itself because they were given to it.
VideoTrack::~VideoTrack() {
    av.av_frame_free(&frame);
    av.av_packet_free(&packet);
    av.avcodec_free_context(&decoder);
    av.avformat_close_input(&container);
    av.avio_closep(&bytes);
}

// The frame belongs to the track and holds only until the next call.
AVFrame* VideoTrack::Next() {
    while (true) {
        signal.ThrowIfCancelled();
        const int result = av.avcodec_receive_frame(decoder, frame);
        if (result == AVERROR_EOF) return nullptr;
        if (result != AVERROR(EAGAIN)) return Checked(result), frame;
        Feed();
    }
}

void VideoTrack::Feed() {
    int result = av.av_read_frame(container, packet);
    if (result == AVERROR_EOF) {
        // After this, Next gets the remaining frames and then the end.
        result = av.avcodec_send_packet(decoder, nullptr);  // it hands out what it has held back
    } else if (result >= 0 && packet->stream_index == stream->index && packet->size > 0) {
        result = av.avcodec_send_packet(decoder, packet);
    }
    av.av_packet_unref(packet);
    Checked(result);
}

}  // namespace Engine

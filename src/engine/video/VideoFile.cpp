/*
 * Turns a video file into upright RGBA pictures with square pixels, and its sound into one block
 * of stereo samples. The constructor opens the picture track and measures it. Read then takes
 * decoded frames from the track, drops those whose time is over and hands the first other one to
 * Convert, which scales it, changes its colours and turns it. At the end Read closes the track,
 * and the call after that opens it anew. The converter, the row buffer and the running time are
 * kept between reads without a lock, so reads must not overlap.
 */
#include "engine/video/VideoFile.h"

#include "engine/video/VideoTrack.h"

#include <algorithm>
#include <cmath>
#include <cstring>

namespace Engine {

namespace {

constexpr int longestVideoSide = 4096;
constexpr int videoSoundFrequency = 44100;
// Both channels count: 44100 * 2 * 300 is 26,460,000 values. The limit is tested before a piece is
// added, so the last piece may reach past it.
constexpr size_t mostVideoSoundValues = size_t(videoSoundFrequency) * 2 * 300;  // five minutes; then it falls silent

std::unique_ptr<VideoTrack> OpenPictures(const std::string& file, const CancellationSignal& signal) {
    auto track = VideoTrack::Open(file, AVMEDIA_TYPE_VIDEO, signal);
    if (!track) throw FormatError("The file holds no video.");
    return track;
}

// The resampler is given no settings here: swr_convert_frame takes them from the first pair of
// frames.
SoundSamples ReadWholeSound(VideoTrack& track) {
    const VideoLibraries& av = VideoLibraries::Loaded();
    const auto freeResampler = [&](SwrContext* resampler) { av.swr_free(&resampler); };
    const auto freeFrame = [&](AVFrame* frame) { av.av_frame_free(&frame); };
    const std::unique_ptr<SwrContext, decltype(freeResampler)> resampler(av.swr_alloc(), freeResampler);

    SoundSamples sound{{}, 2, videoSoundFrequency};
    while (sound.values.size() < mostVideoSoundValues) {
        AVFrame* piece = track.Next();
        if (!piece) break;
        // Some files tell only how many channels there are. The resampler needs to know which is
        // which to mix them down to two.
        if (piece->ch_layout.order == AV_CHANNEL_ORDER_UNSPEC) {
            av.av_channel_layout_default(&piece->ch_layout, piece->ch_layout.nb_channels);
        }
        // A new frame for each piece, with no buffer of its own, so that the resampler allocates
        // one that is large enough.
        const std::unique_ptr<AVFrame, decltype(freeFrame)> plain(av.av_frame_alloc(), freeFrame);
        av.av_channel_layout_default(&plain->ch_layout, sound.channels);
        plain->sample_rate = sound.frequency;
        plain->format = AV_SAMPLE_FMT_S16;
        VideoTrack::Checked(av.swr_convert_frame(resampler.get(), plain.get(), piece));
        const auto* values = reinterpret_cast<const int16_t*>(plain->data[0]);
        // nb_samples counts per channel: 1024 of them are 2048 values in stereo.
        sound.values.insert(sound.values.end(), values, values + plain->nb_samples * sound.channels);
    }
    return sound;
}

}  // namespace

// The pictures are opened from the members, not from the moved parameters, so file and signal must
// stay declared before them.
VideoFile::VideoFile(std::string givenFile, CancellationSignal givenSignal)
    : file(std::move(givenFile)), signal(std::move(givenSignal)), pictures(OpenPictures(file, signal)) {
    Measure();
}

// The converter is null when no frame was ever converted, which sws_freeContext accepts.
VideoFile::~VideoFile() { VideoLibraries::Loaded().sws_freeContext(converter); }

void VideoFile::Measure() {
    const VideoLibraries& av = VideoLibraries::Loaded();
    AVFormatContext& container = pictures->Container();
    AVStream& stream = pictures->Stream();

    const AVRational pixelShape = av.av_guess_sample_aspect_ratio(&container, &stream, nullptr);
    // 720 stored columns with pixels of 16:15 become 768 square ones. A shape of 0 means unknown
    // and counts as square.
    const double width = stream.codecpar->width * (pixelShape.num > 0 ? av_q2d(pixelShape) : 1);
    storedHeight = stream.codecpar->height;
    if (std::min<double>(width, storedHeight) < 1 || std::max<double>(width, storedHeight) > longestVideoSide) {
        throw FormatError("The video has no size that could be shown.");
    }
    storedWidth = static_cast<int>(std::lround(width));

    // Phones film on their side and note how they were held.
    if (const uint8_t* matrix = av.av_stream_get_side_data(&stream, AV_PKT_DATA_DISPLAYMATRIX, nullptr)) {
        const double degrees = av.av_display_rotation_get(reinterpret_cast<const int32_t*>(matrix));
        // The angle counts anticlockwise, the turns clockwise: -90 gives 5 % 4 = 1, and 90 gives
        // 3. The 4 keeps the remainder from being negative. A matrix without a rotation gives NaN
        // and leaves the picture as it is.
        if (std::isfinite(degrees)) quarterTurns = static_cast<int>(std::lround(4 - degrees / 90) % 4);
    }

    const AVRational rate = av.av_guess_frame_rate(&container, &stream, nullptr);
    framesPerSecond = rate.num > 0 && rate.den > 0 ? std::clamp(av_q2d(rate), 1.0, 240.0) : 30;
    // The stream counts in its own time base, the container in millionths of a second. When
    // neither knows its length, the value is negative and the clamp makes the count 0.
    const double seconds = stream.duration > 0 ? static_cast<double>(stream.duration) * av_q2d(stream.time_base)
                                               : static_cast<double>(container.duration) / AV_TIME_BASE;
    frameCount = std::llround(std::clamp(seconds * framesPerSecond, 0.0, 1e9));
}

void VideoFile::Read(VideoFrame& frame, double notOverAt) {
    if (!pictures) {
        pictures = OpenPictures(file, signal);
        // The caller's time still belongs to the run that ended. If it were kept, the new run
        // would lose its frames up to that time.
        nextSeconds = notOverAt = 0;
    }
    while (const AVFrame* packed = pictures->Next()) {
        frame.seconds = nextSeconds;
        if (const int64_t stamp = packed->best_effort_timestamp; stamp != AV_NOPTS_VALUE) {
            // Times count from the first stamp, as files needn't start at 0. It is kept when the
            // file is opened again, so each run has the same times.
            if (!firstStamp) firstStamp = stamp;
            const double ticks = static_cast<double>(stamp) - static_cast<double>(*firstStamp);
            frame.seconds = ticks * av_q2d(pictures->Stream().time_base);
        }
        nextSeconds = frame.seconds + 1 / framesPerSecond;
        // At 30 frames a second, one due at 0.1 is over at 0.133, so it is skipped for 0.2. It had
        // to be decoded all the same, since later frames may build on it, but the conversion is
        // saved.
        if (nextSeconds < notOverAt) continue;
        frame.isEnd = false;
        return Convert(*packed, frame.rgba);
    }
    pictures.reset();
    // The end is due when the last frame has had its time, not when that frame begins. The pixels
    // in the frame are left as they were.
    frame.seconds = nextSeconds;
    frame.isEnd = true;
}

void VideoFile::Convert(const AVFrame& packed, std::vector<uint8_t>& rgba) {
    const VideoLibraries& av = VideoLibraries::Loaded();
    // It hands back the same converter while size and format stay the same. Otherwise it frees the
    // old one, so the member must take the result even when that is null.
    converter =
        av.sws_getCachedContext(converter, packed.width, packed.height, AVPixelFormat(packed.format), storedWidth,
                                storedHeight, AV_PIX_FMT_RGBA, SWS_BILINEAR, nullptr, nullptr, nullptr);
    if (!converter) throw FormatError("The video's pixels are of an unknown kind.");
    constexpr int unchanged = 1 << 16;  // of contrast and saturation
    const int* colours = av.sws_getCoefficients(packed.colorspace);
    const bool hasFullRange = packed.color_range == AVCOL_RANGE_JPEG;
    // Set for each frame, because the converter may be new and frames name their own colour space.
    // The output uses the full range from 0 to 255.
    av.sws_setColorspaceDetails(converter, colours, hasFullRange, colours, true, 0, unchanged, unchanged);

    // The converter works in wide steps, and writes beyond the end of rows that don't allow for that.
    const ptrdiff_t row = (storedWidth + 63) / 64 * 64;
    // A row is counted in pixels, rounded up to 64: 1080 become 1088. One more row gives room
    // behind the last one.
    stored.resize(static_cast<size_t>(row * (storedHeight + 1)));
    uint8_t* const planes[4] = {reinterpret_cast<uint8_t*>(stored.data())};
    const int strides[4] = {static_cast<int>(row * 4)};
    VideoTrack::Checked(av.sws_scale(converter, packed.data, packed.linesize, 0, packed.height, planes, strides));

    // Where the lower left corner of the upright picture lies, and the steps to the right and up from there.
    const ptrdiff_t right = storedWidth - 1, bottom = row * (storedHeight - 1);
    // One entry for each number of quarter turns. After one turn clockwise the stored lower right
    // corner is the lower left one, a step to the right goes up a stored row, and a step up goes
    // one stored pixel to the left.
    const struct {
        ptrdiff_t corner, across, up;
    } walks[] = {{bottom, 1, -row}, {bottom + right, -row, -1}, {right, -1, row}, {0, row, 1}};
    const auto [corner, across, up] = walks[quarterTurns];
    const int width = Width(), height = Height();
    rgba.resize(size_t(width) * size_t(height) * 4);
    for (int y = 0; y < height; ++y) {
        const uint32_t* from = stored.data() + corner + y * up;
        uint8_t* to = rgba.data() + size_t(y) * size_t(width) * 4;
        // Only an unturned picture has its rows in one piece. The others are gathered pixel by
        // pixel.
        if (across == 1) std::memcpy(to, from, size_t(width) * 4);
        else
            for (int x = 0; x < width; ++x) std::memcpy(to + x * 4, from + x * across, 4);
    }
}

std::optional<SoundSamples> VideoFile::ReadSound() const {
    try {
        // A track of its own, so that reading the sound doesn't move the place in the pictures.
        const auto track = VideoTrack::Open(file, AVMEDIA_TYPE_AUDIO, signal);
        if (!track) return std::nullopt;
        SoundSamples sound = ReadWholeSound(*track);
        if (!sound.values.empty()) return sound;
    } catch (const FormatError&) {
    }
    return std::nullopt;
}

}  // namespace Engine

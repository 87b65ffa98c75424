#pragma once

extern "C" {
#include <libavcodec/avcodec.h>
#include <libavformat/avformat.h>
#include <libavutil/display.h>
#include <libswresample/swresample.h>
#include <libswscale/swscale.h>
}

// clang-format off
#define ENGINE_VIDEO_FUNCTIONS(EACH)                                                                                  \
    EACH(av_log_set_level) EACH(av_strerror) EACH(av_dict_set) EACH(av_dict_free) EACH(av_display_rotation_get)       \
    EACH(av_frame_alloc) EACH(av_frame_free) EACH(av_packet_alloc) EACH(av_packet_free) EACH(av_packet_unref)         \
    EACH(av_channel_layout_default) EACH(avio_open) EACH(avio_closep)                                                 \
    EACH(avformat_alloc_context) EACH(avformat_open_input) EACH(avformat_find_stream_info) EACH(avformat_close_input) \
    EACH(av_find_best_stream) EACH(av_read_frame) EACH(av_guess_frame_rate) EACH(av_guess_sample_aspect_ratio)        \
    EACH(av_stream_get_side_data)                                                                                     \
    EACH(avcodec_alloc_context3) EACH(avcodec_parameters_to_context) EACH(avcodec_open2) EACH(avcodec_free_context)   \
    EACH(avcodec_send_packet) EACH(avcodec_receive_frame)                                                             \
    EACH(sws_getCachedContext) EACH(sws_getCoefficients) EACH(sws_setColorspaceDetails) EACH(sws_scale)               \
    EACH(sws_freeContext) EACH(swr_alloc) EACH(swr_convert_frame) EACH(swr_free)
// clang-format on

namespace Engine {

// The libraries that read videos. With all that they bring along they are more than a hundred files and would hold up
// every start, so they aren't linked: whoever first asks loads them.
struct VideoLibraries {
    static const VideoLibraries& Loaded();  // any thread; NotSupported where they aren't installed

#define ENGINE_VIDEO_POINTER(name) decltype(&::name) name = nullptr;
#pragma GCC diagnostic push
#pragma GCC diagnostic ignored "-Wdeprecated-declarations"  // newer ones would rather give side data another way
    ENGINE_VIDEO_FUNCTIONS(ENGINE_VIDEO_POINTER)
#pragma GCC diagnostic pop
#undef ENGINE_VIDEO_POINTER
};

}  // namespace Engine

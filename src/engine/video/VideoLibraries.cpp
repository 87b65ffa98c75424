/*
 * Opens the video libraries at run time and fills a table with their functions, which the other
 * video code calls through Loaded. A missing library or function throws NotSupported, so a table
 * that is handed out has no gaps.
 */
#include "engine/video/VideoLibraries.h"

#include "engine/core/Errors.h"

#include <dlfcn.h>

#include <vector>

namespace Engine {

static VideoLibraries LoadVideoLibraries() {
    // The versions whose headers we were built with. They bring the others, and stay to the end.
    std::vector<void*> libraries;
    for (const char* file : {"libavformat.so." AV_STRINGIFY(LIBAVFORMAT_VERSION_MAJOR),
                             "libswscale.so." AV_STRINGIFY(LIBSWSCALE_VERSION_MAJOR),
                             "libswresample.so." AV_STRINGIFY(LIBSWRESAMPLE_VERSION_MAJOR)}) {
        libraries.push_back(dlopen(file, RTLD_LAZY | RTLD_LOCAL));
        if (!libraries.back()) throw NotSupported(std::string("Videos can't be played here: ") + dlerror());
    }
    const auto find = [&](const char* name) {
        // dlsym also searches what a library depends on, so the functions of libavcodec and
        // libavutil are found through these three.
        for (void* library : libraries) {
            if (void* function = dlsym(library, name)) return function;
        }
        throw NotSupported(std::string("The video libraries have no ") + name + ".");
    };

    VideoLibraries loaded;
#define ENGINE_VIDEO_FIND(name) loaded.name = reinterpret_cast<decltype(loaded.name)>(find(#name));
    ENGINE_VIDEO_FUNCTIONS(ENGINE_VIDEO_FIND)
#undef ENGINE_VIDEO_FIND
    loaded.av_log_set_level(AV_LOG_QUIET);  // what matters comes back as an error
    return loaded;
}

const VideoLibraries& VideoLibraries::Loaded() {
    // Threads that ask meanwhile wait for the first. If loading throws, nothing is kept and the
    // next call tries again.
    static const VideoLibraries loaded = LoadVideoLibraries();
    return loaded;
}

}  // namespace Engine

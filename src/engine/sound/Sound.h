#pragma once
#include "engine/loop/Runtime.h"

namespace Engine {

// The loudspeaker: mixes all sources as the listener hears them.
class Sound {
public:
    static void Start(const RuntimeSettings& settings);
    static void Step();
    static void Stop();
};

}  // namespace Engine

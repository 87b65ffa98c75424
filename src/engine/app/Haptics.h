#pragma once
#include "engine/describe/Enumeration.h"

namespace Engine {

// What the phone lets the finger feel.
ENGINE_ENUM(HapticKind, int, Selection = 0, Success, Warning, Failure, Light, Medium, Heavy, None)

class Haptics {
public:
    static void Play(HapticKind kind);

    // How often a kind was played in this run. Without a motor each one is a line in the log.
    static int Count(HapticKind kind);
};

}  // namespace Engine

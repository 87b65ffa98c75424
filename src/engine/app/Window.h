#pragma once
#include "engine/loop/Runtime.h"

namespace Engine {

// The window on the desktop or the phone, and what the system tells the game through it.
class Window {
public:
    static void Open(const RuntimeSettings& settings);
    static bool PumpEvents();  // false once it was closed
    static void Close();
};

}  // namespace Engine

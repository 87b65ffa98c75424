#pragma once
#include "engine/loop/Runtime.h"

#include <string>

namespace Engine {

// Draws the scene as its cameras see it.
class Renderer {
public:
    static void Start(const RuntimeSettings& settings);
    static void Draw();
    static void SavePicture(const std::string& file);  // of the frame drawn last
    static void Stop();
};

}  // namespace Engine

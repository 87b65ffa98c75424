#pragma once
#include "engine/drawing/Picture.h"
#include "engine/maths/Curve.h"

namespace DevMenu::V1 {

class ShaderUtils {
public:
    // Column x has the gradient's colour at x / width.
    static std::shared_ptr<Engine::Picture> GenerateTextureFromGradient(const Engine::Gradient& gradient, int width,
                                                                        int height);
};

}  // namespace DevMenu::V1

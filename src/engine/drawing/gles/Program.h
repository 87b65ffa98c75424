#pragma once
#include "engine/drawing/Shader.h"
#include "engine/drawing/gles/Card.h"

#include <string>
#include <vector>

namespace Engine {

// One variant of a shader as the graphics card runs it.
struct Program {
    CardObject id{};
    struct Value {  // that materials set: its name begins with "_"
        std::string name;
        int place;
        int numbers;  // 0 for a picture
        int unit;     // of a picture
        Vector4 standard;
    };
    std::vector<Value> values;
    int receivesShadows = -1;  // the place of that switch

    // Which pictures stand in which unit for everyone; those of materials follow.
    static constexpr int shadowUnit = 0, shadowSpreadUnit = 1, depthUnit = 2, firstPictureUnit = 3;

    // `keywords` has a bit for each of the shader's, in its order.
    static const Program& Of(Shader& shader, uint32_t keywords);

    // Every variant, so that play never waits for one.
    static void PrepareAll(Shader& shader);
};

}  // namespace Engine

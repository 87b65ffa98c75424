#pragma once
#include "engine/maths/Vector.h"

#include <cstdint>
#include <memory>
#include <string>
#include <string_view>
#include <vector>

namespace Engine {

// What a file of content/Shaders says about itself, in lines of its own:
//
//     #pragma draws solid           or: transparent (over what is there, without depth), nothing
//     #pragma keywords A B          each set of them is a variant, compiled before the game plays
//     #pragma value _Color 1 1 1 1  for materials that don't set it
//
// Both stages stand in one file, in parts for VERTEX and FRAGMENT. `#include "light.glsl"` takes in another file.
// Colours that the shader puts out are multiplied with their opacity; opacity 0 adds light to what is there.
struct Shader {
    enum class Draws { Solid, Transparent, Nothing };

    std::string name;
    std::string source;
    Draws draws = Draws::Solid;
    std::vector<std::string> keywords;
    struct Value {
        std::string name;
        Vector4 value{0};
    };
    std::vector<Value> values;
    std::shared_ptr<void> programs;  // what the graphics card made of it

    // Throws when there is no such file.
    static Shader Read(std::string_view name);

    // The one with this name; for an unknown one a log line, and the shader "Toy" in its place.
    static Shader& Find(std::string_view name);
    static std::vector<Shader*> ReadAll();
    static void ForgetAll();
};

}  // namespace Engine

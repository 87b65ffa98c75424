#pragma once
#include <string>

namespace Engine {

class SceneObject;

// Which template file describes an object, so that an error can say where to look. Copies keep their original's.
class Origin {
public:
    // For an object that a file makes, or takes from another template and changes.
    static void Add(const SceneObject& object, const std::string& file);
    static void Inherit(const SceneObject& copy, const SceneObject& original);

    // "Prefabs/Level.yaml", or "Prefabs/Boss.yaml or Prefabs/Level.yaml". What code has made counts to the nearest
    // object above it that has a file; empty without one.
    static std::string Of(const SceneObject& object);
};

}  // namespace Engine

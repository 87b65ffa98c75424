#pragma once
#include "engine/scene/Transform.h"
#include "engine/tweens/Tween.h"

#include <vector>

namespace Kit {

// The scenery that a location has only while it is open: what hangs below its objects called "..._initial".
class InitialRoots {
public:
    void Collect(const Engine::SceneObject& location);  // and remembers where everything rests
    bool IsEmpty() const { return roots.empty(); }

    void SetActive(bool active);
    Engine::Sequence DropIn();  // the children of each root fall into place, one after the other
    void Rest();                // ends a drop at once

private:
    struct RestingChild {
        Engine::Ref<Engine::Transform> pose;
        Engine::Vector3 position, scale;
    };
    struct Root {
        Engine::Ref<Engine::Transform> pose;
        std::vector<RestingChild> children;
    };

    std::vector<Root> roots;
    Engine::Sequence drop;
};

// Whether the object's name ends so, in capitals or not.
bool NameEndsWith(const Engine::SceneObject& object, std::string_view ending);

}  // namespace Kit

#pragma once
#include "engine/canvas/PointerEvents.h"

#include <vector>

namespace Engine {

struct Touch;

// Follows each finger over the canvases and tells the components that it meets.
class Pointers {
public:
    void Follow(const std::vector<Touch>& touches);

private:
    struct Finger {
        PointerEvent event;
        Ref<SceneObject> up, click, drag;      // who is told of what comes
        std::vector<Ref<SceneObject>> inside;  // who is told when it slides off
        Vector2 lastDrag{0};
        bool isDragging = false;
    };

    static void Press(Finger& finger, const Touch& touch);
    static void Move(Finger& finger, const Vector2& position);
    static void Drag(Finger& finger);
    static void Lift(Finger& finger, bool isCancelled);

    std::vector<Finger> fingers;
};

}  // namespace Engine

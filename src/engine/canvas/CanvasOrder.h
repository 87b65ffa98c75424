#pragma once
#include "engine/canvas/Canvas.h"

#include <vector>

namespace Engine {

class Graphic;

// The graphics of some canvases in the order in which they are drawn, with what the objects above them do to them.
class CanvasOrder {
public:
    struct Item {
        Graphic* graphic;
        float alpha;
        bool catchesTouches;
        int clip;  // the innermost clip area's place in `Clips`, or -1
        int layer, order;
        size_t position;  // in the scene
    };
    struct Clip {
        RectTransform* area;
        int outer;
    };

    void Clear();
    void Add(Canvas& root);
    void Sort();

    const std::vector<Item>& Items() const { return items; }
    const std::vector<Clip>& Clips() const { return clips; }

private:
    void Walk(Transform& pose, Item from);

    std::vector<Item> items;
    std::vector<Clip> clips;
};

// Whether `a` comes before `b` when the scene is read from its first root down.
bool ComesBefore(const Transform& a, const Transform& b);

}  // namespace Engine

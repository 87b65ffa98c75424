#pragma once
#include "engine/canvas/PointerEvents.h"

namespace Engine {
class Canvas;
class HorizontalLayout;
}  // namespace Engine

namespace Kit {

class PaginationDots;

// A row of pages, each as large as the viewport. It follows the finger, and then slides to the next page or the last.
class HorizontalScroll final : public Engine::Component,
                               public Engine::IDragBegin,
                               public Engine::IDrag,
                               public Engine::IDragEnd {
public:
    static void Describe(Engine::Describer<HorizontalScroll>& type);

    void Initialize(int count);      // so many pages, the first in view
    void SetActiveIndex(int index);  // slides there, or to the nearest page that there is
    void DropPosition();             // to the first page at once

    // The pages, for the owner to fill; also the hidden ones that an earlier Initialize needed.
    const std::vector<Engine::Ref<Engine::Transform>>& Childs() const { return pool; }

    void OnDragBegin(const Engine::PointerEvent& event) override;
    void OnDrag(const Engine::PointerEvent& event) override;
    void OnDragEnd(const Engine::PointerEvent& event) override;

private:
    void OnUpdate() override;
    void OnDisable() override { isDragging = false; }  // the drag's end won't come

    float PageOffset() const;
    float DraggedBy(const Engine::PointerEvent& event);

    // Set in the template
    float dragThreshold = 0;   // canvas units, signed: a drag of less turns forward, one of more back
    float scrollSpeed = 4000;  // canvas units a second
    Engine::Ref<Engine::HorizontalLayout> viewport;  // its left padding is how far the row has moved
    Engine::Ref<Engine::Transform> contentTemplate;
    Engine::Ref<PaginationDots> paginationDots;

    Engine::Ref<Engine::Canvas> canvas;
    std::vector<Engine::Ref<Engine::Transform>> pool;
    int currentCount = 0, currentIndex = 0;
    bool isDragging = false;
    float dragStartX = 0;  // pixels
};

}  // namespace Kit

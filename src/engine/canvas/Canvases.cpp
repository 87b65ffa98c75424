/*
 * Decides what a camera draws of the canvases and which graphic lies under a pixel. Both start
 * from the enabled canvases: the outermost are put in scene order and flattened into one
 * CanvasOrder, which drawing reads from its start and touching from its end. Drawing and pointer
 * events first place the canvases and refresh their layouts, whereas Touched takes the rectangles
 * as they are. The order and the list of roots are shared memory, so each use refills them before
 * reading.
 */
#include "engine/canvas/Canvases.h"

#include "engine/app/Application.h"
#include "engine/canvas/CanvasOrder.h"
#include "engine/canvas/Graphic.h"
#include "engine/canvas/Layout.h"
#include "engine/canvas/Pointers.h"
#include "engine/core/Log.h"
#include "engine/drawing/Camera.h"
#include "engine/input/Input.h"

#include <algorithm>

namespace Engine {

namespace {

struct CanvasesState {
    std::vector<Canvas*> canvases;  // the enabled ones
    Pointers pointers;

    // Kept for their memory.
    std::vector<Canvas*> roots;
    CanvasOrder order;
};
CanvasesState theCanvases;

// The outermost canvases, as they come in the scene.
const std::vector<Canvas*>& FindRoots() {
    theCanvases.roots.clear();
    for (Canvas* canvas : theCanvases.canvases) {
        // Canvases inside others are left out, because the walk from their root reaches them;
        // listed here too, their graphics would be drawn twice.
        if (&canvas->Root() == canvas) theCanvases.roots.push_back(canvas);
    }
    std::ranges::sort(theCanvases.roots, [](Canvas* a, Canvas* b) { return ComesBefore(a->Pose(), b->Pose()); });
    return theCanvases.roots;
}

void Arrange(const std::vector<Canvas*>& roots) {
    for (Canvas* root : roots) {
        root->Place();
        LayoutPart::Refresh(root->Pose());
    }
}

// The part of the view that all clip areas leave: in shares, as SetClip wants it.
Vector4 VisiblePart(const Camera& camera, const std::vector<CanvasOrder::Clip>& clips, int clip) {
    // Starts with the whole view, which is also the answer for clip -1. Each area further out can
    // only shrink it: 0.2 to 0.8 inside 0.5 to 1 leaves 0.5 to 0.8.
    Rect visible{Vector2(0), Vector2(1)};
    for (; clip >= 0; clip = clips[static_cast<size_t>(clip)].outer) {
        const RectTransform& rect = *clips[static_cast<size_t>(clip)].area;
        const Rect area = rect.Area();
        const Vector2 a(camera.WorldToViewport(rect.PointToWorld({area.min, 0})));
        const Vector2 b(camera.WorldToViewport(rect.PointToWorld({area.max, 0})));
        // An area that is turned half round or mirrored swaps its corners on the screen, so the
        // smaller and larger values are picked anew.
        visible = visible.Shared({glm::min(a, b), glm::max(a, b)});
    }
    return {visible.min, visible.max};
}

// The ray must hit the innermost area and all those around it, each tested in its own space.
// Without a clip area the answer is true.
bool IsInside(const Ray& ray, const std::vector<CanvasOrder::Clip>& clips, int clip) {
    for (; clip >= 0; clip = clips[static_cast<size_t>(clip)].outer) {
        const RectTransform& rect = *clips[static_cast<size_t>(clip)].area;
        const auto point = Canvas::Meet(ray, rect);
        if (!point || !rect.Area().Contains(*point)) return false;
    }
    return true;
}

}  // namespace

void Canvases::Add(Canvas& canvas) { theCanvases.canvases.push_back(&canvas); }
void Canvases::Remove(Canvas& canvas) { std::erase(theCanvases.canvases, &canvas); }
void Canvases::Clear() { theCanvases = {}; }

void Canvases::RunPointerEvents() {
    Arrange(FindRoots());
    theCanvases.pointers.Follow(Input::Touches());
}

void Canvases::Draw(const Camera& camera, CanvasPainter& painter) {
    FindRoots();
    // This is the vector that FindRoots has just filled, so the canvases of other cameras are
    // missing from it until the next call.
    std::erase_if(theCanvases.roots, [&](Canvas* root) { return root->ShownBy() != &camera; });
    if (theCanvases.roots.empty()) return;
    Arrange(theCanvases.roots);

    theCanvases.order.Clear();
    for (Canvas* root : theCanvases.roots) theCanvases.order.Add(*root);
    theCanvases.order.Sort();

    // What the painter is set to so far. Order and clip are passed on only when they change from
    // one drawn item to the next.
    int clip = -1;
    const CanvasOrder::Item* before = nullptr;
    for (const CanvasOrder::Item& item : theCanvases.order.Items()) {
        if (item.alpha * item.graphic->colour.a <= 0) continue;  // a veil or a touch area would only cost time
        if (!before || item.layer != before->layer || item.order != before->order) {
            painter.SetOrder(item.layer, item.order);
        }
        // Skipped items don't get here, so the next comparison is with the item for which the
        // order was last set.
        before = &item;
        if (item.clip != clip) {
            clip = item.clip;
            const Vector4 part = VisiblePart(camera, theCanvases.order.Clips(), clip);
            painter.SetClip(clip < 0 ? nullptr : &part);
        }
        // A graphic that fails is logged, and those after it are still drawn.
        try {
            item.graphic->Draw(painter, item.alpha);
        } catch (...) {
            Log::Error("Drawing failed: " + MessageOf(std::current_exception()), item.graphic);
        }
    }
    // Takes the last clip off again, so that it doesn't apply to what the painter draws next.
    if (clip >= 0) painter.SetClip(nullptr);
}

Graphic* Canvases::Touched(const Vector2& pixel) {
    // The camera drawn last shows what is on top; canvases without any camera lie over all.
    std::vector<Camera*> cameras = Camera::All();
    cameras.push_back(nullptr);
    // A copy, so it stays as it is if the shared list is filled again.
    const std::vector<Canvas*> roots = FindRoots();
    for (size_t i = cameras.size(); i-- > 0;) {
        // Each camera gets an order of its own. If it shows no canvas, the list stays empty and
        // the ray is never used.
        theCanvases.order.Clear();
        Ray ray;
        for (Canvas* root : roots) {
            if (root->ShownBy() != cameras[i]) continue;
            theCanvases.order.Add(*root);
            ray = root->RayUnder(pixel);  // the same for all that one camera shows
        }
        theCanvases.order.Sort();
        const std::vector<CanvasOrder::Item>& items = theCanvases.order.Items();
        // Backwards, since what is drawn last lies on top. The test comes before the subtraction,
        // so the unsigned index ends at 0.
        for (size_t j = items.size(); j-- > 0;) {
            const CanvasOrder::Item& item = items[j];
            // Alpha is not asked for here: a graphic too faint to be drawn still catches touches.
            if (!item.catchesTouches || !item.graphic->catchesTouches) continue;
            const auto point = Canvas::Meet(ray, item.graphic->Rectangle());
            if (!point || !item.graphic->Rectangle().Area().Contains(*point)) continue;
            if (IsInside(ray, theCanvases.order.Clips(), item.clip)) return item.graphic;
        }
    }
    return nullptr;
}

std::optional<Vector2> Canvases::MiddleOf(const SceneObject& object) {
    const auto* area = dynamic_cast<const RectTransform*>(&object.Pose());
    Canvas* canvas = area ? Canvas::Above(*area) : nullptr;
    const Camera* camera = canvas ? canvas->Root().ShownBy() : nullptr;
    // A canvas that no camera shows has no answer here, although Touched does look at such
    // canvases.
    if (!camera) return std::nullopt;
    return Vector2(camera->WorldToScreen(area->PointToWorld({area->Area().Centre(), 0})));
}

Graphic* Canvases::TouchedOn(const SceneObject& object) {
    const std::optional<Vector2> pixel = MiddleOf(object);
    // The result can be another graphic that covers the middle of the object.
    return pixel && Rect{Vector2(0), Application::ScreenSize()}.Contains(*pixel) ? Touched(*pixel) : nullptr;
}

}  // namespace Engine

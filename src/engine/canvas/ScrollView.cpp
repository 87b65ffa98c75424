#include "engine/canvas/ScrollView.h"

#include "engine/canvas/Canvas.h"
#include "engine/canvas/Listeners.h"
#include "engine/loop/Time.h"

#include <cmath>

namespace Engine {

namespace {

constexpr float returnSpeed = 12;  // a second: how fast an overshoot shrinks
constexpr float slowest = 1;       // units a second; below that it stands

// The further it is pulled, the less it follows; never further than the view is long.
float Stretched(float overshoot, float viewLength) {
    return (1 - 1 / (std::abs(overshoot) * 0.55f / viewLength + 1)) * viewLength * (overshoot < 0 ? -1.0f : 1.0f);
}

}  // namespace

void ScrollView::Describe(Describer<ScrollView>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(ScrollView, content, scrollsHorizontally, scrollsVertically, end, hasInertia, keptSpeed);
}
ENGINE_REGISTER(ScrollView);

Rect ScrollView::ContentArea() const {
    const RectTransform& rect = *content;
    const Vector2 place(rect.LocalPosition()), scale(rect.LocalScale());
    return {place + rect.Area().min * scale, place + rect.Area().max * scale};
}

Vector2 ScrollView::Hidden() const {
    return glm::max(ContentArea().Size() - RectTransform::Of(*this).Size(), Vector2(0));
}

Vector2 ScrollView::Position() const {
    if (!content) return Vector2(0);
    const Vector2 hidden = Hidden(), way = RectTransform::Of(*this).Area().min - ContentArea().min;
    return {hidden.x > 0 ? way.x / hidden.x : 0, hidden.y > 0 ? way.y / hidden.y : 0};
}

void ScrollView::SetPosition(const Vector2& position) {
    if (content) MoveContent((Position() - position) * Hidden());
}

void ScrollView::MoveContent(const Vector2& by) {
    if (by != Vector2(0)) content->SetLocalPosition(content->LocalPosition() + Vector3(by, 0));
}

Vector2 ScrollView::Overshoot() const {
    const Rect inside = ContentArea(), view = RectTransform::Of(*this).Area();
    Vector2 back(0);
    for (const int axis : {0, 1}) {
        if (!(axis == 0 ? scrollsHorizontally : scrollsVertically)) continue;
        // A content that fits stays at the side where reading starts: left, and up.
        const bool fits = inside.Size()[axis] <= view.Size()[axis];
        const float lower = view.min[axis] - inside.min[axis], upper = view.max[axis] - inside.max[axis];
        if (fits) back[axis] = axis == 0 ? lower : upper;
        else if (lower < 0) back[axis] = lower;
        else if (upper > 0) back[axis] = upper;
    }
    return back;
}

void ScrollView::OnPointerDown(const PointerEvent&) { StopMoving(); }

void ScrollView::OnDragBegin(const PointerEvent& event) {
    if (!content) return;
    const auto point = Canvas::PointUnder(event.pressPosition, RectTransform::Of(*this));
    if (!point) return;
    isDragged = true;
    grip = *point;
    contentAtGrip = lastPlace = Vector2(content->LocalPosition());
}

void ScrollView::OnDrag(const PointerEvent& event) {
    const auto point = Canvas::PointUnder(event.position, RectTransform::Of(*this));
    if (!isDragged || !content || !point) return;
    const Vector2 way = (*point - grip) * Vector2(scrollsHorizontally, scrollsVertically);
    MoveContent(contentAtGrip + way - Vector2(content->LocalPosition()));
    if (end == ScrollEnd::None) return;

    const Vector2 back = Overshoot(), view = RectTransform::Of(*this).Size();
    Vector2 allowed(0);
    if (end == ScrollEnd::Elastic) {
        if (view.x > 0) allowed.x = Stretched(-back.x, view.x);
        if (view.y > 0) allowed.y = Stretched(-back.y, view.y);
    }
    MoveContent(back + allowed);
}

void ScrollView::OnDragEnd(const PointerEvent&) { isDragged = false; }

void ScrollView::OnDisable() {
    isDragged = false;
    StopMoving();
}

void ScrollView::Glide(float seconds) {
    speed *= std::pow(keptSpeed, seconds);
    if (!hasInertia || glm::length(speed) < slowest) StopMoving();
    MoveContent(speed * seconds);
    if (end == ScrollEnd::None) return;

    const Vector2 back = Overshoot();
    for (const int axis : {0, 1}) {
        if (back[axis] == 0) continue;
        speed[axis] *= std::exp(-returnSpeed * seconds);
        const bool isThere = end == ScrollEnd::Hard || std::abs(back[axis]) < 0.5f;
        Vector2 step(0);
        step[axis] = back[axis] * (isThere ? 1 : 1 - std::exp(-returnSpeed * seconds));
        MoveContent(step);
    }
}

void ScrollView::OnLateUpdate() {
    if (!content) return;
    if (const float seconds = Time::UnscaledDelta(); seconds > 0) {
        if (isDragged) {
            const Vector2 place(content->LocalPosition());
            speed = glm::mix(speed, (place - lastPlace) / seconds, std::min(1.0f, seconds * 15));
            lastPlace = place;
        } else {
            Glide(seconds);
        }
    }
    const Vector2 position = Position();
    if (told && *told == position) return;
    const bool isFirst = !told;
    told = position;
    if (!isFirst) TellListeners(*this, Scrolled, position);
}

}  // namespace Engine

#include "ui/framework/widgets/ScrollRectHandler.h"

#include "engine/loop/Time.h"

#include <utility>

using namespace Engine;

namespace Tambrel {

ENGINE_REGISTER(ScrollRectHandler);

void ScrollRectHandler::SetIsDragging(bool dragging) {
    if (std::exchange(isDragging, dragging) != dragging) OnDragStateChanged.Raise(dragging);
}

void ScrollRectHandler::OnDragBegin(const PointerEvent&) {
    SetIsDragging(true);
    LastTouchDuration = 0;
}

void ScrollRectHandler::OnUpdate() {
    if (isDragging) LastTouchDuration += Time::Delta();
}

}  // namespace Tambrel

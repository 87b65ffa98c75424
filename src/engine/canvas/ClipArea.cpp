/*
 * While enabled, it stands in its RectTransform, where CanvasOrder finds it when walking the tree.
 */
#include "engine/canvas/ClipArea.h"

#include "engine/canvas/RectTransform.h"

namespace Engine {

ENGINE_REGISTER(ClipArea);

void ClipArea::OnEnable() { RectTransform::Of(*this).clip = this; }
void ClipArea::OnDisable() { RectTransform::Of(*this).clip = nullptr; }

}  // namespace Engine

/*
 * While enabled, a group stands in the RectTransform of its object, where the walks through the
 * tree find it.
 */
#include "engine/canvas/CanvasGroup.h"

#include "engine/canvas/RectTransform.h"

namespace Engine {

void CanvasGroup::Describe(Describer<CanvasGroup>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(CanvasGroup, alpha, isInteractable, catchesTouches, ignoresParents);
}
ENGINE_REGISTER(CanvasGroup);

void CanvasGroup::OnEnable() { RectTransform::Of(*this).group = this; }
void CanvasGroup::OnDisable() { RectTransform::Of(*this).group = nullptr; }

// Climbs from the object to the root. The nearest group that is switched off refuses, and one that
// ignores its parents ends the climb before any switch above it counts.
bool CanvasGroup::AllowsTouches(const Transform& pose) {
    for (const Transform* level = &pose; level; level = level->Parent()) {
        const auto* rect = RectTransform::From(level);
        if (!rect || !rect->group) continue;
        if (!rect->group->isInteractable) return false;
        if (rect->group->ignoresParents) return true;
    }
    return true;
}

}  // namespace Engine

/*
 * Adds a rule to the content check that walks through each template it is given and reports
 * graphics without a RectTransform, and buttons and event triggers without a graphic that catches
 * touches. The rule is added while static data is initialised, so no call from elsewhere is needed
 * to set it up.
 */
#include "engine/canvas/Button.h"
#include "engine/canvas/EventTrigger.h"
#include "engine/canvas/Graphic.h"
#include "engine/canvas/RectTransform.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace Engine {

template <class T>
static void MustHaveSurface(const Template& tree, const ContentCheck::Report& report) {
    for (const T* touched : tree.Root().GetAllBelow<T>(true)) {
        const std::vector<Graphic*> graphics = touched->Owner().template GetAllBelow<Graphic>(true);
        // One catching graphic is enough, so a button may have labels or icons that let touches
        // through.
        if (std::ranges::count(graphics, true, &Graphic::catchesTouches) > 0) continue;
        report(touched->Owner().Path(), touched->GetClass().Name(), "Nothing here catches touches.");
    }
}

// What can't be shown, or met by a finger, would be waited for in vain.
[[maybe_unused]] static const bool isAdded =
    ContentCheck::AddVitalRule([](const Asset& asset, const ContentCheck::Report& report) {
        const auto* tree = dynamic_cast<const Template*>(&asset);
        // Assets of other kinds have no tree to walk through.
        if (!tree) return;
        for (const Graphic* graphic : tree->Root().GetAllBelow<Graphic>(true)) {
            // The cast gives null when the object's pose is of a plainer kind.
            if (RectTransform::From(&graphic->Pose())) continue;
            report(graphic->Owner().Path(), graphic->GetClass().Name(), "This object needs a RectTransform.");
        }
        MustHaveSurface<Button>(*tree, report);
        MustHaveSurface<EventTrigger>(*tree, report);
    });

}  // namespace Engine

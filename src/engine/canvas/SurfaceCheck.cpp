#include "engine/canvas/Button.h"
#include "engine/canvas/EventTrigger.h"
#include "engine/canvas/Graphic.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"

#include <algorithm>

namespace Engine {

template <class T>
static void MustHaveSurface(const Template& tree, const ContentCheck::Report& report) {
    for (const T* touched : tree.Root().GetAllBelow<T>(true)) {
        const std::vector<Graphic*> graphics = touched->Owner().template GetAllBelow<Graphic>(true);
        if (std::ranges::count(graphics, true, &Graphic::catchesTouches) > 0) continue;
        report(touched->Owner().Path(), touched->GetClass().Name(), "Nothing here catches touches.");
    }
}

// What no finger can meet would be waited for in vain.
[[maybe_unused]] static const bool isAdded =
    ContentCheck::AddVitalRule([](const Asset& asset, const ContentCheck::Report& report) {
        const auto* tree = dynamic_cast<const Template*>(&asset);
        if (!tree) return;
        MustHaveSurface<Button>(*tree, report);
        MustHaveSurface<EventTrigger>(*tree, report);
    });

}  // namespace Engine

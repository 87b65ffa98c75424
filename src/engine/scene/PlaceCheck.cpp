#include "engine/resources/ContentCheck.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"

namespace Engine {

// So far out numbers are too coarse to draw and to throw things; it is always a slip, and what flies from there never
// arrives.
[[maybe_unused]] static const bool isAdded =
    ContentCheck::AddVitalRule([](const Asset& asset, const ContentCheck::Report& report) {
        constexpr float farthest = 10'000;
        const auto* tree = dynamic_cast<const Template*>(&asset);
        if (!tree) return;
        for (const Transform* pose : tree->Root().GetAllBelow<Transform>(true)) {
            if (!(glm::length(pose->LocalPosition()) < farthest)) {
                report(pose->Owner().Path(), "position", "This lies more than 10 km away.");
            }
        }
    });

}  // namespace Engine

/*
 * Adds a content check during static initialisation that looks through templates for animators
 * whose clips never report the end of showing or hiding. The rule goes from each animator with a
 * controller to the components beside it, and reports when one of them has the end method but no
 * clip event calls it.
 */
#include "engine/animation/Animator.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/Template.h"
#include "engine/scene/SceneObject.h"

using namespace Engine;

namespace Kit {

static bool TellsEnd(const AnimatorController& controller, const std::string& call) {
    return std::ranges::any_of(controller.states, [&](const auto& state) {
        return std::ranges::count(state.second.events, call, &AnimationEvent::call) > 0;
    });
}

// Whoever shows or hides with ScreenAnimations goes on only when the clip says that it is over.
[[maybe_unused]] static const bool isAdded =
    ContentCheck::AddRule([](const Asset& asset, const ContentCheck::Report& report) {
        const auto* tree = dynamic_cast<const Template*>(&asset);
        if (!tree) return;
        for (const Animator* animator : tree->Root().GetAllBelow<Animator>(true)) {
            if (!animator->Controller()) continue;
            for (const Component* part : animator->Owner().Components()) {
                for (const std::string end : {"Animator_OnShow_Internal", "Animator_OnHide_Internal"}) {
                    // Only a component that has the method needs the event, and one state with it
                    // is enough.
                    if (!part->GetClass().FindMethod(end) || TellsEnd(*animator->Controller(), end)) continue;
                    report(part->Owner().Path(), "Animator.controller", "No clip calls " + end + ".");
                }
            }
        }
    });

}  // namespace Kit

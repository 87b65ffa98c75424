#pragma once
#include "attractions/park/DecorObjectBase.h"
#include "kit_templates/builder/cameras/BuilderFreeLook.h"

namespace Kit::Builder {

// The kit's; the game's own is in game/fair/scene/.
// A decoration of the builder's park, below a location's root for them. Its pieces are DecorItems.
class DecorObject final : public DecorObjectBase {
public:
    static void Describe(Engine::Describer<DecorObject>& type) { type.Base<DecorObjectBase>(); }

    BuilderFreeLookTarget* Target() const { return Get<BuilderFreeLookTarget>(); }  // null when it has none

private:
    bool IsLocationUnlocked() const override;
    bool IsCompleted(const DecorItem& item) const override;
    void Complete(const DecorItem& item) override;
    void OnItemOpened(const DecorItem& item, const std::string& placement) override;
};

}  // namespace Kit::Builder

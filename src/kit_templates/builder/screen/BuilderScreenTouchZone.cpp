#include "attractions/park/TouchZone.h"
#include "kit_templates/builder/BuilderService.h"

namespace Kit::Builder {

// Tells the park's cameras of the finger. Content alone names it.
class BuilderScreenTouchZone final : public TouchZone {
public:
    static void Describe(Engine::Describer<BuilderScreenTouchZone>& type) { type.Base<TouchZone>(); }

private:
    void OnWake() override { builder = BuilderService::Service(); }
    void OnTouchBegan() override { builder->Events().BeginTouch(); }
    void OnTouchEnded() override {
        if (builder) builder->Events().EndTouch();  // the game may be closed under a finger
    }

    Engine::Ref<IBuilderService> builder;
};
ENGINE_REGISTER(BuilderScreenTouchZone);

}  // namespace Kit::Builder

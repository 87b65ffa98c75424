#include "engine/canvas/Button.h"
#include "engine/canvas/Image.h"
#include "kit_templates/builder/BuilderService.h"

using namespace Engine;

namespace Kit::Builder {

// On another screen's way into the park: marks it while there are new decorations. What the button opens is up to that
// screen. Content alone names it.
class BuilderButton final : public Component {
public:
    static void Describe(Describer<BuilderButton>& type) {
        type.Base<Component>();
        ENGINE_FIELDS(BuilderButton, button, notificationIcon);
    }

private:
    void OnEnable() override {
        IBuilderService* builder = BuilderService::Service();
        notificationIcon->Owner().SetActive(builder && builder->DecorService().IsNewObjects());
    }

    // Set in the template
    Ref<Button> button;
    Ref<Image> notificationIcon;
};
ENGINE_REGISTER(BuilderButton);

}  // namespace Kit::Builder

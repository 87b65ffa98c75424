#include "engine/resources/ContentCheck.h"
#include "engine/resources/Resources.h"
#include "engine/scene/SceneObject.h"
#include "services/assets/CopyOfTemplate.h"

using namespace Engine;

namespace Tambrel {

// For one of several looks of a thing, which shouldn't all be in memory: it has a copy of the template below it from
// when it is first shown until its own object is switched off. Content alone names it.
class LoadWhenShown final : public Component {
public:
    static void Describe(Describer<LoadWhenShown>& type) {
        type.Base<Component>();
        ENGINE_FIELDS(LoadWhenShown, path);
    }

    static void Check(const Asset& asset, const ContentCheck::Report& report) {
        const auto* found = dynamic_cast<const Template*>(&asset);
        if (!found) return;
        for (const LoadWhenShown* look : found->Root().GetAllBelow<LoadWhenShown>(true)) {
            if (Resources::Exists(look->path, ClassOf<Template>())) continue;
            report(look->Name(), "path", "There is no " + look->path);
        }
    }

private:
    void OnEnable() override {
        if (!copy) copy = &CopyOfTemplate(path, &Pose());
    }

    void OnDisable() override {
        if (Owner().IsActiveSelf() || !copy) return;  // hidden with all around it, it will be back
        copy->Destroy();
        copy = nullptr;
    }

    std::string path;  // set in the template
    Ref<SceneObject> copy;
};
ENGINE_REGISTER(LoadWhenShown);

[[maybe_unused]] static const bool isLoadWhenShownChecked = ContentCheck::AddRule(LoadWhenShown::Check);

}  // namespace Tambrel

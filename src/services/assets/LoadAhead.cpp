#include "engine/loop/Time.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/Preloader.h"
#include "engine/resources/Resources.h"

using namespace Engine;

namespace Tambrel {

// Loads templates long before they are needed, and keeps them while it is switched on. Content alone names it.
class LoadAhead final : public Component {
public:
    static void Describe(Describer<LoadAhead>& type) {
        type.Base<Component>();
        ENGINE_FIELDS(LoadAhead, firstAfterSeconds, preparesMeshes, templates);
    }

    static void Check(const Asset& asset, const ContentCheck::Report& report) {
        const auto* found = dynamic_cast<const Template*>(&asset);
        const auto* list = found ? found->Root().Get<LoadAhead>() : nullptr;
        if (!list) return;
        for (const std::string& path : list->templates) {
            if (!Resources::Exists(path, ClassOf<Template>())) report(list->Name(), "templates", "There is no " + path);
        }
    }

private:
    void OnEnable() override {
        secondsToWait = firstAfterSeconds;
        preloader.preparesMeshes = preparesMeshes;
        preloader.Load(templates);
    }
    void OnDisable() override { preloader.Load({}); }

    void OnUpdate() override {
        if (secondsToWait > 0) secondsToWait -= Time::UnscaledDelta();
        else preloader.Step();
    }

    // Set in the template
    float firstAfterSeconds = 0;
    bool preparesMeshes = true;
    std::vector<std::string> templates;

    float secondsToWait = 0;
    Preloader preloader;
};
ENGINE_REGISTER(LoadAhead);

[[maybe_unused]] static const bool isLoadAheadChecked = ContentCheck::AddRule(LoadAhead::Check);

}  // namespace Tambrel

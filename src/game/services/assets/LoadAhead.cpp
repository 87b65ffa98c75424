#include "engine/loop/Time.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/Resources.h"

using namespace Engine;

namespace Tambrel {

// Loads what is too large for one frame a file at a time, long before it is needed, and keeps it. Parts come before the
// templates that are made of them. Content alone names it.
class LoadAhead final : public Component {
public:
    static void Describe(Describer<LoadAhead>& type) {
        type.Base<Component>();
        type.Field("firstAfterSeconds", &LoadAhead::secondsToNext);
        type.Field("pauseSeconds", &LoadAhead::pauseSeconds);
        type.Field("templates", &LoadAhead::templates);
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
    void OnUpdate() override {
        if (loaded.size() == templates.size()) return SetEnabled(false);
        secondsToNext -= Time::UnscaledDelta();
        if (secondsToNext > 0) return;
        secondsToNext = pauseSeconds;
        loaded.push_back(Resources::Load<Template>(templates[loaded.size()]));
    }

    float secondsToNext = 0, pauseSeconds = 0;
    std::vector<std::string> templates;
    std::vector<std::shared_ptr<Template>> loaded;
};
ENGINE_REGISTER(LoadAhead);

[[maybe_unused]] static const bool isLoadAheadChecked = ContentCheck::AddRule(LoadAhead::Check);

}  // namespace Tambrel

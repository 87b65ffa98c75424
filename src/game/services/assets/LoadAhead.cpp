#include "engine/drawing/Renderer.h"
#include "engine/loop/Time.h"
#include "engine/resources/ContentCheck.h"
#include "engine/resources/Resources.h"

#include <algorithm>
#include <utility>

using namespace Engine;

namespace Tambrel {

// Loads what is too large for one frame a file at a time, long before it is needed, and keeps it while it is switched
// on. Parts come before the templates that are made of them. Content alone names it.
class LoadAhead final : public Component {
public:
    static void Describe(Describer<LoadAhead>& type) {
        type.Base<Component>();
        type.Field("firstAfterSeconds", &LoadAhead::firstAfterSeconds);
        type.Field("pauseSeconds", &LoadAhead::pauseSeconds);
        type.Field("preparesDrawing", &LoadAhead::preparesDrawing);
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
    void OnEnable() override { secondsToNext = firstAfterSeconds; }

    void OnDisable() override {
        loaded.clear();
        arrived.clear();
    }

    void OnUpdate() override {
        if (loaded.size() == templates.size() && arrived.empty()) return;
        secondsToNext -= Time::UnscaledDelta();
        if (secondsToNext > 0) return;
        secondsToNext = pauseSeconds;
        if (loaded.size() < templates.size()) return LoadNext();
        // Last of all, when the workers have unpacked the pictures.
        for (const auto& asset : std::exchange(arrived, {})) Renderer::PrepareSoon(asset);
    }

    void LoadNext() {
        AnyAssets before = preparesDrawing ? Asset::All() : AnyAssets();
        loaded.push_back(Resources::Load<Template>(templates[loaded.size()]));
        if (!preparesDrawing) return;
        std::ranges::sort(before);
        for (const auto& asset : Asset::All()) {
            if (!std::ranges::binary_search(before, asset)) arrived.push_back(asset);
        }
    }

    using AnyAssets = std::vector<std::shared_ptr<const Asset>>;

    // Set in the template
    float firstAfterSeconds = 0, pauseSeconds = 0;
    bool preparesDrawing = false;  // their pictures and meshes go to the graphics card too
    std::vector<std::string> templates;

    float secondsToNext = 0;
    std::vector<std::shared_ptr<Template>> loaded;
    AnyAssets arrived;  // with them, and not on the card yet
};
ENGINE_REGISTER(LoadAhead);

[[maybe_unused]] static const bool isLoadAheadChecked = ContentCheck::AddRule(LoadAhead::Check);

}  // namespace Tambrel

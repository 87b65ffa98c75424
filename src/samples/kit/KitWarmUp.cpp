#include "engine/drawing/Picture.h"
#include "engine/drawing/Renderer.h"
#include "engine/loop/Routine.h"
#include "engine/resources/AssetRegister.h"
#include "engine/resources/Resources.h"
#include "engine/scene/Component.h"
#include "engine/text/Font.h"
#include "framework/startup/InitQueueService.h"
#include "kit_templates/builder/BuilderService.h"

using namespace Engine;

namespace Tambrel {

// The last service of the sample's start. All screens have come with the UI manager's template, so what they draw can
// go to the graphics card behind the loader, and none has to wait for it as it opens. Content alone names it.
class KitWarmUp final : public Component, public IInitializableService {
public:
    static void Describe(Describer<KitWarmUp>& type) {
        type.Base<Component>();
        InitQueueService(type, 1000);
    }

    void InitializeService(IServiceContainer&, OnComplete onComplete, OnError) override {
        StartRoutine(WarmUp(std::move(onComplete)));
    }

private:
    Routine WarmUp(OnComplete onComplete) {
        co_await WaitFrame();  // the loader is on the screen by then
        LoadTrophies();
        LoadPressedButtons();
        Font::Main()->Drawn(U'A');  // and with it the whole alphabet
        Renderer::PrepareAllLoaded();

        // The first screen has a frame of its own. The loader's large picture leaves the card only in the next.
        const auto kept = AssetRegister::All();
        co_await WaitFrame();
        onComplete();
        co_await WaitFrame();
    }

    // The builder would read their files as it shows them.
    void LoadTrophies() {
        using Kit::Builder::BuilderService;
        auto& trophies = BuilderService::RequiredService().TrophiesService();
        for (const std::string& type : BuilderService::BuilderData().TrophyTypes()) {
            for (int level = 1; level <= trophies.GetMaxLevel(type); ++level) {
                trophyTemplates.push_back(trophies.GetTemplateTrophy(type, level));
            }
        }
    }

    // No template names them: ButtonLook finds them by the picture of its button, as it wakes.
    static void LoadPressedButtons() {
        for (const std::shared_ptr<const Asset>& asset : AssetRegister::All()) {
            if (asset->Path().starts_with("Textures/Ui/Button")) Resources::Load<Picture>(asset->Path() + "Pressed");
        }
    }

    std::vector<std::shared_ptr<Template>> trophyTemplates;
};
ENGINE_REGISTER(KitWarmUp);

}  // namespace Tambrel

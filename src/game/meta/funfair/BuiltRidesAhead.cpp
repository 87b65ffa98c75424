#include "engine/loop/Time.h"
#include "engine/resources/Resources.h"
#include "engine/scene/SceneObject.h"
#include "game/flow/GameManager.h"
#include "game/meta/funfair/IFunFairUnlockService.h"
#include "game/services/ServicesHub.h"
#include "game/services/data/DataHub.h"
#include "game/services/data/FunFairData.h"

using namespace Engine;

namespace Tambrel {

// Of the rides' looks the fair holds only those that show. This loads the ones that were built in earlier sessions, one
// at a time, so that the first visit doesn't have to. Content alone names it.
class BuiltRidesAhead final : public Component {
public:
    static void Describe(Describer<BuiltRidesAhead>& type) {
        type.Base<Component>();
        type.Field("folder", &BuiltRidesAhead::folder);
        type.Field("pauseSeconds", &BuiltRidesAhead::pauseSeconds);
    }

private:
    void OnUpdate() override {
        const GameManager* game = GameManager::Instance();
        if (!game || game->GameState() == GameStateType::None) return;  // the services aren't there yet
        secondsWaited += Time::UnscaledDelta();
        if (secondsWaited < pauseSeconds) return;
        secondsWaited = 0;

        const std::vector<ItemData>& rides = DataHub::FunFair().itemsUnlockOrder;
        if (next == rides.size()) return SetEnabled(false);
        const std::string& ride = rides[next++].id;
        if (const auto look = ServicesHub::Instance().FunFairUnlockService().GetUnlockedVariantId(ride)) {
            loaded.push_back(Resources::Load<Template>(folder + "/" + ride + "_" + *look));
        }
    }

    // Set in the template
    std::string folder;
    float pauseSeconds = 0;

    float secondsWaited = 0;
    size_t next = 0;
    std::vector<std::shared_ptr<Template>> loaded;
};
ENGINE_REGISTER(BuiltRidesAhead);

}  // namespace Tambrel

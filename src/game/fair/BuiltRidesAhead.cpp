#include "engine/resources/Preloader.h"
#include "engine/scene/SceneObject.h"
#include "game/GameManager.h"
#include "services/ServicesHub.h"
#include "services/assets/Paths.h"
#include "services/data/DataHub.h"
#include "services/data/FunFairData.h"
#include "services/fair/IFunFairServices.h"
#include "services/rewards/ITrophiesService.h"

using namespace Engine;

namespace Tambrel {

// Of the looks of rides and trophies the fair holds only those that show. This loads the ones that came in earlier
// sessions, so that the first visit doesn't have to. Content alone names it.
class BuiltRidesAhead final : public Component {
public:
    static void Describe(Describer<BuiltRidesAhead>& type) {
        type.Base<Component>();
        ENGINE_FIELDS(BuiltRidesAhead, folder);
    }

private:
    void OnUpdate() override {
        const GameManager* game = GameManager::Instance();
        if (!game || game->GameState() == GameStateType::None) return;  // the services aren't there yet
        if (std::exchange(hasBegun, true)) return preloader.Step();

        std::vector<std::string> paths;
        for (const ItemData& ride : DataHub::FunFair().itemsUnlockOrder) {
            const auto look = ServicesHub::Instance().FunFairUnlockService().GetUnlockedVariantId(ride.id);
            if (look) paths.push_back(folder + "/" + ride.id + "_" + *look);
        }
        for (const TrophyType type : AllTypesExceptNone) {
            const int level = ServicesHub::Instance().Trophies().GetLevelTrophyInLobby(type);
            if (level > 0) paths.push_back(Paths::Trophies::GetObjectPath(type, level));
        }
        preloader.Load(paths);
    }

    std::string folder;  // set in the template
    bool hasBegun = false;
    Preloader preloader;
};
ENGINE_REGISTER(BuiltRidesAhead);

}  // namespace Tambrel

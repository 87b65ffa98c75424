#include "ui/screens/hud/SingleButtonBounceResolver.h"

#include "engine/animation/Animator.h"
#include "services/ServicesHub.h"
#include "services/data/DataHub.h"
#include "services/data/GuiData.h"
#include "services/levels/ILevelService.h"
#include "services/levels/LevelInfo.h"

#include <algorithm>

using namespace Engine;

namespace Tambrel {

void SingleButtonBounceResolver::Describe(Describer<SingleButtonBounceResolver>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(SingleButtonBounceResolver, bouncePriorities);
}
ENGINE_REGISTER(SingleButtonBounceResolver);

void SingleButtonBounceResolver::Invalidate() {
    bool isTaken = false;
    for (const Ref<IButtonBounceProvider>& provider : bouncePriorities) {
        const bool bounces = !isTaken && provider->IsBounceAvailable();
        provider->SetBounceActive(bounces);
        isTaken = isTaken || bounces;
    }
}

void GameStartButtonBounceProvider::Describe(Describer<GameStartButtonBounceProvider>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(GameStartButtonBounceProvider, buttonAnimator, levelTypes);
}
ENGINE_REGISTER(GameStartButtonBounceProvider);

void GameStartButtonBounceProvider::OnWake() { levelService = &ServicesHub::Instance().LevelService(); }

bool GameStartButtonBounceProvider::IsBounceAvailable() const {
    return Owner().IsActive() && std::ranges::count(levelTypes, levelService->GetLevelInfo().LevelType) > 0;
}

void GameStartButtonBounceProvider::SetBounceActive(bool isActive) {
    DataHub::Gui().SetButtonBounceActive(*buttonAnimator, isActive);
}

}  // namespace Tambrel

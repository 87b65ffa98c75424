#include "game/fair/TrophyRoots.h"

#include "engine/resources/Template.h"
#include "engine/scene/TreeCopy.h"
#include "services/ServicesHub.h"
#include "services/rewards/ITrophiesService.h"

using namespace Engine;

namespace Tambrel {

static Ref<TrophyRoots> liveTrophyRoots;

void TrophyRoot::Describe(Describer<TrophyRoot>& type) {
    ENGINE_FIELDS(TrophyRoot, objectAnchor, cameraAnchor, funFairFreeLookTargetGo);
}

void TrophyRoots::Describe(Describer<TrophyRoots>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(TrophyRoots, trophyRoots, spawnVfx);
}
ENGINE_REGISTER(TrophyRoots);

TrophyRoots* TrophyRoots::Instance() { return liveTrophyRoots.Get(); }

void TrophyRoots::OnWake() {
    if (liveTrophyRoots) throw InvalidOperation("There are stands for the trophies already.");
    liveTrophyRoots = this;
    trophiesService = &ServicesHub::Instance().Trophies();
    for (const TrophyType type : AllTypesExceptNone) {
        const bool isWon = trophiesService->GetLevelTrophyInLobby(type) > 0;
        trophyObjects[type] = isWon ? &CreateTrophy(type, false) : nullptr;
        trophyRoots.At(type).funFairFreeLookTargetGo->SetActive(isWon);
    }
}

void TrophyRoots::OnDestroy() {
    if (Instance() != this) throw InvalidOperation("These weren't the fair's stands for the trophies.");
    liveTrophyRoots = nullptr;
}

SceneObject& TrophyRoots::CreateTrophy(TrophyType type, bool isVfxOn) {
    if (isVfxOn) PlaySpawnVfx(type);
    return InstantiateTrophy(*trophiesService, type, trophiesService->GetLevelTrophyInLobby(type),
                             trophyRoots.At(type).objectAnchor.Get());
}

void TrophyRoots::ReplaceTrophy(TrophyType type, SceneObject& trophy) {
    const TrophyRoot& stand = trophyRoots.At(type);
    Ref<SceneObject>& standing = trophyObjects[type];
    if (standing == &trophy) return;
    if (standing) standing->Destroy();
    standing = &trophy;
    trophy.Pose().SetParent(stand.objectAnchor.Get());
    stand.funFairFreeLookTargetGo->SetActive(true);
}

void TrophyRoots::PlaySpawnVfx(TrophyType type) {
    Transform* anchor = trophyRoots.At(type).objectAnchor.Get();
    if (spawnVfx) Instantiate(spawnVfx->Root(), anchor).DestroyAfter(2);
}

SceneObject& InstantiateTrophy(const ITrophiesService& trophies, TrophyType type, int level, Transform* parent) {
    const std::shared_ptr<Template> trophy = trophies.GetTemplateTrophy(type, level);
    if (!trophy) throw InvalidOperation("There is no trophy " + NameOf(type) + " " + std::to_string(level) + ".");
    return Instantiate(trophy->Root(), parent);
}

}  // namespace Tambrel

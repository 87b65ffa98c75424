#include "kit_templates/builder/scene/TrophyRoots.h"

#include "engine/core/Run.h"
#include "engine/resources/Template.h"
#include "engine/scene/TreeCopy.h"
#include "kit_templates/builder/BuilderService.h"

using namespace Engine;

namespace Kit::Builder {

static PerRun<Ref<TrophyRoots>> parksTrophyRoots;

static int TrophyLevelOnShow(const std::string& type) {
    return BuilderService::RequiredService().TrophiesService().GetLevelTrophyInLobby(type);
}

void TrophyRoot::Describe(Describer<TrophyRoot>& type) {
    ENGINE_FIELDS(TrophyRoot, trophyType, objectAnchor, cameraAnchor, builderFreeLookTargetGo);
}

std::vector<std::string> TrophyRoot::GetAllTrophies() { return BuilderService::BuilderData().TrophyTypes(); }

void TrophyRoots::Describe(Describer<TrophyRoots>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(TrophyRoots, trophyRoots, spawnVfx);
}
ENGINE_REGISTER(TrophyRoots);

TrophyRoots* TrophyRoots::Instance() { return parksTrophyRoots->Get(); }

void TrophyRoots::OnWake() {
    if (Instance()) throw InvalidOperation("The park has its stands for trophies already.");
    *parksTrophyRoots = this;
    for (const std::string& type : TrophyRoot::GetAllTrophies()) {
        SceneObject* trophy = TrophyLevelOnShow(type) > 0 ? &CreateTrophy(type, false) : nullptr;
        trophies[type] = trophy;
        Stand(type).builderFreeLookTargetGo->SetActive(trophy != nullptr);
    }
}

void TrophyRoots::OnDestroy() {
    if (Instance() && Instance() != this) throw InvalidOperation("These weren't the park's stands for trophies.");
    *parksTrophyRoots = nullptr;
}

const TrophyRoot* TrophyRoots::GetTrophyRoot(const std::string& type) const {
    const auto found = std::ranges::find(trophyRoots, type, &TrophyRoot::trophyType);
    return found == trophyRoots.end() ? nullptr : &*found;
}

const TrophyRoot& TrophyRoots::Stand(const std::string& type) const {
    if (const TrophyRoot* stand = GetTrophyRoot(type)) return *stand;
    throw InvalidOperation("The park has no stand for the trophy " + type + ".");
}

SceneObject& TrophyRoots::CreateTrophy(const std::string& type, bool isVfxOn) {
    if (isVfxOn) PlaySpawnVfx(type);
    return InstantiateTrophy(type, TrophyLevelOnShow(type), Stand(type).objectAnchor.Get());
}

void TrophyRoots::ReplaceTrophy(const std::string& type, SceneObject& trophy) {
    const Ref<SceneObject> previous = trophies.At(type);
    if (previous == &trophy) return;
    if (previous) previous->Destroy();
    trophies[type] = &trophy;
    trophy.Pose().SetParent(Stand(type).objectAnchor.Get());
    Stand(type).builderFreeLookTargetGo->SetActive(true);
}

void TrophyRoots::PlaySpawnVfx(const std::string& type) {
    if (spawnVfx) Instantiate(spawnVfx->Root(), Stand(type).objectAnchor.Get()).DestroyAfter(2);
}

SceneObject& InstantiateTrophy(const std::string& type, int level, Transform* parent) {
    if (const auto trophy = BuilderService::RequiredService().TrophiesService().GetTemplateTrophy(type, level)) {
        return Instantiate(trophy->Root(), parent);
    }
    throw InvalidOperation("BuilderData has no template for level " + std::to_string(level) + " of the trophy " + type +
                           ".");
}

}  // namespace Kit::Builder

/*
 * Lets the builder spend the player's stars, and turns won levels into trophies and queued
 * locations. Join gives one settings object to both builder states, but leaves the builder service
 * alone until the loader state is left. Listen then subscribes to the service's events and to
 * level changes, and Award passes on what the scene's tables hold for the level.
 */
#include "samples/kit/KitPark.h"

#include "engine/drawing/Camera.h"
#include "framework/state/IStatisticsManager.h"
#include "kit_templates/builder/BuilderService.h"
#include "kit_templates/flow/FlowKitBuilder.h"
#include "kit_templates/flow/ISequencer.h"

using namespace Engine;
using Kit::Builder::BuilderService;

namespace Tambrel {

void KitPark::Describe(Describer<KitPark>& type) {
    type.Base<Component>();
    ENGINE_FIELDS(KitPark, gameCamera, trophies, queuedLocations, previewSound, buildingSound, decorSound);
}
ENGINE_REGISTER(KitPark);

void KitPark::Join(Kit::ISequencer& flow, Transform& world) {
    const auto settings = std::make_shared<Kit::Builder::BuilderSettings>();
    // Only the address is kept, so the world must outlive these settings.
    settings->root = &world;
    settings->isEnoughCurrency = [](int price) { return Services::StatisticsManager()->CurrentStarsCount() >= price; };
    // Subtracts without a check of its own; isEnoughCurrency is the test that has to come first.
    settings->spendMoney = [](int price) {
        IStatisticsManager& player = *Services::StatisticsManager();
        player.SetCurrentStarsCount(player.CurrentStarsCount() - price);
    };
    settings->buildingPreviewSoundKey = previewSound;
    settings->buildingUnlockSoundKey = buildingSound;
    settings->decorUnlockSoundKey = decorSound;
    flow.GetState(Kit::State::BuilderUnlock)->SetSettings(settings);
    flow.GetState(Kit::State::BuilderFreeLook)->SetSettings(settings);

    // The loader has started the services by the time it is left.
    subscriptions.Add(flow.GetState(Kit::State::Loader)->OnExitEvent(), {this, &KitPark::Listen});
}

void KitPark::Listen() {
    Kit::Builder::IBuilderService& builder = BuilderService::RequiredService();
    builder.DecorService().StartListeningSubscriptionRequests();
    // These two handlers are a pair: the game camera goes off when the builder shows and comes
    // back when it exits.
    subscriptions.Add(builder.Events().BuilderShowed, [this] { gameCamera->SetEnabled(false); });
    subscriptions.Add(builder.Events().OnExit, [this] { gameCamera->SetEnabled(true); });
    // The event brings the new level number, so the level won is one less: a change from 4 to 5
    // awards level 4.
    subscriptions.Add(Services::StatisticsManager()->OnCurrentLevelChanged(), [this](int next) { Award(next - 1); });
}

// The builder shows them at its next visit.
void KitPark::Award(int levelWon) {
    Kit::Builder::IBuilderService& builder = BuilderService::RequiredService();
    // Find gives null for a level without an entry, which then wins nothing. The two tables are
    // independent, so one level can give both.
    if (const std::string* type = trophies.Find(levelWon)) builder.TrophiesService().IncrementLevelTrophy(*type);
    if (const std::string* id = queuedLocations.Find(levelWon)) builder.UnlockService().QueueLocationUnlock(*id);
}

}  // namespace Tambrel

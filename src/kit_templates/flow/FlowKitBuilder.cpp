/*
 * Lays out the graph of a level game on a sequencer: it creates the states with their settings,
 * then joins them with transitions. No state is entered here; the conditions and click handlers
 * are stored and read the run count, the keys and the rating when they are called. The path runs
 * from the loader through the run counter to the menu or gameplay, then a result and a chain of
 * rewards that ends at the menu. Among equal priorities the order of the GoesTo calls decides what
 * is tried first.
 */
#include "kit_templates/flow/FlowKitBuilder.h"

#include "framework/services/Services.h"
#include "framework/state/DataStateService.h"
#include "framework/state/IStatisticsManager.h"
#include "kit/items/UiPopup.h"
#include "kit/items/UiScreen.h"
#include "kit/rateus/RateUsSettings.h"
#include "kit_templates/flow/FlowStates.h"
#include "kit_templates/flow/TambrelFlowAbTestData.h"
#include "kit_templates/gallery/GallerySettings.h"
#include "kit_templates/menu/MainMenuSettings.h"
#include "kit_templates/menu/PopupSettingsSettings.h"
#include "kit_templates/power_meter/PowerMeterSettings.h"
#include "kit_templates/results/ResultUnlockSettings.h"
#include "kit_templates/roulette/RouletteSettings.h"
#include "kit_templates/shop/ThreeItemShopScreenSettings.h"

using namespace Tambrel;

namespace Kit {
namespace {

// The handlers name a transition, which is looked up on the state that is current at the click,
// and the graph decides the target. They hold the sequencer by reference, so it must outlive the
// menu settings.
std::shared_ptr<MainMenuSettings> MenuThatDrives(ISequencer& sequencer) {
    const auto executes = [&sequencer](const char* alias) {
        return [&sequencer, alias] { sequencer.ExecuteTransition(alias); };
    };
    auto menu = std::make_shared<MainMenuSettings>();
    menu->onPlayClicked = executes(Transition::ToGameplay);
    menu->onRouletteClicked = executes(Transition::ToRoulette);
    menu->onBuilderClicked = executes(Transition::ToBuilderFreeLook);
    menu->onSettingsClicked = executes(Transition::ToSettings);
    // In this graph the shop transition ends at the gallery state, Collection, not at ItemStore.
    menu->onShopClicked = executes(Transition::ToShop);
    return menu;
}

std::shared_ptr<ResultUnlockSettings> ResultWithTwoStars() {
    auto result = std::make_shared<ResultUnlockSettings>();
    result->starsReward = 2;
    return result;
}

// The reward stays 4, but the currency hooks are empty: what is added is dropped, and the balance
// reads 0.
std::shared_ptr<GallerySettings> GalleryWithoutMoney() {
    auto gallery = std::make_shared<GallerySettings>();
    gallery->reward = 4;
    gallery->scrollDirection = GalleryScrollDirection::Horizontal;
    gallery->addCurrency = [](int) {};
    gallery->advertisingRewardCallback = [](const std::string&, int) {};
    gallery->getCurrency = [] { return 0; };
    return gallery;
}

}  // namespace

void FlowKitBuilder::BuildTambrel(ISequencer& sequencer) {
    // Without its schedules the flow couldn't tell which screens to pass by. The service keeps them for the run.
    Services::GetRequiredService<IAbTestService>().GetTestData<TambrelFlowAbTestData>();

    auto& loader = sequencer.CreateState<LoaderState>(State::Loader, "LoaderScreen");
    auto& runsCounter = sequencer.CreateState<RunsCounterState>(State::RunsCounter, "$runs");
    auto& menu = sequencer.CreateState(State::Main, UiScreenType::Main, MenuThatDrives(sequencer));
    auto& gameplay = sequencer.CreateState(State::Gameplay, UiScreenType::Ingame);
    auto& win = sequencer.CreateState(State::Win, UiScreenType::ResultUnlock, ResultWithTwoStars());
    auto& singleChest = sequencer.CreateState(State::SingleChest, UiScreenType::SingleChest);
    auto& nineChest = sequencer.CreateState(State::NineChest, UiScreenType::ChestRoom);
    auto& roulette =
        sequencer.CreateState(State::Roulette, UiScreenType::Roulette, std::make_shared<RouletteSettings>());
    auto& powerMeter =
        sequencer.CreateState(State::PowerMeter, UiScreenType::PowerMeter, std::make_shared<PowerMeterSettings>());
    auto& collection = sequencer.CreateState(State::Collection, UiScreenType::Gallery, GalleryWithoutMoney());
    auto& freeLook = sequencer.CreateState<BuilderFreeLookState>(State::BuilderFreeLook);
    auto& builderUnlock = sequencer.CreateState<BuilderUnlockState>(State::BuilderUnlock);
    auto& itemStore = sequencer.CreateState(State::ItemStore, UiScreenType::ThreeItemShop,
                                            std::make_shared<ThreeItemShopScreenSettings>());
    auto& rateUs = sequencer.CreateState<RateUsState>(State::RateUs);
    auto& settings =
        sequencer.CreateState(State::Settings, UiPopupType::Settings, std::make_shared<PopupSettingsSettings>());
    runsCounter.data = &DataStateService::Instance();
    rateUs.SetExclusiveUI(false);
    settings.SetExclusiveUI(false);

    // The counter has already added this run when the question comes: the first run reads 1 and
    // goes to gameplay, the second reads 2 and goes to the menu.
    const Predicate hasPlayedBefore = [&runsCounter] {
        return runsCounter.data->Get(RunsCounterState::RUNS_KEY, 0) > 1;
    };
    const Predicate wasNeverAsked = [] { return !RateUsSettings::Instance().WasGameRateShown(); };
    // Passes from 3 keys up. With 2, the nine chests are passed over and the single chest, added
    // next, is tried.
    const Predicate hasThreeKeys = [] {
        return Services::GetRequiredService<IStatisticsManager>().CurrentKeysCount() > 2;
    };

    // Each step after a result leads to all later ones, and the first that is on offer is taken.
    const auto onToRewards = [&](ISequencerState& from) {
        from.GoesTo(powerMeter).GoesTo(roulette).GoesTo(itemStore).GoesTo(menu);
    };
    // GoesTo gives back the state it was called on, so the whole chain lands on `from`: nine
    // chests, single chest, power meter, roulette, item store, menu, in that order.
    const auto onToChests = [&](ISequencerState& from) {
        onToRewards(from.GoesTo(nineChest, {hasThreeKeys}).GoesTo(singleChest));
    };

    loader.GoesTo(runsCounter);
    runsCounter.GoesTo(menu, {hasPlayedBefore}).GoesTo(gameplay);
    // With Rollback, closing the screen returns to the menu. The exit type belongs to the
    // transition, not to the target: roulette entered from a chest has Exit and goes on to the
    // item store. This flow gives free look and settings no transitions, so going back is their
    // way out.
    menu.GoesTo(gameplay, Transition::ToGameplay)
        .GoesTo(roulette, Transition::ToRoulette, StateExitType::Rollback)
        .GoesTo(freeLook, Transition::ToBuilderFreeLook, StateExitType::Rollback)
        .GoesTo(collection, Transition::ToShop, StateExitType::Rollback)
        .GoesTo(settings, Transition::ToSettings, StateExitType::Rollback);
    collection.GoesTo(menu);
    gameplay.GoesTo(win, Transition::ToResult);
    // Closing a state pays no heed to names, so the unlock is also a candidate when the result
    // just closes, right after the rating.
    onToChests(win.GoesTo(rateUs, {wasNeverAsked}).GoesTo(builderUnlock, Transition::ToBuilderUnlock));
    onToChests(rateUs.GoesTo(builderUnlock, Transition::ToBuilderUnlock));
    onToChests(builderUnlock);
    // From here on a reward leads to later ones and the menu alone, so a row of skipped states
    // moves forward and can't circle.
    onToRewards(nineChest);
    onToRewards(singleChest);
    powerMeter.GoesTo(roulette).GoesTo(itemStore).GoesTo(menu);
    roulette.GoesTo(itemStore).GoesTo(menu);
    itemStore.GoesTo(menu);
}

}  // namespace Kit

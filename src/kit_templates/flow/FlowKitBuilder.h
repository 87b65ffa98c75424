#pragma once
#include "kit_templates/flow/ISequencer.h"

namespace Kit {

// The names of the ready-made flow's states.
struct State {
    static constexpr const char* Loader = "loader";
    static constexpr const char* RunsCounter = "rc";
    static constexpr const char* Main = "main";
    static constexpr const char* Gameplay = "gameplay";
    static constexpr const char* Win = "win";
    static constexpr const char* SingleChest = "single_chest";
    static constexpr const char* NineChest = "nine_chest";
    static constexpr const char* Roulette = "roulette";
    static constexpr const char* PowerMeter = "powermeter";
    static constexpr const char* Collection = "collection";
    static constexpr const char* BuilderFreeLook = "builder_free_look";
    static constexpr const char* BuilderUnlock = "builder_unlock";
    static constexpr const char* ItemStore = "item_store";
    static constexpr const char* RateUs = "rate_us";
    static constexpr const char* Settings = "settings";
};

// Those of its transitions that can be executed by name.
struct Transition {
    static constexpr const char* ToGameplay = "to_gameplay";
    static constexpr const char* ToRoulette = "to_roulette";
    static constexpr const char* ToBuilderFreeLook = "to_builder_free_look";
    static constexpr const char* ToShop = "to_shop";
    static constexpr const char* ToSettings = "to_settings";
    static constexpr const char* ToResult = "to_result";
    static constexpr const char* ToBuilderUnlock = "to_builder_unlock";
};

class FlowKitBuilder {
public:
    // The flow of a game of levels: loader, menu, play, result, and the rewards that follow a result.
    //
    // Needs a ready A/B service with a TambrelFlowAbTestData. The game then gives the states of the builder, the
    // gallery and the rewards their settings, and enters State::Loader. See samples/kit/KitGame.h.
    static void BuildTambrel(ISequencer& sequencer);
};

}  // namespace Kit

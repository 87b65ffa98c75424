#pragma once

// The kit's; the game's own is in services/prefs/.
// Under which names the preferences hold the player's park.
namespace Kit::Builder::PrefsKeys {

struct Builder {
    static constexpr const char* Prefix = "builder_";
    static constexpr const char* ItemUnlockedPrefix = "builder_item_unlocked";
    static constexpr const char* LocationUnlockedPrefix = "builder_location_unlocked";
    static constexpr const char* LocationQueuedPrefix = "builder_location_queued";
    static constexpr const char* FreeLookTutorialShowed = "builder_free_look_tutorial_showed";
};

struct Decor {
    static constexpr const char* QuantityUnlocked = "decor_quantity_unlocked";
    static constexpr const char* IsNewObjects = "is_new_objects";
};

}  // namespace Kit::Builder::PrefsKeys

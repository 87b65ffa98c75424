#pragma once
#include "engine/core/Errors.h"

#include <memory>

namespace Kit {

// What whoever opens a screen or a popup hands to it. Each casts it to the kind that it expects.
class IScreenSettings {
public:
    virtual ~IScreenSettings() = default;
};

// An item's settings as the kind that it expects. None stay none; another kind is an error.
template <class TSettings>
std::shared_ptr<TSettings> OptionalSettings(const std::shared_ptr<IScreenSettings>& settings) {
    auto expected = std::dynamic_pointer_cast<TSettings>(settings);
    if (settings && !expected) throw Engine::InvalidCast("These settings are for another screen or popup.");
    return expected;
}

template <class TSettings>
std::shared_ptr<TSettings> RequiredSettings(const std::shared_ptr<IScreenSettings>& settings) {
    if (!settings) throw Engine::ArgumentMissing("settings");
    return OptionalSettings<TSettings>(settings);
}

}  // namespace Kit

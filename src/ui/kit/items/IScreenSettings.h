#pragma once

namespace Kit {

// What whoever opens a screen or a popup hands to it. Each casts it to the kind that it expects.
class IScreenSettings {
public:
    virtual ~IScreenSettings() = default;
};

}  // namespace Kit

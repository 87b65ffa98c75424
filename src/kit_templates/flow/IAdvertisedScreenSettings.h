#pragma once
#include "kit/items/IScreenSettings.h"

#include <string>

namespace Kit {

// The settings of a screen that lives on a rewarded video. A flow passes it by at levels where that isn't offered.
class IAdvertisedScreenSettings : public IScreenSettings {
public:
    virtual std::string Placement() const = 0;
};

}  // namespace Kit

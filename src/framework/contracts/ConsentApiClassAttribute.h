#pragma once
#include <string>

namespace Tambrel {

// Marks a class that wants to hear whether the player consents, and names its static operations for that. Whoever asks
// the player finds them by the name of the class; either may be null.
//
//     type.Mark(ConsentApiClassAttribute{&GetVendorId, &SetUserConsent});
struct ConsentApiClassAttribute {
    std::string (*GetVendorId)() = nullptr;
    void (*SetUserConsent)(bool isConsentAvailable) = nullptr;
};

}  // namespace Tambrel

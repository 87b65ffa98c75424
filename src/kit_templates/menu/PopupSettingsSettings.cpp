#include "kit_templates/menu/PopupSettingsSettings.h"

#include "ads/consent/MaxPrivacyService.h"

namespace Kit {

bool PopupSettingsSettings::IsPrivacyPolicyAvailable() const {
    if (isPrivacyPolicyAvailable) return isPrivacyPolicyAvailable();
    const auto* privacy = Ads::MaxPrivacyService::InstanceIfExist();
    return privacy && privacy->IsCmpAvailableForUser();
}

}  // namespace Kit

/*
 * Describes two kinds of A/B values, so that a manifest can fill them by name, and registers both.
 */
#include "framework/contracts/AbTests.h"

#include "framework/extensions/BaseExtension.h"

using namespace Engine;

namespace Tambrel {

void RemoteAvailabilityAbTestData::Describe(Describer<RemoteAvailabilityAbTestData>& type) {
    type.Base<IAbTestData>();
    ENGINE_FIELDS(RemoteAvailabilityAbTestData, IsApplicationEnabled, IsAppsflyerInitializationEnabled);
}
ENGINE_REGISTER(RemoteAvailabilityAbTestData);

void AbTestPopupData::Describe(Describer<AbTestPopupData>& type) {
    type.Base<IAbTestData>();
    // A property, not a plain field: the text from outside has to become an ExtendedVersion first.
    type.Property<std::string>("AttPopupTargetIosVersion", &AbTestPopupData::AttPopupTargetIosVersion,
                               &AbTestPopupData::SetAttPopupTargetIosVersion);
}
ENGINE_REGISTER(AbTestPopupData);

void AbTestPopupData::SetAttPopupTargetIosVersion(const std::string& text) {
    // When ToVersion throws, nothing has been assigned yet, so the earlier target stays.
    targetIosVersion = BaseExtension::ToVersion(text);
}

}  // namespace Tambrel

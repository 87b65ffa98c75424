#include "framework/contracts/AbTests.h"

using namespace Engine;

namespace Tambrel {

void RemoteAvailabilityAbTestData::Describe(Describer<RemoteAvailabilityAbTestData>& type) {
    type.Base<IAbTestData>();
    type.Field("IsApplicationEnabled", &RemoteAvailabilityAbTestData::IsApplicationEnabled);
    type.Field("IsAppsflyerInitializationEnabled", &RemoteAvailabilityAbTestData::IsAppsflyerInitializationEnabled);
}
ENGINE_REGISTER(RemoteAvailabilityAbTestData);

void AbTestPopupData::Describe(Describer<AbTestPopupData>& type) {
    type.Base<IAbTestData>();
    type.Field("AttPopupTargetIosVersion", &AbTestPopupData::AttPopupTargetIosVersion);
}
ENGINE_REGISTER(AbTestPopupData);

}  // namespace Tambrel

#include "analytics/firebase/XqFirebaseSettings.h"

#include "engine/describe/Class.h"

using namespace Engine;

namespace Analytics {

void XqFirebaseSettings::DefaultValueStruct::Describe(Describer<DefaultValueStruct>& type) {
    type.Field("key", &DefaultValueStruct::key);
    type.Field("value", &DefaultValueStruct::value);
    type.Field("description", &DefaultValueStruct::description);
}

void XqFirebaseSettings::Describe(Describer<XqFirebaseSettings>& type) {
    type.Base<AssetSingleton>();
    type.Field("cacheExpiration", &XqFirebaseSettings::cacheExpiration);
    type.Field("defaultValues", &XqFirebaseSettings::defaultValues);
    type.Field("firebaseIdFetchRetryDelay", &XqFirebaseSettings::firebaseIdFetchRetryDelay);
    type.Field("firebaseMessagingTopic", &XqFirebaseSettings::firebaseMessagingTopic);
}
ENGINE_REGISTER(XqFirebaseSettings);

}  // namespace Analytics

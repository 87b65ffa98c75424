/*
 * Describes the settings and their key-value entries to the engine field by field, and registers
 * the settings class. A new field has to be added to these lists as well as to the header.
 */
#include "analytics/firebase/XqFirebaseSettings.h"

#include "engine/describe/Class.h"

using namespace Engine;

namespace Analytics {

void XqFirebaseSettings::DefaultValueStruct::Describe(Describer<DefaultValueStruct>& type) {
    ENGINE_FIELDS(DefaultValueStruct, key, value, description);
}

void XqFirebaseSettings::Describe(Describer<XqFirebaseSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(XqFirebaseSettings, cacheExpiration, defaultValues, firebaseIdFetchRetryDelay,
                  firebaseMessagingTopic);
}
ENGINE_REGISTER(XqFirebaseSettings);

}  // namespace Analytics

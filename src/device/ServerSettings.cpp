#include "device/ServerSettings.h"

using namespace Engine;

namespace Tambrel {

void ServerSettings::Describe(Describer<ServerSettings>& type) {
    type.Base<AssetSingleton>();
    type.Field("storePage", &ServerSettings::storePage).Field("abTestEndpoint", &ServerSettings::abTestEndpoint);
}
ENGINE_REGISTER(ServerSettings);

}  // namespace Tambrel

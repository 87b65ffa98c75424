#include "device/ServerSettings.h"

using namespace Engine;

namespace Tambrel {

void ServerSettings::Describe(Describer<ServerSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(ServerSettings, storePage, abTestEndpoint);
}
ENGINE_REGISTER(ServerSettings);

}  // namespace Tambrel

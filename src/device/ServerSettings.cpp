#include "device/ServerSettings.h"

#include "engine/resources/Resources.h"

using namespace Engine;

namespace Tambrel {

void ServerSettings::Describe(Describer<ServerSettings>& type) {
    type.Base<DataAsset>();
    type.Field("storePage", &ServerSettings::storePage).Field("abTestEndpoint", &ServerSettings::abTestEndpoint);
}
ENGINE_REGISTER(ServerSettings);

ServerSettings& ServerSettings::Instance() { return *Resources::LoadSettings<ServerSettings>(); }

}  // namespace Tambrel

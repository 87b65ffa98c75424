#pragma once
#include "framework/singletons/AssetSingleton.h"

namespace Tambrel {

// The servers that the game asks while it starts. Both are empty as shipped: then no request is made and nothing waits.
// settings/ServerSettings.yaml in the player's folder sets them.
class ServerSettings final : public AssetSingleton<ServerSettings> {
public:
    static void Describe(Engine::Describer<ServerSettings>& type);

    std::string storePage;       // where the store lists its applications, without a query
    std::string abTestEndpoint;  // serves the A/B manifest
};

}  // namespace Tambrel

#pragma once
#include "framework/contracts/AbTests.h"

namespace Tambrel {

// How many of the players, in percent, don't send certain events.
struct SamplingAbTestData : IAbTestData {
    static void Describe(Engine::Describer<SamplingAbTestData>& type);

    int SamplingDropPercent = 95;
    std::vector<std::string> SamplingDropEvents = DefaultDropEvents();

    // Frequent ones that tell little about a single player.
    static std::vector<std::string> DefaultDropEvents();
};

// The same for each analytics back end, by the name of its class.
struct ModulesSamplingAbTestData : IAbTestData {
    static void Describe(Engine::Describer<ModulesSamplingAbTestData>& type);

    bool IsSamplingMigrationAllowed = false;
    Engine::Dictionary<std::string, SamplingAbTestData> SamplingTestDataPerModule = DefaultsPerModule();

    static Engine::Dictionary<std::string, SamplingAbTestData> DefaultsPerModule();
};

}  // namespace Tambrel

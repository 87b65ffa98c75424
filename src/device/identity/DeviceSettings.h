#pragma once
#include "framework/singletons/AssetSingleton.h"

namespace Tambrel {

class DeviceSettings final : public AssetSingleton<DeviceSettings> {
public:
    static void Describe(Engine::Describer<DeviceSettings>& type);

    std::string deviceIdHashSalt;  // another one gives every new installation another device id
};

}  // namespace Tambrel

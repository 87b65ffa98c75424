#pragma once
#include "framework/singletons/AssetSingleton.h"

namespace Tambrel {

class DeviceNotificationSettings final : public AssetSingleton<DeviceNotificationSettings> {
public:
    static constexpr const char* ChannelId = "default_channel";
    static constexpr const char* ChannelName = "Application Notifications";
    static constexpr const char* ChannelDescription = "All application android notifications";

    static void Describe(Engine::Describer<DeviceNotificationSettings>& type);

    bool defaultEnabledNotifications = true;  // until the player chooses
    std::string smallIconName = "app_icon_small", largeIconName = "app_icon_large";
    bool showInForeground = true, autoSendRequest = true;  // for the build tools
};

}  // namespace Tambrel

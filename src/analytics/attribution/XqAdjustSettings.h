#pragma once
#include "engine/core/Dictionary.h"
#include "framework/singletons/AssetSingleton.h"

namespace Analytics {

// What the attribution service knows the game and its events by: the file XqAdjustSettings.yaml.
class XqAdjustSettings final : public Tambrel::AssetSingleton<XqAdjustSettings> {
public:
    struct EventTokenStruct {
        static void Describe(Engine::Describer<EventTokenStruct>& type);
        std::string eventName, eventToken;
    };
    using Tokens = Engine::Dictionary<std::string, std::string>;

    static void Describe(Engine::Describer<XqAdjustSettings>& type);

    static const std::string& AppToken() { return Instance().appToken; }
    static bool IsDesignedForFamilies() { return Instance().isDesignedForFamilies; }
    static const std::string& UniversalLinkURLSchemes() { return Instance().universalLinkURLSchemes; }
    static const std::string& UniversalLinkAssociatedDomains() { return Instance().universalLinkAssociatedDomains; }
    // By the events' names; of two for one name the first. For any thread, once the main thread has asked.
    static const Tokens& EventTokens();

    std::string appToken;
    bool isDesignedForFamilies = false;
    std::vector<EventTokenStruct> eventTokenList;
    std::string universalLinkURLSchemes, universalLinkAssociatedDomains;  // for iOS only
};

}  // namespace Analytics

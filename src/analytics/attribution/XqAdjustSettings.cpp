#include "analytics/attribution/XqAdjustSettings.h"

#include "engine/core/Run.h"
#include "engine/describe/Class.h"
#include "framework/diagnostics/CustomDebug.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

void XqAdjustSettings::EventTokenStruct::Describe(Describer<EventTokenStruct>& type) {
    type.Field("eventName", &EventTokenStruct::eventName);
    type.Field("eventToken", &EventTokenStruct::eventToken);
}

void XqAdjustSettings::Describe(Describer<XqAdjustSettings>& type) {
    type.Base<AssetSingleton>();
    type.Field("appToken", &XqAdjustSettings::appToken);
    type.Field("isDesignedForFamilies", &XqAdjustSettings::isDesignedForFamilies);
    type.Field("eventTokenList", &XqAdjustSettings::eventTokenList);
    type.Field("universalLinkURLSchemes", &XqAdjustSettings::universalLinkURLSchemes);
    type.Field("universalLinkAssociatedDomains", &XqAdjustSettings::universalLinkAssociatedDomains);
}
ENGINE_REGISTER(XqAdjustSettings);

const XqAdjustSettings::Tokens& XqAdjustSettings::EventTokens() {
    struct Listed {
        Listed() {
            for (const auto& [name, token] : Instance().eventTokenList) {
                if (!eventTokens.Contains(name)) eventTokens[name] = token;
                else CustomDebug::LogError("[AdjustManager] eventToken with name: " + name + " already exists!");
            }
        }
        Tokens eventTokens;
    };
    static PerRun<Listed> listed;
    return listed->eventTokens;
}

}  // namespace Analytics

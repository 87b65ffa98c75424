/*
 * Describes the settings' fields for loading and saving, and turns the list of event tokens into a
 * table by event name, which the first call of EventTokens builds and later calls share.
 */
#include "analytics/attribution/XqAdjustSettings.h"

#include "engine/core/Run.h"
#include "engine/describe/Class.h"
#include "framework/diagnostics/CustomDebug.h"

using namespace Engine;
using namespace Tambrel;

namespace Analytics {

void XqAdjustSettings::EventTokenStruct::Describe(Describer<EventTokenStruct>& type) {
    ENGINE_FIELDS(EventTokenStruct, eventName, eventToken);
}

void XqAdjustSettings::Describe(Describer<XqAdjustSettings>& type) {
    type.Base<AssetSingleton>();
    ENGINE_FIELDS(XqAdjustSettings, appToken, isDesignedForFamilies, eventTokenList, universalLinkURLSchemes,
                  universalLinkAssociatedDomains);
}
ENGINE_REGISTER(XqAdjustSettings);

const XqAdjustSettings::Tokens& XqAdjustSettings::EventTokens() {
    struct Listed {
        Listed() {
            for (const auto& [name, token] : Instance().eventTokenList) {
                // The entry listed first wins: of (a, 1) and then (a, 2) the table keeps 1 for a,
                // and the second entry is only logged.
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

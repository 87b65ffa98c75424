/*
 * Stores availability rules under their format and name, so two formats can use the same name for
 * different rules. Placements are later built by looking the rules up here.
 */
#include "ads/placements/AdAvailability.h"

#include "engine/text/Format.h"
#include "framework/diagnostics/CustomDebug.h"

using namespace Engine;

namespace Ads {

void AdAvailabilityParametersLib::Add(AdAvailabilityParameter parameter) {
    // The key holds its own copy of the name, so it stays intact when the parameter is moved into
    // the map below.
    const std::pair key(parameter.ParameterModule, parameter.ParameterName);
    if (adParameters.contains(key)) {
        Tambrel::CustomDebug::LogWarningFormat("Update {0} placement {1} availability", NameOf(key.first), key.second);
    }
    adParameters.insert_or_assign(key, std::move(parameter));
}

void AdAvailabilityParametersLib::Add(const std::vector<AdAvailabilityParameter>& parameters) {
    // Goes through the single Add, so a name that occurs twice in the list logs a warning and the
    // later rule wins.
    for (const AdAvailabilityParameter& parameter : parameters) Add(parameter);
}

const AdAvailabilityParameter& AdAvailabilityParametersLib::GetAdAvailabilityParameter(AdModule module,
                                                                                       const std::string& name) const {
    const auto found = adParameters.find({module, name});
    if (found == adParameters.end()) throw KeyMissing(Format("There is no {0} rule \"{1}\".", NameOf(module), name));
    return found->second;
}

}  // namespace Ads

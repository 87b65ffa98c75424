#pragma once
#include "ads/AdTypes.h"

#include <map>

namespace Ads {

// The rules that placements are made of, by format and name.
class AdAvailabilityParametersLib {
public:
    void Add(AdAvailabilityParameter parameter);  // replaces one of the same name
    void Add(const std::vector<AdAvailabilityParameter>& parameters);

    // An error when there is none.
    const AdAvailabilityParameter& GetAdAvailabilityParameter(AdModule module, const std::string& name) const;

private:
    std::map<std::pair<AdModule, std::string>, AdAvailabilityParameter> adParameters;
};

}  // namespace Ads

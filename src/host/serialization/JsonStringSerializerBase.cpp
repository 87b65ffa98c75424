/*
 * Supplies the settings of serializers constructed without any: colours go through a converter,
 * while vectors keep the engine's form.
 */
#include "host/serialization/JsonStringSerializerBase.h"

#include "host/serialization/ColorConverter.h"

namespace Host {

JsonSerializerSettings JsonStringSerializerBase::CreateDefaultSettings() {
    JsonSerializerSettings settings;
    settings.Converters.push_back(std::make_shared<ColorConverter>());
    return settings;
}

}  // namespace Host

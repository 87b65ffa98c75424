#pragma once
#include "host/serialization/ObjectSerializer.h"

#include <optional>

namespace Host {

// The settings that the JSON and the BSON serializer work by. They keep nothing between calls, so threads may share
// one.
class JsonStringSerializerBase {
public:
    explicit JsonStringSerializerBase(std::optional<JsonSerializerSettings> settings = std::nullopt)
        : serializerSettings(settings ? std::move(*settings) : CreateDefaultSettings()) {}
    virtual ~JsonStringSerializerBase() = default;

    static JsonSerializerSettings CreateDefaultSettings();  // with a ColorConverter
    virtual ObjectSerializer CreateDefaultSerializer() const { return ObjectSerializer(serializerSettings); }

protected:
    JsonSerializerSettings serializerSettings;
};

}  // namespace Host

#pragma once
#include "host/serialization/AnyObject.h"
#include "host/serialization/JsonSerializerSettings.h"

namespace Host {

// Objects as JSON values and back, with the settings' converters at every depth. None is null.
class ObjectSerializer {
public:
    explicit ObjectSerializer(JsonSerializerSettings settings) : settings(std::move(settings)) {}

    const JsonSerializerSettings& Settings() const { return settings; }
    Engine::Json Serialize(const AnyObject& value) const;
    // Into a new object. What doesn't fit the type is a FormatError.
    AnyObject Deserialize(const Engine::Json& json, const AnyType& type) const;

private:
    JsonSerializerSettings settings;
};

}  // namespace Host

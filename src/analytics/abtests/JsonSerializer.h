#pragma once
#include "engine/describe/Class.h"
#include "host/serialization/JsonSerializerSettings.h"

namespace Analytics {

using Host::JsonSerializerSettings;

// Fills objects from JSON that a server has sent, and believes none of it unchecked.
class JsonSerializer {
public:
    explicit JsonSerializer(JsonSerializerSettings settings) : settings(std::move(settings)) {}

    // Sets the fields that the members name, exactly or else in another case; lists and records are replaced.
    // A member counts whole or not at all: one of a wrong type, with a number that no float holds, or that the field's
    // setter refuses is logged and skipped. `object` points to the start of the whole object.
    void Populate(const Engine::Json& members, const Engine::Class& type, void* object) const;

private:
    void Read(const Engine::Json& json, const Engine::ValueType& type, void* value) const;

    JsonSerializerSettings settings;
};

}  // namespace Analytics

#pragma once
#include "engine/json/JsonForward.h"

namespace Host {

// Gives some types a JSON form of their own. Converters have no state, so serializers may share them.
// `value` points to a variable of the type.
class JsonConverter {
public:
    virtual ~JsonConverter() = default;

    virtual Engine::Json WriteJson(const Engine::ValueType& type, const void* value) const = 0;  // null gives null
    // JSON of another form is a FormatError, and the variable stays as it was.
    virtual void ReadJson(const Engine::Json& json, const Engine::ValueType& type, void* value) const = 0;
    virtual bool CanConvert(const Engine::ValueType& type) const = 0;
};

}  // namespace Host

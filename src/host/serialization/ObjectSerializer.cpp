/*
 * Converts between objects and JSON values by letting the engine walk the fields or the value.
 * Each walk gets a callback that looks for a converter in the settings: true means that the
 * converter has dealt with the part, false leaves it to the engine. The callbacks capture this, so
 * they are used only within the call.
 */
#include "host/serialization/ObjectSerializer.h"

#include "engine/json/Json.h"
#include "engine/json/ValueReader.h"
#include "engine/json/ValueWriter.h"

using namespace Engine;

namespace Host {

Json ObjectSerializer::Serialize(const AnyObject& value) const {
    if (!value) return nullptr;
    const OwnFormWriter convert = [this](const ValueType& partType, const void* part, Json& to) {
        const JsonConverter* converter = settings.ConverterFor(partType);
        if (converter) to = converter->WriteJson(partType, part);
        return converter != nullptr;
    };
    const AnyType& type = value.Type();
    // A type has either an objectClass or a valueType; without the first, the second is
    // dereferenced unchecked.
    if (type.objectClass) return WriteFields(*type.objectClass, value.Get(), settings.Style, convert);
    return WriteValue(*type.valueType, value.Get(), settings.Style, convert);
}

AnyObject ObjectSerializer::Deserialize(const Json& json, const AnyType& type) const {
    // Null at the top gives an empty AnyObject before any converter is asked, so even for a Colour
    // it doesn't become transparent black.
    if (json.is_null()) return {};
    ValueReader reader;
    reader.readOwnForm = [this](const ValueType& partType, void* part, const Json& from) {
        const JsonConverter* converter = settings.ConverterFor(partType);
        if (converter) converter->ReadJson(from, partType, part);
        return converter != nullptr;
    };
    const AnyObject object(type, type.objectClass ? type.objectClass->Create() : type.valueType->make());
    if (type.objectClass) reader.ReadFields(*type.objectClass, object.Get(), json);
    else reader.ReadValue(*type.valueType, object.Get(), json);
    // Has to come before the return, or an object with parts that didn't fit would reach the
    // caller.
    reader.ThrowProblems();
    return object;
}

}  // namespace Host

/*
 * Chains the object conversion of ObjectSerializer with the printing and parsing of JSON text. The
 * stream methods get their serializer from the virtual CreateDefaultSerializer, while the string
 * methods build one from serializerSettings, so an override of the former changes streams only.
 * Both ways of writing share PrintThrough, which takes the indentation from the serializer's own
 * settings.
 */
#include "host/serialization/JsonStringSerializer.h"

#include "engine/json/Json.h"

using namespace Engine;

namespace Host {

static std::string PrintThrough(const ObjectSerializer& serializer, const AnyObject& value) {
    return PrintJson(serializer.Serialize(value), serializer.Settings().Style.isIndented);
}

void JsonStringSerializer::Serialize(Stream& stream, const AnyObject& value) const {
    // Conversion and printing run inside the callback, so the stream is disposed even when they
    // throw.
    stream.DisposeAfter([&] { stream.Write(BytesOf(PrintThrough(CreateDefaultSerializer(), value))); });
}

AnyObject JsonStringSerializer::Deserialize(Stream& stream, const AnyType& type) const {
    return CreateDefaultSerializer().Deserialize(ParseJson(TextOf(stream.ReadToEndAndDispose())), type);
}

std::string JsonStringSerializer::Serialize(const AnyObject& value) const {
    return PrintThrough(ObjectSerializer(serializerSettings), value);
}

AnyObject JsonStringSerializer::Deserialize(std::string_view text, const AnyType& type) const {
    return ObjectSerializer(serializerSettings).Deserialize(ParseJson(text), type);
}

}  // namespace Host

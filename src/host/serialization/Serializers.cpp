/*
 * Carries objects to JSON text or BSON bytes in two stages, with a Json value in between.
 * ObjectSerializer does the first stage for both formats and asks the settings' converters before
 * the engine's own forms. The serializer classes add the second stage and the handling of streams.
 * BSON as a string is built on the stream methods, whereas JSON strings bypass them.
 */
#include "host/serialization/Serializers.h"

#include "engine/core/Base64.h"
#include "engine/json/Bson.h"
#include "engine/json/Json.h"
#include "engine/json/ValueReader.h"
#include "engine/json/ValueWriter.h"
#include "host/io/MemoryStream.h"
#include "host/serialization/JsonConverters.h"

using namespace Engine;

namespace Host {

Json ObjectSerializer::Serialize(const AnyObject& value) const {
    if (!value) return nullptr;
    // The returned bool tells the engine whether the part is done. A converter that writes null
    // still returns true, so the engine doesn't write the part in its own form.
    const OwnFormWriter convert = [this](const ValueType& partType, const void* part, Json& to) {
        const JsonConverter* converter = settings.ConverterFor(partType);
        if (converter) to = converter->WriteJson(partType, part);
        return converter != nullptr;
    };
    const AnyType& type = value.Type();
    // Classes are written by their fields, other types as a single value.
    if (type.objectClass) return WriteFields(*type.objectClass, value.Get(), settings.Style, convert);
    return WriteValue(*type.valueType, value.Get(), settings.Style, convert);
}

AnyObject ObjectSerializer::Deserialize(const Json& json, const AnyType& type) const {
    // The type isn't looked at for null: the result is empty, not a default object.
    if (json.is_null()) return {};
    ValueReader reader;
    reader.readOwnForm = [this](const ValueType& partType, void* part, const Json& from) {
        const JsonConverter* converter = settings.ConverterFor(partType);
        if (converter) converter->ReadJson(from, partType, part);
        return converter != nullptr;
    };
    // Made by the type's own factory, so fields that the JSON doesn't mention can keep what the
    // constructor gave them.
    const AnyObject object(type, type.objectClass ? type.objectClass->Create() : type.valueType->make());
    if (type.objectClass) reader.ReadFields(*type.objectClass, object.Get(), json);
    else reader.ReadValue(*type.valueType, object.Get(), json);
    // Problems met while reading surface here, so the return is reached only without them.
    reader.ThrowProblems();
    return object;
}

JsonSerializerSettings JsonStringSerializerBase::CreateDefaultSettings() {
    JsonSerializerSettings settings;
    // The order of this list matters, as the first converter that accepts a type wins. One added
    // later for colours would never be asked.
    settings.Converters.push_back(std::make_shared<ColorConverter>());
    return settings;
}

static std::string PrintThrough(const ObjectSerializer& serializer, const AnyObject& value) {
    return PrintJson(serializer.Serialize(value), serializer.Settings().Style.isIndented);
}

void JsonStringSerializer::Serialize(Stream& stream, const AnyObject& value) const {
    // The text is complete before Write is called, so a failed conversion writes nothing, and the
    // stream is still disposed.
    stream.DisposeAfter([&] { stream.Write(BytesOf(PrintThrough(CreateDefaultSerializer(), value))); });
}

AnyObject JsonStringSerializer::Deserialize(Stream& stream, const AnyType& type) const {
    return CreateDefaultSerializer().Deserialize(ParseJson(TextOf(stream.ReadToEndAndDispose())), type);
}

std::string JsonStringSerializer::Serialize(const AnyObject& value) const {
    // Doesn't go through CreateDefaultSerializer, so a subclass that overrides it sees no effect
    // here.
    return PrintThrough(ObjectSerializer(serializerSettings), value);
}

AnyObject JsonStringSerializer::Deserialize(std::string_view text, const AnyType& type) const {
    return ObjectSerializer(serializerSettings).Deserialize(ParseJson(text), type);
}

void BsonStreamSerializer::Serialize(Stream& stream, const AnyObject& value) const {
    // The same order as for JSON: convert and print first, then write, all under the stream's
    // disposal.
    stream.DisposeAfter([&] { stream.Write(PrintBson(CreateDefaultSerializer().Serialize(value))); });
}

AnyObject BsonStreamSerializer::Deserialize(Stream& stream, const AnyType& type) const {
    return CreateDefaultSerializer().Deserialize(ParseBson(stream.ReadToEndAndDispose()), type);
}

// Goes through the stream method, and thus through CreateDefaultSerializer, unlike the string form
// of JsonStringSerializer.
std::string BsonStreamSerializer::Serialize(const AnyObject& value) const {
    MemoryStream stream;
    Serialize(stream, value);
    // The stream has been disposed by now, so this relies on MemoryStream keeping its bytes
    // afterwards.
    return ToBase64(stream.Bytes());
}

AnyObject BsonStreamSerializer::Deserialize(std::string_view text, const AnyType& type) const {
    // The Base64 is decoded before any BSON is parsed; the stream method then reads and disposes
    // this stream.
    MemoryStream stream(FromBase64(text));
    return Deserialize(stream, type);
}

}  // namespace Host

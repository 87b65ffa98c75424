/*
 * Turns objects into BSON and back by way of JSON; the text forms run the stream forms over a
 * MemoryStream and carry the bytes as Base64.
 */
#include "host/serialization/BsonStreamSerializer.h"

#include "engine/core/Base64.h"
#include "engine/json/Bson.h"
#include "engine/json/Json.h"
#include "host/io/MemoryStream.h"

using namespace Engine;

namespace Host {

void BsonStreamSerializer::Serialize(Stream& stream, const AnyObject& value) const {
    // The conversion happens inside the action, so the stream is disposed even when the value
    // can't be serialized.
    stream.DisposeAfter([&] { stream.Write(PrintBson(CreateDefaultSerializer().Serialize(value))); });
}

AnyObject BsonStreamSerializer::Deserialize(Stream& stream, const AnyType& type) const {
    return CreateDefaultSerializer().Deserialize(ParseBson(stream.ReadToEndAndDispose()), type);
}

std::string BsonStreamSerializer::Serialize(const AnyObject& value) const {
    MemoryStream stream;
    Serialize(stream, value);
    // The stream is disposed by now, but Bytes() doesn't require an open one.
    return ToBase64(stream.Bytes());
}

AnyObject BsonStreamSerializer::Deserialize(std::string_view text, const AnyType& type) const {
    MemoryStream stream(FromBase64(text));
    return Deserialize(stream, type);
}

}  // namespace Host

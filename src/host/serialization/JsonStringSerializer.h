#pragma once
#include "host/serialization/ISerializer.h"
#include "host/serialization/JsonStringSerializerBase.h"

namespace Host {

// Objects as JSON text; in a stream as UTF-8. A text that isn't JSON, or doesn't fit the type, is a FormatError.
class JsonStringSerializer : public JsonStringSerializerBase, public IStreamSerializer, public IStringSerializer {
public:
    using JsonStringSerializerBase::JsonStringSerializerBase;

    void Serialize(Stream& stream, const AnyObject& value) const override;
    AnyObject Deserialize(Stream& stream, const AnyType& type) const override;
    std::string Serialize(const AnyObject& value) const override;
    AnyObject Deserialize(std::string_view text, const AnyType& type) const override;
};

}  // namespace Host

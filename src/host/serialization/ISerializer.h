#pragma once
#include "host/io/Stream.h"
#include "host/serialization/AnyObject.h"

namespace Host {

// Turns objects into bytes or text and back: it has one of the two forms below, or both.
//
//     const std::string text = serializer.Serialize(AnyObject::Lent(settings));
//     const auto copy = serializer.Deserialize(text, AnyType::Of<Settings>()).As<Settings>();
class ISerializer {
public:
    virtual ~ISerializer() = default;
};

// The stream is disposed afterwards, also after an error.
class IStreamSerializer : public virtual ISerializer {
public:
    virtual void Serialize(Stream& stream, const AnyObject& value) const = 0;
    virtual AnyObject Deserialize(Stream& stream, const AnyType& type) const = 0;
};

class IStringSerializer : public virtual ISerializer {
public:
    virtual std::string Serialize(const AnyObject& value) const = 0;
    virtual AnyObject Deserialize(std::string_view text, const AnyType& type) const = 0;
};

}  // namespace Host
